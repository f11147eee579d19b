/*
 * Moves pairs of pipes towards a hero who stays at HeroX and only rises and falls. While he swims,
 * each step shifts the pipes, lets him fall, scores a pair left behind and then tests for a touch.
 * Score is also the index of the next pair to pass, and once it equals the number of pairs the win
 * is scheduled.
 */
#include "minigames/Sewer.h"

#include <algorithm>
#include <cmath>

namespace Tavrine {

namespace {

constexpr float StrokeSpeed = 620, Gravity = 1600;
constexpr float Floor = 50, Ceiling = Sewer::Height - 80;  // the hero's middle rises no higher
constexpr float PipeBox = 124, BetweenPairs = 400;
constexpr int FirstReach = 40, LeastReach = 10, MostReach = 59;  // of the lower pipe, in percent of its length
constexpr float PassedAt = 0.45f * Sewer::PipeWidth;             // beyond a pair's middle
constexpr SOUND CLEARED[] = {SOUND::SEWER_PIPE_CLEARED_A, SOUND::SEWER_PIPE_CLEARED_B, SOUND::SEWER_PIPE_CLEARED_C,
                             SOUND::SEWER_PIPE_CLEARED_D};

}  // namespace

Sewer::Sewer(Data& data, Dice dice) : MiniGameRules(std::move(dice)), data(data) {
    for (int pair = 0; pair < data.Difficulty; pair++) {
        // Later pairs get 10 plus a roll of 0 to 49, so 10 to 59 percent.
        const int reach = pair == 0 ? FirstReach : LeastReach + Roll(MostReach - LeastReach + 1);
        Pairs.push_back({Width + PipeWidth / 2 + pair * (PipeWidth + BetweenPairs), reach * PipeLength / 100});
    }
    if (Pairs.empty()) WinSoon();
}

void Sewer::OnTap() {
    Play(SOUND::MINI_GAME_WATER_BUBBLE);
    Hero.Speed = StrokeSpeed;
    Strokes++;
    LastStrokeAt = Time();
}

void Sewer::OnStep() {
    if (!IsSwimming()) return;
    StepsSwum++;
    for (Pair& pair : Pairs) pair.X -= PipeStep;
    Hero.Fall(Gravity);
    if (Hero.Height > Ceiling) Hero = {Ceiling, 0};

    if (Score < std::ssize(Pairs) && HeroX > Pairs[Score].X + PassedAt) Pass();
    if (!Touches()) return;
    IsHit = true;
    Play(SOUND::DAMAGE);
    End(0.5f);
}

bool Sewer::Touches() const {
    const float low = Hero.Height - HeroSize / 2, high = low + HeroSize;
    return low < Floor || std::ranges::any_of(Pairs, [&](const Pair& pair) {
               return std::abs(pair.X - HeroX) < (PipeBox + HeroSize) / 2 &&
                      (low < pair.GapBottom || high > pair.GapBottom + Gap);
           });
}

void Sewer::Pass() {
    // The sound is picked before Score goes up, so the first and the fifth pair both get
    // CLEARED[0].
    After(0.05f, [this, sound = CLEARED[Score % std::size(CLEARED)]] { Play(sound); });
    if (++Score == std::ssize(Pairs)) WinSoon();
}

void Sewer::WinSoon() {
    After(0.25f, [this] { End(1); });
}

void Sewer::End(float secondsUntilExit) {
    // The first ending counts. A hit in the 0.25 s after the last pair is still a win, as Score is
    // full by then, and the delayed call from WinSoon changes nothing.
    if (!GameOver(Score >= data.Difficulty)) return;
    data.Outcome = OutcomeOf(IsWon());
    ExitAfter(secondsUntilExit);
}

}  // namespace Tavrine
