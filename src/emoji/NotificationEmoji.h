#pragma once

#include <string>

namespace Tavrine {

enum class NOTIFICATION_TYPE;

// Messages outside the game can't show its pictures, so they take characters of the system's own emoji font. An empty text:
// the message goes without. Nothing in the game asks for them today.
namespace EmojiHub {

std::string ActualEmojiForNotificationType(NOTIFICATION_TYPE type);
std::string ActualEmojiForNotificationBaitIndex(int index);      // the number of the row in its table
std::string ActualEmojiForNotificationHeirloomIndex(int index);  // likewise

}  // namespace EmojiHub
}  // namespace Tavrine
