// The catalogue has no pictures yet: everything is shown without one.
#include "emoji/EmojiHub.h"

namespace Tavrine::EmojiHub {

std::string EmojiForPersonAndShowSkullAfterDeath(const SimPerson&, bool) {
    return "";
}
std::string EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(const SimSuperPet&, bool, bool) {
    return "";
}
std::string EmojiForPetAndShowSkullAfterDeathAndIsLocationUnknown(const SimPet&, bool, bool) {
    return "";
}
std::string EmojiForGhost(const SimGhost&) {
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
