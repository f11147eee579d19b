#include <gtest/gtest.h>

#include "../../../tools/lives/SampleChallenge.h"
#include "../../peers/Peer.h"
#include "../../world/StreetLife.h"
#include "engine/Engine.h"
#include "lists/DeveloperMenu.h"
#include "lists/ListActions.h"
#include "lists/MainMenuManager.h"
#include "meta/AccessoryManager.h"
#include "meta/GameVars.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "services/DesktopServices.h"
#include "ui/kit/TuvoButton.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/UINavBar.h"
#include "ui/screens/UITicker.h"
#include "ui/takeovers/UIDarklyChallengeReward.h"

namespace Tavrine {
namespace {

using Engine::KEY;
using Engine::Label;

struct ChallengeScreens : testing::Test, SampleChallenge {
    ChallengeScreens() {
        Game.GameVars.LivesStarted = 2;
        TimeFormatter::StopClockAt(TimeFormatter::Now());
        Server.Tell({{"text", R"({"challenge": {"challenge_id": 7, "completions": 1, "seconds_until_end": 3725}})"}});
        Stage.Root().Attach<DesktopServices>(
            ServiceSettings{.CaFile = Server.CaFile, .ChallengesAddress = Server.Address});
        Game.SetPaused(false);
        PassUntil(Stage, [this] { return Manager.ActiveChallenge.has_value(); });
    }

    Label* Find(const std::string& text) {
        const std::vector<Label*> labels = Screen.AllBelow<Label>();
        const auto found = std::ranges::find(labels, text, &Label::Text);
        return found == labels.end() ? nullptr : *found;
    }
    void Tap(Engine::Node* node, float thenSeconds) {
        ASSERT_TRUE(node);
        Stage.Tap(*node);
        Stage.Pass(thenSeconds);
    }
    void Press(KEY key) {
        Stage.Key({.Key = key});
        Stage.Pass(0.5f);
    }
    int Ticks(const Engine::Node& node) {
        return std::ranges::count(node.AllBelow<Engine::Image>(), UITheme::ImageForItem(THEME_IMAGE::CHECKBOX_CHECKED),
                                  &Engine::Image::Picture);
    }
    void CloseACard() {
        Game.Chain.ShowScenario(std::make_shared<Scenario>("Sofa", "It had it coming."));
        Game.Chain.Dismiss();
    }
    UINavBar& NavBar() { return *Screen.AllBelow<UINavBar>().at(0); }
    UITicker& Ticker() { return *Screen.AllBelow<UITicker>().at(0); }
    static int Owned() {
        return AccessoryManager::GetNumberOfAcquiredHeadwear() + AccessoryManager::GetNumberOfAcquiredSunglasses();
    }

