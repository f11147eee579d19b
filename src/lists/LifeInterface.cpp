/*
 * Turns the state of the current life into what the main screen shows, and presses on that screen
 * into steps of the life. RefreshUI reads the hero and its home and hands over one full set of
 * values; nothing is stored here between calls. The button functions look at the hero's Alive flag
 * at the moment of the press to choose between the living hero's path and the dead one's.
 */
#include "lists/LifeInterface.h"

#include "core/GameManager.h"
#include "core/text/English.h"
#include "data/YearTexts.h"
#include "emoji/EmojiHub.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/menus/BoostInterface.h"
#include "scenarios/menus/Menus.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/telling/Money.h"

namespace Tavrine::LifeInterface {

namespace {

// "Ann Park's Pet", "Park Family Pet", "Stray on Mulberry Street"
std::string HouseholdStatus(const SimHabitat& home) {
    // A pet with a main human and fewer than two living humans at home is named after that person.
    // In any other case the home's name is used: "Park Residence" becomes "Park Family Pet".
    const SimPerson* owner = home.GetMainHuman();
    if (owner && home.GetAllAliveHumans().size() < 2) {
        return GameReference::AddPossessionToNameString(owner->Name.FullName()) + " Pet";
    }
    static constexpr std::string_view residence = "Residence";
    std::string status = home.Name;
    // Replaces each occurrence. The loop ends because the new text doesn't contain the word that
    // is searched for; a name without that word stays as it is.
    for (size_t at; (at = status.find(residence)) != std::string::npos;) {
        status.replace(at, residence.size(), "Family Pet");
    }
    return status;
}

std::string StatusLine(const SimSuperPetHero& hero, const SimHabitat& home) {
    // Comes before the switch, so that a dead hero's last home is not mentioned.
    if (!hero.Alive) return "Deceased";
    switch (home.HabitatType) {
        case HABITAT::HOUSEHOLD:
            return HouseholdStatus(home);
        case HABITAT::STREET:
            return "Stray on " + home.Name;
        case HABITAT::SHELTER:
            return "Imprisoned at " + home.Name;
        case HABITAT::PET_STORE:
            return "For Sale at " + home.Name + " for " + GameReference::CurrencyStringForAmount(hero.PetStoreValue);
        default:
            return "";
    }
}

T1_BUTTON_STATE ButtonFor(HABITAT home) {
    if (home == HABITAT::STREET) return T1_BUTTON_STATE::STREET;
    if (home == HABITAT::SHELTER) return T1_BUTTON_STATE::SHELTER;
    // A kind of home not named here gets the household button, while StatusLine leaves its line
    // empty.
    return home == HABITAT::PET_STORE ? T1_BUTTON_STATE::PET_STORE : T1_BUTTON_STATE::HOUSEHOLD;
}

}  // namespace

void RefreshUI() {
    const std::shared_ptr<Life>& life = GameManager::Inst().Life;
    // Leaves the screen untouched until there is a life with both a hero and a home.
    if (!life || !life->Hero || !life->Habitat) return;
    SimSuperPetHero& hero = *life->Hero;
    const SimHabitat& home = *life->Habitat;
    // A dead hero counts as worth 0, which also makes its sign 0.
    const float value = hero.Alive ? hero.PetValue() : 0;
    // The sign ignores amounts below one: 0.6 and -0.6 give 0, 1 gives 1 and -250 gives -1. The
    // fields have to stay in the order in which the struct declares them.
    GameManager::Inst().Screen->RefreshUI({
        .T1ButtonState = hero.Alive ? ButtonFor(home.HabitatType) : T1_BUTTON_STATE::DEATH,
        .HeroFullName = hero.Name.Name,
        .OccupationString = StatusLine(hero, home),
        .HeroCountryCode = hero.PlaceOfResidence ? hero.PlaceOfResidence->CountryCode : "",
        .OccupationImage = hero.Alive ? home.EmojiString() : EmojiHub::EmojiForDeath(),
        .HeroIsInHeat = hero.InHeat,
        .GenderTag = hero.GetGenderTag(),
        .HeroValueString = GameReference::CurrencyStringForAmount(value),
        .HeroValueSign = value >= 1    ? 1
                         : value <= -1 ? -1
                                       : 0,
    });
}

void UserSelectsBigTButton() {
    GameManager& game = GameManager::Inst();
    // Having no life at all is treated like a dead hero: a new random life begins.
    if (game.Life && game.Life->Hero->Alive)
        game.Life->IncrementAge();
    else
        game.CreateNewRandomLife();
}

void UserSelectsProfile() {
    GameManager& game = GameManager::Inst();
    if (GameManager::Hero()->Alive)
        game.Chain.ShowScenario(ScenarioRegistry::Make("ScenarioProfileHero"));
    else
        game.Screen->ShowGravestone();
}

void CheckForBoosts() {
    const DataBoost* row = BoostInterface::GetAvailableBoost();
    if (!row) return;
    GameManager& game = GameManager::Inst();
    game.Screen->ShowBoost(row->Attribute, Boost(*row));
    // Noted as soon as the offer is shown, whether or not the player takes it up.
    game.Life->AgeAtLastOfferedBoost = game.Life->Hero->Age;
}

void HideAnyBoosts() {
    GameManager::Inst().Screen->HideBoosts();
}

}  // namespace Tavrine::LifeInterface
