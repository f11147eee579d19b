// Every control in every state.
#include <cmath>

#include "Gallery.h"
#include "core/GameManager.h"
#include "lists/List.h"
#include "ui/kit/LoadingIndicator.h"
#include "ui/kit/ScenarioButton.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TextButton.h"
#include "ui/kit/TuvoBarGraph.h"
#include "ui/kit/TuvoDropDown.h"
#include "ui/kit/TuvoInputField.h"
#include "ui/kit/TuvoSlider.h"
#include "ui/kit/TuvoTable.h"
#include "ui/kit/UIAlertView.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UILightning.h"
#include "ui/screens/UIListItem.h"
#include "ui/screens/UIStatsBar.h"

namespace Tavrine {
using namespace Engine;

namespace {

// Measured inside a section, which is shown at half size, so a column takes up 560 on the page.
constexpr float ColumnWidth = 1120;

bool IsCat() {
    return GameManager::Game == GAME::MIVESSA;
}

Colour Item(THEME_COLOR item) {
    return UITheme::ColorForItem(item);
}

// The default colour is looked up anew at each call, so it follows the theme that is set at that
// moment.
TextStyle Style(FontsEnum font, float size, Colour colour = Item(THEME_COLOR::LIST_CELL_TEXT),
                TextAlignmentEnum alignment = TextAlignmentEnum::left) {
    return {.Font = font, .Size = size, .Colour = colour, .Alignment = alignment, .SingleLine = true};
}

// A part of the page at half size, with its title.
Node& Section(Stage& stage, int column, float top, const std::string& title) {
    // The columns start at 40 and 642 on the page. A section is two columns wide, 2240 before
    // scaling, so that one in column 0 can run across the whole page.
    Node& section = stage.Root().Add<Node>({.Rect = TopLeft(40 + 602.0f * column, top, 2 * ColumnWidth, 100)});
    section.Scale = {0.5f, 0.5f};
    section.Add<Label>({.Rect = TopLeft(0, 0, 2000, 50),
                        .Text = title,
                        .Style = Style(FontsEnum::Heavy, 42, UITheme::Paint("accent"))});
    // Callers get this inner node, not the section itself: their top of 0 lies 74 below the title,
    // and they need not allow for it.
    return section.Add<Node>({.Rect = TopLeft(0, 74, 2 * ColumnWidth, 100)});
}

Rectangle Place(float top, float height, float width = ColumnWidth) {
    return TopLeft(0, top, width, height);
}

// Buttons are 161 high and start 187 apart, which leaves 26 between them. The second column uses
// the same numbers, so its states line up with the styles in the first.
void ShowChoices(Stage& stage) {
    Node& plain = Section(stage, 0, 44, "Choices: plain, recommended, only");
    plain.Add<ScenarioButton>({.Rect = Place(0, 161), .Title = "Hide under the bed"});
    plain.Add<ScenarioButton>({.Rect = Place(187, 161), .Title = "Accept my fate", .IsDefaultStyle = true});
    plain.Add<ScenarioButton>({.Rect = Place(374, 161), .Title = "OK", .ForceGreen = true});

    Node& states = Section(stage, 1, 44, "Pressed, focused by keyboard, disabled");
    // The pressed look is switched on directly, without a pointer on the stage.
    states.Add<ScenarioButton>({.Rect = Place(0, 161), .Title = "Hide under the bed"}).SetOverlayState(true);
    // The stage is given this button as its focus. ShowFields, which runs later, does not call
    // SetFocus, so as not to compete for it.
    stage.SetFocus(&states.Add<ScenarioButton>({.Rect = Place(187, 161), .Title = "Hide under the bed"}));
    states.Add<ScenarioButton>({.Rect = Place(374, 161), .Title = "Hide under the bed", .Disabled = true});
}

void ShowFields(Stage& stage) {
    Node& input = Section(stage, 1, 386, "Input: empty, focused, with a suggestion");
    input.Add<TuvoInputField>({.Rect = Place(0, 0), .Placeholder = "Name"});
    // The text field inside the control is told of its focus directly, as the stage's focus was
    // given to a button in ShowChoices. The END key then moves the cursor behind the last letter.
    TextField& focused = input.Add<TuvoInputField>({.Rect = Place(144, 0), .Text = "Dumpl"}).Field();
    focused.OnFocus(true);
    focused.OnKey({.Key = KEY::END});
    input.Add<TuvoInputField>(
        {.Rect = Place(288, 0), .Text = "The Great Dumplino", .RandomContent = {"Sir Waggington"}});

    Node& slider = Section(stage, 0, 1494, "Slider");
    // The value is rounded to a whole number before the sign is added, so 60 is shown as "60%" and
    // not with decimals.
    slider.Add<TuvoSlider>({.Rect = Place(0, 0), .Title = "Effort", .Value = 60, .StringFromValue = [](float value) {
                                return std::to_string(std::lround(value)) + "%";
                            }});
}

// ---- Rows and stats

// Below each other, in round corners.
void AddRows(Node& section, std::vector<ListItem> items) {
    // Starts without height and grows with each row. The height so far is the top of the next row:
    // after rows of 100 and 140, the third starts at 240. Because the node clips, a row is visible
    // only once its height has been added.
    Node& rows = section.Add<Node>({.Rect = Place(0, 0), .Clips = true});
    rows.ClipRadius = 40;
    for (const ListItem& item : items) {
        const float top = rows.Rect.Size.y;
        rows.Rect.Size.y += UIListItem::HeightOf(item);
        rows.Add<UIListItem>({.Item = &item, .Top = top}).LoadPicture();
    }
}

void ShowRows(Stage& stage) {
    Node& section = Section(stage, 0, 742, "Rows: normal, pressed, the hero, disabled");
    AddRows(
        section,
        {{.Title = "Bark", .SecondLine = "Bark at him", .EmojiString = "speaker", .SelectionAction = 1},
         {.Title = "Cuddle", .SecondLine = "Cuddle with him", .EmojiString = "face-hug", .SelectionAction = 1},
         {.Title = IsCat() ? "1. Marzipan" : "1. Dumpling",
          .Subtitle = "You – Alpha",
          .EmojiString = "crown",
          .SelectionAction = 1,
          .BarGraphTitle = "Respect",
          .BarGraphValue = 88,
          .Highlight = true},
         {.Title = "Kick Out", .SecondLine = "Kick him off your street", .EmojiString = "door", .IsDisabled = true}});
    // Rows are found in the order they were added, so index 1 is "Cuddle". This only works after
    // AddRows, and a new row above it would shift the pressed look to another one.
    section.AllBelow<UIListItem>()[1]->SetOverlayState(true);

    // The two checkboxes are pictures named outright, one checked and one not, so they do not
    // depend on the current settings. The last item comes from Separator and serves as the
    // heading.
    AddRows(Section(stage, 1, 742, "Settings, button row, heading"),
            {{.Title = "Dark Mode",
              .SecondLine = "Change the theme",
              .EmojiString = "moon-crescent",
              .SelectionAction = 1,
              .RightHandImage = "kv9_darkCheckboxChecked"},
             {.Title = "Sound Effects",
              .EmojiString = "speaker",
              .SelectionAction = 1,
              .RightHandImage = "kv9_darkCheckboxUnchecked"},
             {.Title = "Surrender...", .EmojiString = "flag-white", .ButtonStyling = true, .SelectionAction = 1},
             ListItem::Separator("Owners")});
}

void ShowStats(Stage& stage) {
    Node& section = Section(stage, 0, 1250, "Stats: good, fair, low, respect");
    // Wider than a column, at 1242. The height holds four bars from 34 on, 80 apart: they start at
    // 34, 114, 194 and 274.
    Node& stats = section.Add<Node>({.Rect = Place(0, 368, 1242)});
    stats.Add<Image>(RoundBox(Fill(), Item(THEME_COLOR::ALERT_CELL_ROW), 48));
    float top = 34;
    // Only the first entry spells out std::tuple; the list takes its type from there and the
    // braces below are converted to it. The numbers need their f, or that type would no longer
    // match.
    for (const auto& [title, value, emoji, scheme] :
         {std::tuple("Happiness", 74.0f, "face-smile", BAR_GRAPH_COLOR_SCHEME::LOW_IS_RED),
          {"Health", 22.0f, "green-leaves", BAR_GRAPH_COLOR_SCHEME::LOW_IS_RED},
          {"Cuteness", 8.0f, "cloud-rain", BAR_GRAPH_COLOR_SCHEME::LOW_IS_RED},
          {"Respect", 61.0f, "heart-red", BAR_GRAPH_COLOR_SCHEME::PURPLE}}) {
        stats.Add<UIStatsBar>({.Top = top})
            .Update({.title = title, .value = value, .colorScheme = scheme}, emoji, true);
        top += 80;
    }
    // The box of stats ends at 1242, so this button starts 80 to the right of it, and the next one
    // 80 after this one ends.
    section.Add<Image>(
        {.Rect = TopLeft(1322, 0, 300, 300), .Picture = UIImageHub::ImageForString("kv9_toolbarAgeButton")});
    section.Add<Image>(
        {.Rect = TopLeft(1702, 0, 300, 300), .Picture = UIImageHub::ImageForString("kv9_toolbarNewLifeButton")});
}

void ShowResult(Stage& stage) {
    Node& result = Section(stage, 1, 1494, "Result card").Add<Node>({.Rect = Place(0, 264)});
    result.Add<Image>({.Rect = Fill(0, 0, 0, -14),
                       .Picture = UITheme::ImageForItem(THEME_IMAGE::ALERT_FEEDBACK_STYLE_BACKGROUND),
                       .Border = UIImageHub::CardBorder});
    const Colour ink = Item(THEME_COLOR::ALERT_FEEDBACK_TITLE_TEXT);
    result.Add<Label>({.Rect = AcrossTop(60, 84),
                       .Text = "Splash",
                       .Style = Style(FontsEnum::Bold, 70, ink, TextAlignmentEnum::center)});
    // Starts at 144, where the title's 60 + 84 ends, so moving one line means moving the other.
    result.Add<Label>({.Rect = AcrossTop(144, 60),
                       .Text = "The curtains have been informed.",
                       .Style = Style(FontsEnum::Medium, 50, ink, TextAlignmentEnum::center)});
}

void ShowBanner(Stage& stage) {
    // Stands on the root and not in a section, so it has no title and has to be scaled to half
    // size itself. Its children are placed in the banner's own 672 by 168.
    Node& banner = stage.Root().Add<Image>({.Rect = TopLeft(40, 1619, 672, 168),
                                            .Picture = UIImageHub::ImageForString("kv9_achievementsBannerBackground"),
                                            .Border = {60, 60, 60, 0}});
    banner.Scale = {0.5f, 0.5f};
    banner.Add<Image>(
        {.Rect = TopLeft(60, 36, 96, 96), .Picture = UIImageHub::ImageForString("kv9_achievementsBannerTrophy")});
    // These text colours are fixed and not asked of UITheme, so the banner's writing is the same
    // in light and dark.
    banner.Add<Label>({.Rect = TopLeft(201, 30, 440, 60),
                       .Text = "Gone Fetching",
                       .Style = Style(FontsEnum::Bold, 50, Rgb(0x00569C))});
    banner.Add<Label>({.Rect = TopLeft(201, 90, 440, 48),
                       .Text = "Return a thousand balls",
                       .Style = Style(FontsEnum::Regular, 40, Rgb(0x15323B))});
}

// The pictures that stand on the toolbar's colour, and the palette.
void ShowPaints(Stage& stage) {
    // At half size, 2324 is 1162 on the page. Starting at 40 it ends at 1202, which leaves the
    // same margin of 40 on the right if the page is 1242 wide.
    Node& icons =
        Section(stage, 0, 1727, "Icons")
            .Add<Image>(RoundBox(Place(0, 272, 2324), Item(THEME_COLOR::LIST_HEADER_TOOLBAR_COMBO_BACKGROUND), 40));
    float left = 36;
    // The frames are 230 wide but only 200 apart, so neighbours overlap by 30. The eighth starts
    // at 1436.
    for (const char* name : {"HOUSEHOLD", "STREET", "SHELTER", "PETSTORE", "SCENT_DB", "HIERARCHY", "ACTIVITES",
                             "kv9_toolbarDeathButton"}) {
        icons.Add<Image>({.Rect = TopLeft(left, 36, 230, 200), .Picture = UIImageHub::ImageForString(name)});
        left += 200;
    }
    left = 1640;
    float top = 40;
    for (const char* name :
         {"genderMale", "genderFemale", "genderFixedMale", "genderFixedFemale", "kv9_navbarMenuButton", "kv9_iconBack",
          "kv9_iconClose", "kv9_iconHelp", "kv9_iconJournal", "kv9_iconBulldoze", "kv9_iconShare", "kv9_tableInHeat"}) {
        icons.Add<Image>({.Rect = TopLeft(left, top, 80, 80), .Picture = UIImageHub::ImageForString(name)});
        left += 104;
        // Six fit in a row: the sixth stands at 2160, after which left is 2264 and the row is
        // ended. The twelve names thus make two rows, at 40 and 152.
        if (left > 2220) {
            left = 1640;
            top += 112;
        }
    }

    Node& colours = Section(stage, 0, 1926, "Colours");
    int place = 0;
    for (const char* name :
         {"paper",   "sheet", "tint",   "plate",      "line",  "track",  "frame",     "mine",  "note",
          "noteLip", "lip",   "ink",    "soft",       "faint", "accent", "minus",     "ghost", "deep",
          "deeper",  "strap", "choice", "choiceBold", "only",  "rope",   "ropeLight", "toy",   "bead",
          "sky",     "far",   "near",   "ground",     "lit",   "sun",    "shadow"}) {
        // Twelve to a row, so place 13 stands at left 192 and top 136. The 34 names take three
        // rows, the last with ten.
        const Rectangle rect = TopLeft(192.0f * (place % 12), 136.0f * (place / 12), 176, 76);
        colours.Add<Image>(RoundBox(rect, UITheme::Paint(name), 26));
        // The frame lies over the fill, so that a paint close to the background can still be told
        // apart from it.
        colours.Add<Image>(RoundFrame(rect, Item(THEME_COLOR::BORDER_LINE), 26, 3));
        colours.Add<Label>({.Rect = TopLeft(192.0f * (place % 12), 136.0f * (place / 12) + 82, 176, 34),
                            .Text = name,
                            .Style = Style(FontsEnum::Regular, 28)});
        place++;
    }
}

void ShowKit(Stage& stage) {
    // Added before everything else, as later children cover earlier ones.
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = Item(THEME_COLOR::MAIN_SCREEN_BACKGROUND)});
    ShowChoices(stage);
    ShowFields(stage);
    ShowRows(stage);
    ShowStats(stage);
    ShowResult(stage);
    ShowBanner(stage);
    ShowPaints(stage);
    // This section comes last although it stands high on the page: the open menu hangs down over
    // what is below it, and so has to be drawn after the rows.
    Node& menus = Section(stage, 0, 386, "Drop-down, open");
    auto& menu = menus.Add<TuvoDropDown>({.Rect = Place(0, 0),
                                          .MenuEntries = {{"Play dead"}, {"Roll over"}, {"Fetch the judge"}, {"Sing"}},
                                          .DefaultSelectedIndex = 1});
    // The new control gets a moment on the running stage before it is opened.
    stage.Pass(0.1f);
    menu.ToggleMenu();
}
const GalleryPage kit("kit", ShowKit, GalleryPage::ALL);

