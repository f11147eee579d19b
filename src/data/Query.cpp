#include "data/Query.h"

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

}  // namespace Tavrine
