/*
 * Draws a house, prices it, ages it and fills it with ghosts. Create must come first: it sets the
 * Place and TypeName that PropertyValue reads, and the hauntedness that decides whether
 * PopulateGhostsIfApplicable does anything. The price is computed on each call from rooms,
 * condition, hauntedness and the hero's age, so it is not a stored field and can differ between
 * two calls. OriginateMortgage and Description both take that price as it is at the moment.
 */
#include "world/people/SimHouse.h"

#include <cmath>

#include "content/Things.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "core/saving/Pool.h"
#include "core/text/English.h"
#include "core/text/Time.h"
#include "data/DataCountry.h"
#include "world/life/Life.h"
#include "world/people/SimGhost.h"
#include "world/people/SimLoan.h"
#include "world/people/SimPlace.h"
#include "world/people/Surroundings.h"
#include "world/telling/Money.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

static const SavedClass<SimHouse> saved;

void SimHouse::Fields(FieldVisitor& visit) {
    visit("ColorfulName", ColorfulName);
    visit("Age", Age);
    visit("YearsOwned", YearsOwned);
    visit("Condition", Condition);
    visit("Place", Place);
    visit("_TypeName", TypeName);
    visit("ChosenTypeName", ChosenTypeName);
    visit("ChosenDescriptor", ChosenDescriptor);
    visit("Bedrooms", Bedrooms);
    visit("Bathrooms", Bathrooms);
    visit("ValueAdj", ValueAdj);
    visit("StreetAddress", StreetAddress);
    visit("Mortgage", Mortgage);
    visit("PartiesThrown", PartiesThrown);
    visit("AgeAtLastHouseParty", AgeAtLastHouseParty);
    visit("AgeAtLastSellAttempt", AgeAtLastSellAttempt);
    visit("RepossessionWarningInEffect", RepossessionWarningInEffect);
    visit("GenerationalAppreciationYears", GenerationalAppreciationYears);
    visit("_GhostArray", GhostArray);
    visit("PurchasePrice", PurchasePrice);
    visit("SpouseApprovedToBuy", SpouseApprovedToBuy);
    visit("SpouseRejectedToBuy", SpouseRejectedToBuy);
    visit("SpouseApprovedToSell", SpouseApprovedToSell);
    visit("SpouseRejectedToSell", SpouseRejectedToSell);
    visit("BirthAgeUp", BirthAgeUp);
    visit("Att_hauntedness", Att_hauntedness);
}

namespace {

// The chance in 100 that an old house of this kind is haunted.
int HauntingChance(int hauntedScore) {
    // Scores 1 to 5 pick from these lists, so 3 means 8, or 50 in the Halloween season. A score
    // above 5 is itself the chance, and that test has to stay ahead of the indexing. Create asks
    // only for scores above 0.
    constexpr int USUAL[] = {0, 3, 5, 8, 12, 20}, AT_HALLOWEEN[] = {0, 20, 40, 50, 60, 80};
    if (hauntedScore > 5) return hauntedScore;
    return HolidayInterface::IsHalloweenSeason() ? AT_HALLOWEEN[hauntedScore] : USUAL[hauntedScore];
}

}  // namespace

void SimHouse::Create(const DataHouseType& type, SimPlace& place) {
    Place = &place;
    TypeName = type.Name;
    Age = type.MinAge + GetRandomNumber(0, type.MaxAge - type.MinAge);
    if (Age < 3)
        Condition = 100;
    else if (Age < 10)
        Condition = 90.0f + GetRandomNumber(0, 10);
    else if (Age < 20)
        Condition = 75.0f + GetRandomNumber(0, 25);
    else
        Condition = 5.0f + GetRandomNumber(0, 95);

    // Works on a copy, so that adding the main name and dropping empty ones leaves the shared row
    // unchanged.
    std::vector<std::string> names = type.AlternateNameArray;
    names.insert(names.begin(), type.Name);
    std::erase(names, "");
    ChosenTypeName = GameReference::PickRandom(names);
    const int descriptors = static_cast<int>(type.DescriptorArray.size());
    // One draw more than there are descriptors means none: with three of them, one house in four
    // stays plain. An empty list never reaches PickRandom.
    if (GetRandomNumber(0, descriptors + 1) < descriptors)
        ChosenDescriptor = GameReference::PickRandom(type.DescriptorArray);

    // The upper bound is not drawn, hence the + 1 that lets the largest number of rooms occur.
    Bedrooms = type.MinBedrooms + GetRandomNumber(0, type.MaxBedrooms - type.MinBedrooms + 1);
    Bathrooms = type.MinBathrooms + GetRandomNumber(0, type.MaxBathrooms - type.MinBathrooms + 1);
    // Needs both draws done: a house with 1 bedroom keeps at most 3 bathrooms.
    Bathrooms = std::min(Bathrooms, Bedrooms + 2);
    ValueAdj = 1.15f - GetRandomNumber(0, 30) / 100.0f;

    // A house under 15 years is never haunted here. The 1 added to the draw keeps a haunted house
    // at or above the limit that IsHaunted tests.
    if (type.HauntedScore > 0 && Age >= 15 && HauntingChance(type.HauntedScore) >= GetRandomNumber(0, 100))
        Att_hauntedness = 1.0f + GetRandomNumber(0, 100);
    BirthAgeUp = GetRandomNumber(0, 4);
}

const DataHouseType* SimHouse::Type() const {
    return DataHub::GetHouseTypeForName(TypeName);
}

// The rate is for the whole span, not for a slice of it: 120 years use 0.02 in all 120.
float SimHouse::AppreciationRateAfterYears(int years) {
    if (years <= 100) return 0.03f;
    if (years <= 150) return 0.02f;
    if (years <= 200) return 0.015f;
    if (years <= 250) return 0.01f;
    return years <= 300 ? 0.005f : 0.002f;
}

