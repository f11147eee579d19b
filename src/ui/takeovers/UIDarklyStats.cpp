#include "ui/takeovers/UIDarklyStats.h"

#include "core/GameManager.h"
#include "engine/Label.h"
#include "engine/Stage.h"
#include "meta/GameVars.h"
#include "meta/GraveyardManager.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/menus/Menus.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UIStone.h"
#include "ui/takeovers/UIDarklyButton.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "world/life/Life.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;

// The file of the graves may have been lost. The life still knows enough for a new stone.
static const Grave& GraveOfHero() {
    GraveyardManager& graveyard = GraveyardManager::SharedGraveyardManager();
    const std::string& hero = GameManager::Inst().Life->MetaHeroID;
    if (!graveyard.GetLastGraveOfHero(hero)) graveyard.AddGraveForCurrentLifeAndWillHauntGame(false);
    return *graveyard.GetLastGraveOfHero(hero);
}

UIDarklyStats::UIDarklyStats(Node& parent) : UIDarkly(parent) {
    // The whole graveyard lies a little higher than on a visit, to make room for the buttons.
    constexpr float Raised = 80, Lawn = 1640, Buttons = 1810;
    Add<Image>({.Rect = AcrossTop(-Raised, StageHeight), .Picture = ImageForString("kv9_obituaryScene")});
    Add<UIStone>({.Top = UIStone::Options().Top - Raised, .Data = &GraveOfHero()});

    Add<Image>({.Rect = AcrossTop(Lawn, 360), .Picture = ImageForString("kv9_obituaryGrass"), .Solid = false});
    Add<Image>({.Rect = Fill(0, Lawn + 360), .Colour = UITheme::Paint("grass"), .Solid = false});
    Node& toy = Add<Node>({.Rect = TopLeft(1015 + 85, Lawn + 65, 0, 0)});
    toy.Add<Image>({.Rect = Centred(170, 170), .Picture = ImageForString("kv9_toy"), .Solid = false}).Rotation = -24;

    Add<UIDarklyButton>({.Top = Buttons,
                         .Text = "Continue",
                         .OnClickMethod = [this] { darklyManager.TransitionDarklies(DARKLY_TYPE::CHOOSE_LIFE); }})
        .FocusedFirst = true;
    const auto undoDeath = [] {
        GameManager::Inst().Chain.ShowScenario(ScenarioRegistry::Make("ScenarioTimeMachine"));
    };
    if (GameManager::Vars().HasUsedTimeMachine) {
        timeMachineButton = &Add<UIDarklyButton>({.Top = Buttons + 198,
                                                  .Colour = UIDARKLY_BUTTON_COLOR_TYPE::Black,
                                                  .Text = "Undo Death",
                                                  .OnClickMethod = undoDeath});
        return;
    }
    timeMachineButton =
        &Add<TuvoButton>({.Look = RoundBox(AcrossTop(Buttons + 210, 150, 66, 67), Black.WithAlpha(0.35f), 48),
                          .OnClickMethod = undoDeath});
    timeMachineButton->Add<Label>(
        {.Rect = Fill(), .Text = "Undo Death", .Style = {.Font = FontsEnum::Medium, .Size = 50, .Colour = White}});
}

void UIDarklyStats::Refresh() {
    timeMachineButton->SetActive(IsTimeMachineAvailable());
}

}  // namespace Tavrine
