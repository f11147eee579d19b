#pragma once

#include "engine/Image.h"
#include "engine/Text.h"

// What the input field, the drop-down and the slider have in common: a title, and below it a box in a frame.
namespace Tavrine::FieldParts {

constexpr float TitleHeight = 60, BoxHeight = 124, Radius = 36, FrameWidth = 5;
constexpr float Inset = 41;  // from the edge of the box to its text

// The field itself: as high as its title and its box together.
Engine::NodeOptions Column(const Engine::Rectangle& rect, const Engine::LayoutElement& layout);

Engine::TextStyle TitleStyle();
Engine::TextStyle ValueStyle();
Engine::ImageOptions Ground(const Engine::Colour& colour);
Engine::ImageOptions Frame();  // lies over the box and lets presses through

}  // namespace Tavrine::FieldParts
