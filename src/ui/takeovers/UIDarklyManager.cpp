#include "ui/takeovers/UIDarklyManager.h"

#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"
#include "ui/takeovers/UIDarklyChallenge.h"
#include "ui/takeovers/UIDarklyChooseLife.h"
#include "ui/takeovers/UIDarklyCustomLife.h"
#include "ui/takeovers/UIDarklyEdit.h"
#include "ui/takeovers/UIDarklyImportContacts.h"
#include "ui/takeovers/UIDarklyStats.h"
#include "ui/takeovers/UIDarklyTimeMachine.h"

namespace Tavrine {

using namespace Engine;

constexpr float REVEAL_DARKLY_DURATION_PART_A = 0.2f, REVEAL_DARKLY_DURATION_PART_B = 0.1f;
constexpr float HIDE_DURATION = 0.15f, TRANSITION_DURATION = 0.35f;

UIDarklyManager::UIDarklyManager(Node& parent) : Node(parent, {.Rect = Fill()}) {
    shade = &Add<Image>({.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::NAV_BAR_SHADOW).WithAlpha(0.8f)});
    panel = &Add<Node>({.Rect = Fill()});
    screens = &panel->Add<Node>({.Rect = Fill()});

    const Colour disc = UITheme::Paint(UITheme::IsDark() ? "line" : "sheet"), ink = UITheme::Paint("ink");
    topLeftButton = &panel->Add<TuvoButton>({.Look = RoundBox(TopLeft(40, 40, 92, 92), disc, 46),
                                             .OnClickMethod = [this] { darklies.back()->GoBack(); },
                                             .Sound = SOUND::DISMISS_BUTTON,
                                             .Radius = 46});
    topLeftButton->Dismisses = true;
    topLeftIcon = &topLeftButton->Add<Image>({.Rect = Centred(56, 56), .Colour = ink});
    topRightButton = &panel->Add<TuvoButton>({.Look = RoundBox(TopRight(40, 40, 92, 92), disc, 46),
                                              .OnClickMethod =
                                                  [this] {
                                                      Run(TurnDice());
                                                      darklies.back()->Randomize();
                                                  },
                                              .Sound = SOUND::DICE,
                                              .Radius = 46});
    dice = &topRightButton->Add<Image>(
        {.Rect = Centred(60, 60), .Picture = UIImageHub::ImageForString("kv9_darkRandomizeButton"), .Colour = ink});
    shade->SetActive(false);
    panel->SetActive(false);
}

UIDarkly& UIDarklyManager::CreateNewDarkly(DARKLY_TYPE type, const std::any& subject) {
    switch (type) {
        case DARKLY_TYPE::STATS:
            return screens->Add<UIDarklyStats>();
        case DARKLY_TYPE::CHOOSE_LIFE:
            return screens->Add<UIDarklyChooseLife>();
        case DARKLY_TYPE::IMPORT_CONTACTS:
            return screens->Add<UIDarklyImportContacts>({std::any_cast<std::vector<Contact>>(subject)});
        case DARKLY_TYPE::TIME_MACHINE:
            return screens->Add<UIDarklyTimeMachine>();
        case DARKLY_TYPE::CUSTOM_LIFE:
            return screens->Add<UIDarklyCustomLife>({.IsInitialDarkly = true});
        case DARKLY_TYPE::EDIT:
            return screens->Add<UIDarklyEdit>({std::any_cast<std::shared_ptr<ScenarioGodModeEdit>>(subject)});
        case DARKLY_TYPE::CHALLENGE:
            return screens->Add<UIDarklyChallenge>({.ChallengeID = std::any_cast<int>(subject)});
    }
    throw std::invalid_argument("no such takeover");
}

void UIDarklyManager::UpdateDarklyButtons() {
    for (UIDarkly* screen : darklies) screen->UpdateDarklyButtons();
}

