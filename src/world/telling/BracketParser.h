#pragma once

#include <functional>
#include <map>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "core/Types.h"
#include "world/animals/AnyAnimal.h"

namespace Tavrine {

class SimPerson;

// What an event adds to its templates: "<company>" and "Bolt & Daughters". Replaced in this order.
using BracketDictionary = std::vector<std::pair<std::string, std::string>>;

// Turns the game's templates into what the player reads: "<human> lost <his/her> <num2-5> buses to <insult>."
//
// One parser serves one event. The card's text speaks to the animal ("you"), the log line is the animal speaking
// ("I"), and whatever was drawn for one comes out the same in the other. Nothing is drawn before a template needs it,
// and nothing in a template stops the game: what can't be filled becomes empty, and the sentence is cleaned up. A token
// that nobody knows is an error in the log.
// "<pronoun>" stays as it is, for whoever tells a death (see FillPronoun).
class BracketParser {
public:
    BracketDictionary BodyBracketDictionary;       // for card texts
    BracketDictionary NarrativeBracketDictionary;  // for log lines

    // Whose "<he/she>" it is: the person's, or else anybody's of this gender. A thing's are Set: "it".
    const SimPerson* Person = nullptr;
    GENDER Gender = GENDER::MALE;

    // For texts that continue a sentence.
    bool DoNotCapitalize = false;

    // Fills both dictionaries with the names of someone: for "human", "<human>" becomes "your owner, Helen," on the
    // card and "my owner, Helen," in the log, and "<human-possessive>" likewise.
    void Introduce(std::string_view token, const SimPerson& person);
    void Introduce(std::string_view token, AnyAnimal animal);
    // "your mate Rex and Max the pug". The hero among them is "you".
    void Introduce(std::string_view token, const std::vector<AnyAnimal>& animals);
    // Other words for a token, the same on the card and in the log.
    void Set(std::string_view token, const std::string& words) { Set(token, words, words); }
    void Set(std::string_view token, std::string onCard, std::string inLog);  // what it stood for is forgotten
    // Words that are drawn when the first text asks for them: the player has read only what was shown.
    struct Words {
        Words(std::string both) : OnCard(both), InLog(std::move(both)) {}
        Words(std::string onCard, std::string inLog) : OnCard(std::move(onCard)), InLog(std::move(inLog)) {}
        std::string OnCard, InLog;
    };
    void SetWhenAsked(std::string_view token, std::function<Words()> draw);

    std::string GetParsedBodyString(std::string_view text);
    std::string GetParsedNarrativeString(std::string_view text);

private:
    // Something drawn: "<insult>" or "<tea/gin>", and what it came out as.
    struct Pick {
        std::string Token, Text;
        bool IsChoice;
    };
    std::vector<Pick> picks;
    std::map<std::string, std::function<Words()>, std::less<>> unasked;

    // "<celebrity>" and its like.
    struct NamedToken {
        std::string_view Token;
        bool Drawn;  // one value for all texts of the event
        std::string (*Value)(BracketParser& parser);
    };
    static std::span<const NamedToken> NamedTokens();

    void Name(std::string_view token, int pointOfView, std::string name, std::string possessive);

    enum class Voice { LOG, CARD };
    std::string Expand(std::string_view text, Voice voice);
    void Append(std::string& result, std::string_view text, Voice voice, size_t from);
    void AppendToken(std::string& result, std::string_view token, Voice voice, size_t from);
    void AppendNestedChoice(std::string& result, std::string_view token, Voice voice, size_t from);
    void AppendFreeToken(std::string& result, std::string_view token);
    std::string ValueOf(const NamedToken& token);
    std::string ValueOf(std::string_view token);
    const std::string* FindPick(std::string_view token) const;
    const std::string* FindRepeatedChoice(std::string_view token) const;
    const std::string& Remember(std::string_view token, std::string text, bool isChoice);
    static std::optional<std::string> DrawNumber(std::string_view token);
};

// Puts the name of whoever died (or is being shouted at) into a sentence that waits for it.
std::string FillPronoun(std::string_view sentence, std::string_view name);

}  // namespace Tavrine
