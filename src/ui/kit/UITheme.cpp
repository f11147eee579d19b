/*
 * Answers which colour or picture an interface item has in the current look. On first use two
 * tables are read: one gives each named colour four variants, the other assigns a named colour to
 * each item. Later calls just pick a variant by edition and dark mode. A colour is returned for
 * the look of that moment, so whoever stores one has to ask again after a switch.
 */
#include "ui/kit/UITheme.h"

#include <array>
#include <cstdlib>
#include <map>
#include <sstream>

#include "core/EnumTables.h"
#include "core/GameManager.h"
#include "engine/Log.h"
#include "engine/Resources.h"
#include "meta/GameVars.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using Engine::PicturePtr;

namespace {

// An item's place in this list must equal its enum value: Theme files the colours by place, and
// ColorForItem reads them by value.
constexpr auto& ItemNames = NAMES_OF<THEME_COLOR>;  // the theme's table calls them so

// Each dark look must follow its light one, and the order must match the columns of colours.csv.
// LOOKS is the number of looks.
enum LOOK { DOG_LIGHT, DOG_DARK, CAT_LIGHT, CAT_DARK, LOOKS };
using Looks = std::array<Colour, LOOKS>;

LOOK CurrentLook() {
    const bool cat = GameManager::Game == GAME::MIVESSA;
    // IsDark adds 0 or 1 to the light look: for a dark cat 2 + 1 gives CAT_DARK.
    return static_cast<LOOK>((cat ? CAT_LIGHT : DOG_LIGHT) + UITheme::IsDark());
}

// Calls back with the cells of each row below the headings.
template <class TakeRow>
void ReadTable(const char* name, TakeRow takeRow) {
    // A table that can't be read counts as empty: no rows come, and the items keep their white.
    std::istringstream table(Engine::Resources::Read(name).value_or(""));
    std::string line, cell;
    std::getline(table, line);
    while (std::getline(table, line)) {
        std::vector<std::string> cells;
        // Every comma splits; quotation marks have no meaning here, so a cell can't contain a
        // comma.
        for (std::istringstream row(line); std::getline(row, cell, ',');) cells.push_back(cell);
        takeRow(cells);
    }
}

// Six digits, or eight with the opacity.
Colour Parsed(const std::string& digits) {
    const auto parts = static_cast<uint32_t>(std::strtoul(digits.c_str(), nullptr, 16));
    // With eight digits the last two are the opacity: "62676B80" gives the colour 62676B and 128 /
    // 255, about 0.5.
    return digits.size() > 6 ? Engine::Rgb(parts >> 8, (parts & 255) / 255.0f) : Engine::Rgb(parts);
}

struct Theme {
    // The comparator std::less<> lets Paint search with a string_view without making a string of
    // it.
    std::map<std::string, Looks, std::less<>> Palette;
    std::array<Looks, ItemNames.size()> Items;

