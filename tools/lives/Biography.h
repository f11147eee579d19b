#pragma once

#include <cstdint>
#include <filesystem>

// Makes the owner of a household, prints the life it has had so far, and lets it go on to its end with a hero at
// home. For whoever writes planned lives: does it make sense?
void PrintBiography(uint64_t seed, const std::filesystem::path& folder);
