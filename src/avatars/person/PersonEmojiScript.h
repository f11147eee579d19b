#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "core/Types.h"
#include "core/saving/Saved.h"

namespace Tavrine {

class RodazurFaceContainer;
class SimPerson;
struct DataCountry;

// The face of one person. A life keeps its look text only; the picture is drawn from it when it is shown.
class PersonEmojiScript final : public Saved {
public:
    PersonEmojiScript();
    ~PersonEmojiScript() override;
    explicit PersonEmojiScript(std::string_view lookText);
    // A stranger's face. `who`, its name say, tells people apart who get their faces in the same moment.
    PersonEmojiScript(int skinColor, GENDER gender, int age, int mood, const DataCountry* country, bool canBeCrazy,
                      std::string_view who = "");
    // A child's face. Either parent may be missing.
    PersonEmojiScript(const SimPerson* parent1, const SimPerson* parent2, GENDER gender, bool allowDyedHair);

    std::string SaveDataString;  // the look text; empty until the face is first needed

    std::string GetData() const;
    void SetDataWithImageUpdate(const std::string& lookText, bool update);

    // The name under which the picture of this face is cached. It is new for each run of the game.
    const std::string& GetImageCacheID();
    void OverrideImageCacheID(const std::string& id);

    int GetSkinColor() const;  // 0 to 6
    void ChangeSex();
    void SetGenderWithImageUpdate(GENDER gender, bool update);
    void SetMoodWithImageUpdate(int mood, bool update);
    void SetWearingGlassesWithImageUpdate(bool wearing, bool update);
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

    // The face behind the text, for the appearance editor. Whoever changes it calls Save.
    RodazurFaceContainer& Face() const;
    void Save();

private:
    void Changed(bool update);

    int skinColor = 0;  // of a face without a usable text, as is the gender
    GENDER gender = GENDER::MALE;
    std::string imageCacheId;
    mutable std::unique_ptr<RodazurFaceContainer> face;  // made from the text when it is first needed
};

}  // namespace Tavrine
