#include "content/Challenges.h"

#include <algorithm>

#include "core/GameManager.h"

namespace Tavrine {

std::vector<bool> ChallengeMetadata::GetRequirementsInProgressArray() const {
    std::vector<bool> met;
    for (const Requirement& requirement : Requirements)
        met.push_back(GameManager::Hero() && requirement.IsMet(*GameManager::Inst().Life));
    return met;
}

bool ChallengeMetadata::DidJustComplete() const {
    const std::vector<bool> met = GetRequirementsInProgressArray();
    return std::find(met.begin(), met.end(), false) == met.end();
}

namespace Challenges {

std::vector<ChallengeMetadata> MetadataArray;

const ChallengeMetadata* GetMetadataForChallenge(int challengeID) {
    const auto found = std::ranges::find(MetadataArray, challengeID, &ChallengeMetadata::ChallengeID);
    return found == MetadataArray.end() ? nullptr : &*found;
}

int GetChallengeIDForChallengeName(std::string_view name) {
    const auto found = std::ranges::find(MetadataArray, name, &ChallengeMetadata::Name);
    return found == MetadataArray.end() ? 0 : found->ChallengeID;
}

}  // namespace Challenges
}  // namespace Tavrine
