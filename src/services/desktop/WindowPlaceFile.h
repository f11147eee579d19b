#pragma once

#include <optional>

#include "engine/Window.h"

// Where this machine's player has left the window: a line beside the edition's settings, not a part of any life.
namespace Tavrine::WindowPlaceFile {

std::optional<Engine::WindowPlace> Load();
void Save(const Engine::WindowPlace& place);

}  // namespace Tavrine::WindowPlaceFile
