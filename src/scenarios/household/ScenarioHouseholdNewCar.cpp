#include "core/text/English.h"
#include "emoji/EmojiHub.h"
#include "scenarios/framework/Portraits.h"
#include "scenarios/household/FamilyCard.h"
#include "scenarios/household/Household.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/people/SimCar.h"
#include "world/people/SimPerson.h"
#include "world/telling/Money.h"

namespace Tavrine {
namespace {

// The family has bought a car, which already stands in front of the house.
class ScenarioHouseholdNewCar final : public HomeCard {
public:
    static constexpr const char* Name = "ScenarioHouseholdNewCar";
    ScenarioHouseholdNewCar(const SimCar& car, const SimCar* oldCar) : HomeCard(Name), car(car), oldCar(oldCar) {}

    bool StillFits() override { return HomeCard::StillFits() && Home().GetMainHuman(); }
    bool PreventRandomPushAfterScenario() const override { return false; }
    std::string EmojiString() const override { return EmojiHub::EmojiForCar(car); }

private:
    void Tell() override {
        ExteriorTitle = "Car";
        Title = car.MakeAndModel();
        const std::string age = car.Age > 0 ? std::to_string(car.Age) + "-year-old " : "new ";
        Texts.Set("car", GameReference::AddIndefiniteArticleToString(age + car.GenericDescriptionString()));
        const bool areTwo = Household().HasSeveralOwners();
        const std::string deal = HowAcquired(areTwo ? "their" : "<his/her>");
        if (areTwo) {
            Show("Your owners have " + deal + "!");
            Log("My owners bought <car>.");
        } else {
            Texts.Person = Home().GetMainHuman();
            Texts.Introduce("owner", *Texts.Person);
            Show("<owner> has " + deal + "!");
            Log("<owner> bought <car>.");
        }

        AddRow("Model", car.MakeAndModel());
        AddRow("Status", car.Age > 0 ? "Used" : "New");
        if (car.Age > 0) AddRow("Age", Portraits::Years(car.Age));
        AddRow("Color", car.ColorString());
        AddRow("Type", car.TypeString());
        AddRow("Estimated Value", GameReference::CurrencyStringForAmount(car.CarEstimatedValue()));
        BarGraphArray = {{"Condition", car.Condition}};
    }

    // With two cars the hero may only know the other one.
    std::string HowAcquired(const std::string& their) const {
        if (!oldCar) return "bought a new car";
        const bool hadTwo = Household().CarArray.size() > 1;
        return hadTwo ? "traded in one of " + their + " cars for a new one"
                      : "traded in " + their + " " + oldCar->MakeAndModel() + " for a new car";
    }

    const SimHabitatHousehold& Household() const { return static_cast<const SimHabitatHousehold&>(Home()); }

    const SimCar& car;
    const SimCar* const oldCar;
};
const Registered<ScenarioHouseholdNewCar> card;

}  // namespace

std::shared_ptr<Scenario> HouseholdNewCar(SimCar& newCar, SimCar* oldCar) {
    return std::make_shared<ScenarioHouseholdNewCar>(newCar, oldCar);
}

}  // namespace Tavrine
