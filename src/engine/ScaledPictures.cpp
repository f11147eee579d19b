/*
 * Resamples pictures to another size and tint, and keeps the copies for reuse. Shares works out
 * for one axis which old pixels make each new one; Resample applies that to plain pixels, and
 * AddRow to the runs of packed pictures. Get and GetPacked each look into a cache of their own by
 * picture, size and tint, and resample only when nothing is found there. Scaled does the same work
 * without a cache.
 */
#include "engine/ScaledPictures.h"

#include <pixman.h>

#include <algorithm>
#include <cmath>
#include <vector>

namespace Tavrine::Engine {

namespace {

// The four parts of a pixel side by side, which compilers turn into one instruction each.
using Parts = float __attribute__((vector_size(16)));
using Bytes = uint8_t __attribute__((vector_size(4)));
using Whole = int32_t __attribute__((vector_size(16)));

Parts Unpacked(uint32_t pixel) {
    Bytes bytes;
    __builtin_memcpy(&bytes, &pixel, 4);
    return __builtin_convertvector(bytes, Parts);
}

// Adding a half before the fraction is cut off rounds to the nearest: 127.6 becomes 128. The step
// to bytes does not clamp, so each part must lie between 0 and 255. Weights that add up to 1 and
// tints of at most 1 keep it there.
uint32_t Packed(Parts parts) {
    const Whole whole = __builtin_convertvector(parts + 0.5f, Whole);
    const Bytes bytes = __builtin_convertvector(whole, Bytes);
    uint32_t pixel;
    __builtin_memcpy(&pixel, &bytes, 4);
    return pixel;
}

// Which old pixels make a new one: an average over what it covers when shrinking, a blend of two when
// growing.
struct Share {
    int First;
    std::vector<float> Weights;
    int End() const { return First + static_cast<int>(Weights.size()); }
};

// The weights of a share add up to about 1. From 5 pixels to 2 the step is 2.5: the first new
// pixel takes 0.4, 0.4 and 0.2 of the old pixels 0 to 2, the second 0.2, 0.4 and 0.4 of 2 to 4.
// From 2 to 4, the second new pixel has its middle at 0.25 and takes 0.75 and 0.25.
std::vector<Share> Shares(int from, int to) {
    std::vector<Share> shares(to);
    const double step = static_cast<double>(from) / to;
    for (int i = 0; i < to; i++) {
        if (step > 1) {
            const double begin = i * step, end = std::min<double>(from, (i + 1) * step);
            shares[i].First = static_cast<int>(begin);
            for (int pixel = shares[i].First; pixel < end; pixel++) {
                const double covered = std::min<double>(end, pixel + 1) - std::max<double>(begin, pixel);
                shares[i].Weights.push_back(static_cast<float>(covered / step));
            }
        } else {
            const double middle = std::clamp((i + 0.5) * step - 0.5, 0.0, from - 1.0);
            // Stops one short of the last pixel, so that a second one is there to blend with. The
            // last new pixel then has the weights 0 and 1.
            const int first = std::min(static_cast<int>(middle), std::max(0, from - 2));
            const auto second = static_cast<float>(middle - first);
            shares[i].First = first;
            shares[i].Weights = {1 - second};
            if (from > 1) shares[i].Weights.push_back(second);
        }
    }
    return shares;
}

// A new row from the runs of the old ones. Where none of these changes its colour, one pixel is worked out for all.
void AddRow(const Picture& picture, const Share& row, const std::vector<Share>& columns, Parts factor,
            std::vector<PixelRun>& to) {
    std::vector<const PixelRun*> runs;  // of each old row, the one in which the column begins
    for (int old = row.First; old < row.End(); old++) runs.push_back(picture.RunsOfRow(old));
    for (auto column = columns.begin(); column != columns.end();) {
        Parts sum = {};
        // Up to here no old row changes its colour, seen from where the column begins.
        int flatUntil = picture.Width();
        for (size_t i = 0; i < runs.size(); i++) {
            while (runs[i]->End <= column->First) runs[i]++;
            flatUntil = std::min(flatUntil, runs[i]->End);
            Parts parts = {};
            // Walks on a copy, because the next column may begin in the same run as this one.
            const PixelRun* run = runs[i];
            int old = column->First;
            for (const float weight : column->Weights) {
                if (old++ == run->End) run++;
                parts += Unpacked(run->Pixel) * weight;
            }
            sum += parts * row.Weights[i];
        }
        const auto isFlat = [flatUntil](const Share& share) { return share.End() <= flatUntil; };
        // The ends of the shares never decrease from left to right, so a binary search finds the
        // first column that reaches beyond the flat stretch. When 200 pixels shrink to 100 and the
        // runs end at 80, the columns 0 to 39 are done at once.
        const auto next = isFlat(*column) ? std::partition_point(column, columns.end(), isFlat) : column + 1;
        const uint32_t pixel = Packed(sum * factor);
        // Equal neighbours become one run, but a row always starts its own, since ends are counted
        // from the start of the row.
        if (column == columns.begin() || to.back().Pixel != pixel) to.push_back({.Pixel = pixel});
        to.back().End = static_cast<int>(next - columns.begin());
        column = next;
    }
}

// Blue comes first, as in the memory of a little-endian machine, to match what Unpacked gives. The
// last factor is 1, so the tint's opacity plays no part.
Parts Factor(const Colour& tint) {
    return Parts{tint.b, tint.g, tint.r, 1};
}

std::vector<PixelRun> ResampleRuns(const Picture& picture, int width, int height, const Colour& tint) {
    const std::vector<Share> columns = Shares(picture.Width(), width);
    std::vector<PixelRun> runs;
    for (const Share& row : Shares(picture.Height(), height)) AddRow(picture, row, columns, Factor(tint), runs);
    return runs;
}

void Resample(const Picture& picture, uint32_t* to, int width, int height, const Colour& tint) {
    if (picture.IsPacked()) return Unpack(ResampleRuns(picture, width, height, tint), width, to);
    const std::vector<Share> columns = Shares(picture.Width(), width), rows = Shares(picture.Height(), height);
    const Parts factor = Factor(tint);
    const uint32_t* from = picture.Pixels().data();
    std::vector<Parts> narrowed(width), sum(width);
    int narrowedRow = -1;  // two neighbouring new rows often share an old one
    for (const Share& row : rows) {
        std::fill(sum.begin(), sum.end(), Parts{});
        for (size_t i = 0; i < row.Weights.size(); i++) {
            const int old = row.First + static_cast<int>(i);
            // From 5 rows to 2, the old row 2 ends the first new row and begins the second, so it
            // is narrowed only once.
            if (old != narrowedRow) {
                const uint32_t* pixels = from + static_cast<size_t>(old) * picture.Width();
                for (int x = 0; x < width; x++) {
                    Parts parts = {};
                    const uint32_t* pixel = pixels + columns[x].First;
                    for (const float weight : columns[x].Weights) parts += Unpacked(*pixel++) * weight;
                    narrowed[x] = parts;
                }
                narrowedRow = old;
            }
            for (int x = 0; x < width; x++) sum[x] += narrowed[x] * row.Weights[i];
        }
        // The tint is applied to the sums before they are packed, so that rounding happens once.
        for (int x = 0; x < width; x++) *to++ = Packed(sum[x] * factor);
    }
}

}  // namespace

PicturePtr Scaled(const Picture& picture, int width, int height, const Colour& tint) {
    std::vector<uint32_t> pixels(static_cast<size_t>(width) * height);
    Resample(picture, pixels.data(), width, height, tint);
    return std::make_shared<Picture>(width, height, std::move(pixels));
}

// Tints that differ by less than a step of 1/255 may share a hash; the comparison of keys still
// tells them apart. Opacity is left out, as the keys are made with 1.
size_t ScaledPictures::KeyHash::operator()(const Key& key) const {
    const auto part = [](float colour) { return static_cast<uint64_t>(colour * 255); };
    const uint64_t tint = part(key.Tint.r) << 16 | part(key.Tint.g) << 8 | part(key.Tint.b);
    return ((key.Picture * 8191 + key.Width) * 8191 + key.Height) * 0x9E3779B97F4A7C15u ^ tint;
}

PixmanImage ScaledPictures::Get(const PicturePtr& picture, int width, int height, const Colour& tint) {
    const bool plain = tint.WithAlpha(1) == White;
    if (plain && !picture->IsPacked() && width == picture->Width() && height == picture->Height()) {
        // This image borrows the picture's pixels and doesn't keep the picture alive, so it must
        // not be used after the picture is gone.
        auto* pixels = const_cast<uint32_t*>(picture->Pixels().data());  // only read
        return {pixman_image_create_bits_no_clear(PIXMAN_a8r8g8b8, width, height, pixels, width * 4),
                pixman_image_unref};
    }
    // With the opacity set to 1, a picture that fades needs only one copy.
    const Key key = {picture->Id(), width, height, tint.WithAlpha(1)};
    if (const PixmanImage* known = scaled.Find(key)) return *known;

    // Given no pixels, pixman allocates them and frees them with the image. They start out
    // undefined, which is fine because Resample writes every one.
    const PixmanImage image(pixman_image_create_bits_no_clear(PIXMAN_a8r8g8b8, width, height, nullptr, 0),
                            pixman_image_unref);
    Resample(*picture, pixman_image_get_data(image.get()), width, height, tint);
    CopiesMade++;
    return scaled.Put(key, image, static_cast<size_t>(width) * height * 4);
}

PicturePtr ScaledPictures::GetPacked(const PicturePtr& picture, int width, int height, const Colour& tint) {
    if (tint.WithAlpha(1) == White && width == picture->Width() && height == picture->Height()) return picture;
    const Key key = {picture->Id(), width, height, tint.WithAlpha(1)};
    if (const PicturePtr* known = packed.Find(key)) return *known;
    const auto copy = std::make_shared<Picture>(width, ResampleRuns(*picture, width, height, tint));
    CopiesMade++;
    // Counted by the size of its runs, not by its pixels.
    return packed.Put(key, copy, copy->Bytes());
}

// Fills the cache ahead of use and drops the result. A packed picture at 200 by 200, exactly
// 40,000 pixels, still goes through Get; at 201 by 200 it stays packed.
void ScaledPictures::Prepare(const PicturePtr& picture, int width, int height, const Colour& tint) {
    if (StaysPacked(*picture, width, height)) {
        GetPacked(picture, width, height, tint);
    } else {
        Get(picture, width, height, tint);
    }
}

}  // namespace Tavrine::Engine
