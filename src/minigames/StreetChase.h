#pragma once

#include <deque>
#include <optional>

#include "minigames/Jumper.h"

namespace Tavrine {

class SimPerson;
class SimPet;
class SimSuperPet;

struct MiniGameDataStreetChase : MiniGameRecord {
    // Who chases the hero: the first of these that there is.
    SimPerson* ChasePerson = nullptr;
    SimSuperPet* ChaseSuperPet = nullptr;
    SimPet* ChasePet = nullptr;
    MINI_GAME_OUTCOME Outcome = MINI_GAME_OUTCOME::FAIL;
};

// The chase down a street that gets faster and faster. A tap is a jump, which the chaser copies a moment later. Who
// touches a hydrant or a bin is caught; behind the last one stands the flag. Heights count from the ground.
class StreetChase : public MiniGameRules {
public:
    using Data = MiniGameDataStreetChase;
    static constexpr float Width = 2000, HeroX = 450, ChaserX = 100, FlagWidth = 300;

    enum KIND { HYDRANT, TRASH };
    struct Shape {
        float Width, BoxWidth, BoxHeight;
    };
    static constexpr Shape SHAPES[] = {{120, 56, 126}, {150, 84, 112}};
    struct Obstacle {
        KIND Kind;
        float X;
    };

    StreetChase(Data& data, Dice dice);

    bool HasStarted = false;
    const int RequiredScore;  // obstacles before the flag
    std::deque<Obstacle> Obstacles;
    std::optional<float> FlagX;
    Jumper Hero, Chaser;
    float Pace = 21;  // how far the street moves in a step
    double Distance = 0;
    std::optional<float> LandedAt;  // the hero's last landing

private:
    void OnTap() override;
    void OnStep() override;
    bool IsRunning() const override { return HasStarted; }

    void AddRandomObstacle();
    void Jump();
    void SpeedUp();
    void PlayFootsteps();
    void Scroll();
    bool Stumbles() const;
    void End(bool hasEscaped);

    Data& data;
    int obstaclesCreated = 0;
    float spread = 1, jumpSpeed = 2100, chaserDelay = 0.23f;
    int stepsAtThisPace = 0, stepsToFootstep;
    std::optional<int> tappedInTheAirAt;  // in which step
    bool isLeftFoot = true;
};

}  // namespace Tavrine
