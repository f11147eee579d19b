#include "content/HabitatMoves.h"

namespace Tavrine::DataHub {

namespace {

// These tables have a column for cats and one for dogs.
template <class Row>
auto SpeciesColumn() {
    return Where<SUPER_PET_TYPE>(
        "species", {SUPER_PET_TYPE::CAT, SUPER_PET_TYPE::DOG}, [](const Row& row, SUPER_PET_TYPE species) {
            return species == SUPER_PET_TYPE::CAT ? row.Cat : species == SUPER_PET_TYPE::DOG && row.Dog;
        });
}

}  // namespace

const Query<DataAnimalCatcherColor, SUPER_PET_TYPE> GetAnimalCatcherColor{
    "GetAnimalCatcherColor", AnimalCatcherColorSet, {Species}};
const Query<DataStreetHumanShelterDropoffColor, SUPER_PET_TYPE> GetStreetHumanShelterDropoffColor{
    "GetStreetHumanShelterDropoffColor", StreetHumanShelterDropoffColorSet, {Species}};

const Query<DataAdoptionColor, SUPER_PET_TYPE, Arg::HasChild, Arg::HasPet, Arg::Kindness, HABITAT> GetAdoptionColor{
    "GetAdoptionColor",
    AdoptionColorSet,
    {Species, Needs<Arg::HasChild>(&DataAdoptionColor::OwnerHasChild),
     Needs<Arg::HasPet>(&DataAdoptionColor::OwnerHasPet),
     Between<Arg::Kindness>(&DataAdoptionColor::MinKindness, &DataAdoptionColor::MaxKindness), Habitat}};
const Query<DataHouseholdAbandonsHeroColor, SUPER_PET_TYPE, Arg::HasChild, Arg::HasPet, Arg::IsPunishment, HABITAT>
    GetHouseholdAbandonsHeroColor{"GetHouseholdAbandonsHeroColor",
                                  HouseholdAbandonsHeroColorSet,
                                  {Species, Needs<Arg::HasChild>(&DataHouseholdAbandonsHeroColor::OwnerHasChild),
                                   Needs<Arg::HasPet>(&DataHouseholdAbandonsHeroColor::OwnerHasPet),
                                   Equals<Arg::IsPunishment>(&DataHouseholdAbandonsHeroColor::PostDiscipline), Habitat},
                                  {.Weight = &DataHouseholdAbandonsHeroColor::CommonnessScore}};
const Query<DataPetStoreAbandonsHeroColor, SUPER_PET_TYPE, Arg::IsPunishment> GetPetStoreAbandonsHeroColor{
    "GetPetStoreAbandonsHeroColor",
    PetStoreAbandonsHeroColorSet,
    {Species, Equals<Arg::IsPunishment>(&DataPetStoreAbandonsHeroColor::PostDiscipline)}};
const Query<DataShelterEuthanizesHeroColor, SUPER_PET_TYPE, Arg::IsPunishment, Arg::HasKilled>
    GetShelterEuthanizesHeroColor{"GetShelterEuthanizesHeroColor",
                                  ShelterEuthanizesHeroColorSet,
                                  {Species, Equals<Arg::IsPunishment>(&DataShelterEuthanizesHeroColor::PostDiscipline),
                                   Equals<Arg::HasKilled>(&DataShelterEuthanizesHeroColor::PostKillingSomeone)},
                                  {.Never = [](SUPER_PET_TYPE, Arg::IsPunishment punishment, Arg::HasKilled killed) {
                                      return punishment && killed;
                                  }}};

const Query<DataShelterNewAnimalColor, Arg::Health, SUPER_PET_TYPE> GetShelterNewAnimalColor{
    "GetShelterNewAnimalColor",
    ShelterNewAnimalColorSet,
    {Between<Arg::Health>(&DataShelterNewAnimalColor::MinHealth, &DataShelterNewAnimalColor::MaxHealth),
     SpeciesColumn<DataShelterNewAnimalColor>()}};
const Query<DataShelterAdoptedColor, SUPER_PET_TYPE> GetShelterAdoptedColor{
    "GetShelterAdoptedColor", ShelterAdoptedColorSet, {SpeciesColumn<DataShelterAdoptedColor>()}};
const Query<DataStreetAnimalDisappearColor, PET_ANIMAL> GetStreetAnimalDisappearColor{
    "GetStreetAnimalDisappearColor",
    StreetAnimalDisappearColorSet,
    {OtherAnimal({PET_ANIMAL::CAT, PET_ANIMAL::DOG, PET_ANIMAL::BIRD, PET_ANIMAL::SNAKE, PET_ANIMAL::BIG_CAT,
                  PET_ANIMAL::PRIMATE, PET_ANIMAL::RODENT})}};

const Query<DataStreetEncounterHumanScenario, SUPER_PET_TYPE> GetStreetEncounterHumanScenario{
    "GetStreetEncounterHumanScenario", StreetEncounterHumanScenarioSet, {Species}};
const Query<DataCircumstancesOutdoor, SUPER_PET_TYPE, HABITAT, Arg::HasEncounter> GetRandomCircumstanceOutdoor{
    "GetRandomCircumstanceOutdoor",
    CircumstancesOutdoorSet,
    {Species, Habitat({HABITAT::HOUSEHOLD, HABITAT::STREET, HABITAT::SHELTER}),
     Needs<Arg::HasEncounter>(&DataCircumstancesOutdoor::CanHaveEncounters)}};

}  // namespace Tavrine::DataHub
