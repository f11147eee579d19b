#pragma once

#include <string>
#include <string_view>

#include "content/Edition.h"
#include "core/Types.h"

namespace Tavrine {

enum class BADGE_TYPE;
enum class GOD_MODE_ATTRIBUTE_TYPE;

// The names of the pictures in the main menu and the lists behind it. An empty name: no picture.
namespace EmojiHub {

std::string EmojiForMenuListItemTitle(std::string_view title);
std::string EmojiForSettingsListItemTitle(std::string_view title);
std::string EmojiForSocialPlatform(std::string_view platform);
std::string EmojiForTavrine();
std::string EmojiForCountryCode(std::string_view countryCode);
std::string EmojiForCustomPersonGender(GENDER gender);
std::string EmojiForBadge(BADGE_TYPE badge, SUPER_PET_TYPE species = GameReference::EditionSpecies());
std::string EmojiForObfuscatedBadge();  // for what the player hasn't found yet
std::string EmojiForLegacy();
std::string EmojiForAchievementKey(std::string_view achievement);
std::string EmojiForSaveSlotMissingEmojiScript();
std::string EmojiForChallenge(int challengeID);
std::string EmojiMedalForChallenge(int challengeID);

std::string EmojiForGodModeAttribute(GOD_MODE_ATTRIBUTE_TYPE attribute);
std::string EmojiForGodModeEditViews();
std::string EmojiForCustomLifeGender(GENDER gender);  // white, on a coloured button
std::string EmojiForNewLifeView();
std::string EmojiForImportContacts();

// ---- Nothing in the game asks for this today

std::string EmojiForCompletedChallengeRequirement();
std::string EmojiForCheckMark();
std::string EmojiForInfoButton();

}  // namespace EmojiHub
}  // namespace Tavrine
