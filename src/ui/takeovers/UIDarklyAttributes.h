#pragma once

#include "meta/GodModeConfig.h"
#include "ui/takeovers/UIDarkly.h"

namespace Tavrine {

// A slider for each attribute of a person or an animal. The thumb is the toy, and pulls the line behind it.
class UIDarklyAttributes final : public UIDarkly {
public:
    struct Options {
        std::string Details;
        GodModeAttributes Attributes;
        std::function<void(const GodModeAttributes&)> Saved;  // not on the way back
    };
    UIDarklyAttributes(Node& parent, Options options);

private:
    Options options;  // its attributes follow the sliders
};

}  // namespace Tavrine
