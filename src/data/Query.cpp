#include "data/Query.h"

#include <set>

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

std::vector<std::string> AnyQuery::RowsOutOfEveryDraw() {
    std::set<const AnyTable*> tables;
    for (const AnyQuery* query : All()) tables.insert(&query->Source);
    std::vector<std::string> rows;
    for (const AnyTable* table : AnyTable::All()) {
        if (!tables.count(table) || table->IsUnread) continue;
        table->Version();  // reads it
        for (size_t row = 0; row < table->Drawable().size(); row++) {
            // Below the line of headings, which is the first.
            if (!table->Drawable()[row]) rows.push_back(std::string(table->Name) + ":" + std::to_string(row + 2));
        }
    }
    return rows;
}

}  // namespace Tavrine
