#pragma once

#include "lists/ListActions.h"

// The rows that lead out of the game. Each exists only when there is something at its other end.
namespace Tavrine::MainMenuManager {

bool LeadsSomewhere(LIST_ITEM_SELECTION_ACTION action);

// False when the action is none of theirs.
bool PerformCommunityAction(LIST_ITEM_SELECTION_ACTION action);

}  // namespace Tavrine::MainMenuManager
