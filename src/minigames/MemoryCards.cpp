/*
 * Deals a shuffled board and plays turns of two cards on timers. Turn puts a card in inLine;
 * TurnTheNext takes the front one, flips it and calls itself again through After until the line is
 * empty, which unlocks the board. The second card of a turn leads to Match or Miss, which schedule
 * the verdict and what follows from it.
 */
#include "minigames/MemoryCards.h"

#include <algorithm>
#include <array>
#include <numeric>

namespace Tavrine {

namespace {

struct Level {
    int Types, Columns, Rows;
};
// Columns * Rows must be a multiple of twice Types, or some card has no partner: 12 cards of 3
// types make four of each.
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
    if (!CanTurn(index)) return;
    inLine.push_back(index);
    if (!isLocked) TurnTheNext();
}

bool MemoryCards::CanTurn(int index) const {
    return !IsOver() && !cards.at(index).Revealed && !IsInLine(index);
}

bool MemoryCards::IsInLine(int index) const {
    return std::ranges::count(inLine, index) > 0;
}

void MemoryCards::TurnTheNext() {
    isLocked = !inLine.empty();
    if (!isLocked) return;
    const int index = inLine.front();
    inLine.pop_front();
    const bool isSecond = firstOfTurn.has_value();
    Card& card = cards[index];
    Flip(card);
    Play(SOUND::MEMORY_CARD_FLIP);
    const std::optional<int> first = std::exchange(firstOfTurn, isSecond ? std::nullopt : std::optional(index));
    if (first) cards[*first].Type == card.Type ? Match(*first, index) : Miss(cards[*first], card);
    // After a second card the wait is 1 s, longer than the 0.75 s until the pair is cleared or
    // turned back, so the next turn meets a settled board.
    After(isSecond ? NextPairAfter : NextCardAfter, [this] { TurnTheNext(); });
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
    // Read before both are marked, or every miss would lose. One card from an earlier miss with a
    // new one is still forgiven.
    const bool isLost = first.PreviouslyChosen && second.PreviouslyChosen;
    first.PreviouslyChosen = second.PreviouslyChosen = true;
    After(VerdictAfter, [this, isLost] {
        Play(SOUND::MEMORY_INCORRECT_MATCH);
        if (isLost) End(false);
    });
    if (isLost) return;
    // The references stay valid because cards does not grow after the constructor.
    After(PairLeavesAfter, [this, &first, &second] {
        Flip(first);
        Flip(second);
    });
}

void MemoryCards::End(bool won) {
    GameOver(won);
    inLine.clear();
    data.Outcome = OutcomeOf(won);
    ExitAfter(LastLook);
}

}  // namespace Tavrine
