/*
 * Keeps the look text of an animal and an image id beside it. The two are set apart from each
 * other: a new look text leaves the id as it was, and both ways to ask for an emoji return that
 * id.
 */
#include "avatars/pet/SuperPetEmojiScript.h"

#include "core/saving/FieldVisitor.h"

namespace Tavrine {

static const SavedClass<SuperPetEmojiScript> saved;

SuperPetEmojiScript::SuperPetEmojiScript(std::string_view lookText) : SaveDataString(lookText) {}
SuperPetEmojiScript::SuperPetEmojiScript(SUPER_PET_TYPE species, std::string_view breed) {}
SuperPetEmojiScript::SuperPetEmojiScript(const SimSuperPet* mother, const SimSuperPet* father,
                                         SUPER_PET_TYPE species, std::string_view breed) {}

// The image id isn't visited, only the look text.
void SuperPetEmojiScript::Fields(FieldVisitor& visit) { visit("SaveDataString", SaveDataString); }

void SuperPetEmojiScript::SetDataWithImageUpdate(const std::string& lookText, bool update) {
    SaveDataString = lookText;
}

const std::string& SuperPetEmojiScript::GetImageCacheID() { return imageCacheId; }

// An empty id is ignored, so an id once set can be replaced but not cleared here.
void SuperPetEmojiScript::OverrideImageCacheID(const std::string& id) {
    if (!id.empty()) imageCacheId = id;
}

std::string SuperPetEmojiScript::EmojiForCurrentState() { return GetImageCacheID(); }
std::string SuperPetEmojiScript::EmojiStringForSuperPet(const SimSuperPet& animal) { return GetImageCacheID(); }
std::optional<std::string> SuperPetEmojiScript::GetColorString() const { return std::nullopt; }

}  // namespace Tavrine
