/*
 * Lets a player change the styles and colours of a face in a container of the editor's own, and
 * hands back a look text. The base class steps through styles, checks colour indices and compares
 * texts; the editors for persons and animals fill Features in their constructors and supply the
 * palettes, SetColor and Finished. GetData doesn't alter the edited face: Finished reads its text
 * into a second container and makes the last adjustments there.
 */
#include "avatars/FaceEditor.h"

#include <algorithm>

#include "avatars/person/PersonPalettes.h"
#include "avatars/person/RodazurFaceContainer.h"
#include "avatars/pet/VodozoFaceContainer.h"
#include "core/Random.h"
#include "data/Things.h"

namespace Tavrine {

using Colours = std::vector<uint32_t>;

// -1 for what isn't in the list.
template <class T>
static int PlaceIn(const std::vector<T>& list, T wanted) {
    const auto found = std::ranges::find(list, wanted);
    return found == list.end() ? -1 : static_cast<int>(found - list.begin());
}

// The start text is read back from the container, not copied from lookText, because the face may
// already differ from that text: a person's hijab is off by now. This needs face to be declared
// before untouched, as members are initialised in the order of their declaration.
FaceEditor::FaceEditor(std::unique_ptr<FaceContainer> edited, std::string lookText)
    : face(std::move(edited)), defaultData(std::move(lookText)), untouched(face->GetData()) {}

// Brows come in every mood, but the mood is not the player's to choose.
std::vector<int> FaceEditor::StylesOf(int feature) const {
    std::vector<int> styles;
    for (int style = 0; style < face->GetNumberOfExposedStylesForFeature(feature); style++) {
        const FaceSprite& sprite = face->Bucket(feature)[style];
        // A sprite without mood bits suits every mood. What is collected is the index in the
        // bucket, not the sprite's number.
        if (!sprite.Moods || sprite.Shows(face->GetMood())) styles.push_back(style);
    }
    return styles;
}

void FaceEditor::PushDirection(int direction, int feature) {
    const std::vector<int> styles = StylesOf(feature);
    const int count = static_cast<int>(styles.size());
    if (count == 0) return;
    const int present = PlaceIn(styles, face->GetStyleForFeature(feature));
    // Adding count keeps the remainder from going negative: one step back from the first of five
    // is (0 - 1 + 5) % 5 = 4, the last. A present style that isn't offered counts as -1, so a step
    // forward leads to the first.
    face->SetStyleForFeature(styles[(present + direction + count) % count], feature);
}

void FaceEditor::ChangeToColorIndexForFeature(int index, int feature) {
    if (index >= 0 && index < std::ssize(GetPaletteColorsForFeature(feature))) SetColor(index, feature);
}

void FaceEditor::Randomize() {
    for (const int feature : Features) {
        // Styles go straight to the container here, so the person editor's PushDirection, which
        // takes off covers, doesn't run.
        if (ShouldShowStylePickingForFeature(feature))
            face->SetStyleForFeature(GameReference::PickRandom(StylesOf(feature)), feature);
        // Features without a palette are skipped. A person's brows and facial hair still change
        // colour, because SetColor for the hair passes its colour on to them.
        if (const int colours = static_cast<int>(GetPaletteColorsForFeature(feature).size()))
            SetColor(GameReference::GetRandomNumber(0, colours), feature);
    }
}

std::string FaceEditor::GetData() const {
    // Texts are compared, so a face that was changed and then changed back also yields the
    // original text, with a hijab if there was one.
    return face->GetData() == untouched ? defaultData : Finished();
}

namespace {

template <class Face>
std::unique_ptr<Face> FaceOf(const std::string& lookText) {
    // A new container for each call, so Finished can alter one without touching the face that is
    // still being edited.
    auto face = std::make_unique<Face>();
    face->SetData(lookText);
    return face;
}

// ---- Persons

class PersonFaceEditor final : public FaceEditor {
public:
    explicit PersonFaceEditor(const std::string& lookText) : FaceEditor(Bareheaded(lookText), lookText) {
        // The container decides what is editable, the list below only the order in which it is
        // offered.
        const std::vector<int> editable = face->GetEditableFeatures();
        for (const int feature :
             {FEATURE::IRIS, FEATURE::SKIN, FEATURE::EYEBROWS, FEATURE::FACIAL_HAIR, FEATURE::HAIR, FEATURE::GLASSES}) {
            const bool suits = feature != FEATURE::FACIAL_HAIR || face->Attributes.Gender == 0;
            if (suits && PlaceIn(editable, feature) >= 0) Features.push_back(feature);
        }
        // This is the skin, as long as the iris and the skin are both editable and so fill the
        // first two places.
        FirstFeatureIndex = 1;
    }

