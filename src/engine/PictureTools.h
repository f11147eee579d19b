#pragma once

#include "engine/Colour.h"
#include "engine/Picture.h"

namespace Tavrine::Engine {

// A copy in another size, with all colours multiplied by the tint. For pictures that are put together from others; what is
// only shown is scaled while drawing.
PicturePtr Scaled(const Picture& picture, int width, int height, const Colour& tint = White);

void Unpack(const std::vector<PixelRun>& runs, int width, uint32_t* to);

}  // namespace Tavrine::Engine
