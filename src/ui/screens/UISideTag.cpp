/*
 * Keeps two places for a button, one in sight and one beyond the edge, and slides it between them.
 * Each slide starts wherever the last was stopped.
 */
#include "ui/screens/UISideTag.h"

#include "engine/Transitions.h"

namespace Tavrine {

using namespace Engine;

UISideTag::UISideTag(Node& parent, Options options)
    : TuvoButton(parent, std::move(options.Button)), inside(Rect.Position), outside(inside + Vec2{options.Away, 0}) {
    Rect.Position = outside;
    SetActive(false);
}

void UISideTag::SetShown(bool shown) {
    if (shown == isShown) return;
    isShown = shown;
    moving.Stop();
    // Active on the way out too, or the slide couldn't be seen; Move switches it off on arrival.
    SetActive(true);
    SetDisabled(!shown);
    moving = Run(Move());
}

Step UISideTag::Move() {
    const Vec2 from = Rect.Position, to = isShown ? inside : outside;
    co_await Slide(*this, from, to, 0.35f, CurveType::Parametric, PRESSES::TAKEN);
    SetActive(isShown);
}

}  // namespace Tavrine
