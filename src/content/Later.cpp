// Answers nothing yet: each of these moves into a file of its own.
#include "content/English.h"
#include "content/Money.h"
#include "content/ObituaryGenerator.h"
#include "data/DataHub.h"
#include "world/people/SimPersonName.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

std::string GameReference::StringForPersonArray(const std::vector<SimPerson*>& list) { return {}; }
std::string GameReference::CurrencyStringForAmount(double amount) { return {}; }
std::string GameReference::CurrencyStringForAmountInCountryCode(double amount, std::string_view countryCode) { return {}; }
std::string GameReference::ApproximatedCurrencyStringForAmount(double amount) { return {}; }
std::string GameReference::ApproximatedCurrencyStringForAmountInCountryCode(double amount, std::string_view countryCode) { return {}; }
int64_t GameReference::AmountFromCurrencyString(std::string_view text) { return {}; }
int64_t GameReference::AmountFromCurrencyStringInCountryCode(std::string_view text, std::string_view countryCode) { return {}; }
void ObituaryGenerator::Fields(FieldVisitor& visit) {}
std::string ObituaryGenerator::GetObituaryString() { return {}; }

// Stand in until the people's own ones are there; a weak definition gives way to them by itself.
#define UNTIL_THEN __attribute__((weak))
UNTIL_THEN std::string SimPersonName::FullName() const { return FirstName + " " + LastName; }
UNTIL_THEN const DataCountry* SimPlace::Country() const { static const DataCountry nowhere; return &nowhere; }

}  // namespace Tavrine
