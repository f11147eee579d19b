/*
 * Guides a press from the finger's going down to the click, with the stage's InputManager as the
 * gate that buttons share. OnPointerDown claims the gate, and then either OnPointerUp starts Click
 * or CallOff gives the gate back. The flag held marks the button that has the claim, so code that
 * frees the gate checks it first.
 */
#include "ui/kit/TuvoButton.h"

#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "engine/Log.h"
#include "engine/Stage.h"
#include "engine/Transitions.h"
#include "ui/kit/AudioManager.h"
#include "ui/kit/Shapes.h"

namespace Tavrine {

using namespace Engine;

TuvoButton::TuvoButton(Node& parent, Options options)
    : Image(parent, std::move(options.Look)),
      OnClickMethod(std::move(options.OnClickMethod)),
      Sound(options.Sound),
      PressedColour(options.PressedColour),
      radius(options.Radius) {
    TakesPresses = true;
    SetDisabled(options.Disabled);
}

void TuvoButton::SetDisabled(bool newDisabled) {
    disabled = newDisabled;
    Focusable = !disabled;
}

void TuvoButton::SetOverlayState(bool pressed) {
    overlay = pressed;
    // Without a pressed colour the brightness shows the press. Otherwise Draw swaps the colour of
    // the ground.
    if (PressedColour.a == 0) Brightness = pressed ? PressedBrightness : 1;
}

void TuvoButton::Draw(Brush& brush) {
    const Tavrine::Colour usual = Colour;
    // Swapped for this one call and put back, so that Colour keeps what its owner has set.
    if (overlay && PressedColour.a > 0) Colour = PressedColour;
    Image::Draw(brush);
    Colour = usual;
    if (GetStage().Focus() != this) return;
    const bool isAsWideAsStage = Width() >= StageWidth;
    // A button that fills the stage gets no ring, as there is no room round it.
    if (isAsWideAsStage && Height() >= StageHeight) return;
    // A ring round something as wide as the stage would lie beyond its sides, so it is drawn
    // inside.
    if (PressedColour.a > 0 || isAsWideAsStage) return DrawFocusRingInRow(brush, radius);
    DrawFocusRing(brush, brush.Area(), radius);
}

// ---- Pressing

void TuvoButton::OnPointerDown(const Pointer&) {
    InputManager& gate = GetStage().Input();
    if (disabled || IsInTransit() || gate.IsPointerClicked() || held || !gate.ReadyToClick()) return;
    held = true;
    // The gate holds a Ref instead of this, because it may call back after the button has gone.
    gate.Click([button = Ref<TuvoButton>(this)] {
        if (!button) return;  // its click has closed its screen
        button->held = false;
        button->SetOverlayState(false);
    });
    SetOverlayState(true);
    // SUBLIST waits for OnClick, so a press that is called off stays silent.
    if (Sound != SOUND::SUBLIST) AudioManager::PlaySoundWithIndex(Sound);
}

void TuvoButton::OnPointerUp(const Pointer&) {
    // Without a claim there is nothing to finish, for instance when the finger has left the button
    // and come back before going up.
    if (!std::exchange(held, false)) return;
    GetStage().Input().Release();
    Run(Click());
}

void TuvoButton::OnPointerExit(const Pointer&) {
    if (held) CallOff();
}

void TuvoButton::OnPressTaken(const Pointer&) {
    if (!held) return;
    CallOff();
    // Follows CallOff, so that a press that became a drag is followed by the same pause as a
    // click.
    GetStage().Input().StartClickTimer();
}

void TuvoButton::OnDisable() {
    if (held) CallOff();
}

// Callers must have checked held: UnClick acts on the shared gate and could otherwise end another
// button's press.
void TuvoButton::CallOff() {
    held = false;
    SetOverlayState(false);
    GetStage().Input().UnClick();
}

namespace {

// A press between the finger's going up and the end of its click. When its button goes before that, others may be
// pressed at once.
class PendingClick {
public:
    explicit PendingClick(InputManager& gate) : gate(gate) {}
    // Being a destructor, it also frees the gate when the step is dropped while it waits for the
    // next frame.
    ~PendingClick() { clicked ? gate.StartClickTimer() : gate.UnClick(); }
    PendingClick(const PendingClick&) = delete;
    PendingClick& operator=(const PendingClick&) = delete;
    void HasClicked() { clicked = true; }

private:
    InputManager& gate;
    bool clicked = false;
};

}  // namespace

Step TuvoButton::Click() {
    PendingClick pending(GetStage().Input());
    SetOverlayState(false);
    co_await NextFrame();
    // Set before OnClick, so that the pause follows even if the handler throws or removes the
    // button.
    pending.HasClicked();
    try {
        OnClick();
    } catch (const std::exception& fault) {
        // A handler that throws is logged and reported here instead of letting the exception leave
        // the step.
        const std::string failure = std::string("A button failed: ") + fault.what();
        Log::Error(failure);
        GameManager::Inst().Services->SendEmail(failure);
    }
}

void TuvoButton::OnClick() {
    if (Sound == SOUND::SUBLIST) AudioManager::PlaySoundWithIndex(Sound);
    const std::function<void()> method = OnClickMethod;  // a copy: it may replace itself or remove the button
    if (method) method();
}

}  // namespace Tavrine
