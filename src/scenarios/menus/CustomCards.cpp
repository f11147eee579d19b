// The cards on which the player adds, changes and deletes cities, friends and pets of their own. They need no life.
#include <algorithm>
#include <memory>
#include <optional>
#include <utility>

#include "content/DogsAndCats.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/UIAnalyticsManager.h"
#include "core/text/English.h"
#include "core/text/Letters.h"
#include "core/text/TypedNames.h"
#include "data/Countries.h"
#include "meta/CustomCityManager.h"
#include "meta/CustomPersonManager.h"
#include "meta/CustomPetManager.h"
#include "meta/GameVars.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/menus/Menus.h"

namespace Tavrine {
namespace {

using GameReference::FastCompareStringWithString;
using GameReference::ForceNameRulesInString;
using GameReference::HasLetter;

UIManager& Screen() {
    return *GameManager::Inst().Screen;
}

// Where suggested names come from, and where a new city lies unless the player says otherwise.
const DataCountry& UsualCountry() {
    return *DataHub::GetCountryForCountryCode("us");
}

// The title doubles as placeholder, so a field that starts empty still says what belongs in it.
ScenarioInputField NameField(const char* title, std::string name) {
    return {.Title = title, .StartingContents = std::move(name), .Placeholder = title};
}

// Male is entry 0 and Female entry 1. GenderAt turns the index back, so the order here and the
// test there must change together.
ScenarioDropDown GenderDropDown(GENDER gender) {
    return {"Gender", {"Male", "Female"}, gender == GENDER::MALE ? 0 : 1};
}

GENDER GenderAt(int index) {
    return index == 1 ? GENDER::FEMALE : GENDER::MALE;
}

// Where a drop-down starts: at that entry, or at the top when there is none.
template <class Entries, class Entry>
int StartAt(const Entries& entries, const Entry& entry) {
    // With the entry in third place this gives 2. A missing entry gives 0, the same as a match at
    // the top.
    const auto found = std::ranges::find(entries, entry);
    return found == entries.end() ? 0 : static_cast<int>(found - entries.begin());
}

void NoteFirst(bool& hasAdded) {
    // std::exchange sets the flag and returns what it was, so the variables are saved the first
    // time only. The flag must be passed by reference from the game variables, or the save would
    // miss it.
    if (!std::exchange(hasAdded, true)) GameManager::Vars().SaveGameVars();
}

// The form for one record, or for a new one. An entry that can't be taken is explained in an alert, and the form comes
// back as it was left.
class CustomCard : public Scenario, public std::enable_shared_from_this<CustomCard> {
public:
    // The form is built afresh first, and a refused entry is then laid over it. Taking the entry
    // out of `refused` in the same step means it comes back once, and a later refresh starts from
    // the record again.
    void RefreshScenario() final {
        FillInForm();
        if (const auto left = std::exchange(refused, std::nullopt)) Restore(*left);
    }

    // Deleting ignores what was typed. Otherwise Take either changes the record or objects, and an
    // objection leaves before Save, so nothing is written for a refused form. A deletion and an
    // accepted entry end in the same Save.
    void ChoiceSelected(int id, const ScenarioAnswers& answers) final {
        if (id == DELETE) {
            Delete();
        } else if (const std::string objection = Take(answers); !objection.empty()) {
            return Refuse(objection, answers);
        }
        Save();
    }

protected:
    // `noun`: "city".
    CustomCard(const char* className, const std::string& noun, bool isNew) : Scenario(className) {
        ExteriorTitle = "Customization";
        Title = (isNew ? "New " : "Edit ") + GameReference::CapitalizeString(noun);
        HasDismissButton = true;
        ChoiceArray = {{.Id = TAKE, .Title = (isNew ? "Add " : "Save ") + noun}};
        // A new record has nothing to delete. Delete can therefore rely on the card having a
        // record.
        if (!isNew) {
            ChoiceArray.push_back({.Id = DELETE,
                                   .Title = "Delete " + noun,
                                   .ConfirmationString = "Are you sure you want to delete this " + noun + "?"});
        }
        for (ScenarioChoice& choice : ChoiceArray) choice.CollapseAnyOpenListsWhenSelected = false;
    }

