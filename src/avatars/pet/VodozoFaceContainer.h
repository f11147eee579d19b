#pragma once

#include "avatars/FaceContainer.h"
#include "core/Types.h"

namespace Tavrine {

// Numbers with names: they are places in lists and stand in look texts.
struct VODOZO_FEATURE {
    enum : int {
        HEAD,
        HEAD_LIGHTING,
        SNOUT,  // the pad around a cat's nose
        MUZZLE,
        LEFT_EYE,
        RIGHT_EYE,
        PATTERN,
        PATTERN_LIGHTING,
        NUMBER_OF_VODOZO_FEATURES
    };
};
struct VODOZO_MOOD {
    enum : int { NORMAL, HAPPY, SAD, ANGRY };
};

// The face of a dog or cat, young or grown up. Ages count age-ups.
class VodozoFaceContainer final : public FaceContainer {
public:
    VodozoFaceContainer();  // a plain young dog
    // A face of the breed, in one of its coats.
    VodozoFaceContainer(uint64_t seed, int mood, int age, SUPER_PET_TYPE species, int breed);
    // A newborn. Each colour is one parent's; a pup of neither parent's breed has the head of its own.
    VodozoFaceContainer(uint64_t seed, const VodozoFaceContainer& parent1, const VodozoFaceContainer& parent2,
                        int breed);

    static int GetStageForAge(int age) { return age > 3; }
    void SetAge(int age) { SetStage(GetStageForAge(age)); }

    // Both eyes: blue, brown, golden, gray, green, red or yellow.
    int GetEyeColor() const;
    void SetEyeColor(int colour);

    void SetCoat(int colorGroup);  // one of its breed's
    // The coat in a word: "chocolate"; "mixed" for one that its breed doesn't have.
    std::string GetPrimaryColorString() const;

    std::vector<FaceLayer> Layers() const override;

private:
    // Head and coat stay; eyes and muzzle of the new stage come with the mood.
    FaceLook Older(const FaceLook& present, FaceDice&) const override { return present; }
    FaceLook Younger(const FaceLook& present, FaceDice&) const override { return present; }
    void ShowMood(FaceLook& look, FaceDice& dice) const override;
    int UsualSprite(int stage, int feature) const override;
    int EyeVersion(int colour, int stage) const;
};

}  // namespace Tavrine
