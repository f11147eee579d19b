/*
 * Carries a household through time: its yearly upkeep, the buying and selling of cars, deaths,
 * animals that leave and the move abroad. The yearly step ages house and cars, then lets one car
 * go before it looks for another, since a family with two cars buys none.
 * GetCarToGetRemoveIfApplicable and GetCarToAddIfApplicable only choose; their callers change
 * CarArray. Both read their limits from one table, by the household's money. Chances are mostly a
 * trait compared with a draw from 0 to 99, so a trait of 60 succeeds 60 times in 100.
 */
#include <limits>

#include "content/Things.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/Pool.h"
#include "data/Things.h"
#include "scenarios/household/Household.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/HabitatSteps.h"
#include "world/habitats/SimHabitatHousehold.h"
#include "world/life/Life.h"
#include "world/people/SimCar.h"
#include "world/people/SimEmigration.h"
#include "world/people/SimHouse.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

void SimHabitatHousehold::IncrementAge() {
    // House and cars age once in four age-ups, each in the quarter given by its BirthAgeUp. At
    // hero age 6 the quarter is 3, so those with a 3 age now and again at hero age 10.
    const int quarter = (GameManager::Hero()->Age + 1) % 4;
    const SimPerson* owner = GetMainHuman();
    if (House) {
        if (House->BirthAgeUp == quarter) House->IncrementAge();
        // Both draws have to succeed: willpower 60 and money 50 repair a worn house in 30 of 100
        // steps. The new condition is 90 to 99.
        if (owner && House->Condition < 75 && owner->Att_willpower > GetRandomNumber(0, 100) &&
            owner->Att_money > GetRandomNumber(0, 100)) {
            House->Condition = 90 + GetRandomNumber(0, 10);
        }
    }
    for (SimCar* car : CarArray) {
        if (car->BirthAgeUp == quarter) car->IncrementAge();
    }
    if (owner) {
        SimCar* oldCar = GetCarToGetRemoveIfApplicable();
        // Taken out before the new car is chosen, so that it neither fills one of the two places
        // nor counts as the family car. Only the pointer leaves the list, so the card can still
        // show the old car. It is gone even if no new one is found, and with a null oldCar nothing
        // is removed.
        std::erase(CarArray, oldCar);
        if (SimCar* newCar = GetCarToAddIfApplicable(oldCar)) {
            CarArray.push_back(newCar);
            if (IsCurrent()) HabitatSteps::Queue(HouseholdNewCar(*newCar, oldCar));
        }
    }
    // A home that the hero has left keeps the name that the hero knew.
    if (IsCurrent() || !HeroKnowsHabitat()) RefreshHabitatName();
    CalibrateAnimalRespectAttributes();
}

// ---- Cars

