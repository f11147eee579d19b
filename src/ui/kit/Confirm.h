#pragma once

#include <functional>
#include <string>

#include "core/GameManager.h"

namespace Tavrine {

// Asks the player whether that was meant. Nothing happens on "Cancel".
inline void Confirm(std::string question, std::function<void()> yes) {
    GameManager::Inst().Screen->ShowAlert({.Title = "Confirm",
                                           .Message = std::move(question),
                                           .Buttons = {"Yes", "Cancel"},
                                           .Answered = [yes = std::move(yes)](int button) {
                                               if (button == 0) yes();
                                           }});
}

}  // namespace Tavrine
