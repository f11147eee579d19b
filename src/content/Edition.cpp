#include "content/Edition.h"

#include "core/GameManager.h"
#include "core/SimSuperPet.h"

namespace Tavrine::GameReference {

std::string AppName() {
    return GameManager::Game == GAME::RUVALEN ? "Ruvalen" : "Mivessa";
}

bool KeepItClean() {
    return GameManager::Vars().LivesStarted <= 1 && !GameManager::DevMode;
}

std::string GetKennelPrepopulatedStringWithSuperPet(const SimSuperPet& animal) {
    const bool isDog = animal.AnimalString() == "dog";
    return "I am sending you my " + animal.BreedString() + (isDog ? " puppy, " : " kitten, ") + animal.Name.Name +
           ", to play with in " + AppName() + ". Tap the link below to add " + animal.Name.Name +
           " to your kennel:\n\nhttps://kennel." + (GameManager::Game == GAME::RUVALEN ? "ruvalen" : "mivessa") +
           ".example/" + animal.KennelCode;
}

}  // namespace Tavrine::GameReference
