/*
 * Turns marked-up text into measured lines, ready to draw. Markup cuts it into spans of one look,
 * and Setter splits these into words, gathers them up to the end of a paragraph, chooses how much
 * room its lines get and places them one by one. Words point to the looks in the spans, so the
 * spans have to outlive the setting. Finished blocks are kept by text, style and width, and
 * measuring takes its numbers from the same blocks as drawing.
 */
#include "engine/Text.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <iterator>
#include <optional>

#include "engine/Fonts.h"
#include "engine/RecentCache.h"

namespace Tavrine::Engine {

namespace {

constexpr float LeastShrinking = 0.4f;
constexpr std::string_view Escape = "\u2060";  // joins words, cannot be seen, and makes "<" a letter when it follows it

// ---- Markup

struct LetterLook {
    FontsEnum Font;
    bool Bold = false, Italic = false, Underlined = false;
    Engine::Colour Colour;
    float Size;

    // Tags and font are weighed together: an i tag on Bold gives BoldItalic, and closing it gives
    // Bold again because Font itself was never changed. A b tag leaves Heavy as it is, since Bold
    // would replace the face that was asked for.
    FontsEnum Face() const {
        const bool slanted = Italic || Font == FontsEnum::Italic || Font == FontsEnum::BoldItalic;
        const bool strong = Bold || Font == FontsEnum::Bold || Font == FontsEnum::BoldItalic;
        if (slanted) return strong ? FontsEnum::BoldItalic : FontsEnum::Italic;
        return Bold && Font != FontsEnum::Heavy ? FontsEnum::Bold : Font;
    }
};

struct Span {
    std::string Text;
    LetterLook Look;
};

std::optional<Colour> ColourNamed(std::string_view name) {
    static constexpr std::pair<std::string_view, uint32_t> Names[] = {
        {"white", 0xFFFFFF}, {"black", 0x000000},  {"red", 0xFF0000},    {"green", 0x008000},
        {"blue", 0x0000FF},  {"yellow", 0xFFFF00}, {"orange", 0xFFA500}, {"grey", 0x808080}};
    for (const auto& [known, digits] : Names) {
        if (name == known) return Rgb(digits);
    }
    uint32_t digits = 0;
    if (name.size() != 7 || name[0] != '#') return {};
    // from_chars stops at the first character that is no hex digit, so the end has to be compared
    // as well: "#12345G" reads five digits without an error and is still refused.
    const auto [end, error] = std::from_chars(name.data() + 1, name.data() + 7, digits, 16);
    if (error != std::errc() || end != name.data() + 7) return {};
    return Rgb(digits);
}

std::optional<FontsEnum> FontNamed(std::string_view name) {
    std::string plain;
    for (const char letter : name) plain += letter >= 'A' && letter <= 'Z' ? static_cast<char>(letter + 32) : letter;
    static constexpr std::pair<std::string_view, FontsEnum> Names[] = {
        {"bolditalic", FontsEnum::BoldItalic}, {"demi", FontsEnum::Demi},     {"heavy", FontsEnum::Heavy},
        {"medium", FontsEnum::Medium},         {"italic", FontsEnum::Italic}, {"bold", FontsEnum::Bold},
        {"regular", FontsEnum::Regular}};
    // The first name found anywhere in the text wins, so the order counts. "Some-BoldItalic"
    // contains "italic" and "bold" too and is only told apart because "bolditalic" is tried first;
    // likewise "DemiBold" gives Demi.
    for (const auto& [known, font] : Names) {
        if (plain.find(known) != std::string::npos) return font;
    }
    return {};
}

// Reads a text with its markup and keeps what it says about the looks in stacks, one for each kind of tag.
class Markup {
public:
    Markup(std::string_view text, const TextStyle& style)
        : look{.Font = style.Font, .Underlined = style.Underlined, .Colour = style.Colour, .Size = style.Size} {
        while (!text.empty()) {
            const size_t open = text.find('<');
            Write(text.substr(0, open));
            if (open == std::string_view::npos) break;
            text.remove_prefix(open + 1);
            const size_t close = text.find('>');
            if (text.starts_with(Escape)) {
                Write("<");
                text.remove_prefix(Escape.size());
            } else if (close != std::string_view::npos && Apply(text.substr(0, close))) {
                text.remove_prefix(close + 1);
            } else {
                // Only the bracket is written as a letter, and reading goes on right behind it. A
                // real tag that follows a stray bracket is therefore still found.
                Write("<");
            }
        }
    }

