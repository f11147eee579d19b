// Deaths and infections that cards of every family bring about.
#include <algorithm>

#include "content/DogsAndCats.h"
#include "content/SmallPets.h"
#include "core/Random.h"
#include "data/Health.h"
#include "data/Things.h"
#include "scenarios/framework/StoryCard.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {
namespace {

// The key for three separate disease tables: persons, super pets and plain pets are each looked up
// by this same string, and each lookup may find nothing.
constexpr const char* RABIES = "rabies";

// The row depends on the animal's own type, so it has to be looked up anew for each animal.
const DataSuperPetDiseaseType* RabiesOf(const SimSuperPet& animal) {
    return DataHub::GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName(animal.PetType()->SuperPetType, RABIES);
}

// Each says whether the infection took.
bool Infect(SimPerson& person) {
    const DataDiseaseType* rabies = DataHub::GetDiseaseTypeForString(RABIES);
    // The null test must come first, since the second test dereferences the row.
    if (!rabies || person.Script->IsCurrentlySufferingFromDiseaseType(*rabies)) return false;
    person.Script->ContractDiseaseTypeAtAge(*rabies, person.Age);
    return true;
}

// Both kinds of animal answer IsRabid(), but only a super pet has a script to contract the
// disease; a plain pet gets an entry in its own list.
bool Infect(AnyAnimal animal) {
    if (animal->IsRabid()) return false;
    if (SimSuperPet* superPet = animal.SuperPet) {
        const DataSuperPetDiseaseType* rabies = RabiesOf(*superPet);
        if (rabies) superPet->Script->ContractDiseaseTypeAtAge(*rabies, superPet->Age);
        // The pointer turns into the answer: with no rabies row for this type nothing was
        // contracted, and the caller makes no card.
        return rabies;
    }
    // The row itself isn't used. It only proves that this kind of animal can have rabies before
    // the entry is written.
    if (!DataHub::GetPetDiseaseTypeForAnimalAndString(animal->Kind(), RABIES)) return false;
    animal.Pet->DiseaseArray.push_back({.Animal = animal->Kind(), .DiseaseString = RABIES});
    return true;
}

// The hero has passed on its rabies.
class ScenarioTransmitRabiesOutbound final : public StoryCard {
public:
    static constexpr const char* Name = "ScenarioTransmitRabiesOutbound";
    explicit ScenarioTransmitRabiesOutbound(ScenarioSubject victim) : StoryCard(Name, victim) {}

private:
    void Tell() override {
        Title = "Rabies";
        ColorScheme = SCENARIO_COLOR_SCHEME::DISEASE;
        Say("You have infected <someone> with rabies!", "I infected <someone> with rabies!");
        Earn(Subject().Person ? "acRabiesGivePerson" : "acRabiesGiveAnimal");
    }
};
const Registered<ScenarioTransmitRabiesOutbound> card;

}  // namespace

void KillPerson(SimPerson& person) {
    // A spouse or a child stands in no habitat's own list.
    const bool livedWithHero = std::ranges::count(Now::Home().GetAllAliveHumans(), &person) > 0;
    person.Die();
    if (livedWithHero) Now::Home().RefreshHabitatAfterHumanDeath();
}

void KillAnimal(AnyAnimal animal) {
    // Only a super pet has a death record to fill here, and its age is written down before it
    // dies.
    if (animal.SuperPet) animal.SuperPet->Script->Death.AgeAtDeath = animal->Age;
    animal->Die();
}

bool DiesOfWounds(int wounds, bool wasSpent) {
    using GameReference::GetRandomNumber;
    const SimSuperPetHero& hero = Now::Hero();
    // A hero without health before the blow faces this extra roll: wounds of 3 kill on 0, 1 or 2
    // out of 0 to 9, so 3 times in 10.
    if (wasSpent && GetRandomNumber(0, 10) < wounds) return true;
    if (hero.Att_health >= 1) return false;
    // Grave wounds test wiliness first. With a wiliness of 30 the draws 31 to 99 kill, 69 in 100;
    // whoever passes still faces the last roll.
    if (wounds >= 4 && hero.Att_wiliness < GetRandomNumber(0, 100)) return true;
    // A small risk at any wound score: a wiliness of 30 leaves 70, which beats the draws 0 to 69
    // out of 1000, so 7 in 100. At 100 the risk is gone.
    return 100 - hero.Att_wiliness > GetRandomNumber(0, 1000);
}

int DrawDamage(const DataWeapon& weapon) {
    // The least and the most, by the weapon's danger.
    static constexpr std::pair<int, int> DAMAGE[] = {{1, 2}, {1, 3}, {2, 5}, {4, 6}, {6, 6}};
    // The clamp keeps the index within the five pairs: a danger of 0 counts as 1 and a danger of 9
    // as 5. A danger of 3 reads {2, 5}.
    const auto [least, most] = DAMAGE[std::clamp(weapon.DangerScore, 1, 5) - 1];
    // The upper bound is not drawn itself, hence the 1 on top; without it {6, 6} would be an empty
    // range.
    return GameReference::GetRandomNumber(least, most + 1);
}

std::shared_ptr<Scenario> InfectHeroWithRabies() {
    SimSuperPetHero& hero = Now::Hero();
    if (hero.IsRabid()) return nullptr;
    // The card keeps a reference to the disease, so it is made from the very object that the hero
    // now carries.
    SimSuperPetDisease* disease = hero.ContractDiseaseTypeAndShouldBeDiagnosedImmediately(RabiesOf(hero), true);
    return disease ? DiseaseContract(*disease) : nullptr;
}

std::shared_ptr<Scenario> InfectWithRabies(ScenarioSubject victim) {
    // A subject without a person is taken for an animal. The infection is done here, and the card
    // only tells of it.
    const bool isInfected = victim.Person ? Infect(*victim.Person) : Infect(victim.Animal);
    return isInfected ? std::make_shared<ScenarioTransmitRabiesOutbound>(victim) : nullptr;
}

}  // namespace Tavrine
