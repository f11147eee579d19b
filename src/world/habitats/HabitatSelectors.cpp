/*
 * Chooses the card that follows when the hero misbehaves, is thrown out or endears itself to
 * somebody, and the person or animal that a card is about. A misdeed first costs the hero sympathy
 * among the witnesses, then goes to one person, who either punishes through Discipline or shrugs
 * it off through LetItPass. Relationships and counters change on the way, so asking for a card can
 * have effects even when the answer is null. The subject pickers at the end compare the habitat's
 * living members with the limits in a data row.
 */
#include "core/GameManager.h"
#include "core/Random.h"
#include "data/DogsAndCats.h"
#include "data/SmallPets.h"
#include "data/YearTexts.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/humans/Humans.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/SimVeterinaryClinic.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

// ---- Discipline

std::shared_ptr<Scenario>
SimHabitat::GetAnyDisciplineScenarioAfterHeroMisbehavesInFrontOfPersonWithOffenseScoreAndForString(
    SimPerson* person, int offenseScore, const std::string& forString) {
    const int heroAge = GameManager::Hero()->Age;
    // The count covers a single age of the hero: at a new age it starts again and this misdeed
    // makes it 1. The comparison needs the old age, so it must come before the new one is stored.
    if (HeroAgeAtLastMisbehave != heroAge) NumTimesMisbehavedAtLastMisbehaveAge = 0;
    HeroAgeAtLastMisbehave = heroAge;
    NumTimesMisbehavedAtLastMisbehaveAge++;

    // The main disciplinarian deals with it, whoever was there. The text is passed on if that is
    // the same person; anybody else gets an empty one.
    SimPerson* const disciplinarian = GetMainDisciplinarianHuman();
    return GetDisciplineScenarioWithPersonAndForStringAndOffenseScoreAndFollowsAttack(
        disciplinarian, disciplinarian == person ? forString : "", offenseScore, false);
}

std::shared_ptr<Scenario> SimHabitat::GetDisciplineScenarioWithPersonAndForStringAndOffenseScoreAndFollowsAttack(
    SimPerson* person, const std::string& forString, int offenseScore, bool followsAttack) {
    // Other people of 16 or more who would punish this offense like the hero less too, by 4 at
    // most: an adjusted score of 6 costs 4, one of 2 costs 2. The person dealt with below is left
    // out here.
    for (SimPerson* witness : GetAllAliveHumans()) {
        if (witness == person || witness->Age < 16) continue;
        if (!witness->WillDisciplineHeroForOffenseScore(offenseScore)) continue;
        witness->ImpactRelationshipStrength(-std::min(witness->GetAdjustedOffenseScore(offenseScore), 4));
    }
    // For a child of 4 or less the main disciplinarian steps in. That is null when nobody in the
    // habitat is alive, and then there is no card.
    if (person && person->Age <= 4) person = GetMainDisciplinarianHuman();

    std::shared_ptr<Scenario> card;
    if (person) {
        card = person->WillDisciplineHeroForOffenseScore(offenseScore)
                   ? Discipline(*person, forString, offenseScore, followsAttack)
                   : LetItPass(*person, forString, offenseScore);
    }
    // This must follow the choice of the card. WillHaveHeroFixed compares the hero's age with that
    // of the previous check; stored any earlier, the difference would always be 0. The check
    // counts even when no card comes of it.
    Life& life = *GameManager::Inst().Life;
    life.NumDisciplineChecks++;
    life.AgeAtLastDisciplineCheck = GameManager::Hero()->Age;
    if (card) life.NumDisciplineScenarios++;
    return card;
}

std::shared_ptr<Scenario> SimHabitat::Discipline(SimPerson& person, const std::string& forString, int offenseScore,
                                                 bool followsAttack) {
    SimSuperPetHero& hero = *GameManager::Hero();
    const int adjusted = person.GetAdjustedOffenseScore(offenseScore);
    // An attack costs the full adjusted score, anything else 4 at most. The hero's own loss of
    // happiness stops at 4 in both cases.
    person.ImpactRelationshipStrength(followsAttack ? -adjusted : -std::min(adjusted, 4));
    hero.ImpactHappiness(-std::min(adjusted, 4));

    // At the shelter it would be the back room, which takes no young.
    const bool hasDoor = HabitatType == HABITAT::SHELTER ? hero.IsGrownUp() : HabitatType != HABITAT::STREET;
    // This comes before the question of the vet and so wins when both would apply. After an attack
    // wiliness can still save the hero: with 30 it is caught by a draw above 30.
    if (hasDoor && (person.WillKickHeroOutOfHabitatForOffenseScore(offenseScore) ||
                    (followsAttack && hero.Att_wiliness < GetRandomNumber(0, 100)))) {
        return HumanDisciplineInboundPrePunish(person, forString, adjusted);
    }
    if (WillHaveHeroFixed(person, offenseScore, adjusted)) {
        return HumanDisciplineInboundPrePunish(person, forString, adjusted, true);
    }
    return HumanDisciplineInbound(person, forString, adjusted, followsAttack);
}

