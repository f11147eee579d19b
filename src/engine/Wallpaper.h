#pragma once

#include "engine/Picture.h"

struct SDL_Surface;

namespace Tavrine::Engine {

// Covers the whole surface with a picture that repeats on all sides, in the given scale. One of its copies begins at that
// corner, so the same picture lies in the same place beside a stage that begins there, however large the window is.
void HangWallpaper(SDL_Surface& surface, const Picture& picture, float scale, int left, int top);

}  // namespace Tavrine::Engine
