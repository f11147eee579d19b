// The hero in a car: taken for a ride or to the vet, or forgotten in it.
#include <algorithm>

#include "content/HouseholdEvents.h"
#include "content/People.h"
#include "core/Deaths.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/DataCountry.h"
#include "data/DogsAndCats.h"
#include "data/WordInUse.h"
#include "emoji/CardEmoji.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/habitats/Homes.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/household/FamilyCard.h"
#include "scenarios/household/Household.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/SimCar.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {
namespace {

using GameReference::AddIndefiniteArticleToString;
using GameReference::GetRandomNumber;

// ---- Whether the hero is taken to the vet

// The stamps of the clinic and of the person are 0 for never.
bool IsWithin(int ageUps, int stamp) {
    return stamp != 0 && HappenedWithin(ageUps, stamp);
}

// What the main person has to go by.
struct Checkup {
    explicit Checkup(const SimPerson& person) : person(person) {
        for (const SimSuperPetDisease* disease : Now::Life().DiseaseArray) {
            isUndiagnosed |= disease->IsUndiagnosed;
            if (disease->DiseaseType()) severity = std::max(severity, disease->DiseaseType()->HealthImpactScore * 20);
        }
    }

    bool IsDue() const {
        if (Now::IsAt(HABITAT::STREET)) return false;
        const bool isHome = Now::IsAt(HABITAT::HOUSEHOLD);
        if (isHome && isUndiagnosed && Now::Life().AgeAtLastSymptomlessDiseaseContraction > clinic.AgeAtLastVetVisit) {
            return true;
        }
        if (IsWithin(9, person.HeroAgeAtLastRefusedToPayForVetTreatment)) return false;
        return isHome ? IsRoutine() || WorriesOwner() : WorriesStaff();
    }

private:
    bool IsRoutine() const {
        if (sinceVisit < 12 || isUndiagnosed || person.Att_kindness <= 20) return false;
        return person.CompassionScore() > GetRandomNumber(0, 100) - 2 * sinceVisit;
    }

    bool WorriesOwner() const {
        if (Now::Life().DiseaseArray.empty()) return false;
        const int reminder = IsWithin(5, clinic.AgeAtLastKickedOut) ? 100 : ActedSick();
        const float worry = ((isUndiagnosed ? 100 : severity) + reminder + person.CompassionScore()) / 3;
        return worry > GetRandomNumber(0, 100) && person.HeroRelationshipStrength > 10 && person.Att_kindness > 5 &&
               sinceVisit > 3;
    }

    // A store looks after its goods; at the shelter somebody has to like the hero.
    bool WorriesStaff() const {
        if (!isUndiagnosed) return false;
        const bool isStore = Now::IsAt(HABITAT::PET_STORE);
        const float worry = (severity + ActedSick() + person.CompassionScore()) / (isStore ? 3 : 6);
        if (worry <= GetRandomNumber(0, 100)) return false;
        if (isStore) return sinceVisit >= 2;
        return person.HeroRelationshipStrength > 20 && person.Att_kindness > 20 && sinceVisit >= 4;
    }

    int ActedSick() const {
        const int stamp = person.HeroAgeAtLastActSick;
        return IsWithin(10, stamp) ? 100 - 10 * (Now::Hero().Age - stamp) : 0;
    }

