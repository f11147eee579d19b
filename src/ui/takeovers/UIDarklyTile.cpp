#include "ui/takeovers/UIDarklyTile.h"

#include "ui/kit/Shapes.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;

constexpr float TextLeft = 160, TextRight = 20;

static TextStyle ValueStyle(const Colour& colour) {
    return {.Font = FontsEnum::Bold, .Colour = colour, .Alignment = TextAlignmentEnum::left, .LineHeight = 1.12f};
}

ImageOptions TileLook(const Rectangle& rect, bool isChosen) {
    return {.Rect = rect,
            .Picture = ImageForString(isChosen ? "kv9_panelTileChosen" : "kv9_panelTile"),
            .Border = UIImageHub::ButtonBorder};
}

ImageOptions ChoiceLook(const Rectangle& rect) {
    return {.Rect = rect, .Picture = ImageForString("kv9_alertChoiceButton"), .Border = UIImageHub::ButtonBorder};
}

void WriteToFit(Label& label, const std::string& text, float size, float smallerSize) {
    label.Text = text;
    label.Style.Size = size;
    label.Style.SingleLine = false;
    if (MeasureText(text, label.Style).x <= label.Width()) return;
    label.Style.Size = smallerSize;
    label.Style.SingleLine = LayOutText(text, label.Style, label.Width())->Lines.size() > 2 ||
                             text.find(' ') == std::string::npos;  // which shrinks further
}

UIDarklyTile::UIDarklyTile(Node& parent, Options options)
    : TuvoButton(parent, {.Look = TileLook(options.Rect), .OnClickMethod = std::move(options.OnClickMethod)}) {
    disc = &Add<Image>(RoundBox(TopLeft(24, 28, 116, 116), Clear, 58));
    picture = &disc->Add<Image>();
    caption =
        &Add<Label>({.Text = options.Caption,
                     .Style = {.Size = 34, .Colour = UITheme::Paint("soft"), .Alignment = TextAlignmentEnum::left}});
    value = &Add<Label>({.Rect = AcrossTop(58, 100, TextLeft, TextRight), .Style = ValueStyle(UITheme::Paint("ink"))});
}

void UIDarklyTile::Show(const std::string& text, PicturePtr shown, float pictureSize,
                        const Tavrine::Colour& discColour) {
    disc->Colour = discColour;
    picture->Rect = Centred(pictureSize, pictureSize);
    picture->Shown = shown != nullptr;
    picture->Picture = std::move(shown);
    WriteToFit(*value, Escaped(text), 50, 38);
    const bool hasTwoLines = LayOutText(value->Text, value->Style, value->Width())->Lines.size() > 1;
    caption->Rect = AcrossTop(hasTwoLines ? 18 : 33, 40, TextLeft, TextRight);
}

UIDarklyIconButton::UIDarklyIconButton(Node& parent, Options options)
    : TuvoButton(parent, {.Look = ChoiceLook(options.Rect), .OnClickMethod = std::move(options.OnClickMethod)}) {
    Add<Image>({.Rect = TopLeft(34, 38, 96, 96), .Picture = ImageForString(options.Icon)});
    WriteToFit(Add<Label>({.Rect = Fill(TextLeft, 0, TextRight, 12), .Style = ValueStyle(White)}), options.Text, 50,
               46);
}

}  // namespace Tavrine
