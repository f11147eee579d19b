#pragma once

#include "avatars/FaceDice.h"
#include "avatars/FaceSprites.h"

// Which sprite may follow another when a person grows older or changes gender. Nobody becomes a stranger: the same
// design is by far the likeliest.
namespace Tavrine::RodazurFeatureLinks {

// The sprites of the bucket that may follow this one, with their chances. Empty for a feature that has no links: its
// sprite is drawn afresh.
std::vector<FaceChance> GetEvolutionLinks(int feature, int fromStage, const FaceSprite& from, const FaceBucket& to);
std::vector<FaceChance> GetGenderSwapLinks(int feature, const FaceSprite& from, const FaceBucket& to);

}  // namespace Tavrine::RodazurFeatureLinks
