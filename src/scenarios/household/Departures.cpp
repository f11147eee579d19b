// The household moves, across town or across the sea, or one of its animals leaves on its own.
#include <algorithm>

#include "content/HouseholdEvents.h"
#include "content/People.h"
#include "content/Things.h"
#include "core/Deaths.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/Countries.h"
#include "data/SmallPets.h"
#include "emoji/EmojiHub.h"
#include "emoji/MenuEmoji.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/habitats/Homes.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/household/FamilyCard.h"
#include "scenarios/household/Household.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/HabitatSteps.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/SimCar.h"
#include "world/people/SimHouse.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

using GameReference::AddIndefiniteArticleToString;
using GameReference::GetRandomNumber;

// ---- The household

constexpr Answer TOWARD_EMIGRATION[] = {
    {"Try to escape before <they-leave>", "", {.Everybody = -4}},
    {"Be grumpy about it", "I gave <them> attitude about it.", {.Discipline = -2, .Karma = -2, .Everybody = -2}},
    {"Stay positive", "I kept a positive outlook.", {.Discipline = 3, .Karma = 2, .Everybody = 1}},
};

// The owners go abroad, and the hero with them unless it gets away. A hero whose city the player chose is spared.
class ScenarioOwnerEmigration final : public FamilyCard {
public:
    static constexpr const char* Name = "ScenarioOwnerEmigration";
    ScenarioOwnerEmigration() : FamilyCard(Name) {}
    static bool ScenarioIsEligibleForRandomPush() {
        if (Now::Life().MetaLifeType == META_LIFE_TYPE::CUSTOM && !GameManager::DevMode) return false;
        return IsAtHomeWith(nullptr) && TimesShown(Name) == 0;
    }

    std::string EmojiString() const override {
        return abroad ? EmojiHub::EmojiForCountryCode(abroad->CountryCode) : "";
    }

private:
    enum { ESCAPE };

    void Tell() override {
        Title = "Emigration";
        City().RefreshAvailableEmigrationPlaces();
        std::vector<SimPlace*> places = City().AvailableEmigrationPlaceArray;
        if (Owner().IsGay())
            GameReference::LeaveOut(places, [](const SimPlace* place) { return !place->Country()->GayMarriage; });
        abroad = GameReference::PickRandom(places);
        Texts.Set("abroad", abroad->Country()->FullName());
        Texts.Set("reason", OneOf({"for a fresh start", "in search of a better life"}));
        if (Household().HasSeveralOwners()) {
            ExteriorTitle = "Home";
            CallSubject("your owners");
            CallThem("they", "them", "they leave");
            Say("Your owners have decided to take you and move to <abroad> <reason>.",
                "My owners decided that we should emigrate to <abroad> <reason>.");
        } else {
            About(&Owner());
            CallThem("<he/she>", "<him/her>", "<he/she> leaves");
            Say("<someone> has decided to take you and move to <abroad> <reason>.",
                "<someone> decided we should emigrate to <abroad> <reason>.");
        }
        Ask("How will you behave?");
        Offer(TOWARD_EMIGRATION);
    }

    void CallThem(const char* they, const char* them, const char* theyLeave) {
        Texts.Set("they", they);
        Texts.Set("them", them);
        Texts.Set("they-leave", theyLeave);
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        FamilyCard::Chosen(id, answers);
        if (id == ESCAPE && Homes::SlipsAway()) return StayBehind();
        if (id == ESCAPE) {
            Apply({.Happiness = -2});
            Log("I tried to escape but was unsuccessful.");
            Result({"No luck"},
                   "You were unable to escape from the " + Home().Name + " before <they> left for <abroad>!");
        }
        Household().EmigrateWithHero(*abroad);
        Log("We emigrated to " + abroad->Description() + ".");
        FollowWithNews({"A fresh start", "Left it all behind", "New beginnings", "Change of pace",
                        "What is this place?", "Nice new house!", "Everything smells different", "Uh, where are we?"},
                       "You have emigrated with <someone> to " + abroad->Description() + ".");
        Earn("acOwnerEmigrate");
    }

