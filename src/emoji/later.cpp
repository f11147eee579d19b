// The catalogue has no pictures yet: everything with a name is a disc in a colour of its own.
#include "avatars/FacePictures.h"
#include "emoji/EmojiHub.h"
#include "emoji/EmojiPictures.h"

namespace Tavrine::EmojiHub {

Engine::PicturePtr ImageForEmojiString(const std::string& name) {
    if (name.empty()) return nullptr;
    if (const Engine::PicturePtr face = FacePictures::Get(name)) return face;
    static std::map<size_t, Engine::PicturePtr> discs;
    // A name gets the same disc throughout a run, but with only twelve numbers two names may share
    // one.
    const size_t number = std::hash<std::string>()(name) % 12;
    // The lookup puts an empty entry into the map when there is none, and the return at the end
    // fills it through this reference, so each disc is painted once.
    Engine::PicturePtr& disc = discs[number];
    if (disc) return disc;
    constexpr int size = 120;
    std::vector<uint8_t> rgba;
    for (int i = 0; i < size * size; i++) {
        const float x = i % size + 0.5f - size / 2, y = i / size + 0.5f - size / 2;
        // Full opacity reaches 57 pixels from the middle and falls to nothing at 58, which leaves
        // a soft edge one pixel wide.
        const float inside = std::clamp(size / 2 - 2 - std::sqrt(x * x + y * y), 0.0f, 1.0f);
        // The sine keeps each part between 80 and 220, so the cast to a byte can't overflow.
        const auto part = [&](int shift) { return static_cast<uint8_t>(150 + 70 * std::sin(number * 0.52f + shift)); };
        rgba.insert(rgba.end(), {part(0), part(2), part(4), static_cast<uint8_t>(inside * 255)});
    }
    return disc = std::make_shared<Engine::Picture>(size, size, rgba.data());
}

std::string EmojiForPetAndShowSkullAfterDeathAndIsLocationUnknown(const SimPet&, bool, bool) {
    return "";
}
std::string EmojiForDeath() {
    return "";
}
std::string EmojiForHabitat(HABITAT) {
    return "";
}
std::string EmojiForHouse(const SimHouse*) {
    return "";
}
std::string EmojiForCar(const SimCar&) {
    return "";
}
std::string EmojiForTrick(const DataTrick&) {
    return "";
}
std::string EmojiForScenarioClassName(std::string_view) {
    return "";
}
std::string EmojiForListItemTitle(std::string_view) {
    return "";
}

}  // namespace Tavrine::EmojiHub
