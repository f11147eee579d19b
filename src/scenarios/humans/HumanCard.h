#pragma once

#include <string_view>

#include "scenarios/framework/ActCard.h"

// What the cards between the hero and persons share.
namespace Tavrine {

// Titles of results that more than one card has.
namespace Quips {
constexpr Titles SORRY = {"I'm sweet tho",         "*Flutters eyelashes*",     "I'm sowwy :(",
                          "They mean business...", "Keep smiling. Head down.", "Look how cute I am!"};
constexpr Titles FRIENDLY = {"Aw, look at us", "Good vibes", "A joyful moment", "Some feel-good stuff",
                             "The best of pals"};
constexpr Titles LICKING = {"Tastes...salty", "Just hit a lick", "Kisses all around", "Nice and clean",
                            "A lick and a promise"};
}  // namespace Quips

// ---- Words for a card's texts

void DrawKindWords(BracketParser& texts);  // "<compliment>" and "<treat>"
std::string DrawInsult();
// What the card says of a cuddle. The log may use its "<minutes>".
const char* DescribeCuddle(BracketParser& texts, SimPerson& person);

// ---- Rules

// In a shelter or a pet store, where visitors come by who might take the hero home.
bool IsOnDisplay();

// What the hero has just done to a person, chosen from that person's menu. All of it happens when the card is shown,
// and a press anywhere closes the card and the menu.
class DeedCard : public ActCard {
protected:
    DeedCard(const char* className, SimPerson& person);

    // As Say, for texts with a "<part>", a "<rebuff>" or a "<smell>".
    void TellDeed(std::string_view onCard, std::string_view inLog);
    // The person's answer, which is no answer.
    void BeIgnored(Titles titles);

    SimPerson& person;
};

}  // namespace Tavrine
