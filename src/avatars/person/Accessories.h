#pragma once

#include <vector>

#include "avatars/FaceKind.h"
#include "engine/Picture.h"

// Hats, sunglasses and masks on people. Each is drawn once, on a young man, in assets/faces/accessories.svg.
namespace Tavrine::Accessories {

// Where and how large somebody of this gender and stage wears it.
FaceLayer LayerOf(FaceAccessory accessory, int gender, int stage);

// By itself, in a picture that ends where it ends. Null when it isn't drawn.
Engine::PicturePtr GetCenteredSprite(FaceAccessory accessory);

// Puts on what the face wears and takes away what that covers. The layers run from the lowest to the highest.
void Dress(std::vector<FaceLayer>& layers, const FaceAttributes& wearer);

}  // namespace Tavrine::Accessories
