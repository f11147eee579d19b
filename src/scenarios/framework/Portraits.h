#pragma once

#include <string>
#include <vector>

// The rows and bars with which cards present somebody.
namespace Tavrine {

class SimHabitat;
class SimHouse;
class SimPerson;
class SimPet;
class SimSuperPet;
class SimSuperPetDisease;
class Smellable;
class StoryCard;

namespace Portraits {

// A newcomer: kind, age, gender and colour; smarts, aggression and strength.
void Add(StoryCard& card, const SimSuperPet& animal);
void Add(StoryCard& card, const SimPet& pet);
// Kind, size, age, place and value; its condition, and how haunted it is.
void Add(StoryCard& card, const SimHouse& house, bool withAddress);

// ---- Values for rows. Empty when there is nothing to tell.

std::string Heading(const std::string& words);  // "A Night in a Cheese Cellar"
std::string Years(int years);                   // "1 Year"
std::string Smell(Smellable& someone);

std::string Relationship(const SimSuperPet& animal);  // to the hero: "Mate", "Offspring"
std::string Breed(const SimSuperPet& animal);
std::string Age(const SimSuperPet& animal);
std::string Gender(const SimSuperPet& animal);
std::string Color(const SimSuperPet& animal);
std::string KnownDiseases(const std::vector<SimSuperPetDisease*>& diseases);

std::string Age(const SimPet& pet);
std::string Gender(const SimPet& pet);
std::string Color(const SimPet& pet);

std::string NameAndAge(const SimPerson& person);  // "Ann Park (Age 40)", "Tom Park (Baby)"
std::string Gender(const SimPerson& person);
std::string Sexuality(const SimPerson& person);
std::string ForeignBirthplace(const SimPerson& person);
std::string Education(const SimPerson& person);
std::string KnownDiseases(const SimPerson& person);

std::string Animals(const SimHabitat& habitat);  // "Rex (Beagle) and Bubbles (Goldfish)"

// ---- Templates for the news that somebody died "at the age of 14"

std::string AgeAtDeath(int years);
std::string AgeAtDeath(const SimSuperPet& animal);

}  // namespace Portraits
}  // namespace Tavrine
