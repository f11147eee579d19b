#include <map>

#include "../scenarios/CardTest.h"
#include "content/Switches.h"
#include "core/BusinessManager.h"
#include "core/text/Time.h"

namespace Tavrine {
namespace {

// A world outside that answers when the test says so.
class Outside : public CardTest, BusinessManager {
protected:
    Outside() {
        game.Services = this;
        game.Session = {};
    }
    ~Outside() override {
        game.Services = offline;
        game.Session = {};
        UIAnalyticsManager::Receiver = nullptr;
    }

    bool Online = true;
    std::map<std::string, std::string, std::less<>> Flags;
    std::vector<std::function<void()>> Requests, Consents;
    std::vector<SDKInteraction> Started;

private:
    bool IsOnline() const override { return Online; }
    void RunSemaphore(const std::string&, std::function<void()> ended) override { Requests.push_back(ended); }
    std::string RemoteFlag(std::string_view key) const override {
        return Flags.contains(key) ? Flags.find(key)->second : "";
    }
    void ShowGDPRPolicy(std::function<void()> accepted) override { Consents.push_back(accepted); }
    void StartSDK(SDKInteraction service) override { Started.push_back(service); }

    BusinessManager* const offline = game.Services;
};

TEST_F(Outside, IsAskedOnceInASessionAndOnlyOnline) {
    Online = false;
    game.Start();
    game.SetPaused(false);
    EXPECT_TRUE(Requests.empty());

    Online = true;
    game.SetPaused(false);
    game.SetPaused(false);
    ASSERT_EQ(Requests.size(), 1u);
    EXPECT_TRUE(Started.empty());
    Requests[0]();
    EXPECT_EQ(Started.size(), 5u);

    game.SetPaused(true);
    game.SetPaused(false);
    ASSERT_EQ(Requests.size(), 2u);
    Requests[1]();
    EXPECT_EQ(Started.size(), 5u);
}

TEST_F(Outside, ServicesWaitForConsentAndStartOnce) {
    Flags["gdpr"] = "1";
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

TEST_F(Outside, TheKennelWaitsSixHoursAfterARefusal) {
    EXPECT_FALSE(GameReference::ShowKennelPushScenario());
    Flags["misc5"] = "1";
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
