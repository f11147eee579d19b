#pragma once

#include "engine/Geometry.h"
#include "minigames/Direction.h"

namespace Tavrine {

// A place on a board, between cells too: x counts columns, y rows.
constexpr Engine::Vec2 PlaceOf(Cell cell) {
    return {static_cast<float>(cell.Column), static_cast<float>(cell.Row)};
}

constexpr Engine::Vec2 Between(Engine::Vec2 from, Engine::Vec2 to, float part) {
    return from + (to - from) * part;
}

constexpr float SquaredDistance(Engine::Vec2 a, Engine::Vec2 b) {
    return (a.x - b.x) * (a.x - b.x) + (a.y - b.y) * (a.y - b.y);
}

// How far something has come that began `elapsed` ago and takes so many seconds: from 0 to 1.
constexpr float Progress(float elapsed, float seconds) {
    return elapsed >= seconds ? 1 : std::max(0.0f, elapsed / seconds);
}

// A piece's step from one cell to the next. One that stands has made its step long ago.
struct Glide {
    Cell From, To;
    float Start = 0, Seconds = 0;

    static constexpr Glide StandingOn(Cell cell) { return {cell, cell}; }
    constexpr float End() const { return Start + Seconds; }
    constexpr float Part(float now) const { return Progress(now - Start, Seconds); }
    constexpr Engine::Vec2 At(float now) const { return Between(PlaceOf(From), PlaceOf(To), Part(now)); }
};

}  // namespace Tavrine
