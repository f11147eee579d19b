#pragma once

#include <functional>
#include <string>

#include "ui/kit/TuvoButton.h"

namespace Tavrine {

// A row with a check box. It leaves room at its left for the line of life, which its screen draws over it.
class UIDarklyTickRow final : public TuvoButton {
public:
    struct Options {
        float Top = 0, Height = 0;
        std::string Text;
        std::function<void()> OnClickMethod;
    };
    explicit UIDarklyTickRow(Node& parent, Options options);

    static constexpr float LINE_X = 125;

    void SetTicked(bool isTicked);

private:
    Engine::Image* checkBox;
};

}  // namespace Tavrine
