/*
 * Answers ShowInWindow with false, as when no window could be opened, and takes sound calls
 * without playing anything.
 */
#include "engine/Sound.h"
#include "engine/Window.h"

namespace Tavrine::Engine {
bool ShowInWindow(Stage&, const WindowOptions&) {
    return false;
}
namespace Sound {
void Play(const std::string&) {}
bool IsPlaying(const std::string&) {
    return false;
}
bool IsSounding() {
    return false;
}
void SetVolume(float) {}
void Close() {}
}  // namespace Sound
}  // namespace Tavrine::Engine
