#pragma once

#include "data/PersonEncounters.h"
#include "data/Query.h"

// Texts for what happens between the hero and people. Most tables have nothing for a hero on the street.
namespace Tavrine::DataHub {

// ---- What the hero does to a person of some age

extern const TextQuery<DataMessWithHumanScenario, SUPER_PET_TYPE, Arg::Age, GENDER, HABITAT> GetMessWithHumanScenario;
extern const TextQuery<DataSeekHumanAttentionScenario, SUPER_PET_TYPE, Arg::Age, HABITAT> GetSeekHumanAttentionScenario;
extern const TextQuery<DataSpendTimeHumanScenario, SUPER_PET_TYPE, Arg::Reciprocates, Arg::Age, HABITAT>
    GetSpendTimeHumanScenario;
extern const Query<DataActSickMethod, SUPER_PET_TYPE, Arg::Age, GENDER, HABITAT> GetActSickMethodArray;
// For visitors of a shelter or a pet store.
extern const Query<DataAttentionMethod, SUPER_PET_TYPE, HABITAT> GetRandomAttentionMethodForSuperPetInHabitat;
extern const TextQuery<DataBegScenario, SUPER_PET_TYPE> GetBegScenario;
extern const TextQuery<DataBegReward, SUPER_PET_TYPE, Arg::Kindness, Arg::Age> GetRandomBegReward;

// ---- What people do to the hero

// A stranger, who doesn't live with the hero, only ever reacts.
extern const TextQuery<DataPraiseScenario, SUPER_PET_TYPE, Arg::IsReaction, Arg::IsStranger, HABITAT> GetPraiseScenario;
// For a score from 0 to 5. Where nothing fits exactly, the score and the exasperation are let go.
const DataDisciplineInboundScenario* GetDisciplineInboundScenario(SUPER_PET_TYPE species,
                                                                  Arg::DisciplineScore disciplineScore,
                                                                  Arg::Craziness craziness, Arg::Kindness kindness,
                                                                  Arg::Age personAge, Arg::IsExasperated exasperated,
                                                                  HABITAT habitat);
// The same done to another animal.
extern const TextQuery<DataDisciplineInboundScenario, SUPER_PET_TYPE, Arg::Craziness, Arg::Kindness, Arg::Age, HABITAT>
    GetDisciplineThirdPersonScenario;
extern const TextQuery<DataCrueltyScenario, SUPER_PET_TYPE, HABITAT> GetCrueltyScenario;
extern const TextQuery<DataRejectSnippet, SUPER_PET_TYPE, Arg::Kindness, Arg::Craziness, Arg::Age>
    GetRandomRejectSnippet;

// ---- What the hero does by itself

extern const TextQuery<DataPlayScenario, SUPER_PET_TYPE, HABITAT, Arg::IsBaby> GetPlayScenario;
extern const TextQuery<DataBreakThing, HABITAT, Arg::Age> GetRandomBreakThing;  // the owner's age
extern const TextQuery<DataActUpScenario, SUPER_PET_TYPE, HABITAT> GetActUpScenario;
extern const TextQuery<DataPlayfulFeedbackScenario, SUPER_PET_TYPE, HABITAT> GetPlayfulFeedbackScenario;
extern const TextQuery<DataNothingMoreScenario> GetNothingMoreScenario;  // comes of it
extern const TextQuery<DataHidingPlace, SUPER_PET_TYPE, Arg::SizeScore> GetRandomHidingPlace;
// The gender counts only where a person is the temptation.
extern const TextQuery<DataTemptationScenario, SUPER_PET_TYPE, Arg::InvolvesHuman, GENDER, HABITAT>
    GetTemptationScenario;

// ---- Fights. `Several` gives the twelve moves, the twelve targets on a person and the eight on an animal.

extern const Query<DataCustomAttackAction> GetRandomCustomAttackAction;
extern const Query<DataCustomAttackAction, SUPER_PET_TYPE> GetRandomDeadlyAttackAction;  // of a dog or a cat
extern const Query<DataCustomAttackHumanBodyPart, GENDER> GetRandomCustomAttackHumanBodyPartForGender;
extern const Query<DataCustomAttackAnimalBodyPart, PET_ANIMAL, GENDER>
    GetRandomCustomAttackAnimalBodyPartForAnimalAndGender;

}  // namespace Tavrine::DataHub