    // The styles of the skin are the builds.
    bool ShouldShowStylePickingForFeature(int feature) const override { return feature != FEATURE::IRIS; }

    // What would hide the new hair or the new glasses comes off.
    void PushDirection(int direction, int feature) override {
        FaceEditor::PushDirection(direction, feature);
        if (feature != FEATURE::HAIR && feature != FEATURE::GLASSES) return;
        // New hair takes off headwear and mask, new glasses take off sunglasses and mask. Style 0
        // stands for wearing none.
        for (const ACCESSORY cover :
             {feature == FEATURE::HAIR ? ACCESSORY::HEADWEAR : ACCESSORY::SUNGLASSES, ACCESSORY::MASK})
            face->SetAccessoryStyle(static_cast<int>(cover), 0);
    }

    const Colours& GetPaletteColorsForFeature(int feature) const override {
        // Static, because a reference to it is returned. Any other feature asked for here must
        // have a palette in its FaceKind, where null is possible too.
        static const Colours none;
        const bool followsHair = feature == FEATURE::EYEBROWS || feature == FEATURE::FACIAL_HAIR;
        return followsHair ? none : *face->Kind.Features[feature].Palette;
    }

    int GetColorIndexForFeature(int feature) const override {
        // -1 when the face has a colour that the palette doesn't offer; the animal editor answers
        // 0 in that case.
        return PlaceIn(GetPaletteColorsForFeature(feature), face->GetColorForFeature(feature));
    }

    uint32_t Painted(uint32_t colour) const override { return PersonPalettes::Painted(colour); }

private:
    // A hijab would hide the hair.
    static std::unique_ptr<FaceContainer> Bareheaded(const std::string& lookText) {
        // Runs while the arguments of the base constructor are made, before the editor has any
        // members, and is static for that reason.
        auto face = FaceOf<RodazurFaceContainer>(lookText);
        face->SetShowHijab(false);
        return face;
    }

    void SetColor(int index, int feature) override {
        // The index must lie within the palette. ChangeToColorIndexForFeature checks that before
        // it calls.
        const uint32_t colour = GetPaletteColorsForFeature(feature)[index];
        face->SetColorForFeature(colour, feature);
        if (feature != FEATURE::HAIR) return;
        face->SetColorForFeature(colour, FEATURE::EYEBROWS);
        face->SetColorForFeature(colour, FEATURE::FACIAL_HAIR);
    }

    // The plans for its later years must not undo what the player has chosen.
    std::string Finished() const override {
        const auto kept = FaceOf<RodazurFaceContainer>(face->GetData());
        // The edited face lost its hijab at the start, so only the text that the editor was given
        // can tell whether it goes back on.
        if (FaceOf<RodazurFaceContainer>(defaultData)->GetShowingHijab()) kept->SetShowHijab(true);
        kept->SyncForManualSkinColorChange();
        kept->SyncForManualFacialHairChange();
        // A face of stage 0 without a hair sprite skips the sync, so that its bareness isn't taken
        // for the player's choice.
        const bool isWaitingForHair = kept->GetStage() == 0 && kept->Look()[FEATURE::HAIR].Sprite == NoSprite;
        if (!isWaitingForHair) kept->SyncForManualHairChange();
        kept->SyncForManualGlassesChange();
        // The attribute follows the picture: a style that shows no glasses also means that none
        // are worn.
        kept->SetWearingGlasses(kept->Look()[FEATURE::GLASSES].Sprite != NoSprite);
        return kept->GetData();
    }
};

// ---- Dogs and cats. Their shapes are their breed's: there are only colours to choose.

// Blue, brown, golden, gray, green, red, yellow, as tools/faces paints them.
const Colours EyePalette = {0x3a6c84, 0x684029, 0x9c661c, 0x5c7781, 0x39762c, 0x9a4e22, 0xb8881c};

const Colours FurPalette = {0xffd2d7, 0xffffff, 0xe5ded5, 0xede0cb, 0xc3bbaf, 0xb5b2b1, 0xb8bccb, 0xffc198, 0xd5b391,
                            0xf0c591, 0xe0c38b, 0xe1b07a, 0xae865f, 0xa68659, 0xa37b47, 0x765a34, 0x503d2b, 0x70361b,
                            0xa76908, 0x885126, 0xa36632, 0x8b584a, 0xa3704a, 0xc08951, 0xe39b52, 0xe0ac46, 0xa88e6e,
                            0xa19377, 0x877b6b, 0x686e70, 0x666a75, 0x565553, 0x393a3c, 0x2a2a2a, 0x1e1e1f, 0x000000};

// Breeds have more colours than the palette. These count as the one before them.
const struct {
    // Has to stand in FurPalette itself, or the colours beside it would all be shown as index 0.
    uint32_t Offered;
    Colours Alike;
} ClosestFur[] = {{0xffffff, {0xededed, 0xf7e7e6}},
                  {0xe5ded5, {0xd4d2d2}},
                  {0xb5b2b1, {0xa8a8ae, 0x9f9c98, 0x909090, 0x9b9ca1}},
                  {0x666a75, {0x878b98}},
                  {0x565553, {0x6c6c6c, 0x5b5e60, 0x555353, 0x675343}},
                  {0x2a2a2a, {0x474545, 0x242424, 0x352d22}},
                  {0x393a3c, {0x584c3f, 0x49423a}},
                  {0xede0cb, {0xe2d7bf, 0xe4cdaf, 0xffe6bf, 0xdec3a5, 0xe0d9c7}},
                  {0xd5b391, {0xdabda6}},
                  {0xc3bbaf, {0xcdccc1, 0xc5b0a0}},
                  {0xae865f, {0xae936c}},
                  {0x765a34, {0x806642, 0x6c5736, 0x6e532c}},
                  {0x503d2b, {0x624b2f, 0x5c4737, 0x523f2f, 0x6c4611, 0x5d3d31}},
                  {0xe1b07a, {0xcba168, 0xdfaa80}},
                  {0xa3704a, {0xa47756, 0xaf7a52, 0xb67842}},
                  {0xe0c38b, {0xe5cd9e}},
                  {0xa19377, {0xbaa989}},
                  {0xffd2d7, {0xf6d3c2, 0xdac2c7}},
                  {0xe39b52, {0xe19259, 0xda9e49}},
                  {0x885126, {0xb6693b}}};

// Style picking keeps the base's default, false, so Randomize changes nothing but colours here.
class AnimalFaceEditor final : public FaceEditor {
public:
    using F = VODOZO_FEATURE;

