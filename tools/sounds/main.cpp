// Makes the game's sounds from their recipes.
//
//     sounds ASSETS FOLDER [NAME...]
//
// reads sounds.csv and classes.csv in ASSETS and writes one WAV file for each row into FOLDER, or only those whose names
// contain one of the words. A sound that breaks a rule of its class is named, and the exit status is then 1.
#include <cmath>
#include <complex>
#include <numbers>

#include "../Assets.h"
#include "Finish.h"
#include "Recipe.h"

namespace Tavrine {
namespace {

// A name's own chance: a row can move without changing its sound.
uint32_t SeedOf(const std::string& name) {
    uint32_t seed = 2166136261u;
    for (const char c : name) seed = (seed ^ static_cast<uint8_t>(c)) * 16777619u;
    return seed >> 4;
}

void WriteWav(const std::string& path, const Samples& sound) {
    std::ofstream file(path, std::ios::binary);
    const auto number = [&file](uint32_t value, int bytes) {
        for (; bytes > 0; bytes--, value >>= 8) file.put(static_cast<char>(value & 255));
    };
    const auto size = static_cast<uint32_t>(sound.size() * 2);
    file << "RIFF";
    number(36 + size, 4);
    file << "WAVEfmt ";
    number(16, 4);
    number(1, 2);  // plain samples
    number(1, 2);  // one channel
    number(Rate, 4);
    number(Rate * 2, 4);
    number(2, 2);
    number(16, 2);
    file << "data";
    number(size, 4);
    for (const double sample : sound) number(static_cast<uint32_t>(std::lrint(sample * 32767)), 2);
    if (!file.flush()) throw std::runtime_error(path + " cannot be written");
}

// Into its frequencies; the size is a power of two.
void Transform(std::vector<std::complex<double>>& values) {
    const size_t half = values.size() / 2;
    if (half == 0) return;
    std::vector<std::complex<double>> even(half), odd(half);
    for (size_t i = 0; i < half; i++) {
        even[i] = values[2 * i];
        odd[i] = values[2 * i + 1];
    }
    Transform(even);
    Transform(odd);
    for (size_t i = 0; i < half; i++) {
        const auto turned =
            std::polar(1.0, -std::numbers::pi * static_cast<double>(i) / static_cast<double>(half)) * odd[i];
        values[i] = even[i] + turned;
        values[i + half] = even[i] - turned;
    }
}

// Where the middle of the energy lies, in Hz.
double MiddleOf(const Samples& sound) {
    std::vector<std::complex<double>> values(1 << 17);
    std::copy_n(sound.begin(), std::min(sound.size(), values.size()), values.begin());
    Transform(values);
    double energy = 0, weighted = 0;
    for (size_t i = 0; i < values.size() / 2; i++) {
        energy += std::norm(values[i]);
        weighted += std::norm(values[i]) * static_cast<double>(i) * Rate / static_cast<double>(values.size());
    }
    return weighted / energy;
}

std::string FaultsOf(const Samples& sound, double longest) {
    std::string faults;
    if (static_cast<double>(sound.size()) / Rate > longest) faults += ", too long";
    if (Loudest(sound) > 0.501) faults += ", two at once would clip";
    if (std::max(std::abs(sound.front()), std::abs(sound.back())) > 0.0005) faults += ", clicks";
    const double middle = MiddleOf(sound);
    if (middle < 220) faults += ", too dull for small speakers";
    if (middle > 5000) faults += ", so sharp that it hurts";
    return faults;
}

int MakeSounds(int argc, char** argv) {
    const std::string assets = argv[1], folder = argv[2];
    std::map<std::string, AssetRow> classes;
    for (AssetRow& row : ReadTable(assets + "/classes.csv")) classes[row["class"]] = row;
    std::vector<AssetRow> rows = ReadTable(assets + "/sounds.csv");
    for (AssetRow& row : rows) {
        if (row.size() < 5)
            throw std::runtime_error("sounds.csv has a row that is too short: " + row["name"] + "," + row["class"] +
                                     "," + row["plays"]);
    }
    const auto nameOf = [](const AssetRow& row) { return row.at("name"); };
    if (argc > 3) {
        std::erase_if(rows, [&](const AssetRow& row) {
            return std::none_of(argv + 3, argv + argc,
                                [&](const char* word) { return nameOf(row).find(word) != std::string::npos; });
        });
    }
    std::filesystem::create_directories(folder);
    const bool done = DoAll(rows, nameOf, [&](const AssetRow& row) {
        const AssetRow& kind = classes.at(row.at("class"));
        const Samples sound = Finish(Render(row.at("recipe"), SeedOf(nameOf(row))), std::stod(row.at("room")),
                                     std::stod(kind.at("loudness")));
        WriteWav(folder + "/" + nameOf(row) + ".wav", sound);
        const std::string faults = FaultsOf(sound, std::stod(kind.at("longest")));
        if (!faults.empty()) throw std::runtime_error(faults.substr(2));
    });
    return done ? 0 : 1;
}

}  // namespace
}  // namespace Tavrine

int main(int argc, char** argv) {
    if (argc < 3) {
        std::fprintf(stderr, "sounds ASSETS FOLDER [NAME...]\n");
        return 2;
    }
    try {
        return Tavrine::MakeSounds(argc, argv);
    } catch (const std::exception& fault) {
        std::fprintf(stderr, "sounds: %s\n", fault.what());
        return 1;
    }
}
