#include "scenarios/habitats/Homes.h"

#include <algorithm>
#include <limits>

#include "content/DogsAndCats.h"
#include "content/HabitatMoves.h"
#include "core/Random.h"
#include "core/text/English.h"
#include "scenarios/framework/Now.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/habitats/Habitats.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/habitats/SimHabitatPetStore.h"
#include "world/habitats/SimHabitatShelter.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/telling/BracketParser.h"

namespace Tavrine::Homes {

namespace {

using Now::City;

SUPER_PET_TYPE Species() {
    return Now::Hero().PetType()->SuperPetType;
}

template <class Fits>
int AgeUpsSinceLeavingOneThat(Fits fits) {
    const auto& moves = Now::Life().Past.HabitatTransitionHistoryArray;
    const auto last = std::find_if(moves.rbegin(), moves.rend(),
                                   [&fits](const SimHabitatTransition& move) { return fits(*move.FromHabitat); });
    return last == moves.rend() ? std::numeric_limits<int>::max() : Now::Hero().Age - last->HeroAgeAtTransition;
}

// The first of equals; null for an empty list.
template <class Member, class Measure>
Member* Least(const std::vector<Member*>& members, Measure measure) {
    return members.empty() ? nullptr : std::ranges::min(members, {}, measure);
}

// The living who are old enough to reach a door handle, or to have something to say.
std::vector<SimPerson*> AllButToddlers(const SimHabitat& habitat) {
    std::vector<SimPerson*> persons = habitat.GetAllAliveHumans();
    std::erase_if(persons, [](const SimPerson* person) { return person->Age <= 4; });
    return persons;
}

// Whoever has turned the hero away in this age-up doesn't come to the door again.
bool AnswersTheDoor(const SimHabitat& household) {
    const auto hasRefused = [](const SimPerson* one) { return one->HeroAgeAtLastRejectedHero == Now::Hero().Age; };
    return household.GetMainHuman() && std::ranges::none_of(household.GetAllAliveHumans(), hasRefused);
}

}  // namespace

std::string Called(const SimHabitat& habitat) {
    return (habitat.HabitatType == HABITAT::HOUSEHOLD ? "the " : "") + habitat.Name;
}

int AgeUpsSinceLeaving(const SimHabitat& habitat) {
    return AgeUpsSinceLeavingOneThat([&habitat](const SimHabitat& left) { return &left == &habitat; });
}

int AgeUpsSinceLeaving(HABITAT type) {
    return AgeUpsSinceLeavingOneThat([type](const SimHabitat& left) { return left.HabitatType == type; });
}

SimPerson* PersonAtTheDoor(const SimHabitat& habitat) {
    const std::vector<SimPerson*> tallEnough = AllButToddlers(habitat);
    return GameReference::PickRandom(tallEnough.empty() ? habitat.GetAllAliveHumans() : tallEnough);
}

// ---- Where to

SimHabitat& LocalShelter() {
    return *City().GetAHabitatForType(HABITAT::SHELTER);
}

SimHabitat& NewStreet() {
    SimHabitat& street = *City().CreateNewHabitatOfType(HABITAT::STREET);
    street.SetupForHeroType(Species());
    return street;
}

SimHabitat& AnyStreet() {
    const std::vector<SimHabitat*> streets = City().GetAllHabitatsForType(HABITAT::STREET);
    const bool takesAKnownOne = streets.size() > 3 || GameReference::GetRandomNumber(0, 3) == 2;
    return takesAKnownOne && !streets.empty() ? *GameReference::PickRandom(streets) : NewStreet();
}

SimHabitat& NearbyStreet(std::string& name) {
    const std::vector<SimHabitat*> streets = City().GetAllHabitatsForType(HABITAT::STREET);
    const auto known = std::ranges::find(streets, name, &SimHabitat::Name);
    SimHabitat& street = name.empty() || known == streets.end() ? NewStreet() : **known;
    name = street.Name;
    return street;
}

SimHabitat& StreetNear(SimHabitat& shelterOrPetStore) {
    return NearbyStreet(shelterOrPetStore.HabitatType == HABITAT::SHELTER
                            ? static_cast<SimHabitatShelter&>(shelterOrPetStore).NearbyStreetHabitatName
                            : static_cast<SimHabitatPetStore&>(shelterOrPetStore).NearbyStreetHabitatName);
}

std::string Arrive(Scenario& card, SimHabitat& destination) {
    if (destination.HabitatType == HABITAT::STREET) card.FollowWith(TransitionToNewHabitat(destination));
    if (destination.HabitatType == HABITAT::SHELTER) {
        card.FollowWith(ScenarioRegistry::Make("ScenarioWanderShelter", &destination));
    }
    if (destination.HabitatType != HABITAT::HOUSEHOLD) return "";
    if (AnswersTheDoor(destination)) {
        card.FollowWith(ScenarioRegistry::Make("ScenarioWanderHousehold", &destination));
        return "";
    }
    const auto silence =
        std::make_shared<Scenario>("No luck", "When you got to " + Called(destination) + ", nobody answered the door.");
    silence->CustomSoundFileName = "kv9_sndDoorbell.aiff";
    card.FollowWith(silence);
    return "Nobody answered the door at " + Called(destination) + ".";
}

bool SlipsAway() {
    const float wiliness = Now::Hero().Att_wiliness;
    return wiliness > GameReference::GetRandomNumber(0, wiliness > 90 ? 150 : 400);
}

// ---- Being taken in

std::shared_ptr<Scenario> MaybeAttractVisitor(int odds) {
    if (!Now::IsOnDisplay() || Now::Hero().Att_attention <= GameReference::GetRandomNumber(0, odds)) return nullptr;
    return ScenarioRegistry::Make("ScenarioAdoptionOpportunity");
}

SimHabitatHousehold& InventHousehold(int appealScore) {
    Life& life = Now::Life();
    const size_t names = life.Past.UsedPetNameArray.size();
    const size_t identifiers = life.UsedSuperPetIDArray.size();
    auto& household = *life.Objects.Make<SimHabitatHousehold>();
    household.Create(&City());
    household.SetupForHeroTypeWithAppealScore(Species(), appealScore);
    // Its animals take their names and numbers only when it joins.
    life.Past.UsedPetNameArray.resize(names);
    life.UsedSuperPetIDArray.resize(identifiers);
    return household;
}

void JoinCity(SimHabitatHousehold& household) {
    if (std::ranges::count(City().HabitatArray, &household) > 0) return;
    City().HabitatArray.push_back(&household);
    Life& life = Now::Life();
    for (const SimPet* pet : household.PetArray) life.Past.UsedPetNameArray.push_back(pet->Name);
    for (const SimSuperPet* animal : household.SuperPetArray) {
        life.Past.UsedPetNameArray.push_back(animal->Name.Name);
        life.UsedSuperPetIDArray.push_back(std::stoi(animal->SuperPetID));
    }
}

void MoveInWith(Scenario& card, SimHabitatHousehold& household, SimPerson& adopter) {
    JoinCity(household);
    if (adopter.Att_willpower > GameReference::GetRandomNumber(0, 150)) {
        card.FollowWith(ScenarioRegistry::Make("ScenarioAdoptionNameChange", &adopter));
    }
    card.FollowWith(TransitionToNewHabitat(household));
}

void MoveToShelter(Scenario& card, BracketParser& texts) {
    SimHabitat& shelter = LocalShelter();
    texts.Set("shelter", shelter.Name);
    card.FollowWith(TransitionToNewHabitat(shelter));
}

// ---- Sentences of colour

// It may tell of a child there, or of an animal: the stronger of the weakest dog or cat and the weakest small pet.
const DataAdoptionColor* Welcome(BracketParser& texts, const SimHabitatHousehold& household, const SimPerson& adopter) {
    const auto strength = &SimAnimal::GetFightStrengthAttribute;
    SimSuperPet* dogOrCat = Least(household.GetAllAliveSuperPets(), strength);
    AnyAnimal animal = Least(household.GetAllAlivePets(), strength);
    if (!animal || (dogOrCat && (dogOrCat->*strength)() > (animal.Get()->*strength)())) animal = dogOrCat;
    if (animal) texts.Introduce("animal", animal);
    const SimPerson* youngest = Least(AllButToddlers(household), &SimPerson::Age);
    return DataHub::GetAdoptionColor(Species(), Arg::HasChild{youngest && youngest->Age <= 13},
                                     Arg::HasPet{bool(animal)}, Arg::Kindness{adopter.Att_kindness},
                                     Now::Home().HabitatType);
}

// It may tell of the youngest child that can say goodbye, or of the dog or cat that likes the hero least.
const DataHouseholdAbandonsHeroColor* Farewell(BracketParser& texts, bool isPunishment, HABITAT destination) {
    const SimPerson* youngest = Least(AllButToddlers(Now::Home()), &SimPerson::Age);
    const bool hasChild = youngest && youngest->Age < ADULT_AGE;
    SimSuperPet* rival = Least(Now::Home().GetAllAliveSuperPets(), &SimAnimal::HeroRelationshipStrength);
    if (hasChild) texts.Set("child", youngest->Name.FirstName);
    if (rival) texts.Introduce("animal", rival);
    texts.SetWhenAsked("smell", SmellOfOwnKind);
    return DataHub::GetHouseholdAbandonsHeroColor(Species(), Arg::HasChild{hasChild}, Arg::HasPet{rival != nullptr},
                                                  Arg::IsPunishment{isPunishment}, destination);
}

std::string SmellOfOwnKind() {
    const DataSmell* row = DataHub::GetRandomSmellDetectedBySuperPetForAnimalInHabitat(Species(), Now::Hero().Kind(),
                                                                                       Now::Home().HabitatType);
    if (!row) return "wet fur";
    BracketParser parser;
    parser.DoNotCapitalize = true;
    const std::string smell = parser.GetParsedBodyString(row->Name);
    return row->IndefiniteArticle ? GameReference::AddIndefiniteArticleToString(smell) : smell;
}

}  // namespace Tavrine::Homes
