#pragma once

#include <string>
#include <string_view>

#include "core/saving/Saved.h"

namespace Tavrine {

struct DataDrug;

// Something the hero can't leave alone.
class SimAddiction : public Saved {
public:
    const char* SavedType() const override { return "SimAddiction"; }
    void Fields(FieldVisitor& visit) override;

    std::string TheString;     // an addiction that isn't a drug
    std::string DrugName;      // row of the table of drugs
    int AgeAtContraction = 0;  // the hero's, in age-ups

    const DataDrug* Drug() const;  // null when it isn't a drug
    std::string AddictionString() const;
    bool IsActiveAddiction() const;  // it wears off after six age-ups

    static bool IsAlreadyAddictedToDrug(const DataDrug& drug);

    // ---- Nothing in the game asks for this today

    static bool IsAlreadyAddictedToString(std::string_view text);
};

}  // namespace Tavrine
