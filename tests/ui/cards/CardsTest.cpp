/*
 * Plays scenario cards through the chain and the card manager on a stage and checks what reaches
 * the scenario. Show hands a TestCard to the GameManager's chain, whose Presenter is the fixture's
 * UIScenarioManager; taps and keys act on the card on the stage, and the choice comes back to the
 * TestCard with its answers. The fixture is also the game's Screen, so alerts, gravestones and
 * requests for takeovers end in its fields. Time is moved by hand, so a test settles to the frame
 * when a press falls.
 */
#include <gtest/gtest.h>

#include "../../LoggedErrors.h"
#include "core/GameManager.h"
#include "engine/Engine.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "ui/cards/UIScenarioCard.h"
#include "ui/cards/UIScenarioManager.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/TuvoDropDown.h"
#include "ui/kit/TuvoInputField.h"
#include "ui/kit/TuvoSlider.h"
#include "ui/minigames/MiniGames.h"

namespace Tavrine {
namespace {

using namespace Engine;

// Keeps what the card manager reports back. The title "broken" makes it throw while its card is
// being built.
class TestCard final : public Scenario {
public:
    explicit TestCard(int choices = 0) : Scenario("TestCard") {
        Title = "Bath Time";
        Body = "There is a towel with your name on it.";
        // Ids begin at 10, so that an id can't be mistaken for an index, and a chosen of 0 means
        // that nothing was chosen: the second button gives 11.
        for (int i = 0; i < choices; i++) ChoiceArray.push_back({.Id = 10 + i, .Title = "Hide " + std::to_string(i)});
    }
    void ChoiceSelected(int id, const ScenarioAnswers& given) override {
        chosen = id;
        answers = given;
    }
    void DismissSelected() override { dismissed++; }
    std::string EmojiString() const override {
        if (Title == "broken") throw std::runtime_error("the card can't be built");
        return Scenario::EmojiString();
    }

    int chosen = 0, dismissed = 0;
    ScenarioAnswers answers;
};

// A game that some cards of these tests hold.
Node& MakeTestGame(Node& room, Scenario& card) {
    return room.Add<Image>({.Rect = Centred(942, 600)});
}
// The tests count on BOOK having a game through this entry and on BLACKJACK having none.
const MiniGames::Entry testGame({SCENARIO_MINI_GAME::BOOK}, MakeTestGame);

constexpr float ToyTop = 1856;

// The fixture is itself the UIManager that the game talks to while a test runs.
struct CardsTest : testing::Test, UIManager {
    // The members are ready before this body runs: before has kept the old Screen by the time it
    // is replaced, and cards exists when the chain gets its address.
    CardsTest() {
        GameManager& game = GameManager::Inst();
        game.Life = nullptr;
        game.Chain = {};
        game.Chain.Presenter = &cards;
        game.Screen = this;
    }
    // This body runs before the members go, so the chain lets go of the presenter while cards
    // still exists.
    ~CardsTest() override {
        GameManager::Inst().Chain = {};
        GameManager::Inst().Screen = before;
    }
    void ShowAlert(AlertOptions shown) override { alert = std::move(shown); }
    void ShowGravestone() override { graves++; }

    // The second that passes lets the card drop in, as it takes no answer before it stands.
    std::shared_ptr<TestCard> Show(std::shared_ptr<TestCard> card) {
        GameManager::Inst().Chain.ShowScenario(card);
        stage.Pass(1);
        return card;
    }
    void Press(Node& node) {
        stage.Tap(node);
        stage.Pass(1);
    }
    // Takes the place among the buttons, not the id of the choice.
    void PressChoice(int index) { Press(*cards.Card()->ChoiceButtons().at(index)); }
    const Scenario* Current() { return GameManager::Inst().Chain.Current().get(); }

