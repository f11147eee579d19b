#pragma once

#include <filesystem>
#include <optional>
#include <string>

// The files that the build makes for the game: fonts, pictures, sounds, tables. They lie in a folder `resources` beside
// the program or one folder up; TAVRINE_RESOURCES names another one.
namespace Tavrine::Engine::Resources {

const std::filesystem::path& Folder();
std::filesystem::path Path(const std::string& name);       // where a resource lies or would lie
std::optional<std::string> Read(const std::string& name);  // the whole file; nothing when there is none

}  // namespace Tavrine::Engine::Resources
