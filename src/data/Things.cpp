/*
 * Fills the tables of things people own, use and visit, and works out texts, lifespans and prices
 * from their rows. Each table gets a function that ties the columns of a row to its fields, with
 * the allowed range or words beside them; the street names also get a second function that works
 * on the whole list of rows. The methods change nothing and work mostly from their own row.
 * Exceptions are the price of a vacation, which looks up a country, and the odds of an heirloom,
 * which add up its whole table.
 */
#include "data/Things.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "core/EnumTables.h"
#include "core/text/English.h"
#include "core/text/Numbers.h"
#include "data/Columns.h"
#include "data/Countries.h"

namespace Tavrine {

// ---- Cars

int DataCarModel::LifespanYears() const {
    // A score of 3 takes the third entry, 14 years. The top score of 5 isn't listed: it gets the
    // 25 years below, as does a score out of range, such as the 0 of an unfilled row.
    static constexpr int years[] = {7, 10, 14, 16};
    return LongevityScore >= 1 && LongevityScore <= 4 ? years[LongevityScore - 1] : 25;
}

// ---- Streets, weapons

bool DataStreetName::CanBeType(STREET_TYPE type) const {
    switch (type) {
        case STREET_TYPE::RESIDENTIAL:
            return CanBeResidential;
        case STREET_TYPE::RURAL:
            return CanBeRural;
        case STREET_TYPE::CITY:
            return CanBeCity;
    }
    // Reached by a value outside the three types, which fits no street.
    return false;
}

std::string DataWeapon::GetNameWithIndefiniteArticle() const {
    // A plural name can't take "a" or "an", so it gets "some" instead.
    return Plural ? "some " + Name : GameReference::AddIndefiniteArticleToString(Name);
}

// ---- Travel

std::string DataVacationDestination::GetDescriptionAndCapitalizeAndUseTrailingCommaIfApplicable(
    bool capitalize, bool comma) const {
    // The article goes on before the capital, so that a sentence opens with "The" and the name
    // keeps its own letters.
    std::string description = UsesDefiniteArticle ? "the " + Name : Name;
    // The closing comma belongs to the area: "Valparaiso, Chile," can run on into a sentence,
    // while a plain "Valparaiso" gets none even when `comma` is set.
    if (!Context.empty() && UseContextInDescription) description += ", " + Context + (comma ? "," : "");
    return capitalize ? GameReference::CapitalizeFirstLetterOfSentenceString(description) : description;
}

// ---- Heirlooms

static std::string Capitalized(const std::string& text, bool capitalize) {
    return capitalize ? GameReference::CapitalizeString(text) : text;
}

std::string DataHeirloom::GetShortHandNameAndCapitalize(bool capitalize) const {
    // A row without a short name falls back to the full one, so the result is empty only if both
    // are.
    return Capitalized(ShortName.empty() ? Name : ShortName, capitalize);
}

std::string DataHeirloom::GetLongHandNameAndCapitalize(bool capitalize) const {
    return Capitalized(Name, capitalize);
}

// ---- What people wear

std::string DataAccessory::GetColorString() const {
    std::string colors = Color;
    // Each pass turns one ", " into "/" and looks again from the start until none is left: "red,
    // white, blue" becomes "red/white/blue". A comma without a space after it stays.
    for (size_t comma; (comma = colors.find(", ")) != std::string::npos;) colors.replace(comma, 2, "/");
    return colors;
}

namespace DataHub {

// The make is more than a label here: the rule word ALDERMOOR looks for "Aldermoor" in this table,
// so renaming that make means changing the word too.
const Table<DataCarModel> CarModelSet("car-models", [](Columns& column, DataCarModel& row) {
    column.Text("make", row.Make, "invented; the finest is Aldermoor");
    column.Text("model", row.Model, "saved lives know a car by make and model");
    // These numbers are the values of CAR_TYPE, so a new type needs the same number in both
    // places. AccidentPronenessScore has a list by type as well.
    static constexpr CellWord types[] = {{"Hatchback", 1}, {"Coupe", 2}, {"Convertible", 3}, {"Sedan", 4},
                                         {"Wagon", 5},     {"SUV", 6},   {"Minivan", 7},     {"Truck", 8}};
    column.Word("type", row.CarType, types, CAR_TYPE::NONE);
    column.Decimal("cost", row.Cost, "US dollars");
    column.Range("depreciation", row.DepreciationScore, 1, 5);
    column.Range("reliability", row.ReliabilityScore, 1, 5);
    column.Range("longevity", row.LongevityScore, 1, 5);
    column.Range("cool", row.CoolScore, 1, 5);
    column.Score("easily stolen", row.EaseOfTheftScore);
    column.Flag("unavailable", row.Unavailable);
});

const Table<DataHouseType> HouseTypeSet("house-types", [](Columns& column, DataHouseType& row) {
    column.Text("name", row.Name, "saved lives know it by this name");
    column.Text("picture", row.EmojiFileName);
    column.List("other names", row.AlternateNameArray);
    column.Flag("home", row.RequiresHomeAfterName, "a ... home");
    column.List("descriptions", row.DescriptorArray);
    column.Range("min bedrooms", row.MinBedrooms, 0, 100);
    column.Range("max bedrooms", row.MaxBedrooms, 0, 100);
    column.Range("min bathrooms", row.MinBathrooms, 0, 100);
    column.Range("max bathrooms", row.MaxBathrooms, 0, 100);
    column.Range("min age", row.MinAge, 0, 1000);
    column.Range("max age", row.MaxAge, 0, 1000);
    column.Flag("gains value", row.AppreciatesInValue);
    column.Range("price", row.PriceScore, 1, 5);
    column.Weight(row.CommonnessScore);
    column.Range("max pets", row.MaxPets, 0, 100);
    column.Flag("horses", row.HorsesAllowed);
    column.Flag("garden", row.HasGarden);
    column.Flag("royal", row.Royal);
    column.Score("haunted", row.HauntedScore);
    // Numbered like STREET_TYPE; the two must change together.
    static constexpr CellWord streets[] = {{"Residential", 1}, {"Rural", 2}, {"City", 3}};
    column.Word("street", row.StreetType, streets, STREET_TYPE::RESIDENTIAL, "Residential");
});

const Table<DataStreetName> StreetNameSet(
    "street-names",
    [](Columns& column, DataStreetName& row) {
        column.Part("name", row.Name);
        column.Flag("street word", row.AddStreetType, "St, Ave and the like are added");
        column.Range("affluence", row.AffluenceScore, 1, 5);
        column.Weight(row.CommonnessScore);
        // Only a stopover for the cell's words: the row keeps three flags and not the list.
        std::vector<std::string> places;
        column.List("places", places, ',', "All, or some of Residential, Rural and City");
        for (const std::string& place : places) {
            const bool all = GameReference::FastCompareStringWithString(place, "All");
            const bool residential = all || GameReference::FastCompareStringWithString(place, "Residential");
            const bool rural = all || GameReference::FastCompareStringWithString(place, "Rural");
            const bool city = all || GameReference::FastCompareStringWithString(place, "City");
            // An unknown word is reported and sets no flag, while the other words in the cell
            // still count.
            if (!residential && !rural && !city) column.Complain("'" + place + "' is no place for a street");
            // The flags are added to and never cleared, so "Rural, City" sets both, and a word
            // repeated or put next to "All" does no harm.
            row.CanBeResidential |= residential;
            row.CanBeRural |= rural;
            row.CanBeCity |= city;
        }
    },
    // Cities have numbered streets as well. The 10th to the 15th are four times as rare as the rarest other street.
    [](std::vector<DataStreetName>& rows) {
        constexpr int RARE = 1, ORDINARY = 4;
        // Weights are whole numbers, so the rows read from the table are raised fourfold to make
        // room for something rarer than a weight of 1. This has to come before the numbered
        // streets are added, or their weights would grow as well. A row of weight 1 ends with 4,
        // as much as 9th, while 10th has 1. Together the fifteen add 9 x 4 + 6 x 1 = 42 to the
        // total.
        for (DataStreetName& street : rows) street.CommonnessScore *= ORDINARY;
        for (int number = 1; number <= 15; number++) {
            DataStreetName street;
            street.Name = GameReference::OrdinalStringForInt(number);
            // The other two places stay false, so CanBeType accepts a numbered street for a city
            // only.
            street.AddStreetType = street.CanBeCity = true;
            street.AffluenceScore = 3;
            street.CommonnessScore = number < 10 ? ORDINARY : RARE;
            rows.push_back(street);
        }
    });

const Table<DataWeapon> WeaponSet("weapons", [](Columns& column, DataWeapon& row) {
    column.Text("name", row.Name, "without an article");
    column.Flag("plural", row.Plural);
    column.Text("verb", row.Verb, "He ... your ear!");
    column.Range("danger", row.DangerScore, 1, 5);
    column.Flag("in prison", row.FoundInPrison);
    column.Flag("medieval", row.Medieval);
});

const Table<DataAlcohol> AlcoholSet("alcohol", [](Columns& column, DataAlcohol& row) {
    column.Text("name", row.Name);
    column.Text("picture", row.EmojiFileName);
    column.Text("indefinite", row.Indefinite, "a glass of port; empty: no text mentions it");
    column.Text("singular", row.Singular);
    column.Text("plural", row.Plural);
    column.Flag("club", row.ClubDrink);
    column.Flag("bar", row.BarDrink);
});

const Table<DataVacationDestination> VacationDestinationSet(
    "vacation-destinations", [](Columns& column, DataVacationDestination& row) {
        column.Text("name", row.Name);
        column.Text("area", row.Context);
        column.Flag("name the area", row.UseContextInDescription);
        column.Flag("the", row.UsesDefiniteArticle);
        column.Text("country", row.CountryName, "as in countries, if it is there: its prices count");
        column.Text("continent", row.Continent);
        // The continent is held against the countries' own column because the price of a vacation
        // compares the two as text: a different spelling would cost the fare to another continent.
        // The country has no such check, and the price copes with one that isn't found.
        column.Refers(row.Continent, CountrySet, "continent");
        column.Range("cost", row.CostScore, 1, 5);
        column.Range("appeal", row.AppealScore, 1, 5);
        column.Score("danger", row.DangerScore);
        column.Weight(row.CommonnessScore);
    });

// Its rows have no pictures and would show as "???" for ever.
const Table<DataHeirloom> HeirloomSet(
    "heirlooms",
    [](Columns& column, DataHeirloom& row) {
        // Faces the outside by number and not by place in the table, so rows may be moved but not
        // renumbered.
        column.Number("index", row.IndexNI, "the key in saved lives, and the picture's number");
        column.Text("name", row.Name);
        column.Text("short name", row.ShortName);
        column.Text("possessive name", row.PossessiveName);
        column.Flag("a", row.IndefiniteArticle);
        column.Flag("the", row.DefiniteArticle);
        column.Flag("plural", row.Plural);
        column.Flag("can be refurbished", row.CanBeRefurbished);
        column.Number("min value", row.MinValue, "US dollars");
        column.Number("max value", row.MaxValue);
        column.Flag("gains value", row.Appreciates);
        column.Weight(row.CommonnessScore);
    },
    Unread);

const Table<DataAccessoryHeadwear> AccessoryHeadwearSet(
    "accessories-headwear", [](Columns& column, DataAccessoryHeadwear& row) {
        column.Number("index", row.Index, "the picture's number, kept in saved faces");
        column.Unused("not read");
        column.Text("name", row.Name);
        column.Text("color", row.Color, "several separated by ', '");
        column.Flag("brim", row.Brim, "covers what is worn on the eyes");
        column.Weight(row.CommonnessScore);
        column.Gender("gender", row.Gender);
        column.Age("min age", row.MinAge);
        column.Age("max age", row.MaxAge);
        column.Percent("min craziness", row.MinCraziness);
        column.List("countries", row.CountryArray, ',', "codes; none keeps it for special people");
        // The word "none" is no country code, so a list of just that word skips the check. Next to
        // real codes it would be checked like them.
        if (row.CountryArray != std::vector<std::string>{"none"})
            column.RefersEach(row.CountryArray, CountrySet, "code");
    });

const Table<DataAccessorySunglasses> AccessorySunglassesSet(
    "accessories-sunglasses", [](Columns& column, DataAccessorySunglasses& row) {
        column.Number("index", row.Index, "the picture's number, kept in saved faces");
        column.Text("name", row.Name);
        column.Text("color", row.Color);
        column.Weight(row.CommonnessScore);
        column.Gender("gender", row.Gender);
        column.Age("min age", row.MinAge);
        column.Age("max age", row.MaxAge);
        column.Percent("min craziness", row.MinCraziness);
    });

// Masks have no columns for gender, age or craziness, so those fields keep the defaults of
// DataAccessory.
const Table<DataAccessoryMask> AccessoryMaskSet(
    "accessories-masks",
    [](Columns& column, DataAccessoryMask& row) {
        column.Number("index", row.Index);
        column.Text("name", row.Name);
        column.Weight(row.CommonnessScore);
    },
    Unread);

}  // namespace DataHub

// ---- Nothing in the game asks for this today

float DataCarModel::AccidentPronenessScore() const {
    using enum CAR_TYPE;
    // Base score by type, which poor reliability then raises and the best lowers. A hatchback of
    // reliability 2 gets 60 x 1.6 = 96; a convertible of reliability 1 would get 150 and is held
    // at 100.
    static constexpr std::pair<CAR_TYPE, float> byType[] = {{NONE, 0},         {HATCHBACK, 60}, {COUPE, 70},
                                                            {CONVERTIBLE, 75}, {SEDAN, 40},     {WAGON, 20},
                                                            {SUV, 10},         {MINIVAN, 5},    {TRUCK, 5}};
    // Entry 0 is for cars without a valid grade and leaves the base score as it is; entries 1 to 5
    // belong to the grades.
    static constexpr float byReliability[] = {1, 2, 1.6f, 1.25f, 1, 0.75f};
    const bool graded = ReliabilityScore >= 1 && ReliabilityScore <= 5;
    return std::min(100.0f, RowIn<byType>(CarType).second * byReliability[graded ? ReliabilityScore : 0]);
}

std::string DataVacationDestination::GetListTitle() const {
    // Names the area whenever there is one, whatever UseContextInDescription says, unlike the
    // description used in sentences.
    return Context.empty() ? Name : Name + ", " + Context;
}

// Adds a fare by distance to a daily rate for the stay, then scales both by how dear the place is.
// Ten days in economy class on another continent, with a cost of living of 1 and a cost score of
// 3, come to (750 + 150 x 1.5 x 10) x 1 = 3000. With a cost score of 5 it would be 5100.
float DataVacationDestination::CostOfVacationForClassAndDaysFromCountry(
    VACATION_CLASS vacationClass, int days, const DataCountry& country) const {
    static constexpr struct {
        VACATION_CLASS Id;
        float Day, SameCountry, SameContinent, Elsewhere;
    } prices[] = {
        {VACATION_CLASS::BUDGET, 75, 100, 250, 500},
        {VACATION_CLASS::ECONOMY, 150, 150, 350, 750},
        {VACATION_CLASS::BUSINESS, 250, 300, 700, 2500},
        {VACATION_CLASS::FIRST, 400, 500, 1000, 5000},
        {VACATION_CLASS::PRIVATE, 400, 300, 700, 2500}};
    // As with cars, entry 0 serves a score out of range and changes nothing.
    static constexpr float byCostScore[] = {1, 0.8f, 0.9f, 1, 1.25f, 1.7f};

    const auto& price = RowIn<prices>(vacationClass);
    float perDay = price.Day;
    // Local prices touch the daily rate and not the fare. A country that isn't in the table leaves
    // the rate as it stands.
    if (const DataCountry* destination = DataHub::GetCountryForCountryName(CountryName))
        perDay *= destination->CostOfLiving();
    // The country is asked first: a trip at home is on the same continent too and would otherwise
    // pay the higher fare.
    const float travel = CountryName == country.Name      ? price.SameCountry
                         : Continent == country.Continent ? price.SameContinent
                                                          : price.Elsewhere;
    const bool graded = CostScore >= 1 && CostScore <= 5;
    return (travel + perDay * 1.5f * static_cast<float>(days)) * byCostScore[graded ? CostScore : 0];
}

std::string DataVacationDestination::VacationClassStringForClass(VACATION_CLASS vacationClass) {
    using enum VACATION_CLASS;
    static constexpr std::pair<VACATION_CLASS, const char*> names[] = {
        {BUDGET, "budget"},
        {ECONOMY, "economy class"},
        {BUSINESS, "business class"},
        {FIRST, "first class"},
        {PRIVATE, "private"}};
    return RowIn<names>(vacationClass).second;
}

std::string DataHeirloom::GetPossessiveNameAndCapitalize(bool capitalize) const {
    // Without a possessive name the plain one has to do, and GetPossessiveNameWithArticleInPerson
    // gets the same substitute through this method.
    return Capitalized(PossessiveName.empty() ? Name : PossessiveName, capitalize);
}

std::string DataHeirloom::GetPossessiveNameWithArticleInPerson(int person) const {
    // A name that takes "the" keeps it whoever the owner is. Any person but 1 and 2 gets no word
    // in front, which leaves room for the caller to name the owner.
    const char* article = DefiniteArticle ? "the " : person == 1 ? "my " : person == 2 ? "your " : "";
    return article + GetPossessiveNameAndCapitalize(false);
}

std::string DataHeirloom::DescriptionWithArticle() const {
    // The definite article wins if a row has both flags. With neither, the name stands alone, even
    // in the plural.
    if (DefiniteArticle) return "the " + Name;
    if (!IndefiniteArticle) return Name;
    return Plural ? "some " + Name : GameReference::AddIndefiniteArticleToString(Name);
}

std::string DataHeirloom::GetAverageValueString() const {
    static constexpr struct {
        // Listed from largest to smallest, because the loop below stops at the first unit that the
        // average exceeds.
        float Above;
        const char* Unit;
    } units[] = {{1e9f, "b"}, {1e6f, "m"}, {1e3f, "k"}};
    // Both values become floats before they are added, since the sum of two large ints could
    // overflow.
    float average = (static_cast<float>(MinValue) + static_cast<float>(MaxValue)) * 0.5f;
    const char* unit = "";
    for (const auto& candidate : units) {
        // The average must be above the unit, so exactly 1000 is written out in full. Values of
        // 1000 and 4000 average 2500, which becomes 2.5 with a "k" and is rounded to "$3k".
        if (average <= candidate.Above) continue;
        average /= candidate.Above;
        unit = candidate.Unit;
        break;
    }
    return "$" + GameReference::NumberGroupingStringForAmount(std::lround(average)) + unit;
}

std::string DataHeirloom::GetOddsString() const {
    int total = 0;
    // The odds are this row's part of all the weights: 3 out of 40 gives "7.50%". The sum is taken
    // afresh on each call, so it follows the table.
    for (const DataHeirloom& heirloom : DataHub::HeirloomSet) total += heirloom.CommonnessScore;
    // A table without any weight gives 0 and avoids a division by zero.
    const float share = total > 0 ? static_cast<float>(CommonnessScore) / static_cast<float>(total) * 100 : 0;
    char digits[16];
    // The characters have no closing zero, so the string is built from the start of the buffer and
    // the end that to_chars returns. A share of up to 100 needs six characters at two decimals,
    // well within the sixteen.
    return std::string(digits, std::to_chars(digits, std::end(digits), share, std::chars_format::fixed, 2).ptr) + "%";
}

std::string DataHeirloom::GetInformationalStringForReward() const {
    // Each wording ends in its own space, so that an empty one doesn't leave two in the sentence.
    // Entry 0 only keeps the places in line with the scores.
    static constexpr const char* rarities[] = {"", "super rare ", "very rare ", "very rare ", "rare ", "rare "};
    // Low weights are the rare ones: 1 is "super rare", 5 still "rare", and from 6 on the item is
    // called nothing in particular.
    const char* rarity = CommonnessScore >= 1 && CommonnessScore <= 5 ? rarities[CommonnessScore] : "";
    return std::string("The average value for this ") + rarity + "item is " + GetAverageValueString() + ".";
}

}  // namespace Tavrine
