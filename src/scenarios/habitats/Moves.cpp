// The hero's moves from one home to the next.
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/habitats/Homes.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/SimHouse.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;
using GameReference::GroupedStringForStringArray;

// ---- What a new home is like

std::string DescribeHome(const SimHabitat& habitat) {
    if (habitat.HabitatType != HABITAT::HOUSEHOLD) return habitat.NameAndType();
    const SimHouse* house = static_cast<const SimHabitatHousehold&>(habitat).House;
    if (!house) return habitat.Name;
    return house->HouseDescriptionWithSpecsAndDescriptorAndAddressIsCapitalized(false, false, false, true) + " at " +
           house->StreetAddress;
}

void AddHome(StoryCard& card, const SimHabitat& habitat) {
    card.AddRow(habitat.HeroHasLivedHere() ? "Home" : "New Home", DescribeHome(habitat));
}

std::string ListPeople(const SimHabitat& habitat) {
    std::vector<std::string> people;
    for (const SimPerson* person : habitat.GetAllAliveHumans()) {
        const std::string entry = Portraits::NameAndAge(*person);
        if (std::find(people.begin(), people.end(), entry) == people.end()) people.push_back(entry);
    }
    return GroupedStringForStringArray(people);
}

// ---- Any move

// The hero comes to a new home, or back to an old one. The card tells who lives there; it moves when the card is closed.
class ScenarioTransitionToNewHabitat final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioTransitionToNewHabitat";
    explicit ScenarioTransitionToNewHabitat(SimHabitat& destination)
        : StoryCard(Name, GameManager::Hero()), destination(destination) {}

    std::string EmojiString() const override { return destination.EmojiString(); }

private:
    void Tell() override {
        if (!destination.HabitatSetUp) destination.SetupForHeroType(HeroSpecies());
        const bool isBack = destination.HeroHasLivedHere();
        const std::string city = City().Description();
        const bool hasEmigrated = Home().Place != &City();  // a ship has brought it here
        const bool isNextStreet = Home().HabitatType == HABITAT::STREET && !hasEmigrated;

        std::string text = std::string("You have ") + (isBack ? "resumed" : "started a new") + " life " +
                           destination.DescriptiveString() + (hasEmigrated ? " in " + city : "") + "!";
        const char *people = "Employees", *animals = "Other Animals";
        switch (destination.HabitatType) {
            case HABITAT::HOUSEHOLD:
                Title = isBack ? "Home" : "New Home";
                people = isBack ? "Owners" : "New Owners";
                animals = "Other Pets";
                break;
            case HABITAT::STREET:
                Title = isNextStreet ? destination.Name : "Street Life";
                animals = "Other Residents";
                if (isNextStreet)
                    text =
                        isBack ? "You have moved back to " + destination.Name + "!" : "You have moved to a new street!";
                break;
            case HABITAT::PET_STORE:
                Title = "Pet Store";
                Hero().UpdatePetStoreValue();
                break;
            default:
                Title = "Animal Shelter";
        }
        Show(text);
        AddHome(*this, destination);
        AddRow(people, ListPeople(destination));
        AddRow(animals, Portraits::Animals(destination));
        AddRow("Location", city);
    }

    void Closed() override {
        if (&destination == Life->Habitat) return;
        Hero().SwitchToHabitat(destination);
        if (destination.HabitatType != HABITAT::STREET) return;
        if (!NextScenario) FollowWith(Ambush());
        CountStreets();
    }

    // Whoever drove the hero from this street not long ago, and still has the upper hand, is waiting.
    std::shared_ptr<Scenario> Ambush() const {
        ScenarioSubject enemy;
        int latest = -1;
        const auto consider = [&](auto* animal) {
            const int kickedOut = animal->HeroAgeAtLastKickedHeroOut;
            if (kickedOut <= latest || Hero().Age - kickedOut > 8 || animal->Att_respect <= Hero().Att_respect) return;
            enemy = animal;
            latest = kickedOut;
        };
        for (SimSuperPet* animal : destination.GetAllAliveSuperPets()) consider(animal);
        for (SimPet* pet : destination.GetAllAlivePets()) consider(pet);
        return ScenarioRegistry::Make("ScenarioAnimalAttackInbound", enemy);
    }

    void CountStreets() const {
        std::vector<const SimHabitat*> streets = {&destination};
        for (const SimHabitatTransition& move : Life->Past.HabitatTransitionHistoryArray) {
            const bool known = std::find(streets.begin(), streets.end(), move.FromHabitat) != streets.end();
            if (move.FromHabitat->HabitatType == HABITAT::STREET && !known) streets.push_back(move.FromHabitat);
        }
        if (streets.size() >= 10) Earn("acStreetsMultiple");
    }

    SimHabitat& destination;
};
const Registered<ScenarioTransitionToNewHabitat> transition;

// ---- The last owner has died

// The hero goes on with some of the other animals of the house; the rest end up on the street.
class MoveFromEmptyHouse : public StoryCard {
protected:
    MoveFromEmptyHouse(const char* className, SimPerson& owner, std::vector<AnyAnimal> companions)
        : StoryCard(className, GameManager::Hero()), companions(std::move(companions)), owner(owner) {}

