#pragma once

#include <memory>

#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/SavedFiles.h"
#include "core/text/Time.h"
#include "data/TextMemory.h"
#include "meta/AchievementManager.h"
#include "meta/CustomCityManager.h"
#include "meta/CustomPersonManager.h"
#include "meta/CustomPetManager.h"
#include "meta/CustomTeamManager.h"
#include "meta/GameVars.h"
#include "meta/GraveyardManager.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/framework/ScenarioChain.h"
#include "services/challenges/ChallengeManager.h"

namespace Tavrine {

// The game keeps much for as long as it runs. From here on it is as after its first start, in an empty folder and with
// the same dice, whatever came before.
inline void StartForTheFirstTime() {
    static const std::filesystem::path folder = SavedFiles::Folder();
    GameManager& game = GameManager::Inst();
    game.Chain = {};
    std::destroy_at(&game);
    std::construct_at(&game);
    GameManager::Game = GAME::RUVALEN;
    GameManager::DevMode = false;
    TimeFormatter::StopClockAt(std::nullopt);
    GameReference::SeedRandom(7);

    SaveGameManager::FinishFrame();  // what was still to be saved
    SavedFiles::UseFolder(folder);
    std::filesystem::remove_all(folder);
    std::filesystem::create_directory(folder);
    game.GameVars = {};
    AchievementManager::SharedAchievementManager().LoadAchievements();
    CustomCityManager::Manager().LoadCustomCities();
    CustomPersonManager::Manager().LoadCustomPersons();
    CustomPetManager::Manager().LoadCustomPets();
    CustomTeamManager::Manager().LoadCustomTeams();
    GraveyardManager::SharedGraveyardManager().LoadGraves();
    SaveSlotManager::Manager().LoadData();
    ChallengeManager::SharedChallengeManager() = {};
    TextMemory::Begin();
}

}  // namespace Tavrine
