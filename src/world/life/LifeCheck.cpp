// The rules that hold in every world, whatever has happened. Asked whenever a chain of cards has ended: by
// simulated lives, by tests, and in the makers' own mode.
#include <algorithm>
#include <string>
#include <unordered_set>
#include <vector>

#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {

namespace {

class Checker {
public:
    explicit Checker(const Life& life) : life(life) {}

    std::vector<std::string> Run() {
        if (!life.Hero || !life.Habitat || life.AllPlacesArray.empty()) return {"the life is not set up"};
        CheckHero();
        for (const SimPlace* place : life.AllPlacesArray) CheckPlace(*place);
        // The dead may stand in a habitat and in the archive.
        for (const SimSuperPet* animal : life.Past.SuperPetArchiveArray) {
            if (animal->Alive) CheckSuperPet(*animal);
        }
        for (const SimPet* pet : life.Past.PetArchiveArray) {
            if (pet->Alive) CheckPet(*pet);
        }
        CheckLog();
        return std::move(broken);
    }

private:
    void Expect(bool holds, std::string_view who, std::string_view otherwise) {
        if (!holds) broken.push_back(std::string(who) + " " + std::string(otherwise));
    }

    void CheckHero() {
        const SimSuperPetHero& hero = *life.Hero;
        const SimHabitat& home = *life.Habitat;
        const char* who = "the hero";
        CheckDogOrCat(hero, who);
        Expect(!hero.Alive || hero.Age < life.Death.AgeAtDeath, who, "lives on past its planned death");
        Expect(hero.Alive || life.Death.DescriptiveSentence.starts_with("<pronoun> "),
               "the hero's death reads:", life.Death.DescriptiveSentence);

        Expect(home.HabitatSetUp, home.Name, "is the hero's home and not set up");
        Expect(home.Place == hero.PlaceOfResidence, home.Name, "is not in the hero's city");
        const auto hasHome = [&](const SimPlace* place) { return std::ranges::count(place->HabitatArray, &home) > 0; };
        Expect(std::ranges::any_of(life.AllPlacesArray, hasHome), home.Name, "stands in no city");
        // A shelter or a store may be without staff until the next age-up.
        if (hero.Alive && home.HabitatType == HABITAT::HOUSEHOLD) {
            Expect(home.GetMainHuman(), who, "lives in a home without owners");
        }
    }

    void CheckPlace(const SimPlace& place) {
        if (place.VetClinic && place.VetClinic->Vet) CheckPerson(*place.VetClinic->Vet);
        if (place.MailCarrierPerson) CheckPerson(*place.MailCarrierPerson);
        for (const SimHabitat* habitat : place.HabitatArray) {
            Expect(habitat->Place == &place, habitat->Name, "doesn't know its city");
            for (const SimSuperPet* animal : habitat->SuperPetArray) {
                CheckSuperPet(*animal);
                Expect(!animal->Alive || !animal->Script || animal->Script->Habitat == habitat->HabitatType,
                       animal->Name.Name, "has the plan of another kind of habitat");
            }
            for (const SimPet* pet : habitat->PetArray) CheckPet(*pet);
            for (const SimPerson* person : habitat->GetAllAliveHumans()) CheckPerson(*person);
        }
    }

    // Whoever is due at the present age dies in the next step.
    void CheckPerson(const SimPerson& person) {
        const std::string name = person.Name.FullName();
        Expect(person.PlaceOfBirth && person.PlaceOfResidence, name, "comes from nowhere");
        Expect(!person.Spouse || (person.Age >= ADULT_AGE && person.Spouse->Age >= ADULT_AGE), name,
               "is in a marriage with a child");
        Expect(person.Script && person.Script->TheDelegate == &person, name, "has no planned life");
        if (!person.Script) return;
        Expect(!person.Alive || person.Age <= person.Script->Death.AgeAtDeath, name, "lives on past the planned death");
        const bool works = person.Script->OccupationType == OCCUPATION_TYPE::EMPLOYEE;
        Expect(works == (person.Script->Job != nullptr), name, works ? "works without a job" : "has a job and no work");
    }

    // Happiness may leave the scale until the next impact.
    void CheckAnimal(const SimAnimal& animal, std::string_view name) {
        Expect(seen.insert(&animal).second, name, "lives in two places");
        Expect(animal.PlaceOfResidence, name, "lives in no city");
        for (const float value : {animal.Att_health, animal.Att_intelligence, animal.Att_respect, animal.Att_aggression,
                                  animal.HeroRelationshipStrength}) {
            Expect(value >= 0 && value <= 100, name, "has an attribute beyond the scale");
        }
    }

    void CheckPet(const SimPet& pet) {
        CheckAnimal(pet, pet.Name);
        Expect(!pet.Name.empty(), pet.Breed, "has no name");
        Expect(pet.PetType(), pet.Name, "is of an unknown breed");
        Expect(!pet.Alive || pet.Age <= pet.AgeAtDeath, pet.Name, "lives on past its planned death");
    }

    void CheckDogOrCat(const SimSuperPet& animal, std::string_view name) {
        CheckAnimal(animal, name);
        Expect(!animal.Name.Name.empty(), animal.Index, "has no name");
        Expect(animal.PetType(), name, "is of an unknown breed");
        Expect(identifiers.insert(animal.SuperPetID).second, name, "shares its identifier");
        for (const float value :
             {animal.Att_appearance, animal.Att_attention, animal.Att_karma, animal.Att_discipline}) {
            Expect(value >= 0 && value <= 100, name, "has an attribute beyond the scale");
        }

        const auto& fathers = animal.ActiveSuperPetSpermArray;
        Expect(animal.IsGrownUp() || (!animal.InHeat && fathers.empty()), name, "is too young to have a litter");
        Expect(std::ranges::all_of(fathers, &SimSuperPet::IsGrownUp), name,
               "carries the litter of one who is too young");
    }

    void CheckSuperPet(const SimSuperPet& animal) {
        const std::string& name = animal.Name.Name;
        CheckDogOrCat(animal, name);
        Expect(animal.Script && animal.Script->Delegate == &animal, name, "has no planned life");
        Expect(!animal.Alive || !animal.Script || animal.Age <= animal.Script->Death.AgeAtDeath, name,
               "lives on past its planned death");
    }

    void CheckLog() {
        const std::vector<std::string>& log = life.LifeLog.LogArray;
        Expect(static_cast<int>(log.size()) == life.Hero->Age + 1, "the log", "has the wrong length");
        for (const std::string_view year : log) {
            const size_t gap = std::min(year.find('<'), year.size());
            Expect(gap == year.size(), "the log has an open gap:", year.substr(gap, 60));
        }
    }

    const Life& life;
    std::vector<std::string> broken;
    std::unordered_set<const SimAnimal*> seen;
    std::unordered_set<std::string_view> identifiers;
};

}  // namespace

std::vector<std::string> Life::Check() const {
    return Checker(*this).Run();
}

}  // namespace Tavrine
