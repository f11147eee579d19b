/*
 * Founds a household for a hero: one draw gives the main owner, whose family and temper then
 * decide which animals, house and cars go with them. Setting up runs in one direction. The owner
 * is made first, a profile is picked from the owner's family, the profile fills a plan of animals,
 * and only then are the animals themselves made. House, cars and name come last because they are
 * worked out from the owner in HumanArray. The upper border of GetRandomNumber is never drawn, so
 * (0, 10) gives 0 to 9 and a test against 3 holds three times in ten.
 */
#include "world/habitats/SimHabitatHousehold.h"

#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "data/DataCountry.h"
#include "data/Row.h"
#include "emoji/EmojiHub.h"
#include "world/animals/SimPet.h"
#include "world/habitats/HabitatSteps.h"
#include "world/people/PersonAndPetGenerator.h"
#include "world/people/SimCar.h"
#include "world/people/SimHouse.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

static const SavedClass<SimHabitatHousehold> saved;

void SimHabitatHousehold::Create(SimPlace* place) {
    // The base goes first, so that the type and the name set below are the ones that stay.
    SimHabitat::Create(place);
    HabitatType = HABITAT::HOUSEHOLD;
    Name = "Family Residence";
}

void SimHabitatHousehold::SetupForHeroType(SUPER_PET_TYPE superPetType) {
    HabitatSetUp = true;
    // Draws an appeal from 1 to 5, just the range for which FromAppealBand has a row.
    SetupForHeroTypeWithAppealScore(superPetType, 1 + GetRandomNumber(0, 5));
    // Has to wait until the animals are in the place, since it spreads respect among those who
    // live here.
    CalibrateAnimalRespectAttributes();
    HeroAgeAtLastEscapeAttempt = -1;
}

namespace {

// The animals that a family is to start with.
struct Menagerie {
    int Dogs = 0, Cats = 0;
    std::vector<PET_ANIMAL> Others;

    int Count() const { return Dogs + Cats + static_cast<int>(Others.size()); }
    int Count(PET_ANIMAL kind) const { return static_cast<int>(std::count(Others.begin(), Others.end(), kind)); }
    void Add(SUPER_PET_TYPE species) { species == SUPER_PET_TYPE::DOG ? Dogs++ : Cats++; }
    void AddCatOrDog() { GetRandomNumber(0, 2) == 0 ? Cats++ : Dogs++; }
};

// A snapshot taken when the owner has just been made. Only the owner's own ChildArray is read, and
// children who have moved out don't count. It keeps a reference to the owner, who has to outlive
// it.
struct Family {
    const SimPerson& Owner;
    bool HasSpouse = false;
    int Children = 0;
    int YoungChildren = 0;  // under ten

