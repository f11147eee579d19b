#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

namespace Tavrine::Engine {

// A picture in memory. It never changes; whoever shows it shares it. Drawing keeps copies in the sizes that are on the
// screen, so a picture may be shown in any size, but one that is much larger than it is shown wastes memory.
class Picture {
public:
    // Pixels row by row from the upper left corner, four bytes each: red, green, blue, opacity.
    Picture(int width, int height, const uint8_t* rgba);
    // Pixels as Pixels() returns them.
    Picture(int width, int height, std::vector<uint32_t> premultiplied);

    int Width() const { return width; }
    int Height() const { return height; }
    std::vector<uint8_t> Rgba() const;  // a copy in the form that the constructor takes
    float Alpha(int x, int y) const { return (pixels[y * width + x] >> 24) / 255.0f; }

    // Opacity in the upper byte, then red, green and blue, already multiplied by it.
    const std::vector<uint32_t>& Pixels() const { return pixels; }
    bool IsOpaque() const { return opaque; }
    uint64_t Id() const { return id; }

private:
    int width, height;
    uint64_t id;  // never given twice, so caches can't mix up two pictures
    std::vector<uint32_t> pixels;
    bool opaque;
};

using PicturePtr = std::shared_ptr<const Picture>;

// The picture of that name in the resources, without ".png": LoadPicture("images/alert/kv9_alertDice"). Null when there
// is none, which is a usual answer and a cheap one. Asking again while somebody shows it gives the same picture.
PicturePtr LoadPicture(const std::string& name);

// Null, with a line in the log, when the bytes are no picture.
PicturePtr DecodePng(const void* bytes, size_t size);
bool WritePng(const Picture& picture, const std::string& path);

// A soft copy for what lies behind a dialogue, darkened by multiplying with `brightness`.
PicturePtr Blurred(const Picture& picture, float radius, float brightness = 1);

}  // namespace Tavrine::Engine
