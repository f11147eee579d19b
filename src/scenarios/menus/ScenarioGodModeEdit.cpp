/*
 * Builds the cards for editing a person or a pet. Each refresh asks the derived card for a new
 * config of its subject through MakeConfig, keeps it in CurrentConfig and takes the body text from
 * it. The two cards differ in their subject, title and presentation.
 */
#include "scenarios/menus/ScenarioGodModeEdit.h"

#include "data/DogsAndCats.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "world/animals/SimSuperPet.h"

namespace Tavrine {

ScenarioGodModeEdit::ScenarioGodModeEdit(const char* className, std::string title) : Scenario(className) {
    Title = std::move(title);
    HasDismissButton = true;
}

void ScenarioGodModeEdit::RefreshScenario() {
    // The assignment destroys the config of the previous showing, so no pointer to it may be used
    // after a refresh. It must come before the body, which reads from it.
    CurrentConfig = MakeConfig();
    Body = CurrentConfig->StringForEditMainBody();
}

namespace {

class ScenarioGodModePersonEdit final : public ScenarioGodModeEdit {
public:
    static constexpr const char* Name = "ScenarioGodModePersonEdit";
    static constexpr auto Presentation = SCENARIO_PRESENTATION::EDIT_PERSON;
    explicit ScenarioGodModePersonEdit(SimPerson& person) : ScenarioGodModeEdit(Name, "Edit Human"), person(person) {}

private:
    std::unique_ptr<GodModeConfig> MakeConfig() const override { return GodModeConfig::Of(person); }

    SimPerson& person;
};
const Registered<ScenarioGodModePersonEdit> personCard;

class ScenarioGodModeSuperPetEdit final : public ScenarioGodModeEdit {
public:
    static constexpr const char* Name = "ScenarioGodModeSuperPetEdit";
    static constexpr auto Presentation = SCENARIO_PRESENTATION::EDIT_PET;
    // Any type other than DOG is titled as a cat.
    explicit ScenarioGodModeSuperPetEdit(SimSuperPet& animal)
        : ScenarioGodModeEdit(Name, animal.PetType()->SuperPetType == SUPER_PET_TYPE::DOG ? "Edit Dog" : "Edit Cat"),
          superPet(animal) {}

private:
    std::unique_ptr<GodModeConfig> MakeConfig() const override { return GodModeConfig::Of(superPet); }

    SimSuperPet& superPet;
};
const Registered<ScenarioGodModeSuperPetEdit> animalCard;

}  // namespace
}  // namespace Tavrine
