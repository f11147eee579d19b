/*
 * Plays eight random lives from birth to death as a player would. Each age up queues cards, the
 * player answers them all, and Life::Check must then find nothing wrong before the next age up.
 */
#include <gtest/gtest.h>

#include "core/GameManager.h"
#include "meta/GameVars.h"
#include "scenarios/framework/CardPresenter.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

using namespace Tavrine;

namespace {

// Takes the first choice of every card, or closes it.
class FirstChoice final : public CardPresenter {
public:
    void ShowCard(Scenario&, SCENARIO_PRESENTATION) override {}
    void CloseCard() override {}

    static void AnswerAll() {
        // Answering a card may bring another, so the loop asks for the current one until none is
        // left. A card without choices can just be dismissed.
        ScenarioChain& chain = GameManager::Inst().Chain;
        while (chain.Current()) {
            if (chain.Current()->ChoiceArray.empty())
                chain.Dismiss();
            else
                chain.Choose(0);
        }
    }
};

}  // namespace

TEST(WholeLife, RunsFromBirthToDeath) {
    FirstChoice player;
    GameManager& game = GameManager::Inst();
    game.Chain.Presenter = &player;
    game.Start();

    const int completed = game.GameVars.LivesCompleted;
    for (int life = 0; life < 8; life++) {
        game.CreateNewRandomLife();
        EXPECT_TRUE(game.Life->LifeLog.LogArray[0].starts_with("I was born a"));
        while (game.Life->Hero->Alive) {
            // Stops a life that never ends, which would otherwise hang the test.
            ASSERT_LT(game.Life->Hero->Age, 200) << "the hero lives for ever";
            game.Life->IncrementAge();
            FirstChoice::AnswerAll();
            ASSERT_EQ(game.Life->Check(), std::vector<std::string>()) << "life " << life;
        }
        EXPECT_EQ(game.Life->Death.AgeAtDeath, game.Life->Hero->Age);
    }
    // Counted from the number at the start, which need not be zero.
    EXPECT_EQ(game.GameVars.LivesCompleted, completed + 8);
    game.Life = nullptr;
}