    explicit Family(const SimPerson& owner) : Owner(owner) {
        HasSpouse = owner.Spouse && owner.Spouse->Alive;
        for (const SimPerson* child : owner.ChildArray) {
            if (!child->LivesWithParents()) continue;
            Children++;
            if (child->Age < 10) YoungChildren++;
        }
    }
};

// The checks run from the commonest profile to the rarest, and the first that holds wins, so
// moving one changes the odds of those below. With appeal 3 the first line alone gives TRADITIONAL
// in 30 of 100 cases. A couple with children then gets it in three quarters of the other 70, in
// all about 82 of 100.
HOUSEHOLD_PROFILE PickProfile(const Family& family, SUPER_PET_TYPE heroType, int appealScore) {
    const bool children = family.Children >= 1;
    if (GetRandomNumber(0, 10) < appealScore) return HOUSEHOLD_PROFILE::TRADITIONAL;
    if (children && family.HasSpouse && GetRandomNumber(0, 4) < 3) return HOUSEHOLD_PROFILE::TRADITIONAL;
    if (children && !family.HasSpouse && GetRandomNumber(0, 2) == 0) return HOUSEHOLD_PROFILE::TRADITIONAL;

    const bool cat = heroType == SUPER_PET_TYPE::CAT;
    // Childless owners get one chance in six here; with children it is one in eight of that, or 1
    // in 48.
    if (!children || GetRandomNumber(0, 8) == 0) {
        if (GetRandomNumber(0, 6) == 0) return cat ? HOUSEHOLD_PROFILE::CAT_LOVER : HOUSEHOLD_PROFILE::DOG_LOVER;
    }
    if (cat && !children && !family.HasSpouse && family.Owner.Age >= 50 && GetRandomNumber(0, 2) == 0) {
        return HOUSEHOLD_PROFILE::CAT_LADY;
    }
    const float craziness = family.Owner.Att_craziness;
    if (craziness > 80 && (!children || GetRandomNumber(0, 5) == 0)) {
        // Above 95 the second draw no longer matters, but a family with children must still have
        // passed the one in five above.
        if (GetRandomNumber(0, 4) == 0 || craziness > 95) return HOUSEHOLD_PROFILE::CRAZY;
    }
    return HOUSEHOLD_PROFILE::NONE;
}

void AddTraditionalAnimals(Menagerie& animals, const Family& family, SUPER_PET_TYPE heroType) {
    const SUPER_PET_TYPE other = heroType == SUPER_PET_TYPE::DOG ? SUPER_PET_TYPE::CAT : SUPER_PET_TYPE::DOG;
    // 0 to 5 adds the other species, 6 and 7 the hero's own, 8 and 9 nobody: 60, 20 and 20 of 100.
    const int first = GetRandomNumber(0, 10);
    if (first <= 5)
        animals.Add(other);
    else if (first <= 7)
        animals.Add(heroType);
    if (GetRandomNumber(0, 4) == 0) {
        animals.AddCatOrDog();
        if (GetRandomNumber(0, 4) == 0) animals.AddCatOrDog();
    }
    if (family.YoungChildren == 0) return;
    // One try more than there are young children, each of which succeeds two times in three. Two
    // young children mean three tries and two small pets on average.
    for (int i = 0; i <= family.YoungChildren; i++) {
        if (GetRandomNumber(0, 3) == 2) continue;
        animals.Others.push_back(
            GameReference::PickRandom<PET_ANIMAL>({PET_ANIMAL::BIRD, PET_ANIMAL::FISH, PET_ANIMAL::RODENT,
                                                   PET_ANIMAL::RABBIT, PET_ANIMAL::SNAKE, PET_ANIMAL::TURTLE}));
    }
}

// One to three, now and then up to five.
int CountForLovers() {
    // The larger limit comes up once in three draws.
    const int most = GetRandomNumber(0, 3) == 2 ? 5 : 3;
    return 1 + GetRandomNumber(0, most);
}

void AddCrazyAnimals(Menagerie& animals) {
    const int rounds = 1 + GetRandomNumber(0, 5);
    for (int i = 0; i < rounds; i++) {
        if (GetRandomNumber(0, 3) == 2) continue;
        switch (GetRandomNumber(0, 6)) {
            case 0:
                animals.Cats++;
                break;
            case 1:
                animals.Dogs++;
                break;
            case 2:
                animals.Others.push_back(PET_ANIMAL::TURTLE);
                break;
            case 3:
                // The draw is lost, not repeated, if a big cat is already planned, so these rounds
                // never plan a second one. Together with the skipped rounds this means that a
                // crazy family can end up with no animals from here.
                if (animals.Count(PET_ANIMAL::BIG_CAT) == 0) animals.Others.push_back(PET_ANIMAL::BIG_CAT);
                break;
            case 4:
                animals.Others.push_back(PET_ANIMAL::SNAKE);
                break;
            case 5:
                animals.Others.push_back(PET_ANIMAL::BIRD);
                break;
        }
    }
}

void AddAFewMoreAnimals(Menagerie& animals, const Family& family, int appealScore) {
    int count = GetRandomNumber(0, 2);
    if (GetRandomNumber(0, 10) < appealScore) count++;
    // The count is 0 to 2 by now. A single animal becomes a pair one time in four.
    if (count == 1 && GetRandomNumber(0, 4) == 0) count = 2;
    for (int i = 0; i < count; i++) {
        // Cats and dogs have two of the six numbers each, a bird has one, and the last goes to the
        // unusual kinds, among which a bird can come up again.
        const int kind = GetRandomNumber(0, 6);
        if (kind <= 1)
            animals.Cats++;
        else if (kind <= 3)
            animals.Dogs++;
        else if (kind == 4)
            animals.Others.push_back(PET_ANIMAL::BIRD);
        else {
            std::vector<PET_ANIMAL> unusual = {PET_ANIMAL::BIRD, PET_ANIMAL::SNAKE, PET_ANIMAL::RABBIT};
            if (family.Owner.Att_craziness > 80) {
                unusual.insert(unusual.end(), {PET_ANIMAL::TURTLE, PET_ANIMAL::BIG_CAT});
            }
            animals.Others.push_back(GameReference::PickRandom(unusual));
        }
    }
}

// The owner's kindness or money for a hero of that appeal, both from 0 to 99.
int FromAppealBand(int appealScore) {
    static constexpr int lowest[] = {0, 10, 30, 50, 70};
    // The score must be from 1 to 5, or the index leaves the table. Neighbouring bands overlap: 2
    // gives 10 to 39, 3 gives 30 to 59, so a less appealing hero can still meet the richer owner.
    return lowest[appealScore - 1] + GetRandomNumber(0, 30);
}

}  // namespace

