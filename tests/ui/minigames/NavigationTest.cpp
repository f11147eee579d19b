/*
 * Checks the two ways to steer a minigame, the pad of buttons and the swipe. Both report to the
 * delegate from Note, which adds a letter to heard, so each expectation covers all directions
 * since the test began. Move and Press let 0.05 s pass, so that an input is dealt with before the
 * next one comes.
 */
#include <gtest/gtest.h>

#include "engine/Engine.h"
#include "ui/minigames/MiniGameNavigation.h"

namespace Tavrine {
namespace {

using namespace Engine;

struct NavigationTest : testing::Test {
    ButtonActivatedDelegate Note() {
        // Counts on DIRECTION being numbered left, right, up, down from 0.
        return [this](DIRECTION direction) { heard += "LRUD"[static_cast<int>(direction)]; };
    }
    void Move(Vec2 to) {
        stage.PointerMove(to);
        stage.Pass(0.05f);
    }
    void Press(Vec2 at) {
        stage.PointerDown(at);
        stage.Pass(0.05f);
    }

    Stage stage;
    std::string heard;
};

TEST_F(NavigationTest, ThePadReportsOneDirectionAtATimeAndNoneWhileItIsLocked) {
    auto& pad = stage.Root().Add<MiniGameNavigation>({.ButtonActivated = Note()});
    stage.Tap(pad.ButtonFor(DIRECTION::LEFT));
    stage.Tap(pad.ButtonFor(DIRECTION::UP));  // too soon
    stage.Pass(0.2f);
    stage.Tap(pad.ButtonFor(DIRECTION::DOWN));
    EXPECT_EQ(heard, "LD");

    pad.DisableAllButtons(true);
    stage.Pass(1);
    stage.Tap(pad.ButtonFor(DIRECTION::UP));
    pad.DisableAllButtons(false);
    // A press that is cancelled reports nothing, and the pad still takes the next tap.
    Press(pad.ButtonFor(DIRECTION::UP).ToStage({50, 50}));
    stage.PointerCancel();
    stage.Pass(0.05f);
    stage.Tap(pad.ButtonFor(DIRECTION::RIGHT));
    EXPECT_EQ(heard, "LDR");

    Press(pad.ButtonFor(DIRECTION::UP).ToStage({50, 50}));  // too soon, but it is held
    stage.Pass(0.2f);
    stage.PointerUp();
    stage.Pass(0.05f);
    EXPECT_EQ(heard, "LDRU");
}

TEST_F(NavigationTest, ASwipeGoesRoundCornersButNotRoundAWobble) {
    Press({100, 100});  // before there was a game
    stage.Root().Attach<MiniGameSwipeNavigation>(Note());
    Move({400, 100});
    stage.PointerUp();
    Press({500, 500});
    // A way of 19 is not yet a swipe.
    Move({519, 500});
    EXPECT_EQ(heard, "");
    for (const Vec2 to : {Vec2{520, 500}, {900, 500}, {905, 550}}) Move(to);
    EXPECT_EQ(heard, "RR");
    // Upwards is the greater y. The climb from 500 to 550 was still a wobble, while these three
    // moves add up, left and down.
    for (const Vec2 to : {Vec2{905, 560}, {845, 620}, {845, 550}}) Move(to);
    EXPECT_EQ(heard, "RRULD");

    stage.PointerCancel();
    Press({900, 500});
    // Let go before a frame has passed, and still heard.
    stage.PointerMove({800, 500});
    stage.PointerUp();
    stage.Pass(0.05f);
    EXPECT_EQ(heard, "RRULDL");

    stage.PointerDown({500, 500});  // a whole flick between two frames
    stage.PointerMove({500, 460});
    stage.PointerUp();
    stage.Pass(0.05f);
    EXPECT_EQ(heard, "RRULDLD");
}

}  // namespace
}  // namespace Tavrine
