/*
 * Draws rows for vet bills, witch doctors, paranormal encounters, last moments and time travel. A
 * query joins a table with filters, listed in the order of its template arguments, and sometimes a
 * weight or a further rule of fit. Price and danger have helpers of their own, because no single
 * column can be compared with the argument. Most queries go straight to the callers, while the
 * time machine hides its query behind a function that returns parsed text.
 */
#include "content/Fate.h"

#include "content/Rows.h"
#include "world/telling/BracketParser.h"

namespace Tavrine::DataHub {

// ---- The vet

namespace {

bool FitsPrice(const DataVetPaymentColor& row, SUPER_PET_TYPE, Arg::HumanPays, Arg::IsCheap cheap,
               Arg::IsExpensive expensive, Arg::Relationship, Arg::Kindness, HABITAT) {
    // An ordinary bill takes just the rows marked for both prices, as their words mention neither.
    // A row with only CheapTreatment set fits cheap = true, but not a bill where both flags are
    // false.
    if (!cheap && !expensive) return row.CheapTreatment && row.ExpensiveTreatment;
    return (cheap && row.CheapTreatment) || (expensive && row.ExpensiveTreatment);
}

}  // namespace

// The two price flags are merely passed through by Given, since their meaning depends on both
// together; FitsPrice judges them. Never rules out the pair cheap and expensive, so callers may
// set one of them at most.
const TextQuery<DataVetPaymentColor, SUPER_PET_TYPE, Arg::HumanPays, Arg::IsCheap, Arg::IsExpensive, Arg::Relationship,
                Arg::Kindness, HABITAT>
    GetVetPaymentColor{
        "GetVetPaymentColor",
        VetPaymentColorSet,
        {Species, Equals<Arg::HumanPays>(&DataVetPaymentColor::HumanPays), Given<Arg::IsCheap>({false, true}),
         Given<Arg::IsExpensive>({false, true}),
         Between<Arg::Relationship>(&DataVetPaymentColor::MinRelationship, &DataVetPaymentColor::MaxRelationship),
         Between<Arg::Kindness>(&DataVetPaymentColor::MinKindness, &DataVetPaymentColor::MaxKindness), Habitat},
        {.When = FitsPrice,
         .Never = [](SUPER_PET_TYPE, Arg::HumanPays, Arg::IsCheap cheap, Arg::IsExpensive expensive, Arg::Relationship,
                     Arg::Kindness, HABITAT) { return cheap && expensive; }}};
const TextQuery<DataVetActUpScenario, SUPER_PET_TYPE> GetVetActUpScenario{
    "GetVetActUpScenario", VetActUpScenarioSet, {Species}};
// Equality splits the table in two: a row for repeated offenders does not turn up at a first
// offence, nor the other way round.
const TextQuery<DataVetRefusesHeroFeedback, SUPER_PET_TYPE, Arg::IsMultipleOffender> GetVetRefusesHeroFeedback{
    "GetVetRefusesHeroFeedback",
    VetRefusesHeroFeedbackSet,
    {Species, Equals<Arg::IsMultipleOffender>(&DataVetRefusesHeroFeedback::MultipleOffender)}};

// ---- The witch doctor

const TextQuery<DataWitchDoctorRemedy, SUPER_PET_TYPE, Arg::RiskScore> GetRandomWitchDoctorRemedyForSuperPetOfRiskScore{
    "GetRandomWitchDoctorRemedyForSuperPetOfRiskScore",
    WitchDoctorRemedySet,
    {Species, Equals<Arg::RiskScore>(&DataWitchDoctorRemedy::RiskScore, {1, 2, 3, 4, 5})}};
// Searches the same table as the draw above, so a remedy can be found again when only its name was
// kept.
const Lookup<DataWitchDoctorRemedy, std::string_view> GetWitchDoctorRemedyForName{
    "GetWitchDoctorRemedyForName", WitchDoctorRemedySet, {&DataWitchDoctorRemedy::Name}};
const TextQuery<DataWitchDoctorFee, SUPER_PET_TYPE, GENDER, Arg::IsFixed>
    GetRandomWitchDoctorFeeForSuperPetAndGenderAndIsHeroFixed{
        "GetRandomWitchDoctorFeeForSuperPetAndGenderAndIsHeroFixed",
        WitchDoctorFeeSet,
        {Species, Gender("gender", &DataWitchDoctorFee::HeroGender), Needs<Arg::IsFixed>(&DataWitchDoctorFee::Unfixed)},
        {.Weight = &DataWitchDoctorFee::CommonnessScore}};
const Lookup<DataWitchDoctorFee, std::string_view> GetWitchDoctorFeeForName{
    "GetWitchDoctorFeeForName", WitchDoctorFeeSet, {&DataWitchDoctorFee::Name}};

// ---- The paranormal

namespace {

// True widens the choice and does not demand evil: an encounter with DangerScore 3 fits either
// way, one with 4 only when evil is allowed. Both encounter queries share this filter, so a new
// limit changes both.
const auto EvenEvil = Where<Arg::CanBeEvil>({false, true}, [](const DataParanormalEncounter& encounter, bool evil) {
    return evil || encounter.DangerScore <= 3;
});

}  // namespace

const TextQuery<DataParanormalPhenomenon, SUPER_PET_TYPE> GetRandomParanormalPhenomenonForSuperPet{
    "GetRandomParanormalPhenomenonForSuperPet", ParanormalPhenomenonSet, {Species}};
const Query<DataParanormalEncounter, SUPER_PET_TYPE, Arg::CanBeEvil>
    GetRandomParanormalEncounterForSuperPetAndCanBeEvil{
        "GetRandomParanormalEncounterForSuperPetAndCanBeEvil", ParanormalEncounterSet, {Species, EvenEvil}};

// ---- The end, and the way back

const TextQuery<DataFinalMomentsLoveOutbound, SUPER_PET_TYPE, HABITAT> GetFinalMomentsLoveOutbound{
    "GetFinalMomentsLoveOutbound", FinalMomentsLoveOutboundSet, {Species, Habitat}};
const TextQuery<DataFinalMomentsLoveInbound, SUPER_PET_TYPE, Arg::Love, HABITAT> GetFinalMomentsLoveInbound{
    "GetFinalMomentsLoveInbound",
    FinalMomentsLoveInboundSet,
    {Species, Between<Arg::Love>(&DataFinalMomentsLoveInbound::MinLove, &DataFinalMomentsLoveInbound::MaxLove),
     Habitat}};
// Habitat comes before love here, while the inbound query above has love first. The filters follow
// the argument order, so move both together.
const TextQuery<DataPostDeathColor, SUPER_PET_TYPE, HABITAT, Arg::Love>
    GetRandomPostDeathColorForSuperPetInHabitatWithLove{
        "GetRandomPostDeathColorForSuperPetInHabitatWithLove",
        PostDeathColorSet,
        {Species, Habitat, Between<Arg::Love>(&DataPostDeathColor::MinLove, &DataPostDeathColor::MaxLove)}};

namespace {

// Carries the public function's name as its label, because that function is its only user.
const TextQuery<DataTimeMachineScenario, SUPER_PET_TYPE, HABITAT, Arg::WasDead> TimeMachineLine{
    "GetRandomTimeMachineScenarioForSuperPetInHabitatAndWasDead",
    TimeMachineScenarioSet,
    {Species, Habitat, Equals<Arg::WasDead>(&DataTimeMachineScenario::WasDead, {false})}};

}  // namespace

std::string GetRandomTimeMachineScenarioForSuperPetInHabitatAndWasDead(SUPER_PET_TYPE species, HABITAT habitat,
                                                                       Arg::WasDead wasDead) {
    // The draw may yield no row, so the pointer is tested before Scenario is read. Only a row that
    // was found goes through the bracket parser.
    const DataTimeMachineScenario* row = TimeMachineLine(species, habitat, wasDead);
    return row ? BracketParser().GetParsedBodyString(row->Scenario) : "";
}

// ---- Nothing in the game asks for this today

const TextQuery<DataParanormalPhenomenon> GetRandomParanormalPhenomenon{
    "GetRandomParanormalPhenomenon", ParanormalPhenomenonSet, {}};
// Has the same danger limit as the query for a hero, but without the species filter, so cat and
// dog rows mix.
const Query<DataParanormalEncounter, Arg::CanBeEvil> GetRandomParanormalEncounterAndCanBeEvil{
    "GetRandomParanormalEncounterAndCanBeEvil", ParanormalEncounterSet, {EvenEvil}};

}  // namespace Tavrine::DataHub
