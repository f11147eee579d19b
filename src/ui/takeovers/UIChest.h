#pragma once

#include "engine/Image.h"

namespace Tavrine {

// The chest that holds a challenge's prize, on its mound or cushion.
class UIChest final : public Engine::Node {
public:
    static constexpr float WIDTH = 360, HEIGHT = 320;

    explicit UIChest(Node& parent, Options options);

    Engine::Image* Glow;  // behind it; off at first

    void Open();  // only its back is left, so that a prize can lie between that and a front

private:
    Engine::Image* body;
};

// Rays behind a prize. They turn once a minute.
class UIStarburst final : public Engine::Image {
public:
    using Options = Engine::NodeOptions;
    explicit UIStarburst(Node& parent, Options options);

protected:
    void OnFrame() override;
};

}  // namespace Tavrine
