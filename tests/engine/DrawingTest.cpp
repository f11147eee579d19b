#include <gtest/gtest.h>

#include <array>

#include "../LoggedErrors.h"
#include "core/saving/SavedFiles.h"
#include "engine/Engine.h"
#include "engine/Renderer.h"
#include "engine/Resources.h"

namespace Tavrine::Engine {
namespace {

constexpr float Sixtieth = 1 / 60.0f;

struct DrawingTest : testing::Test {
    DrawingTest() { renderer.SetSize(621, 1104); }

    std::vector<PixelBox> Redraw() {
        stage.Frame(Sixtieth);
        return renderer.Draw(stage);
    }
    uint32_t At(int x, int y) const { return renderer.Pixels()[y * renderer.Width() + x] & 0xFFFFFF; }

    Stage stage;
    Renderer renderer;
};

TEST_F(DrawingTest, OnlyWhatChangedIsDrawnAgain) {
    auto& paper = stage.Root().Add<Image>({.Rect = Fill(), .Colour = White});
    auto& box = paper.Add<Image>({.Rect = TopLeft(100, 100, 40, 40), .Colour = Rgb(0xFF0000)});
    auto& label = paper.Add<Label>({.Rect = AcrossBottom(100, 60), .Text = "Good dog", .Style = {.Size = 40}});
    EXPECT_EQ(Redraw().size(), 1u);
    EXPECT_EQ(At(60, 60), 0xFF0000u);
    EXPECT_TRUE(Redraw().empty());

    box.Rect.Position.x += 200;
    EXPECT_EQ(Redraw(), (std::vector<PixelBox>{{50, 50, 70, 70}, {150, 50, 170, 70}}));
    EXPECT_EQ(At(60, 60), 0xFFFFFFu);
    EXPECT_EQ(At(160, 60), 0xFF0000u);

    label.Text = "Bad dog";
    const auto boxes = Redraw();
    ASSERT_FALSE(boxes.empty());
    EXPECT_GT(boxes[0].Top, 1000);
    box.SetActive(false);
    Redraw();
    EXPECT_EQ(At(160, 60), 0xFFFFFFu);
}

TEST_F(DrawingTest, NothingIsDrawnBesideThePixelsThatWereGiven) {
    constexpr int Side = 900, Width = 456, Height = 810;  // the stage would be 811 high at this width
    std::vector<uint32_t> window(Side * Side, 7);
    renderer.DrawInto(&window[10 * Side + 10], Width, Height, Side * 4);
    auto& paper = stage.Root().Add<Image>({.Rect = Fill(-50, -50, -50, -50)});
    Redraw();
    paper.Colour = Black;
    Redraw();
    EXPECT_EQ(std::ranges::count(window, 7u), Side * Side - Width * Height);
}

TEST_F(DrawingTest, OpacityBrightnessAndClippingReachAllBelow) {
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = Black});
    auto& frame = stage.Root().Add<Node>({.Rect = TopLeft(100, 100, 100, 100), .Clips = true});
    frame.Opacity = 0.5f;
    frame.Brightness = 0.5f;
    frame.Add<Image>({.Rect = Centred(1000, 20), .Colour = White});
    Redraw();
    EXPECT_NEAR(At(75, 75) & 255, 64, 1);
    EXPECT_EQ(At(75, 60), 0u);
    EXPECT_EQ(At(120, 75), 0u);
}

// Rows lie edge to edge in a list, each with a line along one of its edges and another at one of its ends.
TEST_F(DrawingTest, NoHairlineIsMissingInAnyWindow) {
    constexpr int Rows = 40;
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = White});
    for (const bool isFirst : {false, true}) {
        auto& list = stage.Root().Add<Node>({.Rect = TopLeft(100, 20, 600, 53 * Rows), .Clips = true});
        for (int i = 0; i < Rows; i++) {
            auto& row = list.Add<Image>({.Rect = AcrossTop(53 * i, 53), .Colour = White});
            row.Add<Image>({.Rect = isFirst ? AcrossTop(0, 3) : AcrossBottom(0, 3), .Colour = Black});
            row.Add<Image>({.Rect = isFirst ? TopLeft(0, 0, 3, 53) : TopRight(0, 0, 3, 53), .Colour = Black});
        }
        for (int width = 150; width < 1300; width += 39) {
            const float scale = width / StageWidth;
            const auto picture = stage.Snapshot(scale);
            const auto linesFrom = [&](int start, int step, int count) {
                int lines = 0;
                for (int i = 1; i < count; i++) {
                    const uint32_t* pixel = &picture->Pixels()[start + i * step];
                    lines += pixel[0] == 0xFF000000 && pixel[-step] != 0xFF000000;
                }
                return lines;
            };
            EXPECT_EQ(linesFrom(width / 3, width, picture->Height()), Rows) << width;
            EXPECT_EQ(linesFrom(std::lround((20 + 53 * 9.5f) * scale) * width, 1, width), 1) << width;
        }
        list.Destroy();
    }
}

TEST_F(DrawingTest, WhatIsLargerThanItsParentHangsOverAllEdgesAlike) {
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = White});
    auto& parent = stage.Root().Add<Node>({.Rect = TopLeft(400, 400, 400, 400)});
    auto& box = parent.Add<Image>({.Rect = Fill(), .Colour = Black});
    Redraw();
    box.Scale = {1.5f, 1.5f};
    EXPECT_EQ(Redraw(), (std::vector<PixelBox>{{150, 150, 450, 450}}));
}

