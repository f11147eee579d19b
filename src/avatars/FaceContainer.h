#pragma once

#include <array>
#include <optional>
#include <string>

#include "avatars/FaceDice.h"
#include "avatars/FaceSprites.h"

namespace Tavrine {

struct FacePart {
    int Sprite = NoSprite;
    uint32_t Colour = 0xFFFFFF;

    bool operator==(const FacePart&) const = default;
};

// How a face looks at one stage of its life: a part for each feature.
using FaceLook = std::array<FacePart, 15>;

// A face: what lasts a whole life, and the look of every stage that it has reached. People keep theirs as one line of
// text. Going back a stage and forward again brings back the same looks.
//
// This is all that persons and animals have in common; RodazurFaceContainer and VodozoFaceContainer know how each of
// them is born, grows older and changes its mood.
class FaceContainer {
public:
    virtual ~FaceContainer() = default;

    const FaceKind& Kind;
    FaceAttributes Attributes;

    // ---- The look text

    std::string GetData() const;
    // Repairs what it can: unknown sprites become the usual ones, foreign colours the nearest one, numbers that
    // can't be are skipped. False, and the face stays as it was, for a text that says nothing about the present stage.
    bool SetData(std::string_view text);
    // What a text says about a whole life; `before` is what it leaves out.
    static FaceAttributes ReadAttributes(const FaceKind& kind, std::string_view text, FaceAttributes before = {});

    // ---- Stages

    int GetStage() const { return Attributes.Stage; }
    int GetMood() const { return Attributes.Mood; }
    const FaceLook* LookOfStage(int stage) const { return history[stage] ? &*history[stage] : nullptr; }
    void SetStage(int stage);
    void SetMood(int mood);  // one that this kind of face doesn't have changes nothing
    // Thinks out all younger looks anew, after somebody has changed the present one by hand. The face becomes as young
    // as can be, or stays as it is.
    void ExtrapolateDevolutionButKeepCurrentStage(bool keepCurrentStage);

    // ---- What the appearance editor asks and does

    const FaceBucket& Bucket(int feature) const;
    int GetStyleForFeature(int feature) const;
    void SetStyleForFeature(int style, int feature);
    int GetNumberOfExposedStylesForFeature(int feature) const;
    uint32_t GetColorForFeature(int feature) const { return Look()[feature].Colour; }
    void SetColorForFeature(uint32_t colour, int feature) { Look()[feature].Colour = colour; }

    std::vector<int> GetEditableFeatures() const;  // what is hidden or has no sprite is not among them

    int GetAccessoryStyleForType(int type) const;  // 0: none
    void SetAccessoryStyle(int type, int style);

    // Whether something else covers this layer, as headgear does with hair.
    virtual bool IsHidden(int feature) const { return false; }

    // ---- How it is drawn

    const FaceLook& Look() const { return *history[Attributes.Stage]; }
    FaceLook& Look() { return *history[Attributes.Stage]; }
    virtual std::vector<FaceLayer> Layers() const;  // from the lowest to the highest

    // ---- Nothing in the game asks for this today

    bool HistoryExistsForStage(int stage) const { return history[stage].has_value(); }

protected:
    explicit FaceContainer(const FaceKind& kind) : Kind(kind) {}

    // Makes the look of another stage from the present one. Attributes.Stage is the new stage already.
    virtual FaceLook Older(const FaceLook& present, FaceDice& dice) const = 0;
    virtual FaceLook Younger(const FaceLook& present, FaceDice& dice) const = 0;
    // Gives the look the sprites of the present mood; all else stays.
    virtual void ShowMood(FaceLook& look, FaceDice& dice) const = 0;
    // What a new face has, and one whose text names no sprite that exists.
    virtual int UsualSprite(int stage, int feature) const;

    FaceLook UsualLook(int stage) const;
    void Begin(const FaceLook& look);  // at its present stage; what it would have looked like later is forgotten
    void SyncStyles();                 // lightings and the like follow the layers that they belong to

    int Group() const { return Attributes.*Kind.Group; }

    // This version of a feature in the present mood, else any in that mood. NoSprite for a feature without moods.
    int SpriteForMood(int feature, int version, FaceDice& dice) const;

    // Dice for one purpose; the same face always gets the same.
    FaceDice DiceFor(int purpose) const;

private:
    void Follow(int feature);
    std::optional<FaceLook> ReadLook(std::string_view text, int stage) const;
    void Step(int direction, bool wipe);

    std::array<std::optional<FaceLook>, 6> history;  // the present stage always has its look
};

// The colour of the list that is nearest to this one.
uint32_t ClosestColour(uint32_t colour, const std::vector<uint32_t>& palette);

}  // namespace Tavrine
