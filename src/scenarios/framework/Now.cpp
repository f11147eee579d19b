/*
 * Gives short access to the life being lived and searches its home for persons. Each call looks
 * everything up anew and follows the pointers unchecked, so a life with a hero and a habitat must
 * exist. The searches for one person all start from Persons.
 */
#include "scenarios/framework/Now.h"

#include <algorithm>

#include "core/GameManager.h"
#include "core/Random.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine::Now {

Tavrine::Life& Life() {
    return *GameManager::Inst().Life;
}

SimSuperPetHero& Hero() {
    return *Life().Hero;
}

SimHabitat& Home() {
    return *Life().Habitat;
}

SimPlace& City() {
    return *Hero().PlaceOfResidence;
}

bool IsAt(HABITAT type) {
    return Home().HabitatType == type;
}

bool IsOnDisplay() {
    return IsAt(HABITAT::SHELTER) || IsAt(HABITAT::PET_STORE);
}

std::vector<SimPerson*> Persons(const PersonTest& fits) {
    std::vector<SimPerson*> fitting;
    for (SimPerson* person : Home().GetAllAliveHumans()) {
        // Someone listed twice is taken once, so AnyPerson doesn't favor them. The order of the
        // home's list is kept, and FirstPerson relies on it.
        if (fits(*person) && std::ranges::count(fitting, person) == 0) fitting.push_back(person);
    }
    return fitting;
}

SimPerson* AnyPerson(const PersonTest& fits) {
    return GameReference::PickRandom(Persons(fits));
}

SimPerson* FirstPerson(const PersonTest& fits) {
    const std::vector<SimPerson*> fitting = Persons(fits);
    return fitting.empty() ? nullptr : fitting.front();
}

SimPerson* BestPerson(const PersonTest& fits, const std::function<float(const SimPerson&)>& rank) {
    const std::vector<SimPerson*> fitting = Persons(fits);
    // With nobody fitting, max_element would return the end, which must not be dereferenced.
    if (fitting.empty()) return nullptr;
    return *std::ranges::max_element(fitting, {}, [&rank](const SimPerson* person) { return rank(*person); });
}

}  // namespace Tavrine::Now
