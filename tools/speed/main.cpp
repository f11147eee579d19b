// How fast the game is, each time beside a floor measured in the same run.
//
//     speed                            everything; the start needs a display
//     speed --benchmark_filter=Redraw
//     speed --evening 180 [1242]       frames and memory over so many minutes of play, in a window that wide
#include <benchmark/benchmark.h>
#include <spawn.h>
#include <sys/wait.h>

#include <cstring>
#include <filesystem>

#include "Frames.h"
#include "core/saving/SavedFiles.h"
#include "engine/Resources.h"
#include "engine/Stage.h"
#include "engine/Window.h"
#include "ui/screens/Start.h"

extern char** environ;

namespace Tavrine {
namespace {

using namespace Engine;

// From the start of a program to its first picture.
void Start(benchmark::State& state, const std::filesystem::path& program, std::string argument) {
    std::string path = program;
    char* arguments[] = {path.data(), argument.data(), nullptr};
    for (auto _ : state) {
        pid_t child = 0;
        int status = 1;
        if (posix_spawn(&child, path.c_str(), nullptr, nullptr, arguments, environ) == 0) waitpid(child, &status, 0);
        if (status != 0) return state.SkipWithError("no window could be opened");
    }
}

int ShowFirstPicture() {
    SavedFiles::UseFolder(std::filesystem::temp_directory_path() / "speed-of-the-game");  // not the player's
    Stage stage;
    ShowStart(stage);
    ShowInWindow(stage, {.Title = "Speed", .FirstPictureShown = [] { std::_Exit(0); }});
    return 1;
}

}  // namespace
}  // namespace Tavrine

int main(int argc, char** argv) {
    using namespace Tavrine;
    if (argc == 2 && std::strcmp(argv[1], "--first-picture") == 0) return ShowFirstPicture();
    if ((argc == 3 || argc == 4) && std::strcmp(argv[1], "--evening") == 0) {
        Speed::PlayAnEvening(std::atoi(argv[2]), argc == 4 ? std::clamp(std::atoi(argv[3]), 207, 4968) : 621);
        return 0;
    }

    const auto self = std::filesystem::read_symlink("/proc/self/exe");
    for (int turn = 0; turn < 3; turn++) {
        benchmark::RegisterBenchmark("StartEmptyWindow", Start, self.parent_path() / "floor",
                                     Engine::Resources::Path("fonts/Lato-Heavy.ttf").string())
            ->Iterations(10)
            ->UseRealTime()
            ->Unit(benchmark::kMillisecond);
        benchmark::RegisterBenchmark("StartGame", Start, self, std::string("--first-picture"))
            ->Iterations(10)
            ->UseRealTime()
            ->Unit(benchmark::kMillisecond);
    }
    Speed::RegisterMiniGames();
    benchmark::Initialize(&argc, argv);
    if (benchmark::ReportUnrecognizedArguments(argc, argv)) return 2;
    benchmark::RunSpecifiedBenchmarks();
}
