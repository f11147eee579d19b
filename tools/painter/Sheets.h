#pragma once

#include <cairo.h>

#include <filesystem>
#include <map>
#include <memory>
#include <mutex>
#include <string>

#include "Svg.h"

namespace Tavrine {

// What an .svg file shows when a browser opens it: a picture of each of its drawings, as the build has just painted them.
class Sheets {
public:
    // Keeps a small copy. Of several pictures of one drawing the one with the last name stays.
    void Add(const SvgElement& drawing, const std::string& name, cairo_surface_t* picture);
    bool Shows(const SvgElement& drawing) const;
    // Writes NAME.png for each NAME.svg.
    void Write(const std::filesystem::path& folder) const;

private:
    struct Sample {
        std::string Name;
        std::shared_ptr<cairo_surface_t> Picture;
    };

    std::mutex adding;
    std::map<std::string, std::map<std::string, Sample>> files;  // by the drawings' ids
};

}  // namespace Tavrine
