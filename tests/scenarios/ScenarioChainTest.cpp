/*
 * Runs a ScenarioChain with a presenter that only notes titles and with cards whose behavior each
 * test sets. A card given to ShowScenario() is refreshed when its turn comes, then shown; Choose()
 * or Dismiss() ends it and brings the next. Follow-ups go ahead of the cards already waiting, and
 * one that throws or no longer fits is passed over. The rest covers the save at the end of a year,
 * shuffled choices and the form in which answers reach a card.
 */
#include <gtest/gtest.h>

#include <stdexcept>

#include "../LoggedErrors.h"
#include "../world/StreetLife.h"
#include "core/saving/SavedFiles.h"
#include "meta/SaveGameManager.h"
#include "scenarios/framework/CardPresenter.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"

using namespace Tavrine;

namespace {

class NotingPresenter final : public CardPresenter {
public:
    std::vector<std::string> Shown;
    void ShowCard(Scenario& card, SCENARIO_PRESENTATION) override { Shown.push_back(card.Title); }
    void CloseCard() override {}
};

// A card that does what a test tells it to.
class TestCard final : public Scenario {
public:
    explicit TestCard(std::string title) : Scenario("TestCard") { Title = std::move(title); }

    // These do nothing by default, since calling an empty std::function would throw and look like
    // a failing card.
    std::function<void(TestCard&)> Refresh = [](TestCard&) {};
    std::function<void(TestCard&, int id)> Chosen = [](TestCard&, int) {};
    bool Fits = true;
    int Refreshes = 0;
    ScenarioAnswers Answers;

    bool StillFits() override { return Fits; }
    void RefreshScenario() override {
        // Counted before the callback, so a refresh that throws is counted as well.
        Refreshes++;
        Refresh(*this);
    }
    void ChoiceSelected(int id, const ScenarioAnswers& answers) override {
        Answers = answers;
        Chosen(*this, id);
    }
};

std::shared_ptr<TestCard> Make(const std::string& title) {
    auto card = std::make_shared<TestCard>(title);
    // The ids differ from the positions 0 and 1, so a chain that passed on the position instead of
    // the id would be noticed.
    card->ChoiceArray = {{.Id = 7, .Title = "Yes"}, {.Id = 8, .Title = "No"}};
    return card;
}

struct ScenarioChainTest : testing::Test {
    ScenarioChainTest() { chain.Presenter = &presenter; }
    // Declared before the chain, which holds a pointer to it, and therefore destroyed after it.
    NotingPresenter presenter;
    ScenarioChain chain;
};

}  // namespace

TEST_F(ScenarioChainTest, FollowUpsComeBeforeTheRestAndEachCardIsFilledInWhenItsTurnComes) {
    const auto first = Make("first"), second = Make("second"), followUp = Make("follow-up");
    first->NextScenario = second;
    first->Chosen = [&](TestCard& card, int id) {
        EXPECT_EQ(id, 8);
        // While the first card is being answered, the second must not be filled in yet, or it
        // would miss what this choice changes.
        EXPECT_EQ(second->Refreshes, 0);
        card.FollowWith(followUp);
    };
    chain.ShowScenario(first);
    chain.Choose(1);
    chain.Dismiss();
    chain.Dismiss();
    EXPECT_EQ(presenter.Shown, (std::vector<std::string>{"first", "follow-up", "second"}));
    EXPECT_EQ(chain.Current(), nullptr);
    EXPECT_EQ(second->Refreshes, 1);
}

TEST_F(ScenarioChainTest, CardsThatFailOrNoLongerFitNeverStopTheChain) {
    const auto first = Make("first"), broken = Make("broken"), outdated = Make("outdated"), last = Make("last");
    // Each card hangs on the one before. So "last" is reached only if the chain follows
    // NextScenario even from a card that failed or was skipped.
    first->NextScenario = broken;
    broken->NextScenario = outdated;
    outdated->NextScenario = last;
    first->Chosen = [](TestCard&, int) { throw std::runtime_error("a choice that fails"); };
    broken->Refresh = [](TestCard&) { throw std::runtime_error("a refresh that fails"); };
    outdated->Fits = false;
    chain.ShowScenario(first);
    chain.Choose(0);
    EXPECT_EQ(presenter.Shown, (std::vector<std::string>{"first", "last"}));
    EXPECT_EQ(LoggedErrors("a choice that fails"), 1);
    EXPECT_EQ(LoggedErrors("a refresh that fails"), 1);
    chain.Choose(5);  // no such choice: the card stays
    EXPECT_EQ(chain.Current(), last);
}

