#include "avatars/person_links/RodazurFeatureLinks.h"

#include "avatars/person/RodazurFaceContainer.h"

namespace Tavrine::RodazurFeatureLinks {

namespace {

// The dice ask one after another, so falling chances give each version a fair part: 27, 19, 13, 9, 6 and 26 of 100.
constexpr int AnyVersion[] = {27, 26, 24, 22, 20, 3};

// Brow versions from the most alike to the least, for each version: thickness counts most, then the bow.
constexpr int AlikeBrows[6][2] = {{5, 6}, {4, 1}, {6, 5}, {1, 2}, {1, 6}, {3, 1}};

std::vector<FaceChance> Brows(const FaceSprite& from, const FaceBucket& to, bool fromBaby) {
    std::vector<FaceChance> links;
    const auto add = [&](int version, int percent) {
        if (const FaceSprite* target = FaceSprites::Find(to, from.Moods, version))
            links.push_back({target->Number, percent});
    };
    if (fromBaby) {
        // All babies have the same brows: character comes with the first teeth.
        for (int version = 1; version <= 6; version++) add(version, AnyVersion[version - 1]);
    } else if (from.Version >= 1 && from.Version <= 6) {
        add(from.Version, 90);
        for (const int alike : AlikeBrows[from.Version - 1]) add(alike, 50);
    }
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
    switch (feature) {
        case FEATURE::EYEBROWS:
            return Brows(from, to, fromStage == 0);
        case FEATURE::HAIR:
            return Hair(from, to);
        case FEATURE::FACIAL_HAIR:
        case FEATURE::GLASSES:
            return SameDesign(from, to);
        default:
            return {};
    }
}

std::vector<FaceChance> GetGenderSwapLinks(int feature, const FaceSprite& from, const FaceBucket& to) {
    switch (feature) {
        case FEATURE::EYEBROWS:
            return Brows(from, to, false);
        case FEATURE::HAIR:
            return Hair(from, to);
        case FEATURE::GLASSES:
            return SameDesign(from, to);
        default:
            return {};
    }
}

}  // namespace Tavrine::RodazurFeatureLinks
