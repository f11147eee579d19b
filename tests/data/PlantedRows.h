#pragma once

#include <stdexcept>

#include "../../tools/tables/Files.h"

namespace Tavrine {

// Other rows in a table, for as long as this lives. They come with headings of their own, only of the columns that matter:
// a new column leaves them alone.
class PlantedRows {
public:
    PlantedRows(const AnyTable& table, const std::string& text) : table(table) {
        for (const std::string& heading : Tables::CellsOf(text.substr(0, text.find('\n')))) {
            if (!heading.empty() && !table.HasColumn(heading))
                throw std::invalid_argument(std::string(table.Name) + " has no column '" + heading + "'");
        }
        table.ReadText(Tables::WithHeadingsOf(table, text));
    }
    ~PlantedRows() { table.ReadText(AnyTable::TextOf(table)); }
    PlantedRows(const PlantedRows&) = delete;
    PlantedRows& operator=(const PlantedRows&) = delete;

private:
    const AnyTable& table;
};

}  // namespace Tavrine
