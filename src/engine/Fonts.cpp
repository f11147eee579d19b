/*
 * Measures and draws text through SDL_ttf and keeps what it has found, opened, measured and drawn.
 * FileOf turns a face into a file and Open turns that into a font, from which two paths part:
 * widths come from one large font for each face and are scaled down to font sizes, while pixels
 * come from fonts opened for the wanted size. All of this is kept in function statics without a
 * lock here, so calls must not overlap on several threads.
 */
#include "engine/Fonts.h"

#include <SDL_ttf.h>

#include <array>
#include <cmath>
#include <optional>

#include "engine/Log.h"
#include "engine/RecentCache.h"
#include "engine/Resources.h"

namespace Tavrine::Engine::Fonts {

namespace {

using FontPtr = std::shared_ptr<TTF_Font>;

// Sizes may be fractions: one point at this density is so many pixels.
int DensityFor(float pixels) {
    // 20.5 pixels give 1476, and one point at 1476 dots per inch is 20.5 pixels again. Less than
    // one pixel is raised to one.
    return std::max(72, static_cast<int>(std::lround(pixels * 72)));
}

// The file of a face. For one that is missing, the nearest that is there stands in.
const std::string& FileOf(FontsEnum font) {
    static constexpr std::array Names = {"Bold", "BoldItalic", "Semibold", "Heavy", "Italic", "Medium", "Regular"};
    static std::array<std::optional<std::string>, Names.size()> files;
    std::optional<std::string>& file = files.at(static_cast<int>(font));
    if (file) return *file;
    if (!TTF_WasInit()) TTF_Init();
    for (const char* name : {Names[static_cast<int>(font)], "Regular", "Medium", "Semibold", "Bold"}) {
        const std::string path = Resources::Path(std::string("fonts/Lato-") + name + ".ttf");
        if (TTF_Font* tried = TTF_OpenFont(path.c_str(), 12)) {
            TTF_CloseFont(tried);
            return file.emplace(path);
        }
        Log::Error(std::string("The font ") + name + " cannot be read: " + TTF_GetError());
    }
    // The empty path is kept as well, so a face for which nothing opens is searched for and logged
    // once; Open makes null of it.
    return file.emplace();
}

FontPtr Open(FontsEnum font, int density, int hinting) {
    const std::string& file = FileOf(font);
    TTF_Font* opened = file.empty() ? nullptr : TTF_OpenFontDPI(file.c_str(), 1, density, density);
    if (!opened) return nullptr;
    TTF_SetFontHinting(opened, hinting);
    return FontPtr(opened, TTF_CloseFont);
}

TTF_Font* Sized(FontsEnum font, int density) {
    static RecentCache<int, FontPtr> fonts(12);
    // The seven faces stay below 8, so no two pairs share a key: density 1476 with face 2 gives
    // 11810.
    const int key = density * 8 + static_cast<int>(font);
    if (const FontPtr* found = fonts.Find(key)) return found->get();
    // The caller gets no share in the font, so it must be done with the pointer before another
    // call can make the cache drop it.
    return fonts.Put(key, Open(font, density, TTF_HINTING_LIGHT)).get();
}

// Widths are taken at a large size without hinting, so they hold for all sizes.
constexpr int MeasuringSize = 256;

// In pixels at a font size of 256, which callers divide out again; 0 when no font opens.
int MeasuredWidth(FontsEnum font, const std::string& text) {
    static std::array<FontPtr, 7> fonts;
    FontPtr& measuring = fonts.at(static_cast<int>(font));
    if (!measuring) measuring = Open(font, MeasuringSize * 72, TTF_HINTING_NONE);
    int width = 0;
    if (measuring) TTF_SizeUTF8(measuring.get(), text.c_str(), &width, nullptr);
    return width;
}

struct MaskKey {
    int Font, Density;
    std::string Text;
    bool operator==(const MaskKey&) const = default;
};
struct MaskHash {
    size_t operator()(const MaskKey& key) const {
        return std::hash<std::string>()(key.Text) ^
               static_cast<size_t>(key.Density * 8 + key.Font) * 0x9E3779B97F4A7C15u;
    }
};

Mask Render(FontsEnum font, int density, const std::string& text) {
    TTF_Font* sized = Sized(font, density);
    if (!sized) return {};
    // White on black in this mode gives one byte for each pixel, from 0 for the ground to 255 for
    // full ink, which is just the opacity.
    SDL_Surface* drawn = TTF_RenderUTF8_Shaded(sized, text.c_str(), {255, 255, 255, 255}, {0, 0, 0, 0});
    if (!drawn) return {};
    // A first letter that reaches to the left of the pen moves the whole text to the right.
    int left = 0;
    const auto first = static_cast<unsigned char>(text[0]);
    // A byte from 0x80 on is only a part of a letter in UTF-8, so it is not looked up and Left
    // stays 0. A letter that begins at -3 makes Left 3; one that begins at 2 makes it 0.
    if (first < 0x80) TTF_GlyphMetrics32(sized, first, &left, nullptr, nullptr, nullptr, nullptr);
    return {std::shared_ptr<SDL_Surface>(drawn, SDL_FreeSurface), std::max(0, -left), TTF_FontAscent(sized)};
}

}  // namespace

float SpaceWidth(FontsEnum font) {
    static std::array<float, 7> widths;
    float& width = widths.at(static_cast<int>(font));
    // 0 means not measured yet. Two blanks of 100 pixels together make 50 / 256, about 0.195.
    if (width == 0) width = MeasuredWidth(font, "  ") / 2.0f / MeasuringSize;
    return width;
}

float WordWidth(FontsEnum font, const std::string& word) {
    if (word.empty()) return 0;
    static RecentCache<std::string, float> widths(20000);
    // The digit of the face goes first, so the same word in two faces has two entries.
    const std::string key = static_cast<char>('0' + static_cast<int>(font)) + word;
    if (const float* known = widths.Find(key)) return *known;
    // Between two blanks, no letter's overhang counts.
    const float width = MeasuredWidth(font, " " + word + " ") / static_cast<float>(MeasuringSize);
    return widths.Put(key, width - 2 * SpaceWidth(font));
}

const Mask* DrawText(FontsEnum font, float size, const std::string& text) {
    static RecentCache<MaskKey, Mask, MaskHash> masks(2 << 20);
    const MaskKey key = {static_cast<int>(font), DensityFor(size), text};
    const Mask* mask = masks.Find(key);
    if (!mask) {
        Mask drawn = Render(font, key.Density, text);
        // An entry weighs its pixels against the limit of 2 MiB. The 64 added bytes let a mask
        // without pixels count too; it is kept so that the same text isn't tried again.
        const size_t bytes = drawn.Surface ? drawn.Surface->pitch * drawn.Surface->h : 0;
        mask = &masks.Put(key, std::move(drawn), bytes + 64);
    }
    return mask->Surface ? mask : nullptr;
}

}  // namespace Tavrine::Engine::Fonts
