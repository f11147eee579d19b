/*
 * Sorts a stat's value into bands and names the picture of its band. The limits differ from stat
 * to stat, and so does whether a limit belongs to the band below or above it.
 */
#include "emoji/StatEmoji.h"

#include "core/Types.h"

namespace Tavrine::EmojiHub {

std::string EmojiForHappiness(float value) {
    static constexpr const char* Faces[] = {"face-sadness", "face-regret", "face-frowning", "face-confused",
                                            "face-nothing", "face-smirk",  "face-smiling",  "face-cheese",
                                            "face-smile",   "face-xd"};
    // Each face covers ten points: 75 gives index 7, "face-cheese". The clamp keeps 100, which
    // would be index 10, on the last face and negative values on the first.
    return Faces[std::clamp(static_cast<int>(value / 10), 0, 9)];
}

std::string EmojiForHealth(float value) {
    return value < 20 ? "brown-leaves" : value < 50 ? "green-leaves" : "tree-rounded";
}

// The tests run upwards and rely on the earlier ones having failed. Exactly 12 still rains, 25 is
// already "sun-large-cloud" and 90 is "fire".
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

std::string EmojiForAttribute(BOOST_ATTRIBUTE attribute) {
    switch (attribute) {
        case BOOST_ATTRIBUTE::HAPPINESS:
            return "face-xd";
        case BOOST_ATTRIBUTE::HEALTH:
            return "green-leaves";
        case BOOST_ATTRIBUTE::LOVE:
            return "heart-red";
        case BOOST_ATTRIBUTE::CUTENESS:
            return "fire";
        case BOOST_ATTRIBUTE::ATTENTION:
            return "eyes";
        case BOOST_ATTRIBUTE::RESPECT:
            return "hand-love";
        // Neither has a picture, so both end in the empty name below.
        case BOOST_ATTRIBUTE::NONE:
        case BOOST_ATTRIBUTE::APPEARANCE:
            break;
    }
    return "";
}

// ---- Nothing in the game asks for this today

std::string EmojiForIntelligence(float value) {
    if (value <= 12) return "face-silly";
    return value < 90 ? "brain" : "light-bulb";
}

// Exactly 90 still gives "hand-thumbs-up"; only more gives "hand-love".
std::string EmojiForRespect(float value) {
    if (value < 20) return "hand-thumbs-down";
    return value <= 90 ? "hand-thumbs-up" : "hand-love";
}

std::string EmojiForAttention(float value) {
    return value < 20 ? "face-sadness" : "eyes";
}

}  // namespace Tavrine::EmojiHub
