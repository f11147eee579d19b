#pragma once

#include "engine/Image.h"

namespace Tavrine {

class Grave;

// What is chiselled for a finished life: name, age, ribbon, and what it came to.
class UIStone : public Engine::Image {
public:
    struct Options {
        float Top = 210;  // below the top of the screen
        const Grave* Data = nullptr;
    };
    explicit UIStone(Node& parent, Options options);

private:
    void CarveFacts(const Grave& grave);
    void CarveBars(const Grave& grave, float top);
};

// The colours of old letters and of older ones.
constexpr Engine::Colour Chiselled = Engine::Rgb(0xDADBD2), Weathered = Engine::Rgb(0xB2B3A7);

}  // namespace Tavrine
