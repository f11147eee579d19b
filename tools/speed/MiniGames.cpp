// Every frame of every mini-game (tools/games), won again and again, in a window 621 and 1242 pixels wide.
// FillPixels is the floor of a frame. "late" counts the frames of play in which a picture was needed in a new size.
#include "../games/GameSample.h"
#include "Frames.h"
#include "Game.h"
#include "scenarios/framework/ScenarioChain.h"
#include "ui/minigames/MiniGameView.h"

namespace Tavrine::Speed {

static void PlayMiniGame(benchmark::State& state, const GameSample& sample) {
    Game game(static_cast<int>(state.range(0)));
    Engine::Ref<MiniGameView> view;
    GamePlayer player;
    int late = 0;
    Measure(state, [&] {
        if (!view || view->Rules().IsAboutToEnd()) {
            ShowGameSample(sample);
            view = game.screen.AllBelow<MiniGameView>().at(0);
            player = sample.Winner;
            for (int frame = 0; frame < 45; frame++) game.Frame();  // the card comes
        }
        player(view->Rules());
        const int ready = game.renderer.PicturesScaled();
        const double work = game.Frame();
        late += view && view->Rules().Steps() > 0 && game.renderer.PicturesScaled() > ready;
        return work;
    });
    state.counters["late"] = late;
    GameManager::Inst().Chain.Dismiss();
}

void RegisterMiniGames() {
    for (const GameSample& sample : GameSamples()) {
        benchmark::RegisterBenchmark(("MiniGame/" + sample.Name).c_str(), PlayMiniGame, sample)
            ->Arg(621)
            ->Arg(1242)
            ->UseManualTime()
            ->Iterations(sample.FramesToMeasure)
            ->Unit(benchmark::kMillisecond);
    }
}

}  // namespace Tavrine::Speed
