#pragma once

#include "core/GameManager.h"
#include "engine/Label.h"

namespace Tavrine {

// "v1.3", small, at the top of every screen: a picture that a player sends in tells which game it is from.
inline Engine::Label::Options VersionWatermark(const Engine::Rectangle& place, const Engine::Colour& colour) {
    return {.Rect = place, .Text = std::string("v") + GameManager::Version, .Style = {.Size = 30, .Colour = colour}};
}

inline Engine::Label::Options VersionBesideLogo(const Engine::Colour& colour) {
    return VersionWatermark(Engine::TopLeft(748, 56, 80, 36), colour);
}

}  // namespace Tavrine
