#include "world/people/SimCar.h"

#include "content/Things.h"
#include "core/EnumTables.h"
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
    using enum CAR_COLOR;
    static constexpr std::pair<CAR_COLOR, const char*> NAMES[] = {
        {{}, ""},           {BEIGE, "Beige"},         {BLACK, "Black"},
        {BLUE, "Blue"},     {BROWN, "Brown"},         {BURGUNDY, "Burgundy"},
        {CREAM, "Cream"},   {GOLD, "Gold"},           {GRAY, "Gray"},
        {GREEN, "Green"},   {MUSTARD, "Mustard"},     {OLIVE, "Olive"},
        {ORANGE, "Orange"}, {PINK, "Pink"},           {PURPLE, "Purple"},
        {RED, "Red"},       {SEAFOAM, "Seafoam"},     {SILVER, "Silver"},
        {TAN, "Tan"},       {TURQUOISE, "Turquoise"}, {WHITE, "White"},
        {YELLOW, "Yellow"}};
    return RowIn<NAMES>(Color).second;
}

namespace {

using enum CAR_TYPE;

constexpr struct {
    CAR_TYPE Id;
    const char* Name;
    int Passengers;
} CAR_TYPES[] = {{NONE, "", 0},       {HATCHBACK, "Hatchback", 3}, {COUPE, "Coupe", 2}, {CONVERTIBLE, "Convertible", 2},
                 {SEDAN, "Sedan", 4}, {WAGON, "Wagon", 5},         {SUV, "SUV", 5},     {MINIVAN, "Minivan", 6},
                 {TRUCK, "Truck", 4}};

const auto& TypeOf(const SimCar& car) {
    const DataCarModel* model = car.Model();
    return RowIn<CAR_TYPES>(model ? model->CarType : NONE);
}

}  // namespace

std::string SimCar::TypeString() const {
    return TypeOf(*this).Name;
}
int SimCar::NumPassengers() const {
    return TypeOf(*this).Passengers;
}

}  // namespace Tavrine
