// Two ways for the game's makers to move the hero at once. They stand at the top of its activities.
#include "core/Random.h"
#include "data/DataCountry.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/habitats/Habitats.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimEmigration.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

using enum HABITAT;

// Gives both cards the same outside and a dismiss button, so the player can close either without
// moving the hero.
class DeveloperCard : public StoryCard {
protected:
    DeveloperCard(const char* className, const char* title) : StoryCard(className) {
        ExteriorTitle = "Dev";
        Title = title;
        HasDismissButton = true;
    }
};

// The hero lands on a street abroad, like a stowaway.
class ScenarioDevEmigrate final : public DeveloperCard {
public:
    static constexpr const char* Name = "ScenarioDevEmigrate";
    ScenarioDevEmigrate() : DeveloperCard(Name, "Emigrate") {}

private:
    void Tell() override {
        Show("Emigrate today!");
        // The refresh comes first because the shuffle reads the array it brings up to date. The
        // shuffled result is kept in a member: the player's answer comes back as an index into
        // exactly this order.
        City().RefreshAvailableEmigrationPlaces();
        places = GameReference::RandomizeOrderOfArray(City().AvailableEmigrationPlaceArray);
        AddDropDown("Pick your country", places, [](const SimPlace* place) { return place->Country()->Name; });
        Offer(0, "Select country");
    }

    void Chosen(int, const ScenarioAnswers& answers) override {
        // An answer of 2 means the third place of the shuffled list. With at(), an index outside
        // the list throws instead of reading past its end.
        SimPlace& abroad = *places.at(answers.DropDowns.at(0));
        SimEmigration::TakeHeroTo(abroad, EMIGRATION_TYPE::SHIP_STOWAWAY);
        Log("I emigrated to " + abroad.Description() + ".");
        WriteLog();
        // The pointer is dereferenced unchecked, so the place abroad must already have a street.
        Hero().SwitchToHabitat(*abroad.GetAHabitatForType(STREET));
    }

    std::vector<SimPlace*> places;
};
const Registered<ScenarioDevEmigrate> emigrate;

class ScenarioDevSwitchHabitat final : public DeveloperCard {
public:
    static constexpr const char* Name = "ScenarioDevSwitchHabitat";
    ScenarioDevSwitchHabitat() : DeveloperCard(Name, "Switch Habitat") {}

private:
    enum { SELECT, NEW_HOUSEHOLD, NEW_STREET };

    void Tell() override {
        Show("Switch habitats today!");
        // Starting empty keeps a second telling from listing the same habitats twice.
        habitats.clear();
        for (const HABITAT type : {HOUSEHOLD, STREET, SHELTER, PET_STORE}) {
            for (SimHabitat* habitat : City().GetAllHabitatsForType(type)) {
                // Compared by address: the hero already lives in this one.
                if (habitat == &Home()) continue;
                if (type == HOUSEHOLD) SetUp(*habitat);  // it is named after its family
                habitats.push_back(habitat);
            }
        }
        AddDropDown("Pick your habitat", habitats, [](const SimHabitat* habitat) { return habitat->Name; });
        // With no other habitat there is nothing to pick, so this choice is left out and Chosen
        // never looks into an empty list for it.
        if (!habitats.empty()) Offer(SELECT, "Select habitat");
        Offer(NEW_HOUSEHOLD, "Create new household habitat");
        Offer(NEW_STREET, "Create new street habitat");
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        // Only the chosen branch runs, so a habitat is created for the two "new" choices and never
        // for SELECT.
        SimHabitat& next = id == SELECT ? *habitats.at(answers.DropDowns.at(0))
                                        : *City().CreateNewHabitatOfType(id == NEW_HOUSEHOLD ? HOUSEHOLD : STREET);
        // This must come before the log line, which reads the name, and before the transition.
        // Listed streets, shelters and stores may not be set up until now.
        SetUp(next);
        Log(std::string("I switched habitats to ") + (next.HabitatType == HOUSEHOLD ? "the " : "") + next.Name + ".");
        FollowWith(TransitionToNewHabitat(next));
    }

    // Can be called repeatedly on one habitat: the flag lets the setup through only while it is
    // not yet done.
    void SetUp(SimHabitat& habitat) const {
        if (!habitat.HabitatSetUp) habitat.SetupForHeroType(HeroSpecies());
    }

    std::vector<SimHabitat*> habitats;
};
const Registered<ScenarioDevSwitchHabitat> switchHabitat;

}  // namespace
}  // namespace Tavrine
