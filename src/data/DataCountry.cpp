/*
 * Works out what a country's row means for a life: its ages, its odds in a war, the skin colours
 * of its people and its local prices. The layouts further down fill the fields that these
 * calculations read. When the countries are there, each name row is filed under the country with
 * its code, as a pointer into NameSet; the skin colour of a person is looked up through those
 * lists. Prices are ratios to the row "us", so they need CountrySet to be filled first.
 */
#include "data/DataCountry.h"

#include <algorithm>
#include <map>

#include "core/Random.h"
#include "data/Columns.h"
#include "data/Countries.h"
#include "data/SimPersonName.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

std::string DataCountry::FullName() const {
    return (DefiniteArticle ? "the " : "") + Name;
}

// ---- Law, health and war

int DataCountry::GetLifeExpectancyForGender(GENDER gender) const {
    // Whatever isn't MALE reads the women's figure; the retirement age below does the same.
    return gender == GENDER::MALE ? LifeExpectancyMale : LifeExpectancyFemale;
}

int DataCountry::GetRetirementAgeForGender(GENDER gender) const {
    return gender == GENDER::MALE ? RetirementAgeMale : RetirementAgeFemale;
}

// The number is one in so many, so it falls as the danger grows: danger 1 takes the first entry,
// 125, and danger 5 the last, 18. Any other danger gives 100 and never reaches the array.
int DataCountry::GetWarZoneAnnualDeathOdds() const {
    static constexpr int odds[] = {125, 75, 37, 25, 18};
    return WarZoneDanger >= 1 && WarZoneDanger <= 5 ? odds[WarZoneDanger - 1] : 100;
}

// ---- Skin

int DataCountry::GetARandomSkinColor() const {
    // A draw up to 55 takes the first colour, a higher one the third. SkinColor2 isn't drawn here;
    // it only counts as at home in ForeignSkinColor.
    return GetRandomNumber(0, 101) <= 55 ? SkinColor1 : SkinColor3;
}

// The codes are compared as they stand, in lower case. The 0 for all other countries switches the
// override off, as no draw plus 1 is below 0.
int DataCountry::PercentOfPopulationToOverrideToBeBlack() const {
    return Code == "us" ? 25 : Code == "ca" ? 10 : Code == "au" || Code == "gb" ? 5 : 0;
}

// The skin colour that a name suggests, when it points to another part of the world; -1 otherwise.
static int ForeignSkinColor(
    const DataCountry& country, const std::vector<const DataName*>& rows, const std::string& name) {
    // The name must match exactly, and the first row decides if the list has it twice.
    const auto row = std::find_if(rows.begin(), rows.end(), [&](const DataName* row) { return row->Name == name; });
    if (row == rows.end()) return -1;
    const int color = (*row)->SkinColor;
    // Colour 0 is a real answer, so callers have to test for >= 0 and not for truth. With skin 1
    // at 1 and skin 2 at 2, a name of colour 2 gives -1 and one of colour 5 gives 5.
    return color == country.SkinColor1 || color == country.SkinColor2 ? -1 : color;
}

// The first name goes before the surname, and both go before the draw. Only then comes the small
// variation, which touches a colour that a name has settled, too.
int DataCountry::GetASkinColorForNameAndGender(const SimPersonName& name, GENDER gender) const {
    const int drawn = GetARandomSkinColor();
    const int byFirstName = ForeignSkinColor(*this, gender == GENDER::MALE ? MaleNames : FemaleNames, name.FirstName);
    const int byLastName = ForeignSkinColor(*this, LastNames, name.LastName);
    int color = byFirstName >= 0 ? byFirstName : byLastName >= 0 ? byLastName : drawn;
    // Only a drawn colour below 3 may be replaced, never one that a name suggested. The comparison
    // is strict: at 25, the draws 0 to 23 pass.
    if (byFirstName < 0 && byLastName < 0 && color < 3 &&
        GetRandomNumber(0, 100) + 1 < PercentOfPopulationToOverrideToBeBlack())
        color = 5 + GetRandomNumber(0, 2);

    // No two people are quite alike.
    const int variation = GetRandomNumber(0, Continent == "Asia" ? 100 : 15);
    // The ends of the scale move only inwards; otherwise 6 could become 7 and 0 could become -1.
    // In between, variations 0 and 1 take off a step and 2 and 3 add one: colour 3 turns into 2 or
    // 4 and otherwise stays. The wider range for Asia makes such shifts rarer, but moves a 0 or a
    // 6 inwards more often.
    if (color == 6) return variation < 6 ? 6 : 5;
    if (color == 0) return variation > 7 ? 1 : 0;
    return variation < 2 ? color - 1 : variation < 4 ? color + 1 : color;
}

// ---- Prices

