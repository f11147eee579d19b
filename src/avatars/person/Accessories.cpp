/*
 * Turns an accessory's type and style into a drawable layer and puts such layers on a face.
 * LayerOf reads size, height and the feature to lie on from one table; GetCenteredSprite draws
 * that layer alone and crops it; Dress inserts it among a face's layers once it has dealt with
 * what it covers. The type is used directly as an index into the table, so it must lie within it
 * and the entries must keep the order of ACCESSORY.
 */
#include "avatars/person/Accessories.h"

#include "avatars/FaceDrawing.h"
#include "avatars/person/RodazurFaceContainer.h"
#include "content/Things.h"

namespace Tavrine::Accessories {

namespace {

struct Kind {
    const char* Name;
    float Scale[2][6], Y[2][6];  // by gender and stage
    int Above;                   // the feature on which it lies
    std::vector<int> Covers;
};

// By ACCESSORY.
const Kind Kinds[] = {
    {.Name = "headwear",
     .Scale = {{1, 1, .93f, .96f, .96f, .95f}, {.99f, .99f, .9f, .9f, .9f, 1}},
     .Y = {{.55f, .55f, .5f, .485f, .485f, .48f}, {.525f, .525f, .475f, .48f, .48f, .5f}},
     .Above = FEATURE::MOUTH_ACCESSORY,
     .Covers = {FEATURE::HAIR, FEATURE::HAIR_LIGHTING, FEATURE::HAIR_ACCESSORY, FEATURE::HAIR_ACCESSORY_LIGHTING,
                FEATURE::HEADGEAR, FEATURE::HEADGEAR_LIGHTING}},
    {.Name = "sunglasses",
     .Scale = {{.99f, 1, .895f, .94f, .94f, .925f}, {.98f, 1, .875f, .9f, .88f, 1}},
     .Y = {{.6f, .59f, .55f, .5425f, .545f, .545f}, {.595f, .585f, .575f, .55f, .55f, .56f}},
     .Above = FEATURE::GLASSES,
     .Covers = {FEATURE::GLASSES}},
    {.Name = "mask",
     .Scale = {{.95f, .98f, .96f, .99f, .99f, 1}, {.95f, .98f, .98f, .98f, .98f, 1}},
     .Y = {{.535f, .525f, .4885f, .48f, .4785f, .48f}, {.5325f, .525f, .51f, .485f, .485f, .5f}},
     .Above = FEATURE::HEADGEAR_LIGHTING,
     .Covers = {FEATURE::GLASSES, FEATURE::HEADGEAR, FEATURE::HEADGEAR_LIGHTING}},
};

}  // namespace

FaceLayer LayerOf(FaceAccessory accessory, int gender, int stage) {
    const Kind& kind = Kinds[accessory.Type];
    // Sizes are relative to headwear, sunglasses or a mask on a man of stage 3, whose scale comes
    // out as 1. A hat on a woman of stage 2 gets .9 / .96, about .94.
    const float scale = kind.Scale[gender][stage] / kind.Scale[0][3];
    return {.Feature = kind.Above,
            .Accessory = kind.Name + std::to_string(accessory.Style),
            .Place = {.Y = kind.Y[gender][stage], .Width = scale, .Height = scale}};
}

Engine::PicturePtr GetCenteredSprite(FaceAccessory accessory) {
    constexpr int Side = 600;
    const Engine::PicturePtr worn = FaceDrawing::Compose(FaceKind::Persons(), {LayerOf(accessory, 0, 3)}, Side);
    if (!worn) return nullptr;
    // The box starts inside out, so that the first visible pixel sets its edges. Right and bottom
    // lie one past the last pixel. If nothing is visible, top stays at 600 and bottom at 0, no row
    // is copied, and the result is null.
    int left = Side, right = 0, top = Side, bottom = 0;
    for (int y = 0; y < Side; y++) {
        for (int x = 0; x < Side; x++) {
            if (worn->Alpha(x, y) == 0) continue;
            left = std::min(left, x), right = std::max(right, x + 1);
            // Rows are visited from top to bottom, so the latest one with a visible pixel is the
            // lowest so far and needs no comparison.
            top = std::min(top, y), bottom = y + 1;
        }
    }
    std::vector<uint32_t> pixels;
    for (int y = top; y < bottom; y++) {
        const auto row = worn->Pixels().begin() + y * Side;
        pixels.insert(pixels.end(), row + left, row + right);
    }
    return pixels.empty() ? nullptr : std::make_shared<Engine::Picture>(right - left, bottom - top, std::move(pixels));
}

void Dress(std::vector<FaceLayer>& layers, const FaceAttributes& wearer) {
    for (const FaceAccessory& accessory : wearer.Accessories) {
        FaceLayer layer = LayerOf(accessory, wearer.Gender, wearer.Stage);
        // A woman's hair or headscarf hangs out below her hat; a man's hair goes under it.
        const bool showsHair = wearer.Gender == 1 && accessory.Type == static_cast<int>(ACCESSORY::HEADWEAR);
        switch (static_cast<ACCESSORY>(accessory.Type)) {
            // One that no table knows has no picture, and must not leave its wearer bald or short-sighted.
            case ACCESSORY::HEADWEAR: {
                const DataAccessoryHeadwear* hat = DataHub::GetAccessoryHeadwearForIndex(accessory.Style);
                if (!hat) continue;
                // Such a hat is sorted in at the height of the headgear's lighting instead of the
                // mouth accessory's.
                if (hat->Brim || showsHair) layer.Feature = FEATURE::HEADGEAR_LIGHTING;
                break;
            }
            case ACCESSORY::SUNGLASSES:
                if (!DataHub::GetAccessorySunglassesForIndex(accessory.Style)) continue;
                break;
            default:
                if (!DataHub::GetAccessoryMaskForIndex(accessory.Style)) continue;
        }
        const std::vector<int>& covered = Kinds[accessory.Type].Covers;
        const auto isCovered = [&](const FaceLayer& other) {
            // Worn accessories borrow the feature on which they lie, so they must be left out
            // here. A mask counts as HEADGEAR_LIGHTING, which headwear covers, and a hat put on
            // after it would otherwise remove it.
            return other.Accessory.empty() && std::ranges::count(covered, other.Feature);
        };
        if (showsHair) {
            // Her covered layers stay in the list and are told where the hat sits.
            for (FaceLayer& other : layers)
                if (isCovered(other)) other.BelowHat = layer.Place;
        } else
            std::erase_if(layers, isCovered);
        const auto height = [](const FaceLayer& one) { return FaceKind::Persons().Features[one.Feature].Layer; };
        // The insertion goes behind the layers of equal height, so the accessory lies on its
        // feature and on accessories put there earlier. The search needs the list sorted by
        // height, and this keeps it so for the next one.
        layers.insert(std::ranges::upper_bound(layers, height(layer), {}, height), layer);
    }
}

}  // namespace Tavrine::Accessories
