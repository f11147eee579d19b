#pragma once

#include <cstdint>

// How the pictures of the interface are packed. They are flat, so a row is a few runs of one colour each: a whole screen
// has some thousand of them, and is drawn from them in less time than it takes to open its PNG file.
//
// A file "NAME.runs" is a RunsHead and then the runs of each row from the top, in the byte order of the machine.
namespace Tavrine::Engine {

struct RunsHead {
    int32_t Width, Height;
};

struct PixelRun {
    int32_t End;     // the column behind its last pixel; the last run of a row ends at the picture's width
    uint32_t Pixel;  // as in Picture::Pixels
};

}  // namespace Tavrine::Engine
