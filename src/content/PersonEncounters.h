#pragma once

#include "data/PersonEncounters.h"
#include "data/Query.h"

// Texts for what happens between the hero and people. Most tables have nothing for a hero on the street.
namespace Tavrine::DataHub {

// ---- What the hero does to a person of some age

extern const Query<DataMessWithHumanScenario, SUPER_PET_TYPE, int, GENDER, HABITAT> GetMessWithHumanScenario;
extern const Query<DataSeekHumanAttentionScenario, SUPER_PET_TYPE, int, HABITAT> GetSeekHumanAttentionScenario;
// `targetReciprocates`: the person agrees.
extern const Query<DataSpendTimeHumanScenario, SUPER_PET_TYPE, bool, int, HABITAT> GetSpendTimeHumanScenario;
// Up to eight different ones, in random order.
std::vector<const DataActSickMethod*> GetActSickMethodArray(SUPER_PET_TYPE species, int personAge, GENDER personGender,
                                                            HABITAT habitat);
// For visitors of a shelter or a pet store.
extern const Query<DataAttentionMethod, SUPER_PET_TYPE, HABITAT> GetRandomAttentionMethodForSuperPetInHabitat;
extern const Query<DataBegScenario, SUPER_PET_TYPE> GetBegScenario;
extern const Query<DataBegReward, SUPER_PET_TYPE, float> GetRandomBegReward;  // how kind is the person?

// ---- What people do to the hero

// `isReaction`: the hero has just pleased the person.
extern const Query<DataPraiseScenario, SUPER_PET_TYPE, bool, HABITAT> GetPraiseScenario;
// For a score from 0 to 5, a person's craziness and kindness; `exasperated`: not the first time this quarter. Where
// nothing fits exactly, the score and the exasperation are let go.
const DataDisciplineInboundScenario* GetDisciplineInboundScenario(SUPER_PET_TYPE species, int disciplineScore,
                                                                  float craziness, float kindness, bool exasperated,
                                                                  HABITAT habitat);
// The same done to another animal, by the person's craziness and kindness.
extern const Query<DataDisciplineInboundScenario, SUPER_PET_TYPE, float, float, HABITAT>
    GetDisciplineThirdPersonScenario;
extern const Query<DataCrueltyScenario, SUPER_PET_TYPE, HABITAT> GetCrueltyScenario;
extern const Query<DataRejectSnippet, SUPER_PET_TYPE, float, float> GetRandomRejectSnippet;  // kindness, craziness

// ---- What the hero does by itself

extern const Query<DataPlayScenario, SUPER_PET_TYPE, HABITAT, bool> GetPlayScenario;  // is it a baby?
extern const Query<DataBreakThing, HABITAT, int> GetRandomBreakThing;                 // how old is the owner?
extern const Query<DataActUpScenario, SUPER_PET_TYPE, HABITAT> GetActUpScenario;
extern const Query<DataPlayfulFeedbackScenario, SUPER_PET_TYPE, HABITAT> GetPlayfulFeedbackScenario;
extern const Query<DataHidingPlace, SUPER_PET_TYPE, int> GetRandomHidingPlace;  // the breed's SizeScore
// `involvesHuman`: a person, of this gender, is the temptation.
extern const Query<DataTemptationScenario, SUPER_PET_TYPE, bool, GENDER, HABITAT> GetTemptationScenario;

// ---- Fights

extern const Query<DataCustomAttackAction> GetRandomCustomAttackAction;
extern const Query<DataCustomAttackHumanBodyPart, GENDER> GetRandomCustomAttackHumanBodyPartForGender;
extern const Query<DataCustomAttackAnimalBodyPart, PET_ANIMAL, GENDER>
    GetRandomCustomAttackAnimalBodyPartForAnimalAndGender;

}  // namespace Tavrine::DataHub