    explicit AnimalFaceEditor(const std::string& lookText)
        : FaceEditor(FaceOf<VodozoFaceContainer>(lookText), lookText) {
        Features = {F::HEAD, F::PATTERN, F::SNOUT, F::LEFT_EYE};
        if (SUPER_PET_TYPE(face->Attributes.Species) == SUPER_PET_TYPE::DOG) std::erase(Features, F::SNOUT);
    }

    const Colours& GetPaletteColorsForFeature(int feature) const override {
        // Head, pattern and snout share one palette, and their indices mean the same colours.
        return feature == F::LEFT_EYE ? EyePalette : FurPalette;
    }

    int GetColorIndexForFeature(int feature) const override {
        // Eyes are kept as an index, not as a colour, so the order of EyePalette is part of what
        // the look text means.
        if (feature == F::LEFT_EYE) return Animal().GetEyeColor();
        uint32_t colour = face->GetColorForFeature(feature);
        for (const auto& [offered, alike] : ClosestFur)
            if (PlaceIn(alike, colour) >= 0) colour = offered;
        // 0xededed, for example, has become 0xffffff by now and gives 1. No offered colour is
        // listed as alike in another row, so the loop can't replace one twice. A colour found in
        // neither table counts as index 0.
        return std::max(0, PlaceIn(FurPalette, colour));
    }

private:
    // The cast holds because the constructor makes just this type of container and the pointer is
    // const.
    VodozoFaceContainer& Animal() const { return static_cast<VodozoFaceContainer&>(*face); }

    void SetColor(int index, int feature) override {
        if (feature == F::LEFT_EYE) return Animal().SetEyeColor(index);
        face->SetColorForFeature(FurPalette[index], feature);
    }

    // With another head or pattern the coat is no longer one of its breed's.
    std::string Finished() const override {
        const auto kept = FaceOf<VodozoFaceContainer>(face->GetData()),
                   before = FaceOf<VodozoFaceContainer>(defaultData);
        // Compared with the text the editor was given, not with the last step: a coat that was
        // changed and put back isn't marked. Snout and eyes don't count.
        for (const int feature : {F::HEAD, F::PATTERN})
            if (kept->GetColorForFeature(feature) != before->GetColorForFeature(feature))
                kept->Attributes.ColorGroup = -1;
        return kept->GetData();
    }
};

}  // namespace

std::unique_ptr<FaceEditor> FaceEditor::OfPerson(const std::string& lookText) {
    return std::make_unique<PersonFaceEditor>(lookText);
}

std::unique_ptr<FaceEditor> FaceEditor::OfAnimal(const std::string& lookText) {
    return std::make_unique<AnimalFaceEditor>(lookText);
}

}  // namespace Tavrine
