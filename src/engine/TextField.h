#pragma once

#include <functional>

#include "engine/Image.h"
#include "engine/Label.h"

namespace Tavrine::Engine {

struct TextFieldOptions {
    ImageOptions Look;
    std::string Text;
    TextStyle Style = {.Alignment = TextAlignmentEnum::left, .SingleLine = true};
    std::string Placeholder;
    TextStyle PlaceholderStyle = {.Alignment = TextAlignmentEnum::left, .SingleLine = true};
    Engine::Colour Caret = Black;
    float Inset = 36;                                 // from the edge to the text
    std::function<void(const std::string&)> Changed;  // the text really changed, by typing or from code
    std::function<void(const std::string&)> Ended;    // Enter, Escape, or a press somewhere else
};

// One line in which the player types. What is typed is never read as markup. `Changed` may set the text again.
class TextField : public Image {
public:
    using Options = TextFieldOptions;
    explicit TextField(Node& parent, Options options = {});

    const std::string& Text() const { return text; }
    void SetText(std::string newText);
    bool IsEditing() const { return editing; }

    TextStyle Style, PlaceholderStyle;
    std::string Placeholder;
    Engine::Colour Caret;
    std::function<void(const std::string&)> Changed, Ended;

    void Draw(Brush& brush) override;
    void OnPointerDown(const Pointer& pointer) override;
    void OnDrag(const Pointer& pointer) override;
    void OnFocus(bool focused) override;
    bool OnKey(const KeyPress& key) override;
    void OnText(const std::string& typed) override;

private:
    void Insert(const std::string& typed);
    Box TextBox() const;
    float PlaceOf(size_t index) const;  // how far right the text has come before that byte
    size_t IndexAt(float x) const;

    std::string text;
    float inset;
    size_t caret = 0, mark = 0;  // in bytes; what lies between them is selected
    bool editing = false;
};

}  // namespace Tavrine::Engine
