/*
 * Keeps the table of card classes and makes cards by name. Constructing an Entry, as each
 * Registered object does, adds a class; everything else reads the same table.
 */
#include "scenarios/framework/ScenarioRegistry.h"

#include <map>
#include <string>

#include "engine/Log.h"

namespace Tavrine::ScenarioRegistry {

namespace {
std::map<std::string, ScenarioClass, std::less<>>& Classes() {
    // Built at first use, because the order in which static Entry objects of different source
    // files are constructed is not fixed. The transparent comparison lets a string_view be looked
    // up directly.
    static std::map<std::string, ScenarioClass, std::less<>> classes;
    return classes;
}
}  // namespace

Entry::Entry(const ScenarioClass& scenarioClass) {
    // If a name comes twice, the first class stays.
    Classes().emplace(scenarioClass.Name, scenarioClass);
}

const ScenarioClass* Find(std::string_view name) {
    const auto found = Classes().find(name);
    return found == Classes().end() ? nullptr : &found->second;
}

std::vector<const ScenarioClass*> All() {
    std::vector<const ScenarioClass*> all;
    // The pointers stay valid when more classes are added, since a map doesn't move its elements.
    for (const auto& [name, scenarioClass] : Classes()) all.push_back(&scenarioClass);
    return all;
}

std::shared_ptr<Scenario> Make(std::string_view name) {
    const ScenarioClass* known = Find(name);
    if (known && known->Make) return known->Make();
    Log::Error(std::string(name) + (known ? " can't be made without a subject" : " is no registered card"));
    return nullptr;
}

std::shared_ptr<Scenario> Make(std::string_view name, ScenarioSubject subject) {
    const ScenarioClass* known = Find(name);
    // A known card without a subject is a quiet null. An unknown name goes on and is logged,
    // subject or not.
    if (known && !subject) return nullptr;
    std::shared_ptr<Scenario> card = known && known->MakeFor ? known->MakeFor(subject) : nullptr;
    if (!card) Log::Error(std::string(name) + (known ? " can't be made for such a subject" : " is no registered card"));
    return card;
}

}  // namespace Tavrine::ScenarioRegistry
