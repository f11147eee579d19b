#pragma once

#include <memory>
#include <string_view>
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

// The line below each card class:
//     static const ScenarioRegistry::Entry entry{{.Name = "ScenarioLightningStrike", ...}};
struct Entry {
    explicit Entry(const ScenarioClass& scenarioClass);
};

}  // namespace ScenarioRegistry

}  // namespace Tavrine
