/*
 * Stocks a city's pet store and turns its stock over at each age-up. Setup and ageing both see to
 * the staff first, then the dogs and cats, then the other animals, and calibrate respect once the
 * arrays are final. Each renewal counts the dead, may sell one animal and only then orders
 * replacements, so a newcomer is not sold in the age-up it arrives.
 */
#include "world/habitats/SimHabitatPetStore.h"

#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetPast.h"
#include "world/habitats/HabitatSteps.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimCompany.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

static const SavedClass<SimHabitatPetStore> saved;

constexpr int FEWEST_DOGS_AND_CATS = 5;

void SimHabitatPetStore::Create(SimPlace* place) {
    SimHabitat::Create(place);
    HabitatType = HABITAT::PET_STORE;
    // The place must have a pet store company by now: front() on an empty array is undefined.
    Name = place->GetCompanyArrayForCompanyType(COMPANY_TYPE::PET_STORE).front()->CompanyName;
}

void SimHabitatPetStore::SetupForHeroType(SUPER_PET_TYPE superPetType) {
    SimHabitat::SetupForHeroType(superPetType);
    HabitatSteps::HireStaff(*this);
    const int animals = FEWEST_DOGS_AND_CATS + GetRandomNumber(0, 3);
    for (int i = 0; i < animals; i++) {
        HabitatSteps::AddNewSuperPet(*this, HabitatSteps::MostlyHeroSpecies(), true);
    }
    const int pets = 2 + GetRandomNumber(0, 3);
    for (int i = 0; i < pets; i++) AddNewPet();
    CalibrateAnimalRespectAttributes();
}

// The generator may return null; then nothing is added and the caller gets the null, so setup can
// end with fewer pets than it drew.
SimPet* SimHabitatPetStore::AddNewPet() {
    SimPet* pet = PersonAndPetGenerator::GenerateRandomPetStorePetInPlace(*this);
    if (pet) PetArray.push_back(pet);
    return pet;
}

void SimHabitatPetStore::IncrementAge() {
    HabitatSteps::RenewStaff(*this);
    RenewDogsAndCats();
    RenewOtherAnimals();
    CalibrateAnimalRespectAttributes();
}

// The stock keeps its size: what died or was sold is ordered again. Strangers who came for the hero and took another
// animal may have left gaps too.
void SimHabitatPetStore::RenewDogsAndCats() {
    int missing = HabitatSteps::ArchiveDeadSuperPets(*this);
    if (GetRandomNumber(0, 2) == 1) {
        missing++;
        // A copy, so that dropping the ineligible animals narrows the choice without taking them
        // out of the store.
        std::vector<SimSuperPet*> forSale = SuperPetArray;
        std::erase_if(forSale, [](const SimSuperPet* animal) { return !animal->IsEligibleToTransition(); });
        if (SimSuperPet* animal = HabitatSteps::PickWantedAnimal(forSale)) {
            HabitatSteps::SendAway(*this, animal, HABITAT::HOUSEHOLD);
        }
    }
    // Tops up to the minimum even without a death or sale: 3 animals left and missing 0 give 2
    // orders. With 8 left the difference is -3 and missing stands; the cast keeps the subtraction
    // signed.
    missing = std::max(missing, FEWEST_DOGS_AND_CATS - static_cast<int>(SuperPetArray.size()));
    for (int i = 0; i < missing; i++) {
        SimSuperPet* animal = HabitatSteps::AddNewSuperPet(*this, HabitatSteps::MostlyHeroSpecies(), false);
        if (IsCurrent()) animal->UpdateHeroKnowsInHabitat(*this);
    }
}

void SimHabitatPetStore::RenewOtherAnimals() {
    int missing = HabitatSteps::ArchiveDeadPets(*this);
    if (GetRandomNumber(0, 2) == 1) {
        // Counted before the draw, so an empty PetArray still gets a new animal. There is no
        // minimum here as there is for dogs and cats.
        missing++;
        if (SimPet* sold = GameReference::PickRandom(PetArray)) HabitatSteps::SendAway(*this, sold);
    }
    for (int i = 0; i < missing; i++) {
        SimPet* pet = AddNewPet();
        if (pet && IsCurrent()) pet->UpdateHeroKnowsInHabitat(*this);
    }
}

SimPerson* SimHabitatPetStore::GetMainHuman() const {
    return HabitatSteps::MostSeniorPerson(*this);
}

float SimHabitatPetStore::GetLoveAttribute() const {
    // Two parts the usual love, one part the hero's attention: 60 and 90 give (120 + 90) / 3 = 70.
    return (2 * SimHabitat::GetLoveAttribute() + GameManager::Hero()->Att_attention) / 3;
}

void SimHabitatPetStore::Fields(FieldVisitor& visit) {
    SimHabitat::Fields(visit);
    visit("NearbyStreetHabitatName", NearbyStreetHabitatName);
    visit("NumDiscounts", NumDiscounts);
    visit("HeroAgeAtLastDiscount", HeroAgeAtLastDiscount);
}

}  // namespace Tavrine
