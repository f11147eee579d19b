// The names of pictures that are faces. Whoever has none yet gets one when it is first shown.
#include "core/saving/Pool.h"
#include "emoji/CompositeEmoji.h"
#include "emoji/EmojiHub.h"
#include "world/animals/SimSuperPet.h"
#include "world/animals/SuperPetEmojiScript.h"
#include "world/people/PersonEmojiScript.h"
#include "world/people/SimGhost.h"
#include "world/people/SimPerson.h"

namespace Tavrine::EmojiHub {

std::string EmojiForPersonAndShowSkullAfterDeath(const SimPerson& person, bool showSkull) {
    if (!person.Alive && showSkull) return EmojiForDeath();
    if (!person.EmojiScript) {
        const_cast<SimPerson&>(person).EmojiScript = person.Home->Make<PersonEmojiScript>(
            person.SkinColor, person.Gender, 0, 0, nullptr, false, person.NameAtBirth.FullName());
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

std::string EmojiForGhost(const SimGhost& ghost) {
    return ghost.EmojiScript ? ghost.EmojiScript->EmojiForGhostState() : "";
}

}  // namespace Tavrine::EmojiHub
