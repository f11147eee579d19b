#pragma once

#include <string_view>

#include "avatars/FaceKind.h"

namespace Tavrine {

enum class FACE_HAIR { NONE, STRAIGHT, CURLY, EITHER, HIJAB };

// One drawn layer. Its number is what look texts keep and never changes; a style is only its place in its bucket.
struct FaceSprite {
    int Number = NoSprite;
    unsigned Moods = 0;  // a bit for each mood that it shows; 0 for a layer without moods
    int Version = 0;     // 0 when there is only one
    FACE_HAIR Hair = FACE_HAIR::NONE;

    bool Shows(int mood) const { return Moods >> mood & 1; }
};

// The sprites among which one feature of one age and gender (or species) chooses. The first of an optional feature is
// no sprite.
using FaceBucket = std::vector<FaceSprite>;

// The sprites that the painter draws, from the registry assets/faces/sprites.csv.
namespace FaceSprites {

const FaceBucket& Bucket(const FaceKind& kind, int stage, int feature, int group);

// 0 for a sprite that the bucket doesn't have.
int StyleOf(const FaceBucket& bucket, int number);
// Null for a sprite that the bucket doesn't have.
const FaceSprite* Find(const FaceBucket& bucket, int number);
const FaceSprite* Find(const FaceBucket& bucket, unsigned moods, int version);

// Retired numbers become those that replaced them.
int GetClosestMatchToID(int number);

FACE_HAIR HairOf(int number);  // for any hair sprite

}  // namespace FaceSprites
}  // namespace Tavrine
