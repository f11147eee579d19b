#pragma once

#include <map>
#include <string>
#include <vector>

namespace Tavrine {

// A part of a drawing, as it stands in an .svg file.
struct SvgElement {
    std::string Name;
    std::map<std::string, std::string> Attributes;  // with what stands in `style`
    std::string Text;
    std::vector<SvgElement> Children;
    std::string File;  // of a whole drawing: "cars"

    const std::string& operator[](const std::string& attribute) const;  // empty when it isn't there
};

// Fails with a message that names the line when the file is no XML.
SvgElement ParseSvg(const std::string& file);

}  // namespace Tavrine
