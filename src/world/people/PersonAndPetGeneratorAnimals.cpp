// Dogs, cats, litters and small pets.
#include "content/DogsAndCats.h"
#include "content/SmallPets.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/Pool.h"
#include "meta/CustomPetManager.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimPlace.h"
#include "world/people/Surroundings.h"

namespace Tavrine::PersonAndPetGenerator {

using GameReference::GetRandomNumber;

namespace {

// How much an animal that has never met the hero likes it: mostly below `usual`, now and then more.
float Fondness(int oneIn, int usual, int most) {
    const bool special = GetRandomNumber(0, oneIn) == oneIn - 1;
    return static_cast<float>(GetRandomNumber(0, special ? most : usual));
}

bool IsPureBredIn(HABITAT habitat) {
    switch (habitat) {
        case HABITAT::HOUSEHOLD:
            return GetRandomNumber(0, 5) < 4;
        case HABITAT::STREET:
            return GetRandomNumber(0, 3) == 0;
        case HABITAT::SHELTER:
            return GetRandomNumber(0, 2) == 0;
        case HABITAT::PET_STORE:
            return true;
        case HABITAT::UNKNOWN:
            break;
    }
    return false;
}

// One of the player's own animals that isn't about in this life yet, or null.
const CustomPet* FreeCustomPet(SUPER_PET_TYPE species, const SimHabitat& home) {
    const CustomPetManager& manager = CustomPetManager::Manager();
    if (!manager.ShouldTryToUseCustomPet()) return nullptr;
    const CustomPet* pet = manager.GetRandomCustomPet(species);
    if (!pet) return nullptr;
    const std::string& name = pet->SuperPetName.Name;
    const SimSuperPetHero& hero = *GameManager::Hero();
    if (name == hero.Name.Name || name == hero.NameAtBirth.Name) return nullptr;  // the player is playing it
    std::vector<std::string>& used = GameManager::Inst().Life->CustomPetsNameUsedArray;
    if (std::ranges::count(used, name) > 0 || Surroundings::HasAnimalCalled(home, name)) return nullptr;
    used.push_back(name);
    return pet;
}

void Plan(SimSuperPet& animal, HABITAT habitat) {
    animal.Script = animal.Home->Make<SimSuperPetScript>();
    animal.Script->SetupForSuperPetInHabitat(animal, habitat);
}

}  // namespace

SimSuperPet* GenerateRandomSuperPetOfTypeForHabitatInPlaceAndIsBaby(SUPER_PET_TYPE type, const SimHabitat& home,
                                                                    bool isBaby, bool canBeCustom) {
    const HABITAT habitat = home.HabitatType;
    SimSuperPet& animal = *home.Home->Make<SimSuperPet>();
    animal.Create();
    animal.PlaceOfBirth = animal.PlaceOfResidence = home.Place;

    const SimSuperPetHero* hero = GameManager::Hero();
    const bool heroSpecies = hero && hero->PetType() && hero->PetType()->SuperPetType == type;
    const CustomPet* custom = canBeCustom ? FreeCustomPet(type, home) : nullptr;
    const bool pureBred = IsPureBredIn(habitat);
    bool possibleMate = false;  // of the hero's own breed, and never neutered
    if (custom) {
        animal.SetPetType(DataHub::GetSuperPetTypeForIndex(custom->SuperPetIndex));
        animal.SetRandomColor();
        animal.Gender = custom->Gender;
        animal.Name = custom->SuperPetName;
    } else {
        if (heroSpecies && GetRandomNumber(0, 4) <= 2)
            animal.Gender = hero->Gender == GENDER::MALE ? GENDER::FEMALE : GENDER::MALE;
        animal.GenderAtBirth = animal.Gender;  // breed and name go by it
        possibleMate = pureBred && heroSpecies && !hero->Fixed && hero->PetType()->Gender == GENDER::BOTH &&
                       GetRandomNumber(0, 5) == 0;
        animal.SetPetType(possibleMate ? hero->PetType()
                                       : DataHub::GetRandomSuperPetTypeForSuperPetAndIsPureBred(
                                             type, animal.Gender, Arg::IsPureBred{pureBred}));
        animal.SetRandomColor();
        animal.Name.Name = Surroundings::NameNewAnimal(home, animal.GetPossibleNamesForHabitat(habitat));
    }
    animal.GenderAtBirth = animal.Gender;
    animal.NameAtBirth = animal.Name;

    if (!isBaby) {
        const int lifeLength = animal.GetPossibleNaturalDeathAge();
        if (habitat == HABITAT::PET_STORE)
            animal.Age = GetRandomNumber(0, lifeLength / 4);
        else {
            const bool young = GetRandomNumber(0, 3) < 2;
            animal.Age = GetRandomNumber(0, young ? lifeLength / 2 : lifeLength);
        }
    }
    if (habitat == HABITAT::STREET || habitat == HABITAT::SHELTER)
        animal.HeroRelationshipStrength = Fondness(4, 10, 40);
    else if (habitat != HABITAT::UNKNOWN)
        animal.HeroRelationshipStrength = Fondness(4, 25, 70);
    animal.SetHabitatAndBreedSpecificAttributesForHabitat(habitat);

    animal.HabitatTypeAtBirth = habitat;
    if (!possibleMate) {
        if (habitat == HABITAT::HOUSEHOLD || habitat == HABITAT::SHELTER)
            animal.Fixed = animal.Att_aggression < GetRandomNumber(0, 30) || GetRandomNumber(0, 5) == 0;
        if (habitat == HABITAT::PET_STORE) animal.Fixed = animal.Att_aggression < GetRandomNumber(0, 75);
    }
    if (habitat == HABITAT::PET_STORE) animal.UpdatePetStoreValue();
    Plan(animal, habitat);
    return &animal;
}

// ---- Litters

namespace {

float Inherited(float mother, float father) {
    return std::clamp((mother + father) * 0.5f - 5 + GetRandomNumber(0, 10), 0.0f, 100.0f);
}

// The breed of a pup, and whether it only looks like one.
void InheritBreed(SimSuperPet& pup, const SimSuperPet& mother, const SimSuperPet& father) {
    const DataSuperPetType* motherBreed = mother.PetType();
    const DataSuperPetType* fatherBreed = father.PetType();
    const bool isDog = motherBreed && motherBreed->SuperPetType == SUPER_PET_TYPE::DOG;
    const DataSuperPetType* mixed = DataHub::GetSuperPetTypeForIndex(isDog ? "dog53" : "cat1");
    if (mother.Index == father.Index) {
        pup.IsPurebredMix = mother.IsPurebredMix && father.IsPurebredMix;
        pup.SetPetType(motherBreed);
        return;
    }
    std::vector<const DataSuperPetType*> breeds = {mixed};
    if (motherBreed && motherBreed->PureBred && !mother.IsPurebredMix) breeds.push_back(motherBreed);
    if (fatherBreed && fatherBreed->PureBred && !father.IsPurebredMix) breeds.push_back(fatherBreed);
    const DataSuperPetType* breed = GameReference::PickRandom(breeds);
    pup.IsPurebredMix = breed != mixed;
    pup.SetPetType(breed);
}

SimSuperPet* MakePup(Pool& pool, const SimSuperPet& mother, const SimSuperPet& father, HABITAT habitat,
                     SimPlace& place) {
    SimSuperPet& pup = *pool.Make<SimSuperPet>();
    pup.Create();
    pup.PlaceOfBirth = &place;
    pup.PlaceOfResidence = &place;
    InheritBreed(pup, mother, father);
    if (const DataSuperPetType* breed = pup.PetType())
        pup.EmojiScript = pool.Make<SuperPetEmojiScript>(&mother, &father, breed->SuperPetType, breed->Breed);
    pup.SetRandomColor();
    pup.HeroRelationshipStrength =
        GetRandomNumber(0, 4) <= 2 ? 40.0f + GetRandomNumber(0, 40) : static_cast<float>(GetRandomNumber(0, 80));
    pup.HabitatTypeAtBirth = habitat;

    const auto inherit = [&](std::initializer_list<float SimSuperPet::*> attributes) {
        for (const auto attribute : attributes) pup.*attribute = Inherited(mother.*attribute, father.*attribute);
    };
    inherit({&SimSuperPet::Att_happiness});
    const bool healthy = GetRandomNumber(0, 4) <= 2;
    pup.Att_health = healthy ? 90.0f + GetRandomNumber(0, 10) : static_cast<float>(GetRandomNumber(0, 101));
    inherit({&SimSuperPet::Att_intelligence, &SimSuperPet::Att_appearance, &SimSuperPet::Att_respect});
    pup.CalibrateAttentionAttribute();
    inherit({&SimSuperPet::Att_discipline, &SimSuperPet::Att_willpower, &SimSuperPet::Att_wiliness,
             &SimSuperPet::Att_craziness, &SimSuperPet::Att_aggression, &SimSuperPet::MaxFightingAttribute});
    pup.MaxFightingAttributeWasSet = true;
    return &pup;
}

}  // namespace

std::vector<SimSuperPet*> GenerateSuperPetLitterForParents(Pool& pool, const std::vector<SimSuperPet*>& parents,
                                                           HABITAT habitat, SimPlace& place) {
    const SimSuperPet* mother = nullptr;
    std::vector<const SimSuperPet*> males;
    for (const SimSuperPet* parent : parents) {
        if (parent->Gender == GENDER::FEMALE)
            mother = parent;
        else
            males.push_back(parent);
    }
    if (!mother || males.empty()) return {};

    int size = 3;
    if (GetRandomNumber(0, 3) == 2) size = GetRandomNumber(0, 3) + 1 + (parents.size() > 2 ? 1 : 0);

    // Where the hero had a part, all pups count as its own, whomever they take after. An only pup takes after the hero.
    const SimSuperPet* hero = GameManager::Hero();
    const bool heroIsFather = std::ranges::count(males, hero) > 0;
    std::vector<SimSuperPet*> litter;
    for (int number = 1; number <= size; number++) {
        const SimSuperPet* father = GameReference::PickRandom(males);
        if (size == 1 && heroIsFather) father = hero;
        SimSuperPet* pup = MakePup(pool, *mother, *father, habitat, place);
        pup->MotherSuperPetID = mother->SuperPetID;
        if (heroIsFather) pup->FatherSuperPetID = hero->SuperPetID;
        Plan(*pup, habitat);
        litter.push_back(pup);
    }
    return GameReference::RandomizeOrderOfArray(litter);
}

// ---- Small pets

namespace {

SimPet* MakePet(const DataPetType* breed, PET_SOURCE source, const SimHabitat& habitat) {
    if (!breed) return nullptr;
    SimPet* pet = habitat.Home->Make<SimPet>();
    pet->Create(*breed, source, habitat);
    return pet;
}

PET_SOURCE StoreOrShelter() {
    return GetRandomNumber(0, 3) < 2 ? PET_SOURCE::PET_STORE : PET_SOURCE::SHELTER;
}

const DataPetType* StreetBreed(bool dangerous) {
    using enum PET_ANIMAL;
    if (dangerous) {
        return GetRandomNumber(0, 4) < 3 ? DataHub::GetRandomPetTypeForAnimal(BIG_CAT)
                                         : DataHub::GetPetTypeForAnimalAndBreed(PRIMATE, "gorilla");
    }
    const PET_ANIMAL animal =
        GameReference::PickRandom<PET_ANIMAL>({SNAKE, SNAKE, SNAKE, SNAKE, SNAKE, RODENT, RODENT, RODENT, RODENT,
                                               RODENT, RODENT, RODENT, RODENT, BIG_CAT, PRIMATE, BIRD, BIRD});
    return animal == RODENT ? DataHub::GetPetTypeForAnimalAndBreed(RODENT, "rat")
                            : DataHub::GetRandomPetTypeForAnimal(animal);
}

}  // namespace

SimPet* GenerateHouseholdPetOfTypeInPlace(PET_ANIMAL animal, const SimHabitat& household) {
    const DataPetType* breed = DataHub::GetRandomPetTypeForAnimal(animal);
    SimPet* pet = MakePet(breed, StoreOrShelter(), household);
    if (pet) pet->HeroRelationshipStrength = Fondness(4, 25, 60);
    return pet;
}

SimPet* GenerateRandomStreetPetInPlace(const SimHabitat& street, bool forceDangerousAnimal) {
    const DataPetType* breed = StreetBreed(forceDangerousAnimal);
    SimPet* pet = MakePet(breed, StoreOrShelter(), street);
    if (!pet) return nullptr;
    if (DataHub::GetPetDiseaseTypeForAnimalAndString(breed->Animal, "rabies") &&
        pet->Att_craziness > GetRandomNumber(0, 200))
        pet->DiseaseArray.push_back({.Animal = breed->Animal, .DiseaseString = "rabies"});
    pet->HeroRelationshipStrength = Fondness(10, 5, 60);
    return pet;
}

SimPet* GenerateRandomPetStorePetInPlace(const SimHabitat& petStore) {
    using enum PET_ANIMAL;
    const PET_ANIMAL animal = GameReference::PickRandom<PET_ANIMAL>(
        {BIRD, BIRD, BIRD, FISH, RODENT, RODENT, RODENT, RODENT, RABBIT, RABBIT, RABBIT, SNAKE, SNAKE, TURTLE, TURTLE});
    SimPet* pet = MakePet(DataHub::GetRandomPetTypeForAnimal(animal), PET_SOURCE::PET_STORE, petStore);
    if (!pet) return nullptr;
    pet->HeroRelationshipStrength = Fondness(4, 30, 60);
    pet->UpdatePetStoreValue();
    return pet;
}

}  // namespace Tavrine::PersonAndPetGenerator