    void StayBehind() {
        Log("I escaped onto the street!");
        Result({"Miss me with that", "Flight-phobic", "This is my home", "Have a nice trip", "Not goin' anywhere"},
               "You successfully escaped onto the street before <they> left for <abroad>!");
        FollowWith(TransitionToNewHabitat(*City().GetAHabitatForType(HABITAT::STREET)));
        Home().HabitatRetired = true;
    }

    SimPlace* abroad = nullptr;
};
const Registered<ScenarioOwnerEmigration> emigration;

// After a wedding or a divorce the family lives as its money allows.
class ScenarioOwnerMovesHouse final : public FamilyCard {
public:
    static constexpr const char* Name = "ScenarioOwnerMovesHouse";
    explicit ScenarioOwnerMovesHouse(bool followsMarriage) : FamilyCard(Name), followsMarriage(followsMarriage) {}

    std::string EmojiString() const override { return EmojiHub::EmojiForHouse(house); }

private:
    void Tell() override {
        ExteriorTitle = "Home";
        Title = "New House";
        house = Household().House = Household().GetPossibleHouse();
        const std::string which =
            house->HouseDescriptionWithSpecsAndDescriptorAndAddressIsCapitalized(false, false, true, false);
        if (followsMarriage && Owner().Spouse) {
            Texts.Set("new-house",
                      GameReference::AddPossessionToNameString(Owner().Spouse->Name.FullName()) + " " + which);
            Show("You have all moved into <new-house>.");
        } else {
            Texts.Set("new-house", AddIndefiniteArticleToString(which));
            Texts.Introduce("owner", Owner());
            Show(Household().HasSeveralOwners() ? "You and your owners have moved into <new-house>."
                                                : "You and <owner> have moved into <new-house>.");
        }
        Log("We moved into <new-house>.");
        Portraits::Add(*this, *house, true);
    }

    const bool followsMarriage;
    const SimHouse* house = nullptr;
};
const Registered<ScenarioOwnerMovesHouse> movesHouse;

// ---- Its animals

// Another animal of the house runs away. It is found dead, which is told plainly, or found, or not at all; that takes
// effect when the card is closed.
class ScenarioHouseholdAnimalEscape final : public FamilyCard {
public:
    static constexpr const char* Name = "ScenarioHouseholdAnimalEscape";
    ScenarioHouseholdAnimalEscape() : FamilyCard(Name) {}
    static bool ScenarioIsEligibleForRandomPush() {
        return IsAtHomeWith(nullptr) && HasRunaway() && Now::Life().AgeUpsSinceScenario(Name) > 7 &&
               TimesShown(Name) < 3;
    }

    bool StillFits() override { return FamilyCard::StillFits() && HasRunaway(); }

private:
    enum class FATE { DEAD, BACK, GONE };

    static SimSuperPet* GetEscapeProneSuperPet() {
        const std::vector<SimSuperPet*> animals = Now::Home().GetAllAliveSuperPets();
        return animals.empty() ? nullptr : *std::ranges::max_element(animals, {}, &SimSuperPet::Att_craziness);
    }

    static std::vector<SimPet*> GetEscapePronePets() {
        std::vector<SimPet*> pets = Now::Home().GetAllAlivePets();
        std::erase_if(pets, [](const SimPet* pet) { return pet->EscapePropensityScore() <= 40; });
        return pets;
    }

    static bool HasRunaway() { return GetEscapeProneSuperPet() || !GetEscapePronePets().empty(); }

    static AnyAnimal PickRunaway() {
        const bool prefersPet = GetRandomNumber(0, 2) == 1;
        SimSuperPet* superPet = GetEscapeProneSuperPet();
        SimPet* pet = prefersPet || !superPet ? GameReference::PickRandom(GetEscapePronePets()) : nullptr;
        return pet ? AnyAnimal(pet) : AnyAnimal(superPet);
    }

