/*
 * Edits one text through two byte offsets, caret and mark; what lies between them is selected, and
 * when they are equal nothing is. Typing, pasting, cutting and deleting all end in Insert, which
 * replaces the selection and hands the result to SetText, where the Changed handler may alter or
 * refuse it. Focus begins and ends the editing. Places on the screen are measured from the text
 * each time, with the same layout that draws it.
 */
#include "engine/TextField.h"

#include <SDL.h>

#include <tuple>

#include "engine/Stage.h"

namespace Tavrine::Engine {

namespace {

bool IsMiddleOfCharacter(char byte) {
    return (byte & 0xC0) == 0x80;
}

// Steps over whole UTF-8 characters, so that no offset lands inside one: from 0 in "é" it goes to
// 2. At the end it stays where it is.
size_t After(const std::string& text, size_t place) {
    if (place < text.size()) place++;
    while (place < text.size() && IsMiddleOfCharacter(text[place])) place++;
    return place;
}

size_t Before(const std::string& text, size_t place) {
    if (place > 0) place--;
    while (place > 0 && IsMiddleOfCharacter(text[place])) place--;
    return place;
}

}  // namespace

TextField::TextField(Node& parent, Options options)
    : Image(parent, std::move(options.Look)),
      Style(options.Style),
      PlaceholderStyle(options.PlaceholderStyle),
      Placeholder(std::move(options.Placeholder)),
      Caret(options.Caret),
      Changed(std::move(options.Changed)),
      Ended(std::move(options.Ended)),
      text(std::move(options.Text)),
      inset(options.Inset),
      caret(text.size()),
      mark(text.size()) {
    TakesPresses = TakesDrags = TakesText = Focusable = true;
}

void TextField::SetText(std::string newText) {
    if (newText == text) return;
    text = std::move(newText);
    // The new text may be shorter or have other characters at this offset, so the caret is cut to
    // its length and then moved back to the start of a character. Any selection is lost.
    caret = mark = std::min(caret, text.size());
    while (caret > 0 && caret < text.size() && IsMiddleOfCharacter(text[caret])) caret = --mark;
    if (Changed) Changed(std::string(text));  // a copy: the handler may set the text again
}

// ---- What it shows

Box TextField::TextBox() const {
    return {inset, 0, std::max(0.0f, Width() - 2 * inset), Height()};
}

float TextField::PlaceOf(size_t index) const {
    // A style that shrinks is scaled by the width of the field, so everything measured at full
    // size must be scaled alike. With a text of 400 in a box of 300, the scale is 0.75 and a
    // beginning 200 wide ends at 150 behind the inset.
    const float scale = LayOutText(Escaped(text), Style, TextBox().width)->Scale;
    const float whole = MeasureText(Escaped(text), Style).x * scale;
    const float room = TextBox().width - whole;
    const float start = Style.Alignment == TextAlignmentEnum::left     ? 0
                        : Style.Alignment == TextAlignmentEnum::center ? room / 2
                                                                       : room;
    return inset + start + MeasureText(Escaped(text.substr(0, index)), Style).x * scale;
}

size_t TextField::IndexAt(float x) const {
    size_t best = 0;
    for (size_t i = 0; i < text.size();) {
        const size_t next = After(text, i);
        // The nearer edge of a character wins: for one from 10 to 30, an x of 19 gives the place
        // before it and 21 the place behind.
        if (x < (PlaceOf(i) + PlaceOf(next)) / 2) return i;
        best = i = next;
    }
    return best;
}

void TextField::Draw(Brush& brush) {
    Image::Draw(brush);
    const float height = Style.Size * 1.14f, bottom = (Height() - height) / 2;
    if (editing && caret != mark) {
        const float from = PlaceOf(std::min(caret, mark)), to = PlaceOf(std::max(caret, mark));
        brush.Fill({from, bottom, to - from, height}, Caret.WithAlpha(0.25f));
    }
    if (text.empty()) {
        brush.Write(Escaped(Placeholder), PlaceholderStyle, TextBox());
    } else {
        brush.Write(Escaped(text), Style, TextBox());
    }
    if (editing) brush.Fill({PlaceOf(caret) + (caret == text.size() ? 4 : -2), bottom, 5, height}, Caret);
}

// ---- Editing

// The first press selects everything, as the tab key does, so that typing replaces a suggestion.
void TextField::OnPointerDown(const Pointer& pointer) {
    // Has to be read first, since getting the focus sets editing.
    const bool wasEditing = editing;
    GetStage().SetFocus(this);
    if (wasEditing) caret = mark = IndexAt(FromStage(pointer.Position).x);
}

void TextField::OnDrag(const Pointer& pointer) {
    // Taken from the start of the press each time, which also replaces the selection of everything
    // that a first press made.
    mark = IndexAt(FromStage(pointer.Start).x);
    caret = IndexAt(FromStage(pointer.Position).x);
}

void TextField::OnFocus(bool focused) {
    // Being told the same twice changes nothing, so Ended is called once for each editing.
    if (editing == focused) return;
    editing = focused;
    if (editing) {
        mark = 0;
        caret = text.size();
    } else if (Ended) {
        Ended(std::string(text));
    }
}

void TextField::OnText(const std::string& typed) {
    Insert(typed);
}

// With "hello", offsets 1 and 3 and a typed "a", the text becomes "halo" and the caret stands at
// 2. An empty string deletes the selection.
void TextField::Insert(const std::string& typed) {
    const size_t from = std::min(caret, mark), to = std::max(caret, mark);
    if (from == to && typed.empty()) return;
    const std::string before = text, changed = text.substr(0, from) + typed + text.substr(to);
    const std::pair place = {caret, mark};
    // Comes before SetText, which corrects the caret if the handler shortens the text.
    caret = mark = from + typed.size();
    SetText(changed);
    // The handler has put the old text back, so the old offsets fit again.
    const bool isRefused = text == before && changed != before;
    if (isRefused) std::tie(caret, mark) = place;
}

bool TextField::OnKey(const KeyPress& key) {
    if (key.Control) {
        const std::string selected = text.substr(std::min(caret, mark), caret > mark ? caret - mark : mark - caret);
        if (key.Letter == 'a') {
            mark = 0;
            caret = text.size();
        } else if (key.Letter == 'c' || key.Letter == 'x') {
            if (!selected.empty()) SDL_SetClipboardText(selected.c_str());
            if (key.Letter == 'x' && !selected.empty()) Insert("");
        } else if (key.Letter == 'v') {
            char* pasted = SDL_GetClipboardText();
            std::string line = pasted ? pasted : "";
            SDL_free(pasted);
            std::replace_if(
                line.begin(), line.end(), [](char c) { return c == '\n' || c == '\r' || c == '\t'; }, ' ');
            Insert(line);
        }
        return true;
    }
    const auto moveTo = [&](size_t place) {
        caret = place;
        if (!key.Shift) mark = place;
    };
    switch (key.Key) {
        case KEY::ENTER:
        case KEY::ESCAPE:
            // A held key is taken but doesn't end the editing.
            if (!key.Repeated) GetStage().SetFocus(nullptr);
            return true;
        case KEY::LEFT:
            moveTo(Before(text, caret));
            return true;
        case KEY::RIGHT:
            // Holding the key stops at the end; only a fresh press leads out of the field.
            if (caret == mark && caret == text.size() && !key.Repeated) return false;  // on to what stands beside it
            moveTo(After(text, caret));
            return true;
        case KEY::HOME:
            moveTo(0);
            return true;
        case KEY::END:
            moveTo(text.size());
            return true;
        case KEY::BACKSPACE:
            // Without a selection, the character before the caret is selected and then deleted. At
            // the start both offsets stay 0, and Insert does nothing.
            if (caret == mark) mark = Before(text, caret);
            Insert("");
            return true;
        case KEY::DELETE:
            if (caret == mark) mark = After(text, caret);
            Insert("");
            return true;
        case KEY::OTHER:
        case KEY::SPACE:
            return true;  // comes as text
        default:
            return false;
    }
}

}  // namespace Tavrine::Engine
