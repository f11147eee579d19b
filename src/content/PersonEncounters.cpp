/*
 * Defines the constant queries that pick rows for encounters between the hero and people, for what
 * the hero does alone and for fights. A query ties a table to a list of conditions, one for each
 * argument and in the same order. Settings may follow: a weight column, a `When` test that sees
 * the row, a `Never` test that sees only the arguments, or `Several` for more than one row.
 * Queries are called like functions. GetDisciplineInboundScenario is a real function instead,
 * since it tries a strict query first and then a looser one on the same table.
 */
#include "content/PersonEncounters.h"

#include "content/Rows.h"

namespace Tavrine::DataHub {

// ---- What the hero does to a person

const TextQuery<DataMessWithHumanScenario, SUPER_PET_TYPE, Arg::Age, GENDER, HABITAT> GetMessWithHumanScenario{
    "GetMessWithHumanScenario",
    MessWithHumanScenarioSet,
    {Species, Between<Arg::Age>(&DataMessWithHumanScenario::HumanMinAge, &DataMessWithHumanScenario::HumanMaxAge),
     Gender("gender", &DataMessWithHumanScenario::HumanGender), Habitat}};
const TextQuery<DataSeekHumanAttentionScenario, SUPER_PET_TYPE, Arg::Age, HABITAT> GetSeekHumanAttentionScenario{
    "GetSeekHumanAttentionScenario",
    SeekHumanAttentionScenarioSet,
    {Species,
     Between<Arg::Age>(&DataSeekHumanAttentionScenario::HumanMinAge, &DataSeekHumanAttentionScenario::HumanMaxAge),
     Habitat}};
const TextQuery<DataSpendTimeHumanScenario, SUPER_PET_TYPE, Arg::Reciprocates, Arg::Age, HABITAT>
    GetSpendTimeHumanScenario{
        "GetSpendTimeHumanScenario",
        SpendTimeHumanScenarioSet,
        {Species, Equals<Arg::Reciprocates>(&DataSpendTimeHumanScenario::TargetReciprocates),
         Between<Arg::Age>(&DataSpendTimeHumanScenario::HumanMinAge, &DataSpendTimeHumanScenario::HumanMaxAge),
         Habitat}};

// Each method tells how people of three ages take it; it fits whoever is in one of them.
static bool TellsOfAge(const DataActSickMethod& method, int age) {
    // A highest age of 0 means no upper limit: with 50 and 0, an age of 70 fits and 49 doesn't.
    // Both ends count, so 13 to 17 takes 13 as well as 17. A pair of zeros takes any age from 0
    // up, and so makes the whole row fit.
    const auto within = [age](int lowest, int highest) { return lowest <= age && (highest == 0 || highest >= age); };
    return within(method.HumanMinAgeOne, method.HumanMaxAgeOne) ||
           within(method.HumanMinAgeTwo, method.HumanMaxAgeTwo) ||
           within(method.HumanMinAgeThree, method.HumanMaxAgeThree);
}

// The age goes through TellsOfAge because Between is given one pair of columns, while these rows
// have three.
const Query<DataActSickMethod, SUPER_PET_TYPE, Arg::Age, GENDER, HABITAT> GetActSickMethodArray{
    "GetActSickMethodArray",
    ActSickMethodSet,
    {Species, Where<Arg::Age>({5, 8, 13, 18, 30, 50, 70, 100}, TellsOfAge),
     Gender("gender", &DataActSickMethod::HumanGender), Habitat},
    {.Several = 8}};

// The `When` test looks at the habitat alone, so with UNKNOWN no row passes, whatever its own
// columns say. Its parameters are the row and then the query's arguments in their order, which is
// why the unused species has to stand there.
const Query<DataAttentionMethod, SUPER_PET_TYPE, HABITAT> GetRandomAttentionMethodForSuperPetInHabitat{
    "GetRandomAttentionMethodForSuperPetInHabitat",
    AttentionMethodSet,
    {Species, Habitat({HABITAT::SHELTER, HABITAT::PET_STORE})},
    {.Weight = &DataAttentionMethod::CommonnessScore,
     .When = [](const DataAttentionMethod&, SUPER_PET_TYPE, HABITAT habitat) { return habitat != HABITAT::UNKNOWN; }}};

const TextQuery<DataBegScenario, SUPER_PET_TYPE> GetBegScenario{"GetBegScenario", BegScenarioSet, {Species}};
const TextQuery<DataBegReward, SUPER_PET_TYPE, Arg::Kindness, Arg::Age> GetRandomBegReward{
    "GetRandomBegReward",
    BegRewardSet,
    {Species, Between<Arg::Kindness>(&DataBegReward::MinKindness, &DataBegReward::MaxKindness),
     Between<Arg::Age>(&DataBegReward::HumanMinAge, &DataBegReward::HumanMaxAge, 2)},
    {.Weight = &DataBegReward::CommonnessScore}};

// ---- What people do to the hero

const TextQuery<DataPraiseScenario, SUPER_PET_TYPE, Arg::IsReaction, Arg::IsStranger, HABITAT> GetPraiseScenario{
    "GetPraiseScenario",
    PraiseScenarioSet,
    {Species, Equals<Arg::IsReaction>(&DataPraiseScenario::IsReaction),
     Where<Arg::IsStranger>(
         {false, true}, [](const DataPraiseScenario& row, bool isStranger) { return row.FitsStranger || !isStranger; }),
     Habitat},
    {.Weight = &DataPraiseScenario::CommonnessScore,
     .Never = [](SUPER_PET_TYPE, bool isReaction, bool isStranger, HABITAT habitat) {
         // Marks a stranger who praises unprompted, or anywhere but in a household. A stranger
         // reacting in HOUSEHOLD gives false and one reacting on the STREET gives true; for
         // someone who lives with the hero it is false throughout. The row condition above is
         // one-sided: a row that fits strangers serves the others too, but not the other way
         // round.
         return isStranger && (!isReaction || habitat != HABITAT::HOUSEHOLD);
     }}};

namespace {

using Discipline = DataDisciplineInboundScenario;
// These three conditions are shared by the strict query, its fallback and the third-person query,
// so a change here moves all of them together. They have to stay above those queries, because
// objects in one file are initialised in the order they are defined.
const auto DisciplineCraziness = Between<Arg::Craziness>(&Discipline::MinCraziness, &Discipline::MaxCraziness);
const auto DisciplineKindness = Between<Arg::Kindness>(&Discipline::MinKidness, &Discipline::MaxKindness);
const auto DisciplineAge = Between<Arg::Age>(&Discipline::HumanMinAge, &Discipline::HumanMaxAge, 5);

// The strict step: score and exasperation have to match as well. `MayFindNothing` is set because a
// miss is an expected outcome here, which the function below answers with AnyDiscipline.
const TextQuery<Discipline, SUPER_PET_TYPE, Arg::DisciplineScore, Arg::Craziness, Arg::Kindness, Arg::Age,
                Arg::IsExasperated, HABITAT>
    FittingDiscipline{
        "GetDisciplineInboundScenario",
        DisciplineInboundScenarioSet,
        {Species, Equals<Arg::DisciplineScore>(&Discipline::DisciplineScore, {0, 1, 2, 3, 4, 5}), DisciplineCraziness,
         DisciplineKindness, DisciplineAge, Equals<Arg::IsExasperated>(&Discipline::Exasperated), Habitat},
        {.MayFindNothing = true}};
// The loose step: the same table and conditions without score and exasperation. It goes without
// `MayFindNothing`, being the last resort. Its longer name tells it apart from the strict query,
// which bears the function's own name.
const TextQuery<Discipline, SUPER_PET_TYPE, Arg::Craziness, Arg::Kindness, Arg::Age, HABITAT> AnyDiscipline{
    "GetDisciplineInboundScenario, whatever the score",
    DisciplineInboundScenarioSet,
    {Species, DisciplineCraziness, DisciplineKindness, DisciplineAge, Habitat}};

}  // namespace

const DataDisciplineInboundScenario* GetDisciplineInboundScenario(SUPER_PET_TYPE species,
                                                                  Arg::DisciplineScore disciplineScore,
                                                                  Arg::Craziness craziness, Arg::Kindness kindness,
                                                                  Arg::Age personAge, Arg::IsExasperated exasperated,
                                                                  HABITAT habitat) {
    // Null when no row has this very score and exasperation along with the rest.
    const Discipline* row =
        FittingDiscipline(species, disciplineScore, craziness, kindness, personAge, exasperated, habitat);
    // A strict match wins, so the looser query runs only after a miss. Say the score is 4 and the
    // fitting rows have 2 and 3: the first query gives null, and the second draws from those two.
    // Species, craziness, kindness, age and habitat still have to fit.
    return row ? row : AnyDiscipline(species, craziness, kindness, personAge, habitat);
}

// Draws on the same table as the inbound query, where not every row need have a third-person text.
// Rows without one are left out here, so that the caller doesn't get a row with nothing to show.
const TextQuery<Discipline, SUPER_PET_TYPE, Arg::Craziness, Arg::Kindness, Arg::Age, HABITAT>
    GetDisciplineThirdPersonScenario{"GetDisciplineThirdPersonScenario",
                                     DisciplineInboundScenarioSet,
                                     {Species, DisciplineCraziness, DisciplineKindness, DisciplineAge, Habitat},
                                     {.When = [](const Discipline& row) { return !row.ThirdPersonVersion.empty(); }}};
const TextQuery<DataCrueltyScenario, SUPER_PET_TYPE, HABITAT> GetCrueltyScenario{
    "GetCrueltyScenario", CrueltyScenarioSet, {Species, Habitat}, {.Weight = &DataCrueltyScenario::CommonnessScore}};
// Kindness comes before craziness here, the reverse of the discipline queries. Conditions and
// arguments have to keep the same order.
const TextQuery<DataRejectSnippet, SUPER_PET_TYPE, Arg::Kindness, Arg::Craziness, Arg::Age> GetRandomRejectSnippet{
    "GetRandomRejectSnippet",
    RejectSnippetSet,
    {Species, Between<Arg::Kindness>(&DataRejectSnippet::MinKindness, &DataRejectSnippet::MaxKindness),
     Between<Arg::Craziness>(&DataRejectSnippet::MinCraziness, &DataRejectSnippet::MaxCraziness),
     Between<Arg::Age>(&DataRejectSnippet::HumanMinAge, &DataRejectSnippet::HumanMaxAge)},
    {.Weight = &DataRejectSnippet::CommonnessScore}};

// ---- What the hero does by itself

const TextQuery<DataPlayScenario, SUPER_PET_TYPE, HABITAT, Arg::IsBaby> GetPlayScenario{
    "GetPlayScenario",
    PlayScenarioSet,
    {Species, Habitat({HABITAT::HOUSEHOLD, HABITAT::STREET, HABITAT::PET_STORE}),
     Equals<Arg::IsBaby>(&DataPlayScenario::IsBaby)},
    {.Weight = &DataPlayScenario::CommonnessScore}};
const TextQuery<DataBreakThing, HABITAT, Arg::Age> GetRandomBreakThing{
    "GetRandomBreakThing",
    BreakThingSet,
    {Habitat, Between<Arg::Age>(&DataBreakThing::HumanMinAge, &DataBreakThing::HumanMaxAge, 1)},
    {.Weight = &DataBreakThing::CommonnessScore}};
const TextQuery<DataActUpScenario, SUPER_PET_TYPE, HABITAT> GetActUpScenario{
    "GetActUpScenario", ActUpScenarioSet, {Species, Habitat}, {.Weight = &DataActUpScenario::CommonnessScore}};
const TextQuery<DataPlayfulFeedbackScenario, SUPER_PET_TYPE, HABITAT> GetPlayfulFeedbackScenario{
    "GetPlayfulFeedbackScenario", PlayfulFeedbackScenarioSet, {Species, Habitat}};
const TextQuery<DataNothingMoreScenario> GetNothingMoreScenario{"GetNothingMoreScenario", NothingMoreScenarioSet, {}};
// A place takes any hero up to its MaxSize: one with 3 serves sizes 1, 2 and 3, but not 4. A small
// hero therefore has at least as many places to choose from as a big one.
const TextQuery<DataHidingPlace, SUPER_PET_TYPE, Arg::SizeScore> GetRandomHidingPlace{
    "GetRandomHidingPlace",
    HidingPlaceSet,
    {Species, Where<Arg::SizeScore>({1, 2, 3, 4, 5},
                                    [](const DataHidingPlace& place, int size) { return place.MaxSize >= size; })}};
// Whether the gender matters depends on a second argument, which a condition on the gender alone
// can't see. So `Given` lets any gender through, and the `When` test decides with both at hand.
const TextQuery<DataTemptationScenario, SUPER_PET_TYPE, Arg::InvolvesHuman, GENDER, HABITAT> GetTemptationScenario{
    "GetTemptationScenario",
    TemptationScenarioSet,
    {Species, Equals<Arg::InvolvesHuman>(&DataTemptationScenario::InvolvesHuman),
     Given<GENDER>("gender", {GENDER::MALE, GENDER::FEMALE}), Habitat},
    {.When = [](const DataTemptationScenario& row, SUPER_PET_TYPE, bool involvesHuman, GENDER gender, HABITAT) {
        // Without a person the gender is ignored. With one, FEMALE takes rows for FEMALE or BOTH
        // and turns down those for MALE.
        return !involvesHuman || row.HumanGender == GENDER::BOTH || row.HumanGender == gender;
    }}};

// ---- Fights

const Query<DataCustomAttackAction> GetRandomCustomAttackAction{
    "GetRandomCustomAttackAction",
    CustomAttackActionSet,
    {},
    {.Weight = &DataCustomAttackAction::CommonnessScore, .Several = 12}};
// Draws on the same table as GetRandomCustomAttackAction, cut down to the moves that do enough
// damage. The damage is worked out for the attacker's species, so a move may qualify for a dog and
// not for a cat.
const Query<DataCustomAttackAction, SUPER_PET_TYPE> GetRandomDeadlyAttackAction{
    "GetRandomDeadlyAttackAction",
    CustomAttackActionSet,
    {Where<SUPER_PET_TYPE>("species", {SUPER_PET_TYPE::DOG, SUPER_PET_TYPE::CAT},
                           [](const DataCustomAttackAction& action, SUPER_PET_TYPE attacker) {
                               // The limit itself counts: a score of 3 is in, 2 is out.
                               return action.DamageScore(attacker) >= 3;
                           })},
    {.Weight = &DataCustomAttackAction::CommonnessScore, .Several = 4}};
const Query<DataCustomAttackHumanBodyPart, GENDER> GetRandomCustomAttackHumanBodyPartForGender{
    "GetRandomCustomAttackHumanBodyPartForGender",
    CustomAttackHumanBodyPartSet,
    {Gender("gender", &DataCustomAttackHumanBodyPart::Gender)},
    {.Weight = &DataCustomAttackHumanBodyPart::CommonnessScore, .Several = 12}};
const Query<DataCustomAttackAnimalBodyPart, PET_ANIMAL, GENDER> GetRandomCustomAttackAnimalBodyPartForAnimalAndGender{
    "GetRandomCustomAttackAnimalBodyPartForAnimalAndGender",
    CustomAttackAnimalBodyPartSet,
    {OtherAnimal, Gender("gender", &DataCustomAttackAnimalBodyPart::Gender)},
    {.Weight = &DataCustomAttackAnimalBodyPart::CommonnessScore, .Several = 8}};

}  // namespace Tavrine::DataHub
