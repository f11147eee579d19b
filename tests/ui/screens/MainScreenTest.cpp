#include <gtest/gtest.h>

#include "../../world/StreetLife.h"
#include "core/saving/SavedFiles.h"
#include "engine/Engine.h"
#include "lists/LifeInterface.h"
#include "meta/GameVars.h"
#include "meta/GraveyardManager.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/habitats/Homes.h"
#include "services/DesktopServices.h"
#include "ui/kit/ScenarioButton.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/PrivacyPolicyView.h"
#include "ui/screens/Start.h"
#include "ui/screens/UIGravestone.h"
#include "ui/screens/UILifeLog.h"
#include "ui/screens/UIStartSequence.h"

namespace Tavrine {
namespace {

using Engine::KEY;

bool Says(const Engine::Node& node, const std::string& text) {
    for (const Engine::Label* label : node.AllBelow<Engine::Label>()) {
        if (label->Text.find(text) != std::string::npos) return true;
    }
    return false;
}

// From the first picture to the first quarter of a life, with nothing but one key.
TEST(Start, ANewcomerNeedsOneButton) {
    Engine::Stage stage;
    ShowStart(stage);
    stage.Pass(0.05f);
    ContinueStart(stage);
    stage.Key({.Key = KEY::ENTER});
    stage.Pass(2.6f);
    EXPECT_EQ(stage.Root().AllBelow<UIStartSequence>().size(), 1u) << "the first picture can't be missed";
    stage.Key({.Key = KEY::ENTER});
    stage.Pass(0.5f);
    ASSERT_TRUE(Says(stage.Root(), "Somebody ought to be born."));

    for (int press = 0; press < 2; press++) {  // the first one finds the button
        stage.Key({.Key = KEY::ENTER});
        stage.Pass(0.5f);
    }
    const SimSuperPetHero* hero = GameManager::Hero();
    ASSERT_NE(hero, nullptr);
    EXPECT_TRUE(Says(stage.Root(), hero->Name.Name));
    EXPECT_FALSE(Says(stage.Root(), "Somebody ought to be born."));
    stage.Key({.Key = KEY::ENTER});
    stage.Pass(0.5f);
    EXPECT_EQ(hero->Age, 1);
    GameManager::Inst().Chain = {};
    GameManager::Inst().Life = nullptr;
}

// What the services of the start ask comes to a screen that can show it, however slow the machine is.
TEST(Start, ASlowFirstPictureCostsNoConsent) {
    Engine::Stage stage;
    GameManager::Inst().Session = {};
    stage.Root().Attach<DesktopServices>(
        ServiceSettings{.Flags = {{"gdpr", "1"}}, .EventsAddress = "http://localhost:1"});
    ShowStart(stage);
    stage.Frame(5);
    ContinueStart(stage);
    stage.Pass(7);
    ASSERT_EQ(stage.Root().AllBelow<PrivacyPolicyView>().size(), 1u);
    EXPECT_TRUE(stage.IsReachable(*stage.Root().AllBelow<PrivacyPolicyView>()[0]->AllBelow<ScenarioButton>().at(0)));
    GameManager::Inst().Session = {};
}

struct Main : testing::Test {
    Engine::Stage Stage;
    StreetLife Life;
    MainScreen& Screen = Stage.Root().Add<MainScreen>();
};

// It takes the colours of the new look, and the story stays. The keyboard is where it was before it went to the settings.
TEST_F(Main, IsBuiltAnewForAnotherLook) {
    Life.Life->LifeLog.LogArray = {"I was born.", "I found a shoe."};
    Life.Life->LifeLog.RefreshUI();
    GameVars& vars = GameManager::Vars();
    const auto paper = [&] { return Stage.Snapshot(0.1f)->Pixels()[Stage.Snapshot(0.1f)->Width() * 150 + 60]; };
    const uint32_t light = paper();
    Stage.Key({.Key = Engine::KEY::TAB});
    Stage.Pass(0.1f);
    vars.SettingDarkMode = true;
    Screen.UpdateTheme();
    Stage.Pass(1);
    EXPECT_NE(paper(), light);
    ASSERT_TRUE(Stage.Focus());
    EXPECT_EQ(Stage.Focus()->Name, "(menu)");
    EXPECT_EQ(Screen.AllBelow<UILifeLog>().at(0)->NumberOfAgeUps(), 2);
    vars.SettingDarkMode = false;
}

TEST_F(Main, OffersABoostOnItsBarUntilTheLifeOrTheHomeIsAnother) {
    LifeInterface::RefreshUI();
    const auto offer = std::make_shared<Scenario>("Stand tall", "It helps.");
    Screen.ShowBoost(BOOST_ATTRIBUTE::RESPECT, offer);
    Screen.UpdateTheme();
    Stage.Pass(1);
    for (Engine::Label* label : Screen.AllBelow<Engine::Label>()) {
        if (label->Text != "Boost!") continue;
        Stage.Tap(*label);
        break;
    }
    Stage.Pass(1);
    EXPECT_EQ(GameManager::Inst().Chain.Current(), offer);
    EXPECT_FALSE(Says(Screen, "Boost!"));
    GameManager::Inst().Chain.Dismiss();

    Screen.ShowBoost(BOOST_ATTRIBUTE::CUTENESS, offer);
    EXPECT_TRUE(Says(Screen, "Boost!"));
    Screen.ConstructLifeLog({"I was born again."}, 0);
    EXPECT_FALSE(Says(Screen, "Boost!"));

    Screen.ShowBoost(BOOST_ATTRIBUTE::CUTENESS, offer);
    GameManager::Hero()->SwitchToHabitat(Homes::NewStreet());
    EXPECT_FALSE(Says(Screen, "Boost!"));
}

TEST_F(Main, ShowsTheGraveOfThisHeroAndNoOther) {
    auto& graves = GraveyardManager::SharedGraveyardManager().GraveArray;
    Grave own, other;
    own.Name = "Rex";
    own.MetaHeroID = Life.Life->MetaHeroID = "this one";
    other.Name = "Milo";
    other.MetaHeroID = "another slot";
    const auto before = std::exchange(graves, {&other});
    Screen.ShowGravestone();
    EXPECT_TRUE(Screen.AllBelow<UIGravestone>().empty());
    graves = {&own, &other};
    Screen.ShowGravestone();
    Screen.ShowGravestone();
    ASSERT_EQ(Screen.AllBelow<UIGravestone>().size(), 1u);
    EXPECT_TRUE(Says(*Screen.AllBelow<UIGravestone>()[0], "Rex"));
    graves = before;
}

TEST_F(Main, AnnouncesAchievementsOneAfterTheOther) {
    Screen.ShowAchievementBanner("First", "");
    Screen.ShowAchievementBanner("Second", "");
    Stage.Pass(1);
    EXPECT_TRUE(Says(Screen, "First"));
    Stage.Pass(2.5f);
    EXPECT_TRUE(Says(Screen, "Second"));
    Stage.Pass(3);
    EXPECT_FALSE(Says(Screen, "Second"));
}

// What is new is in sight, also in the largest letters, until the player looks for something older.
TEST_F(Main, KeepsTheEndOfALongStoryInSight) {
    auto& log = *Screen.AllBelow<UILifeLog>().at(0);
    log.ConstructLog(std::vector<std::string>(120, "I turned. It was long.\nIt went on for lines."), 0);
    auto& view = *log.AllBelow<Engine::ScrollView>().at(0);
    const auto isAtEnd = [&] { return view.Offset() == view.LargestOffset() && view.Offset() > 10000; };
    EXPECT_TRUE(isAtEnd());
    log.AddYearToLog();
    log.AddToCurrentYear("I heard a noise.");
    Stage.Pass(0.5f);
    EXPECT_TRUE(isAtEnd());

    const float before = view.LargestOffset();
    GameManager::Vars().SettingBiggerText = true;
    log.UpdateLifeLogTextSize();
    EXPECT_GT(view.LargestOffset(), before * 1.2f);
    EXPECT_TRUE(isAtEnd());
    GameManager::Vars().SettingBiggerText = false;
}

}  // namespace
}  // namespace Tavrine
