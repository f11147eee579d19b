// How a stage tells what is to be drawn.
#include <numbers>

#include "engine/DrawList.h"
#include "engine/Log.h"
#include "engine/Renderer.h"
#include "engine/Stage.h"

namespace Tavrine::Engine {

static Transform Moved(Vec2 way) {
    return {.Origin = way};
}

// From the space of a node to that of its parent.
static Transform ToParent(const Node& node, const Box& box) {
    const Vec2 pivot = node.Rect.Pivot * Vec2{box.width, box.height};
    Transform inPlace = {node.Scale.x, 0, 0, node.Scale.y, {}};
    if (node.Rotation != 0) {
        const float angle = node.Rotation * std::numbers::pi_v<float> / 180;
        const float c = std::cos(angle), s = std::sin(angle);
        inPlace = Transform{c, -s, s, c, {}} * inPlace;
    }
    return Moved(Vec2{box.x, box.y} + pivot) * inPlace * Moved(pivot * -1);
}

// A hairline gets a whole pixel even where both of its edges are rounded to the same place. At the lower or right edge of
// its parent that pixel lies outside, where the next row would cover it. This is the way back inside.
static Vec2 WayInside(const Placement& parent, const Placement& place) {
    constexpr float Nearly = 0.01f;
    const Box outer = {0, 0, parent.Size.x, parent.Size.y}, inner = {0, 0, place.Size.x, place.Size.y};
    const Vec2 outerCorner = parent.ToPixels({outer.width, 0}), corner = place.ToPixels({inner.width, 0});
    const PixelBox outerPixels = parent.ToPixels.Rounded(outer), pixels = place.ToPixels.Rounded(inner);
    Vec2 way;
    if (corner.x <= outerCorner.x + Nearly) way.x = std::min(0, outerPixels.Right - pixels.Right);
    if (corner.y <= outerCorner.y + Nearly) way.y = std::min(0, outerPixels.Bottom - pixels.Bottom);
    return way;
}

void Stage::Collect(DrawList& list, float scale, bool atRest) {
    const float height = std::round(StageHeight * scale);
    const Placement all = {.ToPixels = {scale, 0, 0, -scale, {0, height}},
                           .Size = {StageWidth, StageHeight},
                           .Clip = {0, 0, static_cast<int>(std::round(StageWidth * scale)), static_cast<int>(height)},
                           .SharpScale = scale};
    Collect(list, *root, all, atRest ? 0 : scale);
}

void Stage::Collect(DrawList& list, Node& node, const Placement& parent, float stageScale) {
    if (!node.IsOn() || node.Opacity <= 0) return;
    const Box box = node.Rect.In(parent.Size);
    Placement place = parent;
    place.ToPixels = parent.ToPixels * ToParent(node, box);
    place.Size = {box.width, box.height};
    if (place.ToPixels.IsUpright()) place.ToPixels.Origin += WayInside(parent, place);
    place.Opacity *= node.Opacity;
    place.Brightness *= node.Brightness;
    if (node.Clips) {
        const Box area = {0, 0, box.width, box.height};
        place.Clip =
            place.Clip.And(place.ToPixels.IsUpright() ? place.ToPixels.Rounded(area) : place.ToPixels.Around(area));
        if (place.Clip.IsEmpty()) return;
        if (node.ClipRadius > 0 && place.ToPixels.IsUpright()) {
            const PixelBox pixels = place.ToPixels.Rounded(area);
            const auto radius = static_cast<int>(std::lround(node.ClipRadius * place.ToPixels.Scale()));
            place.Corners = {pixels, std::min({radius, pixels.Width() / 2, pixels.Height() / 2})};
        }
    }

    place.SharpScale = place.ToPixels.Scale();
    // What appears larger than life, as an alert does, is on its way to another size like what changes its own.
    const float before = std::exchange(node.drawnScale, place.SharpScale);
    const bool isOnItsWay = before == 0 ? place.SharpScale > stageScale : place.SharpScale != before;
    if (stageScale != 0 && place.SharpScale != stageScale && isOnItsWay) {
        place.SharpScale = stageScale;
        list.Restless = true;
    }

    Brush brush(list, place);
    Guarded([&] { node.Draw(brush); });
    for (Node* child : node.Children()) Collect(list, *child, place, stageScale);
}

PicturePtr Stage::Snapshot(float scale) {
    Renderer renderer;
    renderer.SetSize(static_cast<int>(std::round(StageWidth * scale)),
                     static_cast<int>(std::round(StageHeight * scale)));
    renderer.Draw(*this, true);
    return std::make_shared<Picture>(renderer.Width(), renderer.Height(), renderer.Pixels());
}

}  // namespace Tavrine::Engine
