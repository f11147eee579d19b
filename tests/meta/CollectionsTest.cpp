#include <gtest/gtest.h>

#include "content/DogsAndCats.h"
#include "core/GameManager.h"
#include "core/saving/SavedFiles.h"
#include "core/text/Time.h"
#include "data/DataCountry.h"
#include "data/Things.h"
#include "lists/MainMenuManager.h"
#include "meta/AccessoryManager.h"
#include "meta/CustomCityManager.h"
#include "meta/CustomPersonManager.h"
#include "meta/CustomPetManager.h"
#include "meta/GameVars.h"
#include "meta/LoginRewardManager.h"

using namespace Tavrine;

namespace {

// In how many of a thousand tries something happens.
template <class Try>
int PerThousand(Try once) {
    int count = 0;
    for (int i = 0; i < 4000; i++) count += once();
    return count / 4;
}

}  // namespace

TEST(CustomPersons, TurnUpMoreOftenTheMoreThereAre) {
    CustomPersonManager& manager = CustomPersonManager::Manager();
    manager.CustomPersonArray.clear();
    EXPECT_EQ(PerThousand([&] { return manager.ShouldTryToUsePartialCustomPerson(); }), 0);
    manager.Add("[First Name]", "Park", GENDER::MALE);
    // A placeholder is counted for last names, but nobody can be called so.
    EXPECT_NEAR(PerThousand([&] { return manager.ShouldTryToUsePartialCustomPerson(); }), 125, 40);
    EXPECT_EQ(PerThousand([&] { return manager.ShouldTryToUseFullCustomPerson(); }), 0);
    EXPECT_EQ(manager.GetRandomCustomPerson(), nullptr);
    for (int i = 0; i < 25; i++) manager.Add("ann", "Lee", GENDER::FEMALE);
    EXPECT_NEAR(PerThousand([&] { return manager.ShouldTryToUseFullCustomPerson(); }), 333, 50);
    EXPECT_EQ(manager.GetRandomCustomPerson()->Name.FullName(), "Ann Lee");

    manager.SaveCustomPersons();
    SavedFiles::Finish();
    manager.LoadCustomPersons();
    EXPECT_EQ(manager.CustomPersonArray.size(), 26u);
    manager.CustomPersonArray.clear();
}

TEST(CustomPets, AreDogsAmongDogsAndCatsAmongCats) {
    CustomPetManager& manager = CustomPetManager::Manager();
    manager.CustomPetArray.clear();
    for (const DataSuperPetType* breed : DataHub::GetAllAvailableSuperPetTypesAndCanIncludeCats(true))
        manager.Add(breed->SuperPetType == SUPER_PET_TYPE::CAT ? "cat" : "dog", GENDER::MALE, breed->Index);
    manager.Add("nothing known", GENDER::MALE, "no such breed");
    for (int i = 0; i < 50; i++) {
        EXPECT_EQ(manager.GetRandomCustomPet(SUPER_PET_TYPE::CAT)->SuperPetName.Name, "cat");
        EXPECT_EQ(manager.GetRandomCustomPet(SUPER_PET_TYPE::DOG)->SuperPetName.Name, "dog");
    }
    manager.CustomPetArray.clear();
    EXPECT_EQ(manager.GetRandomCustomPet(SUPER_PET_TYPE::DOG), nullptr);
}

TEST(CustomCities, BelongToTheirCountry) {
    CustomCityManager& manager = CustomCityManager::Manager();
    const DataCountry& country = DataHub::CountrySet[0];
    manager.Add("Aaatown", country.Name);
    manager.Add("Nowhere", "no such country");
    ASSERT_EQ(manager.GetCustomCitiesForCountry(country).size(), 1u);
    EXPECT_EQ(country.GetCitiesArray().front(), "Aaatown");
    EXPECT_EQ(MainMenuManager::GetCustomCitiesList().ListItemArray.size(), 3u);
    manager.CustomCityArray.clear();
}

TEST(Accessories, AreOwnedOnce) {
    GameVars& vars = GameManager::Vars();
    vars.AcquiredHeadwearArray = AccessoryManager::GetDefaultAccessoryHeadwearArray();
    ASSERT_EQ(AccessoryManager::GetNumberOfAcquiredHeadwear(), 1);
    EXPECT_GE(AccessoryManager::GetAllAcquiredHeadwearArray()[0]->CommonnessScore, 4);
    AccessoryManager::AcquireAccessoryHeadwearIndex(std::atoi(vars.AcquiredHeadwearArray[0].c_str()));
    AccessoryManager::AcquireAccessoryHeadwearIndex(-5);
    EXPECT_EQ(vars.AcquiredHeadwearArray.size(), 2u);
    EXPECT_EQ(AccessoryManager::GetNumberOfAcquiredHeadwear(), 1);
}

TEST(LoginReward, ComesWithANewDay) {
    using namespace std::chrono;
    GameVars& vars = GameManager::Vars();
    const auto start = [&](year_month_day day, int hour) {
        TimeFormatter::StopClockAt(local_days(day) + hours(hour));
        return LoginRewardManager::CheckForAvailableLoginRewardOnNewSession();
    };
    vars.LoginRewardDateOfLastSession = "01/05/2026 11:00 PM";
    vars.LoginRewardLastEarnedOffline = false;
    EXPECT_FALSE(start(2026y / January / 5, 23));
    const auto reward = start(2026y / January / 6, 1);
    ASSERT_TRUE(reward);
    EXPECT_EQ(reward->NextRewardDate, local_days(2026y / January / 7));
    EXPECT_FALSE(start(2026y / January / 7, 1));  // the last one was earned offline
    EXPECT_EQ(vars.LoginRewardDateOfLastSession, "01/07/2026 01:00 AM");
    TimeFormatter::StopClockAt({});
}
