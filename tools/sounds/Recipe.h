#pragma once

#include <map>
#include <string>

#include "Basics.h"

namespace Tavrine {

// One layer of a recipe with its settings: "struck of=wood pitch=C4 at=.1". What it doesn't say has a default.
class Layer {
public:
    explicit Layer(const std::string& text);

    std::string Block;
    double Detune = 1;  // of the pitch, for a turn that comes out a little different

    const std::string& Text(const std::string& setting) const { return settings.at(setting); }
    double Value(const std::string& setting) const;
    Samples Curve(const std::string& setting, size_t count, bool byRatio = false) const;

private:
    std::map<std::string, std::string> settings;
};

// Lays the layers of a recipe over each other. assets/sounds/README.md tells how recipes are written.
Samples Render(const std::string& recipe, uint32_t seed);

}  // namespace Tavrine
