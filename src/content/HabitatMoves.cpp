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

const Query<DataAdoptionColor, SUPER_PET_TYPE, bool, bool, float, HABITAT> GetAdoptionColor{
    "GetAdoptionColor",
    AdoptionColorSet,
    {Species, Needs("child", &DataAdoptionColor::OwnerHasChild), Needs("pet", &DataAdoptionColor::OwnerHasPet),
     Between("kindness", &DataAdoptionColor::MinKindness, &DataAdoptionColor::MaxKindness), Habitat}};
const Query<DataHouseholdAbandonsHeroColor, SUPER_PET_TYPE, bool, bool, bool, HABITAT> GetHouseholdAbandonsHeroColor{
    "GetHouseholdAbandonsHeroColor",
    HouseholdAbandonsHeroColorSet,
    {Species, Needs("child", &DataHouseholdAbandonsHeroColor::OwnerHasChild),
     Needs("pet", &DataHouseholdAbandonsHeroColor::OwnerHasPet),
     Equals("punishment", &DataHouseholdAbandonsHeroColor::PostDiscipline), Habitat},
    {.Weight = &DataHouseholdAbandonsHeroColor::CommonnessScore}};
const Query<DataPetStoreAbandonsHeroColor, SUPER_PET_TYPE, bool> GetPetStoreAbandonsHeroColor{
    "GetPetStoreAbandonsHeroColor",
    PetStoreAbandonsHeroColorSet,
    {Species, Equals("punishment", &DataPetStoreAbandonsHeroColor::PostDiscipline)}};
const Query<DataShelterEuthanizesHeroColor, SUPER_PET_TYPE, bool, bool> GetShelterEuthanizesHeroColor{
    "GetShelterEuthanizesHeroColor",
    ShelterEuthanizesHeroColorSet,
    {Species, Equals("punishment", &DataShelterEuthanizesHeroColor::PostDiscipline),
     Equals("killed", &DataShelterEuthanizesHeroColor::PostKillingSomeone)},
    {.Never = [](SUPER_PET_TYPE, bool punishment, bool killed) { return punishment && killed; }}};

const Query<DataShelterNewAnimalColor, float, SUPER_PET_TYPE> GetShelterNewAnimalColor{
    "GetShelterNewAnimalColor",
    ShelterNewAnimalColorSet,
    {Between("health", &DataShelterNewAnimalColor::MinHealth, &DataShelterNewAnimalColor::MaxHealth),
     SpeciesColumn<DataShelterNewAnimalColor>()}};
const Query<DataShelterAdoptedColor, SUPER_PET_TYPE> GetShelterAdoptedColor{
    "GetShelterAdoptedColor", ShelterAdoptedColorSet, {SpeciesColumn<DataShelterAdoptedColor>()}};
const Query<DataStreetAnimalDisappearColor, PET_ANIMAL> GetStreetAnimalDisappearColor{
    "GetStreetAnimalDisappearColor", StreetAnimalDisappearColorSet, {OtherAnimal}};

const Query<DataStreetEncounterHumanScenario, SUPER_PET_TYPE> GetStreetEncounterHumanScenario{
    "GetStreetEncounterHumanScenario", StreetEncounterHumanScenarioSet, {Species}};
const Query<DataCircumstancesOutdoor, SUPER_PET_TYPE, HABITAT, bool> GetRandomCircumstanceOutdoor{
    "GetRandomCircumstanceOutdoor",
    CircumstancesOutdoorSet,
    {Species, Habitat({HABITAT::HOUSEHOLD, HABITAT::STREET, HABITAT::SHELTER}),
     Needs("encounter", &DataCircumstancesOutdoor::CanHaveEncounters)}};

}  // namespace Tavrine::DataHub
