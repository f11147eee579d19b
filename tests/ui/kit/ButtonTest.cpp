/*
 * Checks when a press becomes a click and that buttons shut each other out only for a while. The
 * fixture puts two buttons on a stage, and each click adds the button's name to one string, so its
 * contents show which clicks came, how often and in what order. Press and LetGo hold the pointer
 * for a moment, while stage.Tap does both at once.
 */
#include <gtest/gtest.h>

#include "../../LoggedErrors.h"
#include "engine/Engine.h"
#include "ui/kit/TuvoButton.h"

namespace Tavrine {
namespace {

using namespace Engine;

struct ButtonTest : testing::Test {
    TuvoButton& AddButton(Node& parent, const Rectangle& rect, std::string name) {
        return parent.Add<TuvoButton>({.Look = {.Rect = rect}, .OnClickMethod = [this, name] { clicks += name; }});
    }
    void Press(Vec2 at) {
        stage.PointerDown(at);
        stage.Pass(0.05f);
    }
    void LetGo() {
        stage.PointerUp();
        stage.Pass(0.05f);
    }

    Stage stage;
    std::string clicks;
    // Both stand after stage because their initializers add them to it. Press at {100, 100} hits
    // the middle of a.
    TuvoButton& a = AddButton(stage.Root(), BottomLeft(0, 0, 200, 200), "a");
    TuvoButton& b = AddButton(stage.Root(), BottomLeft(400, 0, 200, 200), "b");
};

TEST_F(ButtonTest, OnePressAtATimeAndAPauseAfterEachClick) {
    Press({100, 100});
    stage.SendPointerDown(b);  // the hand that picks for the player is a second finger
    stage.SendPointerUp(b);
    EXPECT_EQ(clicks, "");
    stage.PointerUp();
    stage.Frame(1 / 60.0f);
    EXPECT_EQ(clicks, "");  // what the button does begins in the next frame
    stage.Frame(1 / 60.0f);
    EXPECT_EQ(clicks, "a");
    // This tap comes right after the click of a and is dropped, not kept for later; 0.4 s
    // afterwards b takes one again.
    stage.Tap(b);
    stage.Pass(0.2f);
    EXPECT_EQ(clicks, "a");
    stage.Pass(0.2f);
    stage.Tap(b);
    stage.Pass(0.1f);
    EXPECT_EQ(clicks, "ab");
}

// Whatever ends a press or a click, the next button can be pressed.
TEST_F(ButtonTest, NoButtonKeepsTheOthersClosed) {
    // Each entry ends a press at {100, 100} in its own way. Some leave the pointer down, which is
    // why the loop cancels it afterwards.
    const std::vector<std::pair<const char*, std::function<void(TuvoButton&)>>> ends = {
        {"the finger slides off",
         [this](TuvoButton&) {
             stage.PointerMove({100, 1000});
             stage.Pass(0.05f);
             LetGo();
         }},
        {"it vanishes while held", [](TuvoButton& button) { button.Destroy(); }},
        {"it vanishes before its click",
         [this](TuvoButton& button) {
             stage.PointerUp();
             stage.Frame(1 / 60.0f);
             button.Destroy();
         }},
        {"its click removes it, and then the window loses its focus",
         [this](TuvoButton& button) {
             // The button is destroyed while its own click method runs. This method also replaces
             // the one that would add "x".
             button.OnClickMethod = [&button] { button.Destroy(); };
             LetGo();
             stage.SetPaused(true);
         }},
        {"its screen is switched off", [](TuvoButton& button) { button.Parent()->SetActive(false); }},
        {"the window loses its focus", [this](TuvoButton&) { stage.SetFocused(false); }},
    };
    for (const auto& [how, end] : ends) {
        clicks.clear();
        Node& screen = stage.Root().Add<Node>({.Rect = Fill()});
        TuvoButton& button = AddButton(screen, BottomLeft(0, 0, 200, 200), "x");
        Press({100, 100});
        end(button);
        stage.PointerCancel();
        stage.Pass(0.05f);
        stage.SetPaused(false);
        screen.Destroy();
        stage.Tap(b);
        stage.Pass(0.5f);
        // Exactly "b": the tap on b came through, and no ending let the held button click as well.
        EXPECT_EQ(clicks, "b") << how;
    }

    a.OnClickMethod = [] { throw std::runtime_error("a card with a fault"); };
    stage.Tap(a);
    stage.Pass(0.5f);
    EXPECT_EQ(LoggedErrors("a card with a fault"), 1);
    stage.Tap(b);
    stage.Pass(0.1f);
    // The first b is left from the last round above, as clicks isn't cleared in between.
    EXPECT_EQ(clicks, "bb");
}

TEST_F(ButtonTest, AListIsScrolledByItsButtonsWithoutAClick) {
    auto& list = stage.Root().Add<ScrollView>({.Rect = BottomLeft(0, 500, 400, 400)});
    list.Content().Rect = AcrossTop(0, 2000);
    TuvoButton& row = AddButton(list.Content(), AcrossTop(0, 200), "row");
    Press({200, 800});
    for (int i = 1; i <= 5; i++) {
        // The row reaches from 700 to 900 on the stage. Five steps of 16 bring the finger from 800
        // to 880, so it is the scrolling, not leaving the row, that prevents the click.
        stage.PointerMove({200, 800 + 16.0f * i});  // it stays on the row
        stage.Pass(0.02f);
    }
    LetGo();
    EXPECT_GT(list.Offset(), 20);
    EXPECT_EQ(clicks, "");
    stage.Pass(0.4f);
    stage.Tap(row);
    stage.Pass(0.1f);
    EXPECT_EQ(clicks, "row");
}

TEST_F(ButtonTest, ADisabledOneIsOutOfReach) {
    a.SetDisabled(true);
    stage.Tap(a);
    stage.Pass(0.1f);
    // TAB passes over a, though it comes first, so ENTER clicks b.
    stage.Key({.Key = KEY::TAB});
    stage.Key({.Key = KEY::ENTER});
    stage.Pass(0.1f);
    EXPECT_EQ(clicks, "b");
}

}  // namespace
}  // namespace Tavrine
