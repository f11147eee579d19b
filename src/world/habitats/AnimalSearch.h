#pragma once

#include <functional>

#include "world/animals/AnyAnimal.h"

// Finding the animal that a card is to be about.
namespace Tavrine {

// The living animal of the hero's home that fits and ranks highest. Of equals it is the first, and dogs and cats come
// before small pets. Nobody when none fits.
AnyAnimal BestAnimal(const std::function<bool(AnyAnimal)>& fits, const std::function<float(AnyAnimal)>& rank);

// For what a life remembers by the hero's age at the time, with -1 for never: it happened less than so many age-ups ago.
bool HappenedWithin(int ageUps, int heroAgeAtLast);

bool IsInScentDatabase(const SimAnimal* animal);

bool IsHerosYoung(AnyAnimal animal);  // its own puppy or kitten

// Who of the hero's home is most against it; nobody when all is well.
AnyAnimal GetAggressiveAnimal();

}  // namespace Tavrine
