/*
 * Builds pictures whose recipe is written in their name: a prefix picks the kind, and the rest
 * holds the numbers, colours or animal to draw. The functions that write such names and the Draw
 * functions that read them are two halves of one format and must change together. A missing pet
 * gets its animal from ImageForEmojiString, which itself calls back into this code for composite
 * names.
 */
#include "emoji/CompositeEmoji.h"

#include <cstdio>

#include "avatars/Collage.h"
#include "avatars/FaceDrawing.h"
#include "avatars/person/Accessories.h"
#include "emoji/EmojiPictures.h"
#include "engine/RecentCache.h"

namespace Tavrine::EmojiHub {

namespace {

constexpr int Side = 120;
// The closing hyphen keeps the last two apart: a ring's name does not start with the team prefix,
// so the order in which they are tested does not matter. "MISSING_PET-" is also spelled out in
// EmojiPictures.cpp and has to stay the same there.
constexpr std::string_view MissingPet = "MISSING_PET-", Accessory = "ACC-", Team = "SPORTS_TEAMS-",
                           Ring = "SPORTS_TEAMS_RING-";

struct Layer {
    Engine::PicturePtr Picture;
    float Size = 1, X = 0.5f, Y = 0.5f;  // in shares of the side; the place is that of its middle
    uint32_t Tint = 0xFFFFFF;
    int Opacity = 255;
};

// The layers from the lowest to the highest.
Engine::PicturePtr Composed(const std::vector<Layer>& layers) {
    Collage collage(Side);
    for (const Layer& layer : layers) {
        const int size = static_cast<int>(Side * layer.Size);
        // A layer without a picture is left out and the others are still drawn; DrawMissingPet
        // relies on this when there is no animal.
        if (layer.Picture) collage.Lay({*layer.Picture, size, size}, layer.X, layer.Y, layer.Tint, layer.Opacity);
    }
    return collage.Finished();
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
    // A name that is itself a missing pet counts as no animal, so question marks are not nested.
    const Engine::PicturePtr animal = pet.starts_with(MissingPet) ? nullptr : ImageForEmojiString(pet);
    if (const Drawn* known = recent.Find(pet); known && animal && known->Of == animal->Id()) return known->Picture;
    // 0.39 is half of 0.78, so the animal sits flush in one corner without being cut off. An
    // opacity of 153 out of 255 is 60 percent.
    const Engine::PicturePtr picture =
        Composed({{.Picture = animal, .Size = 0.78f, .X = 0.39f, .Y = 0.39f, .Opacity = 153},
                  {.Picture = ImageForEmojiString("question-mark"), .Size = 0.5f, .X = 0.82f, .Y = 0.725f}});
    if (animal) recent.Put(pet, {animal->Id(), picture});
    return picture;
}

Engine::PicturePtr DrawAccessory(const std::string& which) {
    int type = 0, index = 0;
    if (std::sscanf(which.c_str(), "%d-%d", &type, &index) != 2 || type < 0 || type > 2 || index < 1) return nullptr;
    const FaceLayer accessory = Accessories::LayerOf({type, index}, 0, 3);  // on a young man
    return FaceDrawing::Compose(FaceKind::Persons(), {{.Accessory = "blank-face"}, accessory}, Side);
}

// "2-#FF8000-#000000", and for a ring "-gold".
Engine::PicturePtr DrawTeam(const std::string& team, bool isRing) {
    static constexpr const char* Sports[] = {"football", "basketball", "baseball",  "hockey",
                                             "soccer",   "rugby",      "volleyball"};
    int sport = 0;
    unsigned primary = 0, secondary = 0;
    char metal[16] = "";
    // A badge's name yields three values and a ring's four, so a badge with a metal is refused
    // just like a ring without one. The width of 15 leaves room in metal for the closing zero.
    const int found = std::sscanf(team.c_str(), "%d-#%6X-#%6X-%15[a-z]", &sport, &primary, &secondary, metal);
    if (found != (isRing ? 4 : 3) || sport < 1 || sport > 7) return nullptr;
    const std::string kind = isRing ? "ring-" : "badge-";
    // On a badge the sport picks the top picture, 2 giving "badge-basketball". On a ring the metal
    // does, and the sport is only checked for its range.
    const Engine::PicturePtr top = Part(kind + (isRing ? metal : Sports[sport - 1]));
    if (!top) return nullptr;
    return Composed({{.Picture = Part(kind + "1"), .Tint = primary},
                     {.Picture = Part(kind + "2"), .Tint = secondary},
                     {.Picture = top}});
}

}  // namespace

std::string EmojiForMissingPet(const std::string& petEmoji) {
    return std::string(MissingPet) + petEmoji;
}

Engine::PicturePtr CompositeImageForEmojiString(const std::string& name) {
    if (name.starts_with(MissingPet)) return DrawMissingPet(name.substr(MissingPet.size()));
    if (name.starts_with(Accessory)) return DrawAccessory(name.substr(Accessory.size()));
    if (name.starts_with(Team)) return DrawTeam(name.substr(Team.size()), false);
    if (name.starts_with(Ring)) return DrawTeam(name.substr(Ring.size()), true);
    // Null tells ImageForEmojiString to look for a single picture of that name instead.
    return nullptr;
}

// ---- Nothing in the game asks for this today

namespace {

std::string TeamName(SPORT sport, uint32_t primary, uint32_t secondary) {
    char name[40];
    // The mask keeps each colour to the six digits that DrawTeam reads back: 0xFFFF8000 is written
    // as FF8000.
    std::snprintf(name, sizeof name, "%d-#%06X-#%06X", static_cast<int>(sport), primary & 0xFFFFFF,
                  secondary & 0xFFFFFF);
    return name;
}

}  // namespace

std::string EmojiForAccessoryCompositeWithTypeIndex(ACCESSORY type, int index) {
    return std::string(Accessory) + std::to_string(static_cast<int>(type)) + "-" + std::to_string(index);
}
std::string EmojiForSportsTeam(SPORT sport, uint32_t primary, uint32_t secondary) {
    return std::string(Team) + TeamName(sport, primary, secondary);
}
std::string EmojiForSportsTeamRing(SPORT sport, uint32_t primary, uint32_t secondary, const std::string& metal) {
    return std::string(Ring) + TeamName(sport, primary, secondary) + "-" + metal;
}

}  // namespace Tavrine::EmojiHub
