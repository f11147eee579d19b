#include "content/YearTexts.h"

#include "content/Rows.h"

namespace Tavrine::DataHub {

const Query<DataFillerHero> GetRandomHeroFiller{"GetRandomHeroFiller", FillerHeroSet, {}};
const Query<DataFillerHeat> GetRandomHeatFiller{"GetRandomHeatFiller", FillerHeatSet, {}};
const Query<DataFillerHuman> GetRandomHumanFiller{"GetRandomHumanFiller", FillerHumanSet, {}};
const Query<DataFillerAnimal> GetRandomAnimalFiller{"GetRandomAnimalFiller", FillerAnimalSet, {}};
const Query<DataFillerFormerOwner> GetRandomFormerOwnerFiller{"GetRandomFormerOwnerFiller", FillerFormerOwnerSet, {}};

std::vector<const DataDumbScenario*> GetAllDumbScenariosOfType(DUMB_SCENARIO_TYPE type) {
    std::vector<const DataDumbScenario*> all;
    const auto add = [&](const auto& table) {
        for (const DataDumbScenario& row : table) all.push_back(&row);
    };
    if (type == DUMB_SCENARIO_TYPE::UNIVERSAL) add(DumbScenarioUniversalSet);
    if (type == DUMB_SCENARIO_TYPE::HUMAN) add(DumbScenarioHumanSet);
    if (type == DUMB_SCENARIO_TYPE::SUPER_PET) add(DumbScenarioSuperPetSet);
    return all;
}

const Query<DataBoost, BOOST_ATTRIBUTE> GetRandomBoostForAttribute{
    "GetRandomBoostForAttribute",
    BoostSet,
    {Equals<BOOST_ATTRIBUTE>("attribute", &DataBoost::Attribute,
                             {BOOST_ATTRIBUTE::HAPPINESS, BOOST_ATTRIBUTE::HEALTH, BOOST_ATTRIBUTE::LOVE,
                              BOOST_ATTRIBUTE::CUTENESS, BOOST_ATTRIBUTE::RESPECT})}};

}  // namespace Tavrine::DataHub
