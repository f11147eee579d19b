/*
 * Keeps the one list of card samples and builds the lives they play in. Samples objects elsewhere
 * fill the list during static initialization, and CardSamples hands it out sorted. BeginLife
 * replaces the current life, and the other helpers then work on that life and its home through Now
 * and GameManager, so they need a life to be in place. Several of them change it as they go: they
 * add residents, marry people or make the hero ill.
 */
#include "Samples.h"

#include <algorithm>
#include <string_view>
#include <vector>

#include "content/DogsAndCats.h"
#include "content/Edition.h"
#include "content/Things.h"
#include "core/GameManager.h"
#include "data/Countries.h"
#include "data/SmallPets.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/HabitatSteps.h"
#include "world/life/CustomHero.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimCar.h"

namespace Tavrine {

static std::vector<CardSample>& AllSamples() {
    // Created on first use, so a Samples object in another file can register whatever the order in
    // which files are initialized.
    static std::vector<CardSample> samples;
    return samples;
}

std::span<const CardSample> CardSamples() {
    // A view into the vector and not a copy: registering more samples afterwards would leave an
    // earlier span dangling.
    return AllSamples();
}

namespace Sample {

Samples::Samples(std::initializer_list<CardSample> samples) {
    AllSamples().insert(AllSamples().end(), samples);
    // Sorts again after each batch, so the list is in order no matter which file registers last.
    // The names are compared as string_view because comparing the char pointers would order them
    // by address.
    std::ranges::sort(AllSamples(), {}, [](const CardSample& sample) { return std::string_view(sample.Name); });
}

void BeginLife(HABITAT home) {
    GameManager::Inst().Life = nullptr;  // what is drawn here depends on where the hero lives
    const DataCountry& country = *DataHub::GetRandomCountry();
    // The edition decides species, gender and name together: a cat is female, a dog male. Breed,
    // country and city are drawn.
    const bool isCat = Species() == SUPER_PET_TYPE::CAT;
    const GENDER gender = isCat ? GENDER::FEMALE : GENDER::MALE;
    const DataSuperPetType& breed =
        *DataHub::GetRandomSuperPetTypeForSuperPetAndIsPureBred(Species(), gender, Arg::IsPureBred{Heads()});
    GameManager::Inst().CreateNewCustomLife({.Name = isCat ? "Marzipan" : "Dumpling",
                                             .SuperPetIndex = breed.Index,
                                             .Gender = gender,
                                             .Habitat = home,
                                             .CountryCode = country.Code,
                                             .City = country.GetRandomCity()});
    // Age and life log advance in step, so the log has an entry for the age reached. A hero
    // already at 12 or above is left alone.
    for (; Hero().Age < 12; Hero().Age++) Now::Life().LifeLog.IncrementAge();
}

SimPerson& MainPerson() {
    return *Now::Life().Habitat->GetMainHuman();
}

SimSuperPet& NewNeighbor() {
    // The new animal is of the hero's own species. Other helpers build on this one, so each call
    // to them enlarges the home too.
    return *HabitatSteps::AddNewSuperPet(*Now::Life().Habitat, Species(), false);
}

SimSuperPet& NewAdult(GENDER gender) {
    SimSuperPet& animal = NewNeighbor();
    // The gender is changed after the animal was generated, so the name is drawn anew below and
    // can suit it. The age is only ever raised: 2 becomes 4, while 9 stays 9.
    animal.Gender = animal.GenderAtBirth = gender;
    animal.Name.Name = animal.GetPossibleNameForHabitat(HOUSEHOLD);
    animal.Age = std::max(animal.Age, 4);
    return animal;
}

SimPet& NewPet() {
    using enum PET_ANIMAL;
    SimHabitat& home = *Now::Life().Habitat;
    // The kind counts only off the street. On a street the other generator makes the pet and this
    // draw goes unused.
    const PET_ANIMAL kind = GameReference::PickRandom<PET_ANIMAL>({BIRD, FISH, RODENT, RABBIT, SNAKE});
    return *home.PetArray.emplace_back(home.HabitatType == STREET
                                           ? PersonAndPetGenerator::GenerateRandomStreetPetInPlace(home, false)
                                           : PersonAndPetGenerator::GenerateHouseholdPetOfTypeInPlace(kind, home));
}

SimSuperPet* DeadInItsTime() {
    SimSuperPet& animal = NewNeighbor();
    // The age is moved to the one its script foresees before it dies, so that age and death agree.
    animal.Age = animal.Script->Death.AgeAtDeath;
    return Dead(animal);
}

SimCar& SomeCar() {
    // The life's object store makes the car, which is why a reference to it can be returned.
    SimCar& car = *Now::Life().Objects.Make<SimCar>();
    const DataCarModel& model = *DataHub::GetRandomCarModel();
    car.Create(model, Heads());
    return car;
}

SimPerson* Married() {
    MainPerson().ThirdPersonMarries(MainPerson().Age);
    // Returns the main person and not the new spouse, who is reached through Spouse.
    return &MainPerson();
}

SimSuperPetDisease& AnimalsDisease() {
    // The disease is drawn for a fixed age of 10, whatever the hero's real age. The false below
    // leaves it undiagnosed at first, and the caller may change that.
    const DataSuperPetDiseaseType* type = DataHub::GetRandomOrganicDiseaseForSuperPetType(Species(), Arg::Age{10});
    return *Hero().ContractDiseaseTypeAndShouldBeDiagnosedImmediately(type, false);
}

void LiveWhereAnythingGoes() {
    // Changes the city of the current life, so it has to follow BeginLife, which starts a new life
    // in a random country.
    City().SetCountry(*DataHub::GetCountryForCountryCode("nl"));
}

SUPER_PET_TYPE Species() {
    return GameReference::EditionSpecies();
}

bool Heads() {
    return GetRandomNumber(0, 2) == 0;
}

}  // namespace Sample
}  // namespace Tavrine
