// How a person falls ill, gets well or doesn't.
#include "content/Health.h"
#include "core/Random.h"
#include "core/saving/Pool.h"
#include "world/people/SimDisease.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

using GameReference::GetRandomNumber;
using enum DESTINY_YEAR_TYPE;

SimDisease* SimThirdPersonScript::GetDiseaseNamed(std::string_view name) const {
    const auto found = std::ranges::find(DiseaseArray, name, &SimDisease::DiseaseTypeName);
    return found == DiseaseArray.end() ? nullptr : *found;
}

bool SimThirdPersonScript::IsCurrentlySufferingFromDiseaseType(const DataDiseaseType& type) const {
    return GetDiseaseNamed(type.Name) != nullptr;
}

// The illness that the birthday decided on, or any that people of this age and body get.
bool SimThirdPersonScript::CheckForContractingDiseaseAtAge(int age) {
    const SimPerson& person = *TheDelegate;
    const DataDiseaseType* type = nullptr;
    if (age == AgeAtLastInsertContractDepression) {
        type = DataHub::GetDiseaseTypeForString("depression");
    } else if (age == AgeAtLastInsertContractAnxiety) {
        type = DataHub::GetDiseaseTypeForString("anxiety");
    } else if (age == AgeAtLastInsertContractHighBloodPressure) {
        type = DataHub::GetDiseaseTypeForString("high blood pressure");
    } else {
        for (int draw = 0; draw < 10; draw++) {
            const DataDiseaseType* candidate =
                DataHub::GetRandomThirdPersonDiseaseForAgeAndGender(Arg::Age{age}, person.Gender);
            if (!candidate || IsCurrentlySufferingFromDiseaseType(*candidate)) continue;
            const GENDER lived = person.EffectiveGender();
            if (lived != person.Gender && candidate->Gender != GENDER::BOTH && candidate->Gender != lived) continue;
            type = candidate;
        }
    }
    if (type) ContractDiseaseTypeAtAge(*type, age);
    return type != nullptr;
}

namespace {

// In how many years, from 2 on, something with so many chances in 20 a year comes about; 0: not within 19
// draws.
int YearsUntil(int chancesIn20) {
    for (int years = 2; years < 21; years++) {
        if (GetRandomNumber(0, 20) < chancesIn20) return years;
    }
    return 0;
}

}  // namespace

void SimThirdPersonScript::ContractDiseaseTypeAtAge(const DataDiseaseType& type, int age) {
    SimPerson& person = *TheDelegate;
    SimDisease* disease = Home->Make<SimDisease>();
    disease->DiseaseTypeName = type.Name;
    if (type.ImpactsBodyPart) disease->BodyPart = DataHub::GetRandomDiseasedBodyPartForGender(person.Gender);
    disease->AgeAtContraction = age;
    DiseaseArray.push_back(disease);
    person.ThirdPersonContractDisease(*disease);

    int cureAge = 0;
    const int cureScore = type.ThirdPersonCureScore();
    if (cureScore >= 1) {
        const int years = type.SingleYearDisease ? 0 : YearsUntil(cureScore);
        cureAge = age + std::max(years, 1);
        InsertDestinyEvent(DISEASE_CURE, cureAge);
    }

    // It only kills who isn't cured before.
    if (!type.CanBeFatal) return;
    const int years = YearsUntil(type.HealthImpactScore);
    if (years == 0 || age + years >= cureAge) return;
    Death.AgeAtDeath = age + years;
    Death.UpdateWithFatalDisease(*disease);
}

// The illness that the birthday decided on, or the one that heals most easily of those from earlier years.
bool SimThirdPersonScript::CheckToCureDisease() {
    const int age = TheDelegate->Age;
    SimDisease* disease = nullptr;
    if (age == AgeAtLastInsertCureDepression)
        disease = GetDiseaseNamed("depression");
    else if (age == AgeAtLastInsertCureAnxiety)
        disease = GetDiseaseNamed("anxiety");
    else if (age == AgeAtLastInsertCureHighBloodPressure)
        disease = GetDiseaseNamed("high blood pressure");
    else {
        int best = 0;
        for (SimDisease* candidate : DiseaseArray) {
            const DataDiseaseType* type = candidate->DiseaseType();
            const int score = type ? type->ThirdPersonCureScore() : 0;
            if (score <= best || candidate->AgeAtContraction == age) continue;
            best = score;
            disease = candidate;
        }
    }
    if (disease) CureDisease(*disease);
    return disease != nullptr;
}

void SimThirdPersonScript::CureDisease(SimDisease& disease) {
    if (std::ranges::count(DiseaseArray, &disease) == 0) return;
    SimPerson& person = *TheDelegate;
    if (Death.DeathType == DEATH_TYPE::DISEASE && Death.FatalDisease &&
        Death.FatalDisease->DiseaseTypeName == disease.DiseaseTypeName)
        SetupDeathForPersonOfGenderInCountryWithMinimumAge(person.Gender, *person.PlaceOfResidence->Country(),
                                                           person.Age);
    LastCuredDisease = &disease;
    std::erase(DiseaseArray, &disease);
    person.ThirdPersonCureDisease(disease);
}

// ---- Nothing in the game asks for this today

void SimThirdPersonScript::CheckToInsertDiseaseForChildAfterOptingOutOfVaccination() {
    const int now = TheDelegate->Age;
    const bool alreadyPlanned = std::ranges::any_of(DestinyEventArray, [&](const SimDestinyEvent& event) {
        return (event.Type == DISEASE_CONTRACT || event.Type == DISEASE_CURE) && event.Age > now &&
               event.Age <= now + 7;
    });
    if (alreadyPlanned) return;
    const int wished = now + 1 + GetRandomNumber(0, 5);
    const int available = GetAvailableAgeNearAge(wished);
    InsertDestinyEvent(DISEASE_CONTRACT, available > now ? available : wished);
}

}  // namespace Tavrine
