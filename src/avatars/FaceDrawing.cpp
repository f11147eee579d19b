#include "avatars/FaceDrawing.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "engine/RecentCache.h"
#include "engine/Resources.h"

namespace Tavrine::FaceDrawing {

namespace {

constexpr int SmallSide = 200;              // of the ready-made set for the game's usual pictures
constexpr size_t SpriteMemory = 4'000'000;  // bytes; the cache keeps up to twice as much

// The visible part of a sprite in the size in which it is used.
struct Sprite {
    int Width = 0, Height = 0;        // of the whole
    int Left = 0, Top = 0, Wide = 0;  // of the part
    std::vector<uint32_t> Pixels;
};
using SpritePtr = std::shared_ptr<const Sprite>;

uint32_t Alpha(uint32_t pixel) {
    return pixel >> 24;
}

SpritePtr Cropped(const std::vector<uint32_t>& pixels, int width, int height) {
    int left = width, right = -1, top = height, bottom = -1;
    for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++)
            if (Alpha(pixels[y * width + x])) {
                left = std::min(left, x), right = std::max(right, x);
                top = std::min(top, y), bottom = std::max(bottom, y);
            }
    auto sprite = std::make_shared<Sprite>(Sprite{.Width = width, .Height = height});
    if (right < 0) return sprite;
    sprite->Left = left, sprite->Top = top, sprite->Wide = right - left + 1;
    for (int y = top; y <= bottom; y++)
        sprite->Pixels.insert(sprite->Pixels.end(), &pixels[y * width + left], &pixels[y * width + right] + 1);
    return sprite;
}

// Every new pixel is the mean of exactly what it covers, parts of pixels included; colours count by their opacity.
std::vector<uint32_t> Scaled(const Engine::Picture& picture, int width, int height) {
    if (picture.Width() == width && picture.Height() == height) {
        const std::vector<uint8_t> rgba = picture.Rgba();
        std::vector<uint32_t> pixels(rgba.size() / 4);
        for (size_t i = 0; i < pixels.size(); i++)
            for (int part = 0; part < 4; part++) pixels[i] |= static_cast<uint32_t>(rgba[i * 4 + part]) << part * 8;
        return pixels;
    }
    const std::vector<uint32_t>& source = picture.Pixels();  // colours multiplied by opacity, blue lowest
    const auto shrink = [](const std::vector<float>& from, int lines, int length, int count) {
        std::vector<float> to(static_cast<size_t>(lines) * count * 4);
        const float step = static_cast<float>(length) / count;
        for (int i = 0; i < count; i++) {
            const float start = i * step, end = std::min<float>(start + step, length);
            for (int j = static_cast<int>(start); j < end; j++) {
                const float share = (std::min<float>(j + 1, end) - std::max<float>(j, start)) / step;
                for (int line = 0; line < lines; line++)
                    for (int part = 0; part < 4; part++)  // the result is turned, so the next call does the other way
                        to[(static_cast<size_t>(i) * lines + line) * 4 + part] +=
                            from[(static_cast<size_t>(line) * length + j) * 4 + part] * share;
            }
        }
        return to;
    };
    std::vector<float> parts;
    parts.reserve(source.size() * 4);
    for (const uint32_t pixel : source)
        for (const int shift : {16, 8, 0, 24}) parts.push_back(static_cast<float>(pixel >> shift & 255));
    parts = shrink(shrink(parts, picture.Height(), picture.Width(), width), width, picture.Height(), height);
    std::vector<uint32_t> pixels(static_cast<size_t>(width) * height);
    for (size_t i = 0; i < pixels.size(); i++) {
        const float alpha = parts[i * 4 + 3];
        if (alpha < 0.5f) continue;
        uint32_t pixel = static_cast<uint32_t>(alpha + 0.5f) << 24;
        for (int part = 0; part < 3; part++)
            pixel |= std::min(255u, static_cast<uint32_t>(parts[i * 4 + part] * 255 / alpha + 0.5f)) << part * 8;
        pixels[i] = pixel;
    }
    return pixels;
}

Engine::PicturePtr Read(int number, bool small) {
    char name[48];
    std::snprintf(name, sizeof name, "faces/drawn/%s/%05d.png", small ? "small" : "large", number);
    const std::optional<std::string> file = Engine::Resources::Read(name);
    return file ? Engine::DecodePng(file->data(), file->size()) : nullptr;
}

// A sprite for a face of this side. Null when it has no picture.
SpritePtr SpriteFor(int number, const FacePlace& place, int canvas, int side) {
    static Engine::RecentCache<uint64_t, SpritePtr> known(SpriteMemory);
    const uint64_t key = FaceSeed(FaceSeed(number, side), static_cast<uint64_t>(place.Width * 10000) << 32 |
                                                              static_cast<uint64_t>(place.Height * 10000));
    if (const SpritePtr* found = known.Find(key)) return *found;
    const Engine::PicturePtr picture = Read(number, side <= SmallSide);
    SpritePtr sprite;
    if (picture) {
        const bool fillsFace = picture->Width() == (side <= SmallSide ? SmallSide : canvas);
        const int width = fillsFace ? side : static_cast<int>(side * place.Width * picture->Width() / canvas);
        const int height = fillsFace ? side : static_cast<int>(side * place.Height * picture->Height() / canvas);
        sprite =
            Cropped(Scaled(*picture, std::max(width, 1), std::max(height, 1)), std::max(width, 1), std::max(height, 1));
    }
    return known.Put(key, sprite, sprite ? sprite->Pixels.size() * 4 : 100);
}

// Lays one pixel over another.
uint32_t Over(uint32_t below, uint32_t above) {
    const uint32_t alpha = Alpha(above), rest = Alpha(below) * (255 - alpha) / 255, sum = alpha + rest;
    if (rest == 0) return above;
    uint32_t mixed = sum << 24;
    for (const int shift : {0, 8, 16})
        mixed |= ((below >> shift & 255) * rest + (above >> shift & 255) * alpha + sum / 2) / sum << shift;
    return mixed;
}

uint32_t RedLowest(uint32_t colour) {
    return (colour & 255) << 16 | (colour & 0xFF00) | colour >> 16;
}

// Moves what is to be seen into the middle.
void Centre(std::vector<uint32_t>& pixels, int side) {
    int left = side, right = -1, top = side, bottom = -1;
    for (int i = 0; i < side * side; i++)
        if (Alpha(pixels[i])) {
            left = std::min(left, i % side), right = std::max(right, i % side);
            top = std::min(top, i / side), bottom = std::max(bottom, i / side);
        }
    if (right < 0) return;
    const int freeLeft = std::max(left - 2, 0), freeRight = side - std::min(right + 2, side);
    const int freeTop = std::max(top - 1, 0), freeBottom = std::max(side - 3 - bottom, 0);
    const int shift = (freeBottom - freeTop) / 2 * side + (freeRight - freeLeft) / 2;
    if (shift == 0) return;
    std::vector<uint32_t> moved(pixels.size());
    for (int i = 0; i < side * side; i++)
        if (Alpha(pixels[i]) && i + shift >= 0 && i + shift < side * side) moved[i + shift] = pixels[i];
    pixels = std::move(moved);
}

}  // namespace

