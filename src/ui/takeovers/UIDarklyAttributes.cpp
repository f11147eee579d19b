/*
 * Shows a row with a slider for each attribute, working on the screen's own copy of them. A row
 * refers straight to its element there: a moved slider is rounded into it, and Show then brings
 * the number, the line and the toy up to date. Save passes the whole copy on and leaves the
 * screen.
 */
#include "ui/takeovers/UIDarklyAttributes.h"

#include <cmath>

#include "emoji/EmojiPictures.h"
#include "emoji/MenuEmoji.h"
#include "engine/Label.h"
#include "engine/ScrollView.h"
#include "engine/Slider.h"
#include "engine/Stage.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoSlider.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UITheme.h"
#include "ui/takeovers/UIDarklyManager.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;
using UITheme::Paint;

namespace {

constexpr float RailLeft = 220, RailRight = 982, ThumbSize = 92;

// Tells its row when it has the keyboard, and moves by one for an arrow key.
class ToySlider final : public Slider {
public:
    using Slider::Slider;
    std::function<void(bool)> Focused;

    // Calls straight through, so Focused must be set before the slider can get the keyboard;
    // AddRail does so.
    void OnFocus(bool focused) override { Focused(focused); }
    bool OnKey(const KeyPress& key) override {
        if (key.Key != KEY::LEFT && key.Key != KEY::RIGHT) return Slider::OnKey(key);
        // Rounds before it steps, since a drag can leave a fraction: from 41.6 the right key goes
        // to 43.
        SetValue(std::round(Value()) + (key.Key == KEY::RIGHT ? 1 : -1));
        return true;
    }
};

// Keeps a reference to an attribute that belongs to the screen, so that list must not move its
// elements while the row lives.
class AttributeRow final : public Image {
public:
    struct Options {
        float Top = 0, Height = 0;
        GodModeAttribute* Attribute = nullptr;
    };
    AttributeRow(Node& parent, Options options)
        : Image(parent, {.Rect = AcrossTop(options.Top, options.Height), .Colour = Clear}),
          attribute(*options.Attribute) {
        const float middle = options.Height / 2, rail = middle + options.Height * 0.16f;
        TextStyle style = {.Font = FontsEnum::Bold, .Size = 46, .Colour = Paint("ink"), .SingleLine = true};
        Add<Image>(RoundBox(TopLeft(68, middle - 58, 116, 116), Paint("plate"), 58))
            .Add<Image>({.Rect = Centred(76, 76),
                         .Picture = EmojiHub::ImageForEmojiString(EmojiHub::EmojiForGodModeAttribute(attribute.Type))});
        style.Alignment = TextAlignmentEnum::left;
        Add<Label>({.Rect = TopLeft(RailLeft, rail - 64 - options.Height * 0.22f, 700, 56),
                    .Text = attribute.Name,
                    .Style = style});
        style.Alignment = TextAlignmentEnum::right;
        value = &Add<Label>({.Rect = TopRight(56, rail - 28, 190, 56), .Style = style});
        AddRail(rail);
        Show();
    }

    bool OnWheel(float units) override {
        // A full wheel step moves the value by 5.
        slider->SetValue(slider->Value() + 5 * units / WheelStep);
        return true;
    }

    void TakeFirstFocus() { slider->FocusedFirst = true; }

private:
    void AddRail(float y) {
        const float width = RailRight - RailLeft;
        Add<Image>(RoundBox(TopLeft(RailLeft, y - 10, width, 20), Paint("track"), 10));
        line = &Add<Node>({.Rect = TopLeft(RailLeft + 12, y - 30, 0, 60), .Clips = true});
        // The picture has its full width from the start; Show only widens the strip that clips it,
        // so the beads come into view instead of being stretched.
        line->Add<Image>({.Rect = TopLeft(0, 0, StageWidth, 60), .Picture = ImageForString("kv9_beadLine")});
        Add<Image>(RoundBox(TopLeft(RailLeft - 2, y - 14, 28, 28), Paint("rope"), 14));

        // Half a thumb is left free at both ends: the slider runs from 266 to 936, and the thumb's
        // edges reach 220 and 982.
        slider =
            &Add<ToySlider>({.Rect = TopLeft(RailLeft + ThumbSize / 2, y - ThumbSize / 2, width - ThumbSize, ThumbSize),
                             .Maximum = 100,
                             .Value = static_cast<float>(attribute.Value),
                             .Line = {.Colour = Clear},
                             .Filled = {.Colour = Clear},
                             .Thumb = RoundBox(Centred(ThumbSize, ThumbSize), Paint("rope"), ThumbSize / 2),
                             .Changed = [this](float moved) {
                                 // The slider keeps its fraction and the attribute gets the whole
                                 // number: at 42.4 the attribute is 42, while the line follows
                                 // 42.4.
                                 attribute.Value = static_cast<int>(std::nearbyint(moved));
                                 Show();
                             }});
        slider->Add<Image>({.Rect = Fill(-ThumbSize / 2, 0, -ThumbSize / 2), .Colour = Clear});  // the ends of the rail
        toy = &slider->Thumb().Add<Image>({.Rect = Centred(86, 86)});
        slider->Thumb().Add<ThumbRing>(slider);
        slider->Focused = [this](bool focused) { Colour = focused ? Paint("mine") : Clear; };
    }

    void Show() {
        value->Text = attribute.ValueString();
        // Ends the line under the middle of the thumb. At 50 it is 34 + 335 = 369 wide, and from
        // its start at 232 that reaches 601, where the thumb stands.
        line->Rect.Size.x = ThumbSize / 2 - 12 + slider->Width() * slider->Value() / 100;
        // Twelve pictures, gone through three times from 0 to 100: 50 gives 18 and so picture 6,
        // while 0 and 100 both give picture 0.
        toy->Picture = ImageForString("kv9_loading" + std::to_string(std::lround(attribute.Value * 0.36f) % 12));
    }

    GodModeAttribute& attribute;
    Label* value;
    Node* line;
    ToySlider* slider;
    Image* toy;
};

}  // namespace

UIDarklyAttributes::UIDarklyAttributes(Node& parent, Options given) : UIDarkly(parent), options(std::move(given)) {
    Add<Image>({.Rect = Fill(), .Colour = Paint("sky")});
    Add<Image>(RoundBox(Fill(0, 240, 0, -48), Paint("sheet"), 48));
    AddHeading(EmojiHub::EmojiForGodModeEditViews(), "Attributes", options.Details);

    constexpr float Top = 266, Bottom = 1866, Highest = 220;
    // Up to seven rows get the full 220; eight share the 1600 with 200 each.
    const float height = std::min(Highest, (Bottom - Top) / options.Attributes.size());
    for (size_t i = 0; i < options.Attributes.size(); i++) {
        auto& row = Add<AttributeRow>({Top + height * i, height, &options.Attributes[i]});
        if (i == 0) row.TakeFirstFocus();
    }
    AddSaveButton([this] {
        options.Saved(options.Attributes);
        darklyManager.GoBack();
    });
}

}  // namespace Tavrine
