#pragma once

#include "minigames/VetChase.h"

namespace Tavrine {

class SimPerson;

struct MiniGameDataEscapeVet : MiniGameRecord {
    std::vector<SimPerson*> VetArray;  // three to five, the clinic's own first
    MINI_GAME_OUTCOME Outcome = MINI_GAME_OUTCOME::FAIL;
};

// The hero runs for the door of the vet's practice. A vet who sees it ahead calls out.
class EscapeVet final : public MiniGameRules {
public:
    using Data = MiniGameDataEscapeVet;

    EscapeVet(Data& data, Dice dice);

    const Maze& Board() const { return maze; }
    const VetChase& Chase() const { return chase; }
    float CellWidth() const;  // in units of a field that is 1142 wide
    std::optional<float> CalledOutAt(size_t vet) const { return calledOutAt[vet]; }

private:
    void OnSteer(DIRECTION direction) override;
    void OnStep() override;
    bool IsRunning() const override { return chase.Wish().has_value(); }

    Maze CreateMaze();
    std::array<int, 4> DealCorners();
    void Listen(Cell herosLastGoal);
    void LookAhead(size_t vet, const VetChase::Runner& arrived);

    Data& data;
    const Dice roll = [this](int sides) { return Roll(sides); };
    const Maze maze;
    VetChase chase;
    std::vector<std::optional<float>> calledOutAt;
    int footsteps = 0;
};

}  // namespace Tavrine
