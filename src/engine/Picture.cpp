/*
 * Turns PNG files, packed runs and raw bytes into pictures with premultiplied pixels, and writes
 * such pictures as PNG or makes a blurred copy. LoadPicture looks in its cache first, then among
 * the pictures still in use, then reads a resource and hands it to DecodeRuns or DecodePng. A
 * packed picture gets its pixels at the first call of Pixels(), which Rgba(), the PNG writers and
 * Blurred all go through. Decoders log a failure and answer null.
 */
#include "engine/Picture.h"

#include <png.h>

#include <algorithm>
#include <atomic>
#include <bit>
#include <cmath>
#include <cstring>

#include "engine/Log.h"
#include "engine/RecentCache.h"
#include "engine/Resources.h"

namespace Tavrine::Engine {

namespace {

uint64_t NextId() {
    static std::atomic<uint64_t> last = 0;
    return ++last;
}

uint32_t Premultiplied(uint32_t r, uint32_t g, uint32_t b, uint32_t a) {
    // Adding 127 rounds to the nearest: 200 at opacity 128 gives (25600 + 127) / 255 = 100. No
    // part can come out above the opacity, which blending later relies on.
    const auto part = [a](uint32_t colour) { return (colour * a + 127) / 255; };
    return a << 24 | part(r) << 16 | part(g) << 8 | part(b);
}

std::vector<uint32_t> FromRgba(const uint8_t* rgba, size_t count) {
    std::vector<uint32_t> pixels(count);
    for (uint32_t& pixel : pixels) {
        pixel = Premultiplied(rgba[0], rgba[1], rgba[2], rgba[3]);
        rgba += 4;
    }
    return pixels;
}

// Reads the head of a PNG file, and the rest when it is asked to. What fails is logged.
class PngReader {
public:
    PngReader(const void* bytes, size_t size) { IsSound = Check(png_image_begin_read_from_memory(&png, bytes, size)); }
    ~PngReader() { png_image_free(&png); }
    PngReader(const PngReader&) = delete;
    PngReader& operator=(const PngReader&) = delete;

    int Width() const { return static_cast<int>(png.width); }
    int Height() const { return static_cast<int>(png.height); }

    std::vector<uint32_t> ReadPixels() {
        // libpng orders the parts by byte, while a pixel here is one number. BGRA in memory reads
        // as 0xAARRGGBB on a little-endian machine, ARGB does so on a big-endian one.
        png.format = std::endian::native == std::endian::little ? PNG_FORMAT_BGRA : PNG_FORMAT_ARGB;
        std::vector<uint32_t> pixels(static_cast<size_t>(png.width) * png.height);
        // A row stride of 0 means rows without gaps. After a failure the pixels are still
        // returned, so the caller has to look at IsSound again.
        IsSound = Check(png_image_finish_read(&png, nullptr, pixels.data(), 0, nullptr));
        for (uint32_t& pixel : pixels) {
            const uint32_t a = pixel >> 24;
            if (a < 255) pixel = a ? Premultiplied(pixel >> 16 & 255, pixel >> 8 & 255, pixel & 255, a) : 0;
        }
        return pixels;
    }

