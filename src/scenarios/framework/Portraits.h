#pragma once

#include <string>

// The rows and bars with which cards present somebody new.
namespace Tavrine {

class SimPerson;
class SimPet;
class SimSuperPet;
class StoryCard;

namespace Portraits {

// Kind, age, gender and colour; smarts, aggression and strength.
void Add(StoryCard& card, const SimSuperPet& animal);
void Add(StoryCard& card, const SimPet& pet);

std::string Years(int years);  // "1 Year"

// Values for a person's rows. Empty when there is nothing to tell.
std::string Gender(const SimPerson& person);
std::string ForeignBirthplace(const SimPerson& person);
std::string KnownDiseases(const SimPerson& person);

}  // namespace Portraits
}  // namespace Tavrine
