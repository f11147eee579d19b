#pragma once

#include <array>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "core/Types.h"

namespace Tavrine {

class SimPerson;
class SimPet;
class SimSuperPet;

// What an event adds to its templates: "<company>" and "Bolt & Daughters". Replaced in this order.
using BracketDictionary = std::vector<std::pair<std::string, std::string>>;

// Turns the game's templates into what the player reads: "<human> lost <his/her> <num2-5> buses to <insult>."
//
// One parser serves one event. The card's text speaks to the animal ("you"), the log line is the animal speaking
// ("I"), and whatever was drawn for one comes out the same in the other. Nothing is drawn before a template needs it,
// and nothing in a template stops the game: what can't be filled becomes empty, and the sentence is cleaned up.
// "<pronoun>" stays as it is, for whoever tells a death (see FillPronoun).
class BracketParser {
public:
    BracketDictionary BodyBracketDictionary;       // for card texts
    BracketDictionary NarrativeBracketDictionary;  // for log lines

    // Whose "<he/she>" it is: the person's, or else anybody's of this gender.
    const SimPerson* Person = nullptr;
    GENDER Gender = GENDER::MALE;

    // For texts that continue a sentence.
    bool DoNotCapitalize = false;

    // Fills both dictionaries with the names of someone: for "human", "<human>" becomes "your owner, Helen," on the
    // card and "my owner, Helen," in the log, and "<human-possessive>" likewise.
    void Introduce(std::string_view token, const SimPerson& person);
    void Introduce(std::string_view token, const SimSuperPet& animal);
    void Introduce(std::string_view token, const SimPet& animal);

    std::string GetParsedBodyString(std::string_view text);
    std::string GetParsedNarrativeString(std::string_view text);
};

// Puts the name of whoever died (or is being shouted at) into a sentence that waits for it.
std::string FillPronoun(std::string_view sentence, std::string_view name);

}  // namespace Tavrine
