/*
 * Defines the queries that pick a row of text for events around the people of a household: moods,
 * revelations, affairs, births, divorces, children leaving and pets running away. A query is built
 * from its name, the row set that it draws from and one criterion for each argument, in the order
 * of its template arguments. An options block may add a weight or a condition that looks at
 * several arguments together. The helpers in the unnamed namespace supply the weights and tests
 * that a plain column comparison can't express. Nothing here changes state; a caller just calls
 * the query object with the person's data.
 */
#include "content/HouseholdEvents.h"

#include "content/Rows.h"

namespace Tavrine::DataHub {

namespace {

// Rows that speak of the person's own job, child or disease are twice as likely.
template <class Row>
int RevelationTickets(const Row& row) {
    // The flags don't add up: a row with both HasJob and HasChild still weighs 2, not 4. A row
    // that only asks for a spouse keeps weight 1. The row type must have these three fields, or
    // the template won't compile for it.
    return row.HasJob || row.HasChild || row.DiseaseRelated ? 2 : 1;
}

// The row lists the kinds of family that it fits: "hetero couple, homo male".
bool ListsFamily(const DataOwnerChildBirthCircumstance& row, std::string_view family) {
    // Compares whole entries, so a row that lists only "homo male couple" doesn't fit "homo male".
    // For "hetero couple, homo male" the first pass compares "hetero couple" and leaves ", homo
    // male"; the second drops the comma, trims the space and compares "homo male".
    for (std::string_view list = row.Type;;) {
        // With no separator left, find_first_of gives npos and substr takes the whole rest, so the
        // last entry needs no case of its own.
        std::string_view entry = list.substr(0, list.find_first_of(",;"));
        // Has to come before the trimming: the list must lose the entry's full length, spaces
        // included, or the next pass would start in the wrong place.
        list.remove_prefix(entry.size());
        while (entry.starts_with(' ')) entry.remove_prefix(1);
        while (entry.ends_with(' ')) entry.remove_suffix(1);
        // FastCompareStringWithString decides what counts as equal, here as in the other text
        // comparisons.
        if (GameReference::FastCompareStringWithString(entry, family)) return true;
        // An empty rest means that the entry just compared was the last one. An empty Type also
        // ends here, after one pass with an empty entry.
        if (list.empty()) return false;
        // The rest now starts with the separator that ended the entry. Without this step the next
        // entry would be empty and the loop would never get on.
        list.remove_prefix(1);
    }
}

// Two different genders take only rows with neither gay flag set. Two men need GayMale and two
// women need GayFemale, so a row with both flags serves either of these couples but no mixed one.
// The pet type goes unused, since the query's Species criterion deals with it; the parameter is
// there because the condition receives the query's arguments in their order.
bool FitsCouple(const DataOwnersDivorceColor& row, SUPER_PET_TYPE, GENDER owner, GENDER partner) {
    if (owner != partner) return !row.GayMale && !row.GayFemale;
    return owner == GENDER::MALE ? row.GayMale : owner == GENDER::FEMALE && row.GayFemale;
}

}  // namespace

// Weighted by the row's own CommonnessScore, so how often a text comes up is set in the data and
// not here.
const TextQuery<DataOwnerSadScenario, GENDER, Arg::Age> GetOwnerSadScenario{
    "GetOwnerSadScenario",
    OwnerSadScenarioSet,
    {Gender("gender", &DataOwnerSadScenario::Gender),
     Between<Arg::Age>(&DataOwnerSadScenario::MinAge, &DataOwnerSadScenario::MaxAge)},
    {.Weight = &DataOwnerSadScenario::CommonnessScore}};
const TextQuery<DataOwnerHappyScenario, GENDER, Arg::Age> GetOwnerHappyScenario{
    "GetOwnerHappyScenario",
    OwnerHappyScenarioSet,
    {Gender("gender", &DataOwnerHappyScenario::Gender),
     Between<Arg::Age>(&DataOwnerHappyScenario::MinAge, &DataOwnerHappyScenario::MaxAge)},
    {.Weight = &DataOwnerHappyScenario::CommonnessScore}};

// The person's circumstances come in as separate arguments, each held against its own column. Most
// rows of the table may drop out for a given person; RevelationTickets then weighs only those that
// remain.
const TextQuery<DataOwnerSadRevelation, GENDER, Arg::Age, Arg::HasJob, Arg::HasSpouse, Arg::HasChild, Arg::HasDisease,
                Arg::Craziness>
    GetOwnerSadRevelation{
        "GetOwnerSadRevelation",
        OwnerSadRevelationSet,
        {Gender("gender", &DataOwnerSadRevelation::Gender),
         Between<Arg::Age>(&DataOwnerSadRevelation::MinAge, &DataOwnerSadRevelation::MaxAge),
         Needs<Arg::HasJob>(&DataOwnerSadRevelation::HasJob),
         Needs<Arg::HasSpouse>(&DataOwnerSadRevelation::RequiresSpouse),
         Needs<Arg::HasChild>(&DataOwnerSadRevelation::HasChild),
         Needs<Arg::HasDisease>(&DataOwnerSadRevelation::DiseaseRelated),
         Between<Arg::Craziness>(&DataOwnerSadRevelation::MinCraziness, &DataOwnerSadRevelation::MaxCraziness)},
        {.Weight = RevelationTickets<DataOwnerSadRevelation>}};
// Has the criteria of GetOwnerSadRevelation and one more at the end, the range for Relationship.
// Arguments go by position, so a new criterion needs its argument type at the same place in the
// template list, here and in the header.
const TextQuery<DataOwnerHappyRevelation, GENDER, Arg::Age, Arg::HasJob, Arg::HasSpouse, Arg::HasChild, Arg::HasDisease,
                Arg::Craziness, Arg::Relationship>
    GetOwnerHappyRevelation{
        "GetOwnerHappyRevelation",
        OwnerHappyRevelationSet,
        {Gender("gender", &DataOwnerHappyRevelation::Gender),
         Between<Arg::Age>(&DataOwnerHappyRevelation::MinAge, &DataOwnerHappyRevelation::MaxAge),
         Needs<Arg::HasJob>(&DataOwnerHappyRevelation::HasJob),
         Needs<Arg::HasSpouse>(&DataOwnerHappyRevelation::RequiresSpouse),
         Needs<Arg::HasChild>(&DataOwnerHappyRevelation::HasChild),
         Needs<Arg::HasDisease>(&DataOwnerHappyRevelation::DiseaseRelated),
         Between<Arg::Craziness>(&DataOwnerHappyRevelation::MinCraziness, &DataOwnerHappyRevelation::MaxCraziness),
         Between<Arg::Relationship>(&DataOwnerHappyRevelation::MinRelationship,
                                    &DataOwnerHappyRevelation::MaxRelationship)},
        {.Weight = RevelationTickets<DataOwnerHappyRevelation>}};
// The spouse column is called HasSpouse in these rows and RequiresSpouse in the revelations.
// Habitat is a ready-made criterion like Species, so it names no column here.
const TextQuery<DataHumanPushCuddleScenario, GENDER, Arg::Age, Arg::HasJob, Arg::HasSpouse, Arg::HasChild,
                Arg::HasDisease, HABITAT>
    GetHumanPushCuddleScenario{
        "GetHumanPushCuddleScenario",
        HumanPushCuddleScenarioSet,
        {Gender("gender", &DataHumanPushCuddleScenario::Gender),
         Between<Arg::Age>(&DataHumanPushCuddleScenario::MinAge, &DataHumanPushCuddleScenario::MaxAge, 16),
         Needs<Arg::HasJob>(&DataHumanPushCuddleScenario::HasJob),
         Needs<Arg::HasSpouse>(&DataHumanPushCuddleScenario::HasSpouse),
         Needs<Arg::HasChild>(&DataHumanPushCuddleScenario::HasChild),
         Needs<Arg::HasDisease>(&DataHumanPushCuddleScenario::DiseaseRelated), Habitat},
        {.Weight = RevelationTickets<DataHumanPushCuddleScenario>}};

// Has no options block, so neither a weight nor a further condition is set for these rows.
const TextQuery<DataAggressiveBabyScenario, SUPER_PET_TYPE, Arg::CanWalk> GetAggressiveBabyScenario{
    "GetAggressiveBabyScenario",
    AggressiveBabyScenarioSet,
    {Species, Needs<Arg::CanWalk>(&DataAggressiveBabyScenario::CanWalk)}};
// Two genders in one query: each has its own Arg type, which tells the owner's from the other
// person's. The second is held against the row's LoverGender.
const TextQuery<DataOwnerCheatScenario, Arg::OwnerGender, Arg::PartnerGender, Arg::HasJob> GetOwnerCheatScenario{
    "GetOwnerCheatScenario",
    OwnerCheatScenarioSet,
    {Gender<Arg::OwnerGender>(&DataOwnerCheatScenario::OwnerGender),
     Gender<Arg::PartnerGender>(&DataOwnerCheatScenario::LoverGender),
     Needs<Arg::HasJob>(&DataOwnerCheatScenario::OwnerHasJob)}};
const TextQuery<DataCarRideFunScenario, SUPER_PET_TYPE> GetCarRideFunScenario{
    "GetCarRideFunScenario", CarRideFunScenarioSet, {Species}};

// The family is passed as text and tested by ListsFamily, since one row can fit several kinds.
// Asking for "homo female" finds rows with that very entry, not those that list only "homo female
// couple".
const TextQuery<DataOwnerChildBirthCircumstance, Arg::IsAdopted, std::string_view> GetRandomOwnerChildBirthCircumstance{
    "GetRandomOwnerChildBirthCircumstance",
    OwnerChildBirthCircumstanceSet,
    {Equals<Arg::IsAdopted>(&DataOwnerChildBirthCircumstance::Adoption),
     Where<std::string_view>("family",
                             {"hetero couple", "hetero male", "hetero female", "homo male couple", "homo female couple",
                              "homo male", "homo female"},
                             ListsFamily)}};
// Neither gender can be judged alone: whether a row fits depends on the two being equal. Given
// therefore ties them to no column, and FitsCouple gets both at once. For a man and a woman it
// leaves the rows without a gay flag.
const TextQuery<DataOwnersDivorceColor, SUPER_PET_TYPE, Arg::OwnerGender, Arg::PartnerGender> GetOwnerDivorcesColor{
    "GetOwnerDivorcesColor",
    OwnersDivorceColorSet,
    {Species, Given<Arg::OwnerGender>({GENDER::MALE, GENDER::FEMALE}),
     Given<Arg::PartnerGender>({GENDER::MALE, GENDER::FEMALE})},
    {.When = FitsCouple}};
// A row has to suit both values: one whose Relationship range fits is still left out if its
// Kindness range doesn't.
const TextQuery<DataChildMovesOutColor, SUPER_PET_TYPE, Arg::Relationship, Arg::Kindness> GetChildMovesOutColor{
    "GetChildMovesOutColor",
    ChildMovesOutColorSet,
    {Species,
     Between<Arg::Relationship>(&DataChildMovesOutColor::MinRelationship, &DataChildMovesOutColor::MaxRelationship),
     Between<Arg::Kindness>(&DataChildMovesOutColor::MinKindness, &DataChildMovesOutColor::MaxKindness)}};

// Takes two kinds of animal: the hero's own, matched by Species, and the other one in the
// household that gets away.
const TextQuery<DataHouseholdEscapeScenario, SUPER_PET_TYPE, PET_ANIMAL> GetHouseholdEscapeScenario{
    "GetHouseholdEscapeScenario",
    HouseholdEscapeScenarioSet,
    {Species, OtherAnimal({PET_ANIMAL::CAT, PET_ANIMAL::DOG, PET_ANIMAL::BIRD, PET_ANIMAL::RABBIT, PET_ANIMAL::SNAKE,
                           PET_ANIMAL::BIG_CAT, PET_ANIMAL::PRIMATE})}};  // the others don't run away
// Judged by Kindness and Craziness, where GetChildMovesOutColor goes by Relationship and Kindness;
// the order of the arguments differs too.
const TextQuery<DataHouseholdOffspringLeaveScenario, SUPER_PET_TYPE, Arg::Kindness, Arg::Craziness>
    GetHouseholdOffspringLeaveScenario{"GetHouseholdOffspringLeaveScenario",
                                       HouseholdOffspringLeaveScenarioSet,
                                       {Species,
                                        Between<Arg::Kindness>(&DataHouseholdOffspringLeaveScenario::MinKindness,
                                                               &DataHouseholdOffspringLeaveScenario::MaxKindness),
                                        Between<Arg::Craziness>(&DataHouseholdOffspringLeaveScenario::MinCraziness,
                                                                &DataHouseholdOffspringLeaveScenario::MaxCraziness)}};

}  // namespace Tavrine::DataHub
