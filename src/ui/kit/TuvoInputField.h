#pragma once

#include <functional>

#include "engine/TextField.h"
#include "ui/kit/FieldParts.h"
#include "ui/kit/TuvoText.h"

namespace Tavrine {

struct TuvoInputFieldOptions {
    Engine::Rectangle Rect;  // the height is the field's own
    std::string Title;       // above the box; may be empty
    Engine::PicturePtr TitleEmoji;
    std::string Text;
    std::string Placeholder;
    float BoxHeight = FieldParts::BoxHeight;
    std::vector<std::string> RandomContent;  // "Pick Random" takes one of these; without any there is no such button

    // What is typed may be corrected: after every change, and once more when the player is done, together with the text
    // as it was before.
    std::function<std::string(const std::string& typed)> OnValueChange;
    std::function<std::string(const std::string& typed, const std::string& before)> OnEndEdit;
    Engine::LayoutElement Layout;
};

// A line of text that the player types. Enter goes on to what comes next in its form.
class TuvoInputField : public Engine::Node {
public:
    using Options = TuvoInputFieldOptions;
    explicit TuvoInputField(Node& parent, Options options = {});

    const std::string& GetText() const { return field->Text(); }
    void SetText(std::string text) { field->SetText(std::move(text)); }
    void PickRandom();

    Engine::TextField& Field() const { return *field; }

private:
    std::vector<std::string> randomContent;
    std::string before;
    Engine::TextField* field;
};

}  // namespace Tavrine
