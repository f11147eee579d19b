#include "services/Contacts.h"

#include <istream>
#include <optional>
#include <set>

#include "core/text/English.h"
#include "core/text/Letters.h"
#include "core/text/TypedNames.h"
#include "engine/WebRequest.h"
#include "meta/CustomPersonManager.h"

namespace Tavrine {

using namespace GameReference;

namespace {

constexpr size_t LONGEST_PROPERTY = 4096;  // bytes; no name comes near it, and photos are cut off there
constexpr int LONGEST_NAME_SHOWN = 40;     // characters
constexpr int LONGEST_NAME_KEPT = 14;

// "item1.N;CHARSET=UTF-8:Voss;Edda" has the name "N" and the value "Voss;Edda".
struct Property {
    explicit Property(std::string_view line) {
        size_t colon = 0;
        for (bool quoted = false; colon < line.size() && (quoted || line[colon] != ':'); colon++) {
            quoted ^= line[colon] == '"';
        }
        const std::string head = Letters::ToUpper(line.substr(0, colon));
        Name = head.substr(0, head.find(';'));
        Name.erase(0, Name.rfind('.') + 1);
        IsQuotedPrintable = head.find("QUOTED-PRINTABLE") != head.npos;
        Value = line.substr(std::min(colon + 1, line.size()));
    }

    std::string Name, Value;
    bool IsQuotedPrintable;
};

// One property, put together from the lines over which it is folded.
std::string NextProperty(std::istream& file) {
    std::string line;
    char last = 0;
    for (char letter; file.get(letter);) {
        if (letter == '\r') continue;
        if (letter != '\n') {
            if (line.size() < LONGEST_PROPERTY) line += letter;
            last = letter;
        } else if (std::exchange(last, 0) == '=' && Property(line).IsQuotedPrintable) {
            line.pop_back();
        } else if (file.peek() == ' ' || file.peek() == '\t') {
            file.ignore();
        } else {
            break;
        }
    }
    return line;
}

// What is no UTF-8 comes from an older program, most likely in Latin-1.
std::string Cleaned(std::string_view bytes) {
    std::u32string name = Letters::Decode(bytes);
    if (Letters::Encode(name) != bytes) {
        name.clear();
        for (const unsigned char byte : bytes) name += byte;
    }
    std::ranges::replace_if(
        name, [](char32_t letter) { return letter < ' ' || (letter >= 0x7F && letter <= 0xA0); }, U' ');
    name = name.substr(std::min(name.find_first_not_of(' '), name.size()), LONGEST_NAME_SHOWN);
    return Letters::Encode(name.substr(0, name.find_last_not_of(' ') + 1));
}

// The parts of a name are between semicolons, and several first names between commas. A formatted name is one part.
std::vector<std::string> PartsOf(const Property& property) {
    const std::string value = property.IsQuotedPrintable ? Engine::PercentDecoded(property.Value, '=') : property.Value;
    const bool hasParts = property.Name == "N";
    std::vector<std::string> parts(1);
    for (size_t i = 0; i < value.size(); i++) {
        if (value[i] == '\\' && ++i < value.size())
            parts.back() += value[i] == 'n' || value[i] == 'N' ? ' ' : value[i];
        else if (hasParts && value[i] == ';')
            parts.emplace_back();
        else if (i < value.size())
            parts.back() += hasParts && value[i] == ',' ? ' ' : value[i];
    }
    parts.resize(2);
    return {Cleaned(parts[0]), Cleaned(parts[1])};
}

struct Card {
    Contact Named;
    std::string Formatted;

