#pragma once

#include <string>

#include "data/Fate.h"
#include "data/Lookup.h"
#include "data/Query.h"

// The vet, the witch doctor, the paranormal, the last moments and what comes after.
namespace Tavrine::DataHub {

// ---- The vet

// Who pays and how it is taken: the person's choice; cheap, expensive; relationship and kindness.
extern const Query<DataVetPaymentColor, SUPER_PET_TYPE, bool, bool, bool, float, float, HABITAT> GetVetPaymentColor;
extern const Query<DataVetActUpScenario, SUPER_PET_TYPE> GetVetActUpScenario;
extern const Query<DataVetRefusesHeroFeedback, SUPER_PET_TYPE, bool> GetVetRefusesHeroFeedback;  // not the first time?

// ---- The witch doctor

extern const Query<DataWitchDoctorRemedy, SUPER_PET_TYPE, int> GetRandomWitchDoctorRemedyForSuperPetOfRiskScore;
extern const Lookup<DataWitchDoctorRemedy, std::string_view> GetWitchDoctorRemedyForName;
extern const Query<DataWitchDoctorFee, SUPER_PET_TYPE, GENDER, bool>
    GetRandomWitchDoctorFeeForSuperPetAndGenderAndIsHeroFixed;
extern const Lookup<DataWitchDoctorFee, std::string_view> GetWitchDoctorFeeForName;

// ---- The paranormal

extern const Query<DataParanormalPhenomenon> GetRandomParanormalPhenomenon;
extern const Query<DataParanormalPhenomenon, SUPER_PET_TYPE> GetRandomParanormalPhenomenonForSuperPet;
extern const Query<DataParanormalEncounter, bool> GetRandomParanormalEncounterAndCanBeEvil;
extern const Query<DataParanormalEncounter, SUPER_PET_TYPE, bool> GetRandomParanormalEncounterForSuperPetAndCanBeEvil;

// ---- The end, and the way back

extern const Query<DataFinalMomentsLoveOutbound, SUPER_PET_TYPE, HABITAT> GetFinalMomentsLoveOutbound;
extern const Query<DataFinalMomentsLoveInbound, SUPER_PET_TYPE, float, HABITAT> GetFinalMomentsLoveInbound;
extern const Query<DataPostDeathColor, SUPER_PET_TYPE, HABITAT, int>
    GetRandomPostDeathColorForSuperPetInHabitatWithLove;
// The line with which the log goes on after a journey back in time. Empty when there is none.
std::string GetRandomTimeMachineScenarioForSuperPetInHabitatAndWasDead(SUPER_PET_TYPE species, HABITAT habitat,
                                                                       bool wasDead);

}  // namespace Tavrine::DataHub
