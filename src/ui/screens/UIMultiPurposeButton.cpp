#include "ui/screens/UIMultiPurposeButton.h"

#include "app/GameManager.h"
#include "core/UIAnalyticsManager.h"
#include "engine/Label.h"
#include "lists/DeveloperMenu.h"
#include "lists/MainMenuManager.h"
#include "meta/CustomPetManager.h"
#include "ui/kit/UIImageHub.h"
#include "ui/screens/UISideTag.h"

namespace Tavrine {

using namespace Engine;

UIMultiPurposeButton::UIMultiPurposeButton(Node& parent, Options givenOptions)
    : Node(parent, {.Rect = Fill()}), options(std::move(givenOptions)) {
    const Rectangle place = TopLeft(0, UISideTag::TOP, 494, 78);
    TextStyle style = {.Font = FontsEnum::Bold, .Size = 34, .Alignment = TextAlignmentEnum::left, .SingleLine = true};

    community = &Add<UISideTag>(
        {.Button = {.Look = {.Rect = place,
                             .Picture = UITheme::ImageForItem(THEME_IMAGE::MULTI_PURPOSE_COMMUNITY_BUTTON)},
                    .OnClickMethod = [this] { OpenCommunity(); }},
         .Away = -place.Size.x});
    style.Colour = Rgb(0xFFF200);
    community->Add<Label>({.Rect = TopLeft(129, 15, 340, 42), .Text = "Tavrine Community...", .Style = style});

    customPet = &Add<UISideTag>(
        {.Button = {.Look = {.Rect = place,
                             .Picture = UIImageHub::ImageForString("kv9_multiPurposeCustomPersonButton")},
                    .OnClickMethod = [this] { OpenCustomPets(); }},
         .Away = -place.Size.x});
    style.Colour = White;
    customPet->Add<Image>({.Rect = TopLeft(76, 11, 50, 51),
                           .Picture = UIImageHub::ImageForString("kv9_multiPurposeCustomPersonIcon"),
                           .Solid = false});
    customPet->Add<Label>({.Rect = TopLeft(146, 15, 330, 42), .Text = "Add real life pets!", .Style = style});
}

void UIMultiPurposeButton::SetShown(bool shown) {
    const bool asksForPets =
        shown && !GameManager::DevMode && CustomPetManager::Manager().ShouldOverrideShareButtonToCustomPet();
    customPet->SetShown(asksForPets);
    community->SetShown(shown && !asksForPets);
}

void UIMultiPurposeButton::OpenCommunity() {
    if (GameManager::DevMode) return options.ShowMenu(GetDeveloperMenu());
    UIAnalyticsManager::LogEvent("community_button");
    options.ShowMenu(MainMenuManager::GetCommunityList());
}

void UIMultiPurposeButton::OpenCustomPets() {
    UIAnalyticsManager::LogEvent("custom_pet_button");
    options.ShowMenu(MainMenuManager::GetCustomPetsList());
}

}  // namespace Tavrine
