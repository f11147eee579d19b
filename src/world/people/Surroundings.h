#pragma once

#include <string>
#include <vector>

namespace Tavrine {

class SimHabitat;
class SimPerson;
struct DataCountry;
struct DataSuperPetType;
enum class GENDER;

// What persons and places know of the life around them. While a new world is made, some of it isn't there
// yet.
namespace Surroundings {

int HeroAge();                        // in age-ups; 0 without a hero
const DataSuperPetType* HeroBreed();  // null without a hero
SimHabitat* HeroHabitat();            // may be null
SimHabitat* HeroHousehold();          // null as well when the hero lives elsewhere
SimHabitat& HeroHome();               // only once the life has begun
const DataCountry* HeroCountry();     // never null
bool IsOwnerFromElsewhere();          // the hero lives with somebody who was born in another city
bool IsFuneralRecent();               // somebody of the household died in this age-up or the last one

// Those of the person's family, the hero and its household: nobody who marries the person, is born to it or takes a new
// name is called like one of them.
std::vector<std::string> FirstNamesAround(const SimPerson& person);
// A first name of that country that isn't taken.
std::string DrawFirstName(const DataCountry& country, GENDER gender, const std::vector<std::string>& taken);
bool HasAnimalCalled(const SimHabitat& home, const std::string& name);  // the hero counts
bool IsSomebodyCalled(const std::string& name);                         // the hero, or one of its home
// Those of the names that an animal may be given there: nobody in its home or the hero's has them, nor a pet of the
// player's own. First come those that no animal of this life has had.
std::vector<std::string> NamesForAnimal(const SimHabitat& home, std::vector<std::string> names);
std::string NameNewAnimal(const SimHabitat& home, std::vector<std::string> names);  // the first, which is now used

// Whether the person is one of the habitat, or the spouse or a child of one. Who died married stays in the family.
bool IsFamilyOf(const SimHabitat& habitat, const SimPerson& person, bool countMovedOut);

}  // namespace Surroundings

}  // namespace Tavrine
