#pragma once

#include <string>

#include "data/NamedArguments.h"
#include "scenarios/framework/ActCard.h"

namespace Tavrine {

class SimHabitatHousehold;

// A card that needs the hero to live in a household with an owner, and with somebody there who passes the test, if it
// has one.
class FamilyCard : public ActCard {
public:
    bool StillFits() override;

protected:
    using PersonTest = bool (*)(const SimPerson&);
    explicit FamilyCard(const char* className, PersonTest needs = nullptr, std::span<const OwnAct> ownActs = {});

    // ---- For the lottery's tests
    static bool IsAtHomeWith(PersonTest somebody);
    static int TimesShown(const char* className);

    SimHabitatHousehold& Household() const;
    SimPerson& Owner() const;  // the main one
    bool IsFamily() const;     // more than one person lives here

    void MaybeBePraised();  // by the main owner: the kinder, the likelier

private:
    const PersonTest needs;
};

// Whom a person of the hero's home is married to; null for nobody. Only the main owner has the marriage on record.
const SimPerson* PartnerOf(const SimPerson& person);

// What a person of the hero's home may have on their mind, as the tables ask about it.
struct PrivateLife {
    Arg::HasJob HasJob;
    Arg::HasSpouse HasSpouse;
    Arg::HasChild HasChild;      // who is not yet grown
    Arg::HasDisease HasDisease;  // that may kill
};
// The texts learn "<owner>", "<spouse-term>" and "<disease>".
PrivateLife IntroducePrivateLife(BracketParser& texts, const SimPerson& person);

}  // namespace Tavrine
