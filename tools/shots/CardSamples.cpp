/*
 * Sets up small situations in a random life and makes the card that tells of each. The table at
 * the end pairs a name and a habitat with a function; nothing happens until that function is
 * called. BeginLife has to come first, because the helpers reach the hero, the owner and the city
 * through the one life in GameManager. They also change that life, by marriages, births or deaths,
 * so what one card did is still there for the next unless a new life is begun.
 */
#include "CardSamples.h"

#include "app/GameManager.h"
#include "content/DogsAndCats.h"
#include "content/Health.h"
#include "content/SmallPets.h"
#include "content/Things.h"
#include "core/Random.h"
#include "data/Countries.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/habitats/Habitats.h"
#include "scenarios/hazards/Hazards.h"
#include "scenarios/household/Household.h"
#include "scenarios/humans/Humans.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetDisease.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/HabitatSteps.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/CustomHero.h"
#include "world/life/Life.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimCar.h"
#include "world/people/SimDisease.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

using enum HABITAT;
using GameReference::GetRandomNumber;
using ScenarioRegistry::Make;

namespace {

Life& TheLife() {
    return *GameManager::Inst().Life;
}
SimSuperPetHero& Hero() {
    return *TheLife().Hero;
}
SimPlace& City() {
    return *Hero().PlaceOfResidence;
}
// Goes by the game that is set in GameManager, so that has to be chosen before a life begins.
SUPER_PET_TYPE Species() {
    return GameManager::Game == GAME::MIVESSA ? SUPER_PET_TYPE::CAT : SUPER_PET_TYPE::DOG;
}
// Draws anew at each call, so keep the result in a variable where two places must agree.
bool Heads() {
    return GetRandomNumber(0, 2) == 0;
}

}  // namespace

// Country, city and breed are drawn at random, while name and gender are fixed for each species:
// the cat is female, the dog male. Pregnant relies on the hero's gender to choose the mother.
void Sample::BeginLife(HABITAT home) {
    const DataCountry& country = *DataHub::GetRandomCountry();
    const DataSuperPetType& breed =
        *DataHub::GetRandomSuperPetTypeForSuperPetAndIsPureBred(Species(), Arg::IsPureBred{Heads()});
    const bool isCat = Species() == SUPER_PET_TYPE::CAT;
    GameManager::Inst().CreateNewCustomLife({.Name = isCat ? "Marzipan" : "Dumpling",
                                             .SuperPetIndex = breed.Index,
                                             .Gender = isCat ? GENDER::FEMALE : GENDER::MALE,
                                             .Habitat = home,
                                             .CountryCode = country.Code,
                                             .City = country.GetRandomCity()});
    // The log has to grow older together with the hero. A hero who starts at 0 takes twelve steps,
    // one of 12 or more none.
    for (; Hero().Age < 12; Hero().Age++) TheLife().LifeLog.IncrementAge();
}

// Needs a habitat with a main human, since the pointer is followed without a check.
SimPerson& Sample::MainPerson() {
    return *TheLife().Habitat->GetMainHuman();
}

// The animal joins the hero's present habitat, so each call leaves one more there.
SimSuperPet& Sample::NewNeighbor() {
    return *HabitatSteps::AddNewSuperPet(*TheLife().Habitat, Species(), false);
}

// For roles that need a certain gender and a grown animal, such as the parents of a litter. The
// name is drawn again after the gender is set, in place of the one the animal came with.
SimSuperPet& Sample::NewAdult(GENDER gender) {
    SimSuperPet& animal = NewNeighbor();
    animal.Gender = animal.GenderAtBirth = gender;
    animal.Name.Name = animal.GetPossibleNameForHabitat(HOUSEHOLD);
    // Raises the young and leaves the others: 1 becomes 4, 9 stays 9.
    animal.Age = std::max(animal.Age, 4);
    return animal;
}

