/*
 * Picks emoji characters, not picture names, for messages: by type, or by a row number counted
 * from 1, with some cases drawn by dice.
 */
#include "emoji/NotificationEmoji.h"

#include "avatars/FaceDice.h"
#include "core/Random.h"
#include "data/People.h"

namespace Tavrine::EmojiHub {

namespace {

std::string Discovery() {
    return FaceDice(GameReference::SeedForOtherDice()).Pick<std::string>({"🔦", "💡", "🕯", "‼️"});
}

// The table's length is deduced from the array, so the range check follows when rows are added.
// Index 1 gives rows[0]; 0, negative and too large numbers give an empty text.
template <size_t Size>
std::string RowOf(const char* const (&rows)[Size], int index) {
    return index >= 1 && index <= static_cast<int>(Size) ? rows[index - 1] : "";
}

}  // namespace

std::string ActualEmojiForNotificationType(NOTIFICATION_TYPE type) {
    return type == NOTIFICATION_TYPE::HEIRLOOM ? Discovery() : "";
}

std::string ActualEmojiForNotificationBaitIndex(int index) {
    // clang-format off
    static constexpr const char* Rows[] = {
        "🤔", "😫", "😔", "💋", "😳", "😳", "😳", "😳", "😍", "📺",
        "🐍", "😳", "😳", "😳", "⛏", "😱", "🤩", "🤩", "😳", "😈",
        "🙀", "🐝", "⚽️", "🌈", "👃🏻", "😡", "👖", "🩳", "👴🏼", "💇‍♂️",
        "📲", "🎤", "🚌", "😒", "🍝", "🕷", "😬", "💩"
    };
    // clang-format on
    return RowOf(Rows, index);
}

std::string ActualEmojiForNotificationHeirloomIndex(int index) {
    // The empty fourth row below belongs to 18, which never gets there; it keeps later rows in
    // place. Index 19 becomes 5 and gives "🎶".
    if ((index >= 1 && index <= 14) || index == 18) return Discovery();
    // clang-format off
    static constexpr const char* Rows[] = {  // from 15 on
        "🎲", "🙏", "⏱", "", "🎶", "💤", "🤫", "💍", "😍", "😍", "😍", "🍀", "🍀", "🍀",
        "⛏", "🎟", "🪀", "⚽️", "🍾", "💵", "🏠", "💵", "💵", "🔦", "🔦", "🤴", "👊", "📢"
    };
    // clang-format on
    return RowOf(Rows, index - 14);
}

}  // namespace Tavrine::EmojiHub
