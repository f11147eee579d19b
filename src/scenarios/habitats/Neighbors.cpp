// Animals come to where the hero lives, and leave it. A shelter's or a street's list has changed before the card is made.
#include <algorithm>

#include "content/HabitatMoves.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/framework/StoryCard.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

using GameReference::AddIndefiniteArticleToString;
using GameReference::GetRandomNumber;

// Small news, which leave room for the year's random card.
class NeighborCard : public HomeCard {
public:
    bool PreventRandomPushAfterScenario() const override { return false; }

protected:
    using HomeCard::HomeCard;
};

// ---- Arrivals

constexpr Answer TOWARD_NEWCOMER[] = {
    {"Welcome <him/her>",
     "I welcomed <him/her> to <home>.",
     {.Respect = -2, .Happiness = 2, .Discipline = 2, .Karma = 2, .Everybody = 2, .Someone = 2}},
    {"Be hostile toward <him/her>",
     "I assumed a hostile attitude toward <him/her>.",
     {.Respect = 2, .Happiness = -2, .Discipline = -2, .Karma = -2, .Everybody = -2, .Someone = -3}},
    {"Be indifferent toward <him/her>",
     "",
     {.Respect = 1, .Happiness = -1, .Discipline = -1, .Karma = -1, .Someone = -1}},
};
constexpr int WELCOME = 0;

constexpr std::pair<PET_ANIMAL, const char*> VOICES[] = {
    {PET_ANIMAL::CAT, "kv9_sndCatMeow.aiff"},       {PET_ANIMAL::DOG, "kv9_sndDogBark.aiff"},
    {PET_ANIMAL::BIRD, "kv9_sndPetBird.aiff"},      {PET_ANIMAL::SNAKE, "kv9_sndPetSnake.aiff"},
    {PET_ANIMAL::BIG_CAT, "kv9_sndPetBigCat.aiff"}, {PET_ANIMAL::PRIMATE, "kv9_sndPetPrimate.aiff"},
};

class NewcomerCard : public NeighborCard {
protected:
    using NeighborCard::NeighborCard;

    // The hero gets to know the newcomer. True if it is an old acquaintance.
    bool Recognizes(SimAnimal& newcomer) {
        const bool isBack = newcomer.IsOldAcquaintance();
        newcomer.UpdateHeroKnowsInHabitat(Home());
        return isBack;
    }

    bool RecognizesStray(SimAnimal& stray) {
        if (!Recognizes(stray)) return false;
        Say("<someone> has turned up again! <He/She> lives on your street now.",
            "<someone> has turned up again. <He/She> lives on my street now.");
        return true;
    }

    void Present(const SimSuperPet& animal) {
        Title = "Hello";
        Portraits::Add(*this, animal);
        AskForAttitude(animal.Kind());
    }

    void Present(const SimPet& pet) {
        Title = "Newcomer";
        Portraits::Add(*this, pet);
        AskForAttitude(pet.Animal);
    }

private:
    void AskForAttitude(PET_ANIMAL newcomer) {
        for (const auto& [kind, voice] : VOICES) {
            if (kind == newcomer) CustomSoundFileName = voice;
        }
        Texts.Set("home", Home().Name);
        Ask("How will you behave?");
        Offer(TOWARD_NEWCOMER);
    }
};

class ScenarioShelterSuperPetNew final : public NewcomerCard {
public:
    static constexpr const char* Name = "ScenarioShelterSuperPetNew";
    explicit ScenarioShelterSuperPetNew(SimSuperPet& animal) : NewcomerCard(Name, &animal), animal(animal) {}

private:
    void Tell() override {
        Recognizes(animal) ? Say("<someone> has turned up again! They brought <him/her> to the shelter.",
                                 "<someone> has turned up again. They brought <him/her> to the shelter.")
                           : TellPast();
        Present(animal);
    }

    // The hero would know better about an old acquaintance.
    void TellPast() {
        Say("<someone> has arrived at the shelter!", "<someone> arrived at the shelter!");
        Texts.Set("human", "<random-person-indefinite>");
        ShowColor(DataHub::GetShelterNewAnimalColor(Arg::Health{animal.Att_health}, animal.PetType()->SuperPetType));
    }

    SimSuperPet& animal;
};
const Registered<ScenarioShelterSuperPetNew> shelterNew;

// The owners bring home another animal, of a kind that suits the family.
class ScenarioHouseholdAnimalNew final : public NewcomerCard {
public:
    static constexpr const char* Name = "ScenarioHouseholdAnimalNew";
    ScenarioHouseholdAnimalNew() : NewcomerCard(Name) {}

