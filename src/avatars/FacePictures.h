#pragma once

#include <string>

#include "avatars/FaceContainer.h"
#include "engine/Picture.h"

// The pictures of faces. Everybody who is shown has a name here, ten letters and digits that are new for each run of the
// game; that name stands wherever another row names an emoji. A picture is drawn when it is first asked for.
namespace Tavrine::FacePictures {

constexpr int Side = 200;  // of the pictures under a name

// The face as it is now, in the middle of its picture. Null when its sprites are missing.
Engine::PicturePtr Draw(const FaceContainer& face, int side);
// For the appearance editor, where the eyes must stay put when the hair changes. A hat makes the picture larger.
Engine::PicturePtr DrawInPlace(const FaceContainer& face, int side);

std::string GenerateUniqueCacheID();

// From now on the name stands for the face as it is now, or for its ghost. That draws nothing, and a face that looks as
// before keeps its picture. Of a thousand names, those that nobody has used for six minutes are forgotten.
void Put(const std::string& id, const FaceContainer& face);
void PutGhost(const std::string& id, const FaceContainer& face);

// Null when no face has this name.
Engine::PicturePtr Get(const std::string& id);

}  // namespace Tavrine::FacePictures