    const SimPerson& person;
    const SimVeterinaryClinic& clinic = *Now::City().VetClinic;
    const int sinceVisit = Now::Hero().Age - clinic.AgeAtLastVetVisit;
    bool isUndiagnosed = false;
    int severity = 0;  // of the worst disease, up to 100
};

bool IsTimeForPeriodicCheckUp() {
    return Checkup(*Now::Home().GetMainHuman()).IsDue();
}

// After a trip that didn't do it they keep trying for a while.
bool AreOwnersTryingToFixHero() {
    return !Now::Hero().Fixed && HappenedWithin(5, Now::Home().HeroAgeAtLastDisciplineTripToVetForFixing);
}

// ---- Rides

// The one that the hero's household bought last; null without one.
const SimCar* FamilyCar() {
    if (!Now::IsAt(HABITAT::HOUSEHOLD)) return nullptr;
    const std::vector<SimCar*>& cars = static_cast<const SimHabitatHousehold&>(Now::Home()).CarArray;
    return cars.empty() ? nullptr : cars.back();
}

// It was only for fun.
class ScenarioCarRideFun final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioCarRideFun";
    explicit ScenarioCarRideFun(SimPerson& driver) : HomeCard(Name, &driver), driver(driver) {}

private:
    void Tell() override {
        const auto* row = DataHub::GetCarRideFunScenario(HeroSpecies());
        const int fun = row ? row->EnjoymentScore : 1;  // 5 is the best; whatever happens, company makes it better
        Say(row, "<human> drove <you/me> around the block.");

        float mine = GetRandomNumber(0, 20) + 20 * (fun - 1);
        float theirs = driver.Att_kindness < GetRandomNumber(0, 100) ? GetRandomNumber(0, 30) : 0;
        if (GetRandomNumber(0, 4) < 3 && driver.HeroRelationshipStrength > GetRandomNumber(0, 50)) {
            mine = (mine + 100) / 2;
            theirs = GetRandomNumber(50, 100);
        }
        const bool isFast = fun >= 4, isBored = mine < 50, isCalm = !isFast && !isBored;
        BeResult({{"Wind in my ears", isFast},
                  {"I could outrun this thing", isFast},
                  {"Goin' fast!", isFast},
                  {"Wow. 10/10 Amazing", fun == 5},
                  {"I need more of this", fun == 5},
                  {"Are we there yet?", isBored},
                  {"We could have walked", isBored},
                  {"Next time I drive", isBored},
                  {"Along for the ride", isCalm},
                  {"No hurry", isCalm},
                  {"Out and about", isCalm}});
        const int score = 1 + (mine > 30) + (mine > 60);
        if (score > 1) Apply({.Happiness = score});
        Apply({.Someone = score});
        AddBar("Your Enjoyment", mine);
        AddBar("<his/her> Enjoyment", theirs);
    }

    const SimPerson& driver;
};
const Registered<ScenarioCarRideFun> fun;

// The hero is put into a car and isn't told where it goes.
class ScenarioCarRide final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioCarRide";
    explicit ScenarioCarRide(CAR_RIDE destination = CAR_RIDE::FUN, SimPerson* driver = nullptr)
        : HomeCard(Name), destination(destination), driver(driver) {}

    static bool ScenarioIsEligibleForRandomPush() {
        if (!Now::Home().GetMainHuman()) return false;
        const int sinceRide = Now::Life().AgeUpsSinceScenario(Name);
        if (IsTimeForPeriodicCheckUp() && sinceRide > 2) return true;
        if (!Now::IsAt(HABITAT::HOUSEHOLD)) return false;
        if (AreOwnersTryingToFixHero()) return true;
        return FamilyCar() && Now::FirstPerson(LikesCompany) &&
               Now::Home().GetLoveAttribute() > GetRandomNumber(0, 300) && sinceRide > 7;
    }

    bool StillFits() override { return HomeCard::StillFits() && Home().GetMainHuman(); }

