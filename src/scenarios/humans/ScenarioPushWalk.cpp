/*
 * Offers the hero a walk with the main person of the home and settles the answer. What each answer
 * does by itself stands in a table; Chosen hands the answer to the base class and then adds the
 * part left to chance. Going along may lead to an encounter, and trying to escape ends on the
 * street or in being caught. Refusing has no further step.
 */
#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/habitats/Homes.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// The values follow the order of the rows below, which are offered as a whole without ids of their
// own. Keep both in step.
enum { GO, REFUSE, ESCAPE };
// The escape row has no log text, because Escape and BeCaught each write their own.
constexpr Answer TO_THE_LEASH[] = {
    {"Let <him/her> take me",
     "I let <someone> take me on a walk.",
     {.Happiness = 2, .Health = 2, .Discipline = 1, .Someone = 2}},
    {"Refuse to go",
     "I refused to let <someone> take me on a walk.",
     {.Happiness = -1, .Discipline = -1, .Someone = -2}},
    {"Go but try to escape", "", {.Discipline = -2, .Karma = -2}},
};

// Whom the two meet, in twelve walks.
struct Encounter {
    int Walks;
    const char* Card;
};
// The weights add up to 12, so five walks in twelve bring a meeting. The row with nullptr is the
// walk where nobody turns up.
constexpr Encounter ENCOUNTERS[] = {{2, "ScenarioEncounterAnimal"},
                                    {2, "ScenarioEncounterStreetPerson"},
                                    {1, "ScenarioEncounterProstitute"},
                                    {7, nullptr}};

class ScenarioPushWalk final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioPushWalk";
    ScenarioPushWalk() : HomeCard(Name) {}
    static bool ScenarioIsEligibleForRandomPush() {
        return IsWalked() && Now::Home().GetMainHuman() && Now::Life().AgeUpsSinceScenario(Name) > 3;
    }

    // Tell makes the main person its subject, and that person may be gone since the card was
    // drawn.
    bool StillFits() override { return HomeCard::StillFits() && Home().GetMainHuman(); }

private:
    // Few people walk a cat, and staff have little time.
    static bool IsWalked() {
        // In a household a dog passes at once, while another pet needs a 0 from a draw up to 6. In
        // other homes it takes a dog and a 0 from a draw up to 4, and on the street there is
        // nobody to hold the leash.
        const bool isDog = Now::Hero().PetType()->SuperPetType == SUPER_PET_TYPE::DOG;
        if (Now::IsAt(HABITAT::HOUSEHOLD)) return isDog || GetRandomNumber(0, 6) == 0;
        return !Now::IsAt(HABITAT::STREET) && isDog && GetRandomNumber(0, 4) == 0;
    }

    void Tell() override {
        About(Home().GetMainHuman());
        Title = "Walk";
        Show("<someone> wants to take you on a walk.");
        Ask("What will you do?");
        Offer(TO_THE_LEASH);
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        HomeCard::Chosen(id, answers);
        if (id == GO) MaybeMeetSomebody();
        // The escape is rolled here, after the answer's own penalties, so these are paid whether
        // it works or not.
        if (id == ESCAPE) Homes::SlipsAway() ? Escape() : BeCaught();
    }

    void MaybeMeetSomebody() {
        const char* card = GameReference::PickWeighted(ENCOUNTERS, &Encounter::Walks)->Card;
        // The walker is passed on, so that the encounter involves the same person.
        if (card) FollowWith(ScenarioRegistry::Make(card, Subject().Person));
    }

    void Escape() {
        Apply({.Everybody = -4});
        FollowWith(TransitionToNewHabitat(Homes::AnyStreet()));
        Result({"Unshackled at last", "Taking OFF", "Try and catch me", "My last 'walk'", "I'll take it from here"},
               "You successfully escaped onto the street when <someone> took you on a walk!");
        Log("I escaped onto the street when <someone> took me on a walk!");
    }

    void BeCaught() {
        AnswerTo(Subject().Person, Now::IsAt(HABITAT::HOUSEHOLD) ? 2 : 4, "trying to escape");
        Result(
            {"Ha... gottem...", "Wow, you have a firm grip", "We'll try again later", "Walk it off", "Worth a shot..."},
            "You were unable to escape when <someone> took you on a walk.");
        Log("I tried to escape when <someone> took me on a walk but I was unsuccessful.");
    }
};
const Registered<ScenarioPushWalk> card;

}  // namespace
}  // namespace Tavrine
