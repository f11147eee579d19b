/*
 * Holds the colours of faces as ordered lists, with the lookups that sort a colour into them, mix
 * two skins or leave out what only players choose. The larger palettes are copies joined from
 * smaller ones, so each must be defined after those that it is built from. Lookups compare exact
 * values, and a colour that no list has gets a fallback instead of the nearest match. Painted is
 * the one step that turns a palette colour into the shade to draw.
 */
#include "avatars/person/PersonPalettes.h"

namespace Tavrine::PersonPalettes {

// Joins the palettes in the order given, on which the places in Skin depend, and doesn't remove
// duplicates.
static Palette All(std::initializer_list<Palette> palettes) {
    Palette all;
    for (const Palette& palette : palettes) all.insert(all.end(), palette.begin(), palette.end());
    return all;
}

// The index is the skin type, 0 to 6. A tone moved to another row changes the type of faces that
// have it.
const std::vector<Palette> SkinTypes = {{0xfde3cc, 0xffdad5},           {0xefcfb8, 0xe9cba9},
                                        {0xf0c895, 0xf0c189, 0xe7bc91}, {0xedbf84, 0xd09e7d, 0xcc9763, 0xab8b64},
                                        {0xb86b4d, 0x9c6840},           {0x8f5b36, 0x874e2d, 0x7d4920},
                                        {0x6b3f19, 0x5e3f27, 0x453120}};
// Type 0 fills places 0 and 1, type 1 places 2 and 3, type 2 places 4 to 6, and so on to place 18.
const Palette Skin =
    All({SkinTypes[0], SkinTypes[1], SkinTypes[2], SkinTypes[3], SkinTypes[4], SkinTypes[5], SkinTypes[6]});

const Palette DarkBrownHair = {0x662411, 0x551a0b};
// The dark shades are part of it, so a pick from here may be dark brown.
const Palette BrownHair = All({{0x945218, 0x924c2d, 0x8b3a11}, DarkBrownHair});
const Palette BlondHair = {0xfbf1c8, 0xf4db64, 0xe4d52c, 0xe7c31c, 0xcbbc0e, 0xd7af25, 0xcb980e};
const Palette RedHair = {0xb31705, 0xe2460c, 0xd24122, 0xcf5816, 0xee750b};
const Palette BlackHair = {0x110a04};
const Palette GrayHair = {0xc5c5cc, 0xb4bac4, 0x9096a2};
const Palette DyedHair = {0x89c902, 0x2d8d19, 0x259fcd, 0x3f48ae, 0xea072b, 0x14d797, 0x6d40ca, 0x7d1a75, 0xf05389};
const Palette Hair = All({RedHair, BlondHair, BrownHair, BlackHair, GrayHair, DyedHair});

const Palette BrownEyes = {0x916743, 0x885b34, 0x734924};
const Palette GreenEyes = {0x80a286, 0x64a16f, 0x498e56, 0x05a200};
const Palette BlueEyes = {0x7397a1, 0x487ca1, 0x1f6fa1, 0x0000e3};
static const Palette MiscEyes = {0xd40000, 0xa800ab, 0xffa500, 0x808080, 0x1b0000};
// The first two also stand in GreenEyes and BlueEyes. Natural takes them out when a colour is
// drawn by chance.
const Palette BlacklistEyes = All({{0x05a200, 0x0000e3}, MiscEyes});
const Palette Eyes = All({BlueEyes, GreenEyes, BrownEyes, MiscEyes});

const Palette HairAccessory = {0x182498, 0x216c1a, 0xf05389, 0x0f95b3, 0x3f48ae};
const Palette Headgear = {0xe21212, 0xdd6311, 0xdf8810, 0xddaf10, 0xdddd10, 0x8bbb19, 0x1c9e10, 0x0f95b3, 0x1161a2,
                          0x182498, 0x631696, 0xb01376, 0x4c2a11, 0x762020, 0x743c16, 0x7d5318, 0x715c15, 0x6b6b10,
                          0x526a18, 0x216c1a, 0x175867, 0x1a4160, 0x282d62, 0x3f294e, 0x581d42, 0x393838, 0x959595};
const Palette GlassesBright = {0x6b0a05, 0x4f5812, 0x265943, 0x1b525e, 0x194475,
                               0x0e2f7a, 0x61086a, 0x6e0e4c, 0x585858};
const Palette GlassesDark = {0x470000, 0x6c0101, 0x464d00, 0x005840, 0x003e48, 0x01355c,
                             0x00245d, 0x1b005f, 0x320045, 0x3f0040, 0x5e003e, 0x464646};
const Palette GlassesStandard = {0x2f1900, 0x000000};
const Palette Glasses = All({GlassesBright, GlassesDark, GlassesStandard});

// clang-format off
constexpr std::pair<uint32_t, uint32_t> Paints[] = {
    // Skin
    {0xd09e7d, 0xd8ab7a}, {0xcc9763, 0xd09e7d}, {0xab8b64, 0xcc9763}, {0xb86b4d, 0xb57a52},
    // Dark brown, brown, blond and red hair
    {0x662411, 0x40261a}, {0x551a0b, 0x2f1b12},
    {0x945218, 0x84562e}, {0x924c2d, 0x6f4629}, {0x8b3a11, 0x583520},
    {0xf4db64, 0xecd28a}, {0xe4d52c, 0xe0c66a}, {0xe7c31c, 0xdcb765}, {0xcbbc0e, 0xc4a858}, {0xd7af25, 0xc99d50},
    {0xcb980e, 0xb78a42},
    {0xb31705, 0x9c3f1c}, {0xe2460c, 0xc9571f}, {0xd24122, 0xb4481f}, {0xcf5816, 0xc8622a}, {0xee750b, 0xdd8136}};
// clang-format on

uint32_t Painted(uint32_t colour) {
    // The replacement is made once and not followed further: 0xcc9763 becomes 0xd09e7d, which has
    // an entry of its own. Painting a colour twice would therefore shift it again.
    const auto found = std::ranges::find(Paints, colour, &std::pair<uint32_t, uint32_t>::first);
    return found == std::end(Paints) ? colour : found->second;
}

bool Holds(const Palette& palette, uint32_t colour) {
    return std::find(palette.begin(), palette.end(), colour) != palette.end();
}

Palette Natural(const Palette& colours) {
    static const Palette greenishBlond = {0xe4d52c, 0xcbbc0e};
    // Works on a copy, so the shared palettes stay whole. BlondHair keeps five of its seven
    // shades, BlueEyes three of four.
    Palette natural = colours;
    std::erase_if(natural,
                  [](uint32_t colour) { return Holds(BlacklistEyes, colour) || Holds(greenishBlond, colour); });
    return natural;
}

int GetSkinTypeForColor(uint32_t colour) {
    for (size_t type = 0; type < SkinTypes.size(); type++)
        if (Holds(SkinTypes[type], colour)) return static_cast<int>(type);
    // An unknown colour counts as the lightest type.
    return 0;
}

uint32_t GetAveragedSkinColorFromColor1Color2(uint32_t colour1, uint32_t colour2) {
    if (colour1 == colour2) return colour1;
    const auto place = [](uint32_t colour) {
        const auto found = std::find(Skin.begin(), Skin.end(), colour);
        // An unknown colour counts as the first and lightest tone.
        return found == Skin.end() ? 0 : static_cast<int>(found - Skin.begin());
    };
    const int one = place(colour1), other = place(colour2);
    int middle = (one + other) / 2;
    // Places 0 and 2 give place 1. Neighbours have nothing between them, and rounding up gives the
    // later one: places 2 and 3 give 2 at first, then 3. The order of the parents makes no
    // difference.
    if (middle == one || middle == other) middle = (one + other + 1) / 2;
    return Skin[middle];
}

}  // namespace Tavrine::PersonPalettes
