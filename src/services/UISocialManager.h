#pragma once

#include <memory>
#include <string>
#include <string_view>

namespace Tavrine {

class Scenario;
enum class SHARE_ORIGIN;

// The game's side of shares and of the links that lead out of it: when they are on offer, and what is counted and told
// about them. How a desktop does either is up to SocialManager.
namespace UISocialManager {

// ---- Shares

bool IsIncentivizedShareAvailable();  // by a flag, with a mail program, and not soon after a share of any kind
void ShareStarted(SHARE_ORIGIN origin);
void ShareCompleted(SHARE_ORIGIN origin, bool shared);

// What the game puts into the mouth of a player who shares it. Each text ends with a line for the edition's site, if it
// has one. Drawing one leaves the life's dice alone.
std::string UnincentivizedShareString();
std::string OrganicSoundingShareStringForHeroNameAndAge();  // some of them tell of the hero

// ---- Links, by their names in the settings. One without an address opens nothing.

bool HasLink(std::string_view name);
void Launch(std::string_view name);

bool CanEmailFeedback();  // somebody reads it, and the player has something to write it with
void LaunchEmailFeedback();

}  // namespace UISocialManager

// Rewards a visit to one of the game's pages. Coming back to the game is all that it takes.
class FollowManager {
public:
    void CheckForFollowInProgress();

    // ---- Nothing in the game asks for this today

    void StartIncentivizedFollowWithChannel(std::string_view link, std::shared_ptr<Scenario> successScenario);

private:
    std::shared_ptr<Scenario> cachedSuccessScenario;
};

}  // namespace Tavrine
