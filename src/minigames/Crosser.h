#pragma once

#include <array>
#include <deque>
#include <optional>

#include "minigames/MiniGameRules.h"

namespace Tavrine {

enum class CROSSER_OUTCOME { SUCCESS, FAIL_CAR, FAIL_SNAKE, FAIL_WATER, FAIL_CROCODILE, FAIL_OFFSCREEN };

struct MiniGameDataCrosser : MiniGameRecord {
    int Difficulty = 0;  // 1 to 5; turtles dive from 2, snakes and crocodiles come from 3
    CROSSER_OUTCOME Outcome = CROSSER_OUTCOME::SUCCESS;
};

// The way across a road and a river, hop by hop. Row 0 is the near bank; then come four lanes, a strip of grass, five
// rows of water in which only logs, turtles and the backs of crocodiles carry, and the far bank.
class Crosser : public MiniGameRules {
public:
    using Data = MiniGameDataCrosser;
    static constexpr float Width = 1058, ColumnWidth = Width / 14;
    static constexpr int FirstRiverRow = 6, FarBank = 11;
    static constexpr int CarLooks = 14;

    enum KIND { CAR, SNAKE, SMALL_LOG, LARGE_LOG, TURTLE, CROCODILE, KINDS };
    static constexpr float WIDTHS[KINDS] = {130, 200, 200, 320, 118, 320};

    struct Obstacle {
        KIND Kind;
        float X = 0;
        int Look = 0;  // which car it is, or how deep a turtle has gone: 0 to 3
        bool Dives = false, IsUnderWater = false;
    };
    struct Row {
        float Step = 0;                  // to the right
        std::deque<Obstacle> Obstacles;  // the oldest first
        int GroupsOfTurtles = 0;         // there have been so far
        float DiveDelay = 0;
        int DiveSteps = 0, DivePhase = 0;
    };

    Crosser(Data& data, Dice dice);

    std::array<Row, FarBank + 1> Rows;
    int HeroRow = 0;
    float HeroX = 7.5f * ColumnWidth;
    float HeroStep() const { return isRiding ? Rows[HeroRow].Step : 0; }  // by what carries it
    std::optional<float> HoppedAt;

    bool AreJawsOpen() const;
    int SnakeFrame() const;  // 0 to 6

private:
    void OnSteer(DIRECTION direction) override;
    void OnStep() override;
    bool IsRunning() const override { return true; }

    KIND PickKindForRow(int row);
    int PickCarLook();
    void AddObstacleForRow(int row);
    void MoveRow(int row);
    void Dive(int row);
    void MovePlayerInDirection(DIRECTION direction);
    void Touch();
    void End(CROSSER_OUTCOME outcome);

    Data& data;
    std::optional<DIRECTION> wish;
    bool isRiding = false;
    int stepsOfGrace = 0;  // after a hop or a dive nobody drowns at once
    int stepsPlayed = 0;
    int lastCarLook = 0;
};

}  // namespace Tavrine
