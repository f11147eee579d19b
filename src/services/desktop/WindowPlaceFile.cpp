#include "services/desktop/WindowPlaceFile.h"

#include <fstream>

#include "services/desktop/UserFolders.h"

namespace Tavrine::WindowPlaceFile {

static std::filesystem::path Path() {
    return UserFolders::Config() / UserFolders::EditionName() / "window";
}

std::optional<Engine::WindowPlace> Load() {
    Engine::WindowPlace place;
    std::ifstream file(Path());
    file >> place.Left >> place.Top >> place.Width >> place.Height >> place.IsMaximised;
    if (!file) return {};
    return place;
}

void Save(const Engine::WindowPlace& place) {
    std::error_code ignored;
    std::filesystem::create_directories(Path().parent_path(), ignored);
    std::ofstream(Path()) << place.Left << ' ' << place.Top << ' ' << place.Width << ' ' << place.Height << ' '
                          << place.IsMaximised << '\n';
}

}  // namespace Tavrine::WindowPlaceFile
