/*
 * Builds one row of a list out of labels and pictures, in one of four forms: heading, notice,
 * button or ordinary row. SetupListItem can be called again on the same object: it throws the old
 * children away, sets colours, sound and availability, and then lets one of the Show methods fill
 * the row, which depend on those settings. An ordinary row is laid out from the right, since the
 * sign at its end decides how much room the text has. Its picture stays hidden until LoadPicture
 * is called.
 */
#include "ui/screens/UIListItem.h"

#include "core/GameManager.h"
#include "emoji/EmojiPictures.h"
#include "engine/Label.h"
#include "engine/Stage.h"
#include "lists/List.h"
#include "lists/ListActions.h"
#include "services/Publisher.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TextButton.h"
#include "ui/kit/TuvoBarGraph.h"
#include "ui/kit/TuvoText.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;
using UITheme::ColorForItem;

constexpr float HEIGHT_NORMAL = 224, HEIGHT_SEPARATOR = 69;
constexpr float TextLeft = 196, Gap = 14;
constexpr float EndMiddle = 76;  // of the sign at the right, from the edge

namespace {

bool IsNotice(const ListItem& item) {
    return item.Title == ListItem::RIGHTS_NOTICE && item.SelectionAction <= 0;  // else a stranger's puppy has that name
}

// A row that is not available gets its picture in grey.
PicturePtr PictureOf(const std::string& name, bool isAvailable) {
    const PicturePtr picture = EmojiHub::ImageForEmojiString(name);
    return isAvailable ? picture : UIImageHub::Grayscale(picture);
}

TextStyle RowStyle(FontsEnum font, float size, const Colour& colour) {
    return {.Font = font, .Size = size, .Colour = colour, .Alignment = TextAlignmentEnum::left, .SingleLine = true};
}

}  // namespace

// Needs only the item, so the height is known without a row being built.
float UIListItem::HeightOf(const ListItem& item) {
    return item.SeparatorItem ? HEIGHT_SEPARATOR : HEIGHT_NORMAL;
}

bool UIListItem::CanBePressed(const ListItem& item) {
    // Two different reasons. A disabled item is also shown as unavailable, while one that is DONE
    // keeps its full colours and merely cannot be pressed.
    return !item.WillBeDisabled() && item.SelectionAction != static_cast<int>(LIST_ITEM_SELECTION_ACTION::DONE);
}

// The first match wins: a separator stays one whatever else is set, and Highlight counts only for
// ordinary rows.
static THEME_COLOR GroundOf(const ListItem& item) {
    if (item.SeparatorItem) return THEME_COLOR::LIST_SEPARATOR_BACKGROUND;
    if (IsNotice(item)) return THEME_COLOR::LIST_COPYRIGHT_BACKGROUND;
    if (item.ButtonStyling) return THEME_COLOR::LIST_BUTTON_CELL_BACKGROUND;
    return item.Highlight ? THEME_COLOR::LIST_CELL_HIGHLIGHTED_BACKGROUND : THEME_COLOR::LIST_STANDARD_CELL_BACKGROUND;
}

UIListItem::UIListItem(Node& parent, Options options) : TuvoButton(parent) {
    SetupListItem(options);
}

void UIListItem::SetupListItem(const Options& options) {
    const ListItem& item = *options.Item;
    // Asked before the children are destroyed, as the end button is one of them.
    const bool hadFocusAtEnd = endButton && GetStage().Focus() == endButton;
    DestroyChildren();
    // These pointed to children that are gone now. Draw and LoadPicture go by them and by the
    // name, and not every form of row sets them again.
    picture = nullptr;
    endButton = nullptr;
    missingPicture.clear();
    Rect = AcrossTop(options.Top, HeightOf(item));
    Colour = ColorForItem(GroundOf(item));
    PressedColour = ColorForItem(THEME_COLOR::LIST_CELL_SELECTED_BACKGROUND);
    OnClickMethod = options.Chosen;
    Sound = item.SelectionList ? SOUND::SUBLIST : SOUND::TABLE_CELL_BUTTON;
    isAvailable = !item.WillBeDisabled();
    // Has to precede the Show methods, because ShowButton and ShowEnd ask IsDisabled().
    SetDisabled(!CanBePressed(item));
    if (item.SeparatorItem) {
        ShowHeading(item);
    } else if (IsNotice(item)) {
        ShowNotice();
    } else if (item.ButtonStyling) {
        ShowButton(item);
    } else {
        ShowRow(options);
    }
    // The new row may have no end button; the keyboard then falls back to the row itself.
    if (hadFocusAtEnd) GetStage().SetFocus(endButton ? endButton : this);
}

