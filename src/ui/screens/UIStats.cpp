/*
 * Stacks four attribute bars on a rounded panel and fills them from the hero of the current life.
 * UpdateStats gives each bar its value and its attribute; ShowBoost compares the offer with those
 * attributes, so the bars must be filled before an offer can find its place. A press on the offer
 * comes back to TakeBoost, which shows its card.
 */
#include "ui/screens/UIStats.h"

#include "core/GameManager.h"
#include "emoji/StatEmoji.h"
#include "scenarios/framework/ScenarioChain.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/UITheme.h"
#include "ui/screens/UIStatsBar.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {

using namespace Engine;

UIStats::UIStats(Node& parent) : Node(parent, {.Rect = AcrossTop(344, 368)}) {
    Add<Image>(SoftShadow(SHADOW::REST, 48));
    Add<Image>(RoundBox(Fill(), UITheme::ColorForItem(THEME_COLOR::LIST_STANDARD_CELL_BACKGROUND), 48));
    // The tops are 34, 114, 194 and 274. The last bar ends at 334, which leaves 34 below it as
    // well.
    for (float top = 34; bars.size() < 4; top += UIStatsBar::HEIGHT + 20)
        bars.push_back(&Add<UIStatsBar>({.Top = top, .BoostChosen = [this] { TakeBoost(); }}));
}

void UIStats::UpdateStats() {
    const auto& life = GameManager::Inst().Life;
    // Without a hero and a habitat the bars keep what they last showed.
    if (!life || !life->Hero || !life->Habitat) return;
    const SimSuperPetHero& hero = *life->Hero;
    using enum BAR_GRAPH_COLOR_SCHEME;
    using enum BOOST_ATTRIBUTE;
    const bool isFamily = life->Habitat->HabitatType == HABITAT::HOUSEHOLD;
    // Respect is held between 0 and 100 for the bar: 120 shows as 100.
    const float regard = isFamily ? life->Habitat->GetLoveAttribute() : std::clamp(hero.Att_respect, 0.0f, 100.0f);

    const auto show = [&](int bar, const ScenarioBarGraph& data, const std::string& emoji) {
        bars[bar]->Update(data, emoji, hero.Alive);
    };
    show(0, {"Happiness", hero.Att_happiness, LOW_IS_RED, HAPPINESS}, EmojiHub::EmojiForHappiness(hero.Att_happiness));
    show(1, {"Health", hero.Att_health, LOW_IS_RED, HEALTH}, EmojiHub::EmojiForHealth(hero.Att_health));
    show(2, {"Cuteness", hero.Att_appearance, LOW_IS_RED, CUTENESS}, EmojiHub::EmojiForAppearance(hero.Att_appearance));
    show(3, {isFamily ? "Love" : "Respect", regard, isFamily ? LOW_IS_RED : PURPLE, isFamily ? LOVE : RESPECT},
         EmojiHub::EmojiForLove(regard));
}

void UIStats::ShowBoost(Boost boost) {
    offered = std::move(boost);
    // An offer without a card hides the tag on every bar, which is how RemoveBoosts works.
    for (UIStatsBar* bar : bars) bar->SetBoostShown(offered.Card && bar->Attribute() == offered.Attribute);
}

void UIStats::TakeBoost() {
    // The card is copied first, since RemoveBoosts empties the offer that holds it.
    const std::shared_ptr<Scenario> card = offered.Card;
    RemoveBoosts();
    GameManager::Inst().Chain.ShowScenario(card);
}

}  // namespace Tavrine
