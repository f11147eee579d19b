#pragma once

#include <optional>
#include <string>

#include "minigames/Glide.h"
#include "minigames/Maze.h"
#include "minigames/MiniGameRules.h"

namespace Tavrine {

class SimPerson;

enum class ESCAPE_OUTCOME { CANCEL = 0, SUCCESS = 1, FAIL = 2, SURRENDER = 3 };

struct MiniGameDataTheseus : MiniGameRecord {
    int Difficulty = 0;  // 1 to 5
    SimPerson* GuardPerson = nullptr;
    std::string GuardEmojiString;                           // the guard's picture when there is no person
    ESCAPE_OUTCOME EscapeOutcome = ESCAPE_OUTCOME::CANCEL;  // until the game is over
};

// The escape from a shelter or a pet store, in turns. The guard takes two steps for each of the hero's, but only ever
// towards it, and so can be lured behind a wall.
class GuardMaze final : public MiniGameRules {
public:
    using Data = MiniGameDataTheseus;
    static constexpr float NudgeSeconds = 0.15f;

    GuardMaze(Data& data, Dice dice);

    // Sideways if that brings him nearer, else up or down if that does, else he stays.
    static std::optional<DIRECTION> GuardsStep(const Maze& maze, Cell guard, Cell hero);

    void GiveUp();
    bool IsHerosTurn() const { return isHerosTurn && !IsOver(); }

    const Maze& Board() const { return maze; }
    const Glide& Hero() const { return hero; }
    const Glide& Guard() const { return guard; }
    std::optional<DIRECTION> HerosLastStep() const { return herosLastStep; }
    const std::vector<Maze::Side>& Footprints() const { return footprints; }  // the guard's steps in this turn

    struct Refusal {
        DIRECTION Direction = DIRECTION::LEFT;
        float At = -NudgeSeconds;
    };
    const Refusal& LastRefusal() const { return refusal; }  // a step against a wall, which costs no turn

private:
    void OnSteer(DIRECTION direction) override;
    bool IsRunning() const override { return Time() < refusal.At + NudgeSeconds; }
    void MoveHero(DIRECTION direction);
    void Move(Glide& piece, DIRECTION direction);
    void GuardAnswers();
    bool MoveGuardOneSpot();
    void UnlessCaught(float seconds, std::function<void()> goOn);
    void PlayFootstepSound();
    void End(ESCAPE_OUTCOME outcome);

    Data& data;
    Maze maze;
    Glide hero, guard;
    std::optional<DIRECTION> herosLastStep;
    std::vector<Maze::Side> footprints;
    Refusal refusal;
    bool isHerosTurn = true;
    int footsteps = 0;
};

}  // namespace Tavrine
