/*
 * Turns one roll of a hundred-sided die into at most one event in the hero's life. Meddle chooses
 * the event, which then draws whom it concerns from the same dice and checks its own conditions.
 * Mating is noted with the animals themselves, while the other events hand a card to the game's
 * chain. All of it works on GameManager's current life, so there must be one.
 */
#include "Fate.h"

#include "app/GameManager.h"
#include "data/DogsAndCats.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/habitats/Habitats.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

using namespace Tavrine;

static SimSuperPetHero& Hero() {
    return *GameManager::Hero();
}

static SimHabitat& Home() {
    return *GameManager::Inst().Life->Habitat;
}

static void Show(std::shared_ptr<Scenario> card) {
    GameManager::Inst().Chain.ShowScenario(std::move(card));
}

void Fate::Meddle() {
    static constexpr struct {
        void (Fate::*Happen)();
        int Percent;
    } EVENTS[] = {{&Fate::Mate, 20}, {&Fate::Misbehave, 20}, {&Fate::Charm, 10},
                  {&Fate::Move, 5},  {&Fate::Mourn, 10},     {&Fate::Frighten, 5}};
    if (!isEventful || !Hero().Alive || Hero().Age < 4) return;
    int roll = Roll(100);
    // Takes each share off the roll until it falls below zero. A roll of 45 goes to 25, 5 and -5,
    // which is Charm. The shares add up to 70, so from 70 up nothing happens.
    for (const auto& event : EVENTS) {
        if ((roll -= event.Percent) < 0) return (this->*event.Happen)();
    }
}

void Fate::Mate() {
    SimSuperPet* partner = Pick(Home().GetAllAliveSuperPets());
    // Pick gives null when the list is empty.
    if (!partner || partner->Gender == Hero().Gender) return;
    if (partner->PetType()->SuperPetType != Hero().PetType()->SuperPetType) return;
    if (!partner->WillMateWithHero() || partner->GetMatingResult() != MATING_RESULT::SUCCESS) return;
    // Whichever of the two is the hero, the male is noted with the female.
    if (Hero().Gender == GENDER::FEMALE)
        Hero().ActiveSuperPetSpermArray.push_back(partner);
    else
        partner->ActiveSuperPetSpermArray.push_back(&Hero());
}

void Fate::Misbehave() {
    SimPerson* witness = Pick(Home().GetAllAliveHumans());
    const int offense = 1 + Roll(5);
    if (!witness) return;
    // An offense of 5 becomes an attack half the time, so one in ten does.
    if (offense == 5 && Roll(2) == 0) {
        return Show(Home().GetDisciplineScenarioWithPersonAndForStringAndOffenseScoreAndFollowsAttack(
            witness, "biting the hand that feeds", offense, true));
    }
    Show(Home().GetAnyDisciplineScenarioAfterHeroMisbehavesInFrontOfPersonWithOffenseScoreAndForString(
        witness, offense, "eating the rent"));
}

void Fate::Charm() {
    SimPerson* person = Pick(Home().GetAllAliveHumans());
    if (person) Show(Home().GetAnyPraiseScenarioAfterHeroEndearsPersonWithPraiseScore(person, 1 + Roll(5)));
}

void Fate::Move() {
    const HABITAT type = Pick<HABITAT>({HABITAT::HOUSEHOLD, HABITAT::STREET, HABITAT::SHELTER, HABITAT::PET_STORE});
    SimHabitat& destination = *Hero().PlaceOfResidence->GetAHabitatForType(type);
    // Drawing the habitat that the hero already lives in means no move.
    if (&destination != &Home()) Show(TransitionToNewHabitat(destination));
}

void Fate::Mourn() {
    const Life& life = *GameManager::Inst().Life;
    std::vector<ScenarioSubject> dead;
    const auto gather = [&dead](const auto& list) {
        for (auto* someone : list) {
            if (!someone->Alive && someone->AgeUpsWithHero > 0) dead.push_back(someone);
        }
    };
    gather(life.Past.HumanArchiveArray);
    gather(life.GetAllSuperPetsArray());
    gather(life.GetAllPetsArray());
    Show(ScenarioRegistry::Make("ScenarioMournDeath", Pick(dead)));
}

// A ghost, to a hero that has no health left.
void Fate::Frighten() {
    // Meddle comes here on 5 rolls of 100 and this die passes 1 in 20: about once in 400 calls.
    if (Hero().Att_health <= 1 && Roll(20) == 0) Show(ScenarioRegistry::Make("ScenarioFatalHeartAttack"));
}
