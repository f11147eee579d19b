// What frames and memory come to over a whole evening.
#include <sys/resource.h>

#include <cstdio>
#include <fstream>
#include <map>

#include "../games/GameSample.h"
#include "Frames.h"
#include "Game.h"
#include "lists/List.h"
#include "meta/GameVars.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "ui/kit/TuvoButton.h"
#include "ui/minigames/MiniGameView.h"
#include "ui/screens/UIList.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine::Speed {
namespace {

using namespace Engine;

constexpr int FramesInAMove = 36, FramesInAMinute = 3600;

// "VmRSS:" is what the program holds now, "VmHWM:" the most that it ever held.
long Megabytes(const std::string& name) {
    // The name must include its colon, as it is compared with whole words. The number behind it is
    // in kilobytes. If the name or the file isn't there, the stream has failed, the number stays 0
    // and so does the result.
    std::ifstream status("/proc/self/status");
    long kilobytes = 0;
    for (std::string word; status >> word && word != name;) {
    }
    status >> kilobytes;
    return kilobytes / 1024;
}

// Memory that this thread has touched for the first time. In a virtual machine that can be most of a long frame.
long NewPages() {
    // A running count since the thread began, so only the difference between two calls says
    // anything.
    rusage usage;
    getrusage(RUSAGE_THREAD, &usage);
    return usage.ru_minflt;
}

// The slowest frame of one place: its work in milliseconds, the pages new in it and the minute it
// came in.
struct LongFrame {
    double Work = 0;
    long Pages = 0;
    int Minute = 0;
};

// Plays by itself and keeps the time of every drawn frame. Play alternates long stretches of
// random input with a mini-game and two takeovers; all of them advance the game through Frame,
// which does the measuring. Report comes last, as it sorts the times in place.
class Evening {
public:
    explicit Evening(int pixelsWide) : game(pixelsWide) {}

    // Each round fills ten minutes: lives up to its ninth, then the rest. The limit is checked
    // between rounds, so even an evening of 5 minutes ends with a mini-game and the takeovers, and
    // runs somewhat longer than asked.
    void Play(int minutes) {
        for (int round = 0; frames < minutes * FramesInAMinute; round++) {
            while (frames < std::min(minutes, 10 * round + 9) * FramesInAMinute) Live();
            PlayMiniGame(GameSamples()[round % GameSamples().size()]);
            GameReference::SeedRandom(round);  // a sample always begins the same life
            Browse([this] { game.screen.ShowDarkly(DARKLY_TYPE::CUSTOM_LIFE); });
            Browse([] {
                GameManager::Inst().Chain.ShowScenario(ScenarioRegistry::Make(
                    "ScenarioGodModeSuperPetEdit", static_cast<SimSuperPet*>(GameManager::Hero())));
            });
        }
    }

    void Report() {
        // Without a drawn frame there is nothing to take a median or a worst of.
        if (times.empty()) return;
        std::vector<std::pair<std::string, LongFrame>> places(longest.begin(), longest.end());
        std::ranges::sort(places, std::greater(), [](const auto& place) { return place.second.Work; });
        // The twelve places with the slowest frames, or fewer if there aren't as many.
        places.resize(std::min<size_t>(places.size(), 12));
        for (const auto& [place, frame] : places) {
            std::printf("%5.1f ms, %4ld new pages, minute %3d: %s\n", frame.Work, frame.Pages, frame.Minute,
                        place.c_str());
        }
        // Once sorted, a share of the size is the index: of 1000 frames, p99 is times[990].
        std::ranges::sort(times);
        std::printf(
            "lives %d, frame p50 %.1f ms, p99 %.1f ms, worst %.1f ms, memory at first %ld MB, "
            "in the end %ld MB, at most %ld MB\n",
            GameManager::Vars().LivesCompleted, times[times.size() / 2], times[times.size() * 99 / 100], times.back(),
            memoryAtFirst, Megabytes("VmRSS:"), Megabytes("VmHWM:"));
    }

private:
    // One move and its pause. Mostly Enter, to keep lives going; the taps land anywhere, on a
    // button or not.
    void Live() {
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
        Wait();
    }

