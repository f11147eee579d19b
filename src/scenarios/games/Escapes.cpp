// The hero breaks out: of its home, the pet store, the shelter or the vet's office, alone or at the head of a riot.
#include <algorithm>

#include "core/Deaths.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/Numbers.h"
#include "meta/GameVars.h"
#include "minigames/EscapeVet.h"
#include "minigames/GuardMaze.h"
#include "minigames/Riot.h"
#include "scenarios/games/GameCard.h"
#include "scenarios/games/Games.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/habitats/Homes.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/habitats/SimHabitatShelter.h"
#include "world/life/Life.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;
constexpr auto SUCCEED = MINI_GAME_OUTCOME::SUCCEED;

// Null when nobody is left to keep order.
SimPerson* Disciplinarian(const SimHabitat& home) {
    SimPerson* person = home.GetMainDisciplinarianHuman();
    return person && person->Alive ? person : nullptr;
}

// ---- From home

class ScenarioGameEscapeHousehold final : public GameCard {
public:
    static constexpr const char* Name = "ScenarioGameEscapeHousehold";
    ScenarioGameEscapeHousehold() : GameCard(Name, HABITAT::HOUSEHOLD) {}

private:
    void Tell() override {
        auto& household = static_cast<SimHabitatHousehold&>(Home());
        Texts.Set("home", household.Name);
        if (!TakeOpportunity(household.HeroAgeAtLastEscapeAttempt, "escape from the <home>")) return;
        ExteriorTitle = "Home";
        Title = "Escape";
        Show("Escape by lining up the padlock in the center!\n\nTap to stop each row!");
        game = Launch<MiniGameDataUniversal>(SCENARIO_MINI_GAME::ESCAPE_HOUSEHOLD);
        game->Difficulty = Life->NumMatchEscapes == 0 ? 1 : LevelForName(household.Name, 2);
    }

    void MiniGameCompleted() override {
        Apply({.Everybody = -3});
        Report("mg_escape_household", game->Outcome);
        game->Outcome == SUCCEED ? Escape() : BeCaught();
    }

    // The less it was liked, the gladder it is to go.
    void Escape() {
        Life->NumMatchEscapes++;
        const float liking = Home().GetAverageHeroRelationshipStrengthAndIncludeAnimals(false);
        if (liking < 20) Apply({.Happiness = liking < 5 ? 3 : 2});
        if (liking > 50) Apply({.Happiness = -2});
        Result({"Escape artist", "Aaaaaand we're off!", "Nobody's chasing me?", "No looking back", "LATER NERD",
                "LATER NERD"},
               "You have successfully escaped from the <home>!");
        Log("I successfully escaped from the <home>!");
        FollowWith(TransitionToNewHabitat(FindStreet()));
        Earn("acEscapeHome");
    }

    // Back to where it came from, if that was a street of this city.
    SimHabitat& FindStreet() {
        const auto& moves = Life->Past.HabitatTransitionHistoryArray;
        const std::vector<SimHabitat*> streets = City().GetAllHabitatsForType(HABITAT::STREET);
        if (!moves.empty() && std::ranges::count(streets, moves.back().FromHabitat)) return *moves.back().FromHabitat;
        return Homes::AnyStreet();
    }

    void BeCaught() {
        Apply({.Happiness = -3});
        SimPerson* catcher = Now::AnyPerson([](const SimPerson& person) { return person.Age > 4; });
        AlsoAbout("catcher", catcher);
        const std::string by = catcher ? " by <catcher>!" : "!";
        Result({"Caught red handed", "Almost...", "So close...", "Not what it looks like", "I was coming right back",
                "You love me, remember?", "Dagnabbit!", "So close!"},
               "You were caught trying to escape from the <home>" + by);
        Log("I tried to escape from the <home>!\nI was caught trying to escape" + by);
        AnswerTo(Disciplinarian(Home()), 3, "trying to escape");
    }