// Somebody who doesn't like the hero much has had enough, and this time the vet is to settle it.
bool SimHabitat::WillHaveHeroFixed(const SimPerson& person, int offenseScore, int adjustedScore) const {
    const SimSuperPetHero& hero = *GameManager::Hero();
    const Life& life = *GameManager::Inst().Life;
    if (hero.Fixed) return false;
    // Two earlier checks are needed, the last of them less than 5 ages ago: at age 20 one at 16
    // counts, one at 15 doesn't. An offense score of 5 needs no such past.
    const bool keepsMisbehaving = life.NumDisciplineChecks >= 2 && hero.Age - life.AgeAtLastDisciplineCheck < 5;
    if (offenseScore != 5 && !keepsMisbehaving) return false;
    const SimVeterinaryClinic* clinic = hero.PlaceOfResidence->VetClinic;
    if (!clinic || clinic->AgeAtLastKickedOut == hero.Age) return false;
    if (HeroAgeAtLastDisciplineTripToVetForFixing == hero.Age) return false;
    if (adjustedScore < (HabitatType == HABITAT::HOUSEHOLD ? 3 : 2)) return false;
    if (person.HeroRelationshipStrength >= 30) return false;
    // The calmer the person, the likelier the vet; with a craziness of 70 or more no draw is high
    // enough. In a shelter or pet store the draw doesn't matter.
    return person.Att_craziness < GetRandomNumber(0, 70) || HabitatType == HABITAT::SHELTER ||
           HabitatType == HABITAT::PET_STORE;
}

std::shared_ptr<Scenario> SimHabitat::LetItPass(SimPerson& person, const std::string& forString, int offenseScore) {
    // Small offenses mostly end here, with a slight loss and no card: a craziness of 50 is
    // exceeded by about 19 draws in 20. Scores above 3 skip this step.
    if (offenseScore <= 3 && person.Att_craziness <= GetRandomNumber(0, 1000)) {
        person.ImpactRelationshipStrength(-1);
        return nullptr;
    }
    // Somebody very fond and very crazy may even praise the hero. With a craziness of 95 a draw
    // above 5 is enough, with 80 it takes one above 20.
    if (person.HeroRelationshipStrength > 80 && person.Att_craziness > 75 &&
        100 - person.Att_craziness < GetRandomNumber(0, 25)) {
        return ScenarioRegistry::Make("ScenarioHumanPraiseInbound", &person);
    }
    if (person.HeroRelationshipStrength > 50 && person.Att_discipline < 25) {
        return HumanDisciplineLaughOff(person, forString);
    }
    return nullptr;
}

std::shared_ptr<Scenario> SimHabitat::GetHeroKickedOutOfHabitatScenario() {
    if (HabitatType == HABITAT::PET_STORE) return ShelterDropOffFromPetStore(true);
    if (HabitatType == HABITAT::SHELTER) return ShelterEuthanize(true, false);
    // The street gives null here, so what follows concerns a household.
    if (HabitatType != HABITAT::HOUSEHOLD) return nullptr;

    if (CanReturnHeroToPetStore()) return PetStoreReturn(true);
    const SimPerson* owner = GetMainHuman();
    // The owner must be unkind and the persons' average low. Then kindness decides against the
    // draw: 4 or less passes whatever is drawn, 7 needs a draw below 3, and 10 never passes.
    if (owner && owner->Att_kindness <= 10 && GetAverageHeroRelationshipStrengthAndIncludeAnimals(false) < 10 &&
        10 - owner->Att_kindness > GetRandomNumber(0, 5)) {
        return StreetAbandon(true);
    }
    return ShelterDropOffFromHousehold(true);
}

// ---- Praise

