#include "Svg.h"

#include <algorithm>
#include <cstring>
#include <stdexcept>
#include <utility>

namespace Tavrine {

const std::string& SvgElement::operator[](const std::string& attribute) const {
    static const std::string none;
    const auto found = Attributes.find(attribute);
    return found == Attributes.end() ? none : found->second;
}

namespace {

class Parser {
public:
    explicit Parser(const std::string& file) : file(file) {}

    SvgElement Document() {
        SkipToTag();
        SvgElement root = Element();
        if (root.Name != "svg") Fail("<svg> is missing");
        return root;
    }

private:
    [[noreturn]] void Fail(const std::string& what) const {
        const auto line = 1 + std::count(file.begin(), file.begin() + std::min(at, file.size()), '\n');
        throw std::runtime_error("line " + std::to_string(line) + ": " + what);
    }

    bool Takes(const char* text) {
        if (file.compare(at, std::strlen(text), text) != 0) return false;
        at += std::strlen(text);
        return true;
    }

    std::string Until(const char* ends) {
        const size_t end = file.find_first_of(ends, at);
        if (end == std::string::npos) Fail("the file ends too early");
        const size_t begin = std::exchange(at, end);
        return file.substr(begin, end - begin);
    }

    void SkipBlanks() { at = std::min(file.find_first_not_of(" \n\t\r", at), file.size()); }

    // The text up to the next tag, with comments taken out.
    std::string SkipToTag() {
        std::string text;
        while (true) {
            text += Until("<");
            if (!Takes("<!--")) return text;
            at = file.find("-->", at);
            if (at == std::string::npos) Fail("a comment has no end");
            at += 3;
        }
    }

    SvgElement Element() {
        if (!Takes("<")) Fail("expected a tag");
        SvgElement element = {.Name = Until(" \n/>")};
        for (SkipBlanks(); !Takes(">"); SkipBlanks()) {
            if (Takes("/>")) return element;
            const std::string name = Until("=");
            if (!Takes("=\"")) Fail("the value of " + name + " is not in quotes");
            const std::string& value = element.Attributes[name] = Until("\"");
            if (name == "color" && value == "currentColor")
                Fail("color can't be currentColor: leave it out to inherit it");
            at++;
        }
        while (true) {
            element.Text += SkipToTag();
            if (Takes("</")) break;
            element.Children.push_back(Element());
        }
        if (Until(">") != element.Name) Fail("<" + element.Name + "> is not closed");
        at++;
        return element;
    }

    const std::string& file;
    size_t at = 0;
};

}  // namespace

SvgElement ParseSvg(const std::string& file) {
    return Parser(file).Document();
}

}  // namespace Tavrine
