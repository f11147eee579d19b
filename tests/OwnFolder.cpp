#include <gtest/gtest.h>

#include <cstdlib>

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

// Tests never touch the player's files: each run has a folder of its own. And no test finds what another one has left.
namespace {

using namespace Tavrine;

// The game keeps much for as long as it runs. Each test finds it as after its first start, with the same dice.
// GTEST_RANDOM_SEED=12 throws others: a test that holds only with some of them assumes too much.
class FirstStart : public testing::EmptyTestEventListener {
public:
    explicit FirstStart(std::filesystem::path folder) : folder(std::move(folder)) {}

private:
    void OnTestStart(const testing::TestInfo&) override {
        GameManager& game = GameManager::Inst();
        game.Chain = {};
        std::destroy_at(&game);
        std::construct_at(&game);
        game.GameVars = {};
        GameManager::Game = GAME::RUVALEN;
        GameManager::DevMode = false;
        TimeFormatter::StopClockAt(std::nullopt);
        GameReference::SeedRandom(GTEST_FLAG_GET(random_seed) > 0 ? GTEST_FLAG_GET(random_seed) : 7);

        SaveGameManager::FinishFrame();  // what was still to be saved
        SavedFiles::UseFolder(folder);
        std::filesystem::remove_all(folder);
        std::filesystem::create_directory(folder);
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

    const std::filesystem::path folder;
};

class OwnFolder : public testing::Environment {
    void SetUp() override {
        std::string pattern = std::filesystem::temp_directory_path() / "test-XXXXXX";
        SavedFiles::UseFolder(folder = mkdtemp(pattern.data()));
        testing::UnitTest::GetInstance()->listeners().Append(new FirstStart(folder));
    }
    void TearDown() override {
        SavedFiles::Finish();
        std::filesystem::remove_all(folder);
    }
    std::filesystem::path folder;
};

const auto* const ownFolder = testing::AddGlobalTestEnvironment(new OwnFolder);

}  // namespace
