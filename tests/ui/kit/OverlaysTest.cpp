/*
 * Checks what lies over the rest of the screen: alerts, the sign of waiting and fades. What they
 * share is that a new request may come while the old one is still ending, and the newer must win
 * without the older one's callback or end striking later. The fixture keeps one alert on the stage
 * and writes each answer into a string, so a lost, doubled or misplaced answer shows. Passing time
 * stands between the steps because alerts ignore early taps and fades take a while.
 */
#include <gtest/gtest.h>

#include "../../LoggedErrors.h"
#include "engine/Engine.h"
#include "ui/kit/FadeCanvasGroup.h"
#include "ui/kit/LoadingIndicator.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIAlertView.h"

namespace Tavrine {
namespace {

using namespace Engine;

struct OverlaysTest : testing::Test {
    // The open alert's button with that title.
    Node& ButtonCalled(const std::string& title) {
        // A button is found by its label, whose parent it is. Any label will do, so the alert's
        // title can be found this way too.
        for (Label* label : stage.Root().AllBelow<Label>()) {
            if (label->Text == title) return *label->Parent();
        }
        throw std::runtime_error("there is no button " + title);
    }
    void Ask(std::string question, std::vector<std::string> buttons) {
        alert.Show({.Title = question, .Buttons = std::move(buttons), .Answered = [this, question](int button) {
                        // The index follows the question, so button 1 of "bite?" leaves "bite?1 ".
                        answers += question + std::to_string(button) + " ";
                    }});
    }

    void Tap(Node& button) {
        stage.Tap(button);
        // One frame only, so that two of these in a row are as quick as a double click.
        stage.Pass(1 / 60.0f);
    }

