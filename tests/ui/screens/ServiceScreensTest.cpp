#include <gtest/gtest.h>

#include "../../../tools/lives/PretendedServices.h"
#include "../../world/StreetLife.h"
#include "engine/Engine.h"
#include "ui/screens/Advertisements.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/PrivacyPolicyView.h"
#include "ui/screens/UIToolbar.h"

namespace Tavrine {
namespace {

using Engine::KEY;

struct ServiceScreens : testing::Test {
    ServiceScreens() { Game.Session.PostStartSequence = true; }
    ~ServiceScreens() override { Game.Session = {}; }

    void Press(KEY key) {
        Stage.Key({.Key = key});
        Stage.Pass(0.5f);
    }
    std::vector<CLIP_END>& Play(bool canBeSkipped) {
        Screen.ShowClip(canBeSkipped, [this](CLIP_END end) { Ends.push_back(end); });
        return Ends;
    }

    GameManager& Game = GameManager::Inst();
    Engine::Stage Stage;
    StreetLife Life;
    PretendedServices Outside;
    MainScreen& Screen = Stage.Root().Add<MainScreen>();
    std::vector<CLIP_END> Ends;
};

TEST_F(ServiceScreens, AnInterstitialCanBeSkippedAfterFiveSeconds) {
    Play(true);
    Stage.Pass(4.3f);
    Press(KEY::ESCAPE);
    EXPECT_TRUE(Ends.empty());
    Stage.Pass(0.3f);
    Press(KEY::ENTER);
    EXPECT_TRUE(Screen.AllBelow<ClipPlayer>().empty());
    Stage.Pass(10);
    EXPECT_EQ(Ends, std::vector{CLIP_END::SKIPPED});
}

TEST_F(ServiceScreens, ARewardedClipPlaysToItsEndAndAlone) {
    Play(false);
    Stage.Pass(6);
    EXPECT_EQ(Play(true), std::vector{CLIP_END::NOT_SHOWN});
    for (const KEY key : {KEY::ESCAPE, KEY::ENTER, KEY::ENTER}) Press(key);
    Stage.Pass(4.3f);
    EXPECT_EQ(Ends.size(), 1u);
    Stage.Pass(0.5f);
    EXPECT_EQ(Ends, (std::vector{CLIP_END::NOT_SHOWN, CLIP_END::WATCHED}));
    EXPECT_TRUE(Screen.AllBelow<ClipPlayer>().empty());
}

TEST_F(ServiceScreens, TheBannerHasItsRoomOnlyWithAdvertisements) {
    const auto toolbarBottom = [this] { return Screen.AllBelow<UIToolbar>().at(0)->ToStage({0, 0}).y; };
    Stage.Pass(0.1f);
    EXPECT_EQ(toolbarBottom(), 0);
    EXPECT_TRUE(Screen.AllBelow<UIAdBannerBacker>().empty());

    Outside.TurnAdsOn();
    Game.Session.SDKsInitialized = true;
    Screen.UpdateTheme();
    Stage.Pass(0.1f);
    EXPECT_EQ(toolbarBottom(), UIAdBannerBacker::HEIGHT);
    const auto isShown = [this] {
        return !Screen.AllBelow<UIAdBannerBacker>().at(0)->AllBelow<Engine::Label>().empty();
    };
    EXPECT_TRUE(isShown());
    Outside.Online = false;
    Game.SetFocused(true);
    EXPECT_FALSE(isShown());
}

TEST_F(ServiceScreens, OnlyItsButtonGivesConsent) {
    Outside.Settings = {
        .EventsAddress = "https://events.example", .MailServer = "smtp://mail.example", .Mailbox = "a@b.example"};
    for (const KEY key : {KEY::ESCAPE, KEY::ENTER}) {
        int consents = 0;
        Screen.ShowGDPRPolicy([&consents] { consents++; });
        Stage.Pass(0.5f);
        Press(KEY::DOWN);
        EXPECT_GT(Screen.AllBelow<PrivacyPolicyView>().at(0)->AllBelow<Engine::ScrollView>().at(0)->Offset().y, 0);
        Press(key);
        EXPECT_EQ(consents, key == KEY::ENTER);
        EXPECT_TRUE(Screen.AllBelow<PrivacyPolicyView>().empty());
    }
}

TEST_F(ServiceScreens, EscapeGivesNoneOfSeveralEqualAnswers) {
    int answer = -1;
    Screen.ShowAlert({.Buttons = {"Great", "Bad"}, .Answered = [&](int row) { answer = row; }, .HasCancelRow = false});
    Stage.Pass(0.5f);
    Press(KEY::ESCAPE);
    EXPECT_EQ(answer, -1);
    for (int press = 0; press < 2; press++) Press(KEY::ENTER);  // the first one finds the row
    EXPECT_EQ(answer, 0);
}

}  // namespace
}  // namespace Tavrine
