#pragma once

#include <string>
#include <vector>

#include "core/Types.h"
#include "data/Table.h"

// What people own, drink, wear and swing, and where they live and travel.
namespace Tavrine {

struct DataCountry;

enum class CAR_COLOR {
    BEIGE = 1,
    BLACK = 2,
    BLUE = 3,
    BROWN = 4,
    BURGUNDY = 5,
    CREAM = 6,
    GOLD = 7,
    GRAY = 8,
    GREEN = 9,
    MUSTARD = 10,
    OLIVE = 11,
    ORANGE = 12,
    PINK = 13,
    PURPLE = 14,
    RED = 15,
    SEAFOAM = 16,
    SILVER = 17,
    TAN = 18,
    TURQUOISE = 19,
    WHITE = 20,
    YELLOW = 21
};

enum class CAR_TYPE {
    NONE = 0,
    HATCHBACK = 1,
    COUPE = 2,
    CONVERTIBLE = 3,
    SEDAN = 4,
    WAGON = 5,
    SUV = 6,
    MINIVAN = 7,
    TRUCK = 8
};

enum class STREET_TYPE { RESIDENTIAL = 1, RURAL = 2, CITY = 3 };
enum class VACATION_CLASS { BUDGET = 0, ECONOMY = 1, BUSINESS = 2, FIRST = 3, PRIVATE = 4 };
enum class ACCESSORY { HEADWEAR = 0, SUNGLASSES = 1, MASK = 2, NUMBER_OF_ACCESSORIES = 3 };

// Saved cars keep the make and the model.
struct DataCarModel {
    std::string Make, Model;
    CAR_TYPE CarType{};
    float Cost = 0;
    int DepreciationScore = 0, ReliabilityScore = 0, LongevityScore = 0, CoolScore = 0, EaseOfTheftScore = 0;
    bool Unavailable = false;

    int LifespanYears() const;

    // ---- Nothing in the game asks for this today

    float AccidentPronenessScore() const;  // 0 to 100
};

struct DataHouseType {
    std::string Name;  // the key
    std::string EmojiFileName;
    std::vector<std::string> AlternateNameArray;
    bool RequiresHomeAfterName = false;
    std::vector<std::string> DescriptorArray;
    int MinBedrooms = 0, MaxBedrooms = 0, MinBathrooms = 0, MaxBathrooms = 0, MinAge = 0, MaxAge = 0;
    bool AppreciatesInValue = false;
    int PriceScore = 0, CommonnessScore = 0, HauntedScore = 0, MaxPets = 0;
    bool HorsesAllowed = false, HasGarden = false, Royal = false;
    STREET_TYPE StreetType = STREET_TYPE::RESIDENTIAL;
};

struct DataStreetName {
    std::string Name;
    bool AddStreetType = false;  // "Mill" becomes "Mill Lane"
    int AffluenceScore = 0, CommonnessScore = 0;
    bool CanBeResidential = false, CanBeRural = false, CanBeCity = false;

    bool CanBeType(STREET_TYPE type) const;
};

struct DataWeapon {
    std::string Name;  // the key
    bool Plural = false;
    std::string Verb;  // "He {stabbed} your ear!"
    int DangerScore = 0;
    bool FoundInPrison = false, Medieval = false;

    std::string GetNameWithIndefiniteArticle() const;
};

struct DataAlcohol {
    std::string Name, EmojiFileName;
    std::string Indefinite;  // "a glass of port"
    std::string Singular, Plural;
    bool ClubDrink = false, BarDrink = false;
};

struct DataVacationDestination {
    std::string Name, Context;  // "Valparaiso", "Chile"
    bool UseContextInDescription = false, UsesDefiniteArticle = false;
    std::string CountryName, Continent;
    int CostScore = 0, AppealScore = 0, DangerScore = 0, CommonnessScore = 0;

    std::string GetDescriptionAndCapitalizeAndUseTrailingCommaIfApplicable(bool capitalize, bool comma) const;

    // ---- Nothing in the game asks for this today

    std::string GetListTitle() const;
    float CostOfVacationForClassAndDaysFromCountry(
        VACATION_CLASS vacationClass, int days, const DataCountry& country) const;
    static std::string VacationClassStringForClass(VACATION_CLASS vacationClass);
};

struct DataHeirloom {
    int IndexNI = 0;  // the key
    std::string Name, ShortName, PossessiveName;
    bool IndefiniteArticle = false, DefiniteArticle = false, Plural = false, CanBeRefurbished = false;
    int MinValue = 0, MaxValue = 0;
    bool Appreciates = false;
    int CommonnessScore = 0;

    std::string GetShortHandNameAndCapitalize(bool capitalize) const;
    std::string GetLongHandNameAndCapitalize(bool capitalize) const;

    // ---- Nothing in the game asks for this today

    std::string GetPossessiveNameAndCapitalize(bool capitalize) const;
    std::string GetPossessiveNameWithArticleInPerson(int person) const;  // 1 "my", 2 "your"
    std::string DescriptionWithArticle() const;
    std::string GetAverageValueString() const;
    std::string GetOddsString() const;
    std::string GetInformationalStringForReward() const;
};

// What people wear in their pictures. A face keeps the `Index`.
struct DataAccessory {
    ACCESSORY Type = ACCESSORY::HEADWEAR;
    int Index = 0;
    std::string Name, Color;
    int CommonnessScore = 0;
    GENDER Gender = GENDER::BOTH;
    int MinAge = 0, MaxAge = 0, MinCraziness = 0;

    std::string GetColorString() const;  // "red/blue"
};
struct DataAccessoryHeadwear : DataAccessory {
    bool Brim = false;                      // it covers what is worn on the eyes
    std::vector<std::string> CountryArray;  // codes where it's worn; "none" or nothing: not in the draw by country
};
struct DataAccessorySunglasses : DataAccessory {
    DataAccessorySunglasses() { Type = ACCESSORY::SUNGLASSES; }
};
struct DataAccessoryMask : DataAccessory {
    DataAccessoryMask() { Type = ACCESSORY::MASK; }
};

namespace DataHub {
extern const Table<DataCarModel> CarModelSet;
extern const Table<DataHouseType> HouseTypeSet;
extern const Table<DataStreetName> StreetNameSet;
extern const Table<DataWeapon> WeaponSet;
extern const Table<DataAlcohol> AlcoholSet;
extern const Table<DataVacationDestination> VacationDestinationSet;
extern const Table<DataHeirloom> HeirloomSet;
extern const Table<DataAccessoryHeadwear> AccessoryHeadwearSet;
extern const Table<DataAccessorySunglasses> AccessorySunglassesSet;
extern const Table<DataAccessoryMask> AccessoryMaskSet;
}  // namespace DataHub

}  // namespace Tavrine
