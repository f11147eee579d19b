// The real main screen with real lives, drawn at the size of its window. FillPixels/621 is the floor of a frame.

#include "Game.h"
#include "core/GameManager.h"
#include "engine/Engine.h"
#include "lists/LifeInterface.h"
#include "lists/List.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/UILifeLog.h"
#include "ui/screens/UIList.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "ui/takeovers/UIDarklyTile.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/life/Life.h"

namespace Tavrine::Speed {
namespace {

using namespace Engine;

constexpr Vec2 Toy = {StageWidth / 2, 220};

// The longest frame from a press until what it opens stands.
double LongestFrameAfter(Game& game, const std::function<void()>& press) {
    double longest = Timed(press) + game.Frame();
    for (int frame = 0; frame < 40; frame++) longest = std::max(longest, game.Frame());
    return longest;
}

void PressTheToy(benchmark::State& state) {
    Game game;
    ScenarioChain& chain = GameManager::Inst().Chain;
    Measure(state, [&] {
        while (chain.Current() && GameManager::Hero()->Alive) chain.Dismiss();
        if (GameManager::Hero()->Age + 2 >= GameManager::Inst().Life->Death.AgeAtDeath) game.BeginLife();
        game.Settle();
        game.stage.PointerDown(Toy);
        game.Frame();
        return LongestFrameAfter(game, [&] { game.stage.PointerUp(); });
    });
    while (chain.Current()) chain.Dismiss();
}
BENCHMARK(PressTheToy)->UseManualTime()->Iterations(100)->Unit(benchmark::kMillisecond);

// Each turn is another life, eight years old if it gets so far. Of its menus it opens the one with the most rows.
void OpenTheLargestMenuOfALife(benchmark::State& state) {
    Game game;
    GameManager& manager = GameManager::Inst();
    size_t most = 0;
    Measure(state, [&] {
        do {
            game.BeginLife();
            while (manager.Life->Hero->Alive && manager.Life->Hero->Age < 32) {
                manager.Life->IncrementAge();
                while (manager.Chain.Current()) manager.Chain.Dismiss();
            }
        } while (!manager.Life->Hero->Alive);
        game.Settle();
        const auto rowsOf = [](auto build) { return build().ListItemArray.size(); };
        using namespace LifeInterface;
        const auto largest = std::ranges::max({GetT1List, GetT2List, GetT3List, GetT4List}, {}, rowsOf);
        most = std::max(most, rowsOf(largest));
        const double longest = LongestFrameAfter(game, [&] { game.screen.ShowList(largest); });
        game.screen.DismissAllLists(false);
        return longest;
    });
    state.counters["rows"] = most;
}
BENCHMARK(OpenTheLargestMenuOfALife)->UseManualTime()->Iterations(60)->Unit(benchmark::kMillisecond);

// Dogs whose faces nobody has seen yet.
ListMaker Strangers(int count) {
    List list{"Shelter"};
    const auto card = std::make_shared<Scenario>("Sniff", "It smells of shelter.");
    static int born = 0;
    for (int i = 0; i < count; i++) {
        constexpr const char* Breeds[] = {"pug", "Welsh corgi", "mutt", "beagle", "poodle"};
        const std::string name = "Number " + std::to_string(++born);
        SuperPetEmojiScript face(SUPER_PET_TYPE::DOG, Breeds[i % 5], name);
        ListItem row = ListItem::Opens(name, face.EmojiForCurrentState(), card, Breeds[i % 5]);
        row.BarGraphTitle = "Relationship";
        row.BarGraphValue = i % 100;
        list.ListItemArray.push_back(std::move(row));
    }
    return [list] { return list; };
}

void OpenAMenuOf100Rows(benchmark::State& state) {
    Game game;
    Measure(state, [&] {
        game.screen.DismissAllLists(false);
        game.Settle();
        const ListMaker list = Strangers(100);
        return LongestFrameAfter(game, [&] { game.screen.ShowList(list); });
    });
}
BENCHMARK(OpenAMenuOf100Rows)->UseManualTime()->Iterations(40)->Unit(benchmark::kMillisecond);

// A fast finger: four screens in a second, from end to end and back.
void Scroll(benchmark::State& state, Game& game, ScrollView& view) {
    float step = 100;
    Measure(state, [&] {
        return Timed([&] {
            if (!view.OnWheel(step)) step = -step;
            game.Frame();
        });
    });
}

void ScrollAMenuOf1000Rows(benchmark::State& state) {
    Game game;
    game.screen.ShowList(Strangers(1000));
    game.Settle();
    Scroll(state, game, *game.screen.AllBelow<UIList>().at(0)->AllBelow<ScrollView>().at(0));
}
BENCHMARK(ScrollAMenuOf1000Rows)->UseManualTime()->Iterations(600)->Unit(benchmark::kMillisecond);

// A player who asks for the breeds at once: none of their faces is ready. Returns the longest frame on the way there.
double OpenTheBreeds(Game& game) {
    game.screen.ShowDarkly(DARKLY_TYPE::CUSTOM_LIFE);
    game.Frame();
    return LongestFrameAfter(game, [&] { game.screen.AllBelow<UIDarklyTile>().at(1)->OnClick(); });
}

void OpenTheListOfBreeds(benchmark::State& state) {
    Game game;
    Measure(state, [&] {
        game.screen.AllBelow<UIDarklyManager>().at(0)->Exit();
        game.Settle();
        return OpenTheBreeds(game);
    });
}
BENCHMARK(OpenTheListOfBreeds)->UseManualTime()->Iterations(20)->Unit(benchmark::kMillisecond);

void ScrollTheListOfBreeds(benchmark::State& state) {
    Game game;
    OpenTheBreeds(game);
    Scroll(state, game, *game.screen.AllBelow<UIDarklyManager>().at(0)->AllBelow<ScrollView>().at(0));
}
BENCHMARK(ScrollTheListOfBreeds)->UseManualTime()->Iterations(600)->Unit(benchmark::kMillisecond);

// The stories of as many lives as it takes, one after the other.
void ScrollTheLogOf120AgeUps(benchmark::State& state) {
    Game game;
    GameManager& manager = GameManager::Inst();
    std::vector<std::string> texts;
    while (texts.size() < 120) {
        if (manager.Life->Hero->Age + 2 >= manager.Life->Death.AgeAtDeath) game.BeginLife();
        manager.Life->IncrementAge();
        while (const auto card = manager.Chain.Current()) {
            card->ChoiceArray.empty() ? manager.Chain.Dismiss() : manager.Chain.Choose(0);
        }
        texts.push_back(manager.Life->LifeLog.LogArray.back());
    }
    game.screen.ConstructLifeLog(texts, 0);
    game.Settle();
    Scroll(state, game, *game.screen.AllBelow<UILifeLog>().at(0)->AllBelow<ScrollView>().at(0));
}
BENCHMARK(ScrollTheLogOf120AgeUps)->UseManualTime()->Iterations(600)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Tavrine::Speed
