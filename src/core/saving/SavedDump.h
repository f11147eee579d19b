#pragma once

#include <string>

#include "core/saving/Saved.h"

// Saved objects as people read them.
namespace Tavrine::SavedDump {

// Every object that can be reached from the root, with all its fields. Equal graphs have equal dumps.
std::string Write(Saved& root);

// The first field in which two graphs differ, with the way to it and both values, such as
// `Hero.Mother.Age: 12, but 13`. Empty when they are equal, down to which objects are the same.
std::string FirstDifference(Saved& one, Saved& other);

}  // namespace Tavrine::SavedDump
