#pragma once

#include <span>
#include <string_view>

// What a choice or a row of a menu comes down to, for somebody who reads it for the first time.
enum class DEED { PLAIN, KIND, RUDE, FIERCE, FLIGHT, FINAL };
DEED DeedOf(std::string_view words);

// A kind of player.
struct Temperament {
    const char* Name;
    int Share;  // percent of all lives
    int MenusInTenAgeUps;
    int GamesWon;    // percent
    int Tickets[6];  // for each DEED: how likely it is beside the others that are on offer

    bool IsMaker = false;    // uses the developer menu, so what it sees says nothing about play
    bool IsPlayful = false;  // plays, and is nice to somebody, in every age-up

    int TicketsFor(std::string_view words) const { return Tickets[static_cast<int>(DeedOf(words))]; }
};
extern const std::span<const Temperament> TEMPERAMENTS;
