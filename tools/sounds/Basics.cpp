/*
 * Turns the text of a setting into numbers and makes the raw material for sounds: curves, noise,
 * slow drift and filtered sound. Curve reads its points with Number and joins them with Ease;
 * Drift joins sparse values from Chance the same way. Below and Above each run a fresh Resonance
 * over a whole sound, so nothing is carried from one call to the next. Apart from that filter's
 * state the functions keep nothing, and the same arguments give the same samples.
 */
#include "Basics.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <sstream>

namespace Tavrine {

// The place of the letter in the string is its distance from C in half tones, so C5 is 440 *
// 2^(-9/12 + 1), about 523. A space would be found there too, hence the separate test. There are
// no sharps: the rest after the letter must be a whole number, or stoi throws, and empty text
// throws at once.
double Number(const std::string& text) {
    static const std::string notes = "C D EF G A B";
    const size_t halfTones = notes.find(text.at(0));
    if (text[0] == ' ' || halfTones == std::string::npos) return std::stod(text);
    return 440 * std::pow(2, (static_cast<double>(halfTones) - 9) / 12 + std::stoi(text.substr(1)) - 4);
}

double Ease(double x) {
    x = std::clamp(x, 0.0, 1.0);
    return x * x * (3 - 2 * x);
}

Samples Curve(const std::string& text, size_t count, bool byRatio) {
    Samples values, times;
    std::istringstream points(text);
    for (std::string point; std::getline(points, point, '>');) {
        const size_t at = point.find('@');
        values.push_back(Number(point.substr(0, at)));
        // -1 marks a point without a time, to be filled in below.
        times.push_back(at == std::string::npos ? -1 : std::stod(point.substr(at + 1)));
    }
    if (values.size() == 1) return Samples(count, values[0]);

    times.front() = std::max(times.front(), 0.0);
    if (times.back() <= 0) times.back() = 1;
    for (size_t i = 1, known = 0; i < times.size(); i++) {
        if (times[i] < 0) continue;
        // "1>2>3>4@.6" has times 0, ?, ?, .6; the step is .2, so the gaps become .2 and .4.
        const double step = (times[i] - times[known]) / static_cast<double>(i - known);
        for (size_t between = known + 1; between < i; between++) {
            times[between] = step * static_cast<double>(between - known) + times[known];
        }
        known = i;
    }
    if (byRatio) {
        // Blending logarithms makes equal steps equal ratios: halfway from 200 to 800 is 400, not
        // 500. All values must be above 0.
        for (double& value : values) value = std::log(value);
    }

    Samples curve(count);
    const double step = 1 / static_cast<double>(count - 1);
    // Only moves forward, as place does, and stops at the last pair so that from + 1 stays valid.
    // Before the first time and after the last one, Ease's clamp holds the end value.
    size_t from = 0;
    for (size_t i = 0; i < count; i++) {
        const double place = i + 1 == count ? 1 : static_cast<double>(i) * step;
        while (from + 2 < times.size() && times[from + 1] <= place) from++;
        const double value = values[from] + (values[from + 1] - values[from]) *
                                                Ease((place - times[from]) / (times[from + 1] - times[from]));
        curve[i] = byRatio ? std::exp(value) : value;
    }
    return curve;
}

Samples Chance(uint32_t seed, size_t count) {
    Samples noise(count);
    for (size_t i = 0; i < count; i++) {
        uint32_t x = static_cast<uint32_t>(i) + seed * 0x9E3779B9u;
        x ^= x >> 16;
        x *= 0x7FEB352Du;
        x ^= x >> 15;
        x *= 0x846CA68Bu;
        x ^= x >> 16;
        noise[i] = x / 2147483648.0 - 1;
    }
    return noise;
}

Samples Drift(uint32_t seed, size_t count, double rate) {
    // Two more than the whole steps, because the last sample still reads the value after its own.
    const Samples values = Chance(seed, static_cast<size_t>(static_cast<double>(count) * rate / Rate) + 2);
    Samples drift(count);
    for (size_t i = 0; i < count; i++) {
        const double place = static_cast<double>(i) * (rate / Rate);
        const auto from = static_cast<size_t>(place);
        drift[i] = values[from] + (values[from + 1] - values[from]) * Ease(place - static_cast<double>(from));
    }
    return drift;
}

void Resonance::Pass(double sample, double frequency, double sharpness) {
    // The clamp keeps tan finite and positive, up to 21600 Hz. s1 and s2 are the filter's memory:
    // band and below must be worked out from the old ones before they are renewed.
    const double g = std::tan(std::numbers::pi * std::clamp(frequency, 5.0, 0.45 * Rate) / Rate), k = 1 / sharpness;
    const double band = 1 / (1 + g * (g + k)) * (s1 + g * (sample - s2));
    below = s2 + g * band;
    s1 = 2 * band - s1;
    s2 = 2 * below - s2;
    // Scaled by k, the band passes its middle at strength 1 whatever the sharpness, and the input
    // minus below minus around is exactly what lies above.
    around = band * k;
}

Samples Below(const Samples& sound, double frequency) {
    Samples result;
    result.reserve(sound.size());
    Resonance filter;
    for (const double sample : sound) {
        filter.Pass(sample, frequency, 0.7);
        result.push_back(filter.Below());
    }
    return result;
}

Samples Above(const Samples& sound, double frequency) {
    Samples result;
    result.reserve(sound.size());
    Resonance filter;
    for (const double sample : sound) {
        filter.Pass(sample, frequency, 0.7);
        result.push_back(sample - filter.Below() - filter.Around());
    }
    return result;
}

double Loudest(const Samples& sound) {
    double loudest = 0;
    for (const double sample : sound) loudest = std::max(loudest, std::abs(sample));
    return loudest;
}

}  // namespace Tavrine
