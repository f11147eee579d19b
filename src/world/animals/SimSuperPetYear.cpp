// What one age-up does to a dog or cat, how it dies and what it is worth.
#include <algorithm>

#include "content/DogsAndCats.h"
#include "core/GameManager.h"
#include "core/Impacts.h"
#include "core/Random.h"
#include "data/DataCountry.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

namespace {

using GameReference::GetRandomNumber;

// She comes into heat again when more than this many age-ups have passed.
int HeatIntervalAtAge(int age) {
    // The caller asks for strictly more than this, so 4 means at least five age-ups: a female of
    // age 20 that was last in heat at hero age 40 can be so again from 45.
    return age < 30 ? 4 : age < 40 ? 6 : age < 60 ? 8 : 10;
}

template <class T>
bool Contains(const std::vector<T*>& list, const T* entry) {
    return std::find(list.begin(), list.end(), entry) != list.end();
}

}  // namespace

// The order matters. The age rises first because everything after it judges the new age.
// Attributes change before depression is planned, since that depends on happiness. Depression and
// war deaths enter the script before its log line is asked for, because that call is what lets the
// events of this age happen.
void SimSuperPet::IncrementAge() {
    Life& life = *GameManager::Inst().Life;
    Age++;
    const int heroAge = life.Hero->Age;
    AgeUpsInCurrentHabitat++;
    // Takes back the passing moods of the last age-up before new ones are added. Mourn(), called
    // further down, starts again from zero.
    Att_happiness -= ShortTermHappinessPoints;
    ShortTermHappinessPoints = 0;
    ShortTermAttentionPoints = 0;
    AgeUpAttributeAdjustment();
    ComeIntoHeat(heroAge);
    // The hero has no script, so the planned part of life below is for the other animals only.
    if (!Script) return;

    // No new depression is planned in a life for which HasDeath is set.
    if (!life.HasDeath) PlanDepression(heroAge);

    DieInWarIfApplicable(Script->Habitat, Script->Death);
    if (Script->Habitat == HABITAT::PET_STORE) UpdatePetStoreValue();

    // Only animals that share the hero's household get a line in the log.
    if (life.Habitat->HabitatType == HABITAT::HOUSEHOLD && Contains(life.Habitat->SuperPetArray, this)) {
        life.LifeLog.Log(Script->LogStringAfterAgeIncrement());
    }
}

// In houses and streets the war finds animals half as often as persons: a year has four age-ups.
void SimSuperPet::DieInWarIfApplicable(HABITAT home, SimSuperPetDeath& death) const {
    const bool isExposed = home == HABITAT::HOUSEHOLD || home == HABITAT::STREET;
    if (!isExposed || PlaceOfResidence->Country()->WarZoneDanger < 1) return;
    // Whether there is danger depends on where the animal lives, but the odds come from the hero's
    // country. With yearly odds of 50 the draw runs from 0 to 400 and only 0 kills: 4 spreads the
    // risk over the age-ups of a year and 2 halves it.
    const int yearlyOdds = GameManager::Hero()->PlaceOfResidence->Country()->GetWarZoneAnnualDeathOdds();
    if (GetRandomNumber(0, 2 * 4 * yearlyOdds) != 0) return;
    // The planned death is moved to the present age. This method changes nothing but the plan; the
    // animal itself stays alive here.
    death.AgeAtDeath = Age;
    death.UpdateDeathType(SUPER_PET_DEATH_TYPE::WAR_ZONE);
}

void SimSuperPet::ComeIntoHeat(int heroAge) {
    // Heat lasts one age-up at most: it is cleared here and has to be won again below.
    InHeat = false;
    if (Gender != GENDER::FEMALE || !IsGrownUp() || Fixed) return;
    // A HeroAgeAtLastHeat of 0 means that she was never in heat. The gap is measured on the hero's
    // age, while its required length depends on her own.
    if (HeroAgeAtLastHeat != 0 && heroAge - HeroAgeAtLastHeat <= HeatIntervalAtAge(Age)) return;
    if (GetRandomNumber(0, 3) > 1) return;
    const float lived = static_cast<float>(Age) / GetPossibleNaturalDeathAge();
    // In the last quarter of the natural lifespan fertility counts for half and then less. With
    // fertility 80 the chance is 80 up to 0.75 of the lifespan, about 32 at 0.85, and nothing from
    // 1.25 on.
    const float chance = lived > 0.75f ? Att_fertility * (1.25f - lived) : Att_fertility;
    if (chance > GetRandomNumber(0, 100)) {
        InHeat = true;
        HeroAgeAtLastHeat = heroAge;
    }
}

