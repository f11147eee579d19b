#include "world/telling/Money.h"

#include <algorithm>
#include <charconv>

#include "core/text/Numbers.h"
#include "data/Countries.h"
#include "world/people/Surroundings.h"

namespace Tavrine::GameReference {

namespace {

std::string CurrencyOf(std::string_view countryCode) {
    const DataCountry* country = DataHub::GetCountryForCountryCode(countryCode);
    return country ? country->Currency : "$";
}

}  // namespace

std::string CurrencyStringForAmount(double amount) {
    return CurrencyStringForAmountInCountryCode(amount, Surroundings::HeroCountry()->Code);
}

std::string CurrencyStringForAmountInCountryCode(double amount, std::string_view countryCode) {
    if (amount > -1 && amount < 0) amount = 0;
    const double whole = std::round(std::abs(amount));
    const int64_t grouped = whole < 9e18 ? static_cast<int64_t>(whole) : 0;
    return (amount < 0 ? "-" : "") + CurrencyOf(countryCode) + NumberGroupingStringForAmount(grouped);
}

int RoundPrice(float price) {
    const int whole = static_cast<int>(price);
    return whole >= 10 ? whole - whole % 5 : std::max(whole, 1);
}

// ---- Nothing in the game asks for this today

std::string ApproximatedCurrencyStringForAmount(double amount) {
    return ApproximatedCurrencyStringForAmountInCountryCode(amount, Surroundings::HeroCountry()->Code);
}

std::string ApproximatedCurrencyStringForAmountInCountryCode(double amount, std::string_view countryCode) {
    static constexpr struct {
        double From;
        const char* Letter;
    } UNITS[] = {{1e9, "B"}, {1e6, "M"}, {1e3, "k"}, {0, ""}};
    const double size = std::abs(amount);
    const auto* unit = amount < 0 ? UNITS + 1 : UNITS;  // debts are counted in millions at most
    while (size < unit->From) unit++;
    if (amount == -1000) unit++;  // the last debt that is written out
    const double shown = unit->From > 0 ? size / unit->From : std::trunc(size);
    return (amount <= -1 ? "-" : "") + CurrencyOf(countryCode) + ShortestStringForValueWithFractionDigits(shown, 1) +
           unit->Letter;
}

int64_t AmountFromCurrencyString(std::string_view text) {
    return AmountFromCurrencyStringInCountryCode(text, Surroundings::HeroCountry()->Code);
}

// The currency goes first: some have a "k" or an "M" of their own.
int64_t AmountFromCurrencyStringInCountryCode(std::string_view text, std::string_view countryCode) {
    std::string digits(text);
    const std::string currency = CurrencyOf(countryCode);
    if (const size_t at = digits.find(currency); at != std::string::npos) digits.erase(at, currency.size());
    std::erase(digits, ',');
    const char letter = digits.empty() ? ' ' : digits.back();
    const double unit = letter == 'B' ? 1e9 : letter == 'M' ? 1e6 : letter == 'k' ? 1e3 : 1;
    double amount = 0;
    std::from_chars(digits.data(), digits.data() + digits.size(), amount);
    amount = unit > 1 ? std::round(amount * unit) : amount;  // 8.2 millions are not quite 8,200,000 in binary
    return std::abs(amount) < 9e18 ? static_cast<int64_t>(amount) : 0;
}

}  // namespace Tavrine::GameReference