private:
    enum { COOPERATE, ESCAPE };

    static bool LikesCompany(const SimPerson& person) {
        return person.HeroRelationshipStrength > 10 && person.Att_kindness > 30;
    }

    void Tell() override {
        if (!driver || !driver->Alive || driver->Age < ADULT_AGE) driver = Home().GetMainHuman();
        About(driver);
        if (destination == CAR_RIDE::FUN) destination = RealDestination();
        Title = "Car Ride";
        CustomSoundFileName = "kv9_sndCarStart.aiff";

        car = FamilyCar();
        const bool isTaxi = !car && Now::IsAt(HABITAT::HOUSEHOLD);
        Texts.Set("car", car ? car->MakeAndModel() : isTaxi ? "taxi" : "car");
        Texts.Set("whose", car ? "<his/her>" : isTaxi ? "a" : "the");
        Say(car ? "<someone> is putting you in the back of <whose> <car> and trying to take you somewhere."
                : "<someone> is trying to take you somewhere in <whose> <car>.",
            "<someone> tried to take me somewhere in <whose> <car>.");
        Show("How will you behave?");
        Offer(COOPERATE, "Cooperate with <him/her>");
        Offer(ESCAPE, "Try to escape onto the street");
    }

    static CAR_RIDE RealDestination() {
        if (AreOwnersTryingToFixHero()) return CAR_RIDE::VET_FIX;
        return IsTimeForPeriodicCheckUp() || !FamilyCar() ? CAR_RIDE::VET : CAR_RIDE::FUN;
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        if (id == COOPERATE) {
            Apply({.Discipline = 3, .Karma = 3, .Someone = 1});
            Log("I cooperated with <him/her>.");
            return Drive();
        }
        Apply({.Someone = -4});
        if (Homes::SlipsAway()) {
            Log("I escaped onto the street!");
            FollowWith(TransitionToNewHabitat(*City().GetAHabitatForType(HABITAT::STREET)));
            Result({"Now who's faster?", "Out by the window", "Tuck & roll", "Later, bucket of bolts",
                    "Joyride gone haywire"},
                   "You successfully escaped onto the street!");
            return;
        }
        Apply({.Happiness = -2});
        Log("I tried to escape but was unsuccessful.");
        Result({"No luck"}, "You were unable to escape from the <car>!");
        Drive();
    }

    void Drive() {
        const bool willFix = destination == CAR_RIDE::VET_FIX;
        if (willFix) Home().HeroAgeAtLastDisciplineTripToVetForFixing = Hero().Age;
        FollowWith(destination == CAR_RIDE::FUN ? std::make_shared<ScenarioCarRideFun>(*driver)
                                                : VetClinic(*driver, willFix));
        if (car && DataHub::ALDERMOOR.IsIn(car->Make)) Earn("acRollsRoyce");
    }

    CAR_RIDE destination;
    SimPerson* driver;
    const SimCar* car = nullptr;
};
const Registered<ScenarioCarRide> ride;

// ---- Parked

struct WayOut : Answer {
    int OddsAgainstHelp;  // the hero's karma and 25 are held against a number below this
};
constexpr WayOut WAYS_OUT[] = {
    {{"Make as much noise as possible", "", {.Happiness = -4, .Someone = -3}}, 125},
    {{"Relax and wait",
      "I relaxed and waited patiently for <him/her>.",
      {.Happiness = -3, .Discipline = 2, .Someone = -2}},
     250},
    {{"Rip up the upholstery",
      "I ripped up the upholstery of <his/her> <car>.",
      {.Happiness = -5, .Discipline = -3, .Karma = -3, .Someone = -4}},
     175},
};

// A grown hero is left in a parked car in the heat or the cold. The owner comes back, or a stranger helps, or neither.
class ScenarioOwnerLeftInCar final : public FamilyCard {
public:
    static constexpr const char* Name = "ScenarioOwnerLeftInCar";
    ScenarioOwnerLeftInCar() : FamilyCard(Name, IsCareless) {}
    static bool ScenarioIsEligibleForRandomPush() {
        return IsAtHomeWith(IsCareless) && MayBeLeft() && TimesShown(Name) == 0;
    }

    bool StillFits() override { return FamilyCard::StillFits() && MayBeLeft(); }
    std::string EmojiString() const override {
        return isHot ? EmojiHub::EmojiForLeftInCarHot() : EmojiHub::EmojiForLeftInCarCold();
    }

private:
    enum { NOISE, RELAX, RIP };  // the rows of WAYS_OUT

    static bool MayBeLeft() { return Now::Hero().IsGrownUp() && FamilyCar(); }

