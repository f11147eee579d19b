// The year's random card.
#include <algorithm>
#include <stdexcept>
#include <string>
#include <vector>

#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "engine/Log.h"
#include "meta/GameVars.h"
#include "scenarios/framework/DumbScenario.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "world/life/Life.h"

namespace Tavrine {

namespace {

// These come whenever they can, in this order, and before any lottery.
constexpr const char* URGENT[] = {
    "ScenarioPetStoreHeroSale", "ScenarioShelterDropOffFromPetStore", "ScenarioFemaleHeroHeat",
    "ScenarioCarRide",          "ScenarioHouseholdOffspringLeave",    "ScenarioAnimalAttackInbound",
    "ScenarioSuperPetHeat",
};

// A card's entry in the draw. Weight counts in relation to the other tickets in the drum: with
// both in, 70 comes ten times as often as 7.
struct Ticket {
    int Weight;
    const char* Card;
    int MinLivesCompleted = 0;  // some things are not for beginners
};
// Only cards that pass the tests of the year enter the drum, so the chance of each rises when
// others stay out.
constexpr Ticket TICKETS[] = {
    {70, "ScenarioAdoptionOpportunity"},
    {70, "ScenarioAnimalAggressionInbound"},
    {70, "ScenarioAnimalPlayInbound"},
    {70, "ScenarioFemaleHeroMateInbound"},
    {70, "ScenarioHouseholdAggressiveBaby"},

    {14, "ScenarioEncounterMailCarrier"},
    {14, "ScenarioHouseholdAnimalNew"},
    {14, "ScenarioHumanPushCruelty"},
    {14, "ScenarioOtherAnimalsFight"},
    {14, "ScenarioStreetAnimalKicksOutHero"},
    {14, "ScenarioShelterEuthanize"},
    {14, "ScenarioStreetEncounterHuman"},
    {14, "ScenarioGameChaseAnimalCatcher"},
    {14, "ScenarioTrickPush"},
    {14, "ScenarioEscapeOpportunityPush"},
    {14, "ScenarioOwnerSad"},
    {14, "ScenarioOwnerHappy"},
    {14, "ScenarioHumanPushCuddle"},
    {14, "ScenarioMaleHeroMateGay", 1},
    {14, "ScenarioFemaleHeroMateInterspecies", 1},

    {7, "ScenarioPetStoreReturn"},
    {7, "ScenarioGhostEncounter"},
    {7, "ScenarioParanormalPhenomenon"},
    {7, "ScenarioParanormalEncounter"},
    {7, "ScenarioHumanPushPraise"},
    {7, "ScenarioTemptation"},
    {7, "ScenarioAnimalSubmissionInbound"},
    {7, "ScenarioShelterDropOffFromHousehold"},
    {7, "ScenarioPushWalk"},
    {7, "ScenarioStreetScavengePush"},
    {7, "ScenarioMaleHeroThreesome", 2},
    {7, "ScenarioFemaleHeroThreesome", 2},

    {5, "ScenarioHouseholdBurglary"},
    {5, "ScenarioOwnerCheats", 1},
    {5, "ScenarioOwnerHiresProstitute", 1},
    {5, "ScenarioOwnerDrug", 1},

    {3, "ScenarioStreetAbandon"},
    {3, "ScenarioShelterRiotOpportunity"},
    {3, "ScenarioHouseholdAnimalEscape"},
    {3, "ScenarioEncounterStreetPerson"},
    {3, "ScenarioEncounterAnimal"},
    {3, "ScenarioHumanMessWithPush"},
    {3, "ScenarioAnimalMessWithPush"},

    {2, "ScenarioOwnerLeftInCar"},
    {2, "ScenarioEncounterProstitute", 1},
    {2, "ScenarioPartyDrug", 1},

    {1, "ScenarioOwnerEmigration"},
    {1, "ScenarioLightningStrike"},
    {1, "ScenarioSomeoneChokes"},
};
// Checked while compiling, since a card without a positive weight would have no proper share in
// the draw.
static_assert(std::ranges::all_of(TICKETS, [](const Ticket& ticket) { return ticket.Weight > 0; }));

// The card that the makers wish for has more tickets than all others together.
constexpr int DEV_WEIGHT = 700;

// A test that fails counts as no, and the year goes on.
bool IsEligible(const char* card) {
    const ScenarioClass* known = ScenarioRegistry::Find(card);
    try {
        // An unknown name, or a card without a test of its own, takes the same way as a test that
        // throws: it is logged, mailed and counted as no. A misspelt name in the tables thus shows
        // up here.
        if (!known || !known->IsEligibleForRandomPush) throw std::logic_error("no such card comes at random");
        return known->IsEligibleForRandomPush();
    } catch (const std::exception& error) {
        const std::string failure =
            "Error in Scenario (ScenarioIsEligibleForRandomPush): " + std::string(card) + "   Error: " + error.what();
        Log::Error(failure);
        GameManager::Inst().Services->SendEmail(failure);
        return false;
    }
}

}  // namespace

// The first urgent card that is eligible wins without a draw, and neither its last appearance nor
// the number of completed lives is asked about. Otherwise the eligible tickets go into a drum,
// from which a card is drawn unless the tables have their turn.
std::shared_ptr<Scenario> Life::GetRandomPushScenario() {
    for (const char* card : URGENT) {
        if (IsEligible(card)) return ScenarioRegistry::Make(card);
    }

    std::vector<Ticket> drum;
    const auto enter = [&](const Ticket& ticket) {
        if (GameManager::Vars().LivesCompleted < ticket.MinLivesCompleted) return;
        // A card that came one age-up ago sits out; after two it may enter again.
        if (IsEligible(ticket.Card) && AgeUpsSinceScenario(ticket.Card) > 1) drum.push_back(ticket);
    };
    for (const Ticket& ticket : TICKETS) enter(ticket);
    const std::string& wished = GameManager::Inst().DevPushScenario;
    // The wished card passes through the same tests, so it still stays out when it isn't eligible
    // or came too recently. The weights in TICKETS add up to 694, just under its 700; whoever
    // raises them must keep DEV_WEIGHT above the sum. The ticket only borrows the text of wished.
    if (GameManager::DevMode && !wished.empty()) enter({DEV_WEIGHT, wished.c_str()});

    // Cards from the tables have their turn when they have been away for a while.
    if (drum.empty() || (AgeUpsSinceLastDumbScenario() > 5 && GameReference::GetRandomNumber(0, 3) != 0)) {
        // Reached when the drum is empty, or when the last card from the tables is six or more
        // age-ups away and the number drawn isn't 0. The result may be null, and then no card from
        // the drum replaces it.
        return DumbScenarioInterface::GetARandomPushDumbScenario();
    }
    // The drum holds at least one ticket here, so the draw has something to point to.
    return ScenarioRegistry::Make(GameReference::PickWeighted(drum, &Ticket::Weight)->Card);
}

}  // namespace Tavrine
