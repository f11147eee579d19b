#include <gtest/gtest.h>

#include "engine/Engine.h"

namespace Tavrine::Engine {
namespace {

struct LayoutTest : testing::Test {
    Node& Sized(float width, float height) { return stage.Root().Add<Node>({.Rect = Centred(width, height)}); }

    Stage stage;
};

TEST_F(LayoutTest, RectanglesLieWhereTheyAreSaidTo) {
    const Vec2 parent = {1000, 500};
    const struct {
        Rectangle Rect;
        Box Expected;
    } cases[] = {
        {Fill(10, 20, 30, 40), {10, 40, 960, 440}},         {TopLeft(10, 20, 100, 50), {10, 430, 100, 50}},
        {BottomRight(10, 20, 100, 50), {890, 20, 100, 50}}, {Centred(100, 50, 7, 9), {457, 216, 100, 50}},
        {AcrossTop(20, 50, 10, 30), {10, 430, 960, 50}},    {AcrossBottom(20, 50, 10, 30), {10, 20, 960, 50}},
    };
    for (const auto& [rect, expected] : cases) EXPECT_EQ(rect.In(parent), expected);

    Rectangle moved = Fill();
    moved.SetLeft(5);
    moved.SetRight(10);
    moved.SetTop(20);
    moved.SetBottom(40);
    EXPECT_EQ(moved.In(parent), (Box{5, 40, 985, 440}));
}

TEST_F(LayoutTest, PointsFindTheirWayThroughScaledAndTurnedNodes) {
    Node& outer = Sized(400, 200);
    outer.Scale = {0.5f, 0.5f};
    Node& inner = outer.Add<Node>({.Rect = TopLeft(0, 0, 100, 50)});
    inner.Rotation = 90;
    const Vec2 there = inner.ToStage({100, 50}), back = inner.FromStage(there);
    EXPECT_NEAR(there.x, StageWidth / 2 - 100 + 0, 0.01f);  // turned round its upper left corner
    EXPECT_NEAR(there.y, StageHeight / 2 + 50 + 50, 0.01f);
    EXPECT_NEAR(back.x, 100, 0.01f);
    EXPECT_NEAR(back.y, 50, 0.01f);
    EXPECT_FLOAT_EQ(inner.TotalScale(), 0.5f);

    Node& elsewhere = Sized(10, 10);
    elsewhere.Rect.Position = {77, 33};
    const Vec2 corner = inner.ToStage({0, 50});
    inner.SetParent(elsewhere, true);
    EXPECT_NEAR(inner.ToStage({0, 50}).x, corner.x, 0.01f);
    EXPECT_NEAR(inner.ToStage({0, 50}).y, corner.y, 0.01f);
}

TEST_F(LayoutTest, AColumnGrowsWithTextsThatWrap) {
    Node& column = Sized(400, 0);
    column.Group = {.Direction = GROUP::VERTICAL,
                    .Spacing = 10,
                    .Padding = {20, 20, 5, 5},
                    .ControlWidth = true,
                    .ControlHeight = true};
    column.Fit.Height = true;
    const TextStyle style = {.Size = 50};
    auto& text = column.Add<Label>({.Text = "Sit", .Style = style});
    auto& gap = column.Add<Node>({.Layout = {.PreferredHeight = 30}});
    auto& last = column.Add<Label>({.Text = "Stay", .Style = style});
    column.LayOut();
    EXPECT_FLOAT_EQ(column.Height(), 5 + 60 + 10 + 30 + 10 + 60 + 5);
    EXPECT_FLOAT_EQ(text.Width(), 360);
    EXPECT_FLOAT_EQ(last.ToStage({0, 0}).y - column.ToStage({0, 0}).y, 5);

    text.Text = "The towel has your name on it, and so has the blame";
    gap.SetActive(false);
    column.LayOut();
    EXPECT_FLOAT_EQ(column.Height(), 5 + 240 + 10 + 60 + 5);
}

TEST_F(LayoutTest, ARowStandsInTheMiddleOfItsRoom) {
    Node& row = Sized(600, 100);
    row.Group = {.Direction = GROUP::HORIZONTAL, .Spacing = 20, .Alignment = MiddleCenter, .ControlWidth = true};
    auto& first = row.Add<Node>({.Rect = {.Size = {0, 40}}, .Layout = {.PreferredWidth = 100}});
    auto& second = row.Add<Node>({.Rect = {.Size = {0, 60}}, .Layout = {.MinWidth = 80, .PreferredWidth = 50}});
    row.LayOut();
    const Vec2 corner = row.ToStage({0, 0});
    EXPECT_EQ(first.ToStage({0, 0}) - corner, (Vec2{200, 30}));
    EXPECT_EQ(second.ToStage({0, 0}) - corner, (Vec2{320, 20}));
    EXPECT_EQ(second.Width(), 80);
}

TEST_F(LayoutTest, TheContentSizeFitterAddsItsMarginBeforeAndAfterTheCap) {
    Node& room = Sized(500, 200);
    Node& fitted = Sized(0, 0);
    auto& fitter = fitted.Attach<ConstraintContentSizeFitter>();
    fitter.ControlHeight = true;
    fitter.Spacing = 10;
    fitter.TopAndBottomMargin = 20;
    for (const float height : {100.0f, 50.0f, 30.0f}) fitter.AddDriver(Sized(300, height));
    const auto heightNow = [&] {
        fitter.UpdateConstraint();
        return fitted.Height();
    };
    EXPECT_FLOAT_EQ(heightNow(), 240);
    fitter.MaxHeightDriver = room;
    EXPECT_FLOAT_EQ(heightNow(), 220);
    fitter.MaxHeightRecantedDrivers = {Ref<Node>(Sized(1, 40))};
    EXPECT_FLOAT_EQ(heightNow(), 180);

    fitter.MaxHeightDriver = {};
    fitter.Drivers[1]->SetActive(false);  // takes its spacing with it
    EXPECT_FLOAT_EQ(heightNow(), 100 + 10 + 30 + 40);
    fitter.Drivers[2]->SetActive(false);  // the last one leaves the spacing before it
    EXPECT_FLOAT_EQ(heightNow(), 100 + 10 + 40);
    fitter.MaxHeightPerDriver = {Ref<Node>(Sized(1, 60))};
    EXPECT_FLOAT_EQ(heightNow(), 60 + 10 + 40);
    fitter.MinHeight = 300;
    EXPECT_FLOAT_EQ(heightNow(), 340);
}

TEST_F(LayoutTest, AnAxisThatIsNotControlledNeitherGrowsNorShrinks) {
    Node& driver = Sized(80, 40);
    Node &high = Sized(500, 10), &wide = Sized(10, 500), &narrow = Sized(10, 10);
    auto& size = high.Attach<ConstraintSize>();
    size.ControlHeight = size.DoubleSize = true;
    size.SideMargin = 7;
    size.AddDriver(driver);
    auto& fitter = wide.Attach<ConstraintContentSizeFitter>();
    fitter.ControlWidth = true;
    fitter.TopAndBottomMargin = 20;
    fitter.AddDriver(driver);
    auto& wishes = narrow.Attach<ConstraintContentSizeFitterByLayoutElement>();
    wishes.ControlHeight = true;
    wishes.SideMargin = 7;
    wishes.MinWidth = 30;
    wishes.AddDriver(driver);
    stage.Pass(0.1f);
    EXPECT_EQ(high.Rect.Size, (Vec2{500, 120}));
    EXPECT_EQ(wide.Rect.Size, (Vec2{80, 500}));
    EXPECT_EQ(narrow.Width(), 30);

    fitter.MaxHeightDriver = Sized(1, 200);  // limits still hold
    stage.Pass(0.1f);
    EXPECT_EQ(wide.Height(), 200);
}

TEST_F(LayoutTest, OtherConstraintsFollowTheirFormulas) {
    Node& text = Sized(80, 40);
    Node& row = Sized(500, 10);
    auto& size = row.Attach<ConstraintSize>();
    size.ControlHeight = size.DoubleSize = size.SetsLayout = true;
    size.HeightMargin = 5;
    size.AddDriver(text);
    stage.Frame(0.02f);  // follows by itself
    EXPECT_FLOAT_EQ(row.Height(), 115);
    EXPECT_FLOAT_EQ(row.Layout.PreferredHeight, 120);

    auto& wide = Sized(0, 0);
    auto& wishes = wide.Attach<ConstraintContentSizeFitterByLayoutElement>();
    wishes.ControlHeight = true;
    wishes.Spacing = 10;
    for (int i = 0; i < 3; i++) {
        auto& wishing = Sized(1, 1);
        wishing.Layout.PreferredHeight = 100;
        wishing.SetActive(i != 1);  // its spacing stays
        wishes.AddDriver(wishing);
    }
    wishes.UpdateConstraint();
    EXPECT_FLOAT_EQ(wide.Height(), 220);

    Node& part = Sized(1, 1);
    ConstraintPercentageWidth(part, Sized(1000, 300), 0.1f);
    EXPECT_EQ(part.Rect.Size, (Vec2{900, 300}));
    ConstraintHorizontalLeftOver(part, Sized(1000, 300), text);
    EXPECT_EQ(part.Rect.Size, (Vec2{920, 300}));

    auto& name = stage.Root().Add<Label>({.Rect = Centred(100, 60), .Text = "Marzipan the Magnificent"});
    ConstraintToRectEdge(part, name, 12);
    EXPECT_FLOAT_EQ(part.Rect.Position.x, 112);
    name.Rect.Size.x = 1000;
    ConstraintToRectEdge(part, name, 12);
    ConstraintLayoutElementByRichText(part, name);
    EXPECT_FLOAT_EQ(part.Rect.Position.x, part.Layout.PreferredWidth + 12);

    EXPECT_FLOAT_EQ(ScaleToFit(part, 2400, 1800), 0.75f);
    EXPECT_FLOAT_EQ(ScaleToFit(part, 900, 1800), 1);
}

}  // namespace
}  // namespace Tavrine::Engine
