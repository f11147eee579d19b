// What a challenge looks like, from its announcement to its prize.
#include "../lives/SampleChallenge.h"
#include "Gallery.h"
#include "core/Darklies.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "lists/MainMenuManager.h"
#include "ui/screens/MainScreen.h"
#include "ui/takeovers/UIDarklyButton.h"
#include "ui/takeovers/UIDarklyChallengeReward.h"

namespace Tavrine {
namespace {

using namespace Engine;

// The order counts: Sample compares with >=, so REWARDED and CLAIMED must stay last. A new state
// put after them would also get a completed challenge.
enum STATE { OVER, RUNNING, REWARDED, CLAIMED };

// It is still needed when the picture is taken, and goes with the stage.
struct Sample : Component, SampleChallenge {
    Sample(Node& owner, STATE state) : Component(owner) {
        Manager.DeviceDateOfLastChallengeRequest = TimeFormatter::Now();
        // Every state but OVER has an active challenge, the rewarded ones too. MetadataArray must
        // already have an entry here.
        if (state != OVER) Manager.ActiveChallenge = {ID, 18760, 1204, Challenges::MetadataArray[0]};
        // The entry carries the same ID as the active challenge. REWARDED and CLAIMED differ in
        // ClaimedPrize alone.
        if (state >= REWARDED) {
            Manager.CompletedChallengeArray = {
                {.ChallengeID = ID, .Submitted = true, .GlobalPosition = 212, .ClaimedPrize = state == CLAIMED}};
        }
    }
};

// The sample is attached before the main screen is made, so the screen finds the challenge in
// place. Any type but CHALLENGE_ACTIVE gets the state OVER, and so no active challenge and no
// button in the bar.
template <TICKER_CONTENT_TYPE Type>
void ShowTicker(Stage& stage) {
    constexpr bool isLive = Type == TICKER_CONTENT_TYPE::CHALLENGE_ACTIVE;
    stage.Root().Attach<Sample>(isLive ? RUNNING : OVER);
    MainScreen& screen = ShowMainScreen(stage);
    if (isLive) screen.ShowChallengeNavBarButton();
    screen.StartChallengeTicker(Type, 0);
    stage.Pass(9.7f);
}

// The state is a template argument so that each one gives a plain function for the table below.
template <STATE State>
void ShowChallenge(Stage& stage) {
    stage.Root().Attach<Sample>(State);
    ShowMainScreen(stage).ShowDarkly(DARKLY_TYPE::CHALLENGE, SampleChallenge::ID);
    stage.Pass(1);
}

void ShowLongChallenge(Stage& stage) {
    stage.Root().Attach<Sample>(RUNNING);
    // A reference, so the shared metadata itself grows. The new entries up to the eighth repeat
    // the long text and take IsMet from the last one, so there must be at least one requirement to
    // begin with.
    auto& requirements = Challenges::MetadataArray[0].Requirements;
    requirements.resize(
        8, {"Watch the fourth sofa being carried up the stairs, and say nothing", requirements.back().IsMet});
    ShowMainScreen(stage).ShowDarkly(DARKLY_TYPE::CHALLENGE, SampleChallenge::ID);
}

void ShowChests(Stage& stage) {
    ShowChallenge<REWARDED>(stage);
    // REWARDED leaves the prize unclaimed. The tap goes to the first button found, and at(0)
    // throws if there is none.
    stage.Tap(*stage.Root().AllBelow<UIDarklyButton>().at(0));
    stage.Pass(2);
}

// The chest is opened so late that the picture shows it after these seconds.
template <int Tenths>
void ShowPrize(Stage& stage) {
    ShowChests(stage);
    // Seeded after the tap and before the chest is opened, so earlier draws can't change the
    // prize. The seed depends on the edition.
    GameReference::SeedRandom(GameManager::Game == GAME::MIVESSA ? 3 : 4);
    auto* reward = stage.Root().AllBelow<UIDarklyChallengeReward>().at(0);
    TuvoButton* chest = reward->AllBelow<TuvoButton>().at(0);
    // Reckons with one more second before the picture. For 7 tenths the click is put off by 0.3
    // seconds, which leaves 0.7; for 14 it comes at once, and 0.4 seconds pass here.
    if (Tenths < 10) {
        reward->CallAfter(1 - Tenths / 10.0f, chest->OnClickMethod);
    } else {
        chest->OnClickMethod();
        stage.Pass(Tenths / 10.0f - 1);
    }
}

void ShowChallengesList(Stage& stage) {
    auto& sample = stage.Root().Attach<Sample>(RUNNING);
    // The 3 must match the ChallengeID in the completed entry below, which has no name of its own.
    Challenges::MetadataArray.push_back({.ChallengeID = 3, .Name = "Slipper Challenge"});
    sample.Manager.CompletedChallengeArray = {{.ChallengeID = 3, .Submitted = true, .GlobalPosition = 1001}};
    ShowMainScreen(stage).ShowMenu(MainMenuManager::GetChallengesList);
}

const GalleryPage pages[] = {
    {"challenge-ticker-live", ShowTicker<TICKER_CONTENT_TYPE::CHALLENGE_ACTIVE>, GalleryPage::ALL},
    {"challenge-ticker-upcoming", ShowTicker<TICKER_CONTENT_TYPE::CHALLENGE_UPCOMING>, GalleryPage::ALL},
    {"challenge-running", ShowChallenge<RUNNING>, GalleryPage::ALL},
    {"challenge-completed", ShowChallenge<REWARDED>, GalleryPage::ALL},
    {"challenge-claimed", ShowChallenge<CLAIMED>, GalleryPage::ALL},
    {"challenge-over", ShowChallenge<OVER>},
    {"challenge-long", ShowLongChallenge},
    {"challenge-chests", ShowChests, GalleryPage::ALL},
    {"challenge-opening", ShowPrize<7>, GalleryPage::ALL},
    {"challenge-prize", ShowPrize<14>, GalleryPage::ALL},
    {"challenge-list", ShowChallengesList, GalleryPage::ALL},
};

}  // namespace
}  // namespace Tavrine