TEST_F(DrawingTest, SlicedPicturesKeepTheirCorners) {
    // A white picture with a red frame one pixel wide.
    std::vector<uint32_t> pixels(20 * 20, 0xFFFF0000);
    for (int y = 1; y < 19; y++) std::fill_n(&pixels[y * 20 + 1], 18, 0xFFFFFFFF);
    const auto picture = std::make_shared<Picture>(20, 20, pixels);
    stage.Root().Add<Image>({.Rect = TopLeft(0, 0, 200, 100), .Picture = picture, .Border = {4, 4, 4, 4}});
    const auto large = stage.Snapshot(1);
    const auto at = [&](int x, int y) { return large->Pixels()[y * large->Width() + x]; };
    for (const auto& [x, y] : {std::pair(0, 50), {199, 50}, {100, 0}, {100, 99}}) EXPECT_EQ(at(x, y), 0xFFFF0000);
    for (const auto& [x, y] : {std::pair(1, 50), {198, 50}, {100, 1}, {100, 98}}) EXPECT_EQ(at(x, y), 0xFFFFFFFF);
}

TEST_F(DrawingTest, WhatHasGrownBecomesSharpOnceItRests) {
    auto& label = stage.Root().Add<Label>({.Rect = Centred(400, 100), .Text = "Sit", .Style = {.Colour = White}});
    Redraw();
    label.Scale = {1.5f, 1.5f};
    EXPECT_FALSE(Redraw().empty());
    EXPECT_TRUE(renderer.IsRestless());
    EXPECT_FALSE(Redraw().empty());
    EXPECT_FALSE(renderer.IsRestless());
    EXPECT_TRUE(Redraw().empty());

    // An alert appears twice as large and shrinks. No copy is made for that first size.
    stage.Root().Add<Label>({.Rect = Centred(400, 100), .Text = "Stay", .Style = {.Colour = White}}).Scale = {2, 2};
    Redraw();
    EXPECT_TRUE(renderer.IsRestless());
}

// Tiny, as it is, over the edge of the stage and half faded, it looks like the same picture out of its PNG file.
TEST_F(DrawingTest, APictureOfTheInterfaceIsShownWithoutBeingUnpacked) {
    const PicturePtr packed = LoadPicture("images/dog/kv9_obituaryGrass");
    const std::string file = Resources::Read("images/dog/kv9_obituaryGrass.png").value();
    const PicturePtr plain = DecodePng(file.data(), file.size());
    const auto areAlike = [](uint32_t one, uint32_t other) {
        const auto differs = [&](int shift) {
            return std::abs(int(one >> shift & 255) - int(other >> shift & 255)) > 2;
        };
        return std::ranges::none_of(std::array{0, 8, 16}, differs);
    };
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = Rgb(0x804020)});
    for (const auto& [place, colour] : {std::pair(Centred(37, 113), White),
                                        {Centred(1242, 360), White},
                                        {TopLeft(-300, -100, 2001, 901), Colour{1, 0.5f, 1, 0.5f}}}) {
        auto& image = stage.Root().Add<Image>({.Rect = place, .Picture = packed, .Colour = colour});
        Redraw();
        const std::vector<uint32_t> shown = renderer.Pixels();
        image.Picture = plain;
        EXPECT_FALSE(Redraw().empty());
        EXPECT_TRUE(std::ranges::equal(shown, renderer.Pixels(), areAlike)) << place.Size.x;
        image.Destroy();
    }
    EXPECT_TRUE(packed->IsPacked());

    const std::string runs = Resources::Read("images/dog/kv9_obituaryGrass.runs").value();
    for (const size_t size : {size_t{3}, sizeof(RunsHead), runs.size() / 2})
        EXPECT_FALSE(DecodeRuns(runs.substr(0, size)));
}

TEST(Pictures, SurviveAFileAndRefuseRubbish) {
    const uint8_t rgba[] = {255, 0, 0, 255, 0, 200, 0, 100, 9, 9, 9, 0, 1, 2, 3, 255};
    const Picture picture(2, 2, rgba);
    const std::string path = SavedFiles::Folder() / "picture.png";
    ASSERT_TRUE(WritePng(picture, path));
    FILE* file = fopen(path.c_str(), "rb");
    std::string bytes(1000, 0);
    bytes.resize(fread(bytes.data(), 1, bytes.size(), file));
    fclose(file);
    const PicturePtr read = DecodePng(bytes.data(), bytes.size());
    ASSERT_TRUE(read);
    EXPECT_EQ(read->Pixels(), picture.Pixels());
    EXPECT_FLOAT_EQ(read->Alpha(1, 0), 100 / 255.0f);
    EXPECT_FALSE(DecodePng(bytes.data(), bytes.size() / 2));
    EXPECT_FALSE(DecodePng("no picture", 10));
    EXPECT_FALSE(LoadPicture("images/nobody/drew this"));
    EXPECT_FALSE(WritePng(picture, "/nowhere/at/all.png"));
    EXPECT_EQ(LoggedErrors("/nowhere/at/all.png"), 1);
}

}  // namespace
}  // namespace Tavrine::Engine
