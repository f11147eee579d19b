// What the years do to a person: drift, grief, illness, and at times the end.
#include "content/Work.h"
#include "core/GameManager.h"
#include "core/Impacts.h"
#include "core/Random.h"
#include "core/saving/Pool.h"
#include "data/DataCountry.h"
#include "data/Health.h"
#include "scenarios/household/Household.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPet.h"
#include "world/habitats/HabitatSteps.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimDisease.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonAssets.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/people/Surroundings.h"

namespace Tavrine {

using GameReference::GetRandomNumber;
using Surroundings::HeroAge;

// The staff around the hero, its vet and its mail carrier, if the log has called them so.
static bool IsAcquaintance(const SimPerson& person, const std::string& calledSo) {
    // Vets and mail carriers are matched by city, not by HumanArray. Any other type has to be
    // listed in the hero's habitat. Owners never pass, nor does anyone while the hero has no
    // habitat.
    const SimHabitat* home = Surroundings::HeroHabitat();
    if (!home || person.HumanType == HUMAN_TYPE::OWNER) return false;
    const bool servesCity = person.HumanType == HUMAN_TYPE::VET || person.HumanType == HUMAN_TYPE::MAIL_CARRIER;
    const bool isAround =
        servesCity ? person.PlaceOfResidence == home->Place : std::ranges::count(home->HumanArray, &person) > 0;
    // The log is searched for the name passed in, so the caller has to hand over the one used
    // before any change this year.
    return isAround && GameManager::Inst().Life->LifeLog.Mentions(calledSo);
}

// Attributes drift for everybody, but a person without a Script stops there, with no illness, war
// or log entry. Illness and war are decided before the script is asked for the text of the year.
void SimPerson::IncrementAge() {
    Age++;
    if (Age <= ADULT_AGE) Smell.clear();  // a child smells of something else every year
    // Last year's short-term points are taken back before this year's adjustment can apply its
    // own. A balance of -6 raises happiness by 6 here, so grief doesn't wear a person down for
    // good.
    Att_happiness -= ShortTermHappinessPoints;
    ShortTermHappinessPoints = 0;
    AnnualAttributeAdjustment();
    if (!Script) return;
    // Who moves out this year is still told of.
    const SimHabitat* household = Surroundings::HeroHousehold();
    const bool heroHearsOfIt = household && Surroundings::IsFamilyOf(*household, *this, false);
    if (!heroHearsOfIt || !GameManager::Inst().Life->HasDeath) DecideIllnessOfTheYear();
    DieInWarIfApplicable();
    // Honorific and pronoun are taken before and after the script's turn. If they differ, an
    // acquaintance outside the family gets a line in the log too, looked up under the old name
    // because the log can't know the new one yet.
    const auto isCalled = [this] { return std::pair(HonorificString(), PronounGender()); };
    const auto wasCalled = isCalled();
    const std::string year = Script->LogStringAfterAgeIncrement(!heroHearsOfIt);
    if (heroHearsOfIt || (isCalled() != wasCalled && IsAcquaintance(*this, wasCalled.first)))
        GameManager::Inst().Life->LifeLog.Log(year);
    if (!heroHearsOfIt) return;
    // Only illnesses contracted at exactly this age become known here. The |= keeps what the hero
    // already knew from earlier years.
    for (SimDisease* disease : Script->DiseaseArray) disease->HeroKnows |= disease->AgeAtContraction == Age;
}

static bool IsOldEnoughFor(const char* disease, int age) {
    // A disease missing from the table counts as one nobody is old enough for, so it is never
    // contracted.
    const DataDiseaseType* type = DataHub::GetDiseaseTypeForString(disease);
    return type && age >= type->MinAge;
}

// Mood and stress bring depression, anxiety and high blood pressure, and take them away again: one change a year.
void SimPerson::DecideIllnessOfTheYear() {
    SimThirdPersonScript& plan = *Script;
    // Asked again before each stage below, so that a cure or contraction just inserted, or one the
    // script had already planned, blocks the rest. This is what keeps it to one change a year.
    const auto isHealthUnchanged = [&] {
        return !plan.IsEventTypeHappeningThisYear(DESTINY_YEAR_TYPE::DISEASE_CONTRACT) &&
               !plan.IsEventTypeHappeningThisYear(DESTINY_YEAR_TYPE::DISEASE_CURE);
    };
    // The event carries only its type, not the disease. The field passed as markedAge is what
    // records which disease is meant, so each call needs the field that matches its condition.
    const auto decide = [&](DESTINY_YEAR_TYPE type, int& markedAge) {
        markedAge = Age;
        plan.InsertDestinyEventThisYear(type);
    };
    const SimDisease* depression = plan.GetDiseaseNamed("depression");
    const SimDisease* anxiety = plan.GetDiseaseNamed("anxiety");
    const SimDisease* highBloodPressure = plan.GetDiseaseNamed("high blood pressure");

    if (isHealthUnchanged()) {
        // Cures need a much better mood than the one that brings the illness: depression comes at
        // 5 and goes at 20, anxiety comes at 8 and goes at 30. The gap keeps people from flipping
        // back and forth. With both illnesses and a happiness of 35, depression goes first and
        // anxiety has to wait for another year.
        if (depression && Att_happiness >= 20)
            decide(DESTINY_YEAR_TYPE::DISEASE_CURE, plan.AgeAtLastInsertCureDepression);
        else if (anxiety && Att_happiness >= 30)
            decide(DESTINY_YEAR_TYPE::DISEASE_CURE, plan.AgeAtLastInsertCureAnxiety);
        else if (highBloodPressure && CurrentStress() < 70)
            decide(DESTINY_YEAR_TYPE::DISEASE_CURE, plan.AgeAtLastInsertCureHighBloodPressure);
    }
    // It would look as if coming out had made them ill.
    const bool comesOut = plan.IsEventTypeHappeningThisYear(DESTINY_YEAR_TYPE::COMES_OUT) ||
                          plan.IsEventTypeHappeningThisYear(DESTINY_YEAR_TYPE::GENDER_IDENTITY_TRANS) ||
                          plan.IsEventTypeHappeningThisYear(DESTINY_YEAR_TYPE::GENDER_IDENTITY_OTHER);
    if (isHealthUnchanged() && !comesOut) {
        // The age limit is the hero's, not this person's. A stress of 85 is enough when the draw
        // is below 15, and 70 or less never is. Somebody who already has depression, or is too
        // young for it, can still get anxiety at a happiness of 5 or less.
        if (!highBloodPressure && HeroAge() > 19 && CurrentStress() > 70 + GetRandomNumber(0, 30))
            decide(DESTINY_YEAR_TYPE::DISEASE_CONTRACT, plan.AgeAtLastInsertContractHighBloodPressure);
        else if (Att_happiness <= 5 && !depression && IsOldEnoughFor("depression", Age))
            decide(DESTINY_YEAR_TYPE::DISEASE_CONTRACT, plan.AgeAtLastInsertContractDepression);
        else if (Att_happiness <= 8 && !anxiety && IsOldEnoughFor("anxiety", Age))
            decide(DESTINY_YEAR_TYPE::DISEASE_CONTRACT, plan.AgeAtLastInsertContractAnxiety);
    }
    // The good die young.
    const bool mayBeFatal = highBloodPressure && isHealthUnchanged();
    // The pressure must have been there when the method began and must not be cured this year.
    // From five years of suffering on, the first draw always passes. The second favours high
    // karma: 80 dies on draws below 80, and 0 never does.
    if (mayBeFatal && GetRandomNumber(0, 5) <= highBloodPressure->YearsSuffered &&
        Att_karma > GetRandomNumber(0, 100)) {
        // Setting the age of death to the current age makes this the year of death.
        plan.Death.AgeAtDeath = Age;
        plan.Death.UpdateDeathType(GetRandomNumber(0, 3) < 2 ? DEATH_TYPE::HEART_ATTACK : DEATH_TYPE::STROKE);
    }
}

void SimPerson::DieInWarIfApplicable() {
    // Children are spared, and so is anyone living in a country without war danger. What counts is
    // where the person lives, not where the hero does.
    if (Age < ADULT_AGE || PlaceOfResidence->Country()->WarZoneDanger < 1) return;
    if (GetRandomNumber(0, Surroundings::HeroCountry()->GetWarZoneAnnualDeathOdds()) != 0) return;
    // This is the same Death record that DecideIllnessOfTheYear writes to. War comes after
    // illness, so its cause is the later one when both strike in one year.
    Script->Death.AgeAtDeath = Age;
    Script->Death.UpdateDeathType(DEATH_TYPE::WAR_ZONE);
}

void SimPerson::AnnualAttributeAdjustment() {
    using namespace GameReference;
    const float lifeExpectancy = PlaceOfResidence->Country()->GetLifeExpectancyForGender(Gender);

    // With a life expectancy of 80, health begins to decline at 60. Before that, happiness above
    // 80 skews it upwards and 20 or less downwards; afterwards even the happiest only get the
    // neutral skew.
    if (0.75f * lifeExpectancy > Age) {
        if (Att_happiness > 80)
            ImpactHealth(AttributeImpactSkewPositive());
        else
            ImpactHealth(Att_happiness > 20 ? AttributeImpactSkewNeutral() : AttributeImpactSkewNegative());
    } else {
        ImpactHealth(Att_happiness > 80 ? AttributeImpactSkewNeutral() : AttributeImpactSkewNegative());
    }

    // With the same expectancy of 80, wits are at risk from 72 on, and then only at a health of 70
    // or less.
    const bool keepsItsWits = 0.9f * lifeExpectancy > Age || Att_health > 70;
    ImpactIntelligence(keepsItsWits ? AttributeImpactSkewNeutral() : AttributeImpactSkewNegative());

    // Poor health, the years from 14 to 17 and later age all wear on looks. Health is tested
    // first, so a sick person of 25 loses them in spite of the good years from 18 to 29.
    const int looksFadeFrom = Gender == GENDER::MALE ? 50 : 40;
    if (Att_health < 30 || (Age >= 14 && Age <= 17) || Age >= looksFadeFrom)
        ImpactAppearance(AttributeImpactSkewNegative());
    else
        ImpactAppearance(Age >= 18 && Age <= 29 ? AttributeImpactSkewPositive() : AttributeImpactSkewNeutral());

    // This comes after intelligence and looks have moved because it reads both to find out who is
    // gifted. The illnesses below take their toll afterwards.
    QuarterlyHappinessAdjustment();

    if (Script) {
        for (SimDisease* disease : Script->DiseaseArray) {
            // The count goes up before it is tested and also runs for diseases the table doesn't
            // know. Health suffers while it is at most 3, the other attributes while it is at most
            // 2. Each loss is capped at 2, so a score of 5 costs 2 a year; after that the illness
            // stays but costs nothing more here.
            disease->YearsSuffered++;
            const DataDiseaseType* type = disease->DiseaseType();
            if (!type) continue;
            if (type->HealthImpactScore > 0 && disease->YearsSuffered <= 3)
                ImpactHealth(-std::min(type->HealthImpactScore, 2));
            if (disease->YearsSuffered > 2) continue;
            if (type->HappinessImpactScore > 0) ImpactHappiness(-std::min(type->HappinessImpactScore, 2));
            if (type->AppearanceImpactScore > 0) ImpactAppearance(-std::min(type->AppearanceImpactScore, 2));
            if (type->IntelligenceImpactScore > 0) ImpactIntelligence(-std::min(type->IntelligenceImpactScore, 2));
        }
    }

    // Who lives with the hero grows fond of it, kind people faster.
    const SimHabitat* household = Surroundings::HeroHousehold();
    if (!household || std::ranges::count(household->HumanArray, this) == 0 || WasRecentlyUpset()) return;
    // Kindness from 10 to 25 falls between the branches and leaves the relationship as it is.
    if (Att_kindness > 75)
        ImpactRelationshipStrength(3);
    else if (Att_kindness > 50)
        ImpactRelationshipStrength(2);
    else if (Att_kindness > 25)
        ImpactRelationshipStrength(1);
    else if (Att_kindness < 10)
        ImpactRelationshipStrength(-1);
}

namespace {

bool DiedRecently(const SimPerson* person) {
    // Accepts null, so that an empty Spouse can be passed straight in. The year of death and the
    // one after it count as recent.
    return person && !person->Alive && person->YearsSinceDeath < 2;
}

bool FamilyIsInMourning(const SimHabitat& household) {
    // One loss puts the whole household in mourning, even if it is one member's former spouse.
    // Children who had moved out don't count, unless they are listed as members themselves.
    return std::ranges::any_of(household.HumanArray, [](const SimPerson* member) {
        return DiedRecently(member) || DiedRecently(member->Spouse) ||
               std::ranges::any_of(member->ExSpouseArray, DiedRecently) ||
               std::ranges::any_of(member->ChildArray,
                                   [](const SimPerson* child) { return !child->MovedOut && DiedRecently(child); });
    });
}

// Impact scores of a death in the house.
constexpr int GRIEF_FOR_PERSON = -6, GRIEF_FOR_DOG_OR_CAT = -5, GRIEF_FOR_SMALL_PET = -3;

}  // namespace

// Grief takes the place of the usual drift: whoever grieves returns before age, money and
// character are weighed. Human deaths cost 6 once, however many there were, while each animal
// costs its own amount. A dead parent and a dead cat make -11.
void SimPerson::QuarterlyHappinessAdjustment() {
    const SimHabitat* household = Surroundings::HeroHousehold();
    if (household && std::ranges::count(household->GetAllAliveHumans(), this) > 0) {
        bool grieves = FamilyIsInMourning(*household);
        if (grieves) ShortTermImpactHappiness(GRIEF_FOR_PERSON);
        for (const SimSuperPet* animal : household->SuperPetArray) {
            // Dogs and cats are mourned through the second age-up after their death, small pets
            // only until their first year has passed.
            if (animal->Alive || animal->AgeUpsSinceDeath > 2) continue;
            ShortTermImpactHappiness(GRIEF_FOR_DOG_OR_CAT);
            grieves = true;
        }
        for (const SimPet* pet : household->PetArray) {
            if (pet->Alive || pet->YearsSinceDeath > 0) continue;
            ShortTermImpactHappiness(GRIEF_FOR_SMALL_PET);
            grieves = true;
        }
        if (grieves) return;
    }

    const DataCountry& country = *PlaceOfResidence->Country();
    const auto worth = [&](int amount) { return country.GetLocalCostForAmountWithMinimumCostAndRoundTo(amount, 0, 1); };
    // Without Assets the net worth is 0, but both money tests check Assets first, so such a person
    // counts as neither rich nor poor.
    const double netWorth = Assets ? Assets->NetWorth() : 0;
    const bool gifted = Att_intelligence + Att_appearance > 150;
    // Only good reasons give the positive skew, only bad ones the negative; both or neither give
    // the neutral one. The gifted are on both lists and so always end up neutral. A kind person of
    // 16 does too, while one of 72 with no good reason drifts down.
    const bool good = Age < 14 || (Assets && netWorth > worth(100000)) || gifted || Att_kindness > 75;
    const bool bad = (Age >= 14 && Age <= 19) || Age > 70 || (Age >= 30 && Assets && netWorth < worth(50000)) ||
                     gifted || Att_kindness < 25;
    if (good && !bad)
        ImpactHappiness(GameReference::AttributeImpactSkewPositive());
    else if (good || !bad)
        ImpactHappiness(GameReference::AttributeImpactSkewNeutral());
    else
        ImpactHappiness(GameReference::AttributeImpactSkewNegative());
}

void SimPerson::QuarterlyCheckForDepression() {
    QuarterlyHappinessAdjustment();
    if (!Script || GameManager::Inst().Life->HasDeath) return;
    // The waiting times are counted in the hero's age, whoever is ill. Contracted when the hero is
    // 40, depression can go from 44 on; cured at 44, it can return from 52 on. A last cure of 0
    // means there was none yet.
    const int heroAge = HeroAge();
    SimDisease* depression = Script->GetDiseaseNamed("depression");
    if (depression && Att_happiness >= 30 && heroAge - HeroAgeAtLastDepressionContract >= 4) {
        Script->LastCuredDisease = depression;
        // Only the pointer leaves the array. The disease itself still exists, which
        // LastCuredDisease and the card below rely on.
        std::erase(Script->DiseaseArray, depression);
        HeroAgeAtLastDepressionCure = heroAge;
        if (depression->HeroKnows && !MovedOut) HabitatSteps::Queue(HumanDiseaseCure(*this, *depression));
    } else if (!depression && Att_happiness <= 5 && IsOldEnoughFor("depression", Age) &&
               (HeroAgeAtLastDepressionCure == 0 || heroAge - HeroAgeAtLastDepressionCure >= 8)) {
        depression = Home->Make<SimDisease>();
        depression->DiseaseTypeName = "depression";
        depression->AgeAtContraction = Age;
        Script->DiseaseArray.push_back(depression);
        // Marked before the card is claimed, so the waiting time also runs for those the hero
        // never hears of.
        HeroAgeAtLastDepressionContract = heroAge;
        // A family in mourning falls ill together. One of them gets a card, and nobody hears of the others.
        if (MovedOut || !GameManager::Inst().Life->ClaimDepressionAnxietyScenario()) return;
        depression->HeroKnows = true;
        HabitatSteps::Queue(HumanDiseaseContract(*this, *depression));
    }
}

namespace {

// How heavily work or school weighs on a person, from 0 to 300.
float OccupationalLoad(const SimThirdPersonScript& life) {
    // Slot 0 only fills the table so that rank 1 can be index 1. A rank outside 1 to 5 weighs
    // nothing and never reaches the array.
    const auto byRank = [](int rank) {
        constexpr std::array<float, 6> LOADS = {0, 30, 60, 150, 240, 300};
        return rank >= 1 && rank <= 5 ? LOADS[rank] : 0;
    };
    // A career weighs on in retirement, and between two jobs.
    if (const DataCareer* career = life.Career()) return byRank(career->Stress);
    // Reached only without a career: one that is still on record outweighs both service and
    // school.
    if (life.OccupationType == OCCUPATION_TYPE::MILITARY) return byRank(life.MilitaryRank);
    if (life.OccupationType != OCCUPATION_TYPE::STUDENT) return 0;
    switch (life.SchoolType) {
        case SCHOOL_TYPE::ELEMENTARY:
            return 0;
        case SCHOOL_TYPE::MIDDLE:
            return 45;
        case SCHOOL_TYPE::HIGH:
            return 90;
        case SCHOOL_TYPE::COMMUNITY_COLLEGE:
            return 60;
        case SCHOOL_TYPE::UNDERGRADUATE:
            return 120;
        case SCHOOL_TYPE::LAW:
        case SCHOOL_TYPE::MEDICAL:
            return 300;
        default:
            return 210;
    }
}

}  // namespace

float SimPerson::CurrentStress() const {
    // The four parts reach 300, 100, 100 and 100, so dividing by 6 gives 0 to 100 as long as the
    // attributes keep to that range. A top-stress career at 60 with health 50 and happiness 30
    // makes (300 + 50 + 50 + 70) / 6, about 78. Without a Script the most is 50, too little for
    // high blood pressure.
    const float occupation = Script ? OccupationalLoad(*Script) : 0;
    const float age = Age > 75 ? 100 : Age > 65 ? 80 : Age > 55 ? 50 : Age > 45 ? 30 : Age > 35 ? 10 : 0;
    return (occupation + age + (100 - Att_health) + (100 - Att_happiness)) / 6;
}

float SimPerson::AnnualCostOfLiving() const {
    if (!Alive) return 0;
    const DataCountry& country = *PlaceOfResidence->Country();
    const auto local = [&](float amount) {
        return static_cast<float>(country.GetLocalCostForAmountWithMinimumCostAndRoundTo(amount, 1, 1));
    };
    if (Age < 18) {
        constexpr std::array<int, 18> BY_AGE = {6000, 5800, 5600, 5400, 5200, 5000, 5000, 5000, 5000,
                                                5200, 5400, 5600, 5800, 6000, 6200, 6400, 6600, 6800};
        // A negative age is charged as age 0 instead of reading before the table.
        return local(BY_AGE[std::max(Age, 0)]);
    }
    if (!Script || Script->OccupationType == OCCUPATION_TYPE::STUDENT ||
        Script->OccupationType == OCCUPATION_TYPE::PRISONER || Script->OccupationType == OCCUPATION_TYPE::SPECIAL)
        return 0;

    const float income = Script->GetAnnualIncome();
    // The share falls in steps, so slightly more income can mean lower costs: with local prices at
    // face value, 14,999 gives about 9,749 and 15,000 gives 8,250, before the price level.
    const float share = income < local(15000) ? 0.65f : income < local(50000) ? 0.55f : 0.5f;
    const float afterTax = income * (1 - DataHub::GetTaxRateForUnadjustedIncomeInCountry(income, country));
    const float priceLevel = std::min(Surroundings::HeroCountry()->CostOfLiving(), 1.2f);
    // The lowest of three limits wins. An income of 100,000 at price level 1.2 asks for 60,000,
    // but with 60 percent tax the second limit holds it to 50,000. Low earners can still spend up
    // to a quarter more than they keep.
    return std::min({income * share * priceLevel, afterTax * 1.25f, local(125000)});
}

}  // namespace Tavrine
