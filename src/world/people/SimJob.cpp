/*
 * Works out a job's title and pay, and what careers and colleges ask of a person. A SimJob stores
 * the career's name, the country's code and a position, and looks up the rows when asked, so an
 * unknown name shows up as a null row that each user handles. Promotions and raises compare the
 * one attribute that defines success in the career with a threshold that grows with years. Both
 * get the person's side from Attribute.
 */
#include "world/people/SimJob.h"

#include "content/Work.h"
#include "core/GameManager.h"
#include "core/saving/FieldVisitor.h"
#include "data/Countries.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/people/SimCompany.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/telling/Money.h"

namespace Tavrine {

static const SavedClass<SimJob> saved;

void SimJob::Fields(FieldVisitor& visit) {
    visit("CareerName", CareerName);
    visit("SeniorityTrackPositionZI", SeniorityTrackPositionZI);
    visit("Company", Company);
    visit("AlreadyRejected", AlreadyRejected);
    visit("AlreadyPassed", AlreadyPassed);
    visit("CountryCode", CountryCode);
    visit("OvertimeHours", OvertimeHours);
    visit("AgeAtLastGivenOvertime", AgeAtLastGivenOvertime);
    visit("AgeLastRequestedOvertime", AgeLastRequestedOvertime);
}

const DataCareer* SimJob::Career() const {
    return DataHub::GetCareerForName(CareerName);
}
const DataCountry* SimJob::Country() const {
    return DataHub::GetCountryForCountryCode(CountryCode);
}

std::string SimJob::JobTitle() const {
    const DataCareer* career = Career();
    // An empty track has to leave here, because the clamp below would get an upper limit of -1. A
    // position past the end shows the top title.
    if (!career || career->SeniorityTrackArray.empty()) return CareerName;
    const int top = static_cast<int>(career->SeniorityTrackArray.size()) - 1;
    return career->SeniorityTrackArray[std::clamp(SeniorityTrackPositionZI, 0, top)];
}

// Each rung of the ladder is worth eight small steps, with thirty more on the way to the top.
int SimJob::Salary() const {
    const DataCareer* career = Career();
    if (!career) return 0;
    const float start = static_cast<float>(career->StartingSalary);
    // The pay range ends at five times the starting salary: from 40000 with a table cap of 300000,
    // the cap used is 200000.
    const float cap = std::min(static_cast<float>(career->SalaryCap), 5 * start);
    const int rungs = std::max(static_cast<int>(career->SeniorityTrackArray.size()), 1);
    // With 4 rungs there are 54 steps. From 40000 to 200000, position 0 stands at step 10 and
    // earns about 69630, and position 3 at step 34 earns about 140741, so the top rung stays below
    // the cap.
    const float steps = 30.0f + (rungs - 1) * 8;
    float amount = start + (cap - start) / steps * (SeniorityTrackPositionZI * 8 + 10);
    if (const DataCountry* country = Country())
        amount = static_cast<float>(country->GetLocalCostForAmountWithMinimumCostAndRoundTo(amount, 1, 1));
    // The company's factor is applied after the change to local money, and the fraction is cut
    // off. Without a known country the amount stays unconverted.
    return static_cast<int>(Company ? amount * Company->CompensationCoef : amount);
}

// ---- What a career or a college asks of a person

// What the career's own attribute must have reached for a position that takes so many years of work.
static int PromotionThreshold(SUCCESS_DEFINING_ATTRIBUTE attribute, int workingYears) {
    // Rows must stay in rising order of BelowYears, since the first one above the years wins: 3
    // years skip the first row and take the second. The INT32_MAX row catches all longer careers,
    // so the search result can be dereferenced.
    static constexpr struct {
        int BelowYears, Discipline, Intelligence, Appearance, Karma, Health;
    } steps[] = {{3, 5, 25, 70, 5, 25},    {5, 10, 50, 80, 10, 50},        {9, 20, 65, 85, 20, 65},
                 {12, 35, 75, 90, 50, 75}, {16, 50, 90, 95, 60, 90},       {20, 70, 93, 99, 75, 93},
                 {25, 85, 96, 99, 90, 96}, {INT32_MAX, 95, 99, 99, 95, 99}};
    const auto& step = *std::find_if(std::begin(steps), std::end(steps), [workingYears](const auto& candidate) {
        return workingYears < candidate.BelowYears;
    });
    switch (attribute) {
        case SUCCESS_DEFINING_ATTRIBUTE::DISCIPLINE:
            return step.Discipline;
        case SUCCESS_DEFINING_ATTRIBUTE::INTELLIGENCE:
            return step.Intelligence;
        case SUCCESS_DEFINING_ATTRIBUTE::APPEARANCE:
            return step.Appearance;
        case SUCCESS_DEFINING_ATTRIBUTE::KARMA:
            return step.Karma;
        case SUCCESS_DEFINING_ATTRIBUTE::HEALTH:
            return step.Health;
        case SUCCESS_DEFINING_ATTRIBUTE::HAPPINESS:
            break;
    }
    // Out of reach for a person: together with the -1 from Attribute it makes a career defined by
    // happiness refuse each promotion.
    return INT32_MAX;
}

// Happiness makes no career.
static float Attribute(const SimPerson& person, SUCCESS_DEFINING_ATTRIBUTE attribute) {
    switch (attribute) {
        case SUCCESS_DEFINING_ATTRIBUTE::DISCIPLINE:
            return person.Att_discipline;
        case SUCCESS_DEFINING_ATTRIBUTE::INTELLIGENCE:
            return person.Att_intelligence;
        case SUCCESS_DEFINING_ATTRIBUTE::APPEARANCE:
            return person.Att_appearance;
        case SUCCESS_DEFINING_ATTRIBUTE::KARMA:
            return person.Att_karma;
        case SUCCESS_DEFINING_ATTRIBUTE::HEALTH:
            return person.Att_health;
        case SUCCESS_DEFINING_ATTRIBUTE::HAPPINESS:
            break;
    }
    return -1;
}

bool DataCareer::CheckEligibilityForPromotionToSeniorityTrackPositionForPerson(int positionZI,
                                                                               const SimPerson& person) const {
    // Years the position stands for, not years the person has worked: 4 required plus position 2
    // at 3 years each is 10, which asks for discipline 35 or intelligence 75.
    const int workingYears = RequiredWorkingYears + positionZI * YearsPerSeniorityTrackPosition();
    return Attribute(person, SuccessDefiningAttribute) >=
           static_cast<float>(PromotionThreshold(SuccessDefiningAttribute, workingYears));
}

// ---- Nothing in the game asks for this today

bool SimJob::IsTheSameAsJob(const SimJob* other) const {
    // Companies are compared by name, so two objects with the same name match, and so do two jobs
    // without a company. The country is not compared.
    return other && CareerName == other->CareerName && SeniorityTrackPositionZI == other->SeniorityTrackPositionZI &&
           (Company ? Company->CompanyName : "") == (other->Company ? other->Company->CompanyName : "");
}

bool DataCareer::CheckEligibilityForRaiseForPersonWithYearsInThisCareer(const SimPerson& person, int years) const {
    // A limit belongs to the next band: 5 years need 25, 6 years need 50. The -1 for happiness
    // fails them all.
    const float threshold = years < 6 ? 25 : years < 12 ? 50 : years < 18 ? 65 : years < 23 ? 85 : years < 28 ? 90 : 98;
    return Attribute(person, SuccessDefiningAttribute) >= threshold;
}

float DataCollege::TuitionAdjustedForThisLife() const {
    // Looks at the country where the hero lives, not at the college's. If there is no hero,
    // residence or country, the full tuition stands.
    const SimSuperPetHero* hero = GameManager::Hero();
    const bool free = SchoolType == SCHOOL_TYPE::UNDERGRADUATE && hero && hero->PlaceOfResidence &&
                      hero->PlaceOfResidence->Country() && hero->PlaceOfResidence->Country()->FreeCollege;
    return free ? 0 : static_cast<float>(Tuition);
}

std::string SimJob::Description() const {
    // Salary is already in the money of CountryCode, so the same code is used to write it.
    return JobTitle() + (Company ? " at " + Company->CompanyName : "") + " (" +
           GameReference::CurrencyStringForAmountInCountryCode(Salary(), CountryCode) + ")";
}

}  // namespace Tavrine
