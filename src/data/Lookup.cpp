/*
 * Keeps the list of all lookups, hashes and compares the words in their keys, and finds what has
 * replaced a key that is gone. A lookup enters the list in its constructor. The template in the
 * header passes Hash and Same the same anyCase flag for a column, and asks SuccessorOf only after
 * the key itself has found no row.
 */
#include "data/Lookup.h"

#include <algorithm>

#include "data/Columns.h"

namespace Tavrine {

// Inside a function, so the list exists whichever file's lookup is constructed first.
static std::vector<const AnyLookup*>& Lookups() {
    static std::vector<const AnyLookup*> lookups;
    return lookups;
}

AnyLookup::AnyLookup(const char* name, const AnyTable& source) : Name(name), Source(source) {
    Lookups().push_back(this);
}

const std::vector<const AnyLookup*>& AnyLookup::All() {
    return Lookups();
}

static char Lower(char letter) {
    return letter >= 'A' && letter <= 'Z' ? static_cast<char>(letter + 32) : letter;
}

// Lowers letters just as Same does, for keys that are equal there must hash alike.
size_t AnyLookup::Hash(std::string_view text, bool anyCase) {
    size_t hash = 14695981039346656037u;
    for (const char letter : text)
        hash = (hash ^ static_cast<unsigned char>(anyCase ? Lower(letter) : letter)) * 1099511628211u;
    return hash;
}

bool AnyLookup::Same(std::string_view one, std::string_view other, bool anyCase) {
    if (!anyCase) return one == other;
    // The sizes go first, since std::equal takes its length from one alone.
    return one.size() == other.size() &&
           std::equal(one.begin(), one.end(), other.begin(), [](char a, char b) { return Lower(a) == Lower(b); });
}

// ---- Rows that are gone

struct RenamedKey {
    std::string Table, Was, Is;
};

static const Table<RenamedKey> renamedSet("renamed", [](Columns& column, RenamedKey& row) {
    column.Text("table", row.Table);
    column.Text("was", row.Was, "the key that saved lives may hold; the parts of a longer key are separated by |");
    column.Text("is", row.Is, "the row that has taken its place");
});

std::string AnyLookup::SuccessorOf(const std::string& key) const {
    std::string successor;
    // With the rows A to B, then B to C, the key A gives C; in the opposite order it would stop at
    // B.
    for (const RenamedKey& renamed : renamedSet) {  // the oldest first, so one pass follows a chain
        if (renamed.Table == Source.Name && renamed.Was == (successor.empty() ? key : successor))
            successor = renamed.Is;
    }
    return successor;
}

}  // namespace Tavrine
