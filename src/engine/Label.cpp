/*
 * Draws a text into its node's rectangle and measures it for the layout, which asks for the width
 * first, since the height is measured at the width then reached.
 */
#include "engine/Label.h"

#include "engine/Brush.h"

namespace Tavrine::Engine {

Label::Label(Node& parent, Options options)
    : Node(parent, {.Rect = options.Rect, .Layout = options.Layout, .Fit = options.Fit}),
      Text(std::move(options.Text)),
      Style(options.Style) {}

void Label::Draw(Brush& brush) {
    brush.Write(Text, Style, brush.Area());
}

float Label::ContentWidth() const {
    return MeasureText(Text, Style).x;
}
float Label::ContentHeight() const {
    return MeasureText(Text, Style, Width()).y;
}

}  // namespace Tavrine::Engine
