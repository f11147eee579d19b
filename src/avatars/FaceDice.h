#pragma once

#include <cstdint>
#include <string_view>
#include <vector>

namespace Tavrine {

// A candidate of a weighted pick.
struct FaceChance {
    int Item = 0;
    int Percent = 0;
};

// The dice that looks are drawn with. They are seeded from the face itself: a face ages the same way whenever it is
// asked to, and showing one never touches the dice of the game's rules.
class FaceDice {
public:
    explicit FaceDice(uint64_t seed) : state(seed) {}

    int Below(int limit);  // 0 to limit - 1, each as likely as the others; 0 for a limit below 2
    bool Roll(int percent);

    template <class T>
    const T& Pick(const std::vector<T>& list) {
        return list[Below(static_cast<int>(list.size()))];
    }

    // Asks the candidates one after another, the likeliest first, each with its own chance; the last one takes what is
    // left. So chances needn't add up to 100. -1 when no candidate has any.
    int PickByChance(const std::vector<FaceChance>& candidates);

private:
    uint64_t state;
};

// Mixes a text or a number into a seed.
uint64_t FaceSeed(uint64_t seed, std::string_view text);
uint64_t FaceSeed(uint64_t seed, uint64_t number);

}  // namespace Tavrine