void UIListItem::ShowHeading(const ListItem& item) {
    const TextStyle style = {
        .Font = FontsEnum::Bold, .Size = 39, .Colour = ColorForItem(THEME_COLOR::LIST_SEPARATOR_TEXT)};
    Add<Label>({.Rect = Fill(0, 0, 0, 3), .Text = Escaped(item.Title), .Style = style});
    // Half the text, a gap of 24 and half an ornament of 96. For a text 200 wide the ornament's
    // middle is 100 + 24 + 48 = 172 from the centre, so it begins at 124.
    const float beside = MeasureText(Escaped(item.Title), style).x / 2 + 24 + 48;
    for (const float side : {-1, 1}) {
        auto& ornament = Add<Image>({.Rect = Centred(96, 44, side * beside),
                                     .Picture = UITheme::ImageForItem(THEME_IMAGE::LIST_OBITUARY_BANNER_ICON_LEFT),
                                     .Solid = false});
        ornament.Opacity = 0.55f;
        // There is one picture for both sides: on the left it is drawn as it is, on the right
        // mirrored.
        ornament.Scale.x = -side;
    }
}

void UIListItem::ShowNotice() {
    TextStyle style = {.Size = 34, .Colour = ColorForItem(THEME_COLOR::LIST_COPYRIGHT_TEXT), .LineHeight = 1.4f};
    // With no policy to link to, nothing is kept free and the text has the whole row.
    const float linkHeight = Publisher::HasPrivacyPolicy() ? 72 : 0;
    Add<Label>({.Rect = Fill(0, 0, 0, linkHeight),
                .Text = "Made by " + Escaped(Publisher::Name()) + " with both paws\nVersion " + GameManager::Version,
                .Style = style});
    if (!Publisher::HasPrivacyPolicy()) return;
    style.Underlined = true;
    Add<TextButton>({.Rect = Centred(320, linkHeight, 0, 54),
                     .Text = "Privacy Policy",
                     .Style = style,
                     .OnClickMethod = Publisher::OfferPrivacyPolicy});
}

void UIListItem::ShowButton(const ListItem& item) {
    if (IsDisabled()) Colour = ColorForItem(THEME_COLOR::LIST_CELL_SELECTED_BACKGROUND);
    // Derived from the ground, so it must follow the line that may change that for a disabled
    // button.
    PressedColour = Blend(Colour, Black, 0.22f);
    Add<TuvoText>({.Rect = Fill(60, 0, 60),
                   .Text = Escaped(item.Title),
                   .Style = {.Font = FontsEnum::Bold,
                             .Size = 56,
                             .Colour = IsDisabled() ? ColorForItem(THEME_COLOR::LIST_DISABLED_CELL_TEXT) : White,
                             .SingleLine = true},
                   .Emoji = PictureOf(item.EmojiString, isAvailable),
                   .EmojiSize = 104,
                   .EmojiSpacing = 40});
}

