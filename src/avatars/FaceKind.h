#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace Tavrine {

constexpr int NoSprite = -1;

struct FaceAccessory {
    int Type = 0;   // ACCESSORY
    int Style = 0;  // the accessory's index in its table

    bool operator==(const FaceAccessory&) const = default;
};

// What holds for a whole face. Persons use some of it, dogs and cats the rest; FaceKind says which.
struct FaceAttributes {
    int Stage = 0;  // of its life
    int Mood = 0;   // MOOD of persons, VODOZO_MOOD of animals

    int Gender = 0;             // 0 male, 1 female
    int SkinType = 0;           // 0 (light) to 6 (dark)
    int HairType = 0;           // HAIR_TYPE
    int AgedHairColorType = 0;  // AGED_HAIR_COLOR_TYPE
    int WillHaveFacialHair = 0;
    int WillDyeHair = 0;
    int WillGoBald = 0;
    int WillShaveHead = 0;
    int RequiresHijab = 0;
    int AgeToStartWearingPrescriptionGlasses = 0;  // in years; 0 is never, as in the next
    int AgeToStartWearingPrescriptionContacts = 0;
    int WearingGlasses = 0;

    int EyeColor = 0;
    int ColorGroup = 0;  // the breed's coat; -1 for a coat of its own
    int Species = 1;     // SUPER_PET_TYPE
    int Breed = 0;

    std::vector<FaceAccessory> Accessories;  // in the order in which they were put on
};

// Where a layer sits on the face, in shares of its side from the upper left corner, and how large it is drawn.
struct FacePlace {
    float X = 0.5f, Y = 0.5f, Width = 1, Height = 1;

    bool operator==(const FacePlace&) const = default;
};

// One of the pictures that a face is put together from.
struct FaceLayer {
    int Feature = 0;  // that it shows, or on which an accessory lies
    int Sprite = NoSprite;
    std::string Accessory = {};  // the name of its picture, in place of a sprite
    FacePlace Place = {};
    uint32_t Tint = 0xFFFFFF;
    int Opacity = 255;
    std::optional<FacePlace> BelowHat = {};  // the place of a hat below which it hangs out

    bool operator==(const FaceLayer&) const = default;
};

// One part of a face: how its sprites are named, coloured and edited.
struct FaceFeature {
    const char* Segment;     // of the names of its sprites
    const char* SimpleName;  // in the appearance editor
    int Layer;               // 0 lies lowest
    bool Editable = false;
    bool Optional = false;  // style 0 shows nothing
    bool ExposesOnlyOneStyle = false;
    const std::vector<uint32_t>* Palette = nullptr;  // it is tinted with one of these; null: it has its own colours
    std::vector<int> Followers = {};                 // layers that belong to this one and change with it
};

// All in which the faces of persons differ from those of dogs and cats, as far as tables can say it.
struct FaceKind {
    struct Attribute {
        int FaceAttributes::*Field;
        int Lowest, Highest;
    };

    const char* None;  // in look texts
    int Canvas;        // the side of the square on which the sprites were drawn
    int Stages;
    std::vector<Attribute> Attributes;  // in the order of the look text; accessories follow
    int FaceAttributes::*Group;         // which half of the sprites: gender or species
    const char* GroupNames[2];
    std::vector<const char*> Moods;
    std::vector<FaceFeature> Features;
    void (*Mend)(FaceAttributes&) = nullptr;  // where numbers that were read are possible alone, but not together

    static const FaceKind& Persons();
    static const FaceKind& Pets();
};

}  // namespace Tavrine
