#pragma once

#include "avatars/FaceContainer.h"
#include "core/Types.h"

namespace Tavrine {

struct DataCountry;

// Numbers with names: they are places in lists and stand in look texts.
struct FEATURE {
    enum : int {
        EYE,
        IRIS,
        IRIS_LIGHTING,
        SKIN,           // its versions are the builds: jaw, ears, nose, eyes and mouth
        SKIN_LIGHTING,  // shows the mouth and so the mood
        EYEBROWS,
        FACIAL_HAIR,
        MOUTH_ACCESSORY,
        HAIR,
        HAIR_LIGHTING,
        HAIR_ACCESSORY,
        HAIR_ACCESSORY_LIGHTING,
        HEADGEAR,
        HEADGEAR_LIGHTING,
        GLASSES,
        NUMBER_OF_FEATURES
    };
};
struct MOOD {
    enum : int { HAPPY, SAD, ANGRY };
};
struct HAIR_TYPE {
    enum : int { STRAIGHT, CURLY };
};
struct AGED_HAIR_COLOR_TYPE {
    enum : int { NO_CHANGE, GRAY_STAGE_4, GRAY_STAGE_5 };
};

// The face of a person, through six stages: baby, child, teen, young adult, adult, senior.
class RodazurFaceContainer final : public FaceContainer {
public:
    static bool CountryRequiresHijab(const DataCountry* country);

    RodazurFaceContainer();  // a plain baby boy

    // A stranger. `canBeCrazy` allows a shaved head and dyed hair.
    RodazurFaceContainer(uint64_t seed, int skinType, GENDER gender, int age, int mood, const DataCountry* country,
                         bool canBeCrazy);
    // A newborn of two persons, from what they looked like as babies. Both may be the same one.
    RodazurFaceContainer(uint64_t seed, const RodazurFaceContainer& parent1, const RodazurFaceContainer& parent2,
                         GENDER gender, bool allowDyedHair);

    // When glasses begin, and when lenses replace them.
    static void PlanGlasses(FaceAttributes& plan, FaceDice& dice);

    static int GetStageForAge(int age);
    void SetAge(int age) { SetStage(GetStageForAge(age)); }

    void SetGender(GENDER gender);  // the same person in the other gender, at every age
    void SetWearingGlasses(bool wearing);
    bool GetShowingHijab() const;
    void SetShowHijab(bool show);

    // Bring the plans for later ages in line after somebody has changed the face by hand.
    void SyncForManualGlassesChange();
    void SyncForManualHairChange();
    void SyncForManualFacialHairChange();
    void SyncForManualSkinColorChange();

    bool IsHidden(int feature) const override;
    std::vector<FaceLayer> Layers() const override;

private:
    FaceLook Older(const FaceLook& present, FaceDice& dice) const override;
    FaceLook Younger(const FaceLook& present, FaceDice& dice) const override;
    FaceLook Swapped(const FaceLook& present, FaceDice& dice) const;

    void ShowMood(FaceLook& look, FaceDice& dice) const override;
    void ApplyPlans(FaceLook& look, FaceDice& dice) const;
    bool PlansNoHair() const;
    int FittingHair(int sprite, FaceDice& dice) const;
    int FittingFacialHair(int sprite, FaceDice& dice) const;
    int Hijab() const;
    int AnySprite(int feature, FaceDice& dice, bool orNone) const;
};

}  // namespace Tavrine
