// The birth of a litter.
#include "Samples.h"

namespace Tavrine::Sample {
namespace {

// A female hero is the mother herself and a new adult male the father. Otherwise a new adult
// female is the mother and the hero the father.
SimSuperPet* Pregnant() {
    const bool isHero = Hero().Gender == GENDER::FEMALE;
    SimSuperPet& mother = isHero ? Hero() : NewAdult(GENDER::FEMALE);
    // The assignment replaces whatever fathers were listed before; the next line may add a second
    // one, for a litter of mixed descent.
    mother.ActiveSuperPetSpermArray = {isHero ? &NewAdult(GENDER::MALE) : &Hero()};
    if (Heads()) mother.ActiveSuperPetSpermArray.push_back(&NewAdult(GENDER::MALE));
    return &mother;
}

const Samples samples({
    {"litter", HOUSEHOLD, [] { return Make("ScenarioBirthLitter", Pregnant()); }},
});

}  // namespace
}  // namespace Tavrine::Sample
