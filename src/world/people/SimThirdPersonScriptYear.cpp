// One year of a planned life: what was planned happens, the year's money comes in, and the life log hears of
// it.
#include "content/Work.h"
#include "core/Random.h"
#include "core/saving/Pool.h"
#include "core/text/English.h"
#include "core/text/Letters.h"
#include "data/DataCountry.h"
#include "data/Health.h"
#include "data/OutOfPlace.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimCompany.h"
#include "world/people/SimDisease.h"
#include "world/people/SimJob.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

using GameReference::GetRandomNumber;
using enum DESTINY_YEAR_TYPE;

void SimThirdPersonScript::UpdateStatesForAge(int age, const std::function<void(const SimDestinyEvent&)>& happened) {
    const bool worked = OccupationType == OCCUPATION_TYPE::EMPLOYEE || OccupationType == OCCUPATION_TYPE::MILITARY ||
                        OccupationType == OCCUPATION_TYPE::SPECIAL;

    for (const SimDestinyEvent& event : EventsAtAge(age)) {
        if (!PlayEvent(event))
            RemoveEvent(event);
        else if (happened)
            happened(event);
    }

    // The first year of a job pays nothing yet.
    if (!worked) return TheDelegate->ThirdPersonEarnsIncome(Pension >= 1 ? Pension : 0);
    TheDelegate->ThirdPersonEarnsIncome(GetAnnualIncome());

    const DESTINY_YEAR_TYPE promotion = CheckForPromotionAtAge(age);
    if (promotion == NOTHING) return;
    InsertDestinyEvent(promotion, age);
    if (happened) happened({promotion, age});
}

