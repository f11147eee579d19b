/*
 * Holds the record of one finished life and turns its raw numbers into texts for display. Fields
 * passes the members to a visitor under fixed names, and the text methods compute their answers
 * from those members on each call and store nothing. AverageValueString depends on CountryCode,
 * which reads the country out of the place text, while BadgeString leaves the wording to
 * GraveyardManager.
 */
#include "meta/Grave.h"

#include "core/saving/FieldVisitor.h"
#include "data/Countries.h"
#include "meta/GraveyardManager.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/telling/Money.h"

namespace Tavrine {

// Nothing refers to this object by name, so its construction is its whole use.
static const SavedClass<Grave> saved;

// The quoted names are separate from the members: LogArray goes under "_LogArray". Renaming a
// member needs no change to its string.
void Grave::Fields(FieldVisitor& visit) {
    visit("Name", Name);
    visit("SuperPetType", SuperPetType);
    visit("Breed", Breed);
    visit("ColorString", ColorString);
    visit("Age", Age);
    visit("Gender", Gender);
    visit("PlaceOfResidenceString", PlaceOfResidenceString);
    visit("TheFixed", TheFixed);
    visit("Offspring", Offspring);
    visit("Mates", Mates);
    visit("Lovers", Lovers);
    visit("AvgValue", AvgValue);
    visit("AvgLove", AvgLove);
    visit("AvgHappiness", AvgHappiness);
    visit("Suicide", Suicide);
    visit("ObituaryString", ObituaryString);
    visit("_LogArray", LogArray);
    visit("Badge", Badge);
    visit("Bulldozed", Bulldozed);
    visit("DieDateString", DieDateString);
    visit("GameVersionString", GameVersionString);
    visit("MetaLifeType", MetaLifeType);
    visit("MetaGenerationID", MetaGenerationID);
    visit("MetaHeroID", MetaHeroID);
    visit("EmojiScript", EmojiScript);
}

std::string Grave::AnimalString() const {
    return (Gender == GENDER::MALE ? "Male " : "Female ") + Breed;
}

std::string Grave::AgeString() const {
    // Four age-ups make a year, so each is three months: 3 gives "9 months", 4 to 7 give "1 year",
    // 8 gives "2 years".
    if (Age < 4) return std::to_string(Age * 3) + " months";
    return std::to_string(Age / 4) + (Age < 8 ? " year" : " years");
}

std::string Grave::AverageValueString() const {
    // Zero needs no currency, so the country is not looked up.
    if (AvgValue == 0) return "0";
    return GameReference::CurrencyStringForAmountInCountryCode(AvgValue, CountryCode());
}

std::string Grave::CountryCode() const {
    const size_t comma = PlaceOfResidenceString.find(',');
    // Exactly one comma is accepted. In "Lima, Peru" it stands at 4 and the name starts at 6,
    // which leaves "Peru"; a text with no comma or with two gives an empty code.
    if (comma == std::string::npos || PlaceOfResidenceString.find(',', comma + 1) != std::string::npos) return "";
    const size_t start = PlaceOfResidenceString.find_first_not_of(' ', comma + 1);
    if (start == std::string::npos) return "";
    const std::string name =
        PlaceOfResidenceString.substr(start, PlaceOfResidenceString.find_last_not_of(' ') + 1 - start);
    const DataCountry* country = DataHub::GetCountryForCountryName(name);
    return country ? country->Code : "";
}

std::string Grave::BadgeString() const {
    return GraveyardManager::GetStringForBadge(Badge, SuperPetType);
}

}  // namespace Tavrine
