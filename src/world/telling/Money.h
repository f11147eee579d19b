#pragma once

#include <cstdint>
#include <string>
#include <string_view>

// Amounts as the player reads them, in the money of the country where the hero lives unless a country is named.
namespace Tavrine::GameReference {

std::string CurrencyStringForAmount(double amount);  // "$1,250"
std::string CurrencyStringForAmountInCountryCode(double amount, std::string_view countryCode);

int RoundPrice(float price);  // as people ask it: from ten on in fives, and never for nothing

// ---- Nothing in the game asks for this today

std::string ApproximatedCurrencyStringForAmount(double amount);  // "$1.3k"
std::string ApproximatedCurrencyStringForAmountInCountryCode(double amount, std::string_view countryCode);

// Reads any of this file's texts back; 0 for what is no amount.
int64_t AmountFromCurrencyString(std::string_view text);
int64_t AmountFromCurrencyStringInCountryCode(std::string_view text, std::string_view countryCode);

}  // namespace Tavrine::GameReference
