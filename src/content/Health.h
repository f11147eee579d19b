#pragma once

#include <string>

#include "data/Health.h"
#include "data/Lookup.h"
#include "data/Query.h"

// Drugs, diseases, body parts and deaths of people.
namespace Tavrine {

struct DataCareer;

namespace DataHub {

// ---- Drugs. The table has the legal ones too.

extern const Query<DataDrug> GetRandomDrug;       // neither alcohol nor cigarettes
extern const Query<DataDrug> GetRandomOwnerDrug;  // worth worrying about
extern const Query<DataDrug> GetRandomIllegalDrug;
extern const Lookup<DataDrug, std::string_view> GetDrugForName;

// ---- Deaths: a sentence with "<pronoun>" for whoever died (see FillPronoun). Empty when the table has none.

std::string GetDescriptiveDeathForDeathTypeAtAge(DEATH_TYPE type, Arg::Age age);
std::string GetDescriptiveDeathInWar();

// ---- Diseases

extern const Query<DataDiseaseType, Arg::Age, GENDER> GetRandomThirdPersonDiseaseForAgeAndGender;

// ---- Body parts. A name is empty when the table has none.

std::string GetRandomDiseasedBodyPartForGender(GENDER gender);
std::string GetRandomAssaultableBodyPartForGender(GENDER gender);
extern const Query<DataBodyPart, GENDER> GetRandomHumpableBodyPartForGender;  // `Several` gives twelve

// ---- Nothing in the game asks for this today

extern const Query<DataDrug> GetRandomOverdoseDrug;
extern const Query<DataDrug> GetRandomClubDrug;
extern const Query<DataDrug> GetRandomVIPClubDrug;
extern const Query<DataDrug> GetRandomAddictiveDrug;
// One that comes by itself; every third time one that the career brings, where it brings any.
const DataDiseaseType* GetRandomOrganicDiseaseForAgeAndGenderAndCareer(int age, GENDER gender,
                                                                       const DataCareer& career);
const DataDiseaseType* GetRandomSTDDiseaseType();
// A card about one of the disease's symptoms, three times as often a primary one.
extern const Query<DataDiseaseSymptomScenario, const DataDiseaseType*, Arg::IsSupplementary, Arg::Age, GENDER>
    GetSymptomForDiseaseAndIsSupplementaryForAgeAndGender;
extern const Lookup<DataBodyPart, std::string_view> GetBodyPartForString;

}  // namespace DataHub
}  // namespace Tavrine
