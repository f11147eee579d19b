// Shares and links, through the real xdg-utils to a program that writes down what it is given.
#include <SDL.h>

#include "DesktopTest.h"
#include "content/KennelLinks.h"
#include "core/Random.h"
#include "engine/WebRequest.h"
#include "lists/CommunityList.h"
#include "lists/MainMenuManager.h"
#include "meta/GameVars.h"
#include "services/UISocialManager.h"

namespace Tavrine {
namespace {

using namespace std::chrono_literals;
using Action = LIST_ITEM_SELECTION_ACTION;

class Sharing : public DesktopTest {
protected:
    Sharing() {
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
        SDL_InitSubSystem(SDL_INIT_VIDEO);  // for a clipboard
    }
    ~Sharing() override { SDL_QuitSubSystem(SDL_INIT_VIDEO); }

    // One program is the browser, the mail program and the picture viewer.
    void InstallRecorder() {
        const auto program = Write("recorder", "#!/bin/sh\nprintf %s \"$1\" > ~/opening && mv ~/opening ~/opened\n");
        std::filesystem::permissions(program, std::filesystem::perms::owner_all);
        Write(".local/share/applications/recorder.desktop",
              "[Desktop Entry]\nType=Application\nName=Recorder\nExec=" + program.string() + " %u\n");
        Write(".config/mimeapps.list",
              "[Default Applications]\nx-scheme-handler/mailto=recorder.desktop\n"
              "x-scheme-handler/https=recorder.desktop\nimage/png=recorder.desktop\n");
        services.JoinDesktop();
        ASSERT_TRUE(Until([&] { return services.UserHasEmailCapability(); }));
    }
    std::string Opened() {
        Until([&] { return exists(home / "opened"); });
        const std::string opened = Read(home / "opened");
        remove(home / "opened");
        return opened;
    }
    void Use(const std::string& title) { std::ranges::find(sheet.Targets, title, &ShareTarget::Title)->Use(); }
    static Strings Titles(const List& list) {
        Strings titles;
        for (const ListItem& row : list.ListItemArray) titles.push_back(row.Title);
        return titles;
    }
};

TEST_F(Sharing, TheTextAndThePictureReachTheClipboardTheMailProgramAndTheViewer) {
    InstallRecorder();
    services.Settings.DogSite = "https://dogs.example";
    MainMenuManager::PerformCommunityAction(Action::SHARE);
    EXPECT_TRUE(sheet.Text.ends_with("\nhttps://dogs.example"));

    Use("Copy Text");
    const std::unique_ptr<char, void (*)(void*)> copied(SDL_GetClipboardText(), SDL_free);
    EXPECT_EQ(copied.get(), sheet.Text);

    const std::string picture = home / ".cache/ruvalen/kv9_ruvalen-share.png";
    Use("Email");
    std::string mail = Engine::PercentDecoded(Opened());
    std::erase(mail, '\r');
    EXPECT_EQ(mail, "mailto:?subject=I'm playing Ruvalen&body=" + sheet.Text + "&attach=" + picture);
    Use("Show Picture");
    EXPECT_EQ(Opened(), picture);

    sheet.Done();
    EXPECT_EQ(events, (Strings{"social_share_unincentivized initiated",
                               "social_share_unincentivized shared unincentivized_community", "af_shared"}));
}

TEST_F(Sharing, AShareEarnsItsRewardOnlyWhenAWayOutWorkedAndItTookTime) {
    Set("PATH", home);  // no program at all
    const struct {
        std::string Target;
        std::chrono::seconds Time;
        bool IsSent;
    } cases[] = {{"", 60s, false}, {"Copy Text", 6s, false}, {"Show Picture", 60s, false}, {"Copy Text", 7s, true}};
    for (const auto& [target, time, isSent] : cases) {
        std::optional<bool> sent;
        services.StartIncentivizedShare(SHARE_ORIGIN::INCENTIVIZED_ESCAPE_PULL, [&](bool result) { sent = result; });
        ASSERT_EQ(sheet.Targets.size(), 2u) << "there is no mail program";
        if (!target.empty()) Use(target);
        if (target == "Show Picture") {
            ASSERT_TRUE(Until([&] { return !alert.Message.empty(); })) << "there is no viewer";
        }
        Wait(time);
        EXPECT_FALSE(sent);
        sheet.Done();
        EXPECT_EQ(sent, isSent);
        EXPECT_EQ(game.GameVars.AppShares, isSent);
    }
}

TEST_F(Sharing, ARewardForSharingNeedsTheFlagAMailProgramAndSixHours) {
    services.Settings.Flags["misc3"] = "1";
    EXPECT_FALSE(services.IsIncentivizedShareAvailable());
    InstallRecorder();
    EXPECT_TRUE(services.IsIncentivizedShareAvailable());
    UISocialManager::ShareCompleted(SHARE_ORIGIN::UNINCENTIVIZED_COMMUNITY, true);
    Wait(359min);
    EXPECT_FALSE(services.IsIncentivizedShareAvailable());
    Wait(1min);
    EXPECT_TRUE(services.IsIncentivizedShareAvailable());
    services.Settings.Flags["misc3"] = "0";
    EXPECT_FALSE(services.IsIncentivizedShareAvailable());
}

TEST_F(Sharing, TextsFitTheHeroAndLeaveItsDiceAlone) {
    const auto someSays = [](const std::string& words) {
        const uint64_t dice = GameReference::SeedForOtherDice();
        bool says = false;
        for (int i = 0; i < 200; i++) {
            const std::string text = UISocialManager::OrganicSoundingShareStringForHeroNameAndAge();
            EXPECT_EQ(text.find('\n'), text.npos) << "no site, no line for it";
            says |= text.find(words) != text.npos;
        }
        EXPECT_EQ(GameReference::SeedForOtherDice(), dice);
        return says;
    };
    const std::string named = " named " + Hero().Name.Name;
    Hero().Gender = GENDER::FEMALE;
    EXPECT_TRUE(someSays(named));
    Hero().Gender = GENDER::MALE;
    EXPECT_FALSE(someSays(named));
    EXPECT_TRUE(someSays("Not cool Ruvalen."));
    for (int i = 0; i < 20; i++)
        EXPECT_EQ(UISocialManager::UnincentivizedShareString().find("link"), std::string::npos) << "there is none";
    game.Life = nullptr;
    GameManager::Game = GAME::MIVESSA;
    EXPECT_FALSE(someSays("Not cool"));
    EXPECT_FALSE(someSays("Ruvalen"));
}

TEST_F(Sharing, TheCommunityHasARowForEachAddressAndEachOpensIt) {
    EXPECT_EQ(Titles(MainMenuManager::GetCommunityList()), Strings{"Tell a Friend..."});
    EXPECT_EQ(MainMenuManager::GetCommunityRow().Title, "Tell a Friend");
    EXPECT_EQ(std::ranges::count(Titles(MainMenuManager::GetMainMenuList()), "Help"), 0);

    InstallRecorder();
    services.Settings.Links = {{"tattle", "https://tattle.example/@t?a=1&b=$HOME"},
                               {"support", "https://help.example"}};
    services.Settings.FeedbackMail = "hello@example.org";
    EXPECT_EQ(Titles(MainMenuManager::GetCommunityList()),
              (Strings{"Social Media", "@tavrine", "Tavrine Support", "Send Feedback", "Tell a Friend..."}));
    EXPECT_EQ(std::ranges::count(Titles(MainMenuManager::GetMainMenuList()), "Help"), 1);
    EXPECT_EQ(MainMenuManager::GetCommunityRow().Title, "Tavrine Community");

    MainMenuManager::PerformCommunityAction(Action::FEEDBACK);
    alert.Answered(0);
    EXPECT_EQ(Opened(), "mailto:hello@example.org?subject=Feedback%20for%20Ruvalen%20v1.3%20%28Linux%29");
    alert.Answered(1);
    EXPECT_EQ(Opened(), services.Settings.Links["tattle"]);
    EXPECT_TRUE(game.GameVars.HasLinkedOutToTwitter);
    EXPECT_EQ(events, Strings{"social_launch_tattle"});
}

TEST_F(Sharing, AnAddressThatNothingOpensIsShown) {
    services.Settings.Links = {{"support", "https://help.example"}};
    MainMenuManager::PerformCommunityAction(Action::HELP);
    ASSERT_TRUE(Until([&] { return !alert.Message.empty(); }));
    EXPECT_TRUE(alert.Message.ends_with("https://help.example"));
}

TEST_F(Sharing, AFollowIsRewardedOnceWhenThePlayerIsBack) {
    const auto reward = ScenarioRegistry::Make("ScenarioCustomCity");
    services.Follows.StartIncentivizedFollowWithChannel("loopsy", reward);
    EXPECT_FALSE(game.Chain.Current());
    services.CheckForFollowInProgress();
    EXPECT_EQ(game.Chain.Current(), reward);
    game.Chain.Dismiss();
    services.CheckForFollowInProgress();
    EXPECT_FALSE(game.Chain.Current());
}

TEST_F(Sharing, ALinkGivesItsKennelCodeAndNothingElse) {
    EXPECT_EQ(GameReference::KennelLink("A-1"), "ruvalen://kennel_code?A-1");
    services.Settings.DogSite = "https://dogs.example";
    EXPECT_EQ(GameReference::KennelLink("A-1"), "https://dogs.example/A-1");
    const std::string longest(64, 'x');
    const std::pair<std::string, std::string> cases[] = {{"ruvalen://kennel_code?A-1_b", "A-1_b"},
                                                         {"mivessa://kennel_code/?A1?more", "A1"},
                                                         {"https://dogs.example/A1", "A1"},
                                                         {"code=https://dogs.example/A1", "A1"},
                                                         {"ruvalen://?" + longest, longest},
                                                         {"ruvalen://?x" + longest, ""},
                                                         {"ruvalen://kennel_code", ""},
                                                         {"ruvalen://kennel_code?", ""},
                                                         {"ruvalen://kennel_code?A\",\"b", ""},
                                                         {"https://dogs.example.org/A1", ""},
                                                         {"/A1", ""},  // the cats have no site
                                                         {"", ""}};
    for (const auto& [link, code] : cases) EXPECT_EQ(GameReference::KennelCodeOfLink(link), code) << link;
    services.Settings.CatSite = "https://dogs.example/cats";
    EXPECT_EQ(GameReference::KennelCodeOfLink("https://dogs.example/cats/A1"), "A1");
}

}  // namespace
}  // namespace Tavrine
