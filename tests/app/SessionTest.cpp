#include <map>

#include "../../tools/lives/PretendedServices.h"
#include "../scenarios/CardTest.h"
#include "content/Switches.h"
#include "core/text/Time.h"
#include "meta/GameVars.h"
#include "services/Publisher.h"

namespace Tavrine {
namespace {

// A world outside that answers when the test says so.
class Outside : public CardTest, protected PretendedServices, UIManager {
protected:
    Outside() {
        game.Screen = this;
        game.Session = {};
    }
    ~Outside() override {
        game.Screen = noScreen;
        game.Session = {};
        UIAnalyticsManager::Receiver = nullptr;
    }

    TextsByKey& Flags = Settings.Flags;
    std::vector<std::function<void()>> Requests, Consents;
    std::vector<SDKInteraction> Started;
    int Goodbyes = 0;

private:
    void RunSemaphore(std::function<void()> ended) override { Requests.push_back(ended); }
    void ShowGDPRPolicy(std::function<void()> accepted) override { Consents.push_back(accepted); }
    void StartSDK(SDKInteraction service) override { Started.push_back(service); }
    void SetLocalNotificationsOnClose() override { Goodbyes++; }

    UIManager* const noScreen = game.Screen;
};

TEST_F(Outside, IsAskedOnceInASessionAndOnlyOnline) {
    Online = false;
    game.Start();
    game.BeginSession();
    game.SetFocused(true);
    EXPECT_TRUE(Requests.empty());

    // A look at another window doesn't end the session.
    Online = true;
    for (const bool hasFocus : {true, false, true}) game.SetFocused(hasFocus);
    ASSERT_EQ(Requests.size(), 1u);
    EXPECT_EQ(Goodbyes, 0);
    EXPECT_TRUE(Started.empty());
    Requests[0]();
    EXPECT_EQ(Started.size(), 5u);

    game.SetPaused(true);
    game.SetPaused(false);
    game.SetFocused(true);
    EXPECT_EQ(Goodbyes, 1);
    ASSERT_EQ(Requests.size(), 2u);
    Requests[1]();
    EXPECT_EQ(Started.size(), 5u);
}

TEST_F(Outside, AsksNoConsentWhereNothingIsSent) {
    Flags["gdpr"] = "1";
    game.SetPaused(false);
    Requests[0]();
    EXPECT_TRUE(Consents.empty());
    EXPECT_EQ(Started.size(), 5u);
}

TEST_F(Outside, ServicesWaitForConsentAndStartOnce) {
    Flags["gdpr"] = "1";
    Settings.EventsAddress = "https://events.example";
    game.GameVars.GDPRAccept = false;
    game.SetPaused(false);
    Requests[0]();
    Requests[0]();
    ASSERT_EQ(Consents.size(), 1u);
    EXPECT_TRUE(Started.empty());

    // The makers take the demand back while the question is still on screen.
    Flags.clear();
    Requests[0]();
    Consents[0]();
    EXPECT_EQ(Started.size(), 5u);
    EXPECT_TRUE(game.GameVars.GDPRAccept);
}

// From a version that asked about events alone.
TEST_F(Outside, WhoAgreedToEventsIsAskedOnceAboutReports) {
    Flags["gdpr"] = "1";
    Settings.EventsAddress = "https://events.example";
    Settings.MailServer = "smtp://mail.example";
    Settings.Mailbox = "reports@mail.example";
    game.GameVars.GDPRAccept = true;
    game.GameVars.GDPRAcceptReports = false;
    const auto isNamed = [](const char* words) { return Publisher::PrivacyText().find(words) != std::string::npos; };
    EXPECT_TRUE(isNamed("A report,"));
    EXPECT_FALSE(isNamed("What happens in the game,"));
    for (int start = 0; start < 2; start++) {
        game.Session = {};
        game.BeginSession();
        Requests.back()();
        ASSERT_EQ(Consents.size(), 1u);
        EXPECT_EQ(game.LacksConsent(CONSENT::REPORTS), game.Session.GDPROnScreen);
        Consents[0]();
    }
    EXPECT_EQ(Started.size(), 10u) << "events wait for nothing";
    game.GameVars.GDPRAccept = game.GameVars.GDPRAcceptReports = false;
}

TEST_F(Outside, TheKennelWaitsSixHoursAfterARefusal) {
    Flags["misc5"] = "1";
    EXPECT_FALSE(GameReference::ShowKennelPushScenario());
    Settings.KennelAddress = "https://kennel.example";
    EXPECT_TRUE(GameReference::ShowKennelPushScenario());
    GameReference::NoteKennelRejection();
    EXPECT_FALSE(GameReference::ShowKennelPushScenario());
    game.GameVars.DateOfLastKennelRejection =
        TimeFormatter::SetDateString(TimeFormatter::Now() - std::chrono::minutes(361));
    EXPECT_TRUE(GameReference::ShowKennelPushScenario());
    game.GameVars.NumKennelRejections = 5;
    EXPECT_FALSE(GameReference::ShowKennelPushScenario());
}

TEST_F(Outside, HearsOfALifeOnceWhenItBeginsAndOnceWhenItEnds) {
    std::map<std::string, std::string> heard;
    UIAnalyticsManager::Receiver = [&](auto, const std::string& event, const auto& parameters) {
        for (const auto& [key, value] : parameters) heard[event + " " + key] = value;
    };
    Begin(HABITAT::STREET);
    Hero().SwitchToHabitat(*Hero().PlaceOfResidence->GetAHabitatForType(HABITAT::SHELTER));
    Home().SuperPetArray[0]->HeroAgeAtLastSniff = Home().SuperPetArray[1]->HeroAgeAtLastSniff = 12;
    Home().SuperPetArray[1]->FatherSuperPetID = Hero().SuperPetID;
    Hero().Age = 20;
    Life().Death.UpdateDeathType(SUPER_PET_DEATH_TYPE::WAR_ZONE);
    Hero().Die();

    EXPECT_EQ(heard["game_life_start type"], "custom");
    EXPECT_EQ(heard["game_life_complete age_ups_street"], "12");
    EXPECT_EQ(heard["game_life_complete age_ups_shelter"], "8");
    EXPECT_EQ(heard["game_life_complete num_scents"], "1");
    EXPECT_EQ(heard["game_hero_death type"], "war_zone");
    EXPECT_EQ(heard["game_hero_death age_attained"], "1120");  // "11-20", in the form in which events leave

    heard.clear();
    Hero().Alive = Life().WasResurrected = true;
    Hero().Die();
    EXPECT_EQ(heard, (std::map<std::string, std::string>{{"game_ribbon_earn badge", "unlucky"}}));  // of the new grave
}

}  // namespace
}  // namespace Tavrine
