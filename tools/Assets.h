#pragma once

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <map>
#include <stdexcept>
#include <string>
#include <thread>
#include <vector>

// What the programs have in common that make the game's pictures and sounds out of assets/.
namespace Tavrine {

// The filled cells of a row, by their headings.
using AssetRow = std::map<std::string, std::string>;

// The rows of a table. Cells with a comma stand in quotes, and # begins a comment.
inline std::vector<AssetRow> ReadTable(const std::filesystem::path& path) {
    std::ifstream file(path);
    if (!file) throw std::runtime_error(path.string() + " cannot be read");
    std::vector<std::string> headings;
    std::vector<AssetRow> rows;
    for (std::string line; std::getline(file, line);) {
        if (line.empty() || line[0] == '#') continue;
        std::vector<std::string> cells(1);
        bool quoted = false;
        for (const char c : line) {
            if (c == '"') {
                quoted = !quoted;
            } else if (c == ',' && !quoted) {
                cells.emplace_back();
            } else if (c != '\r') {
                cells.back() += c;
            }
        }
        if (headings.empty()) {
            headings = cells;
            continue;
        }
        AssetRow& row = rows.emplace_back();
        for (size_t i = 0; i < std::min(cells.size(), headings.size()); i++) {
            if (!cells[i].empty()) row[headings[i]] = cells[i];
        }
    }
    return rows;
}

// Does the work for each item, on all cores. The threads end with it, so what serves only one of them can be thread_local
// in the work. What fails is told under the item's name; false when anything has failed.
template <class Item, class Name, class Work>
bool DoAll(const std::vector<Item>& items, Name nameOf, Work work) {
    std::atomic<size_t> begun = 0;
    std::atomic<bool> failed = false;
    std::vector<std::thread> workers;
    for (unsigned i = 0; i < std::max(1u, std::thread::hardware_concurrency()); i++) {
        workers.emplace_back([&] {
            for (size_t next; (next = begun++) < items.size();) {
                try {
                    work(items[next]);
                } catch (const std::exception& fault) {
                    std::fprintf(stderr, "%s: %s\n", std::string(nameOf(items[next])).c_str(), fault.what());
                    failed = true;
                }
            }
        });
    }
    for (std::thread& worker : workers) worker.join();
    return !failed;
}

}  // namespace Tavrine
