#include "emoji/StatEmoji.h"

namespace Tavrine::EmojiHub {

std::string EmojiForHappiness(float value) {
    static constexpr const char* Faces[] = {"face-sadness", "face-regret", "face-frowning", "face-confused",
                                            "face-nothing", "face-smirk",  "face-smiling",  "face-cheese",
                                            "face-smile",   "face-xd"};
    return Faces[std::clamp(static_cast<int>(value / 10), 0, 9)];
}

std::string EmojiForHealth(float value) {
    return value < 20 ? "brown-leaves" : value < 50 ? "green-leaves" : "tree-rounded";
}

std::string EmojiForAppearance(float value) {
    if (value <= 12) return "cloud-rain";
    if (value < 25) return "cloud";
    if (value < 45) return "sun-large-cloud";
    if (value < 60) return "sun-behind-cloud";
    if (value < 80) return "sun-small-cloud";
    return value < 90 ? "sun" : "fire";
}

std::string EmojiForLove(float value) {
    return value <= 15 ? "heart-broken" : "heart-red";
}

}  // namespace Tavrine::EmojiHub
