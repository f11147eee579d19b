// What a frame costs when all of it is drawn.
#include "Game.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "world/life/Life.h"

namespace Tavrine::Speed {
namespace {

using namespace Engine;

// Multiplies before it divides, so that a ratio of whole numbers is not rounded first. The cast
// drops any fraction of a pixel.
int HeightFor(int64_t width) {
    return static_cast<int>(width * StageHeight / StageWidth);
}

// Needs a current life, so a Game must exist before the call.
void WriteALongLog() {
    LifeLog& log = GameManager::Inst().Life->LifeLog;
    for (int quarter = 0; quarter < 1000; quarter++) {
        log.LogArray.push_back("I pushed glass " + std::to_string(quarter) +
                               " off the table. It was in the way of the floor.\nA dog moved in next door. I am "
                               "handling it with contempt, and so is my owner.");
    }
    // Once, after all thousand entries, and not once for each.
    log.RefreshUI();
}

void AtTwoSizes(benchmark::internal::Benchmark* benchmark) {
    // Both widths arrive as state.range(0). Twice the width is about four times the pixels.
    benchmark->Arg(621)->Arg(1242)->Iterations(600)->Unit(benchmark::kMillisecond);
}

// The floor of every redraw: each pixel is written once.
void FillPixels(benchmark::State& state) {
    std::vector<uint32_t> pixels(state.range(0) * HeightFor(state.range(0)));
    uint32_t colour = 0;
    for (auto _ : state) {
        // Another colour each turn, so no turn repeats the values of the last.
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
    // Lets 1.5 seconds of stage time pass, so that the card's arrival is not measured.
    game.Settle();
    const int width = static_cast<int>(state.range(0)), height = HeightFor(width);
    std::vector<uint32_t> pixels(state.range(0) * height);
    Measure(state, [&] {
        // Set before each frame and outside its time: only what Frame returns is counted. A row is
        // width * 4 bytes, 2484 for 621 pixels.
        game.renderer.DrawInto(pixels.data(), width, height, width * 4);
        return game.Frame();
    });
    // The chain belongs to the GameManager and outlives this Game, so the card must not stay in
    // it.
    GameManager::Inst().Chain.Dismiss();
}
BENCHMARK(RedrawALongLogAndACard)->Apply(AtTwoSizes)->UseManualTime();

}  // namespace
}  // namespace Tavrine::Speed