Step UIDarklyManager::TurnDice() {
    co_await Tween(*dice, 0.2f, [this](float t) { dice->Rotation = -90 * t; });
    dice->Rotation = 0;
}

// ---- Opening and closing

void UIDarklyManager::ShowDarkly(DARKLY_TYPE type, std::any subject) {
    if (IsShowingDarkly()) {
        waiting.emplace_back(type, std::move(subject));
        return;
    }
    darklies.push_back(&CreateNewDarkly(type, subject));
    PutOnDisplay();
    Run(RevealDarkly());
}

// It drops in from above, a little too far.
Step UIDarklyManager::RevealDarkly() {
    shade->SetActive(true);
    panel->SetActive(true);
    const StepHandle fading = Run(Fade(*shade, REVEAL_DARKLY_DURATION_PART_A, 0, 1));
    co_await Slide(*panel, {0, StageHeight}, {0, -5}, REVEAL_DARKLY_DURATION_PART_A);
    co_await Slide(*panel, {0, -5}, {0, 0}, REVEAL_DARKLY_DURATION_PART_B);
}

void UIDarklyManager::Exit() {
    if (IsShowingDarkly() && !closing.IsRunning()) closing = Run(FadeOutDarkly());
}

Step UIDarklyManager::FadeOutDarkly() {
    TransitMark noPresses(*this);
    co_await Fade(*this, HIDE_DURATION, 1, 0);
    noPresses.Release();
    darklies.clear();
    kept.clear();
    screens->DestroyChildren();
    shade->SetActive(false);
    panel->SetActive(false);
    Opacity = 1;
    if (waiting.empty()) co_return;
    auto [type, subject] = std::move(waiting.front());
    waiting.pop_front();
    ShowDarkly(type, std::move(subject));
}

// ---- From screen to screen

void UIDarklyManager::TransitionDarklies(DARKLY_TYPE type) {
    UIDarkly*& screen = kept[type];
    if (!screen) screen = &CreateNewDarkly(type);
    GoOnTo(*screen);
}

void UIDarklyManager::GoOnTo(UIDarkly& screen) {
    UIDarkly* opener = darklies.back();
    darklies.push_back(&screen);
    PutOnDisplay();
    Run(Walk(opener, screen, StageWidth, false));
}

void UIDarklyManager::GoBack() {
    if (darklies.size() < 2) return Exit();
    UIDarkly* left = darklies.back();
    darklies.pop_back();
    PutOnDisplay();
    const bool isKept = std::ranges::any_of(kept, [left](const auto& entry) { return entry.second == left; });
    Run(Walk(left, darklies.back(), -StageWidth, !isKept));
}

void UIDarklyManager::PutOnDisplay() {
    UIDarkly& screen = *darklies.back();
    screen.SetActive(true);
    screen.Refresh();
    topLeftButton->SetActive(screen.HasWayBack());
    topLeftIcon->Picture = UIImageHub::ImageForString(darklies.size() < 2 ? "kv9_iconClose" : "kv9_iconBack");
    topRightButton->SetActive(screen.CanRandomize());
}

// The screens lie side by side, and the player walks from one to the other.
Step UIDarklyManager::Walk(Ref<UIDarkly> from, Ref<UIDarkly> to, float way, bool isLeftForGood) {
    // Out of reach, so the keyboard keeps its place on a screen until the player is back.
    Node& blocker = panel->Add<Image>({.Rect = Fill(), .Colour = Clear});
    const StepHandle leaving = Run(Slide(*from, {0, 0}, {-way, 0}, TRANSITION_DURATION));
    co_await Slide(*to, {way, 0}, {0, 0}, TRANSITION_DURATION);
    co_await leaving;
    blocker.Destroy();
    if (from) isLeftForGood ? from->Destroy() : from->SetActive(false);
    co_await Seconds(TRANSITION_DURATION / 2);
    if (to && to->IsOn()) to->AfterTransitionOntoScreen();
}

}  // namespace Tavrine
