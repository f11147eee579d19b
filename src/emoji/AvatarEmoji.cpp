/*
 * Names the face of a person or an animal, or a skull for the dead when the caller asks for it.
 * The face comes from a script that belongs to whoever is shown.
 */
#include "emoji/AvatarEmoji.h"

#include "core/saving/Pool.h"
#include "emoji/CompositeEmoji.h"
#include "emoji/ThingEmoji.h"
#include "world/animals/SimSuperPet.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/people/PersonEmojiScript.h"
#include "world/people/SimPerson.h"

namespace Tavrine::EmojiHub {

std::string EmojiForPersonAndShowSkullAfterDeath(const SimPerson& person, bool showSkull) {
    if (!person.Alive && showSkull) return EmojiForDeath();
    // The script is made at the first showing and kept on the person, so later calls reuse it.
    // Home must be set by then, as the script is made through it.
    if (!person.EmojiScript) {
        person.EmojiScript = person.Home->Make<PersonEmojiScript>(person.SkinColor, person.Gender, 0, 0, nullptr, false,
                                                                  person.NameAtBirth.FullName());
    }
    return person.EmojiScript->EmojiStringForPerson(person);
}

std::string EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(const SimSuperPet& animal, bool showSkull,
                                                                       bool unknownLocation) {
    if (!animal.Alive && showSkull) return EmojiForDeath();
    SuperPetEmojiScript* script = SuperPetEmojiScript::Of(animal);
    if (!script) return "";
    const std::string face = script->EmojiStringForSuperPet(animal);
    return unknownLocation ? EmojiForMissingPet(face) : face;
}

}  // namespace Tavrine::EmojiHub
