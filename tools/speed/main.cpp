// How fast the game is, each time beside a floor measured in the same run.
//
//     speed                            everything; the start needs a display
//     speed --benchmark_filter=Redraw
//     speed --evening 180 [1242]       frames and memory over so many minutes of play, in a window that wide
#include <benchmark/benchmark.h>
#include <spawn.h>
#include <sys/wait.h>

#include <cstdio>
#include <cstring>
#include <filesystem>

#include "Frames.h"
#include "core/saving/SavedFiles.h"
#include "engine/Resources.h"
#include "engine/Stage.h"
#include "engine/Window.h"
#include "ui/kit/UIImageHub.h"
#include "ui/screens/Start.h"

extern char** environ;

namespace Tavrine {
namespace {

using namespace Engine;

bool Succeeds(std::string program, std::string argument) {
    char* arguments[] = {program.data(), argument.data(), nullptr};
    pid_t child = 0;
    int status = 1;
    if (posix_spawn(&child, program.c_str(), nullptr, nullptr, arguments, environ) == 0) waitpid(child, &status, 0);
    return status == 0;
}

// From the start of a program to its first picture.
void Start(benchmark::State& state, const std::string& program, const std::string& argument) {
    for (auto _ : state) {
        if (!Succeeds(program, argument)) return state.SkipWithError("no window could be opened");
    }
}

// The floor and the game in turn, three times.
void RegisterStarts() {
    const auto self = std::filesystem::read_symlink("/proc/self/exe");
    const std::string floor = self.parent_path() / "floor", font = Resources::Path("fonts/Lato-Heavy.ttf");
    if (!Succeeds(floor, font)) {
        std::puts("The start is not measured: the program \"floor\" could not show a window. Is there a display?");
        return;
    }
    for (int turn = 0; turn < 3; turn++) {
        for (auto* start : {benchmark::RegisterBenchmark("StartEmptyWindow", Start, floor, font),
                            benchmark::RegisterBenchmark("StartGame", Start, self.string(), "--first-picture")}) {
            start->Iterations(10)->UseRealTime()->Unit(benchmark::kMillisecond);
        }
    }
}

int ShowFirstPicture() {
    SavedFiles::UseFolder(std::filesystem::temp_directory_path() / "speed-of-the-game");  // not the player's
    Stage stage;
    ShowStart(stage);
    ShowInWindow(stage, {.Title = "Speed",
                         .Icon = UIImageHub::ImageForString("APP_ICON_SMALL"),
                         .FirstPictureShown = [] { std::_Exit(0); }});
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

    RegisterStarts();
    Speed::RegisterMiniGames();
    benchmark::Initialize(&argc, argv);
    if (benchmark::ReportUnrecognizedArguments(argc, argv)) return 2;
    benchmark::RunSpecifiedBenchmarks();
}