// All prices are written for the United States. Without them every place costs the same.
static float Level(const DataCountry& here, float DataCountry::*price) {
    // The price is a pointer to a member, so that sodas and rents share this code. A soda at 1
    // here and 2 in the "us" row gives a level of 0.5. The test for > 0 keeps an empty reference
    // price from dividing by zero; a price of 0 in `here` gives level 0.
    const DataCountry* reference = DataHub::GetCountryForCountryCode("us");
    return reference && reference->*price > 0 ? here.*price / (reference->*price) : 1;
}

// One soda stands for all prices but those of homes, which go by RentIndex.
float DataCountry::CostOfLiving() const {
    return Level(*this, &DataCountry::PriceOfCoke);
}

// The cast cuts the fraction off: 25 dollars at level 0.5 are 12.5 and come out as 12.
int DataCountry::AdjustForCostOfLiving(float amount) const {
    return static_cast<int>(CostOfLiving() * amount);
}

// Rounds first and applies the minimum afterwards, so the result needn't be a multiple of the
// step: 1234 in steps of 100 is 1200, but with a minimum of 1250 it is 1250. A step below 1 counts
// as 1, as a remainder by 0 is undefined.
static int RoundedDown(int amount, int minimum, int step) {
    return std::max(minimum, amount - amount % std::max(step, 1));
}

int DataCountry::GetLocalCostForAmountWithMinimumCostAndRoundTo(float amount, int minimum, int step) const {
    return RoundedDown(AdjustForCostOfLiving(amount), minimum, step);
}

// Doesn't go through AdjustForCostOfLiving, which would price homes by the soda.
int DataCountry::GetLocalRealEstateCostForAmountWithMinimumCostAndRoundTo(float amount, int minimum, int step) const {
    return RoundedDown(static_cast<int>(Level(*this, &DataCountry::RentIndex) * amount), minimum, step);
}

// ---- The tables

