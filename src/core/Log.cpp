/*
 * Passes finished texts on to the engine's log as arguments of "%s", so that a percent sign in
 * them is printed and not read as a format.
 */
#include "core/Log.h"

#include "engine/Log.h"

namespace Tavrine::Log {

void Warning(const std::string& text) {
    Engine::LogWarning("%s", text.c_str());
}

void Error(const std::string& text) {
    Engine::LogError("%s", text.c_str());
}

}  // namespace Tavrine::Log
