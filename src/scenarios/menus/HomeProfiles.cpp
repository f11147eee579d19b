// The profiles of the hero's home and of what belongs to it: its people, its ghosts, the house and the cars.
#include <algorithm>

#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "emoji/EmojiHub.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/menus/Menus.h"
#include "scenarios/menus/ProfileCard.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimCar.h"
#include "world/people/SimGhost.h"
#include "world/people/SimHouse.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/telling/Money.h"

namespace Tavrine {
namespace {

using BAR_GRAPH_COLOR_SCHEME::HIGH_IS_RED;
using GameReference::CapitalizeString;
using GameReference::CurrencyStringForAmount;
using GameReference::GroupedStringForStringArray;

// ---- People

class ScenarioProfileOwner final : public MortalProfileCard {
public:
    static constexpr const char* Name = "ScenarioProfileOwner";
    explicit ScenarioProfileOwner(SimPerson& owner) : MortalProfileCard(Name, &owner), owner(owner) {}

private:
    // The base class calls this only while the owner lives; otherwise TellDeath runs instead.
    void Describe() override {
        AddRow("Name", owner.Name.FullName());
        AddRow("Relationship",
               CapitalizeString(owner.RelationshipString()) + (GameManager::DevMode && IsMain() ? " (Main)" : ""));
        AddRow("Gender", Portraits::Gender(owner));
        AddRow("Age", std::to_string(owner.Age));
        AddRow("Sexuality", Portraits::Sexuality(owner));
        AddRow("Smells Like", Portraits::Smell(owner));
        // Somebody of the home is described by their own marriage, anybody else by the person of
        // the home they are married to.
        AddRow("Marital Status", IsMain() ? OwnMarriage() : MarriageIntoTheHome());
        AddRow("Children", Children());
        AddRow("Birthplace", Portraits::ForeignBirthplace(owner));
        AddRow("Education", Portraits::Education(owner));
        AddRow("Occupation", owner.OccupationString());
        AddRow("Diseases", Portraits::KnownDiseases(owner));

        // This assignment replaces the whole list, so the two adult bars have to be added after
        // it. A minor keeps just these three.
        BarGraphArray = {{"Relationship", owner.HeroRelationshipStrength},
                         {"Happiness", owner.Att_happiness},
                         {"Kindness", owner.Att_kindness}};
        if (!IsAdult()) return;
        AddBar("Craziness", owner.Att_craziness, HIGH_IS_RED);
        AddBar("Money", owner.Att_money);
    }

    // The title and colours of death are already set when this runs, and the offer to mourn
    // follows it. Script is dereferenced unchecked, so a dead owner must have one.
    void TellDeath() override {
        const SimDeath& death = owner.Script->Death;
        Show("<someone> passed away " + Portraits::AgeAtDeath(death.AgeAtDeath) + ".");
        Show(FillPronoun(death.DescriptiveSentence, "<he/she>"));
    }

    bool IsAdult() const { return owner.Age >= ADULT_AGE; }
    // Spouses and children belong to the home only through such a person.
    bool IsMain() const { return std::ranges::count(Home().HumanArray, &owner) > 0; }

    // The order of the tests decides: a present spouse outweighs former ones, and of the former
    // only the last counts. With a dead first spouse and a living second one the answer is
    // "Divorced"; the other way round it is "Widow" or "Widower". Minors get an empty text.
    std::string OwnMarriage() const {
        if (!IsAdult()) return "";
        if (owner.Spouse) return "Married to " + owner.Spouse->Name.FullName();
        if (owner.ExSpouseArray.empty()) return "Single";
        if (owner.ExSpouseArray.back()->Alive) return "Divorced";
        return owner.EffectiveGender() == GENDER::MALE ? "Widower" : "Widow";
    }

    // Searches from the other side, through the spouses of those in the home. It stays empty if
    // nobody there is married to the owner, and the last match wins if several are.
    std::string MarriageIntoTheHome() const {
        std::string status;
        for (const SimPerson* person : Home().HumanArray) {
            if (person->Spouse == &owner) status = "Married to " + person->Name.FullName();
        }
        return status;
    }

