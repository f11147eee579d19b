#pragma once

#include <iosfwd>
#include <string>
#include <vector>

namespace Tavrine {

// Somebody in the player's address book. One of the names may be empty. Both are short and good UTF-8, but otherwise as
// the file has them.
struct Contact {
    std::string FirstName, LastName;

    bool operator==(const Contact&) const = default;
};

// Versions 2.1, 3 and 4, in the file's order, without the cards that have no name. Whatever else is in it is passed over,
// however large.
std::vector<Contact> ReadVCards(std::istream& file);

// Makes custom persons of those whose names the game can use and doesn't have yet, and saves them. Returns what the player
// should know: who was left out, and who lacks half a name and so turns up in no life.
std::string ImportContacts(const std::vector<Contact>& contacts);

}  // namespace Tavrine