    void PlayMiniGame(const GameSample& sample) {
        CloseAll();
        ShowGameSample(sample);
        const Ref<MiniGameView> view = game.screen.AllBelow<MiniGameView>().at(0);
        GamePlayer player = sample.Winner;
        // Ends when the view is gone, or after a minute of frames if the game never finishes.
        for (int frame = 0; view && frame < FramesInAMinute; frame++) {
            player(view->Rules());
            Frame();
        }
        CloseAll();
    }

    // Opens a takeover and presses whatever it has.
    void Browse(const std::function<void()>& open) {
        // The work of opening is added to the first frame after it, since a player would feel both
        // as one delay.
        Frame(Timed(open));
        for (int press = 0; press < 25 && game.screen.IsShowingDarkly(); press++) {
            Wait();
            // Collected anew before each press, because the last one may have changed what is on
            // the screen. Only buttons that a pointer can reach are left to choose from.
            std::vector<TuvoButton*> buttons = Takeovers().AllBelow<TuvoButton>();
            std::erase_if(buttons, [this](const TuvoButton* button) { return !stage.IsReachable(*button); });
            if (buttons.empty()) break;
            TuvoButton& button = *buttons[stage.Roll(static_cast<int>(buttons.size()))];
            stage.SendPointerDown(button);
            stage.SendPointerUp(button);
        }
        // Lets the last press take effect before everything is closed.
        Wait();
        CloseAll();
    }

    // An editor's card stays in the chain until it is answered, also when its takeover has gone.
    void CloseAll() {
        while (GameManager::Inst().Chain.Current()) GameManager::Inst().Chain.Dismiss();
        // After the cards, so that nothing is left in the chain when the takeover goes; the wait
        // then lets the screen settle.
        Takeovers().Exit();
        Wait();
    }

    void Wait() {
        for (int frame = 0; frame < FramesInAMove; frame++) Frame();
    }

    // Frames that draw nothing still count as time gone by, but not in the statistics, where they
    // would pull the median down. Pages are counted from here on, so those touched by the work
    // before aren't included.
    void Frame(double workBefore = 0) {
        const long pages = NewPages();
        const double work = workBefore + game.Frame();
        frames++;
        if (!game.hasDrawn) return;
        times.push_back(static_cast<float>(work));
        // Asked after the frame, so a frame that opens or closes something counts for the place it
        // leads to.
        LongFrame& most = longest[Place()];
        if (work > most.Work) most = {work, NewPages() - pages, frames / FramesInAMinute};
    }

    // Goes from the top down: a takeover hides the card and lists below it, so the first match
    // names what the player sees. The names are the keys of the report.
    std::string Place() {
        if (game.screen.IsShowingDarkly()) return GameManager::Hero()->Alive ? "a takeover" : "a takeover after death";
        if (const auto& card = GameManager::Inst().Chain.Current()) return card->ClassName + (": " + card->Title);
        const std::vector<UIList*> lists = game.screen.AllBelow<UIList>();
        return lists.empty() ? "the main screen" : "the list " + lists.back()->Data().Title;
    }

    UIDarklyManager& Takeovers() { return *game.screen.AllBelow<UIDarklyManager>().at(0); }

    // Must stay ahead of the next two: stage refers into it, and the first memory reading is meant
    // to include the game once it is built. Members are set up in the order they stand here.
    Game game;
    Stage& stage = game.stage;
    const long memoryAtFirst = Megabytes("VmRSS:");
    int frames = 0;
    std::vector<float> times;                  // of those that drew something
    std::map<std::string, LongFrame> longest;  // in each place
};

}  // namespace

void PlayAnEvening(int minutes, int pixelsWide) {
    Evening evening(pixelsWide);
    evening.Play(minutes);
    evening.Report();
}

}  // namespace Tavrine::Speed
