/*
 * Answers questions about schooling, careers, company names, army ranks, pensions and taxes,
 * largely from the rows of the data hub. Careers come from Query objects that join shared
 * conditions, such as CareerAge and IsOrdinary, with a draw. Company names start from a random
 * format whose tokens are filled one after another, in an order that matters. Objects at namespace
 * level are initialised from top to bottom, so the shared conditions have to stand above the
 * queries that take them.
 */
#include "content/Work.h"

#include "content/Rows.h"
#include "core/text/English.h"
#include "data/Countries.h"
#include "data/DataCountry.h"
#include "data/SimPersonName.h"

namespace Tavrine::DataHub {

using GameReference::AddPossessionToNameString;
using GameReference::PickRandom;

// ---- Schools

std::string GetStringForSchoolTypeInCountry(SCHOOL_TYPE type, const DataCountry& country) {
    // The first three tiers are called what the country calls them; the others have the same
    // English name everywhere, and a type without a case gives an empty text.
    switch (type) {
        case SCHOOL_TYPE::ELEMENTARY:
            return country.SchoolTier1Name;
        case SCHOOL_TYPE::MIDDLE:
            return country.SchoolTier2Name;
        case SCHOOL_TYPE::HIGH:
            return country.SchoolTier3Name;
        case SCHOOL_TYPE::GED:
            return "General Equivalency Diploma";
        case SCHOOL_TYPE::COMMUNITY_COLLEGE:
            return "Community College";
        case SCHOOL_TYPE::UNDERGRADUATE:
            return "University";
        case SCHOOL_TYPE::PHARMACY:
            return "Pharmacy School";
        case SCHOOL_TYPE::LAW:
            return "Law School";
        case SCHOOL_TYPE::VETERINARY:
            return "Veterinary School";
        case SCHOOL_TYPE::DENTAL:
            return "Dental School";
        case SCHOOL_TYPE::MEDICAL:
            return "Medical School";
        case SCHOOL_TYPE::GRADUATE:
            return "Graduate School";
        case SCHOOL_TYPE::NURSING:
            return "Nursing School";
        case SCHOOL_TYPE::BUSINESS:
            return "Business School";
        default:
            return "";
    }
}

namespace {

// This is a range check on the enum's order, so it holds only while the schools after university
// stand side by side from PHARMACY to BUSINESS.
bool IsPostUniversity(SCHOOL_TYPE school) {
    return school >= SCHOOL_TYPE::PHARMACY && school <= SCHOOL_TYPE::BUSINESS;
}

bool FollowsUniversity(const DataCollege& college) {
    return college.SchoolType != SCHOOL_TYPE::UNDERGRADUATE;
}

}  // namespace

const Query<DataCollege, SCHOOL_MAJOR> GetPostUniversityCollegeForMajor{
    "GetPostUniversityCollegeForMajor",
    CollegeSet,
    {Where<SCHOOL_MAJOR>("major", {SCHOOL_MAJOR::BIOLOGY, SCHOOL_MAJOR::ECONOMICS},
                         &DataCollege::PrerequisiteArrayIncludesMajor)},
    {.Weight = &DataCollege::CommonnessScore, .When = FollowsUniversity, .MayFindNothing = true}};

const Lookup<DataCollege, SCHOOL_TYPE> CollegeForSchoolType{
    "CollegeForSchoolType", CollegeSet, {&DataCollege::SchoolType}, {SCHOOL_TYPE::UNDERGRADUATE}};

// ---- Careers

namespace {

// Neither tied to a holiday nor to be had by name only.
bool IsOrdinary(const DataCareer& career) {
    return !career.Holiday && !career.ManualAccessOnly && !career.Unavailable;
}

bool AnybodyMayHave(const DataCareer& career) {
    return IsOrdinary(career) && !career.ExcludeThirdPersons;
}

// The major is checked only for careers that require UNDERGRADUATE. Such a career with an empty
// RequiredMajorArray suits no major here, whereas AdmitsMajor further down lets every major in.
bool NamesMajor(const DataCareer& career, SCHOOL_MAJOR major) {
    return career.RequiredEducation != SCHOOL_TYPE::UNDERGRADUATE ||
           std::ranges::count(career.RequiredMajorArray, major) > 0;
}

// LAW leads down to careers for UNDERGRADUATE. A school outside the post-university range, HIGH
// itself included, leads to those for HIGH or COMMUNITY_COLLEGE.
bool IsOneStepBelow(const DataCareer& career, SCHOOL_TYPE school) {
    if (IsPostUniversity(school)) return career.RequiredEducation == SCHOOL_TYPE::UNDERGRADUATE;
    return career.RequiredEducation == SCHOOL_TYPE::HIGH || career.RequiredEducation == SCHOOL_TYPE::COMMUNITY_COLLEGE;
}

// Relies on the majors being numbered from 1 without gaps. It runs while GetCareerForEducation is
// being initialised, so GetNumberOfMajors has to work that early.
std::vector<SCHOOL_MAJOR> AllMajors() {
    std::vector<SCHOOL_MAJOR> majors;
    for (int major = 1; major <= GetNumberOfMajors(); major++) majors.push_back(static_cast<SCHOOL_MAJOR>(major));
    return majors;
}

// Anybody younger than 17 is treated as 17: at 14 a career with MinAge 17 is open and one with 18
// is not.
const auto CareerAge =
    Where<Arg::Age>({30}, [](const DataCareer& career, int age) { return career.MinAge <= std::max(age, 17); });
const auto CareerGender = Gender("gender", &DataCareer::Gender);

}  // namespace

// Passing false switches the condition off, so careers marked ExcludeThirdPersons can come up only
// then.
const Query<DataCareer, Arg::IsThirdPerson> GetRandomCareerAndIsForThirdPerson{
    "GetRandomCareerAndIsForThirdPerson",
    CareerSet,
    {Where<Arg::IsThirdPerson>({true}, [](const DataCareer& career,
                                          bool thirdPerson) { return !thirdPerson || !career.ExcludeThirdPersons; })},
    {.Weight = &DataCareer::CommonnessScore, .When = IsOrdinary}};
// RequiredEducation must be the very school asked for, so LAW does not bring up work for
// UNDERGRADUATE; GetCareerBelowEducation covers that step.
const Query<DataCareer, SCHOOL_TYPE, SCHOOL_MAJOR, Arg::Age, GENDER> GetCareerForEducation{
    "GetCareerForEducation",
    CareerSet,
    {Equals("school", &DataCareer::RequiredEducation,
            {SCHOOL_TYPE::HIGH, SCHOOL_TYPE::UNDERGRADUATE, SCHOOL_TYPE::PHARMACY, SCHOOL_TYPE::LAW,
             SCHOOL_TYPE::VETERINARY, SCHOOL_TYPE::DENTAL, SCHOOL_TYPE::MEDICAL, SCHOOL_TYPE::GRADUATE,
             SCHOOL_TYPE::NURSING, SCHOOL_TYPE::BUSINESS}),
     Where<SCHOOL_MAJOR>("major", AllMajors(), NamesMajor), CareerAge, CareerGender},
    {.Weight = &DataCareer::CommonnessScore, .When = AnybodyMayHave}};

const Query<DataCareer, SCHOOL_TYPE, Arg::Age, GENDER> GetCareerBelowEducation{
    "GetCareerBelowEducation",
    CareerSet,
    {Where<SCHOOL_TYPE>("school", {SCHOOL_TYPE::HIGH, SCHOOL_TYPE::LAW}, IsOneStepBelow), CareerAge, CareerGender},
    {.Weight = &DataCareer::CommonnessScore, .When = AnybodyMayHave}};

const Query<DataCareer, Arg::Appearance> GetRandomCareerForAppearance{
    "GetRandomCareerForAppearance",
    CareerSet,
    {Where<Arg::Appearance>({81, 100},
                            [](const DataCareer& career, float appearance) {
                                // Only careers that ask for an appearance of at least 50 qualify:
                                // 81 reaches those with MinAppearance 50 to 81, and a value below
                                // 50 reaches none.
                                return career.MinAppearance >= 50 && career.MinAppearance <= appearance;
                            })},
    {.When = IsOrdinary}};
// Has its own When rule because IsOrdinary would drop holiday careers even where the argument
// allows them.
const Query<DataCareer, COMPANY_TYPE, Arg::CanBeHoliday> GetRandomCareerForCompanyTypeAndCanBeHoliday{
    "GetRandomCareerForCompanyTypeAndCanBeHoliday",
    CareerSet,
    {Equals<COMPANY_TYPE>("company", &DataCareer::CompanyType, {COMPANY_TYPE::PET_STORE, COMPANY_TYPE::ANIMAL_SHELTER}),
     Where<Arg::CanBeHoliday>({false},
                              [](const DataCareer& career, bool holiday) { return holiday || !career.Holiday; })},
    {.Weight = &DataCareer::CommonnessScore,
     .When = [](const DataCareer& career) { return !career.ManualAccessOnly && !career.Unavailable; }}};
// There is no When rule, which is what lets careers marked ManualAccessOnly be had by name, in
// capitals or not.
const Lookup<DataCareer, std::string_view> GetCareerForName{
    "GetCareerForName",
    CareerSet,
    {AnyCase(&DataCareer::Career)},
    {"Veterinarian", "Mail Carrier", "Animal Shelter Volunteer"}};

// ---- Companies

namespace {

// As in AllMajors, the numbers must run from 1 without gaps. Each becomes a tuple of one, the form
// in which a list of keys is handed to a Lookup.
std::vector<std::tuple<COMPANY_TYPE>> EveryCompanyType() {
    std::vector<std::tuple<COMPANY_TYPE>> types;
    for (int number = 1; number <= GetNumberOfCompanyTypes(); number++)
        types.push_back(static_cast<COMPANY_TYPE>(number));
    return types;
}

const Lookup<DataCompanyNameStructure, COMPANY_TYPE> NameStructure{"GetRandomCompanyNameForCompanyTypeInCountryAndCity",
                                                                   CompanyNameStructureSet,
                                                                   {&DataCompanyNameStructure::CompanyType},
                                                                   EveryCompanyType()};
const Query<DataCompanyNameWord> ColorWord{"a company's <color>", CompanyNameColorSet, {}};
const Query<DataCompanyNameWord> TypeWord{"a company's <type>", CompanyNameTypeSet, {}};

}  // namespace

std::string GetRandomCompanyNameForCompanyTypeInCountryAndCity(COMPANY_TYPE type, const DataCountry& country,
                                                               const std::string& city) {
    const DataCompanyNameStructure* structure = NameStructure(type);
    if (!structure) return "";
    std::string name = PickRandom(structure->FormatArray);
    // In these two cities an app developer gets a fixed name in place of the drawn format. As it
    // is not empty, the fallback to PredefinedArray below is skipped.
    if (type == COMPANY_TYPE::APP_DEVELOPER && city == "Denver") name = "Tavrine";
    if (type == COMPANY_TYPE::APP_DEVELOPER && city == "Portland") name = "Merriweld";
    // An empty format calls for a ready name. It is picked before the fills, so that tokens within
    // it would be filled too.
    if (name.empty()) name = PickRandom(structure->PredefinedArray);

    const auto fill = [&](std::string_view token, auto draw) { GameReference::FillToken(name, token, draw); };
    const auto anybody = [&] {
        return country.GetRandomFullPersonNameOfGenderAndCanBeCustomAndBlockFromFutureUse(GENDER::BOTH, true, false);
    };
    const auto surname = [&] { return country.GetRandomLastNameAndCanBeCustom(true); };
    // Prefixes and suffixes go in first, so that any tokens they bring are still filled by the
    // steps below.
    fill("<prefix>", [&] { return PickRandom(structure->PrefixArray); });
    fill("<suffix>", [&] { return PickRandom(structure->SuffixArray); });
    // Must come before the fills for the single tokens, which would otherwise take the pair apart
    // and join a first name and a surname from separate draws.
    fill("<random-first-name> <random-surname>", [&] { return anybody().FullName(); });
    fill("<random-surname>", surname);
    fill("<surname2>", surname);
    fill("<random-surname-possessive>", [&] { return AddPossessionToNameString(surname()); });
    fill("<random-first-name-possessive>", [&] {
        const SimPersonName owner = anybody();
        // For a custom person the possessive is made from the full name, otherwise from the first
        // name alone: Ann Lee as against Ann.
        return AddPossessionToNameString(owner.IsCustom ? owner.FullName() : owner.FirstName);
    });
    fill("<random-first-name>", [&] { return country.GetRandomFirstNameForGender(GENDER::BOTH); });
    fill("<city>", [&] { return city; });
    fill("<color>", [] { return TextOf(ColorWord(), &DataCompanyNameWord::Word); });
    fill("<type>", [] { return TextOf(TypeWord(), &DataCompanyNameWord::Word); });
    fill("<school-tier1>", [&] { return country.SchoolTier1Name; });
    fill("<school-tier2>", [&] { return country.SchoolTier2Name; });
    fill("<school-tier3>", [&] { return country.SchoolTier3Name; });
    // Comes last because a filled token may put a small letter at the start.
    return GameReference::CapitalizeFirstLetterOfSentenceString(name);
}

// ---- The army

std::string GetStringForMilitaryBranch(MILITARY_BRANCH branch) {
    // ARMY has no case of its own and comes out through the default, as does an unknown value. The
    // rank function below answers an unknown branch with an empty text instead.
    switch (branch) {
        case MILITARY_BRANCH::AIR_FORCE:
            return "Air Force";
        case MILITARY_BRANCH::NAVY:
            return "Navy";
        case MILITARY_BRANCH::MARINES:
            return "Marines";
        case MILITARY_BRANCH::COAST_GUARD:
            return "Coast Guard";
        default:
            return "Army";
    }
}

// Nine for the enlisted, ten for officers.
static std::vector<std::tuple<int, MILITARY_STATUS>> EveryRank() {
    std::vector<std::tuple<int, MILITARY_STATUS>> ranks;
    for (int rank = 1; rank <= 9; rank++) ranks.emplace_back(rank, MILITARY_STATUS::ENLISTED);
    for (int rank = 1; rank <= 10; rank++) ranks.emplace_back(rank, MILITARY_STATUS::OFFICER);
    return ranks;
}

// The rank alone is no key, since 1 to 9 occur for both statuses.
const Lookup<DataMilitaryRank, int, MILITARY_STATUS> GetMilitaryRankForRankAndStatus{
    "GetMilitaryRankForRankAndStatus", MilitarySet, {&DataMilitaryRank::Rank, &DataMilitaryRank::Status}, EveryRank()};

std::string GetMilitaryRankStringForRankAndStatusAndBranchAndUseShorthand(int rank, MILITARY_STATUS status,
                                                                          MILITARY_BRANCH branch, bool shorthand) {
    const DataMilitaryRank* row = GetMilitaryRankForRankAndStatus(rank, status);
    if (!row) return "";
    switch (branch) {
        case MILITARY_BRANCH::ARMY:
            return shorthand ? row->ArmyRankShorthandString : row->ArmyRankString;
        case MILITARY_BRANCH::AIR_FORCE:
            return shorthand ? row->AirForceRankShorthandString : row->AirForceRankString;
        case MILITARY_BRANCH::NAVY:
            return shorthand ? row->NavyRankShorthandString : row->NavyRankString;
        case MILITARY_BRANCH::MARINES:
            return shorthand ? row->MarinesRankShorthandString : row->MarinesRankString;
        case MILITARY_BRANCH::COAST_GUARD:
            return shorthand ? row->CoastGuardShorthandRankString : row->CoastGuardRankString;
        default:
            return "";
    }
}

float GetMilitaryPensionAmountForSalaryAndYearsOfService(float salary, int years) {
    if (years < MinimumMilitaryYearsForRetirement) return 0;
    // Half the salary at 20 years, 2.5 percent more for each further year, and the whole from 40
    // years on. A salary of 50000 after 30 years gives 0.75 of it, or 37500.
    return salary * std::min(1.0f, 0.5f + 0.025f * (years - MinimumMilitaryYearsForRetirement));
}

// ---- Taxes

float GetUSTaxRateForUnadjustedIncome(float income) {
    // UpTo is counted from zero income, so the rows must stay in rising order. The last limit lies
    // beyond the largest finite float and serves as an open end.
    static constexpr struct {
        double UpTo, Rate;
    } BRACKETS[] = {{9325, 0.10},   {37950, 0.15},  {91900, 0.25}, {191650, 0.28},
                    {416700, 0.33}, {418400, 0.35}, {1e300, 0.396}};
    // The negated comparison also catches NaN, and zero must not reach the division below.
    if (!(income > 0)) return 0;
    double taxes = 0, from = 0;
    for (const auto& bracket : BRACKETS) {
        // Each rate applies only to the slice of income within its bracket, and max turns the
        // negative width of brackets above the income into 0. For 50000 the slices 9325, 28625 and
        // 12050 give 932.50, 4293.75 and 3012.50, together 8238.75, so the average rate returned
        // is about 0.165.
        taxes += std::max(0.0, std::min<double>(income, bracket.UpTo) - from) * bracket.Rate;
        from = bracket.UpTo;
    }
    return static_cast<float>(taxes / income);
}

// The top rates of the two countries say how much heavier or lighter the taxes are.
float GetTaxRateForUnadjustedIncomeInCountry(float income, const DataCountry& country) {
    const DataCountry* unitedStates = GetCountryForCountryCode("us");
    const float rate = GetUSTaxRateForUnadjustedIncome(income);
    // Without a usable American top rate there is nothing to divide by, so the American rate is
    // returned unscaled.
    if (!unitedStates || unitedStates->TopTaxRate <= 0) return rate;
    // Only the ratio matters: a top rate of 20 against 40 turns 0.16 into 0.08, and a top rate of
    // 0 makes the result 0.
    return rate * country.TopTaxRate / unitedStates->TopTaxRate;
}

// ---- Nothing in the game asks for this today

namespace {

const Query<DataCollege> PostUniversitySchool{"GetRandomPostUniversitySchoolType",
                                              CollegeSet,
                                              {},
                                              {.Weight = &DataCollege::CommonnessScore, .When = FollowsUniversity}};

// Takes the school as well as the major, because the major matters only for UNDERGRADUATE. An
// empty list admits every major, a filled one only those it holds.
bool AdmitsMajor(const DataCareer& career, SCHOOL_TYPE school, SCHOOL_MAJOR major) {
    const std::vector<SCHOOL_MAJOR>& majors = career.RequiredMajorArray;
    const bool admits = school != SCHOOL_TYPE::UNDERGRADUATE || majors.empty() ||
                        std::find(majors.begin(), majors.end(), major) != majors.end();
    return admits && IsOrdinary(career);
}

}  // namespace

// A draw that finds no row becomes NONE, so callers need no null check.
SCHOOL_TYPE GetRandomPostUniversitySchoolType() {
    const DataCollege* college = PostUniversitySchool();
    return college ? college->SchoolType : SCHOOL_TYPE::NONE;
}
const Query<DataCareer, SCHOOL_TYPE, SCHOOL_MAJOR> GetRandomCareerForSchoolTypeAndMajor{
    "GetRandomCareerForSchoolTypeAndMajor",
    CareerSet,
    {Equals<SCHOOL_TYPE>("school", &DataCareer::RequiredEducation, {}), Given<SCHOOL_MAJOR>("major", {})},
    {.When = AdmitsMajor}};

// A reach without a case gives an empty text.
std::string GetStringForCompanyCommercialReach(COMMERCIAL_REACH reach) {
    switch (reach) {
        case COMMERCIAL_REACH::LOCAL:
            return "Local";
        case COMMERCIAL_REACH::REGIONAL:
            return "Regional";
        case COMMERCIAL_REACH::INTERNATIONAL:
            return "International";
        default:
            return "";
    }
}

}  // namespace Tavrine::DataHub
