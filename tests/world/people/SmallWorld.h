#pragma once

#include <gtest/gtest.h>

#include "content/DogsAndCats.h"
#include "core/GameManager.h"
#include "data/Countries.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

// A life that has a hero, the city where it lives and a port in every other country, all still empty.
class SmallWorld : public testing::Test {
protected:
    SmallWorld() : life(std::make_shared<Life>()), pool(life->Objects) {
        GameManager::Inst().Life = life;
        for (const DataCountry& country : DataHub::CountrySet) {
            SimPlace* port = pool.Make<SimPlace>();
            port->SetCountry(country);
            port->PickRandomCity();
            life->AllPlacesArray.push_back(port);
            if (country.Code == "us") city = port;
        }
        hero = pool.Make<SimSuperPetHero>();
        hero->PlaceOfBirth = hero->PlaceOfResidence = city;
        hero->SetPetType(DataHub::GetSuperPetTypeForIndex("dog1"));
        life->Hero = hero;
    }
    ~SmallWorld() override { GameManager::Inst().Life = nullptr; }

    std::shared_ptr<Life> life;
    Pool& pool;
    SimPlace* city = nullptr;
    SimSuperPetHero* hero = nullptr;
};

}  // namespace Tavrine
