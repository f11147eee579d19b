/*
 * Prints the stage as lines of text whenever they differ from what was printed last. OnLateFrame
 * counts keys and waits until the stage is calm, then Read walks the nodes and collects the lines.
 */
#include "engine/ScreenReader.h"

#include <algorithm>
#include <cstdio>
#include <optional>

#include "engine/Image.h"
#include "engine/Label.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"

namespace Tavrine::Engine {

namespace {

std::string Words(const Label& label) {
    std::string words = PlainText(label.Text);
    std::ranges::replace(words, '\n', ' ');
    return words;
}

// Labels "Yes" and "Enter" in one button give "Yes | Enter".
std::string Caption(const Node& button) {
    std::string caption;
    for (const Label* label : button.AllBelow<Label>()) {
        if (!label->Text.empty()) caption += (caption.empty() ? "" : " | ") + Words(*label);
    }
    return caption.empty() ? button.Name : caption;
}

struct Line {
    std::string Text;
    std::optional<Vec2> Place;  // of a text, which may be painted over
};

// From back to front, as it is drawn. The words in a button belong to it.
void Read(const Node& node, std::vector<Line>& lines, bool isInButton = false) {
    if (!node.IsOn() || node.Opacity <= 0) return;
    Stage& stage = node.GetStage();
    if (const auto* image = dynamic_cast<const Image*>(&node); image && image->Solid && image->Colour.a > 0) {
        // Takes back texts whose middle lies under this image, even if it is translucent. Lines of
        // buttons have no place and stay; for them IsReachable decides.
        std::erase_if(lines, [&](const Line& line) { return line.Place && node.Contains(*line.Place); });
    }
    if (node.Focusable) {
        if (stage.IsReachable(node)) lines.push_back({(stage.Focus() == &node ? "focus " : "button ") + Caption(node)});
        // The flag is passed by value, so it holds for the nodes below this one and not for its
        // siblings.
        isInButton |= node.TakesPresses;
    }
    if (const auto* label = dynamic_cast<const Label*>(&node); label && !isInButton && !label->Text.empty()) {
        const Vec2 middle = node.ToStage(node.ActualSize() * 0.5f);
        if (stage.Root().Contains(middle)) lines.push_back({"text " + Words(*label), middle});
    }
    for (const Node* child : node.Children()) Read(*child, lines, isInButton);
}

}  // namespace

ScreenReader::ScreenReader(Node& root) : Component(root) {
    FollowFrames();
}

void ScreenReader::OnLateFrame() {
    Stage& stage = GetStage();
    const int keysBefore = keys;
    // Relies on the order of KEY: those from LEFT to PAGE_DOWN are counted.
    for (int key = static_cast<int>(KEY::LEFT); key <= static_cast<int>(KEY::PAGE_DOWN); key++)
        keys += stage.WentDown(static_cast<KEY>(key));
    if (keys != keysBefore) return;  // what the key has done is laid out only after this call
    const InputManager& gate = stage.Input();
    // What was said stays unchanged here, so a change made meanwhile is told in the first calm
    // frame.
    if (IsInTransit() || gate.IsPointerClicked() || !gate.ReadyToClick() || stage.IsButtonHeldByKey()) return;

    // The count is part of the text, so a key that changes nothing else is still answered.
    std::vector<Line> lines = {{"keys " + std::to_string(keys)}};
    Read(Owner(), lines);
    std::string all;
    for (const Line& line : lines) all += line.Text + '\n';
    if (all == said) return;
    said = std::move(all);
    // puts adds a line break to the one already there, which makes the empty line at the end. The
    // flush matters when the output is a pipe, which is buffered.
    std::puts(said.c_str());
    std::fflush(stdout);
}

}  // namespace Tavrine::Engine
