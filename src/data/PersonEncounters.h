#pragma once

#include <string>

#include "data/Row.h"
#include "data/Table.h"

// What the hero does to people, and what they do about it. No row of a table without a street column fits a hero
// who lives there.
namespace Tavrine {

struct DataMessWithHumanScenario : ForSpecies, ForHabitats, FeedbackAndLog {
    int HumanMinAge = 0, HumanMaxAge = 0;
    GENDER HumanGender = GENDER::BOTH;
    int OffenseScore = 0;
};
struct DataSeekHumanAttentionScenario : ForSpecies, ForHabitats, FeedbackAndLog {
    int HumanMinAge = 0, HumanMaxAge = 0, OffenseScore = 0, PraiseScore = 0;
};
struct DataSpendTimeHumanScenario : ForSpecies, ForHabitats, FeedbackAndLog {
    bool TargetReciprocates = false;
    int HumanMinAge = 0, HumanMaxAge = 0, RelationshipImpact = 0;
};

// How to act sick, and three ways in which people of different ages take it.
struct DataActSickMethod : ForSpecies, ForHabitats {
    std::string Method;
    int EffectivenessScore = 0, AngerScore = 0, CompassionScore = 0;
    std::string FeedbackScenarioOne, LogVersionOne;
    int HumanMinAgeOne = 0, HumanMaxAgeOne = 0;
    std::string FeedbackScenarioTwo, LogVersionTwo;
    int HumanMinAgeTwo = 0, HumanMaxAgeTwo = 0;
    std::string FeedbackScenarioThree, LogVersionThree;
    int HumanMinAgeThree = 0, HumanMaxAgeThree = 0;
    GENDER HumanGender = GENDER::BOTH;
};

// How a hero in a shelter or a pet store makes visitors look.
struct DataAttentionMethod : ForSpecies, ForHabitats, CardAndLog {
    std::string Name;
    int AnnoyanceScore = 0, EffectivenessScore = 0, CommonnessScore = 0;
};

struct DataBegScenario : ForSpecies, ForHabitats {
    std::string FeedbackScenario;
};
struct DataBegReward : ForSpecies {
    std::string Item;
    int CommonnessScore = 0, MinKindness = 0, MaxKindness = 0, HumanMinAge = 0, HumanMaxAge = 0;
};

struct DataPraiseScenario : ForSpecies, ForHabitats, FeedbackAndLog {
    bool IsReaction = false, IsTreat = false, FitsStranger = false;
    int CommonnessScore = 0;
};
struct DataDisciplineInboundScenario : ForSpecies, ForHabitats, CardAndLog {
    std::string ThirdPersonVersion;  // the same done to another animal; empty: never
    int DisciplineScore = 0;         // above 3 it's a punishment
    int MinCraziness = 0, MaxCraziness = 0, MinKidness = 0, MaxKindness = 0;
    int HumanMinAge = 0, HumanMaxAge = 0;
    bool Exasperated = false;  // not the first time this quarter
};
struct DataCrueltyScenario : ForSpecies, ForHabitats, FeedbackAndLog {
    int CommonnessScore = 0;
};
struct DataRejectSnippet : ForSpecies {
    std::string FeedbackSnippet, LogVersionSnippet;
    int CommonnessScore = 0, MinCraziness = 0, MaxCraziness = 0, MinKindness = 0, MaxKindness = 0;
    int HumanMinAge = 0, HumanMaxAge = 0;
};

struct DataPlayScenario : ForSpecies, ForHabitats, FeedbackAndLog {
    bool CanBreakSomething = false;
    int EnjoymentScore = 0, CommonnessScore = 0;
    bool IsBaby = false;
};
struct DataBreakThing : ForHabitats {
    std::string Item;
    int HumanMinAge = 0, HumanMaxAge = 0, CommonnessScore = 0, OffenseScore = 0;
};
struct DataActUpScenario : ForSpecies, ForHabitats, FeedbackAndLog {
    std::string DisciplineSnippet;  // "She is furious with you for {eating the rent}."
    int OffenseScore = 0, CommonnessScore = 0;
};
struct DataPlayfulFeedbackScenario : ForSpecies, ForHabitats, FeedbackAndLog {};
struct DataNothingMoreScenario {
    std::string ColorString;
};
struct DataHidingPlace : ForSpecies {
    std::string HidingPlace;  // "You hid from her {under the glass table}."
    int MaxSize = 0;
};
struct DataTemptationScenario : ForSpecies, ForHabitats {
    bool InvolvesHuman = false;
    GENDER HumanGender = GENDER::BOTH;
    std::string SnippetPresent, SnippetPast;
    int OffenseScore = 0;
};

// ---- Fights that the player directs: a move and a target

struct DataCustomAttackAction {
    std::string Action, PastVerb;
    int CommonnessScore = 0, DamageScoreCat = 0, DamageScoreDog = 0;

    int DamageScore(SUPER_PET_TYPE attacker) const {
        return attacker == SUPER_PET_TYPE::CAT ? DamageScoreCat : DamageScoreDog;
    }
};
struct DataCustomAttackHumanBodyPart {
    std::string BodyPart;
    GENDER Gender = GENDER::BOTH;
    int CommonnessScore = 0, DamageScore = 0;
};
struct DataCustomAttackAnimalBodyPart : ForAnimals {
    std::string BodyPart;
    GENDER Gender = GENDER::BOTH;
    int CommonnessScore = 0, DamageScore = 0;
};

namespace DataHub {
extern const Table<DataMessWithHumanScenario> MessWithHumanScenarioSet;
extern const Table<DataSeekHumanAttentionScenario> SeekHumanAttentionScenarioSet;
extern const Table<DataSpendTimeHumanScenario> SpendTimeHumanScenarioSet;
extern const Table<DataActSickMethod> ActSickMethodSet;
extern const Table<DataAttentionMethod> AttentionMethodSet;
extern const Table<DataBegScenario> BegScenarioSet;
extern const Table<DataBegReward> BegRewardSet;
extern const Table<DataPraiseScenario> PraiseScenarioSet;
extern const Table<DataDisciplineInboundScenario> DisciplineInboundScenarioSet;
extern const Table<DataCrueltyScenario> CrueltyScenarioSet;
extern const Table<DataRejectSnippet> RejectSnippetSet;
extern const Table<DataPlayScenario> PlayScenarioSet;
extern const Table<DataBreakThing> BreakThingSet;
extern const Table<DataActUpScenario> ActUpScenarioSet;
extern const Table<DataPlayfulFeedbackScenario> PlayfulFeedbackScenarioSet;
extern const Table<DataNothingMoreScenario> NothingMoreScenarioSet;
extern const Table<DataHidingPlace> HidingPlaceSet;
extern const Table<DataTemptationScenario> TemptationScenarioSet;
extern const Table<DataCustomAttackAction> CustomAttackActionSet;
extern const Table<DataCustomAttackHumanBodyPart> CustomAttackHumanBodyPartSet;
extern const Table<DataCustomAttackAnimalBodyPart> CustomAttackAnimalBodyPartSet;
}  // namespace DataHub

}  // namespace Tavrine
