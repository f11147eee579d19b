#pragma once

#include "data/DataCountry.h"
#include "data/Lookup.h"
#include "data/Query.h"

namespace Tavrine::DataHub {

extern const Query<DataCountry> GetRandomCountry;
extern const Lookup<DataCountry, std::string_view> GetCountryForCountryName;
extern const Lookup<DataCountry, std::string_view> GetCountryForCountryCode;  // "us" and "US" are the same

std::vector<std::string> GetCountryNamesAlphabetized();

// Then neither is named to anybody in the other, not even in a joke.
bool AreAtWar(const DataCountry& one, const DataCountry& other);
bool IsAtWar(const DataCountry& country);  // with anybody: no move and no ship goes there

}  // namespace Tavrine::DataHub
