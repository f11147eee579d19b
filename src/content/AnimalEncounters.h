#pragma once

#include "data/AnimalEncounters.h"
#include "data/Query.h"

// Texts for what happens between the hero and another animal: the hero's species, the other's kind, the habitat.
namespace Tavrine {

namespace DataHub {

extern const Query<DataAnimalAggressionInboundScenario, SUPER_PET_TYPE, Arg::IsReaction, PET_ANIMAL>
    GetAnimalAggressionInboundScenario;
extern const Query<DataSubmissionInboundScenario, SUPER_PET_TYPE, Arg::IsReaction, PET_ANIMAL>
    GetSubmissionInboundScenario;
extern const Query<DataAnimalAggressionBackDownScenario, SUPER_PET_TYPE, PET_ANIMAL, HABITAT>
    GetAnimalAggressionBackDownScenario;
extern const Query<DataSubmissionOutboundScenario, SUPER_PET_TYPE, PET_ANIMAL> GetSubmissionOutboundScenario;
extern const Query<DataSubmissionReactionScenario, SUPER_PET_TYPE, PET_ANIMAL> GetSubmissionReactionScenario;

extern const Query<DataAnimalPlayScenario, SUPER_PET_TYPE, PET_ANIMAL, HABITAT> GetAnimalPlayScenario;
extern const Query<DataMessWithAnimalScenario, SUPER_PET_TYPE, PET_ANIMAL, HABITAT> GetMessWithAnimalScenario;
extern const Query<DataSeekAnimalAttentionScenario, SUPER_PET_TYPE, PET_ANIMAL, HABITAT> GetSeekAnimalAttentionScenario;

extern const Query<DataAnimalAffectionInboundScenario, SUPER_PET_TYPE, PET_ANIMAL> GetAnimalAffectionInboundScenario;
extern const Query<DataShowAnimalAffectionMethod, SUPER_PET_TYPE, PET_ANIMAL, AFFECTION_TYPE, HABITAT>
    GetShowAnimalAffectionMethod;
// Up to eight different ones, in random order.
std::vector<const DataShowAnimalAffectionMethod*> GetShowAnimalAffectionMethodArray(SUPER_PET_TYPE species,
                                                                                    PET_ANIMAL animal, HABITAT habitat);

// ---- Heat and mating

extern const Query<DataHeatColor, SUPER_PET_TYPE, Arg::HasMate, Arg::Heat> GetHeatColor;
extern const Query<DataHeatInanimateReliefColorScenario, HABITAT, SUPER_PET_TYPE> GetInanimateReliefColorScenario;
extern const Query<DataMaleMateInboundScenario, SUPER_PET_TYPE, Arg::IsInterspecies> GetMaleMateInboundScenario;

// ---- Nothing in the game asks for this today

extern const Query<DataMateOutboundScenario, SUPER_PET_TYPE, PET_ANIMAL, GENDER, Arg::IsSameSex>
    GetMateOutboundScenario;

}  // namespace DataHub
}  // namespace Tavrine