    // Without the stepchildren who are nearly as old.
    std::string Children() const {
        std::vector<std::string> children;
        for (const SimPerson* child : owner.ChildArray) {
            // An owner of 40 keeps a child of 25, since the difference is exactly 15, but a child
            // of 26 is left out.
            if (owner.Age - child->Age < 15) continue;
            const std::string name = child->Name.FullName();
            // Death is tested first, so a dead child is listed without an age. A living one whose
            // age is below zero gets the bare name, as there is no age to show yet.
            if (!child->Alive)
                children.push_back(name + " (Deceased)");
            else
                children.push_back(child->Age < 0 ? name : Portraits::NameAndAge(*child));
        }
        return GroupedStringForStringArray(children);
    }

    // Only a reference: the card does not own the person, who must outlive it.
    SimPerson& owner;
};
const Registered<ScenarioProfileOwner> owner;

// Built on the plain ProfileCard, so unlike the owner's profile it has no telling of a death and
// no offer to mourn.
class ScenarioProfileEmployee final : public ProfileCard {
public:
    static constexpr const char* Name = "ScenarioProfileEmployee";
    explicit ScenarioProfileEmployee(SimPerson& person) : ProfileCard(Name, &person), person(person) {}

private:
    void Tell() override {
        AddRow("Name", person.Name.FullName());
        // This row appears only in the special case, whereas an owner's profile has it regularly.
        if (person.HasIdentifiedAsDifferentGender()) AddRow("Gender", Portraits::Gender(person));
        AddRow("Age", std::to_string(person.Age));
        AddRow("Sexuality", Portraits::Sexuality(person));
        AddRow("Smells Like", Portraits::Smell(person));
        AddRow("Birthplace", Portraits::ForeignBirthplace(person));
        AddRow("Occupation", person.OccupationString());
        AddRow("Diseases", Portraits::KnownDiseases(person));
        BarGraphArray = {{"Relationship", person.HeroRelationshipStrength}, {"Friendliness", person.Att_kindness}};
    }

    SimPerson& person;
};
const Registered<ScenarioProfileEmployee> employee;

// ---- Ghosts

// A wily hero may call up a lively ghost, one time in four at best. Every attempt stirs it up.
class ScenarioProfileGhost final : public ProfileCard {
public:
    static constexpr const char* Name = "ScenarioProfileGhost";
    explicit ScenarioProfileGhost(SimGhost& ghost) : ProfileCard(Name, &ghost), ghost(ghost) {
        ColorScheme = SCENARIO_COLOR_SCHEME::PARANORMAL;
        CustomSoundFileName = "kv9_sndGhost.aiff";
    }

private:
    void Tell() override {
        AddRow("Name", ghost.Name);
        AddRow("Entity", ghost.GhostTypeString());
        BarGraphArray = {{"Friendliness", ghost.Att_friendliness}, {"Activeness", ghost.Att_activeness, HIGH_IS_RED}};
        Offer(0, "Try to summon it", "Are you sure you want to try to summon <someone>?");
    }

    void Chosen(int, const ScenarioAnswers&) override {
        // The mean of the two attributes, divided by four. An activeness of 80 and a wiliness of
        // 40 give 60, and so a chance of 15.
        const float chance = (ghost.Att_activeness + Hero().Att_wiliness) / 2 / 4;
        // The chance is already worked out, so the stirring helps the next attempt and not this
        // one. It happens whether or not the summoning succeeds.
        ghost.ImpactActiveness(1);
        // The comparison is strict, so a chance of 0 cannot beat a draw of 0.
        if (chance > GameReference::GetRandomNumber(0, 100)) {
            Log("I tried to summon <someone>.");
            // The encounter is made by its name, with the ghost as its subject, and follows this
            // card. A failure ends with a result instead.
            FollowWith(ScenarioRegistry::Make("ScenarioGhostEncounter", &ghost));
        } else {
            Log("I tried to summon <someone> but was unsuccessful.");
            Result({"No luck"}, "You were unable to summon <someone>.");
        }
    }

