#pragma once

#include <memory>
#include <string_view>
#include <type_traits>
#include <variant>
#include <vector>

namespace Tavrine {

class Scenario;
class SimPerson;
class SimPet;
class SimSuperPet;

// Whom a card is about, for the cards that are made with one subject.
using ScenarioSubject = std::variant<std::monostate, SimPerson*, SimSuperPet*, SimPet*>;

enum class SCENARIO_PRESENTATION { CARD, HERO_DEATH, TIME_MACHINE, EDIT_PERSON, EDIT_PET };

// What the game knows of a card class without having a card of it.
struct ScenarioClass {
    // Saved in lives and used to choose pictures: it never changes.
    const char* Name;
    // Whether the year's lottery may draw it now. Null: it never takes part.
    bool (*IsEligibleForRandomPush)() = nullptr;
    // How it is made, without a subject or with one. Null where it can't be.
    std::shared_ptr<Scenario> (*Make)() = nullptr;
    std::shared_ptr<Scenario> (*MakeFor)(ScenarioSubject subject) = nullptr;
    SCENARIO_PRESENTATION Presentation = SCENARIO_PRESENTATION::CARD;
};

// Every card class by its name. A card that is not there yet is simply no card.
namespace ScenarioRegistry {

const ScenarioClass* Find(std::string_view name);
std::vector<const ScenarioClass*> All();  // by name
std::shared_ptr<Scenario> Make(std::string_view name);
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
// `Presentation`. Its constructors tell for whom it can be made by name: nobody, `SimPerson&`, `SimSuperPet&`, `SimPet&`.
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
        if constexpr (IsMadeFor<SimPerson> || IsMadeFor<SimSuperPet> || IsMadeFor<SimPet>) {
            description.MakeFor = [](ScenarioSubject subject) { return std::visit(MakeFor(), subject); };
        }
        if constexpr (requires { Card::ScenarioIsEligibleForRandomPush(); }) {
            description.IsEligibleForRandomPush = Card::ScenarioIsEligibleForRandomPush;
        }
        if constexpr (requires { Card::Presentation; }) description.Presentation = Card::Presentation;
        return description;
    }

    struct MakeFor {
        std::shared_ptr<Scenario> operator()(std::monostate) const { return nullptr; }
        template <class Subject>
        std::shared_ptr<Scenario> operator()(Subject* subject) const {
            if constexpr (IsMadeFor<Subject>) {
                if (subject) return std::make_shared<Card>(*subject);
            }
            return nullptr;
        }
    };
};

}  // namespace Tavrine
