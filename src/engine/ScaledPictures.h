#pragma once

#include <pixman.h>

#include <memory>

#include "engine/Colour.h"
#include "engine/Picture.h"

namespace Tavrine::Engine {

using PixmanImage = std::shared_ptr<pixman_image_t>;

// The picture in this size and tinted by this colour (not by its opacity), ready to be drawn. Kept while it
// is in use.
PixmanImage ScaledPicture(const PicturePtr& picture, int width, int height, const Colour& tint);

}  // namespace Tavrine::Engine
