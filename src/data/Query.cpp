#include "data/Query.h"

#include "data/OutOfPlace.h"

namespace Tavrine {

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

size_t AnyQuery::DrawOut(std::vector<Candidate>& candidates) const {
    std::vector<Candidate> inPlace = candidates;
    OutOfPlace::LeaveOutRows(Source, inPlace);
    const size_t index = GameReference::PickWeighted(inPlace, &Candidate::Weight)->Index;
    std::erase_if(candidates, [&](const Candidate& candidate) { return candidate.Index == index; });
    return index;
}

}  // namespace Tavrine
