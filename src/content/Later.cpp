#include "data/DataHub.h"
#include "world/people/SimPersonName.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

// Stand in until the tables' and the people's own ones are there; a weak definition gives way to them by itself.
#define UNTIL_THEN __attribute__((weak))
UNTIL_THEN const DataDiseaseType* DataHub::GetDiseaseTypeForString(const std::string&) {
    return nullptr;
}
UNTIL_THEN std::string DataDrug::GetNameOrNickname() const {
    return Name;
}
UNTIL_THEN std::string DataCountry::FullName() const {
    return Name;
}
UNTIL_THEN std::string DataCountry::GetRandomFirstNameForGender(GENDER) const {
    return {};
}
UNTIL_THEN std::string DataCountry::GetRandomLastNameAndCanBeCustom(bool) const {
    return {};
}
UNTIL_THEN SimPersonName DataCountry::GetRandomFullPersonNameOfGenderAndCanBeCustomAndBlockFromFutureUse(GENDER, bool,
                                                                                                         bool) const {
    return {};
}
UNTIL_THEN std::string SimPersonName::FullName() const {
    return FirstName + " " + LastName;
}
UNTIL_THEN std::string SimPlace::Description() const {
    return City;
}
UNTIL_THEN const DataCountry* SimPlace::Country() const {
    static const DataCountry nowhere;
    return &nowhere;
}

}  // namespace Tavrine