    bool IsSound;

private:
    bool Check(bool worked) const {
        if (!worked) Log::Warning(std::string("A picture cannot be read: ") + png.message);
        return worked;
    }
    png_image png = {.version = PNG_IMAGE_VERSION};
};

}  // namespace

Picture::Picture(int width, int height, const uint8_t* rgba)
    : Picture(width, height, FromRgba(rgba, static_cast<size_t>(width) * height)) {}

Picture::Picture(int width, int height, std::vector<uint32_t> premultiplied, int coarseness)
    : width(width),
      height(height),
      coarseness(coarseness),
      id(NextId()),
      pixels(std::move(premultiplied)),
      opaque(std::all_of(pixels.begin(), pixels.end(), [](uint32_t pixel) { return pixel >> 24 == 255; })) {}

Picture::Picture(int width, std::vector<PixelRun> givenRuns)
    : width(width), height(0), id(NextId()), runs(std::move(givenRuns)), opaque(true) {
    for (uint32_t i = 0; i < runs.size(); i++) {
        // A run that ends at the width closes its row, so the next one opens another. With a width
        // of 4 and runs ending at 2, 4 and 4, rowStarts becomes 0, 2 and the height 2.
        if (i == 0 || runs[i - 1].End == width) rowStarts.push_back(i);
        opaque = opaque && runs[i].Pixel >> 24 == 255;
    }
    height = static_cast<int>(rowStarts.size());
}

const std::vector<uint32_t>& Picture::Pixels() const {
    // Unpacks once and keeps the result. From then on IsPacked() is false, though the runs stay
    // and Bytes() counts both.
    if (IsPacked()) pixels = Unpacked();
    return pixels;
}

std::vector<uint32_t> Picture::Unpacked() const {
    std::vector<uint32_t> all(static_cast<size_t>(width) * height);
    Unpack(runs, width, all.data());
    return all;
}

void Unpack(const std::vector<PixelRun>& runs, int width, uint32_t* to) {
    int x = 0;
    for (const PixelRun& run : runs) {
        to = std::fill_n(to, run.End - x, run.Pixel);
        x = run.End == width ? 0 : run.End;
    }
}

std::vector<uint8_t> Picture::Rgba() const {
    std::vector<uint8_t> rgba;
    rgba.reserve(Pixels().size() * 4);
    for (const uint32_t pixel : Pixels()) {
        const uint32_t a = pixel >> 24;
        const auto part = [a](uint32_t colour) {
            // Undoes the multiplication, rounded. Small losses remain: 200 at opacity 128 was
            // stored as 100 and comes back as (25500 + 64) / 128 = 199. The limit of 255 catches
            // colours brighter than their opacity allows.
            return static_cast<uint8_t>(a ? std::min(255u, ((colour & 255) * 255 + a / 2) / a) : 0);
        };
        rgba.insert(rgba.end(), {part(pixel >> 16), part(pixel >> 8), part(pixel), static_cast<uint8_t>(a)});
    }
    return rgba;
}

// ---- Files

PicturePtr DecodePng(const void* bytes, size_t size) {
    PngReader reader(bytes, size);
    if (!reader.IsSound) return nullptr;
    std::vector<uint32_t> pixels = reader.ReadPixels();
    return reader.IsSound ? std::make_shared<Picture>(reader.Width(), reader.Height(), std::move(pixels)) : nullptr;
}

// Whether they fill the rows that the head promises, each from left to right.
static bool AreWhole(const RunsHead& head, const std::vector<PixelRun>& runs) {
    int x = 0, rows = 0;
    for (const PixelRun& run : runs) {
        // Ends must grow within a row and stay inside the width. That also turns away a width of 0
        // or less, before the next line divides by it.
        if (run.End <= x || run.End > head.Width) return false;
        x = run.End % head.Width;
        rows += x == 0;
    }
    // Without any run nothing is left over and a head of zeros would match, hence the last
    // condition. DecodeRuns counts on it for input that is too short.
    return x == 0 && rows == head.Height && rows > 0;
}

PicturePtr DecodeRuns(const std::string& bytes) {
    RunsHead head = {};
    std::vector<PixelRun> runs;
    if (bytes.size() >= sizeof head + sizeof(PixelRun)) {
        std::memcpy(&head, bytes.data(), sizeof head);
        runs.resize((bytes.size() - sizeof head) / sizeof(PixelRun));
        std::memcpy(runs.data(), bytes.data() + sizeof head, runs.size() * sizeof(PixelRun));
    }
    if (AreWhole(head, runs)) return std::make_shared<Picture>(head.Width, std::move(runs));
    Log::Warning("A picture cannot be read: its rows are not whole");
    return nullptr;
}

static png_image PngHeadOf(const Picture& picture) {
    png_image png = {};
    png.version = PNG_IMAGE_VERSION;
    png.width = picture.Width();
    png.height = picture.Height();
    png.format = PNG_FORMAT_RGBA;
    return png;
}

std::string EncodePng(const Picture& picture) {
    png_image png = PngHeadOf(picture);
    // An upper bound. Writing replaces it with the true size, and a failure with 0.
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(png);
    std::string bytes(size, '\0');
    if (!png_image_write_to_memory(&png, bytes.data(), &size, 0, picture.Rgba().data(), 0, nullptr)) size = 0;
    bytes.resize(size);
    return bytes;
}

bool WritePng(const Picture& picture, const std::string& path) {
    png_image png = PngHeadOf(picture);
    const bool written = png_image_write_to_file(&png, path.c_str(), 0, picture.Rgba().data(), 0, nullptr);
    if (!written) Log::Error(path + " cannot be written: " + png.message);
    return written;
}

PicturePtr LoadPicture(const std::string& name) {
    if (name.empty()) return nullptr;
    // What nobody shows any more stays for a while, since lists are rebuilt all the time.
    static std::unordered_map<std::string, std::weak_ptr<const Picture>> shown;
    static RecentCache<std::string, PicturePtr> recent(2 << 20);
    // A null in here is an answer too: a file that could not be decoded isn't read and logged
    // again until the cache lets go of it.
    if (const PicturePtr* known = recent.Find(name)) return *known;

    PicturePtr picture = shown[name].lock();
    if (!picture) {
        if (const auto runs = Resources::Read(name + ".runs")) {
            picture = DecodeRuns(*runs);
        } else if (const auto png = Resources::Read(name + ".png")) {
            picture = DecodePng(png->data(), png->size());
        } else {
            // The lookup above made an entry for this name. Without erasing it, names that have no
            // file would pile up.
            shown.erase(name);
            return nullptr;
        }
        shown[name] = picture;
    }
    // The weight is the size at this moment; pixels unpacked later aren't counted. A null weighs
    // as much as its name, so failures use up the limit too.
    return recent.Put(name, picture, picture ? picture->Bytes() : name.size());
}

// ---- Blur

namespace {

// One pass of a running average over rows, written as columns: two calls blur both ways and turn the picture
// back.
std::vector<uint32_t> AveragedAndTurned(const std::vector<uint32_t>& from, int width, int height, int radius) {
    std::vector<uint32_t> to(from.size());
    const int count = 2 * radius + 1;
    for (int y = 0; y < height; y++) {
        const uint32_t* row = &from[static_cast<size_t>(y) * width];
        int sums[4] = {};
        const auto add = [&](int x, int sign) {
            const uint32_t pixel = row[std::clamp(x, 0, width - 1)];
            for (int part = 0; part < 4; part++) sums[part] += sign * static_cast<int>(pixel >> part * 8 & 255);
        };
        // Fills the window for column 0. Columns beyond the edge repeat the edge pixel, so the sum
        // always has `count` parts and the edges don't darken.
        for (int x = -radius; x <= radius; x++) add(x, 1);
        for (int x = 0; x < width; x++) {
            uint32_t pixel = 0;
            for (int part = 0; part < 4; part++) pixel |= static_cast<uint32_t>(sums[part] / count) << part * 8;
            // Row y becomes column y of a picture that is `height` wide, which is why Blurred
            // swaps the two sizes in its second call.
            to[static_cast<size_t>(x) * height + y] = pixel;
            add(x + radius + 1, 1);
            add(x - radius, -1);
        }
    }
    return to;
}

}  // namespace

PicturePtr Blurred(const Picture& picture, float radius, float brightness) {
    std::vector<uint32_t> pixels = picture.Pixels();
    const int width = picture.Width(), height = picture.Height();
    // Three averages come close to a lens.
    for (int pass = 0, reach = std::lround(radius / 2); pass < 3 && reach > 0; pass++) {
        pixels = AveragedAndTurned(pixels, width, height, reach);
        pixels = AveragedAndTurned(pixels, height, width, reach);
    }
    const auto factor = static_cast<uint32_t>(std::lround(std::clamp(brightness, 0.0f, 1.0f) * 256));
    for (uint32_t& pixel : pixels) {
        // Red and blue are multiplied in one go, with the empty byte between them taking the
        // overflow: at factor 128, 0x800020 becomes 0x400010. Opacity stays as it was.
        const uint32_t redBlue = ((pixel & 0xFF00FF) * factor >> 8) & 0xFF00FF;
        const uint32_t green = ((pixel & 0x00FF00) * factor >> 8) & 0x00FF00;
        pixel = (pixel & 0xFF000000) | redBlue | green;
    }
    return std::make_shared<Picture>(width, height, std::move(pixels));
}

}  // namespace Tavrine::Engine
