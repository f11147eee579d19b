#pragma once

#include <filesystem>
#include <optional>
#include <string>

namespace Tavrine {

// The content of a file that anybody may have changed or replaced. Nothing when it is missing or can't be opened, nor for
// what is no file: whoever opens a pipe waits until somebody writes into it.
std::optional<std::string> ReadRegularFile(const std::filesystem::path& path);

}  // namespace Tavrine
