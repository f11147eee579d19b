#include "scenarios/framework/ScenarioRegistry.h"

#include <map>
#include <string>

namespace Tavrine::ScenarioRegistry {

namespace {
std::map<std::string, ScenarioClass, std::less<>>& Classes() {
    static std::map<std::string, ScenarioClass, std::less<>> classes;
    return classes;
}
}  // namespace

Entry::Entry(const ScenarioClass& scenarioClass) {
    Classes().emplace(scenarioClass.Name, scenarioClass);
}

const ScenarioClass* Find(std::string_view name) {
    const auto found = Classes().find(name);
    return found == Classes().end() ? nullptr : &found->second;
}

std::vector<const ScenarioClass*> All() {
    std::vector<const ScenarioClass*> all;
    for (const auto& [name, scenarioClass] : Classes()) all.push_back(&scenarioClass);
    return all;
}

std::shared_ptr<Scenario> Make(std::string_view name) {
    const ScenarioClass* scenarioClass = Find(name);
    return scenarioClass && scenarioClass->Make ? scenarioClass->Make() : nullptr;
}

std::shared_ptr<Scenario> Make(std::string_view name, ScenarioSubject subject) {
    const ScenarioClass* scenarioClass = Find(name);
    return scenarioClass && scenarioClass->MakeFor ? scenarioClass->MakeFor(subject) : nullptr;
}

}  // namespace Tavrine::ScenarioRegistry