namespace {

// How a family with that much money treats its cars. The first row whose border lies below the money counts.
struct CarBudget {
    float MoneyAbove;
    int LowestAge;   // younger cars stay
    int CertainAge;  // older ones go
    float LowestPrice, HighestPrice;
};
constexpr float ANY_PRICE = std::numeric_limits<float>::max();
// Sorted from rich to poor for BudgetFor. Money of 55 takes the row of 50: cars under 6 years
// stay, those of 10 and more go, and a new one should cost 20'000 to 50'000. The row of -1 catches
// a money of 0.
constexpr CarBudget budgets[] = {
    {95, 2, 5, 100'000, ANY_PRICE}, {90, 3, 6, 70'000, 120'000}, {80, 3, 7, 50'000, 100'000},
    {70, 4, 8, 40'000, 80'000},     {60, 5, 9, 30'000, 60'000},  {50, 6, 10, 20'000, 50'000},
    {40, 7, 11, 15'000, 35'000},    {30, 7, 12, 13'000, 25'000}, {20, 10, 20, 10'000, 23'000},
    {10, 15, 25, 5'000, 13'000},    {-1, 20, 30, 0, 10'000}};

const CarBudget& BudgetFor(float money) {
    return *std::find_if(std::begin(budgets), std::end(budgets),
                         [money](const CarBudget& one) { return money > one.MoneyAbove; });
}

// School counts too.
bool HasOccupation(const SimPerson* person) {
    // Null is allowed, so that callers can pass a spouse who may not exist.
    if (!person || !person->Script) return false;
    const OCCUPATION_TYPE occupation = person->Script->OccupationType;
    return occupation != OCCUPATION_TYPE::NONE && occupation != OCCUPATION_TYPE::RETIREE;
}

struct Wish {
    CAR_TYPE Type;
    int Weight;
};

// The result is used without a check, so each list needs a weight above zero. In both lists SEDAN
// has a fixed one, whatever the money and the country.
CAR_TYPE PickType(std::initializer_list<Wish> wishes) {
    return GameReference::PickWeighted(wishes, &Wish::Weight)->Type;
}

}  // namespace

int SimHabitatHousehold::NumPassengersAccommodatedByCurrentCars() const {
    int seats = 0;
    for (const SimCar* car : CarArray) seats += car->NumPassengers();
    return seats;
}

void SimHabitatHousehold::SetupInitialCarArray() {
    // The second round already sees the first car, so it applies the stricter rules for a second
    // one and avoids the same model.
    for (int i = 0; i < 2; i++) {
        if (SimCar* car = GetCarToAddIfApplicable()) CarArray.push_back(car);
    }
}

SimCar* SimHabitatHousehold::GetCarToGetRemoveIfApplicable() {
    if (CarArray.empty()) return nullptr;
    SimCar* candidate = nullptr;
    // Only when the seats don't suffice for everybody is a two-seater looked for; larger cars are
    // never blamed for it.
    if (NumPassengersAccommodatedByCurrentCars() < static_cast<int>(GetAllAliveHumans().size())) {
        const auto twoSeater =
            std::find_if(CarArray.begin(), CarArray.end(), [](const SimCar* car) { return car->NumPassengers() == 2; });
        if (twoSeater != CarArray.end()) candidate = *twoSeater;
    }
    const bool tooSmall = candidate;
    // The only car and too small: it goes whatever its age and the family's money.
    if (tooSmall && CarArray.size() == 1) return candidate;
    if (!tooSmall) {
        candidate = GameReference::PickRandom(CarArray);
        // A car that isn't too small is drawn at random and has to have been owned for twelve
        // years before its age is even looked at.
        if (candidate->YearsOwned < 12) return nullptr;
    }
    const CarBudget& budget = BudgetFor(GetHouseholdMaxAttMoney());
    // For money of 55, a car of 10 years goes and one of 5 stays, even a two-seater next to a
    // second car. From 6 to 9 a two-seater goes at once, while for others the owner must pass both
    // draws below.
    if (candidate->Age >= budget.CertainAge) return candidate;
    if (candidate->Age < budget.LowestAge) return nullptr;
    if (tooSmall) return candidate;
    const SimPerson* owner = GetMainHuman();
    const bool decides =
        owner && owner->Att_willpower > GetRandomNumber(0, 100) && owner->Att_money > GetRandomNumber(0, 100);
    return decides ? candidate : nullptr;
}

SimCar* SimHabitatHousehold::GetCarToAddIfApplicable(const SimCar* tradedIn) {
    const SimPerson* owner = GetMainHuman();
    if (CarArray.size() > 1 || !owner) return nullptr;
    const float money = GetHouseholdMaxAttMoney();
    const bool trucks = Place->CountryCode == "us" || Place->CountryCode == "ca";
    const bool children = std::ranges::any_of(owner->ChildArray, &SimPerson::LivesWithParents);
    const bool familyCar =
        std::any_of(CarArray.begin(), CarArray.end(), [](const SimCar* car) { return car->NumPassengers() > 3; });
    CAR_TYPE type;
    // Children at home and no car with more than three seats: the family wants one without regard
    // to work or money. Money only shifts the type. Where trucks aren't offered, a minivan has 30
    // of 65 chances below 50 and 6 of 41 from there on.
    if (children && !familyCar) {
        type = PickType({{CAR_TYPE::MINIVAN, money < 50 ? 30 : 6},
                         {CAR_TYPE::SEDAN, 10},
                         {CAR_TYPE::WAGON, 5},
                         {CAR_TYPE::TRUCK, trucks ? 5 : 0},
                         {CAR_TYPE::SUV, 20}});
    } else {
        // A first car needs an owner with an occupation or money above 30. A second needs
        // occupations for both partners, or a spouse and money above 50.
        const bool wanted =
            CarArray.empty() ? HasOccupation(owner) || money > 30
                             : (HasOccupation(owner) && HasOccupation(owner->Spouse)) || (money > 50 && owner->Spouse);
        if (!wanted) return nullptr;
        type = PickType({{CAR_TYPE::HATCHBACK, money < 40 ? 1 : 0},
                         {CAR_TYPE::COUPE, money > 30 ? 2 : 0},
                         {CAR_TYPE::CONVERTIBLE, money > 60 ? 1 : 0},
                         {CAR_TYPE::SEDAN, 2},
                         {CAR_TYPE::WAGON, money < 35 ? 1 : 0},
                         {CAR_TYPE::SUV, 3},
                         {CAR_TYPE::TRUCK, money < 70 && trucks ? 2 : 0}});
    }
    return FindCar(type, BudgetFor(money).LowestPrice, BudgetFor(money).HighestPrice, tradedIn);
}

// Looks at up to two hundred offers for one that costs what the family wants to spend, and else takes the
// nearest.
SimCar* SimHabitatHousehold::FindCar(CAR_TYPE type, float lowestPrice, float highestPrice, const SimCar* tradedIn) {
    // The offers belong to this local pool and go with it at the end, all but the one that Home
    // takes over.
    Pool offers;
    SimCar* nearest = nullptr;
    float nearestDistance = 0;
    for (int i = 0; i < 200; i++) {
        const bool isNew = GetRandomNumber(0, 3) < 2;
        const DataCarModel* model = DataHub::GetRandomCarModelForType(type);
        if (!model) break;
        const auto isOfThatModel = [model](const SimCar* car) { return car->Model() == model; };
        // The car traded in has to be passed along because it is no longer in CarArray. A skipped
        // model still uses up one of the tries, so if only such models turn up the answer is null.
        if ((tradedIn && isOfThatModel(tradedIn)) || std::ranges::any_of(CarArray, isOfThatModel)) continue;
        SimCar* car = offers.Make<SimCar>();
        car->Create(*model, isNew);
        const float value = car->CarValue();
        // How far the value lies outside the wanted range, 0 within it. For 20'000 to 50'000, a
        // car worth 55'000 is 5'000 off and one worth 18'000 is 2'000 off, so the cheaper one is
        // kept.
        const float distance = std::max({0.0f, value - highestPrice, lowestPrice - value});
        if (!nearest || distance < nearestDistance) {
            nearest = car;
            nearestDistance = distance;
        }
        if (distance == 0) break;
    }
    // Must happen before the pool ends, or the returned pointer would lead to a car that no longer
    // exists.
    if (nearest) Home->Take(nearest);
    return nearest;
}

// ---- Deaths and partings

// Whoever is left of a couple is single again, and takes the other's place if that was the owner's.
void SimHabitatHousehold::RefreshHabitatAfterHumanDeath() {
    const auto addOnce = [](std::vector<SimPerson*>& list, SimPerson* person) {
        if (std::find(list.begin(), list.end(), person) == list.end()) list.push_back(person);
    };
    // Changes go into a copy, because the loop below still runs over HumanArray.
    std::vector<SimPerson*> members = HumanArray;
    for (SimPerson* person : HumanArray) {
        SimPerson* const spouse = person->Spouse;
        // Only couples of whom exactly one has died are of interest here.
        if (!spouse || person->Alive == spouse->Alive) continue;
        person->Spouse = nullptr;
        SimPerson* const widowed = person->Alive ? person : spouse;
        widowed->ExSpouseArray.push_back(person->Alive ? spouse : person);
        if (widowed == spouse) {
            for (SimPerson* child : person->ChildArray) {
                // The children at home are reached through the owner's list, so they have to be in
                // the list of the one who takes over. Those already there aren't added again.
                if (child->LivesWithParents()) addOnce(spouse->ChildArray, child);
            }
            std::erase(members, person);
            addOnce(members, spouse);
        }
        if (widowed->Script) widowed->Script->SetupFutureLoveLifeAndIncludeBabies(true);
    }
    HumanArray = std::move(members);
    // Asked only after the new list is in place, so that a spouse who has just taken over counts.
    if (!GetMainHuman()) HabitatRetired = true;
}

void SimHabitatHousehold::RehomeAnyAnimalsAfterHabitatRetirement() {
    // The loop runs over a list of its own, so SendAway may change the household's arrays
    // meanwhile.
    for (const AnyAnimal animal : GetAllAliveAnimals()) HabitatSteps::SendAway(*this, animal, HABITAT::STREET);
}

void SimHabitatHousehold::CheckToPeriodicallyDisplaceAnimal() {
    if (HeroLocatedLostAnimalHere) return;  // whom the hero has found here can be found here again
    const auto restless = [](const auto* animal) {
        // Only animals that have lived with the hero can be restless. A craziness of 70 beats a
        // draw from 0 to 699 one time in ten.
        return animal->AgeUpsWithHero > 0 && animal->Att_craziness > GetRandomNumber(0, 700);
    };
    std::vector<SimSuperPet*> animals = GetAllAliveSuperPets();
    std::erase_if(animals, [&](const SimSuperPet* animal) { return !restless(animal); });
    // At most one animal leaves in a call, and the small pets get their turn only if no dog or cat
    // was restless.
    if (SimSuperPet* animal = GameReference::PickRandom(animals)) {
        return HabitatSteps::SendAway(*this, animal, HABITAT::STREET);
    }

    std::vector<SimPet*> pets = GetAllAlivePets();
    std::erase_if(pets, [&](const SimPet* pet) { return !restless(pet); });
    if (SimPet* pet = GameReference::PickRandom(pets)) HabitatSteps::SendAway(*this, pet, HABITAT::STREET);
}

void SimHabitatHousehold::EmigrateWithHero(SimPlace& abroad) {
    SimEmigration::TakeHeroTo(abroad, EMIGRATION_TYPE::OWNER);
    for (SimPerson* person : GetAllAliveHumans()) {
        // Somebody can be listed twice. The exchange tells whether the person already lived
        // abroad, so the script's move runs once for each.
        if (std::exchange(person->PlaceOfResidence, &abroad) != &abroad) person->Script->EmigrateWithHero();
        if (!person->MayWearAccessoryHeadwear()) person->ThirdPersonStopsWearingAccessoryHeadwear();
    }
    for (const AnyAnimal animal : GetAllAliveAnimals()) animal->PlaceOfResidence = &abroad;
    // Place still has to be the old one here, or the household would stay in the list of the city
    // it leaves.
    std::erase(Place->HabitatArray, this);
    abroad.HabitatArray.push_back(this);
    Place = &abroad;
    // Comes after the change of Place, so that the price and the house are those of the new
    // country.
    House = GetPossibleHouse();
}

}  // namespace Tavrine
