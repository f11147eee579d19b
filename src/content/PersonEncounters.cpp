#include "content/PersonEncounters.h"

#include "content/Rows.h"

namespace Tavrine::DataHub {

// ---- What the hero does to a person

const Query<DataMessWithHumanScenario, SUPER_PET_TYPE, int, GENDER, HABITAT> GetMessWithHumanScenario{
    "GetMessWithHumanScenario",
    MessWithHumanScenarioSet,
    {Species, Between("age", &DataMessWithHumanScenario::HumanMinAge, &DataMessWithHumanScenario::HumanMaxAge),
     Gender("gender", &DataMessWithHumanScenario::HumanGender), Habitat}};
const Query<DataSeekHumanAttentionScenario, SUPER_PET_TYPE, int, HABITAT> GetSeekHumanAttentionScenario{
    "GetSeekHumanAttentionScenario",
    SeekHumanAttentionScenarioSet,
    {Species,
     Between("age", &DataSeekHumanAttentionScenario::HumanMinAge, &DataSeekHumanAttentionScenario::HumanMaxAge),
     Habitat}};
const Query<DataSpendTimeHumanScenario, SUPER_PET_TYPE, bool, int, HABITAT> GetSpendTimeHumanScenario{
    "GetSpendTimeHumanScenario",
    SpendTimeHumanScenarioSet,
    {Species, Equals("agrees", &DataSpendTimeHumanScenario::TargetReciprocates),
     Between("age", &DataSpendTimeHumanScenario::HumanMinAge, &DataSpendTimeHumanScenario::HumanMaxAge), Habitat}};

namespace {

// Each method tells how people of three ages take it; it fits whoever is in one of them.
bool TellsOfAge(const DataActSickMethod& method, int age) {
    const auto within = [age](int lowest, int highest) { return lowest <= age && (highest == 0 || highest >= age); };
    return within(method.HumanMinAgeOne, method.HumanMaxAgeOne) ||
           within(method.HumanMinAgeTwo, method.HumanMaxAgeTwo) ||
           within(method.HumanMinAgeThree, method.HumanMaxAgeThree);
}

const Query<DataActSickMethod, SUPER_PET_TYPE, int, GENDER, HABITAT> AnyActSickMethod{
    "GetActSickMethodArray",
    ActSickMethodSet,
    {Species, Where<int>("age", {5, 8, 13, 18, 30, 50, 70, 100}, TellsOfAge),
     Gender("gender", &DataActSickMethod::HumanGender), Habitat}};

}  // namespace

std::vector<const DataActSickMethod*> GetActSickMethodArray(SUPER_PET_TYPE species, int personAge, GENDER personGender,
                                                            HABITAT habitat) {
    return SomeOf(AnyActSickMethod.All(species, personAge, personGender, habitat));
}

const Query<DataAttentionMethod, SUPER_PET_TYPE, HABITAT> GetRandomAttentionMethodForSuperPetInHabitat{
    "GetRandomAttentionMethodForSuperPetInHabitat",
    AttentionMethodSet,
    {Species, Habitat({HABITAT::SHELTER, HABITAT::PET_STORE})},
    {.Weight = &DataAttentionMethod::CommonnessScore,
     .When = [](const DataAttentionMethod&, SUPER_PET_TYPE, HABITAT habitat) { return habitat != HABITAT::UNKNOWN; }}};

const Query<DataBegScenario, SUPER_PET_TYPE> GetBegScenario{"GetBegScenario", BegScenarioSet, {Species}};
const Query<DataBegReward, SUPER_PET_TYPE, float> GetRandomBegReward{
    "GetRandomBegReward",
    BegRewardSet,
    {Species, Between("kindness", &DataBegReward::MinKindness, &DataBegReward::MaxKindness)},
    {.Weight = &DataBegReward::CommonnessScore}};

// ---- What people do to the hero

const Query<DataPraiseScenario, SUPER_PET_TYPE, bool, HABITAT> GetPraiseScenario{
    "GetPraiseScenario",
    PraiseScenarioSet,
    {Species, Equals("reaction", &DataPraiseScenario::IsReaction), Habitat},
    {.Weight = &DataPraiseScenario::CommonnessScore}};

namespace {

using Discipline = DataDisciplineInboundScenario;
const auto DisciplineCraziness = Between("craziness", &Discipline::MinCraziness, &Discipline::MaxCraziness);
const auto DisciplineKindness = Between("kindness", &Discipline::MinKidness, &Discipline::MaxKindness);

const Query<Discipline, SUPER_PET_TYPE, int, float, float, bool, HABITAT> FittingDiscipline{
    "GetDisciplineInboundScenario",
    DisciplineInboundScenarioSet,
    {Species, Equals<int>("score", &Discipline::DisciplineScore, {0, 1, 2, 3, 4, 5}), DisciplineCraziness,
     DisciplineKindness, Equals("exasperated", &Discipline::Exasperated), Habitat},
    {.MayFindNothing = true}};
const Query<Discipline, SUPER_PET_TYPE, float, float, HABITAT> AnyDiscipline{
    "GetDisciplineInboundScenario, whatever the score",
    DisciplineInboundScenarioSet,
    {Species, DisciplineCraziness, DisciplineKindness, Habitat}};

}  // namespace

const DataDisciplineInboundScenario* GetDisciplineInboundScenario(SUPER_PET_TYPE species, int disciplineScore,
                                                                  float craziness, float kindness, bool exasperated,
                                                                  HABITAT habitat) {
    const Discipline* row = FittingDiscipline(species, disciplineScore, craziness, kindness, exasperated, habitat);
    return row ? row : AnyDiscipline(species, craziness, kindness, habitat);
}

const Query<Discipline, SUPER_PET_TYPE, float, float, HABITAT> GetDisciplineThirdPersonScenario{
    "GetDisciplineThirdPersonScenario",
    DisciplineInboundScenarioSet,
    {Species, DisciplineCraziness, DisciplineKindness, Habitat},
    {.When = [](const Discipline& row) { return !row.ThirdPersonVersion.empty(); }}};
const Query<DataCrueltyScenario, SUPER_PET_TYPE, HABITAT> GetCrueltyScenario{
    "GetCrueltyScenario", CrueltyScenarioSet, {Species, Habitat}, {.Weight = &DataCrueltyScenario::CommonnessScore}};
const Query<DataRejectSnippet, SUPER_PET_TYPE, float, float> GetRandomRejectSnippet{
    "GetRandomRejectSnippet",
    RejectSnippetSet,
    {Species, Between("kindness", &DataRejectSnippet::MinKindness, &DataRejectSnippet::MaxKindness),
     Between("craziness", &DataRejectSnippet::MinCraziness, &DataRejectSnippet::MaxCraziness)},
    {.Weight = &DataRejectSnippet::CommonnessScore}};

// ---- What the hero does by itself

const Query<DataPlayScenario, SUPER_PET_TYPE, HABITAT, bool> GetPlayScenario{
    "GetPlayScenario",
    PlayScenarioSet,
    {Species, Habitat({HABITAT::HOUSEHOLD, HABITAT::STREET, HABITAT::PET_STORE}),
     Equals("baby", &DataPlayScenario::IsBaby)},
    {.Weight = &DataPlayScenario::CommonnessScore}};
const Query<DataBreakThing, HABITAT, int> GetRandomBreakThing{
    "GetRandomBreakThing",
    BreakThingSet,
    {Habitat, Between("age", &DataBreakThing::HumanMinAge, &DataBreakThing::HumanMaxAge, 1)},
    {.Weight = &DataBreakThing::CommonnessScore}};
const Query<DataActUpScenario, SUPER_PET_TYPE, HABITAT> GetActUpScenario{
    "GetActUpScenario", ActUpScenarioSet, {Species, Habitat}, {.Weight = &DataActUpScenario::CommonnessScore}};
const Query<DataPlayfulFeedbackScenario, SUPER_PET_TYPE, HABITAT> GetPlayfulFeedbackScenario{
    "GetPlayfulFeedbackScenario", PlayfulFeedbackScenarioSet, {Species, Habitat}};
const Query<DataHidingPlace, SUPER_PET_TYPE, int> GetRandomHidingPlace{
    "GetRandomHidingPlace",
    HidingPlaceSet,
    {Species, Where<int>("size", {1, 2, 3, 4, 5},
                         [](const DataHidingPlace& place, int size) { return place.MaxSize >= size; })}};
const Query<DataTemptationScenario, SUPER_PET_TYPE, bool, GENDER, HABITAT> GetTemptationScenario{
    "GetTemptationScenario",
    TemptationScenarioSet,
    {Species, Equals("human", &DataTemptationScenario::InvolvesHuman),
     Given<GENDER>("gender", {GENDER::MALE, GENDER::FEMALE}), Habitat},
    {.When = [](const DataTemptationScenario& row, SUPER_PET_TYPE, bool involvesHuman, GENDER gender, HABITAT) {
        return !involvesHuman || row.HumanGender == GENDER::BOTH || row.HumanGender == gender;
    }}};

// ---- Fights

const Query<DataCustomAttackAction> GetRandomCustomAttackAction{
    "GetRandomCustomAttackAction", CustomAttackActionSet, {}, {.Weight = &DataCustomAttackAction::CommonnessScore}};
const Query<DataCustomAttackHumanBodyPart, GENDER> GetRandomCustomAttackHumanBodyPartForGender{
    "GetRandomCustomAttackHumanBodyPartForGender",
    CustomAttackHumanBodyPartSet,
    {Gender("gender", &DataCustomAttackHumanBodyPart::Gender)},
    {.Weight = &DataCustomAttackHumanBodyPart::CommonnessScore}};
const Query<DataCustomAttackAnimalBodyPart, PET_ANIMAL, GENDER> GetRandomCustomAttackAnimalBodyPartForAnimalAndGender{
    "GetRandomCustomAttackAnimalBodyPartForAnimalAndGender",
    CustomAttackAnimalBodyPartSet,
    {OtherAnimal, Gender("gender", &DataCustomAttackAnimalBodyPart::Gender)},
    {.Weight = &DataCustomAttackAnimalBodyPart::CommonnessScore}};

}  // namespace Tavrine::DataHub
