/*
 * Turns the titles, keys, enum values and challenge ids behind the menus into the names of
 * pictures; nothing is loaded or drawn here. Text goes through a NameTable that each lookup keeps
 * as its own static, enums through a switch, and challenges through the metadata that Challenges
 * hands out. Input that no table or switch knows gives an empty name, except for achievements,
 * which have a general picture to fall back on. The functions change nothing once their tables are
 * built, so they need no order of calls.
 */
#include "emoji/MenuEmoji.h"

#include "content/Challenges.h"
#include "core/Badges.h"
#include "core/GodModeAttributes.h"
#include "emoji/NameTable.h"

namespace Tavrine::EmojiHub {

// Titles are compared whole and with their case, so "Settings" gives "gear" while "settings" gives
// an empty name. The strings below must therefore match the text that callers pass letter for
// letter. A title reworded elsewhere but not here loses its picture without any error.
std::string EmojiForMenuListItemTitle(std::string_view title) {
    // The table keeps views of the titles and pointers to the picture names, not copies. That
    // works because string literals live as long as the program; a title put together at run time
    // would leave a dangling view behind. Being static, the table is flattened into pairs on the
    // first call only.
    static const NameTable rows = {
        {"seedling", {"New Life"}},
        {"plus-sign", {"Start New Life", "Add Custom Person", "Add Custom Pet", "Add Custom City", "Add Animal"}},
        {"hand-writing", {"Custom People", "Custom Pets"}},
        {"cityscape", {"Custom Cities"}},
        {"shout-blue", {"Tavrine Community", "Tell a Friend"}},
        {"gear", {"Settings"}},
        {"ledger", {"Import Contacts"}},
        {"trophy", {"Achievements"}},
        {"skull-and-bones", {"Pet Cemetery"}},
        {"reminder-ribbon", {"Ribbons"}},
        {"flashlight", {"Heirlooms"}},
        {"paw-prints", {"Lives in Progress"}},
        {"floppy-disk", {"Save Life"}},
        {"help-center", {"Help"}},
        {"challenge", {"Challenges"}},
        {"hat-womens", {"Accessories"}},
        {"kennel", {"Kennel"}},
        {"envelope-down", {"Send Feedback"}},
        {"switch", {"Restore Defaults"}}};
    // Find walks the pairs from the top and stops at the first match. "Custom Pets" is the eighth
    // pair, after "New Life", the five plus-sign titles and "Custom People", and gives
    // "hand-writing". A title listed in two groups would get the picture of the upper one.
    return rows.Find(title);
}
// Matches like the menu titles but against a table of its own, so a title that only the menu list
// has, such as "Kennel", finds nothing here.
std::string EmojiForSettingsListItemTitle(std::string_view title) {
    static const NameTable rows = {{"speaker", {"Sound Effects"}},   {"drum", {"Haptics"}},
                                   {"magnifier", {"Bigger Text"}},   {"mushroom", {"Boosts"}},
                                   {"moon-crescent", {"Dark Mode"}}, {"sun", {"Light Mode"}}};
    return rows.Find(title);
}
// Most rows have a picture made for the platform; the forum and the help page borrow general ones.
// "Help" also stands in the menu table, so a new picture for it has to be entered in both places
// to stay the same.
std::string EmojiForSocialPlatform(std::string_view platform) {
    static const NameTable platforms = {{"social-snoutshot", {"Snoutshot"}}, {"social-poof", {"Poof"}},
                                        {"social-loopsy", {"Loopsy"}},       {"social-tattle", {"Tattle"}},
                                        {"social-screenful", {"Screenful"}}, {"social-merch", {"Merch"}},
                                        {"chat-bubble", {"Forum"}},          {"help-center", {"Help"}}};
    return platforms.Find(platform);
}
std::string EmojiForTavrine() {
    return "tavrine";
}
// The code is neither checked nor changed in case: "us" gives "flag-us", "US" gives "flag-US" and
// an empty code gives "flag-". Callers must pass it in the spelling that the picture names use.
// The view is copied into a string first because a literal and a string_view can't be joined with
// +.
std::string EmojiForCountryCode(std::string_view countryCode) {
    return "flag-" + std::string(countryCode);
}
// Any value other than MALE gets the female picture, so there is no empty result here.
std::string EmojiForCustomPersonGender(GENDER gender) {
    return gender == GENDER::MALE ? "gender-male" : "gender-female";
}
std::string EmojiForObfuscatedBadge() {
    return "question-mark";
}
std::string EmojiForLegacy() {
    return "tree-pine";
}
// The keys are internal identifiers, not titles the player reads, so rewording an achievement's
// title needs no change here, but renaming its key does.
std::string EmojiForAchievementKey(std::string_view achievement) {
    static const NameTable achievements = {{"party-popper", {"acCompleteLife"}},
                                           {"birthday-cake", {"acLiveTo15"}},
                                           {"hourglass", {"acLiveTo20"}},
                                           {"infinity", {"acLiveTo25"}},
                                           {"baby-bottle", {"acLitterMax"}},
                                           {"seedling", {"acOffspringMany"}},
                                           {"dog-mating", {"acMateMany"}},
                                           {"family", {"acOffspringMate"}},
                                           {"unicorn", {"acMateInterspecies"}},
                                           {"perfume-bottle", {"acScentMaleMultiple"}},
                                           {"mailbox", {"acMailmanKill"}},
                                           {"coffin", {"acOwnerMaul"}},
                                           {"dog-humping", {"acHumpClimax"}},
                                           {"hero", {"acLifeSave"}},
                                           {"nose", {"acSniffCrotch"}},
                                           {"car", {"acRollsRoyce"}},
                                           {"ring", {"acSaveMarriage"}},
                                           {"rainbow", {"acSupportComeOut"}},
                                           {"airplane", {"acOwnerEmigrate"}},
                                           {"cookie", {"acFleabiscuit"}},
                                           {"cloud", {"acBongBreak"}},
                                           {"face-sick", {"acRabiesGet"}},
                                           {"bat", {"acRabiesGiveAnimal"}},
                                           {"zombie", {"acRabiesGivePerson"}},
                                           {"witch", {"acWitchDoctorCure"}},
                                           {"boot", {"acVetKickOut", "acRejectionKickStreet"}},
                                           {"pill", {"acAddictionDrug"}},
                                           {"receipt", {"acRejectionReturnPetStore"}},
                                           {"shopping-cart", {"acRejectionFromPetStore"}},
                                           {"ball-chain", {"acRejectionReturnShelter"}},
                                           {"syringe", {"acEscapeVet"}},
                                           {"house", {"acEscapeHome"}},
                                           {"lock-open", {"acEscapePetStore"}},
                                           {"raccoon", {"acEscapeAnimalCatcher"}},
                                           {"key", {"acEscapeShelter"}},
                                           {"face-lion", {"acLionCuddle"}},
                                           {"tiger", {"acTigerBite"}},
                                           {"gorilla", {"acGorillaAttack"}},
                                           {"poultry-leg", {"acEatBird"}},
                                           {"thunderbolt", {"acLightning"}},
                                           {"face-clown", {"acAttackClown"}},
                                           {"name-badge", {"acNameChange"}},
                                           {"toilet", {"acToiletDrink"}},
                                           {"ghost", {"acParanormalEncounter"}},
                                           {"ship", {"acStowaway"}},
                                           {"siren", {"acAnimalControl"}},
                                           {"traffic-light", {"acStreetsMultiple"}},
                                           {"calendar", {"acShelterManyYears"}},
                                           {"juggler", {"acTrickMasterMany"}},
                                           {"wave", {"acCrossRiver"}},
                                           {"flag-white", {"acSubmitOutbound"}},
                                           {"flex", {"acSubmitInbound"}},
                                           {"spaghetti", {"acSpaghetti"}},
                                           {"magic-wand", {"acTrickMasterOne"}},
                                           {"clock-wood", {"acTimeMachine"}},
                                           {"hundred", {"acCompleteAll"}},
                                           {"sniff", {"acScentDBMany"}},
                                           {"pin", {"acLocateAnimal"}},
                                           {"hot-pepper", {"acWasabi"}},
                                           {"scissors", {"acGetOtherFixed"}}};
    // The second argument replaces the usual empty result: a key without a row, say a newly added
    // achievement, still shows a trophy. A mistyped key therefore shows up only as a trophy where
    // another picture was expected.
    return achievements.Find(achievement, "trophy");
}
std::string EmojiForSaveSlotMissingEmojiScript() {
    return "user";
}

// The species matters for four of the badges, where dogs and cats have pictures of their own; the
// others ignore it. Callers that leave it out get the species of the edition, through the default
// argument in the header.
std::string EmojiForBadge(BADGE_TYPE badge, SUPER_PET_TYPE species) {
    // Everything that isn't DOG takes the cat's picture. A further species would need its own
    // branch in ORDINARY, LAZY, UNLUCKY and BAD.
    const bool isForDogs = species == SUPER_PET_TYPE::DOG;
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
    // Reached only by a value without a case above. With no default in the switch, a compiler that
    // warns about unhandled enumerators can point out a badge added to the enum but not here.
    return "";
}

// ---- Editors and panels

std::string EmojiForGodModeAttribute(GOD_MODE_ATTRIBUTE_TYPE attribute) {
    // These pictures are chosen apart from those of the stats and boosts, even where the names
    // agree: HAPPINESS is "face-smile" here, but "face-xd" in EmojiForAttribute. Changing one
    // doesn't change the other.
    switch (attribute) {
        case GOD_MODE_ATTRIBUTE_TYPE::HAPPINESS:
            return "face-smile";
        case GOD_MODE_ATTRIBUTE_TYPE::HEALTH:
            return "green-leaves";
        case GOD_MODE_ATTRIBUTE_TYPE::INTELLIGENCE:
            return "brain";
        case GOD_MODE_ATTRIBUTE_TYPE::APPEARANCE:
            return "fire";
        case GOD_MODE_ATTRIBUTE_TYPE::HOMO:
            return "rainbow";
        case GOD_MODE_ATTRIBUTE_TYPE::FERTILITY:
            return "helix";
        case GOD_MODE_ATTRIBUTE_TYPE::WILINESS:
            return "goblin";
        case GOD_MODE_ATTRIBUTE_TYPE::WILLPOWER:
            return "face-halo";
        case GOD_MODE_ATTRIBUTE_TYPE::KARMA:
            return "angel";
        case GOD_MODE_ATTRIBUTE_TYPE::DISCIPLINE:
            return "woman-cyclist";
        case GOD_MODE_ATTRIBUTE_TYPE::CRAZINESS:
            return "face-silly";
        case GOD_MODE_ATTRIBUTE_TYPE::MONEY:
            return "money-bag";
        case GOD_MODE_ATTRIBUTE_TYPE::KINDNESS:
            return "heart-red";
        case GOD_MODE_ATTRIBUTE_TYPE::RESPECT:
            return "hand-love";
        case GOD_MODE_ATTRIBUTE_TYPE::AGGRESSION:
            return "face-red";
        case GOD_MODE_ATTRIBUTE_TYPE::STRENGTH:
            return "flex";
        // These two are listed although they have no picture, which keeps them apart from a value
        // that was simply forgotten. They leave the switch and get the empty name below.
        case GOD_MODE_ATTRIBUTE_TYPE::NONE:
        case GOD_MODE_ATTRIBUTE_TYPE::GENEROSITY:
            break;
    }
    return "";
}

// The same choice as EmojiForCustomPersonGender, with "-white" at the end of both names. The two
// must be kept in step if the pictures are renamed.
std::string EmojiForCustomLifeGender(GENDER gender) {
    return gender == GENDER::MALE ? "gender-male-white" : "gender-female-white";
}
std::string EmojiForGodModeEditViews() {
    return "thunderbolt";
}
std::string EmojiForNewLifeView() {
    return "seedling";
}
std::string EmojiForImportContacts() {
    return "ledger";
}
std::string EmojiForChallenge(int challengeID) {
    // Returns null for an id without metadata, which is why both challenge lookups test the
    // pointer before they read it and answer with an empty name otherwise.
    const ChallengeMetadata* challenge = Challenges::GetMetadataForChallenge(challengeID);
    return challenge ? challenge->EmojiString : "";
}
// Unlike EmojiForChallenge, which returns a name stored in the metadata, this one builds it: a
// ResourceID of "Abc" gives "challengeAbc". A changed ResourceID therefore also changes which
// medal picture is asked for.
std::string EmojiMedalForChallenge(int challengeID) {
    const ChallengeMetadata* challenge = Challenges::GetMetadataForChallenge(challengeID);
    return challenge ? "challenge" + challenge->ResourceID : "";
}

// ---- Nothing in the game asks for this today

std::string EmojiForCompletedChallengeRequirement() {
    // Borrows the general check mark, so a change to that picture reaches completed requirements
    // too.
    return EmojiForCheckMark();
}
std::string EmojiForCheckMark() {
    return "check-mark";
}
std::string EmojiForInfoButton() {
    return "info";
}

}  // namespace Tavrine::EmojiHub
