/*
 * Reads the edition, the lives started and developer mode from GameManager on every call;
 * developer mode lifts the first life's restraint on words.
 */
#include "content/Edition.h"

#include "core/GameManager.h"
#include "meta/GameVars.h"

namespace Tavrine::GameReference {

std::string AppName() {
    return GameManager::Game == GAME::RUVALEN ? "Ruvalen" : "Mivessa";
}

SUPER_PET_TYPE EditionSpecies() {
    return GameManager::Game == GAME::MIVESSA ? SUPER_PET_TYPE::CAT : SUPER_PET_TYPE::DOG;
}

bool KeepItClean() {
    return GameManager::Vars().LivesStarted <= 1 && !GameManager::DevMode;
}

}  // namespace Tavrine::GameReference
