// What the hero catches, how it notices, and how it gets well again.
#include <algorithm>

#include "content/DogsAndCats.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "meta/GameVars.h"
#include "scenarios/hazards/Hazards.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/HabitatSteps.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {

using GameReference::GetRandomNumber;
using HabitatSteps::Queue;

// Only builds and files the disease: it asks for no card and doesn't look whether the hero has it
// already, so callers check that first. A null type gives null back, which lets MaybeFallIll pass
// on a name lookup that found nothing.
SimSuperPetDisease* SimSuperPetHero::ContractDiseaseTypeAndShouldBeDiagnosedImmediately(
    const DataSuperPetDiseaseType* type, bool diagnosed) {
    if (!type) return nullptr;
    SimSuperPetDisease* disease = Home->Make<SimSuperPetDisease>();
    disease->SetDiseaseType(type);
    if (type->ImpactsBodyPart) {
        disease->BodyPart =
            DataHub::GetRandomDiseasedSuperPetBodyPartForSuperPetTypeAndGender(PetType()->SuperPetType, Gender);
    }
    disease->IsUndiagnosed = !diagnosed;
    disease->AgeAtContraction = Age;
    GameManager::Inst().Life->DiseaseArray.push_back(disease);
    return disease;
}

// Compares the address of the type over the active diseases; what lies in the past doesn't count.
// Null is never suffered from.
bool SimSuperPetHero::CurrentlySufferingFromDiseaseType(const DataSuperPetDiseaseType* type) const {
    return type && std::ranges::count(GameManager::Inst().Life->DiseaseArray, type, &SimSuperPetDisease::DiseaseType);
}

// Only the pointer moves, and only if the disease was still active, so a second call adds no
// second entry. Appending keeps the history in order of cure, which the search for the last bout
// needs.
void SimSuperPetHero::CureDisease(SimSuperPetDisease& disease) {
    Life& life = *GameManager::Inst().Life;
    if (std::erase(life.DiseaseArray, &disease) > 0) life.Past.DiseaseHistoryArray.push_back(&disease);
}

void SimSuperPetHero::RestoreAttributesAfterCureFromDisease(const SimSuperPetDisease& disease) {
    SuperPetCureDisease(disease);
}

// One age-up of being ill.
void SimSuperPetHero::SufferAndRecover() {
    Life& life = *GameManager::Inst().Life;
    if (life.DiseaseArray.empty()) return;

    // Remembered here and cured after the loop, since a cure erases from the list that is being
    // walked.
    SimSuperPetDisease* depression = nullptr;
    SimSuperPetDisease* anxiety = nullptr;
    for (SimSuperPetDisease* disease : life.DiseaseArray) {
        SufferFrom(*disease);
        const DataSuperPetDiseaseType* type = disease->DiseaseType();
        if (!type) continue;
        if (type->IsDepression()) depression = disease;
        if (type->IsAnxiety()) anxiety = disease;
        // Death needs all of it at once: six age-ups of suffering, health below 1 and a lost draw.
        // Wiliness 60 loses about half of the draws up to 120. Should two diseases pass, the later
        // in the list becomes the cause.
        if (type->HealthImpactScore >= 1 && type->CanBeFatal && disease->AgeUpsSuffered >= 6 && Att_health < 1 &&
            Att_wiliness < GetRandomNumber(0, 120)) {
            life.Death.AgeAtDeath = Age;
            life.Death.UpdateWithFatalDisease(*disease);
        }
    }

    // A cure without a card gives the attributes back at once. The log tells of it if the hero knew that it was ill.
    const auto cure = [&](SimSuperPetDisease& disease, bool silently) {
        // With a card the lost attributes stay away for now, as the early return skips the
        // restoring.
        CureDisease(disease);
        if (!silently) return Queue(DiseaseCure(disease));
        RestoreAttributesAfterCureFromDisease(disease);
        if (!disease.IsUndiagnosed) life.LifeLog.Log("I am no longer suffering from " + disease.Description() + ".");
    };
    bool cured = false;
    if (life.HasDeath) depression = anxiety = nullptr;  // nobody cheers up beside a grave
    // Both moods can lift in one age-up, as at happiness 35. A silent cure here gives attributes
    // back before anxiety is looked at.
    if (depression && Att_happiness >= 20) {
        cure(*depression, depression->IsUndiagnosed);
        cured = true;
    }
    if (anxiety && Att_happiness >= 30) {
        cure(*anxiety, anxiety->IsUndiagnosed);
        cured = true;
    }
    if (cured) return;
    // The list can't be empty here: it wasn't at the start, and a mood cure has returned already.
    // A single disease gets the chance in each age-up, whatever their number; a score of 3 heals
    // it about one time in five.
    SimSuperPetDisease* lucky = GameReference::PickRandom(life.DiseaseArray);
    const DataSuperPetDiseaseType* type = lucky->DiseaseType();
    if (type && type->CuresOrganicallyScore >= 1 && GetRandomNumber(0, 15) < type->CuresOrganicallyScore) {
        // Mild diseases, below 3, and those the hero never knew of pass without a card.
        cure(*lucky, type->HealthImpactScore < 3 || lucky->IsUndiagnosed);
    }
}

