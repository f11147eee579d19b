#pragma once

#include <SDL_stdinc.h>

#include <exception>

// The stage's own lines in the program's log.
namespace Tavrine::Engine {

// What is no fault and only of interest while one is looked for; silent until ShowNotesInLog is called.
void LogNote(const char* format, ...) SDL_PRINTF_VARARG_FUNC(1);
void ShowNotesInLog();

void LogWarning(const char* format, ...) SDL_PRINTF_VARARG_FUNC(1);
void LogError(const char* format, ...) SDL_PRINTF_VARARG_FUNC(1);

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
