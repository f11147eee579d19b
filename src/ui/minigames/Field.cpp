/*
 * Makes the window, layers and pieces of the games with a moving scene. A game fills Scrolled or
 * Places, and the Draw methods turn these into pictures, so the nodes hold no rules of their own.
 * Pictures that must face another way are turned once, up front, by Flipped.
 */
#include "ui/minigames/Field.h"

#include <cmath>

#include "avatars/pet/VodozoFaceContainer.h"
#include "core/GameManager.h"
#include "engine/Image.h"
#include "ui/kit/UITheme.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SuperPetEmojiScript.h"

namespace Tavrine {

using namespace Engine;

Node& AddField(Node& game, float top, Vec2 size) {
    // Nothing below an opaque ground is drawn again when the scene moves.
    auto& field =
        game.Add<Image>({.Rect = TopLeft(0, top, size.x, size.y), .Colour = UITheme::Paint("sheet"), .Solid = false});
    field.Clips = true;

    // The corners are as large in every game, whatever its units are.
    constexpr float Corner = 38;
    const float scale = game.Scale.x;
    auto& frame = game.Add<Node>({.Rect = field.Rect});
    // Made larger by the game's scale and shrunk again by its inverse, so it still covers the
    // field while the border keeps its size. At scale 0.5 a width of 1000 becomes 500, shown at 2.
    // The scale is read once and must not be zero.
    auto& corners = frame.Add<Image>({.Rect = Centred(size.x * scale, size.y * scale),
                                      .Picture = Art("runCorners")[0],
                                      .Border = {Corner, Corner, Corner, Corner},
                                      .Solid = false});
    corners.Scale = {1 / scale, 1 / scale};
    return field;
}

Backdrop::Backdrop(Node& field, Options options)
    : Node(field, {.Rect = AcrossTop(options.Top, options.Size.y)}),
      picture(Art(options.Picture)[0]),
      size(options.Size) {}

void Backdrop::Draw(Brush& brush) {
    // The remainder is taken as a double, before narrowing, so a long run loses no precision: 2500
    // scrolled over a width of 1080 gives -340.
    brush.DrawRepeated(picture, {-static_cast<float>(std::fmod(Scrolled, size.x)), 0, size.x, size.y});
}

void Pieces::Draw(Brush& brush) {
    const auto [width, height] = options.Size;
    for (const PicturePtr& picture : options.Pictures) brush.Prepare(picture, options.Size);
    for (const auto& [middle, frame, opacity] : Places) {
        // The brush measures from the bottom: in an area 1060 high, a middle at 100 and a height
        // of 80 give 920. A frame without a picture makes at() throw.
        brush.DrawMoving(options.Pictures.at(frame),
                         {middle.x - width / 2, brush.Area().height - middle.y - height / 2, width, height},
                         White.WithAlpha(opacity));
    }
}

HeroHead::HeroHead(Node& parent, Options options) : Piece(parent, std::move(options)) {
    // The same face laid over itself, tinted red and invisible until ShowHurt raises its alpha.
    red = &Add<Piece>({.Pictures = Pictures, .Size = Rect.Size, .At = Rect.Size * 0.5f, .Tint = {1, 0, 0, 0}});
}

// Five times in half a second.
void HeroHead::ShowHurt(float secondsSince) {
    // Each flash climbs to 0.55 and falls back evenly, with its peak first at 0.05 seconds. At the
    // end the remainder is 0, which leaves the face clear.
    red->Tint.a = 0.55f * (1 - std::abs(2 * std::fmod(5 * Progress(secondsSince, 0.5f), 1.0f) - 1));
}

Colour HeroCoat() {
    const SuperPetEmojiScript* script = SuperPetEmojiScript::Of(*GameManager::Hero());
    return script ? Rgb(script->Face().GetColorForFeature(VODOZO_FEATURE::HEAD)) : White;
}

std::vector<PicturePtr> Flipped(std::vector<PicturePtr> pictures, FLIP flip) {
    for (PicturePtr& picture : pictures) {
        const int width = picture->Width();
        std::vector<uint32_t> pixels = picture->IsPacked() ? picture->Unpacked() : picture->Pixels();
        // Reversing all pixels and then each row leaves just the rows swapped: a b / c d becomes d
        // c / b a, then c d / a b.
        if (flip == FLIP::UPSIDE_DOWN) std::ranges::reverse(pixels);  // which turns each row round too
        for (auto row = pixels.begin(); row != pixels.end(); row += width) std::reverse(row, row + width);
        picture = std::make_shared<Picture>(width, picture->Height(), std::move(pixels));
    }
    return pictures;
}

}  // namespace Tavrine