TEST_F(ScenarioChainTest, TheYearEndsWithItsSaveEvenWhenItsLastCardFails) {
    const StreetLife street;
    street.Hero->Name.Name = "Saved in spite of it";
    street.Life->IncrementAgeScenariosInProgress = true;
    const auto first = Make("first"), broken = Make("broken");
    first->NextScenario = broken;
    broken->Refresh = [](TestCard&) { throw std::runtime_error("a refresh that fails"); };
    chain.ShowScenario(first);
    chain.Choose(0);
    // The save has to be finished before it is read back. The unusual name shows that it is this
    // life and not an earlier one.
    SaveGameManager::FinishFrame();
    SavedFiles::Finish();
    const auto saved = SaveGameManager::GetSavedLife();
    ASSERT_TRUE(saved);
    EXPECT_EQ(saved->Hero->Name.Name, street.Hero->Name.Name);
    EXPECT_FALSE(saved->IncrementAgeScenariosInProgress);
    EXPECT_EQ(LoggedErrors("a refresh that fails"), 1);
}

TEST_F(ScenarioChainTest, ShuffledChoicesKeepTheirMeaning) {
    for (int i = 0; i < 20; i++) {
        const auto card = Make("shuffled");
        card->RandomizeChoices = true;
        int chosen = 0;
        card->Chosen = [&](TestCard&, int id) { chosen = id; };
        chain.ShowScenario(card);
        // Read after ShowScenario(), when the choices are in their shown order. Position 0 must
        // then give the id that belongs to its title.
        const int expected = card->ChoiceArray[0].Title == "Yes" ? 7 : 8;
        chain.Choose(0);
        EXPECT_EQ(chosen, expected);
    }
}

TEST_F(ScenarioChainTest, AnswersArriveInTheShapeThatTheCardAsksFor) {
    const auto card = Make("questions");
    card->InputFieldArray = {{.Title = "Name"}};
    card->SliderArray = {{.Title = "Volume"}, {.Title = "Weight", .MaxAmount = 50}};
    chain.ShowScenario(card);
    // Names get their capitals, even after an apostrophe. 12.6 goes to 15 in steps of 5, while the
    // range up to 50 has steps of 1, so 3.4 becomes 3.
    chain.Choose(0, {.InputFields = {"o'brien"}, .Sliders = {12.6f, 3.4f}});
    EXPECT_EQ(card->Answers.InputFields, std::vector<std::string>{"O'Brien"});
    EXPECT_EQ(card->Answers.Sliders, (std::vector{15.0f, 3.0f}));
}

TEST_F(ScenarioChainTest, ACardThatIsAskedForAgainWhileItWaitsComesOnce) {
    const auto first = Make("first"), second = Make("second");
    // Asking again adds nothing, whether the card is on show or still waiting: five requests leave
    // two cards to dismiss.
    for (const auto& card : {first, second, first, second, second}) chain.ShowScenario(card);
    chain.Dismiss();
    chain.Dismiss();
    EXPECT_EQ(chain.Current(), nullptr);
    EXPECT_EQ(first->Refreshes + second->Refreshes, 2);
}

TEST(Sliders, RoundToAStepThatSuitsTheirRangeAndKeepTheirEnds) {
    // Up to 100 the step is 5, so 12.3 gives 10 and 12.5 goes up to 15. From 3 to 1003, 40 gives
    // 50 and not 53: steps count from zero, not from Min. Amounts very close to an end, such as
    // 99.995 or 3.005, are left alone. The last two cases sit on a border: a range of 100000 turns
    // 1499 into 1000, one just below it into 1500.
    const struct {
        double Min, Max, Amount, Rounded;
    } cases[] = {{0, 100, 12.3, 10},   {0, 100, 12.5, 15},      {0, 100, 99.995, 99.995},
                 {0, 50, 3.5, 4},      {3, 1003, 3.005, 3.005}, {3, 1003, 40, 50},
                 {0, 128, 127.5, 128}, {0, 100000, 1499, 1000}, {0, 99999.99, 1499, 1500}};
    for (const auto& [min, max, amount, rounded] : cases) {
        EXPECT_EQ((ScenarioSlider{.MinAmount = min, .MaxAmount = max}.RoundAmount(amount)), rounded) << amount;
    }
}
