// The streets of a city, and new houses on them.
#include "content/Things.h"
#include "core/Random.h"
#include "core/saving/Pool.h"
#include "engine/Log.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimHouse.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

// Fills the list only while it is empty, so streets that addresses already use are kept. A full
// draw makes 40 + 30 + 30 = 100 streets.
void SimPlace::CreateStreetAddressesIfApplicable() {
    if (!StreetNameArray.empty()) return;
    constexpr struct {
        STREET_TYPE Type;
        int Count;
    } STREETS[] = {{STREET_TYPE::RESIDENTIAL, 40}, {STREET_TYPE::RURAL, 30}, {STREET_TYPE::CITY, 30}};

    // Shared by all the rounds, so that a row offered for two types becomes a street only once.
    std::vector<const DataStreetName*> taken;
    for (const auto& [type, count] : STREETS) {
        // Every name is given once. Common ones go first.
        std::vector<const DataStreetName*> free = DataHub::GetRandomStreetNameForType.All(type);
        std::erase_if(free, [&](const DataStreetName* row) { return std::ranges::count(taken, row) > 0; });
        if (static_cast<int>(free.size()) < count) Log::Warning("the tables have too few street names");
        // Ends early when the names run out, so a type may get fewer streets than its count.
        for (int street = 0; street < count && !free.empty(); street++) {
            const auto drawn = GameReference::PickWeighted(free, &DataStreetName::CommonnessScore);
            StreetNameArray.emplace_back().Create(**drawn, type);
            // Has to come before the erase, which makes the iterator unusable.
            taken.push_back(*drawn);
            free.erase(drawn);
        }
    }
}

std::string SimPlace::GetStreetAddressForHouse(const SimHouse& house) {
    // Bounds for a street's AffluenceScore, indexed by the house type's PriceScore: score 4 looks
    // for streets from 3 to 5. Row 0 serves scores outside 1 to 5.
    constexpr struct { int Lowest, Highest; } AFFLUENCE[] = {{3, 3}, {1, 1}, {1, 3}, {3, 3}, {3, 5}, {5, 5}};
    CreateStreetAddressesIfApplicable();
    if (StreetNameArray.empty()) return "";
    const DataHouseType* type = house.Type();
    const int score = type && type->PriceScore >= 1 && type->PriceScore <= 5 ? type->PriceScore : 0;

    std::vector<const SimStreetName*> all, fitting;
    for (const SimStreetName& street : StreetNameArray) all.push_back(&street);
    const std::vector<SimHabitat*> strays = GetAllHabitatsForType(HABITAT::STREET);
    GameReference::LeaveOut(all, [&strays](const SimStreetName* street) {
        return std::ranges::count(strays, street->Name, &SimHabitat::Name) > 0;
    });
    std::ranges::copy_if(all, std::back_inserter(fitting), [&](const SimStreetName* street) {
        return type && street->Type == type->StreetType && street->AffluenceScore >= AFFLUENCE[score].Lowest &&
               street->AffluenceScore <= AFFLUENCE[score].Highest;
    });
    // Type and affluence are only wishes: when no street meets them, the draw is from the whole
    // list.
    const SimStreetName* street = GameReference::PickRandom(fitting.empty() ? all : fitting);
    return std::to_string(street->GetRandomStreetAddress()) + " " + street->Name;
}

// Takes the dearest of 50 drawn houses that costs less than the value, or else the cheapest of
// all. For 300000, offers at 250000, 290000 and 310000 give 290000. Null when a house type can't
// be drawn, even after earlier offers.
SimHouse* SimPlace::GenerateHouseOfApproximateValue(Pool& pool, float value) {
    constexpr int ON_OFFER = 50;
    Pool offers;
    SimHouse *best = nullptr, *cheapest = nullptr;
    float bestPrice = 0, lowestPrice = 0;
    for (int i = 0; i < ON_OFFER; i++) {
        const DataHouseType* type = DataHub::GetRandomHouseType();
        if (!type) return nullptr;
        SimHouse* house = offers.Make<SimHouse>();
        house->Create(*type, *this);
        const float price = house->PropertyValue();
        if (price < value && (!best || price > bestPrice)) best = house, bestPrice = price;
        if (!cheapest || price < lowestPrice) cheapest = house, lowestPrice = price;
    }
    SimHouse* house = best ? best : cheapest;
    // The chosen house has to leave the local pool before that goes out of scope. Only this one
    // needs an address.
    pool.Take(house);
    house->StreetAddress = GetStreetAddressForHouse(*house);
    return house;
}

}  // namespace Tavrine
