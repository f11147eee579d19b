#pragma once

#include <string>

#include "data/Lookup.h"
#include "data/Query.h"
#include "data/Work.h"

// Schools, careers, companies, the army and taxes.
namespace Tavrine {

struct DataCountry;

namespace DataHub {

// ---- Schools

std::string GetStringForSchoolTypeInCountry(SCHOOL_TYPE type, const DataCountry& country);
extern const Query<DataCollege, SCHOOL_MAJOR> GetPostUniversityCollegeForMajor;  // some majors lead nowhere
extern const Lookup<DataCollege, SCHOOL_TYPE> CollegeForSchoolType;

// ---- Careers. Some are tied to a holiday, and some can only be had by name.

extern const Query<DataCareer, Arg::IsThirdPerson> GetRandomCareerAndIsForThirdPerson;
// What somebody with this education usually becomes, at this age, and what is one step below it. Only after university
// the major counts.
extern const Query<DataCareer, SCHOOL_TYPE, SCHOOL_MAJOR, Arg::Age, GENDER> GetCareerForEducation;
extern const Query<DataCareer, SCHOOL_TYPE, Arg::Age, GENDER> GetCareerBelowEducation;
extern const Query<DataCareer, Arg::Appearance> GetRandomCareerForAppearance;
extern const Query<DataCareer, COMPANY_TYPE, Arg::CanBeHoliday> GetRandomCareerForCompanyTypeAndCanBeHoliday;
extern const Lookup<DataCareer, std::string_view> GetCareerForName;

// ---- Companies

std::string GetRandomCompanyNameForCompanyTypeInCountryAndCity(COMPANY_TYPE type, const DataCountry& country,
                                                               const std::string& city);

// ---- The army

constexpr int MandatoryMilitaryRetirementAge = 62;
constexpr int MinimumMilitaryYearsForRetirement = 20;
std::string GetStringForMilitaryBranch(MILITARY_BRANCH branch);
extern const Lookup<DataMilitaryRank, int, MILITARY_STATUS> GetMilitaryRankForRankAndStatus;
std::string GetMilitaryRankStringForRankAndStatusAndBranchAndUseShorthand(int rank, MILITARY_STATUS status,
                                                                          MILITARY_BRANCH branch, bool shorthand);
float GetMilitaryPensionAmountForSalaryAndYearsOfService(float salary, int years);  // a year

// ---- Taxes, as a fraction of the income

float GetUSTaxRateForUnadjustedIncome(float income);
float GetTaxRateForUnadjustedIncomeInCountry(float income, const DataCountry& country);

// ---- Nothing in the game asks for this today

SCHOOL_TYPE GetRandomPostUniversitySchoolType();
extern const Query<DataCareer, SCHOOL_TYPE, SCHOOL_MAJOR> GetRandomCareerForSchoolTypeAndMajor;

std::string GetStringForCompanyCommercialReach(COMMERCIAL_REACH reach);

}  // namespace DataHub
}  // namespace Tavrine
