#pragma once

#include <string>

// What the game puts into the mouth of a player who shares it. Each text ends with a line for the edition's site, if it
// has one. Drawing one leaves the life's dice alone.
namespace Tavrine::UISocialManager {

std::string UnincentivizedShareString();
std::string OrganicSoundingShareStringForHeroNameAndAge();  // some of them tell of the hero

}  // namespace Tavrine::UISocialManager
