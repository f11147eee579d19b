#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "core/Types.h"
#include "world/animals/AnyAnimal.h"

// Steps that several kinds of places take alike, in their set-up and every age-up.
namespace Tavrine {

class Scenario;
class SimHabitat;
class SimPerson;
class SimSuperPet;

namespace HabitatSteps {

// Adds a card to this age-up's own.
void Queue(std::shared_ptr<Scenario> card);

// ---- The staff of shelters and pet stores

void HireStaff(SimHabitat& habitat);
// Replaces whoever has died or retired.
void RenewStaff(SimHabitat& habitat);
// The living employee highest up the ladder; null when there is none.
SimPerson* MostSeniorPerson(const SimHabitat& habitat);

// ---- Animals

// The hero's species three times in four, else the other one.
SUPER_PET_TYPE MostlyHeroSpecies();
SimSuperPet* AddNewSuperPet(SimHabitat& habitat, SUPER_PET_TYPE species, bool canBeCustom);

// An animal leaves the place for the archive, from where it may turn up again. With `to`, a dog's or cat's planned life
// goes on in such a place.
void SendAway(SimHabitat& habitat, AnyAnimal animal, std::optional<HABITAT> to = {});

// The dead leave the place for the archive. Each tells how many they were.
int ArchiveDeadSuperPets(SimHabitat& habitat);
int ArchiveDeadPets(SimHabitat& habitat);

// Mostly the one with the most attention, one time in five anybody; null for an empty list.
SimSuperPet* PickWantedAnimal(const std::vector<SimSuperPet*>& animals);

// Somebody who once left another place turns up again: the crazier, the likelier, and where the hero lives
// rather somebody who knows it. `species` BOTH lets either in. Null: nobody does.
SimSuperPet* TakeSuperPetFromArchive(const SimHabitat& habitat, SUPER_PET_TYPE species);

}  // namespace HabitatSteps
}  // namespace Tavrine
