#include "content/HouseholdEvents.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "scenarios/framework/StoryCard.h"
#include "world/animals/SimSuperPet.h"
#include "world/habitats/HabitatSteps.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/telling/Money.h"

namespace Tavrine {
namespace {

// The hero's young of less than a year.
std::vector<SimSuperPet*> YoungOffspring(const SimHabitat& home) {
    std::vector<SimSuperPet*> young = home.GetAllAliveSuperPets();
    std::erase_if(young, [](const SimSuperPet* animal) {
        return animal->Age > 3 || animal->GetRelationshipType() != SUPER_PET_RELATIONSHIP_TYPE::OFFSPRING;
    });
    return young;
}

// A house that has become too full, or that never liked the hero much, gives one of its young away.
class ScenarioHouseholdOffspringLeave final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioHouseholdOffspringLeave";
    ScenarioHouseholdOffspringLeave() : HomeCard(Name) {}

    static bool ScenarioIsEligibleForRandomPush() {
        const Tavrine::Life& life = *GameManager::Inst().Life;
        if (!HasSomebodyToGive(*life.Habitat) || life.AgeUpsSinceScenario(Name) <= 1) return false;
        const auto& home = static_cast<const SimHabitatHousehold&>(*life.Habitat);
        const int animals = static_cast<int>(home.GetAllAliveSuperPets().size() + home.GetAllAlivePets().size());
        return animals - home.NumStartingPets > 2 || home.GetMainHuman()->HeroRelationshipStrength < 25;
    }

    bool StillFits() override { return HomeCard::StillFits() && HasSomebodyToGive(Home()); }

private:
    static bool HasSomebodyToGive(const SimHabitat& home) {
        return home.HabitatType == HABITAT::HOUSEHOLD && home.GetMainHuman() && !YoungOffspring(home).empty();
    }

    void Tell() override {
        const SimPerson& owner = *Home().GetMainHuman();
        offspring = GameReference::PickRandom(YoungOffspring(Home()));
        About(offspring);
        Title = "Goodbye";
        Texts.Person = &owner;
        Texts.Introduce("human", owner);
        Texts.Set("value", GameReference::CurrencyStringForAmount(GameReference::RoundPrice(offspring->PetValue())));
        Say(DataHub::GetHouseholdOffspringLeaveScenario(HeroSpecies(), Arg::Kindness{owner.Att_kindness},
                                                        Arg::Craziness{owner.Att_craziness}),
            "<human> gave <animal> away.");
    }

    void Closed() override { HabitatSteps::SendAway(Home(), offspring, HABITAT::HOUSEHOLD); }

    SimSuperPet* offspring = nullptr;
};
const Registered<ScenarioHouseholdOffspringLeave> card;

}  // namespace
}  // namespace Tavrine