float SimHouse::PropertyValue() const {
    constexpr float PER_ROOM[] = {15000, 15000, 25000, 50000, 80000, 150000};
    const DataHouseType* type = Type();
    // An unknown type, a negative score or one above 5 falls back to the first price, which also
    // keeps the index inside the list.
    const int score = type && type->PriceScore <= 5 ? std::max(type->PriceScore, 0) : 0;
    // A bathroom counts as half a bedroom: 3 bedrooms and 2 bathrooms at score 2 are 4 rooms of
    // 25000, so 100000 before ValueAdj.
    float value = ValueAdj * PER_ROOM[score] * (Bedrooms + 0.5f * Bathrooms);

    // Counted in the hero's age-ups.
    int years = Surroundings::HeroAge() - 18;
    // Years from earlier generations replace the count from 18: with 40 such years, a log begun at
    // 20 and a hero of 30, the span is 50. The house's own Age plays no part.
    if (GenerationalAppreciationYears >= 1)
        years =
            GenerationalAppreciationYears + Surroundings::HeroAge() - GameManager::Inst().Life->LifeLog.AgeAtLogStart;
    if (type && type->AppreciatesInValue && years >= 1)
        value *= std::pow(1 + AppreciationRateAfterYears(years), static_cast<float>(years));

    // Condition moves at most a quarter of the price: at 60 the factor is 0.9, at 0 it is 0.75.
    value *= 0.75f + 0.25f * Condition / 100;
    // Tested from the highest down, so the first match is the strongest discount. The last branch
    // is left for hauntedness from 1 to 20.
    if (Att_hauntedness > 90)
        value *= 0.6f;
    else if (Att_hauntedness > 70)
        value *= 0.65f;
    else if (Att_hauntedness > 40)
        value *= 0.7f;
    else if (Att_hauntedness > 20)
        value *= 0.75f;
    else if (IsHaunted())
        value *= 0.8f;
    value = std::min(value, 1e9f);  // more can't be counted in every country's money
    return static_cast<float>(
        Place->Country()->GetLocalRealEstateCostForAmountWithMinimumCostAndRoundTo(value, 1000, 1));
}

float SimHouse::PropertyEstimatedValue() const {
    const int value = static_cast<int>(PropertyValue());
    // Integer division rounds down: 8765 becomes 8700 and 123456 becomes 123000. Anything that
    // ends below 1000 is raised to 1000.
    const int step = value < 10000 ? 100 : 1000;
    return static_cast<float>(std::max(value / step * step, 1000));
}

void SimHouse::OriginateMortgage() {
    // Passes the full value, because SimLoan::Create takes off the down payment itself. A call for
    // a house with a mortgage puts the new loan in its place.
    Mortgage = Home->Make<SimLoan>();
    Mortgage->Create(LOAN_TYPE::MORTGAGE, PropertyValue());
}

void SimHouse::IncrementAge() {
    Age++;
    YearsOwned++;
    float wear = 0;
    // Each age reached adds its own draw of 0 or 1 %, so a house of 55 loses up to 3 % of its
    // present condition and one of 9 loses nothing.
    for (const int from : {10, 20, 50}) {
        if (Age >= from) wear += GetRandomNumber(0, 2) / 100.0f;
    }
    Condition *= 1 - wear;
    for (SimGhost* ghost : GhostArray) ghost->AnnualAttributeAdjustment();
}

void SimHouse::PopulateGhostsIfApplicable() {
    // Ghosts already there stop a second call from adding more.
    if (!IsHaunted() || !GhostArray.empty()) return;
    int count = 1;
    if (Att_hauntedness >= 98)
        count += GetRandomNumber(0, 7);
    else if (Att_hauntedness >= 90)
        count += GetRandomNumber(0, 3);
    else if (Att_hauntedness >= 50)
        count += GetRandomNumber(0, 2);
    if (GetRandomNumber(0, 50) == 0) count += GetRandomNumber(0, 3);
    for (int i = 0; i < count; i++) {
        SimGhost* ghost = Home->Make<SimGhost>();
        ghost->Create(*this);
        // Added at once, so that the house given to the next Create already lists this ghost. One
        // left without a name is not added, so there may be fewer than count.
        if (!ghost->Name.empty()) GhostArray.push_back(ghost);
    }
}

std::string SimHouse::HouseDescriptionWithSpecsAndDescriptorAndAddressIsCapitalized(bool specs, bool descriptor,
                                                                                    bool address,
                                                                                    bool capitalized) const {
    std::string text = ChosenTypeName;
    // Words are put in front from the noun outwards, which gives descriptor, "haunted", name. The
    // capital is set before the specs, which begin with a number, and before the address, which
    // stays as stored.
    if (IsHaunted()) text = "haunted " + text;
    if (descriptor && !ChosenDescriptor.empty()) text = ChosenDescriptor + " " + text;
    const DataHouseType* type = Type();
    if (type && type->RequiresHomeAfterName) text += " home";
    if (capitalized) text = GameReference::CapitalizeString(text);
    if (specs) text = std::to_string(Bedrooms) + "br/" + std::to_string(Bathrooms) + "ba " + text;
    if (address && !StreetAddress.empty()) text += " at " + StreetAddress;
    return text;
}

std::string SimHouse::Description() const {
    return HouseDescriptionWithSpecsAndDescriptorAndAddressIsCapitalized(true, true, true, true) + " (" +
           GameReference::CurrencyStringForAmount(PropertyValue()) + ")";
}

}  // namespace Tavrine
