#pragma once

#include <benchmark/benchmark.h>
#include <unistd.h>

#include "../lives/Timed.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/SavedFiles.h"
#include "engine/Renderer.h"
#include "engine/Stage.h"
#include "meta/GameVars.h"
#include "meta/SaveGameManager.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/Start.h"

// What measures the real screens has in common.
namespace Tavrine::Speed {

constexpr double FrameLength = 1000 / 60.0;  // all times here are milliseconds

// A window without its glass, and a life in it.
struct Game {
    explicit Game(int pixelsWide = 621) {
        SavedFiles::UseFolder(folder);
        GameManager::Inst().Start();
        GameManager::Vars().SoundEffects = false;
        GameReference::SeedRandom(7);
        LoadAhead();
        renderer.SetSize(pixelsWide, pixelsWide * 16 / 9);
        BeginLife();
    }
    ~Game() {
        SaveGameManager::SaveCurrentLifeNow();
        SavedFiles::UseFolder(folderBefore);
        std::filesystem::remove_all(folder);
        GameManager::Inst().Life = lifeBefore;
    }

    void BeginLife() {
        GameManager::Inst().CreateNewRandomLife();
        Settle();
    }
    double Frame() {
        return Timed([this] {
            stage.Frame(FrameLength / 1000);
            SaveGameManager::FinishFrame();
            hasDrawn = !renderer.Draw(stage).empty();
        });
    }
    void Settle() {
        stage.Pass(1.5f);
        Frame();
    }

    const std::filesystem::path folderBefore = SavedFiles::Folder();
    const std::filesystem::path folder =
        std::filesystem::temp_directory_path() / ("speed-of-screens-" + std::to_string(getpid()));
    const std::shared_ptr<Life> lifeBefore = std::exchange(GameManager::Inst().Life, nullptr);
    Engine::Stage stage;
    MainScreen& screen = stage.Root().Add<MainScreen>();
    Engine::Renderer renderer;
    bool hasDrawn = false;  // in the last frame; a window sleeps through the others
};

// Each turn measures one time. What a player notices is the slowest of them.
template <class Turn>
void Measure(benchmark::State& state, Turn turn) {
    std::vector<double> times;
    for (auto _ : state) {
        times.push_back(turn());
        state.SetIterationTime(times.back() / 1000);
    }
    std::ranges::sort(times);
    state.counters["p50"] = times[times.size() / 2];
    state.counters["p99"] = times[times.size() * 99 / 100];
    state.counters["worst"] = times.back();
}

}  // namespace Tavrine::Speed
