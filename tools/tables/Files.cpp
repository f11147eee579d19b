/*
 * Fetches the text of the CSV tables, splits lines into cells and joins them again. Read gets a
 * table's file; ReadForTheGame and LinesOf build on it, and the free functions work on text and on
 * the tables' columns. The order of columns comes from HeadingsOf: ReadForTheGame finds cells by
 * that order, not by the headings in the file, while WithHeadingsOf compares the two and moves the
 * cells.
 */
#include "Files.h"

#include <algorithm>
#include <fstream>
#include <iterator>
#include <map>
#include <sstream>
#include <stdexcept>

#include "data/Cells.h"
#include "data/DataCountry.h"

namespace Tavrine::Tables {

std::string Files::Read(const AnyTable& table) const {
    // A file that can't be opened yields no characters, so the result is empty and nothing is
    // thrown.
    std::ifstream file(PathOf(table), std::ios::binary);
    return std::string(std::istreambuf_iterator<char>(file), {});
}

std::string Files::ReadForTheGame(const AnyTable& table) const {
    const std::string text = Read(table);
    // Compares addresses: only the one object NameSet is rewritten, and every other table passes
    // through as it stands.
    if (&table != &DataHub::NameSet) return text;

    // A name can belong to several countries, and takes its skin colour from each.
    const auto eachRow = [](const AnyTable& source, const std::string& rows, auto&& row) {
        const std::vector<std::string> headings = CellsOf(HeadingsOf(source));
        EachRow(rows, [&](std::string_view line, int) {
            std::vector<std::string> cells = CellsOf(line);
            // A line with too few cells is filled up with empty ones, so that each of the table's
            // headings finds a cell.
            cells.resize(headings.size());
            row(cells, [&](const char* heading) -> std::string& {
                return cells[std::ranges::find(headings, heading) - headings.begin()];
            });
        });
    };
    std::map<std::string, std::string> skins;
    eachRow(DataHub::CountrySet, Read(DataHub::CountrySet),
            [&](auto&, auto cell) { skins[cell("code")] = cell("skin 1"); });
    std::string rows = HeadingsOf(table) + "\n";
    eachRow(table, text, [&](const std::vector<std::string>& cells, auto cell) {
        // Copied before the loop, which overwrites the cell for each country. With no skin of its
        // own and the countries "A; B", a row becomes two: the first takes skin 1 of A, the second
        // that of B. Empty countries still give one row, since Split returns one empty piece.
        const std::string ownSkin = cell("skin");
        for (const std::string& code : Split(cell("countries"), ';')) {
            cell("countries") = code;
            cell("skin") = ownSkin.empty() ? skins[code] : ownSkin;
            for (const std::string& each : cells) rows += each + ",";
            rows.back() = '\n';
        }
    });
    return rows;
}

std::vector<std::filesystem::path> Files::Strays() const {
    std::vector<std::filesystem::path> strays;
    for (const auto& file : std::filesystem::directory_iterator(folder)) {
        if (file.path().extension() == ".csv" && !TableNamed(file.path().stem().string())) strays.push_back(file);
    }
    return strays;
}

std::vector<int> Files::LinesOf(const AnyTable& table) const {
    std::vector<int> lines;
    EachRow(Read(table), [&](std::string_view, int line) { lines.push_back(line); });
    return lines;
}

namespace {

struct PlainCells final : Cells {
    using Cells::AtEnd;
    using Cells::Next;
    using Cells::Raw;
};

// As they stand in the file, with their quotes.
std::vector<std::string> RawCellsOf(std::string_view line) {
    PlainCells reader;
    std::vector<std::string> cells;
    for (reader.Begin(line); !reader.AtEnd();) {
        // Next has to come first; Raw then gives the cell that was just passed.
        reader.Next();
        cells.emplace_back(reader.Raw());
    }
    return cells;
}

// For each heading, where its column stood before; -1 for a new one.
std::vector<int> FormerPlaces(const std::vector<std::string>& headings, const std::vector<std::string>& former) {
    std::vector<int> places;
    for (const std::string& heading : headings) {
        const auto found = std::ranges::find(former, heading);
        places.push_back(found == former.end() ? -1 : static_cast<int>(found - former.begin()));
    }
    // One that was only renamed still stands behind the same neighbor.
    for (size_t i = 0; i < places.size(); i++) {
        // Runs from left to right, so that a place found here helps the next heading. From a,b,c
        // to a,x,y both count as renamed: x gets 1, then y gets 2. From a,b to a,x,b, x stays -1,
        // because b is still a heading.
        if (places[i] >= 0 || (i > 0 && places[i - 1] < 0)) continue;
        const int next = i == 0 ? 0 : places[i - 1] + 1;
        const bool hasGone = next < static_cast<int>(former.size()) && std::ranges::count(headings, former[next]) == 0;
        if (hasGone) places[i] = next;
    }
    return places;
}

}  // namespace

std::vector<std::string> CellsOf(std::string_view line) {
    PlainCells reader;
    std::vector<std::string> cells;
    for (reader.Begin(line); !reader.AtEnd();) cells.emplace_back(reader.Next());
    return cells;
}

std::vector<std::string> Split(std::string_view text, char separator) {
    std::vector<std::string> pieces;
    for (size_t start = 0, end; start <= text.size(); start = end + 1) {
        // Without the cap, npos + 1 would wrap to 0 and the loop would start over. "a;" gives "a"
        // and an empty piece.
        end = std::min(text.find(separator, start), text.size());
        std::string_view piece = text.substr(start, end - start);
        while (piece.starts_with(' ')) piece.remove_prefix(1);
        while (piece.ends_with(' ')) piece.remove_suffix(1);
        pieces.emplace_back(piece);
    }
    return pieces;
}

const AnyTable* TableNamed(std::string_view name) {
    const auto found = std::ranges::find(AnyTable::All(), name, &AnyTable::Name);
    return found == AnyTable::All().end() ? nullptr : *found;
}

std::string HeadingsOf(const AnyTable& table) {
    struct Headings final : Columns {
        std::string Line;
        std::string_view Cell(const Column& column) override {
            const std::string heading = column.Heading;
            if (!Line.empty()) Line += ",";
            // The quotes keep a heading with a comma in one cell when CellsOf takes the line apart
            // again.
            Line += heading.find(',') == std::string::npos ? heading : '"' + heading + '"';
            return "";
        }
    } headings;
    table.Visit(headings);
    return headings.Line;
}

std::string WithHeadingsOf(const AnyTable& table, const std::string& text) {
    std::istringstream lines(text);
    std::string line;
    std::getline(lines, line);
    const std::vector<std::string> former = CellsOf(line);
    const std::string headings = HeadingsOf(table);
    const std::vector<int> places = FormerPlaces(CellsOf(headings), former);
    std::string result = headings + "\n";
    while (std::getline(lines, line)) {
        // Raw cells keep their quotes and can be joined again as they are. When a,b becomes a,x,b,
        // the row 1,"2,3" turns into 1,,"2,3".
        const std::vector<std::string> cells = RawCellsOf(line);
        // A row that has lost or won a cell stays as it is, for the check to name.
        if (cells.size() == former.size()) {
            line.clear();
            for (const int place : places) line += (place < 0 ? "" : cells[place]) + ",";
            line.pop_back();
        }
        result += line + "\n";
    }
    return result;
}

void WriteFile(const std::filesystem::path& path, const std::string& content) {
    std::ifstream old(path, std::ios::binary);
    if (old && std::string(std::istreambuf_iterator<char>(old), {}) == content) return;
    std::filesystem::create_directories(path.parent_path());
    std::ofstream file(path, std::ios::binary);
    // The flush brings a failed write to light here; left to the destructor, it would pass
    // unnoticed.
    if (!(file << content << std::flush)) throw std::runtime_error(path.string() + " can't be written");
}

}  // namespace Tavrine::Tables
