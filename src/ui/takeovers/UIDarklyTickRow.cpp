#include "ui/takeovers/UIDarklyTickRow.h"

#include "engine/Label.h"
#include "ui/kit/UIImageHub.h"
#include "ui/takeovers/UIDarklyTile.h"

namespace Tavrine {

using namespace Engine;
using UITheme::Paint;

UIDarklyTickRow::UIDarklyTickRow(Node& parent, Options options)
    : TuvoButton(parent, {.Look = {.Rect = AcrossTop(options.Top, options.Height)},
                          .OnClickMethod = std::move(options.OnClickMethod),
                          .Sound = SOUND::TABLE_CELL_BUTTON,
                          .PressedColour = Paint("tint")}) {
    const TextStyle style = {.Colour = Paint("ink"), .Alignment = TextAlignmentEnum::left};
    WriteToFit(Add<Label>({.Rect = Fill(236, 0, 170), .Style = style}), options.Text, 56, 46);
    Add<Image>({.Rect = AcrossBottom(0, 3, 236), .Colour = Paint("line"), .Solid = false});
    checkBox = &Add<Image>({.Rect = TopRight(66, (options.Height - 84) / 2, 84, 84), .Solid = false});
    SetTicked(false);
}

void UIDarklyTickRow::SetTicked(bool isTicked) {
    Colour = Paint(isTicked ? "mine" : "sheet");
    checkBox->Picture = UIImageHub::ImageForString(isTicked ? "kv9_darkCheckboxChecked" : "kv9_darkCheckboxUnchecked");
}

}  // namespace Tavrine
