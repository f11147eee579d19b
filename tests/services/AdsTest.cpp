#include "../../tools/lives/PretendedServices.h"
#include "../scenarios/CardTest.h"
#include "core/text/Time.h"
#include "meta/GameVars.h"
#include "meta/HeirloomManager.h"
#include "meta/LoginRewardManager.h"
#include "services/UIAdManager.h"

namespace Tavrine {
namespace {

using std::chrono::minutes;

class Ads : public CardTest, protected PretendedServices, UIManager {
protected:
    Ads() {
        game.Screen = this;
        TimeFormatter::StopClockAt(std::chrono::floor<minutes>(TimeFormatter::Now()));
        TurnAdsOn();
        saved.LivesStarted = 6;
    }
    ~Ads() override {
        game.Screen = noScreen;
        UIAnalyticsManager::Receiver = nullptr;
    }

    static std::string Ago(int time) { return TimeFormatter::SetDateString(TimeFormatter::Now() - minutes(time)); }

    GameVars& saved = game.GameVars;
    AlertOptions alert;
    std::function<void(CLIP_END)> endClip;

private:
    void ShowAlert(AlertOptions shown) override { alert = shown; }
    void ShowRewardedAD(std::function<void(CLIP_END)> ended) override { endClip = ended; }

    UIManager* const noScreen = game.Screen;
};

TEST_F(Ads, AnInterstitialFollowsTheLastCardOnlyAfterARest) {
    const struct {
        const char* Misc1;
        int SinceInterstitial, SinceRewarded, SinceFocus;
        bool Comes;
    } cases[] = {{"", 3, 1, 1, true},       {"", 2, 9, 1, false},   {"", 3, 0, 1, false}, {"", 9, 9, 0, false},
                 {"10", 12, 4, 1, false},   {"10", 10, 5, 1, true}, {"0", 0, 0, 1, true}, {"-1", 2, 9, 1, false},
                 {"1 min", 2, 9, 1, false}, {"soon", 3, 9, 1, true}};
    for (const auto& [misc1, interstitial, rewarded, focus, comes] : cases) {
        Settings.Flags["misc1"] = misc1;
        saved.DateOfLastInterstitial = Ago(interstitial);
        saved.DateOfLastRewardedVideo = Ago(rewarded);
        game.Session.SessionStartDate = TimeFormatter::Now() - minutes(focus);
        Interstitials = 0;
        Show({Later(), Later()});
        Close();
        EXPECT_EQ(Interstitials, 0);
        Close();
        EXPECT_EQ(Interstitials, comes) << misc1 << " " << interstitial << " " << rewarded << " " << focus;
        EXPECT_EQ(saved.MinutesSinceLastInterstitial(), comes ? 0 : interstitial);
    }
}

TEST_F(Ads, NoneComesToANewcomerAfterADeathOrWhenTheyAreOff) {
    saved.LivesStarted = 1;
    saved.DateOfInstall = Ago(9);
    UIAdManager::StartNewLifeAdIfApplicable();
    saved.LivesStarted = 2;
    saved.Ads = false;
    UIAdManager::StartNewLifeAdIfApplicable();
    saved.Ads = true;
    Hero().Die();
    Show(ScenarioRegistry::Make("ScenarioDeathHero"));
    Rest();
    EXPECT_EQ(Interstitials, 0);
    UIAdManager::StartNewLifeAdIfApplicable();
    EXPECT_EQ(Interstitials, 1);
}

TEST_F(Ads, TheChainGoesOnAfterAClipAndOnlyAWatchedOneIsRewarded) {
    const struct {
        bool IsOnline;
        CLIP_END End;
        Strings Cards;
        std::string Reported;
    } cases[] = {{true, CLIP_END::WATCHED, {"Reward", "Later"}, "ad_rv boost"},
                 {false, CLIP_END::WATCHED, {"Reward", "Later"}, ""},
                 {true, CLIP_END::NOT_SHOWN, {"Later"}, ""}};
    for (const auto& [online, end, cards, reported] : cases) {
        std::string heard;
        UIAnalyticsManager::Receiver = [&](auto, const std::string& event, const auto& parameters) {
            if (!parameters.empty()) heard = event + " " + parameters[0].second;
        };
        Online = online;
        const Card offer = Later();
        Show({offer, Later()});
        UIAdManager::StartRewardedVideo(*offer, std::make_shared<Scenario>("", "Reward"), REWARDED_VIDEO_ORIGIN::BOOST);
        Close();
        EXPECT_FALSE(IsShowing());
        endClip(end);
        EXPECT_EQ(Rest(), cards);
        EXPECT_EQ(heard, reported);
    }
}

TEST_F(Ads, TheRatingQuestionTakesTheirPlaceThreeTimesAtMost) {
    const auto newLife = [this](int sinceLastPrompt) {
        saved.DateOfLastRatingPrompt = Ago(sinceLastPrompt);
        alert = {};
        Interstitials = 0;
        UIAdManager::StartNewLifeAdIfApplicable();
        EXPECT_EQ(Interstitials, alert.Title.empty());
        return alert.Title;
    };
    EXPECT_EQ(newLife(720), "") << "no page";
    Settings.ReviewPage = "https://reviews.example";
    EXPECT_EQ(newLife(719), "");
    saved.LivesStarted = 5;
    EXPECT_EQ(newLife(720), "");
    saved.LivesStarted = 6;
    Online = false;
    EXPECT_EQ(newLife(720), "");
    Online = true;

    ASSERT_EQ(newLife(720), "Quick Question");
    AlertOptions(alert).Answered(2);  // "It's Good"
    EXPECT_EQ(newLife(720), "");

    saved.HasCompletedRatingPrompt = false;
    ASSERT_EQ(newLife(720), "Quick Question");
    AlertOptions(alert).Answered(1);  // "It's Great"
    EXPECT_EQ(alert.Title, "Rate Ruvalen");
    for (const char* title : {"Rate Ruvalen", "Rate Ruvalen", ""}) EXPECT_EQ(newLife(720), title);
}

using LoginRewards = Ads;

TEST_F(LoginRewards, ComeEachDayOnlineButNotTwiceInARowOffline) {
    saved.LoginRewardLastEarnedOffline = false;
    for (const auto& [online, earns] :
         {std::pair{false, true}, {false, false}, {true, true}, {true, true}, {false, true}, {false, false}}) {
        Online = online;
        saved.LoginRewardDateOfLastSession = Ago(24 * 60);
        EXPECT_EQ(LoginRewardManager::CheckForAvailableLoginRewardOnNewSession().has_value(), earns);
        EXPECT_FALSE(LoginRewardManager::CheckForAvailableLoginRewardOnNewSession());
        EXPECT_EQ(HeirloomManager::DateOfNextHeirloom().has_value(), online);
    }
}

}  // namespace
}  // namespace Tavrine
