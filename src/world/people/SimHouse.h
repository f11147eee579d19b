#pragma once

#include <string>
#include <vector>

#include "core/saving/Saved.h"

namespace Tavrine {

struct DataHouseType;
class SimGhost;
class SimLoan;
class SimPlace;

// A house that persons own or a household lives in, with its mortgage and its ghosts.
class SimHouse : public Saved {
public:
    const char* SavedType() const override { return "SimHouse"; }
    void Fields(FieldVisitor& visit) override;

    // Draws rooms, age, condition and, for old houses of a haunted kind, hauntedness.
    void Create(const DataHouseType& type, SimPlace& place);

    std::string ColorfulName;  // when it has one, it is shown as the title
    int Age = 0;               // years
    int YearsOwned = 0;
    float Condition = 0;  // 0 to 100
    SimPlace* Place = nullptr;
    std::string TypeName;        // row of the table of houses
    std::string ChosenTypeName;  // the word used for it
    std::string ChosenDescriptor;
    int Bedrooms = 0;
    int Bathrooms = 0;
    float ValueAdj = 0;  // how much better or worse than its kind
    std::string StreetAddress;
    SimLoan* Mortgage = nullptr;
    int PartiesThrown = 0;
    int AgeAtLastHouseParty = 0;
    int AgeAtLastSellAttempt = 0;
    bool RepossessionWarningInEffect = false;
    int GenerationalAppreciationYears = 0;
    std::vector<SimGhost*> GhostArray;
    float PurchasePrice = 0;
    bool SpouseApprovedToBuy = false;
    bool SpouseRejectedToBuy = false;
    bool SpouseApprovedToSell = false;
    bool SpouseRejectedToSell = false;
    int BirthAgeUp = 0;         // the quarter in which it ages
    float Att_hauntedness = 0;  // 0, or 1 to 100

    const DataHouseType* Type() const;
    bool IsHaunted() const { return Att_hauntedness >= 1; }

    float PropertyValue() const;           // in local money; rises with the hero's age
    float PropertyEstimatedValue() const;  // rounded, as people say it
    static float AppreciationRateAfterYears(int years);
    float MonthlyExpense() const { return PropertyValue() / 100 / 12; }
    void OriginateMortgage();

    void IncrementAge();
    void PopulateGhostsIfApplicable();  // on the first day of a haunted home

    std::string HouseDescriptionWithSpecsAndDescriptorAndAddressIsCapitalized(bool specs, bool descriptor, bool address,
                                                                              bool capitalized) const;
    std::string Description() const;
};

}  // namespace Tavrine
