/*
 * Picks the animal of the hero's home that a card needs. BestAnimal does the work: it drops the
 * living animals that fail the filter and returns the highest ranked. GetAggressiveAnimal hands it
 * a filter and a rank of its own.
 */
#include "world/habitats/AnimalSearch.h"

#include <algorithm>
#include <vector>

#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/Surroundings.h"

namespace Tavrine {

AnyAnimal BestAnimal(const std::function<bool(AnyAnimal)>& fits, const std::function<float(AnyAnimal)>& rank) {
    std::vector<AnyAnimal> animals = Surroundings::HeroHome().GetAllAliveAnimals();
    std::erase_if(animals, std::not_fn(fits));
    return animals.empty() ? AnyAnimal() : *std::ranges::max_element(animals, {}, rank);
}

bool IsInScentDatabase(const SimAnimal* animal) {
    return animal->HeroKnowsAnimal && animal->HeroAgeAtLastSniff != -1;
}

bool IsHerosYoung(AnyAnimal animal) {
    // A small pet has no SuperPet, so that test must come before anything is read through it.
    return animal.SuperPet && !animal->IsGrownUp() &&
           animal.SuperPet->GetRelationshipType() == SUPER_PET_RELATIONSHIP_TYPE::OFFSPRING;
}

// Rank settles a quarrel, and so for a while does a recent one, or somebody's stepping in.
AnyAnimal GetAggressiveAnimal() {
    // The rank is aggression less relationship: 60 and 10 give 50, which beats 70 and 24 with 46.
    return BestAnimal(
        [](AnyAnimal animal) {
            return animal->KnowsRank() && !IsHerosYoung(animal) &&
                   animal->HeroDominanceStatus == DOMINANCE_STATUS::EQUAL && animal->Att_aggression >= 20 &&
                   animal->HeroRelationshipStrength < 25 &&
                   !HappenedWithin(3, animal->HeroAgeAtLastAggressionTowardHero) &&
                   !HappenedWithin(7, animal->HeroAgeAtLastDeterredFromBotheringHero);
        },
        [](AnyAnimal animal) { return animal->Att_aggression - animal->HeroRelationshipStrength; });
}

}  // namespace Tavrine
