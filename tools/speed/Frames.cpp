// What a frame costs when all of it is drawn, and what frames and memory come to over a whole evening.
#include "Frames.h"

#include <cstdio>
#include <ctime>
#include <fstream>

#include "Game.h"
#include "scenarios/framework/Scenario.h"
#include "world/life/Life.h"

namespace Tavrine::Speed {
namespace {

using namespace Engine;

int HeightFor(int64_t width) {
    return static_cast<int>(width * StageHeight / StageWidth);
}

// One frame in the processor's own time, which other programs don't disturb. Nothing when it drew nothing: a window
// sleeps through those.
std::optional<double> WorkOfAFrame(Game& game) {
    const auto now = [] {
        timespec time;
        clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
        return time.tv_sec * 1e3 + time.tv_nsec / 1e6;
    };
    const double begin = now();
    game.stage.Frame(FrameLength / 1000);
    SaveGameManager::FinishFrame();
    if (game.renderer.Draw(game.stage).empty()) return {};
    return now() - begin;
}

void WriteALongLog() {
    LifeLog& log = GameManager::Inst().Life->LifeLog;
    for (int quarter = 0; quarter < 1000; quarter++) {
        log.LogArray.push_back("I pushed glass " + std::to_string(quarter) +
                               " off the table. It was in the way of the floor.\nA dog moved in next door. I am "
                               "handling it with contempt, and so is my owner.");
    }
    log.RefreshUI();
}

void AtTwoSizes(benchmark::internal::Benchmark* benchmark) {
    benchmark->Arg(621)->Arg(1242)->Iterations(600)->Unit(benchmark::kMillisecond);
}

// The floor of every redraw: each pixel is written once.
void FillPixels(benchmark::State& state) {
    std::vector<uint32_t> pixels(state.range(0) * HeightFor(state.range(0)));
    uint32_t colour = 0;
    for (auto _ : state) {
        std::fill(pixels.begin(), pixels.end(), ++colour);
        benchmark::DoNotOptimize(pixels.data());
    }
}
BENCHMARK(FillPixels)->Apply(AtTwoSizes);

void RedrawALongLogAndACard(benchmark::State& state) {
    Game game;
    WriteALongLog();
    auto card = std::make_shared<Scenario>("Bath Time", "There is a towel with your name on it.\n\nWhat will you do?");
    card->FeedbackStyleScenario = false;
    card->ChoiceArray = {{.Title = "Hide under the bed"}, {.Title = "Accept my fate"}, {.Title = "Shake it off"}};
    GameManager::Inst().Chain.ShowScenario(card);
    game.Settle();
    const int width = static_cast<int>(state.range(0)), height = HeightFor(width);
    std::vector<uint32_t> pixels(state.range(0) * height);
    Measure(state, [&] {
        game.renderer.DrawInto(pixels.data(), width, height, width * 4);
        return WorkOfAFrame(game).value();
    });
    GameManager::Inst().Chain.Dismiss();
}
BENCHMARK(RedrawALongLogAndACard)->Apply(AtTwoSizes)->UseManualTime();

// "VmRSS:" is what the program holds now, "VmHWM:" the most that it ever held.
long Megabytes(const std::string& name) {
    std::ifstream status("/proc/self/status");
    long kilobytes = 0;
    for (std::string word; status >> word && word != name;) {
    }
    status >> kilobytes;
    return kilobytes / 1024;
}

}  // namespace

void PlayAnEvening(int minutes, int pixelsWide) {
    Game game;
    game.renderer.SetSize(pixelsWide, HeightFor(pixelsWide));
    game.Settle();
    Stage& stage = game.stage;
    std::vector<double> times;
    const long atFirst = Megabytes("VmRSS:");
    for (int move = 0; move < minutes * 120; move++) {
        const int whim = stage.Roll(10);
        if (whim < 7) {
            stage.Key({.Key = KEY::ENTER});
        } else if (whim < 9) {
            const float x = stage.Roll(StageWidth), y = stage.Roll(StageHeight);
            stage.PointerDown({x, y});
            stage.PointerUp();
        } else {
            stage.Key({.Key = KEY::ESCAPE});
        }
        for (int frame = 0; frame < 30; frame++) {
            if (const auto work = WorkOfAFrame(game)) times.push_back(*work);
        }
    }
    if (times.empty()) return;
    std::ranges::sort(times);
    std::printf("lives %d, frame p50 %.1f ms, p99 %.1f ms, worst %.1f ms, memory at first %ld MB, at most %ld MB\n",
                GameManager::Vars().LivesCompleted, times[times.size() / 2], times[times.size() * 99 / 100],
                times.back(), atFirst, Megabytes("VmHWM:"));
}

}  // namespace Tavrine::Speed
