/*
 * Runs a mini-game's rules from the stage's frames and turns touches and keys into taps and
 * steering. In each frame that isn't interrupted, input goes to the rules first, then their time
 * advances, then the picture, sounds and wounds follow, and an ended game leaves the card last. A
 * countdown, held, blocks both input and time until it has run out. While it runs or the rules are
 * moving, a coroutine asks for further frames.
 */
#include "ui/minigames/MiniGameView.h"

#include "core/GameManager.h"
#include "engine/Stage.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "ui/kit/AudioManager.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/UITheme.h"
#include "ui/minigames/Piece.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine {

using namespace Engine;

namespace {

constexpr float HeldAtFirst = 0.3f, HeldAfterAPause = 0.8f;
constexpr int WoundPulses = 2;  // they are over before the card closes, a second later

}  // namespace

MiniGameView::MiniGameView(Node& room, Scenario& card, Vec2 size)
    : Node(room, {.Rect = Centred(size.x, size.y)}), kind(card.MiniGame), record(card.MiniGameData), held(HeldAtFirst) {
    // One factor for both directions keeps the proportions: a game 471 units wide on a card width
    // of 942 is drawn at twice its size.
    Scale.x = Scale.y = MiniGames::GetMiniGameWidth(kind) / size.x;
    Solid = Focusable = FocusedFirst = true;
    FollowFrames();
}

void MiniGameView::OnEnable() {
    // Show() is pure virtual here, so the first picture can't be drawn from this class's
    // constructor.
    ShowAsOfNow();
}

// ---- Each frame

void MiniGameView::OnFrame() {
    Stage& stage = GetStage();
    MiniGameRules& rules = Rules();
    const bool isInterrupted = !stage.IsInFront() || !stage.IsReachable(*this);
    if (isInterrupted) {
        // The countdown is set anew in each interrupted frame, so it begins only once the view can
        // be reached again. A game in motion gets the longer wait, but the plate comes only when
        // the window has lost the focus, not when something merely covers the view.
        const bool isUnderWay = rules.Steps() > 0 && rules.IsMoving();
        held = isUnderWay ? HeldAfterAPause : HeldAtFirst;
        if (!stage.IsInFront() && isUnderWay && !rules.IsOver()) ShowPause(true);
        frames.Stop();
        return;
    }

    HoldFocus();
    ShowPause(false);
    if (TakesInput()) {
        // The tap comes before Advance(), so it already counts for the time that passes in this
        // frame.
        if (!stage.Touches().empty() && stage.Touches()[0].Phase == Touch::PHASE::BEGAN) Tapped();
        rules.Advance(stage.FrameSeconds());
    } else {
        held -= stage.FrameSeconds();
    }

    ShowAsOfNow();
    for (const SOUND sound : rules.TakeSounds()) AudioManager::PlaySoundWithIndex(sound);
    if (rules.TakeWound()) GameManager::Inst().Screen->DoDamage(WoundPulses);
    if (rules.HasEnded()) {
        stage.Input().AwaitPause();
        return GameManager::Inst().Chain.ExitMiniGame();  // the view goes with its card
    }
    // The check for a running coroutine keeps a second one from being started beside it.
    if (IsBusy() && !frames.IsRunning()) frames = Run(KeepFramesComing());
}

void MiniGameView::ShowAsOfNow() {
    // This has to be a named object: it must last until Show() has returned.
    const MiniGameRules::SeenBetweenSteps now(Rules());
    Show();
}

bool MiniGameView::IsBusy() {
    return !TakesInput() || Rules().IsMoving();
}

Step MiniGameView::KeepFramesComing() {
    while (IsBusy()) co_await NextFrame();
}

void MiniGameView::ShowPause(bool isShown) {
    if (!isShown && pausePlate) pausePlate->Destroy();
    if (!isShown || pausePlate) return;
    pausePlate = Add<Image>(RoundBox(Centred(380, 130), UITheme::Paint("choice"), 48));
    // Undoes the view's own scale, so the plate has the same size on the card in every game.
    pausePlate->Scale = {1 / Scale.x, 1 / Scale.y};
    pausePlate->Add<Label>(
        {.Rect = Fill(), .Text = "Paused", .Style = {.Font = FontsEnum::Bold, .Size = 58, .Colour = White}});
}

// ---- Keys

// Tab may take the focus to a button of the game's own.
void MiniGameView::HoldFocus() {
    // Climbs from the focused node to the root. If the view is met on the way, one of its own
    // nodes has the focus and keeps it.
    const Node* node = GetStage().Focus();
    while (node && node != this) node = node->Parent();
    if (!node) GetStage().SetFocus(this);
}

bool MiniGameView::OnKey(const KeyPress& key) {
    const bool counts = TakesInput() && !key.Repeated;
    if (key.Key >= KEY::LEFT && key.Key <= KEY::DOWN) {
        GetStage().SetFocus(this);
        // DIRECTIONS must list the ways in the order of the keys from LEFT to DOWN. Repeated or
        // early arrows do nothing, yet still count as handled.
        if (counts) ArrowPressed(DIRECTIONS[static_cast<int>(key.Key) - static_cast<int>(KEY::LEFT)]);
        return true;
    }
    // With the focus on a button inside the view, Space and Enter are left unhandled here.
    if ((key.Key != KEY::SPACE && key.Key != KEY::ENTER) || GetStage().Focus() != this) return false;
    if (counts) Tapped();
    return true;
}

// ---- For the games

Label& MiniGameView::AddStatus(float top) {
    return Add<Label>({.Rect = AcrossTop(top, 60),
                       .Style = {.Font = FontsEnum::Bold,
                                 .Size = 50 / Scale.x,
                                 .Colour = UITheme::ColorForItem(THEME_COLOR::ALERT_MINI_GAME_STATUS_TEXT),
                                 .SingleLine = true}});
}

std::function<void(DIRECTION)> MiniGameView::Steering() {
    return [this](DIRECTION direction) {
        // Input is checked at the time of the call, not when the function is handed out. It holds
        // a bare pointer to the view and must not outlive it.
        if (TakesInput()) Rules().Steer(direction);
    };
}

MiniGameRules::Dice MiniGameView::StageDice() const {
    return [&stage = GetStage()](int sides) { return stage.Roll(sides); };
}

PicturePtr MiniGameView::HeroFace() {
    return FaceOf(*GameManager::Hero());
}

}  // namespace Tavrine