    // `how`: "rehomed at the Park Residence".
    void TellMove(SimHabitat& habitat, const std::string& how) {
        nextHome = &habitat;
        std::vector<AnyAnimal> all = companions;
        all.insert(all.begin(), &Hero());
        Texts.Introduce("all", all);
        Texts.Introduce("companions", companions);
        const std::string whose = GameReference::AddPossessionToNameString(owner.Name.FullName());
        Show("Following your owner " + whose + " death, <all> have been " + how + ".");
        TellOfTheOthers();
        Log("I was " + how + (companions.empty() ? "" : " along with <companions>") + ".");
        AddHome(*this, habitat);
    }

    // The children, who are all that is left of the family, and the animals that don't come along.
    void TellOfTheOthers() {
        std::vector<std::string> children;
        for (const SimPerson* child : Home().GetAllAliveHumans()) children.push_back(child->Name.FirstName);
        Texts.Set("children", GroupedStringForStringArray(children));
        if (!children.empty()) Say("<children> moved in with relatives who have no room for animals.");

        std::vector<AnyAnimal> lost = Home().GetAllAliveAnimals();
        std::erase_if(lost, [this](AnyAnimal animal) { return std::ranges::count(companions, animal) > 0; });
        Texts.Introduce("lost", lost);
        if (!lost.empty()) Say("Nobody could say where <lost> had gone.");
    }

    void Closed() override {
        WriteLog();
        auto& oldHome = static_cast<SimHabitatHousehold&>(Home());
        for (const AnyAnimal companion : companions) {
            std::erase(oldHome.SuperPetArray, companion.SuperPet);
            std::erase(oldHome.PetArray, companion.Pet);
        }
        oldHome.RehomeAnyAnimalsAfterHabitatRetirement();
        Hero().SwitchToHabitat(*nextHome);
        for (const AnyAnimal companion : companions) {
            if (companion.Pet) nextHome->PetArray.push_back(companion.Pet);
            if (!companion.SuperPet) continue;
            nextHome->SuperPetArray.push_back(companion.SuperPet);
            if (companion.SuperPet->Script->Habitat != nextHome->HabitatType) {
                companion.SuperPet->Script->ChangeHabitat(nextHome->HabitatType);
            }
        }
        nextHome->SetHeroKnowsAllAnimals();
    }

    const std::vector<AnyAnimal> companions;
    SimHabitat* nextHome = nullptr;

private:
    SimPerson& owner;
};

class ScenarioPostDeathRehome final : public MoveFromEmptyHouse {
public:
    static constexpr const char* Name = "ScenarioPostDeathRehome";
    ScenarioPostDeathRehome(SimPerson& owner, std::vector<AnyAnimal> companions)
        : MoveFromEmptyHouse(Name, owner, std::move(companions)) {}

    std::string EmojiString() const override { return nextHome ? nextHome->EmojiString() : ""; }

private:
    void Tell() override {
        SimHabitat& household = *City().CreateNewHabitatOfType(HABITAT::HOUSEHOLD);
        household.SetupForHeroType(HeroSpecies());
        Title = household.Name;
        TellMove(household, "rehomed " + household.DescriptiveString());
        AddRow("New Owners", ListPeople(household));
        AddRow("Other Pets", Portraits::Animals(household));
        AddRow("Location", City().Description());
    }
};
const Registered<ScenarioPostDeathRehome> rehome;

class ScenarioPostDeathShelter final : public MoveFromEmptyHouse {
public:
    static constexpr const char* Name = "ScenarioPostDeathShelter";
    ScenarioPostDeathShelter(SimPerson& owner, std::vector<AnyAnimal> companions)
        : MoveFromEmptyHouse(Name, owner, std::move(companions)) {}

private:
    void Tell() override {
        Title = "Shelter";
        TellMove(Homes::LocalShelter(), "dropped off at the local shelter");
        AddRow("Location", City().Description());
    }

    void Closed() override {
        MoveFromEmptyHouse::Closed();
        Hero().ImpactHappiness(companions.empty() ? -6 : -5);
    }
};
const Registered<ScenarioPostDeathShelter> shelter;

}  // namespace

std::shared_ptr<Scenario> TransitionToNewHabitat(SimHabitat& destination) {
    return std::make_shared<ScenarioTransitionToNewHabitat>(destination);
}

std::shared_ptr<Scenario> MoveAfterDeathOfLastOwner(SimPerson& owner) {
    const SimHabitat& home = *GameManager::Inst().Life->Habitat;
    const SimSuperPetHero& hero = *GameManager::Hero();
    const bool findsFamily = hero.Att_karma > GetRandomNumber(0, 120);
    std::vector<AnyAnimal> companions;
    for (SimSuperPet* animal : home.GetAllAliveSuperPets()) {
        const bool comesAlong = findsFamily ? animal->HeroRelationshipStrength > GetRandomNumber(0, 100)
                                            : animal->PetType()->SuperPetType == hero.PetType()->SuperPetType;
        if (comesAlong) companions.push_back(animal);
    }
    if (!findsFamily) return std::make_shared<ScenarioPostDeathShelter>(owner, std::move(companions));
    for (SimPet* pet : home.GetAllAlivePets()) {
        if (pet->HeroRelationshipStrength > GetRandomNumber(0, 150)) companions.push_back(pet);
    }
    return std::make_shared<ScenarioPostDeathRehome>(owner, std::move(companions));
}

}  // namespace Tavrine
