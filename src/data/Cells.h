#pragma once

#include <string>
#include <string_view>

#include "data/Columns.h"

namespace Tavrine {

// Cuts a line of a table into its cells and hands them out one by one. A comma between double quotes is a part of its
// cell; the quotes themselves are not. A line that is too short ends in empty cells.
class Cells : public Columns {
public:
    void Begin(std::string_view newLine);

protected:
    std::string_view Cell(const Column&) override { return Next(); }
    std::string_view Next();
    bool AtEnd() const { return ended; }          // no cell is left
    std::string_view Raw() const { return raw; }  // the last cell as it stands in the file

private:
    std::string_view rest, raw;
    bool ended = true;
    // Between double quotes. With a stray quote somewhere, the line is taken to begin inside.
    bool inside = false;
    std::string buffer;  // a cell without its quotes
};

// The lines of a table text, without the headings and blank lines; `number` counts from 1, like editors do.
template <class Line>
void EachRow(std::string_view text, Line&& line) {
    for (int number = 1; !text.empty(); number++) {
        const size_t end = std::min(text.find('\n'), text.size());
        const std::string_view content = text.substr(0, end);
        if (number > 1 && content.find_first_not_of(" \t\r") != std::string_view::npos) line(content, number);
        text.remove_prefix(std::min(end + 1, text.size()));
    }
}

}  // namespace Tavrine
