#include "data/Table.h"

#include <algorithm>
#include <cstring>
#include <string>

#include "data/Columns.h"

namespace Tavrine {

static std::vector<AnyTable*>& Registered() {
    static std::vector<AnyTable*> tables;
    return tables;
}

AnyTable::AnyTable(const char* name) : Name(name) {
    auto& tables = Registered();
    const auto after = [](const AnyTable* one, const char* other) { return std::strcmp(one->Name, other) < 0; };
    tables.insert(std::lower_bound(tables.begin(), tables.end(), name, after), this);
}

const std::vector<AnyTable*>& AnyTable::All() { return Registered(); }

void AnyTable::Load() const {
    Clear(0);
    drawable.assign(Finish(), false);
    version++;
}

bool AnyTable::HasColumn(std::string_view heading) const {
    struct Search final : Columns {
        std::string_view Heading;
        bool Found = false;
        std::string_view Cell(const Column& column) override {
            Found = Found || column.Heading == Heading;
            return "";
        }
    } search;
    search.Heading = heading;
    Visit(search);
    return search.Found;
}

}  // namespace Tavrine
