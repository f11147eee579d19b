#pragma once

#include <optional>
#include <string>
#include <vector>

#include "content/Challenges.h"
#include "core/text/Time.h"

namespace Tavrine {

class FieldVisitor;
struct ServerReply;

// The challenge that runs now, as the server last told of it.
struct Challenge {
    int ChallengeID = 0;
    int SecondsUntilEndOfChallengeFromLastChallengeRequest = 0;
    int NumCompletions = 0;  // by all players
    ChallengeMetadata Metadata;

    int SecondsUntilEnd() const;  // below 0 when it is over
};

struct CompletedChallenge {
    static constexpr const char* SavedName = "CompletedChallenge";
    void Fields(FieldVisitor& visit);

    int ChallengeID = 0;
    std::string CompletionDate;
    bool Submitted = false;  // the server has confirmed it
    int GlobalPosition = 0;  // 0 until then
    bool ClaimedPrize = false;
};

// How the player stands with a challenge: what its screen shows.
struct ChallengeStanding {
    bool IsCompleted = false;
    int Rank = 0;  // 0: none
    bool ShouldOfferReward = false;
    bool IsRunning = false;  // and not yet completed
    int NumCompletions = 0;
};

// The client of the server that runs one challenge at a time for all players. It announces that one, notices when the
// life meets its requirements, and keeps what the player has completed. Without the server's address it does nothing.
// docs/services.md has the requests.
class ChallengeManager {
public:
    static ChallengeManager& SharedChallengeManager();
    ChallengeManager();  // reads the file

    std::optional<Challenge> ActiveChallenge;
    std::vector<CompletedChallenge> CompletedChallengeArray;
    DateTime DeviceDateOfLastChallengeRequest;

    // For the makers: a challenge that runs without the server's word, and what its screen is to show.
    enum class TestState {
        NotCompleted = 0,
        NotCompleted_Active = 1,
        Completed_NotRanked_NoRewards = 2,
        Completed_NotRanked_HasRewards = 3,
        Completed_Ranked_NoRewards = 4,
        Completed_Ranked_HasRewards = 5
    };
    int DevOverrideActiveChallengeID = 0;
    TestState DevOverrideForcedPathState = TestState::NotCompleted;

    void RequestChallenge();
    int GetSecondsUntilNextChallenge() const;

    // True when the active challenge has been completed just now.
    bool CheckForChallengeCompletionIfApplicable();
    void CompleteActiveChallenge();  // its screen opens when the server has told the rank
    void ClaimPrize(int challengeID);

    CompletedChallenge* GetCompletionForChallenge(int challengeID);  // null when there is none
    const Challenge* UnfinishedChallenge();                          // the active one, unless it is completed
    ChallengeStanding GetStanding(int challengeID);

private:
    void TranslateWebResponse(const std::string& text);
    void Activate(Challenge challenge);
    void PresentActiveChallenge();
    void AnnounceNextChallenge(int seconds);
    void PostCompletedChallengeID(int challengeID);
    void TakeRank(int challengeID, const ServerReply& reply);
    void Celebrate(int challengeID);
    void SaveCompletedChallenges() const;

    int secondsUntilNextChallengeFromLastChallengeRequest = 0;
    int postingChallengeID = 0;     // while its completion is on the way
    int celebratedChallengeID = 0;  // its screen has opened by itself in this run
};

}  // namespace Tavrine
