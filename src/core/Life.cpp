/*
 * Lists what a visitor gets to see of a Life: plain counters and ages as well as whole objects
 * such as the log, the hero and the habitat. The objects are handed over by a single line each,
 * and their own contents are not spelled out here. AllPlacesArray, which Life::Check walks
 * through, is not in the list, so a visitor doesn't get it from this method.
 */
#include "core/Life.h"

#include "core/SimSuperPetDisease.h"
#include "core/SimSuperPetHero.h"
#include "core/saving/FieldVisitor.h"
#include "world/habitats/SimHabitat.h"
#include "world/habitats/SimTrick.h"

namespace Tavrine {

// Nothing in this file uses the object by name; it is there for what its construction does. Being
// static, it is private to this file, which is why SimSuperPet.cpp can have a saved of its own.
static const SavedClass<Life> saved;

// Defaulted here and not in the class, so that the code which builds and destroys the members is
// generated after the includes above.
Life::Life() = default;
Life::~Life() = default;

void Life::Fields(FieldVisitor& visit) {
    visit("MetaLifeType", MetaLifeType);
    visit("MetaGenerationID", MetaGenerationID);
    visit("MetaHeroID", MetaHeroID);
    visit("MetaLastBootupVersion", MetaLastBootupVersion);
    visit("MetaStartLifeVersion", MetaStartLifeVersion);
    // Life::Check ties the log to the hero: LogArray must have one entry more than the hero's Age.
    visit("LifeLog", LifeLog);
    visit("ObituaryGenerator", ObituaryGenerator);
    visit("ScenarioLogArray", ScenarioLogArray);
    visit("IncrementAgeScenariosInProgress", IncrementAgeScenariosInProgress);
    // Hero and Habitat go together: Life::Check gives up at once when either is unset, and it
    // wants the hero's residence to be the habitat's place.
    visit("Hero", Hero);
    visit("Past", Past);
    visit("Death", Death);
    visit("Habitat", Habitat);
    // The leading underscore belongs to the key alone, here and in the five other keys that have
    // one. Dropping it to match the member would give the visitor a different name.
    visit("_DiseaseArray", DiseaseArray);
    visit("_TrickArray", TrickArray);
    visit("_CustomPersonsNameUsedArray", CustomPersonsNameUsedArray);
    visit("_CustomPetsNameUsedArray", CustomPetsNameUsedArray);
    visit("_UsedSuperPetIDArray", UsedSuperPetIDArray);
    visit("BaselineRespectAttribute", BaselineRespectAttribute);
    visit("_OfferedBoostArray", OfferedBoostArray);
    visit("WasResurrected", WasResurrected);
    // From here on the entries are single values, and a visitor gets each as it stands: no age is
    // compared with the hero's and no count is checked on the way.
    visit("AgeAtLastBoost", AgeAtLastBoost);
    visit("AgeAtLastOfferedBoost", AgeAtLastOfferedBoost);
    visit("AgeAtLastTheseusEscapeAttempt", AgeAtLastTheseusEscapeAttempt);
    visit("AgeAtLastSewerSwim", AgeAtLastSewerSwim);
    visit("AgeAtLastDisciplineCheck", AgeAtLastDisciplineCheck);
    visit("AgeAtLastLocatedLostAnimalInShelter", AgeAtLastLocatedLostAnimalInShelter);
    visit("AgeAtLastScavenge", AgeAtLastScavenge);
    visit("AgeAtLastRiotAttempt", AgeAtLastRiotAttempt);
    visit("AgeAtLastPlay", AgeAtLastPlay);
    visit("AgeAtLastActUp", AgeAtLastActUp);
    visit("AgeAtLastWanderedToNewStreet", AgeAtLastWanderedToNewStreet);
    visit("AgeAtLastTrickAttributeBoost", AgeAtLastTrickAttributeBoost);
    visit("AgeAtLastSeekAttention", AgeAtLastSeekAttention);
    visit("AgeAtLastBegReward", AgeAtLastBegReward);
    visit("AgeAtLastPraise", AgeAtLastPraise);
    visit("AgeAtLastHumpedHuman", AgeAtLastHumpedHuman);
    visit("AgeAtLastParanormalExperience", AgeAtLastParanormalExperience);
    visit("AgeAtLastDepressionAnxietyScenario", AgeAtLastDepressionAnxietyScenario);
    visit("AgeAtLastRespectImpactFromAttackingHuman", AgeAtLastRespectImpactFromAttackingHuman);
    visit("AgeAtLastRespectImpactFromAttackingAnimal", AgeAtLastRespectImpactFromAttackingAnimal);
    visit("AgeAtLastBackToBackDisciplines", AgeAtLastBackToBackDisciplines);
    visit("AgeAtLastScentEmit", AgeAtLastScentEmit);
    visit("AgeAtLastSymptomlessDiseaseContraction", AgeAtLastSymptomlessDiseaseContraction);
    visit("NumTheseusEscapes", NumTheseusEscapes);
    visit("NumMatchEscapes", NumMatchEscapes);
    visit("NumSuccessfulSewerSwims", NumSuccessfulSewerSwims);
    visit("NumKilledPersons", NumKilledPersons);
    visit("NumKilledAnimals", NumKilledAnimals);
    visit("NumLivesSaved", NumLivesSaved);
    visit("NumDisciplineChecks", NumDisciplineChecks);
    visit("NumDisciplineScenarios", NumDisciplineScenarios);
    visit("NumToolbarButtonsUsed", NumToolbarButtonsUsed);
    visit("NumTimesRejected", NumTimesRejected);
    visit("NumSuccessfulWanders", NumSuccessfulWanders);
    visit("NumAgeUpsAsAlpha", NumAgeUpsAsAlpha);
    visit("NumAgeUpsAsOmega", NumAgeUpsAsOmega);
    visit("CumulativeValue", CumulativeValue);
    visit("CumulativeAttLove", CumulativeAttLove);
    visit("CumulativeAttHappiness", CumulativeAttHappiness);
}

}  // namespace Tavrine
