#pragma once

#include <cstdint>
#include <vector>

#include "engine/DrawList.h"

namespace Tavrine::Engine {

class Stage;

// Draws a stage into pixels of its own. It compares what the nodes ask for with what it drew last, and
// touches only the pixels where the two differ. Internal to the stage.
class Renderer {
public:
    // Width and height of the whole stage in pixels. A change draws everything anew.
    void SetSize(int newWidth, int newHeight);

    // Returns the boxes that were drawn; none when nothing has changed. `atRest` draws moving things as sharp
    // as others.
    std::vector<PixelBox> Draw(Stage& stage, bool atRest = false);
    bool IsRestless() const { return drawn.Restless; }  // another frame would look better

    const std::vector<uint32_t>& Pixels() const { return pixels; }
    int Width() const { return width; }
    int Height() const { return height; }

private:
    int width = 0, height = 0;
    bool valid = false;
    std::vector<uint32_t> pixels;
    DrawList drawn;
};

}  // namespace Tavrine::Engine