    // The fewer they have against what they began with, the sooner.
    static bool ScenarioIsEligibleForRandomPush() {
        if (!HasFamily()) return false;
        const int animals = static_cast<int>(Family().GetAllAliveAnimals().size());
        const int more = animals - Family().NumStartingPets;
        if (animals == 0 || more < 0) return true;
        return more <= 1 && GetRandomNumber(0, 100) < (more == 0 ? 50 : 15);
    }

    bool StillFits() override { return NewcomerCard::StillFits() && HasFamily(); }

private:
    using enum PET_ANIMAL;

    static bool HasFamily() { return Now::IsAt(HABITAT::HOUSEHOLD) && Now::Home().GetMainHuman(); }
    static SimHabitatHousehold& Family() { return static_cast<SimHabitatHousehold&>(Now::Home()); }

    PET_ANIMAL GetNewAnimalType() const {
        const bool isLikeHero = GetRandomNumber(0, 3) < 2;
        const PET_ANIMAL usual = isLikeHero == (Hero().Kind() == DOG) ? DOG : CAT;
        if (GetRandomNumber(0, 4) == 3) return usual;
        switch (Family().HouseholdProfile) {
            case HOUSEHOLD_PROFILE::DOG_LOVER:
                return DOG;
            case HOUSEHOLD_PROFILE::CAT_LOVER:
            case HOUSEHOLD_PROFILE::CAT_LADY:
                return CAT;
            case HOUSEHOLD_PROFILE::CRAZY:
                return GameReference::PickRandom<PET_ANIMAL>({TURTLE, BIG_CAT, SNAKE, BIRD});
            default:
                const bool hasChild =
                    Now::FirstPerson([](const SimPerson& one) { return one.Age <= 9 && !one.MovedOut; });
                if (!hasChild || GetRandomNumber(0, 3) == 2) return usual;
                return GameReference::PickRandom<PET_ANIMAL>({FISH, RODENT, RABBIT});
        }
    }

    void Tell() override {
        const PET_ANIMAL kind = GetNewAnimalType();
        SimPet* pet = nullptr;  // stays so when the table has no breed of that kind: then it is a cat
        if (kind != DOG && kind != CAT) pet = PersonAndPetGenerator::GenerateHouseholdPetOfTypeInPlace(kind, Home());
        if (pet) {
            Home().PetArray.push_back(pet);
            Announce(pet, HowAcquired(kind), pet->PetString(), pet->Name);
            Present(*pet);
        } else {
            const bool isBaby = GetRandomNumber(0, 2) == 0;
            SimSuperPet& animal = *Home().SuperPetArray.emplace_back(
                PersonAndPetGenerator::GenerateRandomSuperPetOfTypeForHabitatInPlaceAndIsBaby(
                    kind == DOG ? SUPER_PET_TYPE::DOG : SUPER_PET_TYPE::CAT, Home(), isBaby, true));
            const char* baby = kind == DOG ? "puppy" : "kitten";
            Announce(&animal, "adopted", animal.Age > 0 ? animal.PetString() : baby, animal.Name.Name);
            Present(animal);
        }
        Title = "Hello";
        ChoiceArray[WELCOME].Title += " to the family";
        Texts.Set("home", "the " + Home().Name);
    }

    static const char* HowAcquired(PET_ANIMAL kind) {
        if (kind == FISH || kind == TURTLE) return "bought";
        return kind == BIG_CAT ? "adopted" : "brought home";
    }

    void Announce(AnyAnimal animal, const std::string& verb, const std::string& what, const std::string& name) {
        animal->UpdateHeroKnowsInHabitat(Home());
        About(animal);
        const SimPerson& owner = *Home().GetMainHuman();
        const std::string news = verb + " " + AddIndefiniteArticleToString(what) + " named " + name;
        Texts.Introduce("owner", owner);
        if (!owner.Spouse) return Say("<owner> has " + news + "!", "<owner> " + news + ".");
        Say("Your owners, " + owner.Name.FirstName + " and " + owner.Spouse->Name.FirstName + ", have " + news + "!",
            "My owners have " + news + ".");
    }
};
const Registered<ScenarioHouseholdAnimalNew> householdNew;

// A fierce stray may have made up its mind already to take the street from the hero.
class ScenarioStreetSuperPetNew final : public NewcomerCard {
public:
    static constexpr const char* Name = "ScenarioStreetSuperPetNew";
    explicit ScenarioStreetSuperPetNew(SimSuperPet& stray)
        : NewcomerCard(Name, &stray), stray(stray), willChallenge(WillSuperPetTryToKickHeroOut()) {}

    bool PreventRandomPushAfterScenario() const override { return willChallenge; }

private:
    bool WillSuperPetTryToKickHeroOut() const {
        if (stray.Att_aggression <= 80 || stray.Att_aggression >= 80 + GetRandomNumber(0, 20)) return false;
        const bool isStronger = stray.GetFightStrengthAttribute() > Hero().GetFightStrengthAttribute();
        return (isStronger || stray.Att_intelligence < 25) && Home().GetDominanceHierarchyRankForSuperPet(&Hero()) == 1;
    }

