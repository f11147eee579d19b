/*
 * Keeps a person's look text with a skin colour and gender beside it and hands these to the
 * visitor for saving. A child's skin colour is worked out from its parents' scripts. The calls for
 * an emoji return the image cache ID, which OverrideImageCacheID sets.
 */
#include "avatars/person/PersonEmojiScript.h"

#include "core/saving/FieldVisitor.h"
#include "world/people/SimPerson.h"

namespace Tavrine {

static const SavedClass<PersonEmojiScript> saved;

PersonEmojiScript::PersonEmojiScript(std::string_view lookText) : SaveDataString(lookText) {}
PersonEmojiScript::PersonEmojiScript(int skinColor, GENDER gender, int age, int mood, const DataCountry* country,
                                     bool canBeCrazy)
    : skinColor(skinColor), gender(gender) {}
PersonEmojiScript::PersonEmojiScript(const SimPerson* parent1, const SimPerson* parent2, GENDER gender,
                                     bool allowDyedHair)
    : gender(gender) {
    if (parent1 && parent1->EmojiScript) skinColor = parent1->EmojiScript->skinColor;
    // With both parents the child gets the mean, rounded down: 2 and 5 give 3.
    if (parent2 && parent2->EmojiScript) skinColor = (skinColor + parent2->EmojiScript->skinColor) / 2;
}

// The image cache ID isn't among the fields, since it belongs to one run of the game.
void PersonEmojiScript::Fields(FieldVisitor& visit) {
    visit("SkinColor", skinColor);
    visit("Gender", gender);
    visit("SaveDataString", SaveDataString);
}

void PersonEmojiScript::SetDataWithImageUpdate(const std::string& lookText, bool update) {
    SaveDataString = lookText;
}

const std::string& PersonEmojiScript::GetImageCacheID() { return imageCacheId; }

void PersonEmojiScript::OverrideImageCacheID(const std::string& id) {
    // An empty ID is ignored and the present one stays.
    if (!id.empty()) imageCacheId = id;
}

int PersonEmojiScript::GetSkinColor() const { return skinColor; }
// Anything but MALE becomes MALE.
void PersonEmojiScript::ChangeSex() { gender = gender == GENDER::MALE ? GENDER::FEMALE : GENDER::MALE; }
void PersonEmojiScript::SetMoodWithImageUpdate(int mood, bool update) {}

int PersonEmojiScript::MoodForFriendliness(int friendliness) {
    // The limits belong to the better mood: 29 is angry, 30 and 59 are sad, 60 is happy.
    if (friendliness < 30) return 2;
    return friendliness < 60 ? 1 : 0;
}

void PersonEmojiScript::UpdateMoodWithImageUpdate(const SimPerson& person) {}
bool PersonEmojiScript::ShowingHijab() const { return false; }
bool PersonEmojiScript::CountryRequiresHijab(const DataCountry* country) { return false; }

std::string PersonEmojiScript::EmojiStringForPerson(const SimPerson& person) { return GetImageCacheID(); }
std::string PersonEmojiScript::EmojiForCurrentState() { return GetImageCacheID(); }
std::string PersonEmojiScript::EmojiForGhostState() { return GetImageCacheID(); }

}  // namespace Tavrine
