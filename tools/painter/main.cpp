// Draws the pictures of the interface.
//
//     painter ASSETS FONTS PICTURES
//
// reads colours.csv, pictures.csv and the .svg files in ASSETS and writes one PNG file for each picture and look into
// PICTURES: those that are the same everywhere at its top, others in a folder for their edition, for the dark, or for both.
#include <atomic>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <sstream>
#include <thread>

#include "Painter.h"

namespace Tavrine {
namespace {

namespace fs = std::filesystem;
using Palette = std::map<std::string, std::string>;

constexpr const char* Editions[] = {"dog", "cat"};

struct Job {
    std::vector<std::string> Names;
    int Width = 0, Height = 0;
    std::string Looks, Drawing, Colours;
};

std::vector<std::vector<std::string>> ReadTable(const fs::path& path) {
    std::ifstream file(path);
    if (!file) throw std::runtime_error("cannot be read");
    std::vector<std::vector<std::string>> rows;
    for (std::string line, cell; std::getline(file, line);) {
        if (line.empty() || line[0] == '#') continue;
        std::istringstream cells(line);
        rows.emplace_back();
        while (std::getline(cells, cell, ',')) rows.back().push_back(cell);
        rows.back().resize(std::max<size_t>(rows.back().size(), 5));
    }
    rows.erase(rows.begin());  // headings
    return rows;
}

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
        std::ifstream file(path);
        try {
            const std::string text(std::istreambuf_iterator<char>(file), {});
            for (SvgElement& element : ParseSvg(text).Children) {
                const std::string id = element["id"];
                drawings[id] = std::move(element);
            }
        } catch (const std::exception& fault) {
            throw std::runtime_error(path.filename().string() + ", " + fault.what());
        }
    }
    return drawings;
}

class Workshop {
public:
    Workshop(const fs::path& assets, std::string fonts, fs::path pictures)
        : fonts(std::move(fonts)), pictures(std::move(pictures)), drawings(ReadDrawings(assets)) {
        for (const auto& row : ReadTable(assets / "colours.csv")) {
            for (int look = 0; look < 4; look++) palettes[look][row[0]] = row[look + 1];
        }
        for (const auto& row : ReadTable(assets / "pictures.csv")) {
            const std::vector<std::string> size = Words(row[1], 'x');
            jobs.push_back({Words(row[0], ' '), std::stoi(size.at(0)), std::stoi(size.at(1)), row[2], row[3], row[4]});
        }
        for (const char* folder : {"dark", "dog", "dog-dark", "cat", "cat-dark"})
            fs::create_directories(this->pictures / folder);
    }

    // False when something could not be drawn.
    bool DrawAll() {
        std::vector<std::thread> painters;
        for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); i++) {
            painters.emplace_back([this] {
                Painter painter(drawings, fonts);
                for (size_t next; (next = begun++) < jobs.size();) {
                    try {
                        DrawLooks(painter, jobs[next]);
                    } catch (const std::exception& fault) {
                        std::fprintf(stderr, "%s: %s\n", jobs[next].Names[0].c_str(), fault.what());
                        failed = true;
                    }
                }
            });
        }
        for (std::thread& painter : painters) painter.join();
        return !failed;
    }

private:
    void DrawLooks(Painter& painter, const Job& job) {
        const bool byEdition = job.Looks == "edition" || job.Looks == "look";
        const bool byLight = job.Looks == "dark" || job.Looks == "look";
        if (!byEdition && !byLight && job.Looks != "all") throw std::runtime_error("unknown looks: " + job.Looks);
        for (int edition = 0; edition <= byEdition; edition++) {
            for (int dark = 0; dark <= byLight; dark++) {
                painter.Edition = Editions[edition];
                painter.Values = ValuesFor(job, palettes[2 * edition + dark], dark);
                const std::string folder = std::string(byEdition ? Editions[edition] : "") +
                                           (byEdition && dark ? "-" : "") + (dark ? "dark" : "");
                Write(painter, job, pictures / folder);
            }
        }
    }

    // "fill=choice tick=FFFFFF/000000": a colour of the palette by its name, or a value as it stands.
    static std::map<std::string, std::string> ValuesFor(const Job& job, const Palette& palette, bool dark) {
        std::map<std::string, std::string> values = palette;
        values.insert({{"hole", "hole"}, {"color", "FFFFFF"}, {"turn", "0"}, {"back", "0"}});
        for (const std::string& setting : Words(job.Colours, ' ')) {
            const size_t equals = setting.find('=');
            const std::vector<std::string> choices = Words(setting.substr(equals + 1), '/');
            const std::string& value = choices.at(dark && choices.size() > 1);
            const auto colour = palette.find(value);
            values[setting.substr(0, equals)] = colour == palette.end() ? value : colour->second;
        }
        return values;
    }

    static void Write(Painter& painter, const Job& job, const fs::path& folder) {
        cairo_surface_t* picture = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, job.Width, job.Height);
        painter.Draw(job.Drawing, picture);
        for (const std::string& name : job.Names) {
            const cairo_status_t status = cairo_surface_write_to_png(picture, (folder / (name + ".png")).c_str());
            if (status != CAIRO_STATUS_SUCCESS) throw std::runtime_error(cairo_status_to_string(status));
        }
        cairo_surface_destroy(picture);
    }

    const std::string fonts;
    const fs::path pictures;
    const Drawings drawings;
    Palette palettes[4];  // dog, dog in the dark, cat, cat in the dark
    std::vector<Job> jobs;
    std::atomic<size_t> begun = 0;
    std::atomic<bool> failed = false;
};

}  // namespace
}  // namespace Tavrine

int main(int argc, char** argv) {
    if (argc != 4) {
        std::fprintf(stderr, "painter ASSETS FONTS PICTURES\n");
        return 2;
    }
    try {
        return Tavrine::Workshop(argv[1], argv[2], argv[3]).DrawAll() ? 0 : 1;
    } catch (const std::exception& fault) {
        std::fprintf(stderr, "painter: %s\n", fault.what());
        return 1;
    }
}
