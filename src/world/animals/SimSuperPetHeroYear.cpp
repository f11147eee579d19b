// The hero's share of one age-up: its own ageing, what its family lives through, litters and diseases.
#include <algorithm>

#include "core/GameManager.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "data/DogsAndCats.h"
#include "data/Health.h"
#include "data/SmallPets.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/household/Household.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/HabitatSteps.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimDisease.h"
#include "world/people/SimPerson.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

namespace {

using GameReference::GetRandomNumber;
using HabitatSteps::Queue;

// How content a hero near its end is moves the end: by so many age-ups. `contentment` is the mean of its
// health and happiness.
int ShiftOfDeath(float contentment) {
    if (contentment < 10) return -2;
    if (contentment < 20) return -1 - GetRandomNumber(0, 2);
    if (contentment < 30) return -1;
    if (contentment < 40) return -GetRandomNumber(0, 2);
    if (contentment < 60) return 0;
    if (contentment < 70) return GetRandomNumber(0, 2);
    if (contentment < 80) return 1;
    if (contentment < 90) return 1 + GetRandomNumber(0, 2);
    return 2;
}

}  // namespace

void SimSuperPetHero::IncrementAge() {
    Life& life = *GameManager::Inst().Life;
    SimHabitat& habitat = *life.Habitat;

    SimSuperPet::IncrementAge();
    CountRank();
    ReevaluateAgeOfDeath();
    life.CumulativeValue += PetValue();
    life.CumulativeAttLove += habitat.GetLoveAttribute();
    life.CumulativeAttHappiness += Att_happiness;

    if (habitat.HabitatType == HABITAT::HOUSEHOLD) QueueHouseholdEvents();

    const auto& queue = GameManager::Inst().Chain.IncrementAgeScenarioQueueArray;
    const size_t before = queue.size();
    SufferAndRecover();
    GiveBirth();  // behind a cure, since a newborn may die
    // Where a litter is born, or a cure is told, nothing new is caught.
    if (queue.size() == before) MaybeFallIll();
    if (queue.size() == before) MaybeNoticeSymptom();
    habitat.SetHeroKnowsAllAnimals();  // where it last saw them

    DieInWarIfApplicable(habitat.HabitatType, life.Death);
}

// Being first or last means something among at least three others.
void SimSuperPetHero::CountRank() {
    Life& life = *GameManager::Inst().Life;
    if (life.Habitat->GetAllAliveSuperPets().size() < 3) return;
    const std::vector<AnyAnimal> ranking = life.Habitat->GetDominanceHierarchyArray();
    if (ranking.empty()) return;
    if (ranking.front().SuperPet == this)
        life.NumAgeUpsAsAlpha++;
    else if (ranking.back().SuperPet == this)
        life.NumAgeUpsAsOmega++;
}

// Near its end each age-up counts. Whoever stays content puts the end off for as long as that goes: until it is thirty
// years old, which the ribbon for such an age needs. From then on the end is fixed.
void SimSuperPetHero::ReevaluateAgeOfDeath() {
    constexpr int NEAR = 10, THIRTY_YEARS = 120;
    int& ageAtDeath = GameManager::Inst().Life->Death.AgeAtDeath;
    if (ageAtDeath - Age > NEAR || Age >= THIRTY_YEARS) return;
    const int shift = ShiftOfDeath((Att_health + Att_happiness) * 0.5f);
    ageAtDeath += shift;
    if (shift > 0) ageAtDeath = std::max(ageAtDeath, Age + 1);
}

// ---- Litters

