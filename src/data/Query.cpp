#include "data/Query.h"

#include "data/Lookup.h"

namespace Tavrine {

static std::vector<const AnyQuery*>& Queries() {
    static std::vector<const AnyQuery*> queries;
    return queries;
}

AnyQuery::AnyQuery(const char* name, const AnyTable& source) : Name(name), Source(source) {
    Queries().push_back(this);
}

const std::vector<const AnyQuery*>& AnyQuery::All() { return Queries(); }

static std::vector<const AnyLookup*>& Lookups() {
    static std::vector<const AnyLookup*> lookups;
    return lookups;
}

AnyLookup::AnyLookup(const char* name, const AnyTable& source) : Name(name), Source(source) {
    Lookups().push_back(this);
}

const std::vector<const AnyLookup*>& AnyLookup::All() { return Lookups(); }

static char Lower(char letter) { return letter >= 'A' && letter <= 'Z' ? static_cast<char>(letter + 32) : letter; }

size_t AnyLookup::Hash(std::string_view text, bool anyCase) {
    size_t hash = 14695981039346656037u;
    for (const char letter : text) hash = (hash ^ static_cast<unsigned char>(anyCase ? Lower(letter) : letter)) * 1099511628211u;
    return hash;
}

bool AnyLookup::Same(std::string_view one, std::string_view other, bool anyCase) {
    if (!anyCase) return one == other;
    return one.size() == other.size() &&
           std::equal(one.begin(), one.end(), other.begin(), [](char a, char b) { return Lower(a) == Lower(b); });
}

}  // namespace Tavrine
