#pragma once

#include <string>
#include <utility>
#include <vector>

#include "engine/Label.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

struct TuvoTableOptions {
    Engine::Rectangle Rect;  // the height is the table's own
    float DesiredWidth = 942;
    std::vector<std::pair<std::string, std::string>> Rows;  // a row without key or value is left out
    Engine::TextStyle Style = {.Font = Engine::FontsEnum::Medium};
    Colour PrimaryColour, SecondaryColour;  // by turns
    float HorizontalInset = 72, VerticalInset = 32;
    Engine::LayoutElement Layout;
};

// Keys and values in stripes, as one block in the middle. What begins with a minus is a debt, and red.
class TuvoTable : public Engine::Node {
public:
    using Options = TuvoTableOptions;
    explicit TuvoTable(Node& parent, Options options = {});

    void SetWidth(float width);  // breaks the lines of its texts for a table of this width

private:
    const float horizontalInset, verticalInset;
    std::vector<Engine::Label*> texts;
};

}  // namespace Tavrine