    void Tell() override {
        if (!RecognizesStray(stray)) Say("<someone> just moved onto your street.", "<someone> moved onto my street.");
        Present(stray);
    }

    void Chosen(int id, const ScenarioAnswers&) override {
        Effects effects = TOWARD_NEWCOMER[id].Does;
        if (willChallenge && id == WELCOME) effects.Someone = 0;  // wasted on it
        Apply(effects);
        Log(TOWARD_NEWCOMER[id].Log);
        if (willChallenge && !NextScenario)
            FollowWith(ScenarioRegistry::Make("ScenarioStreetAnimalKicksOutHero", &stray));
    }

    SimSuperPet& stray;
    const bool willChallenge;
};
const Registered<ScenarioStreetSuperPetNew> strayNew;

class ScenarioStreetPetNew final : public NewcomerCard {
public:
    static constexpr const char* Name = "ScenarioStreetPetNew";
    explicit ScenarioStreetPetNew(SimPet& pet) : NewcomerCard(Name, &pet), pet(pet) {}

private:
    void Tell() override {
        const std::string who = AddIndefiniteArticleToString(pet.PetString()) + " named " + pet.Name;
        if (!RecognizesStray(pet)) Say(who + " just moved onto your street.", who + " moved onto my street.");
        Present(pet);
    }

    SimPet& pet;
};
const Registered<ScenarioStreetPetNew> petNew;

// ---- Departures

// The animal waits in the archive until this card has given it a family in the city.
class ScenarioShelterSuperPetAdopted final : public NeighborCard {
public:
    static constexpr const char* Name = "ScenarioShelterSuperPetAdopted";
    explicit ScenarioShelterSuperPetAdopted(SimSuperPet& animal) : NeighborCard(Name, &animal), animal(animal) {}

    bool StillFits() override { return NeighborCard::StillFits() && !Life->GetHabitatForSuperPet(&animal); }

private:
    void Tell() override {
        BeResult(
            {"There's a chance", "Aw, how nice", "Coulda had me", "My day will come", "What's an animal gotta do?"});
        auto& family = static_cast<SimHabitatHousehold&>(*City().CreateNewHabitatOfType(HABITAT::HOUSEHOLD));
        family.SetupForHeroTypeWithAppealScore(HeroSpecies(), 1 + GetRandomNumber(0, 5));
        family.SuperPetArray.push_back(&animal);
        std::erase(Life->Past.SuperPetArchiveArray, &animal);

        const std::string adopter = AddIndefiniteArticleToString(family.GetMainHuman()->DescriptiveOccupationString());
        Texts.Set("human", adopter);
        Texts.Set("human-possessive", GameReference::AddPossessionToNameString(adopter));
        Say("<someone> has been adopted from the shelter.", "<someone> was adopted from the shelter by <human>.");
        ShowColor(DataHub::GetShelterAdoptedColor(HeroSpecies()));
    }

    SimSuperPet& animal;
};
const Registered<ScenarioShelterSuperPetAdopted> adopted;

class DisappearanceCard : public NeighborCard {
protected:
    using NeighborCard::NeighborCard;

    void Report(PET_ANIMAL kind, Titles titles) {
        BeResult(titles);
        Say("<someone> disappeared.");
        ShowColor(DataHub::GetStreetAnimalDisappearColor(kind));
    }
};

class ScenarioStreetSuperPetLeft final : public DisappearanceCard {
public:
    static constexpr const char* Name = "ScenarioStreetSuperPetLeft";
    explicit ScenarioStreetSuperPetLeft(SimSuperPet& stray) : DisappearanceCard(Name, &stray) {}

private:
    void Tell() override {
        Report(Subject().Animal->Kind(), {"Gonzo", "Hope all's well", "I wonder what happened", "That's weird...",
                                          "Things are too quiet", "Anyone know anything?"});
    }
};
const Registered<ScenarioStreetSuperPetLeft> strayLeft;

class ScenarioStreetPetLeft final : public DisappearanceCard {
public:
    static constexpr const char* Name = "ScenarioStreetPetLeft";
    explicit ScenarioStreetPetLeft(SimPet& pet) : DisappearanceCard(Name, &pet) {}

private:
    void Tell() override {
        Report(Subject().Animal->Kind(), {"Gonzo", "Streets not safe", "Something's going on", "Odd disappearance",
                                          "Absent animal", "Stray astray"});
    }
};
const Registered<ScenarioStreetPetLeft> petLeft;

}  // namespace
}  // namespace Tavrine
