/*
 * Moves a street of obstacles toward a hero who stays at one X and can only jump. Each step first
 * sets the pace and scrolls, then lets both jumpers fall, and only then looks for the flag and for
 * a collision, so these see the positions of the same step. Obstacles are made one by one as old
 * ones leave on the left, until the rolled number is reached and the flag is set down.
 */
#include "minigames/StreetChase.h"

#include <algorithm>
#include <cmath>

namespace Tavrine {

namespace {

constexpr int FewestObstacles = 7, MostObstacles = 19, ObstaclesAhead = 5;
constexpr int LeastGap = 600, MostGap = 1199;
constexpr float FlagBeyondTheLast = 250, HeroWidth = 100, Gravity = 8338;
constexpr int FootstepSteps = 15, FootstepStepsAfterAJump = 27;
constexpr int EarlyTapSteps = 6;  // a tap so shortly before the landing is meant for the next jump

// Every two seconds, until the gaps are twice as wide.
constexpr int SpeedUpSteps = 121;
constexpr float Faster = 1.01f, ChaserSooner = 0.99f, JumpLower = 0.0025f * 2100, WidestSpread = 2;

// True in the step in which it comes down.
bool Lands(Jumper& jumper) {
    // One that stands on the ground must not fall, or it would land again in every step.
    if (jumper.Height == 0 && jumper.Speed == 0) return false;
    jumper.Fall(Gravity);
    if (jumper.Height > 0) return false;
    jumper = {};
    return true;
}

}  // namespace

StreetChase::StreetChase(Data& data, Dice dice)
    : MiniGameRules(std::move(dice)),
      RequiredScore(FewestObstacles + Roll(MostObstacles - FewestObstacles + 1)),
      data(data),
      stepsToFootstep(FootstepSteps) {
    for (int i = 0; i < ObstaclesAhead; i++) AddRandomObstacle();
}

void StreetChase::AddRandomObstacle() {
    if (obstaclesCreated == RequiredScore) {
        // Later calls must leave the flag alone, since it scrolls with the street. At the first
        // one four obstacles are still there, so back() has something to return.
        if (!FlagX) FlagX = Obstacles.back().X + FlagBeyondTheLast;
        return;
    }
    obstaclesCreated++;
    const auto kind = static_cast<KIND>(Roll(2));
    float left = Width;
    if (!Obstacles.empty()) {
        const Obstacle& last = Obstacles.back();
        // The gap runs from edge to edge, while X is the middle: after a hydrant at 2060 with a
        // gap of 600, the next one starts at 2060 + 60 + 600 = 2720.
        left = last.X + SHAPES[last.Kind].Width / 2 + spread * (LeastGap + Roll(MostGap - LeastGap + 1));
    }
    Obstacles.push_back({kind, left + SHAPES[kind].Width / 2});
}

// The first tap only starts the chase, and nobody jumps in the air.
void StreetChase::OnTap() {
    if (!std::exchange(HasStarted, true)) return;
    if (Hero.Height == 0 && Hero.Speed == 0) return Jump();
    // This is never cleared: at the landing its age alone decides whether it still counts.
    tappedInTheAirAt = Steps();
}

void StreetChase::Jump() {
    Play(SOUND::MINI_GAME_WATER_BUBBLE);
    stepsToFootstep = FootstepStepsAfterAJump;
    Hero.Speed = jumpSpeed;
    After(chaserDelay, [this] {
        // A jump that falls due after the end would lift a chaser that End has put back on the
        // ground.
        if (!IsOver()) Chaser.Speed += jumpSpeed;
    });
}

void StreetChase::OnStep() {
    if (!HasStarted || IsOver()) return;
    PlayFootsteps();
    SpeedUp();
    Scroll();
    if (Lands(Hero)) {
        LandedAt = Time();
        if (tappedInTheAirAt && Steps() - *tappedInTheAirAt <= EarlyTapSteps) Jump();
    }
    Lands(Chaser);
    // The whole flag has to be behind the hero: 150 to its right edge against 450 - 50, so its
    // middle must be below 250.
    if (FlagX && *FlagX + FlagWidth / 2 < HeroX - HeroWidth / 2) return End(true);
    if (Stumbles()) End(false);
}

void StreetChase::PlayFootsteps() {
    if (--stepsToFootstep > 0) return;
    stepsToFootstep = FootstepSteps;
    Play(isLeftFoot ? SOUND::MINI_GAME_PET_FOOTSTEP_A : SOUND::MINI_GAME_PET_FOOTSTEP_B);
    isLeftFoot = !isLeftFoot;
}

void StreetChase::SpeedUp() {
    // The spread grows by a hundredth each time and reaches 2 after 70 rounds, which stops the
    // other changes as well.
    if (++stepsAtThisPace < SpeedUpSteps || spread >= WidestSpread) return;
    stepsAtThisPace = 0;
    Pace *= Faster;
    spread *= Faster;
    jumpSpeed -= JumpLower;
    chaserDelay *= ChaserSooner;
}

void StreetChase::Scroll() {
    Distance += Pace;
    for (Obstacle& obstacle : Obstacles) obstacle.X -= Pace;
    if (FlagX) *FlagX -= Pace;
    // Looking at the front one is enough, because the gaps are far wider than one step of the
    // street.
    if (Obstacles.empty() || Obstacles.front().X + SHAPES[Obstacles.front().Kind].Width / 2 >= 0) return;
    Obstacles.pop_front();
    AddRandomObstacle();
}

bool StreetChase::Stumbles() const {
    return std::ranges::any_of(Obstacles, [this](const Obstacle& obstacle) {
        const Shape& shape = SHAPES[obstacle.Kind];
        // A hydrant touches when its middle is less than (56 + 100) / 2 = 78 from the hero's and
        // the hero is lower than 126.
        return std::abs(obstacle.X - HeroX) < (shape.BoxWidth + HeroWidth) / 2 && Hero.Height < shape.BoxHeight;
    });
}

void StreetChase::End(bool hasEscaped) {
    GameOver(hasEscaped);
    data.Outcome = OutcomeOf(hasEscaped);
    if (hasEscaped) return ExitAfter(0);
    Hero = Chaser = {};
    Play(SOUND::STREET_CHASE_HIT_OBSTACLE);
    ExitAfter(1);
}

}  // namespace Tavrine
