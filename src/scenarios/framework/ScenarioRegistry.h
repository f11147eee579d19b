#pragma once

#include <memory>
#include <string_view>
#include <type_traits>
#include <vector>

#include "world/animals/AnyAnimal.h"

namespace Tavrine {

class Scenario;
class SimGhost;
class SimHabitat;
class SimPerson;

// Whom or what a card is about: one of these at most.
struct ScenarioSubject {
    SimPerson* Person = nullptr;
    AnyAnimal Animal;
    SimGhost* Ghost = nullptr;
    SimHabitat* Habitat = nullptr;

    ScenarioSubject() = default;
    ScenarioSubject(SimPerson* person) : Person(person) {}
    ScenarioSubject(AnyAnimal animal) : Animal(animal) {}
    ScenarioSubject(SimSuperPet* superPet) : Animal(superPet) {}
    ScenarioSubject(SimPet* pet) : Animal(pet) {}
    ScenarioSubject(SimGhost* ghost) : Ghost(ghost) {}
    ScenarioSubject(SimHabitat* habitat) : Habitat(habitat) {}

    explicit operator bool() const { return Person || Animal || Ghost || Habitat; }
};

enum class SCENARIO_PRESENTATION { CARD, HERO_DEATH, TIME_MACHINE, EDIT_PERSON, EDIT_PET };

// What the game knows of a card class without having a card of it.
struct ScenarioClass {
    // Saved in lives and used to choose pictures: it never changes.
    const char* Name;
    // Whether the year's lottery may draw it now. Null: it never takes part.
    bool (*IsEligibleForRandomPush)() = nullptr;
    // How it is made, without a subject or with one. Null, or no card, where it can't be.
    std::shared_ptr<Scenario> (*Make)() = nullptr;
    std::shared_ptr<Scenario> (*MakeFor)(ScenarioSubject subject) = nullptr;
    SCENARIO_PRESENTATION Presentation = SCENARIO_PRESENTATION::CARD;
};

// Every card class by its name.
namespace ScenarioRegistry {

const ScenarioClass* Find(std::string_view name);
std::vector<const ScenarioClass*> All();  // by name

// Asking for a name that nobody has registered, or for a card in a way in which it can't be made, is an error of the
// caller: it is logged, and there is no card.
std::shared_ptr<Scenario> Make(std::string_view name);
// No card is about nobody.
std::shared_ptr<Scenario> Make(std::string_view name, ScenarioSubject subject);

struct Entry {
    explicit Entry(const ScenarioClass& scenarioClass);
};

}  // namespace ScenarioRegistry

// The line below each card class:
//
//     const Registered<ScenarioLightningStrike> card;
//
// The class itself tells the rest. It has its `Name`, and where they apply `ScenarioIsEligibleForRandomPush` and
// `Presentation`. Its constructors tell for whom it can be made by name: nobody, `SimPerson&`, `SimSuperPet&`,
// `SimPet&`, `AnyAnimal`, `SimGhost&`, `SimHabitat&`, or `ScenarioSubject` for all of them.
template <class Card>
class Registered : ScenarioRegistry::Entry {
public:
    Registered() : Entry(Describe()) {}

private:
    template <class... Subject>
    static constexpr bool IsMadeFor = std::is_constructible_v<Card, Subject&...>;

    static ScenarioClass Describe() {
        ScenarioClass description{.Name = Card::Name};
        if constexpr (IsMadeFor<>) {
            description.Make = []() -> std::shared_ptr<Scenario> { return std::make_shared<Card>(); };
        }
        description.MakeFor = MakeFor;
        if constexpr (requires { Card::ScenarioIsEligibleForRandomPush(); }) {
            description.IsEligibleForRandomPush = Card::ScenarioIsEligibleForRandomPush;
        }
        if constexpr (requires { Card::Presentation; }) description.Presentation = Card::Presentation;
        return description;
    }

    template <class Subject>
    static std::shared_ptr<Scenario> MakeIfFor(Subject* subject) {
        if constexpr (IsMadeFor<Subject>) return std::make_shared<Card>(*subject);
        return nullptr;
    }

    static std::shared_ptr<Scenario> MakeFor(ScenarioSubject subject) {
        if (auto card = MakeIfFor(&subject)) return card;
        if (subject.Person) return MakeIfFor(subject.Person);
        if (subject.Ghost) return MakeIfFor(subject.Ghost);
        if (subject.Habitat) return MakeIfFor(subject.Habitat);
        if (auto card = MakeIfFor(&subject.Animal)) return card;
        return subject.Animal.Pet ? MakeIfFor(subject.Animal.Pet) : MakeIfFor(subject.Animal.SuperPet);
    }
};

}  // namespace Tavrine
