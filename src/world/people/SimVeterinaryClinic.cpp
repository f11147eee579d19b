#include "world/people/SimVeterinaryClinic.h"

#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "data/DogsAndCats.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimCompany.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

static const SavedClass<SimVeterinaryClinic> saved;

void SimVeterinaryClinic::Fields(FieldVisitor& visit) {
    visit("Place", Place);
    visit("Company", Company);
    visit("Vet", Vet);
    visit("NearbyStreetHabitatName", NearbyStreetHabitatName);
    visit("Att_cost", Att_cost);
    visit("NumTimesHeroActedCrazy", NumTimesHeroActedCrazy);
    visit("AgeAtLastEuthanizeRecommendation", AgeAtLastEuthanizeRecommendation);
    visit("AgeAtLastEuthanizeForOldAgeRecommendation", AgeAtLastEuthanizeForOldAgeRecommendation);
    visit("AgeAtLastVetVisit", AgeAtLastVetVisit);
    visit("AgeAtLastKickedOut", AgeAtLastKickedOut);
}

void SimVeterinaryClinic::Create(SimPlace& place) {
    Place = &place;
    Company = place.GetCompanyArrayForCompanyType(COMPANY_TYPE::VETERINARY_CLINIC).front();
    Vet = PersonAndPetGenerator::GenerateVeterinarianAtCompanyAndPlace(*Home, Company, place);
    Att_cost = 40.0f + GetRandomNumber(0, 20);
}

void SimVeterinaryClinic::IncrementAge() {
    if (Vet->Alive && Vet->Script->OccupationType != OCCUPATION_TYPE::RETIREE) return;
    Vet = PersonAndPetGenerator::GenerateVeterinarianAtCompanyAndPlace(*Home, Company, *Place);
    NumTimesHeroActedCrazy = 0;
    AgeAtLastEuthanizeRecommendation = 0;
    AgeAtLastKickedOut = 0;
}

float SimVeterinaryClinic::CostForTreatingDisease(const SimSuperPetDisease& disease) const {
    const DataSuperPetDiseaseType* type = disease.DiseaseType();
    if (!type) return 50;
    return std::max(Att_cost * 0.25f * (9 * type->CostScore * type->HealthImpactScore) * 0.5f, 50.0f);
}

// Good animals get well more easily; who has had enough treatments gets well anyway.
bool SimVeterinaryClinic::CuresDisease(const SimSuperPetDisease& disease) const {
    constexpr struct {
        int Difficulty, EnoughTreatments;
    } BY_EFFECTIVENESS[] = {{}, {500, 4}, {200, 3}, {100, 2}, {50, 1}};
    const DataSuperPetDiseaseType* type = disease.DiseaseType();
    const int effectiveness = type ? type->TreatmentEffectivenessScore : 0;
    if (effectiveness < 1 || effectiveness > 5) return false;
    if (effectiveness == 5) return true;
    const auto& odds = BY_EFFECTIVENESS[effectiveness];
    const float karma = std::max(GameManager::Hero()->Att_karma, 30.0f);
    return karma > GetRandomNumber(0, odds.Difficulty) || disease.NumTreatments > odds.EnoughTreatments;
}

bool SimVeterinaryClinic::WillRecommendEuthanasia() {
    const SimSuperPetHero& hero = *GameManager::Hero();
    if (!hero.IsGrownUp()) return false;
    if (AgeAtLastEuthanizeRecommendation != 0) return true;

    // To a vet without any kindness all that can be treated is a reason.
    const auto& diseases = GameManager::Inst().Life->DiseaseArray;
    const auto isTreatable = [](const SimSuperPetDisease* disease) {
        return disease->DiseaseType() && disease->DiseaseType()->CanBeTreatedByVet();
    };
    if (Vet->Att_kindness == 0 && std::ranges::any_of(diseases, isTreatable)) return true;

    const bool gravelyIll = std::ranges::any_of(diseases, &SimSuperPetDisease::IsGrave);
    const float lived = 100.0f * hero.Age / hero.GetPossibleNaturalDeathAge();
    const float patience = Vet->Att_kindness - 5 * NumTimesHeroActedCrazy;
    bool hopeless = false;
    if (gravelyIll && lived > 60 - 10 * NumTimesHeroActedCrazy) {
        const float reasons = (lived + lived + (100 - patience)) / 3;
        hopeless = (lived > 100 && patience < 50) || (reasons > 70 && reasons > 70 + GetRandomNumber(0, 30));
    }
    const bool old = WillRecommendEuthanasiaForOldAge();
    return hopeless || old;
}

bool SimVeterinaryClinic::WillRecommendEuthanasiaForOldAge() {
    if (AgeAtLastEuthanizeForOldAgeRecommendation != 0) return true;
    const SimSuperPetHero& hero = *GameManager::Hero();
    const float lived = 100.0f * hero.Age / hero.GetPossibleNaturalDeathAge();
    if (lived < 90 || hero.Att_health >= 30 || hero.Att_wiliness >= GetRandomNumber(0, 150)) return false;
    AgeAtLastEuthanizeForOldAgeRecommendation = hero.Age;
    return true;
}

}  // namespace Tavrine
