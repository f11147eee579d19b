#include "Emoji.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>
#include <functional>
#include <numbers>
#include <stdexcept>

#include "../Assets.h"
#include "EmojiFont.h"
#include "Files.h"

namespace Tavrine {
namespace {

namespace fs = std::filesystem;

struct Job {
    std::string Name;
    std::string Character, Colour;  // out of the font
    std::string Drawing, Values;    // or drawn
    bool Edged = false;             // so pale or dark that it would vanish on one of the screens
};

using Colour = std::array<double, 3>;

double Light(const Colour& colour) {
    return 0.3 * colour[0] + 0.59 * colour[1] + 0.11 * colour[2];
}

Colour ColourOf(const std::string& digits) {
    const unsigned long number = std::stoul(digits, nullptr, 16);
    return {(number >> 16 & 255) / 255.0, (number >> 8 & 255) / 255.0, (number & 255) / 255.0};
}

// A pixel of the picture in the new colour: what is darker or lighter than most of the picture stays so.
Colour Dyed(const Colour& pixel, const Colour& dye, double middle) {
    const double light = Light(pixel);
    Colour dyed;
    for (int i = 0; i < 3; i++) {
        dyed[i] = light < middle ? dye[i] * light / middle : dye[i] + (1 - dye[i]) * (light - middle) / (1 - middle);
    }
    return dyed;
}

// The colour as many degrees further on the wheel, as light as before.
Colour Turned(const Colour& pixel, double degrees) {
    const double angle = degrees * std::numbers::pi / 180, cosine = std::cos(angle), sine = std::sin(angle);
    const double even = (1 - cosine) / 3, skew = std::sqrt(1 / 3.0) * sine;
    Colour turned;
    for (int i = 0; i < 3; i++) {
        turned[i] =
            pixel[i] * (cosine + even) + pixel[(i + 1) % 3] * (even - skew) + pixel[(i + 2) % 3] * (even + skew);
    }
    const double change = Light(pixel) - Light(turned);
    for (double& part : turned) part = std::clamp(part + change, 0.0, 1.0);
    return turned;
}

void Recolour(cairo_surface_t* picture, const std::string& colour) {
    unsigned char* const pixels = cairo_image_surface_get_data(picture);
    const int count = cairo_image_surface_get_stride(picture) / 4 * cairo_image_surface_get_height(picture);
    const auto get = [&](int i) {  // blue, green, red, opacity; colours multiplied by it
        const double alpha = pixels[4 * i + 3];
        return Colour{pixels[4 * i + 2] / alpha, pixels[4 * i + 1] / alpha, pixels[4 * i] / alpha};
    };
    std::vector<double> lights;
    for (int i = 0; i < count; i++) {
        if (pixels[4 * i + 3] > 127) lights.push_back(Light(get(i)));
    }
    std::ranges::nth_element(lights, lights.begin() + lights.size() / 2);
    const double middle = std::clamp(lights.at(lights.size() / 2), 0.05, 0.95);

    const bool turns = colour[0] == '+';
    const int degrees = turns ? std::stoi(colour) : 0;
    const Colour dye = turns ? Colour() : ColourOf(colour);
    for (int i = 0; i < count; i++) {
        const double alpha = pixels[4 * i + 3];
        if (alpha == 0) continue;
        const Colour changed = turns ? Turned(get(i), degrees) : Dyed(get(i), dye, middle);
        for (int part = 0; part < 3; part++) pixels[4 * i + 2 - part] = std::lround(changed[part] * alpha);
    }
    cairo_surface_mark_dirty(picture);
}

// A thin grey line around all that is to be seen.
void AddEdge(cairo_surface_t* picture) {
    cairo_t* pen = cairo_create(picture);
    cairo_push_group(pen);
    cairo_set_source_rgb(pen, 0.56, 0.60, 0.63);
    for (int step = 0; step < 8; step++) {
        const double angle = step * std::numbers::pi / 4;
        cairo_mask_surface(pen, picture, 1.5 * std::cos(angle), 1.5 * std::sin(angle));
    }
    cairo_pop_group_to_source(pen);
    cairo_set_operator(pen, CAIRO_OPERATOR_DEST_OVER);
    cairo_paint(pen);
    cairo_destroy(pen);
}

class Workshop {
public:
    Workshop(const fs::path& assets, const fs::path& pets, std::string letters, std::string font, fs::path pictures,
             Sheets& sheets)
        : letters(std::move(letters)),
          font(std::move(font)),
          pictures(std::move(pictures)),
          drawings(ReadDrawings(assets)),
          sheets(sheets) {
        for (AssetRow& row : ReadTable(assets / "colours.csv")) colours[row["colour"]] = row["value"];
        for (AssetRow& row : ReadTable(pets)) petColours["pet-" + row["picture"]] = Words(row["colors"], ',');
        for (AssetRow& row : ReadTable(assets / "glyphs.csv")) {
            Add({.Name = row["name"], .Character = row["character"], .Colour = row["colour"]});
        }
        for (AssetRow& row : ReadTable(assets / "drawn.csv")) {
            Add({.Name = row["name"], .Drawing = row["drawing"], .Values = row["values"]});
        }
        AddFlags();
        fs::create_directories(this->pictures / "parts");
        // A picture that has lost its name must be missed here too, not only after a fresh build.
        for (const fs::path& old : fs::directory_iterator(this->pictures))
            if (old.extension() == ".png") fs::remove(old);
    }

