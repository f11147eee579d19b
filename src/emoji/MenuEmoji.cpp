#include "emoji/MenuEmoji.h"

#include "core/GameManager.h"
#include "emoji/EmojiHub.h"
#include "meta/Grave.h"

namespace Tavrine::EmojiHub {

namespace {

struct Named {
    std::string_view Key;
    const char* Emoji;
};

template <size_t Size>
std::string Find(const Named (&table)[Size], std::string_view key, const char* otherwise = "") {
    for (const Named& entry : table) {
        if (entry.Key == key) return entry.Emoji;
    }
    return otherwise;
}

constexpr Named MenuRows[] = {{"New Life", "seedling"},
                              {"Start New Life", "plus-sign"},
                              {"Custom People", "hand-writing"},
                              {"Custom Pets", "hand-writing"},
                              {"Custom Cities", "cityscape"},
                              {"Tavrine Community", "shout-blue"},
                              {"Settings", "gear"},
                              {"Add Custom Person", "plus-sign"},
                              {"Add Custom Pet", "plus-sign"},
                              {"Add Custom City", "plus-sign"},
                              {"Add Animal", "plus-sign"},
                              {"Import Contacts", "ledger"},
                              {"Tell a Friend", "shout-blue"},
                              {"Achievements", "trophy"},
                              {"Pet Cemetery", "skull-and-bones"},
                              {"Ribbons", "reminder-ribbon"},
                              {"Heirlooms", "flashlight"},
                              {"Lives in Progress", "paw-prints"},
                              {"Save Life", "floppy-disk"},
                              {"Help", "help-center"},
                              {"Challenges", "challenge"},
                              {"Accessories", "hat-womens"},
                              {"Kennel", "kennel"}};

constexpr Named Settings[] = {{"Sound Effects", "speaker"},   {"Haptics", "drum"},
                              {"Bigger Text", "magnifier"},   {"Boosts", "mushroom"},
                              {"Dark Mode", "moon-crescent"}, {"Light Mode", "sun"}};

constexpr Named Platforms[] = {{"Snoutshot", "camera"}, {"Poof", "ghost"},           {"Loopsy", "musical-note"},
                               {"Tattle", "parrot"},    {"Screenful", "television"}, {"Help", "help-center"}};

constexpr Named Achievements[] = {
    {"acCompleteLife", "party-popper"},
    {"acLiveTo15", "birthday-cake"},
    {"acLiveTo20", "hourglass"},
    {"acLiveTo25", "infinity"},
    {"acLitterMax", "baby-bottle"},
    {"acOffspringMany", "seedling"},
    {"acMateMany", "dog-mating"},
    {"acOffspringMate", "family"},
    {"acMateInterspecies", "unicorn"},
    {"acScentMaleMultiple", "perfume-bottle"},
    {"acMailmanKill", "mailbox"},
    {"acOwnerMaul", "coffin"},
    {"acHumpClimax", "dog-humping"},
    {"acLifeSave", "hero"},
    {"acSniffCrotch", "nose"},
    {"acRollsRoyce", "car"},
    {"acSaveMarriage", "ring"},
    {"acSupportComeOut", "rainbow"},
    {"acOwnerEmigrate", "airplane"},
    {"acFleabiscuit", "cookie"},
    {"acBongBreak", "cloud"},
    {"acRabiesGet", "face-sick"},
    {"acRabiesGiveAnimal", "bat"},
    {"acRabiesGivePerson", "zombie"},
    {"acWitchDoctorCure", "witch"},
    {"acVetKickOut", "boot"},
    {"acAddictionDrug", "pill"},
    {"acRejectionKickStreet", "boot"},
    {"acRejectionReturnPetStore", "receipt"},
    {"acRejectionFromPetStore", "shopping-cart"},
    {"acRejectionReturnShelter", "ball-chain"},
    {"acEscapeVet", "syringe"},
    {"acEscapeHome", "house"},
    {"acEscapePetStore", "lock-open"},
    {"acEscapeAnimalCatcher", "raccoon"},
    {"acEscapeShelter", "key"},
    {"acLionCuddle", "face-lion"},
    {"acTigerBite", "tiger"},
    {"acGorillaAttack", "gorilla"},
    {"acEatBird", "poultry-leg"},
    {"acLightning", "thunderbolt"},
    {"acAttackClown", "face-clown"},
    {"acNameChange", "name-badge"},
    {"acToiletDrink", "toilet"},
    {"acParanormalEncounter", "ghost"},
    {"acStowaway", "ship"},
    {"acAnimalControl", "siren"},
    {"acStreetsMultiple", "traffic-light"},
    {"acShelterManyYears", "calendar"},
    {"acTrickMasterMany", "juggler"},
    {"acCrossRiver", "wave"},
    {"acSubmitOutbound", "flag-white"},
    {"acSubmitInbound", "flex"},
    {"acSpaghetti", "spaghetti"},
    {"acTrickMasterOne", "magic-wand"},
    {"acTimeMachine", "clock-wood"},
    {"acCompleteAll", "hundred"},
    {"acScentDBMany", "sniff"},
    {"acLocateAnimal", "pin"},
    {"acWasabi", "hot-pepper"},
    {"acGetOtherFixed", "scissors"},
};

}  // namespace

std::string EmojiForMenuListItemTitle(std::string_view title) {
    return Find(MenuRows, title);
}
std::string EmojiForSettingsListItemTitle(std::string_view title) {
    return Find(Settings, title);
}
std::string EmojiForSocialPlatform(std::string_view platform) {
    return Find(Platforms, platform);
}
std::string EmojiForTavrine() {
    return "tavrine";
}
std::string EmojiForCountryCode(std::string_view countryCode) {
    return "flag-" + std::string(countryCode);
}
std::string EmojiForCustomPersonGender(GENDER gender) {
    return gender == GENDER::MALE ? "gender-male" : "gender-female";
}
std::string EmojiForObfuscatedBadge() {
    return "question-mark";
}
std::string EmojiForLegacy() {
    return "tree-pine";
}
std::string EmojiForAchievementKey(std::string_view achievement) {
    return Find(Achievements, achievement, "trophy");
}
std::string EmojiForSaveSlotMissingEmojiScript() {
    return "user";
}

std::string EmojiForBadge(BADGE_TYPE badge) {
    const bool isForDogs = GameManager::Game == GAME::RUVALEN;
    switch (badge) {
        case BADGE_TYPE::ORDINARY:
            return isForDogs ? "face-dog" : "face-cat";
        case BADGE_TYPE::FERTILE:
            return "seedling";
        case BADGE_TYPE::LAZY:
            return isForDogs ? "poop" : "zzz";
        case BADGE_TYPE::HERO:
            return "hero";
        case BADGE_TYPE::SNEAKY:
            return "raccoon";
        case BADGE_TYPE::COUNTRIES:
            return "earth";
        case BADGE_TYPE::KILLER:
            return "knife";
        case BADGE_TYPE::OLD:
            return "hourglass";
        case BADGE_TYPE::UNLUCKY:
            return isForDogs ? "face-spooked" : "face-cat-spooked";
        case BADGE_TYPE::SHELTER:
            return "ball-chain";
        case BADGE_TYPE::RICH:
            return "money-bag";
        case BADGE_TYPE::MATES:
            return "heart-revolving";
        case BADGE_TYPE::REJECT:
            return "cloud-rain";
        case BADGE_TYPE::SEWER:
            return "rat";
        case BADGE_TYPE::FAMILIES:
            return "family";
        case BADGE_TYPE::STREET:
            return "traffic-light";
        case BADGE_TYPE::BAD:
            return isForDogs ? "siren" : "face-cat-pouting";
        case BADGE_TYPE::ALPHA:
            return "flex";
        case BADGE_TYPE::OMEGA:
            return "bow";
        case BADGE_TYPE::TRICKS:
            return "juggler";
        case BADGE_TYPE::WANDER:
            return "paw-prints";
        case BADGE_TYPE::HAPPY:
            return "heart-yellow";
        case BADGE_TYPE::WASTEFUL:
            return "sign-litter";
    }
    return "";
}

}  // namespace Tavrine::EmojiHub