// A sad animal falls into depression, a happier one gets over it. The script lets it happen.
void SimSuperPet::PlanDepression(int heroAge) {
    using enum SUPER_PET_DESTINY_YEAR_TYPE;
    const auto isDepressed = [this] {
        return Script->IsCurrentlySufferingFromDiseaseType(
            DataHub::GetSuperPetDiseaseTypeForSuperPetTypeAndDiseaseName(PetType()->SuperPetType, "depression"));
    };
    // Cure comes at a happiness of 20 or more and depression at 5 or less, so between them nothing
    // changes and an animal near one limit doesn't flip back and forth. Nothing is planned if a
    // contraction or cure is already due at this age, which also keeps the second half from
    // undoing the first.
    if (!Script->IsEventTypeHappeningThisAgeUp(DISEASE_CONTRACT) &&
        !Script->IsEventTypeHappeningThisAgeUp(DISEASE_CURE) && Att_happiness >= 20 && isDepressed()) {
        Script->AgeAtLastInsertCureDepression = Age;
        Script->InsertDestinyEventThisAgeUp(DISEASE_CURE);
    }

    if (Att_happiness > 5 || Script->IsEventTypeHappeningThisAgeUp(DISEASE_CONTRACT) ||
        Script->IsEventTypeHappeningThisAgeUp(DISEASE_CURE)) {
        return;
    }
    if (isDepressed()) return;
    // Under age 3 this always returns. The random part spreads the earliest onset over the ages
    // that follow, and from 6 on it no longer holds anything back.
    if (Age < 3 + GetRandomNumber(0, 3)) return;
    // At least eight age-ups of the hero lie between two depressions; -1 stands for none so far.
    if (HeroAgeAtLastDepressionContract != -1 && heroAge - HeroAgeAtLastDepressionContract < 8) return;
    HeroAgeAtLastDepressionContract = heroAge;
    Script->AgeAtLastInsertContractDepression = Age;
    Script->InsertDestinyEventThisAgeUp(DISEASE_CONTRACT);
}

void SimSuperPet::AgeUpAttributeAdjustment() {
    using namespace GameReference;
    const Life& life = *GameManager::Inst().Life;
    // With a lifespan of 60, health follows happiness until age 44. From 45 to 53 it falls by 1
    // or, with a chance that grows with wiliness, by a negative skew instead. From 54 on it always
    // falls by 1.
    const double lifespan = GetPossibleNaturalDeathAge();

    int health = -1;
    if (0.75 * lifespan > Age) {
        health = Att_happiness > 80   ? AttributeImpactSkewPositive()
                 : Att_happiness > 20 ? AttributeImpactSkewNeutral()
                                      : AttributeImpactSkewNegative();
    } else if (Age < 0.9 * lifespan && Att_wiliness > GetRandomNumber(0, 100)) {
        health = AttributeImpactSkewNegative();
    }
    ImpactHealth(health);
    if (this == life.Hero && life.Habitat->HabitatType == HABITAT::STREET) {
        ImpactHealth(-3);
        ImpactHappiness(-1);
    }
    ImpactIntelligence(AttributeImpactSkewNeutral());
    // Uses the health as just changed above. Looks also fade from 0.8 of the lifespan on, which is
    // age 48 for a lifespan of 60.
    const bool fading = Att_health < 30 || 0.8 * lifespan <= Age;
    ImpactAppearance(fading ? AttributeImpactSkewNegative() : AttributeImpactSkewNeutral());

    // Grief for an animal takes the place of the effect of the home. Grief for persons alone
    // doesn't, as Mourn() then returns false.
    if (!Mourn()) FeelAtHome();

    ImpactRespect(AttributeImpactSkewNeutral());
    CalibrateAttentionAttribute();
    // Comes last, so illness is taken off after the ordinary changes of the age-up.
    if (Script) {
        for (SimSuperPetDisease* disease : Script->DiseaseArray) SufferFrom(*disease);
    }
}