    std::vector<Span> Spans;

private:
    void Write(std::string_view text) {
        if (text.empty()) return;
        // A span begins with the first letter after a change, not with the tag, so tags with
        // nothing between them leave no empty span. A text made of tags alone has no spans at all.
        if (fresh) Spans.push_back({{}, look});
        fresh = false;
        Spans.back().Text += text;
    }

    // False when this is no tag that we know.
    bool Apply(std::string_view tag) {
        const bool closes = tag.starts_with('/');
        if (closes) tag.remove_prefix(1);
        const size_t equals = tag.find('=');
        const std::string_view name = tag.substr(0, equals);
        std::string_view value = equals == std::string_view::npos ? "" : tag.substr(equals + 1);
        if (value.size() > 1 && value.front() == '"' && value.back() == '"') value = value.substr(1, value.size() - 2);

        bool known = true;
        if (name == "b" || name == "i" || name == "u") {
            if (!value.empty()) return false;
            (name == "b" ? look.Bold : name == "i" ? look.Italic : look.Underlined) = !closes;
        } else if (name == "color") {
            known = Change(look.Colour, colours, closes, closes ? std::nullopt : ColourNamed(value));
        } else if (name == "font") {
            known = Change(look.Font, fonts, closes, closes ? std::nullopt : FontNamed(value));
        } else if (name == "size") {
            float size = 0;
            // A value that isn't a number leaves size at 0, which counts as no value, and the tag
            // is then shown as text. Reading stops behind the number, so "57px" gives 57.
            std::from_chars(value.data(), value.data() + value.size(), size);
            known = Change(look.Size, sizes, closes, size > 0 ? std::optional(size) : std::nullopt);
        } else {
            return false;
        }
        // Keeps an earlier change that no letter has used yet; an unknown tag right behind a known
        // one mustn't undo it.
        fresh = fresh || known;
        return known;
    }

    template <class T>
    static bool Change(T& current, std::vector<T>& earlier, bool closes, std::optional<T> value) {
        if (closes) {
            // A closing tag without an opening one is swallowed and changes nothing.
            if (earlier.empty()) return true;
            current = earlier.back();
            earlier.pop_back();
            return true;
        }
        if (!value) return false;
        earlier.push_back(current);
        current = *value;
        return true;
    }

    LetterLook look;
    bool fresh = true;  // the look has changed since the last span
    std::vector<Colour> colours;
    std::vector<FontsEnum> fonts;
    std::vector<float> sizes;
};

// ---- Lines

struct Part {  // of a word: in one look
    std::string Text;
    const LetterLook* Look;
    float Width;
};

// Parts are never empty strings, though a word may have no parts: two blanks in a row have such a
// word between them. Width leaves out the blank behind the word, because that may hang over the
// end of a line.
struct Word {
    std::vector<Part> Parts;
    float Width = 0;
    const LetterLook* Blank = nullptr;  // the look of the blank behind it
    bool EndsLine = false;
};

// Bytes of the form 10xxxxxx continue a UTF-8 character. At the start of "é", which takes two
// bytes, this gives 2.
size_t CharacterLength(std::string_view text) {
    size_t length = 1;
    while (length < text.size() && (text[length] & 0xC0) == 0x80) length++;
    return length;
}

int CountCharacters(std::string_view text) {
    return static_cast<int>(std::count_if(text.begin(), text.end(), [](char byte) { return (byte & 0xC0) != 0x80; }));
}

class Setter {
public:
    // A width of 0 switches off all wrapping. A single line is set at its natural width here and
    // shrunk afterwards in LayOutText.
    Setter(const TextStyle& style, float width) : style(style), width(style.SingleLine ? 0 : width) {}

    void Set(const std::vector<Span>& spans) {
        if (spans.empty()) return;
        // Lives on from one span to the next, since a change of look doesn't end a word: a word
        // with a bold first letter is one word with two parts and can't be torn between them.
        Word word;
        for (const Span& span : spans) {
            std::string_view text = span.Text;
            while (true) {
                const size_t end = text.find_first_of(" \n");
                if (end != 0 && !text.empty()) Append(word, std::string(text.substr(0, end)), span.Look);
                if (end == std::string_view::npos) break;
                word.Blank = &span.Look;
                word.EndsLine = text[end] == '\n';
                Take(std::exchange(word, {}));
                text.remove_prefix(end + 1);
            }
        }
        // The last word ends its line even when it is empty. A text that ends in a line break so
        // gets one more line, whose height comes from the look of this blank.
        word.Blank = &spans.back().Look;
        word.EndsLine = true;
        Take(std::move(word));
    }

