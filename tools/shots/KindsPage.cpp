// Where the hero lives, and the colour schemes of cards.
#include "Gallery.h"
#include "ui/kit/ScenarioButton.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {
using namespace Engine;

namespace {

Colour Item(THEME_COLOR item) {
    return UITheme::ColorForItem(item);
}

TextStyle Line(FontsEnum font, float size, Colour colour, TextAlignmentEnum alignment = TextAlignmentEnum::left) {
    return {.Font = font, .Size = size, .Colour = colour, .Alignment = alignment};
}

Node& Scaled(Stage& stage, float left, float top, float width, float height, float scale) {
    Node& node = stage.Root().Add<Node>({.Rect = TopLeft(left, top, width, height)});
    node.Scale = {scale, scale};
    return node;
}

void AddTitle(Stage& stage, float top, std::string title) {
    stage.Root().Add<Label>({.Rect = TopLeft(40, top, 1100, 25),
                             .Text = std::move(title),
                             .Style = Line(FontsEnum::Heavy, 21, UITheme::Paint("accent"))});
}

struct CardLook {
    THEME_IMAGE Ground, Collar;
    const char *Who, *Name, *Title, *Text;
};

void AddCard(Stage& stage, float left, float top, const CardLook& look) {
    const bool death = look.Collar == THEME_IMAGE::ALERT_FOCUS_BAR_DEATH;
    const Colour ink = Item(THEME_COLOR::ALERT_BODY_TEXT);
    const TextStyle body = {.Font = FontsEnum::Medium, .Size = 50, .Colour = ink, .LineHeight = 1.26f};
    const float textHeight = MeasureText(look.Text, body, 942).y;
    Node& card = Scaled(stage, left, top, 1110, 859 + textHeight, 0.5f);
    card.Add<Image>(SoftShadow(SHADOW::FLOAT, 56));
    card.Add<Image>(
        {.Rect = Fill(0, 0, 0, -16), .Picture = UITheme::ImageForItem(look.Ground), .Border = UIImageHub::CardBorder});
    card.Add<Image>({.Rect = AcrossTop(46, death ? 150 : 108, -8, -8), .Picture = UITheme::ImageForItem(look.Collar)});
    card.Add<Image>(RoundBox(TopLeft(68, 28, 196, 196), Item(THEME_COLOR::ALERT_CELL_ROW), 98));
    card.Add<Image>(RoundBox(TopLeft(78, 38, 176, 176), UITheme::Paint("plate"), 88));
    card.Add<Label>({.Rect = TopLeft(296, death ? 56 : 64, 700, 72),
                     .Text = look.Who,
                     .Style = Line(FontsEnum::Bold, 60, death ? Rgb(0xFFF100) : White)});
    card.Add<Label>({.Rect = TopLeft(296, death ? 124 : 168, 700, 62),
                     .Text = look.Name,
                     .Style = Line(FontsEnum::Demi, 50, death ? White : ink)});
    card.Add<Label>(
        {.Rect = AcrossTop(324, 84),
         .Text = look.Title,
         .Style = Line(FontsEnum::Bold, 70, Item(THEME_COLOR::ALERT_TITLE_TEXT), TextAlignmentEnum::center)});
    card.Add<Label>({.Rect = AcrossTop(493, textHeight, 84, 84), .Text = look.Text, .Style = body});
    card.Add<ScenarioButton>({.Rect = AcrossBottom(120, 161, 84, 84), .Title = "OK", .ForceGreen = true});
}

void ShowKinds(Stage& stage) {
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = Item(THEME_COLOR::MAIN_SCREEN_BACKGROUND)});
    AddTitle(stage, 44, "The four homes");
    int place = 0;
    for (const char* home : {"kv9_heroBarHousehold", "kv9_heroBarStreet", "kv9_heroBarPrison", "kv9_heroBarPetStore"}) {
        Node& bar = Scaled(stage, 40 + 589.7f * (place % 2), 81.2f + 115.9f * (place / 2), 1242, 216, 0.46f);
        bar.Clips = true;
        bar.ClipRadius = 48;
        bar.Add<Image>({.Rect = Fill(), .Colour = Item(THEME_COLOR::HERO_BAR_BACKGROUND)});
        bar.Add<Image>({.Rect = AcrossTop(0, 280), .Picture = UIImageHub::ImageForString(home)});
        place++;
    }

    AddTitle(stage, 338, "Cards: ordinary, death, paranormal, disease, shelter");
    using enum THEME_IMAGE;
    AddCard(stage, 44, 396,
            {ALERT_BACKGROUND, ALERT_FOCUS_BAR, "Owner", "Maeve Okafor", "Bath Time",
             "There is a towel with your name on it."});
    AddCard(stage, 643, 380,
            {ALERT_BACKGROUND_DEATH, ALERT_FOCUS_BAR_DEATH, "Pet", "Admiral", "Death",
             "Admiral the goldfish has died. The castle is for rent."});
    AddCard(stage, 44, 908,
            {ALERT_BACKGROUND_PARANORMAL, ALERT_FOCUS_BAR_PARANORMAL, "Ghost", "The Old Tenant", "A Cold Spot",
             "Something is sitting in your chair. It was here first."});
    AddCard(stage, 643, 924,
            {ALERT_BACKGROUND_DISEASE, ALERT_FOCUS_BAR_DISEASE, "Vet", "Dr. Pemberton", "Worms",
             "You have worms. They speak highly of you."});
    AddCard(stage, 44, 1435,
            {ALERT_BACKGROUND_PRISON, ALERT_FOCUS_BAR_PRISON, "Employee", "Mr. Hollis", "Dinner",
             "It is the brown one again."});
}
const GalleryPage kinds("kit-kinds", ShowKinds, GalleryPage::ALL);

}  // namespace
}  // namespace Tavrine
