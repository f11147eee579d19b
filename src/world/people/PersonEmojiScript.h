#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "avatars/FaceScript.h"
#include "core/Types.h"

namespace Tavrine {

class RodazurFaceContainer;
class SimPerson;
struct DataCountry;

// The face of one person.
class PersonEmojiScript final : public FaceScript {
public:
    PersonEmojiScript();
    ~PersonEmojiScript() override;
    explicit PersonEmojiScript(std::string_view lookText);
    // A stranger's face. `who`, its name say, tells people apart who get their faces in the same moment.
    PersonEmojiScript(int skinColor, GENDER gender, int age, int mood, const DataCountry* country, bool canBeCrazy,
                      std::string_view who = "");
    // A child's face. Either parent may be missing.
    PersonEmojiScript(const SimPerson* parent1, const SimPerson* parent2, GENDER gender, bool allowDyedHair);

    int GetSkinColor() const;  // 0 to 6
    void ChangeSex();
    void SetGenderWithImageUpdate(GENDER gender, bool update);
    static int MoodForFriendliness(int friendliness);  // 0 happy, 1 sad, 2 angry
    // The mood that the person's face would show with these attributes in place of its own.
    struct Temper {
        float Happiness = 0, Kindness = 0, Craziness = 0;
    };
    static int MoodWithTemper(const SimPerson& person, const Temper& temper);
    static bool CountryRequiresHijab(const DataCountry* country);

    // Brings the face up to date with the person: age, country, mood, glasses and hat. Returns its picture's name.
    std::string EmojiStringForPerson(const SimPerson& person);
    // Another mood, until then.
    void SetMoodWithImageUpdate(int mood, bool update);

    const char* SavedType() const override { return "PersonEmojiScript"; }
    void Fields(FieldVisitor& visit) override;

    // The face behind the text, for the appearance editor. Whoever changes it calls Save.
    RodazurFaceContainer& Face() const;

    // ---- Nothing in the game asks for this today

    void SetWearingGlassesWithImageUpdate(bool wearing, bool update);

private:
    FaceContainer& Container() const override;

    int skinColor = 0;  // of a face without a usable text, as is the gender
    GENDER gender = GENDER::MALE;
    mutable std::unique_ptr<RodazurFaceContainer> face;  // made from the text when first needed; not saved
};

}  // namespace Tavrine
