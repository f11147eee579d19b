#pragma once

#include <cstdint>
#include <string>
#include <vector>

// What every sound is made of: curves, repeatable chance and one filter. One channel, numbers from -1 to 1.
namespace Tavrine {

constexpr int Rate = 48000;  // samples a second

using Samples = std::vector<double>;

// A plain number, or a note such as A4 as its frequency (440).
double Number(const std::string& text);

// A value that changes over a layer: "300>520@.25>330" starts at 300, is 520 after a quarter and ends at 330. Points
// without a time lie evenly between their neighbours. By ratio it moves as the ear hears pitch.
Samples Curve(const std::string& text, size_t count, bool byRatio = false);

// From 0 to 1 without a corner at either end.
double Ease(double x);

// White noise from -1 to 1. Each number is a hash of its place, so a seed always gives the same noise.
Samples Chance(uint32_t seed, size_t count);

// Slow chance: `rate` new values a second, joined smoothly. Nothing alive holds still.
Samples Drift(uint32_t seed, size_t count, double rate);

// The one filter: what lies below a frequency, with a peak there, and what lies around it.
class Resonance {
public:
    void Pass(double sample, double frequency, double sharpness);
    double Below() const { return below; }
    double Around() const { return around; }

private:
    double s1 = 0, s2 = 0, below = 0, around = 0;
};

Samples Below(const Samples& sound, double frequency);
Samples Above(const Samples& sound, double frequency);

double Loudest(const Samples& sound);

}  // namespace Tavrine
