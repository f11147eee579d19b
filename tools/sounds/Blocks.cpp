/*
 * Makes the samples of one turn of a layer with one of four synthesizers, which Play picks by the
 * layer's block. Each reads its settings as curves over the turn or as single values, and draws
 * its chance from the seed or small offsets to it, so a turn can be repeated exactly. Tones come
 * from a running sum of frequency, which keeps them unbroken while the pitch moves; noise and
 * pulses are shaped by Resonance filters. The results have no fixed level, as Render scales them
 * by their peak.
 */
#include "Blocks.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace Tavrine {

namespace {

constexpr double Circle = 2 * std::numbers::pi;
constexpr double SpeedOfSound = 34300;  // cm/s

// A swing from -1 to 1, `rate` times a second; the rate itself wanders by a quarter.
Samples Wobble(const Layer& layer, size_t count, uint32_t seed) {
    Samples swing = layer.Curve("rate", count);
    const Samples wander = Drift(seed, count, 5);
    // Adding up the rate, instead of multiplying it by the time, keeps the swing free of jumps
    // when the rate changes. A rate of 6 wanders between 4.5 and 7.5.
    double sum = 0;
    for (size_t i = 0; i < count; i++) {
        sum += swing[i] * (1 + 0.25 * wander[i]);
        swing[i] = std::sin(Circle * sum / Rate);
    }
    return swing;
}

// ---- Voice: pulses of the vocal folds and breath, shaped by a tube that opens and closes at the mouth

struct Folds {
    // The slope of the flow, not the flow itself: it rises to 1/3, then falls to -1 at the moment
    // of closing.
    Samples Pulses;
    Samples Open;  // 1 while air passes
};

// One pulse for each cycle: the air's flow swells, then shuts off sharply. Roughness scatters length and strength of the
// cycles and weakens every second one.
Folds Vibrate(const Samples& pitch, const Samples& rough, uint32_t seed) {
    constexpr double OpenShare = 0.6;
    const size_t count = pitch.size();
    Folds folds = {Samples(count), Samples(count)};
    // Two numbers for each cycle, with room for cycles of eight samples on average, which is a
    // pitch of 6000 Hz.
    const Samples scatter = Chance(seed, 2 * count / 8 + 2);
    double phase = 0, stretch = 1, strength = 1;
    size_t cycle = 0;
    for (size_t i = 0; i < count; i++) {
        const double step = pitch[i] * stretch / Rate;
        phase += step;
        if (phase >= 1) {
            // Keeps the remainder, so a cycle needn't be a whole number of samples long and the
            // pitch stays exact.
            phase -= 1;
            cycle++;
            // Drawn once a cycle and held until the next. With rough .5, a scatter of .5 and an
            // odd cycle, strength is 1 - .15 - .15 = .7. Weakening every second cycle adds a tone
            // an octave below.
            stretch = 1 + 0.35 * rough[i] * scatter[2 * cycle];
            strength = 1 - 0.6 * rough[i] * std::abs(scatter[2 * cycle + 1]) - 0.3 * rough[i] * (cycle % 2);
        }
        if (phase < OpenShare) {
            const double x = phase / OpenShare;
            // The slope of x * x * (1 - x), the flow while the folds are open.
            folds.Pulses[i] += strength * x * (2 - 3 * x);
            folds.Open[i] = 1;
        } else if (phase - step < OpenShare && i > 0) {  // rounds the shut-off between two samples
            // How many samples ago the folds shut, from 0 to 1. The jump from -1 to 0 is spread
            // over both neighbours: at .5 this one gets -.125 and the one before +.125, times the
            // strength. A bare jump would fold back as harsh tones that don't belong to the pitch.
            const double after = (phase - OpenShare) / step;
            folds.Pulses[i] -= strength * (1 - after) * (1 - after) / 2;
            folds.Pulses[i - 1] += strength * after * after / 2;
        }
    }
    return folds;
}

// A tube closed at one end rings at 1, 3, 5... times c / 4L. The jaw moves the first resonance most, which is the "iao" of
// a meow; the tongue moves the second.
Samples ThroughThroat(Samples sound, const Layer& layer) {
    const size_t count = sound.size();
    const Samples mouth = layer.Curve("mouth", count), tongue = layer.Curve("tongue", count);
    const Samples air = layer.Curve("air", count), size = layer.Curve("size", count);
    Samples frequency(count);
    for (int k = 0; k < 7; k++) {
        for (size_t i = 0; i < count; i++) {
            // Size is the tube's length in cm: 16 gives 536, 1608, 2680 Hz and so on. With mouth
            // .5 and tongue 0 both factors below are 1, so these are the neutral places.
            frequency[i] = SpeedOfSound / (4 * size[i]) * (2 * k + 1);
            if (k == 0) frequency[i] = frequency[i] * (0.5 + mouth[i]) * (1 - 0.15 * tongue[i]);
            if (k == 1) frequency[i] = frequency[i] * (0.8 + 0.4 * mouth[i]) * (1 + 0.4 * tongue[i]);
        }
        // Stops only when the resonance is above 14000 Hz throughout; one that is there for part
        // of the time still runs.
        if (*std::min_element(frequency.begin(), frequency.end()) > 14000) break;
        Resonance filter;
        for (size_t i = 0; i < count; i++) {
            const double damping = 1 + 2 * air[i];  // open folds swallow sound
            // Sharpness is frequency over bandwidth: 536 / 103 is about 5.2, and air 1 cuts it to
            // a third. Each filter works on the output of the one before, lets the low sound
            // through unchanged and lifts its own peak.
            filter.Pass(sound[i], frequency[i], frequency[i] / (60 + 0.08 * frequency[i]) / damping);
            sound[i] = filter.Below();
        }
    }
    return sound;
}

Samples Voice(const Layer& layer, size_t count, uint32_t seed) {
    Samples loud = layer.Curve("loud", count);
    const Samples rough = layer.Curve("rough", count), shake = layer.Curve("shake", count);
    // Every use of chance has its own offset, so that they don't move together. Render sets turns
    // 10 apart, so offsets must stay below 10.
    const Samples swing = Wobble(layer, count, seed + 1), wander = Drift(seed + 2, count, 15);
    Samples pitch = layer.Curve("pitch", count, true);
    for (size_t i = 0; i < count; i++) {
        // The cap is already reached at rough .02; beyond that, roughness is heard through Vibrate
        // alone.
        const double unsteady = std::min(0.003 + 0.6 * rough[i], 0.015);  // only a trumpet holds its pitch
        pitch[i] = pitch[i] * (1 + unsteady * wander[i] + shake[i] * swing[i]);
    }

    const Folds folds = Vibrate(pitch, rough, seed + 3);
    const Samples bright = layer.Curve("bright", count, true), air = layer.Curve("air", count);
    // Smoothing the open phases makes the breath swell with each pulse, while a tenth of it always
    // leaks through.
    const Samples noise = Chance(seed + 4, count), passing = Below(folds.Open, 400);
    Samples sound(count), breath(count);
    Resonance dulled;
    for (size_t i = 0; i < count; i++) {
        breath[i] = noise[i] * (0.1 + 0.9 * passing[i]) * air[i];
        // Quiet moments lower the limit to .35 of bright, so 5000 becomes 1750. This must read
        // loud before the next loop works the flutter into it.
        dulled.Pass(folds.Pulses[i], bright[i] * (0.35 + 0.65 * loud[i]), 0.7);  // quiet is dull
        sound[i] = dulled.Below();
    }
    const Samples edge = layer.Curve("edge", count), tone = layer.Curve("tone", count), high = Above(sound, 1800);
    const Samples flutter = layer.Curve("flutter", count);
    for (size_t i = 0; i < count; i++) {
        sound[i] = (sound[i] + edge[i] * high[i]) * tone[i] + 0.5 * breath[i];
        // Only ever makes it quieter: with flutter .4 the factor swings between 1 and .6.
        loud[i] = loud[i] * (1 - flutter[i] * (0.5 - 0.5 * swing[i]));
        sound[i] *= loud[i];
        // Breath is kept apart as well, because its spray goes around the throat and still has to
        // follow the loudness.
        breath[i] *= loud[i];
    }
    sound = ThroughThroat(std::move(sound), layer);
    const Samples spray = Above(breath, 3000), mouth = layer.Curve("mouth", count);  // what only teeth and lips shape
    for (size_t i = 0; i < count; i++) sound[i] += 0.16 * (spray[i] * mouth[i]);
    return sound;
}

// ---- Struck: partials that die away, the high ones first

struct Partial {
    double Ratio, Level, Share;  // of the pitch, in dB, of the ringing time
};

// For "bar" at C5, {3.98, -10, 0.3} rings at about 2080 Hz with .32 of the first partial's level,
// for .3 of its time. An unknown name makes the lookup throw.
const std::map<std::string, std::vector<Partial>> Materials = {
    {"bar", {{1, 0, 1}, {0.5, -10, 0.2}, {3.98, -10, 0.3}, {9.3, -20, 0.15}}},  // marimba
    {"wood", {{1, 0, 1}, {1.53, -5, 0.8}, {2.41, -8, 0.6}, {3.72, -12, 0.5}, {5.3, -18, 0.4}}},
    {"tin",
     {{1, 0, 1}, {1.58, -2, 0.9}, {2.24, -3, 0.9}, {2.92, -5, 0.8}, {3.55, -6, 0.7}, {4.61, -9, 0.6}, {5.9, -12, 0.5}}},
    {"coin", {{1, 0, 1}, {1.73, -3, 0.9}, {2.33, -6, 0.7}, {3.91, -12, 0.5}}},
    {"bell", {{1, 0, 1}, {2.76, -12, 0.5}, {5.4, -22, 0.25}}},  // chime bar, doorbell
    {"skin", {{1, 0, 1}, {1.59, -8, 0.7}, {2.14, -12, 0.5}, {2.65, -16, 0.4}}},
};

Samples Struck(const Layer& layer, size_t count, uint32_t seed) {
    const double pitch = layer.Value("pitch"), ring = layer.Value("ring"), bend = layer.Value("bend");
    // Hard 0 gives 300 Hz, .3 about 1045 and 1 gives 19200.
    const double dull = 300 * std::pow(2, 6 * layer.Value("hard"));  // the contact damps what lies above
    const auto time = [](size_t i) { return static_cast<double>(i) / Rate; };
    Samples bent(count), sound(count), touch = Chance(seed, count);
    double sum = 0;
    for (size_t i = 0; i < count; i++) {
        // The pitch starts at 1 + bend times its value and settles within some hundredths of a
        // second. All partials follow the same sum, so they bend together.
        sum += 1 + bend * std::exp(-time(i) / 0.015);
        bent[i] = Circle * pitch * sum / Rate;
        touch[i] *= std::exp(-time(i) / 0.004);
    }
    for (const Partial& partial : Materials.at(layer.Text("of"))) {
        if (pitch * partial.Ratio >= 16000) continue;
        // Divided by what the damping does at the pitch itself, so hardness changes the balance
        // but never the first partial. With the pitch at dull, a partial at ratio 3 gets 2 / 10 of
        // its level.
        const double gain = std::pow(10, partial.Level / 20) * (1 + std::pow(pitch / dull, 2)) /
                            (1 + std::pow(pitch * partial.Ratio / dull, 2));
        for (size_t i = 0; i < count; i++) {
            // e^-6.9 is about a thousandth, so a partial is 60 dB down once its ringing time is
            // over.
            sound[i] += gain * std::exp(-6.9 * time(i) / (ring * partial.Share)) * std::sin(partial.Ratio * bent[i]);
        }
    }
    touch = Below(touch, 2 * dull);
    // The touch is divided by its own peak, so knock is its height beside a first partial of 1,
    // however much the filter took away.
    const double knock = layer.Value("knock"), loudest = Loudest(touch);
    for (size_t i = 0; i < count; i++) {
        // The contact takes time to build up: 1.7 ms at hard 0, .5 ms at .3. It also starts the
        // sound at exactly 0.
        sound[i] = std::min(2 * dull * time(i), 1.0) * (sound[i] + knock * touch[i] / loudest);
    }
    return sound;
}

// ---- Air: noise in a band, broken into crumbs

Samples Air(const Layer& layer, size_t count, uint32_t seed) {
    const Samples pitch = layer.Curve("pitch", count, true), width = layer.Curve("width", count);
    const Samples grain = layer.Curve("grain", count), loud = layer.Curve("loud", count);
    const Samples crumbs = Drift(seed + 1, count, layer.Value("rate"));
    Samples sound = Chance(seed, count);
    std::array<Resonance, 2> filters;
    for (size_t i = 0; i < count; i++) {
        // Width is in octaves: 1 gives a sharpness of 1 / (1.414 - .707), about 1.41. It must be
        // above 0. Two filters in a row make the edges of the band steeper.
        const double half = std::pow(2, width[i] / 2);
        for (Resonance& filter : filters) {
            filter.Pass(sound[i], pitch[i], 1 / (half - 1 / half));
            sound[i] = filter.Around();
        }
        // The cube leaves most crumbs faint and a few loud: at grain 1 a crumb of .5 gives .5, one
        // of 1 gives 4.
        sound[i] = sound[i] * loud[i] * (1 - grain[i] + grain[i] * 4 * std::pow(std::abs(crumbs[i]), 3));
    }
    return sound;
}

// ---- Whistle: a nearly pure tone with some breath around it

Samples Whistle(const Layer& layer, size_t count, uint32_t seed) {
    const Samples swing = Wobble(layer, count, seed + 1), wander = Drift(seed + 2, count, 20);
    const Samples noise = Chance(seed + 3, count), pitch = layer.Curve("pitch", count, true);
    const Samples shake = layer.Curve("shake", count), second = layer.Curve("second", count);
    const Samples loud = layer.Curve("loud", count), flutter = layer.Curve("flutter", count);
    const Samples air = layer.Curve("air", count);
    Samples sound(count);
    Resonance breath;
    double sum = 0;
    for (size_t i = 0; i < count; i++) {
        const double frequency = pitch[i] * (1 + 0.006 * wander[i] + shake[i] * swing[i]);
        sum += frequency;
        const double phase = Circle * sum / Rate;
        // The filter follows the wavering tone, so the breath slides with it.
        breath.Pass(noise[i], frequency, 6);
        const double tone = std::sin(phase) + second[i] * std::sin(2 * phase);
        sound[i] = loud[i] * (1 - flutter[i] * (0.5 - 0.5 * swing[i])) * (tone + 3 * air[i] * breath.Around());
    }
    return sound;
}

}  // namespace

Samples Play(const Layer& layer, size_t count, uint32_t seed) {
    if (layer.Block == "voice") return Voice(layer, count, seed);
    if (layer.Block == "struck") return Struck(layer, count, seed);
    if (layer.Block == "air") return Air(layer, count, seed);
    // Takes any other name. Layer has already refused those without defaults, so a new block needs
    // both an entry there and a line here.
    return Whistle(layer, count, seed);
}

}  // namespace Tavrine
