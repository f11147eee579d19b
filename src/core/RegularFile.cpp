/*
 * Reads a whole file in binary mode, sizing the buffer by seeking to the end first.
 */
#include "core/RegularFile.h"

#include <fstream>

namespace Tavrine {

std::optional<std::string> ReadRegularFile(const std::filesystem::path& path) {
    std::error_code missing;
    if (!std::filesystem::is_regular_file(path, missing)) return std::nullopt;
    std::ifstream file(path, std::ios::binary);
    if (!file) return std::nullopt;
    std::string content;
    file.seekg(0, std::ios::end);
    // tellg gives -1 on failure, which must not become a huge size.
    content.resize(std::max<std::streamoff>(file.tellg(), 0));
    file.seekg(0);
    file.read(content.data(), static_cast<std::streamsize>(content.size()));
    // Cuts the buffer to what was really read, in case the file shrank after it was measured.
    content.resize(file.gcount());
    return content;
}

}  // namespace Tavrine
