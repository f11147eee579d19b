/*
 * Turns the mixed layers into a clip ready to be written. Finish adds the room, removes the lowest
 * tones, cuts the silence, fades both ends and then sets the level. The order matters: the echoes
 * must be there before the tail is cut, cutting leaves small jumps that the fade removes, and the
 * loudness is measured on just what will be heard.
 */
#include "Finish.h"

#include <algorithm>
#include <cmath>

namespace Tavrine {

namespace {

// Echoes at chance times that die away: 0 is beside your ear, .2 a living room, .6 a stairwell.
Samples InRoom(const Samples& sound, double amount) {
    if (amount == 0) return sound;
    const auto length = static_cast<size_t>((0.1 + 0.5 * amount) * Rate);
    // 32 samples, so an amount of .2 has a length of 9600 and 300 places for echoes.
    constexpr size_t Spacing = Rate / 1500;
    const Samples dull = Below(sound, 3500);
    // Fixed seeds: every sound stands in the same room.
    const Samples place = Chance(7, length / Spacing), sign = Chance(8, length / Spacing);
    Samples wet(sound.size() + length);
    // Starting at 4 leaves a gap of at least 112 samples, about 2 ms, before the first echo.
    for (size_t i = 4; i < length / Spacing; i++) {
        // Moves each echo by up to half a spacing; even gaps would ring at 1500 Hz. The last delay
        // stays below length, so the writes fit into wet.
        const auto delay = static_cast<size_t>((static_cast<double>(i) + 0.5 * place[i]) * Spacing);
        const double gain =
            std::copysign(std::exp(-6.9 * static_cast<double>(delay) / static_cast<double>(length)), sign[i]);
        for (size_t k = 0; k < dull.size(); k++) wet[delay + k] += gain * dull[k];
    }
    for (double& sample : wet) sample *= 0.25 * amount;
    for (size_t i = 0; i < sound.size(); i++) wet[i] += sound[i];
    return wet;
}

// Cuts silence at both ends. A clip that still sounds can't start again, so tails must be real.
Samples Trimmed(const Samples& sound) {
    const double floor = 0.002 * Loudest(sound);
    const auto isHeard = [floor](double sample) { return std::abs(sample) > floor; };
    const auto begin = std::find_if(sound.begin(), sound.end(), isHeard);
    // base() points just behind the last heard sample, so that one is kept.
    return {begin, std::find_if(sound.rbegin(), sound.rend(), isHeard).base()};
}

// Times are in seconds. The first and last samples become exactly 0, and in a very short clip both
// slopes simply multiply.
void Fade(Samples& sound, double rise, double fall) {
    const size_t count = sound.size();
    for (size_t i = 0; i < count; i++) {
        sound[i] = sound[i] * Ease(static_cast<double>(i) / (rise * Rate)) *
                   Ease(static_cast<double>(count - 1 - i) / (fall * Rate));
    }
}

Samples Biquad(const Samples& sound, double b0, double b1, double b2, double a1, double a2) {
    Samples result;
    result.reserve(sound.size());
    double s1 = 0, s2 = 0;
    for (const double x : sound) {
        const double y = b0 * x + s1;
        // Needs s2 from the sample before, so it must come ahead of the next line.
        s1 = b1 * x - a1 * y + s2;
        s2 = b2 * x - a2 * y;
        result.push_back(y);
    }
    return result;
}

}  // namespace

double Loudness(const Samples& sound) {
    // The standard's own filters for 48,000 samples a second.
    Samples heard =
        Biquad(sound, 1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
    heard = Biquad(heard, 1, -2, 1, -1.99004745483398, 0.99007225036621);
    constexpr size_t Window = static_cast<size_t>(0.4 * Rate);
    // Silence on both sides gives every stretch of sound a full window. A sound of .1 s is
    // averaged over .4 s and so measures 6 dB less than the same sound held for .4 s.
    heard.insert(heard.begin(), Window, 0);
    heard.insert(heard.end(), Window, 0);
    Samples energy = {0};
    // Running totals: the energy of a window is the difference of two entries, without adding it
    // up anew at each step.
    for (const double sample : heard) energy.push_back(energy.back() + sample * sample);
    double most = 0;
    for (size_t i = Window; i < energy.size(); i++) most = std::max(most, energy[i] - energy[i - Window]);
    return -0.691 + 10 * std::log10(most / Window);
}

Samples Finish(const Samples& sound, double room, double loudness) {
    Samples clip = Trimmed(Above(InRoom(sound, room), 80));  // small speakers only rattle below
    Fade(clip, 0.002, 0.012);
    // A clip that measures -30 and should have -24 is multiplied by 10^(6/20), about 2.
    const double gain = std::pow(10, (loudness - Loudness(clip)) / 20);
    for (double& sample : clip) sample *= gain;
    return clip;
}

}  // namespace Tavrine
