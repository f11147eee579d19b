#pragma once

#include "data/DataCountry.h"
#include "data/Lookup.h"
#include "data/Query.h"

namespace Tavrine::DataHub {

extern const Query<DataCountry> GetRandomCountry;
extern const Lookup<DataCountry, std::string_view> GetCountryForCountryName;
extern const Lookup<DataCountry, std::string_view> GetCountryForCountryCode;  // "us" and "US" are the same

std::vector<std::string> GetCountryNamesAlphabetized();

// Then neither is offered to anybody in the other: no move, no ship, no joke.
bool AreAtWar(const DataCountry& one, const DataCountry& other);

}  // namespace Tavrine::DataHub
