// Answers nothing yet: each of these moves into a file of its own.
#include "content/BracketParser.h"
#include "content/English.h"
#include "content/Money.h"
#include "content/Numbers.h"
#include "content/Time.h"
#include "content/TypedNames.h"
#include "content/ObituaryGenerator.h"
#include "content/Edition.h"

namespace Tavrine {

void BracketParser::Introduce(std::string_view token, const SimPerson& person) {}
void BracketParser::Introduce(std::string_view token, const SimSuperPet& animal) {}
void BracketParser::Introduce(std::string_view token, const SimPet& animal) {}
std::string BracketParser::GetParsedBodyString(std::string_view text) { return {}; }
std::string BracketParser::GetParsedNarrativeString(std::string_view text) { return {}; }
std::string FillPronoun(std::string_view sentence, std::string_view name) { return {}; }
std::string GameReference::AddIndefiniteArticleToString(std::string_view text) { return {}; }
std::string GameReference::AddPossessionToNameString(std::string_view name) { return {}; }
std::string GameReference::GroupedStringForStringArray(const std::vector<std::string>& list) { return {}; }
std::string GameReference::StringForPersonArray(const std::vector<SimPerson*>& list) { return {}; }
std::string GameReference::AncestorStringForGenerationsBackAndGender(int generationsBack, GENDER gender) { return {}; }
std::string GameReference::CapitalizeString(std::string_view text) { return {}; }
std::string GameReference::CapitalizeAllMajorWordsInString(std::string_view text) { return {}; }
std::string GameReference::CapitalizeFirstLetterOfSentenceString(std::string_view text) { return {}; }
std::string GameReference::UncapitalizeFirstLetterOfSentenceString(std::string_view text) { return {}; }
std::string GameReference::ConvertToLowercaseExceptAcronym(std::string_view text) { return {}; }
std::string GameReference::CapitalizeAllSentencesInString(std::string_view text) { return {}; }
std::string GameReference::CleanUpDuplicatePunctuationInString(std::string_view text) { return {}; }
std::string GameReference::RemoveEncasingSingleQuotesFromTitle(std::string_view text) { return {}; }
bool GameReference::FastCompareStringWithString(std::string_view one, std::string_view other) { return {}; }
std::string GameReference::CurrencyStringForAmount(double amount) { return {}; }
std::string GameReference::CurrencyStringForAmountInCountryCode(double amount, std::string_view countryCode) { return {}; }
std::string GameReference::ApproximatedCurrencyStringForAmount(double amount) { return {}; }
std::string GameReference::ApproximatedCurrencyStringForAmountInCountryCode(double amount, std::string_view countryCode) { return {}; }
int64_t GameReference::AmountFromCurrencyString(std::string_view text) { return {}; }
int64_t GameReference::AmountFromCurrencyStringInCountryCode(std::string_view text, std::string_view countryCode) { return {}; }
std::string GameReference::NumberGroupingStringForAmount(int amount) { return {}; }
std::string GameReference::PercentStringForValueWithFractionDigits(float value, int digits) { return {}; }
std::string GameReference::LonghandStringForAmount(int amount) { return {}; }
std::string GameReference::OrdinalStringForInt(int number) { return {}; }
std::string GameReference::LonghandOrdinalStringForInt(int number) { return {}; }
DateTime TimeFormatter::Now() { return {}; }
void TimeFormatter::StopClockAt(std::optional<DateTime> moment) {}
std::string TimeFormatter::SetDateString(DateTime date) { return {}; }
DateTime TimeFormatter::SafeConvert(std::string_view text, const std::function<void()>& failed) { return {}; }
int GameReference::MinutesSinceDate(DateTime date) { return {}; }
int GameReference::HoursSinceDate(DateTime date) { return {}; }
std::string GameReference::GetCountdownDisplayStringForSecondsAndIncludeSeconds(int seconds, bool includeSeconds) { return {}; }
std::string GameReference::GetStringForTimePeriodWithAgeUps(int ageUps) { return {}; }
std::string GameReference::GetStringForMonth(int month) { return {}; }
DateTime GameReference::GetRandomCalendarDate() { return {}; }
std::string GameReference::GetBirthdayStringForDate(DateTime date) { return {}; }
std::string GameReference::GetStarSignForDate(DateTime date) { return {}; }
std::string HolidayInterface::GetHolidayStringForType(HOLIDAY_TYPE type) { return {}; }
bool GameReference::ShouldAllowChange(std::string_view newString, int characterLimit, int numberOfAllowedSpaces, bool allowNumbers) { return {}; }
std::string GameReference::SanitizeString(std::string_view text, bool allowSpace, int characterLimit, bool allowNumbers, int allowedSpaces) { return {}; }
std::string GameReference::ShouldAllowFinalEdit(std::string_view input, std::string_view beforeEdit) { return {}; }
std::string GameReference::ForceNameRulesInString(std::string_view text, NameRules overrides) { return {}; }
std::string GameReference::ForceCapitalizeFirstCharacterAfterMcInString(std::string_view text) { return {}; }
std::string GameReference::ForceCityRulesInString(std::string_view text) { return {}; }
void ObituaryGenerator::Fields(FieldVisitor& visit) {}
std::string ObituaryGenerator::GetObituaryString() { return {}; }
std::string GameReference::AppName() { return {}; }
bool GameReference::KeepItClean() { return {}; }
std::string GameReference::GetMailCarrierString() { return {}; }
std::string GameReference::GetKennelPrepopulatedStringWithSuperPet(const SimSuperPet& animal) { return {}; }

}  // namespace Tavrine
