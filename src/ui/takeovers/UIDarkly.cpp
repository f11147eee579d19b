/*
 * Gives the takeover screens their common parts: the way to their manager, a heading, the life
 * line and the large button at the foot. A screen finds its manager once, when it is built.
 * AddHeading must come before ShowDetails, which writes into the label made there and can be
 * called again with new details.
 */
#include "ui/takeovers/UIDarkly.h"

#include "core/text/English.h"
#include "emoji/EmojiPictures.h"
#include "ui/kit/TuvoText.h"
#include "ui/kit/UIImageHub.h"
#include "ui/takeovers/UIDarklyButton.h"
#include "ui/takeovers/UIDarklyManager.h"

namespace Tavrine {

using namespace Engine;

// Climbs from the parent until a node is a manager. A screen must therefore be built somewhere
// below one, for the climb ends only there.
static UIDarklyManager& ManagerAbove(Node& node) {
    auto* manager = dynamic_cast<UIDarklyManager*>(&node);
    return manager ? *manager : ManagerAbove(*node.Parent());
}

UIDarkly::UIDarkly(Node& parent) : Node(parent, {.Rect = Fill(), .Clips = true}), darklyManager(ManagerAbove(parent)) {}

void UIDarkly::GoBack() {
    darklyManager.GoBack();
}

void UIDarkly::AddHeading(const std::string& emoji, const std::string& title, const std::string& details) {
    const Colour ink = UITheme::Paint("ink");
    Add<TuvoText>({.Rect = AcrossTop(44, 84, 150, 150),
                   .Text = title,
                   .Style = {.Font = FontsEnum::Heavy, .Size = 70, .Colour = ink, .SingleLine = true},
                   .Emoji = EmojiHub::ImageForEmojiString(emoji),
                   .EmojiSize = 72,
                   .EmojiSpacing = 20});
    detailsLabel = &Add<Label>({.Style = {.Colour = ink}});
    ShowDetails(details);
}

void UIDarkly::ShowDetails(const std::string& details) {
    Label& line = *detailsLabel;
    line.Text = Escaped(GameReference::CleanUpDuplicatePunctuationInString(details));
    // Place and size are set back to the large ones first, so that short details after long ones
    // grow again. What is too wide at 44 gets 36 and sits 12 lower.
    line.Rect = AcrossTop(122, 88, 66, 66);
    line.Style.Size = 44;
    if (MeasureText(line.Text, line.Style).x <= line.Width()) return;
    line.Rect = AcrossTop(134, 88, 66, 66);
    line.Style.Size = 36;
}

void UIDarkly::AddLine(float x, float top, float bottom) {
    constexpr float Piece = 1170;
    Node& line = Add<Node>({.Rect = TopLeft(x - 7, top, 14, bottom - top), .Clips = true});
    // Two pieces end to end reach 2340, and the strip cuts off the rest: a line from 240 to 1866
    // is 1626 long, so it shows all of the first and 456 of the second.
    for (const float from : {0.0f, Piece})
        line.Add<Image>(
            {.Rect = AcrossTop(from, Piece), .Picture = UIImageHub::ImageForString("kv9_logLine"), .Solid = false});
}

UIDarklyButton& UIDarkly::AddMainButton(const std::string& text, std::function<void()> pressed) {
    return Add<UIDarklyButton>({.Top = MAIN_BUTTON_TOP,
                                .Type = UIDARKLY_BUTTON_TYPE::Large,
                                .Text = text,
                                .OnClickMethod = std::move(pressed)});
}

UIDarklyButton& UIDarkly::AddSaveButton(std::function<void()> pressed) {
    UIDarklyButton& button = AddMainButton("Save", std::move(pressed));
    button.FirstLine->Style.Colour = Rgb(0xFFF100);
    return button;
}

}  // namespace Tavrine
