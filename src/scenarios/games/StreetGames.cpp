// The games of the street: finding the way, finding food, the sewer, and the road and the river.
#include <algorithm>

#include "core/Deaths.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "meta/GameVars.h"
#include "minigames/Crosser.h"
#include "scenarios/games/GameCard.h"
#include "scenarios/habitats/Homes.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitatStreet.h"
#include "world/life/Life.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;
constexpr auto SUCCEED = MINI_GAME_OUTCOME::SUCCEED;

// ---- The way to a habitat, from memory

class ScenarioGameMemory final : public GameCard {
public:
    static constexpr const char* Name = "ScenarioGameMemory";
    // The habitat is kept by reference, so it must outlive the card.
    explicit ScenarioGameMemory(SimHabitat& habitat) : GameCard(Name), habitat(habitat) {}

private:
    void Tell() override {
        ExteriorTitle = "Street";
        Title = "Concentration";
        Show("Tap two like cards to clear them.");
        Show(habitat.HeroHasBeenHereBefore() ? "Clear all of the cards to remember the way!"
                                             : "Clear all of the cards to figure out the way!");
        const int successes = GameManager::Vars().SuccessfulMemoryTests;
        game = Launch<MiniGameDataUniversal>(SCENARIO_MINI_GAME::MEMORY);
        // The first three games run at 1, 2 and 3 as successes go from 0 to 2. After that the
        // habitat's name decides, so the way to one place is equally hard each time.
        game->Difficulty = successes <= 2 ? successes + 1 : LevelForName(habitat.Name, 1);
    }

    void MiniGameCompleted() override {
        Report("mg_memory", game->Outcome);
        // Either result passes the same habitat on, so the next card knows which way was
        // remembered or forgotten. A failed game leaves the success count, and with it the early
        // difficulty, as it was.
        if (game->Outcome != SUCCEED) return FollowWith(ScenarioRegistry::Make("ScenarioWanderForgotWay", &habitat));
        GameManager::Vars().SuccessfulMemoryTests++;
        GameManager::Vars().SaveGameVars();
        FollowWith(ScenarioRegistry::Make("ScenarioWanderRememberWay", &habitat));
    }

    SimHabitat& habitat;
    // Points into the record that the card owns through MiniGameData. It is null until Tell
    // launches the game, and MiniGameCompleted reads it unchecked.
    MiniGameDataUniversal* game = nullptr;
};
const Registered<ScenarioGameMemory> memory;

// ---- Food in one of three cans

// By how good the find is: the least nourishment, and how much more it may be.
constexpr std::pair<int, int> NOURISHMENT[] = {{0, 10}, {10, 20}, {20, 20}, {40, 20}};

class ScenarioGameScavenge final : public GameCard {
public:
    static constexpr const char* Name = "ScenarioGameScavenge";
    ScenarioGameScavenge() : GameCard(Name, HABITAT::STREET) {}

private:
    // The sooner after the last find, the harder.
    void Tell() override {
        // The cast holds because the constructor asks for HABITAT::STREET, which StillFits
        // compares with the type of the home.
        auto& street = static_cast<SimHabitatStreet&>(Home());
        // Set before the attempt is checked, because the refusal quotes <here> too.
        Texts.Set("here", street.DescriptiveString());
        if (!TakeOpportunity(street.HeroAgeAtLastScavengeOnStreet, "scavenge for food <here>")) return;
        ExteriorTitle = "Street";
        Title = "Scavenge";
        Show("Tap the trash can that has the food!");
        const int last = Life->AgeAtLastScavenge;
        game = Launch<MiniGameDataUniversal>(SCENARIO_MINI_GAME::SCAVENGE);
        // A negative age means no find yet and gives 1. A find at age 6 makes the game 4 at age 7
        // and 1 from age 10 on. It can be 5 in the same age-up, since tries are counted for each
        // street but finds for the whole life.
        game->Difficulty = last < 0 ? 1 : std::clamp(5 - (Hero().Age - last), 1, 5);
    }

    void MiniGameCompleted() override {
        Report("mg_scavenge", game->Outcome);
        game->Outcome == SUCCEED ? Eat() : GoHungry();
    }