    MiniGameDataUniversal* game = nullptr;
};
const Registered<ScenarioGameEscapeHousehold> household;

// ---- Past a guard, from the pet store or the shelter

struct GuardedPlace {
    HABITAT Type;
    SCENARIO_MINI_GAME Game;
    const char *Event, *Achievement, *Called;
    int OffenseWhenCaught;  // one less for giving up
    Titles Escaped, Caught, Surrendered;
};
const GuardedPlace PET_STORE = {
    HABITAT::PET_STORE,
    SCENARIO_MINI_GAME::ESCAPE_PET_STORE,
    "mg_escape_pet_store",
    "acEscapePetStore",
    "the pet store",
    3,
    {"Escape artist", "Keep the receipt", "So long, suckas", "No profiting off me!", "0 Days Since Last Escape",
     "The grass! The open sky!"},
    {"Caught red handed", "Almost...", "So close...", "Back to the drawing board", "But my plan was foolproof..",
     "Is this Gullrock Prison?!", "This wretched place...", "Back to my cell..."},
    {"Can't do it", "Didn't have it in me", "Yea, yea, lock me up", "Not proud of this one", "I quit... for now",
     "Too much work"}};
const GuardedPlace SHELTER = {
    HABITAT::SHELTER,
    SCENARIO_MINI_GAME::ESCAPE_SHELTER,
    "mg_escape_shelter",
    "acEscapeShelter",
    "the shelter",
    5,
    {"Escape artist", "HAHA! LET'S GO!", "Operation: SUCCESS", "Get me OUT OF HERE", "Run. Run. Run."},
    {"Caught red handed", "Almost...", "So close...", "Back to the drawing board", "But my plan was foolproof..",
     "Operation: FAILURE", "Just let me go!", "NOOOOO!", "Get your hands off me!", "I was coming right back!"},
    {"Can't do it", "Let me just chill", "Not built for this", "Nope. Take me back.", "I don't have it in me"}};

// For whoever is to be put down.
const Titles LAST_CHANCE = {"No way out", "It was worth a try",    "The door was right there", "Just let me go!",
                            "NOOOOO!",    "Get your hands off me!"};

class MazeEscape : public GameCard {
protected:
    MazeEscape(const char* className, const GuardedPlace& place, bool isFromEuthanasia)
        : GameCard(className, place.Type), place(place), isFromEuthanasia(isFromEuthanasia) {}

private:
    // The first five escapes of all lives go through the five levels; after that the guard decides.
    void Tell() override {
        Texts.Set("home", Home().Name);
        Texts.Set("place", place.Called);
        const ATTEMPT attempt = isFromEuthanasia ? ALWAYS : ONCE_FROM_AGE_1;
        if (!TakeOpportunity(Life->AgeAtLastTheseusEscapeAttempt, "escape from <home>", attempt)) return;
        SimPerson* guard = Disciplinarian(Home());
        if (!guard) guard = NewWorker();
        AlsoAbout("guard", guard);
        ExteriorTitle = Home().TypeString();
        Title = "Escape";
        Show(
            "<guard> moves twice for every move you make! <guard-he> will only make moves toward you and will try to "
            "walk horizontally first.");
        const int escapes = GameManager::Vars().TheseusEscapes;
        game = Launch<MiniGameDataTheseus>(place.Game);
        game->GuardPerson = guard;
        game->Difficulty = escapes <= 4 ? escapes + 1 : LevelForName(guard->Name.FullName(), 2);
    }

    void MiniGameCompleted() override {
        const ESCAPE_OUTCOME outcome = game->EscapeOutcome;
        Report(place.Event, outcome);
        if (outcome == ESCAPE_OUTCOME::FAIL || outcome == ESCAPE_OUTCOME::SURRENDER)
            Fail(outcome == ESCAPE_OUTCOME::SURRENDER);
        else if (outcome == ESCAPE_OUTCOME::SUCCESS || GameManager::DevMode)
            Escape();
    }

