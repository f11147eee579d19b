#pragma once

#include "engine/Node.h"
#include "engine/Text.h"

namespace Tavrine::Engine {

struct LabelOptions {
    Rectangle Rect;
    std::string Text;
    TextStyle Style;
    ContentFit Fit;  // {.Height = true} makes the label as high as its text
    LayoutElement Layout;
};

// A text in a rectangle. Text.h tells which markup it may hold.
class Label : public Node {
public:
    using Options = LabelOptions;
    explicit Label(Node& parent, Options options = {});

    std::string Text;
    TextStyle Style;

    void Draw(Brush& brush) override;

protected:
    float ContentWidth() const override;   // on one line, or on as many as the text has by itself
    float ContentHeight() const override;  // at the width it has now
};

}  // namespace Tavrine::Engine
