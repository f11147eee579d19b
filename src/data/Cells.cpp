#include "data/Cells.h"

#include <algorithm>

namespace Tavrine {

void Cells::Begin(std::string_view newLine) {
    rest = newLine;
    ended = false;
    const auto quotes = std::count(rest.begin(), rest.end(), '"');
    hasQuotes = quotes > 0;
    inside = quotes % 2 == 1;
}

std::string_view Cells::Next() {
    raw = {};
    if (ended) return {};
    size_t end = 0;
    if (hasQuotes) {
        // Most quoted texts have their quotes at both ends only.
        const size_t closing = !inside && rest.starts_with('"') ? rest.find('"', 1) : std::string_view::npos;
        if (closing != std::string_view::npos) end = closing + 1;
        for (; end < rest.size() && (inside || rest[end] != ','); end++) {
            if (rest[end] == '"') inside = !inside;
        }
    } else {
        end = std::min(rest.find(','), rest.size());
    }
    raw = rest.substr(0, end);
    ended = end == rest.size();
    rest.remove_prefix(ended ? end : end + 1);

    std::string_view cell = raw;
    if (hasQuotes && cell.find('"') != std::string_view::npos) {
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
