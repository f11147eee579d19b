#pragma once

#include <string>
#include <vector>

namespace Tavrine {

class SimHabitat;
class SimPerson;
struct DataCountry;

// What persons and places know of the life around them. While a new world is made, some of it isn't there
// yet.
namespace Surroundings {

int HeroAge();                     // in age-ups; 0 without a hero
SimHabitat* HeroHabitat();         // may be null
SimHabitat* HeroHousehold();       // null as well when the hero lives elsewhere
SimHabitat& HeroHome();            // only once the life has begun
const DataCountry* HeroCountry();  // never null

// The animals of the hero's household: nobody who is born or marries into it is called like one of them.
std::vector<std::string> AnimalNamesAtHome();

// Whether the person is one of the habitat, or the spouse or a child of one. Who died married stays in the family.
bool IsFamilyOf(const SimHabitat& habitat, const SimPerson& person, bool countMovedOut);

}  // namespace Surroundings

}  // namespace Tavrine
