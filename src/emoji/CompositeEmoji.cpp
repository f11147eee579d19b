#include "emoji/CompositeEmoji.h"

#include <cstdio>

#include "emoji/EmojiPictures.h"
#include "engine/PictureTools.h"
#include "engine/RecentCache.h"

namespace Tavrine::EmojiHub {

namespace {

constexpr int Side = 120;
constexpr std::string_view MissingPet = "MISSING_PET-", Accessory = "ACC-", Team = "SPORTS_TEAMS-",
                           Ring = "SPORTS_TEAMS_RING-";

// A picture on the canvas. Its place is that of its middle, in parts of the canvas.
struct Layer {
    Engine::PicturePtr Picture;
    float Width = 1, Height = 1;  // in parts of the canvas
    float X = 0.5f, Y = 0.5f;
    int Opacity = 255;
    Engine::Colour Tint = Engine::White;
};

// Colours are multiplied by their opacity, so parts of both pixels are simply added.
uint32_t Over(uint32_t below, uint32_t above, uint32_t opacity) {
    const auto times = [](uint32_t pixel, uint32_t factor) {
        uint32_t result = 0;
        for (const int shift : {0, 8, 16, 24}) result |= ((pixel >> shift & 255) * factor + 127) / 255 << shift;
        return result;
    };
    above = times(above, opacity);
    return above + times(below, 255 - (above >> 24));
}

void Lay(std::vector<uint32_t>& canvas, const Layer& layer) {
    const int width = static_cast<int>(Side * layer.Width), height = static_cast<int>(Side * layer.Height);
    if (!layer.Picture || width < 1 || height < 1) return;
    const Engine::PicturePtr picture = Engine::Scaled(*layer.Picture, width, height, layer.Tint);
    const int left = std::lround(Side * layer.X - width / 2.0f), top = std::lround(Side * layer.Y - height / 2.0f);
    for (int y = std::max(0, top); y < std::min(Side, top + height); y++) {
        for (int x = std::max(0, left); x < std::min(Side, left + width); x++) {
            uint32_t& pixel = canvas[y * Side + x];
            pixel = Over(pixel, picture->Pixels()[(y - top) * width + x - left], layer.Opacity);
        }
    }
}

// The layers from the lowest to the highest, with what is to be seen moved into the middle.
Engine::PicturePtr Composed(const std::vector<Layer>& layers) {
    std::vector<uint32_t> canvas(Side * Side);
    for (const Layer& layer : layers) Lay(canvas, layer);
    int left = Side, right = -1, top = Side, bottom = -1;
    for (int i = 0; i < Side * Side; i++) {
        if (canvas[i] >> 24 == 0) continue;
        left = std::min(left, i % Side), right = std::max(right, i % Side);
        top = std::min(top, i / Side), bottom = std::max(bottom, i / Side);
    }
    if (right < 0) return nullptr;
    const int moveX = (Side - 1 - right - left) / 2, moveY = (Side - 1 - bottom - top) / 2;
    std::vector<uint32_t> centred(Side * Side);
    for (int y = top; y <= bottom; y++) {
        std::copy(&canvas[y * Side + left], &canvas[y * Side + right] + 1, &centred[(y + moveY) * Side + left + moveX]);
    }
    return std::make_shared<Engine::Picture>(Side, Side, std::move(centred));
}

Engine::PicturePtr Part(const std::string& name) {
    return Engine::LoadPicture("emoji/parts/" + name);
}

// The animal as it looks now: its picture is drawn anew when it has grown. Without one, only the question mark is to be seen,
// and nothing is kept.
Engine::PicturePtr DrawMissingPet(const std::string& pet) {
    struct Drawn {
        uint64_t Of = 0;
        Engine::PicturePtr Picture;
    };
    static Engine::RecentCache<std::string, Drawn> recent(60);
    const Engine::PicturePtr animal = pet.starts_with(MissingPet) ? nullptr : ImageForEmojiString(pet);
    if (const Drawn* known = recent.Find(pet); known && animal && known->Of == animal->Id()) return known->Picture;
    const Engine::PicturePtr picture = Composed(
        {{.Picture = animal, .Width = 0.78f, .Height = 0.78f, .X = 0.39f, .Y = 0.39f, .Opacity = 153},
         {.Picture = ImageForEmojiString("question-mark"), .Width = 0.5f, .Height = 0.5f, .X = 0.82f, .Y = 0.725f}});
    if (animal) recent.Put(pet, {animal->Id(), picture});
    return picture;
}

Engine::PicturePtr DrawAccessory(const std::string& which) {
    int type = 0, index = 0;
    if (std::sscanf(which.c_str(), "%d-%d", &type, &index) != 2 || type < 0 || type > 2 || index < 1) return nullptr;
    // Where a grown man wears it, and how large.
    static constexpr struct {
        const char* Name;
        float Scale, Y;
    } Places[] = {{"headwear", 0.96f, 0.485f}, {"sunglasses", 0.94f, 0.5425f}, {"mask", 0.99f, 0.48f}};
    const auto& place = Places[type];
    const Engine::PicturePtr accessory = Part(place.Name + std::to_string(index));
    if (!accessory) return nullptr;
    return Composed({{.Picture = Part("blank-face")},
                     {.Picture = accessory, .Width = place.Scale, .Height = place.Scale, .Y = place.Y}});
}

// "2-#FF8000-#000000", and for a ring "-gold".
Engine::PicturePtr DrawTeam(const std::string& team, bool isRing) {
    static constexpr const char* Sports[] = {"football", "basketball", "baseball",  "hockey",
                                             "soccer",   "rugby",      "volleyball"};
    int sport = 0;
    unsigned primary = 0, secondary = 0;
    char metal[16] = "";
    const int found = std::sscanf(team.c_str(), "%d-#%6X-#%6X-%15[a-z]", &sport, &primary, &secondary, metal);
    if (found != (isRing ? 4 : 3) || sport < 1 || sport > 7) return nullptr;
    const std::string kind = isRing ? "ring-" : "badge-";
    const Engine::PicturePtr top = Part(kind + (isRing ? metal : Sports[sport - 1]));
    if (!top) return nullptr;
    return Composed({{.Picture = Part(kind + "1"), .Tint = Engine::Rgb(primary)},
                     {.Picture = Part(kind + "2"), .Tint = Engine::Rgb(secondary)},
                     {.Picture = top}});
}

std::string TeamName(SPORT sport, uint32_t primary, uint32_t secondary) {
    char name[40];
    std::snprintf(name, sizeof name, "%d-#%06X-#%06X", static_cast<int>(sport), primary & 0xFFFFFF,
                  secondary & 0xFFFFFF);
    return name;
}

}  // namespace

std::string EmojiForMissingPet(const std::string& petEmoji) {
    return std::string(MissingPet) + petEmoji;
}
std::string EmojiForAccessoryCompositeWithTypeIndex(ACCESSORY type, int index) {
    return std::string(Accessory) + std::to_string(static_cast<int>(type)) + "-" + std::to_string(index);
}
std::string EmojiForSportsTeam(SPORT sport, uint32_t primary, uint32_t secondary) {
    return std::string(Team) + TeamName(sport, primary, secondary);
}
std::string EmojiForSportsTeamRing(SPORT sport, uint32_t primary, uint32_t secondary, const std::string& metal) {
    return std::string(Ring) + TeamName(sport, primary, secondary) + "-" + metal;
}

Engine::PicturePtr CompositeImageForEmojiString(const std::string& name) {
    if (name.starts_with(MissingPet)) return DrawMissingPet(name.substr(MissingPet.size()));
    if (name.starts_with(Accessory)) return DrawAccessory(name.substr(Accessory.size()));
    if (name.starts_with(Team)) return DrawTeam(name.substr(Team.size()), false);
    if (name.starts_with(Ring)) return DrawTeam(name.substr(Ring.size()), true);
    return nullptr;
}

}  // namespace Tavrine::EmojiHub
