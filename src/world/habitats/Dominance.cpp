#include "core/GameManager.h"
#include "core/Life.h"
#include "core/Random.h"
#include "core/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/habitats/SimPet.h"

namespace Tavrine {

namespace {

float Respect(const AnyAnimal& animal) {
    return animal.SuperPet ? animal.SuperPet->Att_respect : animal.Pet->Att_respect;
}

template <class Same>
int Rank(const std::vector<AnyAnimal>& hierarchy, Same same) {
    const auto found = std::find_if(hierarchy.begin(), hierarchy.end(), same);
    return found == hierarchy.end() ? 1 : static_cast<int>(found - hierarchy.begin()) + 1;
}

// A grudge ends when the hero has outgrown or won over the animal, or after four years.
template <class Animal>
void EndVendettaIfApplicable(Animal& animal, const SimSuperPetHero& hero) {
    if (!animal.HasActiveVendetta()) return;
    if (hero.Att_respect > animal.Att_respect || animal.HeroRelationshipStrength > 30 ||
        hero.Age - animal.HeroAgeAtLastVendettaBegin > 16) {
        animal.EndVendetta();
    }
}

}  // namespace

// Among equals dogs and cats stand before small animals, and the hero comes last.
std::vector<AnyAnimal> SimHabitat::GetDominanceHierarchyArray() const {
    std::vector<AnyAnimal> hierarchy;
    for (SimSuperPet* animal : GetAllAliveSuperPets()) hierarchy.push_back(animal);
    for (SimPet* pet : GetAllAlivePets()) hierarchy.push_back(pet);
    if (IsCurrent()) hierarchy.push_back(GameManager::Hero());
    std::stable_sort(hierarchy.begin(), hierarchy.end(),
                     [](const AnyAnimal& one, const AnyAnimal& other) { return Respect(one) > Respect(other); });
    return hierarchy;
}

AnyAnimal SimHabitat::GetTopAnimalInDominanceHierarchy() const {
    const auto hierarchy = GetDominanceHierarchyArray();
    return hierarchy.empty() ? AnyAnimal() : hierarchy.front();
}

int SimHabitat::GetDominanceHierarchyRankForSuperPet(const SimSuperPet* superPet) const {
    return Rank(GetDominanceHierarchyArray(), [superPet](const AnyAnimal& one) { return one.SuperPet == superPet; });
}

int SimHabitat::GetDominanceHierarchyRankForPet(const SimPet* pet) const {
    return Rank(GetDominanceHierarchyArray(), [pet](const AnyAnimal& one) { return one.Pet == pet; });
}

void SimHabitat::CalibrateAnimalRespectAttributes() {
    const auto hierarchy = GetDominanceHierarchyArray();
    const SimSuperPetHero* hero = GameManager::Hero();
    const int count = static_cast<int>(hierarchy.size());
    for (int rank = 1; rank <= count && count >= 3; rank++) {
        const AnyAnimal& animal = hierarchy[rank - 1];
        if (animal.SuperPet == hero) continue;
        float& respect = animal.SuperPet ? animal.SuperPet->Att_respect : animal.Pet->Att_respect;
        if (rank == 1)
            respect = 95 + GameReference::GetRandomNumber(0, 5);
        else if (rank == count)
            respect = GameReference::GetRandomNumber(0, 5);
        else
            respect = 100.0f * (count - rank) / (count - 1);
    }
    for (SimSuperPet* animal : GetAllAliveSuperPets()) EndVendettaIfApplicable(*animal, *hero);
    for (SimPet* pet : GetAllAlivePets()) EndVendettaIfApplicable(*pet, *hero);
}

}  // namespace Tavrine
