#pragma once

#include <optional>

#include "minigames/MiniGameRules.h"

namespace Tavrine {

// Scavenging: one of three cans shows its fish, the cans change places, and the hero picks one. The cans look alike, so
// only their places have numbers: 0 to 2 from the left.
class ShellGame final : public MiniGameRules {
public:
    using Data = MiniGameDataUniversal;
    static constexpr int Cans = 3;
    enum class PHASE { SHOW, SHUFFLE, CHOICE, OVER };

    struct Swap {
        int Left, Right;
        float Start, Seconds;
    };

    ShellGame(Data& data, Dice dice);

    void Choose(int place);

    PHASE Phase() const { return phase; }
    int FishPlace() const { return fish; }
    const std::optional<Swap>& LastSwap() const { return swap; }
    std::optional<int> OpenPlace() const { return open; }
    float Risen() const;  // how far what is in the open can has come out of it, from 0 to 1

private:
    void OpenCan(int place);
    void ShuffleCans();

    Data& data;
    PHASE phase = PHASE::SHOW;
    int fish;
    std::optional<int> open;
    std::optional<Swap> swap;
    float openedAt = 0;
};

}  // namespace Tavrine
