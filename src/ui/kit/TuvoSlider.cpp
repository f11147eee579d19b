/*
 * Puts a title, a value text and an engine slider together into one control of fixed height. A
 * drag reaches the Changed callback, which first rewrites the value text from the slider and then
 * passes the value on through OnSlide. The slider itself holds the value, so the text is derived
 * from it and nothing else has to be kept in step.
 */
#include "ui/kit/TuvoSlider.h"

#include "engine/Stage.h"
#include "ui/kit/FieldParts.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

using namespace Engine;
using FieldParts::TitleHeight;

namespace {

constexpr float ThumbSize = 80, WholeHeight = 156;

}  // namespace

void ThumbRing::Draw(Brush& brush) {
    if (GetStage().Focus() == slider) DrawFocusRing(brush, brush.Area(), Width() / 2);
}

TuvoSlider::TuvoSlider(Node& parent, Options options)
    : Node(parent, {.Rect = options.Rect, .Layout = options.Layout, .Fit = {.Height = true}}),
      OnSlide(std::move(options.OnSlide)),
      stringFromValue(std::move(options.StringFromValue)) {
    title = &Add<TuvoText>({.Rect = AcrossTop(0, TitleHeight),
                            .Text = std::move(options.Title),
                            .Style = FieldParts::TitleStyle(),
                            .Emoji = std::move(options.TitleEmoji),
                            .EmojiSize = 40,
                            .EmojiSpacing = 16});
    valueText = &Add<Label>({.Rect = AcrossTop(0, TitleHeight),
                             .Style = {.Font = FontsEnum::Medium,
                                       .Size = 50,
                                       .Colour = UITheme::ColorForItem(THEME_COLOR::ALERT_BODY_TEXT),
                                       .Alignment = TextAlignmentEnum::right,
                                       .SingleLine = true}});
    // A hidden value text still exists and is still written, so WriteValue needs no check for it.
    valueText->SetActive(!options.HideValue);
    slider = &Add<Slider>({
        .Rect = AcrossBottom(0, ThumbSize, 20, 20),
        .Minimum = options.Minimum,
        .Maximum = options.Maximum,
        .Value = options.Value,
        .LineHeight = 20,
        .Line = RoundBox({}, Rgb(0x62676B, 0.5f), 10),
        .Filled = RoundBox({}, UITheme::Paint("choice"), 10),
        .Thumb = {.Rect = Centred(ThumbSize, ThumbSize), .Picture = UIImageHub::ImageForString("kv9_alertSliderThumb")},
        .Changed =
            [this](float value) {
                // The text comes first, so a handler in OnSlide already finds it up to date.
                WriteValue();
                if (OnSlide) OnSlide(value);
            },
    });
    slider->Thumb().Add<ThumbRing>(slider);
    WriteValue();
}

void TuvoSlider::WriteValue() {
    const float value = slider->Value();
    // Without a function of the caller's the value is rounded to a whole number, halves away from
    // zero: 2.5 reads "3".
    valueText->Text = stringFromValue ? stringFromValue(value) : std::to_string(std::lround(value));
}

void TuvoSlider::SetThumbHandleScale() {
    // The thumb grows as the surroundings shrink. At a total scale of 0.8 it gets 1.2 and appears
    // at 0.96 of its size; at 0.5 the limit holds it at 1.3.
    const float scale = std::clamp(2 - slider->TotalScale(), 0.7f, 1.3f);
    slider->Thumb().Scale = {scale, scale};
    // A thumb at scale 1.2 reaches 0.2 * 80 / 2 = 8 further on each side, and the title shifts by
    // as much. The position is set, not added to, so repeated calls don't pile up.
    title->Rect.Position.y = std::max(0.0f, scale - 1) * ThumbSize / 2;
}

float TuvoSlider::ContentHeight() const {
    return WholeHeight;
}

}  // namespace Tavrine