// False when it didn't come about.
bool SimThirdPersonScript::PlayEvent(const SimDestinyEvent& event) {
    SimPerson& person = *TheDelegate;
    const auto attend = [&](SCHOOL_TYPE school) {
        OccupationType = OCCUPATION_TYPE::STUDENT;
        SchoolType = school;
    };
    const auto finish = [&](SCHOOL_TYPE school) {
        OccupationType = OCCUPATION_TYPE::NONE;
        HighestCompletedSchoolType = school;
    };
    const auto changesName = [&](void (SimPerson::*change)()) {
        const std::string before = person.Name.FullName();
        (person.*change)();
        return person.Name.FullName() != before;
    };
    switch (event.Type) {
        case SCHOOL_START_ELEMENTARY:
            attend(SCHOOL_TYPE::ELEMENTARY);
            break;
        case SCHOOL_START_MIDDLE:
            attend(SCHOOL_TYPE::MIDDLE);
            HighestCompletedSchoolType = SCHOOL_TYPE::ELEMENTARY;
            break;
        case SCHOOL_START_HIGH:
            attend(SCHOOL_TYPE::HIGH);
            HighestCompletedSchoolType = person.PlaceOfResidence->Country()->MiddleSchoolExists()
                                             ? SCHOOL_TYPE::MIDDLE
                                             : SCHOOL_TYPE::ELEMENTARY;
            break;
        case SCHOOL_FINISH_HIGH:
            finish(SCHOOL_TYPE::HIGH);
            break;
        case SCHOOL_START_UNDERGRADUATE:
            attend(SCHOOL_TYPE::UNDERGRADUATE);
            break;
        case SCHOOL_FINISH_UNDERGRADUATE:
            finish(SCHOOL_TYPE::UNDERGRADUATE);
            break;
        case SCHOOL_START_POST_UNIVERSITY:
            attend(PostUniversitySchoolType);
            break;
        case SCHOOL_FINISH_POST_UNIVERSITY:
            finish(PostUniversitySchoolType);
            break;
        case SCHOOL_START_COMMUNITY_COLLEGE:
            attend(SCHOOL_TYPE::COMMUNITY_COLLEGE);
            break;
        case SCHOOL_FINISH_COMMUNITY_COLLEGE:
            finish(SCHOOL_TYPE::COMMUNITY_COLLEGE);
            break;

        case JOB_START:
            StartNewJobAtAge(event.Age);
            break;
        case JOB_RETIRE:
            RetireFromJobAtAge(event.Age);
            break;
        case MILITARY_START_ENLISTED:
            StartMilitaryAtAgeForStatus(event.Age, MILITARY_STATUS::ENLISTED);
            break;
        case MILITARY_START_OFFICER:
            StartMilitaryAtAgeForStatus(event.Age, MILITARY_STATUS::OFFICER);
            break;
        case MILITARY_RETIRE:
            Pension = DataHub::GetMilitaryPensionAmountForSalaryAndYearsOfService(MilitarySalary(),
                                                                                  event.Age - AgeAtMilitaryStart);
            AgeAtRetirement = event.Age;
            OccupationType = OCCUPATION_TYPE::RETIREE;
            break;
        case SPECIAL_JOB_POLITICAL_TERM_FINISH:
        case SPECIAL_JOB_ATHLETE_RETIRE:
            OccupationType = OCCUPATION_TYPE::RETIREE;
            break;

        case MOVE_OUT:
            person.ThirdPersonMovesOut();
            break;
        case WEDDING:
        case MOTHER_MARRIES_FATHER:
            person.ThirdPersonMarries(event.Age);
            break;
        case MARRIAGE_NAME_CHANGE:
            return changesName(&SimPerson::ThirdPersonChangesNameAfterMarriage);
        case DIVORCE:
        case MOTHER_AND_FATHER_DIVORCE:
            // Death has just parted them, or is about to.
            if (!person.Spouse || !person.Spouse->Alive || person.Age >= Death.AgeAtDeath) return false;
            person.ThirdPersonDivorces();
            break;
        case DIVORCE_NAME_CHANGE:
            return !person.Spouse && changesName(&SimPerson::ThirdPersonChangesNameAfterDivorce);
        case BABY:
            person.ThirdPersonTriesForBaby(event.Age);
            break;
        case COMES_OUT:
            // Who has changed gender since this was planned may have nothing left to tell.
            person.ThirdPersonComesOutOfTheCloset();
            return person.IsGay();
        case GENDER_IDENTITY_TRANS:
            person.ThirdPersonIdentifiesGenderTrans();
            break;
        case GENDER_IDENTITY_TRANS_NAME_CHANGE:
            return changesName(&SimPerson::ThirdPersonChangesNameAfterIdentifiesGenderTrans);
        case GENDER_IDENTITY_OTHER:
            person.ThirdPersonIdentifiesGenderOther();
            break;

        case ACCESSORY_HEADWEAR_ON:
            person.ThirdPersonStartsWearingAccessoryHeadwear();
            break;
        case ACCESSORY_HEADWEAR_OFF:
            person.ThirdPersonStopsWearingAccessoryHeadwear();
            break;
        case ACCESSORY_SUNGLASSES_ON:
            person.ThirdPersonStartsWearingAccessorySunglasses();
            break;
        case ACCESSORY_SUNGLASSES_OFF:
            person.ThirdPersonStopsWearingAccessorySunglasses();
            break;
        case ACCESSORY_MASK_ON:
            person.ThirdPersonStartsWearingAccessoryMask();
            break;
        case ACCESSORY_MASK_OFF:
            person.ThirdPersonStopsWearingAccessoryMask();
            break;

        case DISEASE_CONTRACT:
            return CheckForContractingDiseaseAtAge(event.Age);
        case DISEASE_CURE:
            return CheckToCureDisease();

        // These are only told.
        case SCHOOL_UNIVERSITY_REJECTION:
        case JOB_PROMOTION:
        case MILITARY_PROMOTION:
        case WIDOWED:
        case MOTHER_AND_FATHER_BREAK_UP:
        case BABY_BY_HERO_UNKNOWN:
        case NOTHING:
            break;
    }
    return true;
}

// ---- Work

void SimThirdPersonScript::StartNewJobAtAge(int age) {
    SimPerson& person = *TheDelegate;
    const DataCareer* career = Career();
    if (!career || OutOfPlace::IsText(career->Career)) {  // a bartender may have moved to Riyadh
        career =
            PersonAndPetGenerator::GetRandomCareerForPersonAtAgeWithHighestCompletedSchoolTypeAndUndergraduateMajor(
                person, age, HighestCompletedSchoolType, UndergraduateMajor);
        if (!career) return;  // nobody in this world has a job
        CareerName = career->Career;
    }
    if (!Company) Company = person.PlaceOfResidence->GetRandomCompanyForCompanyType(career->CompanyType);
    OccupationType = OCCUPATION_TYPE::EMPLOYEE;
    Job = Home->Make<SimJob>();
    Job->CareerName = CareerName;
    Job->Company = Company;
    Job->CountryCode = person.PlaceOfResidence->CountryCode;
    AgeAtLastJobStart = age;
    AgeAtLastPromotion = age;
}

void SimThirdPersonScript::RetireFromJobAtAge(int age) {
    if (!Job) return;
    if (Job->Company)
        Pension = Job->Company->GetPensionAmountForCurrentSalaryAndYearsAtCompany(static_cast<float>(Job->Salary()),
                                                                                  age - AgeAtLastJobStart);
    AgeAtRetirement = age;
    OccupationType = OCCUPATION_TYPE::RETIREE;
    Job = nullptr;
}

