// Every mini-game (tools/games): before the first move, in play, won and lost.
#include "../games/GameSample.h"
#include "Gallery.h"
#include "ui/minigames/MiniGameView.h"
#include "ui/screens/MainScreen.h"

namespace Tavrine {
namespace {

using namespace Engine;

// The view is looked up only after ShowGameSample has put it on the stage; at(0) throws if there
// is none. The rules are returned by reference, so they must not be used once the view is gone.
MiniGameRules& Open(Stage& stage, const GameSample& sample) {
    stage.Root().Add<MainScreen>();
    ShowGameSample(sample);
    return stage.Root().AllBelow<MiniGameView>().at(0)->Rules();
}

// Then the game is covered with nothing, which makes it hold still for its picture.
void Play(Stage& stage, MiniGameRules& game, GamePlayer player, const std::function<bool(float seconds)>& isEnough) {
    stage.Pass(1);
    // The condition is asked before each move, so a finished game gets no further one. The limit
    // of 600 game seconds ends the loop if it never comes true.
    for (float seconds = 0; !isEnough(seconds) && seconds < 600; seconds += MiniGameRules::StepSeconds) {
        player(game);
        stage.Frame(MiniGameRules::StepSeconds);
    }
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = Clear});
}

}  // namespace

void AddGamePages() {
    for (const GameSample& sample : GameSamples()) {
        const auto add = [&](const char* moment, std::function<void(Stage&, MiniGameRules&)> play) {
            // The sample is held by reference and must outlive the page, while play is copied
            // because it is gone when add returns.
            const auto show = [&sample, play](Stage& stage) { play(stage, Open(stage, sample)); };
            GalleryPage("game-" + sample.Name + moment, show, GalleryPage::ALL);
        };
        add("-start", [](Stage&, MiniGameRules&) {});
        add("-play", [&sample](Stage& stage, MiniGameRules& game) {
            Play(stage, game, sample.Winner,
                 [&](float seconds) { return game.IsOver() || seconds >= sample.PlayPictureAfter; });
        });
        // The player is copied into the lambda, since this list of pairs no longer exists when the
        // page is drawn.
        for (const auto& [moment, player] : {std::pair("-won", sample.Winner), {"-lost", sample.Loser}}) {
            add(moment, [&sample, player = player](Stage& stage, MiniGameRules& game) {
                Play(stage, game, player, [&](float) {
                    return game.IsOver() && (game.TimeSinceOver() >= sample.EndPictureAfter || game.IsAboutToEnd());
                });
            });
        }
    }
}

}  // namespace Tavrine
