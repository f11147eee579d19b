// The pictures of homes, cards and toolbars, put together as the screens put them together.
#include "Gallery.h"
#include "core/GameManager.h"
#include "ui/kit/ScenarioButton.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {
using namespace Engine;

namespace {

using UIImageHub::ImageForString;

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

void AddHome(Stage& stage, int place, const char* picture, const std::string& status) {
    Node& bar = Scaled(stage, 40 + 589.7f * (place % 2), 81.2f + 115.9f * (place / 2), 1242, 216, 0.46f);
    bar.Clips = true;
    bar.ClipRadius = 48;
    bar.Add<Image>({.Rect = Fill(), .Colour = Item(THEME_COLOR::HERO_BAR_BACKGROUND)});
    auto& home = bar.Add<Image>({.Rect = AcrossTop(0, 280), .Picture = ImageForString(picture)});
    home.Opacity = status.size() > 27 ? 0.35f : 1;
    bar.Add<Image>(RoundBox(TopLeft(57, 19, 158, 158), UITheme::Paint("plate"), 79));
    if (std::string_view(picture) == "kv9_heroBarPrison") {
        bar.Add<Image>({.Rect = TopLeft(57, 19, 158, 158), .Picture = ImageForString("kv9_heroBarCage")});
    }
    bar.Add<Image>({.Rect = TopLeft(31, 1, 210, 232), .Picture = ImageForString("kv9_heroBarCollar")});

    const Colour ink = Item(THEME_COLOR::HERO_BAR_TEXT);
    const std::string name = GameManager::Game == GAME::MIVESSA ? "Marzipan" : "Dumpling";
    const TextStyle nameStyle = Line(FontsEnum::Heavy, 66, ink);
    bar.Add<Label>({.Rect = TopLeft(262, 14, 700, 72), .Text = name, .Style = nameStyle});
    bar.Add<Image>({.Rect = TopLeft(272 + MeasureText(name, nameStyle).x, 30, 40, 40),
                    .Picture = ImageForString("genderFixedMale"),
                    .Colour = Item(THEME_COLOR::LOG_AGE_TEXT)});
    bar.Add<Label>({.Rect = TopLeft(318, 86, 900, 50), .Text = status, .Style = Line(FontsEnum::Medium, 38, ink)});
    bar.Add<Label>({.Rect = TopLeft(318, 136, 900, 50),
                    .Text = "Worth <font=\"heavy\">£240</font>",
                    .Style = Line(FontsEnum::Medium, 38, ink)});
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

void AddToolbar(Stage& stage, int place, const char* toy, bool wayBack, const std::vector<const char*>& tools) {
    Node& bar = Scaled(stage, 40 + 390.6f * place, 1963, 1242, 360, 0.3f);
    bar.Add<Image>({.Rect = AcrossTop(108, 252), .Colour = Item(THEME_COLOR::LIST_HEADER_TOOLBAR_COMBO_BACKGROUND)});
    bar.Add<Image>(
        {.Rect = AcrossTop(108, 252), .Picture = UITheme::ImageForItem(THEME_IMAGE::TOOLBAR_BUTTON_BACKGROUND)});
    for (size_t i = 0; i < tools.size(); i++) {
        const float left = 230.5f * i + (i < 2 ? 0 : 320);
        bar.Add<Image>({.Rect = TopLeft(left, 134, 230, 200), .Picture = ImageForString(tools[i])});
    }
    bar.Add<Image>({.Rect = TopLeft(471, 8, 300, 300), .Picture = ImageForString(toy)});
    if (wayBack)
        bar.Add<Image>(
            {.Rect = TopLeft(683, 218, 104, 104), .Picture = ImageForString("kv9_toolbarAgeTimeMachineButtonEnabled")});
}

void ShowKinds(Stage& stage) {
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = Item(THEME_COLOR::MAIN_SCREEN_BACKGROUND)});
    AddTitle(stage, 44, "The four homes in the hero bar");
    AddHome(stage, 0, "kv9_heroBarHousehold", "The Okafor Family Pet");
    AddHome(stage, 1, "kv9_heroBarStreet", "Stray on Lantern Street");
    AddHome(stage, 2, "kv9_heroBarPrison", "Imprisoned at Second Chances");
    AddHome(stage, 3, "kv9_heroBarPetStore", "For Sale at The Reluctant Parrot for £240");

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

    AddTitle(stage, 1926, "The toolbar: a life without and with the way back, after death");
    const std::vector<const char*> tools = {"HOUSEHOLD", "SCENT_DB", "HIERARCHY", "ACTIVITES"};
    AddToolbar(stage, 0, "kv9_toolbarAgeButton", false, tools);
    AddToolbar(stage, 1, "kv9_toolbarAgePartialButton", true, tools);
    AddToolbar(stage, 2, "kv9_toolbarNewLifeButton", false, {"kv9_toolbarDeathButton"});
}
const GalleryPage kinds("kinds", ShowKinds, GalleryPage::ALL);

}  // namespace
}  // namespace Tavrine