    TextBlock Block;

private:
    float WidthOf(const std::string& text, const LetterLook& look) const {
        return Fonts::WordWidth(look.Face(), text) * look.Size + CountCharacters(text) * style.LetterSpacing;
    }

    float BlankWidth(const LetterLook& look) const {
        return Fonts::SpaceWidth(look.Face()) * look.Size + style.LetterSpacing;
    }

    void Append(Word& word, std::string text, const LetterLook& look) const {
        const float partWidth = WidthOf(text, look);
        word.Width += partWidth;
        word.Parts.push_back({std::move(text), &look, partWidth});
    }

    void Take(Word word) {
        const bool ends = word.EndsLine;
        paragraph.push_back(std::move(word));
        // Nothing is placed before the paragraph is complete, because joining words and choosing
        // the room both need to see all of it.
        if (!ends) return;
        JoinWhatClings();
        const float room = Room();
        for (Word& next : paragraph) Place(std::move(next), room);
        paragraph.clear();
    }

    // From the end: "(Age 33)" is whole before it follows its name.
    void JoinWhatClings() {
        for (size_t next = paragraph.size() - 1; next > 0; next--) {
            if (!Clings(paragraph[next - 1], paragraph[next])) continue;
            Join(paragraph[next - 1], std::move(paragraph[next]));
            paragraph.erase(paragraph.begin() + next);
        }
    }

    // What would read torn at the end of a line goes on with the next word, where a line can hold both: "Mr. Syed",
    // "Jada (Cat)", "361 Parliament Blvd", "1,200 fleas".
    bool Clings(const Word& word, const Word& next) const {
        if (word.Parts.empty() || next.Parts.empty()) return false;
        static constexpr std::string_view Starts[] = {"Mr.", "Mrs.", "Ms.", "Mx.", "Dr.", "(Age"};
        const std::string& end = word.Parts.back().Text;
        const auto ends = [&](std::string_view start) { return end.ends_with(start); };
        const auto isDigit = [](char letter) { return letter >= '0' && letter <= '9'; };
        // Only the first and the last character are looked at, which lets "1,200" count as a
        // number. Reading them is possible because no part is empty.
        const bool isNumber = isDigit(end.front()) && isDigit(end.back());
        return (isNumber || next.Parts.front().Text.starts_with('(') || std::ranges::any_of(Starts, ends)) &&
               (width == 0 || word.Width + BlankWidth(*word.Blank) + next.Width <= width);
    }

    // The blank between the two becomes a part of its own, so no line can end there. With widths
    // of 40 and 60 and a blank of 10, the joined word is 110 wide. What stood behind the second
    // word, blank or line end, now stands behind both.
    void Join(Word& word, Word next) const {
        const float blank = BlankWidth(*word.Blank);
        word.Parts.push_back({" ", word.Blank, blank});
        std::ranges::move(next.Parts, std::back_inserter(word.Parts));
        word.Width += blank + next.Width;
        word.Blank = next.Blank;
        word.EndsLine = next.EndsLine;
    }

    float Room() const {
        if (style.Alignment == TextAlignmentEnum::center) return EvenRoom();
        return style.Alignment == TextAlignmentEnum::left ? RoomWithCompany() : width;
    }

    // The least width at which the paragraph needs no more lines than it does anyway: they come out about as long as
    // each other, and no last word is left alone.
    float EvenRoom() const {
        // Halves the span between two bounds. The lower one starts at the widest word; the upper
        // one is always a width that needs no more than the given lines, so it can be returned at
        // any time. With a widest word of 100 and a width of 400 it tries 250; if the lines still
        // suffice, 175 is next. It stops when the bounds are within 2 units. A word wider than the
        // whole width keeps the loop from starting.
        float tooNarrow = std::ranges::max_element(paragraph, {}, &Word::Width)->Width, room = width;
        const int lines = CountLines(width);
        while (lines > 1 && room - tooNarrow > 2) {
            const float middle = (tooNarrow + room) / 2;
            (CountLines(middle) > lines ? tooNarrow : room) = middle;
        }
        return room;
    }

