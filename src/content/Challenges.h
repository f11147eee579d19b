#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "core/Colour.h"

namespace Tavrine {

class Life;

// What a challenge is about. The server only says which one runs, and for how long.
struct ChallengeMetadata {
    struct Requirement {
        std::string Text;
        std::function<bool(const Life&)> IsMet;
    };

    int ChallengeID = 0;     // 1 to 999
    std::string ResourceID;  // its medal is the emoji "challenge" and this; a plain one stands in for a missing picture
    std::string Name;
    std::string ColorfulDescription;  // may hold markup
    std::vector<Requirement> Requirements;
    std::string EmojiString;
    Colour ScrollerBgColor = Engine::Rgb(0x279B39), ScrollerFgColor = Engine::White;
    Colour NavBarButtonStripeColor = Engine::Rgb(0x279B39), NavBarButtonTextColor = Engine::White;

    // Which of its requirements the current life meets; none while there is no life.
    std::vector<bool> GetRequirementsInProgressArray() const;
    bool DidJustComplete() const;
};

namespace Challenges {

// The catalogue. This version has no challenge, and one that isn't here never runs, whatever the server says.
extern std::vector<ChallengeMetadata> MetadataArray;

const ChallengeMetadata* GetMetadataForChallenge(int challengeID);  // null for an unknown one
int GetChallengeIDForChallengeName(std::string_view name);          // 0 for an unknown one

}  // namespace Challenges
}  // namespace Tavrine
