#include "ui/screens/UIMultiPurposeButton.h"

#include "engine/Label.h"
#include "engine/Transitions.h"
#include "meta/CustomPetManager.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;

constexpr Vec2 Size = {494, 78};

UIMultiPurposeButton::UIMultiPurposeButton(Node& parent, Options options)
    : Node(parent, {.Rect = TopLeft(0, 1866, Size.x, Size.y)}) {
    const Rectangle hidden = TopLeft(-Size.x, 0, Size.x, Size.y);
    TextStyle style = {.Font = FontsEnum::Bold, .Size = 34, .Alignment = TextAlignmentEnum::left, .SingleLine = true};

    community = &Add<TuvoButton>(
        {.Look = {.Rect = hidden, .Picture = UITheme::ImageForItem(THEME_IMAGE::MULTI_PURPOSE_COMMUNITY_BUTTON)},
         .OnClickMethod = std::move(options.OpenCommunity)});
    style.Colour = Rgb(0xFFF200);
    community->Add<Label>({.Rect = TopLeft(129, 15, 340, 42), .Text = "Tavrine Community...", .Style = style});

    customPet = &Add<TuvoButton>(
        {.Look = {.Rect = hidden, .Picture = UIImageHub::ImageForString("kv9_multiPurposeCustomPersonButton")},
         .OnClickMethod = std::move(options.OpenCustomPets)});
    style.Colour = White;
    customPet->Add<Image>({.Rect = TopLeft(76, 11, 50, 51),
                           .Picture = UIImageHub::ImageForString("kv9_multiPurposeCustomPersonIcon"),
                           .Solid = false});
    customPet->Add<Label>({.Rect = TopLeft(146, 15, 330, 42), .Text = "Add real life pets!", .Style = style});
}

void UIMultiPurposeButton::Show() {
    const bool wantsPet = CustomPetManager::Manager().ShouldOverrideShareButtonToCustomPet();
    const CONTENT wanted = wantsPet ? CUSTOM_PET : COMMUNITY;
    if (shown == wanted) return;
    Hide();
    shown = wanted;
    SlideTo(wantsPet ? *customPet : *community, true);
}

void UIMultiPurposeButton::Hide() {
    if (shown != NONE) SlideTo(shown == CUSTOM_PET ? *customPet : *community, false);
    shown = NONE;
}

void UIMultiPurposeButton::SlideTo(TuvoButton& tag, bool isComing) {
    const Vec2 in = TopLeft(0, 0, Size.x, Size.y).Position, out = in - Vec2{Size.x, 0};
    tag.Run(Slide(tag, isComing ? out : in, isComing ? in : out, 0.35f, CurveType::Parametric, PRESSES::TAKEN));
}

}  // namespace Tavrine
