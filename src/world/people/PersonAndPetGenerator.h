#pragma once

#include <vector>

#include "core/Types.h"

namespace Tavrine {

struct DataCareer;
class Pool;
class SimCompany;
class SimHabitat;
class SimPerson;
class SimPet;
class SimPlace;
class SimSuperPet;
enum class HUMAN_TYPE;
enum class PET_ANIMAL;
enum class SCHOOL_MAJOR;
enum class SCHOOL_TYPE;

// Makes the persons and animals of the world, in the given pool. Persons come with a past: they have gone to
// school, worked, married and had children up to their age. Nobody is added to a habitat here.
namespace PersonAndPetGenerator {

// ---- Persons

constexpr int OLDEST_OWNER = 99;  // when the hero moves in

// The age is at least minAge and below maxAge; kindness and money run from 0 to 100.
SimPerson*
GenerateRandomPersonOfGenderInPlaceWithMinAgeAndMaxAgeAndKindnessAndMoneyAndCanBeCustomAndHumanTypeAndIsMainOwner(
    Pool& pool, GENDER gender, SimPlace& place, int minAge, int maxAge, int kindness, int money, bool canBeCustom,
    HUMAN_TYPE humanType, bool isMainOwner);
SimPerson* GenerateMainOwnerInPlaceWithKindnessAndMoney(Pool& pool, SimPlace& place, int kindness, int money);
SimPerson* GenerateEmployeeForHabitatInPlace(Pool& pool, HABITAT habitat,
                                             SimPlace& place);  // shelter or pet store
SimPerson* GenerateVeterinarianAtCompanyAndPlace(Pool& pool, SimCompany* company, SimPlace& place);
SimPerson* GenerateMailCarrierInPlace(Pool& pool, SimPlace& place);
SimPerson* GenerateAnimalCatcherInPlace(Pool& pool, SimPlace& place);  // old, unkind, and never without his cap
// Of age when they married, which may be some years ago.
SimPerson* GenerateSpouseForThirdPerson(Pool& pool, const SimPerson& person, int yearsMarried = 0);
GENDER GetGenderForLoverOfPerson(const SimPerson& person);

// Newborn, without a name.
SimPerson* GenerateChildInPlaceWithParents(Pool& pool, SimPlace& place, const SimPerson& parent1,
                                           const SimPerson& parent2);
// 1 to 14 years old, as far as maxAge allows, without a name.
SimPerson* GenerateAdoptionChildInPlaceAndCanBeForeignBorn(Pool& pool, SimPlace& place, bool canBeForeignBorn,
                                                           int maxAge = 14);

// Null only when the table of careers is empty.
const DataCareer* GetRandomCareerForPersonAtAgeWithHighestCompletedSchoolTypeAndUndergraduateMajor(
    const SimPerson& person, int age, SCHOOL_TYPE highestCompletedSchoolType, SCHOOL_MAJOR undergraduateMajor);

// ---- Animals, for the habitat where they will live

SimSuperPet* GenerateRandomSuperPetOfTypeForHabitatInPlaceAndIsBaby(SUPER_PET_TYPE type, const SimHabitat& home,
                                                                    bool isBaby, bool canBeCustom);
// One to four pups without names. The mother comes first among the parents, then the males she mated with.
std::vector<SimSuperPet*> GenerateSuperPetLitterForParents(Pool& pool, const std::vector<SimSuperPet*>& parents,
                                                           HABITAT habitat, SimPlace& place);
// Small pets: null when the table has no breed of the kind.
SimPet* GenerateHouseholdPetOfTypeInPlace(PET_ANIMAL animal, const SimHabitat& household);
SimPet* GenerateRandomStreetPetInPlace(const SimHabitat& street, bool forceDangerousAnimal);
SimPet* GenerateRandomPetStorePetInPlace(const SimHabitat& petStore);

// ---- Nothing in the game asks for this today

float GetAttributeOfSimilarValueToOtherAttribute(float value);  // about ten points more or less

}  // namespace PersonAndPetGenerator

}  // namespace Tavrine
