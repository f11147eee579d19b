#pragma once

#include <string>

#include "data/Fate.h"
#include "data/Lookup.h"
#include "data/Query.h"

// The vet, the witch doctor, the paranormal, the last moments and what comes after.
namespace Tavrine::DataHub {

// ---- The vet

// How a person takes the bill. A treatment may be neither cheap nor expensive, but not both.
extern const TextQuery<DataVetPaymentColor, SUPER_PET_TYPE, Arg::HumanPays, Arg::IsCheap, Arg::IsExpensive,
                       Arg::Relationship, Arg::Kindness, HABITAT>
    GetVetPaymentColor;
extern const TextQuery<DataVetActUpScenario, SUPER_PET_TYPE> GetVetActUpScenario;
extern const TextQuery<DataVetRefusesHeroFeedback, SUPER_PET_TYPE, Arg::IsMultipleOffender> GetVetRefusesHeroFeedback;

// ---- The witch doctor

extern const TextQuery<DataWitchDoctorRemedy, SUPER_PET_TYPE, Arg::RiskScore>
    GetRandomWitchDoctorRemedyForSuperPetOfRiskScore;
extern const Lookup<DataWitchDoctorRemedy, std::string_view> GetWitchDoctorRemedyForName;
extern const TextQuery<DataWitchDoctorFee, SUPER_PET_TYPE, GENDER, Arg::IsFixed>
    GetRandomWitchDoctorFeeForSuperPetAndGenderAndIsHeroFixed;
extern const Lookup<DataWitchDoctorFee, std::string_view> GetWitchDoctorFeeForName;

// ---- The paranormal

extern const TextQuery<DataParanormalPhenomenon, SUPER_PET_TYPE> GetRandomParanormalPhenomenonForSuperPet;
extern const Query<DataParanormalEncounter, SUPER_PET_TYPE, Arg::CanBeEvil>
    GetRandomParanormalEncounterForSuperPetAndCanBeEvil;

// ---- The end, and the way back

extern const TextQuery<DataFinalMomentsLoveOutbound, SUPER_PET_TYPE, HABITAT> GetFinalMomentsLoveOutbound;
extern const TextQuery<DataFinalMomentsLoveInbound, SUPER_PET_TYPE, Arg::Love, HABITAT> GetFinalMomentsLoveInbound;
extern const TextQuery<DataPostDeathColor, SUPER_PET_TYPE, HABITAT, Arg::Love>
    GetRandomPostDeathColorForSuperPetInHabitatWithLove;
// The line with which the log goes on after a journey back in time. Empty when there is none.
std::string GetRandomTimeMachineScenarioForSuperPetInHabitatAndWasDead(SUPER_PET_TYPE species, HABITAT habitat,
                                                                       Arg::WasDead wasDead);

// ---- Nothing in the game asks for this today

extern const TextQuery<DataParanormalPhenomenon> GetRandomParanormalPhenomenon;
extern const Query<DataParanormalEncounter, Arg::CanBeEvil> GetRandomParanormalEncounterAndCanBeEvil;

}  // namespace Tavrine::DataHub
