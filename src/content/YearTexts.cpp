/*
 * Ties each table of fillers, boosts and dumb scenarios to a named query that callers draw from.
 * Most queries pass an empty condition list, so nothing here narrows their table. The hero filler
 * query does more: one helper decides which rows fit the condition asked for, and another weighs
 * them. The one plain function collects pointers to whole tables instead.
 */
#include "content/YearTexts.h"

#include "content/Rows.h"

namespace Tavrine::DataHub {

// These don't look for words: they decide which of the tables has its turn (see SimWorld).
const Query<DataFillerHero> GetRandomHeroFiller{"GetRandomHeroFiller", FillerHeroSet, {}};
const Query<DataFillerHeat> GetRandomHeatFiller{"GetRandomHeatFiller", FillerHeatSet, {}};
const Query<DataFillerHuman> GetRandomHumanFiller{"GetRandomHumanFiller", FillerHumanSet, {}};
const Query<DataFillerAnimal> GetRandomAnimalFiller{"GetRandomAnimalFiller", FillerAnimalSet, {}};
const Query<DataFillerFormerOwner> GetRandomFormerOwnerFiller{"GetRandomFormerOwnerFiller", FillerFormerOwnerSet, {}};

std::vector<const DataDumbScenario*> GetAllDumbScenariosOfType(DUMB_SCENARIO_TYPE type) {
    std::vector<const DataDumbScenario*> all;
    const auto add = [&](const auto& table) {
        // The pointers lead into the tables themselves, so the reference must bind to the row and
        // not to a converted temporary. A type without a table here leaves the list empty.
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

// ---- Nothing in the game asks for this today

namespace {

// Without a condition every line counts, the more often the more precisely it says when it fits.
int HeroFillerTickets(const DataHeroFiller& row, HERO_FILLER_CONDITION condition) {
    // Rows that answer a real condition all weigh the same.
    if (condition != HERO_FILLER_CONDITION::NONE) return 1;
    const bool subject = row.Subject != HERO_FILLER_SUBJECT::NONE;
    // Counts from 0 to 4, and a limit of 0 counts as unset. A row with a HeroMinAge of 5 and a
    // subject without limits has precision 2, so BreedTickets gets 3. Limits on a subject count
    // only if the row has one.
    const int precision = (row.HeroMinAge || row.HeroMaxAge) + subject +
                          (subject && (row.SubjectMinAge || row.SubjectMaxAge)) +
                          (subject && (row.SubjectMinRelationshipStrength || row.SubjectMaxRelationshipStrength));
    return BreedTickets(precision + 1);
}

bool AnswersCondition(const DataHeroFiller& row, HERO_FILLER_CONDITION condition) {
    switch (condition) {
        case HERO_FILLER_CONDITION::NONE:
            // Rows tied to a condition of their own pass here too.
            return true;
        case HERO_FILLER_CONDITION::PRISON:
        case HERO_FILLER_CONDITION::FAME:
        case HERO_FILLER_CONDITION::OVERWORK:
        case HERO_FILLER_CONDITION::ADDICT:
            return row.Condition == condition;
        default:
            return false;
    }
}

}  // namespace

const Query<DataHeroFiller, HERO_FILLER_CONDITION> GetRandomHeroFillerForCondition{
    "GetRandomHeroFillerForCondition",
    HeroFillerSet,
    {Where<HERO_FILLER_CONDITION>("condition", {}, AnswersCondition)},
    {.Weight = HeroFillerTickets}};

const Query<DataDumbScenario> GetRandomUniversalDumbScenario{
    "GetRandomUniversalDumbScenario", DumbScenarioUniversalSet, {}};
const Query<DataDumbScenarioHuman> GetRandomHumanDumbScenario{"GetRandomHumanDumbScenario", DumbScenarioHumanSet, {}};
const Query<DataDumbScenarioSuperPet> GetRandomSuperPetDumbScenario{
    "GetRandomSuperPetDumbScenario", DumbScenarioSuperPetSet, {}};

}  // namespace Tavrine::DataHub
