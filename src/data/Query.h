#pragma once

#include <algorithm>
#include <functional>
#include <optional>
#include <string>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

#include "core/Random.h"
#include "data/Arguments.h"
#include "data/Table.h"

// Questions to the data tables. Each is declared once: the game draws through the declaration, and
// `build/tools/tables check` walks it to find the situations for which nobody has written a row yet.
//
//     // In a header of src/content: the row's type, then the types of the arguments.
//     extern const Query<DataPlayScenario, SUPER_PET_TYPE, HABITAT, bool> GetPlayScenario;
//
//     // In its .cpp file: the table, what each argument asks of a row, and the row's weight.
//     const Query<DataPlayScenario, SUPER_PET_TYPE, HABITAT, bool> GetPlayScenario{
//         "GetPlayScenario", PlayScenarioSet, {Species, Habitat, Equals("baby", &DataPlayScenario::IsBaby)},
//         {.Weight = &DataPlayScenario::CommonnessScore}};
//
//     // Anywhere: one fitting row, or null.
//     const DataPlayScenario* play = DataHub::GetPlayScenario(species, HABITAT::STREET, false);
namespace Tavrine {

// A function of a row that may look at the query's arguments too: `&Row::Field`, `[](const Row& row)` and
// `[](const Row& row, SUPER_PET_TYPE species, ...)` all do.
template <class Result, class Row, class... Values>
class RowRule {
public:
    RowRule() = default;
    template <class Function>
    requires(!std::is_same_v<std::remove_cvref_t<Function>, RowRule>) RowRule(Function function) {
        if constexpr (std::is_invocable_v<Function, const Row&, Values...>)
            rule = std::move(function);
        else
            rule = [function](const Row& row, Values...) -> Result { return std::invoke(function, row); };
    }
    explicit operator bool() const { return static_cast<bool>(rule); }
    Result operator()(const Row& row, Values... values) const { return rule(row, values...); }

private:
    std::function<Result(const Row&, Values...)> rule;
};

// What the checker sees of any query. A situation is one of the values that callers pass, for each argument: here it
// is the number of that value.
class AnyQuery {
public:
    AnyQuery(const AnyQuery&) = delete;
    AnyQuery& operator=(const AnyQuery&) = delete;
    static const std::vector<const AnyQuery*>& All();

    struct ArgumentWords {
        std::string Name;
        std::vector<std::string> Situations;
    };

    const char* const Name;
    const AnyTable& Source;

    virtual std::vector<ArgumentWords> Arguments() const = 0;
    virtual bool NeedsRow(const std::vector<size_t>& situation) const = 0;
    virtual int CountRows(const std::vector<size_t>& situation) const = 0;
    // For arguments that are a range of numbers: the rows that one value lets pass. Values that let the same rows
    // pass are one situation.
    virtual std::vector<bool> RowsFor(size_t argument, size_t value) const = 0;

protected:
    AnyQuery(const char* name, const AnyTable& source);
    ~AnyQuery() = default;
};

template <class Row, class... Values>
class Query final : public AnyQuery {
public:
    struct Rules {
        // How many times a row goes into the draw: 0 is never. Without it all fitting rows are equally likely.
        RowRule<int, Row, Values...> Weight;
        // What no single argument can tell.
        RowRule<bool, Row, Values...> When;
        // Situations that the game never asks for.
        std::function<bool(Values...)> Never;
        // The callers get along without a row.
        bool MayFindNothing = false;
    };

    Query(const char* name, const Table<Row>& table, std::tuple<Argument<Row, Values>...> arguments, Rules rules = {})
        : AnyQuery(name, table), table(table), arguments(std::move(arguments)), rules(std::move(rules)) {}

    // One of the fitting rows; null when none fits.
    const Row* operator()(Values... values) const {
        std::vector<std::pair<const Row*, int>> candidates;
        int total = 0;
        for (size_t index = 0; index < table.size(); index++) {
            const int weight = Weigh(table[index], values...);
            if (weight <= 0) continue;
            table.MarkDrawable(index);
            candidates.emplace_back(&table[index], weight);
            total += weight;
        }
        if (candidates.empty()) return nullptr;
        int ticket = GameReference::GetRandomNumber(0, total);
        auto drawn = candidates.begin();
        while (ticket >= drawn->second) ticket -= drawn++->second;
        return drawn->first;
    }

    // Every row that could be drawn, in the order of the table.
    std::vector<const Row*> All(Values... values) const {
        std::vector<const Row*> fitting;
        for (size_t index = 0; index < table.size(); index++) {
            if (Weigh(table[index], values...) <= 0) continue;
            table.MarkDrawable(index);
            fitting.push_back(&table[index]);
        }
        return fitting;
    }

    std::vector<ArgumentWords> Arguments() const override {
        std::vector<ArgumentWords> words;
        EachArgument([&](const auto& argument, const auto& values) {
            words.push_back({argument.Name, {}});
            for (const auto value : values) words.back().Situations.push_back(SituationWord(value));
        });
        return words;
    }
    bool NeedsRow(const std::vector<size_t>& situation) const override {
        return !rules.MayFindNothing && (!rules.Never || !std::apply(rules.Never, ValuesOf(situation)));
    }
    int CountRows(const std::vector<size_t>& situation) const override {
        return std::apply(
            [&](const auto&... values) {
                return static_cast<int>(std::count_if(
                    table.begin(), table.end(), [&](const Row& row) { return Weigh(row, values...) > 0; }));
            },
            ValuesOf(situation));
    }
    std::vector<bool> RowsFor(size_t number, size_t value) const override {
        std::vector<bool> rows;
        EachArgument([&](const auto& argument, const auto& values) {
            if (number-- != 0 || !argument.IsRange) return;
            for (const Row& row : table) rows.push_back(argument.Accepts(row, values[value]));
        });
        return rows;
    }

private:
    // What callers pass, for each argument.
    const std::tuple<std::vector<Values>...>& AskedValues() const {
        if (!situations) {
            situations = std::apply(
                [&](const auto&... argument) { return std::tuple(argument.SituationsIn(table)...); }, arguments);
        }
        return *situations;
    }
    template <class Visit>
    void EachArgument(Visit visit) const {
        [&]<size_t... Index>(std::index_sequence<Index...>) {
            (visit(std::get<Index>(arguments), std::get<Index>(AskedValues())), ...);
        }
        (std::index_sequence_for<Values...>());
    }
    using Situation = std::tuple<Values...>;
    Situation ValuesOf(const std::vector<size_t>& situation) const {
        return [&]<size_t... Index>(std::index_sequence<Index...>) {
            return Situation(std::get<Index>(AskedValues())[situation[Index]]...);
        }
        (std::index_sequence_for<Values...>());
    }

    // How many times the row stands in the draw.
    int Weigh(const Row& row, Values... values) const {
        const bool fits =
            std::apply([&](const auto&... argument) { return (argument.Accepts(row, values) && ...); }, arguments);
        if (!fits || (rules.When && !rules.When(row, values...))) return 0;
        return rules.Weight ? rules.Weight(row, values...) : 1;
    }

    const Table<Row>& table;
    std::tuple<Argument<Row, Values>...> arguments;
    Rules rules;
    mutable std::optional<std::tuple<std::vector<Values>...>> situations;
};

}  // namespace Tavrine
