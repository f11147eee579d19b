#include "scenarios/framework/Portraits.h"

#include "core/text/English.h"
#include "data/Health.h"
#include "data/SmallPets.h"
#include "emoji/EmojiHub.h"
#include "scenarios/framework/StoryCard.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPet.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/people/SimDisease.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine::Portraits {

using GameReference::CapitalizeString;

namespace {

// The colour is that of its face, which an animal gets when it is first looked at.
std::string CoatColor(const SimSuperPet& animal) {
    EmojiHub::EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(animal, false, false);
    if (!animal.EmojiScript) return "";
    return GameReference::CapitalizeAllMajorWordsInString(animal.EmojiScript->GetColorString().value_or(""));
}

std::string AgeOf(const SimPet& pet) {
    if (pet.Age > 0) return Years(pet.Age);
    const std::string young = pet.PetType()->AnimalStringIfBaby();
    return young.empty() ? "Baby" : young;
}

template <class Animal>
void AddBars(StoryCard& card, const Animal& animal, float strength) {
    card.BarGraphArray = {
        {"Smarts", animal.Att_intelligence}, {"Aggression", animal.Att_aggression}, {"Strength", strength}};
}

}  // namespace

void Add(StoryCard& card, const SimSuperPet& animal) {
    static constexpr const char* RELATIONSHIPS[] = {"", "Mate", "Offspring"};
    card.AddRow("Relationship", RELATIONSHIPS[static_cast<int>(animal.GetRelationshipType())]);
    card.AddRow("Type", CapitalizeString(animal.BreedString()));
    card.AddRow("Age",
                CapitalizeString(animal.AgeStringAndCanSayKittenOrPuppyAndIncludeYearsOnly(true, animal.Age > 3)));
    card.AddRow("Gender", CapitalizeString(animal.GenderString()));
    card.AddRow("Color", CoatColor(animal));
    AddBars(card, animal, animal.GetMaxFightingAttribute());
}

void Add(StoryCard& card, const SimPet& pet) {
    card.AddRow("Type", CapitalizeString(pet.PetType()->AnimalString()));
    card.AddRow("Age", AgeOf(pet));
    card.AddRow("Gender", pet.Gender == GENDER::FEMALE ? "Female" : "Male");
    card.AddRow("Color", GameReference::CapitalizeAllMajorWordsInString(pet.ColorString));
    AddBars(card, pet, pet.GetFightStrengthAttribute());
}

std::string Years(int years) {
    return std::to_string(years) + (years == 1 ? " Year" : " Years");
}

std::string Gender(const SimPerson& person) {
    return CapitalizeString(person.GenderString());
}

std::string ForeignBirthplace(const SimPerson& person) {
    const bool isForeign = person.PlaceOfBirth->CountryCode != person.PlaceOfResidence->CountryCode;
    return isForeign ? person.PlaceOfBirth->Description() : "";
}

std::string KnownDiseases(const SimPerson& person) {
    std::vector<std::string> names;
    for (const SimDisease* disease : person.Script->DiseaseArray) {
        if (disease->IsUndiagnosed || !disease->DiseaseType()) continue;
        const std::string where = disease->BodyPart.empty() ? "" : " of the " + CapitalizeString(disease->BodyPart);
        names.push_back(CapitalizeString(disease->DiseaseType()->Name) + where);
    }
    return GameReference::GroupedStringForStringArray(names);
}

}  // namespace Tavrine::Portraits
