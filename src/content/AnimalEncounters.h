#pragma once

#include "data/AnimalEncounters.h"
#include "data/Query.h"

// Texts for what happens between the hero and another animal: the hero's species, the other's kind, the habitat.
namespace Tavrine {

namespace DataHub {

extern const TextQuery<DataAnimalAggressionInboundScenario, SUPER_PET_TYPE, Arg::IsReaction, PET_ANIMAL>
    GetAnimalAggressionInboundScenario;
extern const TextQuery<DataSubmissionInboundScenario, SUPER_PET_TYPE, Arg::IsReaction, PET_ANIMAL, HABITAT>
    GetSubmissionInboundScenario;
extern const TextQuery<DataAnimalAggressionBackDownScenario, SUPER_PET_TYPE, PET_ANIMAL, HABITAT>
    GetAnimalAggressionBackDownScenario;
extern const TextQuery<DataSubmissionOutboundScenario, SUPER_PET_TYPE, Arg::IsFaceToFace, PET_ANIMAL, HABITAT>
    GetSubmissionOutboundScenario;
extern const TextQuery<DataSubmissionReactionScenario, SUPER_PET_TYPE, PET_ANIMAL, HABITAT>
    GetSubmissionReactionScenario;

extern const TextQuery<DataAnimalPlayScenario, SUPER_PET_TYPE, PET_ANIMAL, HABITAT> GetAnimalPlayScenario;
extern const TextQuery<DataMessWithAnimalScenario, SUPER_PET_TYPE, PET_ANIMAL, HABITAT> GetMessWithAnimalScenario;
extern const TextQuery<DataSeekAnimalAttentionScenario, SUPER_PET_TYPE, PET_ANIMAL, HABITAT>
    GetSeekAnimalAttentionScenario;

extern const TextQuery<DataAnimalAffectionInboundScenario, SUPER_PET_TYPE, PET_ANIMAL>
    GetAnimalAffectionInboundScenario;
extern const TextQuery<DataShowAnimalAffectionMethod, SUPER_PET_TYPE, Arg::IsFaceToFace, PET_ANIMAL, AFFECTION_TYPE,
                       HABITAT>
    GetShowAnimalAffectionMethod;
extern const TextQuery<DataShowAnimalAffectionMethod, SUPER_PET_TYPE, Arg::IsFaceToFace, PET_ANIMAL, HABITAT>
    GetAnyShowAnimalAffectionMethod;

// ---- Heat and mating

extern const TextQuery<DataHeatColor, SUPER_PET_TYPE, Arg::HasMate, Arg::Heat> GetHeatColor;
extern const TextQuery<DataHeatInanimateReliefColorScenario, HABITAT, SUPER_PET_TYPE> GetInanimateReliefColorScenario;
extern const TextQuery<DataMaleMateInboundScenario, SUPER_PET_TYPE, Arg::IsInterspecies> GetMaleMateInboundScenario;

// ---- Nothing in the game asks for this today

extern const TextQuery<DataMateOutboundScenario, SUPER_PET_TYPE, PET_ANIMAL, GENDER, Arg::IsSameSex>
    GetMateOutboundScenario;

}  // namespace DataHub
}  // namespace Tavrine
