#include "ui/screens/Start.h"

#include "core/Darklies.h"
#include "core/GameManager.h"
#include "data/Table.h"
#include "engine/Engine.h"
#include "meta/SaveGameManager.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "ui/cards/UIScenarioCard.h"
#include "ui/kit/UIImageHub.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/UIStartSequence.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

namespace Tavrine {

using namespace Engine;

namespace {

// What a frame has changed goes to the disk when it is over.
class SavesEachFrame final : public Component {
public:
    explicit SavesEachFrame(Node& owner) : Component(owner) { FollowFrames(); }
    void OnLateFrame() override { SaveGameManager::FinishFrame(); }
};

// Whoever left at a grave comes back to it.
void ReturnToGrave() {
    GameManager& game = GameManager::Inst();
    if (!game.Life || game.Life->Hero->Alive) return;
    constexpr const char* DeathCard = "ScenarioDeathHero";
    if (game.Life->PresentedCountForScenario(DeathCard) > 0)
        game.Screen->ShowDarkly(DARKLY_TYPE::STATS);
    else
        game.Chain.ShowScenario(ScenarioRegistry::Make(DeathCard));
}

}  // namespace

void ShowStart(Stage& stage) {
    GameManager::Inst().Start();
    stage.Paused = [](bool paused) { GameManager::Inst().SetPaused(paused); };
    stage.Focused = [](bool hasFocus) { GameManager::Inst().SetFocused(hasFocus); };
    stage.Surround = UIImageHub::ImageForString("kv9_wall");
    stage.SetFocus(&stage.Root().Add<UIStartSequence>());
}

void ContinueStart(Stage& stage) {
    stage.Root().Add<MainScreen>().SetSiblingIndex(0);
    GameManager::Inst().CreateSavedLifeIfApplicable();
    ReturnToGrave();
    stage.Root().Attach<SavesEachFrame>();
    LoadAhead();
    GameManager::Inst().BeginSession();
}

void LoadAhead() {
    for (const AnyTable* table : AnyTable::All()) {
        if (!table->IsUnread) table->Version();  // which reads it
    }
    UIScenarioCard::LoadPictures();
}

}  // namespace Tavrine
