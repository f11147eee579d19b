#pragma once

#include <functional>
#include <string>

namespace Tavrine {

class SimSuperPet;

// The client of the kennel, through which players give each other puppies and kittens: the giver sends an animal and
// gets a code, the friend redeems it. Both show that the game is waiting, and tell the player what went wrong.
// docs/services.md has the requests.
namespace KennelManager {

// Changes nothing about the animal. `ended` is called once, with an empty code when it failed.
void SendToKennel(const SimSuperPet& superPet, std::function<void(const std::string& code)> ended);

// The animal of that code joins GameVars::KennelSuperPetArray. One of a breed that this version doesn't know is kept
// under its code, which then works without the server.
void AdoptPet(const std::string& adoptionCode);

}  // namespace KennelManager
}  // namespace Tavrine
