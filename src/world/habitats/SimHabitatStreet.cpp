/*
 * Keeps a street peopled by animals alone: strays in SuperPetArray and at most one newly arrived
 * wild animal in PetArray. Each age-up archives the dead, then lets a stray leave and another
 * arrive, then does the same for the wild animal. Numbers steer themselves, since few strays make
 * arrival certain and many make a departure likely. Wild animals may come back from the archive of
 * past pets instead of being generated.
 */
#include "world/habitats/SimHabitatStreet.h"

#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "data/Row.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetPast.h"
#include "world/habitats/HabitatSteps.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimHouse.h"
#include "world/people/SimPlace.h"
#include "world/people/Surroundings.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

static const SavedClass<SimHabitatStreet> saved;

// Takes a street of the city that is no other habitat and has no family's house, as long as there is one.
void SimHabitatStreet::Create(SimPlace* place) {
    SimHabitat::Create(place);
    HabitatType = HABITAT::STREET;
    place->CreateStreetAddressesIfApplicable();
    std::vector<std::string> all, free;
    for (const SimStreetName& street : place->StreetNameArray) {
        all.push_back(street.Name);
        const bool taken = std::ranges::any_of(place->HabitatArray, [&](const SimHabitat* other) {
            const auto* home = dynamic_cast<const SimHabitatHousehold*>(other);
            // The space makes the street name match as whole words after something else: "12 Oak
            // Lane" counts for "Oak Lane", a bare "Oak Lane" does not. Habitats that are no
            // household give a null home and are compared by name only.
            return other->Name == street.Name ||
                   (home && home->House && home->House->StreetAddress.ends_with(" " + street.Name));
        });
        if (!taken) free.push_back(street.Name);
    }
    // When every street is taken any of them will do, so a name can then occur twice in the city.
    Name = GameReference::PickRandom(free.empty() ? all : free);
}

void SimHabitatStreet::SetupForHeroType(SUPER_PET_TYPE superPetType) {
    SimHabitat::SetupForHeroType(superPetType);
    const int strays = 5 + GetRandomNumber(0, 4);
    // The species is drawn anew for each stray, so superPetType reaches only the base class.
    for (int i = 0; i < strays; i++) HabitatSteps::AddNewSuperPet(*this, HabitatSteps::MostlyHeroSpecies(), true);
    if (SimPet* pet = PersonAndPetGenerator::GenerateRandomStreetPetInPlace(*this, false)) PetArray.push_back(pet);
    CalibrateAnimalRespectAttributes();
}

void SimHabitatStreet::IncrementAge() {
    HabitatSteps::ArchiveDeadSuperPets(*this);
    HabitatSteps::ArchiveDeadPets(*this);
    // Taken after the dead are gone but before anyone leaves, so a street emptied by a departure
    // in this age-up does not count. A deserted street gets no stray now, only a wild animal;
    // strays follow at a later age-up, once that animal is there.
    const bool deserted = SuperPetArray.empty() && PetArray.empty();
    CheckForStrayLeaving();
    if (!deserted) CheckForStrayArriving();
    CheckForWildAnimalLeaving();
    CheckForWildAnimalArriving(deserted);
    CalibrateAnimalRespectAttributes();
}

// Below 5 strays nobody leaves, from 5 to 9 only on a roll of 0, and from 10 on one is drawn every
// time.
void SimHabitatStreet::CheckForStrayLeaving() {
    const size_t count = SuperPetArray.size();
    if (count < 5) return;
    if (GetRandomNumber(0, 8) != 0 && count < 10) return;
    SimSuperPet* stray = GameReference::PickRandom(SuperPetArray);
    // Family mostly stays.
    if (stray->IsKin()) stray = GameReference::PickRandom(SuperPetArray);
    if (!stray->IsEligibleToTransition()) return;
    HabitatSteps::SendAway(*this, stray);
    if (IsCurrent()) HabitatSteps::Queue(ScenarioRegistry::Make("ScenarioStreetSuperPetLeft", stray));
}

