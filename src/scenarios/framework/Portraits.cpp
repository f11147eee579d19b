/*
 * Puts into words and bars what a card tells of animals, persons, houses and households. The Add
 * functions fill a card with rows and bars, built largely from the smaller functions, which each
 * give a single text. Several of those return an empty string when there is nothing to tell.
 */
#include "scenarios/framework/Portraits.h"

#include "core/EnumTables.h"
#include "core/text/English.h"
#include "core/text/Numbers.h"
#include "data/DogsAndCats.h"
#include "data/Health.h"
#include "data/SmallPets.h"
#include "emoji/EmojiHub.h"
#include "scenarios/framework/StoryCard.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPet.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimDisease.h"
#include "world/people/SimHouse.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"
#include "world/telling/Money.h"

namespace Tavrine::Portraits {

using GameReference::CapitalizeAllMajorWordsInString;
using GameReference::CapitalizeString;
using GameReference::GroupedStringForStringArray;

namespace {

// Serves dogs, cats and small pets: the type of the animal picks the overloads of Age, Gender and
// Color. The strength is handed in because the two kinds work it out by different methods.
template <class Animal>
void AddRowsAndBars(StoryCard& card, const Animal& animal, float strength) {
    card.AddRow("Age", Age(animal));
    card.AddRow("Gender", Gender(animal));
    card.AddRow("Color", Color(animal));
    // This replaces the bars the card had, so a caller with bars of its own must add them
    // afterwards.
    card.BarGraphArray = {
        {"Smarts", animal.Att_intelligence}, {"Aggression", animal.Att_aggression}, {"Strength", strength}};
}

// Works for the diseases of persons and of animals, which share the members used here. An
// "infection" with the body part "ear" reads "Infection of the Ear"; without a body part the name
// stands alone.
template <class Disease>
std::string Diagnosed(const std::vector<Disease*>& diseases) {
    std::vector<std::string> names;
    for (const Disease* disease : diseases) {
        // Undiagnosed diseases stay secret. One without a type is passed over too, since its name
        // is read from the type.
        if (disease->IsUndiagnosed || !disease->DiseaseType()) continue;
        const std::string where = disease->BodyPart.empty() ? "" : " of the " + CapitalizeString(disease->BodyPart);
        names.push_back(CapitalizeString(disease->DiseaseType()->Name) + where);
    }
    return GroupedStringForStringArray(names);
}

}  // namespace

void Add(StoryCard& card, const SimSuperPet& animal) {
    card.AddRow("Relationship", Relationship(animal));
    card.AddRow("Type", Breed(animal));
    AddRowsAndBars(card, animal, animal.GetMaxFightingAttribute());
}

void Add(StoryCard& card, const SimPet& pet) {
    card.AddRow("Type", CapitalizeString(pet.PetType()->AnimalString()));
    AddRowsAndBars(card, pet, pet.GetFightStrengthAttribute());
}

void Add(StoryCard& card, const SimHouse& house, bool withAddress) {
    card.AddRow("Type", house.HouseDescriptionWithSpecsAndDescriptorAndAddressIsCapitalized(false, true, false, true));
    card.AddRow("Size", std::to_string(house.Bedrooms) + "br/" + std::to_string(house.Bathrooms) + "ba");
    card.AddRow("Age", Years(house.Age));
    if (withAddress) card.AddRow("Address", house.StreetAddress);
    card.AddRow("Location", house.Place->Description());
    card.AddRow("Estimated Value", GameReference::CurrencyStringForAmount(house.PropertyEstimatedValue()));
    card.BarGraphArray = {{"Condition", house.Condition}};
    if (house.IsHaunted()) {
        // Must follow the assignment above, which would wipe it out. A high value is bad here,
        // hence the color scheme.
        card.BarGraphArray.push_back({"Hauntedness", house.Att_hauntedness, BAR_GRAPH_COLOR_SCHEME::HIGH_IS_RED});
    }
}

// The second pass is for a text that opens with a minor word, which the first may leave small.
std::string Heading(const std::string& words) {
    return GameReference::CapitalizeFirstLetterOfSentenceString(CapitalizeAllMajorWordsInString(words));
}

std::string Smell(Smellable& someone) {
    return Heading(someone.GetSmellStringInResponseToSniffAndIncludeArticleIfApplicable(false, false));
}

// Only 1 takes the singular, so a new house is "0 Years" old.
std::string Years(int years) {
    return GameReference::NumberGroupingStringForAmount(years) + (years == 1 ? " Year" : " Years");
}

// ---- Dogs and cats

std::string Relationship(const SimSuperPet& animal) {
    using enum SUPER_PET_RELATIONSHIP_TYPE;
    // A normal relationship has a row with an empty label, so the lookup finds one for it as well.
    static constexpr std::pair<SUPER_PET_RELATIONSHIP_TYPE, const char*> RELATIONSHIPS[] = {
        {NORMAL, ""}, {MATE, "Mate"}, {OFFSPRING, "Offspring"}};
    return RowIn<RELATIONSHIPS>(animal.GetRelationshipType()).second;
}

std::string Breed(const SimSuperPet& animal) {
    return CapitalizeString(animal.BreedString());
}

// Age counts quarters of a year here, as AgeAtDeath shows. Above 3 the animal has had its first
// birthday, and from then on only years are asked for.
std::string Age(const SimSuperPet& animal) {
    return CapitalizeString(animal.AgeStringAndCanSayKittenOrPuppyAndIncludeYearsOnly(true, animal.Age > 3));
}

std::string Gender(const SimSuperPet& animal) {
    return CapitalizeString(animal.GenderString());
}

// The colour is that of its face, which an animal gets when it is first looked at.
std::string Color(const SimSuperPet& animal) {
    // Called for its effect alone; the emoji is dropped. Without it, an animal nobody has looked
    // at yet would have no EmojiScript and so no color.
    EmojiHub::EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(animal, false, false);
    if (!animal.EmojiScript) return "";
    return CapitalizeAllMajorWordsInString(animal.EmojiScript->GetColorString().value_or(""));
}

std::string KnownDiseases(const std::vector<SimSuperPetDisease*>& diseases) {
    return Diagnosed(diseases);
}

// ---- Small pets

std::string Age(const SimPet& pet) {
    // A small pet's Age is in whole years, unlike that of a dog or cat. At 0 it gets the word for
    // its young, or "Baby" if its kind has none.
    if (pet.Age > 0) return Years(pet.Age);
    const std::string young = pet.PetType()->AnimalStringIfBaby();
    return young.empty() ? "Baby" : young;
}

std::string Gender(const SimPet& pet) {
    return pet.Gender == GENDER::FEMALE ? "Female" : "Male";
}

std::string Color(const SimPet& pet) {
    if (pet.Animal == PET_ANIMAL::PRIMATE) return "";  // an ape's card reads like a person's
    return CapitalizeAllMajorWordsInString(pet.ColorString);
}

// ---- Persons

std::string NameAndAge(const SimPerson& person) {
    return person.Name.FullName() + (person.Age > 0 ? " (Age " + std::to_string(person.Age) + ")" : " (Baby)");
}

std::string Gender(const SimPerson& person) {
    return CapitalizeString(person.GenderString());
}

std::string Sexuality(const SimPerson& person) {
    // All three conditions must hold; for everybody else the text is empty, which says no more
    // than that nothing is told.
    const bool isTold = person.Age >= ADULT_AGE && person.IsGay() && !person.HasIdentifiedAsDifferentGender();
    return isTold ? CapitalizeString(person.SexualityString()) : "";
}

std::string ForeignBirthplace(const SimPerson& person) {
    // Countries are compared, not towns, so someone who moved within a country gets an empty text.
    const bool isForeign = person.PlaceOfBirth->CountryCode != person.PlaceOfResidence->CountryCode;
    return isForeign ? person.PlaceOfBirth->Description() : "";
}

std::string Education(const SimPerson& person) {
    // Empty for a student. The Script is read unchecked, so the person must have one, as in
    // KnownDiseases below.
    const bool isStudent = person.Script->OccupationType == OCCUPATION_TYPE::STUDENT;
    return isStudent ? "" : CapitalizeString(person.EducationString());
}

std::string KnownDiseases(const SimPerson& person) {
    return Diagnosed(person.Script->DiseaseArray);
}

// ---- Homes

std::string Animals(const SimHabitat& habitat) {
    // Only the living are named, dogs and cats before small pets, each with its kind in
    // parentheses.
    std::vector<std::string> animals;
    for (const SimSuperPet* animal : habitat.GetAllAliveSuperPets()) {
        animals.push_back(animal->Name.Name + " (" + CapitalizeString(animal->PetString()) + ")");
    }
    for (const SimPet* pet : habitat.GetAllAlivePets()) {
        animals.push_back(pet->Name + " (" + CapitalizeString(pet->PetString()) + ")");
    }
    return GroupedStringForStringArray(animals);
}

// ---- Deaths

std::string AgeAtDeath(int years) {
    // The second text still holds the template <his/her>, so it has to go through a parser before
    // it is shown.
    return years > 0 ? "at the age of " + std::to_string(years) : "before <his/her> first birthday";
}

// With Age in quarters, 3 gives "9 months" and 9 gives 9 / 4 = 2 years. Zero goes first, as it
// would read "0 months". Ages below 4 never reach the division, so the years passed on are at
// least 1 and the text about a first birthday isn't used for dogs and cats.
std::string AgeAtDeath(const SimSuperPet& animal) {
    if (animal.Age == 0) return "while less than a week old";
    if (animal.Age < 4) return "at the age of " + std::to_string(animal.Age * 3) + " months";
    return AgeAtDeath(animal.Age / 4);
}

}  // namespace Tavrine::Portraits
