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
    explicit ScaledPictures(size_t bytes) : scaled(bytes), packed(bytes / 4) {}  // as much as is needed for one frame

    // Tinted by the colour, not by its opacity.
    PixmanImage Get(const PicturePtr& picture, int width, int height, const Colour& tint);

    // A large copy of a packed picture is packed too: as pixels it would take megabytes, and long to get them.
    static bool StaysPacked(const Picture& picture, int width, int height) {
        return picture.IsPacked() && width * height > 40'000;
    }
    PicturePtr GetPacked(const PicturePtr& picture, int width, int height, const Colour& tint);

    void Prepare(const PicturePtr& picture, int width, int height,
                 const Colour& tint);  // whichever of the two it needs

    int CopiesMade = 0;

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
    RecentCache<Key, PicturePtr, KeyHash> packed;
};

}  // namespace Tavrine::Engine
