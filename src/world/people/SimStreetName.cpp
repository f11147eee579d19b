/*
 * Turns a row of the name table into a street with its final name and a range of house numbers,
 * from which GetRandomStreetAddress draws, so Create has to come first.
 */
#include "world/people/SimStreetName.h"

#include "core/Random.h"
#include "core/saving/FieldVisitor.h"
#include "data/Things.h"
#include "world/telling/BracketParser.h"

namespace Tavrine {

using GameReference::GetRandomNumber;

void SimStreetName::Fields(FieldVisitor& visit) {
    visit("Name", Name);
    visit("Type", Type);
    visit("AffluenceScore", AffluenceScore);
    visit("NumberMin", NumberMin);
    visit("NumberMax", NumberMax);
}

void SimStreetName::Create(const DataStreetName& row, STREET_TYPE type) {
    Name = BracketParser().GetParsedBodyString(row.Name);
    if (row.AddStreetType) {
        // A name that begins with a digit, such as 5th, gets only St or Ave, whatever the type.
        const bool numbered = !Name.empty() && Name[0] >= '0' && Name[0] <= '9';
        std::vector<std::string> words = {"St", "Ave", "Dr", "Blvd", "Ct", "Place"};
        if (numbered)
            words = {"St", "Ave"};
        else if (type == STREET_TYPE::RURAL)
            words = {"Lane", "Rd"};
        Name += " " + GameReference::PickRandom(words);
    }
    Type = type;
    AffluenceScore = row.AffluenceScore;
    const bool isLong = GetRandomNumber(0, 2) == 1;
    const int first = GetRandomNumber(0, isLong ? 45 : 3);
    const int blocks = isLong ? GetRandomNumber(0, 50) + 5 : GetRandomNumber(0, 3) + 2;
    // With first 12 and 3 blocks, the range is 1200 to 1500.
    NumberMin = 100 * first;
    NumberMax = 100 * (first + blocks);
}

int SimStreetName::GetRandomStreetAddress() const {
    // The 1 keeps the round number out: a street from 1200 starts at 1201.
    return NumberMin + GetRandomNumber(0, NumberMax - NumberMin) + 1;
}

}  // namespace Tavrine
