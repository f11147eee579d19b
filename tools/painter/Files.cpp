#include "Files.h"

#include <fstream>
#include <iterator>
#include <sstream>
#include <stdexcept>

#include "../png/Png.h"
#include "engine/PixelRuns.h"

namespace Tavrine {

namespace fs = std::filesystem;

std::vector<std::string> Words(const std::string& text, char between) {
    std::istringstream in(text);
    std::vector<std::string> words;
    for (std::string word; std::getline(in, word, between);) words.push_back(word);
    return words;
}

Drawings ReadDrawings(const fs::path& folder) {
    Drawings drawings;
    for (const fs::path& path : fs::directory_iterator(folder)) {
        if (path.extension() != ".svg") continue;
        std::ifstream in(path);
        try {
            const std::string text(std::istreambuf_iterator<char>(in), {});
            SvgElement file = ParseSvg(text);
            const std::string sheet = "../../build/sheets/" + path.stem().string() + ".png";
            if (file.Children.empty() || file.Children[0]["href"] != sheet) {
                throw std::runtime_error(
                    "a browser would show an empty sheet: the first element has to be <image href=\"" + sheet +
                    "\" width=\"1600\" height=\"900\"/>");
            }
            for (SvgElement& element : file.Children) {
                element.File = path.stem();
                const std::string id = element["id"];
                drawings[id] = std::move(element);
            }
        } catch (const std::exception& fault) {
            throw std::runtime_error(path.filename().string() + ", " + fault.what());
        }
    }
    return drawings;
}

void WritePicture(cairo_surface_t* picture, const fs::path& path) {
    const cairo_status_t status = cairo_surface_write_to_png(picture, path.c_str());
    if (status != CAIRO_STATUS_SUCCESS) throw std::runtime_error(cairo_status_to_string(status));
}

void WriteWithPalette(cairo_surface_t* picture, const fs::path& path) {
    cairo_surface_flush(picture);
    Pixels pixels{cairo_image_surface_get_width(picture), cairo_image_surface_get_height(picture)};
    const uint8_t* pixel =
        cairo_image_surface_get_data(picture);  // blue, green, red, opacity; colours multiplied by it
    for (int i = 0; i < pixels.Width * pixels.Height; i++, pixel += 4) {
        for (const int part : {2, 1, 0})
            pixels.Bytes.push_back(pixel[3] ? (pixel[part] * 255 + pixel[3] / 2) / pixel[3] : 0);
        pixels.Bytes.push_back(pixel[3]);
    }
    WritePng(pixels, path);
}

void WriteRuns(cairo_surface_t* picture, const fs::path& path) {
    cairo_surface_flush(picture);
    const Engine::RunsHead head = {cairo_image_surface_get_width(picture), cairo_image_surface_get_height(picture)};
    const auto* row = reinterpret_cast<const uint32_t*>(cairo_image_surface_get_data(picture));
    std::vector<Engine::PixelRun> runs;
    for (int y = 0; y < head.Height; y++, row += head.Width) {
        for (int end = 1; end <= head.Width; end++) {
            if (end == head.Width || row[end] != row[end - 1]) runs.push_back({end, row[end - 1]});
        }
    }
    std::ofstream file(path, std::ios::binary);
    file.write(reinterpret_cast<const char*>(&head), sizeof head);
    file.write(reinterpret_cast<const char*>(runs.data()), static_cast<std::streamsize>(runs.size() * sizeof runs[0]));
    if (!file.flush()) throw std::runtime_error("cannot write " + path.string());
}

}  // namespace Tavrine
