/*
 * Keeps the list of all queries and makes their weighted draw, in which rows marked as out of
 * place count only when no other row can be drawn.
 */
#include "data/Query.h"

#include "data/OutOfPlace.h"

namespace Tavrine {

// Built at its first use, so query constants of any .cpp file can register during start-up,
// whatever the order of initialization.
static std::vector<const AnyQuery*>& Queries() {
    static std::vector<const AnyQuery*> queries;
    return queries;
}

AnyQuery::AnyQuery(const char* name, const AnyTable& source) : Name(name), Source(source) {
    Queries().push_back(this);
}

const std::vector<const AnyQuery*>& AnyQuery::All() {
    return Queries();
}

// Needs at least one candidate of positive weight, since the result is dereferenced without a
// check.
size_t AnyQuery::DrawOut(std::vector<Candidate>& candidates) const {
    auto drawn = candidates.end();
    if (const std::vector<bool> outOfPlace = OutOfPlace::RowsOf(Source); !outOfPlace.empty()) {
        drawn = GameReference::PickWeighted(
            candidates, [&](const Candidate& candidate) { return outOfPlace[candidate.Index] ? 0 : candidate.Weight; });
    }
    if (drawn == candidates.end()) drawn = GameReference::PickWeighted(candidates, &Candidate::Weight);
    // Read before erase, which invalidates the iterator.
    const size_t index = drawn->Index;
    candidates.erase(drawn);
    return index;
}

}  // namespace Tavrine