// Brings at most one illness: a low mood goes first and returns, and only otherwise is an organic
// disease drawn. Happiness 7 brings anxiety and 3 brings depression, unless the hero has it
// already; depression also waits six age-ups from when it last began.
void SimSuperPetHero::MaybeFallIll() {
    const SUPER_PET_TYPE species = PetType()->SuperPetType;
    const auto queueCard = [](SimSuperPetDisease* disease) {
        if (disease) Queue(DiseaseContract(*disease));
    };
    const auto named = [species](const char* name) {
        return DataHub::GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName(species, name);
    };
    if (Att_happiness > 5 && Att_happiness <= 8 && !CurrentlySufferingFromDiseaseType(named("anxiety"))) {
        queueCard(ContractDiseaseTypeAndShouldBeDiagnosedImmediately(named("anxiety"), true));
        return;
    }
    if (Att_happiness <= 5 && !HappenedWithin(6, HeroAgeAtLastDepressionContract) &&
        !CurrentlySufferingFromDiseaseType(named("depression"))) {
        HeroAgeAtLastDepressionContract = Age;
        queueCard(ContractDiseaseTypeAndShouldBeDiagnosedImmediately(named("depression"), true));
        return;
    }

    // Four age-ups make a year, so age 30 asks for the diseases of a seven-year-old.
    const DataSuperPetDiseaseType* type = DataHub::GetRandomOrganicDiseaseForSuperPetType(species, Arg::Age{Age / 4});
    if (!type || !Catches(*type)) return;
    SimSuperPetDisease* disease = ContractDiseaseTypeAndShouldBeDiagnosedImmediately(type, false);
    Life& life = *GameManager::Inst().Life;
    const bool mayBeTold = life.AgeUpsSinceScenario("ScenarioDiseaseContract") >= 4;
    // The disease is caught either way; this decides only whether a card tells of it now.
    // Otherwise it stays hidden until MaybeNoticeSymptom picks it in a later age-up.
    if (mayBeTold && GetRandomNumber(0, 3) <= 1)
        queueCard(disease);
    else
        life.AgeAtLastSymptomlessDiseaseContraction = Age;
}

// The old, the sick and the strays catch more; a first hero isn't killed young.
bool SimSuperPetHero::Catches(const DataSuperPetDiseaseType& type) const {
    const Life& life = *GameManager::Inst().Life;
    // Three past bouts rule a disease out for good, and a cured one stays away for five age-ups.
    // One never had reports the largest int and so passes.
    if (CurrentlySufferingFromDiseaseType(&type) || life.Past.NumTimesSufferedFromDiseaseType(&type) > 2 ||
        life.Past.AgeUpsSinceLastSufferedFromDiseaseType(&type) < 5) {
        return false;
    }
    const double lifespan = GetPossibleNaturalDeathAge();
    const int youth = Age < 0.7 * lifespan ? 20 : Age < 0.75 * lifespan ? 15 : 10;
    // A health problem score of 2 gives 15, and youth adds 20 to make 35. The sum widens the draws
    // below, so more of it means fewer diseases.
    const int resistance = 5 * (5 - PetType()->HealthProblemScore) + youth;
    const float exposure = life.Habitat->HabitatType == HABITAT::STREET ? 1.5f : 1;

    bool caught = false;
    // With resistance 35 and health 80, score 1 draws up to 435 at home and 301 on the street, and
    // only a 0 catches. From score 4 on health no longer helps. A score outside 1 to 5 is never
    // caught.
    switch (type.ContractsOrganicallyScore) {
        case 1: {
            const float odds = std::max(10.0f, resistance + (5 / exposure) * Att_health);
            caught = GetRandomNumber(0, static_cast<int>(odds)) == 0;
            break;
        }
        case 2:
        case 3:
            caught = exposure * type.ContractsOrganicallyScore >
                     GetRandomNumber(0, resistance + static_cast<int>(Att_health));
            break;
        case 4:
            caught = exposure * 5 > GetRandomNumber(0, resistance + 40);
            break;
        case 5:
            caught = exposure * 5 > GetRandomNumber(0, resistance + 25);
            break;
    }
    // Before 60 percent of the lifespan, age 36 of 60, a fatal disease must also get past the
    // number of completed lives and a draw against wiliness.
    if (!caught || !type.CanBeFatal || Age >= 0.6 * lifespan) return caught;
    return GameManager::Vars().LivesCompleted > 1 && Att_wiliness <= GetRandomNumber(0, 100);
}

// An illness that nobody knows of may show itself: the worst one, and soonest right after it was caught.
void SimSuperPetHero::MaybeNoticeSymptom() {
    constexpr int PERCENT[] = {0, 10, 20, 30, 50, 60};  // by how bad it is
    const auto badness = [](const SimSuperPetDisease* disease) {
        const DataSuperPetDiseaseType* type = disease->DiseaseType();
        return type ? std::clamp(type->HealthImpactScore, 0, 5) : 0;
    };
    SimSuperPetDisease* worst = nullptr;
    for (SimSuperPetDisease* disease : GameManager::Inst().Life->DiseaseArray) {
        if (!disease->IsUndiagnosed || disease->AgeAtContraction == Age || !disease->DoMoreUnsufferedSymptomsExist()) {
            continue;
        }
        // Among equally bad ones the first in the list stays, which is the one caught earliest.
        if (!worst || badness(disease) > badness(worst)) worst = disease;
    }
    if (!worst) return;
    int odds = PERCENT[badness(worst)];
    // Halfway to certain: 20 becomes 60, and even 0 becomes 50.
    if (Age - worst->AgeAtContraction == 1) odds = (odds + 100) / 2;
    if (GetRandomNumber(0, 100) >= odds) return;
    Queue(DiseaseContract(*worst));
}

}  // namespace Tavrine
