#include "meta/CustomPersonManager.h"

#include <map>
#include <optional>

#include "core/Random.h"
#include "core/saving/SavedList.h"
#include "core/text/English.h"
#include "core/text/Letters.h"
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
    SavedList::Read(FileName, "your custom people", CustomPersonArray, &objects);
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

// Whom most countries call so: Dan is a woman in one and a man in six. Where they are even, it is a woman.
static std::optional<GENDER> GenderOf(const std::string& firstName) {
    using Names = std::map<std::string, int, bool (*)(std::string_view, std::string_view)>;  // countries, minus for men
    static const auto gather = [](bool (*order)(std::string_view, std::string_view)) {
        Names names(order);
        for (const DataName& row : DataHub::NameSet) {
            const int countries = 1 + static_cast<int>(std::ranges::count(row.CountryCode, ';'));
            if (row.Type == PERSON_NAME_TYPE::MALE) names[row.Name] -= countries;
            if (row.Type == PERSON_NAME_TYPE::FEMALE) names[row.Name] += countries;
        }
        return names;
    };
    static const Names asWritten = gather([](std::string_view one, std::string_view other) { return one < other; });
    static const Names withoutAccents = gather(Letters::ComesBefore);
    for (const Names* names : {&asWritten, &withoutAccents}) {
        if (const auto found = names->find(firstName); found != names->end()) {
            return found->second >= 0 ? GENDER::FEMALE : GENDER::MALE;
        }
    }
    return std::nullopt;
}

// "Maria Jose" is called Maria.
GENDER CustomPersonManager::ProbableGenderForFirstName(std::string_view firstName) {
    const std::string name(firstName);
    const std::optional<GENDER> whole = GenderOf(name);
    return whole ? *whole : GenderOf(name.substr(0, name.find_first_of(" -"))).value_or(GENDER::MALE);
}

}  // namespace Tavrine
