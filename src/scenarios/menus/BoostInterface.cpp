/*
 * Decides whether the hero is offered a boost, which one, and what a yes is worth.
 * GetAvailableBoost finds the weakest attribute, puts it through a row of gates, drops the stories
 * that don't suit this life and draws one of the rest. It only reads the life: the age of the last
 * offer and the stories already told have to be recorded elsewhere. Because chance is involved,
 * two calls in the same state can answer differently.
 */
#include "scenarios/menus/BoostInterface.h"

#include <cmath>

#include "content/YearTexts.h"
#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "meta/GameVars.h"
#include "services/UIAdManager.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine::BoostInterface {

namespace {

struct Weakness {
    BOOST_ATTRIBUTE Attribute;
    float Value;
};

// The lowest attribute that counts where the hero lives. Bad health comes before everything else.
Weakness GetWeakestAttribute(const SimSuperPetHero& hero, const SimHabitat& home) {
    Weakness weakest = {BOOST_ATTRIBUTE::HAPPINESS, hero.Att_happiness};
    const auto compare = [&weakest](BOOST_ATTRIBUTE attribute, float value) {
        // The comparison is strict, so on a tie the attribute looked at earlier stays: happiness
        // 30 and cuteness 30 give happiness.
        if (value < weakest.Value) weakest = {attribute, value};
    };
    compare(BOOST_ATTRIBUTE::CUTENESS, hero.Att_appearance);
    compare(BOOST_ATTRIBUTE::LOVE, home.GetLoveAttribute());
    if (home.HabitatType == HABITAT::SHELTER || home.HabitatType == HABITAT::PET_STORE) {
        compare(BOOST_ATTRIBUTE::ATTENTION, hero.Att_attention);
    }
    if (home.HabitatType == HABITAT::STREET) compare(BOOST_ATTRIBUTE::RESPECT, hero.Att_respect);
    // Health under 10 wins even if something else is lower: with health 9.6 and happiness 3 the
    // result is health, with value 9.
    if (hero.Att_health < weakest.Value || hero.Att_health < 10) {
        weakest = {BOOST_ATTRIBUTE::HEALTH, std::floor(hero.Att_health)};
    }
    return weakest;
}

// An offer lies on the attribute's bar. Attention has none, and love only in a family.
bool HasBar(BOOST_ATTRIBUTE attribute, const SimHabitat& home) {
    if (attribute == BOOST_ATTRIBUTE::LOVE) return home.HabitatType == HABITAT::HOUSEHOLD;
    return attribute != BOOST_ATTRIBUTE::ATTENTION;
}

}  // namespace

const DataBoost* GetAvailableBoost() {
    const Life& life = *GameManager::Inst().Life;
    const SimSuperPetHero& hero = *life.Hero;
    if (!GameManager::Vars().SettingBoosts || !hero.Alive) return nullptr;
    if (GameManager::Vars().Ads && !GameManager::Inst().Services->IsOnline()) return nullptr;
    const Weakness weakest = GetWeakestAttribute(hero, *life.Habitat);
    // A value of exactly 40 is too high for an offer. After an offer at age 5 the next can come at
    // 7.
    if (weakest.Value >= 40 || hero.Age - life.AgeAtLastOfferedBoost < 2) return nullptr;
    // The next weakest attribute isn't tried. While attention is lowest, no offer is made.
    if (!HasBar(weakest.Attribute, *life.Habitat)) return nullptr;
    // With a clip to be watched the offer comes without a draw. Otherwise only a drawn 0 lets it
    // through.
    if (!GameManager::DevMode && !RequireRewardedVideo() && GameReference::GetRandomNumber(0, 5) != 0) return nullptr;

    std::vector<const DataBoost*> rows = DataHub::GetRandomBoostForAttribute.All(weakest.Attribute);
    std::erase_if(rows, [&](const DataBoost* row) {
        const auto& offered = life.OfferedBoostArray;
        // A baby story is dropped once the hero is older than 3. Stories are recognised by their
        // Scenario text, so that text is what must be stored as offered.
        return !row->FitsSpecies(hero.PetType()->SuperPetType) || (row->MustBeBaby && hero.Age > 3) ||
               !row->FitsHabitat(life.Habitat->HabitatType) ||
               std::any_of(offered.begin(), offered.end(), [row](const std::string& text) {
                   return GameReference::FastCompareStringWithString(row->Scenario, text);
               });
    });
    // Membership is tested by address, which works only while `rows` points into BoostSet itself
    // and not at copies.
    return TextMemory::DrawFitting(DataHub::BoostSet,
                                   [&rows](const DataBoost& row) { return std::ranges::count(rows, &row) > 0; });
}

bool RequireRewardedVideo() {
    return UIAdManager::IsRewardedVideoAvailable() && GameManager::Inst().Services->IsOnline() &&
           GameManager::Vars().MinutesSinceLastAd() > 0;
}

std::string StringForAttribute(BOOST_ATTRIBUTE attribute) {
    switch (attribute) {
        case BOOST_ATTRIBUTE::HAPPINESS:
            return "Happiness";
        case BOOST_ATTRIBUTE::HEALTH:
            return "Health";
        case BOOST_ATTRIBUTE::LOVE:
            return "Love";
        case BOOST_ATTRIBUTE::CUTENESS:
            return "Cuteness";
        case BOOST_ATTRIBUTE::ATTENTION:
            return "Attention";
        case BOOST_ATTRIBUTE::RESPECT:
            return "Respect";
        default:
            return "";
    }
}

// A watched clip adds one point for most attributes, love going from 2 to 3. For happiness and
// health a draw is added to 4: a 1 makes 5, a 0 leaves the unpaid value.
int BoostImpactForAttributeAfterWatchingAd(BOOST_ATTRIBUTE attribute, bool afterAd) {
    switch (attribute) {
        case BOOST_ATTRIBUTE::LOVE:
            return afterAd ? 3 : 2;
        case BOOST_ATTRIBUTE::HAPPINESS:
        case BOOST_ATTRIBUTE::HEALTH:
            return afterAd ? 4 + GameReference::GetRandomNumber(0, 2) : 4;
        default:
            return afterAd ? 4 : 3;
    }
}

}  // namespace Tavrine::BoostInterface
