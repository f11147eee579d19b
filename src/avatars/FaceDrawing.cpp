#include "avatars/FaceDrawing.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "avatars/Collage.h"
#include "avatars/FaceDice.h"
#include "engine/RecentCache.h"
#include "engine/Resources.h"

namespace Tavrine::FaceDrawing {

namespace {

constexpr int SmallSide = 200;              // of the ready-made set for the game's usual pictures
constexpr size_t SpriteMemory = 3'000'000;  // bytes; the cache keeps up to twice as much

// Not through LoadPicture, which would keep the whole of it in memory.
Engine::PicturePtr PictureOf(const FaceLayer& layer, int side) {
    if (!layer.Accessory.empty()) return Engine::LoadPicture("faces/accessories/" + layer.Accessory);
    char name[40];
    std::snprintf(name, sizeof name, "faces/drawn/%s/%05d.png", side <= SmallSide ? "small" : "large", layer.Sprite);
    const std::optional<std::string> file = Engine::Resources::Read(name);
    return file ? Engine::DecodePng(file->data(), file->size()) : nullptr;
}

// What hangs out below a hat at this place. The hat lies over the upper edge, and presses the hair to the head beside it.
Engine::PicturePtr BelowHat(const Engine::Picture& whole, const FacePlace& hat) {
    // From the middle of the hat, in shares of the side; y grows downwards.
    constexpr float TemplesX = 0.34f, TemplesY = -0.085f, ForeheadY = -0.185f;
    const int side = whole.Width();
    std::vector<uint32_t> pixels = whole.Pixels();
    for (int x = 0; x < side; x++) {
        const float fromForehead = (static_cast<float>(x) / side - 0.5f) / (hat.Width * TemplesX);  // 1 at the temples
        const float edge = ForeheadY + (TemplesY - ForeheadY) * std::pow(fromForehead, 4.0f);
        const int firstSeen = std::clamp(static_cast<int>((hat.Y + hat.Height * edge) * side), 0, side);
        for (int y = 0; y < firstSeen; y++) pixels[y * side + x] = 0;
    }
    return std::make_shared<Engine::Picture>(side, whole.Height(), std::move(pixels));
}

// A layer in the size in which a face of this side needs it.
const Collage::Cutting& CuttingOf(const FaceLayer& layer, int canvas, int side) {
    static Engine::RecentCache<uint64_t, Collage::Cutting> known(SpriteMemory);
    const FacePlace& place = layer.Place;
    uint64_t key = FaceSeed(layer.Sprite, layer.Accessory);
    const FacePlace hat = layer.BelowHat.value_or(FacePlace{0, 0, 0, 0});
    for (const float size : {place.Width, place.Height, hat.Y, hat.Width})
        key = FaceSeed(key, static_cast<uint64_t>(size * side * 100));
    if (const Collage::Cutting* found = known.Find(key)) return *found;

    Collage::Cutting cutting;
    Engine::PicturePtr picture = PictureOf(layer, side);
    if (picture && layer.BelowHat) picture = BelowHat(*picture, hat);
    if (picture) {
        // Only layers that fill the face have a small picture; the others are measured by the canvas they were drawn for.
        const int measure = picture->Width() == SmallSide ? SmallSide : canvas;
        cutting = {*picture, static_cast<int>(side * place.Width * picture->Width() / measure),
                   static_cast<int>(side * place.Height * picture->Height() / measure)};
    }
    return known.Put(key, cutting, cutting.Part ? cutting.Part->Pixels().size() * 4 : 100);
}

Collage Lay(const FaceKind& kind, const std::vector<FaceLayer>& layers, int side) {
    const bool isDressed = std::ranges::any_of(layers, [](const FaceLayer& layer) { return !layer.Accessory.empty(); });
    Collage collage(side, isDressed ? side / 4 : 0);
    for (const FaceLayer& layer : layers)
        collage.Lay(CuttingOf(layer, kind.Canvas, side), layer.Place.X, layer.Place.Y, layer.Tint, layer.Opacity);
    return collage;
}

}  // namespace

Engine::PicturePtr Compose(const FaceKind& kind, const std::vector<FaceLayer>& layers, int side) {
    return Lay(kind, layers, side).Finished();
}

Engine::PicturePtr ComposeInPlace(const FaceKind& kind, const std::vector<FaceLayer>& layers, int side) {
    return Lay(kind, layers, side).AsLaid();
}

Engine::PicturePtr Ghostly(const Engine::Picture& face) {
    constexpr int Mist[] = {0, 172, 255, 77};
    std::vector<uint8_t> rgba = face.Rgba();
    for (size_t i = 0; i < rgba.size(); i += 4) {
        if (rgba[i + 3] == 0) continue;
        const int grey = (rgba[i] + rgba[i + 1] + rgba[i + 2]) / 3;
        const int parts[] = {grey, grey, grey, rgba[i + 3] * 220 / 255};
        for (int part = 0; part < 4; part++) rgba[i + part] = (127 * parts[part] + 128 * Mist[part]) / 255;
    }
    return std::make_shared<Engine::Picture>(face.Width(), face.Height(), rgba.data());
}

}  // namespace Tavrine::FaceDrawing
