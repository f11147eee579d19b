#include "world/people/SimThirdPersonScript.h"

#include "core/saving/FieldVisitor.h"
#include "world/people/SimCompany.h"
#include "world/people/SimDisease.h"
#include "world/people/SimJob.h"
#include "world/people/SimPerson.h"

namespace Tavrine {

static const SavedClass<SimThirdPersonScript> saved;

void SimThirdPersonScript::Fields(FieldVisitor& visit) {
    visit("TheDelegate", TheDelegate);
    visit("Death", Death);
    visit("_DestinyEventArray", DestinyEventArray);
    visit("UndergraduateMajor", UndergraduateMajor);
    visit("PostUniversitySchoolType", PostUniversitySchoolType);
    visit("OccupationType", OccupationType);
    visit("SchoolType", SchoolType);
    visit("HighestCompletedSchoolType", HighestCompletedSchoolType);
    visit("CareerName", CareerName);
    visit("Job", Job);
    visit("Company", Company);
    visit("AgeAtLastJobStart", AgeAtLastJobStart);
    visit("AgeAtLastPromotion", AgeAtLastPromotion);
    visit("MilitaryBranch", MilitaryBranch);
    visit("MilitaryStatus", MilitaryStatus);
    visit("MilitaryRank", MilitaryRank);
    visit("AgeAtMilitaryStart", AgeAtMilitaryStart);
    visit("MilitaryPromotions", MilitaryPromotions);
    visit("SpecialJobTitle", SpecialJobTitle);
    visit("SpecialJobSalary", SpecialJobSalary);
    visit("AgeAtRetirement", AgeAtRetirement);
    visit("Pension", Pension);
    visit("_DiseaseArray", DiseaseArray);
    visit("LastCuredDisease", LastCuredDisease);
    visit("AgeAtLastInsertContractDepression", AgeAtLastInsertContractDepression);
    visit("AgeAtLastInsertContractAnxiety", AgeAtLastInsertContractAnxiety);
    visit("AgeAtLastInsertContractHighBloodPressure", AgeAtLastInsertContractHighBloodPressure);
    visit("AgeAtLastInsertCureDepression", AgeAtLastInsertCureDepression);
    visit("AgeAtLastInsertCureAnxiety", AgeAtLastInsertCureAnxiety);
    visit("AgeAtLastInsertCureHighBloodPressure", AgeAtLastInsertCureHighBloodPressure);
    visit("CachedName", CachedName);
}

}  // namespace Tavrine
