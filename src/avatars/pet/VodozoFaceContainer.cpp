#include "avatars/pet/VodozoFaceContainer.h"

#include "avatars/pet/Breeds.h"

namespace Tavrine {

namespace {

constexpr int EyeColours = 7;

// The colours that a coat can have.
const std::vector<uint32_t> CorePalette = {
    0xffffff, 0xededed, 0xe5ded5, 0xd4d2d2, 0xb5b2b1, 0xb8bccb, 0xa8a8ae, 0x9f9c98, 0x909090, 0x9b9ca1, 0x878b98,
    0x686e70, 0x666a75, 0x6c6c6c, 0x5b5e60, 0x565553, 0x555353, 0x474545, 0x393a3c, 0x2a2a2a, 0x242424, 0x1e1e1f,
    0x000000, 0xede0cb, 0xe2d7bf, 0xe4cdaf, 0xffe6bf, 0xdec3a5, 0xdabda6, 0xe0d9c7, 0xcdccc1, 0xc3bbaf, 0xc5b0a0,
    0xd5b391, 0xa88e6e, 0xae936c, 0xa68659, 0xa37b47, 0x806642, 0x765a34, 0x6c5736, 0x6e532c, 0x624b2f, 0x675343,
    0x5c4737, 0x523f2f, 0x503d2b, 0xf0c591, 0xe1b07a, 0xcba168, 0xae865f, 0xa47756, 0xa3704a, 0xaf7a52, 0xc08951,
    0xe39b52, 0xb67842, 0xa36632, 0x885126, 0xe5cd9e, 0xe0c38b, 0xbaa989, 0xa19377, 0x877b6b, 0x584c3f, 0x49423a,
    0x352d22, 0xf6d3c2, 0xffc198, 0xdfaa80, 0xe19259, 0xb6693b, 0x70361b, 0xe0ac46, 0xda9e49, 0xa76908, 0x6c4611,
    0x8b584a, 0x5d3d31, 0xf7e7e6, 0xffd2d7, 0xdac2c7};

void KeepToKnownBreeds(FaceAttributes& face) {
    if (face.Breed < 0 || face.Breed >= Breeds::CountOf(SUPER_PET_TYPE(face.Species))) face.Breed = 0;
}

bool IsEye(int feature) {
    return feature == VODOZO_FEATURE::LEFT_EYE || feature == VODOZO_FEATURE::RIGHT_EYE;
}

}  // namespace

const FaceKind& FaceKind::Pets() {
    using A = FaceAttributes;
    using F = VODOZO_FEATURE;
    static const FaceKind kind = {
        .None = "VODOZO_NONE",
        .Canvas = 400,
        .Stages = 2,
        .Attributes = {{&A::Stage, 0, 1},
                       {&A::Mood, 0, 3},
                       {&A::EyeColor, 0, EyeColours - 1},
                       {&A::ColorGroup, -1, 7},
                       {&A::Species, 0, 1},
                       {&A::Breed, 0, 70}},
        .Group = &A::Species,
        .GroupNames = {"cats", "dogs"},
        .Moods = {"-normal", "-happy", "-sad", "-angry"},
        .Features =
            {{.Segment = "-head-base",
              .SimpleName = "Primary",
              .Layer = 0,
              .Editable = true,
              .Palette = &CorePalette,
              .Followers = {F::HEAD_LIGHTING, F::PATTERN}},
             {.Segment = "-head-lighting", .SimpleName = "Head Lighting", .Layer = 1, .ExposesOnlyOneStyle = true},
             {.Segment = "-snout", .SimpleName = "Snout", .Layer = 4, .Editable = true, .Palette = &CorePalette},
             {.Segment = "-muzzle", .SimpleName = "Muzzle", .Layer = 5, .Editable = true},
             {.Segment = "-left-eye", .SimpleName = "Eyes", .Layer = 6, .Editable = true},
             {.Segment = "-right-eye", .SimpleName = "Right Eye", .Layer = 7, .Editable = true},
             {.Segment = "-pattern-base",
              .SimpleName = "Secondary",
              .Layer = 2,
              .Editable = true,
              .ExposesOnlyOneStyle = true,
              .Palette = &CorePalette,
              .Followers = {F::PATTERN_LIGHTING}},
             {.Segment = "-pattern-lighting",
              .SimpleName = "Pattern Lighting",
              .Layer = 3,
              .ExposesOnlyOneStyle = true}},
        .Mend = KeepToKnownBreeds};
    return kind;
}

VodozoFaceContainer::VodozoFaceContainer() : VodozoFaceContainer(0, VODOZO_MOOD::NORMAL, 0, SUPER_PET_TYPE::DOG, 0) {}

VodozoFaceContainer::VodozoFaceContainer(uint64_t seed, int mood, int age, SUPER_PET_TYPE species, int breed)
    : FaceContainer(FaceKind::Pets()) {
    FaceDice dice(seed);
    Attributes.Mood = std::clamp<int>(mood, VODOZO_MOOD::NORMAL, VODOZO_MOOD::ANGRY);
    Attributes.Species = species != SUPER_PET_TYPE::CAT;
    Attributes.Breed = breed;
    KeepToKnownBreeds(Attributes);
    const std::vector<Breeds::Coat>& coats = Breeds::CoatsOf(species, Attributes.Breed);
    const int coat = dice.Below(static_cast<int>(coats.size()));
    const Breeds::TypicalColours typical = Breeds::TypicalOf(species, Attributes.Breed);
    Attributes.EyeColor = dice.Roll(typical.EyesOfHundred) ? typical.Eyes : dice.Below(EyeColours);

    Begin(UsualLook(0));
    SetCoat(coat);
    SetAge(age);
}

VodozoFaceContainer::VodozoFaceContainer(uint64_t seed, const VodozoFaceContainer& parent1,
                                         const VodozoFaceContainer& parent2, int breed)
    : FaceContainer(FaceKind::Pets()) {
    FaceDice dice(seed);
    Attributes.Species = parent1.Attributes.Species;
    Attributes.Breed = breed;
    KeepToKnownBreeds(Attributes);
    const FaceLook &young1 = *parent1.LookOfStage(0), &young2 = *parent2.LookOfStage(0);
    const bool headOf1 = Attributes.Breed == parent1.Attributes.Breed;
    const bool headOf2 = !headOf1 && Attributes.Breed == parent2.Attributes.Breed;
    const auto& coats = Breeds::CoatsOf(SUPER_PET_TYPE(Attributes.Species), Attributes.Breed);

    FaceLook look;
    if (headOf1)
        look = young1;
    else if (headOf2)
        look = young2;
    else
        look = *VodozoFaceContainer(FaceSeed(seed, 1), VODOZO_MOOD::NORMAL, 0, SUPER_PET_TYPE(Attributes.Species),
                                    Attributes.Breed)
                    .LookOfStage(0);
    const FaceLook& fur = dice.Roll(75) ? young1 : young2;
    const FaceLook& marks = dice.Roll(75) ? young1 : young2;
    uint32_t &head = look[VODOZO_FEATURE::HEAD].Colour, &pattern = look[VODOZO_FEATURE::PATTERN].Colour;
    head = fur[VODOZO_FEATURE::HEAD].Colour;
    pattern = marks[VODOZO_FEATURE::PATTERN].Colour;
    // The pad around a cat's nose goes with the mask, in a breed without one with the fur.
    const uint32_t pad = fur[VODOZO_FEATURE::SNOUT].Colour;
    const bool isMasked = std::ranges::all_of(coats, [](const auto& coat) { return coat.Snout == coat.Pattern; });
    look[VODOZO_FEATURE::SNOUT].Colour = isMasked ? pattern : pad == fur[VODOZO_FEATURE::PATTERN].Colour ? head : pad;

    // Whoever has one parent's whole coat has the other one's eyes.
    const auto hasCoatOf = [&](const FaceLook& parent) {
        return head == parent[VODOZO_FEATURE::HEAD].Colour && pattern == parent[VODOZO_FEATURE::PATTERN].Colour;
    };
    const VodozoFaceContainer* coat = headOf1 && hasCoatOf(young1)   ? &parent1
                                      : headOf2 && hasCoatOf(young2) ? &parent2
                                                                     : nullptr;
    if (coat) {
        const VodozoFaceContainer& other = coat == &parent1 ? parent2 : parent1;
        Attributes.EyeColor = other.Attributes.EyeColor;
        for (const int eye : {VODOZO_FEATURE::LEFT_EYE, VODOZO_FEATURE::RIGHT_EYE})
            look[eye].Sprite = (*other.LookOfStage(0))[eye].Sprite;
    }
    // Such a coat is called as that parent's is, if the newborn's breed has one of that name.
    const std::string colour = hasCoatOf(young1)   ? parent1.GetPrimaryColorString()
                               : hasCoatOf(young2) ? parent2.GetPrimaryColorString()
                                                   : "mixed";
    const auto called = std::ranges::find(coats, colour, &Breeds::Coat::Word);
    Attributes.ColorGroup = called == coats.end() ? -1 : static_cast<int>(called - coats.begin());
    ShowMood(look, dice);  // not a parent's
    Begin(look);
    const Breeds::TypicalColours typical = Breeds::TypicalOf(SUPER_PET_TYPE(Attributes.Species), Attributes.Breed);
    if (typical.EyesOfHundred == 100) SetEyeColor(typical.Eyes);
}

void VodozoFaceContainer::SetCoat(int colorGroup) {
    const std::vector<Breeds::Coat>& coats = Breeds::CoatsOf(SUPER_PET_TYPE(Attributes.Species), Attributes.Breed);
    if (colorGroup >= std::ssize(coats)) return;
    Attributes.ColorGroup = colorGroup;
    SetColorForFeature(coats[colorGroup].Head, VODOZO_FEATURE::HEAD);
    SetColorForFeature(coats[colorGroup].Pattern, VODOZO_FEATURE::PATTERN);
    SetColorForFeature(coats[colorGroup].Snout, VODOZO_FEATURE::SNOUT);
}

// The sprite tells: a pup may have a parent's eyes without the attribute.
int VodozoFaceContainer::GetEyeColor() const {
    const FaceSprite* eye =
        FaceSprites::Find(Bucket(VODOZO_FEATURE::LEFT_EYE), Look()[VODOZO_FEATURE::LEFT_EYE].Sprite);
    return eye ? std::max(eye->Version - 1, 0) % EyeColours : Attributes.EyeColor;
}

void VodozoFaceContainer::SetEyeColor(int colour) {
    Attributes.EyeColor = colour;
    FaceDice dice = DiceFor(400);
    for (const int eye : {VODOZO_FEATURE::LEFT_EYE, VODOZO_FEATURE::RIGHT_EYE})
        Look()[eye].Sprite = SpriteForMood(eye, EyeVersion(colour, Attributes.Stage), dice);
}

int VodozoFaceContainer::EyeVersion(int colour, int stage) const {
    const bool hasGroups = Attributes.Species == 1 && stage == 1;
    return colour + 1 + (hasGroups ? Breeds::EyeGroupOfDog(Attributes.Breed) * EyeColours : 0);
}

// The breed's own, in no particular mood. All cats share snout and muzzle.
int VodozoFaceContainer::UsualSprite(int stage, int feature) const {
    const int version = IsEye(feature) ? EyeVersion(Attributes.EyeColor, stage) : Attributes.Breed + 1;
    for (const FaceSprite& sprite : FaceSprites::Bucket(Kind, stage, feature, Attributes.Species))
        if (sprite.Version == version || sprite.Version == 0) return sprite.Number;
    return NoSprite;
}

// Shows the mood with the same muzzle and the same colour of the eyes, at the present stage.
void VodozoFaceContainer::ShowMood(FaceLook& look, FaceDice& dice) const {
    for (const int feature :
         {VODOZO_FEATURE::SNOUT, VODOZO_FEATURE::MUZZLE, VODOZO_FEATURE::LEFT_EYE, VODOZO_FEATURE::RIGHT_EYE}) {
        // Sprites of both stages are known by version: 12 is the beagle, or brown eyes of the second cut.
        const FaceSprite* present = nullptr;
        for (int stage = 0; stage < 2 && !present; stage++)
            present =
                FaceSprites::Find(FaceSprites::Bucket(Kind, stage, feature, Attributes.Species), look[feature].Sprite);
        int version = present ? present->Version : 0;
        if (IsEye(feature)) version = EyeVersion(std::max(version - 1, 0) % EyeColours, Attributes.Stage);
        look[feature].Sprite = SpriteForMood(feature, version, dice);
    }
}

// Eyes and snout sit where this head has them.
std::vector<FaceLayer> VodozoFaceContainer::Layers() const {
    const int head = GetStyleForFeature(VODOZO_FEATURE::HEAD);
    std::vector<FaceLayer> layers = FaceContainer::Layers();
    for (FaceLayer& layer : layers)
        layer.Place =
            Breeds::PlaceOf(SUPER_PET_TYPE(Attributes.Species), head, Attributes.Stage, layer.Feature, Attributes.Mood);
    return layers;
}

std::string VodozoFaceContainer::GetPrimaryColorString() const {
    const auto& coats = Breeds::CoatsOf(SUPER_PET_TYPE(Attributes.Species), Attributes.Breed);
    const int group = Attributes.ColorGroup;
    return group >= 0 && group < static_cast<int>(coats.size()) ? coats[group].Word : "mixed";
}

}  // namespace Tavrine
