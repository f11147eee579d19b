/*
 * Answers questions about who lives in a habitat, how they feel about the hero and how long the
 * hero has been there. The member arrays keep the dead until something else removes them, so the
 * methods sift out the living on each call. The order of HumanArray matters: the first living
 * person is the main one, against whom the disciplinarian and the loving person are measured. The
 * hero's stays are worked out from the record of moves in GameManager::Past and are not stored
 * here.
 */
#include "world/habitats/SimHabitat.h"

#include "core/EnumTables.h"
#include "core/GameManager.h"
#include "core/saving/FieldVisitor.h"
#include "emoji/EmojiHub.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

namespace {

template <class T>
std::vector<T*> Alive(const std::vector<T*>& members) {
    // A new list of the same pointers, so callers may reorder or shorten it without touching the
    // habitat.
    std::vector<T*> alive;
    std::copy_if(members.begin(), members.end(), std::back_inserter(alive), [](const T* one) { return one->Alive; });
    return alive;
}

const std::vector<SimHabitatTransition>& Moves() {
    return GameManager::Past()->HabitatTransitionHistoryArray;
}

}  // namespace

void SimHabitat::Create(SimPlace* place) {
    Place = place;
}

void SimHabitat::SetupForHeroType(SUPER_PET_TYPE superPetType) {
    HabitatSetUp = true;
}

bool SimHabitat::IsCurrent() const {
    // This compares the object itself, so another habitat of the same type is not current.
    return GameManager::Inst().Life->Habitat == this;
}

std::string SimHabitat::EmojiString() const {
    return EmojiHub::EmojiForHabitat(HabitatType);
}

std::string SimHabitat::TitleOf(HABITAT type) {
    using enum HABITAT;
    static constexpr std::pair<HABITAT, const char*> Titles[] = {
        {UNKNOWN, ""}, {HOUSEHOLD, "Household"}, {STREET, "Street"}, {SHELTER, "Shelter"}, {PET_STORE, "Pet Store"}};
    return RowIn<Titles>(type).second;
}

// ---- Persons

SimPerson* SimHabitat::GetMainHuman() const {
    // When the main person dies, the next living one in the array takes the place without further
    // steps. Null when nobody in the array is alive.
    const auto first =
        std::find_if(HumanArray.begin(), HumanArray.end(), [](const SimPerson* person) { return person->Alive; });
    return first == HumanArray.end() ? nullptr : *first;
}

std::vector<SimPerson*> SimHabitat::GetAllAliveHumans() const {
    std::vector<SimPerson*> alive;
    for (SimPerson* member : HumanArray) {
        if (member->Alive) alive.push_back(member);
        // In a household the array holds members whose families hang on them. A dead member's
        // living spouse and children at home are still counted; elsewhere families are left out.
        if (HabitatType != HABITAT::HOUSEHOLD) continue;
        if (member->Spouse && member->Spouse->Alive) alive.push_back(member->Spouse);
        for (SimPerson* child : member->ChildArray) {
            if (child->LivesWithParents()) alive.push_back(child);
        }
    }
    return alive;
}

bool SimHabitat::HasPersonCalled(std::string_view firstName) const {
    const auto isCalledSo = [&](const SimPerson* one) { return one && one->Name.FirstName == firstName; };
    // This looks at the dead, former spouses and children too, wherever they live, so a name stays
    // taken after its bearer is gone.
    return std::ranges::any_of(HumanArray, [&](const SimPerson* member) {
        return isCalledSo(member) || isCalledSo(member->Spouse) ||
               std::ranges::any_of(member->ExSpouseArray, isCalledSo) ||
               std::ranges::any_of(member->ChildArray, isCalledSo);
    });
}

