/*
 * Draws sentences for adoption, abandonment, capture and other comings and goings, each query from
 * its own table. The hero's species narrows nearly all of them, through the shared Species filter
 * or through SpeciesColumn where a table keeps separate flags for cats and dogs. Further filters
 * match the household, the reason or the place, and they stand in the order of the query's
 * template arguments.
 */
#include "content/HabitatMoves.h"

namespace Tavrine::DataHub {

namespace {

// These tables have a column for cats and one for dogs.
template <class Row>
auto SpeciesColumn() {
    return Where<SUPER_PET_TYPE>(
        "species", {SUPER_PET_TYPE::CAT, SUPER_PET_TYPE::DOG}, [](const Row& row, SUPER_PET_TYPE species) {
            // A row with Cat set and Dog clear fits a cat and not a dog, and a row with both set
            // fits either. A species that is neither cat nor dog fits no row.
            return species == SUPER_PET_TYPE::CAT ? row.Cat : species == SUPER_PET_TYPE::DOG && row.Dog;
        });
}

}  // namespace

const TextQuery<DataAnimalCatcherColor, SUPER_PET_TYPE> GetAnimalCatcherColor{
    "GetAnimalCatcherColor", AnimalCatcherColorSet, {Species}};
const TextQuery<DataStreetHumanShelterDropoffColor, SUPER_PET_TYPE> GetStreetHumanShelterDropoffColor{
    "GetStreetHumanShelterDropoffColor", StreetHumanShelterDropoffColorSet, {Species}};

const TextQuery<DataAdoptionColor, SUPER_PET_TYPE, Arg::HasChild, Arg::HasPet, Arg::Kindness, HABITAT> GetAdoptionColor{
    "GetAdoptionColor",
    AdoptionColorSet,
    {Species, Needs<Arg::HasChild>(&DataAdoptionColor::OwnerHasChild),
     Needs<Arg::HasPet>(&DataAdoptionColor::OwnerHasPet),
     Between<Arg::Kindness>(&DataAdoptionColor::MinKindness, &DataAdoptionColor::MaxKindness), Habitat}};
// Punishment is matched by equality, so a sentence about a punished hero stays out of an ordinary
// farewell and the reverse. CommonnessScore weights the draw, which the adoption query above does
// without.
const TextQuery<DataHouseholdAbandonsHeroColor, SUPER_PET_TYPE, Arg::HasChild, Arg::HasPet, Arg::IsPunishment, HABITAT>
    GetHouseholdAbandonsHeroColor{"GetHouseholdAbandonsHeroColor",
                                  HouseholdAbandonsHeroColorSet,
                                  {Species, Needs<Arg::HasChild>(&DataHouseholdAbandonsHeroColor::OwnerHasChild),
                                   Needs<Arg::HasPet>(&DataHouseholdAbandonsHeroColor::OwnerHasPet),
                                   Equals<Arg::IsPunishment>(&DataHouseholdAbandonsHeroColor::PostDiscipline), Habitat},
                                  {.Weight = &DataHouseholdAbandonsHeroColor::CommonnessScore}};
const TextQuery<DataPetStoreAbandonsHeroColor, SUPER_PET_TYPE, Arg::IsPunishment> GetPetStoreAbandonsHeroColor{
    "GetPetStoreAbandonsHeroColor",
    PetStoreAbandonsHeroColorSet,
    {Species, Equals<Arg::IsPunishment>(&DataPetStoreAbandonsHeroColor::PostDiscipline)}};
// Both reasons must match exactly: punishment without killing takes rows with PostDiscipline set
// and PostKillingSomeone clear. With neither, only rows with both columns clear remain.
const TextQuery<DataShelterEuthanizesHeroColor, SUPER_PET_TYPE, Arg::IsPunishment, Arg::HasKilled>
    GetShelterEuthanizesHeroColor{"GetShelterEuthanizesHeroColor",
                                  ShelterEuthanizesHeroColorSet,
                                  {Species, Equals<Arg::IsPunishment>(&DataShelterEuthanizesHeroColor::PostDiscipline),
                                   Equals<Arg::HasKilled>(&DataShelterEuthanizesHeroColor::PostKillingSomeone)},
                                  {.Never = [](SUPER_PET_TYPE, Arg::IsPunishment punishment, Arg::HasKilled killed) {
                                      // One reason at a time: the pair is declared impossible, so
                                      // a caller must choose which of the two to pass.
                                      return punishment && killed;
                                  }}};

// Health is the first argument here and species the second, unlike in the queries above, and the
// filters are swapped to match.
const TextQuery<DataShelterNewAnimalColor, Arg::Health, SUPER_PET_TYPE> GetShelterNewAnimalColor{
    "GetShelterNewAnimalColor",
    ShelterNewAnimalColorSet,
    {Between<Arg::Health>(&DataShelterNewAnimalColor::MinHealth, &DataShelterNewAnimalColor::MaxHealth),
     SpeciesColumn<DataShelterNewAnimalColor>()}};
const TextQuery<DataShelterAdoptedColor, SUPER_PET_TYPE> GetShelterAdoptedColor{
    "GetShelterAdoptedColor", ShelterAdoptedColorSet, {SpeciesColumn<DataShelterAdoptedColor>()}};
// The argument is the animal that vanishes, not the hero's species, hence a PET_ANIMAL and a list
// of the kinds concerned.
const TextQuery<DataStreetAnimalDisappearColor, PET_ANIMAL> GetStreetAnimalDisappearColor{
    "GetStreetAnimalDisappearColor",
    StreetAnimalDisappearColorSet,
    {OtherAnimal({PET_ANIMAL::CAT, PET_ANIMAL::DOG, PET_ANIMAL::BIRD, PET_ANIMAL::SNAKE, PET_ANIMAL::BIG_CAT,
                  PET_ANIMAL::PRIMATE, PET_ANIMAL::RODENT})}};

const TextQuery<DataStreetEncounterHumanScenario, SUPER_PET_TYPE> GetStreetEncounterHumanScenario{
    "GetStreetEncounterHumanScenario", StreetEncounterHumanScenarioSet, {Species}};
// Names its three habitats outright, where the adoption query takes the Habitat filter as it is.
const TextQuery<DataCircumstancesOutdoor, SUPER_PET_TYPE, HABITAT, Arg::HasEncounter, Arg::HasChild>
    GetRandomCircumstanceOutdoor{"GetRandomCircumstanceOutdoor",
                                 CircumstancesOutdoorSet,
                                 {Species, Habitat({HABITAT::HOUSEHOLD, HABITAT::STREET, HABITAT::SHELTER}),
                                  Needs<Arg::HasEncounter>(&DataCircumstancesOutdoor::CanHaveEncounters),
                                  Needs<Arg::HasChild>(&DataCircumstancesOutdoor::HasChild)}};

}  // namespace Tavrine::DataHub
