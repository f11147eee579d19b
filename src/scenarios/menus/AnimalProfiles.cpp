// The profiles of the hero and of the animals it knows: here, elsewhere or dead.
#include <functional>
#include <type_traits>

#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "data/SmallPets.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/menus/ProfileCard.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/animals/SimTrick.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimAddiction.h"
#include "world/people/SimPlace.h"
#include "world/telling/Money.h"

namespace Tavrine {
namespace {

using GameReference::CapitalizeAllMajorWordsInString;
using GameReference::CapitalizeString;
using GameReference::GroupedStringForStringArray;

// Gives an empty text anywhere but in a pet store. Callers hand the result to AddRow without
// asking first where the animal lives.
std::string Price(const SimSuperPet& animal, const SimHabitat& home) {
    return home.HabitatType == HABITAT::PET_STORE ? GameReference::CurrencyStringForAmount(animal.PetStoreValue) : "";
}

// ---- The hero

class ScenarioProfileHero final : public ProfileCard {
public:
    static constexpr const char* Name = "ScenarioProfileHero";
    // The hero is looked up when the card is built, so a GameManager::Hero() must exist by then.
    ScenarioProfileHero() : ProfileCard(Name, GameManager::Hero()) {}

private:
    void Tell() override {
        const SimSuperPetHero& hero = Hero();
        AddRow("Type", Portraits::Breed(hero));
        AddRow("Age", CapitalizeString(hero.AgeStringAndCanSayKittenOrPuppyAndIncludeYearsOnly(true, false)));
        AddRow("Gender", Portraits::Gender(hero));
        // Three conditions must hold together: the hero has decided, is grown up, and hasn't
        // identified as a different gender. If one fails, there is no row.
        if (hero.Sexuality != SEXUALITY::UNDECIDED && hero.IsGrownUp() && !hero.HasIdentifiedAsDifferentGender()) {
            AddRow("Sexuality", CapitalizeString(hero.SexualityString()));
        }
        AddRow("Color", Portraits::Color(hero));
        AddRow("Former Names", GroupedStringForStringArray(Life->Past.HeroFormerNameArray));
        AddRow("Offspring", Offspring());
        AddRow("Diseases", Portraits::KnownDiseases(Life->DiseaseArray));
        AddRow("Addictions", Addictions());
        AddRow("Tricks", Tricks());
        AddRow("Home", Home().NameAndType());
        AddRow("Price", Price(hero, Home()));
        AddRow("Location", City().Description());

        // The fifth bar depends on the home: love in a household, respect everywhere else. Moving
        // from a family to the street thus swaps the bar and leaves the other four as they are.
        const bool hasFamily = Home().HabitatType == HABITAT::HOUSEHOLD;
        BarGraphArray = {
            {"Happiness", hero.Att_happiness},
            {"Health", hero.Att_health},
            {"Cuteness", hero.Att_appearance},
            {"Strength", hero.GetMaxFightingAttribute()},
            hasFamily ? ScenarioBarGraph{"Love", Home().GetLoveAttribute()} : RespectBar(hero.Att_respect)};
    }

    // Each young one is listed with its breed in brackets, so one named Milo of breed Tabby reads
    // "Milo (Tabby)".
    std::string Offspring() const {
        std::vector<std::string> names;
        for (const SimSuperPet* young : Life->GetOffspringArray()) {
            names.push_back(young->Name.Name + " (" + Portraits::Breed(*young) + ")");
        }
        return GroupedStringForStringArray(names);
    }

    std::string Addictions() const {
        std::vector<std::string> names;
        for (const SimAddiction* addiction : Life->AddictionArray) {
            // Addictions that are no longer active stay in the life's array, so they have to be
            // skipped here.
            if (addiction->IsActiveAddiction()) names.push_back(CapitalizeString(addiction->AddictionString()));
        }
        return GroupedStringForStringArray(names);
    }

    std::string Tricks() const {
        std::vector<std::string> names;
        for (const SimTrick* trick : Life->TrickArray) {
            // Tricks still being learned are in the same array and are left out until they count
            // as mastered.
            if (trick->IsMastered()) names.push_back(CapitalizeAllMajorWordsInString(trick->TrickName));
        }
        return GroupedStringForStringArray(names);
    }
};
// Tell has a local variable of the same name, which hides this object there.
const Registered<ScenarioProfileHero> hero;

// ---- Those who live with the hero, and those of whose death it knows

class NeighborProfile : public MortalProfileCard {
protected:
    using MortalProfileCard::MortalProfileCard;