namespace DataHub {

const Table<DataName> NameSet("names-all", [](Columns& column, DataName& row) {
    column.Text("countries", row.CountryCode, "codes, separated by ;");
    // Speaks of the cell that was read last, so it has to stay right behind its column.
    column.Refers(row.CountryCode, CountrySet, "code");
    // The numbers are cast to PERSON_NAME_TYPE, so they must stay equal to its values. A cell with
    // any other word reads as a surname.
    static constexpr CellWord types[] = {{"male", 1}, {"female", 2}, {"surname", 3}};
    column.Word("type", row.Type, types, PERSON_NAME_TYPE::SURNAME);
    column.Text("name", row.Name);
    column.Range("skin", row.SkinColor, 0, 6, "0 (light) to 6 (dark); empty: the country's first");
});

const Table<DataCountry> CountrySet(
    "countries",
    [](Columns& column, DataCountry& row) {
        column.Text("continent", row.Continent);
        column.Text("name", row.Name);
        column.Text("code", row.Code, "two lower-case letters: the key in saved lives");
        column.Flag("the", row.DefiniteArticle);
        column.Text("people", row.Demonym);
        column.Text("adjective", row.Adjectival);
        column.Text("language", row.Language);
        column.Flag("surname first", row.ReversesNames);
        column.List("cities", row.Cities, ';', "the more, the more lives begin here");
        column.List("ports", row.PortCities, ';', "some of the cities");
        // Needs both lists, so the cities must be read before the ports. The complaint goes to the
        // ports, the cell read last, and the names must agree to the letter: "lima" isn't found
        // among "Lima".
        for (const std::string& port : row.PortCities) {
            if (std::ranges::count(row.Cities, port) == 0) column.Complain("'" + port + "' is none of the cities");
        }
        column.Text("currency", row.Currency, "the sign before a number");
        column.Text("religion", row.Religion, "the one that out-of-place asks for; empty where it needn't");
        column.List("disasters", row.Disasters, ';');
        column.Flag("no winter", row.HasNoWinter, "no day is ever very cold");
        column.Score("travel appeal", row.TravelAppeal);
        column.Score("volatility", row.Volatility);
        column.Score("strictness", row.Strictness);
        column.Score("corruption", row.Corruption);
        column.Score("war", row.WarZoneDanger, "0 is peace");
        column.List("enemies", row.Enemies, ';', "codes; each names the other");
        column.RefersEach(row.Enemies, CountrySet, "code");
        // Number reads an int, which ends a little above 2.1 billion. Decimal takes thousands
        // commas as well, and a double holds whole numbers of this size exactly.
        double population = 0;
        column.Decimal("population", population);
        row.Population = static_cast<int64_t>(population);
        column.Decimal("price of a soda", row.PriceOfCoke, "US dollars: the price level");
        column.Decimal("rent index", row.RentIndex);
        column.Age("men live", row.LifeExpectancyMale);
        column.Age("women live", row.LifeExpectancyFemale);
        column.Age("men retire", row.RetirementAgeMale);
        column.Age("women retire", row.RetirementAgeFemale);
        column.Age("driving age", row.DrivingAge);
        column.Text("school 1", row.SchoolTier1Name);
        column.Text("school 2", row.SchoolTier2Name);
        column.Text("school 3", row.SchoolTier3Name);
        column.Age("school 1 from", row.SchoolTier1StartAge);
        column.Age("school 2 from", row.SchoolTier2StartAge, "0: there is none");
        column.Age("school 3 from", row.SchoolTier3StartAge);
        column.Age("graduation", row.SchoolGraduationAge);
        column.Age("may drop out", row.SchoolLegalDropoutAge);
        column.Decimal("development", row.Hdi);
        column.Range("work week", row.WorkWeek, 0, 80, "hours");
        column.Decimal("top tax rate", row.TopTaxRate, "percent");
        column.Decimal("estate tax rate", row.EstateTaxRate, "percent");
        column.List("death penalty", row.DeathPenaltyMethods, ';', "empty: there is none");
        column.Flag("prostitution", row.Prostitution);
        column.Range("skin 1", row.SkinColor1, 0, 6, "0 (light) to 6 (dark); the most common");
        column.Range("skin 2", row.SkinColor2, 0, 6);
        column.Range("skin 3", row.SkinColor3, 0, 6);
        column.Age("age of consent", row.ConsentAge);
        column.Flag("gambling", row.Gambling);
        column.Flag("gay sex", row.GaySex);
        column.Flag("gay marriage", row.GayMarriage);
        column.Flag("conjugal visits", row.ConjugalVisits);
        column.Flag("free college", row.FreeCollege);
        column.Flag("alcohol", row.Alcohol);
        column.Age("drinking age", row.DrinkingAge);
        column.Flag("men take names", row.NameChangingMale, "the spouse's, when they marry");
        column.Flag("women take names", row.NameChangingFemale);
        column.Flag("both names", row.NameChangingHyphenation);
        column.Flag("abortion", row.Abortion);
        column.Flag("arranged marriage", row.ArrangedMarriage);
        column.List("immigrants from", row.ImmigrantCountries, ';', "codes");
        column.RefersEach(row.ImmigrantCountries, CountrySet, "code");
        column.Flag("free healthcare", row.FreeHealthcare);
        column.Flag("social media", row.SocialMedia);
        column.Flag("surrogacy", row.Surrogacy);
    },
    [](std::vector<DataCountry>& countries) {
        // The keys are views of the countries' own codes and the values point into the vector, so
        // nothing may be added to it or moved while the map is in use. If two countries had the
        // same code, emplace would keep the first.
        std::map<std::string_view, DataCountry*> byCode;
        for (DataCountry& country : countries) byCode.emplace(country.Code, &country);
        for (const DataName& name : NameSet) {
            const auto found = byCode.find(name.CountryCode);
            // A name whose code matches no country is left out of all lists.
            if (found == byCode.end()) continue;
            DataCountry& country = *found->second;
            // Whatever is neither male nor female goes to the surnames, in line with the layout of
            // NameSet.
            auto& names = name.Type == PERSON_NAME_TYPE::MALE     ? country.MaleNames
                          : name.Type == PERSON_NAME_TYPE::FEMALE ? country.FemaleNames
                                                                  : country.LastNames;
            // The country doesn't own the name: the rows of NameSet must stay where they are for
            // as long as the country is used.
            names.push_back(&name);
        }
    });

}  // namespace DataHub

// ---- Nothing in the game asks for this today

bool DataCountry::HasDeathPenalty() const {
    return !DeathPenaltyMethods.empty();
}

// Tests the highest tier first. With starts at 6, 12 and 15 and graduation at 18, age 11 gives 1,
// 12 gives 2, 15 and 18 give 3, and 19 gives 0. Without the question about the middle school, its
// start of 0 would put a child of 7 into tier 2.
int DataCountry::SchoolTierForAge(int age) const {
    if (age < SchoolTier1StartAge || age > SchoolGraduationAge) return 0;
    if (age >= SchoolTier3StartAge) return 3;
    return MiddleSchoolExists() && age >= SchoolTier2StartAge ? 2 : 1;
}

// A tier ends where the next one starts; without a middle school, the first lasts until the third.
// The age isn't checked against the tier, so one beyond its end gives a negative number. An
// unknown tier gives 0.
int DataCountry::YearsLeftInSchoolTierForAge(int tier, int age) const {
    if (tier == 1) return (MiddleSchoolExists() ? SchoolTier2StartAge : SchoolTier3StartAge) - age;
    if (tier == 2) return SchoolTier3StartAge - age;
    return tier == 3 ? SchoolGraduationAge - age : 0;
}

// Counts the years left on the tier's first day: from 6 to a second tier at 12, that is 6.
int DataCountry::YearsInSchoolTier(int tier) const {
    const int start = tier == 1 ? SchoolTier1StartAge : tier == 2 ? SchoolTier2StartAge : SchoolTier3StartAge;
    return YearsLeftInSchoolTierForAge(tier, start);
}

}  // namespace Tavrine
