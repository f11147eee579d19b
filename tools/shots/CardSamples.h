#pragma once

#include <memory>
#include <span>

#include "core/Types.h"

// For each card a situation in which it comes, brought about in a real life. The gallery shows them, and the tests
// play them through with every answer.
namespace Tavrine {

class Scenario;
class SimPerson;
class SimPet;
class SimSuperPet;

struct CardSample {
    const char* Name;  // of its pages
    HABITAT Home;
    std::shared_ptr<Scenario> (*Make)();  // another one each time; not yet refreshed
};
std::span<const CardSample> CardSamples();

namespace Sample {

// A hero of three years and of the edition's species, anywhere in the world, becomes the current life.
void BeginLife(HABITAT home);

SimPerson& MainPerson();
// These move in with the hero.
SimSuperPet& NewNeighbor();
SimSuperPet& NewAdult(GENDER gender);
SimPet& NewPet();

}  // namespace Sample
}  // namespace Tavrine
