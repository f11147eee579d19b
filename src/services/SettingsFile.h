#pragma once

#include <nlohmann/json_fwd.hpp>
#include <string_view>

#include "core/ServiceSettings.h"

// services.json, in which whoever runs services for the game says where they are.
namespace Tavrine::SettingsFile {

// From the edition's folder in XDG_CONFIG_HOME, else in the first of XDG_CONFIG_DIRS that has the file.
ServiceSettings Load();

// A bad entry is logged and counts as absent, and so does a whole text that is no JSON object.
ServiceSettings Read(std::string_view text);

// The members of an object as flags: 1 and "1" are the same, and true is "true". Null, lists and objects are left out.
TextsByKey ReadFlags(const nlohmann::json& object);

}  // namespace Tavrine::SettingsFile
