#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "core/GodModeAttributes.h"
#include "core/Types.h"
#include "data/SimPersonName.h"

namespace Tavrine {

class FaceContainer;
class FaceEditor;
class SimPerson;
class SimSuperPet;

// One slider of the attribute editor.
struct GodModeAttribute {
    GOD_MODE_ATTRIBUTE_TYPE Type{};
    std::string Name;
    int Value = 0;                                // 0 to 100
    std::string (*InWords)(int value) = nullptr;  // where a percentage would say little

    static GodModeAttribute OfAnimal(GOD_MODE_ATTRIBUTE_TYPE type, int value);
    std::string ValueString() const { return InWords ? InWords(Value) : std::to_string(Value) + "%"; }
    bool operator==(const GodModeAttribute&) const = default;
};

using GodModeAttributes = std::vector<GodModeAttribute>;  // in the order of their names

int GetValueForAttribute(const GodModeAttributes& attributes, GOD_MODE_ATTRIBUTE_TYPE type);  // 0 for a missing one

// All that the editors can change about somebody.
struct GodModeValues {
    std::string FirstName;
    std::optional<std::string> LastName;  // animals have none
    std::string LookText;
    GodModeAttributes Attributes;

    bool operator==(const GodModeValues&) const = default;
};

// The copy of a person, dog or cat on which the editors work. Until SaveChanges, the life knows nothing of it.
class GodModeConfig : public GodModeValues {
public:
    static std::unique_ptr<GodModeConfig> Of(SimPerson& person);
    static std::unique_ptr<GodModeConfig> Of(SimSuperPet& animal);
    virtual ~GodModeConfig() = default;

    void UpdateWithNames(const std::string& firstName, const std::string& lastName);  // as they were typed
    virtual SimPersonName RandomNames() const = 0;                                    // an animal has only the first
    std::string FullName() const { return LastName ? FirstName + " " + *LastName : FirstName; }

    // The face as it will be after SaveChanges: a person's shows the mood that its new attributes give it.
    virtual std::unique_ptr<FaceContainer> Face() const = 0;
    virtual std::unique_ptr<FaceEditor> EditFace() const = 0;

    bool IsEdited() const { return original != static_cast<const GodModeValues&>(*this); }
    // Writes back what differs, and the hero notices. Without a difference nothing happens at all.
    void SaveChanges();

    // ---- Texts, with the names as they are in the copy
    virtual std::string StringForEditMainBody() const = 0;
    std::string HisOrHer;
    std::string StringForEditAppearanceBody() const;
    std::string StringForEditAttributesBody() const;

protected:
    void NoteOriginal();  // the last thing that a constructor does
    const GodModeValues& Original() const { return original; }

    // "my owner, Ann,": 1 is the hero's own point of view, 2 speaks to the hero.
    virtual std::string Whom(int pointOfView, bool possessive) const = 0;
    virtual std::string KindString() const = 0;  // "person", "cat"
    virtual void WriteAttribute(const GodModeAttribute& attribute) = 0;
    virtual void WriteLook(const FaceContainer& face) = 0;
    virtual void WriteNames() = 0;

private:
    GodModeValues original;
};

}  // namespace Tavrine