    void Escape() {
        GameManager::Vars().TheseusEscapes++;
        Life->NumTheseusEscapes++;
        Result(place.Escaped, "You have successfully escaped from <home>!");
        Log("I successfully escaped from <place>!");
        FollowWith(TransitionToNewHabitat(Homes::StreetNear(Home())));
        Apply({.Happiness = 5});
        Earn(place.Achievement);
    }

    void Fail(bool hasGivenUp) {
        Apply({.Happiness = -5, .Everybody = -4});
        const Titles& titles = hasGivenUp ? place.Surrendered : isFromEuthanasia ? LAST_CHANCE : place.Caught;
        if (hasGivenUp) {
            Result(titles, "You surrendered to <guard>!");
            Log("I tried to escape from <home> but turned myself in!");
        } else {
            Result(titles, "You were caught trying to escape from <home> by <guard>!");
            Log("I was caught trying to escape from <home>!");
        }
        if (isFromEuthanasia) return EndLife(SUPER_PET_DEATH_TYPE::EUTHANIZE);
        if (!Disciplinarian(Home())) return;  // a stand-in has no say
        AnswerTo(game->GuardPerson, place.OffenseWhenCaught - hasGivenUp, "trying to escape from <place>");
    }

    const GuardedPlace& place;
    const bool isFromEuthanasia;
    MiniGameDataTheseus* game = nullptr;
};

class ScenarioGameEscapePetStore final : public MazeEscape {
public:
    static constexpr const char* Name = "ScenarioGameEscapePetStore";
    ScenarioGameEscapePetStore() : MazeEscape(Name, PET_STORE, false) {}
};
const Registered<ScenarioGameEscapePetStore> petStore;

class ScenarioGameEscapeShelter final : public MazeEscape {
public:
    static constexpr const char* Name = "ScenarioGameEscapeShelter";
    explicit ScenarioGameEscapeShelter(bool escapingFromEuthanasia)
        : MazeEscape(Name, SHELTER, escapingFromEuthanasia) {}
};
const Registered<ScenarioGameEscapeShelter> shelter;

// ---- From the vet

class ScenarioGameEscapeVet final : public GameCard {
public:
    static constexpr const char* Name = "ScenarioGameEscapeVet";
    ScenarioGameEscapeVet(SimPerson& person, VET_ESCAPE when) : GameCard(Name), person(person), when(when) {}

private:
    SimVeterinaryClinic& Clinic() const { return *City().VetClinic; }

    // A clinic that knows the hero has more hands ready.
    void Tell() override {
        About(Clinic().Vet);
        ExteriorTitle = "Vet";
        Title = "Escape";
        Show("Escape from <someone-possessive> office without being caught!\n\nSwipe to change directions!");
        game = Launch<MiniGameDataEscapeVet>(SCENARIO_MINI_GAME::ESCAPE_VET);
        game->VetArray = {Clinic().Vet};
        for (int helpers = std::min(4, 2 + GetRandomNumber(0, 2 * Clinic().NumTimesHeroActedCrazy)); helpers > 0;
             helpers--) {
            game->VetArray.push_back(
                PersonAndPetGenerator::GenerateVeterinarianAtCompanyAndPlace(Life->Objects, Clinic().Company, City()));
        }
    }

    void MiniGameCompleted() override {
        Clinic().NumTimesHeroActedCrazy++;
        Apply({.Discipline = -4, .Karma = -2});
        Report("mg_escape_vet", game->Outcome);
        game->Outcome == SUCCEED ? Escape() : BeCaught();
    }

    void Escape() {
        Result({"Outta here", "See ya never, doc!", "DumbVetSaysWhat?", "I'm gone!", "The other animals cheered",
                "Discharged myself"},
               "You successfully escaped from <someone-possessive> office!");
        Log("I successfully escaped from the vet's office!");
        FollowWith(TransitionToNewHabitat(Homes::NearbyStreet(Clinic().NearbyStreetHabitatName)));
        Apply({.Happiness = when == VET_ESCAPE::BEFORE_EUTHANASIA ? 5 : 2});
        person.ImpactRelationshipStrength(-5);
        Earn("acEscapeVet");
    }

