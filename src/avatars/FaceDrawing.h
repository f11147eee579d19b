#pragma once

#include <cstdint>
#include <vector>

#include "avatars/FaceContainer.h"
#include "engine/Picture.h"

// Puts the layers of a face together. Pixels are rows from the top, four bytes each: red in the lowest, opacity in the
// highest, colours not multiplied by it.
namespace Tavrine::FaceDrawing {

// A square of this side with the face in its middle. Empty when none of its sprites could be read.
std::vector<uint32_t> Compose(const FaceContainer& face, int side);

void MakeGhostly(std::vector<uint32_t>& pixels);

Engine::PicturePtr ToPicture(const std::vector<uint32_t>& pixels, int side);

}  // namespace Tavrine::FaceDrawing
