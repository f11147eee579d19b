/*
 * Lays an undrawn button over each of a game's things and reports the chosen number through
 * Picked. Mouse and keyboard share one position, ring: a press sets it and hides the ring, arrows
 * move it and bring the ring back. Either way the choice passes through Pick(), which asks CanPick
 * first.
 */
#include "ui/minigames/Picker.h"

#include "engine/Image.h"
#include "engine/Stage.h"
#include "ui/kit/AudioManager.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

using namespace Engine;

class Picker::Place : public Button {
public:
    using Options = int;
    Place(Node& parent, int number) : Button(parent), picker(static_cast<Picker&>(parent)), number(number) {
        Rect = picker.options.Places[number];
        Shown = Focusable = false;
        // The constructor's parameter hides the member, and it is gone by the time of a click,
        // hence this->number.
        Clicked = [this] { picker.Pick(this->number); };
    }

    void OnPointerEnter(const Pointer&) override { picker.underPointer = number; }
    void OnPointerExit(const Pointer& pointer) override {
        Button::OnPointerExit(pointer);
        picker.underPointer.reset();
    }
    void OnPointerDown(const Pointer& pointer) override {
        Button::OnPointerDown(pointer);
        picker.byKeyboard = false;
        picker.ring = number;
        if (picker.options.CanPick(number)) AudioManager::PlaySoundWithIndex(SOUND::CHOICE_BUTTON);
    }

private:
    Picker& picker;
    int number;
};

Picker::Picker(Node& parent, Options given)
    : Node(parent, {.Rect = Fill()}),
      options(std::move(given)),
      ring(options.First),
      byKeyboard(GetStage().IsPlayedByKeyboard()) {
    for (size_t number = 0; number < options.Places.size(); number++) Add<Place>(static_cast<int>(number));
}

void Picker::Move(DIRECTION direction) {
    byKeyboard = true;
    const int columns = options.Columns, rows = static_cast<int>(options.Places.size()) / columns;
    const Cell to = Neighbour({ring % columns, ring / columns}, direction);
    // Clamping stops the ring at the edges: with 3 columns, going right from 5 stays at 5. The row
    // count is rounded down, so the last row must be full to be reached.
    ring = std::clamp(to.Row, 0, rows - 1) * columns + std::clamp(to.Column, 0, columns - 1);
}

void Picker::Tapped() {
    // The first key tap after a click only brings the ring back, because exchange() returns the
    // old false; the next one picks.
    if (GetStage().Touches().empty() && std::exchange(byKeyboard, true)) Pick(ring);
}

void Picker::Pick(int place) {
    if (options.CanPick(place)) options.Picked(place);
}

bool Picker::IsUnderPointer(int place) const {
    return !byKeyboard && underPointer == place;
}

void Picker::Draw(Brush& brush) {
    if (byKeyboard && ShowsRing) DrawFocusRing(brush, options.Places[ring].In(ActualSize()), 28);
}

}  // namespace Tavrine
