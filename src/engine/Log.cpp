#include "engine/Log.h"

#include <SDL_log.h>

#include <cstdarg>

namespace Tavrine::Engine {

void LogNote(const char* format, ...) {
    va_list values;
    va_start(values, format);
    SDL_LogMessageV(SDL_LOG_CATEGORY_APPLICATION, SDL_LOG_PRIORITY_DEBUG, format, values);
    va_end(values);
}

void ShowNotesInLog() {
    SDL_LogSetPriority(SDL_LOG_CATEGORY_APPLICATION, SDL_LOG_PRIORITY_DEBUG);
}

void LogWarning(const char* format, ...) {
    va_list values;
    va_start(values, format);
    SDL_LogMessageV(SDL_LOG_CATEGORY_APPLICATION, SDL_LOG_PRIORITY_WARN, format, values);
    va_end(values);
}

void LogError(const char* format, ...) {
    va_list values;
    va_start(values, format);
    SDL_LogMessageV(SDL_LOG_CATEGORY_APPLICATION, SDL_LOG_PRIORITY_ERROR, format, values);
    va_end(values);
}

}  // namespace Tavrine::Engine
