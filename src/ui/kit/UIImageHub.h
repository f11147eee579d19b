#pragma once

#include <string>

#include "core/Types.h"
#include "engine/Brush.h"
#include "engine/Picture.h"

// The drawn pictures of the interface, by name. Many differ between the editions or between light and dark; a name
// gives the one for the look that is on. They are painted in the build from assets/interface/pictures.csv.
namespace Tavrine::UIImageHub {

Engine::PicturePtr ImageForString(const std::string& name);  // null, with one line in the log, when there is none

// The names of the signs behind an animal's name.
const char* StringForGender(GENDER_TAG gender);  // empty for an animal without a sign
const char* StringForInHeat();

// The same picture without its colours, for what is disabled. Greens come out darker than blues, as they look.
Engine::PicturePtr Grayscale(const Engine::PicturePtr& picture);

// What keeps its size when these pictures are stretched.
constexpr Engine::Border CardBorder = {60, 80, 60, 60};  // backgrounds of cards and results
constexpr Engine::Border ButtonBorder = {60, 60, 60, 60};

}  // namespace Tavrine::UIImageHub
