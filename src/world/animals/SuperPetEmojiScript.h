#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "avatars/FaceScript.h"
#include "core/Types.h"
#include "engine/Picture.h"

namespace Tavrine {

class SimSuperPet;
class VodozoFaceContainer;

// The face of one dog or cat.
class SuperPetEmojiScript final : public FaceScript {
public:
    SuperPetEmojiScript();
    ~SuperPetEmojiScript() override;
    explicit SuperPetEmojiScript(std::string_view lookText);
    // The face of a young animal in one of the breed's coats. `who`, its identifier say, tells animals apart that get
    // their faces in the same moment.
    SuperPetEmojiScript(SUPER_PET_TYPE species, std::string_view breed, std::string_view who = "");
    // The face of a text that somebody else has written. One that shows no animal of this breed gives a new face of it,
    // the same each time.
    SuperPetEmojiScript(std::string_view lookText, SUPER_PET_TYPE species, std::string_view breed);
    // The face of a newborn.
    SuperPetEmojiScript(const SimSuperPet* mother, const SimSuperPet* father, SUPER_PET_TYPE species,
                        std::string_view breed);

    // The animal's own. One that has none yet gets it now, and it is the same face whenever that happens. Null for an
    // animal without a breed.
    static SuperPetEmojiScript* Of(const SimSuperPet& animal);

    // Brings the face up to date with the animal's age and mood. Returns its picture's name.
    std::string EmojiStringForSuperPet(const SimSuperPet& animal);
    // Another mood, until then. The young are never shown sad or angry.
    void SetMoodWithImageUpdate(int mood, bool update);
    Engine::PicturePtr TextureForCurrentState() const;  // 400 pixels wide, for the kennel

    // The main colour of the coat in a word.
    std::optional<std::string> GetColorString() const;

    const char* SavedType() const override { return "SuperPetEmojiScript"; }
    void Fields(FieldVisitor& visit) override;

    // The face behind the text, for the appearance editor. Whoever changes it calls Save.
    VodozoFaceContainer& Face() const;

private:
    FaceContainer& Container() const override;

    mutable std::unique_ptr<VodozoFaceContainer> face;  // made from the text when first needed; not saved
};

}  // namespace Tavrine
