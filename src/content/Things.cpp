/*
 * Draws cars, houses, journeys, heirlooms and clothing from the row sets of the data hub.
 * Ready-made objects do the work: a Query joins a set with conditions on its arguments and a
 * Weight or When rule, while a Lookup finds a row by its key. Weights act as lottery tickets, and
 * a weight of 0 keeps a row out. Objects at namespace level are initialised from top to bottom, so
 * shared lists and conditions have to stand above the queries that take them.
 */
#include "content/Things.h"

#include "content/Rows.h"
#include "data/DataCountry.h"

namespace Tavrine::DataHub {

// ---- Cars

namespace {

// A type added to the enum must be added here by hand, and needs a case in
// GetRandomColorForCarType too, or its cars come out white.
const std::vector<CAR_TYPE> EVERY_CAR_TYPE = {CAR_TYPE::HATCHBACK, CAR_TYPE::COUPE, CAR_TYPE::CONVERTIBLE,
                                              CAR_TYPE::SEDAN,     CAR_TYPE::WAGON, CAR_TYPE::SUV,
                                              CAR_TYPE::MINIVAN,   CAR_TYPE::TRUCK};

// The limits are inclusive: a model at 30000 gets 5 tickets, one at 30001 gets 4, and one above
// 100000 gets 1.
int CarTickets(const DataCarModel& model) {
    if (model.Unavailable) return 0;
    return model.Cost <= 30000 ? 5 : model.Cost <= 45000 ? 4 : model.Cost <= 65000 ? 3 : model.Cost <= 100000 ? 2 : 1;
}

bool IsFamilyCar(CAR_TYPE type) {
    return type == CAR_TYPE::WAGON || type == CAR_TYPE::MINIVAN;
}

}  // namespace

// Family cars get a flat 10 instead of tickets by price: a minivan at 50000 has 10, a sedan at
// 50000 has 3. An unavailable one falls through to CarTickets, which gives it 0.
const Query<DataCarModel> GetRandomCarModel{
    "GetRandomCarModel", CarModelSet, {}, {.Weight = [](const DataCarModel& model) {
        return IsFamilyCar(model.CarType) && !model.Unavailable ? 10 : CarTickets(model);
    }}};
// Within one type the flat 10 would make all minivans equally likely, so here the price alone
// decides: the one at 50000 has 3 tickets.
const Query<DataCarModel, CAR_TYPE> GetRandomCarModelForType{"GetRandomCarModelForType",
                                                             CarModelSet,
                                                             {Equals("type", &DataCarModel::CarType, EVERY_CAR_TYPE)},
                                                             {.Weight = CarTickets}};
const Lookup<DataCarModel, std::string_view, std::string_view> GetCarModelForMakeAndModel{
    "GetCarModelForMakeAndModel", CarModelSet, {&DataCarModel::Make, &DataCarModel::Model}};

CAR_COLOR GetRandomColorForCarType(CAR_TYPE type) {
    using enum CAR_COLOR;
    switch (type) {
        case CAR_TYPE::HATCHBACK:
        case CAR_TYPE::SEDAN:
        case CAR_TYPE::SUV:
        case CAR_TYPE::TRUCK:
            return GameReference::PickRandom<CAR_COLOR>(
                {BLACK, BLUE, BROWN, BURGUNDY, GRAY, GREEN, PURPLE, RED, SILVER, WHITE, YELLOW});
        // The same palette as above, with orange and pink in place of brown and burgundy.
        case CAR_TYPE::COUPE:
        case CAR_TYPE::CONVERTIBLE:
            return GameReference::PickRandom<CAR_COLOR>(
                {BLACK, BLUE, ORANGE, PINK, GRAY, GREEN, PURPLE, RED, SILVER, WHITE, YELLOW});
        case CAR_TYPE::WAGON:
        case CAR_TYPE::MINIVAN:
            return GameReference::PickRandom<CAR_COLOR>(
                {BEIGE, BROWN, BURGUNDY, CREAM, GOLD, MUSTARD, OLIVE, SEAFOAM, TAN, TURQUOISE, WHITE, BLACK, BLUE});
        default:
            return WHITE;
    }
}

// ---- Houses and streets

const Query<DataHouseType> GetRandomHouseType{
    "GetRandomHouseType",
    HouseTypeSet,
    {},
    {.Weight = &DataHouseType::CommonnessScore, .When = [](const DataHouseType& type) { return !type.Royal; }}};
// There is no When rule here, so the royal houses that GetRandomHouseType leaves out can be found.
const Lookup<DataHouseType, std::string_view> GetHouseTypeForName{
    "GetHouseTypeForName", HouseTypeSet, {&DataHouseType::Name}};

const Query<DataStreetName, STREET_TYPE> GetRandomStreetNameForType{
    "GetRandomStreetNameForType",
    StreetNameSet,
    {Where<STREET_TYPE>("street", {STREET_TYPE::RESIDENTIAL, STREET_TYPE::RURAL, STREET_TYPE::CITY},
                        [](const DataStreetName& name, STREET_TYPE type) { return name.CanBeType(type); })},
    {.Weight = &DataStreetName::CommonnessScore}};

// ---- Weapons and drinks

const Query<DataWeapon> GetRandomAssaultWeapon{"GetRandomAssaultWeapon", WeaponSet, {}};

// ---- Journeys

static bool IsElsewhere(const DataVacationDestination& destination, std::string_view home) {
    return destination.Name != home;
}
// Both conditions test the destination's name, since it may be that of a city or of a country: a
// home in Paris, France rules out rows named Paris and rows named France.
const TextQuery<DataVacationDestination, std::string_view, std::string_view> GetRandomVacationDestination{
    "GetRandomVacationDestination",
    VacationDestinationSet,
    {Where<std::string_view>("city", {"", "Paris"}, IsElsewhere),
     Where<std::string_view>("country", {"", "Fiji"}, IsElsewhere)},
    {.Weight = &DataVacationDestination::CommonnessScore,
     .When = [](const DataVacationDestination& destination) { return destination.CommonnessScore >= 2; }}};

// ---- Heirlooms

const Lookup<DataHeirloom, int> GetHeirloomForIndex{"GetHeirloomForIndex", HeirloomSet, {&DataHeirloom::IndexNI}};

// ---- What people wear

const Query<DataAccessoryMask> GetRandomAccessoryMask{
    "GetRandomAccessoryMask",
    AccessoryMaskSet,
    {},
    {.Weight = &DataAccessory::CommonnessScore, .MayFindNothing = true}};

const Lookup<DataAccessoryHeadwear, int> GetAccessoryHeadwearForIndex{
    "GetAccessoryHeadwearForIndex", AccessoryHeadwearSet, {&DataAccessory::Index}, {1001, 1002, 1003}};
const Lookup<DataAccessorySunglasses, int> GetAccessorySunglassesForIndex{
    "GetAccessorySunglassesForIndex", AccessorySunglassesSet, {&DataAccessory::Index}};
const Lookup<DataAccessoryMask, int> GetAccessoryMaskForIndex{
    "GetAccessoryMaskForIndex", AccessoryMaskSet, {&DataAccessory::Index}};

namespace {

// MinCraziness is a floor without a ceiling: at 40 a person may wear what asks for 40 but not for
// 41, and at 100 plain things are still allowed.
const auto Craziness = Where<Arg::Craziness>(
    {0, 100}, [](const DataAccessory& accessory, float craziness) { return accessory.MinCraziness <= craziness; });

// Everybody wears the hats of their own country, most of all the odd ones. A hat without a country is worn nowhere.
int HeadwearTickets(const DataAccessoryHeadwear& headwear, GENDER, int, float, std::string_view countryCode) {
    const auto isHere = [&](const auto& code) { return GameReference::FastCompareStringWithString(code, countryCode); };
    // This is where the country filters: the query only hands the code over, and 0 tickets keep a
    // foreign hat out.
    if (std::ranges::none_of(headwear.CountryArray, isHere)) return 0;
    // A hat of one country with MinCraziness 85 gets 20 times 2, or 40 tickets; one shared by
    // three countries with MinCraziness 10 gets 8.
    return (headwear.CountryArray.size() == 1 ? 20 : 8) * (headwear.MinCraziness < 81 ? 1 : 2);
}

// Tickets rise with the craziness a pair asks for: 49 gives 1, 50 gives 3, 75 gives 5 and 90 gives
// 10. The Craziness condition still applies, so a person at 60 can only draw pairs with 1 or 3
// tickets.
int SunglassesTickets(const DataAccessorySunglasses& sunglasses) {
    const int craziness = sunglasses.MinCraziness;
    return craziness < 50 ? 1 : craziness < 75 ? 3 : craziness < 90 ? 5 : 10;
}

}  // namespace

// HeadwearTickets receives the row and then these arguments in this order, so its parameters must
// follow any change to the list.
const Query<DataAccessoryHeadwear, GENDER, Arg::Age, Arg::Craziness, std::string_view>
    GetRandomAccessoryHeadwearForGenderAndAgeAndCrazinessAndCountryCode{
        "GetRandomAccessoryHeadwearForGenderAndAgeAndCrazinessAndCountryCode",
        AccessoryHeadwearSet,
        {Gender("gender", &DataAccessory::Gender), Between<Arg::Age>(&DataAccessory::MinAge, &DataAccessory::MaxAge),
         Craziness, Given<std::string_view>("country", EachOf(CountrySet, &DataCountry::Code))},
        {.Weight = HeadwearTickets, .MayFindNothing = true}};
const Query<DataAccessorySunglasses, GENDER, Arg::Age, Arg::Craziness>
    GetRandomAccessorySunglassesForGenderAndAgeAndCraziness{
        "GetRandomAccessorySunglassesForGenderAndAgeAndCraziness",
        AccessorySunglassesSet,
        {Gender("gender", &DataAccessory::Gender), Between<Arg::Age>(&DataAccessory::MinAge, &DataAccessory::MaxAge),
         Craziness},
        {.Weight = SunglassesTickets, .MayFindNothing = true}};

// ---- Nothing in the game asks for this today

const Lookup<DataWeapon, std::string_view> GetWeaponWithName{"GetWeaponWithName", WeaponSet, {&DataWeapon::Name}};

const Query<DataAlcohol> GetRandomAlcohol{"GetRandomAlcohol", AlcoholSet, {}};
const Query<DataAlcohol> GetRandomAlcoholForBar{
    "GetRandomAlcoholForBar", AlcoholSet, {}, {.When = &DataAlcohol::BarDrink}};
const Query<DataAlcohol> GetRandomAlcoholForClub{
    "GetRandomAlcoholForClub", AlcoholSet, {}, {.When = &DataAlcohol::ClubDrink}};
// Takes a score of exactly 1, while GetRandomVacationDestination starts at 2: no row is in both
// draws, and a score of 0 is in neither.
const Query<DataVacationDestination> GetRandomUncommonVacationDestination{
    "GetRandomUncommonVacationDestination",
    VacationDestinationSet,
    {},
    {.When = [](const DataVacationDestination& destination) { return destination.CommonnessScore == 1; },
     .MayFindNothing = true}};

const Query<DataHeirloom> GetRandomHeirloom{
    "GetRandomHeirloom", HeirloomSet, {}, {.Weight = &DataHeirloom::CommonnessScore}};

// The first pass finds the highest score and the second collects the rows that have it: scores 2,
// 5 and 5 leave two candidates. The search starts at 1, so a row with a score of 0 is never
// collected.
const DataHeirloom* GetVeryCommonHeirloom() {
    int highest = 1;
    for (const DataHeirloom& heirloom : HeirloomSet) highest = std::max(highest, heirloom.CommonnessScore);
    std::vector<const DataHeirloom*> commonest;
    for (const DataHeirloom& heirloom : HeirloomSet)
        if (heirloom.CommonnessScore == highest) commonest.push_back(&heirloom);
    return GameReference::PickRandom(commonest);
}

// Must add up the same field that GetRandomHeirloom uses as its weight. Scores of 1, 3 and 6 make
// 10, so the last comes up 6 times in 10.
int GetTotalHeirloomCommonnessScore() {
    int total = 0;
    for (const DataHeirloom& heirloom : HeirloomSet) total += heirloom.CommonnessScore;
    return total;
}

const Query<DataAccessoryHeadwear> GetRandomAccessoryHeadwear{
    "GetRandomAccessoryHeadwear", AccessoryHeadwearSet, {}, {.Weight = &DataAccessory::CommonnessScore}};
const Query<DataAccessorySunglasses> GetRandomAccessorySunglasses{
    "GetRandomAccessorySunglasses", AccessorySunglassesSet, {}, {.Weight = &DataAccessory::CommonnessScore}};

// The result points into AccessoryHeadwearSet and holds no copies, so it is good only as long as
// those rows stay in place. The stable sort keeps rows of equal index in the order of the set.
std::vector<const DataAccessoryHeadwear*> GetAllAccessoriesHeadwear() {
    std::vector<const DataAccessoryHeadwear*> all;
    for (const DataAccessoryHeadwear& headwear : AccessoryHeadwearSet) all.push_back(&headwear);
    std::stable_sort(all.begin(), all.end(), [](auto* one, auto* other) { return one->Index < other->Index; });
    return all;
}

}  // namespace Tavrine::DataHub
