// The hero tries to eat somebody who lives with it. The menus decide whom it may try (lists/ActionMenus.cpp).
#include <algorithm>
#include <optional>

#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "data/SmallPets.h"
#include "scenarios/animals/Animals.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// How hard a catch is: the hero's wiliness must beat a draw below that and the victim's strength together.
constexpr struct {
    PET_ANIMAL Kind;
    int Difficulty;
    int SmallestDog = 0;  // the size that it takes; 0: a cat can do it too
} PREY[] = {
    {PET_ANIMAL::BIRD, 20},      {PET_ANIMAL::FISH, 10},     {PET_ANIMAL::RODENT, 50},
    {PET_ANIMAL::RABBIT, 70, 1}, {PET_ANIMAL::SNAKE, 70, 4}, {PET_ANIMAL::TURTLE, 60, 4},
};
constexpr int NEWBORN_DIFFICULTY[] = {0, 250, 130, 70, 50, 30};  // a dog or cat, by the size of the dog that tries
constexpr int BABY_DIFFICULTY = 150;

class MealCard : public HomeCard {
protected:
    MealCard(const char* className, ScenarioSubject about, ScenarioSubject victim)
        : HomeCard(className, about), victim(victim) {}

    // It has come out that the hero ate a person.
    void BeTakenAway() {
        Apply({.Happiness = -5, .Everybody = -6});
        FollowWith(Home().HabitatType == HABITAT::SHELTER
                       ? ShelterEuthanize(/*postDiscipline=*/false, /*postKillingSomeone=*/true)
                       : ShelterDropOffByAnimalControl(victim.Person));
    }

    // For a scolding, whose words must suit the card and the log alike.
    std::string VictimName() const {
        return victim.Person ? victim.Person->Name.FirstName : victim.Animal->GetNameTheAnimalString();
    }

    const ScenarioSubject victim;
};

// The chance of being found out is the mean of the hero's clumsiness and so many full hundreds.
struct Look : Answer {
    int Guilt;
};
constexpr Look LOOKS[] = {
    {{"Try to look normal", "I tried my best to look normal."}, 0},
    {{"Lick my lips", "I licked my lips at <him/her>."}, 2},
    {{"Look ashamedly at <him/her>", "I stared at <him/her> in shame."}, 1},
};

class ScenarioEatSomebodySuspicion final : public MealCard {
public:
    static constexpr const char* Name = "ScenarioEatSomebodySuspicion";
    explicit ScenarioEatSomebodySuspicion(ScenarioSubject victim) : MealCard(Name, {}, victim) {}

    bool StillFits() override { return MealCard::StillFits() && Home().GetMainDisciplinarianHuman(); }

private:
    void Tell() override {
        About(Home().GetMainDisciplinarianHuman());
        AlsoAbout("victim", victim);
        Title = "Suspicion";
        Apply({.Someone = -3});
        Say("<someone> is looking at you suspiciously after <he/she> noticed that <victim> is missing.",
            "<someone> looked at me suspiciously after <he/she> noticed that <victim> was missing.");
        Ask("What will you do?");
        Offer(LOOKS);
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        MealCard::Chosen(id, answers);
        const int guilt = LOOKS[id].Guilt;
        const float chance = (100 - Hero().Att_wiliness + 100 * guilt) / (1 + guilt);
        if (chance <= GetRandomNumber(0, 100)) return;
        if (victim.Person)
            BeTakenAway();
        else
            AnswerTo(Subject().Person, 5, "eating " + VictimName(), /*followsAttack=*/true);
    }
};
const Registered<ScenarioEatSomebodySuspicion> suspicion;

class ScenarioEatSomebody final : public MealCard {
public:
    static constexpr const char* Name = "ScenarioEatSomebody";
    explicit ScenarioEatSomebody(ScenarioSubject victim) : MealCard(Name, victim, victim) {}

private:
    void Tell() override {
        const std::optional<int> difficulty = Difficulty();
        const bool succeeds = difficulty && Hero().Att_wiliness > GetRandomNumber(0, *difficulty);
        succeeds ? Eat() : Fail();
    }

