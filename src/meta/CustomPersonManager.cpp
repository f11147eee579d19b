#include "meta/CustomPersonManager.h"

#include "core/Random.h"
#include "core/saving/SavedList.h"
#include "core/text/English.h"
#include "data/Countries.h"

namespace Tavrine {

static const SavedClass<CustomPerson> saved;
constexpr const char* FileName = "custom/persons.data";

void CustomPerson::Fields(FieldVisitor& visit) {
    visit("Name", Name);
    visit("Gender", Gender);
}

bool CustomPerson::IsUsable() const {
    return (Name.FirstName + Name.LastName).find('[') == std::string::npos;
}

CustomPersonManager& CustomPersonManager::Manager() {
    static CustomPersonManager manager;
    return manager;
}

void CustomPersonManager::LoadCustomPersons() {
    SavedList::Read(FileName, CustomPersonArray, &objects);
}

void CustomPersonManager::SaveCustomPersons() {
    SavedList::Write(FileName, CustomPersonArray);
}

CustomPerson* CustomPersonManager::Add(const std::string& firstName, const std::string& lastName, GENDER gender) {
    auto* person = objects.Make<CustomPerson>();
    person->Name.FirstName = GameReference::CapitalizeFirstLetterOfSentenceString(firstName);
    person->Name.LastName = lastName;
    person->Name.IsCustom = true;
    person->Gender = gender;
    CustomPersonArray.push_back(person);
    return person;
}

// ---- Their part in lives: the more there are, the more often

static std::vector<const CustomPerson*> UsablePersons(const std::vector<CustomPerson*>& persons) {
    std::vector<const CustomPerson*> usable;
    std::copy_if(persons.begin(), persons.end(), std::back_inserter(usable),
                 [](const CustomPerson* person) { return person->IsUsable(); });
    return usable;
}

bool CustomPersonManager::ShouldTryToUsePartialCustomPerson() const {
    const size_t count = CustomPersonArray.size();
    if (count == 0) return false;
    return GameReference::GetRandomNumber(0, count < 5 ? 8 : count < 15 ? 7 : count < 20 ? 5 : 4) == 0;
}

bool CustomPersonManager::ShouldTryToUseFullCustomPerson() const {
    const size_t count = UsablePersons(CustomPersonArray).size();
    if (count == 0) return false;
    return GameReference::GetRandomNumber(0, count < 8 ? 6 : count < 12 ? 5 : count < 25 ? 4 : 3) == 0;
}

const CustomPerson* CustomPersonManager::GetRandomCustomPerson() const {
    return GameReference::PickRandom(UsablePersons(CustomPersonArray));
}

GENDER CustomPersonManager::ProbableGenderForFirstName(std::string_view firstName) {
    std::string name(firstName);
    std::erase(name, ' ');
    name = GameReference::CapitalizeFirstLetterOfSentenceString(name);
    for (const DataCountry& country : DataHub::CountrySet) {
        for (const DataName* female : country.FemaleNames) {
            if (female->Name == name) return GENDER::FEMALE;
        }
    }
    return GENDER::MALE;
}

}  // namespace Tavrine
