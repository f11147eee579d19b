/*
 * Finds pictures for the current edition and look, and makes grey copies of them. ImageForString
 * works out a folder once for each name and look and remembers the path, so later calls go
 * straight to loading. Grayscale takes any picture and keeps its results by the picture's Id.
 */
#include "ui/kit/UIImageHub.h"

#include <unordered_map>

#include "core/GameManager.h"
#include "engine/Colour.h"
#include "engine/Log.h"
#include "engine/RecentCache.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {

using Engine::PicturePtr;

// From the picture that was painted for this look alone to the one that serves all four. Empty when there is none.
static std::string PlaceOf(const std::string& name, const std::string& edition, bool dark) {
    for (const std::string& folder : {edition + "-dark/", edition + "/", std::string("dark/"), std::string()}) {
        // Both dark folders end this way, so a light look tries just the edition's folder and then
        // the common one.
        if (!dark && folder.ends_with("dark/")) continue;
        // Loading serves as the test for whether the picture exists.
        if (Engine::LoadPicture("images/" + folder + name)) return "images/" + folder + name;
    }
    Log::Warning("There is no picture " + name + ".");
    return "";
}

PicturePtr UIImageHub::ImageForString(const std::string& name) {
    if (name.empty()) return nullptr;
    const std::string edition = GameManager::Game == GAME::MIVESSA ? "cat" : "dog";
    const bool dark = UITheme::IsDark();
    static std::unordered_map<std::string, std::string> places;
    // The key holds name, look and edition, so a switch to dark searches afresh instead of reusing
    // the light path. A name that wasn't found keeps its empty path, so the search and the warning
    // come once for each look.
    const auto [place, isNew] = places.try_emplace(name + (dark ? " dark " : " ") + edition);
    if (isNew) place->second = PlaceOf(name, edition, dark);
    return Engine::LoadPicture(place->second);
}

const char* UIImageHub::StringForGender(GENDER_TAG gender) {
    switch (gender) {
        case GENDER_TAG::MALE:
            return "genderMale";
        case GENDER_TAG::FEMALE:
            return "genderFemale";
        case GENDER_TAG::FIXED_FEMALE:
            return "genderFixedFemale";
        case GENDER_TAG::FIXED_MALE:
            return "genderFixedMale";
        default:
            return "";
    }
}

const char* UIImageHub::StringForInHeat() {
    return "kv9_tableInHeat";
}

// ---- Without colours

namespace {

// How bright a pure colour looks, by its hue in degrees.
float BrightnessOfHue(float hue) {
    struct Stretch {
        float Begin, End, From, To;
    };
    constexpr Stretch Wheel[] = {{0, 60, 0.55f, 0.08f},   {60, 120, 0.08f, 0.3f}, {120, 180, 0.3f, 0.4f},
                                 {180, 240, 0.4f, 0.6f},  {240, 270, 0.6f, 0.7f}, {270, 300, 0.7f, 0.4f},
                                 {300, 360, 0.45f, 0.55f}};
    for (const Stretch& stretch : Wheel) {
        // The stretches lie in order, so the first one that ends above the hue contains it. A hue
        // of 90 falls in the second, halfway from 0.08 to 0.3, and gives 0.19.
        if (hue >= stretch.End) continue;
        return stretch.From + (stretch.To - stretch.From) * (hue - stretch.Begin) / (stretch.End - stretch.Begin);
    }
    return 0;
}

uint8_t GreyLevel(uint8_t red, uint8_t green, uint8_t blue) {
    const float r = red / 255.0f, g = green / 255.0f, b = blue / 255.0f;
    const float most = std::max({r, g, b}), spread = most - std::min({r, g, b});
    // Greys, black and white stay as they are. It also keeps the divisions by spread and by most
    // below away from zero.
    if (spread == 0) return red;
    // The hue is counted in sixths of the circle: red around 0, green around 2, blue around 4. A
    // red that leans to blue comes out negative and is moved up by 6.
    float hue = most == r ? (g - b) / spread : most == g ? 2 + (b - r) / spread : 4 + (r - g) / spread;
    if (hue < 0) hue += 6;
    const float saturation = spread / most;
    // The more saturated the colour, the further it goes from its strongest channel towards the
    // mean of that and the hue's brightness. Pure green gives 0.65, or 166; pure blue gives 0.8,
    // or 204.
    const float grey = most + ((BrightnessOfHue(hue * 60) + most) / 2 - most) * saturation;
    return static_cast<uint8_t>(std::lround(std::clamp(grey, 0.0f, 1.0f) * 255));
}

}  // namespace

PicturePtr UIImageHub::Grayscale(const PicturePtr& picture) {
    if (!picture) return nullptr;
    static Engine::RecentCache<uint64_t, PicturePtr> known(1 << 20);
    if (const PicturePtr* grey = known.Find(picture->Id())) return *grey;
    std::vector<uint8_t> rgba = picture->Rgba();
    for (size_t i = 0; i < rgba.size(); i += 4) {
        // The level is worked out from all three channels before any is overwritten. The fourth
        // byte, the opacity, is left alone.
        rgba[i] = rgba[i + 1] = rgba[i + 2] = GreyLevel(rgba[i], rgba[i + 1], rgba[i + 2]);
    }
    // The size in bytes goes in with the copy, to be counted against the cache's limit of 1 << 20.
    return known.Put(picture->Id(), std::make_shared<Engine::Picture>(picture->Width(), picture->Height(), rgba.data()),
                     rgba.size());
}

}  // namespace Tavrine
