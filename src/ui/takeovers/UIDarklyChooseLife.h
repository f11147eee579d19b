#pragma once

#include "ui/takeovers/UIDarkly.h"

namespace Tavrine {

// The basket or the box is empty again. Who is going to lie in it?
class UIDarklyChooseLife final : public UIDarkly {
public:
    explicit UIDarklyChooseLife(Node& parent);

    bool HasWayBack() const override { return false; }

private:
    Engine::Step CreateLife(void (*create)());
};

}  // namespace Tavrine
