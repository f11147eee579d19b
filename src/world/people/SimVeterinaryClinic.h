#pragma once

#include <string>

#include "core/saving/Saved.h"

namespace Tavrine {

class SimCompany;
class SimPerson;
class SimPlace;
class SimSuperPetDisease;

// The vet of a city and what he thinks of the hero. Ages are the hero's, in age-ups; 0 means never.
class SimVeterinaryClinic : public Saved {
public:
    const char* SavedType() const override { return "SimVeterinaryClinic"; }
    void Fields(FieldVisitor& visit) override;

    void Create(SimPlace& place);

    SimPlace* Place = nullptr;
    SimCompany* Company = nullptr;
    SimPerson* Vet = nullptr;
    std::string NearbyStreetHabitatName;
    float Att_cost = 0;
    int NumTimesHeroActedCrazy = 0;
    int AgeAtLastEuthanizeRecommendation = 0;
    int AgeAtLastEuthanizeForOldAgeRecommendation = 0;
    int AgeAtLastVetVisit = 0;
    int AgeAtLastKickedOut = 0;

    void IncrementAge();  // finds a new vet when the old one is gone
    float CostForTreatingDisease(const SimSuperPetDisease& disease) const;
    bool CuresDisease(const SimSuperPetDisease& disease) const;
    bool WillRecommendEuthanasia();
    bool WillRecommendEuthanasiaForOldAge();
};

}  // namespace Tavrine