    // The visit goes on where it stopped.
    void BeCaught() {
        Result({"No luck"}, "You were caught trying to escape from <someone-possessive> office!");
        Log("I tried to escape from the vet's office but I was caught!");
        if (when == VET_ESCAPE::BEFORE_EUTHANASIA) {
            Apply({.Happiness = -5});
            FollowWith(ScenarioRegistry::Make("ScenarioVetEuthanasiaBackRoom", &person));
        } else if (when == VET_ESCAPE::BEFORE_FIXING) {
            FollowWith(ScenarioRegistry::Make("ScenarioVetFix"));
        } else if (Clinic().WillRecommendEuthanasia()) {
            FollowWith(ScenarioRegistry::Make("ScenarioVetEuthanasia", &person));
        } else {
            Apply({.Happiness = -2});
            FollowWith(ScenarioRegistry::Make("ScenarioVetTreatments", &person));
        }
        person.ImpactRelationshipStrength(-3);
    }

    SimPerson& person;
    const VET_ESCAPE when;
    MiniGameDataEscapeVet* game = nullptr;
};
const Registered<ScenarioGameEscapeVet> vet;

// ---- The riot

// By the riots that the shelter has seen. The first one is too small to get away in.
struct {
    int GridSize, AnimalsNeeded, Employees;
} constexpr RIOTS[] = {{10, 10, 3}, {11, 15, 6}, {11, 20, 8}, {12, 25, 10}};
constexpr int AnimalsToHideAmong = 15;

const Titles OPENINGS = {"It's going down",   "Rattle the bars",  "Sound the alarms",
                         "Now's our chance!", "Chaos! I love it", "The cages are a suggestion",
                         "We outnumber them!"};

// So many of them, beginning again with the first when they run out.
template <class One>
std::vector<One*> InTurn(const std::vector<One*>& some, int count) {
    std::vector<One*> many;
    for (int i = 0; i < count; i++) many.push_back(some[i % some.size()]);
    return many;
}

class ScenarioGameRiot final : public GameCard {
public:
    static constexpr const char* Name = "ScenarioGameRiot";
    ScenarioGameRiot() : GameCard(Name, HABITAT::SHELTER) {}

private:
    SimHabitatShelter& Shelter() const { return static_cast<SimHabitatShelter&>(Home()); }

    void Tell() override {
        if (!TakeOpportunity(Life->AgeAtLastRiotAttempt, "start a riot")) return;
        ExteriorTitle = "Shelter";
        Title = "Riot";
        Show(
            "Recruit as many animals as you can to join the riot! Don't run into the walls, the employees, or your "
            "chain of animals.\n\nSwipe to change directions!");

        std::vector<SimPerson*> staff = Home().GetAllAliveHumans();
        if (staff.empty()) staff = {NewWorker()};
        std::vector<SimSuperPet*> inmates = Home().GetAllAliveSuperPets();
        if (inmates.empty()) {
            inmates = {PersonAndPetGenerator::GenerateRandomSuperPetOfTypeForHabitatInPlaceAndIsBaby(
                HeroSpecies(), Home(), false, false)};
        }
        const auto& size = RIOTS[std::min<size_t>(Shelter().NumRiotsStarted, std::size(RIOTS) - 1)];
        game = Launch<MiniGameDataRiot>(SCENARIO_MINI_GAME::RIOT);
        game->GridSize = size.GridSize;
        game->AnimalsNeeded = size.AnimalsNeeded;
        game->EmployeeArray = InTurn(staff, size.Employees);
        game->SuperPetArray = InTurn(inmates, size.AnimalsNeeded);
    }

