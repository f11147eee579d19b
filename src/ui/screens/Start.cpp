#include "ui/screens/Start.h"

#include "core/GameManager.h"
#include "engine/Engine.h"
#include "meta/SaveGameManager.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/UIStartSequence.h"

namespace Tavrine {

using namespace Engine;

namespace {

// What a frame has changed goes to the disk when it is over.
class SavesEachFrame final : public Component {
public:
    explicit SavesEachFrame(Node& owner) : Component(owner) { FollowFrames(); }
    void OnLateFrame() override { SaveGameManager::FinishFrame(); }
};

}  // namespace

void ShowStart(Stage& stage) {
    GameManager::Inst().Start();
    stage.SetFocus(&stage.Root().Add<UIStartSequence>());
}

void ContinueStart(Stage& stage) {
    stage.Root().Add<MainScreen>().SetSiblingIndex(0);
    GameManager::Inst().CreateSavedLifeIfApplicable();
    stage.Root().Attach<SavesEachFrame>();
}

}  // namespace Tavrine
