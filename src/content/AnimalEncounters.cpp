#include "content/AnimalEncounters.h"

#include "content/Rows.h"

namespace Tavrine::DataHub {

namespace {

// Where one of the two has more to say, the other must still be there and awake.
const auto FaceToFace =
    Where<Arg::IsFaceToFace>({false, true}, [](const auto& row, bool mustBe) { return row.IsFaceToFace || !mustBe; });

}  // namespace

const TextQuery<DataAnimalAggressionInboundScenario, SUPER_PET_TYPE, Arg::IsReaction, PET_ANIMAL>
    GetAnimalAggressionInboundScenario{
        "GetAnimalAggressionInboundScenario",
        AnimalAggressionInboundScenarioSet,
        {Species, Equals<Arg::IsReaction>(&DataAnimalAggressionInboundScenario::IsReaction), OtherAnimal}};
const TextQuery<DataSubmissionInboundScenario, SUPER_PET_TYPE, Arg::IsReaction, PET_ANIMAL, HABITAT>
    GetSubmissionInboundScenario{
        "GetSubmissionInboundScenario",
        SubmissionInboundScenarioSet,
        {Species, Equals<Arg::IsReaction>(&DataSubmissionInboundScenario::IsReaction), OtherAnimal, Habitat}};
const TextQuery<DataAnimalAggressionBackDownScenario, SUPER_PET_TYPE, PET_ANIMAL, HABITAT>
    GetAnimalAggressionBackDownScenario{
        "GetAnimalAggressionBackDownScenario", AnimalAggressionBackDownScenarioSet, {Species, OtherAnimal, Habitat}};
const TextQuery<DataSubmissionOutboundScenario, SUPER_PET_TYPE, Arg::IsFaceToFace, PET_ANIMAL, HABITAT>
    GetSubmissionOutboundScenario{
        "GetSubmissionOutboundScenario", SubmissionOutboundScenarioSet, {Species, FaceToFace, OtherAnimal, Habitat}};
const TextQuery<DataSubmissionReactionScenario, SUPER_PET_TYPE, PET_ANIMAL, HABITAT> GetSubmissionReactionScenario{
    "GetSubmissionReactionScenario", SubmissionReactionScenarioSet, {Species, OtherAnimal, Habitat}};

const TextQuery<DataAnimalPlayScenario, SUPER_PET_TYPE, PET_ANIMAL, HABITAT> GetAnimalPlayScenario{
    "GetAnimalPlayScenario", AnimalPlayScenarioSet, {Species, OtherAnimal, Habitat}};
const TextQuery<DataMessWithAnimalScenario, SUPER_PET_TYPE, PET_ANIMAL, HABITAT> GetMessWithAnimalScenario{
    "GetMessWithAnimalScenario", MessWithAnimalScenarioSet, {Species, OtherAnimal, Habitat}};
const TextQuery<DataSeekAnimalAttentionScenario, SUPER_PET_TYPE, PET_ANIMAL, HABITAT> GetSeekAnimalAttentionScenario{
    "GetSeekAnimalAttentionScenario", SeekAnimalAttentionScenarioSet, {Species, OtherAnimal, Habitat}};
const TextQuery<DataAnimalAffectionInboundScenario, SUPER_PET_TYPE, PET_ANIMAL> GetAnimalAffectionInboundScenario{
    "GetAnimalAffectionInboundScenario", AnimalAffectionInboundScenarioSet, {Species, OtherAnimal}};

// ---- Affection

namespace {

const auto Affection =
    Where<AFFECTION_TYPE>("affection", {AFFECTION_TYPE::LICK, AFFECTION_TYPE::NUZZLE, AFFECTION_TYPE::CUDDLE},
                          &DataShowAnimalAffectionMethod::IsA);

}  // namespace

// The menus offer only what has a row.
const TextQuery<DataShowAnimalAffectionMethod, SUPER_PET_TYPE, Arg::IsFaceToFace, PET_ANIMAL, AFFECTION_TYPE, HABITAT>
    GetShowAnimalAffectionMethod{"GetShowAnimalAffectionMethod",
                                 ShowAnimalAffectionMethodSet,
                                 {Species, FaceToFace, OtherAnimal, Affection, Habitat},
                                 {.MayFindNothing = true}};

const TextQuery<DataShowAnimalAffectionMethod, SUPER_PET_TYPE, Arg::IsFaceToFace, PET_ANIMAL, HABITAT>
    GetAnyShowAnimalAffectionMethod{
        "GetAnyShowAnimalAffectionMethod", ShowAnimalAffectionMethodSet, {Species, FaceToFace, OtherAnimal, Habitat}};

// ---- Heat and mating

const TextQuery<DataHeatColor, SUPER_PET_TYPE, Arg::HasMate, Arg::Heat> GetHeatColor{
    "GetHeatColor",
    HeatColorSet,
    {Species, Needs<Arg::HasMate>(&DataHeatColor::RequiresHabitatMate),
     Between<Arg::Heat>(&DataHeatColor::MinHeat, &DataHeatColor::MaxHeat)}};
const TextQuery<DataHeatInanimateReliefColorScenario, HABITAT, SUPER_PET_TYPE> GetInanimateReliefColorScenario{
    "GetInanimateReliefColorScenario", HeatInanimateReliefColorScenarioSet, {Habitat, Species}};
const TextQuery<DataMaleMateInboundScenario, SUPER_PET_TYPE, Arg::IsInterspecies> GetMaleMateInboundScenario{
    "GetMaleMateInboundScenario",
    MaleMateInboundScenarioSet,
    {Species, Equals<Arg::IsInterspecies>(&DataMaleMateInboundScenario::Interspecies)}};

// ---- Nothing in the game asks for this today

const TextQuery<DataMateOutboundScenario, SUPER_PET_TYPE, PET_ANIMAL, GENDER, Arg::IsSameSex> GetMateOutboundScenario{
    "GetMateOutboundScenario",
    MateOutboundScenarioSet,
    {Species, OtherAnimal, Gender("gender", &DataMateOutboundScenario::Gender),
     Equals<Arg::IsSameSex>(&DataMateOutboundScenario::IsSameSex)},
    {.MayFindNothing = true}};

}  // namespace Tavrine::DataHub
