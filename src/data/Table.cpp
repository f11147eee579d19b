/*
 * Keeps the list of all tables and fills each from its text. Constructing a table only registers
 * it; the first access calls Load(), which gets the text through TextOf and passes it to
 * ReadText(). That counts the rows, empties the table, adds row by row and raises the version
 * last. A missing or damaged asset is logged and read as empty text.
 */
#include "data/Table.h"

#include <algorithm>
#include <cstring>
#include <optional>
#include <stdexcept>
#include <string>

#include "core/EncryptionManager.h"
#include "data/Cells.h"
#include "engine/Log.h"
#include "engine/Resources.h"

namespace Tavrine {

static std::vector<AnyTable*>& Registered() {
    // Tables are globals in several source files, whose order of construction isn't fixed; a local
    // static exists as soon as the first of them registers.
    static std::vector<AnyTable*> tables;
    return tables;
}

AnyTable::AnyTable(const char* name, bool isUnread) : Name(name), IsUnread(isUnread) {
    auto& tables = Registered();
    const auto after = [](const AnyTable* one, const char* other) { return std::strcmp(one->Name, other) < 0; };
    // Inserting at the lower bound keeps the list sorted by name at all times.
    tables.insert(std::lower_bound(tables.begin(), tables.end(), name, after), this);
}

const std::vector<AnyTable*>& AnyTable::All() {
    return Registered();
}

static std::string TextOfAsset(const AnyTable& table) {
    try {
        const std::optional<std::string> asset = Engine::Resources::Read(table.AssetName());
        if (asset) return EncryptionManager::DecodeAndDecryptString(*asset, AnyTable::CipherKey);
        Log::Error("The table " + std::string(table.Name) + " is missing.");
    } catch (const std::invalid_argument& damage) {
        Log::Error("The table " + std::string(table.Name) + " is damaged: " + damage.what());
    }
    return "";
}

std::function<std::string(const AnyTable&)> AnyTable::TextOf = TextOfAsset;

void AnyTable::Load() const {
    ReadText(TextOf(*this));
}

// It stands in saved files.
static uint32_t NumberOf(std::string_view words, uint32_t before) {
    // Starting from the number of the cells before makes their order count. Saved numbers no
    // longer match if this arithmetic changes.
    uint32_t number = before ^ 2166136261u;
    for (const char letter : words) number = (number ^ static_cast<unsigned char>(letter)) * 16777619u;
    return number;
}

void AnyTable::ReadText(std::string_view text) const {
    // The build has refused any fault already, so there is none unless somebody has changed the asset.
    struct LoggingCells final : Cells {
        explicit LoggingCells(const char* table) : Table(table) {}
        void Complain(const std::string& fault) override { Log::Error(std::string(Table) + ": " + fault); }
        std::string_view Cell(const Column& column) override {
            const std::string_view cell = Next();
            // Columns of the kinds before NAME leave the number alone, so a corrected score
            // doesn't change it.
            if (column.Kind >= Column::NAME) Words = NumberOf(cell, Words);
            return cell;
        }
        const char* Table;
        uint32_t Words = 0;  // of the row
    } cells(Name);
    size_t rows = 0;
    EachRow(text, [&](std::string_view, int) { rows++; });
    Clear(rows);
    drawable.assign(rows, false);
    textNumbers.clear();
    EachRow(text, [&](std::string_view line, int) {
        cells.Begin(line);
        cells.Words = 0;
        AddRow(cells);
        textNumbers.push_back(static_cast<int>(cells.Words));
    });
    // Rows read keep their false. If 10 were read and the table adds 2, rows 10 and 11 become true
    // and get text number 0.
    drawable.resize(Finish(), true);  // what the program adds itself needs no proof
    textNumbers.resize(drawable.size());
    version++;
}

bool AnyTable::HasColumn(std::string_view heading) const {
    struct Search final : Columns {
        std::string_view Heading;
        bool Found = false;
        // Compares headings alone, so no rows are loaded for the search.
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