    void Eat() {
        // A second find in one age-up earns the poorest row. This has to be read before
        // AgeAtLastScavenge is overwritten below. The table has four rows, so the draw relies on
        // GetRandomNumber leaving out its upper bound.
        const int reward = Life->AgeAtLastScavenge == Hero().Age ? 0 : GetRandomNumber(0, 4);
        const auto [least, more] = NOURISHMENT[reward];
        // Reward 1 gives 10 to 29 and reward 3 gives 40 to 59.
        const int nourishment = least + GetRandomNumber(0, more);
        Life->AgeAtLastScavenge = Hero().Age;
        Apply({.Happiness = reward, .Health = reward + 1});
        // Reward 3 always reaches 30, reward 2 only when its extra is 10 or more, and the lower
        // two never do.
        const bool isMeal = nourishment >= 30;
        Result({"The nose knows",
                "Food detector",
                "Dinner is scavenged",
                {"Buried treasure!", isMeal},
                {"Eatin' good tonight", isMeal}},
               "You successfully scavenged for food!")
            .BarGraphArray.push_back({"Nourishment", static_cast<float>(nourishment)});
        Log("I successfully scavenged for food.");
    }

    // AgeAtLastScavenge is left alone, so a failure does not make the next game harder, though the
    // try on this street is already spent.
    void GoHungry() {
        Apply({.Happiness = -1});
        Result(
            {"Senses were off", "Aaand some more dirt", "I'll take anything...", "Food finding failure", "What now?"},
            "You scavenged for food but came up short!");
        Log("I scavenged for food but couldn't find anything.");
    }

    MiniGameDataUniversal* game = nullptr;
};
const Registered<ScenarioGameScavenge> scavenge;

// ---- Games in which the hero can get hurt

class DangerousGame : public GameCard {
protected:
    using GameCard::GameCard;

    // Limits the lines of injuries shown, not the damage done, and stays well under the number of
    // verbs DrawInjuries has.
    static constexpr int MostInjuries = 4;

    // With chances 100 and wiliness 60, the rolls 61 to 99 are unlucky, so 39 in 100. A higher
    // chances value leaves some risk even to a very wily hero: at 125 and wiliness 100 it is still
    // 24 in 125.
    bool IsUnlucky(int chances) const { return GetRandomNumber(0, chances) > Hero().Att_wiliness; }

    // True when it is the end: that needs a hero whose health was gone before, or is now.
    bool Hurt(int damage) {
        // Read before Apply lowers the health, so that a hero already at the bottom faces the
        // extra roll below.
        const bool wasSpent = Hero().Att_health < 1;
        const int score = -std::min(damage, 6);  // a car may do more than there are scores
        Apply({.Happiness = score, .Health = score});
        // Damage 4 ends the life on rolls 0 to 3 of 20, one time in five.
        if (wasSpent && GetRandomNumber(0, 20) < damage) return true;
        if (Hero().Att_health >= 1) return false;
        const float clumsiness = 100 - Hero().Att_wiliness;
        // At wiliness 40 clumsiness is 60, so damage of 4 or more kills 60 times in 400. If that
        // roll spares the hero, or the damage was lighter, a second one kills 60 times in 2000. At
        // wiliness 100 neither can.
        return (damage >= 4 && clumsiness > GetRandomNumber(0, 400)) || clumsiness > GetRandomNumber(0, 2000);
    }

    // Gives 1 or 2, which stays below the 4 that brings on the heavier roll in Hurt.
    static int BeginnersDamage() { return 1 + GetRandomNumber(0, 2); }
};

class ScenarioGameSewer final : public DangerousGame {
public:
    static constexpr const char* Name = "ScenarioGameSewer";
    ScenarioGameSewer() : DangerousGame(Name) {}

private:
    // Returns a reference, so MiniGameCompleted can write the new record through it.
    static int& Record() { return GameManager::Vars().LongestSewerSwim; }
    // A beginner's swim has length 3, so the first success lifts the record to 3 and ends this
    // state.
    static bool IsBeginner() { return Record() <= 2; }

