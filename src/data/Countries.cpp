/*
 * Picks countries out of CountrySet and answers who is at war, going by the codes in each row's
 * list of enemies.
 */
#include "data/Countries.h"

#include "core/text/Letters.h"

namespace Tavrine::DataHub {

const Query<DataCountry> GetRandomCountry{"GetRandomCountry", CountrySet, {}};

const Lookup<DataCountry, std::string_view> GetCountryForCountryName{
    "GetCountryForCountryName",
    CountrySet,
    {&DataCountry::Name},
    {"Saudi Arabia", "Iran", "Iraq", "Afghanistan", "United Arab Emirates"}};
const Lookup<DataCountry, std::string_view> GetCountryForCountryCode{
    "GetCountryForCountryCode", CountrySet, {AnyCase(&DataCountry::Code)}, {"us", "gb", "ca", "au"}};

std::vector<std::string> GetCountryNamesAlphabetized() {
    std::vector<std::string> names;
    for (const DataCountry& country : CountrySet) names.push_back(country.Name);
    std::ranges::sort(names, Letters::ComesBefore);
    return names;
}

// Looks only at the enemies of `one`. Both orders of the arguments give the same answer only while
// each of the two rows names the other.
bool AreAtWar(const DataCountry& one, const DataCountry& other) {
    return std::ranges::count(one.Enemies, other.Code) > 0;
}

// Danger 0 isn't peace yet: one listed enemy is enough.
bool IsAtWar(const DataCountry& country) {
    return country.WarZoneDanger > 0 || !country.Enemies.empty();
}

}  // namespace Tavrine::DataHub