std::shared_ptr<Scenario> SimHabitat::GetAnyPraiseScenarioAfterHeroEndearsPersonWithPraiseScore(SimPerson* person,
                                                                                                int praiseScore) {
    SimSuperPetHero& hero = *GameManager::Hero();
    Life& life = *GameManager::Inst().Life;
    // A person's liking grows once per age of the hero at most, however often it is endearing.
    // This happens whether or not a card follows.
    if (person->HeroAgeAtLastPraised != hero.Age && person->Att_kindness > 25) {
        person->ImpactRelationshipStrength(std::min(praiseScore, 3));
        person->HeroAgeAtLastPraised = hero.Age;
    }
    if (HabitatType == HABITAT::HOUSEHOLD && person->Age <= 5) {
        // Kind adults who already like the hero are touched when it is good to a small child. They
        // gain one less than the score, within 1 and 3: a score of 1 gives 1, 3 gives 2, and 5
        // gives 3.
        for (SimPerson* other : GetAllAliveHumans()) {
            if (other == person || other->Age < 16) continue;
            if (other->Att_kindness <= 25 || other->HeroRelationshipStrength <= 50) continue;
            other->ImpactRelationshipStrength(std::clamp(praiseScore - 1, 1, 3));
        }
    }
    // A child of 13 or less doesn't give the praise itself; the main loving person does.
    SimPerson* const praiser = person->Age <= 13 ? GetMainLovingHuman() : person;
    if (!praiser) return nullptr;

    // A weak will helps. Relationship 60, kindness 70, willpower 40 and a score of 2 make (60 + 70
    // + 60 + 80) / 5 = 54.
    float chance = (praiser->HeroRelationshipStrength + praiser->Att_kindness + (100 - praiser->Att_willpower) +
                    40 * praiseScore) /
                   5;
    if (HabitatType != HABITAT::HOUSEHOLD && (praiser->Att_kindness < 50 || praiser->HeroRelationshipStrength < 25)) {
        chance /= 2;
    }
    // This halving adds to the one above, so 54 can sink to 13.5. An age of 0 counts as no
    // misdeed.
    if (HeroAgeAtLastMisbehave != 0 && HeroAgeAtLastMisbehave == hero.Age) chance /= 2;
    if (praiser->Att_kindness <= 25 || chance <= GetRandomNumber(0, 100)) return nullptr;
    // One praise card per age of the hero, whoever gives it. The happiness below comes with the
    // card, so it is limited in the same way.
    if (life.AgeAtLastPraise == hero.Age) return nullptr;
    hero.ImpactHappiness(2);
    life.AgeAtLastPraise = hero.Age;
    return ScenarioRegistry::Make("ScenarioHumanPraiseInbound", praiser);
}

// ---- Subjects

namespace {

// A maximum of 0 in a row means none.
bool Within(float value, int min, int max) {
    // Both limits belong to the range, so a minimum of 0 lets a value of 0 in.
    return value >= min && (max == 0 || value <= max);
}
// Here the minimum itself is outside: with limits 25 and 50, 25 fails and 50 passes. A minimum of
// 0 therefore still shuts out a value of 0.
bool Above(float value, int min, int max) {
    return value > min && (max == 0 || value <= max);
}

// The list is taken by value, so striking out those that don't fit leaves the habitat's own arrays
// alone.
template <class T, class Fits>
T* PickAmong(std::vector<T*> members, Fits fits) {
    std::erase_if(members, [&fits](const T* one) { return !fits(*one); });
    return GameReference::PickRandom(members);
}

bool GoesToWork(const SimPerson& person) {
    // A person without a script counts as having no occupation.
    const OCCUPATION_TYPE occupation = person.Script ? person.Script->OccupationType : OCCUPATION_TYPE::NONE;
    return occupation == OCCUPATION_TYPE::EMPLOYEE || occupation == OCCUPATION_TYPE::MILITARY;
}

// Then nobody jokes about its cough or its cone.
bool IsSeriouslyIll(const SimSuperPet& animal) {
    return animal.Script && std::ranges::any_of(animal.Script->DiseaseArray, [](const SimSuperPetDisease* disease) {
               // A disease without a type says nothing about how grave it is and is passed over.
               const DataSuperPetDiseaseType* type = disease->DiseaseType();
               return type && type->HealthImpactScore >= 4;
           });
}

// Nor is there ever a joke about whoever killed a friend.
bool HasKilledFriend(const SimAnimal& animal) {
    // A negative age means it never happened; 0 is already a real age.
    return animal.HeroAgeAtLastKilledFriend >= 0;
}

bool MayBeJokedAbout(const SimSuperPet& animal) {
    return !IsSeriouslyIll(animal) && !HasKilledFriend(animal);
}

}  // namespace

