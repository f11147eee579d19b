/*
 * Tells what became of an animal that the hero has lost, on a card without choices. Tell splits on
 * whether the animal is alive: a death is reported at once, while a living one first goes through
 * FindHome, whose habitat TellOfHome then describes. FindHome either looks the home up or lets a
 * DrawHome overload pick one, and then moves the animal out of the life's archive into it.
 * AnyAnimal carries either a Pet or a SuperPet, so the steps that differ for the two branch on
 * which is set.
 */
#include "core/Random.h"
#include "core/text/English.h"
#include "data/SmallPets.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/habitats/Homes.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

using GameReference::GetRandomNumber;

// The hero follows the scent of an animal that it has lost. One that lives nowhere is given a home at this moment.
class ScenarioLocateAnimal final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioLocateAnimal";
    explicit ScenarioLocateAnimal(AnyAnimal animal) : StoryCard(Name, animal), animal(animal) {}

private:
    void Tell() override {
        Title = "Located";
        CollapseAnyOpenListsOnDismiss = true;
        animal->Alive ? TellOfHome(FindHome()) : TellOfDeath();
        Earn("acLocateAnimal");
    }

    void TellOfDeath() {
        ColorScheme = SCENARIO_COLOR_SCHEME::DEATH;
        animal->HeroKnowsAboutDeath = true;
        Show("<someone> died " +
             (animal.Pet ? Portraits::AgeAtDeath(animal->Age) : Portraits::AgeAtDeath(*animal.SuperPet)) + ".");
        Show(animal.Pet ? animal.Pet->DeathDescriptionStringScenario
                        : FillPronoun(animal.SuperPet->Script->Death.DescriptiveSentence, "<he/she>"));
    }

    void TellOfHome(SimHabitat& home) {
        if (!home.HeroKnowsHabitat()) home.HeroLocatedLostAnimalHere = true;
        const bool isAbroad = home.Place->CountryCode != City().CountryCode;
        const std::string city = isAbroad ? home.Place->Description() : "";
        const std::string state = animal->Att_health < 30 ? "alive" : "alive and well";
        Show("<someone> is " + state + " and living " + home.DescriptiveString() + (isAbroad ? " in " : "") + city +
             "!");
        animal.Pet ? Describe(*animal.Pet) : Describe(*animal.SuperPet);
        AddRow("Smells Like", Portraits::Smell(*animal.Get()));
        AddRow("Home", home.NameAndType());
        AddRow("Location", city);
        AddBar("Health", animal->Att_health);
    }

    void Describe(const SimSuperPet& dogOrCat) {
        AddRow("Name", dogOrCat.Name.Name);
        AddRow("Relationship", Portraits::Relationship(dogOrCat));
        AddRow("Type", Portraits::Breed(dogOrCat));
        AddRow("Age", Portraits::Age(dogOrCat));
        AddRow("Gender", Portraits::Gender(dogOrCat));
        AddRow("Color", Portraits::Color(dogOrCat));
    }

    void Describe(const SimPet& pet) {
        AddRow("Name", pet.Name);
        if (!GameReference::FastCompareStringWithString(pet.Breed, pet.PetType()->AnimalString())) {
            AddRow("Type", GameReference::CapitalizeString(pet.Breed));
        }
        AddRow("Age", Portraits::Age(pet));
        AddRow("Gender", Portraits::Gender(pet));
        AddRow("Color", Portraits::Color(pet));
    }

    // ---- Where it lives

    SimHabitat& FindHome() {
        SimHabitat* home =
            animal.Pet ? Life->GetHabitatForPet(animal.Pet) : Life->GetHabitatForSuperPet(animal.SuperPet);
        if (home) return *home;
        home = animal.Pet ? DrawHome(*animal.Pet) : DrawHome(*animal.SuperPet);
        // The habitat drawn may not be set up yet. That is done before the animal joins its list.
        if (!home->HabitatSetUp) home->SetupForHeroType(HeroSpecies());
        if (animal.Pet) {
            home->PetArray.push_back(animal.Pet);
            std::erase(Life->Past.PetArchiveArray, animal.Pet);
        } else {
            // The script's habitat is changed only after the draw, because DrawHome reads the old
            // one to learn where the animal went. Adding to one list and erasing from the other
            // keeps it from standing in both.
            animal.SuperPet->Script->ChangeHabitat(home->HabitatType);
            home->SuperPetArray.push_back(animal.SuperPet);
            std::erase(Life->Past.SuperPetArchiveArray, animal.SuperPet);
        }
        return *home;
    }

    // Whom a family took lives with one, and who was taken to a shelter is there or has found one. Of the others the wild
    // ones are caught, and those whom nobody looks at stay outside.
    SimHabitat* DrawHome(const SimSuperPet& dogOrCat) {
        const HABITAT wentTo = dogOrCat.Script->Habitat;
        if (wentTo == HABITAT::HOUSEHOLD) return GetSuitableHabitat(wentTo);
        // A shelter in the script needs no roll. Otherwise craziness 80 and aggression 40 average
        // 60 and are caught on rolls under 60.
        const bool isCaught = wentTo == HABITAT::SHELTER ||
                              (dogOrCat.Att_craziness + dogOrCat.Att_aggression) / 2 > GetRandomNumber(0, 100);
        if (MayBeInShelter() && isCaught) {
            Life->AgeAtLastLocatedLostAnimalInShelter = Hero().Age;
            return dogOrCat.PlaceOfResidence->GetAHabitatForType(HABITAT::SHELTER);
        }
        // Only a street animal can be a stray here; one from a shelter that may not be met there
        // falls through to a household. Attention of 60 or more passes the roll, leaving
        // StayedOnTheStreets as the way to remain outside.
        const bool isStray =
            wentTo == HABITAT::STREET && (dogOrCat.Att_attention < GetRandomNumber(0, 60) || StayedOnTheStreets());
        return GetSuitableHabitat(isStray ? HABITAT::STREET : HABITAT::HOUSEHOLD);
    }

    SimHabitat* DrawHome(const SimPet& pet) {
        // Rodents and primates go to the street without a roll, big cats only if
        // StayedOnTheStreets says so, and other pets to a household.
        const bool isStray = pet.Animal == PET_ANIMAL::RODENT || pet.Animal == PET_ANIMAL::PRIMATE ||
                             (pet.Animal == PET_ANIMAL::BIG_CAT && StayedOnTheStreets());
        return GetSuitableHabitat(isStray ? HABITAT::STREET : HABITAT::HOUSEHOLD);
    }

    // Not if the hero would have met it there, and only one in an age-up.
    bool MayBeInShelter() const {
        // The last test reads the age that DrawHome notes when it places an animal in a shelter,
        // which blocks a second one until the hero ages.
        return animal->Kind() == Hero().Kind() && Home().HabitatType != HABITAT::SHELTER &&
               Homes::AgeUpsSinceLeaving(HABITAT::SHELTER) > 2 &&
               Life->AgeAtLastLocatedLostAnimalInShelter != Hero().Age;
    }

    bool StayedOnTheStreets() const {
        return animal->HeroKnowsHabitatName.find("Street") != std::string::npos && GetRandomNumber(0, 3) < 2;
    }

    // A new one, until its city has enough of them. Then one where the hero hasn't been lately.
    SimHabitat* GetSuitableHabitat(HABITAT type) const {
        SimPlace& city = *animal->PlaceOfResidence;
        std::vector<SimHabitat*> habitats = city.GetAllHabitatsForType(type);
        // Up to five habitats the list is emptied, which forces a new one. From six on an existing
        // one is drawn, but if the filter drops them all a new one is made after all, so
        // PickRandom isn't given an empty list.
        if (habitats.size() < 6) habitats.clear();
        std::erase_if(habitats,
                      [](const SimHabitat* one) { return one->IsCurrent() || Homes::AgeUpsSinceLeaving(*one) < 5; });
        return habitats.empty() ? city.CreateNewHabitatOfType(type) : GameReference::PickRandom(habitats);
    }

    const AnyAnimal animal;
};
const Registered<ScenarioLocateAnimal> card;

}  // namespace
}  // namespace Tavrine
