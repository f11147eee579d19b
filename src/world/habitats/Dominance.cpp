// The pecking order of a habitat. It is never stored: it follows from the animals' respect.

#include <algorithm>

#include "core/GameManager.h"
#include "core/Random.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"

namespace Tavrine {

// Among equals dogs and cats stand before small animals, and the hero comes last.
std::vector<AnyAnimal> SimHabitat::GetDominanceHierarchyArray() const {
    std::vector<AnyAnimal> hierarchy = GetAllAliveAnimals();
    if (IsCurrent()) hierarchy.push_back(GameManager::Hero());
    std::ranges::stable_sort(hierarchy, std::greater(), [](const AnyAnimal& animal) { return animal->Att_respect; });
    return hierarchy;
}

AnyAnimal SimHabitat::GetTopAnimalInDominanceHierarchy() const {
    const auto hierarchy = GetDominanceHierarchyArray();
    return hierarchy.empty() ? AnyAnimal() : hierarchy.front();
}

int SimHabitat::GetDominanceHierarchyRank(const SimAnimal* animal) const {
    const auto hierarchy = GetDominanceHierarchyArray();
    const auto found = std::ranges::find(hierarchy, animal, &AnyAnimal::Get);
    return found == hierarchy.end() ? 1 : static_cast<int>(found - hierarchy.begin()) + 1;
}

int SimHabitat::GetDominanceHierarchyRankForSuperPet(const SimSuperPet* superPet) const {
    return GetDominanceHierarchyRank(superPet);
}

void SimHabitat::CalibrateAnimalRespectAttributes() {
    const auto hierarchy = GetDominanceHierarchyArray();
    const SimSuperPetHero& hero = *GameManager::Hero();
    const int count = static_cast<int>(hierarchy.size());
    for (int rank = 1; rank <= count && count >= 3; rank++) {
        const AnyAnimal& animal = hierarchy[rank - 1];
        if (animal.SuperPet == &hero) continue;
        if (rank == 1)
            animal->Att_respect = 95 + GameReference::GetRandomNumber(0, 5);
        else if (rank == count)
            animal->Att_respect = GameReference::GetRandomNumber(0, 5);
        else
            animal->Att_respect = 100.0f * (count - rank) / (count - 1);
    }

    // A grudge ends when the hero has outgrown or won over the animal, or after four years.
    for (const AnyAnimal& animal : GetAllAliveAnimals()) {
        if (!animal->HasActiveVendetta()) continue;
        if (hero.Att_respect > animal->Att_respect || animal->HeroRelationshipStrength > 30 ||
            hero.Age - animal->HeroAgeAtLastVendettaBegin > 16) {
            animal->EndVendetta();
        }
    }
}

// ---- Nothing in the game asks for this today

int SimHabitat::GetDominanceHierarchyRankForPet(const SimPet* pet) const {
    return GetDominanceHierarchyRank(pet);
}

}  // namespace Tavrine