// Below 5 strays one always arrives, from 5 to 8 only on a roll of 0, above 8 none. A street of 5
// that has just lost one is therefore refilled in the same age-up.
void SimHabitatStreet::CheckForStrayArriving() {
    const size_t count = SuperPetArray.size();
    if (count > 8 || (count >= 5 && GetRandomNumber(0, 6) != 0)) return;
    SimSuperPet* stray = nullptr;
    if (GetRandomNumber(0, 3) < 2) stray = HabitatSteps::TakeSuperPetFromArchive(*this, SUPER_PET_TYPE::BOTH);
    if (stray)
        SuperPetArray.push_back(stray);
    else
        stray = HabitatSteps::AddNewSuperPet(*this, HabitatSteps::MostlyHeroSpecies(), IsCurrent());
    if (IsCurrent()) HabitatSteps::Queue(ScenarioRegistry::Make("ScenarioStreetSuperPetNew", stray));
}

void SimHabitatStreet::CheckForWildAnimalLeaving() {
    if (PetArray.empty() || GetRandomNumber(0, 20) != 0) return;
    SimPet* pet = GameReference::PickRandom(PetArray);
    HabitatSteps::SendAway(*this, pet);
    if (IsCurrent()) HabitatSteps::Queue(ScenarioRegistry::Make("ScenarioStreetPetLeft", pet));
}

void SimHabitatStreet::CheckForWildAnimalArriving(bool deserted) {
    // An animal still here blocks any other. A deserted street skips the roll, and below also the
    // archive, so it goes straight to the generator.
    if (!PetArray.empty() || (GetRandomNumber(0, 5) != 0 && !deserted)) return;
    SimPet* pet = nullptr;
    if (GetRandomNumber(0, 3) < 2 && !deserted) pet = TakeWildAnimalFromArchive();
    if (!pet) pet = PersonAndPetGenerator::GenerateRandomStreetPetInPlace(*this, true);
    if (!pet) return;
    PetArray.push_back(pet);
    if (IsCurrent()) HabitatSteps::Queue(ScenarioRegistry::Make("ScenarioStreetPetNew", pet));
}

// The kinds that may return from the archive to a street; all others stay there.
static bool LivesInTheWild(PET_ANIMAL animal) {
    return animal == PET_ANIMAL::RODENT || animal == PET_ANIMAL::BIG_CAT || animal == PET_ANIMAL::PRIMATE ||
           animal == PET_ANIMAL::SNAKE || animal == PET_ANIMAL::BIRD;
}

// Returns null when no archived animal fits. Otherwise the animal is out of the archive and in no
// array, so the caller must add it to one.
SimPet* SimHabitatStreet::TakeWildAnimalFromArchive() {
    auto& archive = GameManager::Past()->PetArchiveArray;
    std::vector<SimPet*> candidates;
    for (SimPet* pet : archive) {
        if (!pet->Alive || pet->AgeUpsInCurrentHabitat < 2 || !LivesInTheWild(pet->Animal)) continue;
        // A fresh roll for each animal, which its craziness must exceed: 80 passes on 79 and fails
        // on 80.
        if (pet->Att_craziness <= GetRandomNumber(0, 100)) continue;
        if (!pet->PlaceOfResidence || pet->PlaceOfResidence->CountryCode != Place->CountryCode) continue;
        if (Surroundings::HasAnimalCalled(*this, pet->Name)) continue;
        candidates.push_back(pet);
    }
    // On the hero's current street old acquaintances are likelier: 0 age-ups together weigh 1, 3
    // weigh 3, 9 weigh 4. Elsewhere all weigh the same.
    const auto found = GameReference::PickWeighted(
        candidates, [this](const SimPet* pet) { return IsCurrent() ? std::clamp(pet->AgeUpsWithHero, 1, 4) : 1; });
    if (found == candidates.end()) return nullptr;
    // The iterator points into candidates, not into the archive, so it stays valid after this
    // erase.
    std::erase(archive, *found);
    (*found)->AgeUpsInCurrentHabitat = 0;
    return *found;
}

// There are only animals to love the hero.
float SimHabitatStreet::GetLoveAttribute() const {
    return GetAverageHeroRelationshipStrengthAndIncludeAnimals(true);
}

void SimHabitatStreet::Fields(FieldVisitor& visit) {
    SimHabitat::Fields(visit);
    visit("HeroAgeAtLastScavengeOnStreet", HeroAgeAtLastScavengeOnStreet);
}

}  // namespace Tavrine
