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

extern const Query<DataVacationDestination> GetRandomVacationDestination;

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

}  // namespace DataHub
}  // namespace Tavrine
