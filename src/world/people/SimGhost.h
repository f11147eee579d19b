#pragma once

#include <string>
#include <string_view>

#include "core/Types.h"
#include "core/saving/Saved.h"

namespace Tavrine {

struct DataGhost;
class Grave;
class PersonEmojiScript;
class SimHouse;
class SimPerson;

enum class GHOST_TYPE { GHOST = 0, PHANTOM = 1, SPECTER = 2, DEMON = 3, POLTERGEIST = 4, BANSHEE = 5 };

// Somebody who haunts a house.
class SimGhost : public Saved {
public:
    const char* SavedType() const override { return "SimGhost"; }
    void Fields(FieldVisitor& visit) override;

    // A ghost that no other in the house is named like.
    void Create(const SimHouse& house);
    void SetupWithGhostFromDataWithName(const DataGhost& row, std::string name);

    std::string Name;
    std::string GhostName;  // row of the table of ghosts; empty for a dead relative
    GHOST_TYPE Type = GHOST_TYPE::GHOST;
    int Age = 0;  // years
    GENDER Gender = GENDER::MALE;
    PersonEmojiScript* EmojiScript = nullptr;
    float Att_friendliness = 0;  // 0 to 100, as the next
    float Att_activeness = 0;

    const DataGhost* GhostData() const;  // null for a dead relative

    std::string DescriptiveGhostName() const;  // "the ghost of Ann", "Ann the banshee"
    std::string GhostTypeString() const;
    std::string EmojiString() const;  // its picture

    void AnnualAttributeAdjustment();
    void ImpactFriendliness(int score);
    void ImpactActiveness(int score);

    // ---- Nothing in the game asks for this today

    void SetupWithGhostFromRelative(const SimPerson& person);

    // Where a ghost may have come from: the grave of an earlier life in that country, or null.
    static const Grave* GetPossibleGraveForCountryCode(std::string_view countryCode);
};

}  // namespace Tavrine
