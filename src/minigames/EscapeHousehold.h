#pragma once

#include <array>
#include <optional>

#include "minigames/MiniGameRules.h"

namespace Tavrine {

// The lock of the front door: three rows of sliced things slide past its middle, and each tap stops the next row, from
// the top down, on the slice that arrives next. Three slices of the padlock open the door. Places count from the middle.
class EscapeHousehold : public MiniGameRules {
public:
    using Data = MiniGameDataUniversal;
    static constexpr float Width = 1061;
    static constexpr int Things = 6;

    enum KIND { THING_A, THING_B, PADLOCK };
    struct Slice {
        KIND Kind;
        float X;
    };
    struct Row {
        std::array<Slice, 4> Slices;
        float Forward;  // 1: it runs to the right
        float Step;
        const Slice* Target = nullptr;  // from the tap on
        std::optional<float> StoppedAt;
    };

    EscapeHousehold(Data& data, Dice dice);

    const int ThingA, ThingB;
    bool HasStarted = false;
    std::array<Row, 3> Rows;  // from the top down
    int Turn = 0;             // the row to be stopped; 3 when all are

    // In the row whose turn it is: what a tap would take now, or has taken.
    const Slice& Aim() const;

private:
    void OnTap() override;
    void OnStep() override;
    bool IsRunning() const override { return HasStarted; }

    void Swing(Row& row);
    void Lock(Row& row);

    Data& data;
    const float speed;
    int swings = 0;  // of the row that is being stopped
    bool isJustPressed = false;
};

}  // namespace Tavrine
