#pragma once

#include "data/Lookup.h"
#include "data/Query.h"
#include "data/Things.h"

// Cars, houses, streets, weapons, drinks, journeys, heirlooms and what people wear.
namespace Tavrine {

namespace DataHub {

// ---- Cars. The cheaper one is, the more often it is seen.

extern const Query<DataCarModel> GetRandomCarModel;  // mostly a car for a family
extern const Query<DataCarModel, CAR_TYPE> GetRandomCarModelForType;
extern const Lookup<DataCarModel, std::string_view, std::string_view> GetCarModelForMakeAndModel;
CAR_COLOR GetRandomColorForCarType(CAR_TYPE type);

// ---- Houses and streets

extern const Query<DataHouseType> GetRandomHouseType;  // palaces can only be had by name
extern const Lookup<DataHouseType, std::string_view> GetHouseTypeForName;
extern const Query<DataStreetName, STREET_TYPE> GetRandomStreetNameForType;

// ---- Weapons and drinks

extern const Query<DataWeapon> GetRandomAssaultWeapon;

// ---- Journeys

// For people who live in that city of that country.
extern const TextQuery<DataVacationDestination, std::string_view, std::string_view> GetRandomVacationDestination;

// ---- Heirlooms

extern const Lookup<DataHeirloom, int> GetHeirloomForIndex;

// ---- What people wear

extern const Query<DataAccessoryMask> GetRandomAccessoryMask;
extern const Lookup<DataAccessoryHeadwear, int> GetAccessoryHeadwearForIndex;
extern const Lookup<DataAccessorySunglasses, int> GetAccessorySunglassesForIndex;
extern const Lookup<DataAccessoryMask, int> GetAccessoryMaskForIndex;

extern const Query<DataAccessoryHeadwear, GENDER, Arg::Age, Arg::Craziness, std::string_view>
    GetRandomAccessoryHeadwearForGenderAndAgeAndCrazinessAndCountryCode;
extern const Query<DataAccessorySunglasses, GENDER, Arg::Age, Arg::Craziness>
    GetRandomAccessorySunglassesForGenderAndAgeAndCraziness;

// ---- Nothing in the game asks for this today

extern const Lookup<DataWeapon, std::string_view> GetWeaponWithName;
extern const Query<DataAlcohol> GetRandomAlcohol;
extern const Query<DataAlcohol> GetRandomAlcoholForBar;
extern const Query<DataAlcohol> GetRandomAlcoholForClub;
extern const Query<DataVacationDestination> GetRandomUncommonVacationDestination;

extern const Query<DataHeirloom> GetRandomHeirloom;
const DataHeirloom* GetVeryCommonHeirloom();  // one of the commonest
int GetTotalHeirloomCommonnessScore();        // the odds of each are its own score divided by this

extern const Query<DataAccessoryHeadwear> GetRandomAccessoryHeadwear;
extern const Query<DataAccessorySunglasses> GetRandomAccessorySunglasses;
std::vector<const DataAccessoryHeadwear*> GetAllAccessoriesHeadwear();  // by index

}  // namespace DataHub
}  // namespace Tavrine