// What a card may ask for, one below the other in a card that is as high as they need.
void ShowForm(Stage& stage) {
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = Item(THEME_COLOR::LIST_HEADER_MENU_TYPE_BACKROUND)});
    // Centred gets a height of 0, as the height comes from the contents. The vertical group places
    // the children 55 apart and sets their width and height, which is why none of them below is
    // given a Rect.
    auto& card = stage.Root().Add<Image>({.Rect = Centred(1110, 0, 0, 8),
                                          .Picture = UITheme::ImageForItem(THEME_IMAGE::ALERT_BACKGROUND),
                                          .Border = UIImageHub::CardBorder,
                                          .Group = {.Direction = GROUP::VERTICAL,
                                                    .Spacing = 55,
                                                    .Padding = {84, 84, 84, 136},
                                                    .ControlWidth = true,
                                                    .ControlHeight = true}});
    // Without this the card would keep the height of 0 it was made with.
    card.Fit.Height = true;
    const Colour ink = Item(THEME_COLOR::ALERT_BODY_TEXT);
    card.Add<TuvoText>({.Text = "Talent Show",
                        .Style = Style(FontsEnum::Bold, 70, ink, TextAlignmentEnum::center),
                        .Emoji = UIImageHub::ImageForString("kv9_toy")});
    // Both kinds of table row use this one colour, at 12 and at 3 percent, so the stripes differ
    // only in strength.
    const Colour stripe = Item(THEME_COLOR::ALERT_TABLE_PRIMARY_BACKGROUND);
    card.Add<TuvoTable>({.Rows = {{"Jury", "three pigeons"}, {"Talent", "showing up"}, {"Entrance fee", "-€20"}},
                         .Style = {.Font = FontsEnum::Medium, .Colour = ink},
                         .PrimaryColour = stripe.WithAlpha(0.12f),
                         .SecondaryColour = stripe.WithAlpha(0.03f)});
    // The value is given twice, once for the length of the bar and once to choose its colour. Both
    // have to be changed together, or the colour would belong to another value.
    card.Add<TuvoBarGraph>(
        {.Value = 38,
         .Bar = GameReference::GetUIBarGraphColorForValueAndColorScheme(38, BAR_GRAPH_COLOR_SCHEME::LOW_IS_RED),
         .Background = Item(THEME_COLOR::ALERT_BAR_GRAPH_BACKGROUND).WithAlpha(0.12f),
         .Layout = {.PreferredHeight = 55}});
    card.Add<TuvoInputField>(
        {.Title = "Stage name:", .Text = "The Great Dumplino", .RandomContent = {"Sir Waggington"}});
    card.Add<TuvoDropDown>({.Title = "Trick:", .MenuEntries = {{"Roll over"}}});
    // The focus goes to the Slider inside, not to the control around it, which also holds the
    // title. It has to be found after the control was added; at(0) throws if there is none.
    stage.SetFocus(card.Add<TuvoSlider>({.Title = "Effort", .Value = 25}).AllBelow<Slider>().at(0));
    card.Add<ScenarioButton>({.Title = "Begin, if they must"});
    card.Add<TextButton>({.Text = "What is a talent?",
                          .Style = {.Size = 38, .Colour = Item(THEME_COLOR::LIST_BANNER_TEXT), .Underlined = true}});
}
const GalleryPage form("kit-form", ShowForm, GalleryPage::ALL);

