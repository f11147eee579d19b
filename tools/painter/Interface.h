#pragma once

#include <filesystem>
#include <string>

#include "Sheets.h"

namespace Tavrine {

// Draws the pictures of the interface: reads colours.csv, pictures.csv and the .svg files in `assets` and writes one PNG file
// for each picture and look. Those that are the same everywhere lie at the top of `pictures`, others in a folder for their
// edition, for the dark, or for both. False when something could not be drawn.
bool DrawInterface(const std::filesystem::path& assets, const std::string& fonts, const std::filesystem::path& pictures,
                   Sheets& sheets);

}  // namespace Tavrine
