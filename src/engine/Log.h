#pragma once

#include <SDL_log.h>

#include <exception>

// The stage's own lines in the program's log.
namespace Tavrine::Engine {

// What is no fault and only of interest while one is looked for; silent until ShowNotesInLog is called.
template <class... Values>
void LogNote(const char* format, Values... values) {
    SDL_LogDebug(SDL_LOG_CATEGORY_APPLICATION, format, values...);
}

inline void ShowNotesInLog() {
    SDL_LogSetPriority(SDL_LOG_CATEGORY_APPLICATION, SDL_LOG_PRIORITY_DEBUG);
}

template <class... Values>
void LogWarning(const char* format, Values... values) {
    SDL_LogWarn(SDL_LOG_CATEGORY_APPLICATION, format, values...);
}

template <class... Values>
void LogError(const char* format, Values... values) {
    SDL_LogError(SDL_LOG_CATEGORY_APPLICATION, format, values...);
}

// Runs what others wrote. When it throws, that is logged and the frame goes on.
template <class Call>
void Guarded(Call call) {
    try {
        call();
    } catch (const std::exception& fault) {
        LogError("Something failed in this frame: %s", fault.what());
    } catch (...) {
        LogError("Something failed in this frame.");
    }
}

}  // namespace Tavrine::Engine