// Grief for those who died where the hero lives, until the next age-up. True when it was for an animal.
bool SimSuperPet::Mourn() {
    // Very crazy or very dull animals don't grieve, and neither does the hero, who has no script.
    // They go on to FeelAtHome().
    if (Att_craziness >= 50 || Att_intelligence <= 10 || !Script) return false;
    const SimHabitat& habitat = *GameManager::Inst().Life->Habitat;
    const bool inHousehold = Script->Habitat == HABITAT::HOUSEHOLD;
    bool forAnimal = false;
    if (inHousehold) {
        for (const SimPerson* person : habitat.HumanArray) {
            if (!person->Alive && person->YearsSinceDeath == 0) ShortTermImpactHappiness(-5);
        }
    }
    for (const SimSuperPet* animal : habitat.SuperPetArray) {
        // An animal is mourned while its count of age-ups since death is 0 to 2, and each one adds
        // up: two recent deaths cost 10 in a household and 4 elsewhere.
        if (animal->Alive || animal->AgeUpsSinceDeath > 2) continue;
        ShortTermImpactHappiness(inHousehold ? -5 : -2);
        forAnimal = true;
    }
    if (inHousehold) {
        for (const SimPet* pet : habitat.PetArray) {
            if (pet->Alive || pet->YearsSinceDeath != 0) continue;
            ShortTermImpactHappiness(-2);
            forAnimal = true;
        }
    }
    return forAnimal;
}

// A good place to live makes happier, a bad one doesn't.
void SimSuperPet::FeelAtHome() {
    const Life& life = *GameManager::Inst().Life;
    const HABITAT home = this == life.Hero ? life.Habitat->HabitatType : Script ? Script->Habitat : HABITAT::UNKNOWN;
    // Being at the top of the hero's habitat or in good health can make up for a poor home. When
    // good and bad both hold, as in a shelter with health 60, or when neither does, the score
    // stays 2.
    const bool good = home == HABITAT::HOUSEHOLD || Att_health > 50 ||
                      life.Habitat->GetTopAnimalInDominanceHierarchy() == AnyAnimal(this);
    const bool bad = home == HABITAT::SHELTER || Att_health < 20;
    const auto downhill = [this] {
        // A wily animal more often gets the negative skew instead of the flat loss of 1. From
        // wiliness 75 on it always does.
        return Att_wiliness < GetRandomNumber(0, 75) ? -1 : GameReference::AttributeImpactSkewNegative();
    };
    int score = 2;
    // The street is handled apart: good only prevents the loss and leaves the score at 2, never 3
    // or 4.
    if (home == HABITAT::STREET) {
        if (!good) score = downhill();
    } else if (good && !bad) {
        score = Att_wiliness > GetRandomNumber(0, 100) ? 4 : 3;
    } else if (!good && bad) {
        score = downhill();
    }
    ImpactHappiness(score);
}

void SimSuperPet::SufferFrom(SimSuperPetDisease& disease) {
    // Counted before the limits are tested, so the first age-up reads 1. A health score of 5 costs
    // 2 in each of the first three age-ups, 6 in all; happiness suffers only in the first two. The
    // count also goes on when the disease has no row.
    disease.AgeUpsSuffered++;
    const DataSuperPetDiseaseType* type = disease.DiseaseType();
    if (!type) return;
    if (type->HealthImpactScore >= 1 && disease.AgeUpsSuffered <= 3) {
        ImpactHealth(-std::min(type->HealthImpactScore, 2));
    }
    if (type->HappinessImpactScore >= 1 && disease.AgeUpsSuffered <= 2) {
        ImpactHappiness(-std::min(type->HappinessImpactScore, 2));
    }
}