    // Must set the fields and lists in the order in which Take reads them, and in the same number
    // each time, since Restore matches them by position.
    virtual void FillInForm() = 0;
    // Adds or changes the record, or else changes nothing and says why.
    virtual std::string Take(const ScenarioAnswers& form) = 0;
    virtual void Delete() = 0;
    virtual void Save() = 0;  // all records

private:
    enum { TAKE, DELETE };

    // The answer keeps a shared pointer, so the card lives on while the alert is open and can be
    // shown again afterwards. shared_from_this needs a card that a shared_ptr already owns, which
    // is why the functions at the end use make_shared.
    void Refuse(const std::string& objection, const ScenarioAnswers& form) {
        refused = form;
        Screen().ShowAlert({.Title = Title, .Message = objection, .Answered = [card = shared_from_this()](int) {
                                GameManager::Inst().Chain.ShowScenario(card);
                            }});
    }

    // Overwrites whatever FillInForm suggested. A new pet's name and breed are drawn anew at each
    // fill, and without this the player's entry would be replaced by another suggestion.
    void Restore(const ScenarioAnswers& form) {
        for (size_t i = 0; i < InputFieldArray.size(); i++) InputFieldArray[i].StartingContents = form.InputFields[i];
        for (size_t i = 0; i < DropDownArray.size(); i++) DropDownArray[i].DefaultSelectedIndexZI = form.DropDowns[i];
    }

    // Holds a value only from a refusal until the next refresh.
    std::optional<ScenarioAnswers> refused;
};

// ---- Cities

class ScenarioCustomCity final : public CustomCard {
public:
    static constexpr const char* Name = "ScenarioCustomCity";
    // Without a city this is the form for a new one, and only then does the default country
    // matter.
    explicit ScenarioCustomCity(CustomCity* city = nullptr, std::string defaultCountryName = UsualCountry().Name)
        : CustomCard(Name, "city", !city), city(city), defaultCountryName(std::move(defaultCountryName)) {}

private:
    void FillInForm() override {
        InputFieldArray = {NameField("City Name", city ? city->Name : "")};
        InputFieldArray[0].OverrideMaxSpaces = 2;
        InputFieldArray[0].OverrideMaxCharacters = 20;
        const std::vector<std::string> countries = DataHub::GetCountryNamesAlphabetized();
        // An existing city starts at its own country, a new one at the default. A name that isn't
        // in the list starts at the top.
        DropDownArray = {{"Country", countries, StartAt(countries, city ? city->CountryName : defaultCountryName)}};
    }

    std::string Take(const ScenarioAnswers& form) override {
        const std::string name = GameReference::ForceCityRulesInString(form.InputFields.at(0));
        // The index counts in the alphabetical list on the card, so the country is looked up by
        // the name found there.
        const DataCountry& country =
            *DataHub::GetCountryForCountryName(DropDownArray[0].ContentsArray.at(form.DropDowns.at(0)));
        // Tested on the name after the rules were applied, since that is the one to be stored.
        if (!HasLetter(name)) return "Your city needs a name.";
        if (city) {
            city->Name = name;
            city->CountryName = country.Name;
            return "";
        }
        // Only a new city gets this far. Its name is compared within the chosen country, so the
        // same name in another country is no obstacle.
        const auto isNamesake = [&name](const std::string& other) { return FastCompareStringWithString(other, name); };
        if (std::ranges::any_of(country.GetCitiesArray(), isNamesake)) {
            return "There is already a city named " + name + " in " + country.FullName() + ".";
        }
        cities.Add(name, country.Name);
        UIAnalyticsManager::LogEvent("custom_city_add");
        return "";
    }

