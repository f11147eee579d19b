#include "meta/CustomLifeConfig.h"

#include <algorithm>

#include "avatars/pet/Breeds.h"
#include "content/DogsAndCats.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/UIAnalyticsManager.h"
#include "core/text/English.h"
#include "core/text/Letters.h"
#include "core/text/TypedNames.h"
#include "data/Countries.h"
#include "meta/SaveSlotManager.h"
#include "world/life/CustomHero.h"
#include "world/life/NewLife.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

using GameReference::GetRandomNumber;
using GameReference::PickRandom;
using TYPE = GOD_MODE_ATTRIBUTE_TYPE;

constexpr int AgeInPictures = 5;

// ---- The dice

void CustomLifeConfig::RandomizeCustomLifeWithSkew(bool skew) {
    LifeModified = nameEdited = editedAttributes = false;
    Gender = GetRandomNumber(0, 2) == 0 ? GENDER::MALE : GENDER::FEMALE;
    Pool scratch;
    Country = skew ? GameReference::GetRandomPlaceForNewLife(scratch)->Country() : DataHub::GetRandomCountry();
    City = PickRandom(Country->GetCitiesArray());
    Habitat = skew ? GameReference::GetRandomHabitatForNewLife()
                   : PickRandom<HABITAT>({HABITAT::HOUSEHOLD, HABITAT::STREET, HABITAT::SHELTER, HABITAT::PET_STORE});
    Breed = GameReference::GetRandomBreedForNewLifeInHabitat(Habitat, Gender, skew ? 0 : GetRandomNumber(0, 3));
    CreateRandomLook();
    FirstName = CreateRandomName();
    CreateRandomAttributes();
}

std::string CustomLifeConfig::CreateRandomName() const {
    return DataHub::GetRandomSuperPetNameForTypeAndGenderAndColorStringAndBreedStringAndHabitat(
        Breed->SuperPetType, Gender, Arg::Color{""}, Arg::Breed{Breed->Breed}, Habitat);
}

void CustomLifeConfig::CreateRandomAttributes() {
    Attributes.clear();
    const auto draw = [this](TYPE type, int least, int most) {
        Attributes.push_back(GodModeAttribute::OfAnimal(type, GetRandomNumber(least, most + 1)));
    };
    for (const TYPE type : {TYPE::HAPPINESS, TYPE::HEALTH, TYPE::INTELLIGENCE, TYPE::APPEARANCE, TYPE::KARMA,
                            TYPE::DISCIPLINE, TYPE::WILLPOWER})
        draw(type, 0, 100);
    draw(TYPE::STRENGTH, 30, 80);
    std::ranges::sort(Attributes, {}, &GodModeAttribute::Name);
}

// ---- Choices

void CustomLifeConfig::UpdateWithNames(const std::string& firstName) {
    nameEdited = true;
    FirstName = GameReference::ForceNameRulesInString(firstName);
}

void CustomLifeConfig::UpdateWithGender(GENDER gender) {
    if (std::exchange(Gender, gender) != gender && !nameEdited) FirstName = CreateRandomName();
}

void CustomLifeConfig::UpdateWithCountry(const DataCountry& country) {
    if (std::exchange(Country, &country) == &country) return;
    City = PickRandom(country.GetCitiesArray());
}

void CustomLifeConfig::UpdateWithBreed(const DataSuperPetType& breed) {
    if (std::exchange(Breed, &breed) == &breed) return;
    CreateRandomLook();
    if (!nameEdited) FirstName = CreateRandomName();
    breedHasBeenManuallyUpdated = true;
}

void CustomLifeConfig::UpdateWithAttributes(GodModeAttributes attributes) {
    Attributes = std::move(attributes);
    editedAttributes = true;
}

// In the cat edition the cats come first.
std::vector<const DataSuperPetType*> CustomLifeConfig::Breeds() {
    std::vector<const DataSuperPetType*> breeds = DataHub::GetAllAvailableSuperPetTypesAndCanIncludeCats(true);
    std::ranges::sort(breeds, Letters::ComesBefore, &DataSuperPetType::Breed);
    if (GameManager::Game == GAME::MIVESSA) std::ranges::stable_sort(breeds, {}, &DataSuperPetType::SuperPetType);
    return breeds;
}

std::string CustomLifeConfig::BreedTitle(const DataSuperPetType& breed) {
    return GameReference::CapitalizeAllMajorWordsInString(Letters::ToLower(breed.Breed));
}

// ---- Faces

static VodozoFaceContainer NewFace(const DataSuperPetType& breed, uint64_t seed) {
    return {seed, VODOZO_MOOD::HAPPY, AgeInPictures, breed.SuperPetType,
            Breeds::BreedIndexForBreedString(breed.Breed, FaceSeed(seed, 1))};
}

void CustomLifeConfig::CreateRandomLook() {
    LookText = NewFace(*Breed, FaceSeed(0, GameReference::GetRandomIdentifier())).GetData();
}

VodozoFaceContainer CustomLifeConfig::FaceOfBreed(const DataSuperPetType& breed) {
    VodozoFaceContainer face = NewFace(breed, 0);
    const Breeds::TypicalColours typical = Breeds::TypicalOf(breed.SuperPetType, face.Attributes.Breed);
    face.SetCoat(typical.Coat);
    face.SetEyeColor(typical.Eyes);
    return face;
}

VodozoFaceContainer CustomLifeConfig::Face() const {
    VodozoFaceContainer face;
    face.SetData(LookText);
    return face;
}

// ---- The birth

void CustomLifeConfig::StartCustomLife() const {
    SaveSlotManager& slots = SaveSlotManager::Manager();
    if (std::exchange(slots.WillSetUpNewSlotForNextNewLife, false)) slots.SetupNewSlot();

    VodozoFaceContainer newborn = Face();
    newborn.ExtrapolateDevolutionButKeepCurrentStage(false);
    CustomHero hero = {.Name = FirstName,
                       .SuperPetIndex = Breed->Index,
                       .Gender = Gender,
                       .Habitat = Habitat,
                       .CountryCode = Country->Code,
                       .City = City,
                       .LookText = newborn.GetData(),
                       .RandomCreation = !LifeModified};
    if (editedAttributes) {
        const auto value = [this](TYPE type) { return GetValueForAttribute(Attributes, type); };
        hero.EditedAttributes = {.Happiness = value(TYPE::HAPPINESS),
                                 .Health = value(TYPE::HEALTH),
                                 .Intelligence = value(TYPE::INTELLIGENCE),
                                 .Appearance = value(TYPE::APPEARANCE),
                                 .Karma = value(TYPE::KARMA),
                                 .Discipline = value(TYPE::DISCIPLINE),
                                 .Willpower = value(TYPE::WILLPOWER),
                                 .Strength = value(TYPE::STRENGTH)};
    }
    if (breedHasBeenManuallyUpdated) UIAnalyticsManager::LogEvent("game_breed_selected", {{"type", Breed->Breed}});
    GameManager::Inst().CreateNewCustomLife(hero);
}

}  // namespace Tavrine
