#pragma once

#include <SDL_log.h>

#include <exception>

// The stage's own lines in the program's log.
namespace Tavrine::Engine {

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