std::vector<uint32_t> Compose(const FaceContainer& face, int side) {
    std::vector<int> order(face.Kind.Features.size());
    for (size_t feature = 0; feature < order.size(); feature++)
        order[face.Kind.Features[feature].Layer] = static_cast<int>(feature);

    std::vector<uint32_t> pixels;
    for (const int feature : order) {
        const int number = face.Look()[feature].Sprite;
        if (number == NoSprite || face.IsHidden(feature)) continue;
        const FacePlace place = face.PlaceOf(feature);
        const SpritePtr sprite = SpriteFor(number, place, face.Kind.Canvas, side);
        if (!sprite || sprite->Pixels.empty()) continue;

        const bool isTinted = face.Kind.Features[feature].Palette;
        const uint32_t tint = RedLowest(face.TintOf(feature)), opacity = face.OpacityOf(feature);
        const bool isFirst = pixels.empty();
        if (isFirst) pixels.resize(static_cast<size_t>(side) * side);
        const int left = static_cast<int>(std::ceil(side * place.X - sprite->Width / 2.0f)) + sprite->Left;
        const int top = static_cast<int>(std::floor(side * place.Y - sprite->Height / 2.0f)) + sprite->Top;
        const int high = static_cast<int>(sprite->Pixels.size()) / sprite->Wide;
        const int from = std::max(0, -left), to = std::min(sprite->Wide, side - left);
        for (int y = std::max(0, -top); y < std::min(high, side - top); y++) {
            const uint32_t* source = &sprite->Pixels[static_cast<size_t>(y) * sprite->Wide];
            uint32_t* target = &pixels[static_cast<size_t>(top + y) * side];
            for (int x = from; x < to; x++) {
                uint32_t pixel = source[x];
                if (Alpha(pixel) == 0) continue;
                if (isTinted) pixel = (pixel & 0xFF000000) | tint;
                if (opacity < 255) pixel = (pixel & 0xFFFFFF) | Alpha(pixel) * opacity / 255 << 24;
                if (Alpha(pixel)) target[left + x] = Over(target[left + x], pixel);
            }
        }
    }
    if (!pixels.empty()) Centre(pixels, side);
    return pixels;
}

void MakeGhostly(std::vector<uint32_t>& pixels) {
    constexpr int Mist[] = {0, 172, 255, 77};
    for (uint32_t& pixel : pixels) {
        if (Alpha(pixel) == 0) continue;
        const uint32_t grey = ((pixel & 255) + (pixel >> 8 & 255) + (pixel >> 16 & 255)) / 3;
        const uint32_t parts[] = {grey, grey, grey, Alpha(pixel) * 220 / 255};
        pixel = 0;
        for (int part = 0; part < 4; part++) pixel |= (127 * parts[part] + 128 * Mist[part]) / 255 << part * 8;
    }
}

Engine::PicturePtr ToPicture(const std::vector<uint32_t>& pixels, int side) {
    std::vector<uint8_t> rgba;
    rgba.reserve(pixels.size() * 4);
    for (const uint32_t pixel : pixels)
        for (const int shift : {0, 8, 16, 24}) rgba.push_back(static_cast<uint8_t>(pixel >> shift));
    return std::make_shared<Engine::Picture>(side, side, rgba.data());
}

}  // namespace Tavrine::FaceDrawing