    void Tell() override {
        ExteriorTitle = "Home";
        Title = "Escape";
        const AnyAnimal animal = PickRunaway();
        About(animal);
        const float toughness = animal.Pet ? animal->Att_health : animal.SuperPet->Att_wiliness;
        if (animal->IsGrownUp() && toughness < GetRandomNumber(0, 75))
            fate = FATE::DEAD;
        else
            fate = animal->HeroRelationshipStrength > GetRandomNumber(0, 100) ? FATE::BACK : FATE::GONE;

        SimPerson* adult = Now::AnyPerson([](const SimPerson& person) { return person.Age >= ADULT_AGE; });
        AlsoAbout("human", adult ? adult : &Owner());
        if (fate == FATE::DEAD) return TellDeath();
        Say(DataHub::GetHouseholdEscapeScenario(HeroSpecies(), animal->Kind()), "<animal> got out of the house.");
        if (fate == FATE::BACK) TellReturn();
        if (fate == FATE::GONE) Say("Nobody has seen " + FocusName() + " since.");
    }

    void TellDeath() {
        const bool isMissed = Subject().Animal->IsMissed();
        ColorScheme = SCENARIO_COLOR_SCHEME::DEATH;
        Title = OneOf({{"See what happens?", !isMissed},
                       {"All that, for what?", !isMissed},
                       {"Lesson learned", !isMissed},
                       {"Learned the hard way", !isMissed},
                       {"An empty basket", isMissed},
                       {"The bowl is still full", isMissed},
                       "A sad tale"});
        const bool isRunOver = GetRandomNumber(0, 4) == 0;
        const std::string end =
            isRunOver
                ? "on the side of the road after being run over by " + SomeCar()
                : OneOf({{"dead on the street outside of "
                          "<a casino/a pawnshop/a bar/a club/a tattoo parlor/a dive bar/a pool hall>",
                          !isMissed},
                         {"dead in a <seedy/shady/sleazy/run-down/dangerous> part of town", !isMissed},
                         {"floating in a neighbor's swimming pool after drowning", !isMissed},
                         {"motionless next to an electric fence after being electrocuted", !isMissed},
                         {"dead under a hedge, two streets from home", isMissed},
                         {"dead on the steps of a house just like yours", isMissed},
                         "dead <in an alley/on the street/on the side of the road/on the curb/on a street corner>",
                         "dead on a hiking trail not far from home"});
        Say("<animal> got out of the house and was found " + end + ".",
            "<animal> got out of the house and was found dead.");
    }

    static std::string SomeCar() {
        SimCar car;
        car.Create(*DataHub::GetRandomCarModel(), false);
        return AddIndefiniteArticleToString(car.GenericDescriptionString());
    }

    void TellReturn() {
        const auto* stranger =
            DataHub::GetRandomStreetPersonAndMustBeInNeed(Arg::MustBeInNeed{GetRandomNumber(0, 3) < 2});
        Texts.Set("whereabouts", OneOf({"in the neighbor's yard", "walking down the street", "hiding in a bush",
                                        "<hassling/bothering> <stranger> on the street"}));
        Texts.Set("stranger", AddIndefiniteArticleToString(stranger ? stranger->DescriptionString : "stranger"));
        SimPerson* finder = Now::AnyPerson([](const SimPerson& person) { return person.Age > 4; });
        AlsoAbout("finder", finder ? finder : &Owner());
        Result({"How was it?", "Lived to tell the tale", "Look who's back", "You look different", "We meet again"},
               "<finder> found <animal> <whereabouts> and brought <him/her> home!");
        Log("<finder> found <animal> <whereabouts> and brought <him/her> home.");
    }

    void Closed() override {
        const auto& [superPet, pet] = Subject().Animal;
        if (fate == FATE::GONE) HabitatSteps::SendAway(Home(), Subject().Animal, HABITAT::STREET);
        if (fate != FATE::DEAD) return;
        pet ? pet->UpdateDeathType(PET_DEATH_TYPE::ESCAPE)
            : superPet->Script->Death.UpdateDeathType(SUPER_PET_DEATH_TYPE::ESCAPE);
        KillAnimal(Subject().Animal);
    }

    FATE fate = FATE::GONE;
};
const Registered<ScenarioHouseholdAnimalEscape> animalEscape;

}  // namespace

std::shared_ptr<Scenario> OwnerMovesHouse(bool followsMarriage) {
    return std::make_shared<ScenarioOwnerMovesHouse>(followsMarriage);
}

}  // namespace Tavrine
