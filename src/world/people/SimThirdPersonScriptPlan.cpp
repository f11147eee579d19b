// How a whole life is drawn when a person is made, and how its past is then lived.
#include "content/Work.h"
#include "core/Random.h"
#include "core/text/Time.h"
#include "data/DataCountry.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimCompany.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

using GameReference::GetRandomNumber;
using enum DESTINY_YEAR_TYPE;

namespace {

const DataCountry& CountryOf(const SimPerson& person) {
    return *person.PlaceOfResidence->Country();
}

}  // namespace

int SimThirdPersonScript::YearsAtUniversity() {
    const DataCollege* university = DataHub::CollegeForSchoolType(SCHOOL_TYPE::UNDERGRADUATE);
    return university ? university->Years : 4;
}

void SimThirdPersonScript::SetupForMainOwner(SimPerson& person) {
    TheDelegate = &person;
    SetupSchoolAndJobDestinyWithExistingAgeAndIncludeMovingOut(0, false);
    SetupLGBTQDestinyIfApplicable();
    SetupLoveLifeDestiny();
    const bool eventful = MoveToShortlyBeforeFamilyEvent();
    SetupDeathForPersonOfGenderInCountryWithMinimumAge(person.Gender, CountryOf(person), person.Age);
    const int end = Death.AgeAtDeath;
    if (end >= 25 &&
        ((end <= 59 && GetRandomNumber(0, 4) < 3) || (!eventful && person.Age >= 70 && GetRandomNumber(0, 4) <= 2)))
        person.Age = std::min(end - 1 - GetRandomNumber(0, 5), PersonAndPetGenerator::OLDEST_OWNER);
    SetupDiseaseDestinyStartingAtAge(person.Age);
    SetupAccessoryDestiny();
    LivePast();
}

void SimThirdPersonScript::SetupForPersonAndIncludeMovingOutAndIncludeLoveLife(SimPerson& person, bool includeMovingOut,
                                                                               bool includeLoveLife) {
    TheDelegate = &person;
    SetupDeathForPersonOfGenderInCountryWithMinimumAge(person.Gender, CountryOf(person), person.Age);
    SetupSchoolAndJobDestinyWithExistingAgeAndIncludeMovingOut(0, includeMovingOut);
    SetupLGBTQDestinyIfApplicable();
    if (includeLoveLife) SetupLoveLifeDestiny();
    SetupDiseaseDestinyStartingAtAge(person.Age);
    SetupAccessoryDestiny();
    LivePast();
}

void SimThirdPersonScript::SetupForEmployeeInCareerAtCompany(SimPerson& person, const DataCareer* career,
                                                             SimCompany* company, bool fullPlan) {
    TheDelegate = &person;
    const DataCountry& country = CountryOf(person);
    SetupDeathForPersonOfGenderInCountryWithMinimumAge(person.Gender, country, person.Age);
    CareerName = career ? career->Career : "";
    Company = company;
    const int retirementAge = country.GetRetirementAgeForGender(person.Gender);
    InsertDestinyEvent(JOB_START, country.SchoolGraduationAge + 1);
    InsertDestinyEvent(JOB_RETIRE, person.Age < retirementAge ? retirementAge : person.Age + 5);
    if (fullPlan) SetupLGBTQDestinyIfApplicable();
    SetupLoveLifeDestiny();
    if (fullPlan) SetupDiseaseDestinyStartingAtAge(person.Age);
    LivePast();
}

