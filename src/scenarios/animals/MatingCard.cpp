/*
 * Holds what the mating cards have in common: who may take part, who can be found for it, and what
 * a mating leaves behind. The searches filter the home's living dogs and cats by age, kinship and
 * a test from the caller, then pick by one attribute. Fertility is a fresh draw at each call, so a
 * caller should ask once per mating and keep the answer.
 */
#include "scenarios/animals/MatingCard.h"

#include <algorithm>

#include "core/Random.h"
#include "scenarios/animals/AnimalCard.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

MatingCard::MatingCard(const char* className, AnyAnimal other, std::span<const OwnAct> ownActs)
    : ActCard(className, other, ownActs) {}

bool MatingCard::StillFits() {
    // A card without an animal passes on the hero's age alone.
    return ActCard::StillFits() && Hero().IsGrownUp() && (!Subject().Animal || Subject().Animal->IsGrownUp());
}

bool MatingCard::IsWithOffspring() const {
    const SimSuperPet* other = Subject().Animal.SuperPet;
    return other && other->GetRelationshipType() == SUPER_PET_RELATIONSHIP_TYPE::OFFSPRING;
}

std::vector<SimSuperPet*> MatingCard::GrownAnimals(const AnimalTest& fits) {
    if (!Now::Hero().IsGrownUp()) return {};
    std::vector<SimSuperPet*> animals = Now::Home().GetAllAliveSuperPets();
    std::erase_if(animals, [&fits](const SimSuperPet* animal) {
        const bool isOffspring = animal->GetRelationshipType() == SUPER_PET_RELATIONSHIP_TYPE::OFFSPRING;
        return !animal->IsGrownUp() || isOffspring || !fits(*animal);
    });
    return animals;
}

SimSuperPet* MatingCard::GrownAnimalWithMost(float SimSuperPet::*attribute, const AnimalTest& fits) {
    const std::vector<SimSuperPet*> animals = GrownAnimals(fits);
    // max_element returns the first of equals, and can't be dereferenced for an empty list.
    return animals.empty() ? nullptr : *std::ranges::max_element(animals, {}, attribute);
}

SimSuperPet* MatingCard::MostRespected(const std::vector<SimSuperPet*>& suitors) {
    if (suitors.empty()) return nullptr;
    // The list is walked backward, so the first of equals that max_element finds is the last one
    // in the list.
    return *std::ranges::max_element(suitors.rbegin(), suitors.rend(), {}, &SimSuperPet::Att_respect);
}

bool MatingCard::IsOfHerosSpecies(const SimSuperPet& animal) {
    return animal.Kind() == Now::Hero().Kind();
}

bool MatingCard::IsEntireMale(const SimSuperPet& animal) {
    return animal.Gender == GENDER::MALE && !animal.Fixed;
}

bool MatingCard::IsPotent(const SimSuperPet& male) {
    return male.Att_fertility > GetRandomNumber(0, 110) && !male.Fixed;
}

bool MatingCard::IsFertile(const SimSuperPet& female) {
    // The wider range makes success rarer out of heat: a fertility of 100 beats most draws up to
    // 110, but about half of those up to 200.
    return female.Att_fertility > GetRandomNumber(0, female.InHeat ? 110 : 200) && !female.Fixed;
}

void MatingCard::AddFather(SimSuperPet& female, SimSuperPet& male) {
    std::vector<SimSuperPet*>& fathers = female.ActiveSuperPetSpermArray;
    // A male goes on the list once, however often he mates with her.
    if (std::ranges::count(fathers, &male) == 0) fathers.push_back(&male);
}

void MatingCard::ShareRabies(SimSuperPet& partner) {
    // When both are rabid, the partner's infection is the one card that follows.
    if (Hero().IsRabid())
        FollowWith(InfectWithRabies(&partner));
    else if (partner.IsRabid())
        FollowWith(ExposeHeroToRabies());
}

}  // namespace Tavrine
