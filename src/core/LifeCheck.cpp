// The rules that hold in every world, whatever has happened. Simulated lives ask after every card.
#include <set>
#include <string>
#include <unordered_set>
#include <vector>

#include "core/Life.h"
#include "core/SimSuperPetHero.h"
#include "core/SimSuperPetScript.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/habitats/SimPet.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

namespace {

// Goes through one life and gathers every broken rule as a sentence, instead of stopping at the
// first. It keeps only a reference, so the life must outlive it. It is made for a single Run: the
// sets remember what they have seen, and a second pass would take the same animals for duplicates.
class Checker {
public:
    explicit Checker(const Life& life) : life(life) {}

    std::vector<std::string> Run() {
        // The checks below follow Hero and Habitat without asking again, so a life that lacks them
        // gets this one message and no further check.
        if (!life.Hero || !life.Habitat || life.AllPlacesArray.empty()) return {"the life is not set up"};
        CheckHero();
        for (const SimPlace* place : life.AllPlacesArray) CheckPlace(*place);
        CheckLog();
        return std::move(broken);
    }

private:
    // The caller builds the text before the rule is tested, so what goes into it must be valid
    // even when the rule holds. A failure doesn't stop the caller, who has to test a pointer again
    // before following it.
    void Expect(bool holds, const std::string& otherwise) {
        if (!holds) broken.push_back(otherwise);
    }

    void ExpectAttributes(const std::string& who, std::initializer_list<float> attributes) {
        // Both ends are allowed: 0 and 100 pass, 100.5 is reported. A NaN compares false and is
        // reported too.
        for (const float value : attributes)
            Expect(value >= 0 && value <= 100, who + " has an attribute of " + std::to_string(value));
    }

    void CheckHero() {
        const SimSuperPetHero& hero = *life.Hero;
        const SimPlace* city = life.Habitat->Place;
        Expect(hero.PetType(), "the hero is of an unknown breed: " + hero.Index);
        Expect(!hero.Name.Name.empty(), "the hero has no name");
        Expect(hero.PlaceOfResidence == city, "the hero's habitat " + life.Habitat->Name + " is not in its city");
        // Stricter than for the others: with a planned death at 12, a living hero of 12 is already
        // reported, while a neighbour of 12 passes and is reported at 13.
        Expect(!hero.Alive || hero.Age < life.Death.AgeAtDeath, "the hero lives on past its planned death");
        // This sentence must still carry its pronoun mark, whereas CheckLog reports any such mark
        // left in the log.
        Expect(life.Death.DescriptiveSentence.find("<pronoun>") != std::string::npos,
               "the hero's death reads: " + life.Death.DescriptiveSentence);
        ExpectAttributes("the hero", {hero.Att_health, hero.Att_intelligence, hero.Att_appearance, hero.Att_respect,
                                      hero.Att_attention, hero.Att_karma, hero.Att_discipline});
        Expect(life.Habitat->HabitatSetUp, "the hero's habitat is not set up");
        bool known = false;
        for (const SimPlace* place : life.AllPlacesArray) {
            // Compares addresses: the hero's habitat must be the very object that some place
            // lists, not one that looks the same.
            for (const SimHabitat* habitat : place->HabitatArray) known |= habitat == life.Habitat;
        }
        Expect(known, "the hero's habitat stands in no city");
        // The funeral card finds a new home for a hero whose last owner has died.
        const bool canBeRehomed = ScenarioRegistry::Find("ScenarioDeathHuman");
        if (canBeRehomed && hero.Alive && life.Habitat->HabitatType == HABITAT::HOUSEHOLD) {
            Expect(!life.Habitat->GetAllAliveHumans().empty(), "the hero lives in a household without owners");
        }
    }

