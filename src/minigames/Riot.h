#pragma once

#include <optional>

#include "minigames/Glide.h"
#include "minigames/MiniGameRules.h"

namespace Tavrine {

class SimPerson;
class SimSuperPet;

struct MiniGameDataRiot : MiniGameRecord {
    int GridSize = 0;  // 10 to 12
    int AnimalsNeeded = 0;
    std::vector<SimPerson*> EmployeeArray;    // as many as may turn up; one may stand in it more than once
    std::vector<SimSuperPet*> SuperPetArray;  // as many as are needed, likewise
    MINI_GAME_OUTCOME Outcome = MINI_GAME_OUTCOME::FAIL;
    bool AtLeastOneEmployeeAppeared = false;
};

enum class SNAKE_RESULT { WIN, LOSE_CRASH, LOSE_CAUGHT };

// The hero leads a march through the shelter that never stops and grows with each animal it meets. It must keep clear
// of the walls, of itself, and of the staff, who turn up once half have joined. With the last one the riot breaks out.
class Riot final : public MiniGameRules {
public:
    using Data = MiniGameDataRiot;

    // A loose animal or an employee.
    struct Figure {
        Cell Spot;
        int Who;  // in the record's list
        float Since;
    };

    Riot(Data& data, Dice dice);

    int GridSize() const { return data.GridSize; }
    bool IsOnBoard(Cell cell) const;
    std::optional<DIRECTION> Heading() const { return heading; }  // of the step under way, or of the one that failed
    std::optional<DIRECTION> Wish() const { return wish; }
    std::optional<SNAKE_RESULT> Result() const { return result; }

    // The cells of the march from the hero's back. During a step the last one is being left, and is still taken.
    const std::vector<Cell>& Line() const { return line; }
    const std::vector<int>& Recruits() const { return recruits; }  // who they are, the latest first
    const std::optional<Figure>& LooseAnimal() const { return loose; }
    const std::vector<Figure>& Employees() const { return employees; }

    // In the riot the marcher and the employee of one number run at each other. The hero is marcher 0.
    Engine::Vec2 PlaceOfMarcher(size_t number) const;
    Engine::Vec2 PlaceOfEmployee(size_t number) const;
    bool IsFighting(size_t number) const;

private:
    void OnSteer(DIRECTION direction) override;
    void OnStep() override;
    bool IsRunning() const override { return heading.has_value(); }

    void BeginStep(float start);
    void FinishStep();
    void AddFood();
    void AddEmployee();
    std::optional<Cell> FindRoom(bool keepsOffTheEdge);
    int DrawAnother(size_t count, int& last);
    void End(SNAKE_RESULT how);
    void BreakOut();
    size_t Pairs() const;
    Engine::Vec2 Charge(size_t number, Cell from, float seconds) const;

    Data& data;
    std::vector<Cell> line;
    std::vector<int> recruits;
    std::optional<Figure> loose;
    std::vector<Figure> employees;
    std::optional<DIRECTION> heading, wish;
    std::optional<DIRECTION> laterWish;  // for the step after the next
    std::optional<SNAKE_RESULT> result;
    float stepStart = 0;
    int lastAnimal = -1, lastEmployee = -1;
};

}  // namespace Tavrine