    // Takes the record's pointer out of the array. ChoiceSelected then saves what remains.
    void Delete() override { std::erase(cities.CustomCityArray, city); }

    // A custom life's choice of places opens this card too.
    void Save() override {
        cities.SaveCustomCities();
        Screen().UpdateDarklyButtons();
    }

    CustomCityManager& cities = CustomCityManager::Manager();
    CustomCity* const city;
    const std::string defaultCountryName;
};
const Registered<ScenarioCustomCity> city;

// ---- People

class ScenarioCustomPerson final : public CustomCard {
public:
    static constexpr const char* Name = "ScenarioCustomPerson";
    explicit ScenarioCustomPerson(CustomPerson* person = nullptr)
        : CustomCard(Name, "person", !person), person(person) {}

private:
    void FillInForm() override {
        const SimPersonName name = person ? person->Name : Suggestion();
        InputFieldArray = {NameField("First Name", name.FirstName), NameField("Last Name", name.LastName)};
        for (ScenarioInputField& field : InputFieldArray) {
            // What the address book didn't know is to be typed in.
            if (field.StartingContents.starts_with('[')) field.StartingContents.clear();
        }
        DropDownArray = {GenderDropDown(person ? person->Gender : GENDER::MALE)};
    }

    // The suggested first name is male to match the gender a new person's form starts with. Change
    // one and the other has to follow.
    static SimPersonName Suggestion() {
        return {.FirstName = UsualCountry().GetRandomFirstNameForGender(GENDER::MALE),
                .LastName = UsualCountry().GetRandomLastNameAndCanBeCustom(false)};
    }

    std::string Take(const ScenarioAnswers& form) override {
        const SimPersonName name = {.FirstName = ForceNameRulesInString(form.InputFields.at(0)),
                                    .LastName = GameReference::ForceCapitalizeFirstCharacterAfterMcInString(
                                        ForceNameRulesInString(form.InputFields.at(1)))};
        const GENDER gender = GenderAt(form.DropDowns.at(0));
        // Both parts are needed: a first name alone is refused, and the person stays as it was.
        if (!HasLetter(name.FirstName) || !HasLetter(name.LastName)) return "A person needs a first and a last name.";
        if (person) {
            // Only these two parts of the name are written, so whatever else it holds is kept. The
            // edit ends before the namesake test, where an unchanged name would meet its own
            // record in the array.
            person->Name.FirstName = name.FirstName;
            person->Name.LastName = name.LastName;
            person->Gender = gender;
            return "";
        }
        // Full names are compared, so two people may share a first name or a last name, but not
        // both.
        const auto isNamesake = [&name](const CustomPerson* other) {
            return FastCompareStringWithString(other->Name.FullName(), name.FullName());
        };
        if (std::ranges::any_of(people.CustomPersonArray, isNamesake)) {
            return "You have already added a person named " + name.FullName() + ".";
        }
        people.Add(name.FirstName, name.LastName, gender);
        UIAnalyticsManager::LogEvent("custom_person_add");
        // This flag belongs to the game variables and is saved with them, apart from the people,
        // whom Save writes.
        NoteFirst(GameManager::Vars().HasAddedCustomPerson);
        return "";
    }

    void Delete() override { std::erase(people.CustomPersonArray, person); }

    void Save() override { people.SaveCustomPersons(); }

