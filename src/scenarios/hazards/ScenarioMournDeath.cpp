#include "scenarios/framework/StoryCard.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

// The hero thinks of somebody who is dead. For a person, a dog or a cat that does something to it, once in an age-up.
class ScenarioMournDeath final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioMournDeath";
    explicit ScenarioMournDeath(SimPerson& dead) : StoryCard(Name, &dead), lastMourned(&dead.HeroAgeAtLastMourn) {}
    explicit ScenarioMournDeath(SimSuperPet& dead) : StoryCard(Name, &dead), lastMourned(&dead.HeroAgeAtLastMourn) {}
    explicit ScenarioMournDeath(SimPet& dead) : StoryCard(Name, &dead) {}

private:
    void Tell() override {
        if (lastMourned && std::exchange(*lastMourned, Hero().Age) != Hero().Age) Apply({.Happiness = -1, .Karma = 1});
        BeResult({"All choked up", "Be strong", "In our prayers", "My guardian angel", "In our memories",
                  "Paws up to the sky", "Wish you were here", "I still sense you", "A moment of silence",
                  "<he/she>'s in a better place"});
        Say("You mourned the loss of <someone>.", "I mourned <someone>.");
    }

    int* const lastMourned = nullptr;
};
const Registered<ScenarioMournDeath> card;

}  // namespace
}  // namespace Tavrine