    // Runs for each place with the same two sets, so an animal listed twice is found even when its
    // habitats are in different cities.
    void CheckPlace(const SimPlace& place) {
        for (const SimHabitat* habitat : place.HabitatArray) {
            Expect(habitat->Place == &place, habitat->Name + " doesn't know its city");
            for (const SimSuperPet* animal : habitat->SuperPetArray) CheckSuperPet(*animal, *habitat);
            for (const SimPet* pet : habitat->PetArray) {
                // The second part of the result is false when the address was already there. Pets
                // and super pets share the set as pointers to Saved.
                Expect(homes.insert(pet).second, pet->Name + " lives in two habitats");
                Expect(!pet->Alive || pet->Age <= pet->AgeAtDeath, pet->Name + " lives on past its planned death");
            }
            for (const SimPerson* person : habitat->HumanArray) CheckPerson(*person);
            // The people in the hero's own habitat are exempt from the age rule below, though
            // CheckPerson has looked at them.
            if (habitat == life.Habitat) continue;
            for (const SimPerson* person : habitat->HumanArray) {
                // A person without a Script passes here, since CheckPerson has already reported
                // it.
                Expect(!person->Alive || !person->Script || person->Age <= person->Script->Death.AgeAtDeath,
                       person->Name.FullName() + " lives on past the planned death");
            }
        }
    }

    void CheckPerson(const SimPerson& person) {
        const std::string name = person.Name.FullName();
        Expect(person.PlaceOfBirth && person.PlaceOfResidence, name + " comes from nowhere");
        // Looks at the spouse's age, not at the person's own; the other half of a couple is tested
        // when its turn comes, if it is listed too.
        Expect(!person.Spouse || person.Spouse->Age >= 18, name + " is married to a child");
        Expect(person.Script && person.Script->TheDelegate == &person, name + " has no planned life");
        if (!person.Script) return;
        const bool works = person.Script->OccupationType == OCCUPATION_TYPE::EMPLOYEE;
        // Holds when both are true or both false: an EMPLOYEE without a Job is broken, and so is a
        // Job under any other occupation type.
        Expect(works == (person.Script->Job != nullptr),
               name + (works ? " works without a job" : " has a job and no work"));
    }

    void CheckSuperPet(const SimSuperPet& animal, const SimHabitat& habitat) {
        const std::string& name = animal.Name.Name;
        Expect(&animal != life.Hero, "the hero is listed among its neighbours");
        Expect(homes.insert(&animal).second, name + " lives in two habitats");
        Expect(identifiers.insert(animal.SuperPetID).second, name + " shares its identifier");
        Expect(!name.empty(), "an animal in " + habitat.Name + " has no name");
        Expect(animal.PetType(), name + " is of an unknown breed: " + animal.Index);
        Expect(animal.Script && animal.Script->Delegate == &animal, name + " has no planned life");
        if (animal.Script && animal.Alive) {
            Expect(animal.Age <= animal.Script->Death.AgeAtDeath, name + " lives on past its planned death");
            // Compares the kind of habitat only, so a plan still fits after a move from one
            // household to another.
            Expect(animal.Script->Habitat == habitat.HabitatType, name + "'s plan belongs to another kind of habitat");
        }
    }

    void CheckLog() {
        // Age 0 has an entry as well: a hero of 3 needs four.
        Expect(static_cast<int>(life.LifeLog.LogArray.size()) == life.Hero->Age + 1, "the log has the wrong length");
        for (const std::string& year : life.LifeLog.LogArray) {
            const size_t gap = year.find('<');
            Expect(gap == std::string::npos,
                   "the log has an open gap: " + year.substr(gap == std::string::npos ? 0 : gap, 60));
        }
    }

    const Life& life;
    std::vector<std::string> broken;
    std::unordered_set<const Saved*> homes;
    std::set<std::string> identifiers;
};

}  // namespace

// Each call gets a Checker with empty sets. An empty result means that no rule was found broken.
std::vector<std::string> Life::Check() const {
    return Checker(*this).Run();
}

}  // namespace Tavrine
