#pragma once

#include <deque>
#include <optional>

#include "core/EnumTables.h"
#include "minigames/MiniGameRules.h"

namespace Tavrine {

enum class MEMORY_CARD {
    TYPE_BURNING_BARREL,
    TYPE_GARBAGE_BAG,
    TYPE_GARBAGE_CAN,
    TYPE_GAS_PUMP,
    TYPE_HYDRANT,
    TYPE_MAILBOX,
    TYPE_STOPLIGHT,
    TYPE_STREET_LIGHT,
    TYPE_TELEPHONE,
    TYPE_TRAFFIC_CONE,
    TYPE_TREE
};
constexpr int NUMBER_OF_MEMORY_CARD_TYPES = CountValues<MEMORY_CARD>();

// The hero remembers the way home: cards are turned two at a time, and a pair is cleared. Whoever misses with two cards
// that were both seen before is lost.
class MemoryCards final : public MiniGameRules {
public:
    using Data = MiniGameDataUniversal;
    static constexpr float FlipSeconds = 0.3f;

    struct Card {
        MEMORY_CARD Type;
        bool Revealed = false;
        bool PreviouslyChosen = false;  // in a turn that was no pair
        float TurnedAt = -FlipSeconds;
        std::optional<float> ClearedAt;
    };

    MemoryCards(Data& data, Dice dice);

    // One card at a time is turned, with a moment to look at it. Those that are asked for sooner wait in line.
    void Turn(int card);
    bool CanTurn(int card) const;  // it lies face down, and is not in line yet
    bool IsInLine(int card) const;
    bool TakesATurn() const { return !isLocked && !IsOver(); }

    int Columns() const { return columns; }
    int Rows() const { return static_cast<int>(cards.size()) / columns; }
    const std::vector<Card>& Cards() const { return cards; }  // row by row
    const std::vector<int>& Found() const { return found; }   // one card of each cleared pair, in their order

private:
    bool IsRunning() const override { return Time() < changedAt + FlipSeconds; }
    void TurnTheNext();
    void Flip(Card& card);
    void Match(int first, int second);
    void Miss(Card& first, Card& second);
    void End(bool won);

    Data& data;
    int columns;
    std::vector<Card> cards;
    std::vector<int> found;
    std::deque<int> inLine;
    std::optional<int> firstOfTurn;
    bool isLocked = false;
    float changedAt = -FlipSeconds;
};

}  // namespace Tavrine