void SimThirdPersonScript::StartMilitaryAtAgeForStatus(int age, MILITARY_STATUS status) {
    using enum MILITARY_BRANCH;
    OccupationType = OCCUPATION_TYPE::MILITARY;
    if (MilitaryBranch == NONE) {
        std::vector<MILITARY_BRANCH> branches = {ARMY, ARMY, ARMY, ARMY, AIR_FORCE, AIR_FORCE, AIR_FORCE};
        if (!TheDelegate->PlaceOfResidence->Country()->PortCities.empty())  // else there is no coast
            branches.insert(branches.end(), {NAVY, NAVY, NAVY, NAVY, MARINES, MARINES, COAST_GUARD});
        MilitaryBranch = GameReference::PickRandom(branches);
    }
    MilitaryStatus = status;
    MilitaryRank = 1;
    AgeAtMilitaryStart = age;
    MilitaryPromotions = 0;
}

// Moves the person up one rung if it is due, and says which kind of promotion that was, or NOTHING.
DESTINY_YEAR_TYPE SimThirdPersonScript::CheckForPromotionAtAge(int age) {
    const SimPerson& person = *TheDelegate;
    if (OccupationType == OCCUPATION_TYPE::MILITARY) {
        const DataMilitaryRank* next = DataHub::GetMilitaryRankForRankAndStatus(MilitaryRank + 1, MilitaryStatus);
        if (!next || age >= DataHub::MandatoryMilitaryRetirementAge ||
            age - AgeAtMilitaryStart < next->MinMilitaryYears || person.Att_intelligence < next->MinIntelligence ||
            person.Att_discipline < next->MinDiscipline)
            return NOTHING;
        MilitaryRank++;
        MilitaryPromotions++;
        return MILITARY_PROMOTION;
    }

    if (OccupationType != OCCUPATION_TYPE::EMPLOYEE || !Job) return NOTHING;
    const DataCareer* career = Job->Career();
    const int next = Job->SeniorityTrackPositionZI + 1;
    if (!career || age < AgeAtLastPromotion + career->YearsPerSeniorityTrackPosition() ||
        next >= static_cast<int>(career->SeniorityTrackArray.size()) ||
        !career->CheckEligibilityForPromotionToSeniorityTrackPositionForPerson(next, person))
        return NOTHING;
    Job->SeniorityTrackPositionZI = next;
    AgeAtLastPromotion = age;
    return JOB_PROMOTION;
}

float SimThirdPersonScript::MilitarySalary() const {
    const DataMilitaryRank* rank = DataHub::GetMilitaryRankForRankAndStatus(MilitaryRank, MilitaryStatus);
    return static_cast<float>(TheDelegate->PlaceOfResidence->Country()->GetLocalCostForAmountWithMinimumCostAndRoundTo(
        rank ? rank->Salary : 0, 1, 1));
}

float SimThirdPersonScript::GetAnnualIncome() const {
    switch (OccupationType) {
        case OCCUPATION_TYPE::EMPLOYEE:
            return Job ? static_cast<float>(Job->Salary()) : 0;
        case OCCUPATION_TYPE::MILITARY:
            return MilitarySalary();
        case OCCUPATION_TYPE::SPECIAL:
            return SpecialJobSalary;
        default:
            return Pension >= 1 ? Pension : 0;
    }
}

// ---- Telling it

// Each event is told as things stand right after it: two cures of one year name two diseases, and whoever takes a new
// name is introduced by the old one.
std::string SimThirdPersonScript::LogStringAfterAgeIncrement(bool onlyNames) {
    constexpr std::array NEW_NAMES = {WEDDING,
                                      MARRIAGE_NAME_CHANGE,
                                      DIVORCE,
                                      DIVORCE_NAME_CHANGE,
                                      GENDER_IDENTITY_TRANS,
                                      GENDER_IDENTITY_TRANS_NAME_CHANGE,
                                      GENDER_IDENTITY_OTHER};
    const SimPerson& person = *TheDelegate;
    CachedName = person.Name.GetDuplicatePersonName();
    const std::string introduction = person.RelationshipStatusStringForPointOfViewAndIsPossessive(1, false);

    std::string year;
    bool introduce = true;  // and say "she" from then on
    UpdateStatesForAge(person.Age, [&](const SimDestinyEvent& event) {
        if (onlyNames && std::ranges::count(NEW_NAMES, event.Type) == 0) return;
        const std::string sentence =
            TellEvent(event, introduce ? introduction : person.PronounStringForType(PRONOUN_TYPE::HE_SHE));
        if (sentence.empty()) return;
        if (!year.empty()) year += ' ';
        year += GameReference::CapitalizeFirstLetterOfSentenceString(sentence);
        introduce = event.Type == BABY;
    });
    return year;
}

