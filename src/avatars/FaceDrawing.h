#pragma once

#include <vector>

#include "avatars/FaceKind.h"
#include "engine/Picture.h"

// Puts the layers of a face together.
namespace Tavrine::FaceDrawing {

// A square of this side with the face in its middle; under a tall hat the face is smaller. Null when none of the layers
// has a picture.
Engine::PicturePtr Compose(const FaceKind& kind, const std::vector<FaceLayer>& layers, int side);
// The same with every layer in its place, whatever the others are. Somebody in a hat gets a wider margin on all sides.
Engine::PicturePtr ComposeInPlace(const FaceKind& kind, const std::vector<FaceLayer>& layers, int side);

Engine::PicturePtr Ghostly(const Engine::Picture& face);  // grey, blue and half there

}  // namespace Tavrine::FaceDrawing
