/*
 * Moves the keyboard focus to a button by the letter typed and scrolls it into view, leaving all
 * other keys to the scroll view.
 */
#include "ui/kit/ChoiceList.h"

#include "core/text/Letters.h"
#include "engine/Label.h"
#include "engine/Stage.h"

namespace Tavrine {

using namespace Engine;

// From the one with the keyboard, or from the present choice.
bool ChoiceList::OnKey(const KeyPress& key) {
    if (!key.Letter || key.Control) return ScrollView::OnKey(key);
    const std::vector<Node*> buttons = GetStops();
    auto from = std::ranges::find(buttons, GetStage().Focus());
    if (from == buttons.end()) from = std::ranges::find(buttons, true, &Node::FocusedFirst);
    std::vector<std::string> texts;
    // Every stop needs a label somewhere below it, because at(0) throws on an empty list. The
    // first label is the one compared, without its markup.
    for (const Node* button : buttons) texts.push_back(PlainText(button->AllBelow<Label>().at(0)->Text));
    const int next = Letters::FindNext(key.Letter, texts, static_cast<int>(from - buttons.begin()));
    if (next < 0) return false;
    GetStage().SetFocus(buttons[next]);
    Reveal(*buttons[next]);
    return true;
}

}  // namespace Tavrine
