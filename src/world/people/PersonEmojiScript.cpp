#include "world/people/PersonEmojiScript.h"

#include "avatars/person/RodazurFaceContainer.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/text/English.h"
#include "core/text/Time.h"
#include "data/DataCountry.h"
#include "data/Health.h"
#include "data/Things.h"
#include "meta/GameVars.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/people/SimDisease.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

static const SavedClass<PersonEmojiScript> saved;

PersonEmojiScript::PersonEmojiScript() = default;
PersonEmojiScript::~PersonEmojiScript() = default;

PersonEmojiScript::PersonEmojiScript(std::string_view lookText) {
    SaveDataString = lookText;
    Save();
}

PersonEmojiScript::PersonEmojiScript(int skinColor, GENDER gender, int age, int mood, const DataCountry* country,
                                     bool canBeCrazy, std::string_view who)
    : skinColor(skinColor), gender(gender) {
    const uint64_t seed = FaceSeed(who.empty() ? GameReference::SeedForOtherDice() : 0, who);
    face = std::make_unique<RodazurFaceContainer>(seed, skinColor, gender, age, mood, country, canBeCrazy);
    Save();
}

PersonEmojiScript::PersonEmojiScript(const SimPerson* parent1, const SimPerson* parent2, GENDER gender,
                                     bool allowDyedHair)
    : gender(gender) {
    // A parent without a face, or whose first look is lost, leaves it to the other one.
    const auto faceOf = [](const SimPerson* parent) -> const RodazurFaceContainer* {
        if (!parent || !parent->EmojiScript) return nullptr;
        const RodazurFaceContainer& face = parent->EmojiScript->Face();
        return face.LookOfStage(0) ? &face : nullptr;
    };
    const RodazurFaceContainer *one = faceOf(parent1), *other = faceOf(parent2);
    if (!one) one = other;
    if (!other) other = one;
    const uint64_t seed = GameReference::SeedForOtherDice();
    if (one)
        face = std::make_unique<RodazurFaceContainer>(seed, *one, *other, gender, allowDyedHair);
    else
        face = std::make_unique<RodazurFaceContainer>(seed, FaceDice(seed).Below(7), gender, 0, MOOD::HAPPY, nullptr,
                                                      false);
    skinColor = face->Attributes.SkinType;
    Save();
}

void PersonEmojiScript::Fields(FieldVisitor& visit) {
    visit("SkinColor", skinColor);
    visit("Gender", gender);
    FaceScript::Fields(visit);
    if (visit.IsReading()) face.reset();
}

RodazurFaceContainer& PersonEmojiScript::Face() const {
    if (face) return *face;
    // Without a usable text it is a new face; what is left of a damaged one still says whose.
    const FaceAttributes known = FaceContainer::ReadAttributes(
        FaceKind::Persons(), SaveDataString, {.Gender = gender == GENDER::FEMALE, .SkinType = skinColor});
    face = std::make_unique<RodazurFaceContainer>(FaceSeed(0, SaveDataString), known.SkinType,
                                                  known.Gender ? GENDER::FEMALE : GENDER::MALE, 0, MOOD::HAPPY, nullptr,
                                                  false);
    face->SetData(SaveDataString);
    return *face;
}

FaceContainer& PersonEmojiScript::Container() const {
    return Face();
}

int PersonEmojiScript::GetSkinColor() const {
    return Face().Attributes.SkinType;
}

void PersonEmojiScript::ChangeSex() {
    SetGenderWithImageUpdate(Face().Attributes.Gender ? GENDER::MALE : GENDER::FEMALE, true);
}

void PersonEmojiScript::SetGenderWithImageUpdate(GENDER gender, bool update) {
    if (gender == GENDER::BOTH || static_cast<int>(gender) == Face().Attributes.Gender) return;
    Face().SetGender(gender);
    Changed(update);
}

int PersonEmojiScript::MoodForFriendliness(int friendliness) {
    return friendliness < 30 ? MOOD::ANGRY : friendliness < 60 ? MOOD::SAD : MOOD::HAPPY;
}

// ---- The face of a person as it is today

