#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Types.h"
#include "core/saving/Saved.h"
#include "data/SimPersonName.h"
#include "world/people/SimDeath.h"
#include "world/people/SimDestinyEvent.h"

namespace Tavrine {

struct DataCareer;
struct DataCountry;
struct DataDiseaseType;
class SimCompany;
class SimJob;
class SimPerson;
enum class MILITARY_BRANCH;
enum class MILITARY_STATUS;
enum class SCHOOL_MAJOR;
enum class SCHOOL_TYPE;

// What a person does now.
enum class OCCUPATION_TYPE {
    NONE = 0,
    STUDENT = 1,
    EMPLOYEE = 2,
    MILITARY = 3,
    PRISONER = 4,
    RETIREE = 5,
    SPECIAL = 6
};

// The planned life of a person: dated events from school to death, and the state that they have led to. It is
// drawn whole when the person is made, the past is lived through at once, and each birthday plays one year
// more. Diseases, deaths and moves change the plan on the way.
//
// All ages are the person's own, in years. An age of 0 means that something isn't planned.
class SimThirdPersonScript : public Saved {
public:
    const char* SavedType() const override { return "SimThirdPersonScript"; }
    void Fields(FieldVisitor& visit) override;

    SimPerson* TheDelegate = nullptr;  // whose life it is
    SimDeath Death;
    std::vector<SimDestinyEvent> DestinyEventArray;  // in the order of planning, past events included

    SCHOOL_MAJOR UndergraduateMajor{};  // NONE: no university
    SCHOOL_TYPE PostUniversitySchoolType{};
    OCCUPATION_TYPE OccupationType = OCCUPATION_TYPE::NONE;
    SCHOOL_TYPE SchoolType{};  // attended now, by a student
    SCHOOL_TYPE HighestCompletedSchoolType{};

    std::string CareerName;
    SimJob* Job = nullptr;  // null without work, also in retirement
    SimCompany* Company = nullptr;
    int AgeAtLastJobStart = 0;
    int AgeAtLastPromotion = 0;

    MILITARY_BRANCH MilitaryBranch{};
    MILITARY_STATUS MilitaryStatus{};
    int MilitaryRank = 0;
    int AgeAtMilitaryStart = 0;
    int MilitaryPromotions = 0;

    std::string SpecialJobTitle;
    float SpecialJobSalary = 0;
    int AgeAtRetirement = 0;
    float Pension = 0;  // a year

    std::vector<SimDisease*> DiseaseArray;
    SimDisease* LastCuredDisease = nullptr;

    // At which age a birthday last decided that this very illness comes or goes.
    int AgeAtLastInsertContractDepression = 0;
    int AgeAtLastInsertContractAnxiety = 0;
    int AgeAtLastInsertContractHighBloodPressure = 0;
    int AgeAtLastInsertCureDepression = 0;
    int AgeAtLastInsertCureAnxiety = 0;
    int AgeAtLastInsertCureHighBloodPressure = 0;

    SimPersonName CachedName;  // at the start of the year that is being told

    const DataCareer* Career() const;  // null without one
    bool MayTellOfWork() const;        // some careers are kept from a young hero

    // ---- The calendar

    int GetAgeForDestinyEventType(DESTINY_YEAR_TYPE type) const;  // of the first such event; 0: none
    bool IsSomethingSupposedToHappenAtAge(int age) const;
    int GetAvailableAgeNearAge(int age) const;  // at most 3 years off, with no event in it
    bool IsEventTypeHappeningThisYear(DESTINY_YEAR_TYPE type) const;
    bool IsEventTypeHappeningAtAge(DESTINY_YEAR_TYPE type, int age) const;
    void InsertDestinyEvent(DESTINY_YEAR_TYPE type, int age);
    void InsertDestinyEventThisYear(DESTINY_YEAR_TYPE type);
    void CancelDestinyEventOfType(DESTINY_YEAR_TYPE type);  // past ones too

    // ---- Planning a whole life (SimThirdPersonScriptPlan.cpp). Each also lives the past, up to the present
    // age.

