/*
 * Saves a person, draws the starting attributes, answers questions about gender and changes
 * attributes during life. Create fills only the attributes and BirthAgeUp; name, gender, age and
 * places are left as they were. Gender answers build on each other, from the stored Gender and
 * identity through EffectiveGender to PronounGender. Changes to the attributes pass through
 * GameReference::Impact, with an age rule added for happiness alone.
 */
#include "world/people/SimPerson.h"

#include "content/Health.h"
#include "core/Impacts.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "world/people/PersonEmojiScript.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonAssets.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

static const SavedClass<SimPerson> saved;

// EffectiveGender, PronounGender and the drug's row have no key of their own, since they are
// derived from Gender, LgbtqGenderIdentity and DrugName. A new member that can't be derived needs
// a line here to be visited.
void SimPerson::Fields(FieldVisitor& visit) {
    visit("Name", Name);
    visit("NameAtBirth", NameAtBirth);
    visit("Alive", Alive);
    visit("Age", Age);
    visit("BirthAgeUp", BirthAgeUp);
    visit("YearsSinceDeath", YearsSinceDeath);
    visit("Gender", Gender);
    visit("GenderAtBirth", GenderAtBirth);
    visit("Sexuality", Sexuality);
    visit("LgbtqGenderIdentity", LgbtqGenderIdentity);
    visit("LgbtqGenderInclination", LgbtqGenderInclination);
    visit("HumanType", HumanType);
    visit("PlaceOfBirth", PlaceOfBirth);
    visit("PlaceOfResidence", PlaceOfResidence);
    visit("SkinColor", SkinColor);
    visit("EmojiScript", EmojiScript);
    visit("AccessoryHeadwearIndex", AccessoryHeadwearIndex);
    visit("AccessorySunglassesIndex", AccessorySunglassesIndex);
    visit("AccessoryMaskIndex", AccessoryMaskIndex);
    // The qualified name calls Smellable's own version, where a plain Fields(visit) would call
    // this method again without end.
    Smellable::Fields(visit);
    visit("_Script", Script);
    visit("Assets", Assets);
    visit("Spouse", Spouse);
    visit("_ExSpouseArray", ExSpouseArray);
    visit("_ChildArray", ChildArray);
    visit("WasAdopted", WasAdopted);
    visit("MovedOut", MovedOut);
    visit("OnBirthControl", OnBirthControl);
    visit("DrugName", DrugName);
    visit("Att_happiness", Att_happiness);
    visit("Att_health", Att_health);
    visit("Att_intelligence", Att_intelligence);
    visit("Att_appearance", Att_appearance);
    visit("Att_discipline", Att_discipline);
    visit("Att_karma", Att_karma);
    visit("Att_homo", Att_homo);
    visit("Att_fertility", Att_fertility);
    visit("Att_willpower", Att_willpower);
    visit("Att_wiliness", Att_wiliness);
    visit("Att_kindness", Att_kindness);
    visit("Att_money", Att_money);
    visit("Att_craziness", Att_craziness);
    visit("Att_loyalty", Att_loyalty);
    visit("Att_connection", Att_connection);
    visit("ShortTermHappinessPoints", ShortTermHappinessPoints);
    visit("HeroRelationshipStrength", HeroRelationshipStrength);
    visit("AgeUpsWithHero", AgeUpsWithHero);
    visit("HeroAgeAtLastSpendTime", HeroAgeAtLastSpendTime);
    visit("HeroAgeAtLastSpendTimeRejection", HeroAgeAtLastSpendTimeRejection);
    visit("HeroAgeAtLastMourn", HeroAgeAtLastMourn);
    visit("HeroAgeAtLastChild", HeroAgeAtLastChild);
    visit("HeroAgeAtLastRefusedToPayForVetTreatment", HeroAgeAtLastRefusedToPayForVetTreatment);
    visit("HeroAgeAtLastActSick", HeroAgeAtLastActSick);
    visit("HeroAgeAtLastDiscipline", HeroAgeAtLastDiscipline);
    visit("HeroAgeAtLastRejectedHero", HeroAgeAtLastRejectedHero);
    visit("HeroAgeAtLastBeg", HeroAgeAtLastBeg);
    visit("HeroAgeAtLastBegRejection", HeroAgeAtLastBegRejection);
    visit("HeroAgeAtLastSoughtAttention", HeroAgeAtLastSoughtAttention);
    visit("HeroAgeAtLastPraised", HeroAgeAtLastPraised);
    visit("HeroAgeAtLastAffectionRejection", HeroAgeAtLastAffectionRejection);
    visit("HeroAgeAtLastInsultInbound", HeroAgeAtLastInsultInbound);
    visit("HeroAgeAtLastDepressionContract", HeroAgeAtLastDepressionContract);
    visit("HeroAgeAtLastDepressionCure", HeroAgeAtLastDepressionCure);
    visit("HeroAgeAtLastHumped", HeroAgeAtLastHumped);
    visit("HeroAgeAtLastMadeUpset", HeroAgeAtLastMadeUpset);
    visit("HeroAgeAtLastCuddle", HeroAgeAtLastCuddle);
    visit("HeroAgeAtLastLick", HeroAgeAtLastLick);
    visit("HeroAgeAtLastNuzzle", HeroAgeAtLastNuzzle);
}