// Sets the age so that a wedding, a divorce, a birth or the like is one to five years off: something is to
// happen while the hero lives there.
bool SimThirdPersonScript::MoveToShortlyBeforeFamilyEvent() {
    SimPerson& person = *TheDelegate;
    if (person.Age >= 50 && (person.Age > 79 || GetRandomNumber(0, 4) == 3)) return false;

    std::vector<DESTINY_YEAR_TYPE> candidates = {WEDDING,
                                                 DIVORCE,
                                                 DIVORCE,
                                                 DIVORCE,
                                                 BABY,
                                                 COMES_OUT,
                                                 COMES_OUT,
                                                 COMES_OUT,
                                                 GENDER_IDENTITY_TRANS,
                                                 GENDER_IDENTITY_TRANS,
                                                 GENDER_IDENTITY_OTHER,
                                                 GENDER_IDENTITY_OTHER};
    std::erase_if(candidates, [&](DESTINY_YEAR_TYPE type) { return GetAgeForDestinyEventType(type) <= 18; });
    if (candidates.empty()) return false;

    const DESTINY_YEAR_TYPE type = GameReference::PickRandom(candidates);
    std::vector<int> ages;
    for (const SimDestinyEvent& event : DestinyEventArray) {
        if (event.Type == type) ages.push_back(event.Age);
    }
    const int eventAge = GameReference::PickRandom(ages);
    person.Age = std::max(eventAge - 1 - GetRandomNumber(0, 5), 18);
    return true;
}

void SimThirdPersonScript::LivePast() {
    OccupationType = OCCUPATION_TYPE::NONE;
    for (int age = 0; age <= TheDelegate->Age; age++) UpdateStatesForAge(age);
}

void SimThirdPersonScript::SetupDeathForPersonOfGenderInCountryWithMinimumAge(GENDER gender, const DataCountry& country,
                                                                              int minimumAge) {
    const int lifeExpectancy = country.GetLifeExpectancyForGender(gender);
    Death = {};
    if (GetRandomNumber(0, 15) != 0) {
        Death.AgeAtDeath = lifeExpectancy - 8 + GetRandomNumber(0, 20);
        if (Death.AgeAtDeath <= minimumAge) Death.AgeAtDeath = minimumAge + 1 + GetRandomNumber(0, 10);
        Death.UpdateDeathType(DEATH_TYPE::NATURAL);
    } else {
        Death.AgeAtDeath = minimumAge + 1 + GetRandomNumber(0, 3);
        if (minimumAge < lifeExpectancy) Death.AgeAtDeath += GetRandomNumber(0, lifeExpectancy - minimumAge);
        Death.UpdateDeathType(DEATH_TYPE::FLUKE);
    }
}

// ---- School, university, work or the military

void SimThirdPersonScript::SetupSchoolAndJobDestinyWithExistingAgeAndIncludeMovingOut(int age, bool includeMovingOut) {
    SimPerson& person = *TheDelegate;
    const DataCountry& country = CountryOf(person);
    const int graduation = country.SchoolGraduationAge;
    const float success = person.ThirdPersonSuccessPropensityScore();

    InsertDestinyEvent(SCHOOL_START_ELEMENTARY, country.SchoolTier1StartAge);
    if (country.MiddleSchoolExists()) InsertDestinyEvent(SCHOOL_START_MIDDLE, country.SchoolTier2StartAge);
    InsertDestinyEvent(SCHOOL_START_HIGH, country.SchoolTier3StartAge);
    InsertDestinyEvent(SCHOOL_FINISH_HIGH, graduation);
    if (includeMovingOut) InsertDestinyEvent(MOVE_OUT, graduation + 1 + GetRandomNumber(0, 5));

    const bool university = (success >= 65 && GetRandomNumber(0, 6) != 0) ||
                            (person.Att_money >= 65 && GetRandomNumber(0, 6) != 0) || GetRandomNumber(0, 10) == 0;
    int free = std::max(graduation, age) + 1;  // the first year without school
    bool military = false;
    if (university) {
        UndergraduateMajor = DataHub::GetRandomMajor();
        InsertDestinyEvent(SCHOOL_START_UNDERGRADUATE, free);
        free += YearsAtUniversity();
        InsertDestinyEvent(SCHOOL_FINISH_UNDERGRADUATE, free);

        const bool continues = success >= 85 || person.Att_money >= 85 || GetRandomNumber(0, 5) == 0;
        const DataCollege* college = DataHub::GetPostUniversityCollegeForMajor(UndergraduateMajor);
        PostUniversitySchoolType = college ? college->SchoolType : SCHOOL_TYPE::NONE;
        if (continues && college) {
            InsertDestinyEvent(SCHOOL_START_POST_UNIVERSITY, free);
            free += college->Years;
            InsertDestinyEvent(SCHOOL_FINISH_POST_UNIVERSITY, free);
        }
        military = !continues && person.Att_discipline > 50 && GetRandomNumber(0, 8) == 0;
    } else {
        military = person.Att_discipline > 50 && GetRandomNumber(0, 4) == 0;
    }

    const int start = std::max(free, 18);
    if (military) {
        InsertDestinyEvent(university ? MILITARY_START_OFFICER : MILITARY_START_ENLISTED, start);
        InsertDestinyEvent(MILITARY_RETIRE, DataHub::MandatoryMilitaryRetirementAge);
    } else {
        InsertDestinyEvent(JOB_START, start);
        InsertDestinyEvent(JOB_RETIRE, country.GetRetirementAgeForGender(person.Gender));
    }
}