// What stands at the right end; returns the room that it takes.
float UIListItem::ShowEnd(const Options& options) {
    const ListItem& item = *options.Item;
    PicturePtr sign = UIImageHub::ImageForString(item.RightHandImage);
    // An unavailable row shows nothing here. One that is DONE has a sign only if the item names a
    // picture that exists, since the arrow and the ellipsis below would promise that a press does
    // something.
    if (!isAvailable || (!sign && IsDisabled())) return 0;
    if (!sign) {
        // A scenario takes precedence over a list, just as it does in UIListManager::Choose, so
        // such a row gets the ellipsis.
        const bool opensList = item.SelectionList && !item.SelectionScenario;
        sign = UITheme::ImageForItem(opensList ? THEME_IMAGE::LIST_ARROW : THEME_IMAGE::LIST_ELLIPSIS);
    }
    const float width = sign->Width(), height = sign->Height();
    // With an action of its own the sign sits in a button 112 wide, much easier to hit than the
    // sign. Both ways its middle is 76 from the edge.
    if (options.RightHandChosen) {
        endButton =
            &Add<TuvoButton>({.Look = {.Rect = TopRight(EndMiddle - 56, 32, 112, HEIGHT_NORMAL - 64), .Colour = Clear},
                              .OnClickMethod = options.RightHandChosen,
                              .Radius = 24});
        endButton->Add<Image>({.Rect = Centred(width, height), .Picture = sign, .Solid = false});
    } else {
        Add<Image>({.Rect = TopRight(EndMiddle - width / 2, (HEIGHT_NORMAL - height) / 2, width, height),
                    .Picture = sign,
                    .Solid = false});
    }
    // A sign 40 wide takes 76 + 20 = 96.
    return EndMiddle + width / 2;
}

void UIListItem::ShowRow(const Options& options) {
    const ListItem& item = *options.Item;
    const Tavrine::Colour ink =
        ColorForItem(isAvailable ? THEME_COLOR::LIST_CELL_TEXT : THEME_COLOR::LIST_DISABLED_CELL_TEXT);
    // In a row 1000 wide with 96 taken at the end, 1000 - 196 - 96 - 14 = 694 is left for the
    // text.
    const float room = Width() - TextLeft - ShowEnd(options) - Gap;
    ShowPicture(item);
    ShowTitle(item, ink, room);
    ShowSecondLine(item, ink, room);
    Add<Image>({.Rect = AcrossBottom(0, 3, TextLeft),
                .Colour = ColorForItem(THEME_COLOR::LIST_CELL_DIVIDER_LINE),
                .Solid = false});
}

// The disc behind the picture has the colour of a pressed row by day, so it turns light while the row is held.
void UIListItem::Draw(Brush& brush) {
    TuvoButton::Draw(brush);
    // Set by ShowPicture even before the picture is loaded, so the disc is there from the start,
    // and rows without a picture have none.
    if (!picture) return;
    const bool wouldVanish = LooksPressed() && PressedColour == UITheme::Paint("plate");
    // In a row 224 high this is 224 - 182 = 42, the same square that the prison bars cover.
    brush.Draw(RoundShape(70).Picture, {25, Height() - 182, 140, 140}, UITheme::Paint(wouldVanish ? "sheet" : "plate"),
               RoundShape(70).Border);
}

void UIListItem::ShowPicture(const ListItem& item) {
    if (item.EmojiString.empty()) return;
    picture = &Add<Image>({.Rect = TopLeft(37, 54, 116, 116), .Solid = false});
    // Hidden while it has nothing to show; LoadPicture reveals it.
    picture->Shown = false;
    if (item.ListItemTag == LIST_ITEM_TAG::LIVE) picture->Opacity = 0.5f;  // its medal isn't won yet
    missingPicture = item.EmojiString;
    if (!item.PrisonBarsOnEmoji) return;
    Add<Image>(
        {.Rect = TopLeft(25, 42, 140, 140), .Picture = UIImageHub::ImageForString("kv9_heroBarCage"), .Solid = false});
}

void UIListItem::LoadPicture() {
    if (missingPicture.empty()) return;
    // Taking the name away makes a second call do nothing. If no picture is found for it, the row
    // goes on without one.
    picture->Picture = PictureOf(std::exchange(missingPicture, ""), isAvailable);
    picture->Shown = picture->Picture != nullptr;
}

