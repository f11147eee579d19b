// Pictures as files with a palette. All colours of a picture start as one group; the group whose colours lie furthest
// apart is cut in two until there are enough groups, and each becomes its mean.
#include "Png.h"

#include <png.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <cstring>
#include <span>
#include <stdexcept>
#include <unordered_map>

namespace Tavrine {

namespace {

struct Shade {
    std::array<float, 4> Parts;  // multiplied by their opacity: what is hardly there hardly counts
    // Counts pixels at first; WritePng takes the root before the grouping.
    float Weight = 0;
    int Number = 0;  // in the order in which they were met
};

// A stretch of the shared array of shades, not a copy, with its mean and the channel in which it
// varies most. It must not be empty, since the mean divides by the weight.
struct Group {
    explicit Group(std::span<Shade> shades) : Shades(shades) {
        double weight = 0, sums[4] = {}, squares[4] = {};
        for (const Shade& shade : shades) {
            weight += shade.Weight;
            for (int part = 0; part < 4; part++) {
                const double value = shade.Parts[part];
                sums[part] += shade.Weight * value, squares[part] += shade.Weight * value * value;
            }
        }
        for (int part = 0; part < 4; part++) {
            Mean[part] = sums[part] / weight;
            // The weighted sum of squared distances from the mean: 10 and 20 with weight 1 give
            // 500 - 30 * 15 = 50. It isn't divided by the weight, so heavy groups are cut sooner.
            const double spread = squares[part] - sums[part] * Mean[part];
            if (spread > Spread) Spread = spread, Widest = part;
        }
    }

    std::span<Shade> Shades;
    double Mean[4], Spread = 0;
    int Widest = 0;
};

// Reorders the shades while cutting. Gives fewer groups than asked for when the colours run out,
// and none for no shades.
std::vector<Group> Grouped(std::span<Shade> shades, size_t most) {
    std::vector<Group> groups;
    if (!shades.empty()) groups.emplace_back(shades);
    while (!groups.empty() && groups.size() < most) {
        Group& widest = *std::ranges::max_element(groups, {}, &Group::Spread);
        // A group of a single colour has no spread but rounding errors; cutting it could leave an
        // empty half.
        if (widest.Spread < 0.01) break;
        const auto isLow = [&](const Shade& shade) { return shade.Parts[widest.Widest] < widest.Mean[widest.Widest]; };
        const size_t low = std::ranges::partition(widest.Shades, isLow).begin() - widest.Shades.begin();
        // Order matters: `high` needs the old shades of `widest`, and push_back comes last because
        // it may move the groups and leave `widest` dangling.
        const Group high(widest.Shades.subspan(low));
        widest = Group(widest.Shades.first(low));
        groups.push_back(high);
    }
    return groups;
}

}  // namespace

void WritePng(const Pixels& pixels, const std::string& path) {
    std::vector<Shade> shades;
    std::unordered_map<uint32_t, int> known;
    std::vector<int> shadeOf(pixels.Bytes.size() / 4, -1);  // -1: clear
    for (size_t i = 0; i < shadeOf.size(); i++) {
        const uint8_t* pixel = &pixels.Bytes[i * 4];
        if (pixel[3] == 0) continue;
        uint32_t key;
        std::memcpy(&key, pixel, 4);
        // A colour met before gives its old number, a new one the next free index in shades.
        const auto [found, isNew] = known.try_emplace(key, static_cast<int>(shades.size()));
        const float alpha = pixel[3] / 255.0f;
        if (isNew)
            shades.push_back({{pixel[0] * alpha, pixel[1] * alpha, pixel[2] * alpha, 255 * alpha}, 0, found->second});
        shades[shadeOf[i] = found->second].Weight++;
    }
    for (Shade& shade : shades) shade.Weight = std::sqrt(shade.Weight);  // a glint of few pixels matters too

    std::vector<uint8_t> palette(4), placeOf(shades.size());  // the first colour is clear
    for (const Group& group : Grouped(shades, 255)) {
        // The entry isn't in the palette yet, so its size is the coming index: 1 for the first
        // group. With 255 groups and the clear one, each index fits a byte.
        for (const Shade& shade : group.Shades) placeOf[shade.Number] = static_cast<uint8_t>(palette.size() / 4);
        // Takes the opacity out again: 200 at opacity 51 was stored as 40, and 40 * 255 / 51 is
        // 200. Clear pixels were left out, so the divisor isn't zero.
        for (int part = 0; part < 3; part++) palette.push_back(std::lround(group.Mean[part] * 255 / group.Mean[3]));
        palette.push_back(std::lround(group.Mean[3]));
    }
    std::vector<uint8_t> places;
    places.reserve(shadeOf.size());
    for (const int shade : shadeOf) places.push_back(shade < 0 ? 0 : placeOf[shade]);

    png_image png = {};
    png.version = PNG_IMAGE_VERSION;
    png.width = pixels.Width;
    png.height = pixels.Height;
    png.format = PNG_FORMAT_RGBA_COLORMAP;
    png.colormap_entries = static_cast<png_uint_32>(palette.size() / 4);
    // The row stride of 0 tells libpng that the rows follow each other without gaps.
    if (!png_image_write_to_file(&png, path.c_str(), 0, places.data(), 0, palette.data()))
        throw std::runtime_error("cannot write " + path + ": " + png.message);
}

}  // namespace Tavrine