    Stage stage;
    UIAlertView& alert = stage.Root().Add<UIAlertView>();
    std::string answers;
};

TEST_F(OverlaysTest, AnAlertIsAnsweredOnce) {
    auto& asks = stage.Root().Add<TuvoButton>({.OnClickMethod = [this] { Ask("bark?", {"Yes", "Cancel"}); }});
    stage.SendPointerDown(asks);
    stage.SendPointerUp(asks);
    stage.Pass(0.2f);
    Node& yes = ButtonCalled("Yes");
    // The alert has stood for less than 0.2 s, so this tap may still belong to the button that
    // opened it. A tap 0.1 s later counts.
    Tap(yes);  // as by a double click
    EXPECT_EQ(answers, "");
    stage.Pass(0.1f);
    Tap(yes);
    Tap(yes);  // a double click must not answer what comes next
    EXPECT_EQ(answers, "bark?0 ");
    stage.Pass(1);
    EXPECT_FALSE(alert.IsOpen());

    Ask("bite?", {"Yes", "Cancel"});
    stage.Pass(1);
    stage.Key({.Key = KEY::ESCAPE});  // the harmless answer
    stage.Pass(1);
    // ESCAPE gives the last button, "Cancel", with index 1.
    EXPECT_EQ(answers, "bark?0 bite?1 ");
}

TEST_F(OverlaysTest, TheLatestQuestionWins) {
    Ask("first", {"OK"});
    stage.Pass(1);
    Ask("second", {"OK"});
    Tap(ButtonCalled("OK"));  // too late for the first one
    stage.Pass(0.05f);
    Ask("third", {"OK"});
    stage.Pass(1);
    Tap(ButtonCalled("OK"));
    stage.Pass(1);
    // The first two questions are replaced before anyone answers them, and their callbacks are
    // never called.
    EXPECT_EQ(answers, "third0 ");
    EXPECT_FALSE(alert.IsOpen());
}

TEST_F(OverlaysTest, ButtonsWithoutATitleAreLeftOutAndAMereOkAnswersNobody) {
    Ask("sit?", {"", "Sit"});
    stage.Pass(1);
    // The empty title gets no button but keeps its number, so "Sit" still answers with 1 below.
    EXPECT_EQ(ButtonCalled("Sit").Parent()->Children().size(), 1u);
    Tap(ButtonCalled("Sit"));
    Ask("told", {""});
    stage.Pass(1);
    // Without any title left the alert makes its own OK, which closes it and calls nobody.
    Tap(ButtonCalled("OK"));
    stage.Pass(1);
    EXPECT_EQ(answers, "sit?1 ");
    EXPECT_FALSE(alert.IsOpen());
}

TEST_F(OverlaysTest, AnAnswerMayAskTheNextQuestion) {
    alert.Show({.Title = "Sure?", .Answered = [this](int) {
                    // The next alert is opened from within the answer to this one, and the fault
                    // right after it must not close it again.
                    Ask("really?", {"OK"});
                    throw std::runtime_error("a fault in the answer");
                }});
    stage.Pass(1);
    Tap(ButtonCalled("OK"));
    stage.Pass(1);
    Tap(ButtonCalled("OK"));
    EXPECT_EQ(answers, "really?0 ");
    EXPECT_EQ(LoggedErrors("a fault in the answer"), 1);
}

TEST_F(OverlaysTest, ALongAlertStaysOnTheStage) {
    Ask("which one?", std::vector<std::string>(40, "This one"));
    stage.Pass(1);
    const Node& list = *ButtonCalled("This one").Parent()->Parent();
    EXPECT_GE(list.ToStage({0, 0}).y, 0);
    EXPECT_LE(ButtonCalled("which one?").ToStage({0, 0}).y, StageHeight);
    // The content is higher than the list that shows it, so 40 buttons don't push the title off
    // the stage.
    EXPECT_LT(list.Height(), list.Children().front()->Height());  // it scrolls

    alert.Show({.Title = "Terms", .Message = std::string(60, '\n')});
    stage.Pass(1);
    const Node& ok = ButtonCalled("OK");
    EXPECT_GE(ok.ToStage({0, 0}).y, 0);
    // The middle of OK must hit OK itself, so the 60 lines of the message don't lie over it.
    EXPECT_EQ(stage.HitTest(ok.ToStage(ok.ActualSize() * 0.5f)), &ok);
}

TEST_F(OverlaysTest, ANewWaitOutlivesTheEndOfAnOldOne) {
    auto& indicator = stage.Root().Add<LoadingIndicator>();
    indicator.StartWithString("saving...");
    indicator.StopLoading(0.3f);
    stage.Pass(0.2f);
    // The old stop would be due 0.1 s from here; the new start must cancel it, or the sign would
    // go out within the next half second.
    indicator.StartWithString("bulldozing...");
    stage.Pass(0.5f);
    EXPECT_TRUE(indicator.IsOn());
    indicator.StopLoading();
    // Even without a delay the end doesn't come within the call, but shortly after.
    EXPECT_TRUE(indicator.IsOn());
    stage.Pass(0.05f);
    EXPECT_FALSE(indicator.IsOn());
}

TEST_F(OverlaysTest, ANewFadeTakesThePlaceOfTheOldOne) {
    Image& shade = stage.Root().Add<Image>({.Rect = Fill()});
    auto& fade = shade.Attach<FadeCanvasGroup>(FadeOptions{.FadeDuration = 1, .FadeOutDuration = 1});
    stage.Pass(0.5f);
    EXPECT_NEAR(shade.Opacity, 0.5f, 0.05f);
    bool gone = false;
    fade.FadeOut(0, [&] { gone = true; });
    stage.Pass(0.25f);
    // The fade out starts from the 0.5 that was reached, not from 1: a quarter of its second
    // brings it to 0.25.
    EXPECT_NEAR(shade.Opacity, 0.25f, 0.05f);
    fade.FadeIn();
    stage.Pass(1);
    EXPECT_EQ(shade.Opacity, 1);
    // FadeIn also drops the callback of the fade it interrupts.
    EXPECT_FALSE(gone);
    fade.FadeOut(0, [&] { gone = true; });
    stage.Pass(1.1f);
    EXPECT_TRUE(gone);
    // A fade that reaches its end switches the node off as well as making it invisible.
    EXPECT_FALSE(shade.IsActive());
}

}  // namespace
}  // namespace Tavrine
