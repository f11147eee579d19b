#include "Accessories.h"

#include <memory>

#include "Files.h"

namespace Tavrine {

bool DrawAccessories(const std::filesystem::path& assets, const std::string& letters,
                     const std::filesystem::path& pictures, Sheets& sheets) {
    const Drawings drawings = ReadDrawings(assets);
    std::vector<std::string> names;
    for (const auto& [name, drawing] : drawings)
        if (!drawing["viewBox"].empty()) names.push_back(name);
    std::filesystem::create_directories(pictures);
    const auto begin = [&] {
        const auto painter = std::make_shared<Painter>(drawings, letters);
        painter->Values = {{"color", "000000"}};
        return [&, painter](size_t job) {
            const std::vector<std::string> box = Words(drawings.at(names[job])["viewBox"], ' ');
            cairo_surface_t* picture =
                cairo_image_surface_create(CAIRO_FORMAT_ARGB32, std::stoi(box.at(2)), std::stoi(box.at(3)));
            sheets.Add(painter->Draw(names[job], picture), names[job], picture);
            WriteRuns(picture, pictures / (names[job] + ".runs"));
            cairo_surface_destroy(picture);
        };
    };
    return DoAll(names.size(), begin, [&](size_t job) { return names[job]; });
}

}  // namespace Tavrine
