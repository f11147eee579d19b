#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace Tavrine {

// A finished picture: four bytes for each pixel, red, green, blue and opacity, colours not multiplied.
struct Pixels {
    int Width = 0, Height = 0;
    std::vector<uint8_t> Bytes;
};

// With at most 256 colours, which a small drawing can spare: the file is half as large.
void WritePng(const Pixels& pixels, const std::string& path);

}  // namespace Tavrine
