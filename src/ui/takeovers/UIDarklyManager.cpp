#include "ui/takeovers/UIDarklyManager.h"

#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"
#include "ui/takeovers/UIDarklyChooseLife.h"
#include "ui/takeovers/UIDarklyStats.h"
#include "ui/takeovers/UIDarklyTimeMachine.h"

namespace Tavrine {

using namespace Engine;

constexpr float REVEAL_DARKLY_DURATION_PART_A = 0.2f, REVEAL_DARKLY_DURATION_PART_B = 0.1f;
constexpr float HIDE_DURATION = 0.15f, TRANSITION_DURATION = 0.35f;

void UIDarkly::GoBack() {
    darklyManager.GoBack();
}

UIDarklyManager::UIDarklyManager(Node& parent, Options) : Node(parent, {.Rect = Fill()}) {
    shade = &Add<Image>({.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::NAV_BAR_SHADOW).WithAlpha(0.8f)});
    panel = &Add<Node>({.Rect = Fill()});
    screens = &panel->Add<Node>({.Rect = Fill()});
    topLeftButton = &panel->Add<TuvoButton>({.Look = RoundBox(TopLeft(40, 40, 92, 92), UITheme::Paint("sheet"), 46),
                                             .OnClickMethod = [this] { darklies[currentDarklyIndex].Screen->GoBack(); },
                                             .Sound = SOUND::DISMISS_BUTTON,
                                             .Radius = 46});
    topLeftButton->Dismisses = true;
    topLeftIcon =
        &topLeftButton->Add<Image>({.Rect = Centred(56, 56), .Colour = UITheme::Paint("ink"), .Solid = false});
    shade->SetActive(false);
    panel->SetActive(false);
}

UIDarkly& UIDarklyManager::CreateNewDarkly(DARKLY_TYPE type) {
    switch (type) {
        case DARKLY_TYPE::STATS:
            return screens->Add<UIDarklyStats>(this);
        case DARKLY_TYPE::CHOOSE_LIFE:
            return screens->Add<UIDarklyChooseLife>(this);
        case DARKLY_TYPE::TIME_MACHINE:
            return screens->Add<UIDarklyTimeMachine>(this);
    }
    throw std::invalid_argument("no such takeover");
}

// ---- Opening and closing

void UIDarklyManager::ShowDarkly(DARKLY_TYPE type) {
    if (IsShowingDarkly()) {
        waiting.push_back(type);
        return;
    }
    darklies.push_back({type, &CreateNewDarkly(type), -1});
    PutOnDisplay(0);
    Run(RevealDarkly());
}

// It drops in from above, a little too far.
Step UIDarklyManager::RevealDarkly() {
    shade->SetActive(true);
    panel->SetActive(true);
    panel->Rect.Position = {0, StageHeight};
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
    screens->DestroyChildren();
    shade->SetActive(false);
    panel->SetActive(false);
    Opacity = 1;
    if (waiting.empty()) co_return;
    const DARKLY_TYPE next = waiting.front();
    waiting.pop_front();
    ShowDarkly(next);
}

// ---- From screen to screen

void UIDarklyManager::TransitionDarklies(DARKLY_TYPE type) {
    const int opener = currentDarklyIndex;
    auto found = std::ranges::find(darklies, type, &Shown::Type);
    if (found == darklies.end()) found = darklies.insert(found, {type, &CreateNewDarkly(type), opener});
    found->Opener = opener;
    PutOnDisplay(static_cast<int>(found - darklies.begin()));
    Run(Walk(darklies[opener].Screen, found->Screen, StageWidth));
}

void UIDarklyManager::GoBack() {
    const Shown& left = darklies[currentDarklyIndex];
    if (left.Opener < 0) return Exit();
    PutOnDisplay(left.Opener);
    Run(Walk(left.Screen, darklies[currentDarklyIndex].Screen, -StageWidth));
}

void UIDarklyManager::PutOnDisplay(int index) {
    currentDarklyIndex = index;
    const Shown& shown = darklies[index];
    shown.Screen->Refresh();
    topLeftButton->SetActive(shown.Screen->HasWayBack());
    topLeftIcon->Picture = UIImageHub::ImageForString(shown.Opener < 0 ? "kv9_iconClose" : "kv9_iconBack");
}

// The screens lie side by side, and the player walks from one to the other.
Step UIDarklyManager::Walk(Ref<UIDarkly> from, Ref<UIDarkly> to, float way) {
    to->SetActive(true);
    to->Rect.Position = {way, 0};
    const StepHandle leaving = Run(Slide(*from, {0, 0}, {-way, 0}, TRANSITION_DURATION));
    co_await Slide(*to, {way, 0}, {0, 0}, TRANSITION_DURATION);
    co_await leaving;
    if (from) from->SetActive(false);
}

}  // namespace Tavrine
