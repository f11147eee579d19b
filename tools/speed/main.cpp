// How fast the stage is, each time beside a floor measured in the same run.
//
//     speed                    everything; the start needs a display
//     speed --benchmark_filter=Redraw
#include <SDL.h>
#include <benchmark/benchmark.h>
#include <spawn.h>
#include <sys/wait.h>

#include <cstring>
#include <filesystem>

#include "core/saving/SavedFiles.h"
#include "engine/Engine.h"
#include "engine/Renderer.h"
#include "engine/Resources.h"
#include "engine/Window.h"
#include "ui/screens/Start.h"

extern char** environ;

namespace Tavrine {
namespace {

using namespace Engine;

constexpr Colour Paper = Rgb(0xF8FAF5), Ink = Rgb(0x15323B), Choice = Rgb(0x17677A);
constexpr TextStyle LogText = {.Size = 38,
                               .Colour = Ink,
                               .Alignment = TextAlignmentEnum::left,
                               .Vertical = VERTICAL_ALIGNMENT::TOP,
                               .LineHeight = 1.37f};

// A rounded box with soft edges, as most surfaces of the game are.
PicturePtr RoundedBox(int size, float radius) {
    std::vector<uint8_t> rgba;
    const float middle = (size - 1) / 2.0f, flat = size / 2.0f - radius;
    for (int y = 0; y < size; y++) {
        for (int x = 0; x < size; x++) {
            const float dx = std::max(std::abs(x - middle) - flat, 0.0f),
                        dy = std::max(std::abs(y - middle) - flat, 0.0f);
            const float inside = std::clamp(radius - std::hypot(dx, dy), 0.0f, 1.0f);
            rgba.insert(rgba.end(), {255, 255, 255, static_cast<uint8_t>(inside * 255)});
        }
    }
    return std::make_shared<Picture>(size, size, rgba.data());
}

// A main screen with a long log and a card over it.
struct Screen {
    explicit Screen(bool withCard) {
        const PicturePtr box = RoundedBox(240, 56);
        paper = &stage.Root().Add<Image>({.Rect = Fill(), .Colour = Paper});
        for (int i = 0; i < 4; i++) {
            paper->Add<Image>({.Rect = TopLeft(393, 380 + 80 * i, 801, 60),
                               .Picture = box,
                               .Colour = Choice,
                               .Border = {60, 60, 60, 60}});
            paper->Add<Label>({.Rect = TopLeft(40, 380 + 80 * i, 240, 60), .Text = "Happiness", .Style = {.Size = 40}});
        }
        log = &paper->Add<ScrollView>({.Rect = Fill(0, 712, 0, 252)});
        log->Content().Group = {.Direction = GROUP::VERTICAL,
                                .Spacing = 52,
                                .Padding = {132, 64, 40, 40},
                                .ControlWidth = true,
                                .ControlHeight = true,
                                .ForceExpandWidth = true};
        log->Content().Fit.Height = true;
        for (int year = 0; year < 200; year++) {
            const std::string number = std::to_string(year);
            log->Content().Add<Label>(
                {.Text = "<b><color=#A03E08>Age: " + number + " years</color></b>\nI pushed glass " + number +
                         " off the table. It was in the way of the floor.\nA dog moved in next door. I "
                         "am handling it with contempt, and so is my owner.",
                 .Style = LogText});
        }
        if (withCard) {
            stage.Root().Add<Image>({.Rect = Fill(), .Colour = Black.WithAlpha(0.8f)});
            auto& card =
                stage.Root().Add<Image>({.Rect = Centred(1110, 1700), .Picture = box, .Border = {60, 80, 60, 60}});
            card.Add<Label>(
                {.Rect = AcrossTop(300, 90), .Text = "Bath Time", .Style = {.Font = FontsEnum::Bold, .Size = 66}});
            card.Add<Label>(
                {.Rect = AcrossTop(450, 300, 84, 84),
                 .Text = "Maeve has run a bath. There is a towel with your name on it.\n\nWhat will you do?"});
            for (int i = 0; i < 3; i++) {
                auto& choice = card.Add<Image>({.Rect = TopLeft(84, 830 + 190 * i, 942, 161),
                                                .Picture = box,
                                                .Colour = Choice,
                                                .Border = {60, 60, 60, 60}});
                choice.Add<Label>({.Rect = Fill(), .Text = "Shake it off on the curtains", .Style = {.Colour = White}});
            }
        }
        stage.Pass(0.1f);
    }

    Stage stage;
    Image* paper;
    ScrollView* log;
};

void SetPixels(Renderer& renderer, const benchmark::State& state) {
    const int width = static_cast<int>(state.range(0));
    renderer.SetSize(width, static_cast<int>(width * StageHeight / StageWidth));
}

void RedrawEverything(benchmark::State& state) {
    Screen screen(true);
    Renderer renderer;
    SetPixels(renderer, state);
    bool other = false;
    for (auto _ : state) {
        other = !other;
        screen.paper->Colour = other ? White : Paper;  // lies below everything
        screen.stage.Frame(1 / 60.0f);
        benchmark::DoNotOptimize(renderer.Draw(screen.stage));
    }
}

void ScrollTheLog(benchmark::State& state) {
    Screen screen(false);
    Renderer renderer;
    SetPixels(renderer, state);
    float place = 0;
    for (auto _ : state) {
        place += 23;
        if (place > screen.log->LargestOffset().y) place = 0;
        screen.log->SetOffset({0, place});
        screen.stage.Frame(1 / 60.0f);
        benchmark::DoNotOptimize(renderer.Draw(screen.stage));
    }
}

void FrameWithoutAnyChange(benchmark::State& state) {
    Screen screen(true);
    Renderer renderer;
    SetPixels(renderer, state);
    for (auto _ : state) {
        screen.stage.Frame(1 / 60.0f);
        benchmark::DoNotOptimize(renderer.Draw(screen.stage));
    }
}

// The floor of every redraw: each pixel is written once.
void FillPixels(benchmark::State& state) {
    std::vector<uint32_t> pixels(state.range(0) * static_cast<size_t>(state.range(0) * StageHeight / StageWidth));
    uint32_t colour = 0;
    for (auto _ : state) {
        std::fill(pixels.begin(), pixels.end(), ++colour);
        benchmark::DoNotOptimize(pixels.data());
    }
}

void MeasureANewLogBlock(benchmark::State& state) {
    int number = 0;
    for (auto _ : state) {
        const std::string text = "I pushed glass " + std::to_string(number++) +
                                 " off the table. It was in the way of the floor. A dog moved in next door.";
        benchmark::DoNotOptimize(MeasureText(text, LogText, 1046));
    }
}

// ---- From the start of a program to its first picture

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

    for (const int width : {621, 1242}) {
        benchmark::RegisterBenchmark("FillPixels", FillPixels)->Arg(width)->Unit(benchmark::kMillisecond);
        benchmark::RegisterBenchmark("RedrawEverything", RedrawEverything)->Arg(width)->Unit(benchmark::kMillisecond);
        benchmark::RegisterBenchmark("ScrollTheLog", ScrollTheLog)->Arg(width)->Unit(benchmark::kMillisecond);
    }
    benchmark::RegisterBenchmark("FrameWithoutAnyChange", FrameWithoutAnyChange)
        ->Arg(621)
        ->Unit(benchmark::kMillisecond);
    benchmark::RegisterBenchmark("MeasureANewLogBlock", MeasureANewLogBlock);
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
    benchmark::Initialize(&argc, argv);
    if (benchmark::ReportUnrecognizedArguments(argc, argv)) return 2;
    benchmark::RunSpecifiedBenchmarks();
}