    static bool IsCareless(const SimPerson& person) {
        return person.Age >= ADULT_AGE && person.Att_kindness < 50 && person.Att_craziness > 75;
    }

    void Tell() override {
        About(Now::BestPerson(IsCareless, &SimPerson::Att_craziness));
        isHot = City().Country()->HasNoWinter || GetRandomNumber(0, 2) == 0;
        Title = isHot ? "Hot Car" : "Cold Car";
        const auto* place = DataHub::GetRandomPublicPlaceForAge(Arg::Age{21});
        Texts.Set("weather", isHot ? "hot" : "cold");
        Texts.Set("car", GameReference::PickRandom(Household().CarArray)->MakeAndModel());
        Texts.Set("errand", AddIndefiniteArticleToString(place ? place->Place : "store"));
        Show(
            "You are starting to panic because <someone> has accidentally left you in <his/her> <car> on a very "
            "<weather> day.\n\nYou're in a parking lot outside of <errand>.");
        Log("<someone> left me in <his/her> <car> on a very <weather> day while <he/she> went to <errand>.");
        Apply({.Happiness = -4});
        Ask("What will you do?");
        Offer(WAYS_OUT);
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        const bool comesBack = GetRandomNumber(0, 25) < 100 - Subject().Person->Att_craziness;
        const bool isSeen = Hero().Att_karma + 25 > GetRandomNumber(0, WAYS_OUT[id].OddsAgainstHelp);
        FamilyCard::Chosen(id, answers);  // may cost karma: help has been drawn before
        if (id == NOISE) MakeNoise(isSeen);
        if (id == RIP) Rip(comesBack || isSeen);

        if (comesBack) {
            Log("<he/she> returned soon after.");
            FollowWithNews({"THANK THE LORD", "FINALLY", "Living to see another day", "Don't make this a habit",
                            "I could have DIED"},
                           "<someone> returned soon after and took you home.");
        } else if (isSeen) {
            const auto* stranger = DataHub::GetRandomStreetPersonAndMustBeInNeed(Arg::MustBeInNeed{false});
            Texts.Set("stranger", AddIndefiniteArticleToString(stranger ? stranger->DescriptionString : "stranger"));
            Log("<stranger> saw me and found help immediately!");
            FollowWithNews({"YES! THANK YOU!", "Pet in peril", "Break the glass, idc!", "Lucky duck", "My savior!"},
                           "<stranger> saw you and found help immediately!");
        } else {
            EndLife(isHot ? SUPER_PET_DEATH_TYPE::LEFT_IN_CAR_HOT : SUPER_PET_DEATH_TYPE::LEFT_IN_CAR_COLD);
        }
    }

    void MakeNoise(bool isHeard) {
        Log(isHeard ? "I made as much noise as I could." : "I made as much noise as I could but nobody heard me!");
        Result({"Somebody help!", "This damn hunk of metal!", "Can anyone hear me?!", "Volume all the way up",
                "Somebody has to hear", "Hey you! You there!"},
               isHeard ? "You made as much noise as you could!"
                       : "You made as much noise as you could but nobody heard you!");
    }

    void Rip(bool livesToHearOfIt) {
        const float damage = GetRandomNumber(0, 100);
        Result(
            {"An anxious mess", "It's only fair", "How do I get through?!", "There's no exit...", "Calming my nerves"},
            "You ripped up the upholstery of <someone-possessive> <car>!")
            .BarGraphArray = {{"Damage", damage, BAR_GRAPH_COLOR_SCHEME::ALL_RED}};
        if (livesToHearOfIt)
            AnswerTo(Subject().Person, damage > 80 ? 4 : 3, "ripping up the upholstery of <his/her> <car>");
    }

    bool isHot = false;
};
const Registered<ScenarioOwnerLeftInCar> leftInCar;

}  // namespace

std::shared_ptr<Scenario> CarRide(CAR_RIDE destination, SimPerson* driver) {
    return std::make_shared<ScenarioCarRide>(destination, driver);
}

}  // namespace Tavrine