// ---- Love and identity

void SimThirdPersonScript::SetupLGBTQDestinyIfApplicable() {
    const bool inclined = TheDelegate->Att_homo > 15;
    if (inclined && GetRandomNumber(0, 7) <= 5) {
        const int span = GetRandomNumber(0, 4) == 3 ? 50 : 20;
        const int comesOut = 12 + GetRandomNumber(0, span);
        if (GetRandomNumber(0, 6) == 0 || GetRandomNumber(0, 50) == 0)
            PlanGenderIdentity(comesOut - 3 + GetRandomNumber(0, 6));
        // Last, so that within one year the person comes out as what it is by then.
        InsertDestinyEvent(COMES_OUT, comesOut);
    } else if ((inclined && GetRandomNumber(0, 4) == 0) || GetRandomNumber(0, 50) == 0) {
        PlanGenderIdentity(12 + GetRandomNumber(0, 20));
    }
}

void SimThirdPersonScript::PlanGenderIdentity(int age) {
    if (TheDelegate->Name.IsCustom) return;  // the player has said who a friend is
    age = std::max(age, 12);
    if (GetRandomNumber(0, 3) == 2) return InsertDestinyEvent(GENDER_IDENTITY_OTHER, age);
    InsertDestinyEvent(GENDER_IDENTITY_TRANS, age);
    InsertDestinyEvent(GENDER_IDENTITY_TRANS_NAME_CHANGE, age);
}

void SimThirdPersonScript::SetupLoveLifeDestiny() {
    const SimPerson& person = *TheDelegate;
    const DataCountry& country = CountryOf(person);
    const float success = person.ThirdPersonSuccessPropensityScore();
    const int comesOut = GetAgeForDestinyEventType(COMES_OUT);

    int children = GetRandomNumber(0, 2);
    int childAge = 15 + GetRandomNumber(0, 30);
    if (success >= 50) childAge = 25 + GetRandomNumber(0, 20);

    const bool marries = GetRandomNumber(0, 4) <= 2 && (person.Att_homo < 15 || country.GayMarriage);
    if (marries) {
        int wedding = 20 + GetRandomNumber(0, 15);
        if (comesOut != 0)
            wedding = comesOut + 1 + GetRandomNumber(0, 5);
        else if (success < 30)
            wedding = 18 + GetRandomNumber(0, 5);
        else if (success >= 65)
            wedding = 24 + GetRandomNumber(0, 30);

        if (GetRandomNumber(0, 5) <= 3) childAge = wedding + GetRandomNumber(0, 5);
        if (wedding <= 39) {
            if (person.Att_homo < 15)
                children = GetRandomNumber(0, 5);
            else if (GetRandomNumber(0, 5) <= 3)
                children = GetRandomNumber(0, 3);
        }

        wedding = std::max({GetAvailableAgeNearAge(wedding), comesOut + 1, country.FamilyAge()});
        InsertDestinyEvent(WEDDING, wedding);
        const bool newName = person.Gender == GENDER::FEMALE && country.NameChangingFemale && person.Att_homo <= 15 &&
                             GetRandomNumber(0, 5) <= 3;
        if (newName) InsertDestinyEvent(MARRIAGE_NAME_CHANGE, wedding);
        if (GetRandomNumber(0, 2) == 0 && person.Att_discipline < 80) PlanDivorce(wedding, newName);
    }

    PlanChildren(children, std::max(childAge, country.FamilyAge()));
}