void SimPerson::Create() {
    using GameReference::GetRandomNumber;
    // The upper bound is not drawn, so this gives whole numbers from 0 to 100.
    const auto draw = [] { return static_cast<float>(GetRandomNumber(0, 101)); };
    Att_happiness = draw();
    Att_health = draw();
    Att_intelligence = draw();
    Att_appearance = draw();
    Att_discipline = draw();
    Att_karma = draw();
    // Four persons in five get 0 to 9. The fifth draws from the full range, which can also turn
    // out low.
    const bool usualInclination = GetRandomNumber(0, 5) != 0;
    Att_homo = usualInclination ? static_cast<float>(GetRandomNumber(0, 10)) : draw();
    // The same split at the other end: four in five get 90 to 100, the rest anything from 0 to
    // 100.
    const bool usualFertility = GetRandomNumber(0, 5) != 0;
    Att_fertility = usualFertility ? static_cast<float>(90 + GetRandomNumber(0, 11)) : draw();
    Att_willpower = draw();
    Att_wiliness = draw();
    Att_kindness = draw();
    Att_money = draw();
    Att_craziness = draw();
    Att_loyalty = draw();
    Att_connection = draw();
    BirthAgeUp = GetRandomNumber(0, 4);
}

const DataDrug* SimPerson::DrugOfChoice() const {
    // No name means no drug, and the table is not asked. A stored name is looked up again on each
    // call.
    return DrugName.empty() ? nullptr : DataHub::GetDrugForName(DrugName);
}

void SimPerson::SetDrugOfChoice(const DataDrug* drug) {
    // Keeps the name rather than the pointer, which is what Fields visits. Null clears the choice.
    DrugName = drug ? drug->Name : "";
}

bool SimPerson::HasIdentifiedAsDifferentGender() const {
    // Wider than being transgender: nonbinary and genderqueer persons count too.
    return LgbtqGenderIdentity != LGBTQ_GENDER_IDENTITY::CISGENDER;
}

bool SimPerson::HasIdentifiedAsNonBinary() const {
    return LgbtqGenderIdentity == LGBTQ_GENDER_IDENTITY::GENDERQUEER ||
           LgbtqGenderIdentity == LGBTQ_GENDER_IDENTITY::NONBINARY;
}

GENDER SimPerson::EffectiveGender() const {
    // Gender keeps its value when the identity becomes TRANSGENDER, and the swap is made here on
    // reading. Code that changed Gender as well would undo it. Nonbinary and genderqueer persons
    // get the stored Gender back.
    if (LgbtqGenderIdentity != LGBTQ_GENDER_IDENTITY::TRANSGENDER) return Gender;
    return Gender == GENDER::MALE ? GENDER::FEMALE : GENDER::MALE;
}

GENDER SimPerson::PronounGender() const {
    // Asks about nonbinary first, because EffectiveGender ignores it: with a stored FEMALE and
    // NONBINARY, the effective gender is FEMALE but the pronoun is BOTH.
    return HasIdentifiedAsNonBinary() ? GENDER::BOTH : EffectiveGender();
}

void SimPerson::ImpactHappiness(int score) {
    // Small children can gain happiness but not lose it: -10 does nothing at 3 and counts from 4
    // on.
    if (score <= 0 && Age < 4) return;
    GameReference::Impact(Att_happiness, score);
}

void SimPerson::ShortTermImpactHappiness(int score) {
    const float before = Att_happiness;
    ImpactHappiness(score);
    // Records the change that really took place, not the score asked for. For a child of 3 a score
    // of -10 adds 0 points, so the points stay in step with Att_happiness.
    ShortTermHappinessPoints += Att_happiness - before;
}

// Illness, war or the hero may have changed the plan since, and a birthday may have passed.
void SimPerson::Die() {
    // Works without a Script too, in which case nothing but this flag records the death here.
    // Spouse, children and YearsSinceDeath are not touched.
    Alive = false;
    if (Script) Script->Death.HappenAtAge(Age);
}

// Health, intelligence and appearance have no age limit, unlike happiness, so a bad score reaches
// small children as well.
void SimPerson::ImpactHealth(int score) {
    GameReference::Impact(Att_health, score);
}
void SimPerson::ImpactIntelligence(int score) {
    GameReference::Impact(Att_intelligence, score);
}
void SimPerson::ImpactAppearance(int score) {
    GameReference::Impact(Att_appearance, score);
}

// ---- Nothing in the game asks for this today

void SimPerson::ImpactCraziness(int score) {
    // Careers don't look at craziness: Attribute in SimJob.cpp has no case for it.
    GameReference::Impact(Att_craziness, score);
}

// Karma and discipline can decide a career, as promotions and raises read the current value.
// Discipline that falls from 36 to 34 no longer meets the 35 asked for a position worth 10 working
// years.
void SimPerson::ImpactKarma(int score) {
    GameReference::Impact(Att_karma, score);
}
void SimPerson::ImpactDiscipline(int score) {
    GameReference::Impact(Att_discipline, score);
}

}  // namespace Tavrine
