#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "avatars/FaceKind.h"
#include "core/Types.h"

// The breeds as the painter knows them: assets/faces/breeds.csv. A breed's number is its place among its species; the
// number of its sprites is one higher.
namespace Tavrine::Breeds {

struct Coat {
    std::string Word;
    uint32_t Head = 0xFFFFFF, Pattern = 0xFFFFFF, Snout = 0xFFFFFF;
};

// Empty for a breed that nobody knows.
const std::vector<Coat>& CoatsOf(SUPER_PET_TYPE species, int breed);

// What people know a breed by: the number of one of its coats, and the colour of the eyes. Of a hundred animals this
// many surely have such eyes; the others have any.
struct TypicalColours {
    int Coat = 0, Eyes = 0, EyesOfHundred = 0;
};
TypicalColours TypicalOf(SUPER_PET_TYPE species, int breed);

// Whether the pad around the nose is part of the pattern, as of a Siamese cat's mask.
bool IsPadInPattern(SUPER_PET_TYPE species, int breed);

int CountOf(SUPER_PET_TYPE species);

// -1 for an unknown name. "mutt" is one of eight; the seed says which.
int BreedIndexForBreedString(std::string_view breed, uint64_t seed);
bool IsOfBreed(int number, std::string_view breed);
int MuttClosestToBreed(int breed);  // a mutt is closest to itself

// How the lids of a grown dog are cut: 0 almond, 1 round, 2 drooping, 3 alert, 4 deep-set.
int EyeGroupOfDog(int breed);

// How the eyes and the snout of a breed are placed. Layers that fill the face have the usual place.
FacePlace PlaceOf(SUPER_PET_TYPE species, int breed, int stage, int feature, int mood);

}  // namespace Tavrine::Breeds