    UIManager* const before = GameManager::Inst().Screen;
    Stage stage;
    // The answer of OpenTakeover tells the manager whether there is such a takeover; hasTakeovers
    // lets a test refuse it.
    UIScenarioManager& cards = stage.Root().Add<UIScenarioManager>({.OpenTakeover =
                                                                        [this](SCENARIO_PRESENTATION asked) {
                                                                            takeover = asked;
                                                                            return hasTakeovers;
                                                                        },
                                                                    .ToyTop = ToyTop});
    AlertOptions alert;
    SCENARIO_PRESENTATION takeover{};
    bool hasTakeovers = true;
    int graves = 0;
};

TEST_F(CardsTest, AFieldTakesNothingButANameAndLetsALongOneBeShortened) {
    auto card = std::make_shared<TestCard>(1);
    card->InputFieldArray = {{.Title = "Name", .StartingContents = "Mister Henderson"}};
    Show(card);

    TextField& name = cards.Card()->AllBelow<TuvoInputField>().front()->Field();
    stage.Tap(name);
    // Markup, letters and signs the field doesn't take, a lone first byte of a two-byte UTF-8
    // character, and far too much text. Each is typed over a full selection and must leave the old
    // name whole, not an empty field.
    for (const std::string& pasted :
         std::vector<std::string>{"<b>Rex</b>", "<insult>", "Рекс", "\U0001F436", "\xC3", std::string(10000, 'a')}) {
        stage.Key({.Letter = 'a', .Control = true});
        stage.Type(pasted);
        stage.Pass(0.1f);
        EXPECT_EQ(name.Text(), "Mister Henderson");
    }
    // The starting name has 16 characters and may be longer than what a player could type, yet
    // taking one away must work.
    stage.Key({.Key = KEY::END});
    stage.Key({.Key = KEY::BACKSPACE});
    stage.Pass(0.1f);
    EXPECT_EQ(name.Text(), "Mister Henderso");

    stage.Key({.Key = KEY::HOME});
    stage.Type("7");  // which doesn't even move the caret
    stage.Key({.Key = KEY::DELETE});
    stage.Pass(0.1f);
    EXPECT_EQ(name.Text(), "ister Henderso");
}

TEST_F(CardsTest, AFormThatThePlayerOpensTakesTypingAtOnce) {
    auto card = std::make_shared<TestCard>(1);
    card->HasDismissButton = true;
    card->InputFieldArray = {{.Title = "City Name", .StartingContents = "Quietville"}};
    Show(card);
    // Nothing was tapped: the field has the keyboard already, and its contents are selected, since
    // the typing replaces "Quietville" instead of adding to it.
    stage.Type("Barkington");
    stage.Pass(0.1f);
    EXPECT_EQ(cards.Card()->Answers().InputFields, std::vector<std::string>{"Barkington"});
}

TEST_F(CardsTest, AChoiceTakesAlongWhatStandsInTheFields) {
    auto card = std::make_shared<TestCard>(2);
    card->InputFieldArray = {{.Title = "Name", .StartingContents = "Rex"}};
    card->DropDownArray = {{.Title = "Trick", .ContentsArray = {"Sit", "Leave"}, .DefaultSelectedIndexZI = 1}};
    card->SliderArray = {{.Title = "Effort", .DefaultSelectedAmount = 40}};
    // The follower has one choice where this card has two, which is how the test tells below that
    // the next card is up.
    card->FollowWith(std::make_shared<TestCard>(1));
    Show(card);

    TextField& name = cards.Card()->AllBelow<TuvoInputField>().front()->Field();
    stage.Tap(name);
    stage.Key({.Letter = 'a', .Control = true});
    stage.Type("bo");
    stage.Type("3");                 // no digits
    stage.Type(" and his friends");  // too long
    stage.Pass(0.5f);
    EXPECT_EQ(name.Text(), "bo");

    PressChoice(1);
    EXPECT_EQ(card->chosen, 11);
    // The field still shows "bo"; the capital letter comes only with the answer.
    EXPECT_EQ(card->answers.InputFields, std::vector<std::string>{"Bo"});
    EXPECT_EQ(card->answers.DropDowns, std::vector<int>{1});
    EXPECT_EQ(card->answers.Sliders, std::vector<float>{40});
    ASSERT_NE(Current(), nullptr);
    EXPECT_EQ(cards.Card()->ChoiceButtons().size(), 1u);  // the next one is up
    PressChoice(0);
    EXPECT_EQ(Current(), nullptr);
    EXPECT_EQ(cards.Card(), nullptr);
}

TEST_F(CardsTest, SomeChoicesAreOnlyMeantWhenConfirmed) {
    auto card = std::make_shared<TestCard>(1);
    card->ChoiceArray[0].ConfirmationString = "Are you sure?";
    Show(card);
    PressChoice(0);
    EXPECT_EQ(alert.Message, "Are you sure?");
    // The fixture keeps the alert without showing it, so the test answers by hand. Button 1
    // refuses and leaves the card up with nothing chosen; button 0 lets the choice go through.
    alert.Answered(1);
    EXPECT_EQ(Current(), card.get());
    PressChoice(0);
    alert.Answered(0);
    EXPECT_EQ(card->chosen, 10);
    EXPECT_EQ(Current(), nullptr);
}

TEST_F(CardsTest, EveryCardCanBeLeft) {
    struct Case {
        const char* Name;
        bool HasDismissButton, IsResult;
        SCENARIO_MINI_GAME Game;
        bool HasGameData;
        // How many choice buttons the card must show although its scenario has no choices. One is
        // put in where nothing else could end the card; a cross, a result or a game that is there
        // makes it needless.
        int Buttons;
        bool EndsByGame = false;
    };
    using enum SCENARIO_MINI_GAME;
    for (const Case& c : {Case{"plain", false, false, NONE, false, 1},
                          {"with a cross", true, false, NONE, false, 0},
                          {"result", false, true, NONE, false, 0},
                          {"game", false, false, BOOK, true, 0, true},
                          {"game that isn't there", false, false, BLACKJACK, true, 1}}) {
        SCOPED_TRACE(c.Name);
        auto card = std::make_shared<TestCard>();
        card->HasDismissButton = c.HasDismissButton;
        card->FeedbackStyleScenario = c.IsResult;
        card->MiniGame = c.Game;
        if (c.HasGameData) card->MiniGameData = std::make_shared<MiniGameRecord>();
        Show(card);
        EXPECT_EQ(cards.Card()->ChoiceButtons().size(), static_cast<size_t>(c.Buttons));
        if (c.EndsByGame) {
            // No button ends a card with a game, so the chain is dismissed directly.
            GameManager::Inst().Chain.Dismiss();
        } else if (c.Buttons) {
            PressChoice(0);
        } else {
            stage.Key({.Key = KEY::ESCAPE});
            stage.Pass(0.5f);
        }
        EXPECT_EQ(card->dismissed, 1);
        EXPECT_EQ(cards.Card(), nullptr);
    }
}

TEST_F(CardsTest, ACardThatCannotBeShownIsSkipped) {
    auto broken = std::make_shared<TestCard>();
    broken->Title = "broken";
    const auto next = std::make_shared<TestCard>(1);
    // The fault comes while the card is built, after the chain has taken the scenario, so the
    // chain must still go on to the follower.
    broken->FollowWith(next);
    Show(broken);
    EXPECT_EQ(LoggedErrors("the card can't be built"), 1);
    EXPECT_EQ(Current(), next.get());
    PressChoice(0);
    EXPECT_EQ(next->chosen, 10);
}

TEST_F(CardsTest, EverythingOnACardIsOnTheScreenAndNoButtonOnTheToy) {
    std::string novel;
    // 300 times 31 characters make a text of 9300, far more than a card can hold at once.
    for (int i = 0; i < 300; i++) novel += "The towel has your name on it. ";
    for (const auto& [choices, text] :
         {std::pair<int, std::string>(3, "Hop in."), {5, "Hop in."}, {20, "Hop in."}, {2, novel}}) {
        auto card = std::make_shared<TestCard>(choices);
        card->Body = text;
        Show(card);
        const UIScenarioCard& shown = *cards.Card();
        // Stage heights grow upwards, so a node's {0, 0} is its lower left corner: the card's
        // lower edge must be at 0 or above, its upper edge at least 110 below the top.
        EXPECT_GE(shown.ToStage({0, 0}).y, 0);
        EXPECT_LE(shown.ToStage({0, shown.Height()}).y, StageHeight - 110);  // below the game's name
        // Width alone says nothing here, since a card may be scaled; the product is what it takes
        // up on the stage.
        EXPECT_NEAR(shown.Width() * shown.Scale.x, 1110, 1);
        const Node& last = *shown.ChoiceButtons().back();
        // ToyTop is measured from the top of the stage, hence the subtraction; the 1 allows for
        // rounding.
        for (const TuvoButton* button : shown.AllBelow<TuvoButton>())
            EXPECT_GE(button->ToStage({0, 0}).y, StageHeight - ToyTop - 1) << choices;
        EXPECT_GT(last.ToStage({0, 0}).y, shown.ToStage({0, 0}).y);
        PressChoice(choices - 1);
        // The last index is choices - 1 and ids begin at 10, so 20 choices give 29.
        EXPECT_EQ(card->chosen, 9 + choices);
    }
}

TEST_F(CardsTest, AWideCardIsOnTheScreenToo) {
    auto card = std::make_shared<TestCard>();
    card->MiniGame = SCENARIO_MINI_GAME::BOOK;
    Show(card);
    EXPECT_FLOAT_EQ(cards.Card()->Width(), 1280);
    // The collar stands out 8 units to the left of the card's own edge.
    EXPECT_GT(cards.Card()->ToStage({-8, 0}).x, 0);  // its collar too
}

TEST_F(CardsTest, ThePawTakesTheRecommendedChoice) {
    auto card = std::make_shared<TestCard>(3);
    card->ChoiceArray[1].IsDefaultStyle = true;
    Show(card);
    // The paw is the last TuvoButton below the card, after the choices.
    stage.Tap(*cards.Card()->AllBelow<TuvoButton>().back());
    stage.Pass(0.4f);
    stage.Tap(*cards.Card()->ChoiceButtons()[0]);  // too late: the paw decides
    // Still 0, as the paw has settled on a choice but not yet pressed it; the tap on the first
    // button must not count as 10.
    EXPECT_EQ(card->chosen, 0);
    stage.Pass(5);
    EXPECT_EQ(card->chosen, 11);
    EXPECT_EQ(cards.Card(), nullptr);
    EXPECT_EQ(stage.HitTest({600, 1000}), nullptr);  // nothing is blocked any more
}

TEST_F(CardsTest, AKeyboardIsEnough) {
    const auto first = std::make_shared<TestCard>(2), second = std::make_shared<TestCard>(1);
    first->FollowWith(second);
    Show(first);
    // The first DOWN lands on the first choice and the second DOWN on the next, so ENTER gives 11.
    // The follower needs no arrow: its only choice has the keyboard already.
    for (const KEY key : {KEY::DOWN, KEY::DOWN, KEY::ENTER, KEY::ENTER}) {
        stage.Key({.Key = key});
        stage.Pass(1);
    }
    EXPECT_EQ(first->chosen, 11);
    EXPECT_EQ(second->chosen, 10);
}

// A card drops in with its last buttons first. An early key must not settle on one of those.
TEST_F(CardsTest, TheKeyboardBeginsAtTheFirstChoiceHoweverEarlyItComes) {
    // Tries each delay from 0 to 23 frames, about 0.38 s, so the key falls at every stage of the
    // drop. The card must also survive the key, or there would be no card to ask for its focus.
    for (int frames = 0; frames < 24; frames++) {
        GameManager::Inst().Chain.ShowScenario(std::make_shared<TestCard>(4));
        stage.Pass(frames / 60.0f);
        stage.Key({.Key = KEY::ENTER});
        stage.Pass(1);
        EXPECT_EQ(stage.Focus(), cards.Card()->ChoiceButtons().front()) << frames;
        GameManager::Inst().Chain.Dismiss();
    }
}

// Whoever presses once too often has not read it. Where there is something to decide, that goes for all who press on.
TEST_F(CardsTest, ACardTakesNoAnswerBeforeItStands) {
    // The presses go on for about 0.28 s on a result, 0.72 s on a card with one choice and 2.5 s
    // on one with two. The longest run is for the card where a wrong press would decide something.
    for (const auto& [choices, frames] : {std::pair(0, 17), {1, 43}, {2, 150}}) {
        const bool isResult = choices == 0;
        const auto card = std::make_shared<TestCard>(choices);
        card->FeedbackStyleScenario = isResult;
        GameManager::Inst().Chain.ShowScenario(card);
        for (int frame = 0; frame < frames; frame++) {
            stage.Key({.Key = KEY::ENTER});
            stage.Frame(1 / 60.0f);
        }
        EXPECT_TRUE(isResult || stage.Focus());  // the player sees already what a press would choose
        // After a pause of 0.6 s without a press, a single ENTER is enough again.
        stage.Pass(0.6f);
        EXPECT_EQ(Current(), card.get()) << choices;
        stage.Key({.Key = KEY::ENTER});
        stage.Pass(1);
        EXPECT_EQ(Current(), nullptr) << choices;
    }
}

TEST_F(CardsTest, AfterTheHerosDeathTheChainIsOverBeforeTheStatisticsOpen) {
    for (const bool available : {true, false}) {
        hasTakeovers = available;
        takeover = {};
        const auto death = std::make_shared<TestCard>();
        GameManager::Inst().Chain = {};
        // A new chain has no presenter, so it is set again in each round.
        GameManager::Inst().Chain.Presenter = &cards;
        GameManager::Inst().Chain.ShowScenario(death);
        // The chain has shown the card already; showing it again as the hero's death makes the
        // manager end it by itself, between 1 and 3 s later.
        cards.ShowCard(*death, SCENARIO_PRESENTATION::HERO_DEATH);
        stage.Pass(1);
        EXPECT_EQ(Current(), death.get());
        stage.Pass(2);
        EXPECT_EQ(Current(), nullptr);
        // The takeover is asked for in both rounds. Only the second refuses it, and then the
        // gravestone comes instead, so graves goes from 0 to 1.
        EXPECT_EQ(takeover, SCENARIO_PRESENTATION::HERO_DEATH);
        EXPECT_EQ(graves, available ? 0 : 1);
        EXPECT_EQ(stage.HitTest({600, 1000}), nullptr);
    }
}

}  // namespace
}  // namespace Tavrine
