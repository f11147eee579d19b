#pragma once

#include <string>

#include "data/Row.h"
#include "data/Table.h"

// The vet, the witch doctor, the paranormal, the last moments and what is said afterwards.
namespace Tavrine {

struct DataVetPaymentColor : ForSpecies, ForHabitats {
    bool HumanPays = false;
    std::string ColorString;
    bool CheapTreatment = false, ExpensiveTreatment = false;  // both: neither cheap nor expensive will do too
    int MinRelationship = 0, MaxRelationship = 0, MinKindness = 0, MaxKindness = 0;
};
struct DataVetActUpScenario : ForSpecies, CardAndLog {
    int ReactionScore = 0;
};
struct DataVetRefusesHeroFeedback : ForSpecies {
    std::string ColorString;
    bool MultipleOffender = false;
};

// Saved deaths and cities keep the names of remedies and fees.
struct DataWitchDoctorRemedy : ForSpecies {
    std::string Name;
    int EffectivenessScore = 0;
    int RiskScore = 0;  // the gravity of the diseases against which it is given
};
struct DataWitchDoctorFee : ForSpecies, CardAndLog {
    std::string Name;
    GENDER HeroGender = GENDER::BOTH;
    bool Unfixed = false;
    int CommonnessScore = 0, DangerScore = 0;
};

struct DataParanormalPhenomenon : ForSpecies, CardAndLog {};
struct DataParanormalEncounter : ForSpecies, CardAndLog {
    std::string Entity;
    GENDER Gender = GENDER::BOTH;
    int DangerScore = 0;  // up to 3 it is harmless
    bool IsChild = false;
};

struct DataFinalMomentsLoveOutbound : ForSpecies, ForHabitats {
    std::string FeedbackString;
};
struct DataFinalMomentsLoveInbound : ForSpecies, ForHabitats {
    std::string FeedbackString;
    int MinLove = 0, MaxLove = 0;
};
struct DataPostDeathColor : ForSpecies, ForHabitats {
    std::string String;
    int MinLove = 0, MaxLove = 0;
};

// What the hero finds on coming back to an earlier year.
struct DataTimeMachineScenario : ForSpecies, ForHabitats {
    std::string Scenario;
    bool WasDead = false;
};

namespace DataHub {
extern const Table<DataVetPaymentColor> VetPaymentColorSet;
extern const Table<DataVetActUpScenario> VetActUpScenarioSet;
extern const Table<DataVetRefusesHeroFeedback> VetRefusesHeroFeedbackSet;
extern const Table<DataWitchDoctorRemedy> WitchDoctorRemedySet;
extern const Table<DataWitchDoctorFee> WitchDoctorFeeSet;
extern const Table<DataParanormalPhenomenon> ParanormalPhenomenonSet;
extern const Table<DataParanormalEncounter> ParanormalEncounterSet;
extern const Table<DataFinalMomentsLoveOutbound> FinalMomentsLoveOutboundSet;
extern const Table<DataFinalMomentsLoveInbound> FinalMomentsLoveInboundSet;
extern const Table<DataPostDeathColor> PostDeathColorSet;
extern const Table<DataTimeMachineScenario> TimeMachineScenarioSet;
}  // namespace DataHub

}  // namespace Tavrine