    void SetupForMainOwner(SimPerson& person);  // moves the person's age to shortly before something happens
    void SetupForPersonAndIncludeMovingOutAndIncludeLoveLife(SimPerson& person, bool includeMovingOut,
                                                             bool includeLoveLife);
    void SetupForEmployeeInCareerAtCompany(SimPerson& person, const DataCareer* career, SimCompany* company,
                                           bool fullPlan);  // illness and changes of identity too
    void SetupDeathForPersonOfGenderInCountryWithMinimumAge(GENDER gender, const DataCountry& country, int minimumAge);

    // ---- Living it (SimThirdPersonScriptYear.cpp)

    // `happened` hears of each event as soon as it has come about.
    void UpdateStatesForAge(int age, const std::function<void(const SimDestinyEvent&)>& happened = nullptr);
    // Plays the present year and tells it, or only why the person is called otherwise from now on. May be empty.
    std::string LogStringAfterAgeIncrement(bool onlyNames = false);
    float GetAnnualIncome() const;

    // The event's sentence, as things stand now. Empty when it is about somebody or something that isn't there.
    std::string TellEvent(const SimDestinyEvent& event, const std::string& subject) const;

    // ---- Changes of plan (SimThirdPersonScriptChanges.cpp)

    void SetupFutureLoveLifeAndIncludeBabies(bool babies);  // after a divorce or a spouse's death
    void CancelFutureLoveLifeAndIncludeBabies(bool babies);
    void EmigrateWithHero();  // after PlaceOfResidence has changed

    // ---- Illness (SimThirdPersonScriptDisease.cpp)

    void ContractDiseaseTypeAtAge(const DataDiseaseType& type, int age);  // plans the cure, or the death, too
    void CureDisease(SimDisease& disease);
    bool IsCurrentlySufferingFromDiseaseType(const DataDiseaseType& type) const;
    SimDisease* GetDiseaseNamed(std::string_view name) const;  // null without it

    // ---- Nothing in the game asks for this today

    bool WillGoToUniversityNextYear() const;
    bool WillGetFirstJobWithoutGoingToUniversityNextYear() const;
    bool CameOutOfTheClosetThisYear() const;
    bool ComingOutOfTheClosetNextYear() const;
    void UpdateOnlyLoveLifeStatesForAge(int age);
    void InsertNextYearDivorceIntoDestiny();
    void InsertNextYearParentsDivorceIntoDestinyForMother();
    void InsertNextYearBabyByHeroUnknown();
    void ThirdPersonSpouseJustDied();
    void DelayComingOut();
    void InsertCollegeIntoDestiny();  // before the first job, as the next
    void InsertCollegeRejectionIntoDestiny();
    void CheckToInsertDiseaseForChildAfterOptingOutOfVaccination();

private:
    void RemoveEvent(SimDestinyEvent event);

    static int YearsAtUniversity();
    bool MoveToShortlyBeforeFamilyEvent();
    void SetupSchoolAndJobDestinyWithExistingAgeAndIncludeMovingOut(int age, bool includeMovingOut);
    void SetupLGBTQDestinyIfApplicable();
    void PlanGenderIdentity(int age);
    void SetupLoveLifeDestiny();
    void PlanDivorce(int weddingAge, bool tookNewName);
    void PlanChildren(int count, int age);
    void SetupDiseaseDestinyStartingAtAge(int startAge);
    void SetupAccessoryDestiny();
    void LivePast();

    std::vector<SimDestinyEvent> EventsAtAge(int age) const;
    bool PlayEvent(const SimDestinyEvent& event);
    void StartNewJobAtAge(int age);
    void RetireFromJobAtAge(int age);
    void StartMilitaryAtAgeForStatus(int age, MILITARY_STATUS status);
    float MilitarySalary() const;
    DESTINY_YEAR_TYPE CheckForPromotionAtAge(int age);

    bool CheckForContractingDiseaseAtAge(int age);
    bool CheckToCureDisease();
};

}  // namespace Tavrine
