#pragma once

#include <filesystem>
#include <string>

#include "Sheets.h"

namespace Tavrine {

// Makes a picture of every drawing in the folder that has a viewBox, one pixel for each of its units. False when any has
// failed.
bool DrawAccessories(const std::filesystem::path& assets, const std::string& letters,
                     const std::filesystem::path& pictures, Sheets& sheets);

}  // namespace Tavrine