    GameManager& Game = GameManager::Inst();
    Peer Server{"web.py"};
    Engine::Stage Stage;
    StreetLife Life;
    MainScreen& Screen = Stage.Root().Add<MainScreen>();
};

TEST_F(ChallengeScreens, LeadFromTheServersWordToThePrize) {
    EXPECT_EQ(Server.Heard().at(0)["path"], "/api/challenge?app_id=jw4");
    Stage.Pass(6);
    EXPECT_EQ(Ticks(NavBar()), 2);
    Tap(Ticker().AllBelow<TuvoButton>().at(0), 1);
    EXPECT_TRUE(Find("Completed by 1 player!"));
    EXPECT_TRUE(Find("1h 2m 5s"));
    Press(KEY::ESCAPE);
    EXPECT_FALSE(Screen.IsShowingDarkly());

    Met = 3;
    CloseACard();
    Screen.UpdateTheme();
    Stage.Pass(1);
    Tap(Find("Sofa Challenge"), 1);
    EXPECT_EQ(Ticks(Screen), 3 + 3);
    Press(KEY::ESCAPE);

    Met = 4;
    Server.Tell({{"text", R"({"challenge": {"completions": 212}})"}});
    CloseACard();
    ASSERT_TRUE(PassUntil(Stage, [this] { return Screen.IsShowingDarkly(); }));
    EXPECT_EQ(Server.Heard().at(1)["path"], "/api/challenge/complete");
    EXPECT_EQ(Server.Heard().at(1)["body"], "app_id=jw4&challenge_id=7");
    Stage.Pass(1.5f);
    EXPECT_EQ(Ticks(NavBar()), 0);
    EXPECT_TRUE(Find("You finished 212th in the world!"));
    Press(KEY::ESCAPE);

    // By the keyboard alone. No chest opens while they are shuffled.
    const int owned = Owned();
    for (const KEY key : {KEY::TAB, KEY::ENTER}) Press(key);
    const auto& reward = *Screen.AllBelow<UIDarklyChallengeReward>().at(0);
    EXPECT_TRUE(reward.AllBelow<TuvoButton>().empty());
    Stage.Pass(1.5f);
    EXPECT_EQ(reward.AllBelow<TuvoButton>().size(), 4u);
    EXPECT_FALSE(ChallengeManager().CompletedChallengeArray.at(0).ClaimedPrize);
    for (const KEY key : {KEY::ESCAPE, KEY::ENTER, KEY::ENTER}) Press(key);
    Stage.Pass(1);
    EXPECT_TRUE(Find("You won!"));
    EXPECT_EQ(Owned(), owned + 1);
    Press(KEY::ENTER);
    EXPECT_FALSE(Screen.IsShowingDarkly());
    EXPECT_TRUE(ChallengeManager().CompletedChallengeArray.at(0).ClaimedPrize);

    Screen.ShowMenu(MainMenuManager::GetChallengesList);
    Stage.Pass(1);
    EXPECT_TRUE(Find("1 challenge completed"));
    Tap(Find("Sofa Challenge"), 1);
    EXPECT_TRUE(Screen.IsShowingDarkly());
    EXPECT_FALSE(Find("Continue"));
}

TEST_F(ChallengeScreens, TheTickerCountsDownAndWaitsBehindLists) {
    const std::string live = "The Sofa Challenge is live! It will end in ";
    Stage.Pass(4.8f);
    EXPECT_FALSE(Find(live + "1h 2m 5s!"));
    Stage.Pass(0.7f + 12);
    TimeFormatter::StopClockAt(TimeFormatter::Now() + std::chrono::seconds(3680));
    Stage.Pass(0.1f);
    const Label* line = Find(live + "45s!");
    ASSERT_TRUE(line);
    const float left = line->ToStage({0, 0}).x;

    Screen.ShowMenu(MainMenuManager::GetSettingsList);
    Stage.Pass(10);
    EXPECT_FALSE(line->IsOn());
    Screen.DismissAllLists(false);
    Stage.Pass(0.05f);
    EXPECT_NEAR(line->ToStage({0, 0}).x, left, 10);
    TimeFormatter::StopClockAt(TimeFormatter::Now() + std::chrono::seconds(45));
    Stage.Pass(7.5f);
    EXPECT_TRUE(Find("This challenge has just ended!"));
    Stage.Pass(1.2f);
    EXPECT_FALSE(line->IsOn());

    // One that is removed behind a list stays away.
    Ticker().Show(TICKER_CONTENT_TYPE::CHALLENGE_UPCOMING);
    Screen.ShowMenu(MainMenuManager::GetSettingsList);
    Stage.Pass(1);
    Ticker().Remove();
    Screen.DismissAllLists(false);
    Stage.Pass(1);
    EXPECT_TRUE(Ticker().AllBelow<Label>().empty());

    Server.Tell({{"text", R"({"next_challenge": {"challenge_id": 8}, "seconds_until_start": 45})"}});
    Manager.RequestChallenge();
    EXPECT_TRUE(PassUntil(Stage, [this] { return Find("A new challenge will be announced and go live in 45s!"); }));
    Stage.Pass(1);
    Tap(Ticker().AllBelow<TuvoButton>().at(0), 1);
    EXPECT_FALSE(Screen.IsShowingDarkly());
}

TEST_F(ChallengeScreens, TurningAnnouncementsOffTakesTickerAndButtonAway) {
    Stage.Pass(6);
    List settings{"Settings"};
    settings.ListItemArray.push_back(
        {.Title = "Announce", .SelectionAction = static_cast<int>(LIST_ITEM_SELECTION_ACTION::ANNOUNCE_CHALLENGES)});
    Screen.ShowMenu([settings] { return settings; });
    Stage.Pass(1);
    Tap(Find("Announce"), 1);
    Screen.DismissAllLists(false);
    Stage.Pass(1);
    EXPECT_FALSE(Game.GameVars.ChallengeAnnouncements);
    EXPECT_TRUE(Ticker().AllBelow<Label>().empty());
    EXPECT_FALSE(NavBar().IsInChallenge());
}

TEST_F(ChallengeScreens, TheMakersSetOneUpAndCompleteIt) {
    const auto choose = [this](std::initializer_list<const char*> rows) {
        List menu = GetDeveloperMenu();
        std::erase_if(menu.ListItemArray, [&rows](const ListItem& row) { return row.Title != *rows.begin(); });
        Screen.ShowMenu([menu] { return menu; });
        Stage.Pass(1);
        for (const char* row : rows) Tap(Find(row), 1);
    };
    Manager.ActiveChallenge.reset();
    Screen.HideChallengeNavBarButton();
    choose({"Complete Dev Challenge"});
    EXPECT_TRUE(Find("There are currently no active challenges, please set one up first."));
    Tap(Find("OK"), 1);
    Screen.DismissAllLists(false);

    choose({"Setup Dev Challenge", "Sofa Challenge"});
    Stage.Pass(1);
    ASSERT_TRUE(Manager.ActiveChallenge);
    EXPECT_EQ(Manager.ActiveChallenge->SecondsUntilEnd(), 10800);
    EXPECT_TRUE(NavBar().IsInChallenge());

    Server.Tell({{"text", R"({"challenge": {"completions": 3}})"}});
    choose({"Complete Dev Challenge"});
    EXPECT_TRUE(PassUntil(Stage, [this] { return Find("You finished 3rd in the world!"); }));
}

}  // namespace
}  // namespace Tavrine