void SimHabitatHousehold::SetupForHeroTypeWithAppealScore(SUPER_PET_TYPE superPetType, int appealScore) {
    HabitatSetUp = true;
    int kindness = GetRandomNumber(0, 100);
    int money = GetRandomNumber(0, 100);
    const bool kindnessToo = GetRandomNumber(0, 2) == 0;
    // Money follows the appeal each time, kindness only in half of the cases. A score outside the
    // range leaves both as drawn from 0 to 99, and this check also keeps it away from the table in
    // FromAppealBand.
    if (appealScore >= 1 && appealScore <= 5) {
        if (kindnessToo) kindness = FromAppealBand(appealScore);
        money = FromAppealBand(appealScore);
    }
    SimPerson* owner =
        PersonAndPetGenerator::GenerateMainOwnerInPlaceWithKindnessAndMoney(*Home, *Place, kindness, money);
    // Must come before the house, the cars and the name, all of which look for the owner among the
    // members.
    HumanArray.push_back(owner);

    const Family family(*owner);
    Menagerie animals;
    HouseholdProfile = PickProfile(family, superPetType, appealScore);
    switch (HouseholdProfile) {
        case HOUSEHOLD_PROFILE::TRADITIONAL:
            AddTraditionalAnimals(animals, family, superPetType);
            break;
        case HOUSEHOLD_PROFILE::DOG_LOVER:
            animals.Dogs = CountForLovers();
            break;
        case HOUSEHOLD_PROFILE::CAT_LOVER:
            animals.Cats = CountForLovers();
            break;
        case HOUSEHOLD_PROFILE::CAT_LADY:
            animals.Cats = 3 + GetRandomNumber(0, 6);
            break;
        case HOUSEHOLD_PROFILE::CRAZY:
            AddCrazyAnimals(animals);
            break;
        case HOUSEHOLD_PROFILE::NONE:
            break;
    }
    // A family without a profile always comes through here. The others do so one time in five, and
    // only with two animals or fewer, so large menageries don't grow further.
    if (HouseholdProfile == HOUSEHOLD_PROFILE::NONE || (GetRandomNumber(0, 5) == 0 && animals.Count() <= 2)) {
        AddAFewMoreAnimals(animals, family, appealScore);
    }

    for (int i = 0; i < animals.Dogs; i++) HabitatSteps::AddNewSuperPet(*this, SUPER_PET_TYPE::DOG, true);
    for (int i = 0; i < animals.Cats; i++) HabitatSteps::AddNewSuperPet(*this, SUPER_PET_TYPE::CAT, true);
    // Every kind that the functions above can plan has to be in this list. One left out would be
    // counted in NumStartingPets but never made.
    for (const PET_ANIMAL kind : {PET_ANIMAL::BIRD, PET_ANIMAL::FISH, PET_ANIMAL::RODENT, PET_ANIMAL::RABBIT,
                                  PET_ANIMAL::SNAKE, PET_ANIMAL::TURTLE, PET_ANIMAL::BIG_CAT}) {
        for (int i = 0; i < animals.Count(kind); i++) {
            SimPet* pet = PersonAndPetGenerator::GenerateHouseholdPetOfTypeInPlace(kind, *this);
            if (pet) PetArray.push_back(pet);
        }
    }
    // Counts the plan, not PetArray, so a pet that the generator didn't deliver is included.
    NumStartingPets = animals.Count();
    House = GetPossibleHouse();
    SetupInitialCarArray();
    RefreshHabitatName();
}

