#pragma once

#include <array>
#include <optional>

#include "minigames/Glide.h"
#include "minigames/Maze.h"
#include "minigames/MiniGameRules.h"

namespace Tavrine {

enum class ESCAPE_VET_RESULT { ESCAPE, CAPTURE };

// Who runs where in the vet's practice. The hero keeps running, and turns at the first chance to where it was last told.
// The vets are a little slower and never turn round by themselves; by turns they scatter and give chase.
//
// It is a plain value: a copy shows what would happen.
class VetChase {
public:
    using Dice = MiniGameRules::Dice;
    static constexpr size_t FewVets = 3;  // they get the small practices, and scatter for less long

    struct Runner {
        Glide Step;
        std::optional<DIRECTION> Direction;  // of that step
        bool FacesRight = false;

        void SetOff(Cell from, DIRECTION way, float start, float seconds);
    };

    VetChase(const Maze& maze, size_t vets, std::array<int, 4> scatterTargets);

    void Steer(DIRECTION direction, const Dice& dice);  // the first time it sets the vets off too
    void Step(const Dice& dice);

    float Time() const { return steps * MiniGameRules::StepSeconds; }  // it stands still before and after the chase
    const Runner& Hero() const { return hero; }
    const std::vector<Runner>& Catchers() const { return catchers; }  // in the order of the vets
    std::optional<DIRECTION> Wish() const { return primary; }
    std::optional<ESCAPE_VET_RESULT> Result() const { return result; }

private:
    void MovePlayer(Cell from, float start);
    void MoveCatcher(size_t number, const Dice& dice);
    Engine::Vec2 TargetOf(size_t number, const Dice& dice) const;
    bool Touches(const Runner& catcher) const;
    float PhaseSeconds() const;

    const Maze* maze;
    Runner hero;
    std::vector<Runner> catchers;
    std::optional<DIRECTION> primary, secondary;  // the last wish, and the one that holds while that is blocked
    std::optional<ESCAPE_VET_RESULT> result;
    std::array<int, 4> scatterTargets;  // the corners of the first four vets; the fifth can't make up its mind
    bool chaseMode = false;
    bool forceAReverse = false;  // for whichever vet chooses next
    float phaseStart = 0;
    int steps = 0;
};

}  // namespace Tavrine
