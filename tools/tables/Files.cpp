#include "Files.h"

#include <fstream>
#include <iterator>
#include <map>

#include "data/Cells.h"
#include "data/DataCountry.h"

namespace Tavrine::Tables {

std::string Files::Read(const AnyTable& table) const {
    std::ifstream file(PathOf(table), std::ios::binary);
    return std::string(std::istreambuf_iterator<char>(file), {});
}

std::string Files::ReadForTheGame(const AnyTable& table) const {
    const std::string text = Read(table);
    if (&table != &DataHub::NameSet) return text;

    // A name can belong to several countries, and takes its skin colour from each.
    struct RowCells final : Cells {
        using Cells::Next;
        std::string Code, Skin;
        std::string_view Cell(const Column& column) override {
            const std::string_view cell = Next();
            if (std::string_view(column.Heading) == "code") Code = cell;
            if (std::string_view(column.Heading) == "skin 1") Skin = cell;
            return cell;
        }
    } cells;
    std::map<std::string, std::string> skins;
    EachRow(Read(DataHub::CountrySet), [&](std::string_view line, int) {
        cells.Begin(line);
        DataHub::CountrySet.Visit(cells);
        skins[cells.Code] = cells.Skin;
    });
    std::string rows = HeadingsOf(table) + "\n";
    EachRow(text, [&](std::string_view line, int) {
        cells.Begin(line);
        const std::string codes(cells.Next()), type(cells.Next()), name(cells.Next()), skin(cells.Next());
        for (size_t start = 0, end; start <= codes.size(); start = end + 1) {
            end = std::min(codes.find(';', start), codes.size());
            const std::string code = codes.substr(start, end - start);
            rows += code + "," + type + "," + name + "," + (skin.empty() ? skins[code] : skin) + "\n";
        }
    });
    return rows;
}

std::string HeadingsOf(const AnyTable& table) {
    struct Headings final : Columns {
        std::string Line;
        std::string_view Cell(const Column& column) override {
            const std::string heading = column.Heading;
            if (!Line.empty()) Line += ",";
            Line += heading.find(',') == std::string::npos ? heading : '"' + heading + '"';
            return "";
        }
    } headings;
    table.Visit(headings);
    return headings.Line;
}

void WriteFile(const std::filesystem::path& path, const std::string& content) {
    std::ifstream old(path, std::ios::binary);
    if (old && std::string(std::istreambuf_iterator<char>(old), {}) == content) return;
    std::filesystem::create_directories(path.parent_path());
    std::ofstream(path, std::ios::binary) << content;
}

}  // namespace Tavrine::Tables
