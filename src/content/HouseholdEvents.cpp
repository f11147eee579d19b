#include "content/HouseholdEvents.h"

#include "content/Rows.h"

namespace Tavrine::DataHub {

namespace {

// Rows that speak of the person's own job, child or disease are twice as likely.
template <class Row>
int RevelationTickets(const Row& row) {
    return row.HasJob || row.HasChild || row.DiseaseRelated ? 2 : 1;
}

// The row lists the kinds of family that it fits: "hetero couple, homo male".
bool ListsFamily(const DataOwnerChildBirthCircumstance& row, std::string_view family) {
    for (std::string_view list = row.Type;;) {
        std::string_view entry = list.substr(0, list.find_first_of(",;"));
        list.remove_prefix(entry.size());
        while (entry.starts_with(' ')) entry.remove_prefix(1);
        while (entry.ends_with(' ')) entry.remove_suffix(1);
        if (AnyLookup::Same(entry, family, true)) return true;
        if (list.empty()) return false;
        list.remove_prefix(1);
    }
}

bool FitsCouple(const DataOwnersDivorceColor& row, SUPER_PET_TYPE, GENDER owner, GENDER partner) {
    if (owner != partner) return !row.GayMale && !row.GayFemale;
    return owner == GENDER::MALE ? row.GayMale : owner == GENDER::FEMALE && row.GayFemale;
}

}  // namespace

const Query<DataOwnerSadScenario, GENDER, int> GetOwnerSadScenario{
    "GetOwnerSadScenario",
    OwnerSadScenarioSet,
    {Gender("gender", &DataOwnerSadScenario::Gender),
     Between("age", &DataOwnerSadScenario::MinAge, &DataOwnerSadScenario::MaxAge)},
    {.Weight = &DataOwnerSadScenario::CommonnessScore}};
const Query<DataOwnerHappyScenario, GENDER, int> GetOwnerHappyScenario{
    "GetOwnerHappyScenario",
    OwnerHappyScenarioSet,
    {Gender("gender", &DataOwnerHappyScenario::Gender),
     Between("age", &DataOwnerHappyScenario::MinAge, &DataOwnerHappyScenario::MaxAge)},
    {.Weight = &DataOwnerHappyScenario::CommonnessScore}};

const Query<DataOwnerSadRevelation, GENDER, int, bool, bool, bool, bool, float> GetOwnerSadRevelation{
    "GetOwnerSadRevelation",
    OwnerSadRevelationSet,
    {Gender("gender", &DataOwnerSadRevelation::Gender),
     Between("age", &DataOwnerSadRevelation::MinAge, &DataOwnerSadRevelation::MaxAge),
     Needs("job", &DataOwnerSadRevelation::HasJob), Needs("spouse", &DataOwnerSadRevelation::RequiresSpouse),
     Needs("child", &DataOwnerSadRevelation::HasChild), Needs("disease", &DataOwnerSadRevelation::DiseaseRelated),
     Between("craziness", &DataOwnerSadRevelation::MinCraziness, &DataOwnerSadRevelation::MaxCraziness)},
    {.Weight = RevelationTickets<DataOwnerSadRevelation>}};
const Query<DataOwnerHappyRevelation, GENDER, int, bool, bool, bool, bool, float, float> GetOwnerHappyRevelation{
    "GetOwnerHappyRevelation",
    OwnerHappyRevelationSet,
    {Gender("gender", &DataOwnerHappyRevelation::Gender),
     Between("age", &DataOwnerHappyRevelation::MinAge, &DataOwnerHappyRevelation::MaxAge),
     Needs("job", &DataOwnerHappyRevelation::HasJob), Needs("spouse", &DataOwnerHappyRevelation::RequiresSpouse),
     Needs("child", &DataOwnerHappyRevelation::HasChild), Needs("disease", &DataOwnerHappyRevelation::DiseaseRelated),
     Between("craziness", &DataOwnerHappyRevelation::MinCraziness, &DataOwnerHappyRevelation::MaxCraziness),
     Between("relationship", &DataOwnerHappyRevelation::MinRelationship, &DataOwnerHappyRevelation::MaxRelationship)},
    {.Weight = RevelationTickets<DataOwnerHappyRevelation>}};
const Query<DataHumanPushCuddleScenario, GENDER, int, bool, bool, bool, bool> GetHumanPushCuddleScenario{
    "GetHumanPushCuddleScenario",
    HumanPushCuddleScenarioSet,
    {Gender("gender", &DataHumanPushCuddleScenario::Gender),
     Between("age", &DataHumanPushCuddleScenario::MinAge, &DataHumanPushCuddleScenario::MaxAge, 18),
     Needs("job", &DataHumanPushCuddleScenario::HasJob), Needs("spouse", &DataHumanPushCuddleScenario::HasSpouse),
     Needs("child", &DataHumanPushCuddleScenario::HasChild),
     Needs("disease", &DataHumanPushCuddleScenario::DiseaseRelated)},
    {.Weight = RevelationTickets<DataHumanPushCuddleScenario>}};

const Query<DataAggressiveBabyScenario, SUPER_PET_TYPE> GetAggressiveBabyScenario{
    "GetAggressiveBabyScenario", AggressiveBabyScenarioSet, {Species}};
const Query<DataOwnerCheatScenario, GENDER, GENDER, bool> GetOwnerCheatScenario{
    "GetOwnerCheatScenario",
    OwnerCheatScenarioSet,
    {Gender("owner", &DataOwnerCheatScenario::OwnerGender), Gender("lover", &DataOwnerCheatScenario::LoverGender),
     Needs("job", &DataOwnerCheatScenario::OwnerHasJob)}};
const Query<DataCarRideFunScenario, SUPER_PET_TYPE> GetCarRideFunScenario{
    "GetCarRideFunScenario", CarRideFunScenarioSet, {Species}};

const Query<DataOwnerChildBirthCircumstance, bool, std::string_view> GetRandomOwnerChildBirthCircumstance{
    "GetRandomOwnerChildBirthCircumstance",
    OwnerChildBirthCircumstanceSet,
    {Equals("adopted", &DataOwnerChildBirthCircumstance::Adoption),
     Where<std::string_view>("family",
                             {"hetero couple", "hetero male", "hetero female", "homo male couple", "homo female couple",
                              "homo male", "homo female"},
                             ListsFamily)}};
const Query<DataOwnersDivorceColor, SUPER_PET_TYPE, GENDER, GENDER> GetOwnerDivorcesColor{
    "GetOwnerDivorcesColor",
    OwnersDivorceColorSet,
    {Species, Given<GENDER>("owner", {GENDER::MALE, GENDER::FEMALE}),
     Given<GENDER>("partner", {GENDER::MALE, GENDER::FEMALE})},
    {.When = FitsCouple}};
const Query<DataChildMovesOutColor, SUPER_PET_TYPE, float, float> GetChildMovesOutColor{
    "GetChildMovesOutColor",
    ChildMovesOutColorSet,
    {Species,
     Between("relationship", &DataChildMovesOutColor::MinRelationship, &DataChildMovesOutColor::MaxRelationship),
     Between("kindness", &DataChildMovesOutColor::MinKindness, &DataChildMovesOutColor::MaxKindness)}};

const Query<DataHouseholdEscapeScenario, SUPER_PET_TYPE, PET_ANIMAL> GetHouseholdEscapeScenario{
    "GetHouseholdEscapeScenario", HouseholdEscapeScenarioSet, {Species, OtherAnimal}};
const Query<DataHouseholdOffspringLeaveScenario, SUPER_PET_TYPE, float, float> GetHouseholdOffspringLeaveScenario{
    "GetHouseholdOffspringLeaveScenario",
    HouseholdOffspringLeaveScenarioSet,
    {Species,
     Between("kindness", &DataHouseholdOffspringLeaveScenario::MinKindness,
             &DataHouseholdOffspringLeaveScenario::MaxKindness),
     Between("craziness", &DataHouseholdOffspringLeaveScenario::MinCraziness,
             &DataHouseholdOffspringLeaveScenario::MaxCraziness)}};

}  // namespace Tavrine::DataHub
