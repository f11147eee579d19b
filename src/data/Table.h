#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace Tavrine {

class Columns;

// What every data table has, whatever its rows are. The checker, the compiler of the assets and the authors' page
// walk over all tables through this.
class AnyTable {
public:
    AnyTable(const AnyTable&) = delete;
    AnyTable& operator=(const AnyTable&) = delete;

    // All tables, by name.
    static const std::vector<AnyTable*>& All();

    // assets/data/<Name>.csv is what people edit.
    const char* const Name;

    const bool IsUnread;

    // The file that the build makes of it, and the key under which it is enciphered.
    std::string AssetName() const { return std::string("data/kv9_") + Name + "-enc"; }
    static constexpr const char* CipherKey = "saa.amqtkyliwkm.buogixw";

    // Shows `column` every column of the table, in the order of the file, with the fields of an empty row.
    virtual void Visit(Columns& column) const = 0;

    bool HasColumn(std::string_view heading) const;

    // Where the texts of the tables come from: the game's assets. The tools read what people edit instead.
    static std::function<std::string(const AnyTable& table)> TextOf;

    // Reads the rows from this table text, with its line of headings, in place of the game's own: for tests.
    void ReadText(std::string_view text) const;

    // Changes whenever the rows are read: indexes are built again then.
    int Version() const {
        if (version == 0) Load();
        return version;
    }

    // Marks a row as a candidate of a draw. Rows that never were one are dead texts.
    void MarkDrawable(size_t row) const { drawable[row] = true; }
    const std::vector<bool>& Drawable() const { return drawable; }

    // Stands for the words of a row, whatever its other columns say. Rows with the same words have the same number.
    int TextNumber(size_t row) const { return textNumbers[row]; }

protected:
    AnyTable(const char* name, bool isUnread);
    ~AnyTable() = default;

    void Load() const;
    virtual void Clear(size_t expectedRows) const = 0;
    virtual void AddRow(Columns& cells) const = 0;
    virtual size_t Finish() const = 0;  // returns the number of rows

    mutable int version = 0;  // 0: not read yet

private:
    mutable std::vector<bool> drawable;
    mutable std::vector<int> textNumbers;
};

// Marks a table that nothing in the game reads: it has headings and no rows.
inline constexpr struct UnreadTable {
} Unread;

// One data table. Its rows are read from the game's assets when somebody first asks for them, once; they keep their
// order and their places. A missing asset is an empty table and a line in the log, never the end of the game.
//
//     for (const DataCountry& country : DataHub::CountrySet) ...
template <class Row>
class Table final : public AnyTable {
public:
    using ColumnList = void (*)(Columns& column, Row& row);

    // `complete` may add to the rows once all are read.
    Table(const char* name, ColumnList columns, void (*complete)(std::vector<Row>&) = nullptr)
        : AnyTable(name, false), columns(columns), complete(complete) {}
    Table(const char* name, ColumnList columns, UnreadTable) : AnyTable(name, true), columns(columns) {}

    const std::vector<Row>& Rows() const {
        if (version == 0) Load();
        return rows;
    }
    auto begin() const { return Rows().begin(); }
    auto end() const { return Rows().end(); }
    size_t size() const { return Rows().size(); }
    const Row& operator[](size_t index) const { return Rows()[index]; }

    void Visit(Columns& column) const override {
        Row row;
        columns(column, row);
    }

private:
    void Clear(size_t expectedRows) const override {
        rows.clear();
        rows.reserve(expectedRows);
    }
    void AddRow(Columns& cells) const override { columns(cells, rows.emplace_back()); }
    size_t Finish() const override {
        if (complete) complete(rows);
        return rows.size();
    }

    ColumnList columns;
    void (*complete)(std::vector<Row>&) = nullptr;
    mutable std::vector<Row> rows;
};

}  // namespace Tavrine
