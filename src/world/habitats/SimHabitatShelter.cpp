/*
 * Runs an animal shelter whose crowd shrinks by adoption and death and grows by arrivals. At each
 * age-up the dead are archived first, so the later steps count and choose among the living.
 * Adoption comes before arrival, which lets a freed place be filled at once, and euthanasia only
 * sets a death date that a later age-up carries out.
 */
#include "world/habitats/SimHabitatShelter.h"

#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "data/DogsAndCats.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/HabitatSteps.h"
#include "world/people/SimCompany.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

static const SavedClass<SimHabitatShelter> saved;

void SimHabitatShelter::Create(SimPlace* place) {
    SimHabitat::Create(place);
    HabitatType = HABITAT::SHELTER;
    Name = place->GetCompanyArrayForCompanyType(COMPANY_TYPE::ANIMAL_SHELTER).front()->CompanyName;
}

void SimHabitatShelter::SetupForHeroType(SUPER_PET_TYPE superPetType) {
    SimHabitat::SetupForHeroType(superPetType);
    HabitatSteps::HireStaff(*this);
    const int count = 6 + GetRandomNumber(0, 5);
    for (int i = 0; i < count; i++) HabitatSteps::AddNewSuperPet(*this, superPetType, true);
    CalibrateAnimalRespectAttributes();
    // With -1 the waiting test below blocks hero age 0, as 0 - (-1) is 1, and lets age 1 pass.
    HeroAgeAtLastEuthanization = -1;
}

void SimHabitatShelter::IncrementAge() {
    HabitatSteps::RenewStaff(*this);
    HabitatSteps::ArchiveDeadSuperPets(*this);
    // Raised before arrivals, so a newcomer's first age-up here is not counted, and before
    // euthanasia, which reads it.
    for (SimSuperPet* animal : SuperPetArray) animal->AgeUpsAtShelter++;
    CheckForAdoption();
    CheckForArrival();
    CheckForEuthanasia();
    CalibrateAnimalRespectAttributes();
}

// Up to 5 animals nobody is adopted, from 6 to 10 only on a roll of 0, and from 11 on a candidate
// is picked every time. The one picked may still be ineligible; no second is tried.
void SimHabitatShelter::CheckForAdoption() {
    const size_t count = SuperPetArray.size();
    if (count <= 5) return;
    if (GetRandomNumber(0, 12) != 0 && count <= 10) return;
    SimSuperPet* animal = HabitatSteps::PickWantedAnimal(SuperPetArray);
    if (!animal->IsEligibleToTransition()) return;
    HabitatSteps::SendAway(*this, animal, HABITAT::HOUSEHOLD);
    if (IsCurrent()) HabitatSteps::Queue(ScenarioRegistry::Make("ScenarioShelterSuperPetAdopted", animal));
}

// The counterpart of adoption: up to 5 animals somebody always comes, from 6 to 9 only on a roll
// of 0, from 10 on nobody.
void SimHabitatShelter::CheckForArrival() {
    const size_t count = SuperPetArray.size();
    if (count > 9 || (count >= 6 && GetRandomNumber(0, 10) != 0)) return;
    const SUPER_PET_TYPE species = GameManager::Hero()->PetType()->SuperPetType;
    SimSuperPet* animal = nullptr;
    if (GetRandomNumber(0, 3) < 2) animal = HabitatSteps::TakeSuperPetFromArchive(*this, species);
    // An animal from the archive must be added here, while AddNewSuperPet adds its animal itself.
    if (animal)
        SuperPetArray.push_back(animal);
    else
        animal = HabitatSteps::AddNewSuperPet(*this, species, true);
    if (IsCurrent()) HabitatSteps::Queue(ScenarioRegistry::Make("ScenarioShelterSuperPetNew", animal));
}

// Now and then one of those who have been here for more than three age-ups is to die within the next.
void SimHabitatShelter::CheckForEuthanasia() {
    if (GetRandomNumber(0, 3) != 0) return;
    const int heroAge = GameManager::Hero()->Age;
    // After a choice at hero age 20, ages 20 and 21 are skipped and 22 is open again. A value of 0
    // means no wait.
    if (HeroAgeAtLastEuthanization != 0 && heroAge - HeroAgeAtLastEuthanization <= 1) return;
    SimSuperPet* chosen = nullptr;
    for (SimSuperPet* animal : SuperPetArray) {
        if (animal->AgeUpsAtShelter <= 3) continue;
        // The highest attention wins, and on a tie the later animal: of 30, 70 and 70 the last is
        // chosen.
        if (!chosen || animal->Att_attention >= chosen->Att_attention) chosen = animal;
    }
    if (!chosen) return;
    chosen->Script->Death.AgeAtDeath = chosen->Age + 1;
    chosen->Script->Death.UpdateDeathType(SUPER_PET_DEATH_TYPE::EUTHANIZE);
    // Set only when an animal was chosen, so a search without result does not start the wait.
    HeroAgeAtLastEuthanization = heroAge;
}

SimPerson* SimHabitatShelter::GetMainHuman() const {
    return HabitatSteps::MostSeniorPerson(*this);
}

void SimHabitatShelter::Fields(FieldVisitor& visit) {
    SimHabitat::Fields(visit);
    visit("NearbyStreetHabitatName", NearbyStreetHabitatName);
    visit("NumRiotsStarted", NumRiotsStarted);
    visit("HeroAgeAtLastEuthanization", HeroAgeAtLastEuthanization);
}

}  // namespace Tavrine