    // Mostly one pair more than ever before.
    static int DrawLength() {
        if (IsBeginner()) return 3;
        // One time in four the swim is an easier 3 to 6, whatever the record.
        if (GetRandomNumber(0, 3) == 2) return 3 + GetRandomNumber(0, 4);
        // A record of 7 asks for 8. From a record of 10 on, the length is drawn from 10 to 15 and
        // no longer grows with it.
        return Record() <= 9 ? Record() + 1 : 10 + GetRandomNumber(0, 6);
    }

    void Tell() override {
        // A stored 0 is not read as a swim at age 0, so the limit of one try in each age-up begins
        // at age 1.
        if (!TakeOpportunity(Life->AgeAtLastSewerSwim, "enter the sewer", ONCE_FROM_AGE_1)) return;
        ExteriorTitle = "Street";
        Title = "Sewer";
        Show("Tap to swim and avoid the obstacles!");
        game = Launch<MiniGameDataUniversal>(SCENARIO_MINI_GAME::SEWER);
        game->Difficulty = DrawLength();
    }

    void MiniGameCompleted() override {
        Report("mg_sewer", game->Outcome);
        Log("I went for a swim in the sewer.");
        if (game->Outcome != SUCCEED) return HitAPipe();
        // Difficulty is the length that was swum. After a record of 8, a short swim of 4 leaves
        // the record at 8.
        Record() = std::max(Record(), game->Difficulty);
        Life->NumSuccessfulSewerSwims++;
        FollowWith(ScenarioRegistry::Make("ScenarioPort"));
    }

    void HitAPipe() {
        // Past the beginner stage damage starts at 1 and grows with each unlucky roll, stopping at
        // the first lucky one or at 6. Two unlucky rolls and then a lucky one make 3.
        int damage = IsBeginner() ? BeginnersDamage() : 1;
        while (!IsBeginner() && damage < 6 && IsUnlucky(125)) damage++;
        // Comes before Result and Log because both texts quote <injuries>.
        DrawInjuries(std::min(damage, MostInjuries));
        Result({"Ouch", "The turtles were distracting", "Pain's as bad as the smell", "Quick bath turned painful",
                "It looked wider", "Smelly river = Bad"},
               "You swam into the sewer pipe!\n\n<injuries>")
            .Damage = damage;
        Log("I swam into the sewer pipe!\n<injuries>");
        // Hurt takes the happiness and health whether or not it returns true, so it must be called
        // exactly once for each accident.
        if (Hurt(damage)) EndLife(SUPER_PET_DEATH_TYPE::SEWER);
    }

    MiniGameDataUniversal* game = nullptr;
};
const Registered<ScenarioGameSewer> sewer;

// ---- A road and a river on the way to a habitat

struct Mishap {
    Titles Called;
    const char *Card, *Log;
    SUPER_PET_DEATH_TYPE Death;
    // The starting damage is Damage plus 0 to MoreAtMost, before slips are added.
    int Damage, MoreAtMost;
    int Slips;  // each adds a point, unless the hero is wily
};
// Ranges from 3 to 8: 3, up to 2 more, and up to 3 slips. Hurt caps the score at 6 but rolls with
// the full damage.
const Mishap CAR = {{"What's that light?", "Lights out", "K.O.", "Car: 1   Me: 0", "Watch out!"},
                    "You got hit by a car!\n\n<injuries>",
                    "I was hit by a car!\n<injuries>",
                    SUPER_PET_DEATH_TYPE::CAR,
                    3,
                    2,
                    3};
// Ranges from 1 to 6, all of the extra coming from slips, so a wily hero tends to get off lightly.
const Mishap SNAKE = {{"Snake!", "That hissing demon!", "Not fassst enough", "It wasn't a stick...", "Sneaky snake!"},
                      "You were bitten by a snake!",
                      "I was bitten by a snake!",
                      SUPER_PET_DEATH_TYPE::SNAKE,
                      1,
                      0,
                      5};
const Mishap RIVER = {
    {"I can't swim!", "It's f-fr-freezing", "Bath time", "Takin' a quick dip", "It's kinda refreshing"},
    "You fell in the river!",
    "I fell in the river!",
    SUPER_PET_DEATH_TYPE::DROWN,
    1,
    0,
    5};