    SimGhost& ghost;
};
const Registered<ScenarioProfileGhost> ghost;

// ---- Places and things

class ScenarioProfileHabitat final : public ProfileCard {
public:
    static constexpr const char* Name = "ScenarioProfileHabitat";
    ScenarioProfileHabitat() : ProfileCard(Name) {}

    // The card is made without a subject, so its emoji has to be taken from the home itself.
    std::string EmojiString() const override { return Home().EmojiString(); }

private:
    void Tell() override {
        const SimHabitat& home = Home();
        ExteriorTitle = home.TypeString();
        Title = home.Name;
        AddRow("Home", home.Name);
        AddRow("Type", home.TypeString());
        // A hero who has just moved in has 0 age-ups here, which TimeSpan shows as "<1 Month".
        AddRow("Time Here", TimeSpan(Hero().AgeUpsInCurrentHabitat));
        AddRow("Humans", Humans());
        AddRow("Other Animals", Portraits::Animals(home));
        AddRow("Location", City().Description());
        BarGraphArray = {{"Love", home.GetLoveAttribute()}};
        // Respect is shown only where living animals share the home. The bar is appended, so it
        // must come after the assignment above.
        if (!home.GetAllAliveAnimals().empty()) BarGraphArray.push_back(RespectBar(Hero().Att_respect));
    }

    std::string Humans() const {
        std::vector<std::string> people;
        // The dead are left out here, while an owner's profile still names dead children.
        for (const SimPerson* person : Home().GetAllAliveHumans()) people.push_back(Portraits::NameAndAge(*person));
        return GroupedStringForStringArray(people);
    }
};
const Registered<ScenarioProfileHabitat> habitat;

class ScenarioProfileHouse final : public ProfileCard {
public:
    static constexpr const char* Name = "ScenarioProfileHouse";
    // No subject is passed on, as the house is kept in the card's own reference. That is why the
    // emoji is overridden too.
    explicit ScenarioProfileHouse(const SimHouse& house) : ProfileCard(Name), house(house) {}

    std::string EmojiString() const override { return EmojiHub::EmojiForHouse(&house); }

private:
    void Tell() override {
        ExteriorTitle = "Home";
        Title = CapitalizeString(house.ColorfulName);
        // The title falls back step by step: the colorful name, then the street address, then a
        // description built from the house. Each step runs only if the one before left the title
        // empty.
        if (Title.empty()) Title = house.StreetAddress;
        if (Title.empty())
            Title = house.HouseDescriptionWithSpecsAndDescriptorAndAddressIsCapitalized(false, false, false, true);
        Portraits::Add(*this, house, false);
    }

    const SimHouse& house;
};
const Registered<ScenarioProfileHouse> house;

class ScenarioProfileCar final : public ProfileCard {
public:
    static constexpr const char* Name = "ScenarioProfileCar";
    // Like the house card, it keeps the car by reference and passes no subject on.
    explicit ScenarioProfileCar(const SimCar& car) : ProfileCard(Name), car(car) {}

    std::string EmojiString() const override { return EmojiHub::EmojiForCar(car); }

private:
    void Tell() override {
        ExteriorTitle = "Car";
        Title = car.MakeAndModel();
        AddRow("Type", car.TypeString());
        AddRow("Color", car.ColorString());
        // A car of age 0 would otherwise read as no years at all.
        AddRow("Age", car.Age > 0 ? Portraits::Years(car.Age) : "<1 Year");
        AddRow("Estimated Value", CurrencyStringForAmount(car.CarEstimatedValue()));
        BarGraphArray = {{"Condition", car.Condition}};
    }

    const SimCar& car;
};
const Registered<ScenarioProfileCar> car;

}  // namespace

// The class is local to this source, so callers get the card through this function. The card
// refers to the house without owning it, and the house must stay alive as long as the card.
std::shared_ptr<Scenario> ProfileHouse(SimHouse& house) {
    return std::make_shared<ScenarioProfileHouse>(house);
}

// The same arrangement for a car, with the same demand on its lifetime.
std::shared_ptr<Scenario> ProfileCar(SimCar& car) {
    return std::make_shared<ScenarioProfileCar>(car);
}

}  // namespace Tavrine
