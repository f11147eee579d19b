#include "ui/kit/UITheme.h"

#include <array>
#include <cstdlib>
#include <map>
#include <sstream>

#include "core/GameManager.h"
#include "core/Log.h"
#include "engine/Resources.h"
#include "meta/GameVars.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using Engine::PicturePtr;

namespace {

constexpr int ItemCount = static_cast<int>(THEME_COLOR::HEIRLOOM_BUTTON_TEXT) + 1;

// The item's name as it stands in the header, taken from the compiler.
template <THEME_COLOR Item>
constexpr std::string_view NameOf() {
    std::string_view text = __PRETTY_FUNCTION__;  // "... Item = Tavrine::THEME_COLOR::BORDER_LINE; ..."
    text.remove_prefix(text.find("THEME_COLOR::") + 13);
    return text.substr(0, text.find_first_of(";]"));
}

template <int... Items>
constexpr auto AllNames(std::integer_sequence<int, Items...>) {
    return std::array{NameOf<static_cast<THEME_COLOR>(Items)>()...};
}
constexpr auto ItemNames = AllNames(std::make_integer_sequence<int, ItemCount>());

enum LOOK { DOG_LIGHT, DOG_DARK, CAT_LIGHT, CAT_DARK, LOOKS };
using Looks = std::array<Colour, LOOKS>;

LOOK CurrentLook() {
    const bool cat = GameManager::Game == GAME::MIVESSA;
    return static_cast<LOOK>((cat ? CAT_LIGHT : DOG_LIGHT) + UITheme::IsDark());
}

// Calls back with the cells of each row below the headings.
template <class TakeRow>
void ReadTable(const char* name, TakeRow takeRow) {
    std::istringstream table(Engine::Resources::Read(name).value_or(""));
    std::string line, cell;
    std::getline(table, line);
    while (std::getline(table, line)) {
        std::vector<std::string> cells;
        for (std::istringstream row(line); std::getline(row, cell, ',');) cells.push_back(cell);
        takeRow(cells);
    }
}

// Six digits, or eight with the opacity.
Colour Parsed(const std::string& digits) {
    const auto parts = static_cast<uint32_t>(std::strtoul(digits.c_str(), nullptr, 16));
    return digits.size() > 6 ? Engine::Rgb(parts >> 8, (parts & 255) / 255.0f) : Engine::Rgb(parts);
}

struct Theme {
    std::map<std::string, Looks, std::less<>> Palette;
    std::array<Looks, ItemCount> Items;

    Theme() {
        ReadTable("theme/colours.csv", [this](const std::vector<std::string>& cells) {
            if (cells.size() <= LOOKS) return;
            Looks& looks = Palette[cells[0]];
            for (int i = 0; i < LOOKS; i++) looks[i] = Parsed(cells[i + 1]);
        });
        Items.fill({Engine::White, Engine::White, Engine::White, Engine::White});
        int found = 0;
        ReadTable("theme/theme.csv", [this, &found](const std::vector<std::string>& cells) {
            const auto item = std::find(ItemNames.begin(), ItemNames.end(), cells.at(0));
            const auto colour = cells.size() > 1 ? Palette.find(cells[1]) : Palette.end();
            if (item == ItemNames.end() || colour == Palette.end()) {
                Log::Error("The theme has a row that means nothing: " + cells[0]);
            } else {
                Items[item - ItemNames.begin()] = colour->second;
                found++;
            }
        });
        if (found != ItemCount) Log::Error("The theme has no colour for some item.");
    }
};

const Theme& Loaded() {
    static const Theme theme;
    return theme;
}

// In the order of THEME_IMAGE.
constexpr const char* PictureNames[] = {"AD_BANNER_BACKER_DISMISS",
                                        "ALERT_BACKGROUND",
                                        "kv9_alertBackgroundDeath",
                                        "kv9_alertBackgroundPrison",
                                        "kv9_alertBackgroundParanormal",
                                        "kv9_alertBackgroundDisease",
                                        "ALERT_DISMISS_BUTTON",
                                        "kv9_alertDropButton",
                                        "kv9_alertFeedbackStyleBackground",
                                        "ALERT_FOCUS_BAR",
                                        "kv9_alertFocusBarDeath",
                                        "kv9_alertFocusBarParanormal",
                                        "kv9_alertFocusBarPrison",
                                        "kv9_alertFocusBarDisease",
                                        "kv9_tableHeaderPaw",
                                        "kv9_tableHeaderPaw",
                                        "kv9_tableArrow",
                                        "kv9_tablePencil",
                                        "kv9_tableTombstone",
                                        "kv9_tableTrash",
                                        "kv9_tableEllipsis",
                                        "kv9_darkCheckboxChecked",
                                        "kv9_darkCheckboxUnchecked",
                                        "kv9_navbarAchievementsButton",
                                        "GAME_LOGO",
                                        "GAME_LOGO_SHARE",
                                        "kv9_navbarMenuButton",
                                        "MULTI_PURPOSE_COMMUNITY_BG",
                                        "kv9_multiPurposeHeirloomIcon",
                                        "kv9_miniGameNavigationBackground",
                                        "kv9_graphsBoostTail",
                                        "TOOLBAR_BUTTON_BACKGROUND",
                                        "kv9_heroBarPrison",
                                        "kv9_heirloomResultsBackground"};
static_assert(std::size(PictureNames) == static_cast<size_t>(THEME_IMAGE::HEIRLOOM_RESULTS_BACKGROUND) + 1);

}  // namespace

bool UITheme::IsDark() {
    return GameManager::Vars().SettingDarkMode;
}

Colour UITheme::ColorForItem(THEME_COLOR item) {
    const auto index = static_cast<size_t>(item);
    return index < ItemCount ? Loaded().Items[index][CurrentLook()] : Engine::White;
}

PicturePtr UITheme::ImageForItem(THEME_IMAGE item) {
    return UIImageHub::ImageForString(PictureNames[static_cast<size_t>(item)]);
}

Colour UITheme::Paint(std::string_view colour) {
    const auto found = Loaded().Palette.find(colour);
    if (found != Loaded().Palette.end()) return found->second[CurrentLook()];
    Log::Error("The palette has no colour " + std::string(colour));
    return Engine::White;
}

Colour UITheme::ScrollBar() {
    return Paint("frame").WithAlpha(0.6f);
}

}  // namespace Tavrine
