/*
 * Turns the kind of a card into the colours and pictures it is drawn with. The card first asks
 * SchemeOf for its scheme and hands that to GetColorScheme, while GetCardStyle depends only on
 * whether the card is a result. Nothing is kept here between calls: each one asks UITheme again.
 */
#include "ui/cards/CardStyles.h"

#include "core/EnumTables.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {

using UITheme::ColorForItem;
using UITheme::ImageForItem;

UIScenarioCardStyle GetCardStyle(bool isFeedback) {
    using enum THEME_COLOR;
    if (isFeedback) {
        return {.TitleColor = ColorForItem(ALERT_FEEDBACK_TITLE_TEXT),
                .BodyColor = ColorForItem(ALERT_FEEDBACK_BODY_TEXT),
                .TableColor = ColorForItem(ALERT_FEEDBACK_BODY_TEXT),
                .BarGraphsTitleColor = ColorForItem(ALERT_FEEDBACK_BAR_GRAPH_TITLE_TEXT)};
    }
    return {.TitleColor = ColorForItem(ALERT_TITLE_TEXT),
            .BodyColor = ColorForItem(ALERT_BODY_TEXT),
            .TableColor = ColorForItem(ALERT_BODY_TEXT),
            .BarGraphsTitleColor = ColorForItem(ALERT_BAR_GRAPH_TITLE_TEXT)};
}

UIScenarioColorScheme GetColorScheme(SCENARIO_COLOR_SCHEME scheme) {
    using enum THEME_COLOR;
    using enum THEME_IMAGE;
    using enum SCENARIO_COLOR_SCHEME;
    // The rows hold only ids and names, so the table can be constexpr; pictures and paint are
    // looked up for the one row that is chosen. A new scheme needs a row of its own.
    static constexpr struct {
        SCENARIO_COLOR_SCHEME Id;
        THEME_IMAGE Background, FocusBar;
        const char* Sheet;
    } Dresses[] = {{NORMAL, ALERT_BACKGROUND, ALERT_FOCUS_BAR, "sheet"},
                   {DEATH, ALERT_BACKGROUND_DEATH, ALERT_FOCUS_BAR_DEATH, "sheetDeath"},
                   {PARANORMAL, ALERT_BACKGROUND_PARANORMAL, ALERT_FOCUS_BAR_PARANORMAL, "sheetParanormal"},
                   {DISEASE, ALERT_BACKGROUND_DISEASE, ALERT_FOCUS_BAR_DISEASE, "sheetDisease"},
                   {PRISON, ALERT_BACKGROUND_PRISON, ALERT_FOCUS_BAR_PRISON, "sheetPrison"}};
    const auto& dress = RowIn<Dresses>(scheme);
    const bool death = scheme == SCENARIO_COLOR_SCHEME::DEATH;
    const bool paranormal = scheme == SCENARIO_COLOR_SCHEME::PARANORMAL;
    // The alpha makes a mere tint of these colours: 0.12 for primary table rows, 0.03 for
    // secondary ones. PARANORMAL has colours of its own, and a weaker 0.08 behind bar graphs.
    const auto faint = [&](THEME_COLOR usual, THEME_COLOR inGhostStories, float alpha) {
        return ColorForItem(paranormal ? inGhostStories : usual).WithAlpha(alpha);
    };
    return {
        .ScenarioBackground = ImageForItem(dress.Background),
        .FocusBarBackground = ImageForItem(dress.FocusBar),
        .Sheet = UITheme::Paint(dress.Sheet),
        .FocusExteriorTitleColor = death ? Engine::Rgb(0xFFF100) : Engine::White,
        .FocusNameColor = death ? Engine::White : ColorForItem(ALERT_BODY_TEXT),
        .TablePrimaryColor = faint(ALERT_TABLE_PRIMARY_BACKGROUND, ALERT_TABLE_PRIMARY_BACKGROUND_PARANORMAL, 0.12f),
        .TableSecondaryColor =
            faint(ALERT_TABLE_SECONDARY_BACKGROUND, ALERT_TABLE_SECONDARY_BACKGROUND_PARANORMAL, 0.03f),
        .BarGraphsBackgroundColor =
            faint(ALERT_BAR_GRAPH_BACKGROUND, ALERT_BAR_GRAPH_BACKGROUND_PARANORMAL, paranormal ? 0.08f : 0.12f),
    };
}

// A card without a life or a habitat counts as outside the shelter. Only a NORMAL card that isn't
// a result turns into PRISON: DEATH stays DEATH in the shelter, and a result keeps its own scheme.
SCENARIO_COLOR_SCHEME SchemeOf(const Scenario& card) {
    const bool inShelter = card.Life && card.Life->Habitat && card.Life->Habitat->HabitatType == HABITAT::SHELTER;
    const bool ordinary = card.ColorScheme == SCENARIO_COLOR_SCHEME::NORMAL && !card.FeedbackStyleScenario;
    return ordinary && inShelter ? SCENARIO_COLOR_SCHEME::PRISON : card.ColorScheme;
}

}  // namespace Tavrine