    // The whole width, or a little less where that gives a lonely last word company without a further line.
    float RoomWithCompany() const {
        constexpr float Least = 0.8f, Less = 0.02f;
        int wordsInLastLine = 0;
        const int lines = CountLines(width, &wordsInLastLine);
        if (lines == 1 || wordsInLastLine > 1) return width;
        // Tries 98 %, 96 % and so on down to 80 % of the width. The half step in the condition
        // keeps rounding from dropping the last try. Words that were joined count as one here.
        for (float part = 1 - Less; part > Least - Less / 2; part -= Less) {
            if (CountLines(width * part, &wordsInLastLine) > lines) break;
            if (wordsInLastLine > 1) return width * part;
        }
        return width;
    }

    // Goes through the paragraph as Place does, but without cutting words. The blank behind a word
    // counts only once another word follows: in a room of 100 with blanks of 10, words of 40 and
    // 50 share a line, as 50 + 50 doesn't exceed it.
    int CountLines(float room, int* wordsInLastLine = nullptr) const {
        int lines = 1, words = 0;
        float taken = 0;
        for (const Word& word : paragraph) {
            if (room > 0 && taken > 0 && taken + word.Width > room) {
                lines++;
                words = 0;
                taken = 0;
            }
            words++;
            taken += word.Width + BlankWidth(*word.Blank);
        }
        if (wordsInLastLine) *wordsInLastLine = words;
        return lines;
    }

    void Place(Word word, float room) {
        if (room > 0 && !line.empty() && used + word.Width > room) EndLine();
        // Cutting goes by the whole width, not by the room. A word that is wider than the room but
        // not than the width stands uncut on a line of its own.
        while (width > 0 && line.empty() && word.Width > width) {
            Word rest = Cut(word);
            if (rest.Parts.empty()) {
                // Cut hands the line end to the rest. When there is no rest, as with a single
                // letter wider than the line, it has to be taken back, or the paragraph's last
                // line would never be finished.
                word.EndsLine = rest.EndsLine;
                break;
            }
            line.push_back(std::move(word));
            EndLine();
            word = std::move(rest);
        }
        used += word.Width + BlankWidth(*word.Blank);
        const bool ends = word.EndsLine;
        line.push_back(std::move(word));
        if (ends) EndLine();
    }

    // Leaves as much of a word as fits on a line, at least one letter, and returns the rest.
    Word Cut(Word& word) const {
        Word head = {.Blank = word.Blank}, rest = {.Blank = word.Blank, .EndsLine = word.EndsLine};
        for (const Part& part : word.Parts) {
            size_t taken = 0;
            // Once something has gone into the rest, later parts follow it whole, even if they
            // were narrow enough to fit. Otherwise letters would change their order.
            while (rest.Parts.empty() && taken < part.Text.size()) {
                const size_t next = taken + CharacterLength(std::string_view(part.Text).substr(taken));
                const bool first = head.Parts.empty() && taken == 0;
                // The first character is taken however wide it is. Without that, the head could
                // stay empty and Place would cut the same word forever.
                if (!first && head.Width + WidthOf(part.Text.substr(0, next), *part.Look) > width) break;
                taken = next;
            }
            if (taken > 0) Append(head, part.Text.substr(0, taken), *part.Look);
            if (taken < part.Text.size()) Append(rest, part.Text.substr(taken), *part.Look);
        }
        word = std::move(head);
        return rest;
    }

    void EndLine() {
        TextLine set;
        float largest = 0, x = 0;
        for (size_t i = 0; i < line.size(); i++) {
            const Word& word = line[i];
            largest = std::max(largest, word.Blank->Size);
            for (const Part& part : word.Parts) {
                largest = std::max(largest, part.Look->Size);
                AddRun(set, part, x);
                x += part.Width;
            }
            // The blank behind the last word is neither drawn nor counted, so it can't shift a
            // line that is centred or set to the right.
            if (i + 1 < line.size()) {
                AddRun(set, {" ", word.Blank, BlankWidth(*word.Blank)}, x);
                x += BlankWidth(*word.Blank);
            }
        }
        const float height = largest * style.LineHeight;
        constexpr float Letters = Fonts::LineAscent + Fonts::LineDescent;
        set.Width = x;
        // At size 50 and a LineHeight of 1.2 the line is 60 high. What ascent and descent leave of
        // that is split evenly above and below the letters. Block.Height is still the top of this
        // line here, so it must grow only afterwards.
        set.Baseline = Block.Height + (height - Letters * largest) / 2 + Fonts::LineAscent * largest;
        Block.Width = std::max(Block.Width, x);
        Block.Height += height;
        Block.Lines.push_back(std::move(set));
        line.clear();
        used = 0;
    }

