#pragma once

#include "engine/Image.h"

namespace Tavrine {

// Thunder, a dark screen and two bolts: somebody turns back time. Built once, over everything else.
class UILightning : public Engine::Node {
public:
    explicit UILightning(Node& parent);

    void LightningStrike();

private:
    Engine::Step Strike();
    Engine::Step Flash(Engine::Image& bolt);  // one of the two below

    Engine::Image *shade, *lightning1, *lightning2;
};

}  // namespace Tavrine