// Whoever has a much stronger will than the main person; of several, the one who likes the hero least.
SimPerson* SimHabitat::GetMainDisciplinarianHuman() const {
    SimPerson* const main = GetMainHuman();
    SimPerson* strictest = nullptr;
    for (SimPerson* person : HumanArray) {
        if (person == main || !person->Alive || person->Age <= 17) continue;
        // `main` can't be null here: a living person has just passed the test above, so there is a
        // first living one. With a main willpower of 40 it takes 65 or more to count.
        if (person->Att_willpower < main->Att_willpower + 25) continue;
        // Of equals the first in the array stays.
        if (!strictest || person->HeroRelationshipStrength < strictest->HeroRelationshipStrength) strictest = person;
    }
    return strictest ? strictest : main;
}

// The first who is much kinder than the main person and fonder of the hero.
SimPerson* SimHabitat::GetMainLovingHuman() const {
    SimPerson* const main = GetMainHuman();
    for (SimPerson* person : HumanArray) {
        if (person == main || !person->Alive || person->Age <= 17) continue;
        if (person->Att_kindness < main->Att_kindness + 25) continue;
        // The order of the array decides, not who is the kindest. Being just as fond of the hero
        // as the main person isn't enough.
        if (person->HeroRelationshipStrength > main->HeroRelationshipStrength) return person;
    }
    return main;
}

void SimHabitat::ImpactAllHumanRelationshipStrengths(int impactScore) {
    for (SimPerson* person : GetAllAliveHumans()) {
        // Children of 5 or less keep their feelings.
        if (person->Age > 5) person->ImpactRelationshipStrength(impactScore);
    }
}

// ---- Animals

std::vector<SimSuperPet*> SimHabitat::GetAllAliveSuperPets() const {
    return Alive(SuperPetArray);
}
std::vector<SimPet*> SimHabitat::GetAllAlivePets() const {
    return Alive(PetArray);
}

std::vector<AnyAnimal> SimHabitat::GetAllAliveAnimals() const {
    std::vector<AnyAnimal> animals;
    // The extra place is for the hero, whom GetDominanceHierarchyArray appends to this list.
    animals.reserve(SuperPetArray.size() + PetArray.size() + 1);
    // Dogs and cats go in first. BestAnimal and the pecking order rely on this when animals are
    // equal.
    std::ranges::copy_if(SuperPetArray, std::back_inserter(animals), &SimAnimal::Alive);
    std::ranges::copy_if(PetArray, std::back_inserter(animals), &SimAnimal::Alive);
    return animals;
}

void SimHabitat::ImpactAllAnimalRelationshipStrengths(int impactScore) {
    for (const AnyAnimal& animal : GetAllAliveAnimals()) animal->ImpactRelationshipStrength(impactScore);
}

AnyAnimal SimHabitat::GetAnimalWithActiveVendetta() const {
    // With several grudges the first animal in that order is returned, so a dog or cat comes
    // before a small pet.
    for (const AnyAnimal& animal : GetAllAliveAnimals()) {
        if (animal->HasActiveVendetta()) return animal;
    }
    return {};
}

int SimHabitat::GetNumAnimalsHeroHasUpsetRecently() const {
    return static_cast<int>(std::ranges::count_if(GetAllAliveAnimals(), [](const AnyAnimal& animal) {
        return HappenedWithin(3, animal->HeroAgeAtLastMadeUpset);
    }));
}

void SimHabitat::SetHeroKnowsAllAnimals() {
    for (const AnyAnimal& animal : GetAllAliveAnimals()) animal->UpdateHeroKnowsInHabitat(*this);
}

// ---- Love

float SimHabitat::GetAverageHeroRelationshipStrengthAndIncludeAnimals(bool includeAnimals) const {
    float sum = 0;
    int count = 0;
    const auto add = [&](const auto& members) {
        for (const auto* one : members) sum += one->HeroRelationshipStrength;
        count += static_cast<int>(members.size());
    };
    // Through GetAllAliveHumans a household's average includes spouses and children at home.
    add(GetAllAliveHumans());
    if (includeAnimals) {
        add(GetAllAliveSuperPets());
        add(GetAllAlivePets());
    }
    // An empty habitat gives 0 instead of a division by zero.
    return count == 0 ? 0 : sum / count;
}

