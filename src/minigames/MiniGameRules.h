#pragma once

#include <algorithm>
#include <functional>
#include <limits>
#include <utility>
#include <vector>

#include "core/Sounds.h"
#include "minigames/Direction.h"
#include "minigames/MiniGame.h"

namespace Tavrine {

// What the rules of all mini-games share. They need no window: they take taps and directions, go on in fixed steps, and
// say which sounds are due. The same input in the same steps gives the same game, however many frames there are.
//
// A game names its record `Data`, is made from that record and the dice, and writes the outcome when it is over.
class MiniGameRules {
public:
    using Dice = std::function<int(int sides)>;  // from 0 to sides - 1; never the life's
    static constexpr float StepSeconds = 1 / 60.0f;

    explicit MiniGameRules(Dice dice) : dice(std::move(dice)) {}
    virtual ~MiniGameRules() = default;
    MiniGameRules(const MiniGameRules&) = delete;
    MiniGameRules& operator=(const MiniGameRules&) = delete;

    // ---- The player. Nothing counts once the game is over.
    void Tap();
    void Steer(DIRECTION direction);

    // ---- Time
    void Advance(float frameSeconds);  // the steps that fall into a frame; most of a stall is dropped
    void Step();
    int Steps() const { return steps; }
    float Time() const { return (steps + ahead) * StepSeconds; }

    // While one of these lives, the game is seen between two steps, as far on as the display is: Time() is, and Ahead()
    // says how much of a step that makes. What moves by itself is shown so much further on its way. What jumps has done so
    // in a step, and is never seen in between. The rules themselves only know whole steps.
    class SeenBetweenSteps {
    public:
        explicit SeenBetweenSteps(MiniGameRules& game) : game(game) { game.ahead = std::max(0.0, game.owed); }
        ~SeenBetweenSteps() { game.ahead = 0; }
        SeenBetweenSteps(const SeenBetweenSteps&) = delete;
        SeenBetweenSteps& operator=(const SeenBetweenSteps&) = delete;

    private:
        MiniGameRules& game;
    };
    float Ahead() const { return isOver ? 0 : ahead; }  // 0 to 1; nothing moves on once the game is over

    // False while the game waits for its player with nothing under way. Its time stands still then.
    bool IsMoving() const { return !HasEnded() && (isOver || IsRunning() || !calls.empty()); }

    // ---- The end: first it is decided, then there is something to watch, then the card closes.
    bool IsOver() const { return isOver; }
    bool IsWon() const { return isWon; }
    float TimeSinceOver() const { return isOver ? (steps + ahead - overAt) * StepSeconds : 0; }
    bool IsAboutToEnd() const { return steps + 1 >= lastStep; }
    bool HasEnded() const { return steps >= lastStep; }

    // ---- For the screen, each of them once
    std::vector<SOUND> TakeSounds() { return std::exchange(sounds, {}); }
    bool TakeWound() { return std::exchange(isWounded, false); }

protected:
    virtual void OnTap() {}
    virtual void OnSteer(DIRECTION direction) {  // where nobody is steered, up is a jump
        if (direction == DIRECTION::UP) OnTap();
    }
    virtual void OnStep() {}                          // also while the end is watched
    virtual bool IsRunning() const { return false; }  // something moves by itself, and needs OnStep

    int Roll(int sides) { return dice(sides); }
    void Shuffle(auto& things) {
        for (int left = static_cast<int>(things.size()); left > 1; left--)
            std::swap(things[left - 1], things[Roll(left)]);
    }
    void Wound() { isWounded = true; }  // the card flashes red
    void Play(SOUND sound) { sounds.push_back(sound); }
    void After(float seconds, std::function<void()> call);  // in the next step at the earliest; dropped at the end

    bool GameOver(bool won);        // false, and nothing changes, when it was over already
    void ExitAfter(float seconds);  // the card closes then
    void ExitWounded();             // the card flashes red, and closes after a second

private:
    struct Call {
        int Due;
        std::function<void()> Run;
    };

    Dice dice;
    int steps = 0, overAt = 0, lastStep = std::numeric_limits<int>::max();
    double owed = 0;  // of a step
    float ahead = 0;  // the same, while the game is shown
    std::vector<Call> calls;
    std::vector<SOUND> sounds;
    bool isOver = false, isWon = false, isWounded = false;
};

}  // namespace Tavrine
