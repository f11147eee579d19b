/*
 * Turns the text of an .svg file into a tree of SvgElement with expat. ParseSvg hands expat a
 * stack of open elements; Open pushes onto it, AddText adds to the top, and Close moves the top
 * into its parent. File stays empty here, so whoever needs it has to set it.
 */
#include "Svg.h"

#include <expat.h>

#include <memory>
#include <sstream>
#include <stdexcept>
#include <utility>

namespace Tavrine {

const std::string& SvgElement::operator[](const std::string& attribute) const {
    // Static, so that the returned reference outlives the call.
    static const std::string none;
    const auto found = Attributes.find(attribute);
    return found == Attributes.end() ? none : found->second;
}

namespace {

using Elements = std::vector<SvgElement>;  // those that aren't closed yet, the innermost last

void Open(void* open, const char* name, const char** attributes) {
    SvgElement element = {.Name = name};
    // Names and values take turns in the array, and a null ends it.
    for (; *attributes; attributes += 2) {
        if (std::string(attributes[0]) != "style") {
            element.Attributes[attributes[0]] = attributes[1];
            continue;
        }
        // "fill:red; stroke:blue" becomes two attributes. Whichever of `style` and a plain
        // attribute stands later in the tag wins. Spaces are skipped only before a name or value,
        // not after it.
        std::istringstream style(attributes[1]);
        for (std::string setting, value; std::getline(style >> std::ws, setting, ':');) {
            std::getline(style >> std::ws, value, ';');
            element.Attributes[setting] = value;
        }
    }
    static_cast<Elements*>(open)->push_back(std::move(element));
}

void Close(void* open, const char*) {
    Elements& elements = *static_cast<Elements*>(open);
    SvgElement element = std::move(elements.back());
    elements.pop_back();
    // Works for the root too, because the stack starts with a nameless element below it.
    elements.back().Children.push_back(std::move(element));
}

void AddText(void* open, const char* text, int length) {
    // Expat may deliver one text in several pieces, without a closing zero, so each is appended by
    // its length.
    static_cast<Elements*>(open)->back().Text.append(text, length);
}

}  // namespace

SvgElement ParseSvg(const std::string& file) {
    const std::unique_ptr<XML_ParserStruct, decltype(&XML_ParserFree)> parser(XML_ParserCreate(nullptr),
                                                                              XML_ParserFree);
    // The nameless element that receives the root as its child.
    Elements open(1);
    XML_SetUserData(parser.get(), &open);
    XML_SetElementHandler(parser.get(), Open, Close);
    XML_SetCharacterDataHandler(parser.get(), AddText);
    if (XML_Parse(parser.get(), file.data(), static_cast<int>(file.size()), true) != XML_STATUS_OK) {
        throw std::runtime_error("line " + std::to_string(XML_GetCurrentLineNumber(parser.get())) + ": " +
                                 XML_ErrorString(XML_GetErrorCode(parser.get())));
    }
    // XML that parses has exactly one root, so the child is there.
    return open[0].Children[0];
}

}  // namespace Tavrine