// Persons count twice as much as animals.
float SimHabitat::GetLoveAttribute() const {
    // Persons at 80 and 60 and one animal at 10 give averages of 70 and 50, so 60. Without any
    // persons the first average is 0, and animals at 60 make 30.
    return (GetAverageHeroRelationshipStrengthAndIncludeAnimals(false) +
            GetAverageHeroRelationshipStrengthAndIncludeAnimals(true)) /
           2;
}

// ---- The hero's history here

// By the record of its moves: a hero that has never moved has lived nowhere yet.
bool SimHabitat::HeroHasLivedHere() const {
    return std::ranges::any_of(Moves(), [this](const SimHabitatTransition& move) {
        return move.FromHabitat == this || move.ToHabitat == this;
    });
}

bool SimHabitat::HeroHasBeenHereBefore() const {
    // Knowing the way is enough here, though HeroKnowsHabitat doesn't accept it.
    return HeroKnowsWayHere || HeroHasLivedHere();
}

bool SimHabitat::HeroKnowsHabitat() const {
    // Having found a lost animal here counts as knowing the place, even if the hero never lived in
    // it.
    return HeroLocatedLostAnimalHere || HeroHasLivedHere();
}

int SimHabitat::HeroAgeUpsAtThisHabitat() const {
    int total = 0;
    int arrival = 0;  // a life that began here has no record of it
    // The moves must be in order of time, since each departure is measured from the latest
    // arrival. A hero born here that left at 10, came back at 14 and is now 20 has 10 + 6 = 16.
    for (const SimHabitatTransition& move : Moves()) {
        if (move.FromHabitat == this) total += move.HeroAgeAtTransition - arrival;
        if (move.ToHabitat == this) arrival = move.HeroAgeAtTransition;
    }
    // The present stay has no departure yet and is added here. With no moves on record the result
    // is 0, even for the hero's first home.
    const bool livesHere = !Moves().empty() && Moves().back().ToHabitat == this;
    return livesHere ? total + GameManager::Hero()->Age - arrival : total;
}

// ---- Saving

void SimHabitat::Fields(FieldVisitor& visit) {
    // Each line ties a member to the name it is saved under. Some names differ from the member's,
    // such as _HumanArray, so renaming a member should leave the quoted name as it is.
    visit("HabitatType", HabitatType);
    visit("Name", Name);
    visit("Place", Place);
    visit("_HumanArray", HumanArray);
    visit("_SuperPetArray", SuperPetArray);
    visit("_PetArray", PetArray);
    visit("HabitatSetUp", HabitatSetUp);
    visit("HabitatRetired", HabitatRetired);
    visit("CachedHeroRespectAttribute", CachedHeroRespectAttribute);
    visit("HeroLocatedLostAnimalHere", HeroLocatedLostAnimalHere);
    visit("HeroKnowsWayHere", HeroKnowsWayHere);
    visit("HeroAgeAtLastForgotWayHere", HeroAgeAtLastForgotWayHere);
    visit("HeroAgeAtLastMisbehave", HeroAgeAtLastMisbehave);
    visit("NumTimesMisbehavedAtLastMisbehaveAge", NumTimesMisbehavedAtLastMisbehaveAge);
    visit("HeroAgeAtLastDisciplineTripToVetForFixing", HeroAgeAtLastDisciplineTripToVetForFixing);
    visit("HeroAgeAtLastKilledAnimal", HeroAgeAtLastKilledAnimal);
    visit("HeroAgeAtLastKilledPerson", HeroAgeAtLastKilledPerson);
    visit("HeroAgeAtLastAttackedPerson", HeroAgeAtLastAttackedPerson);
}

}  // namespace Tavrine
