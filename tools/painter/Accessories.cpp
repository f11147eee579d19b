#include "Accessories.h"

#include "../Assets.h"
#include "Files.h"

namespace Tavrine {

bool DrawAccessories(const std::filesystem::path& assets, const std::string& letters,
                     const std::filesystem::path& pictures, Sheets& sheets) {
    const Drawings drawings = ReadDrawings(assets);
    std::vector<std::string> names;
    for (const auto& [name, drawing] : drawings)
        if (!drawing["viewBox"].empty()) names.push_back(name);
    std::filesystem::create_directories(pictures);
    return DoAll(names, std::identity(), [&](const std::string& name) {
        thread_local Painter painter(drawings, letters);
        painter.Values = {{"color", "000000"}};
        const std::vector<std::string> box = Words(drawings.at(name)["viewBox"], ' ');
        cairo_surface_t* picture =
            cairo_image_surface_create(CAIRO_FORMAT_ARGB32, std::stoi(box.at(2)), std::stoi(box.at(3)));
        sheets.Add(painter.Draw(name, picture), name, picture);
        WriteRuns(picture, pictures / (name + ".runs"));
        cairo_surface_destroy(picture);
    });
}

}  // namespace Tavrine
