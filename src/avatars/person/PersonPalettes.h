#pragma once

#include <cstdint>
#include <vector>

namespace Tavrine {

using Palette = std::vector<uint32_t>;

// The colours that a person's face can have. Their order counts: the first is the usual one of a new layer, and mixed
// skins are found between two places.
namespace PersonPalettes {

extern const std::vector<Palette> SkinTypes;  // from light to dark
extern const Palette Skin, Hair, Eyes;        // all of them
extern const Palette BrownHair, DarkBrownHair, BlondHair, RedHair, BlackHair, GrayHair, DyedHair;
extern const Palette BrownEyes, GreenEyes, BlueEyes;
extern const Palette BlacklistEyes;  // only players choose these
extern const Palette HairAccessory, Headgear;
extern const Palette Glasses, GlassesBright, GlassesDark, GlassesStandard;

// How the colour is painted. Saved faces, links and the rules know it as it stands in the palettes.
uint32_t Painted(uint32_t colour);

bool Holds(const Palette& palette, uint32_t colour);
Palette Natural(const Palette& colours);  // without those that only players choose
int GetSkinTypeForColor(uint32_t colour);
uint32_t GetAveragedSkinColorFromColor1Color2(uint32_t colour1, uint32_t colour2);

}  // namespace PersonPalettes
}  // namespace Tavrine
