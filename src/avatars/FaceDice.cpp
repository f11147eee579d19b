/*
 * Draws repeatable pseudo-random numbers: the state steps by a constant and is scrambled on the
 * way out, so the same seed and the same order of calls give the same results. Roll goes through
 * Below, the one place where the state moves, and the weighted pick goes through Roll.
 */
#include "avatars/FaceDice.h"

namespace Tavrine {

static uint64_t Mixed(uint64_t number) {
    number = (number ^ (number >> 30)) * 0xBF58476D1CE4E5B9u;
    number = (number ^ (number >> 27)) * 0x94D049BB133111EBu;
    return number ^ (number >> 31);
}

int FaceDice::Below(int limit) {
    // Returns before the state moves, so such a call doesn't shift later draws.
    if (limit < 2) return 0;
    state += 0x9E3779B97F4A7C15u;
    // The upper 32 bits serve as a fraction of 2^32: 0x80000000 with a limit of 100 gives 50.
    return static_cast<int>((Mixed(state) >> 32) * static_cast<uint64_t>(limit) >> 32);
}

bool FaceDice::Roll(int percent) {
    return percent > Below(100);
}

int FaceDice::PickByChance(const std::vector<FaceChance>& candidates) {
    std::vector<FaceChance> order;
    for (const FaceChance& candidate : candidates) {
        if (candidate.Percent < 1) continue;
        // Of equal chances the later one is asked first.
        const auto place = std::find_if(order.begin(), order.end(),
                                        [&](const FaceChance& other) { return other.Percent <= candidate.Percent; });
        order.insert(place, candidate);
    }
    if (order.empty()) return -1;
    size_t chosen = 0;
    while (chosen + 1 < order.size() && !Roll(order[chosen].Percent)) chosen++;
    // Those who share the highest chance may still take it from the winner.
    if (chosen + 1 < order.size() && order[chosen].Percent == order[0].Percent) {
        const size_t winner = chosen;
        for (size_t other = 0; other < order.size() && order[other].Percent == order[0].Percent; other++) {
            if (other != winner && Roll(50)) chosen = other;
        }
    }
    return order[chosen].Item;
}

uint64_t FaceSeed(uint64_t seed, std::string_view text) {
    for (const char letter : text) seed = (seed ^ static_cast<uint8_t>(letter)) * 0x100000001B3u;
    return Mixed(seed);
}

uint64_t FaceSeed(uint64_t seed, uint64_t number) {
    // Without the 1, seed 0 with number 0 would mix to 0.
    return Mixed(seed * 0x9E3779B97F4A7C15u + number + 1);
}

}  // namespace Tavrine
