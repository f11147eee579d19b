#pragma once

#include <cstdlib>
#include <filesystem>
#include <string>

#include "core/GameManager.h"

// Where a desktop keeps what belongs to its user.
namespace Tavrine::UserFolders {

inline std::string Variable(const char* name, const std::string& otherwise) {
    const char* value = std::getenv(name);
    return value && *value ? value : otherwise;
}

inline std::filesystem::path Data() {
    return Variable("XDG_DATA_HOME", Variable("HOME", ".") + "/.local/share");
}

inline std::filesystem::path Config() {
    return Variable("XDG_CONFIG_HOME", Variable("HOME", ".") + "/.config");
}

inline std::filesystem::path Cache() {
    return Variable("XDG_CACHE_HOME", Variable("HOME", ".") + "/.cache");
}

// What the desktop calls this edition: its folders, its window's class, its entry, icon and timer.
inline std::string EditionName() {
    return GameManager::Game == GAME::RUVALEN ? "ruvalen" : "mivessa";
}

}  // namespace Tavrine::UserFolders