std::string SimThirdPersonScript::TellEvent(const SimDestinyEvent& event, const std::string& subject) const {
    const SimPerson& person = *TheDelegate;
    if (event.Type == COMES_OUT && person.Age < ADULT_AGE) return "";  // no card shows it either
    const DataCountry& country = *person.PlaceOfResidence->Country();
    const bool isKeptQuiet = Career() && Career()->CouldUpsetParents;  // the same line may tell of a child
    const auto school = [&](SCHOOL_TYPE type) {                        // "middle school", but "Liceo"
        const std::string name = DataHub::GetStringForSchoolTypeInCountry(type, country);
        return name.ends_with("School") ? Letters::ToLower(name) : name;
    };
    const struct {
        std::string_view Token;
        std::function<std::string()> Words;
    } tokens[] = {
        {"<person>", [&] { return subject; }},
        {"<elementary-school>", [&] { return school(SCHOOL_TYPE::ELEMENTARY); }},
        {"<middle-school>", [&] { return school(SCHOOL_TYPE::MIDDLE); }},
        {"<high-school>", [&] { return school(SCHOOL_TYPE::HIGH); }},
        {"<major>", [&] { return DataHub::GetStringForMajor(UndergraduateMajor); }},
        {"<postuniversity>", [&] { return school(PostUniversitySchoolType); }},
        {"<job-title>", [&] { return Job && !isKeptQuiet ? Job->JobTitle() : ""; }},
        {"<company>", [&] { return Job && Job->Company ? Job->Company->CompanyName : ""; }},
        {"<spouse>", [&] { return person.ThirdPersonSpouseIdentityStringWithDescription(false); }},
        {"<spouse-description>", [&] { return person.ThirdPersonSpouseIdentityStringWithDescription(true); }},
        {"<sexuality>", [&] { return Letters::ToLower(person.SexualityString()); }},
        {"<gender-identity>", [&] { return Letters::ToLower(person.ThirdPersonGenderIdentityString()); }},
        {"<baby-birth>", [&] { return person.ThirdPersonBabyBirthString(subject); }},
        {"<military-branch>", [&] { return DataHub::GetStringForMilitaryBranch(MilitaryBranch); }},
        {"<military-rank>",
         [&] {
             return DataHub::GetMilitaryRankStringForRankAndStatusAndBranchAndUseShorthand(MilitaryRank, MilitaryStatus,
                                                                                           MilitaryBranch, false);
         }},
        {"<new-name>", [&] { return person.Name.FullName(); }},
        {"<special-job>", [&] { return SpecialJobTitle; }},
        {"<disease-new>", [&] { return DiseaseArray.empty() ? "" : DiseaseArray.back()->Description(); }},
        {"<disease-old>",
         [&] {
             const DataDiseaseType* type =
                 LastCuredDisease && LastCuredDisease->HeroKnows ? LastCuredDisease->DiseaseType() : nullptr;
             // The end of a cold was told with it.
             return type && !type->SingleYearDisease ? LastCuredDisease->Description() : "";
         }},
    };

    std::string text(event.GetEventString());
    // People know a graphic designer as one already.
    if (event.Type == JOB_PROMOTION && Job && !isKeptQuiet && Job->JobTitle() == CareerName)
        text = "<person> has been promoted.";
    // A cold is over before anybody asks.
    if (event.Type == DISEASE_CONTRACT && DiseaseArray.back()->DiseaseType()->SingleYearDisease)
        text = "<person> had <disease-new> for a while.";
    for (const auto& [token, words] : tokens) {
        const size_t start = text.find(token);
        if (start == std::string::npos) continue;
        const std::string filling = words();
        if (filling.empty()) return "";
        text.replace(start, token.size(), filling);
    }
    text = person.ReplacePronounsInString(text);
    if (text.ends_with("..")) text.pop_back();
    return text;
}

// ---- Nothing in the game asks for this today

void SimThirdPersonScript::UpdateOnlyLoveLifeStatesForAge(int age) {
    constexpr std::array LOVE = {WEDDING, MARRIAGE_NAME_CHANGE, DIVORCE, DIVORCE_NAME_CHANGE, COMES_OUT, BABY};
    for (const SimDestinyEvent& event : EventsAtAge(age)) {
        if (std::ranges::count(LOVE, event.Type) > 0) PlayEvent(event);
    }
}

}  // namespace Tavrine