    bool MakeAll() {
        return DoAll(jobs, std::mem_fn(&Job::Name), [this](const Job& job) { Make(job); });
    }

private:
    // A star at the end of a name stands for all colours of a small pet, by letters, or else for those of cars, by words.
    // The value "*" takes the colour.
    void Add(const Job& job) {
        if (!job.Name.ends_with('*')) return jobs.push_back(job);
        const std::string name = job.Name.substr(0, job.Name.size() - 1);
        const auto add = [&](const std::string& end, const std::string& colour) {
            const auto value = colours.find(colour);
            if (value == colours.end()) throw std::runtime_error(name + ": unknown colour " + colour);
            Job one = job;
            one.Name = name + end;
            const double light = Light(ColourOf(value->second));
            one.Edged = light > 0.9 || light < 0.21;
            for (std::string* text : {&one.Colour, &one.Values}) {
                if (const size_t star = text->find('*'); star != std::string::npos)
                    text->replace(star, 1, value->second);
            }
            jobs.push_back(one);
        };
        if (const auto pet = petColours.find(name); pet != petColours.end()) {
            char letter = 'a';
            for (const std::string& colour : pet->second) add(std::string(1, letter++), colour);
        } else {
            for (const auto& [colour, value] : colours) add(colour, colour);
        }
    }

    // Every flag that the font has, by the country's code in small letters.
    void AddFlags() {
        const EmojiFont flags(font);
        const auto sign = [](char letter) {
            char code[8];
            std::snprintf(code, sizeof(code), "%X", 0x1F1E6 + letter - 'a');
            return std::string(code);
        };
        const unsigned unknown = flags.Glyph(sign('a') + "-" + sign('a'));  // a flag with a question mark
        for (char first = 'a'; first <= 'z'; first++) {
            for (char second = 'a'; second <= 'z'; second++) {
                const std::string character = sign(first) + "-" + sign(second);
                if (flags.Glyph(character) != unknown)
                    jobs.push_back({std::string("flag-") + first + second, character});
            }
        }
    }

    void Make(const Job& job) const {
        thread_local const EmojiFont characters(font);
        thread_local Painter painter(drawings, letters);
        cairo_surface_t* picture;
        if (job.Drawing.empty()) {
            picture = characters.Picture(job.Character);
            if (!picture) throw std::runtime_error("the font has no character " + job.Character);
            if (!job.Colour.empty()) Recolour(picture, job.Colour);
        } else {
            painter.Picture = [](const std::string& character) { return characters.Picture(character); };
            painter.Values = {{"hole", "hole"}, {"color", "000000"}};
            for (const std::string& setting : Words(job.Values, ' ')) {
                const size_t equals = setting.find('=');
                painter.Values[setting.substr(0, equals)] = setting.substr(equals + 1);
            }
            picture = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, EmojiFont::Side, EmojiFont::Side);
            sheets.Add(painter.Draw(job.Drawing, picture), job.Name, picture);
        }
        if (job.Edged) AddEdge(picture);
        const bool isPart = job.Name.starts_with("parts/");
        WriteWithPalette(picture, pictures / ((isPart ? "" : "kv9_emoji-") + job.Name + ".png"));
        cairo_surface_destroy(picture);
    }

    const std::string letters, font;
    const fs::path pictures;
    const Drawings drawings;
    Sheets& sheets;
    std::map<std::string, std::string> colours;
    std::map<std::string, std::vector<std::string>> petColours;
    std::vector<Job> jobs;
};

}  // namespace

bool DrawEmoji(const fs::path& assets, const fs::path& pets, const std::string& letters, const std::string& font,
               const fs::path& pictures, Sheets& sheets) {
    return Workshop(assets, pets, letters, font, pictures, sheets).MakeAll();
}

}  // namespace Tavrine
