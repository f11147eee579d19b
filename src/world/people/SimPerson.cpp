#include "world/people/SimPerson.h"

#include "core/saving/FieldVisitor.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonAssets.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

static const SavedClass<SimPerson> saved;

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
    visit("AccessoryHeadwearIndex", AccessoryHeadwearIndex);
    visit("AccessorySunglassesIndex", AccessorySunglassesIndex);
    visit("AccessoryMaskIndex", AccessoryMaskIndex);
    visit("Smell", Smell);
    visit("SmellUsesIndefiniteArticle", SmellUsesIndefiniteArticle);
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
    visit("HeroAgeAtLastDeterminedSmell", HeroAgeAtLastDeterminedSmell);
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

}  // namespace Tavrine
