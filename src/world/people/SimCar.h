#pragma once

#include <string>

#include "core/saving/Saved.h"

namespace Tavrine {

struct DataCarModel;
class SimCompany;

enum class CAR_TYPE {
    NONE = 0,
    HATCHBACK = 1,
    COUPE = 2,
    CONVERTIBLE = 3,
    SEDAN = 4,
    WAGON = 5,
    SUV = 6,
    MINIVAN = 7,
    TRUCK = 8
};

enum class CAR_COLOR {
    BEIGE = 1,
    BLACK = 2,
    BLUE = 3,
    BROWN = 4,
    BURGUNDY = 5,
    CREAM = 6,
    GOLD = 7,
    GRAY = 8,
    GREEN = 9,
    MUSTARD = 10,
    OLIVE = 11,
    ORANGE = 12,
    PINK = 13,
    PURPLE = 14,
    RED = 15,
    SEAFOAM = 16,
    SILVER = 17,
    TAN = 18,
    TURQUOISE = 19,
    WHITE = 20,
    YELLOW = 21
};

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

    std::string GenericDescriptionString() const;  // "red Tumble Rhombus"
    std::string ColorString() const;               // "Red"
    std::string TypeString() const;                // "Minivan"
    int NumPassengers() const;
};

}  // namespace Tavrine
