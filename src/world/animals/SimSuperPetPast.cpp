/*
 * Keeps the record of what the hero has left behind and answers questions about it. Diseases
 * arrive here when the hero is cured, and the counts and gaps worked out from them decide whether
 * it may catch the same one again. The lists hold pointers in the order of arrival, and the
 * searches rely on that order. Ages are measured against the present hero, so one must exist.
 */
#include "world/animals/SimSuperPetPast.h"

#include <algorithm>
#include <limits>

#include "core/GameManager.h"
#include "core/saving/FieldVisitor.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimEmigration.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

void SimHabitatTransition::Fields(FieldVisitor& visit) {
    visit("FromHabitat", FromHabitat);
    visit("ToHabitat", ToHabitat);
    visit("HeroAgeAtTransition", HeroAgeAtTransition);
}

void SimSuperPetPast::Fields(FieldVisitor& visit) {
    visit("HeroFormerNameArray", HeroFormerNameArray);
    visit("DiseaseHistoryArray", DiseaseHistoryArray);
    visit("EmigrationHistoryArray", EmigrationHistoryArray);
    visit("HabitatTransitionHistoryArray", HabitatTransitionHistoryArray);
    visit("HumanArchiveArray", HumanArchiveArray);
    visit("SuperPetArchiveArray", SuperPetArchiveArray);
    visit("PetArchiveArray", PetArchiveArray);
    visit("UsedPetNameArray", UsedPetNameArray);
}

// Starts the count of age-ups afresh and files the animal. It neither takes it out of its habitat
// nor looks for an earlier entry.
void SimSuperPetPast::AddToArchiveSuperPet(SimSuperPet& superPet) {
    superPet.AgeUpsInCurrentHabitat = 0;
    SuperPetArchiveArray.push_back(&superPet);
}

void SimSuperPetPast::AddToArchivePet(SimPet& pet) {
    pet.AgeUpsInCurrentHabitat = 0;
    PetArchiveArray.push_back(&pet);
}

int SimSuperPetPast::NumTimesSufferedFromDiseaseType(const DataSuperPetDiseaseType* type) const {
    return static_cast<int>(
        std::count_if(DiseaseHistoryArray.begin(), DiseaseHistoryArray.end(),
                      [type](const SimSuperPetDisease* disease) { return disease->DiseaseType() == type; }));
}

// Searches from the back, so the latest cure counts. The gap runs from the end of the illness:
// caught at 30, suffered for 4 age-ups and asked at 40 gives 6.
int SimSuperPetPast::AgeUpsSinceLastSufferedFromDiseaseType(const DataSuperPetDiseaseType* type) const {
    const auto last =
        std::find_if(DiseaseHistoryArray.rbegin(), DiseaseHistoryArray.rend(),
                     [type](const SimSuperPetDisease* disease) { return disease->DiseaseType() == type; });
    if (last == DiseaseHistoryArray.rend()) return std::numeric_limits<int>::max();
    return GameManager::Hero()->Age - (*last)->AgeAtContraction - (*last)->AgeUpsSuffered;
}

std::vector<SimPlace*> SimSuperPetPast::GetAllPlacesLived() const {
    std::vector<SimPlace*> places = {GameManager::Hero()->PlaceOfBirth};
    for (size_t i = 0; i < EmigrationHistoryArray.size(); i++) {
        const bool last = i + 1 == EmigrationHistoryArray.size();
        // Of several moves at one age only the last counts. Moves to A and B at 10 and to C at 25
        // give the birthplace, B and C.
        if (last ||
            EmigrationHistoryArray[i + 1]->HeroAgeAtEmigration > EmigrationHistoryArray[i]->HeroAgeAtEmigration) {
            places.push_back(EmigrationHistoryArray[i]->ToPlace);
        }
    }
    return places;
}

}  // namespace Tavrine