    CustomPersonManager& people = CustomPersonManager::Manager();
    CustomPerson* const person;
};
const Registered<ScenarioCustomPerson> person;

// ---- Pets

class ScenarioCustomPet final : public CustomCard {
public:
    static constexpr const char* Name = "ScenarioCustomPet";
    explicit ScenarioCustomPet(CustomPet* pet = nullptr) : CustomCard(Name, "pet", !pet), pet(pet) {}

private:
    void FillInForm() override {
        // Filled and sorted again each time the form is built. The list on the card is made from
        // `breeds` in the same order, so a chosen index fits both. Sorting one without the other
        // would give the pet a wrong breed.
        breeds = DataHub::GetAllAvailableSuperPetTypesAndCanIncludeCats(true);
        std::ranges::stable_sort(breeds, Letters::ComesBefore, &DataSuperPetType::Breed);
        ScenarioDropDown breedList{.Title = "Breed"};
        for (const DataSuperPetType* breed : breeds) {
            breedList.ContentsArray.push_back(GameReference::CapitalizeAllMajorWordsInString(breed->Breed));
        }
        const DataSuperPetType* breed =
            pet ? DataHub::GetSuperPetTypeForIndex(pet->SuperPetIndex) : GameReference::PickRandom(breeds);
        // The search compares pointers, not breed names, so it finds the entry only if both lead
        // to the same data row.
        breedList.DefaultSelectedIndexZI = StartAt(breeds, breed);
        // The name for a new pet is drawn to suit the breed drawn just above, so the breed has to
        // be settled first. The gender is male, like the start of the list below.
        const std::string name =
            pet ? pet->SuperPetName.Name
                : DataHub::GetRandomSuperPetNameForTypeAndGenderAndColorStringAndBreedStringAndHabitat(
                      breed->SuperPetType, GENDER::MALE, Arg::Color{""}, Arg::Breed{breed->Breed}, HABITAT::HOUSEHOLD);
        InputFieldArray = {NameField("Name", name)};
        DropDownArray = {GenderDropDown(pet ? pet->Gender : GENDER::MALE), breedList};
    }

    std::string Take(const ScenarioAnswers& form) override {
        const std::string name = ForceNameRulesInString(form.InputFields.at(0));
        const GENDER gender = GenderAt(form.DropDowns.at(0));
        const DataSuperPetType& breed = *breeds.at(form.DropDowns.at(1));
        if (!HasLetter(name)) return "Your pet needs a name.";
        if (pet) {
            pet->SuperPetName.Name = name;
            pet->Gender = gender;
            // Stores the breed's own index and not its place in the list, which depends on the
            // sorting. The entry in place 3 with Index 17 is kept as 17, and FillInForm looks it
            // up by that number.
            pet->SuperPetIndex = breed.Index;
            return "";
        }
        // Only the name counts here: a second pet of that name is refused even with another breed
        // or gender.
        if (pets.IsCustomPet(name)) return "You have already added a pet named " + name + ".";
        pets.Add(name, gender, breed.Index);
        UIAnalyticsManager::LogEvent("custom_pet_add");
        NoteFirst(GameManager::Vars().HasAddedCustomPet);
        return "";
    }

    void Delete() override { std::erase(pets.CustomPetArray, pet); }

    void Save() override { pets.SaveCustomPets(); }

    CustomPetManager& pets = CustomPetManager::Manager();
    // Null for a new pet. The card doesn't own the record, and Delete finds it in the array by
    // this pointer.
    CustomPet* const pet;
    std::vector<const DataSuperPetType*> breeds;  // as the drop-down lists them
};
const Registered<ScenarioCustomPet> pet;

}  // namespace

// The null pointer makes this the form for a new city, and the given country replaces the usual
// one as the start of the list.
std::shared_ptr<Scenario> NewCustomCity(const std::string& defaultCountryName) {
    return std::make_shared<ScenarioCustomCity>(nullptr, defaultCountryName);
}

// The card keeps the address of the city and writes to it on saving, so the record must stay in
// place as long as the card can be answered. The same holds for the person and the pet below.
std::shared_ptr<Scenario> EditCustom(CustomCity& city) {
    return std::make_shared<ScenarioCustomCity>(&city);
}

std::shared_ptr<Scenario> EditCustom(CustomPerson& person) {
    return std::make_shared<ScenarioCustomPerson>(&person);
}

std::shared_ptr<Scenario> EditCustom(CustomPet& pet) {
    return std::make_shared<ScenarioCustomPet>(&pet);
}

}  // namespace Tavrine
