/*
 * Lists the fields of an animal for a FieldVisitor, from breed and name through attributes to its
 * history with the hero. The animal's name is a small type with a Fields method of its own. Values
 * are passed on as they are, without a check of range or sense; the rules between them are tested
 * elsewhere, by Life::Check. The hero is a SimSuperPet as well, so these fields are part of it
 * too.
 */
#include "core/SimSuperPet.h"

#include "avatars/pet/SuperPetEmojiScript.h"
#include "core/SimSuperPetScript.h"
#include "core/saving/FieldVisitor.h"

namespace Tavrine {

// Built for its constructor's sake and not used by name below. The type in the brackets is what
// sets it apart from the object of the same name in Life.cpp.
static const SavedClass<SimSuperPet> saved;

void SimSuperPet::Fields(FieldVisitor& visit) {
    // Life::Check looks up the breed with PetType and, when there is none, quotes this value as
    // the unknown breed.
    visit("Index", Index);
    visit("IsPurebredMix", IsPurebredMix);
    visit("ColorString", ColorString);
    visit("EmojiFileName", EmojiFileName);
    // An object and not a bare string: the text itself is Name.Name, and Life::Check wants it
    // filled for the hero and the neighbours.
    visit("Name", Name);
    visit("Alive", Alive);
    visit("Gender", Gender);
    // Bound to the plan in Script: a living neighbour may reach the planned age at death but not
    // pass it.
    visit("Age", Age);
    visit("Sexuality", Sexuality);
    visit("AgeUpsSinceDeath", AgeUpsSinceDeath);
    visit("LgbtqGenderIdentity", LgbtqGenderIdentity);
    visit("Fixed", Fixed);
    visit("InHeat", InHeat);
    visit("ActiveSuperPetSpermArray", ActiveSuperPetSpermArray);
    visit("AgeUpsAtShelter", AgeUpsAtShelter);
    visit("AgeUpsWithHero", AgeUpsWithHero);
    visit("AgeUpsInCurrentHabitat", AgeUpsInCurrentHabitat);
    visit("Smell", Smell);
    visit("SmellUsesIndefiniteArticle", SmellUsesIndefiniteArticle);
    visit("PetStoreValue", PetStoreValue);
    visit("PetValueConstantNaturalDeathAge", PetValueConstantNaturalDeathAge);
    visit("KennelCode", KennelCode);
    // Animal and script point at each other: Life::Check wants Script set and its Delegate to be
    // this very animal. Whoever replaces one has to set the other.
    visit("Script", Script);
    visit("EmojiScript", EmojiScript);
    visit("Att_happiness", Att_happiness);
    // For the hero, Life::Check holds this and the attributes for intelligence, appearance,
    // respect, attention, karma and discipline to the range from 0 to 100. Impact keeps to the
    // same range, so a change made in another way has to mind the limits itself.
    visit("Att_health", Att_health);
    visit("Att_intelligence", Att_intelligence);
    visit("Att_appearance", Att_appearance);
    visit("Att_respect", Att_respect);
    visit("Att_attention", Att_attention);
    visit("Att_karma", Att_karma);
    visit("Att_discipline", Att_discipline);
    visit("ShortTermHappinessPoints", ShortTermHappinessPoints);
    visit("ShortTermAttentionPoints", ShortTermAttentionPoints);
    visit("Att_homo", Att_homo);
    visit("Att_fertility", Att_fertility);
    visit("Att_willpower", Att_willpower);
    visit("Att_wiliness", Att_wiliness);
    visit("Att_craziness", Att_craziness);
    visit("Att_aggression", Att_aggression);
    visit("Att_connection", Att_connection);
    // Value and flag are two entries that belong together. KennelSuperPet hands over a value under
    // the same key but has no such flag, so a copy from there has to settle the flag separately.
    visit("MaxFightingAttribute", MaxFightingAttribute);
    visit("MaxFightingAttributeWasSet", MaxFightingAttributeWasSet);
    // Must be unique among the animals listed in all habitats; Life::Check reports the second one
    // with the same identifier.
    visit("SuperPetID", SuperPetID);
    visit("MotherSuperPetID", MotherSuperPetID);
    visit("FatherSuperPetID", FatherSuperPetID);
    visit("GenderAtBirth", GenderAtBirth);
    visit("NameAtBirth", NameAtBirth);
    visit("HabitatTypeAtBirth", HabitatTypeAtBirth);
    // The fields from here on describe the animal's dealings with the hero but are kept by the
    // animal, so each neighbour has its own set and the hero needs no table of neighbours for
    // them.
    visit("HeroRelationshipStrength", HeroRelationshipStrength);
    visit("HeroDominanceStatus", HeroDominanceStatus);
    visit("HeroKnowsAnimal", HeroKnowsAnimal);
    visit("HeroKnowsAboutDeath", HeroKnowsAboutDeath);
    visit("HeroKnowsHabitatName", HeroKnowsHabitatName);
    visit("HeroKnowsPlaceName", HeroKnowsPlaceName);
    visit("HeroAgeAtLastMourn", HeroAgeAtLastMourn);
    visit("HeroAgeAtLastAttackedByHero", HeroAgeAtLastAttackedByHero);
    visit("HeroAgeAtLastSubmissionToHero", HeroAgeAtLastSubmissionToHero);
    visit("HeroAgeAtLastAggressionTowardHero", HeroAgeAtLastAggressionTowardHero);
    visit("HeroAgeAtLastHeat", HeroAgeAtLastHeat);
    visit("HeroAgeAtLastMate", HeroAgeAtLastMate);
    visit("HeroAgeAtLastRejectedMateWithHero", HeroAgeAtLastRejectedMateWithHero);
    visit("HeroAgeAtLastProducedOffspringWithHero", HeroAgeAtLastProducedOffspringWithHero);
    visit("HeroAgeAtLastSeen", HeroAgeAtLastSeen);
    visit("HeroAgeAtLastDeterminedSmell", HeroAgeAtLastDeterminedSmell);
    visit("HeroAgeAtLastMessedWith", HeroAgeAtLastMessedWith);
    visit("HeroAgeAtLastAffectionInbound", HeroAgeAtLastAffectionInbound);
    visit("HeroAgeAtLastSubmissionInbound", HeroAgeAtLastSubmissionInbound);
    visit("HeroAgeAtLastAffectionOutboundRejection", HeroAgeAtLastAffectionOutboundRejection);
    visit("HeroAgeAtLastLostOtherAnimalFight", HeroAgeAtLastLostOtherAnimalFight);
    visit("HeroAgeAtLastKickedHeroOut", HeroAgeAtLastKickedHeroOut);
    visit("HeroAgeAtLastDepressionContract", HeroAgeAtLastDepressionContract);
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

// The key Name appears again here, one level below the Name of the animal. The two are separate
// entries: that one stands for this whole object, this one for the text in it.
void SimSuperPetName::Fields(FieldVisitor& visit) {
    visit("Name", Name);
}

}  // namespace Tavrine
