#pragma once

#include <optional>
#include <string>
#include <string_view>

// What is not open to everybody: switches that the makers' service sets from afar, closed while there is none.
namespace Tavrine::GameReference {

// The edition's name towards that service.
std::string BundleIdentifier();

// A flag that is a whole number; none for any other text.
std::optional<int> NumberFlag(std::string_view flag);

bool AreLightningRodsOn();
bool IsKennelSystemAvailable();  // never without its address
// Whether a new litter may be offered to the kennel: not soon after a refusal, and not after five of them.
bool ShowKennelPushScenario();
void NoteKennelRejection();  // the player has refused: counts it and begins the wait

// A newcomer is left in peace for the first life, or its first ten minutes.
bool ExperiencedEnoughForInterstitialAndVideoAds();

}  // namespace Tavrine::GameReference