    void AddSmell(SimAnimal& animal) {
        AddRow("Smells Like", animal.HeroAgeAtLastSniff == -1 ? "???" : Portraits::Smell(animal));
    }

    // Whether anybody has noticed them or not.
    template <class Disease>
    void AddDiseases(const std::vector<Disease>& diseases) {
        // std::invoke reads DiseaseType from an object as well as through a pointer, and
        // remove_pointer_t finds the class in both cases. One body therefore serves both kinds of
        // animal, however their arrays hold the diseases.
        std::string names;
        for (const Disease& disease : diseases) {
            const auto* type = std::invoke(&std::remove_pointer_t<Disease>::DiseaseType, disease);
            // A disease without a type is passed over. The comma depends on what has been written
            // so far and not on the position, so fleas, a typeless one and worms give "Fleas,
            // Worms".
            if (type) names += (names.empty() ? "" : ", ") + CapitalizeString(type->Name);
        }
        AddRow("Diseases", names);
    }

    // Strength comes from the caller because the two kinds of animal work it out with different
    // methods. The other four values are read from the common base.
    void AddBars(const SimAnimal& animal, float strength) {
        BarGraphArray = {{"Relationship", animal.HeroRelationshipStrength},
                         {"Smarts", animal.Att_intelligence},
                         {"Aggression", animal.Att_aggression},
                         {"Strength", strength},
                         RespectBar(animal.Att_respect)};
    }

    // `when` is set between "died " and the full stop, so it must read on from there and bring no
    // stop of its own. With "at 3" the text is "<someone> died at 3."
    void ShowDeath(const std::string& when, std::string_view how) {
        Show("<someone> died " + when + ".");
        Show(how);
    }
};

class ScenarioProfileSuperPet final : public NeighborProfile {
public:
    static constexpr const char* Name = "ScenarioProfileSuperPet";
    // The base gets the animal's address and the member keeps a reference to the same object.
    // Nothing is copied, so the animal must outlive the card.
    explicit ScenarioProfileSuperPet(SimSuperPet& animal) : NeighborProfile(Name, &animal), animal(animal) {}

private:
    void Describe() override {
        AddRow("Name", animal.Name.Name);
        AddRow("Relationship", Portraits::Relationship(animal));
        AddRow("Type", Portraits::Breed(animal));
        AddRow("Age", Portraits::Age(animal));
        AddRow("Gender", Portraits::Gender(animal));
        // The row makes sense only for a grown female that isn't fixed. For others it is left out
        // instead of saying "No".
        if (animal.Gender == GENDER::FEMALE && !animal.Fixed && animal.IsGrownUp()) {
            AddRow("In Heat", animal.InHeat ? "Yes" : "No");
        }
        AddRow("Color", Portraits::Color(animal));
        AddSmell(animal);
        // The diseases hang on Script, which is followed without a test, so it must be set before
        // the card is told.
        AddDiseases(animal.Script->DiseaseArray);
        AddRow("Home", Home().NameAndType());
        AddRow("Price", Price(animal, Home()));
        AddBars(animal, animal.GetMaxFightingAttribute());
    }

    void TellDeath() override {
        ShowDeath(Portraits::AgeAtDeath(animal), FillPronoun(animal.Script->Death.DescriptiveSentence, "<he/she>"));
    }

    SimSuperPet& animal;
};
const Registered<ScenarioProfileSuperPet> superPet;

class ScenarioProfilePet final : public NeighborProfile {
public:
    static constexpr const char* Name = "ScenarioProfilePet";
    explicit ScenarioProfilePet(SimPet& pet) : NeighborProfile(Name, &pet), pet(pet) {}

private:
    void Describe() override {
        AddRow("Name", pet.Name);
        // If the breed is just the word for the species, say "hamster" for a hamster, a Type row
        // would tell nothing new and is dropped.
        const bool collarSaysIt = GameReference::FastCompareStringWithString(pet.Breed, pet.PetType()->AnimalString());
        if (!collarSaysIt) AddRow("Type", CapitalizeString(pet.Breed));
        AddRow("Age", Portraits::Age(pet));
        AddRow("Gender", Portraits::Gender(pet));
        AddRow("Color", Portraits::Color(pet));
        AddSmell(pet);
        AddRow("Home", Home().NameAndType());
        AddDiseases(pet.DiseaseArray);
        AddBars(pet, pet.GetFightStrengthAttribute());
    }

