#pragma once

#include "core/Types.h"
#include "minigames/MiniGame.h"
#include "scenarios/framework/StoryCard.h"

namespace Tavrine {

// A card that holds a mini-game. Its Tell launches the game, which is the only way on; its MiniGameCompleted says what
// comes of the outcome, as other cards do when a choice is taken.
class GameCard : public HomeCard {
public:
    bool StillFits() override;

protected:
    explicit GameCard(const char* className, ScenarioSubject about = {});
    GameCard(const char* className, HABITAT playedIn);  // in any home of that kind, and in no other

    // The record is for the card to fill in, and lives as long as the card.
    template <class Data>
    Data* Launch(SCENARIO_MINI_GAME kind) {
        const auto data = std::make_shared<Data>();
        MiniGame = kind;
        MiniGameData = data;
        return data.get();
    }

    // Whether the hero may try, which it may once in each age-up: the attempt is noted and the open menu closes. If not,
    // the card becomes the news that there was no opportunity to do `what`. Some counters begin at 0, which is never.
    enum ATTEMPT { ONCE, ONCE_FROM_AGE_1, ALWAYS };
    bool TakeOpportunity(int& ageAtLastAttempt, const std::string& what, ATTEMPT attempt = ONCE);

    template <class Outcome>
    static void Report(const char* event, Outcome outcome) {
        Report(event, static_cast<int>(outcome));
    }
    static void Report(const char* event, int outcome);

    // "<injuries>" becomes so many lines of them.
    void DrawInjuries(int count);

    SimPerson* NewWorker() const;  // for a shelter or a store that has none left; only the game knows them

    // A level that is always the same for one name: from `lowest` to 5.
    static int LevelForName(const std::string& name, int lowest);

private:
    const HABITAT playedIn = HABITAT::UNKNOWN;
};

}  // namespace Tavrine
