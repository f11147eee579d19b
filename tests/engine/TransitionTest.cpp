#include <gtest/gtest.h>

#include "../LoggedErrors.h"
#include "engine/Engine.h"

namespace Tavrine::Engine {
namespace {

struct TransitionTest : testing::Test {
    Stage stage;
    Node& node = stage.Root().Add<Node>();
    Node& runner = stage.Root().Add<Node>();
};

TEST(Curves, EaseAsTheirNamesSay) {
    EXPECT_FLOAT_EQ(GetT(3, 2, CurveType::Linear), 1.5f);
    EXPECT_FLOAT_EQ(GetT(0.5f, 1), 0.5f);
    EXPECT_FLOAT_EQ(GetT(0.25f, 1), 0.1f);
    EXPECT_FLOAT_EQ(GetT(0.25f, 1, CurveType::Bezier), 0.15625f);
    EXPECT_FLOAT_EQ(GetT(-1, 1, CurveType::Sin), 0);
    EXPECT_FLOAT_EQ(GetT(5, 1, CurveType::Sin), 1);
}

TEST_F(TransitionTest, ASlideIsSlowedDownByASlowFrameAndEndsExactly) {
    runner.Run(Slide(node, {0, 0}, {0, 100}, 0.3f, CurveType::Linear));
    EXPECT_TRUE(IsInTransit());
    stage.Frame(0.02f);
    EXPECT_NEAR(node.Rect.Position.y, 100 * 0.02f / 0.3f, 0.01f);
    stage.Frame(5);
    EXPECT_NEAR(node.Rect.Position.y, 100 * 0.05f / 0.3f, 0.01f);
    stage.Pass(0.3f);
    EXPECT_EQ(node.Rect.Position, (Vec2{0, 100}));
    EXPECT_FALSE(IsInTransit());
}

// Or it would flash up at its old place.
TEST_F(TransitionTest, ASlideNeverShowsItsNodeWhereItWasBefore) {
    for (const PRESSES presses : {PRESSES::REFUSED, PRESSES::TAKEN}) {
        node.Rect.Position = {7, 7};
        runner.Run(Slide(node, {0, 50}, {0, 100}, 0.3f, CurveType::Default, presses));
        EXPECT_EQ(node.Rect.Position, (Vec2{0, 50}));
    }
}

TEST_F(TransitionTest, PressesAreRefusedUntilTheLastMarkedSlideEnds) {
    runner.Run(Slide(node, {}, {1, 1}, 1, CurveType::Linear, PRESSES::TAKEN));
    EXPECT_FALSE(IsInTransit());
    runner.Run(Slide(node, {}, {1, 1}, 0.1f));
    runner.Run(Slide(runner, {}, {1, 1}, 0.5f));
    stage.Pass(0.3f);
    EXPECT_TRUE(IsInTransit());
    stage.Pass(0.3f);
    EXPECT_FALSE(IsInTransit());
}

TEST_F(TransitionTest, ASlideLetsGoWhenItsNodeGoesAway) {
    runner.Run(Slide(node, {0, 0}, {0, 100}, 1));
    stage.Pass(0.2f);
    const float there = node.Rect.Position.y;
    EXPECT_TRUE(IsInTransit());
    node.SetActive(false);
    EXPECT_FALSE(IsInTransit());
    stage.Pass(0.1f);
    node.SetActive(true);
    stage.Pass(1);
    EXPECT_FLOAT_EQ(node.Rect.Position.y, there);

    runner.Run(Slide(node, {0, 0}, {0, 100}, 1));
    node.Destroy();
    EXPECT_FALSE(IsInTransit());
    stage.Pass(1);
}

TEST_F(TransitionTest, ATriggerIsReportedOnce) {
    int calls = 0;
    float at = 0;
    const auto passed = [&] {
        calls++;
        at = node.Rect.Position.y;
        throw std::runtime_error("the slide goes on");
    };
    runner.Run(Slide(node, {0, 0}, {0, 100}, 0.3f, 40, passed));
    stage.Pass(1);
    EXPECT_EQ(calls, 1);
    EXPECT_GT(at, 20);
    EXPECT_LT(at, 40);
    EXPECT_FLOAT_EQ(node.Rect.Position.y, 100);

    runner.Run(Slide(node, {0, 100}, {0, 0}, 0.3f, -500, passed));  // never reached: reported at the end
    stage.Pass(0.25f);
    EXPECT_EQ(calls, 1);
    stage.Pass(1);
    EXPECT_EQ(calls, 2);

    runner.Run(Slide(node, {0, 0}, {0, 100}, 0.3f, 90, passed));
    stage.Pass(0.1f);
    node.Destroy();
    stage.Frame(0.02f);
    EXPECT_EQ(calls, 3);
    EXPECT_EQ(LoggedErrors("the slide goes on"), 3);
}

TEST_F(TransitionTest, AColourFadesToItsExactEndOrUntilItsNodeIsGone) {
    auto& label = node.Add<Label>();
    auto& image = node.Add<Image>();
    runner.Run(FadeColour(label, 0.5f, Black, Rgb(0xAF4412)));
    const StepHandle longer = runner.Run(FadeColour(image, 2, White, Clear));
    EXPECT_EQ(image.Colour, White);
    stage.Pass(1);
    EXPECT_EQ(label.Style.Colour, Rgb(0xAF4412));
    EXPECT_NEAR(image.Colour.a, 0.5f, 0.02f);
    image.Destroy();
    stage.Pass(0.1f);
    EXPECT_FALSE(longer.IsRunning());
}

TEST_F(TransitionTest, FadesAndMorphsWithoutDurationActAtOnce) {
    runner.Run(Fade(node, 0, 1, 0.25f));
    runner.Run(Morph(node, 1, 2, 0));
    EXPECT_FLOAT_EQ(node.Opacity, 0.25f);
    EXPECT_EQ(node.Scale, (Vec2{2, 2}));
    node.Run(Fade(node, 0.5f, 1, 0, true));  // switches off the node that runs it
    stage.Pass(0.25f);
    EXPECT_NEAR(node.Opacity, 0.5f, 0.05f);
    stage.Pass(0.5f);
    EXPECT_FALSE(node.IsActive());
    EXPECT_FLOAT_EQ(node.Opacity, 0);
}

}  // namespace
}  // namespace Tavrine::Engine
