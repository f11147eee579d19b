#pragma once

#include "core/saving/SavedFiles.h"
#include "services/challenges/ChallengeManager.h"

namespace Tavrine {

// For tests and the gallery: while it exists the catalogue has one challenge, which the player has never heard of.
struct SampleChallenge {
    static constexpr int ID = 7;

    SampleChallenge() {
        Challenges::MetadataArray = {
            {.ChallengeID = ID,
             .ResourceID = "Sofa",
             .Name = "Sofa Challenge",
             .ColorfulDescription = "The sofa is not for animals.\nMake that a matter of opinion.",
             .EmojiString = "couch"}};
        for (const char* text : {"Be born in a shelter", "Get adopted", "Ruin three sofas", "Be forgiven every time"}) {
            auto& requirements = Challenges::MetadataArray[0].Requirements;
            requirements.push_back({text, [this, before = requirements.size()](const Life&) { return Met > before; }});
        }
    }
    ~SampleChallenge() {
        Challenges::MetadataArray.clear();
        SavedFiles::Remove("ChallengeData.data");
        Manager = {};
    }

    size_t Met = 2;  // of its four requirements
    ChallengeManager& Manager = ChallengeManager::SharedChallengeManager();
};

}  // namespace Tavrine
