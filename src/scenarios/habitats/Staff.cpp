// The people of a shelter or a pet store come and go.
#include "core/text/English.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/framework/StoryCard.h"
#include "world/people/SimPerson.h"

namespace Tavrine {
namespace {

using GameReference::CapitalizeString;

// Introduces a person who has begun work at a shelter or a pet store. Tell only reads the person
// and changes nothing in them.
class ScenarioEmployeeNew final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioEmployeeNew";
    explicit ScenarioEmployeeNew(SimPerson& person) : HomeCard(Name, &person), person(person) {}

private:
    void Tell() override {
        // The two tests are independent, each with a fallback: a SHELTER_VOLUNTEER gives
        // "volunteer" and "shelter", a PET_STORE_EMPLOYEE gives "employee" and "pet store", and
        // any other type reads as an employee of a shelter. A new kind of workplace needs its own
        // case here.
        const std::string role = person.HumanType == HUMAN_TYPE::SHELTER_VOLUNTEER ? "volunteer" : "employee";
        const std::string place = person.HumanType == HUMAN_TYPE::PET_STORE_EMPLOYEE ? "pet store" : "shelter";
        Title = "New " + CapitalizeString(role);
        Show("A new " + role + " has started working at the " + place + ".");
        Log("A new " + role + " named " + person.Name.FullName() + " joined the " + place + ".");

        AddRow("Name", person.Name.FullName());
        AddRow("Occupation", person.OccupationString());
        // This row is optional, so the card may have one row fewer.
        if (person.HasIdentifiedAsDifferentGender()) AddRow("Gender", Portraits::Gender(person));
        AddRow("Age", std::to_string(person.Age));
        AddRow("Sexuality", Portraits::Sexuality(person));
        AddRow("Birthplace", Portraits::ForeignBirthplace(person));
        BarGraphArray = {{"Friendliness", person.Att_kindness}};
    }

    // Held by reference, so the person must outlive the card.
    const SimPerson& person;
};
const Registered<ScenarioEmployeeNew> hired;

class ScenarioEmployeeRetired final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioEmployeeRetired";
    explicit ScenarioEmployeeRetired(SimPerson& person) : HomeCard(Name, &person) {}

private:
    void Tell() override {
        BeResult({"Thank you bye", "Is there a new hire?", "So long!", "Peanut butter & jealous", "Take me with you-",
                  "Hopefully I'm next"});
        // <someone> is the person handed to HomeCard, so this card keeps no reference of its own.
        Say("<someone> retired.");
    }
};
const Registered<ScenarioEmployeeRetired> retired;

}  // namespace
}  // namespace Tavrine