// With the signs behind it: male or female, in heat, earned, live.
void UIListItem::ShowTitle(const ListItem& item, const Tavrine::Colour& ink, float room) {
    struct Sign {
        PicturePtr Picture;
        Tavrine::Colour Colour = White;
    };
    std::vector<Sign> signs = {{UIImageHub::ImageForString(UIImageHub::StringForGender(item.GenderTag)),
                                ColorForItem(THEME_COLOR::LOG_AGE_TEXT)}};
    if (item.ListItemTag == LIST_ITEM_TAG::HEAT)
        signs.push_back({UIImageHub::ImageForString(UIImageHub::StringForInHeat())});
    if (item.ListItemTag == LIST_ITEM_TAG::TICK) signs.push_back({UIImageHub::ImageForString("kv9_tableTick")});
    if (item.ListItemTag == LIST_ITEM_TAG::LIVE) signs.push_back({UIImageHub::ImageForString("kv9_tableLive")});
    // An item may have no picture for its gender, and an empty sign must not take up room.
    std::erase_if(signs, [](const Sign& sign) { return !sign.Picture; });
    // The signs get their room first and the title is cut to the rest, so a long name cannot push
    // them out. With 694 and one sign of 40, the title may have 640.
    for (const Sign& sign : signs) room -= Gap + sign.Picture->Width();

    // Alone, the title stands about the middle of the row. With something below it, it moves up to
    // end at 50 + 66 = 116, where the second line begins.
    const float top = item.SecondLine.empty() && item.BarGraphTitle.empty() ? 78 : 50;
    // Title and subtitle are escaped one by one, as the font tag between them has to remain a tag.
    const std::string bracket = item.Subtitle.empty() ? "" : " <font=\"regular\">(" + Escaped(item.Subtitle) + ")";
    auto& title = Add<Label>({.Rect = TopLeft(TextLeft, top, 0, 66),
                              .Text = Escaped(item.Title) + bracket,
                              .Style = RowStyle(FontsEnum::Bold, 56, ink)});
    // Made with no width, then measured. A title of 300 puts the sign at 196 + 300 + 14 = 510,
    // right behind it; one of 900 is cut to 640, and the sign ends at 890, where the room does.
    title.Rect.Size.x = std::min(title.PreferredWidth(), room);
    float left = TextLeft + title.Rect.Size.x + Gap;
    for (const Sign& sign : signs) {
        const float width = sign.Picture->Width(), height = sign.Picture->Height();
        // Half of the title's height of 66, so that signs of different heights share its middle.
        Add<Image>({.Rect = TopLeft(left, top + 33 - height / 2, width, height),
                    .Picture = sign.Picture,
                    .Colour = sign.Colour,
                    .Solid = false});
        left += width + Gap;
    }
}

// Words, or a small bar with its name.
void UIListItem::ShowSecondLine(const ListItem& item, const Tavrine::Colour& ink, float room) {
    auto& line = Add<Label>({.Rect = TopLeft(TextLeft, 116, room, 56),
                             .Text = Escaped(item.BarGraphTitle.empty() ? item.SecondLine : item.BarGraphTitle),
                             .Style = RowStyle(FontsEnum::Regular, 42, ink)});
    if (item.BarGraphTitle.empty()) return;
    // After a name 150 wide the peg stands at 196 + 150 + 20 = 366 and the bar begins at 371. The
    // peg is 8 wide and thus overlaps the bar's flat start by 3.
    const float peg = TextLeft + line.PreferredWidth() + 20;
    Add<TuvoBarGraph>(
        {.Rect = TopLeft(peg + 5, 130, 405, 27),
         .Value = item.BarGraphValue,
         .Bar = GameReference::GetUIBarGraphColorForValueAndColorScheme(item.BarGraphValue, item.BarGraphColorScheme),
         .Radius = 10,
         .FlatStart = true});
    Add<Image>(RoundBox(TopLeft(peg, 123, 8, 41), ink, 4)).Solid = false;
}

}  // namespace Tavrine
