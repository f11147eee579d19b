#include "world/life/LifeAnalytics.h"

#include <algorithm>
#include <set>

#include "core/EnumTables.h"
#include "core/UIAnalyticsManager.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/AnimalSearch.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine::LifeAnalytics {

namespace {

std::string Few(size_t count) {
    return count < 20 ? std::to_string(count) : "20+";
}

std::string AgeBand(int age) {
    if (age <= 10) return age == 0 ? "0" : age <= 3 ? "01-03" : "04-10";
    if (age > 100) return "101+";
    const int before = (age - 1) / 10 * 10;
    return std::to_string(before + 1) + "-" + std::to_string(before + 10);
}

std::string AgeUpsIn(const Life& life, HABITAT type) {
    std::set<const SimHabitat*> homes = {life.Habitat};
    for (const SimHabitatTransition& move : life.Past.HabitatTransitionHistoryArray) homes.insert(move.FromHabitat);
    int ageUps = 0;
    for (const SimHabitat* home : homes) {
        if (home->HabitatType == type) ageUps += home->HeroAgeUpsAtThisHabitat();
    }
    return std::to_string(ageUps);
}

// The hero's own young are no discovery.
size_t NumScents(const Life& life) {
    return std::ranges::count_if(life.GetAllSuperPetsArray(), IsInScentDatabase) -
           std::ranges::count_if(life.GetOffspringArray(), IsInScentDatabase) +
           std::ranges::count_if(life.GetAllPetsArray(), IsInScentDatabase);
}

}  // namespace

void ReportStart(const std::string& type) {
    UIAnalyticsManager::LogEvent("game_life_start", {{"type", type}});
}

void ReportEnd(const Life& life) {
    UIAnalyticsManager::LogEvent("game_life_complete",
                                 {{"<num_transitions>", Few(life.Past.HabitatTransitionHistoryArray.size())},
                                  {"<num_mates>", Few(life.GetMateArray().size())},
                                  {"<num_offspring>", Few(life.GetOffspringArray().size())},
                                  {"<did_emigrate>", life.Past.EmigrationHistoryArray.empty() ? "no" : "yes"},
                                  {"<age_ups_household>", AgeUpsIn(life, HABITAT::HOUSEHOLD)},
                                  {"<age_ups_street>", AgeUpsIn(life, HABITAT::STREET)},
                                  {"<age_ups_shelter>", AgeUpsIn(life, HABITAT::SHELTER)},
                                  {"<age_ups_pet_store>", AgeUpsIn(life, HABITAT::PET_STORE)},
                                  {"<num_scents>", Few(NumScents(life))}});

    const SimSuperPetDeath& death = life.Death;
    const bool byDisease = death.DeathType == SUPER_PET_DEATH_TYPE::DISEASE && death.FatalDisease;
    UIAnalyticsManager::LogEvent("game_hero_death",
                                 {{"<type>", byDisease ? death.FatalDisease->DiseaseName : NameOf(death.DeathType)},
                                  {"<age_attained>", AgeBand(life.Hero->Age)}});
}

}  // namespace Tavrine::LifeAnalytics
