#pragma once

#include <cstdint>
#include <vector>

#include "engine/Picture.h"

namespace Tavrine {

// A square picture that is put together from others, each laid over the ones before: a face, or an emoji with a sign.
class Collage {
public:
    // The part of a picture that is to be seen, which is all that needs keeping.
    struct Cutting {
        Cutting() = default;
        // Of a copy in this size.
        Cutting(const Engine::Picture& picture, int width, int height);

        Engine::PicturePtr Part;  // null when nothing is to be seen
        float Left = 0, Top = 0;  // of the part, from the middle of the whole
    };

    // Pieces may stick out by `room` pixels on each side; what lies beyond that is cut off.
    explicit Collage(int side, int room = 0);

    // The place is that of the piece's middle, in shares of the side from the upper left corner. Its colours are
    // multiplied by the tint, 0xRRGGBB.
    void Lay(const Cutting& piece, float x, float y, uint32_t tint = 0xFFFFFF, int opacity = 255);

    // What was laid, moved into the middle, and made smaller if it stuck out. Null when nothing is to be seen.
    Engine::PicturePtr Finished() const;
    // Everything where it was laid, with the room round it.
    Engine::PicturePtr AsLaid() const;

private:
    int side, room, whole;
    std::vector<uint32_t> pixels;  // as pictures keep them
};

}  // namespace Tavrine
