#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "core/Types.h"
#include "core/saving/Saved.h"

namespace Tavrine {

class SimSuperPet;

// The face of one dog or cat. A life keeps its look text only; the picture is drawn from it when it is shown.
class SuperPetEmojiScript final : public Saved {
public:
    SuperPetEmojiScript() = default;
    explicit SuperPetEmojiScript(std::string_view lookText);
    SuperPetEmojiScript(SUPER_PET_TYPE species, std::string_view breed);
    // The face of a newborn.
    SuperPetEmojiScript(const SimSuperPet* mother, const SimSuperPet* father, SUPER_PET_TYPE species,
                        std::string_view breed);

    std::string SaveDataString;  // the look text

    std::string GetData() const { return SaveDataString; }
    void SetDataWithImageUpdate(const std::string& lookText, bool update);

    // The name under which the picture of this face is cached. It is new for each run of the game.
    const std::string& GetImageCacheID();
    void OverrideImageCacheID(const std::string& id);

    // The cached picture of the face as it is now, or brought up to date with the animal first.
    std::string EmojiForCurrentState();
    std::string EmojiStringForSuperPet(const SimSuperPet& animal);

    // The main colour of the coat in a word; null while the face has no look.
    std::optional<std::string> GetColorString() const;

    const char* SavedType() const override { return "SuperPetEmojiScript"; }
    void Fields(FieldVisitor& visit) override;

private:
    std::string imageCacheId;
};

}  // namespace Tavrine