    // Neighbours in the same look make one run, which is drawn in one piece.
    void AddRun(TextLine& set, const Part& part, float x) const {
        const LetterLook& look = *part.Look;
        TextRun run = {part.Text, look.Face(), look.Size, look.Colour, look.Underlined, x, part.Width};
        if (!set.Runs.empty()) {
            TextRun& last = set.Runs.back();
            // Compares the values and not the pointers, since different spans can have the same
            // look. The run keeps the x of its first piece, which holds because pieces are added
            // from left to right without gaps.
            if (last.Font == run.Font && last.Size == run.Size && last.Colour == run.Colour &&
                last.Underlined == run.Underlined) {
                last.Text += run.Text;
                last.Width += run.Width;
                return;
            }
        }
        set.Runs.push_back(std::move(run));
    }

    const TextStyle& style;
    float width;
    std::vector<Word> paragraph;
    std::vector<Word> line;
    float used = 0;  // by the words of this line and the blanks behind them
};

struct BlockKey {
    std::string Text;
    TextStyle Style;
    float Width;
    bool operator==(const BlockKey&) const = default;
};
struct BlockHash {
    size_t operator()(const BlockKey& key) const {
        size_t hash = std::hash<std::string>()(key.Text);
        // A few fields are enough for the hash. Keys that differ only in others, such as the
        // alignment, share a hash and are told apart by the comparison, which covers the whole
        // style.
        for (const float part : {key.Width, key.Style.Size, static_cast<float>(key.Style.Font), key.Style.Colour.r}) {
            hash = hash * 31 + std::hash<float>()(part);
        }
        return hash;
    }
};

}  // namespace

std::shared_ptr<const TextBlock> LayOutText(std::string_view text, const TextStyle& style, float width) {
    static RecentCache<BlockKey, std::shared_ptr<const TextBlock>, BlockHash> blocks(1000);
    const BlockKey key = {std::string(text), style, width};
    if (const auto* known = blocks.Find(key)) return *known;

    Setter setter(style, width);
    // The temporary Markup lives until the end of this statement, as long as the setter needs its
    // looks. The finished runs hold copies.
    setter.Set(Markup(text, style).Spans);
    TextBlock& block = setter.Block;
    if (style.SingleLine && width > 0 && block.Width > width) {
        // A line of 400 in a width of 200 gets a scale of 0.5. One of 800 stops at 0.4, is 320
        // wide and still sticks out. Only the block's measures are scaled; its lines and runs keep
        // their full size, so whoever uses them has to multiply by Scale.
        block.Scale = std::max(LeastShrinking, width / block.Width);
        block.Width *= block.Scale;
        block.Height *= block.Scale;
    }
    return blocks.Put(key, std::make_shared<TextBlock>(std::move(block)));
}

Vec2 MeasureText(std::string_view text, const TextStyle& style, float width) {
    const auto block = LayOutText(text, style, width);
    return {block->Width, block->Height};
}

std::string Escaped(std::string_view typed) {
    std::string escaped;
    for (size_t i = 0; i < typed.size(); i++) {
        escaped += typed[i];
        // Looking at what follows the bracket keeps a second pass from adding another joiner.
        if (typed[i] == '<' && !typed.substr(i + 1).starts_with(Escape)) escaped += Escape;
    }
    return escaped;
}

std::string ColorToHex(const Colour& colour) {
    const auto part = [](float value) {
        // Clamped before the cast, as a byte would wrap around outside 0 to 255. A part of 0.5
        // becomes 128, written as 80.
        return static_cast<uint8_t>(std::lround(std::clamp(value, 0.0f, 1.0f) * 255));
    };
    char digits[7];
    std::snprintf(digits, sizeof digits, "%02X%02X%02X", part(colour.r), part(colour.g), part(colour.b));
    return digits;
}

std::string PlainText(std::string_view text) {
    std::string plain;
    // The default style does no harm, since only the letters are used. Unknown tags stay, and
    // joiners behind a bracket go, which undoes Escaped.
    for (const Span& span : Markup(text, {}).Spans) plain += span.Text;
    return plain;
}

}  // namespace Tavrine::Engine
