/*
 * Builds the bar once and afterwards changes what its parts show. The constructor makes four small
 * buttons and the toy, with the way back as a child of the toy, gives them their callbacks and
 * ends with UpdateToolBar. That keeps the state it is given and reads the rest from GameManager,
 * so a change of the life or the settings shows only after another call. Hop moves the toy, and
 * the way back goes along as its child.
 */
#include "ui/screens/UIToolbar.h"

#include "core/EnumTables.h"
#include "core/GameManager.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "lists/LifeInterface.h"
#include "meta/GameVars.h"
#include "scenarios/menus/Menus.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;

constexpr float BarTop = 100;  // below the top of the toy

// The constructor places the toy here and Hop takes its ground from here, so both must use the
// same rectangle.
static Rectangle ToyPlace() {
    return TopLeft(471, 0, 300, 300);
}

UIToolbar::UIToolbar(Node& parent, Options options) : Node(parent, {.Rect = AcrossBottom(0, HEIGHT)}) {
    Add<Image>(
        {.Rect = Fill(0, BarTop), .Colour = UITheme::ColorForItem(THEME_COLOR::LIST_HEADER_TOOLBAR_COMBO_BACKGROUND)});
    Add<Image>({.Rect = Fill(0, BarTop), .Picture = UITheme::ImageForItem(THEME_IMAGE::TOOLBAR_BUTTON_BACKGROUND)});
    line = &Add<Image>({.Rect = TopLeft(55, 58, 560, 42), .Picture = ImageForString("kv9_logLineEnd"), .Solid = false});

    static constexpr const char* Pictures[] = {"HOUSEHOLD", "SCENT_DB", "HIERARCHY", "ACTIVITES"};
    static constexpr const char* Names[] = {"(home)", "(scents)", "(hierarchy)", "(activities)"};
    for (int i = 0; i < 4; i++) {
        constexpr float RoomForRing = 18;
        // Columns are 230.5 apart, with 320 more after the second to leave room for the toy: the
        // buttons start at 18, 248.5, 799 and 1029.5. Each is 194 wide, so its picture of 230
        // hangs over by 18 on both sides.
        const float left = 230.5f * i + (i < 2 ? 0 : 320) + RoomForRing;
        smallButtons[i] =
            &Add<TuvoButton>({.Look = {.Rect = TopLeft(left, BarTop + 26, 230 - 2 * RoomForRing, 200), .Colour = Clear},
                              .OnClickMethod = std::move(options.SmallButtons[i]),
                              .Sound = SOUND::TOOLBAR_BUTTON});
        smallButtons[i]->Name = Names[i];
        smallPictures[i] = &smallButtons[i]->Add<Image>(
            {.Rect = Centred(230, 200), .Picture = ImageForString(Pictures[i]), .Solid = false});
    }

    bigButton = &Add<TuvoButton>({.Look = {.Rect = ToyPlace()},
                                  .OnClickMethod = std::move(options.BigButton),
                                  .Sound = SOUND::AGE_BUTTON,
                                  .Radius = 150});
    bigButton->AlphaThreshold = 0.001f;  // what the way back has bitten off is no part of it
    bigButton->FocusedFirst = true;
    bigButton->Name = "(toy)";
    ageDownButton = &bigButton->Add<TuvoButton>(
        {.Look = {.Rect = TopLeft(212, 210, 104, 104)}, .OnClickMethod = std::move(options.AgeDown), .Radius = 52});
    ageDownButton->Name = "(way back)";
    // Comes last, because it reaches for the line, the buttons and their pictures.
    UpdateToolBar(state);
}

void UIToolbar::UpdateToolBar(T1_BUTTON_STATE newState) {
    state = newState;
    const bool hasLife = GameManager::Inst().Life != nullptr;
    // Three cases follow from these two: no life, a dead hero whose life is still there, and a
    // living one. Death keeps the first button and the line but takes away the other three small
    // buttons.
    const bool isAlive = hasLife && state != T1_BUTTON_STATE::DEATH;
    using enum T1_BUTTON_STATE;
    static constexpr std::pair<T1_BUTTON_STATE, const char*> FirstPictures[] = {{HOUSEHOLD, "HOUSEHOLD"},
                                                                                {STREET, "STREET"},
                                                                                {SHELTER, "SHELTER"},
                                                                                {PET_STORE, "PETSTORE"},
                                                                                {DEATH, "kv9_toolbarDeathButton"}};
    smallPictures[0]->Picture = ImageForString(RowIn<FirstPictures>(state).second);
    smallButtons[0]->SetActive(hasLife);
    smallButtons[1]->SetActive(isAlive);
    // The second button is dimmed when its list is not available but stays active, while the third
    // goes away altogether.
    smallPictures[1]->Opacity = isAlive && !LifeInterface::IsT2ListAvailable() ? 0.5f : 1;
    smallButtons[2]->SetActive(isAlive && LifeInterface::IsT3ListAvailable());
    smallButtons[3]->SetActive(isAlive);
    line->SetActive(hasLife);

    // After death the way back stays as it was.
    if (state != T1_BUTTON_STATE::DEATH || !hasLife) SetAgeDownButton();
    // Chosen after the way back has been settled, since a toy with the way back on it needs the
    // partial picture. Without a living hero the new-life picture wins, even if the way back is
    // still there.
    const char* toy = !isAlive                    ? "kv9_toolbarNewLifeButton"
                      : ageDownButton->IsActive() ? "kv9_toolbarAgePartialButton"
                                                  : "kv9_toolbarAgeButton";
    bigButton->Picture = ImageForString(toy);
}

// From the second life on, for those who want it. At the beginning of a life there is nowhere to go back to.
void UIToolbar::SetAgeDownButton() {
    const GameVars& vars = GameManager::Vars();
    ageDownButton->SetActive(GameManager::Inst().Life && vars.SettingAgeDownButton && vars.LivesCompleted > 0);
    if (!ageDownButton->IsActive()) return;
    const bool isAvailable = IsTimeMachineAvailable();
    ageDownButton->SetDisabled(!isAvailable);
    ageDownButton->Picture = ImageForString(isAvailable ? "kv9_toolbarAgeTimeMachineButtonEnabled"
                                                        : "kv9_toolbarAgeTimeMachineButtonDisabled");
}

bool UIToolbar::IsTButtonActiveAndAvailable(int button) const {
    // Buttons count from 1 and the array from 0; 0 or 5 gives false before the array is read. A
    // dimmed second button still counts.
    return button >= 1 && button <= 4 && smallButtons[button - 1]->IsActive();
}

void UIToolbar::FocusToy() {
    if (GetStage().Focus()) GetStage().SetFocus(bigButton);
}

static Step HopOnce(Node& toy, Vec2 ground) {
    const Vec2 top = ground + Vec2{0, 18};
    co_await Slide(toy, ground, top, 0.12f, CurveType::Parametric, PRESSES::TAKEN);
    co_await Slide(toy, top, ground, 0.18f, CurveType::Parametric, PRESSES::TAKEN);
}

void UIToolbar::Hop() {
    hopping.Stop();
    // Starts from the fixed place, not from where the toy is now, so a hop cut short by the next
    // one cannot shift it for good.
    hopping = bigButton->Run(HopOnce(*bigButton, ToyPlace().Position));
}

}  // namespace Tavrine
