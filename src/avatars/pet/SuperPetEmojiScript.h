#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "core/Types.h"
#include "core/saving/Saved.h"

namespace Tavrine {

class SimSuperPet;
class VodozoFaceContainer;

// The face of one dog or cat. A life keeps its look text only; the picture is drawn from it when it is shown.
class SuperPetEmojiScript final : public Saved {
public:
    SuperPetEmojiScript();
    ~SuperPetEmojiScript() override;
    explicit SuperPetEmojiScript(std::string_view lookText);
    // The face of a young animal in one of the breed's coats. `who`, its identifier say, tells animals apart that get
    // their faces in the same moment.
    SuperPetEmojiScript(SUPER_PET_TYPE species, std::string_view breed, std::string_view who = "");
    // The face of a newborn.
    SuperPetEmojiScript(const SimSuperPet* mother, const SimSuperPet* father, SUPER_PET_TYPE species,
                        std::string_view breed);

    std::string SaveDataString;  // the look text

    std::string GetData() const;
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

    // The face behind the text, for the appearance editor. Whoever changes it calls Save.
    VodozoFaceContainer& Face() const;
    void Save();

private:
    std::string imageCacheId;
    mutable std::unique_ptr<VodozoFaceContainer> face;  // made from the text when it is first needed
};

}  // namespace Tavrine
