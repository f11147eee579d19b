/*
 * Offers the hero's earlier ages for which a saved life is kept, and asks the game to go back to
 * the one picked. The card fits only while the save from one age-up ago exists. A refresh builds
 * the list of destinations, and the player's answer is an index into it.
 */
#include "core/GameManager.h"
#include "core/text/Time.h"
#include "meta/SaveGameManager.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/menus/Menus.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine {

bool IsTimeMachineAvailable() {
    const SimSuperPetHero* hero = GameManager::Hero();
    // The tests run in this order so that a missing hero, or one of age 0, never reaches the
    // lookup.
    return hero && hero->Age >= 1 && SaveGameManager::HasTimeMachineSavedLifeForHeroAge(hero->Age - 1);
}

std::vector<TimeMachineDestination> GetTimeMachineDestinations() {
    std::vector<TimeMachineDestination> destinations;
    const SimSuperPetHero* hero = GameManager::Hero();
    for (const int ageUps : {1, 2, 4, 8, 12, 16, 20}) {
        // Without a hero the age is -1, so every step is skipped and the list stays empty.
        const int age = hero ? hero->Age - ageUps : -1;
        if (age < 0 || !SaveGameManager::HasTimeMachineSavedLifeForHeroAge(age)) continue;
        // Ages count age-ups, four to a year: a hero at 32 going back 4 lands at 28, shown as "Age
        // 7". The division drops any remainder.
        destinations.push_back({ageUps, GameReference::GetStringForTimePeriodWithAgeUps(ageUps) + " ago (Age " +
                                            std::to_string(age / 4) + ")"});
    }
    return destinations;
}

namespace {

// The hero as it was some age-ups ago, also after its death. The window shows this card as a screen of its own.
class ScenarioTimeMachine final : public Scenario {
public:
    ScenarioTimeMachine() : Scenario("ScenarioTimeMachine") {
        HasDismissButton = true;
        ExteriorTitle = "Time";
        Title = "Time Machine";
    }

    bool StillFits() override { return IsTimeMachineAvailable(); }

    void RefreshScenario() override {
        // Needs a hero, which StillFits has tested if it was asked first.
        Body = GameManager::Hero()->Alive ? "Travel back in time today!" : "Undo death by traveling back in time!";
        destinations = GetTimeMachineDestinations();
        ScenarioDropDown list{.Title = "Pick your destination"};
        for (const TimeMachineDestination& destination : destinations) list.ContentsArray.push_back(destination.Title);
        DropDownArray = {list};
        ChoiceArray = {{.Title = "Send me back"}};
    }

    void ChoiceSelected(int, const ScenarioAnswers& answers) override {
        // No answer means the nearest destination. A negative one becomes a huge number and fails
        // the range test below, so nothing happens.
        const size_t index = answers.DropDowns.empty() ? 0 : static_cast<size_t>(answers.DropDowns[0]);
        if (index < destinations.size())
            GameManager::Inst().RequestTimeMachineWithGoBackYears(destinations[index].AgeUps);
    }

private:
    std::vector<TimeMachineDestination> destinations;
};

const ScenarioRegistry::Entry entry{
    {.Name = "ScenarioTimeMachine",
     .Make = []() -> std::shared_ptr<Scenario> { return std::make_shared<ScenarioTimeMachine>(); },
     .Presentation = SCENARIO_PRESENTATION::TIME_MACHINE}};

}  // namespace
}  // namespace Tavrine
