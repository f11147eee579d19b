#include "content/Edition.h"

#include "core/GameManager.h"
#include "meta/GameVars.h"

namespace Tavrine::GameReference {

std::string AppName() {
    return GameManager::Game == GAME::RUVALEN ? "Ruvalen" : "Mivessa";
}

bool KeepItClean() {
    return GameManager::Vars().LivesStarted <= 1 && !GameManager::DevMode;
}

}  // namespace Tavrine::GameReference
