/*
 * Lays out one row for each bar, title on the left and graph on the right, and tells the
 * surrounding layout the total height through Layout.PreferredHeight.
 */
#include "ui/cards/UIScenarioBarGraphs.h"

#include "engine/Label.h"
#include "ui/kit/TuvoBarGraph.h"

namespace Tavrine {

using namespace Engine;

constexpr float BarHeight = 55, Pitch = 77, Gap = 30;

UIScenarioBarGraphs::UIScenarioBarGraphs(Node& parent, Options options) : Node(parent) {
    const TextStyle style = {.Font = FontsEnum::Bold,
                             .Size = 50,
                             .Colour = options.TitleColor,
                             .Alignment = TextAlignmentEnum::right,
                             .SingleLine = true};
    // Kept within 260 and 480: a longest title of 300 lets the graphs begin at 330.
    float titles = 260;
    for (const ScenarioBarGraph& bar : options.Bars)
        titles = std::max(titles, MeasureText(Escaped(bar.title), style).x);
    titles = std::min(titles, 480.0f);

    float top = 0;
    for (const ScenarioBarGraph& bar : options.Bars) {
        Add<Label>({.Rect = TopLeft(0, top, titles, BarHeight), .Text = Escaped(bar.title), .Style = style});
        Add<TuvoBarGraph>({.Rect = AcrossTop(top, BarHeight, titles + Gap),
                           .Value = bar.value,
                           .Bar = bar.GraphColor(),
                           .Background = options.Background});
        top += Pitch;
    }
    // The last bar has no gap below it: three bars give 231 - 22 = 209. There must be at least
    // one.
    Layout.PreferredHeight = top - (Pitch - BarHeight);
}

}  // namespace Tavrine