SimPerson* SimHabitat::GetPersonForDumbScenarioHuman(const DataDumbScenarioHuman& row) const {
    // In a household this includes spouses and children at home. Kindness and craziness must
    // exceed their minimum, while age and relationship may equal it.
    return PickAmong(GetAllAliveHumans(), [&row](const SimPerson& person) {
        return (row.HumanGender == GENDER::BOTH || row.HumanGender == person.Gender) &&
               Within(person.Age, row.HumanMinAge, row.HumanMaxAge) && (!row.HumanMustHaveJob || GoesToWork(person)) &&
               Within(person.HeroRelationshipStrength, row.HumanMinRelationship, row.HumanMaxRelationship) &&
               Above(person.Att_kindness, row.HumanMinKindness, row.HumanMaxKindness) &&
               Above(person.Att_craziness, row.HumanMinCraziness, row.HumanMaxCraziness);
    });
}

SimSuperPet* SimHabitat::GetSuperPetForDumbScenarioSuperPet(const DataDumbScenarioSuperPet& row) const {
    // EQUAL in the row stands for any status, so a row can't ask for equals alone.
    return PickAmong(GetAllAliveSuperPets(), [&row](const SimSuperPet& animal) {
        return MayBeJokedAbout(animal) &&
               (row.SubjectSuperPetType == SUPER_PET_TYPE::BOTH ||
                row.SubjectSuperPetType == animal.PetType()->SuperPetType) &&
               (row.SubjectGender == GENDER::BOTH || row.SubjectGender == animal.Gender) &&
               (row.SubjectDominanceStatusRequirement == DOMINANCE_STATUS::EQUAL ||  // any
                row.SubjectDominanceStatusRequirement == animal.HeroDominanceStatus) &&
               Within(animal.HeroRelationshipStrength, row.SubjectMinRelationship, row.SubjectMaxRelationship) &&
               Within(animal.Att_aggression, row.SubjectMinAggression, row.SubjectMaxAggression) &&
               Within(animal.Att_craziness, row.SubjectMinCraziness, row.SubjectMaxCraziness);
    });
}

// Whoever has just come into the family is introduced by a card first.
SimPerson* SimHabitat::GetPersonForFillerHuman(const DataFillerHuman& row) const {
    return PickAmong(GetAllAliveHumans(), [&row](const SimPerson& person) {
        return person.AgeUpsWithHero > 0 && Within(person.Age, row.HumanMinAge, row.HumanMaxAge) &&
               Within(person.HeroRelationshipStrength, row.MinRelationship, row.MaxRelationship);
    });
}

SimSuperPet* SimHabitat::GetSuperPetForFillerAnimal(const DataFillerAnimal& row) const {
    return PickAmong(GetAllAliveSuperPets(), [&row](const SimSuperPet& animal) {
        return MayBeJokedAbout(animal) && (animal.PetType()->SuperPetType == SUPER_PET_TYPE::DOG ? row.Dog : row.Cat) &&
               Within(animal.HeroRelationshipStrength, row.MinRelationship, row.MaxRelationship);
    });
}

SimPet* SimHabitat::GetPetForFillerAnimal(const DataFillerAnimal& row) const {
    // Illness is no obstacle for small pets, unlike for dogs and cats; having killed a friend is.
    return PickAmong(GetAllAlivePets(), [&row](const SimPet& pet) {
        return !HasKilledFriend(pet) && row.FitsAnimal(pet.Animal) &&
               Within(pet.HeroRelationshipStrength, row.MinRelationship, row.MaxRelationship);
    });
}

// The owner whom the hero remembers, after almost two years together.
SimPerson* SimHabitat::GetPersonForFillerFormerOwner(const DataFillerFormerOwner& row) const {
    if (HabitatType != HABITAT::HOUSEHOLD) return nullptr;
    SimPerson* const owner = GetMainHuman();
    // Eight age-ups together are the least that counts. There is one candidate, the main person,
    // and no second choice if the relationship doesn't fit the row.
    if (!owner || owner->AgeUpsWithHero <= 7) return nullptr;
    return Within(owner->HeroRelationshipStrength, row.MinRelationship, row.MaxRelationship) ? owner : nullptr;
}

}  // namespace Tavrine