void ShowWaiting(Stage& stage) {
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = Item(THEME_COLOR::MAIN_SCREEN_BACKGROUND)});
    stage.Root().Add<LoadingIndicator>().StartWithString("bulldozing...");
}
const GalleryPage waiting("kit-waiting", ShowWaiting, GalleryPage::ALL);

Step StrikeLater(UILightning& lightning) {
    // The picture is taken after one second, so the strike begins 0.05 seconds before it and is
    // caught while it is still bright. A change to either time has to keep them this close.
    co_await Seconds(0.95f);
    lightning.LightningStrike();
}

void ShowLightning(Stage& stage) {
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = Item(THEME_COLOR::MAIN_SCREEN_BACKGROUND)});
    auto& lightning = stage.Root().Add<UILightning>();
    // The step holds only a reference to the lightning. That works because the lightning is a
    // child of the stage and runs the step itself, so it is still there when the wait is over.
    lightning.Run(StrikeLater(lightning));
}
const GalleryPage lightning("kit-lightning", ShowLightning);

// Also the first half of ShowAlertInUse, which expects the buttons to exist once this returns.
void ShowAlert(Stage& stage) {
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = Item(THEME_COLOR::MAIN_SCREEN_BACKGROUND)});
    stage.Root().Add<UIAlertView>().Show({.Title = "Confirm",
                                          .Message = IsCat() ? "Are you sure you want to hiss at your owner, Ingrid?"
                                                             : "Are you sure you want to bark at your owner, Maeve?",
                                          .Buttons = {"Yes", "Cancel"}});
}
const GalleryPage alert("kit-alert", ShowAlert, GalleryPage::ALL);

// The keyboard is on the last row, and a finger holds the first.
void ShowAlertInUse(Stage& stage) {
    ShowAlert(stage);
    // The alert gets a full second to arrive before it is used, so the key and the finger meet it
    // in its final place.
    stage.Pass(1);
    stage.Key({.Key = KEY::TAB});
    // Index 0 is the first button, "Yes". The pointer goes down and is not lifted again, so the
    // button is still held when the picture is taken.
    stage.SendPointerDown(*stage.Root().AllBelow<TuvoButton>().at(0));
}
const GalleryPage alertInUse("kit-alert-in-use", ShowAlertInUse, GalleryPage::ALL);

}  // namespace
}  // namespace Tavrine
