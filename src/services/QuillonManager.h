#pragma once

#include <string>

// How often this installation has shown a card of a feed, over all lives. The game's own cards are counted by each life.
// There is no feed yet: nothing asks.
namespace Tavrine::QuillonManager {

int GetViewCountForScenarioName(const std::string& name);  // 0 also for a count that can't be read
void IncrementViewCountForScenarioName(const std::string& name);

}  // namespace Tavrine::QuillonManager
