// When a challenge is announced and completed, and what is made of its server's replies.
#include "../../tools/lives/PretendedServices.h"
#include "../../tools/lives/SampleChallenge.h"
#include "../scenarios/CardTest.h"
#include "content/Things.h"
#include "lists/MainMenuManager.h"
#include "meta/AccessoryManager.h"
#include "meta/GameVars.h"

namespace Tavrine {
namespace {

using namespace std::chrono_literals;

constexpr const char* Running = R"({"challenge": {"challenge_id": "7", "completions": 12, "seconds_until_end": 3600}})";

std::string NextIn(int seconds) {
    return R"({"next_challenge": {"challenge_id": 8}, "seconds_until_start": )" + std::to_string(seconds) + "}";
}

class ChallengeClient : public CardTest, UIManager, protected PretendedServices, protected SampleChallenge {
protected:
    ChallengeClient() {
        game.Screen = this;
        game.GameVars.LivesStarted = 2;
        Settings.ChallengesAddress = "https://challenges.example";
        TimeFormatter::StopClockAt(TimeFormatter::Now());
    }
    ~ChallengeClient() override { game.Screen = noScreen; }

    // What the screen is told when the server answers so.
    std::string Ask(const std::string& text, const std::string& error = "") {
        seen = "";
        got = {text, error};
        Manager.RequestChallenge();
        return seen;
    }
    static void Wait(std::chrono::seconds time) { TimeFormatter::StopClockAt(TimeFormatter::Now() + time); }

    ServerReply got, posted = {R"({"challenge": {"completions": "1234"}})"};
    Strings requests;
    std::string seen;

private:
    void Request(Engine::WebRequestOptions request, std::function<void(const ServerReply&)> ended) override {
        requests.push_back(request.Address);
        ended(request.Body ? posted : got);
    }
    void StartChallengeTicker(TICKER_CONTENT_TYPE type, float) override {
        seen += type == TICKER_CONTENT_TYPE::CHALLENGE_ACTIVE ? "live " : "upcoming ";
    }
    void ShowChallengeNavBarButton() override { seen += "show "; }
    void HideChallengeNavBarButton() override { seen += "hide "; }
    void ShowDarkly(DARKLY_TYPE, std::any) override { seen += "screen "; }

