/*
 * Searches for the folder of resources once and reads whole files from it. Path and Read both go
 * through Folder, which keeps the first result, so setting TAVRINE_RESOURCES later has no effect.
 */
#include "engine/Resources.h"

#include <SDL_filesystem.h>

#include <cstdlib>
#include <fstream>

#include "engine/Log.h"

namespace Tavrine::Engine::Resources {

static std::filesystem::path FindFolder() {
    if (const char* chosen = std::getenv("TAVRINE_RESOURCES")) return chosen;
    char* base = SDL_GetBasePath();
    // Without a base path this is empty, and the folders below are looked for relative to the
    // working directory.
    const std::filesystem::path program = base ? base : "";
    SDL_free(base);
    const std::filesystem::path above = program / "..";
    for (const auto& folder : {program / "resources", above / "resources", above / "share" / "tavrine"}) {
        // With an error code, a folder that cannot be examined counts as absent instead of
        // throwing.
        std::error_code ignored;
        if (std::filesystem::is_directory(folder, ignored)) return folder;
    }
    Log::Error("The folder with the game's resources is not where the program looks for it.");
    return program / "resources";
}

const std::filesystem::path& Folder() {
    static const std::filesystem::path folder = FindFolder();
    return folder;
}

std::filesystem::path Path(const std::string& name) {
    return Folder() / name;
}

std::optional<std::string> Read(const std::string& name) {
    const std::filesystem::path path = Path(name);
    std::error_code missing;
    const uintmax_t size = std::filesystem::file_size(path, missing);
    if (missing) return {};
    std::string bytes(size, '\0');
    // A short read fails the stream and gives nothing, while an empty file gives an empty string.
    if (!std::ifstream(path, std::ios::binary).read(bytes.data(), static_cast<std::streamsize>(size))) return {};
    return bytes;
}

}  // namespace Tavrine::Engine::Resources