SimHouse* SimHabitatHousehold::GetPossibleHouse() {
    struct Band {
        float MoneyAbove;
        float Price;
    };
    // Sorted from rich to poor, because the first row whose border lies below the money is taken.
    // The border itself belongs to the row beneath: 80 gives 750'000, anything just above it
    // 900'000. The last row starts at -1 so that a money of 0, also the answer without an owner,
    // still finds a price.
    static constexpr Band bands[] = {{95, 3'000'000}, {90, 1'500'000}, {80, 900'000}, {70, 750'000},
                                     {60, 500'000},   {50, 450'000},   {40, 375'000}, {30, 250'000},
                                     {20, 150'000},   {10, 100'000},   {-1, 50'000}};
    const float money = GetHouseholdMaxAttMoney();
    const auto* band =
        std::find_if(std::begin(bands), std::end(bands), [money](const Band& one) { return money > one.MoneyAbove; });
    // Place decides the country and so the local price, which is why a move has to change Place
    // before it asks for a house.
    const int price = Place->Country()->GetLocalRealEstateCostForAmountWithMinimumCostAndRoundTo(band->Price, 1000, 1);
    SimHouse* house = Place->GenerateHouseOfApproximateValue(*Home, price);
    if (house) house->PopulateGhostsIfApplicable();
    return house;
}

bool SimHabitatHousehold::HasSeveralOwners() const {
    return std::ranges::count_if(GetAllAliveHumans(), [](const SimPerson* one) { return one->Age >= ADULT_AGE; }) > 1;
}

float SimHabitatHousehold::GetHouseholdMaxAttMoney() const {
    const SimPerson* owner = GetMainHuman();
    if (!owner) return 0;
    return owner->Spouse ? std::max(owner->Att_money, owner->Spouse->Att_money) : owner->Att_money;
}

// "Park Residence"; "Park-Lind Residence" for a couple that kept its names.
void SimHabitatHousehold::RefreshHabitatName() {
    std::vector<std::string> names;
    for (const SimPerson* person : HumanArray) {
        names.push_back(person->Name.LastName);
        if (person->Spouse && person->Spouse->Name.LastName != person->Name.LastName) {
            names.push_back(person->Spouse->Name.LastName);
        }
    }
    // Of a double name only the first counts; "Al-Harbi" is one name.
    const auto firstPart = [](const std::string& name) {
        // The search for the hyphen starts behind "Al-", so "Al-Harbi" stays whole while
        // "Park-Lind" becomes "Park". Without a hyphen, find gives npos and substr returns the
        // full name.
        return name.substr(0, name.find('-', name.starts_with("Al-") ? 3 : 0));
    };
    // With no names or more than two, the old name stays. A single name is used in full, even a
    // double one.
    if (names.size() == 1)
        Name = names[0] + " Residence";
    else if (names.size() == 2)
        Name = firstPart(names[0]) + "-" + firstPart(names[1]) + " Residence";
}

std::string SimHabitatHousehold::DescriptiveString() const {
    return "at the " + Name;
}

std::string SimHabitatHousehold::EmojiString() const {
    return EmojiHub::EmojiForHouse(House);
}

void SimHabitatHousehold::Fields(FieldVisitor& visit) {
    SimHabitat::Fields(visit);
    visit("House", House);
    // The key in quotes differs from the member's name. Saved games are read by the key, so it has
    // to stay even if the member is renamed.
    visit("_CarArray", CarArray);
    visit("HouseholdProfile", HouseholdProfile);
    visit("NumStartingPets", NumStartingPets);
    visit("HeroAgeAtLastEscapeAttempt", HeroAgeAtLastEscapeAttempt);
}

}  // namespace Tavrine
