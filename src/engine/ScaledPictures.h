#pragma once

#include <memory>

#include "engine/Colour.h"
#include "engine/Picture.h"
#include "engine/RecentCache.h"

union pixman_image;

namespace Tavrine::Engine {

using PixmanImage = std::shared_ptr<pixman_image>;

// Copies of pictures in the sizes that are on the screen, kept while they are in use. Internal to the stage.
class ScaledPictures {
public:
    explicit ScaledPictures(size_t bytes) : scaled(bytes) {}  // as much as is needed for one frame

    // Tinted by the colour, not by its opacity.
    PixmanImage Get(const PicturePtr& picture, int width, int height, const Colour& tint);

    int64_t PixelsMade = 0;  // in all copies so far

private:
    struct Key {
        uint64_t Picture;
        int Width, Height;
        Colour Tint;
        bool operator==(const Key&) const = default;
    };
    struct KeyHash {
        size_t operator()(const Key& key) const;
    };
    RecentCache<Key, PixmanImage, KeyHash> scaled;
};

}  // namespace Tavrine::Engine
