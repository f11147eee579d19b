/*
 * Builds the chest from three pictures, the glow first so that it lies behind, and a picture of
 * rays that turns by itself. Open swaps the body's picture and leaves the glow as it is.
 */
#include "ui/takeovers/UIChest.h"

#include "engine/Stage.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;

UIChest::UIChest(Node& parent, Options options) : Node(parent, std::move(options)) {
    Glow =
        &Add<Image>({.Rect = TopLeft(-50, -60, 460, 460), .Picture = ImageForString("kv9_chestGlow"), .Solid = false});
    Glow->SetActive(false);
    Add<Image>({.Rect = TopLeft(-40, 250, 440, 120), .Picture = ImageForString("kv9_chestRest"), .Solid = false});
    body = &Add<Image>({.Rect = Fill(), .Picture = ImageForString("kv9_chest"), .Solid = false});
}

void UIChest::Open() {
    body->Picture = ImageForString("kv9_chestOpenBack");
}

UIStarburst::UIStarburst(Node& parent, Options options)
    : Image(parent, {.Rect = options.Rect, .Picture = ImageForString("kv9_starburst"), .Solid = false}) {
    CallEachFrame();
}

void UIStarburst::OnFrame() {
    // Six degrees a second whatever the frame rate: a frame of 0.05 seconds turns it by 0.3.
    Rotation -= GetStage().FrameSeconds() * 360 / 60;
}

}  // namespace Tavrine
