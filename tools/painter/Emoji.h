#pragma once

#include <filesystem>
#include <string>

#include "Sheets.h"

namespace Tavrine {

// Makes the small picture of every thing of the game. Most come out of the emoji font, those of glyphs.csv as they are or in
// another colour; drawn.csv names the drawings that fill its gaps. `pets` is the table of small pets: each of them gets a
// picture in each of its colours. False when something could not be made.
bool DrawEmoji(const std::filesystem::path& assets, const std::filesystem::path& pets, const std::string& letters,
               const std::string& font, const std::filesystem::path& pictures, Sheets& sheets);

}  // namespace Tavrine
