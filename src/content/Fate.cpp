#include "content/Fate.h"

#include "content/Rows.h"
#include "world/telling/BracketParser.h"

namespace Tavrine::DataHub {

// ---- The vet

namespace {

bool FitsPrice(const DataVetPaymentColor& row, SUPER_PET_TYPE, bool, bool cheap, bool expensive, float, float,
               HABITAT) {
    if (!cheap && !expensive) return row.CheapTreatment && row.ExpensiveTreatment;
    return (cheap && row.CheapTreatment) || (expensive && row.ExpensiveTreatment);
}

}  // namespace

const Query<DataVetPaymentColor, SUPER_PET_TYPE, bool, bool, bool, float, float, HABITAT> GetVetPaymentColor{
    "GetVetPaymentColor",
    VetPaymentColorSet,
    {Species, Equals("pays", &DataVetPaymentColor::HumanPays), Given<bool>("cheap", {false, true}),
     Given<bool>("expensive", {false, true}),
     Between("relationship", &DataVetPaymentColor::MinRelationship, &DataVetPaymentColor::MaxRelationship),
     Between("kindness", &DataVetPaymentColor::MinKindness, &DataVetPaymentColor::MaxKindness), Habitat},
    {.When = FitsPrice, .Never = [](SUPER_PET_TYPE, bool, bool cheap, bool expensive, float, float, HABITAT) {
         return cheap && expensive;
     }}};
const Query<DataVetActUpScenario, SUPER_PET_TYPE> GetVetActUpScenario{
    "GetVetActUpScenario", VetActUpScenarioSet, {Species}};
const Query<DataVetRefusesHeroFeedback, SUPER_PET_TYPE, bool> GetVetRefusesHeroFeedback{
    "GetVetRefusesHeroFeedback",
    VetRefusesHeroFeedbackSet,
    {Species, Equals("again", &DataVetRefusesHeroFeedback::MultipleOffender)}};

// ---- The witch doctor

const Query<DataWitchDoctorRemedy, SUPER_PET_TYPE, int> GetRandomWitchDoctorRemedyForSuperPetOfRiskScore{
    "GetRandomWitchDoctorRemedyForSuperPetOfRiskScore",
    WitchDoctorRemedySet,
    {Species, Equals<int>("risk", &DataWitchDoctorRemedy::RiskScore, {1, 2, 3, 4, 5})}};
const Lookup<DataWitchDoctorRemedy, std::string_view> GetWitchDoctorRemedyForName{
    "GetWitchDoctorRemedyForName", WitchDoctorRemedySet, {&DataWitchDoctorRemedy::Name}};
const Query<DataWitchDoctorFee, SUPER_PET_TYPE, GENDER, bool> GetRandomWitchDoctorFeeForSuperPetAndGenderAndIsHeroFixed{
    "GetRandomWitchDoctorFeeForSuperPetAndGenderAndIsHeroFixed",
    WitchDoctorFeeSet,
    {Species, Gender("gender", &DataWitchDoctorFee::HeroGender), Needs("fixed", &DataWitchDoctorFee::Unfixed)},
    {.Weight = &DataWitchDoctorFee::CommonnessScore}};
const Lookup<DataWitchDoctorFee, std::string_view> GetWitchDoctorFeeForName{
    "GetWitchDoctorFeeForName", WitchDoctorFeeSet, {&DataWitchDoctorFee::Name}};

// ---- The paranormal

namespace {

const auto EvenEvil = Where<bool>("evil", {false, true}, [](const DataParanormalEncounter& encounter, bool evil) {
    return evil || encounter.DangerScore <= 3;
});

}  // namespace

const Query<DataParanormalPhenomenon> GetRandomParanormalPhenomenon{
    "GetRandomParanormalPhenomenon", ParanormalPhenomenonSet, {}};
const Query<DataParanormalPhenomenon, SUPER_PET_TYPE> GetRandomParanormalPhenomenonForSuperPet{
    "GetRandomParanormalPhenomenonForSuperPet", ParanormalPhenomenonSet, {Species}};
const Query<DataParanormalEncounter, bool> GetRandomParanormalEncounterAndCanBeEvil{
    "GetRandomParanormalEncounterAndCanBeEvil", ParanormalEncounterSet, {EvenEvil}};
const Query<DataParanormalEncounter, SUPER_PET_TYPE, bool> GetRandomParanormalEncounterForSuperPetAndCanBeEvil{
    "GetRandomParanormalEncounterForSuperPetAndCanBeEvil", ParanormalEncounterSet, {Species, EvenEvil}};

// ---- The end, and the way back

const Query<DataFinalMomentsLoveOutbound, SUPER_PET_TYPE, HABITAT> GetFinalMomentsLoveOutbound{
    "GetFinalMomentsLoveOutbound", FinalMomentsLoveOutboundSet, {Species, Habitat}};
const Query<DataFinalMomentsLoveInbound, SUPER_PET_TYPE, float, HABITAT> GetFinalMomentsLoveInbound{
    "GetFinalMomentsLoveInbound",
    FinalMomentsLoveInboundSet,
    {Species, Between("love", &DataFinalMomentsLoveInbound::MinLove, &DataFinalMomentsLoveInbound::MaxLove), Habitat}};
const Query<DataPostDeathColor, SUPER_PET_TYPE, HABITAT, int> GetRandomPostDeathColorForSuperPetInHabitatWithLove{
    "GetRandomPostDeathColorForSuperPetInHabitatWithLove",
    PostDeathColorSet,
    {Species, Habitat, Between("love", &DataPostDeathColor::MinLove, &DataPostDeathColor::MaxLove)}};

namespace {

const Query<DataTimeMachineScenario, SUPER_PET_TYPE, HABITAT, bool> TimeMachineLine{
    "GetRandomTimeMachineScenarioForSuperPetInHabitatAndWasDead",
    TimeMachineScenarioSet,
    {Species, Habitat, Equals<bool>("was dead", &DataTimeMachineScenario::WasDead, {false})}};

}  // namespace

std::string GetRandomTimeMachineScenarioForSuperPetInHabitatAndWasDead(SUPER_PET_TYPE species, HABITAT habitat,
                                                                       bool wasDead) {
    const DataTimeMachineScenario* row = TimeMachineLine(species, habitat, wasDead);
    return row ? BracketParser().GetParsedBodyString(row->Scenario) : "";
}

}  // namespace Tavrine::DataHub