    void TellDeath() override { ShowDeath(Portraits::AgeAtDeath(pet.Age), pet.DeathDescriptionStringScenario); }

    SimPet& pet;
};
const Registered<ScenarioProfilePet> pet;

// ---- Those who are elsewhere: what the hero remembers of them. They may be dead for all it knows.

class LostProfile : public ProfileCard {
protected:
    // Shared ids for this class and those derived from it. They must stay distinct, since Chosen
    // tells the answers apart by them.
    enum { LOCATE, RESEND };

    using ProfileCard::ProfileCard;

    // Works from what the hero remembers, not from where the animal is now. Last seen at age 3 by
    // a hero now aged 5, the span is that of 2. The city is named only if it differs from the
    // present one.
    void OfferSearch(const SimAnimal& animal) {
        const bool isSameCity = animal.HeroKnowsPlaceName == City().Description();
        AddRow("Last Seen", TimeSpan(Hero().Age - animal.HeroAgeAtLastSeen) + " Ago");
        AddRow("Last Seen Location",
               animal.HeroKnowsHabitatName + (isSameCity ? "" : " in " + animal.HeroKnowsPlaceName));
        Offer(LOCATE, "Locate <him/her>");
    }

    // The id isn't looked at: this version knows only the search. A derived card that offers
    // something else must sort out its own ids before it calls this.
    void Chosen(int, const ScenarioAnswers&) override {
        FollowWith(ScenarioRegistry::Make("ScenarioLocateAnimal", Subject()));
    }
};

class ScenarioProfileLostSuperPet final : public LostProfile {
public:
    static constexpr const char* Name = "ScenarioProfileLostSuperPet";
    explicit ScenarioProfileLostSuperPet(SimSuperPet& animal) : LostProfile(Name, &animal), animal(animal) {}

private:
    void Tell() override {
        AddRow("Name", animal.Name.Name);
        AddRow("Relationship", Portraits::Relationship(animal));
        AddRow("Type", Portraits::Breed(animal));
        AddRow("Gender", Portraits::Gender(animal));
        AddRow("Color", Portraits::Color(animal));
        AddRow("Smells Like", Portraits::Smell(animal));
        // A kennel code means the animal was adopted out. Then there is no search to offer, only
        // sending the code again, so the card carries exactly one of the two choices.
        if (animal.KennelCode.empty()) return OfferSearch(animal);
        AddRow("Status", "Adopted out");
        Offer(RESEND, "Resend <him/her> to a friend");
    }

    void Chosen(int id, const ScenarioAnswers& answers) override {
        // The search goes to the base class. What is left is RESEND, which shares the code and has
        // no card to follow.
        if (id == LOCATE) return LostProfile::Chosen(id, answers);
        GameManager::Inst().Services->ShareLink(GameReference::GetKennelPrepopulatedStringWithSuperPet(animal),
                                                animal.KennelCode);
    }

    SimSuperPet& animal;
};
const Registered<ScenarioProfileLostSuperPet> lostSuperPet;

class ScenarioProfileLostPet final : public LostProfile {
public:
    static constexpr const char* Name = "ScenarioProfileLostPet";
    explicit ScenarioProfileLostPet(SimPet& pet) : LostProfile(Name, &pet), pet(pet) {}

private:
    void Tell() override {
        AddRow("Name", pet.Name);
        AddRow("Type", CapitalizeString(pet.Breed));
        AddRow("Gender", Portraits::Gender(pet));
        AddRow("Color", Portraits::Color(pet));
        AddRow("Smells Like", Portraits::Smell(pet));
        // The pet may have no home, so the pointer is tested before HeroKnowsHabitat is asked. A
        // missing home and one the hero doesn't know both read "Unknown".
        const SimHabitat* home = Life->GetHabitatForPet(&pet);
        AddRow("Home", home && home->HeroKnowsHabitat() ? home->NameAndType() : "Unknown");
        OfferSearch(pet);
    }

    SimPet& pet;
};
const Registered<ScenarioProfileLostPet> lostPet;

}  // namespace
}  // namespace Tavrine
