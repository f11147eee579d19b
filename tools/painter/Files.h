#pragma once

#include <filesystem>
#include <functional>
#include <string>
#include <vector>

#include "Painter.h"

namespace Tavrine {

// The rows of a table without its comments and headings; each has at least five cells.
std::vector<std::vector<std::string>> ReadTable(const std::filesystem::path& path);

// All drawings in the .svg files of a folder.
Drawings ReadDrawings(const std::filesystem::path& folder);

std::vector<std::string> Words(const std::string& text, char between);

// Writes a picture to a PNG file.
void WritePicture(cairo_surface_t* picture, const std::filesystem::path& path);
void WriteWithPalette(cairo_surface_t* picture, const std::filesystem::path& path);  // smaller, in 256 colours

// Writes it in the form from which the game draws fastest (engine/PixelRuns.h).
void WriteRuns(cairo_surface_t* picture, const std::filesystem::path& path);

// Does `count` pieces of work, numbered from 0, on all processors. Each of them calls `begin` once and passes the numbers to
// what that returns. What fails is told under its name; false when anything has failed.
bool DoAll(size_t count, const std::function<std::function<void(size_t)>()>& begin,
           const std::function<std::string(size_t)>& name);

}  // namespace Tavrine
