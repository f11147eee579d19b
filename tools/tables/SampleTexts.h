#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Tavrine {

// One event of the tables as the player gets it: what the card says, and what the log remembers of it.
struct SampleText {
    std::string Table;
    std::string Card;  // empty for what only the log tells
    std::string Log;   // empty for what only a card tells
};

// Rows drawn from all tables that speak, or from one of them, for whoever writes them and wants to read them aloud.
std::vector<SampleText> GetSampleTexts(int count, std::string_view table = "");
// Only rows that have both: a card, and its line in the log.
std::vector<SampleText> GetSampleCards(int count);

}  // namespace Tavrine
