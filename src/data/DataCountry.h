#pragma once

#include <algorithm>
#include <cstdint>
#include <string>
#include <vector>

#include "core/Types.h"
#include "data/Table.h"

namespace Tavrine {

struct SimPersonName;

enum class PERSON_NAME_TYPE { MALE = 1, FEMALE = 2, SURNAME = 3 };

// A first name or surname that people of one country have.
struct DataName {
    std::string CountryCode;
    PERSON_NAME_TYPE Type = PERSON_NAME_TYPE::SURNAME;
    std::string Name;
    int SkinColor = 0;  // 0 (light) to 6 (dark)
};

// A country in which lives take place: its cities, its people's names, its prices, schools and laws. `Code` is the
// key that saved places keep. All prices refer to the country "us".
struct DataCountry {
    std::string Name, Continent, Code;
    bool DefiniteArticle = false;  // "the Netherlands"
    std::string Demonym, Adjectival, Language, Currency;
    bool ReversesNames = false;  // the surname comes first
    std::vector<std::string> Cities, PortCities;
    std::string Religion;
    std::vector<std::string> Disasters;
    bool HasNoWinter = false;
    int TravelAppeal = 0, Volatility = 0, Strictness = 0, Corruption = 0;
    int WarZoneDanger = 0;             // 0 is peace, 5 the worst war
    std::vector<std::string> Enemies;  // codes
    int64_t Population = 0;
    float PriceOfCoke = 0, RentIndex = 0, Hdi = 0;
    int WorkWeek = 0;
    float TopTaxRate = 0, EstateTaxRate = 0;  // percent
    int LifeExpectancyMale = 0, LifeExpectancyFemale = 0, RetirementAgeMale = 0, RetirementAgeFemale = 0;
    int DrivingAge = 0, ConsentAge = 0, DrinkingAge = 0;
    std::string SchoolTier1Name, SchoolTier2Name, SchoolTier3Name;
    int SchoolTier1StartAge = 0, SchoolTier2StartAge = 0, SchoolTier3StartAge = 0;  // tier 2 at 0: no middle school
    int SchoolGraduationAge = 0, SchoolLegalDropoutAge = 0;
    std::vector<std::string> DeathPenaltyMethods;
    bool Prostitution = false, Gambling = false, GaySex = false, GayMarriage = false, FreeCollege = false;
    bool Alcohol = false, Abortion = false, ConjugalVisits = false, ArrangedMarriage = false;
    bool FreeHealthcare = false, SocialMedia = false, Surrogacy = false;
    int SkinColor1 = 0, SkinColor2 = 0, SkinColor3 = 0;
    bool NameChangingMale = false, NameChangingFemale = false, NameChangingHyphenation = false;
    std::vector<std::string> ImmigrantCountries;
    std::vector<const DataName*> MaleNames, FemaleNames, LastNames;

    // "the Netherlands", "Chad"
    std::string FullName() const;

    // ---- Names of people and cities (world/people/DataCountryNames.cpp)

    std::vector<std::string> GetLastNamesStringArray() const;
    std::string GetRandomFirstNameForGender(GENDER gender) const;
    std::string GetRandomFirstNameForGenderAndTryToStartWithSameLetterAsName(
        GENDER gender, const std::string& name) const;
    std::string GetRandomLastNameAndCanBeCustom(bool canBeCustom) const;
    bool CountryHasHyphenatedNames() const;

    // `block`: a name of the player's own is given only once in this life.
    SimPersonName GetRandomFullPersonNameOfGenderAndCanBeCustomAndBlockFromFutureUse(
        GENDER gender, bool canBeCustom, bool block) const;

    // The country's cities and those that the player added, sorted.
    std::vector<std::string> GetCitiesArray() const;
    std::string GetRandomCity() const;
    std::string GetRandomPortCity() const;  // empty without a port

    // ---- Everything else

    int GetLifeExpectancyForGender(GENDER gender) const;
    int GetRetirementAgeForGender(GENDER gender) const;
    int GetWarZoneAnnualDeathOdds() const;  // one in so many

    int GetARandomSkinColor() const;
    int GetASkinColorForNameAndGender(const SimPersonName& name, GENDER gender) const;
    int PercentOfPopulationToOverrideToBeBlack() const;

    bool MiddleSchoolExists() const { return SchoolTier2StartAge != 0; }
    // Nobody marries or becomes a parent before: out of school, and at least 19.
    int FamilyAge() const { return std::max(SchoolGraduationAge + 1, 19); }

    // The local price level: 1 in the United States.
    float CostOfLiving() const;
    // An amount of US dollars at the local price level.
    int AdjustForCostOfLiving(float amount) const;
    int GetLocalCostForAmountWithMinimumCostAndRoundTo(float amount, int minimum, int step) const;
    int GetLocalRealEstateCostForAmountWithMinimumCostAndRoundTo(float amount, int minimum, int step) const;

    // ---- Nothing in the game asks for this today

    std::vector<std::string> GetMaleNamesStringArray() const;
    std::vector<std::string> GetFemaleNamesStringArray() const;
    std::string GetRandomTopTierCity() const;
    std::string GetRandomBottomTierCity() const;

    bool HasDeathPenalty() const;
    int SchoolTierForAge(int age) const;  // 1 to 3; 0: not at school
    int YearsInSchoolTier(int tier) const;
    int YearsLeftInSchoolTierForAge(int tier, int age) const;
};

namespace DataHub {
extern const Table<DataCountry> CountrySet;
extern const Table<DataName> NameSet;
}  // namespace DataHub

}  // namespace Tavrine
