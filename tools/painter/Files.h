#pragma once

#include <filesystem>
#include <string>
#include <vector>

#include "Painter.h"

namespace Tavrine {

// All drawings in the .svg files of a folder.
Drawings ReadDrawings(const std::filesystem::path& folder);

std::vector<std::string> Words(const std::string& text, char between);

// Writes a picture to a PNG file.
void WritePicture(cairo_surface_t* picture, const std::filesystem::path& path);
void WriteWithPalette(cairo_surface_t* picture, const std::filesystem::path& path);  // smaller, in 256 colours

// Writes it in the form from which the game draws fastest (engine/PixelRuns.h).
void WriteRuns(cairo_surface_t* picture, const std::filesystem::path& path);

}  // namespace Tavrine
