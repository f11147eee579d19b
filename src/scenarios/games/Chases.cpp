// Somebody runs after a stray: the animal catcher, or a passer-by with plans for it.
#include "content/HabitatMoves.h"
#include "core/Random.h"
#include "minigames/StreetChase.h"
#include "scenarios/games/GameCard.h"
#include "scenarios/games/Games.h"
#include "scenarios/habitats/Homes.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

class Chase : public GameCard {
protected:
    using GameCard::GameCard;

    void LaunchChaseBy(SimPerson& chaser) {
        Texts.Person = &chaser;
        game = Launch<MiniGameDataStreetChase>(SCENARIO_MINI_GAME::STREET_CHASE);
        game->ChasePerson = &chaser;
    }

    void GetAway(Titles titles, std::string_view text) {
        Apply({.Happiness = 2});
        Result(titles, text);
        Log("I evaded <him/her>!");
    }

    // The text names it "<shelter>".
    void EndAtTheShelter(Titles titles, const std::string& text) {
        Apply({.Happiness = -5});
        Homes::MoveToShelter(*this, Texts);
        Result(titles, text);
    }

    MiniGameDataStreetChase* game = nullptr;
};

class ScenarioGameChaseAnimalCatcher final : public Chase {
public:
    static constexpr const char* Name = "ScenarioGameChaseAnimalCatcher";
    ScenarioGameChaseAnimalCatcher() : Chase(Name) {}

    // Four times in a life at most, and he has an eye for a pretty stray.
    static bool ScenarioIsEligibleForRandomPush() {
        return Now::IsAt(HABITAT::STREET) && Now::Life().AgeUpsSinceScenario(Name) >= 5 &&
               Now::Life().PresentedCountForScenario(Name) <= 3 &&
               GetRandomNumber(0, 100) < Now::Hero().GetStreetAppealAttribute();
    }

private:
    void Tell() override {
        LaunchChaseBy(*City().GetCurrentAnimalCatcher());
        ExteriorTitle = "Street";
        Title = "Animal Catcher";
        CustomSoundFileName = "kv9_sndWhistle.aiff";
        Show("You're being chased by the animal catcher!\n\nTap to jump over obstacles and evade <him/her>!");
    }

    void MiniGameCompleted() override {
        Report("mg_animal_catcher", game->Outcome);
        Log("I was chased by the animal catcher!");
        if (game->Outcome == MINI_GAME_OUTCOME::SUCCEED) {
            GetAway({"Outta here", "Give it up!", "You? Catch me?", "You're on my turf", "Not gonna happen",
                     "Broke them ankles"},
                    "You successfully escaped from the animal catcher!");
            return Earn("acEscapeAnimalCatcher");
        }
        EndAtTheShelter({"Nooooooooo!", "Much too slow", "They're getting faster!", "Help! Somebody!", "Spare me!"},
                        Homes::WithColor("The animal catcher caught you and took you to <shelter>!",
                                         DataHub::GetAnimalCatcherColor(HeroSpecies())));
        Log("<He/She> caught me and dropped me off at the local animal shelter!");
    }
};
const Registered<ScenarioGameChaseAnimalCatcher> animalCatcher;

class ScenarioGameChaseHuman final : public Chase {
public:
    static constexpr const char* Name = "ScenarioGameChaseHuman";
    ScenarioGameChaseHuman(SimPerson& person, std::string personString, SimHabitatHousehold* newHome)
        : Chase(Name, &person), person(person), personString(std::move(personString)), newHome(newHome) {}

private:
    void Tell() override {
        LaunchChaseBy(person);
        CallSubject("the " + personString);
        Title = "Street";
        FocusMood = SCENARIO_MOOD::ANGRY;
        Show("You're being chased by <someone>!\n\nTap to jump over obstacles and evade <him/her>!");
    }

    void MiniGameCompleted() override {
        Report("mg_chase_human", game->Outcome);
        Log("<someone> chased me!");
        if (game->Outcome == MINI_GAME_OUTCOME::SUCCEED) {
            return GetAway({"Outta here", "Evaded abduction!", "You thought", "Four legs > two", "Nice try",
                            "I'm a hot commodity"},
                           "You successfully escaped from <someone>!");
        }
        if (newHome) return TakeHome();
        EndAtTheShelter({"Nooooooooo!", "Unhand me!", "All that work, for this?", "Pure evil", "Why's this happening?!",
                         "My nightmare"},
                        Homes::WithColor("<someone> caught you and took you to <shelter>!",
                                         DataHub::GetStreetHumanShelterDropoffColor(HeroSpecies())));
        Log("<He/She> took me to the local animal shelter!");
    }

    void TakeHome() {
        Result({"Off the streets", "Better have snacks", "Okay, nice neighborhood", "Wait, you're keeping me?",
                "Could be worse", "Kidnapped, with a blanket"},
               Homes::WithColor("<someone> caught you and took you home with <him/her>!",
                                Homes::Welcome(Texts, *newHome, person)));
        Log("<He/She> caught me and took me home with <him/her>!");
        Apply({.Happiness = -3});
        Homes::MoveInWith(*this, *newHome, person);
    }

    SimPerson& person;
    const std::string personString;
    SimHabitatHousehold* const newHome;
};
const Registered<ScenarioGameChaseHuman> human;

}  // namespace

std::shared_ptr<Scenario> GameChaseHuman(SimPerson& person, const std::string& personString,
                                         SimHabitatHousehold* newHome) {
    return std::make_shared<ScenarioGameChaseHuman>(person, personString, newHome);
}

}  // namespace Tavrine
