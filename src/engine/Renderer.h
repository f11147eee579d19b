#pragma once

#include <cstdint>
#include <vector>

#include "engine/DrawList.h"
#include "engine/ScaledPictures.h"

namespace Tavrine::Engine {

class Stage;

// Draws a stage into pixels. It compares what the nodes ask for with what it drew last, and touches only the pixels
// where the two differ. Internal to the stage.
class Renderer {
public:
    // Where the whole stage goes: into pixels of the renderer's own, or into somebody else's, such as a window's.
    // After either, everything is drawn anew.
    void SetSize(int newWidth, int newHeight);
    void DrawInto(uint32_t* first, int newWidth, int newHeight, int bytesPerRow);

    // Returns the boxes that were drawn; none when nothing has changed. `atRest` draws moving things as sharp
    // as others.
    std::vector<PixelBox> Draw(Stage& stage, bool atRest = false);
    bool IsRestless() const { return drawn.Restless; }  // another frame would look better

    const std::vector<uint32_t>& Pixels() const { return pixels; }  // its own
    int PicturesScaled() const { return scaled.CopiesMade; }        // so far
    int Width() const { return width; }
    int Height() const { return height; }

private:
    int width = 0, height = 0;
    bool valid = false;
    std::vector<uint32_t> pixels;
    PixmanImage target;
    ScaledPictures scaled{0};
    DrawList drawn;
};

}  // namespace Tavrine::Engine
