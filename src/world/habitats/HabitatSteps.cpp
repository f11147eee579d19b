/*
 * Carries out the changes of staff and animals that habitats share, and queues the cards that tell
 * of them. New members go straight into the habitat's arrays, and those who leave go to the
 * archive in GameManager::Past before they are struck from the arrays. An animal taken back from
 * the archive is the exception: it is returned without being added to the habitat, which is left
 * to the caller.
 */
#include "world/habitats/HabitatSteps.h"

#include "core/GameManager.h"
#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimJob.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/Surroundings.h"

namespace Tavrine::HabitatSteps {

using GameReference::GetRandomNumber;

// A null card is dropped, so callers needn't check what they were given.
void Queue(std::shared_ptr<Scenario> card) {
    if (card) GameManager::Inst().Chain.IncrementAgeScenarioQueueArray.push_back(std::move(card));
}

// ---- Staff

static SimPerson* Hire(SimHabitat& habitat) {
    SimPerson* person =
        PersonAndPetGenerator::GenerateEmployeeForHabitatInPlace(*habitat.Home, habitat.HabitatType, *habitat.Place);
    habitat.HumanArray.push_back(person);
    return person;
}

void HireStaff(SimHabitat& habitat) {
    const int count = GetRandomNumber(0, 3) == 0 ? 3 : 2;
    for (int i = 0; i < count; i++) Hire(habitat);
}

void RenewStaff(SimHabitat& habitat) {
    // The first loop just notes who goes. Hiring in it would add to HumanArray while it is being
    // walked and make the loop's iterators invalid.
    std::vector<SimPerson*> gone;
    for (SimPerson* person : habitat.HumanArray) {
        const bool retired = person->Alive && person->Script->OccupationType == OCCUPATION_TYPE::RETIREE;
        if (person->Alive && !retired) continue;
        gone.push_back(person);
        GameManager::Past()->HumanArchiveArray.push_back(person);
        // Retirement gets a card, death gets none here, and neither is told of a habitat where the
        // hero doesn't live.
        if (retired && habitat.IsCurrent()) Queue(ScenarioRegistry::Make("ScenarioEmployeeRetired", person));
    }
    // Whoever follows has another name.
    for (size_t i = 0; i < gone.size(); i++) {
        SimPerson* person = Hire(habitat);
        if (habitat.IsCurrent()) Queue(ScenarioRegistry::Make("ScenarioEmployeeNew", person));
    }
    // Those who left stay in the array until all the hiring is done, so that their names still
    // count as taken.
    std::erase_if(habitat.HumanArray, [&](SimPerson* person) { return std::ranges::count(gone, person) > 0; });
}

SimPerson* MostSeniorPerson(const SimHabitat& habitat) {
    const auto seniority = [](const SimPerson* person) {
        return person->Script && person->Script->Job ? person->Script->Job->SeniorityTrackPositionZI : 0;
    };
    SimPerson* senior = nullptr;
    for (SimPerson* person : habitat.HumanArray) {
        // A person without a job counts as 0. Of equals the first in the array stays.
        if (person->Alive && (!senior || seniority(person) > seniority(senior))) senior = person;
    }
    return senior;
}

// ---- Animals

SUPER_PET_TYPE MostlyHeroSpecies() {
    const SUPER_PET_TYPE own = GameManager::Hero()->PetType()->SuperPetType;
    const SUPER_PET_TYPE other = own == SUPER_PET_TYPE::DOG ? SUPER_PET_TYPE::CAT : SUPER_PET_TYPE::DOG;
    return GetRandomNumber(0, 4) == 3 ? other : own;
}

SimSuperPet* AddNewSuperPet(SimHabitat& habitat, SUPER_PET_TYPE species, bool canBeCustom) {
    SimSuperPet* animal = PersonAndPetGenerator::GenerateRandomSuperPetOfTypeForHabitatInPlaceAndIsBaby(
        species, habitat, false, canBeCustom);
    habitat.SuperPetArray.push_back(animal);
    return animal;
}

void SendAway(SimHabitat& habitat, AnyAnimal animal, std::optional<HABITAT> to) {
    if (animal.Pet) {
        GameManager::Past()->AddToArchivePet(*animal.Pet);
        std::erase(habitat.PetArray, animal.Pet);
        return;
    }
    // The script is told before the animal is archived. Small pets have returned above, so `to`
    // has no effect on them.
    if (to) animal.SuperPet->Script->ChangeHabitat(*to);
    GameManager::Past()->AddToArchiveSuperPet(*animal.SuperPet);
    std::erase(habitat.SuperPetArray, animal.SuperPet);
}

int ArchiveDeadSuperPets(SimHabitat& habitat) {
    // The test also does the archiving. That works because erase_if asks once for each animal, so
    // none is archived twice.
    return static_cast<int>(std::erase_if(habitat.SuperPetArray, [](SimSuperPet* animal) {
        if (animal->Alive) return false;
        GameManager::Past()->AddToArchiveSuperPet(*animal);
        return true;
    }));
}

int ArchiveDeadPets(SimHabitat& habitat) {
    return static_cast<int>(std::erase_if(habitat.PetArray, [](SimPet* pet) {
        if (pet->Alive) return false;
        GameManager::Past()->AddToArchivePet(*pet);
        return true;
    }));
}

SimSuperPet* PickWantedAnimal(const std::vector<SimSuperPet*>& animals) {
    if (animals.empty()) return nullptr;
    if (GetRandomNumber(0, 5) == 4) return GameReference::PickRandom(animals);
    // Of several with the same attention the first in the list is taken.
    return *std::max_element(animals.begin(), animals.end(), [](const SimSuperPet* one, const SimSuperPet* other) {
        return one->Att_attention < other->Att_attention;
    });
}

SimSuperPet* TakeSuperPetFromArchive(const SimHabitat& habitat, SUPER_PET_TYPE species) {
    auto& archive = GameManager::Past()->SuperPetArchiveArray;
    std::vector<SimSuperPet*> candidates;
    for (SimSuperPet* animal : archive) {
        // Animals with a kennel code never come back this way, nor do those with fewer than 2
        // age-ups in their current habitat.
        if (!animal->Alive || !animal->KennelCode.empty() || animal->AgeUpsInCurrentHabitat < 2) continue;
        if (species != SUPER_PET_TYPE::BOTH && animal->PetType()->SuperPetType != species) continue;
        // Each animal has its own draw: a craziness of 80 passes when less than 80 is drawn, and 0
        // never passes.
        if (animal->Att_craziness <= GetRandomNumber(0, 100)) continue;
        if (animal->PlaceOfResidence->CountryCode != habitat.Place->CountryCode) continue;
        if (Surroundings::HasAnimalCalled(habitat, animal->Name.Name)) continue;
        candidates.push_back(animal);
    }
    // Where the hero lives, six age-ups with it weigh 4 and one weighs 1. A relative without any
    // weighs 10, a stranger 1. Elsewhere all weigh the same.
    const auto found = GameReference::PickWeighted(candidates, [&](const SimSuperPet* animal) {
        if (!habitat.IsCurrent()) return 1;
        if (animal->AgeUpsWithHero >= 1) return std::min(animal->AgeUpsWithHero, 4);
        return animal->IsKin() ? 10 : 1;
    });
    if (found == candidates.end()) return nullptr;
    // `found` points into candidates, not into the archive, so it stays valid after this.
    std::erase(archive, *found);
    (*found)->Script->ChangeHabitat(habitat.HabitatType);
    return *found;
}

}  // namespace Tavrine::HabitatSteps
