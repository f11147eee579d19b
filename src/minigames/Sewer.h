#pragma once

#include "minigames/Jumper.h"

namespace Tavrine {

// The swim through the sewer. Every tap is a stroke upward; the hero has to pass between so many pairs of pipes without
// touching one of them or the floor. Heights count from the field's lower edge.
class Sewer : public MiniGameRules {
public:
    using Data = MiniGameDataUniversal;
    static constexpr float Width = 958, Height = 1000;
    static constexpr float HeroX = 0.4f * Width, HeroSize = 110;
    static constexpr float PipeWidth = 140, PipeLength = 820, Gap = 385;
    static constexpr float PipeStep = 6;

    struct Pair {
        float X;
        float GapBottom;
    };

    Sewer(Data& data, Dice dice);

    std::vector<Pair> Pairs;  // the last one carries the flag
    Jumper Hero = {.Height = Height / 2};
    int Score = 0;  // pairs passed
    int StepsSwum = 0;
    int Strokes = 0;  // the first one starts the swim
    float LastStrokeAt = 0;
    bool IsSwimming() const { return Strokes > 0 && !IsOver(); }
    bool IsHit = false;  // after the last pair that is a win all the same

private:
    void OnTap() override;
    void OnStep() override;
    bool IsRunning() const override { return true; }  // the water is never still

    bool Touches() const;
    void Pass();
    void WinSoon();
    void End(float secondsUntilExit);

    Data& data;
};

}  // namespace Tavrine
