/*
 * Keeps the window's place as one line of five values, which Save writes and Load reads in the
 * same order, so a change to one needs the same change in the other.
 */
#include "services/desktop/WindowPlaceFile.h"

#include <fstream>
#include <sstream>

#include "core/RegularFile.h"
#include "core/UserFolders.h"

namespace Tavrine::WindowPlaceFile {

static std::filesystem::path Path() {
    return UserFolders::Config() / UserFolders::EditionName() / "window";
}

std::optional<Engine::WindowPlace> Load() {
    Engine::WindowPlace place;
    std::istringstream line(ReadRegularFile(Path()).value_or(""));
    line >> place.Left >> place.Top >> place.Width >> place.Height >> place.IsMaximised;
    // One value that is missing or no number spoils the whole line, so "10 20 800" gives no place
    // rather than half of one. A missing file ends here too, as an empty line.
    if (!line) return {};
    return place;
}

void Save(const Engine::WindowPlace& place) {
    std::error_code ignored;
    std::filesystem::create_directories(Path().parent_path(), ignored);
    // Whoever opens a pipe for writing waits until somebody reads it.
    if (!std::filesystem::is_regular_file(Path(), ignored)) std::filesystem::remove(Path(), ignored);
    std::ofstream(Path()) << place.Left << ' ' << place.Top << ' ' << place.Width << ' ' << place.Height << ' '
                          << place.IsMaximised << '\n';
}

}  // namespace Tavrine::WindowPlaceFile
