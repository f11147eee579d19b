#pragma once

#include <string>
#include <string_view>

#include "core/Types.h"
#include "core/saving/Saved.h"

namespace Tavrine {

class SimPerson;
struct DataCountry;

// The face of one person. A life keeps its look text only; the picture is drawn from it when it is shown.
class PersonEmojiScript final : public Saved {
public:
    PersonEmojiScript() = default;
    explicit PersonEmojiScript(std::string_view lookText);
    PersonEmojiScript(int skinColor, GENDER gender, int age, int mood, const DataCountry* country, bool canBeCrazy);
    // A child's face. Either parent may be missing.
    PersonEmojiScript(const SimPerson* parent1, const SimPerson* parent2, GENDER gender, bool allowDyedHair);

    std::string SaveDataString;  // the look text

    std::string GetData() const { return SaveDataString; }
    void SetDataWithImageUpdate(const std::string& lookText, bool update);

    // The name under which the picture of this face is cached. It is new for each run of the game.
    const std::string& GetImageCacheID();
    void OverrideImageCacheID(const std::string& id);

    int GetSkinColor() const;  // 0 to 6
    void ChangeSex();
    void SetMoodWithImageUpdate(int mood, bool update);
    void UpdateMoodWithImageUpdate(const SimPerson& person);
    static int MoodForFriendliness(int friendliness);  // 0 happy, 1 sad, 2 angry
    bool ShowingHijab() const;
    static bool CountryRequiresHijab(const DataCountry* country);

    // The cached picture of the face, brought up to date with the person; as it is now; as a ghost.
    std::string EmojiStringForPerson(const SimPerson& person);
    std::string EmojiForCurrentState();
    std::string EmojiForGhostState();

    const char* SavedType() const override { return "PersonEmojiScript"; }
    void Fields(FieldVisitor& visit) override;

private:
    int skinColor = 0;
    GENDER gender = GENDER::MALE;
    std::string imageCacheId;
};

}  // namespace Tavrine