// None in the year of a first job, a wedding or a divorce: all that is planned by now.
void SimThirdPersonScript::PlanChildren(int count, int age) {
    for (int child = 0; child < count; child++) {
        while (IsSomethingSupposedToHappenAtAge(age)) age++;
        InsertDestinyEvent(BABY, age);
        age += 1 + GetRandomNumber(0, 4);
    }
}

// Within thirty years of the wedding.
void SimThirdPersonScript::PlanDivorce(int weddingAge, bool tookNewName) {
    int divorce = weddingAge + 1 + GetRandomNumber(0, 30);
    const int available = GetAvailableAgeNearAge(divorce);
    if (available > weddingAge) divorce = available;
    InsertDestinyEvent(DIVORCE, divorce);
    if (tookNewName && GetRandomNumber(0, 5) <= 3) InsertDestinyEvent(DIVORCE_NAME_CHANGE, divorce);
}

// ---- Illness and things to wear

void SimThirdPersonScript::SetupDiseaseDestinyStartingAtAge(int startAge) {
    const auto plan = [&](int age) {
        if (age <= startAge) return;
        const int available = GetAvailableAgeNearAge(age);
        InsertDestinyEvent(DISEASE_CONTRACT, available > startAge ? available : age);
    };
    if (GetRandomNumber(0, 3) < 2) plan(2 + GetRandomNumber(0, 18));
    if (GetRandomNumber(0, 3) < 2) plan(20 + GetRandomNumber(0, 40));
    if (GetRandomNumber(0, 5) < 4) plan(60 + GetRandomNumber(0, 10));
    plan(70 + GetRandomNumber(0, 20));
}

void SimThirdPersonScript::SetupAccessoryDestiny() {
    const SimPerson& person = *TheDelegate;
    const bool colourful = person.Att_craziness >= 25 || person.Att_homo >= 25;
    const auto likes = [&](int limit) {
        return person.Att_craziness > GetRandomNumber(0, limit) || person.Att_homo > GetRandomNumber(0, limit);
    };
    if (colourful && likes(125)) {
        const int start = 5 + GetRandomNumber(0, 50);
        const int years = start < 14   ? 10 + GetRandomNumber(0, 10)
                          : start < 18 ? 10 + GetRandomNumber(0, 20)
                                       : 15 + GetRandomNumber(0, 50);
        InsertDestinyEvent(ACCESSORY_HEADWEAR_ON, start);
        InsertDestinyEvent(ACCESSORY_HEADWEAR_OFF, start - 5 + years);
    }
    if (colourful && (likes(150) || GetRandomNumber(0, 10) == 0)) {
        const int start = 14 + GetRandomNumber(0, 25);
        InsertDestinyEvent(ACCESSORY_SUNGLASSES_ON, start);
        InsertDestinyEvent(ACCESSORY_SUNGLASSES_OFF, start + 10 + GetRandomNumber(0, 75));
    }
    if (HolidayInterface::IsHalloweenSeason()) {
        int start = 3 + GetRandomNumber(0, 5);
        if (person.Att_craziness > GetRandomNumber(0, 100)) start = 18 + GetRandomNumber(0, 20);
        InsertDestinyEvent(ACCESSORY_MASK_ON, start);
        InsertDestinyEvent(ACCESSORY_MASK_OFF, start >= 18 ? start + 10 + GetRandomNumber(0, 50) : 18);
    }
}

}  // namespace Tavrine