    // Where a half of the name is missing, the formatted one may have it: its last word is the family's.
    Contact Best() const {
        const auto& [first, last] = Named;
        if (first == Formatted) return {first, last == first ? "" : last};  // some programs write a lone name twice
        if (Formatted.empty() || last == Formatted || (!first.empty() && !last.empty())) return Named;
        const size_t blank = Formatted.rfind(' ');
        if (blank == Formatted.npos) return {Formatted, last};
        return {Cleaned(Formatted.substr(0, blank)), Formatted.substr(blank + 1)};
    }
};

std::string LatinLetters(const std::string& name, int limit) {
    return Cleaned(SanitizeString(name, true, limit, false, -1));
}

// Empty when nothing of it can be a name in the game. Of a name that is too long, the first word of at least `shortest`
// bytes is kept: Ana María Guadalupe is Ana, and van der Steenhoven is Steenhoven.
std::string KeptName(const std::string& name, size_t shortest) {
    std::string kept = LatinLetters(name, LONGEST_NAME_KEPT);
    for (size_t start = 0, end = 0; kept.empty() && end != name.npos; start = end + 1) {
        end = name.find_first_of(" -", start);
        const std::string word = name.substr(start, end - start);
        if (word.size() >= shortest) kept = LatinLetters(word, LONGEST_NAME_KEPT);
    }
    return kept.empty() ? "" : ForceNameRulesInString(kept);
}

// "Ida Voss, Bo Lind, and 12 others".
std::string Listed(std::vector<std::string> names) {
    constexpr size_t Most = 5;
    if (names.size() > Most) {
        const size_t others = names.size() - (Most - 1);
        names.resize(Most - 1);
        names.push_back(std::to_string(others) + " others");
    }
    return GroupedStringForStringArray(names);
}

}  // namespace

std::vector<Contact> ReadVCards(std::istream& file) {
    std::vector<Contact> contacts;
    Card card;
    int depth = 0;  // a card may hold the card of its secretary
    while (file) {
        const Property property(NextProperty(file));
        if (property.Name.ends_with("BEGIN")) {  // perhaps behind a byte order mark
            if (depth++ == 0) card = {};
        } else if (property.Name == "END" && depth > 0) {
            if (--depth == 0 && card.Best() != Contact{}) contacts.push_back(card.Best());
        } else if (property.Name == "N" && depth == 1) {
            const auto parts = PartsOf(property);
            card.Named = {parts[1], parts[0]};
        } else if (property.Name == "FN" && depth == 1) {
            card.Formatted = PartsOf(property)[0];
        }
    }
    return contacts;
}

std::string ImportContacts(const std::vector<Contact>& contacts) {
    CustomPersonManager& people = CustomPersonManager::Manager();
    const size_t before = people.CustomPersonArray.size();
    std::set<std::string> known;
    for (const CustomPerson* person : people.CustomPersonArray) known.insert(person->Name.FullName());
    std::vector<std::string> unwritable, tooLong, halfNamed;
    for (const Contact& contact : contacts) {
        SimPersonName name = {KeptName(contact.FirstName, 3),
                              ForceCapitalizeFirstCharacterAfterMcInString(KeptName(contact.LastName, 4))};
        if (name.FirstName.empty() && name.LastName.empty()) {
            const std::string whole = Cleaned(contact.FirstName + " " + contact.LastName);
            const bool hasLetters = !LatinLetters(whole, 2 * LONGEST_NAME_SHOWN + 1).empty();
            (hasLetters ? tooLong : unwritable).push_back(whole);
            continue;
        }
        const std::string given = name.FirstName + name.LastName;
        if (name.FirstName.empty()) name.FirstName = "[First Name]";
        if (name.LastName.empty()) name.LastName = "[Last Name]";
        if (!known.insert(name.FullName()).second) continue;
        const GENDER gender = CustomPersonManager::ProbableGenderForFirstName(name.FirstName);
        if (!people.Add(name.FirstName, name.LastName, gender)->IsUsable()) halfNamed.push_back(given);
    }
    if (people.CustomPersonArray.size() > before) people.SaveCustomPersons();

    std::string message;
    const auto tell = [&message](const std::string& start, const std::vector<std::string>& names,
                                 const std::string& end) {
        if (!names.empty()) message += (message.empty() ? "" : "\n\n") + start + Listed(names) + end;
    };
    tell("Left out: ", unwritable, ". The game only knows Latin letters.");
    tell("Left out: ", tooLong, ". A name may have " + std::to_string(LONGEST_NAME_KEPT) + " letters at most.");
    tell("Only people with a first and a last name turn up in lives. One is missing for ", halfNamed,
         ": choose them in the list to add it.");
    return message;
}

}  // namespace Tavrine