// The damage is fixed at 4 and does not decide the end, as Suffer treats this one as fatal in any
// case.
const Mishap CROCODILE = {
    {"WHAT IS THAT", "Why's this log moving", "AGHHHHH!", "So this is the food chain", "Captain Stump was right"},
    "You were eaten by a crocodile!",
    "I was eaten by a crocodile!",
    SUPER_PET_DEATH_TYPE::CROCODILE,
    4,
    0,
    0};
// Compared with the lives already completed, so it covers the first three lives. Their damage is
// cut to 1 or 2, but Hurt can still end them if health runs out.
constexpr int LivesThatAreSpared = 3;

class ScenarioGameCrosser final : public DangerousGame {
public:
    static constexpr const char* Name = "ScenarioGameCrosser";
    explicit ScenarioGameCrosser(SimHabitat& habitat) : DangerousGame(Name), habitat(habitat) {}

private:
    void Tell() override {
        // Set once here for the later texts and log lines that quote <there>.
        Texts.Set("there", Homes::Called(habitat));
        ExteriorTitle = "Street";
        Title = "Danger";
        Show("You have run into danger on your way to <there>! Cross the road and the river to continue your journey!");
        game = Launch<MiniGameDataCrosser>(SCENARIO_MINI_GAME::CROSSER);
        // Stays at 1 until two crossings have succeeded, then is drawn from 1 to 5.
        game->Difficulty = GameManager::Vars().SuccessfulCrosserGames < 2 ? 1 : 1 + GetRandomNumber(0, 5);
    }

    void MiniGameCompleted() override {
        Report("mg_crosser", game->Outcome);
        switch (game->Outcome) {
            using enum CROSSER_OUTCOME;
            case SUCCESS:
                return Cross();
            case FAIL_CAR:
                return Suffer(CAR);
            case FAIL_SNAKE:
                return Suffer(SNAKE);
            case FAIL_WATER:
            case FAIL_OFFSCREEN:
                return Suffer(RIVER);
            case FAIL_CROCODILE:
                return Suffer(CROCODILE);
        }
    }

    void Cross() {
        GameManager::Vars().SuccessfulCrosserGames++;
        GameManager::Vars().SaveGameVars();
        Log("I crossed a busy road and a river to get to <there>.");
        // Arrive takes this card and returns the line to log, which therefore follows the one
        // about the crossing.
        Log(Homes::Arrive(*this, habitat));
        Life->NumSuccessfulWanders++;
        Earn("acCrossRiver");
    }

    void Suffer(const Mishap& mishap) {
        // Mishaps are told apart by address, so callers must pass the constants themselves; a copy
        // would match neither CROCODILE nor CAR.
        const bool isEaten = &mishap == &CROCODILE;
        // The + 1 makes up for the excluded upper bound: MoreAtMost 2 draws 0 to 2, and 0 adds
        // nothing.
        int damage = mishap.Damage + GetRandomNumber(0, mishap.MoreAtMost + 1);
        // Each unlucky roll counts as 1 and each lucky one as 0.
        for (int slip = 0; slip < mishap.Slips; slip++) damage += IsUnlucky(100);
        // Only the car's texts quote <injuries>, so the other mishaps draw none.
        if (&mishap == &CAR) DrawInjuries(std::min(damage, MostInjuries));
        if (!isEaten && GameManager::Vars().LivesCompleted < LivesThatAreSpared) damage = BeginnersDamage();

        Result(mishap.Called, mishap.Card).Damage = damage;
        Log("I had to cross a busy road and a river to get to <there>.");
        Log(mishap.Log);
        // Hurt stands first so that its losses are applied even when the crocodile has already
        // settled the end. A dead hero gets no news about the journey.
        if (Hurt(damage) || isEaten) return EndLife(mishap.Death);
        FollowWithNews({"No luck"}, "You were unable to complete your journey to <there>.");
    }

    SimHabitat& habitat;
    MiniGameDataCrosser* game = nullptr;
};
const Registered<ScenarioGameCrosser> crosser;

}  // namespace
}  // namespace Tavrine
