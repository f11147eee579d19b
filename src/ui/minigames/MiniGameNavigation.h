#pragma once

#include <array>
#include <functional>
#include <optional>

#include "engine/Node.h"
#include "minigames/Direction.h"

// The two ways to steer a mini-game without keys: a pad of four buttons, and swipes.
namespace Tavrine {

using ButtonActivatedDelegate = std::function<void(DIRECTION)>;

// The arrow pad. It reports a direction when its button is let go, and never takes the keyboard from the game.
class MiniGameNavigation : public Engine::Node {
public:
    struct Options {
        float Top = 0;      // below the parent's upper edge; it lies in the middle
        float Width = 942;  // of the game: the pad is a third as high
        ButtonActivatedDelegate ButtonActivated;
        float ReactivationDelay = 0.2f;  // after a release no other counts for so long
    };
    explicit MiniGameNavigation(Node& parent, Options options);

    void DisableAllButtons(bool disable);   // it is dimmed for so long
    void ShowPressed(DIRECTION direction);  // for a moment: an arrow key presses its twin
    Node& ButtonFor(DIRECTION direction) const { return *buttons[static_cast<int>(direction)]; }

private:
    class Arrow;
    bool IsReady() const;
    void ButtonDown(DIRECTION direction);
    void ButtonUp(DIRECTION direction, bool calledOff);

    Options options;
    std::array<Node*, 4> buttons;
    std::optional<DIRECTION> held;
    double readyAt = 0;
    bool disabled = false;
};

// Turns a swipe anywhere on the screen into a direction, again and again while the finger moves. It can go round a
// corner without being lifted:
//     game.Attach<MiniGameSwipeNavigation>([this](DIRECTION direction) { ... });
class MiniGameSwipeNavigation : public Engine::Component {
public:
    MiniGameSwipeNavigation(Engine::Node& game, ButtonActivatedDelegate swiped);

protected:
    void OnFrame() override;

private:
    void HandleTouchMoved(Engine::Vec2 to);

    ButtonActivatedDelegate swiped;
    std::optional<Engine::Vec2> start;  // of this stretch, in a touch that began while the game was there
    std::optional<DIRECTION> last;      // in this touch
};

}  // namespace Tavrine
