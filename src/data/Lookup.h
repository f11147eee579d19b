#pragma once

#include <algorithm>
#include <functional>
#include <string>
#include <string_view>
#include <tuple>
#include <type_traits>
#include <unordered_map>
#include <vector>

#include "data/Table.h"

// Rows that are found by their key, through an index that is built once. Saved lives hold such keys.
//
//     // In a header of src/content: the row's type, then the types of the key's parts.
//     extern const Lookup<DataDrug, std::string_view> GetDrugForName;
//
//     // In its .cpp file. The last list holds the keys that code or pictures name: the checker wants their rows.
//     const Lookup<DataDrug, std::string_view> GetDrugForName{
//         "GetDrugForName", DrugSet, {&DataDrug::Name}, {"alcohol", "cigarettes", "sleeping pills"}};
//
//     // Anywhere: the row, or null.
//     const DataDrug* drug = DataHub::GetDrugForName(addiction->Drug);
namespace Tavrine {

// One column of a key. With AnyCase the letters' case makes no difference.
template <class Row, class Part>
struct KeyColumn {
    template <class Owner, class Field>
    KeyColumn(Field Owner::*field) : Read([field](const Row& row) { return Part(row.*field); }) {}

    std::function<Part(const Row&)> Read;
    bool AnyCase = false;
};

namespace DataHub {
template <class Owner>
struct AnyCase {
    explicit AnyCase(std::string Owner::*field) : Field(field) {}
    template <class Row>
    operator KeyColumn<Row, std::string_view>() const {
        KeyColumn<Row, std::string_view> column(Field);
        column.AnyCase = true;
        return column;
    }
    std::string Owner::*Field;
};
}  // namespace DataHub

// What the checker sees of any lookup.
class AnyLookup {
public:
    AnyLookup(const AnyLookup&) = delete;
    AnyLookup& operator=(const AnyLookup&) = delete;
    static const std::vector<const AnyLookup*>& All();

    const char* const Name;
    const AnyTable& Source;

    // Keys that the code names and no row has.
    virtual std::vector<std::string> MissingKeys() const = 0;
    // Pairs of rows that the key can't tell apart.
    virtual std::vector<std::pair<size_t, size_t>> Duplicates() const = 0;

    // The key that assets/data/renamed.csv names for one that is gone; empty when there is none.
    std::string SuccessorOf(const std::string& key) const;

protected:
    AnyLookup(const char* name, const AnyTable& source);
    ~AnyLookup() = default;

    static size_t Hash(std::string_view text, bool anyCase);
    static bool Same(std::string_view one, std::string_view other, bool anyCase);
};

template <class Row, class... Parts>
class Lookup final : public AnyLookup {
public:
    Lookup(
        const char* name, const Table<Row>& table, std::tuple<KeyColumn<Row, Parts>...> columns,
        std::vector<std::tuple<Parts...>> needed = {})
        : AnyLookup(name, table), table(table), columns(std::move(columns)), needed(std::move(needed)) {}

    // The first row with this key; null when there is none, or when the key is empty. A row that is gone has left the
    // name of another one, so that old lives go on.
    const Row* operator()(Parts... parts) const {
        constexpr bool hasText = (isText<Parts> || ...);
        if (hasText && (Empty(parts) && ...)) return nullptr;
        if (const Row* row = Find(parts...)) return row;
        std::string key;
        const auto add = [&](const auto& part) {
            if constexpr (isText<decltype(part)>) key += (key.empty() ? "" : "|") + std::string(part);
        };
        (add(parts), ...);
        const std::string successor = SuccessorOf(key);
        if (successor.empty()) return nullptr;
        size_t start = 0;
        const auto replace = [&](auto& part) {
            if constexpr (isText<decltype(part)>) {
                const size_t end = std::min(successor.find('|', start), successor.size());
                part = std::string_view(successor).substr(start, end - start);
                start = std::min(end + 1, successor.size());
            }
        };
        (replace(parts), ...);
        return Find(parts...);
    }

    std::vector<std::string> MissingKeys() const override {
        std::vector<std::string> missing;
        for (const auto& key : needed) {
            if (std::apply([&](const auto&... part) { return Find(part...); }, key)) continue;
            std::string words;
            std::apply([&](const auto&... part) { ((words += (words.empty() ? "" : ", ") + Word(part)), ...); }, key);
            missing.push_back(words);
        }
        return missing;
    }

    std::vector<std::pair<size_t, size_t>> Duplicates() const override {
        std::vector<std::pair<size_t, size_t>> pairs;
        for (size_t row = 0; row < table.size(); row++) {
            const Row* first =
                std::apply([&](const auto&... column) { return Find(column.Read(table[row])...); }, columns);
            if (first && first != &table[row]) pairs.emplace_back(first - &table[0], row);
        }
        return pairs;
    }

private:
    template <class Part>
    static constexpr bool isText = std::is_same_v<std::remove_cvref_t<Part>, std::string_view>;

    const Row* Find(Parts... parts) const {
        if (version != table.Version()) Build();
        const auto [first, last] = index.equal_range(HashOf(parts...));
        size_t found = table.size();
        for (auto entry = first; entry != last; ++entry) {
            if (entry->second < found && Matches(table[entry->second], parts...)) found = entry->second;
        }
        return found < table.size() ? &table[found] : nullptr;
    }

    template <class Part>
    static bool Empty(const Part& part) {
        if constexpr (isText<Part>)
            return part.empty();
        else
            return true;
    }
    template <class Part>
    static std::string Word(const Part& part) {
        if constexpr (isText<Part>)
            return std::string(part);
        else
            return std::to_string(static_cast<int>(part));
    }
    size_t HashOf(const Parts&... parts) const {
        size_t hash = 0;
        std::apply(
            [&](const auto&... column) {
                const auto mix = [&](const auto& part, bool anyCase) {
                    if constexpr (isText<decltype(part)>)
                        hash = hash * 31 + Hash(part, anyCase);
                    else
                        hash = hash * 31 + static_cast<size_t>(part);
                };
                (mix(parts, column.AnyCase), ...);
            },
            columns);
        return hash;
    }
    bool Matches(const Row& row, const Parts&... parts) const {
        const auto same = [](const auto& one, const auto& other, bool anyCase) {
            if constexpr (isText<decltype(one)>)
                return Same(one, other, anyCase);
            else
                return one == other;
        };
        return std::apply(
            [&](const auto&... column) { return (same(column.Read(row), parts, column.AnyCase) && ...); }, columns);
    }
    void Build() const {
        index.clear();
        index.reserve(table.size());
        for (size_t row = 0; row < table.size(); row++) {
            index.emplace(
                std::apply([&](const auto&... column) { return HashOf(column.Read(table[row])...); }, columns), row);
        }
        version = table.Version();
        // A row that the code names is not dead, though no query may draw it.
        for (const auto& key : needed) {
            if (const Row* row = std::apply([&](const auto&... part) { return Find(part...); }, key))
                table.MarkDrawable(static_cast<size_t>(row - &table[0]));
        }
    }

    const Table<Row>& table;
    std::tuple<KeyColumn<Row, Parts>...> columns;
    std::vector<std::tuple<Parts...>> needed;
    mutable std::unordered_multimap<size_t, size_t> index;
    mutable int version = 0;
};

}  // namespace Tavrine
