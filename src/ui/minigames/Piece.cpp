/*
 * Draws one of a piece's pictures at a hinge point on the field, and finds the art and faces that
 * such pieces show. The owner changes Frame, Shown and the place; Draw() reads them each time.
 */
#include "ui/minigames/Piece.h"

#include "emoji/EmojiHub.h"
#include "emoji/EmojiPictures.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;

Piece::Piece(Node& parent, Options options)
    : Node(parent), Pictures(std::move(options.Pictures)), Tint(options.Tint), Shown(options.Shown) {
    Rect = {.AnchorMin = {0, 1},
            .AnchorMax = {0, 1},
            .Pivot = {options.Hinge.x, 1 - options.Hinge.y},
            .Size = options.Size};
    MoveTo(options.At);
}

void Piece::Draw(Brush& brush) {
    // All frames are prepared, even while the piece is hidden, not just the one about to be drawn.
    for (const PicturePtr& picture : Pictures) brush.Prepare(picture, Rect.Size, Tint);
    if (Shown && !Pictures.empty()) brush.DrawMoving(Pictures.at(Frame), brush.Area(), Tint);
}

std::vector<PicturePtr> Art(const std::string& name, int frames) {
    // Without a count the name is used as it is; with 3 it gets the endings 1, 2 and 3, while
    // Frame counts from 0.
    if (frames == 0) return {UIImageHub::ImageForString("kv9_" + name)};
    std::vector<PicturePtr> pictures;
    for (int i = 1; i <= frames; i++) pictures.push_back(UIImageHub::ImageForString("kv9_" + name + std::to_string(i)));
    return pictures;
}

PicturePtr FaceOf(const SimPerson& person) {
    return EmojiHub::ImageForEmojiString(EmojiHub::EmojiForPersonAndShowSkullAfterDeath(person, false));
}

PicturePtr FaceOf(const SimSuperPet& animal) {
    return EmojiHub::ImageForEmojiString(
        EmojiHub::EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(animal, false, false));
}

}  // namespace Tavrine
