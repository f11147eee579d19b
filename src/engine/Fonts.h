#pragma once

#include <cstdint>
#include <memory>
#include <string>

#include "engine/Text.h"

struct SDL_Surface;

// The seven faces, from outlines to pixels. Internal to the stage.
namespace Tavrine::Engine::Fonts {

// How far a word moves the pen, in font sizes; the same for every size. Words are measured once.
float WordWidth(FontsEnum font, const std::string& word);
float SpaceWidth(FontsEnum font);

// Of every face, in font sizes: how far letters reach, and what of that stands in the middle of a line.
constexpr float Ascent = 0.987f, Descent = 0.213f;
constexpr float LineAscent = 0.805f, LineDescent = 0.195f;

// A piece of text as opacities, one byte for each pixel.
struct Mask {
    std::shared_ptr<SDL_Surface> Surface;
    int Left = 0;      // where the pen begins, from the mask's left edge
    int Baseline = 0;  // from its upper edge
};

// Null for a text without anything to see. The size is in pixels.
const Mask* DrawText(FontsEnum font, float size, const std::string& text);

}  // namespace Tavrine::Engine::Fonts
