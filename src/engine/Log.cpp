/*
 * Passes the program's messages to SDL's log, all in the application category, which ShowNotes
 * opens for debug messages.
 */
#include "engine/Log.h"

#include <SDL_log.h>

namespace Tavrine::Log {

static void Write(SDL_LogPriority priority, const std::string& text) {
    // The text is an argument, not the format, so a percent sign in it stays harmless.
    SDL_LogMessage(SDL_LOG_CATEGORY_APPLICATION, priority, "%s", text.c_str());
}

void Note(const std::string& text) {
    Write(SDL_LOG_PRIORITY_DEBUG, text);
}

void ShowNotes() {
    SDL_LogSetPriority(SDL_LOG_CATEGORY_APPLICATION, SDL_LOG_PRIORITY_DEBUG);
}

void Warning(const std::string& text) {
    Write(SDL_LOG_PRIORITY_WARN, text);
}

void Error(const std::string& text) {
    Write(SDL_LOG_PRIORITY_ERROR, text);
}

}  // namespace Tavrine::Log
