#pragma once

#include "data/People.h"
#include "data/Query.h"
#include "data/YearTexts.h"

// Lines for quiet quarters, cards that are nothing but a row, and boosts.
namespace Tavrine::DataHub {

extern const Query<DataFillerHero> GetRandomHeroFiller;
extern const Query<DataFillerHeat> GetRandomHeatFiller;
extern const Query<DataFillerHuman> GetRandomHumanFiller;
extern const Query<DataFillerAnimal> GetRandomAnimalFiller;
extern const Query<DataFillerFormerOwner> GetRandomFormerOwnerFiller;

std::vector<const DataDumbScenario*> GetAllDumbScenariosOfType(DUMB_SCENARIO_TYPE type);

extern const Query<DataBoost, BOOST_ATTRIBUTE> GetRandomBoostForAttribute;

// ---- Nothing in the game asks for this today

extern const Query<DataHeroFiller, HERO_FILLER_CONDITION> GetRandomHeroFillerForCondition;

extern const Query<DataDumbScenario> GetRandomUniversalDumbScenario;
extern const Query<DataDumbScenarioHuman> GetRandomHumanDumbScenario;
extern const Query<DataDumbScenarioSuperPet> GetRandomSuperPetDumbScenario;

}  // namespace Tavrine::DataHub
