#pragma once

#include <functional>
#include <vector>

#include "core/Types.h"

namespace Tavrine {

class Life;
class SimHabitat;
class SimPerson;
class SimPlace;
class SimSuperPetHero;

// The life being lived, for menus and for what has no card yet: the lottery's tests, and the search for whom a card is
// to be about.
namespace Now {

Tavrine::Life& Life();
SimSuperPetHero& Hero();
SimHabitat& Home();
SimPlace& City();
bool IsAt(HABITAT type);
bool IsOnDisplay();  // in a shelter or a pet store, where visitors come by who might take the hero home

// Among the living persons of the hero's home; null when nobody fits.
using PersonTest = std::function<bool(const SimPerson&)>;
std::vector<SimPerson*> Persons(const PersonTest& fits);  // each of them once
SimPerson* AnyPerson(const PersonTest& fits);             // drawn, each as likely as the others
SimPerson* FirstPerson(const PersonTest& fits);
SimPerson* BestPerson(const PersonTest& fits,
                      const std::function<float(const SimPerson&)>& rank);  // the first of equals

}  // namespace Now
}  // namespace Tavrine
