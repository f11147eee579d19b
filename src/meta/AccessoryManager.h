#pragma once

#include <string>
#include <vector>

namespace Tavrine {

struct DataAccessory;
struct DataAccessoryHeadwear;
struct DataAccessorySunglasses;

// The hats and sunglasses that the player owns, for the persons of all lives.
namespace AccessoryManager {

void AcquireAccessoryHeadwearIndex(int index);
void AcquireAccessorySunglassesIndex(int index);

// What a new player owns: one common piece, as the text of its index.
std::vector<std::string> GetDefaultAccessoryHeadwearArray();
std::vector<std::string> GetDefaultAccessorySunglassesArray();

// A challenge's prize is a piece that the player doesn't own yet, the commonest most often. Null when all are owned.
bool IsAChallengeRewardAccessoryAvailable();
const DataAccessory* GetChallengeRewardAccessory();

std::string GetBadgeImageForAccessory(const DataAccessory* accessory);  // a picture's name, or empty

// ---- Nothing in the game asks for this today

std::vector<const DataAccessoryHeadwear*> GetAllAcquiredHeadwearArray();
std::vector<const DataAccessorySunglasses*> GetAllAcquiredSunglassesArray();
int GetNumberOfAcquiredHeadwear();
int GetNumberOfAcquiredSunglasses();

}  // namespace AccessoryManager
}  // namespace Tavrine
