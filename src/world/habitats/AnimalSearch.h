#pragma once

#include <functional>

#include "world/animals/AnyAnimal.h"

// Finding the animal that a card is to be about.
namespace Tavrine {

// The living animal of the hero's home that fits and ranks highest. Of equals it is the first, and dogs and cats come
// before small pets. Nobody when none fits.
AnyAnimal BestAnimal(const std::function<bool(AnyAnimal)>& fits, const std::function<float(AnyAnimal)>& rank);

bool IsInScentDatabase(const SimAnimal* animal);

bool IsHerosYoung(AnyAnimal animal);  // its own puppy or kitten

// Who of the hero's home is most against it; nobody when all is well.
AnyAnimal GetAggressiveAnimal();

}  // namespace Tavrine
