// The hero tries to eat a small pet that lives with it.
#include <algorithm>
#include <optional>

#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "data/SmallPets.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// How hard a catch is: the hero's wiliness must beat a draw below that and the victim's strength together.
constexpr struct {
    PET_ANIMAL Kind;
    // The victim's strength is added to this: a bird of strength 12 makes Difficulty return 20 +
    // 12 = 32, and the hero's wiliness has to beat a draw between 0 and 32.
    int Difficulty;
    int SmallestDog = 0;  // the size that it takes; 0: a cat can do it too
} PREY[] = {
    {PET_ANIMAL::BIRD, 20},      {PET_ANIMAL::FISH, 10},     {PET_ANIMAL::RODENT, 50},
    {PET_ANIMAL::RABBIT, 70, 1}, {PET_ANIMAL::SNAKE, 70, 4}, {PET_ANIMAL::TURTLE, 60, 4},
};

// The chance of being found out is the mean of the hero's clumsiness and so many full hundreds.
struct Look : Answer {
    int Guilt;
};
// Chosen looks up the guilt by the id of the answer, so the rows must stay in the order in which
// their ids are given out.
constexpr Look LOOKS[] = {
    {{"Try to look normal", "I tried my best to look normal."}, 0},
    {{"Lick my lips", "I licked my lips at <him/her>."}, 2},
    {{"Look ashamedly at <him/her>", "I stared at <him/her> in shame."}, 1},
};

class ScenarioEatSomebodySuspicion final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioEatSomebodySuspicion";
    explicit ScenarioEatSomebodySuspicion(SimPet& victim) : HomeCard(Name), victim(victim) {}

    // Tell takes whoever is the main disciplinarian now as its subject, so the card can't be shown
    // once the home has none.
    bool StillFits() override { return HomeCard::StillFits() && Home().GetMainDisciplinarianHuman(); }

private:
    void Tell() override {
        // Chosen reads this subject back as the person whom the hero has to answer to.
        About(Home().GetMainDisciplinarianHuman());
        AlsoAbout("victim", &victim);
        Title = "Suspicion";
        Apply({.Someone = -3});
        Say("<someone> is looking at you suspiciously after <he/she> noticed that <victim> is missing.",
            "<someone> looked at me suspiciously after <he/she> noticed that <victim> was missing.");
        Ask("What will you do?");
        Offer(LOOKS);
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        HomeCard::Chosen(id, answers);
        const int guilt = LOOKS[id].Guilt;
        // With a wiliness of 60 the clumsiness is 40. Guilt 0 gives 40 / 1 = 40, guilt 1 gives 140
        // / 2 = 70 and guilt 2 gives 240 / 3 = 80.
        const float chance = (100 - Hero().Att_wiliness + 100 * guilt) / (1 + guilt);
        if (chance <= GetRandomNumber(0, 100)) return;
        AnswerTo(Subject().Person, 5, "eating " + victim.GetNameTheAnimalString(), /*followsAttack=*/true);
    }

    // A plain reference to a pet that is already dead when this card is made, so the pet must stay
    // in memory until the answer has been dealt with.
    SimPet& victim;
};
const Registered<ScenarioEatSomebodySuspicion> suspicion;

class ScenarioEatSomebody final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioEatSomebody";
    explicit ScenarioEatSomebody(SimPet& victim) : HomeCard(Name, &victim), victim(victim) {}

private:
    void Tell() override {
        const std::optional<int> difficulty = Difficulty();
        // Without a difficulty nothing is drawn and the attempt fails outright.
        const bool succeeds = difficulty && Hero().Att_wiliness > GetRandomNumber(0, *difficulty);
        succeeds ? Eat() : Fail();
    }

    // Nothing when it can't be done at all.
    std::optional<int> Difficulty() const {
        // A cat counts as size 0, so it passes only the rows without a smallest dog. A dog counts
        // as at least 1, so any dog may try a rabbit, but a snake or a turtle takes a 4.
        const int dogSize = HeroSpecies() == SUPER_PET_TYPE::DOG ? std::clamp(Hero().PetType()->SizeScore, 1, 5) : 0;
        const float strength = victim.GetFightStrengthAttribute();
        for (const auto& prey : PREY) {
            if (prey.Kind != victim.Kind() || dogSize < prey.SmallestDog) continue;
            // The hero must be strictly stronger than its prey, except for fish, where strength
            // only adds to the difficulty.
            if (prey.Kind == PET_ANIMAL::FISH || Hero().GetFightStrengthAttribute() > strength) {
                return prey.Difficulty + static_cast<int>(strength);
            }
        }
        return {};
    }

    void Eat() {
        const float tastiness = GetRandomNumber(0, 100);
        BeDeed(
            {{"Delicious", tastiness >= 50}, "*Burp*", "Got a toothpick?", "A light snack", "Satiated", "Blood lust"});
        Say("<you/I> ate <someone>.");
        AddBar("Tastiness", tastiness);
        // The cause of death is recorded first, then the pet is killed.
        victim.UpdateDeathAfterBeingKilledByHero();
        KillAnimal(&victim);
        Life->NumKilledAnimals++;
        Apply({.Respect = 4, .Discipline = -6, .Karma = -6, .Everybody = -4});
        // Comes after the gain above, so the hero ends no lower than its victim stood: a hero at
        // 34 that ate a pet at 50 ends at 50.
        Hero().Att_respect = std::max(Hero().Att_respect, victim.Att_respect);
        if (victim.Kind() == PET_ANIMAL::BIRD) Earn("acEatBird");

        // The wilier the hero, the less often anyone wonders: at 70 it takes a draw above 70. The
        // card that follows checks for itself that there is a disciplinarian.
        if (!Home().GetAllAliveHumans().empty() && Hero().Att_wiliness < GetRandomNumber(0, 100)) {
            FollowWith(std::make_shared<ScenarioEatSomebodySuspicion>(victim));
        }
    }

    // The other animals admire the attempt.
    void Fail() {
        // May be null, and then nobody can catch the hero.
        SimPerson* const witness = Home().GetMainDisciplinarianHuman();
        const bool isCaught = witness && Hero().Att_wiliness < GetRandomNumber(0, 100);
        // The attempt has these effects whether or not it is seen.
        Apply({.Respect = 3, .Someone = -6});
        if (isCaught) {
            BeDeed({"I can explain", "Joking! Ha!", "Not what it looks like", "*Fakes yawn*", "Just sniffing...",
                    "Going hungry"});
            AlsoAbout("witness", witness);
            Say("<witness> caught <you/me> trying to eat <someone>!");
            // A caught hero answers to the witness instead of being attacked by the pet; only an
            // unseen failure leads to the attack below.
            AnswerTo(witness, 5, "trying to eat " + victim.GetNameTheAnimalString(), /*followsAttack=*/true);
            return;
        }
        BeDeed({"I can explain", "You just look so... good", "No snacking", "Awkward meating", "Off the menu",
                "*Stomach gurgles*"});
        Say("You tried to eat <someone> but failed!", "I tried to eat <someone> but failed.");
        FollowWith(AnimalAttackInbound(&victim));
    }

    SimPet& victim;
};
const Registered<ScenarioEatSomebody> meal;

}  // namespace
}  // namespace Tavrine