    Theme() {
        // The colours have to be read before theme.csv, whose rows are looked up in the Palette.
        ReadTable("theme/colours.csv", [this](const std::vector<std::string>& cells) {
            // A row needs a name and four colours, so one with fewer than five cells is passed
            // over.
            if (cells.size() <= LOOKS) return;
            Looks& looks = Palette[cells[0]];
            for (int i = 0; i < LOOKS; i++) looks[i] = Parsed(cells[i + 1]);
        });
        // Items without a valid row stay white in all four looks.
        Items.fill({Engine::White, Engine::White, Engine::White, Engine::White});
        size_t found = 0;
        ReadTable("theme/theme.csv", [this, &found](const std::vector<std::string>& cells) {
            const auto item = std::find(ItemNames.begin(), ItemNames.end(), cells.at(0));
            const auto colour = cells.size() > 1 ? Palette.find(cells[1]) : Palette.end();
            if (item == ItemNames.end() || colour == Palette.end()) {
                Log::Error("The theme has a row that means nothing: " + cells[0]);
            } else {
                // All four variants are copied, so ColorForItem needs no search by name.
                Items[item - ItemNames.begin()] = colour->second;
                found++;
            }
        });
        if (found != ItemNames.size()) Log::Error("A THEME_COLOR has no row in theme.csv.");
    }
};

const Theme& Loaded() {
    // Built at the first call and kept to the end; the language makes sure that this happens once,
    // even if threads meet here.
    static const Theme theme;
    return theme;
}

using enum THEME_IMAGE;

// clang-format off
constexpr std::pair<THEME_IMAGE, const char*> PictureNames[] = {
    {AD_BANNER_BACKER_DISMISS, "AD_BANNER_BACKER_DISMISS"},
    {ALERT_BACKGROUND, "ALERT_BACKGROUND"},
    {ALERT_BACKGROUND_DEATH, "kv9_alertBackgroundDeath"},
    {ALERT_BACKGROUND_PRISON, "kv9_alertBackgroundPrison"},
    {ALERT_BACKGROUND_PARANORMAL, "kv9_alertBackgroundParanormal"},
    {ALERT_BACKGROUND_DISEASE, "kv9_alertBackgroundDisease"},
    {ALERT_DISMISS_BUTTON, "ALERT_DISMISS_BUTTON"},
    {ALERT_DROP_BUTTON, "kv9_alertDropButton"},
    {ALERT_FEEDBACK_STYLE_BACKGROUND, "kv9_alertFeedbackStyleBackground"},
    {ALERT_FOCUS_BAR, "ALERT_FOCUS_BAR"},
    {ALERT_FOCUS_BAR_DEATH, "kv9_alertFocusBarDeath"},
    {ALERT_FOCUS_BAR_PARANORMAL, "kv9_alertFocusBarParanormal"},
    {ALERT_FOCUS_BAR_PRISON, "kv9_alertFocusBarPrison"},
    {ALERT_FOCUS_BAR_DISEASE, "kv9_alertFocusBarDisease"},
    {LIST_OBITUARY_BANNER_ICON_RIGHT, "kv9_tableHeaderPaw"},
    {LIST_OBITUARY_BANNER_ICON_LEFT, "kv9_tableHeaderPaw"},
    {LIST_ARROW, "kv9_tableArrow"},
    {LIST_PENCIL, "kv9_tablePencil"},
    {LIST_TOMBSTONE, "kv9_tableTombstone"},
    {LIST_TRASH, "kv9_tableTrash"},
    {LIST_ELLIPSIS, "kv9_tableEllipsis"},
    {CHECKBOX_CHECKED, "kv9_darkCheckboxChecked"},
    {CHECKBOX_UNCHECKED, "kv9_darkCheckboxUnchecked"},
    {NAV_BAR_ACHIEVEMENTS_BUTTON, "kv9_navbarAchievementsButton"},
    {GAME_LOGO, "GAME_LOGO"},
    {GAME_LOGO_SHARE, "GAME_LOGO_SHARE"},
    {NAV_BAR_MENU_BUTTON, "kv9_navbarMenuButton"},
    {MULTI_PURPOSE_COMMUNITY_BUTTON, "MULTI_PURPOSE_COMMUNITY_BG"},
    {MULTI_PURPOSE_HEIRLOOM_ICON, "kv9_multiPurposeHeirloomIcon"},
    {MINI_GAME_NAVIGATION_BACKGROUND, "kv9_miniGameNavigationBackground"},
    {GRAPHS_BOOST_TAIL, "kv9_graphsBoostTail"},
    {TOOLBAR_BUTTON_BACKGROUND, "TOOLBAR_BUTTON_BACKGROUND"},
    {PRISON_BACKGROUND, "kv9_heroBarPrison"},
    {HEIRLOOM_RESULTS_BACKGROUND, "kv9_heirloomResultsBackground"},
};
// clang-format on

}  // namespace

bool UITheme::IsDark() {
    return GameManager::Vars().SettingDarkMode;
}

Colour UITheme::ColorForItem(THEME_COLOR item) {
    const auto index = static_cast<size_t>(item);
    // A value beyond the list gives white instead of reading past the array.
    return index < ItemNames.size() ? Loaded().Items[index][CurrentLook()] : Engine::White;
}

PicturePtr UITheme::ImageForItem(THEME_IMAGE item) {
    // Only the name is looked up here; ImageForString then picks the variant for the edition and
    // for light or dark.
    return UIImageHub::ImageForString(RowIn<PictureNames>(item).second);
}

Colour UITheme::Paint(std::string_view colour) {
    const auto found = Loaded().Palette.find(colour);
    if (found != Loaded().Palette.end()) return found->second[CurrentLook()];
    // An unknown name is logged at each call and painted white, so a misspelt colour shows up
    // without stopping the game.
    Log::Error("There is no colour " + std::string(colour) + " in colours.csv");
    return Engine::White;
}

Colour UITheme::ScrollBar() {
    return Paint("frame").WithAlpha(0.6f);
}

}  // namespace Tavrine
