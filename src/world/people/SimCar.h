#pragma once

#include <string>

#include "core/saving/Saved.h"
#include "data/Things.h"

namespace Tavrine {

struct DataCarModel;
class SimCompany;

// A car of a household or a person.
class SimCar : public Saved {
public:
    const char* SavedType() const override { return "SimCar"; }
    void Fields(FieldVisitor& visit) override;

    void Create(const DataCarModel& model, bool isNew);

    int Age = 0;          // years
    float Condition = 0;  // 0 to 100
    bool Stolen = false;
    bool ParentsBought = false;
    int YearsOwned = 0;
    std::string Make;  // with ModelName the row of the table of cars
    std::string ModelName;
    CAR_COLOR Color{};
    float DealerPrice = 0;
    SimCompany* Dealer = nullptr;
    int AgeAtLastSellAttempt = 0;
    bool RepossessionWarningInEffect = false;
    bool NeedsToBeScrapped = false;
    int AgeAtLastMaintenance = 0;
    int NumAnnualMaintenancesPerformed = 0;  // each takes a year off the wear
    int BirthAgeUp = 0;                      // the quarter in which it ages

    const DataCarModel* Model() const;  // null for a model that the table doesn't know

    void IncrementAge();
    float CarValue() const;
    float CarEstimatedValue() const;  // rounded, as people say it
    float MonthlyExpense() const;

    std::string MakeAndModel() const { return Make + " " + ModelName; }
    std::string GenericDescriptionString() const;  // "red Tumble Rhombus"
    std::string ColorString() const;               // "Red"
    std::string TypeString() const;                // "Minivan"
    int NumPassengers() const;
};

}  // namespace Tavrine
