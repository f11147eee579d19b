#include "world/people/SimCar.h"

#include "content/Things.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/text/Letters.h"
#include "world/people/SimCompany.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

static const SavedClass<SimCar> saved;

void SimCar::Fields(FieldVisitor& visit) {
    visit("Age", Age);
    visit("Condition", Condition);
    visit("Stolen", Stolen);
    visit("ParentsBought", ParentsBought);
    visit("YearsOwned", YearsOwned);
    visit("_Make", Make);
    visit("_Model", ModelName);
    visit("Color", Color);
    visit("DealerPrice", DealerPrice);
    visit("Dealer", Dealer);
    visit("AgeAtLastSellAttempt", AgeAtLastSellAttempt);
    visit("RepossessionWarningInEffect", RepossessionWarningInEffect);
    visit("NeedsToBeScrapped", NeedsToBeScrapped);
    visit("AgeAtLastMaintenance", AgeAtLastMaintenance);
    visit("NumAnnualMaintenancesPerformed", NumAnnualMaintenancesPerformed);
    visit("BirthAgeUp", BirthAgeUp);
}

void SimCar::Create(const DataCarModel& model, bool isNew) {
    Condition = 100;
    if (!isNew) {
        constexpr int OLDEST[] = {5, 10, 20};
        const int kind = GetRandomNumber(0, 3);
        Age = 1 + GetRandomNumber(0, OLDEST[kind]);
        if (Age < 5)
            Condition = 61.0f + GetRandomNumber(0, 40);
        else
            Condition = 5.0f + GetRandomNumber(0, Age < 10 ? 95 : 35);
    }
    Make = model.Make;
    ModelName = model.Model;
    Color = DataHub::GetRandomColorForCarType(model.CarType);
    BirthAgeUp = GetRandomNumber(0, 4);
}

const DataCarModel* SimCar::Model() const {
    return DataHub::GetCarModelForMakeAndModel(Make, ModelName);
}

// Within its lifespan a car is as good as its age allows, never better than it was.
void SimCar::IncrementAge() {
    Age++;
    YearsOwned++;
    const DataCarModel* model = Model();
    const int wear = Age - NumAnnualMaintenancesPerformed;
    const int lifespan = model ? model->LifespanYears() : 0;
    if (wear < lifespan) {
        const float luck = 0.05f - GetRandomNumber(0, 10) / 100.0f;
        Condition = std::min(Condition, (1 - static_cast<float>(wear) / lifespan + luck) * 100);
    } else {
        Condition *= 0.9f;
    }
}

float SimCar::CarValue() const {
    constexpr float DEPRECIATION[] = {1, 0.7f, 0.85f, 1, 1.15f, 1.3f};
    const DataCarModel* model = Model();
    if (!model) return 250;
    const bool luxury = model->Cost > 150000;
    const float floor = luxury ? model->Cost * 0.125f : model->Cost / 15;
    const int score = model->DepreciationScore;
    const float loss =
        (model->Cost - model->Cost / (luxury ? 6 : 10)) / 15 * DEPRECIATION[score >= 1 && score <= 5 ? score : 0];
    const float base = std::max(model->Cost - loss * std::min(Age, 49), floor);
    return std::max(base * (0.7f + 0.3f * Condition / 100), 250.0f);
}

float SimCar::CarEstimatedValue() const {
    return static_cast<float>(std::max(static_cast<int>(CarValue()) / 100 * 100, 100));
}

float SimCar::MonthlyExpense() const {
    const DataCarModel* model = Model();
    return Stolen || ParentsBought || !model ? 0 : model->Cost / 200;
}

std::string SimCar::GenericDescriptionString() const {
    return (Stolen ? "stolen" : Letters::ToLower(ColorString())) + " " + Make + " " + ModelName;
}

std::string SimCar::ColorString() const {
    constexpr const char* NAMES[] = {
        "",      "Beige",  "Black", "Blue",   "Brown", "Burgundy", "Cream",  "Gold", "Gray",      "Green", "Mustard",
        "Olive", "Orange", "Pink",  "Purple", "Red",   "Seafoam",  "Silver", "Tan",  "Turquoise", "White", "Yellow"};
    const size_t index = static_cast<size_t>(Color);
    return index < std::size(NAMES) ? NAMES[index] : "";
}

namespace {

constexpr struct {
    const char* Name;
    int Passengers;
} CAR_TYPES[] = {{"", 0},      {"Hatchback", 3}, {"Coupe", 2},   {"Convertible", 2}, {"Sedan", 4},
                 {"Wagon", 5}, {"SUV", 5},       {"Minivan", 6}, {"Truck", 4}};

size_t TypeOf(const SimCar& car) {
    const DataCarModel* model = car.Model();
    const size_t type = model ? static_cast<size_t>(model->CarType) : 0;
    return type < std::size(CAR_TYPES) ? type : 0;
}

}  // namespace

std::string SimCar::TypeString() const {
    return CAR_TYPES[TypeOf(*this)].Name;
}
int SimCar::NumPassengers() const {
    return CAR_TYPES[TypeOf(*this)].Passengers;
}

}  // namespace Tavrine
