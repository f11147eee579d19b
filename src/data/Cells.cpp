/*
 * Cuts one line into cells: `Begin` takes the line, then each `Next` gives the following cell,
 * trimmed and without quotes, as a view to be used or copied before the next call.
 */
#include "data/Cells.h"

#include <algorithm>

namespace Tavrine {

void Cells::Begin(std::string_view newLine) {
    rest = newLine;
    ended = false;
    inside = false;
    // Each quote flips it, so an odd number leaves it true: in a",b the first cell then runs to
    // the quote, and the comma still parts a from b.
    for (size_t at = rest.find('"'); at != std::string_view::npos; at = rest.find('"', at + 1)) inside = !inside;
}

std::string_view Cells::Next() {
    raw = {};
    if (ended) return {};
    size_t end = 0;
    int quotes = 0;
    // Cells are mostly empty or a few letters long, and long texts stand between quotes, which are looked for at once.
    for (; end < rest.size() && (inside || rest[end] != ','); end++) {
        if (inside) end = std::min(rest.find('"', end), rest.size() - 1);
        if (rest[end] != '"') continue;
        inside = !inside;
        quotes++;
    }
    raw = rest.substr(0, end);
    // A comma at the very end leaves `ended` false, so "a," gives a and then one empty cell.
    ended = end == rest.size();
    rest.remove_prefix(ended ? end : end + 1);

    std::string_view cell = raw;
    if (quotes == 2 && cell.front() == '"' && cell.back() == '"') {
        cell = cell.substr(1, cell.size() - 2);
    } else if (quotes > 0) {
        buffer = cell;
        std::erase(buffer, '"');
        cell = buffer;
    }
    const auto isBlank = [](char letter) { return letter == ' ' || (letter >= '\t' && letter <= '\r'); };
    while (!cell.empty() && isBlank(cell.front())) cell.remove_prefix(1);
    while (!cell.empty() && isBlank(cell.back())) cell.remove_suffix(1);
    return cell;
}

}  // namespace Tavrine
