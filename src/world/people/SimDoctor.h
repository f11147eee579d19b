#pragma once

#include <string>

#include "core/Types.h"
#include "data/SimPersonName.h"

namespace Tavrine {

struct DataCountry;
class FieldVisitor;
class SimDisease;

// One of the two doctors who treat the persons of a city. Nothing in the game asks for them today.
struct SimDoctor {
    static constexpr const char* SavedName = "SimDoctor";
    void Fields(FieldVisitor& visit);

    void Create(const DataCountry& country, bool highQuality);

    SimPersonName Name;
    GENDER Gender = GENDER::MALE;
    float Att_cost = 0;        // 10 to 100
    float Att_competence = 0;  // 0 to 100

    float CostForTreatingDisease(const SimDisease& disease) const;
    bool CuresDisease(const SimDisease& disease) const;
    std::string NameString() const;
};

}  // namespace Tavrine