void SimSuperPet::Die() {
    Alive = false;
    // The sentence is made from the habitat in which the animal died, so the script must still
    // hold that one.
    if (Script) Script->Death.SetDescriptiveSentenceForHabitatAndIsForHero(Script->Habitat, false, *this);
    const SimHabitat* habitat = GameManager::Inst().Life->Habitat;
    // An animal that didn't live with the hero dies unnoticed: nobody grieves, and
    // HeroKnowsAboutDeath is left as it was.
    if (!habitat || !Contains(habitat->SuperPetArray, this)) return;
    if (habitat->HabitatType == HABITAT::HOUSEHOLD) {
        for (SimPerson* person : habitat->HumanArray) person->ShortTermImpactHappiness(-5);
    }
    HeroKnowsAboutDeath = true;
}

// Other animals keep their diseases in their script, but the hero's are in the Life, so both lists
// are looked at. Diseases without a row are passed over.
bool SimSuperPet::IsRabid() const {
    const auto isRabies = [](const SimSuperPetDisease* disease) {
        return disease->DiseaseType() && disease->DiseaseType()->IsRabies();
    };
    const auto has = [&](const std::vector<SimSuperPetDisease*>& diseases) {
        return std::any_of(diseases.begin(), diseases.end(), isRabies);
    };
    if (Script && has(Script->DiseaseArray)) return true;
    return this == GameManager::Hero() && has(GameManager::Inst().Life->DiseaseArray);
}

void SimSuperPet::SuperPetContractDisease(const SimSuperPetDisease& disease) {
    const DataSuperPetDiseaseType* type = disease.DiseaseType();
    if (!type) return;
    // The whole score is taken at once on falling ill; SufferFrom() takes its smaller losses on
    // top of that.
    if (type->HealthImpactScore > 0) ImpactHealth(-type->HealthImpactScore);
    if (type->HappinessImpactScore > 0) ImpactHappiness(-type->HappinessImpactScore);
}

void SimSuperPet::SuperPetCureDisease(const SimSuperPetDisease& disease) {
    const DataSuperPetDiseaseType* type = disease.DiseaseType();
    if (!type) return;
    // Gives back what falling ill took at once, but not the losses of the age-ups since. Happiness
    // rises by at least 3, so even a disease with a happiness score of 0 ends with a gain.
    if (type->HealthImpactScore > 0) ImpactHealth(type->HealthImpactScore);
    ImpactHappiness(std::max(type->HappinessImpactScore, 3));
}

float SimSuperPet::PetValue() {
    // The lifespan is kept from the first call, with 0 meaning not yet set, so later changes to
    // the expected age of death don't shift the price.
    if (PetValueConstantNaturalDeathAge == 0) PetValueConstantNaturalDeathAge = GetPossibleNaturalDeathAge();
    const float condition = (Att_happiness + Att_health + Att_intelligence + Att_appearance) * 0.25f;
    const float lived = static_cast<float>(Age) / PetValueConstantNaturalDeathAge;
    // Condition moves the price between 0.75 and 1.25 of the base, and youth adds up to 0.3. With
    // a base of 100, a newborn with all four attributes at 100 comes to 1.3 * 100 * 1.25 = 162.5.
    float value = (1.3f - lived) * PetType()->GetBaseValueIfYoungAndHealthy() * ((50 + condition) + 100) * 0.5f / 100;

    if (this == GameManager::Hero()) {
        constexpr float FACTORS[] = {1, 0.9f, 0.85f, 0.8f, 0.7f, 0.5f};  // by how bad a known disease is
        for (const SimSuperPetDisease* disease : GameManager::Inst().Life->DiseaseArray) {
            const DataSuperPetDiseaseType* type = disease->DiseaseType();
            if (disease->IsUndiagnosed || !type) continue;
            // The factors multiply, so two known diseases of scores 1 and 5 leave 0.9 * 0.5 = 0.45
            // of the price. The range test also keeps the index inside the table.
            if (type->HealthImpactScore >= 1 && type->HealthImpactScore <= 5) value *= FACTORS[type->HealthImpactScore];
        }
    }
    return PlaceOfResidence->Country()->GetLocalCostForAmountWithMinimumCostAndRoundTo(value, 1, 1);
}

}  // namespace Tavrine
