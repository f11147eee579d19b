#pragma once

#include <functional>
#include <stdexcept>
#include <string>

#include "../../tools/tables/Files.h"

namespace Tavrine {

// Rows of a test come with headings of their own, only of the columns that matter: a new column leaves them alone. This
// is the whole text of the table.
inline std::string TableTextOf(const AnyTable& table, const std::string& rows) {
    for (const std::string& heading : Tables::CellsOf(rows.substr(0, rows.find('\n')))) {
        if (!heading.empty() && !table.HasColumn(heading))
            throw std::invalid_argument(std::string(table.Name) + " has no column '" + heading + "'");
    }
    return Tables::WithHeadingsOf(table, rows);
}

// Other rows in a table, for as long as this lives.
class PlantedRows {
public:
    PlantedRows(const AnyTable& table, const std::string& rows) : table(table), textBefore(AnyTable::TextOf) {
        AnyTable::TextOf = [&table, text = TableTextOf(table, rows), before = textBefore](const AnyTable& other) {
            return &other == &table ? text : before(other);
        };
        table.ReadText(AnyTable::TextOf(table));
    }
    ~PlantedRows() {
        AnyTable::TextOf = textBefore;
        table.ReadText(AnyTable::TextOf(table));
    }
    PlantedRows(const PlantedRows&) = delete;
    PlantedRows& operator=(const PlantedRows&) = delete;

private:
    const AnyTable& table;
    const std::function<std::string(const AnyTable&)> textBefore;
};

}  // namespace Tavrine
