/*
 * Reads a recipe and mixes its layers into one sound. Render splits the text at " + ", makes a
 * Layer of each part and plays it as often as its "times" says, each turn with its own seed,
 * start, pitch and level. Detune is the one thing that changes in a layer between turns, and it
 * has to be set before Play reads the pitch.
 */
#include "Recipe.h"

#include <cmath>
#include <sstream>
#include <stdexcept>

#include "Blocks.h"

namespace Tavrine {

using Settings = std::map<std::string, std::string>;

static const Settings EveryLayer = {{"at", "0"},     {"len", ".3"}, {"level", "0"}, {"times", "1"},
                                    {"every", ".1"}, {"step", "1"}, {"fade", "0"},  {"loose", "0"}};

// Also the list of what a recipe may say: a block or setting without a default is refused, and a
// block can only read what stands here or in EveryLayer.
static const std::map<std::string, Settings> Defaults = {
    {"voice",
     {{"pitch", "400"},
      {"loud", "0>1@.2>.8@.6>0"},
      {"size", "16"},
      {"mouth", ".5"},
      {"tongue", "0"},
      {"tone", "1"},
      {"air", ".1"},
      {"rough", ".02"},
      {"bright", "5000"},
      {"edge", "0"},
      {"shake", "0"},
      {"flutter", "0"},
      {"rate", "6"}}},
    {"struck", {{"of", "bar"}, {"pitch", "C5"}, {"ring", ".2"}, {"hard", ".3"}, {"knock", ".2"}, {"bend", "0"}}},
    {"air", {{"pitch", "1000"}, {"width", "1"}, {"loud", "0>1@.2>0"}, {"grain", "0"}, {"rate", "150"}}},
    {"whistle",
     {{"pitch", "1500"},
      {"loud", "0>1@.1>.8@.8>0"},
      {"air", ".1"},
      {"second", ".05"},
      {"shake", "0"},
      {"flutter", "0"},
      {"rate", "6"}}},
};

Layer::Layer(const std::string& text) {
    std::istringstream words(text);
    words >> Block;
    const auto block = Defaults.find(Block);
    if (block == Defaults.end()) throw std::runtime_error("there is no block " + Block);
    settings = block->second;
    // insert leaves existing keys alone, so a block's own default would win over the general one.
    settings.insert(EveryLayer.begin(), EveryLayer.end());
    for (std::string word; words >> word;) {
        // Words end at white space, so a value can't contain any. If a setting is given twice, the
        // last one counts.
        const size_t equals = word.find('=');
        const auto setting = settings.find(word.substr(0, equals));
        if (equals == std::string::npos || setting == settings.end()) {
            throw std::runtime_error(Block + " has no setting " + word);
        }
        setting->second = word.substr(equals + 1);
    }
}

double Layer::Value(const std::string& setting) const {
    // Through Number, so a pitch can be a note here too. Detune touches only the pitch.
    return Number(Text(setting)) * (setting == "pitch" ? Detune : 1);
}

Samples Layer::Curve(const std::string& setting, size_t count, bool byRatio) const {
    Samples curve = Tavrine::Curve(Text(setting), count, byRatio);
    if (setting == "pitch") {
        for (double& value : curve) value *= Detune;
    }
    return curve;
}

// Lets a layer begin and end in silence, so that it never clicks.
static void Soften(Samples& samples) {
    const size_t count = samples.size();
    // 96 samples; the first and last of the layer become exactly 0.
    const auto edge = [](size_t place) { return Ease(static_cast<double>(place) / (0.002 * Rate)); };
    for (size_t i = 0; i < count; i++) samples[i] = samples[i] * edge(i) * edge(count - 1 - i);
}

Samples Render(const std::string& recipe, uint32_t seed) {
    Samples sound;
    uint32_t place = 0;
    // The separator has three characters. After the last layer end is the recipe's size, so begin
    // lands beyond it and the loop stops.
    for (size_t begin = 0, end; begin < recipe.size(); begin = end + 3, place++) {
        end = std::min(recipe.find(" + ", begin), recipe.size());
        Layer layer(recipe.substr(begin, end - begin));
        const auto count = static_cast<size_t>(layer.Value("len") * Rate);
        const int times = static_cast<int>(layer.Value("times"));
        for (int turn = 0; turn < times; turn++) {
            // Layers lie 1000 apart and turns 10, so seeds stay separate for up to 100 turns of a
            // layer.
            const uint32_t own = seed + 1000 * place + 10 * turn;
            const Samples chance = Chance(own, 3);
            const double loose = layer.Value("loose");
            // The first turn is never late, so a layer starts where "at" puts it. With loose .5
            // and every .1, later ones shift by up to .05 s.
            const double late = turn > 0 ? loose * chance[0] : 0, off = loose * chance[1], weak = loose * chance[2];
            const auto start = static_cast<size_t>((layer.Value("at") + layer.Value("every") * (turn + late)) * Rate);
            // Step is a ratio for each turn: 1.5 gives 1, 1.5, 2.25. Loose .1 adds up to 3 percent
            // either way.
            layer.Detune = std::pow(layer.Value("step"), turn) * (1 + 0.3 * off);
            const double level = layer.Value("level") - layer.Value("fade") * turn + 6 * weak;

            Samples samples = Play(layer, count, own);
            Soften(samples);
            const double gain = std::pow(10, level / 20), loudest = Loudest(samples);
            // Only ever grows, filled with zeros, so a short layer doesn't cut off a longer one.
            sound.resize(std::max(sound.size(), start + count));
            // Divided by its own peak, a layer's level means the same for each block: 0 dB peaks
            // at 1, -6 at about .5.
            for (size_t i = 0; i < count; i++) sound[start + i] += samples[i] * gain / loudest;
        }
    }
    return sound;
}

}  // namespace Tavrine
