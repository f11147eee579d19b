#include "ui/takeovers/UIDarklyStats.h"

#include "core/GameManager.h"
#include "core/Life.h"
#include "engine/Label.h"
#include "meta/GraveyardManager.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/menus/Menus.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/UIImageHub.h"
#include "ui/screens/UIStone.h"
#include "ui/takeovers/UIDarklyButton.h"
#include "ui/takeovers/UIDarklyManager.h"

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

UIDarklyStats::UIDarklyStats(Node& parent, Options manager) : UIDarkly(parent, manager) {
    constexpr float Lawn = 1560, Buttons = 1760;
    Add<Image>({.Rect = Fill(), .Picture = ImageForString("kv9_obituaryScene")});
    Add<UIStone>({.Top = 40, .FactsHeight = 950, .Data = &GraveOfHero()});

    Add<Image>({.Rect = AcrossTop(Lawn, 360), .Picture = ImageForString("kv9_obituaryGrass"), .Solid = false});
    Add<Image>({.Rect = Fill(0, Lawn + 360), .Colour = UITheme::Paint("grass"), .Solid = false});
    Node& toy = Add<Node>({.Rect = TopLeft(990 + 85, Lawn + 95, 0, 0)});
    toy.Add<Image>({.Rect = Centred(170, 170), .Picture = ImageForString("kv9_toy"), .Solid = false}).Rotation = -24;

    Add<UIDarklyButton>({.Top = Buttons,
                         .Text = "Continue",
                         .OnClickMethod = [this] { darklyManager.TransitionDarklies(DARKLY_TYPE::CHOOSE_LIFE); }})
        .FocusedFirst = true;
    timeMachineButton = &Add<TuvoButton>(
        {.Look = RoundBox(AcrossTop(Buttons + 216, 150, 66, 67), Black.WithAlpha(0.35f), 48), .OnClickMethod = [] {
             GameManager::Inst().Chain.ShowScenario(ScenarioRegistry::Make("ScenarioTimeMachine"));
         }});
    timeMachineButton->Add<Label>(
        {.Rect = Fill(), .Text = "Undo Death", .Style = {.Font = FontsEnum::Medium, .Size = 50, .Colour = White}});
}

void UIDarklyStats::Refresh() {
    timeMachineButton->SetActive(IsTimeMachineAvailable());
}

}  // namespace Tavrine
