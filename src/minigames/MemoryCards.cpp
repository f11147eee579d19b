#include "minigames/MemoryCards.h"

#include <array>
#include <numeric>

namespace Tavrine {

namespace {

struct Level {
    int Types, Columns, Rows;
};
constexpr std::array<Level, 5> Levels = {{{4, 4, 2}, {3, 4, 3}, {4, 4, 4}, {9, 6, 3}, {10, 5, 4}}};

// Seconds after a card is turned.
constexpr float NextCardAfter = 0.5f, VerdictAfter = 0.5f, PairLeavesAfter = 0.75f, NextPairAfter = 1;
constexpr float LastLook = 0.75f;  // at the way home, or at the pair that lost it

}  // namespace

MemoryCards::MemoryCards(Data& data, Dice dice) : MiniGameRules(std::move(dice)), data(data) {
    const Level& level = Levels.at(data.Difficulty - 1);
    columns = level.Columns;
    std::array<int, NUMBER_OF_MEMORY_CARD_TYPES> types;
    std::iota(types.begin(), types.end(), 0);
    Shuffle(types);
    for (int i = 0; i < level.Columns * level.Rows; i++) cards.push_back({MEMORY_CARD(types[i % level.Types])});
    Shuffle(cards);
}

void MemoryCards::Turn(int index) {
    Card& card = cards.at(index);
    if (!TakesATurn() || card.ClearedAt) return;
    const bool isSecond = firstOfTurn && !card.Revealed;
    isLocked = true;
    After(isSecond ? NextPairAfter : NextCardAfter, [this] { isLocked = false; });
    if (card.Revealed) return;

    Flip(card);
    Play(SOUND::MEMORY_CARD_FLIP);
    const std::optional<int> first = std::exchange(firstOfTurn, isSecond ? std::nullopt : std::optional(index));
    if (first) cards[*first].Type == card.Type ? Match(*first, index) : Miss(cards[*first], card);
}

void MemoryCards::Flip(Card& card) {
    card.Revealed = !card.Revealed;
    card.TurnedAt = changedAt = Time();
}

void MemoryCards::Match(int first, int second) {
    After(VerdictAfter, [this] { Play(SOUND::MEMORY_MATCH); });
    After(PairLeavesAfter, [this, first, second] {
        cards[first].ClearedAt = cards[second].ClearedAt = changedAt = Time();
        found.push_back(first);
        if (2 * found.size() == cards.size()) End(true);
    });
}

void MemoryCards::Miss(Card& first, Card& second) {
    const bool isLost = first.PreviouslyChosen && second.PreviouslyChosen;
    first.PreviouslyChosen = second.PreviouslyChosen = true;
    After(VerdictAfter, [this, isLost] {
        Play(SOUND::MEMORY_INCORRECT_MATCH);
        if (isLost) End(false);
    });
    if (isLost) return;
    After(PairLeavesAfter, [this, &first, &second] {
        Flip(first);
        Flip(second);
    });
}

void MemoryCards::End(bool won) {
    GameOver(won);
    data.Outcome = OutcomeOf(won);
    ExitAfter(LastLook);
}

}  // namespace Tavrine
