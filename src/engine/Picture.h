#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "engine/Colour.h"
#include "engine/PixelRuns.h"

namespace Tavrine::Engine {

// A picture in memory. It never changes; whoever shows it shares it. Drawing keeps copies in the sizes that are on the
// screen, so a picture may be shown in any size. One of the interface stays packed as its file is, and costs
// only what its copy on the screen costs, until somebody asks for its pixels.
class Picture {
public:
    // Pixels row by row from the upper left corner, four bytes each: red, green, blue, opacity.
    Picture(int width, int height, const uint8_t* rgba);
    // Pixels as Pixels() returns them. A soft picture needs few: drawn with a border, each stands for `coarseness` times
    // `coarseness` of others.
    Picture(int width, int height, std::vector<uint32_t> premultiplied, int coarseness = 1);
    // Packed. The runs must make whole rows.
    Picture(int width, std::vector<PixelRun> runs);

    int Width() const { return width; }
    int Height() const { return height; }
    int Coarseness() const { return coarseness; }
    std::vector<uint8_t> Rgba() const;  // a copy in the form that the constructor takes
    float Alpha(int x, int y) const { return (Pixels()[y * width + x] >> 24) / 255.0f; }

    // Opacity in the upper byte, then red, green and blue, already multiplied by it.
    const std::vector<uint32_t>& Pixels() const;
    bool IsPacked() const { return pixels.empty() && !runs.empty(); }
    std::vector<uint32_t> Unpacked() const;  // the pixels of a packed one, which stays packed
    const PixelRun* RunsOfRow(int y) const { return &runs[rowStarts[y]]; }  // of a packed one
    bool IsOpaque() const { return opaque; }
    size_t Bytes() const { return pixels.size() * sizeof pixels[0] + runs.size() * sizeof runs[0]; }  // in memory now
    uint64_t Id() const { return id; }

private:
    int width, height, coarseness = 1;
    uint64_t id;  // never given twice, so caches can't mix up two pictures
    mutable std::vector<uint32_t> pixels;
    std::vector<PixelRun> runs;
    std::vector<uint32_t> rowStarts;
    bool opaque;
};

using PicturePtr = std::shared_ptr<const Picture>;

// The picture of that name in the resources, without its ending: LoadPicture("images/alert/kv9_alertDice"). Null when there
// is none, which is a usual answer and a cheap one. Asking again while somebody shows it gives the same picture.
PicturePtr LoadPicture(const std::string& name);

// Null, with a line in the log, when the bytes are no picture.
PicturePtr DecodePng(const void* bytes, size_t size);
std::string EncodePng(const Picture& picture);  // empty when it fails
PicturePtr DecodeRuns(const std::string& bytes);
void Unpack(const std::vector<PixelRun>& runs, int width, uint32_t* to);
bool WritePng(const Picture& picture, const std::string& path);

// A copy in another size, with all colours multiplied by the tint. For pictures that are put together from others; what is
// only shown is scaled while drawing.
PicturePtr Scaled(const Picture& picture, int width, int height, const Colour& tint = White);

// A soft copy for what lies behind a dialogue, darkened by multiplying with `brightness`.
PicturePtr Blurred(const Picture& picture, float radius, float brightness = 1);

}  // namespace Tavrine::Engine
