/*
 * Draws one attribute as title, emoji, bar and percentage, with a tag that can slide over the bar.
 * Update sets the values, but the fill may take a while to reach them, so OnLateFrame places the
 * percentage each frame by the width the fill has then. SetBoostShown works apart from both and
 * only switches the tag and starts its way in.
 */
#include "ui/screens/UIStatsBar.h"

#include "emoji/EmojiPictures.h"
#include "engine/Transitions.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoBarGraph.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;
using UITheme::ColorForItem;

// Update recognises a low value by comparing the graph's colour with Red, so the two must stay
// exactly equal or the warning won't appear.
constexpr Tavrine::Colour Red = Rgb(0xAA2318), Grey = Rgb(0x888888);
constexpr float BarLeft = 393, BarWidth = 801, BoostHeight = 85, BoostWidth = 420;

UIStatsBar::UIStatsBar(Node& parent, Options options) : Node(parent, {.Rect = AcrossTop(options.Top, HEIGHT)}) {
    warning = &Add<Image>(
        {.Picture = UIImageHub::ImageForString("kv9_statWarning"), .Border = {60, 20, 20, 20}, .Solid = false});
    title = &Add<Label>({.Rect = TopLeft(0, 5, 281, 50),
                         .Style = {.Font = FontsEnum::Bold, .Size = 40, .Alignment = TextAlignmentEnum::right}});
    emoji = &Add<Image>({.Rect = TopLeft(307, 0, 60, 60), .Solid = false});
    bar = &Add<TuvoBarGraph>({.Rect = TopLeft(BarLeft, 0, BarWidth, HEIGHT),
                              .Background = ColorForItem(THEME_COLOR::STATS_BAR_BACKGROUND),
                              .Edge = Clear,
                              .Radius = 24});
    cap = &bar->Add<Image>(RoundBox({}, Black.WithAlpha(0.42f), 17));
    percentage = &bar->Add<Label>({.Style = {.Font = FontsEnum::Bold, .Size = 32}});

    // The tag is higher than the bar, 85 against 60, so the frame reaches 12.5 beyond it above and
    // below. The frame clips, which hides the tag while it lies to the left of the bar.
    const float outside = (BoostHeight - HEIGHT) / 2;
    Node& frame = Add<Node>({.Rect = TopLeft(BarLeft, -outside, BarWidth, BoostHeight), .Clips = true});
    boost = &frame.Add<TuvoButton>(
        {.Look = RoundBox(TopLeft(-BoostWidth, 0, BoostWidth, BoostHeight), UITheme::Paint("toy"), BoostHeight / 2),
         .OnClickMethod = std::move(options.BoostChosen),
         .PressedColour = Blend(UITheme::Paint("toy"), Black, 0.22f),  // like a row, it has no room around it
         .Radius = BoostHeight / 2});
    boost->Add<Label>({.Rect = Fill(),
                       .Text = "Boost!",
                       .Style = {.Font = FontsEnum::Bold, .Size = 44, .Colour = UITheme::Paint("deeper")}});
    boost->SetActive(false);
    FollowFrames();
}

void UIStatsBar::Update(const ScenarioBarGraph& data, const std::string& emojiName, bool isAlive) {
    // An empty title marks the first update, so this is read before the title is set. The first
    // value appears at once; later ones slide.
    const bool isFirst = title->Text.empty();
    attribute = data.boostAttribute;
    title->Text = data.title;
    bar->Bar = isAlive ? data.GraphColor() : Grey;
    isFirst ? bar->SetValue(data.value) : bar->SlideTo(data.value);
    // The fraction is cut off, not rounded: 69.9 reads 69%.
    percentage->Text = std::to_string(static_cast<int>(data.value)) + "%";

    const PicturePtr picture = EmojiHub::ImageForEmojiString(emojiName);
    emoji->Picture = isAlive ? picture : UIImageHub::Grayscale(picture);
    emoji->Shown = emoji->Picture != nullptr;

    // The title of a red bar stands on a plate with a warning sign.
    const bool isLow = data.GraphColor() == Red;
    // This goes by the data's colour, not the bar's, so a low value keeps its warning even when
    // the bar is grey for a dead hero.
    warning->SetActive(isLow);
    const float width = title->PreferredWidth();
    // The plate ends at 295, 14 past the title, and grows to the left. A title 150 wide gives a
    // plate from 67 to 295, with 64 in front of the words for the sign.
    warning->Rect = TopLeft(295 - 78 - width, 2, width + 78, 56);
    title->Style.Colour = isLow ? Red : ColorForItem(THEME_COLOR::STATS_BAR_TITLE_TEXT);
}

// The percentage stays at the end of the fill while that slides: inside as long as there is room for it.
void UIStatsBar::OnLateFrame() {
    constexpr float Inset = 7, Padding = 12;
    const float fill = bar->FillWidth(), text = percentage->PreferredWidth();
    // The text needs 38 units besides its own width. A text of 60 goes inside once the fill is
    // wider than 98: at 400 it ends at 381, on a cap that ends at 393. At a fill of 80 it stands
    // outside, from 91 on, without the cap.
    const bool isInside = fill > text + 2 * (Inset + Padding);
    cap->SetActive(isInside);
    cap->Rect = TopLeft(fill - Inset - text - 2 * Padding, Inset, text + 2 * Padding, HEIGHT - 2 * Inset);
    percentage->Rect = TopLeft(isInside ? fill - Inset - Padding - text : fill + 11, 0, text, HEIGHT);
    percentage->Style.Colour = isInside ? White : ColorForItem(THEME_COLOR::STATS_BAR_EXTERNAL_PERCENTAGE_TEXT);
}

// ---- Boosts

static Step ComeIn(Node& tag) {
    // The tag shoots on until all of it can be seen, then draws back by 42.5. That is its corner
    // radius, so the round left end is cut off and the tag seems to grow out of the bar's edge.
    constexpr Vec2 Hidden = {-BoostWidth, 0}, Shown = {-BoostHeight / 2, 0}, Overshot = {0, 0};
    co_await Slide(tag, Hidden, Overshot, 0.3375f);
    co_await Slide(tag, Overshot, Shown, 0.075f);
}

void UIStatsBar::SetBoostShown(bool shown) {
    // Keeps an offer that is already there from sliding in again.
    if (shown == boost->IsActive()) return;
    boost->SetActive(shown);
    if (shown) boost->Run(ComeIn(*boost));
}

}  // namespace Tavrine