// At most one litter is born in an age-up: the hero's own, or one that it fathered. Other pregnancies end.
void SimSuperPetHero::GiveBirth() {
    Life& life = *GameManager::Inst().Life;
    const std::vector<SimSuperPet*> company = life.Habitat->GetAllAliveSuperPets();
    const auto offspring = std::count_if(company.begin(), company.end(), [](const SimSuperPet* animal) {
        return animal->GetRelationshipType() == SUPER_PET_RELATIONSHIP_TYPE::OFFSPRING;
    });
    const auto isRoomForMore = [&] { return offspring < 3 || Att_fertility > GetRandomNumber(0, 400); };

    if (!ActiveSuperPetSpermArray.empty() && isRoomForMore()) {
        Queue(ScenarioRegistry::Make("ScenarioBirthLitter", this));
    } else {
        std::vector<SimSuperPet*> mothers;
        for (SimSuperPet* animal : company) {
            const auto& fathers = animal->ActiveSuperPetSpermArray;
            if (std::find(fathers.begin(), fathers.end(), this) != fathers.end()) mothers.push_back(animal);
        }
        if (!mothers.empty() && isRoomForMore()) {
            Queue(ScenarioRegistry::Make("ScenarioBirthLitter", GameReference::PickRandom(mothers)));
        }
    }
    ActiveSuperPetSpermArray.clear();
    for (SimSuperPet* animal : life.GetAllSuperPetsArray()) animal->ActiveSuperPetSpermArray.clear();
}

// ---- The family

namespace {

struct FamilyEvent {
    DESTINY_YEAR_TYPE Type;
    const char* Card;
};
constexpr FamilyEvent FAMILY_EVENTS[] = {
    {DESTINY_YEAR_TYPE::WEDDING, "ScenarioScriptEventOwnerMarries"},
    {DESTINY_YEAR_TYPE::DIVORCE, "ScenarioScriptEventOwnerDivorces"},
    {DESTINY_YEAR_TYPE::COMES_OUT, "ScenarioScriptEventOwnerComesOut"},
};

bool Happens(const SimPerson& person, DESTINY_YEAR_TYPE type) {
    return person.Script && person.Script->IsEventTypeHappeningThisYear(type);
}

bool IsSpacedOut(const DataDiseaseType& type) {
    return (!type.IsDepression() && !type.IsAnxiety()) || GameManager::Inst().Life->ClaimDepressionAnxietyScenario();
}

bool IsCommonComplaint(const DataDiseaseType& type) {
    return type.IsDepression() || type.IsAnxiety() || type.IsHighBloodPressure();
}

void LogPetDisease(const SimPet& pet, const SimPetDisease& disease, const char* mild, const char* serious) {
    GameManager::Inst().Life->LifeLog.Log(
        GameReference::CapitalizeFirstLetterOfSentenceString(pet.RelationshipStatusStringAndIsPossessive(false)) + " " +
        (disease.DiseaseType()->HealthImpactScore < 4 ? mild : serious) + " " + disease.Description() + ".");
}

}  // namespace

// Shows what this quarter has brought to the family and its animals. It has happened to them already.
void SimSuperPetHero::QueueHouseholdEvents() {
    const SimHabitat& habitat = *GameManager::Inst().Life->Habitat;
    const auto isOnQuarter = [this](const auto* one) { return one->Alive && one->BirthAgeUp == Age % 4; };

    std::vector<SimPerson*> birthday;
    for (SimPerson* person : habitat.GetAllAliveHumans()) {
        const bool known = std::find(birthday.begin(), birthday.end(), person) != birthday.end();
        if (isOnQuarter(person) && !known) birthday.push_back(person);
    }
    for (const FamilyEvent& event : FAMILY_EVENTS) {
        for (SimPerson* person : birthday) {
            if (Happens(*person, event.Type)) Queue(ScenarioRegistry::Make(event.Card, person));
        }
    }
    for (SimPerson* person : birthday) {
        if (Happens(*person, DESTINY_YEAR_TYPE::GENDER_IDENTITY_TRANS) ||
            Happens(*person, DESTINY_YEAR_TYPE::GENDER_IDENTITY_OTHER)) {
            Queue(ScenarioRegistry::Make("ScenarioScriptEventOwnerGenderIdentity", person));
        }
    }
    for (SimPerson* person : birthday) {
        // The child came in this very step, when the hero was an age-up younger.
        if (Happens(*person, DESTINY_YEAR_TYPE::BABY) && !person->ChildArray.empty() &&
            person->HeroAgeAtLastChild == Age - 1) {
            Queue(ScenarioRegistry::Make("ScenarioScriptEventOwnerHasChild", person));
        }
    }
    std::vector<SimPerson*> leaving;
    for (const SimPerson* person : habitat.HumanArray) {
        for (SimPerson* child : person->ChildArray) {
            const bool known = std::find(leaving.begin(), leaving.end(), child) != leaving.end();
            if (!isOnQuarter(child) || known || !Happens(*child, DESTINY_YEAR_TYPE::MOVE_OUT)) continue;
            leaving.push_back(child);
            Queue(ScenarioRegistry::Make("ScenarioScriptEventOwnerChildMovesOut", child));
        }
    }
    QueueHouseholdDiseases(birthday);
}

