#pragma once

#include <initializer_list>
#include <memory>
#include <span>

#include "core/Random.h"
#include "scenarios/framework/Now.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

// For each card a situation in which it comes, brought about in a real life. The gallery shows them, and the tests
// play them through with every answer. Each file of this folder has those of some related cards.
namespace Tavrine {

class SimCar;

struct CardSample {
    const char* Name;  // of its pages
    HABITAT Home;
    std::shared_ptr<Scenario> (*Make)();  // another one each time; not yet refreshed
    bool OutlastsMove = false;            // else it is news of the home, and is skipped once the hero has left
};
std::span<const CardSample> CardSamples();  // by name

namespace Sample {

// At the foot of each file: const Samples samples({{"trombone", HOUSEHOLD, Trombone}, ...});
struct Samples {
    Samples(std::initializer_list<CardSample> samples);
};
constexpr bool ANYWHERE = true;  // for OutlastsMove

using enum HABITAT;
using GameReference::GetRandomNumber;
using Now::City;
using Now::Hero;
using ScenarioRegistry::Make;
using Card = std::shared_ptr<Scenario>;

// A hero of three years and of the edition's species, anywhere in the world, becomes the current life.
void BeginLife(HABITAT home);

void LiveWhereAnythingGoes();  // the city is in a country from now on where bars and escorts are in place
SUPER_PET_TYPE Species();
bool Heads();  // every other time

SimPerson& MainPerson();
SimPerson* Married();                  // the main person, just married
SimSuperPetDisease& AnimalsDisease();  // which the hero has just caught
SimCar& SomeCar();

// These move in with the hero.
SimSuperPet& NewNeighbor();
SimSuperPet& NewAdult(GENDER gender);
SimPet& NewPet();

template <class Someone>
Someone* Dead(Someone& someone) {
    someone.Die();
    return &someone;
}
SimSuperPet* DeadInItsTime();  // a new neighbor, as old as it was to get

}  // namespace Sample
}  // namespace Tavrine
