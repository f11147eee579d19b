#pragma once

#include "scenarios/framework/ActCard.h"

// What the cards between the hero and persons share.
namespace Tavrine {

// Titles of results that more than one card has.
namespace Quips {
constexpr Titles SORRY = {"I'm sweet tho",         "*Flutters eyelashes*",     "I'm sowwy :(",
                          "They mean business...", "Keep smiling. Head down.", "Look how cute I am!"};
constexpr Titles FRIENDLY = {"Aw, look at us", "Good vibes", "A joyful moment", "Some feel-good stuff",
                             "The best of pals"};
}  // namespace Quips

// What the card says of a cuddle. The log may use its "<minutes>".
const char* DescribeCuddle(BracketParser& texts, SimPerson& person);

// What the hero has just done to a person, chosen from that person's menu. All of it happens when the card is shown.
class DeedCard : public ActCard {
protected:
    DeedCard(const char* className, SimPerson& person) : ActCard(className, &person), person(person) {}

    SimPerson& person;
};

}  // namespace Tavrine
