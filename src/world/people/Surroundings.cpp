#include "world/people/Surroundings.h"

#include <algorithm>

#include "core/GameManager.h"
#include "data/DataCountry.h"
#include "meta/CustomPetManager.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/DrawFitting.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine::Surroundings {

int HeroAge() {
    const SimSuperPetHero* hero = GameManager::Hero();
    return hero ? hero->Age : 0;
}

const DataSuperPetType* HeroBreed() {
    const SimSuperPetHero* hero = GameManager::Hero();
    return hero ? hero->PetType() : nullptr;
}

SimHabitat* HeroHabitat() {
    const std::shared_ptr<Life>& life = GameManager::Inst().Life;
    return life ? life->Habitat : nullptr;
}

SimHabitat* HeroHousehold() {
    SimHabitat* habitat = HeroHabitat();
    return habitat && habitat->HabitatType == HABITAT::HOUSEHOLD ? habitat : nullptr;
}

SimHabitat& HeroHome() {
    return *HeroHabitat();
}

const DataCountry* HeroCountry() {
    static const SimPlace nowhere;
    const SimSuperPetHero* hero = GameManager::Hero();
    return hero && hero->PlaceOfResidence ? hero->PlaceOfResidence->Country() : nowhere.Country();
}

bool IsOwnerFromElsewhere() {
    const SimHabitat* household = HeroHousehold();
    const SimPerson* owner = household ? household->GetMainHuman() : nullptr;
    return owner && owner->PlaceOfBirth != owner->PlaceOfResidence;
}

bool IsFuneralRecent() {
    const std::shared_ptr<Life>& life = GameManager::Inst().Life;
    return life && HeroAge() - life->AgeAtLastFuneral < 2;
}

std::vector<std::string> FirstNamesAround(const SimPerson& person) {
    std::vector<std::string> names = {person.Name.FirstName};
    if (person.Spouse) names.push_back(person.Spouse->Name.FirstName);
    for (const SimPerson* former : person.ExSpouseArray) names.push_back(former->Name.FirstName);
    for (const SimPerson* child : person.ChildArray) names.push_back(child->Name.FirstName);
    if (const SimSuperPetHero* hero = GameManager::Hero()) names.push_back(hero->Name.Name);
    if (const SimHabitat* household = HeroHousehold()) {
        for (const SimPerson* member : household->GetAllAliveHumans()) names.push_back(member->Name.FirstName);
        for (const SimSuperPet* animal : household->SuperPetArray) names.push_back(animal->Name.Name);
        for (const SimPet* pet : household->PetArray) names.push_back(pet->Name);
    }
    return names;
}

std::string DrawFirstName(const DataCountry& country, GENDER gender, const std::vector<std::string>& taken) {
    return DrawFitting(
        "first names", [&] { return country.GetRandomFirstNameForGender(gender); },
        [&](const std::string& name) { return std::ranges::count(taken, name) == 0; });
}

bool HasAnimalCalled(const SimHabitat& home, const std::string& name) {
    const SimSuperPetHero* hero = GameManager::Hero();
    return (hero && &home == HeroHabitat() && hero->Name.Name == name) ||
           std::ranges::any_of(home.SuperPetArray,
                               [&](const SimSuperPet* one) { return one->Alive && one->Name.Name == name; }) ||
           std::ranges::any_of(home.PetArray, [&](const SimPet* one) { return one->Alive && one->Name == name; });
}

bool IsSomebodyCalled(const std::string& name) {
    const SimHabitat* home = HeroHabitat();
    return home && (home->HasPersonCalled(name) || HasAnimalCalled(*home, name));
}

std::vector<std::string> NamesForAnimal(const SimHabitat& home, std::vector<std::string> names) {
    std::erase_if(names, [&home](const std::string& name) {
        return home.HasPersonCalled(name) || HasAnimalCalled(home, name) || IsSomebodyCalled(name) ||
               CustomPetManager::Manager().IsCustomPet(name);  // the player's Luna is a tabby, not a pit bull
    });
    const std::vector<std::string>& used = GameManager::Past()->UsedPetNameArray;
    std::ranges::stable_partition(names, [&](const std::string& name) { return std::ranges::count(used, name) == 0; });
    return names;
}

std::string NameNewAnimal(const SimHabitat& home, std::vector<std::string> names) {
    names = NamesForAnimal(home, std::move(names));
    if (names.empty()) return "";
    GameManager::Past()->UsedPetNameArray.push_back(names.front());
    return names.front();
}

bool IsFamilyOf(const SimHabitat& habitat, const SimPerson& person, bool countMovedOut) {
    return std::ranges::any_of(habitat.HumanArray, [&](const SimPerson* member) {
        if (member == &person || member->Spouse == &person) return true;
        if (!person.Alive && std::ranges::count(member->ExSpouseArray, &person) > 0) return true;
        return (countMovedOut || !person.MovedOut) && std::ranges::count(member->ChildArray, &person) > 0;
    });
}

}  // namespace Tavrine::Surroundings
