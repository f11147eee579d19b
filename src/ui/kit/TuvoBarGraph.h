#pragma once

#include "engine/Node.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

struct TuvoBarGraphOptions {
    Engine::Rectangle Rect;
    float Value = 0;  // 0 to 100
    Colour Bar;       // GameReference::GetUIBarGraphColorForValueAndColorScheme knows it
    Colour Background = UITheme::ColorForItem(THEME_COLOR::LIST_CELL_BAR_GRAPH_BACKGROUND);
    Colour Edge = UITheme::Paint("frame");  // round the whole bar, so that one sees how much is missing
    float Radius = 22;
    bool FlatStart = false;  // only the right end is round: it grows out of something
    Engine::LayoutElement Layout;
};

// A bar that is filled as far as its value goes.
class TuvoBarGraph : public Engine::Node {
public:
    using Options = TuvoBarGraphOptions;
    explicit TuvoBarGraph(Node& parent, Options options = {});

    Colour Bar, Background, Edge;

    float GetValue() const { return value; }
    void SetValue(float newValue);
    void SlideTo(float newValue);  // the fill gets there in a moment, the value at once
    float FillWidth() const;       // as it is drawn now

    void Draw(Engine::Brush& brush) override;

private:
    float value, shown;
    float radius;
    bool flatStart;
    Engine::StepHandle sliding;
};

}  // namespace Tavrine
