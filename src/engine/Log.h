#pragma once

#include <exception>
#include <string>

// The program's own log, for whoever looks into a fault. The player never sees it.
namespace Tavrine::Log {

// What is no fault and only of interest while one is looked for; silent until ShowNotes is called.
void Note(const std::string& text);
void ShowNotes();

void Warning(const std::string& text);
// Something that must never happen. It fails the test or the simulated life in which it is logged.
void Error(const std::string& text);

}  // namespace Tavrine::Log

namespace Tavrine::Engine {

// Runs what others wrote. When it throws, that is logged and the frame goes on.
template <class Call>
void Guarded(Call call) {
    try {
        call();
    } catch (const std::exception& fault) {
        Log::Error(std::string("Something failed in this frame: ") + fault.what());
    } catch (...) {
        Log::Error("Something failed in this frame.");
    }
}

}  // namespace Tavrine::Engine