    void MiniGameCompleted() override {
        Report("mg_riot", game->Outcome);
        if (game->Outcome != SUCCEED) return Fizzle();
        Apply({.Respect = 4, .Discipline = -3, .Karma = -6});
        Shelter().NumRiotsStarted++;
        if (game->AnimalsNeeded >= AnimalsToHideAmong && Outwits(150)) return SlipAway();
        const bool isUnharmed = Outwits(100);
        isUnharmed ? CountTheOthers() : BeTrampled();
        if (IsBlamed(isUnharmed ? 300 : 200)) AnswerTo(Disciplinarian(Home()), 5, "starting a riot");
    }

    bool Outwits(int chances) const { return Hero().Att_wiliness > GetRandomNumber(0, chances); }
    bool IsBlamed(int chances) const { return 125 - Hero().Att_wiliness > GetRandomNumber(0, chances); }

    void Started(Titles titles, const std::string& onCard, const std::string& inLog) {
        Result(titles, "You started a riot at the animal shelter!\n\n" + onCard);
        Log("I started a riot at the shelter!" + inLog);
    }

    void SlipAway() {
        Started({"I'm outta here!", "Safe!", "Slipped out of sight", "Liberated", "Power in numbers",
                 "Smooth operation", "Animal mastermind", "Pawfect Plans", "Lost in the mayhem", "Don't look back"},
                "You managed to escape in the aftermath!", " I managed to escape in the aftermath!");
        FollowWith(TransitionToNewHabitat(Homes::StreetNear(Home())));
        Apply({.Happiness = 5});
    }

    void CountTheOthers() {
        using GameReference::LonghandStringForAmount;
        const int died = GetRandomNumber(0, 10);
        const std::string injured = LonghandStringForAmount(GetRandomNumber(0, 50) + 2);
        const std::string dead = LonghandStringForAmount(died) + (died > 1 ? " animals" : " animal") + " died and ";
        const std::string news =
            "In the other wing, " + (died > 0 ? dead + injured : injured + " animals") + " were injured.";
        if (died > 0) Apply({.Karma = -5});
        Started(OPENINGS, news, "\n" + news);
    }

    void BeTrampled() {
        const int damage = GetRandomNumber(0, 3) + 2;
        DrawInjuries(damage);
        Started(OPENINGS, "You sustained injuries in the riot!\n\n<injuries>",
                " I sustained injuries in the riot!\n<injuries>");
        Apply({.Happiness = -damage, .Health = -damage});
    }

    void Fizzle() {
        Apply({.Respect = 2, .Discipline = -3, .Karma = -5});
        if (game->AtLeastOneEmployeeAppeared) {
            Result({"Not enough distraction", "Futile attempt", "Not according to plan", "What a riot...",
                    "I need more followers", "I can explain", "I know how this looks-", "Classic misunderstanding",
                    "Foiled"},
                   "You have been caught trying to incite a riot!");
            Log("I was caught trying to start a riot at the shelter!");
        } else {
            Result({"Nobody got up", "A riot of one", "Bad day for it", "They were asleep"},
                   "Your attempt to start a riot at the animal shelter was unsuccessful.");
            Log("I tried to start a riot at the shelter but was unsuccessful.");
        }
        if (game->AtLeastOneEmployeeAppeared || IsBlamed(300))
            AnswerTo(Disciplinarian(Home()), 4, "trying to start a riot");
    }

    MiniGameDataRiot* game = nullptr;
};
const Registered<ScenarioGameRiot> riot;

}  // namespace

std::shared_ptr<Scenario> GameEscapeShelter(bool escapingFromEuthanasia) {
    return std::make_shared<ScenarioGameEscapeShelter>(escapingFromEuthanasia);
}

std::shared_ptr<Scenario> GameEscapeVet(SimPerson& person, VET_ESCAPE when) {
    return std::make_shared<ScenarioGameEscapeVet>(person, when);
}

}  // namespace Tavrine
