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

std::string GetDescriptiveDeathForDeathType(DEATH_TYPE type);
std::string GetDescriptiveDeathForFlukeDeathAtAge(int age);
std::string GetDescriptiveDeathInWarForPerson();
std::string GetDescriptiveDeathInWarForAnimal();

// ---- Diseases

extern const Query<DataDiseaseType, Arg::Age, GENDER> GetRandomThirdPersonDiseaseForAgeAndGender;

// ---- Body parts. A name is empty when the table has none.

std::string GetRandomDiseasedBodyPartForGender(GENDER gender);
std::string GetRandomAssaultableBodyPartForGender(GENDER gender);
extern const Query<DataBodyPart, GENDER> GetRandomHumpableBodyPartForGender;  // `Several` gives twelve

}  // namespace DataHub
}  // namespace Tavrine
