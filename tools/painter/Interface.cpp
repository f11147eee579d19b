#include "Interface.h"

#include <stdexcept>

#include "../Assets.h"
#include "Files.h"

namespace Tavrine {
namespace {

namespace fs = std::filesystem;
using Palette = std::map<std::string, std::string>;

constexpr const char* Editions[] = {"dog", "cat"};
constexpr const char* Looks[] = {"dog-light", "dog-dark", "cat-light", "cat-dark"};
constexpr const char* Folders[] = {"", "dark", "dog", "dog-dark", "cat", "cat-dark"};

struct Job {
    std::vector<std::string> Names;
    int Width = 0, Height = 0;
    std::string Looks, Drawing, Colours;
};

class Workshop {
public:
    Workshop(const fs::path& assets, std::string fonts, fs::path pictures, Sheets& sheets)
        : fonts(std::move(fonts)), pictures(std::move(pictures)), drawings(ReadDrawings(assets)), sheets(sheets) {
        for (AssetRow& row : ReadTable(assets / "colours.csv")) {
            for (int look = 0; look < 4; look++) palettes[look][row["colour"]] = row[Looks[look]];
        }
        for (AssetRow& row : ReadTable(assets / "pictures.csv")) {
            const std::vector<std::string> size = Words(row["size"], 'x');
            jobs.push_back({Words(row["picture"], ' '), std::stoi(size.at(0)), std::stoi(size.at(1)), row["looks"],
                            row["drawing"], row["colours"]});
        }
        for (const char* folder : Folders) fs::create_directories(this->pictures / folder);
    }

    // False when something could not be drawn.
    bool DrawAll() {
        const bool done = DoAll(
            jobs, [](const Job& job) { return job.Names[0]; }, [this](const Job& job) { DrawLooks(job); });
        ShowParts();
        return done;
    }

private:
    // Icons that are only a part of other pictures have their place on the sheets too.
    void ShowParts() {
        Painter painter(drawings, fonts);
        painter.Values = ValuesFor({}, palettes[0], false);
        for (const auto& [name, drawing] : drawings) {
            const std::vector<std::string> box = Words(drawing["viewBox"], ' ');
            if (box.empty() || sheets.Shows(drawing)) continue;
            cairo_surface_t* picture =
                cairo_image_surface_create(CAIRO_FORMAT_ARGB32, std::stoi(box.at(2)), std::stoi(box.at(3)));
            try {
                sheets.Add(painter.Draw(name, picture), name, picture);
            } catch (const std::runtime_error&) {
                // It takes values that only the other pictures give it, and is seen on them.
            }
            cairo_surface_destroy(picture);
        }
    }

    void DrawLooks(const Job& job) {
        thread_local Painter painter(drawings, fonts);
        const bool byEdition = job.Looks == "edition" || job.Looks == "look";
        const bool byLight = job.Looks == "dark" || job.Looks == "look";
        if (!byEdition && !byLight && job.Looks != "all") throw std::runtime_error("unknown looks: " + job.Looks);
        // What an earlier build painted for a single look would be shown in place of the new picture.
        for (const std::string& name : job.Names) {
            for (const char* folder : Folders) fs::remove(pictures / folder / (name + ".png"));
        }
        for (int edition = 0; edition <= byEdition; edition++) {
            for (int dark = 0; dark <= byLight; dark++) {
                painter.Edition = Editions[edition];
                painter.Values = ValuesFor(job, palettes[2 * edition + dark], dark);
                const std::string folder = std::string(byEdition ? Editions[edition] : "") +
                                           (byEdition && dark ? "-" : "") + (dark ? "dark" : "");
                cairo_surface_t* picture = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, job.Width, job.Height);
                const SvgElement& drawing = painter.Draw(job.Drawing, picture);
                if (!dark) sheets.Add(drawing, job.Names[0], picture);
                for (const std::string& name : job.Names) {
                    WriteRuns(picture, pictures / folder / (name + ".runs"));
                    WritePicture(picture, pictures / folder / (name + ".png"));  // for people, and for other programs
                }
                cairo_surface_destroy(picture);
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

    const std::string fonts;
    const fs::path pictures;
    const Drawings drawings;
    Sheets& sheets;
    Palette palettes[4];  // as in Looks
    std::vector<Job> jobs;
};

}  // namespace

bool DrawInterface(const fs::path& assets, const std::string& fonts, const fs::path& pictures, Sheets& sheets) {
    return Workshop(assets, fonts, pictures, sheets).DrawAll();
}

}  // namespace Tavrine
