#pragma once

#include <string>

namespace Tavrine {

struct DataDiseaseType;
struct DataDrug;
struct DataPetDiseaseType;
struct DataSuperPetDiseaseSymptomScenario;
struct DataSuperPetDiseaseType;

// The pictures of illnesses, their symptoms and drugs.
namespace EmojiHub {

// Illnesses of people have pictures of their own or, like those of animals, a face that looks as bad as they are.
std::string EmojiForDiseaseType(const DataDiseaseType& disease);
std::string EmojiForPetDiseaseType(const DataPetDiseaseType& disease);
std::string EmojiForSuperPetDiseaseType(const DataSuperPetDiseaseType& disease);
std::string EmojiForSuperPetSymptomScenario(const DataSuperPetDiseaseSymptomScenario& symptom);

std::string EmojiForDrug(const DataDrug& drug);

}  // namespace EmojiHub
}  // namespace Tavrine