    UIManager* const noScreen = game.Screen;
};

TEST_F(ChallengeClient, MakesWhatItCanOfAReply) {
    const std::string deep = R"({"a":)" + std::string(9000, '[') + std::string(9000, ']') + R"(,"b":1,"c":2})";
    const std::pair<std::string, const char*> cases[] = {
        {"{}", "hide "},
        {R"({"next_challenge": 8, "seconds_until_start": 60})", "hide "},
        {NextIn(0), ""},
        {NextIn(86401), "hide "},
        {NextIn(86400), "hide upcoming "},
        {R"({"challenge": {"challenge_id": 8, "completions": 1, "seconds_until_end": 5}})", ""},
        {R"({"challenge": {"challenge_id": 7, "completions": 1}})", ""},
        {R"({"challenge": {"challenge_id": 7, "completions": 1.5, "seconds_until_end": 5}})", ""},
        {R"({"challenge": {"challenge_id": 7, "completions": 1, "seconds_until_end": 99999999999}})", ""},
        {R"({"challenge": null})", ""},
        {"", ""},
        {"[7]", ""},
        {"<html>", ""},
        {deep, ""},
    };
    for (const auto& [reply, told] : cases) {
        EXPECT_EQ(Ask(reply), told) << reply.substr(0, 99);
        EXPECT_FALSE(Manager.ActiveChallenge);
    }
    EXPECT_EQ(Ask(Running, "Timed out"), "hide ");
    EXPECT_EQ(Ask(R"({"completions": 1, "next_challenge": {"challenge_id": 8}, "seconds_until_start": 9,
                      "challenge": {"challenge_id": 7, "completions": 2, "seconds_until_end": 3}, "seconds_until_end": 4})"),
              "live show ");
    EXPECT_EQ(Manager.ActiveChallenge->NumCompletions, 2);
    EXPECT_EQ(Manager.ActiveChallenge->SecondsUntilEnd(), 4);
}

TEST_F(ChallengeClient, AsksNobodyOfflineWithoutAnAddressOrWithoutACatalogue) {
    Online = false;
    Ask(Running);
    Online = true;
    Challenges::MetadataArray.clear();
    game.SetPaused(false);
    Settings.ChallengesAddress = "";
    Ask(Running);
    EXPECT_EQ(requests, Strings());
    game.Session = {};
}

TEST_F(ChallengeClient, AnnouncesToThoseWhoWantItEverySixHours) {
    const struct {
        int Lives;
        bool Wanted, DevMode;
        std::chrono::minutes Later;
        const char *Live, *Upcoming;
    } cases[] = {{1, true, false, 0min, "hide ", "hide "},
                 {2, false, false, 0min, "hide ", "hide "},
                 {2, true, false, 0min, "live show ", "hide upcoming "},
                 {2, true, false, 358min, "show ", "hide "},
                 {2, true, false, 2min, "live show ", "hide upcoming "},
                 {2, true, true, 0min, "live show ", "hide upcoming "},
                 {1, true, true, 0min, "show ", "hide upcoming "},
                 {2, false, true, 0min, "hide ", "hide upcoming "}};
    for (const auto& each : cases) {
        SCOPED_TRACE(&each - cases);
        game.GameVars.LivesStarted = each.Lives;
        game.GameVars.ChallengeAnnouncements = each.Wanted;
        GameManager::DevMode = each.DevMode;
        Wait(each.Later);
        EXPECT_EQ(Ask(Running), each.Live);
        EXPECT_EQ(Ask(NextIn(60)), each.Upcoming);
    }
    EXPECT_EQ(requests.back(), "https://challenges.example/api/challenge?app_id=jw4dev");
}

TEST_F(ChallengeClient, CountsDownUntilTheNextRequestDropsIt) {
    Ask(Running);
    Wait(100s);
    Ask("{}");
    EXPECT_EQ(Manager.ActiveChallenge->SecondsUntilEnd(), 3500);
    EXPECT_EQ(MainMenuManager::GetChallengesList().ListItemArray.at(0).SecondLine, "Unfinished");
    Wait(3501s);
    EXPECT_EQ(Manager.ActiveChallenge->SecondsUntilEnd(), -1);
    EXPECT_TRUE(MainMenuManager::GetChallengesList().ListItemArray.empty());
    Ask("{}");
    EXPECT_FALSE(Manager.ActiveChallenge);
}

TEST_F(ChallengeClient, TheLastCardCompletesItOnceInPlaceOfAnAdvertisement) {
    TurnAdsOn();
    Ask(Running);
    Met = 4;
    Show({Later(), Later()});
    Close();
    EXPECT_TRUE(Manager.CompletedChallengeArray.empty());
    Close();
    EXPECT_EQ(seen, "live show hide screen ");
    EXPECT_EQ(Interstitials, 0);
    EXPECT_EQ(MainMenuManager::GetChallengesList().ListItemArray.at(0).SecondLine, "Finished 1,234th in the world");

    Manager.CompleteActiveChallenge();
    EXPECT_EQ(Ask(Running), "hide ");
    EXPECT_EQ(requests.size(), 3u);
    const ChallengeManager nextRun;
    ASSERT_EQ(nextRun.CompletedChallengeArray.size(), 1u);
    EXPECT_EQ(nextRun.CompletedChallengeArray[0].GlobalPosition, 1234);
}

TEST_F(ChallengeClient, ACompletionIsPostedUntilItIsConfirmed) {
    Ask(Running);
    Online = false;
    Manager.CompleteActiveChallenge();
    EXPECT_EQ(seen, "live show hide ");
    Online = true;
    for (const ServerReply& failure : std::vector<ServerReply>{
             {.Error = "Timed out"}, {"{}"}, {"<html>"}, {R"({"challenge": {"completions": "many"}})"}}) {
        posted = failure;
        EXPECT_EQ(Ask(Running), "hide hide ") << failure.Text;
        EXPECT_FALSE(ChallengeManager().CompletedChallengeArray.at(0).Submitted);
    }
    posted = {R"({"challenge": {}})"};
    EXPECT_EQ(Ask(Running), "hide hide screen ");
    EXPECT_EQ(Manager.GetStanding(ID).Rank, 0);
}

TEST_F(ChallengeClient, ItsRewardIsOfferedWhileItRunsAndSomethingIsLeftToWin) {
    Met = 4;
    Ask(Running);
    EXPECT_TRUE(Manager.GetStanding(ID).ShouldOfferReward);
    const auto running = std::exchange(Manager.ActiveChallenge, std::nullopt);
    EXPECT_FALSE(Manager.GetStanding(ID).ShouldOfferReward);
    Manager.ActiveChallenge = running;

    for (const DataAccessory& hat : DataHub::AccessoryHeadwearSet)
        game.GameVars.AcquiredHeadwearArray.push_back(std::to_string(hat.Index));
    while (const DataAccessory* prize = AccessoryManager::GetChallengeRewardAccessory()) {
        ASSERT_EQ(prize->Type, ACCESSORY::SUNGLASSES);
        ASSERT_FALSE(std::ranges::count(game.GameVars.AcquiredSunglassesArray, std::to_string(prize->Index)));
        AccessoryManager::AcquireAccessorySunglassesIndex(prize->Index);
    }
    EXPECT_FALSE(Manager.GetStanding(ID).ShouldOfferReward);
}

TEST_F(ChallengeClient, ARewardThatWasLeftBehindIsOfferedOnceInTheNextRun) {
    Met = 4;
    EXPECT_EQ(Ask(Running), "live show hide screen ");
    Manager = {};
    EXPECT_EQ(Ask(Running), "hide screen ");
    EXPECT_EQ(Ask(Running), "hide ");
    Manager.ClaimPrize(ID);
    Manager = {};
    EXPECT_EQ(Ask(Running), "hide ");
}

TEST_F(ChallengeClient, TheMakersForceAChallengeAndItsScreen) {
    GameManager::DevMode = true;
    Manager.DevOverrideActiveChallengeID = Challenges::GetChallengeIDForChallengeName("Sofa Challenge");
    EXPECT_EQ(Ask("{}"), "live show ");
    EXPECT_EQ(requests, Strings());
    // Completed, rank and reward, by state.
    const std::tuple<bool, int, bool> forced[] = {{false, 0, false}, {false, 0, false},  {true, 0, false},
                                                  {true, 0, true},   {true, 666, false}, {true, 666, true}};
    for (int state = 0; state < 6; state++) {
        Manager.DevOverrideForcedPathState = static_cast<ChallengeManager::TestState>(state);
        const ChallengeStanding standing = Manager.GetStanding(ID);
        EXPECT_EQ(std::tuple(standing.IsCompleted, standing.Rank, standing.ShouldOfferReward), forced[state]);
    }
    GameManager::DevMode = false;
    EXPECT_FALSE(Manager.GetStanding(ID).IsCompleted);
}

}  // namespace
}  // namespace Tavrine
