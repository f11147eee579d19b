/*
 * Turns presses on four arrow buttons, and touches on the stage, into directions that are handed
 * to a callback. A press goes from Arrow to ButtonDown, which notes and lights the held button,
 * and then to ButtonUp, which reports the direction unless the press was called off or the pad is
 * not ready. Readiness depends on the disabled flag and on a time that each reported release moves
 * forward. The swipe component shares no state with the pad: in each frame it compares the first
 * touch with the start of the current stretch.
 */
#include "ui/minigames/MiniGameNavigation.h"

#include "core/EnumTables.h"
#include "engine/Image.h"
#include "engine/Stage.h"
#include "ui/kit/AudioManager.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

using namespace Engine;

namespace {

// The pad as it is drawn, before it is fitted to its game.
constexpr Vec2 PadSize = {980, 470}, ButtonSize = {270, 170};
// Places are offsets at the drawn size, and the constructor scales them. Here y grows upwards, as
// it does for swipes: UP is at +132.
constexpr struct {
    DIRECTION Id;
    const char* Picture;
    Vec2 Place;
} Buttons[] = {{DIRECTION::LEFT, "kv9_miniGameNavigationButtonLeft", {-322, 0}},
               {DIRECTION::RIGHT, "kv9_miniGameNavigationButtonRight", {318, 0}},
               {DIRECTION::UP, "kv9_miniGameNavigationButtonUp", {0, 132}},
               {DIRECTION::DOWN, "kv9_miniGameNavigationButtonDown", {0, -132}}};

constexpr float DimmedOpacity = 0.45f, TwinSeconds = 0.1f;
constexpr float ShortestSwipe = 20;
constexpr float ShortestTurn = 60;  // within a swipe: the hook at the end of a flick is none

}  // namespace

// ---- The pad

class MiniGameNavigation::Arrow : public Image {
public:
    struct Options {
        ImageOptions Look;
        DIRECTION Direction;
    };
    // Only Look is moved from, so Direction can still be read afterwards.
    Arrow(Node& parent, Options options) : Image(parent, std::move(options.Look)), direction(options.Direction) {
        TakesPresses = true;
    }

    void OnPointerDown(const Pointer&) override { Pad().ButtonDown(direction); }
    void OnPointerUp(const Pointer&) override { Pad().ButtonUp(direction, false); }
    void OnPressTaken(const Pointer&) override { Pad().ButtonUp(direction, true); }

private:
    // The cast holds only while arrows are added directly to the pad, as its constructor does.
    MiniGameNavigation& Pad() const { return static_cast<MiniGameNavigation&>(*Parent()); }
    DIRECTION direction;
};

MiniGameNavigation::MiniGameNavigation(Node& parent, Options given) : Node(parent), options(std::move(given)) {
    // Makes the pad a third as high as the game is wide. For 942 that is 314, a scale of about
    // 0.67, and the pad becomes about 655 wide.
    const float scale = options.Width / 3 / PadSize.y;
    Rect = {{0.5f, 1}, {0.5f, 1}, {0.5f, 1}, {0, -options.Top}, PadSize * scale};
    Add<Image>({.Rect = Fill(),
                .Picture = UITheme::ImageForItem(THEME_IMAGE::MINI_GAME_NAVIGATION_BACKGROUND),
                .Colour = UITheme::ColorForItem(THEME_COLOR::MINI_GAME_CONTROLS),
                .Solid = false});
    for (const auto& [direction, picture, place] : Buttons) {
        // The slot is the direction's own value, so the four directions must be numbered 0 to 3.
        // The array has no initial values, and ButtonFor needs every slot filled here.
        buttons[static_cast<int>(direction)] =
            &Add<Arrow>({.Look = {.Rect = {.Position = place * scale, .Size = ButtonSize * scale},
                                  .Picture = UIImageHub::ImageForString(picture)},
                         .Direction = direction});
    }
}

// A button that is held stays held. If it is let go while the pad is disabled, ButtonUp clears it
// but reports nothing.
void MiniGameNavigation::DisableAllButtons(bool disable) {
    disabled = disable;
    Opacity = disable ? DimmedOpacity : 1;
}

void MiniGameNavigation::ShowPressed(DIRECTION direction) {
    ButtonFor(direction).Brightness = PressedBrightness;
    CallAfter(TwinSeconds, [this, direction] {
        // If the same button is being held by a pointer when the moment is over, it stays lit and
        // ButtonUp puts it out. An empty held counts as different.
        if (held != direction) ButtonFor(direction).Brightness = 1;
    });
}

bool MiniGameNavigation::IsReady() const {
    return !disabled && GetStage().Now() >= readyAt;
}

// A press that comes too soon is silent, and counts all the same if the pad is ready when it ends.
void MiniGameNavigation::ButtonDown(DIRECTION direction) {
    held = direction;
    if (!IsReady()) return;
    ButtonFor(direction).Brightness = PressedBrightness;
    AudioManager::PlaySoundWithIndex(SOUND::CHOICE_BUTTON);
}

void MiniGameNavigation::ButtonUp(DIRECTION direction, bool calledOff) {
    if (held != direction) return;
    held.reset();
    ButtonFor(direction).Brightness = 1;
    if (calledOff || !IsReady()) return;
    // Counted from the release: one at 10.0 with a delay of 0.2 makes IsReady false until 10.2. It
    // is set before the callback, so it is already in force while the game reacts.
    readyAt = GetStage().Now() + options.ReactivationDelay;
    options.ButtonActivated(direction);
}

// ---- Swipes

MiniGameSwipeNavigation::MiniGameSwipeNavigation(Node& game, ButtonActivatedDelegate swiped)
    : Component(game), swiped(std::move(swiped)) {
    FollowFrames();
}

void MiniGameSwipeNavigation::OnFrame() {
    if (GetStage().Touches().empty()) return;
    const Touch touch = GetStage().Touches().front();
    // Forgetting last lets the first stretch of a new touch count after ShortestSwipe in whichever
    // direction it goes.
    if (touch.Phase == Touch::PHASE::BEGAN) {
        start = touch.Start;
        last.reset();
    }
    // A cancelled touch loses its start before the move is looked at and so reports nothing. An
    // ended one loses it afterwards, so its last stretch still counts.
    if (touch.Phase == Touch::PHASE::CANCELLED) start.reset();
    if (start) HandleTouchMoved(touch.Position);  // a flick ends in the frame of its move
    if (touch.Phase == Touch::PHASE::ENDED) start.reset();
}

// Needs start to be set. The larger of the two distances decides the direction, and a tie goes to
// left or right.
void MiniGameSwipeNavigation::HandleTouchMoved(Vec2 to) {
    const Vec2 way = to - *start;
    const float across = std::abs(way.x), along = std::abs(way.y);
    using enum DIRECTION;
    const DIRECTION direction = across >= along ? (way.x > 0 ? RIGHT : LEFT) : (way.y > 0 ? UP : DOWN);
    // After a RIGHT, another 20 to the right reports again, but a move upwards must reach 60
    // before it counts as a turn.
    if (std::max(across, along) < (last && direction != last ? ShortestTurn : ShortestSwipe)) return;
    // The next stretch is measured from here, so one long swipe can report several times.
    start = to;
    last = direction;
    swiped(direction);
}

}  // namespace Tavrine