// The pet goes into the habitat's own list, which keeps it after the call. On the street the
// generator for street pets picks the animal, and `kind` counts only elsewhere.
SimPet& Sample::NewPet() {
    using enum PET_ANIMAL;
    SimHabitat& home = *TheLife().Habitat;
    const PET_ANIMAL kind = GameReference::PickRandom<PET_ANIMAL>({BIRD, FISH, RODENT, RABBIT, SNAKE});
    return *home.PetArray.emplace_back(
        home.HabitatType == STREET
            ? PersonAndPetGenerator::GenerateRandomStreetPetInPlace(TheLife().Objects, City(), false)
            : PersonAndPetGenerator::GenerateHouseholdPetOfTypeInPlace(TheLife().Objects, kind, City()));
}

namespace {

using namespace Sample;
using Card = std::shared_ptr<Scenario>;

// ---- What has to happen first

SimPerson& AngryOwner() {
    // Lower than any age of the hero, so no insult at an earlier age is on record when the
    // discipline cards are made.
    MainPerson().HeroAgeAtLastInsultInbound = -1;
    return MainPerson();
}

std::string Offense() {
    return Heads() ? "eating the rent" : "";
}

// Returns the main person, not the new partner; callers who want that one follow Spouse.
SimPerson* Married() {
    MainPerson().ThirdPersonMarries(MainPerson().Age);
    return &MainPerson();
}

// Marries first, because a divorce needs a marriage to end.
SimPerson* Divorced() {
    Married()->ThirdPersonDivorces();
    return &MainPerson();
}

// GrownChild takes the last entry of ChildArray right after this, so the call has to add a child
// there.
SimPerson* Parent() {
    MainPerson().ThirdPersonTriesForBaby(MainPerson().Age);
    return &MainPerson();
}

// The newborn is made an adult before it moves out, so the order of the two steps matters.
SimPerson* GrownChild() {
    SimPerson* child = Parent()->ChildArray.back();
    child->Age = GetRandomNumber(18, 26);
    child->ThirdPersonMovesOutAndShouldAnnounce();
    return child;
}

SimPerson* Renamed() {
    SimPerson& owner = *Married()->Spouse;  // a new one each time: earlier cards keep their names
    // Has to come before the changes below, which may give the person another name.
    owner.Script->CachedName = owner.Name;
    Heads() ? owner.ThirdPersonIdentifiesGenderTrans() : owner.ThirdPersonIdentifiesGenderOther();
    if (Heads()) owner.ThirdPersonChangesNameAfterIdentifiesGenderTrans();
    return &owner;
}

// The kind of employee follows the habitat in which the life was begun, which the table sets to a
// shelter or a pet store.
SimPerson* NewEmployee() {
    return PersonAndPetGenerator::GenerateEmployeeForHabitatInPlace(TheLife().Objects, TheLife().Habitat->HabitatType,
                                                                    City());
}

// The animal must live in the habitat before a family can be found for it. The pointer is used for
// the card after that, so the animal has to outlast its departure.
SimSuperPet* Adopted() {
    SimSuperPet& animal = NewNeighbor();
    HabitatSteps::FindFamilyFor(*TheLife().Habitat, animal);
    return &animal;
}

// A female hero becomes the mother and a new male the father; otherwise a new female is the mother
// and the hero the father. With the heroes of BeginLife, the cat carries the litter herself and
// the dog sires it.
SimSuperPet* Pregnant() {
    const bool isHero = Hero().Gender == GENDER::FEMALE;
    SimSuperPet& mother = isHero ? Hero() : NewAdult(GENDER::FEMALE);
    mother.ActiveSuperPetSpermArray = {isHero ? &NewAdult(GENDER::MALE) : &Hero()};
    // Now and then a second possible father, so a litter may have more than one.
    if (Heads()) mother.ActiveSuperPetSpermArray.push_back(&NewAdult(GENDER::MALE));
    return &mother;
}

// Takes anyone with a Die method, be it person, pet or neighbor, and returns a pointer because
// that is what the cards are made from.
template <class Someone>
Someone* Dead(Someone& someone) {
    someone.Die();
    return &someone;
}

SimSuperPet* DeadInItsTime() {
    SimSuperPet& animal = NewNeighbor();
    // The script has already settled the age of death, so the animal is brought to that age before
    // it dies.
    animal.Age = animal.Script->Death.AgeAtDeath;
    return Dead(animal);
}

// Made through the life's Objects, not as a local, so the reference stays good after the return.
SimCar& SomeCar() {
    SimCar& car = *TheLife().Objects.Make<SimCar>();
    const DataCarModel& model = *DataHub::GetRandomCarModel();
    car.Create(model, Heads());
    return car;
}

SimDisease& OwnersDisease() {
    SimPerson& owner = MainPerson();
    owner.Script->ContractDiseaseTypeAtAge(
        *DataHub::GetRandomThirdPersonDiseaseForAgeAndGender(Arg::Age{owner.Age}, owner.Gender), owner.Age);
    // Relies on the new disease being added at the end of the list.
    return *owner.Script->DiseaseArray.back();
}

// It is the hero who falls ill, also when the card tells of a neighbor. The last argument keeps
// the diagnosis from following at once.
SimSuperPetDisease& AnimalsDisease() {
    const DataSuperPetDiseaseType* type = DataHub::GetRandomOrganicDiseaseForSuperPetType(Species());
    return *Hero().ContractDiseaseTypeAndShouldBeDiagnosedImmediately(type, false);
}

// ---- Cards that take more than a line

Card Goodbye() {
    // The card is made by name alone, without the animal, so the scenario has to find it in the
    // life. That is why the young one is given the hero as its mother.
    SimSuperPet& young = NewNeighbor();
    young.Age = 2;
    young.MotherSuperPetID = Hero().SuperPetID;
    return Make("ScenarioHouseholdOffspringLeave");
}

// Tell is the function that makes the card. As a template argument it leaves a function without
// parameters, which the table can hold like the lambdas.
template <auto Tell>
Card AboutNeighborsDisease() {
    SimSuperPet& animal = NewNeighbor();
    return Tell(animal, AnimalsDisease());
}

template <auto Tell>
Card AboutPetsDisease() {
    // The disease is drawn for the same kind of animal as the pet, so a fish doesn't get an
    // illness of birds.
    SimPet& pet = NewPet();
    return Tell(pet, {.Animal = pet.Animal, .DiseaseString = DataHub::GetRandomDiseaseForAnimal(pet.Animal)->Name});
}

// Good karma finds a new family, bad karma the shelter.
template <int Karma>
Card AfterLastOwner() {
    // Set before the card is made, since the karma decides the outcome. The table uses 120 and 0.
    Hero().Att_karma = Karma;
    return MoveAfterDeathOfLastOwner(MainPerson());
}

// Creates the new habitat in the hero's own city and hands it to the card, which tells of the
// change.
Card Move() {
    const HABITAT type = GameReference::PickRandom<HABITAT>({HOUSEHOLD, STREET, SHELTER, PET_STORE});
    return TransitionToNewHabitat(*City().CreateNewHabitatOfType(type));
}

Card NewCar() {
    SimCar& car = SomeCar();
    // The second car is sometimes null, so both forms of the card turn up.
    return HouseholdNewCar(car, Heads() ? &SomeCar() : nullptr);
}

// One body for two cards: true gives the warning before fixing, false the one before being kicked
// out.
template <bool IsPreFix>
Card Punishment() {
    return HumanDisciplineInboundPrePunish(AngryOwner(), Offense(), 4, IsPreFix);
}

// The hero's own death is shown by no card; it has the page card-hero-death.
constexpr CardSample SAMPLES[] = {
    {"litter", HOUSEHOLD, [] { return Make("ScenarioBirthLitter", Pregnant()); }},

    {"discipline", HOUSEHOLD, [] { return HumanDisciplineInbound(AngryOwner(), Offense(), 3, false); }},
    {"before-kick-out", HOUSEHOLD, Punishment<false>},
    {"before-fixing", SHELTER, Punishment<true>},
    {"laugh-off", HOUSEHOLD, [] { return HumanDisciplineLaughOff(MainPerson(), Offense()); }},
    {"praise", PET_STORE, [] { return Make("ScenarioHumanPraiseInbound", &MainPerson()); }},

    {"wedding", HOUSEHOLD, [] { return Make("ScenarioScriptEventOwnerMarries", Married()); }},
    {"new-spouse", HOUSEHOLD, [] { return Make("ScenarioNewSpouseAttitude", Married()); }},
    {"divorce", HOUSEHOLD, [] { return Make("ScenarioScriptEventOwnerDivorces", Divorced()); }},
    {"child", HOUSEHOLD, [] { return Make("ScenarioScriptEventOwnerHasChild", Parent()); }},
    {"moving-out", HOUSEHOLD, [] { return Make("ScenarioScriptEventOwnerChildMovesOut", GrownChild()); }},
    {"coming-out", HOUSEHOLD, [] { return Make("ScenarioScriptEventOwnerComesOut", &MainPerson()); }},
    {"gender-identity", HOUSEHOLD, [] { return Make("ScenarioScriptEventOwnerGenderIdentity", Renamed()); }},
    {"owner-ill", HOUSEHOLD, [] { return HumanDiseaseContract(MainPerson(), OwnersDisease(), true); }},
    {"owner-cured", HOUSEHOLD, [] { return HumanDiseaseCure(MainPerson(), OwnersDisease(), true); }},
    {"neighbor-ill", HOUSEHOLD, AboutNeighborsDisease<SuperPetDiseaseContract>},
    {"neighbor-cured", HOUSEHOLD, AboutNeighborsDisease<SuperPetDiseaseCure>},
    {"pet-ill", HOUSEHOLD, AboutPetsDisease<PetDiseaseContract>},
    {"pet-cured", HOUSEHOLD, AboutPetsDisease<PetDiseaseCure>},
    {"new-car", HOUSEHOLD, NewCar},
    {"offspring-leaves", HOUSEHOLD, Goodbye},

    {"move", STREET, Move},
    {"rehomed", HOUSEHOLD, AfterLastOwner<120>},
    {"left-at-shelter", HOUSEHOLD, AfterLastOwner<0>},
    {"employee-new", SHELTER, [] { return Make("ScenarioEmployeeNew", NewEmployee()); }},
    {"employee-retired", PET_STORE, [] { return Make("ScenarioEmployeeRetired", NewEmployee()); }},
    {"shelter-newcomer", SHELTER, [] { return Make("ScenarioShelterSuperPetNew", &NewNeighbor()); }},
    {"shelter-adoption", SHELTER, [] { return Make("ScenarioShelterSuperPetAdopted", Adopted()); }},
    {"stray-new", STREET, [] { return Make("ScenarioStreetSuperPetNew", &NewNeighbor()); }},
    {"stray-gone", STREET, [] { return Make("ScenarioStreetSuperPetLeft", &NewNeighbor()); }},
    {"wild-animal-new", STREET, [] { return Make("ScenarioStreetPetNew", &NewPet()); }},
    {"wild-animal-gone", STREET, [] { return Make("ScenarioStreetPetLeft", &NewPet()); }},

    {"hero-ill", HOUSEHOLD, [] { return DiseaseContract(AnimalsDisease()); }},
    {"hero-cured", HOUSEHOLD, [] { return DiseaseCure(AnimalsDisease()); }},
    {"death-of-person", HOUSEHOLD, [] { return Make("ScenarioDeathHuman", Dead(*Married()->Spouse)); }},
    {"death-of-neighbor", HOUSEHOLD, [] { return Make("ScenarioDeathSuperPet", DeadInItsTime()); }},
    {"death-of-pet", HOUSEHOLD, [] { return Make("ScenarioDeathPet", Dead(NewPet())); }},
    {"mourning", STREET, [] { return Make("ScenarioMournDeath", Dead(NewNeighbor())); }},
    {"lightning", STREET, [] { return Make("ScenarioLightningStrike"); }},
    {"heart-attack", HOUSEHOLD, [] { return Make("ScenarioFatalHeartAttack"); }},
    {"surrender", HOUSEHOLD, [] { return Make("ScenarioSuicide"); }},
};

}  // namespace

// The table lives as long as the program, so the span can be kept.
std::span<const CardSample> CardSamples() {
    return SAMPLES;
}

}  // namespace Tavrine
