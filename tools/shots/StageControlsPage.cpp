/*
 * Lays out one page of labelled rows that put the stage's own building blocks through their paces:
 * fields, a slider, buttons, running steps, scaling, size rules and the blurred picture behind a
 * dialogue. A small helper places each row below the last, so the order of the calls is the order
 * on the page. Timed steps are only started here and move on as the stage's time passes. The
 * blurred picture comes last because it is taken from the stage as it stands by then.
 */
#include "Gallery.h"

namespace Tavrine {
using namespace Engine;

namespace {

constexpr Colour Paper = Rgb(0xF8FAF5), Ink = Rgb(0x15323B), Choice = Rgb(0x17677A), Frame = Rgb(0x6F8B91);
constexpr Colour Track = Rgb(0xE1EAE6), Accent = Rgb(0xA03E08);
constexpr TextStyle Heading = {
    .Font = FontsEnum::Bold, .Size = 32, .Colour = Ink, .Alignment = TextAlignmentEnum::left};
constexpr TextStyle Typed = {.Size = 53, .Colour = Ink, .Alignment = TextAlignmentEnum::left, .SingleLine = true};

// The loop has no end, but each co_await hands control back until its slide is over. The step is
// run on the very node it moves. After one second it is two thirds through the time of its first
// slide.
Step MoveForEver(Node* node) {
    while (true) {
        co_await Slide(*node, {-300, 0}, {300, 0}, 1.5f, CurveType::Default, PRESSES::TAKEN);
        co_await Slide(*node, {300, 0}, {-300, 0}, 1.5f, CurveType::Default, PRESSES::TAKEN);
    }
}

void ShowControls(Stage& stage) {
    Node& page = stage.Root().Add<Image>({.Rect = Fill(), .Colour = Paper});
    float top = 0;
    // The heading starts 20 below the row's top and the content 70 below. The next row begins 90
    // further than the content is high: the first is 124 high, so its content ends at 194 and the
    // second row starts at 214.
    const auto row = [&](float height, const char* title) -> Node& {
        page.Add<Label>({.Rect = AcrossTop(top + 20, 40, 40, 40), .Text = title, .Style = Heading});
        Node& place = page.Add<Node>({.Rect = AcrossTop(top + 70, height, 40, 40)});
        top += height + 90;
        return place;
    };

    Node& fields = row(124, "Fields: empty; being typed into, with its text selected");
    const ImageOptions look = {.Colour = Track};
    TextFieldOptions empty = {.Look = look, .Style = Typed, .Placeholder = "Name", .PlaceholderStyle = Typed};
    empty.PlaceholderStyle.Colour = Frame;
    empty.Look.Rect = TopLeft(0, 0, 560, 124);
    fields.Add<TextField>(empty);
    // Copied only after the placeholder's colour is set, so both fields look alike but for text,
    // caret and side.
    TextFieldOptions full = empty;
    // A letter outside ASCII and some tags, to show what the field makes of each.
    full.Text = "Zoë <b>the</b> Cat";
    full.Caret = Accent;
    full.Look.Rect = TopRight(0, 0, 560, 124);
    stage.SetFocus(&fields.Add<TextField>(full));

    Node& sliders = row(80, "A slider at a third");
    sliders.Add<Slider>({.Rect = Fill(40, 0, 40),
                         .Maximum = 90,
                         .Value = 30,
                         .Line = {.Colour = Track},
                         .Filled = {.Colour = Choice},
                         .Thumb = {.Rect = Centred(40, 80), .Colour = Accent}});

    Node& buttons = row(161, "A button; held down; half there; with all below it");
    for (int i = 0; i < 3; i++) {
        // Each button is 370 wide and starts 390 after the last, which leaves a gap of 20.
        auto& button = buttons.Add<Button>({.Look = {.Rect = TopLeft(390 * i, 0, 370, 161), .Colour = Choice}});
        button.Add<Label>({.Rect = Fill(), .Text = "Bark", .Style = {.Colour = White}});
        // No release follows, so the button is still held down when the picture is taken.
        if (i == 1) stage.SendPointerDown(button);
        // Set on the button alone; the label has to fade along with its parent.
        if (i == 2) button.Opacity = 0.5f;
    }

    Node& slide = row(100, "A step that moves a box to and fro, one second after its start");
    Node& box = slide.Add<Image>({.Rect = Centred(100, 100), .Colour = Accent});
    box.Run(MoveForEver(&box));

    Node& grown = row(130, "Scaled by 1.5: letters are made anew, not stretched");
    grown.Add<Label>({.Rect = Centred(700, 100), .Text = "The towel has your name on it.", .Style = {.Size = 50}})
        .Scale = {1.5f, 1.5f};

    Node& tweens = row(100, "Halfway: two colours that fade, a bar that fills; a delayed call");
    auto& tinted = tweens.Add<Image>({.Rect = TopLeft(0, 0, 200, 100)});
    auto& written = tweens.Add<Label>({.Rect = TopLeft(220, 0, 240, 100), .Text = "Blushing"});
    // The name filled goes to the inner image, the bar, and not to the track around it.
    auto& filled = tweens.Add<Image>({.Rect = TopLeft(480, 30, 400, 40), .Colour = Track})
                       .Add<Image>({.Rect = Fill(), .Colour = Choice});
    auto& called = tweens.Add<Label>({.Rect = TopRight(0, 0, 240, 100), .Text = "Rex!"});
    // The three steps take two seconds each, so one second finds them halfway, and the call after
    // half a second has been made by then.
    page.Run(FadeColour(tinted, 2, Choice, Paper));
    page.Run(FadeColour(written, 2, Ink, Rgb(0xFF0000)));
    // The right anchor runs from 0 to 1 of the track: at one half, the bar covers 200 of its 400.
    page.Run(Tween(filled, 2, [&filled](float t) { filled.Rect.AnchorMax.x = t; }));
    called.CallAfter(0.5f, [&called] { called.Text = "Coming."; });

    Node& ruled = row(130, "A rule: the ground is as high as the text that wraps on it");
    // The height of 10 is only a start. The label wraps to the ground's width and fits its own
    // height to the text, and the rule then gives that height to the ground. Only the height is
    // ruled, so width and text do not chase each other.
    auto& ground = ruled.Add<Image>({.Rect = AcrossTop(0, 10, 0, 500), .Colour = Track});
    auto& follow = ground.Attach<ConstraintSize>();
    follow.ControlHeight = true;
    follow.AddDriver(ground.Add<Label>({.Rect = AcrossTop(0, 0),
                                        .Text = "The towel has your name on it, and so has the blame.",
                                        .Fit = {.Height = true}}));

    Node& behind = row(320, "What lies behind a dialogue: the stage itself, blurred and darkened");
    // A frame of no length brings the stage up to date without moving the steps on. It must come
    // before the snapshot, and after all the rows that the snapshot is to show.
    stage.Frame(0);
    behind.Add<Image>({.Rect = Centred(180, 320), .Picture = Blurred(*stage.Snapshot(0.5f), 8, 0.6f)});
}

const GalleryPage controls("stage-controls", ShowControls);

}  // namespace
}  // namespace Tavrine
