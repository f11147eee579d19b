#pragma once

#include <cstdint>
#include <random>
#include <vector>

// Stands in for the cards that aren't written yet and that alone lead to some that are: in one life of three the hero
// now and then mates, misbehaves, charms somebody, moves or mourns. It does so through the rules' own operations and
// under their conditions, as those cards will. Whoever writes them takes the stand-in out.
class Fate {
public:
    explicit Fate(uint64_t seed) : dice(~seed), isEventful(Roll(3) == 0) {}

    // Between two age-ups, with no card on screen.
    void Meddle();

private:
    void Mate();
    void Misbehave();
    void Charm();
    void Move();
    void Mourn();
    void Frighten();

    int Roll(int sides) { return static_cast<int>(dice() % static_cast<uint64_t>(sides)); }
    template <class T>
    T Pick(const std::vector<T>& list) {
        return list.empty() ? T() : list[Roll(static_cast<int>(list.size()))];
    }

    std::mt19937_64 dice;
    const bool isEventful;
};
