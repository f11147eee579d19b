#include "ui/takeovers/UIDarklyTimeMachine.h"

#include "core/GameManager.h"
#include "emoji/EmojiPictures.h"
#include "engine/Label.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/menus/Menus.h"
#include "ui/kit/UIImageHub.h"
#include "ui/takeovers/UIDarklyButton.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "ui/takeovers/UIDarklyTickRow.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;

constexpr float SkyHeight = 480, LineX = UIDarklyTickRow::LINE_X, ListTop = 590, RowHeight = 166;

static ScenarioChain& Chain() {
    return GameManager::Inst().Chain;
}

void UIDarklyTimeMachine::Refresh() {
    DestroyChildren();
    yearButtons.clear();
    const Scenario& card = *Chain().Current();
    const Tavrine::Colour ink = UITheme::Paint("ink");
    Add<Image>({.Rect = Fill(), .Colour = UITheme::Paint("sheet")});
    Node& sky = Add<Image>({.Rect = AcrossTop(0, SkyHeight), .Colour = UITheme::Paint("sky")});
    const PicturePtr emoji = EmojiHub::ImageForEmojiString(card.EmojiString());
    if (emoji) sky.Add<Image>({.Rect = AcrossTop(90, 113, 564, 565), .Picture = emoji});
    sky.Add<Label>({.Rect = AcrossTop(216, 84),
                    .Text = card.Title,
                    .Style = {.Font = FontsEnum::Heavy, .Size = 70, .Colour = ink}});
    sky.Add<Label>({.Rect = AcrossTop(306, 64), .Text = *card.Body, .Style = {.Size = 50, .Colour = ink}});

    const std::vector<TimeMachineDestination> destinations = GetTimeMachineDestinations();
    for (const TimeMachineDestination& destination : destinations) AddYearButton(destination.Title);
    Tick(std::min(currentlyChosenYearIndex, static_cast<int>(destinations.size()) - 1));

    AddLine(LineX, SkyHeight, ListTop + RowHeight * (destinations.size() - 0.5f));
    for (size_t i = 0; i < destinations.size(); i++) {
        const bool isBirthday = destinations[i].AgeUps % 4 == 0;
        Add<Image>({.Rect = TopLeft(LineX - 38, ListTop + RowHeight * (i + 0.5f) - 38, 76, 76),
                    .Picture = ImageForString(isBirthday ? "kv9_logBead" : "kv9_logKnot"),
                    .Solid = false});
    }
    Add<Image>(
        {.Rect = TopLeft(LineX - 85, SkyHeight - 85, 170, 170), .Picture = ImageForString("kv9_toy"), .Solid = false});

    AddMainButton("Do it!", [this] { DoItButtonPress(); });
}

// "1 year ago (Age 7)"
void UIDarklyTimeMachine::AddYearButton(const std::string& title) {
    const int index = static_cast<int>(yearButtons.size());
    const size_t bracket = std::min(title.find('('), title.size());
    yearButtons.push_back(
        &Add<UIDarklyTickRow>({.Top = ListTop + RowHeight * index,
                               .Height = RowHeight,
                               .Text = "<b>" + title.substr(0, bracket) + "</b>" + title.substr(bracket),
                               .OnClickMethod = [this, index] { Tick(index); }}));
}

void UIDarklyTimeMachine::Tick(int index) {
    currentlyChosenYearIndex = index;
    for (int i = 0; i < static_cast<int>(yearButtons.size()); i++) {
        yearButtons[i]->SetTicked(i == index);
        yearButtons[i]->FocusedFirst = i == index;
    }
}

// A time that can't be read any more leaves everything as it was.
void UIDarklyTimeMachine::DoItButtonPress() {
    const auto before = GameManager::Inst().Life;
    Chain().Choose(0, {.DropDowns = {currentlyChosenYearIndex}});
    GameManager::Inst().Life == before ? darklyManager.GoBack() : darklyManager.Exit();
}

void UIDarklyTimeMachine::GoBack() {
    Chain().Dismiss();
    darklyManager.GoBack();
}

}  // namespace Tavrine