// How the person feels about its life and the hero.
int PersonEmojiScript::MoodWithTemper(const SimPerson& person, const Temper& temper) {
    if (!person.Alive) return MOOD::HAPPY;
    if (person.HumanType != HUMAN_TYPE::OWNER && person.HumanType != HUMAN_TYPE::PET_STORE_EMPLOYEE) {
        if (temper.Kindness < 25) return MOOD::ANGRY;
        return person.HeroRelationshipStrength > 50 ? MOOD::HAPPY : MOOD::SAD;
    }
    if (person.HumanType == HUMAN_TYPE::PET_STORE_EMPLOYEE) return temper.Kindness < 20 ? MOOD::ANGRY : MOOD::HAPPY;

    int worstDisease = 0;
    if (person.Script)
        for (const SimDisease* disease : person.Script->DiseaseArray)
            if (const DataDiseaseType* type = disease->DiseaseType())
                worstDisease = std::max(worstDisease, type->SeriousnessScore);
    if (worstDisease == 5) return MOOD::SAD;
    if (worstDisease == 4) return MOOD::ANGRY;

    if (HappenedWithin(2, person.HeroAgeAtLastMadeUpset)) return temper.Kindness < 50 ? MOOD::ANGRY : MOOD::SAD;
    if (temper.Kindness < 20) return MOOD::ANGRY;
    return temper.Happiness < 25 || temper.Craziness > 85 ? MOOD::SAD : MOOD::HAPPY;
}

namespace {

void BringGlassesUpToDate(RodazurFaceContainer& face, int age) {
    const int glasses = face.Attributes.AgeToStartWearingPrescriptionGlasses;
    const int contacts = face.Attributes.AgeToStartWearingPrescriptionContacts;
    if (contacts && age >= contacts)
        face.SetWearingGlasses(false);
    else if ((glasses && age >= glasses) || face.Attributes.WearingGlasses)  // or the player chose them
        face.SetWearingGlasses(true);
}

void BringAccessoriesUpToDate(RodazurFaceContainer& face, const SimPerson& person) {
    const GameVars& vars = GameManager::Vars();
    const bool mayDress = vars.SettingThirdPersonAccessories && person.Alive;  // nobody dies in a paper boat
    const bool isMasked =
        mayDress && vars.SettingThirdPersonMasks && person.AccessoryMaskIndex && HolidayInterface::IsHalloweenSeason();
    const bool isDressed = mayDress && !isMasked;
    face.SetAccessoryStyle(static_cast<int>(ACCESSORY::HEADWEAR), isDressed ? person.AccessoryHeadwearIndex : 0);
    face.SetAccessoryStyle(static_cast<int>(ACCESSORY::SUNGLASSES), isDressed ? person.AccessorySunglassesIndex : 0);
    face.SetAccessoryStyle(static_cast<int>(ACCESSORY::MASK), isMasked ? person.AccessoryMaskIndex : 0);
}

}  // namespace

std::string PersonEmojiScript::EmojiStringForPerson(const SimPerson& person) {
    RodazurFaceContainer& face = Face();
    face.SetAge(person.Age);
    face.SetShowHijab(CountryRequiresHijab(person.PlaceOfResidence ? person.PlaceOfResidence->Country() : nullptr));
    face.SetMood(MoodWithTemper(person, {person.Att_happiness, person.Att_kindness, person.Att_craziness}));
    BringGlassesUpToDate(face, person.Age);
    BringAccessoriesUpToDate(face, person);
    Changed(true);
    return GetImageCacheID();
}

bool PersonEmojiScript::CountryRequiresHijab(const DataCountry* country) {
    return RodazurFaceContainer::CountryRequiresHijab(country);
}

// ---- Nothing in the game asks for this today

void PersonEmojiScript::SetMoodWithImageUpdate(int mood, bool update) {
    if (mood == Face().GetMood()) return;
    Face().SetMood(mood);
    Changed(update);
}

void PersonEmojiScript::SetWearingGlassesWithImageUpdate(bool wearing, bool update) {
    if (wearing == (Face().Attributes.WearingGlasses != 0)) return;
    Face().SetWearingGlasses(wearing);
    Changed(update);
}

}  // namespace Tavrine