    // Nothing when it can't be done at all.
    std::optional<int> Difficulty() const {
        const int dogSize = HeroSpecies() == SUPER_PET_TYPE::DOG ? std::clamp(Hero().PetType()->SizeScore, 1, 5) : 0;
        if (victim.Person) {
            if (dogSize < (victim.Person->Age == 0 ? 4 : 5)) return {};
            return BABY_DIFFICULTY;
        }
        const float strength = victim.Animal->GetFightStrengthAttribute();
        if (victim.Animal.SuperPet) {
            if (dogSize == 0) return {};
            return NEWBORN_DIFFICULTY[dogSize] + static_cast<int>(strength);
        }
        for (const auto& prey : PREY) {
            if (prey.Kind != victim.Animal->Kind() || dogSize < prey.SmallestDog) continue;
            if (prey.Kind == PET_ANIMAL::FISH || Hero().GetFightStrengthAttribute() > strength) {
                return prey.Difficulty + static_cast<int>(strength);
            }
        }
        return {};
    }

    void Eat() {
        BeDeed({"Delicious", "*Burp*", "Got a toothpick?", "A light snack", "Satiated", "Blood lust"});
        Say("<you/I> ate <someone>.");
        AddBar("Tastiness", GetRandomNumber(0, 100));
        Apply({.Discipline = -6, .Karma = -6});
        victim.Person ? EatPerson(*victim.Person) : EatAnimal(victim.Animal);

        if (victim.Person && Hero().Att_wiliness < GetRandomNumber(0, 300)) return BeTakenAway();
        if (!Home().GetAllAliveHumans().empty() && Hero().Att_wiliness < GetRandomNumber(0, 100)) {
            FollowWith(std::make_shared<ScenarioEatSomebodySuspicion>(victim));
        }
    }

    void EatPerson(SimPerson& person) {
        person.Script->Death.UpdateWithEatenBySuperPet(Hero());
        KillPerson(person);
        Life->NumKilledPersons++;
        Apply({.Respect = 6});
    }

    void EatAnimal(AnyAnimal animal) {
        animal.Pet ? animal.Pet->UpdateDeathAfterBeingKilledByHero()
                   : animal.SuperPet->Script->Death.UpdateAfterBeingEatenByHero();
        KillAnimal(animal);
        Life->NumKilledAnimals++;
        if (animal.SuperPet) return Apply({.Respect = 6});
        Apply({.Respect = 4, .Everybody = -4});
        Hero().Att_respect = std::max(Hero().Att_respect, animal->Att_respect);
        if (animal->Kind() == PET_ANIMAL::BIRD) Earn("acEatBird");
    }

    // The other animals admire the attempt.
    void Fail() {
        SimPerson* const witness = Home().GetMainDisciplinarianHuman();
        const bool isCaught = witness && Hero().Att_wiliness < GetRandomNumber(0, 100);
        Apply({.Respect = victim.Person ? 5 : victim.Animal.SuperPet ? 4 : 3, .Someone = -6});
        if (isCaught) {
            BeDeed({"I can explain", "Joking! Ha!", "Not what it looks like", "*Fakes yawn*", "Just sniffing...",
                    "Going hungry"});
            AlsoAbout("witness", witness);
            Say("<witness> caught <you/me> trying to eat <someone>!");
            AnswerTo(witness, 5, "trying to eat " + VictimName(), /*followsAttack=*/true);
            return;
        }
        BeDeed({"I can explain", "You just look so... good", "No snacking", "Awkward meating", "Off the menu",
                "*Stomach gurgles*"});
        Say("You tried to eat <someone> but failed!", "I tried to eat <someone> but failed.");
        if (victim.Animal) FollowWith(AnimalAttackInbound(victim.Animal));
    }
};
const Registered<ScenarioEatSomebody> meal;

}  // namespace
}  // namespace Tavrine
