#include "avatars/person/RodazurFeatureLinks.h"

#include "avatars/person/RodazurFaceContainer.h"

namespace Tavrine::RodazurFeatureLinks {

namespace {

// For each version of the brows the two that are most like it: thickness counts most, then the bow.
constexpr int AlikeBrows[][2] = {{5, 8}, {7, 4}, {10, 8}, {1, 11}, {1, 9}, {3, 11},
                                 {2, 4}, {1, 3}, {5, 1},  {3, 12}, {4, 6}, {10, 5}};

std::vector<FaceChance> Brows(const FaceSprite& from, const FaceBucket& to) {
    std::vector<FaceChance> links;
    const auto add = [&](int version, int percent) {
        if (const FaceSprite* target = FaceSprites::Find(to, from.Moods, version))
            links.push_back({target->Number, percent});
    };
    add(from.Version, 90);
    if (from.Version <= std::ssize(AlikeBrows))
        for (const int alike : AlikeBrows[from.Version - 1]) add(alike, 50);
    return links;
}

// The versions of hair are rows of a wardrobe: one head of hair through life.
std::vector<FaceChance> Hair(const FaceSprite& from, const FaceBucket& to) {
    std::vector<FaceChance> links;
    for (const FaceSprite& target : to)
        if (target.Number != NoSprite) links.push_back({target.Number, target.Version == from.Version ? 80 : 20});
    return links;
}

std::vector<FaceChance> SameDesign(const FaceSprite& from, const FaceBucket& to) {
    const FaceSprite* target = FaceSprites::Find(to, 0, from.Version);
    return target ? std::vector<FaceChance>{{target->Number, 100}} : std::vector<FaceChance>();
}

}  // namespace

std::vector<FaceChance> GetEvolutionLinks(int feature, int fromStage, const FaceSprite& from, const FaceBucket& to) {
    // All babies have the same brows: character comes with the first teeth.
    if (feature == FEATURE::EYEBROWS && fromStage == 0) return {};
    return GetGenderSwapLinks(feature, from, to);
}

std::vector<FaceChance> GetGenderSwapLinks(int feature, const FaceSprite& from, const FaceBucket& to) {
    switch (feature) {
        case FEATURE::EYEBROWS:
            return Brows(from, to);
        case FEATURE::HAIR:
            return Hair(from, to);
        case FEATURE::SKIN:
        case FEATURE::FACIAL_HAIR:
        case FEATURE::GLASSES:
            return SameDesign(from, to);
        default:
            return {};
    }
}

}  // namespace Tavrine::RodazurFeatureLinks
