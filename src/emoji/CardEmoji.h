#pragma once

#include <string>

namespace Tavrine {

struct DataAnimal;
struct DataDiseaseType;
struct DataDrug;
struct DataPetDiseaseType;
struct DataSuperPetDiseaseSymptomScenario;
struct DataSuperPetDiseaseType;

// The names of the pictures on cards that know better than their class name what they are about. An empty name: no
// picture.
namespace EmojiHub {

std::string EmojiForAnimal(const DataAnimal& animal);
std::string EmojiForDrug(const DataDrug& drug);

// Illnesses of people have pictures of their own or, like those of animals, a face that looks as bad as they are.
std::string EmojiForDiseaseType(const DataDiseaseType& disease);
std::string EmojiForPetDiseaseType(const DataPetDiseaseType& disease);
std::string EmojiForSuperPetDiseaseType(const DataSuperPetDiseaseType& disease);
std::string EmojiForSuperPetSymptomScenario(const DataSuperPetDiseaseSymptomScenario& symptom);

std::string EmojiForHeroDisciplineWithScore(int score);  // 1 is a frown, 5 a curse
std::string EmojiForLeftInCarHot();
std::string EmojiForLeftInCarCold();
std::string EmojiForAggressiveDog();
std::string EmojiForAggressiveCat();
std::string EmojiForAttackDog();
std::string EmojiForAttackCat();
std::string EmojiForLostAnimal();

}  // namespace EmojiHub
}  // namespace Tavrine
