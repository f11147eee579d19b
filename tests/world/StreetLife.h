/*
 * Builds the smallest life that the animal tests can run on and makes it the current one of the
 * GameManager. The constructor sets up breed, city and street in that order and adds the hero
 * last, because Add reads the breed and the street's place. Tests then call AddNeighbor for more
 * dogs. The destructor takes the life away from the GameManager again, so two of these can't be in
 * use at once.
 */
#pragma once

#include <memory>
#include <string>

#include "core/GameManager.h"
#include "data/DataCountry.h"
#include "data/DogsAndCats.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/SimHabitatStreet.h"
#include "world/life/Life.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

// A life small enough to see through: a beagle on a street, without any table.
struct StreetLife {
    // Animals are given the address of this breed. It is declared before Life and so destroyed
    // after it.
    DataSuperPetType Beagle;
    DataCountry Country;
    std::shared_ptr<Tavrine::Life> Life = std::make_shared<Tavrine::Life>();
    SimHabitat* Street = nullptr;
    SimSuperPetHero* Hero = nullptr;

    StreetLife() {
        Beagle.SuperPetType = SUPER_PET_TYPE::DOG;
        Beagle.Breed = Beagle.Index = "beagle";
        Beagle.Lifespan = 12;
        Beagle.SizeScore = Beagle.CostScore = 3;
        Beagle.FightingScore = 50;
        Country.Code = "us";

        GameManager::Inst().Life = Life;
        SimPlace* city = Life->Objects.Make<SimPlace>();
        city->SetCountry(Country);
        Life->AllPlacesArray = {city};
        Street = Life->Objects.Make<SimHabitatStreet>();
        Street->HabitatType = HABITAT::STREET;
        Street->Name = "Mulberry Street";
        Street->Place = city;
        Street->HabitatSetUp = true;
        city->HabitatArray = {Street};
        Life->Habitat = Street;
        Hero = Life->Hero = Add<SimSuperPetHero>("Rex");
    }
    ~StreetLife() { GameManager::Inst().Life = nullptr; }

    SimSuperPet* AddNeighbor(const std::string& name) {
        SimSuperPet* animal = Add<SimSuperPet>(name);
        animal->Script = Life->Objects.Make<SimSuperPetScript>();
        animal->Script->Delegate = animal;
        animal->Script->Habitat = HABITAT::STREET;
        // No test reaches this age, so a neighbor can grow old without its planned death getting
        // in the way.
        animal->Script->Death.AgeAtDeath = 1000;
        Street->SuperPetArray.push_back(animal);
        return animal;
    }

private:
    template <class T>
    T* Add(const std::string& name) {
        T* animal = Life->Objects.Make<T>();
        animal->SetPetType(&Beagle);
        animal->Name.Name = name;
        animal->PlaceOfResidence = animal->PlaceOfBirth = Street->Place;
        animal->SuperPetID = Life->GenerateSuperPetID();
        return animal;
    }
};

}  // namespace Tavrine
