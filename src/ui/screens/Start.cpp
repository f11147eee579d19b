#include "ui/screens/Start.h"

#include "core/GameManager.h"
#include "engine/Engine.h"
#include "meta/SaveGameManager.h"

namespace Tavrine {

using namespace Engine;

void ShowStart(Stage& stage) {
    const bool cat = GameManager::Game == GAME::MIVESSA;
    auto& sky = stage.Root().Add<Image>({.Rect = Fill(), .Colour = cat ? Rgb(0x2E1A33) : Rgb(0xCFE9E8)});
    sky.Add<Label>({.Rect = AcrossTop(236, 160),
                    .Text = cat ? "Mivessa" : "Ruvalen",
                    .Style = {.Font = FontsEnum::Heavy, .Size = 130, .Colour = cat ? Rgb(0xF5EEF6) : Rgb(0x15323B)}});
}

namespace {

// What a frame has changed goes to the disk when it is over.
class SavesEachFrame final : public Component {
public:
    explicit SavesEachFrame(Node& owner) : Component(owner) { CallEachFrame(); }
    void OnLateFrame() override { SaveGameManager::FinishFrame(); }
};

}  // namespace

void ContinueStart(Stage& stage) {
    stage.Root().Attach<SavesEachFrame>();
}

}  // namespace Tavrine
