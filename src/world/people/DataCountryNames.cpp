// The names of a country's people and cities. The player's own friends and towns turn up among them.
#include <algorithm>

#include "content/Rows.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "core/text/Letters.h"
#include "data/DataCountry.h"
#include "data/SimPersonName.h"
#include "meta/CustomCityManager.h"
#include "meta/CustomPersonManager.h"
#include "meta/GameVars.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

namespace Tavrine {

using GameReference::GetRandomNumber;
using GameReference::PickRandom;

// ---- People

std::vector<std::string> DataCountry::GetLastNamesStringArray() const {
    return DataHub::TextsOf(LastNames, &DataName::Name);
}

// One of the names that pass the test, or any if none does.
template <class Test>
static std::string PickName(const std::vector<const DataName*>& names, Test fits) {
    std::vector<const DataName*> fitting;
    std::copy_if(names.begin(), names.end(), std::back_inserter(fitting), fits);
    const DataName* name = PickRandom(fitting.empty() ? names : fitting);
    return name ? name->Name : "";
}

static const std::vector<const DataName*>& FirstNames(const DataCountry& country, GENDER gender) {
    const bool female = gender == GENDER::FEMALE || (gender == GENDER::BOTH && GetRandomNumber(0, 2) == 1);
    return female ? country.FemaleNames : country.MaleNames;
}

std::string DataCountry::GetRandomFirstNameForGender(GENDER gender) const {
    return PickName(FirstNames(*this, gender), [](const DataName*) { return true; });
}

std::string DataCountry::GetRandomFirstNameForGenderAndTryToStartWithSameLetterAsName(GENDER gender,
                                                                                      const std::string& name) const {
    const auto firstLetter = [](const std::string& text) {
        size_t position = 0;
        return text.empty() ? 0 : Letters::Next(text, position);
    };
    return PickName(FirstNames(*this, gender), [&](const DataName* candidate) {
        return candidate->Name != name && firstLetter(candidate->Name) == firstLetter(name);
    });
}

bool DataCountry::CountryHasHyphenatedNames() const {
    static constexpr const char* codes[] = {"us", "gb", "ca", "au", "nz", "ie"};
    return std::any_of(std::begin(codes), std::end(codes), [this](const char* code) { return Code == code; });
}

// "Ash-Miller": two different surnames of at most 13 letters in all. Empty when no two are short enough.
static std::string DoubleName(const std::vector<const DataName*>& surnames) {
    std::vector<std::pair<const DataName*, const DataName*>> pairs;
    std::vector<size_t> lengths;
    for (const DataName* name : surnames) lengths.push_back(Letters::Decode(name->Name).size());
    for (size_t first = 0; first < surnames.size(); first++) {
        for (size_t second = 0; second < surnames.size(); second++) {
            if (lengths[first] + lengths[second] <= 13 && surnames[first]->Name != surnames[second]->Name)
                pairs.emplace_back(surnames[first], surnames[second]);
        }
    }
    if (pairs.empty()) return "";
    const auto [first, second] = PickRandom(pairs);
    return first->Name + "-" + second->Name;
}

std::string DataCountry::GetRandomLastNameAndCanBeCustom(bool canBeCustom) const {
    if (canBeCustom && CustomPersonManager::Manager().ShouldTryToUsePartialCustomPerson()) {
        const CustomPerson* friendOfThePlayer = CustomPersonManager::Manager().GetRandomCustomPerson();
        if (friendOfThePlayer && !friendOfThePlayer->Name.LastName.empty()) return friendOfThePlayer->Name.LastName;
    }
    if (CountryHasHyphenatedNames() && GetRandomNumber(0, 20) == 0 && GameManager::Vars().LivesCompleted >= 2) {
        const std::string name = DoubleName(LastNames);
        if (!name.empty()) return name;
    }
    return PickName(LastNames, [](const DataName*) { return true; });
}

// A friend of the player of this gender whom this life hasn't met yet; null when there is none.
static const CustomPerson* UnusedCustomPerson(GENDER gender) {
    const Life* life = GameManager::Inst().Life.get();
    const SimSuperPetHero* hero = GameManager::Hero();
    std::vector<const CustomPerson*> unused;
    for (const CustomPerson* person : CustomPersonManager::Manager().CustomPersonArray) {
        const std::string& name = person->Name.FirstName;
        const bool fits = person->IsUsable() && !name.empty() && (!hero || hero->Name.Name != name) &&
                          (gender == GENDER::BOTH || gender == person->Gender);
        if (!fits) continue;
        if (life) {
            const auto& used = life->CustomPersonsNameUsedArray;
            if (std::find(used.begin(), used.end(), person->Name.FullName()) != used.end()) continue;
        }
        unused.push_back(person);
    }
    return PickRandom(unused);
}

SimPersonName DataCountry::GetRandomFullPersonNameOfGenderAndCanBeCustomAndBlockFromFutureUse(GENDER gender,
                                                                                              bool canBeCustom,
                                                                                              bool block) const {
    SimPersonName name;
    if (canBeCustom && CustomPersonManager::Manager().ShouldTryToUseFullCustomPerson()) {
        if (const CustomPerson* person = UnusedCustomPerson(gender)) {
            name.FirstName = person->Name.FirstName;
            name.LastName = person->Name.LastName;
            name.ReversesNames = person->Name.ReversesNames;
            name.IsCustom = true;
            if (Life* life = GameManager::Inst().Life.get(); life && block)
                life->CustomPersonsNameUsedArray.push_back(person->Name.FullName());
            return name;
        }
    }
    name.LastName = GetRandomLastNameAndCanBeCustom(false);
    const SimSuperPetHero* hero = GameManager::Hero();
    name.FirstName = PickName(FirstNames(*this, gender), [&](const DataName* candidate) {
        const bool isHeros = hero && candidate->Name == hero->Name.Name;  // "My owner, Chloe, called Chloe."
        return !isHeros && !GameReference::FastCompareStringWithString(candidate->Name, name.LastName);
    });
    name.ReversesNames = ReversesNames;
    return name;
}

// ---- Cities

std::vector<std::string> DataCountry::GetCitiesArray() const {
    std::vector<std::string> cities = Cities;
    for (const CustomCity* city : CustomCityManager::Manager().GetCustomCitiesForCountry(*this))
        cities.push_back(city->Name);
    std::sort(cities.begin(), cities.end(), Letters::ComesBefore);
    return cities;
}

std::string DataCountry::GetRandomCity() const {
    return PickRandom(GetCitiesArray());
}
std::string DataCountry::GetRandomPortCity() const {
    return PickRandom(PortCities);
}

// ---- Nothing in the game asks for this today

std::vector<std::string> DataCountry::GetMaleNamesStringArray() const {
    return DataHub::TextsOf(MaleNames, &DataName::Name);
}
std::vector<std::string> DataCountry::GetFemaleNamesStringArray() const {
    return DataHub::TextsOf(FemaleNames, &DataName::Name);
}

std::string DataCountry::GetRandomTopTierCity() const {
    std::vector<std::string> cities = GetCitiesArray();
    cities.resize((cities.size() + 1) / 2);
    return PickRandom(cities);
}

std::string DataCountry::GetRandomBottomTierCity() const {
    std::vector<std::string> cities = GetCitiesArray();
    cities.erase(cities.begin(), cities.begin() + static_cast<std::ptrdiff_t>(cities.size() / 2));
    return PickRandom(cities);
}

}  // namespace Tavrine
