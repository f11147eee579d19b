#include <gtest/gtest.h>

#include "../../../tools/lives/PretendedServices.h"
#include "../../world/StreetLife.h"
#include "core/Darklies.h"
#include "core/Sounds.h"
#include "engine/Engine.h"
#include "lists/MainMenuManager.h"
#include "meta/CustomPersonManager.h"
#include "meta/GameVars.h"
#include "services/Contacts.h"
#include "ui/screens/Advertisements.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/PrivacyPolicyView.h"
#include "ui/screens/ShareSheet.h"
#include "ui/screens/UIList.h"
#include "ui/screens/UIToolbar.h"
#include "ui/takeovers/UIDarklyButton.h"
#include "ui/takeovers/UIDarklyTickRow.h"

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

TEST_F(ServiceScreens, TheShareSheetStaysForSeveralWaysAndReportsOnceAtDone) {
    int uses = 0, dones = 0;
    Screen.ShowShareSheet({.Text = "Woof", .Targets = {{"Copy Text", "", [&] { uses++; }}}, .Done = [&] { dones++; }});
    Stage.Pass(0.5f);
    for (const KEY key : {KEY::TAB, KEY::ENTER, KEY::ENTER}) Press(key);
    EXPECT_EQ(std::pair(uses, dones), std::pair(2, 0));
    for (const KEY key : {KEY::ESCAPE, KEY::ESCAPE}) Press(key);
    EXPECT_EQ(dones, 1);
    EXPECT_TRUE(Screen.AllBelow<ShareSheet>().empty());
}

TEST_F(ServiceScreens, TicksInALongAddressBookOutlastTheirRowsAndSaveTakesOnlyThem) {
    std::vector<Contact> book(5000, {"Some", "Body"});
    book[0] = {"Ada", "Okafor"};
    book[20] = {"Edda", "Voss"};
    auto& people = CustomPersonManager::Manager().CustomPersonArray;
    people.clear();
    Screen.ShowMenu(MainMenuManager::GetSettingsList);  // the player has gone on while the chooser was open
    Screen.ShowDarkly(DARKLY_TYPE::IMPORT_CONTACTS, book);
    Stage.Pass(1);
    for (const KEY key : {KEY::TAB, KEY::ENTER, KEY::DOWN, KEY::ENTER, KEY::ENTER}) Press(key);
    for (int row = 1; row < 20; row++) Press(KEY::DOWN);
    Press(KEY::ENTER);
    EXPECT_LT(Screen.AllBelow<UIDarklyTickRow>().size(), 20u);
    Stage.Tap(*Screen.AllBelow<UIDarklyButton>().at(0));
    Stage.Pass(1);
    ASSERT_EQ(people.size(), 2u);
    EXPECT_EQ(people[0]->Name.FullName() + ", " + people[1]->Name.FullName(), "Ada Okafor, Edda Voss");
    EXPECT_FALSE(Screen.IsShowingDarkly());
    EXPECT_EQ(Screen.AllBelow<UIList>().at(0)->Data().Title, "SETTINGS");
    people.clear();
}

TEST_F(ServiceScreens, ButtonsAndWoundsAreFeltAlsoWithTheSoundOff) {
    struct : PretendedServices {
        void LightImpact() override { Taps++; }
        int Taps = 0;
    } hand;
    const bool wasOn = std::exchange(Game.GameVars.SoundEffects, false);
    for (const SOUND sound : {SOUND::AGE_BUTTON, SOUND::SCENARIO_APPEARS, SOUND::NONE}) Screen.PlaySound(sound);
    EXPECT_EQ(hand.Taps, 1);
    Screen.DoDamage(3);
    Stage.Pass(2);
    EXPECT_EQ(hand.Taps, 4);
    Game.GameVars.SoundEffects = wasOn;
}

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
    const std::pair<std::vector<KEY>, int> cases[] = {
        {{KEY::ESCAPE}, 0}, {{KEY::ENTER}, 0}, {{KEY::TAB, KEY::ENTER}, 1}, {{KEY::END, KEY::DOWN, KEY::ENTER}, 1}};
    for (const auto& [keys, given] : cases) {
        int consents = 0;
        Screen.ShowGDPRPolicy([&consents] { consents++; });
        Stage.Pass(0.5f);
        Press(KEY::DOWN);
        EXPECT_GT(Screen.AllBelow<PrivacyPolicyView>().at(0)->AllBelow<Engine::ScrollView>().at(0)->Offset(), 0);
        for (const KEY key : keys) Press(key);
        EXPECT_EQ(consents, given);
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
