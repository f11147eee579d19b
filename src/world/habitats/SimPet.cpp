/*
 * Lists what a save keeps of a small pet and of its illnesses, handing each member to the visitor
 * under a fixed key. The pet's two disease arrays hold SimPetDisease entries, which have a list of
 * their own. PlaceOfResidence and petType are pointers and are not in the list, so a newly loaded
 * pet has both null until other code sets them.
 */
#include "world/habitats/SimPet.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SimPet> saved;

void SimPet::Fields(FieldVisitor& visit) {
    // Animal and Breed together are the key of the breed's row, so the row itself need not be
    // saved.
    visit("Animal", Animal);
    visit("Breed", Breed);
    visit("Name", Name);
    visit("Alive", Alive);
    visit("Gender", Gender);
    visit("Age", Age);
    visit("BirthAgeUp", BirthAgeUp);
    visit("ColorString", ColorString);
    visit("EmojiFileName", EmojiFileName);
    visit("Source", Source);
    visit("PetStoreValue", PetStoreValue);
    visit("Smell", Smell);
    visit("SmellUsesIndefiniteArticle", SmellUsesIndefiniteArticle);
    // The attributes are drawn for the single animal and change over its life, so they cannot be
    // worked out again from the breed.
    visit("Att_happiness", Att_happiness);
    visit("Att_health", Att_health);
    visit("Att_intelligence", Att_intelligence);
    visit("Att_craziness", Att_craziness);
    visit("Att_danger", Att_danger);
    visit("Att_aggression", Att_aggression);
    visit("Att_respect", Att_respect);
    // Some keys differ from the member by a leading underscore, here and in SimPetDisease. The key
    // is what the visitor gets, so renaming a member must leave it alone.
    visit("_DiseaseArray", DiseaseArray);
    visit("_DiseaseHistoryArray", DiseaseHistoryArray);
    // Matters for the living too: it holds the age at which the animal is due to die, and without
    // it that plan would be lost.
    visit("AgeAtDeath", AgeAtDeath);
    visit("DeathType", DeathType);
    visit("DeathDescriptionStringScenario", DeathDescriptionStringScenario);
    visit("DeathDescriptionStringNarrative", DeathDescriptionStringNarrative);
    visit("YearsSinceDeath", YearsSinceDeath);
    visit("YearsSinceEscape", YearsSinceEscape);
    visit("AgeUpsWithHero", AgeUpsWithHero);
    visit("AgeUpsInCurrentHabitat", AgeUpsInCurrentHabitat);
    visit("NumTimesAttackedHero", NumTimesAttackedHero);
    visit("NumTimesAttackedOtherPerson", NumTimesAttackedOtherPerson);
    visit("NumTimesAttackedOtherPet", NumTimesAttackedOtherPet);
    visit("HeroRelationshipStrength", HeroRelationshipStrength);
    visit("HeroDominanceStatus", HeroDominanceStatus);
    visit("HeroKnowsAnimal", HeroKnowsAnimal);
    visit("HeroKnowsAboutDeath", HeroKnowsAboutDeath);
    // Plain text rather than a pointer, so it can keep naming the place of the last sighting after
    // the animal has moved.
    visit("HeroKnowsHabitatName", HeroKnowsHabitatName);
    visit("HeroKnowsPlaceName", HeroKnowsPlaceName);
    // From here on the values are the hero's age in age-ups, with -1 for never, so the sign has to
    // survive the save.
    visit("HeroAgeAtLastAttackedByHero", HeroAgeAtLastAttackedByHero);
    visit("HeroAgeAtLastSubmissionToHero", HeroAgeAtLastSubmissionToHero);
    visit("HeroAgeAtLastAggressionTowardHero", HeroAgeAtLastAggressionTowardHero);
    visit("HeroAgeAtLastRejectedMateWithHero", HeroAgeAtLastRejectedMateWithHero);
    // Starts at 0 like HeroAgeAtLastDeterminedSmell, not at -1 like the rest of the group, so a
    // test for -1 does not tell whether it ever happened.
    visit("HeroAgeAtLastSeen", HeroAgeAtLastSeen);
    visit("HeroAgeAtLastDeterminedSmell", HeroAgeAtLastDeterminedSmell);
    visit("HeroAgeAtLastMessedWith", HeroAgeAtLastMessedWith);
    visit("HeroAgeAtLastAffectionInbound", HeroAgeAtLastAffectionInbound);
    visit("HeroAgeAtLastSubmissionInbound", HeroAgeAtLastSubmissionInbound);
    visit("HeroAgeAtLastAffectionOutboundRejection", HeroAgeAtLastAffectionOutboundRejection);
    visit("HeroAgeAtLastLostOtherAnimalFight", HeroAgeAtLastLostOtherAnimalFight);
    visit("HeroAgeAtLastKickedHeroOut", HeroAgeAtLastKickedHeroOut);
    visit("HeroAgeAtLastMadeUpset", HeroAgeAtLastMadeUpset);
    visit("HeroAgeAtLastVendettaBegin", HeroAgeAtLastVendettaBegin);
    visit("HeroAgeAtLastVendettaEnd", HeroAgeAtLastVendettaEnd);
    visit("HeroAgeAtLastLove", HeroAgeAtLastLove);
    visit("HeroAgeAtLastCuddle", HeroAgeAtLastCuddle);
    visit("HeroAgeAtLastLick", HeroAgeAtLastLick);
    visit("HeroAgeAtLastNuzzle", HeroAgeAtLastNuzzle);
    visit("HeroAgeAtLastSniff", HeroAgeAtLastSniff);
    visit("HeroAgeAtLastPlay", HeroAgeAtLastPlay);
    visit("HeroAgeAtLastDeterredFromBotheringHero", HeroAgeAtLastDeterredFromBotheringHero);
}

// Serves present and past illnesses alike; which of the two it is follows from the array that
// holds it. The disease row is not saved, and DiseaseType() has only these members to find it by.
void SimPetDisease::Fields(FieldVisitor& visit) {
    visit("YearsSuffered", YearsSuffered);
    visit("PetAgeAtCure", PetAgeAtCure);
    visit("_Animal", Animal);
    visit("_DiseaseString", DiseaseString);
}

}  // namespace Tavrine
