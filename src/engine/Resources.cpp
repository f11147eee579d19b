#include "engine/Resources.h"

#include <SDL_filesystem.h>

#include <cstdlib>
#include <fstream>
#include <iterator>

#include "engine/Log.h"

namespace Tavrine::Engine::Resources {

static std::filesystem::path FindFolder() {
    if (const char* chosen = std::getenv("TAVRINE_RESOURCES")) return chosen;
    char* base = SDL_GetBasePath();
    const std::filesystem::path program = base ? base : "";
    SDL_free(base);
    for (const auto& folder : {program / "resources", program / ".." / "resources"}) {
        std::error_code ignored;
        if (std::filesystem::is_directory(folder, ignored)) return folder;
    }
    LogError("There is no folder \"resources\" beside the program.");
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
    std::ifstream file(Path(name), std::ios::binary);
    if (!file) return {};
    return std::string(std::istreambuf_iterator<char>(file), {});
}

}  // namespace Tavrine::Engine::Resources
