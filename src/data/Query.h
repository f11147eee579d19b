#pragma once

#include <functional>
#include <string>
#include <tuple>
#include <type_traits>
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
        requires(!std::is_same_v<std::remove_cvref_t<Function>, RowRule>)
    RowRule(Function function) {
        if constexpr (std::is_invocable_v<Function, const Row&, Values...>) rule = std::move(function);
        else rule = [function](const Row& row, Values...) -> Result { return std::invoke(function, row); };
    }
    explicit operator bool() const { return static_cast<bool>(rule); }
    Result operator()(const Row& row, Values... values) const { return rule(row, values...); }

private:
    std::function<Result(const Row&, Values...)> rule;
};

// What the checker sees of any query.
class AnyQuery {
public:
    AnyQuery(const AnyQuery&) = delete;
    AnyQuery& operator=(const AnyQuery&) = delete;
    static const std::vector<const AnyQuery*>& All();

    const char* const Name;
    const AnyTable& Source;

    // The situations for which no row fits, each written as "species cat, habitat street".
    virtual std::vector<std::string> Gaps() const = 0;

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

    Query(const char* name, const Table<Row>& table, std::tuple<Argument<Row, Values>...> arguments,
          Rules rules = {})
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

    std::vector<std::string> Gaps() const override;

private:
    // How many times the row stands in the draw.
    int Weigh(const Row& row, Values... values) const {
        const bool fits = std::apply(
            [&](const auto&... argument) { return (argument.Accepts(row, values) && ...); }, arguments);
        if (!fits || (rules.When && !rules.When(row, values...))) return 0;
        return rules.Weight ? rules.Weight(row, values...) : 1;
    }

    const Table<Row>& table;
    std::tuple<Argument<Row, Values>...> arguments;
    Rules rules;
};

// Tries every combination of the arguments' situations.
template <class Row, class... Values>
std::vector<std::string> Query<Row, Values...>::Gaps() const {
    std::vector<std::string> gaps;
    if (rules.MayFindNothing) return gaps;
    const std::tuple<std::vector<Values>...> situations = std::apply(
        [&](const auto&... argument) { return std::tuple(argument.SituationsIn(table)...); }, arguments);
    // `chosen` holds the values of the arguments before number `Next`.
    const auto walk = [&]<size_t Next = 0>(const auto& self, std::integral_constant<size_t, Next>,
                                          const std::string& words, auto... chosen) -> void {
        if constexpr (Next == sizeof...(Values)) {
            if (rules.Never && rules.Never(chosen...)) return;
            for (const Row& row : table) {
                if (Weigh(row, chosen...) > 0) return;
            }
            gaps.push_back(words.empty() ? "any situation" : words);
        } else {
            for (const auto value : std::get<Next>(situations)) {
                self(self, std::integral_constant<size_t, Next + 1>(),
                     words + (Next > 0 ? ", " : "") + std::get<Next>(arguments).Name + " " + SituationWord(value),
                     chosen..., value);
            }
        }
    };
    walk(walk, std::integral_constant<size_t, 0>(), "");
    return gaps;
}

}  // namespace Tavrine
