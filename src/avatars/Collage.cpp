#include "avatars/Collage.h"

#include <algorithm>
#include <cmath>

namespace Tavrine {

namespace {

struct Visible {
    Engine::PicturePtr Part;
    int Left = 0, Top = 0;
};

Visible VisiblePart(const std::vector<uint32_t>& pixels, int width) {
    int left = width, right = 0, top = -1, bottom = 0;
    for (int y = 0; y < static_cast<int>(pixels.size()) / width; y++) {
        const uint32_t* row = &pixels[y * width];
        int first = 0, end = width;
        while (first < end && !row[first]) first++;
        while (first < end && !row[end - 1]) end--;
        if (first == end) continue;
        left = std::min(left, first), right = std::max(right, end), bottom = y + 1;
        if (top < 0) top = y;
    }
    if (top < 0) return {};
    std::vector<uint32_t> part;
    part.reserve((right - left) * (bottom - top));
    for (int y = top; y < bottom; y++) part.insert(part.end(), &pixels[y * width + left], &pixels[y * width] + right);
    return {std::make_shared<Engine::Picture>(right - left, bottom - top, std::move(part)), left, top};
}

// All four parts of a pixel times factor / 255, two at a time.
uint32_t Times(uint32_t pixel, uint32_t factor) {
    const auto two = [factor](uint32_t pair) {
        pair = (pair & 0xFF00FF) * factor + 0x800080;
        return (pair + (pair >> 8 & 0xFF00FF)) >> 8 & 0xFF00FF;
    };
    return two(pixel) | two(pixel >> 8) << 8;
}

uint32_t Tinted(uint32_t pixel, uint32_t tint) {
    uint32_t tinted = pixel & 0xFF000000;
    for (const int shift : {0, 8, 16}) tinted |= ((pixel >> shift & 255) * (tint >> shift & 255) + 127) / 255 << shift;
    return tinted;
}

}  // namespace

Collage::Cutting::Cutting(const Engine::Picture& picture, int width, int height) {
    if (width < 1 || height < 1) return;
    const bool fits = width == picture.Width() && height == picture.Height();
    const Engine::PicturePtr scaled = fits ? nullptr : Engine::Scaled(picture, width, height);
    const Visible visible = VisiblePart((fits ? picture : *scaled).Pixels(), width);
    Part = visible.Part;
    Left = visible.Left - width / 2.0f, Top = visible.Top - height / 2.0f;
}

Collage::Collage(int side, int room) : side(side), room(room), whole(side + 2 * room), pixels(whole * whole) {}

void Collage::Lay(const Cutting& piece, float x, float y, uint32_t tint, int opacity) {
    if (!piece.Part) return;
    const int left = room + static_cast<int>(std::ceil(side * x + piece.Left));
    const int top = room + static_cast<int>(std::floor(side * y + piece.Top));
    const int width = piece.Part->Width(), from = std::max(0, -left), to = std::min(width, whole - left);
    for (int row = std::max(0, -top); row < std::min(piece.Part->Height(), whole - top); row++) {
        const uint32_t* source = &piece.Part->Pixels()[row * width];
        uint32_t* target = &pixels[(top + row) * whole];
        for (int column = from; column < to; column++) {
            uint32_t pixel = source[column];
            if (!pixel) continue;
            if (tint != 0xFFFFFF) pixel = Tinted(pixel, tint);
            if (opacity < 255) pixel = Times(pixel, opacity);
            target[left + column] = pixel + Times(target[left + column], 255 - (pixel >> 24));
        }
    }
}

Engine::PicturePtr Collage::AsLaid() const {
    return std::make_shared<Engine::Picture>(whole, whole, pixels);
}

Engine::PicturePtr Collage::Finished() const {
    Engine::PicturePtr all = VisiblePart(pixels, whole).Part;
    if (!all) return nullptr;
    if (const int longer = std::max(all->Width(), all->Height()); longer > side)
        all =
            Engine::Scaled(*all, std::max(1, all->Width() * side / longer), std::max(1, all->Height() * side / longer));
    const int width = all->Width(), left = (side - width) / 2, top = (side - all->Height()) / 2;
    std::vector<uint32_t> centred(side * side);
    for (int row = 0; row < all->Height(); row++)
        std::copy_n(&all->Pixels()[row * width], width, &centred[(top + row) * side + left]);
    return std::make_shared<Engine::Picture>(side, side, std::move(centred));
}

}  // namespace Tavrine