// Cures come before new illnesses. An animal's has a card only when it is grave; a person's also when it is funny or one
// of the common complaints.
void SimSuperPetHero::QueueHouseholdDiseases(const std::vector<SimPerson*>& birthday) {
    using enum SUPER_PET_DESTINY_YEAR_TYPE;
    const SimHabitat& habitat = *GameManager::Inst().Life->Habitat;
    const auto isOnQuarter = [this](const SimPet* pet) { return pet->Alive && pet->BirthAgeUp == Age % 4; };

    for (SimPerson* person : birthday) {
        SimDisease* cured =
            Happens(*person, DESTINY_YEAR_TYPE::DISEASE_CURE) ? person->Script->LastCuredDisease : nullptr;
        const DataDiseaseType* type = cured && cured->HeroKnows ? cured->DiseaseType() : nullptr;
        if (type && (type->SeriousnessScore == 5 || IsCommonComplaint(*type)) && IsSpacedOut(*type)) {
            Queue(HumanDiseaseCure(*person, *cured));
        }
    }
    for (SimPerson* person : birthday) {
        if (!Happens(*person, DESTINY_YEAR_TYPE::DISEASE_CONTRACT) || person->Script->DiseaseArray.empty()) continue;
        SimDisease* caught = person->Script->DiseaseArray.back();
        const DataDiseaseType* type = caught->DiseaseType();
        if (type && (type->SeriousnessScore > 3 || type->IsFunny || IsCommonComplaint(*type)) && IsSpacedOut(*type)) {
            Queue(HumanDiseaseContract(*person, *caught));
        }
    }

    for (SimSuperPet* animal : habitat.SuperPetArray) {
        SimSuperPetDisease* cured = animal->Alive && animal->Script ? animal->Script->LastCuredDisease : nullptr;
        if (cured && cured->HeroKnows && animal->Script->IsEventTypeHappeningThisAgeUp(DISEASE_CURE) &&
            cured->DiseaseType() && cured->DiseaseType()->HealthImpactScore == 5) {
            Queue(SuperPetDiseaseCure(*animal, *cured));
        }
    }
    for (SimPet* pet : habitat.PetArray) {
        if (!isOnQuarter(pet)) continue;
        for (const SimPetDisease& disease : pet->DiseaseHistoryArray) {
            const DataPetDiseaseType* type = disease.DiseaseType();
            if (disease.PetAgeAtCure != pet->Age || !disease.HeroKnows || !type) continue;
            LogPetDisease(*pet, disease, "is no longer suffering from", "has been cured of");
            if (type->HealthImpactScore == 5) Queue(PetDiseaseCure(*pet, disease));
        }
    }

    for (SimSuperPet* animal : habitat.SuperPetArray) {
        if (!animal->Alive || !animal->Script || animal->Script->DiseaseArray.empty()) continue;
        SimSuperPetDisease* caught = animal->Script->DiseaseArray.back();
        if (animal->Script->IsEventTypeHappeningThisAgeUp(DISEASE_CONTRACT) && caught->DiseaseType() &&
            caught->DiseaseType()->HealthImpactScore >= 4) {
            Queue(SuperPetDiseaseContract(*animal, *caught));
        }
    }
    for (SimPet* pet : habitat.PetArray) {
        if (!isOnQuarter(pet)) continue;
        for (SimPetDisease& disease : pet->DiseaseArray) {
            const DataPetDiseaseType* type = disease.DiseaseType();
            if (disease.YearsSuffered != 0 || !type) continue;
            disease.HeroKnows = true;
            LogPetDisease(*pet, disease, "is suffering from", "has been diagnosed with");
            if (type->HealthImpactScore == 5) Queue(PetDiseaseContract(*pet, disease));
        }
    }
}

}  // namespace Tavrine
