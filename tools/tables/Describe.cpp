/*
 * Builds a page of Markdown about the tables from the same column declarations that serve to read
 * them. DescribeTables first gathers the names of the queries by table, then sends a fresh
 * Descriptions through each table's Visit, which hands it one column at a time to write a line
 * about. No row is read on the way, so the page changes only with the declarations.
 */
#include <map>

#include "Files.h"
#include "data/Columns.h"
#include "data/Query.h"

namespace Tavrine::Tables {

namespace {

// Writes one line for each column.
class Descriptions final : public Columns {
public:
    std::string Text;

private:
    // Visit expects a cell in return, but there is no row here, so each column gets an empty one.
    std::string_view Cell(const Column& column) override {
        Text += std::string("| ") + column.Heading + " | " + What(column) + " | " + column.Note + " |\n";
        return "";
    }

    static std::string What(const Column& column) {
        // Tokens may be empty but not null, as its first character is read.
        const std::string tokens = *column.Tokens ? ", with " + std::string(column.Tokens) : "";
        switch (column.Kind) {
            case Column::FLAG:
                return "x";
            case Column::YES:
                return "yes";
            case Column::NUMBER:
                // INT32_MIN marks a column without a range, so no bounds are written.
                if (column.Lowest == INT32_MIN) return "number";
                return std::to_string(column.Lowest) + " to " + std::to_string(column.Highest);
            case Column::DECIMAL:
                return "number";
            case Column::WORD: {
                std::string words;
                for (const CellWord& word : column.Words) words += (words.empty() ? "" : ", ") + std::string(word.Word);
                // With the words low and high, and any as Other, this gives "low, high; empty:
                // any". If Other is null, nothing is said about empty cells.
                return column.Other ? words + "; empty: " + column.Other : words;
            }
            case Column::NAME:
                return "words";
            case Column::CARD:
                return "card: 'you'" + tokens;
            case Column::LOG:
                return "log: 'I'" + tokens;
            case Column::CARD_PART:
                return "part of a card's sentence: 'you'" + tokens;
            case Column::LOG_PART:
                return "part of a sentence: 'I'" + tokens;
            case Column::PART:
                return "part of a sentence, with neither 'you' nor 'I'" + tokens;
            case Column::TEMPLATE:
                return "text" + tokens;
            case Column::LIST:
                return std::string("list, separated by ") + column.Separator;
            case Column::UNUSED:
                return "nothing";
        }
        // Reached only by a kind without a case above. As there is no default, compilers can warn
        // when a new kind is forgotten.
        return "";
    }
};

}  // namespace

std::string DescribeTables() {
    std::string page =
        "# The data tables\n\n"
        "One file for each table, one line for each row, under a line of headings. Cells with commas stand between\n"
        "double quotes. `build/tools/tables check` names what is missing or wrong. Every text may also use the tokens\n"
        "that the game fills everywhere: <hero-name>, <city>, <num2-5>, <currency20-60>, <tea/gin>...\n";
    // A query points to its table, so the names are gathered by table before the page is written.
    std::map<const AnyTable*, std::string> readers;
    for (const AnyQuery* query : AnyQuery::All()) {
        std::string& names = readers[&query->Source];
        names += (names.empty() ? "" : ", ") + std::string(query->Name);
    }
    for (const AnyTable* table : AnyTable::All()) {
        page += std::string("\n## ") + table->Name + "\n\n";
        // A table that is not marked as unread, but has no query either, gets neither sentence.
        if (table->IsUnread)
            page += "Nothing reads it: it has no rows.\n\n";
        else if (readers.count(table))
            page += "Read by " + readers[table] + ".\n\n";
        // A new one for each table, since Text only grows.
        Descriptions columns;
        table->Visit(columns);
        page += "| column | holds | |\n|---|---|---|\n" + columns.Text;
    }
    return page;
}

}  // namespace Tavrine::Tables
