#pragma once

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
#include "data/TextMemory.h"

// Questions to the data tables. Each is declared once: the game draws through the declaration, and
// `build/tools/tables check` walks it to find the situations for which nobody has written a row yet.
//
// The declaration says what the answer is for. A `Query` decides something, be it a name, a disease or how much a bite
// hurts: each row keeps the odds of its weight. A `TextQuery` only finds words for what has been decided: it takes the
// fitting row that this player read longest ago (data/TextMemory.h), and the weight counts among equals. Some texts bring
// a small result along, as the game below brings its fun. They take turns all the same: that mixes good and bad ones
// evenly, and no life depends on them.
//
//     // In a header of src/content: the row's type, then the types of the arguments (see data/NamedArguments.h).
//     extern const TextQuery<DataPlayScenario, SUPER_PET_TYPE, HABITAT, Arg::IsBaby> GetPlayScenario;
//
//     // In its .cpp file: the table, what each argument asks of a row, and the row's weight.
//     const TextQuery<DataPlayScenario, SUPER_PET_TYPE, HABITAT, Arg::IsBaby> GetPlayScenario{
//         "GetPlayScenario", PlayScenarioSet, {Species, Habitat, Equals<Arg::IsBaby>(&DataPlayScenario::IsBaby)},
//         {.Weight = &DataPlayScenario::CommonnessScore}};
//
//     // Anywhere: one fitting row, or null.
//     const DataPlayScenario* play = DataHub::GetPlayScenario(species, HABITAT::STREET, Arg::IsBaby{false});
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

// What the checker sees of any query.
class AnyQuery {
public:
    AnyQuery(const AnyQuery&) = delete;
    AnyQuery& operator=(const AnyQuery&) = delete;
    static const std::vector<const AnyQuery*>& All();

    // One of the values that callers pass, for each argument: here it is the number of that value.
    using Situation = std::vector<size_t>;

    struct Survey {
        struct ArgumentWords {
            std::string Name;
            std::vector<std::string> Situations;
            // For a range of numbers: the rows that each value lets pass. Values that let the same rows pass are one
            // situation.
            std::vector<std::vector<bool>> RowsByValue;
        };
        std::vector<ArgumentWords> Arguments;
        size_t RowsNeeded = 1;  // in every situation
        // How many rows could be drawn, which marks them as drawable; nothing where the game never asks.
        std::function<std::optional<size_t>(const Situation&)> CountRows;
    };

    const char* const Name;
    const AnyTable& Source;

    // It holds until a table is read again.
    virtual Survey TakeSurvey() const = 0;

protected:
    AnyQuery(const char* name, const AnyTable& source);
    ~AnyQuery() = default;

    using Candidate = TextMemory::Candidate;
    // Draws one of the candidates and takes it out. Returns its place in the table.
    size_t DrawOut(std::vector<Candidate>& candidates) const;
};

enum class ANSWER { DECIDES, IS_TEXT };

template <ANSWER answer, class Row, class... Values>
class QueryFor final : public AnyQuery {
    static_assert(
        !(std::is_arithmetic_v<Values> || ...), "a number or a flag goes under a name of data/NamedArguments.h");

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
        // How many different rows a card lists at once. The checker wants so many for every situation.
        size_t Several = 1;
    };

    QueryFor(
        const char* name, const Table<Row>& table, std::tuple<Argument<Row, Values>...> arguments, Rules rules = {})
        : AnyQuery(name, table), table(table), arguments(std::move(arguments)), rules(std::move(rules)) {}

    // One of the fitting rows; null when none fits.
    const Row* operator()(Values... values) const {
        std::vector<Candidate> candidates = CandidatesFor(values...);
        if (candidates.empty()) return nullptr;
        if constexpr (answer == ANSWER::DECIDES)
            return &table[DrawOut(candidates)];
        else
            return &table[TextMemory::Draw(table, std::move(candidates), TextMemory::Watch ? Describe(values...) : "")];
    }

    // So many different rows, in the order in which they were drawn; fewer when no more fit.
    std::vector<const Row*> Some(size_t count, Values... values) const requires(answer == ANSWER::DECIDES) {
        std::vector<Candidate> candidates = CandidatesFor(values...);
        std::vector<const Row*> drawn;
        while (drawn.size() < count && !candidates.empty()) drawn.push_back(&table[DrawOut(candidates)]);
        return drawn;
    }
    // As many as the rules promise.
    std::vector<const Row*> Several(Values... values) const requires(answer == ANSWER::DECIDES) {
        return Some(rules.Several, values...);
    }

    // Every row that could be drawn, in the order of the table.
    std::vector<const Row*> All(Values... values) const {
        std::vector<const Row*> fitting;
        for (const Candidate& candidate : CandidatesFor(values...)) fitting.push_back(&table[candidate.Index]);
        return fitting;
    }

    Survey TakeSurvey() const override { return TakeSurvey(std::index_sequence_for<Values...>()); }

private:
    template <size_t... Index>
    Survey TakeSurvey(std::index_sequence<Index...>) const {
        const std::tuple<std::vector<Plain<Values>>...> passed{std::get<Index>(arguments).Situations.In(table)...};
        return {
            .Arguments = {WordsOf(std::get<Index>(arguments), std::get<Index>(passed))...},
            .RowsNeeded = rules.MayFindNothing ? 0 : rules.Several,
            .CountRows = [=, this](const Situation& situation) -> std::optional<size_t> {
                if (rules.Never && rules.Never(Values(std::get<Index>(passed)[situation[Index]])...))
                    return std::nullopt;
                return CandidatesFor(Values(std::get<Index>(passed)[situation[Index]])...).size();
            }};
    }

    template <class Value>
    Survey::ArgumentWords WordsOf(const Argument<Row, Value>& argument, const std::vector<Plain<Value>>& values) const {
        Survey::ArgumentWords words{.Name = argument.Name};
        for (const Plain<Value> value : values) {
            words.Situations.push_back(SituationWord(value));
            if (!argument.IsRange) continue;
            std::vector<bool>& passing = words.RowsByValue.emplace_back();
            for (const Row& row : table) passing.push_back(argument.Accepts(row, value));
        }
        return words;
    }

    // "dog, household, no baby": what was asked, without the numbers.
    std::string Describe(Values... values) const {
        std::string words;
        const auto add = [&words](const auto& argument, auto value) {
            using Value = Plain<decltype(value)>;
            if constexpr (std::is_same_v<Value, bool>)
                words += (words.empty() ? "" : ", ") + std::string(value ? "" : "no ") + argument.Name;
            else if constexpr (!std::is_arithmetic_v<Value>)
                words += (words.empty() ? "" : ", ") + SituationWord(static_cast<Value>(value));
        };
        std::apply([&](const auto&... argument) { (add(argument, values), ...); }, arguments);
        return words;
    }

    std::vector<Candidate> CandidatesFor(Values... values) const {
        std::vector<Candidate> candidates;
        for (size_t index = 0; index < table.size(); index++) {
            const int weight = Weigh(table[index], values...);
            if (weight <= 0) continue;
            table.MarkDrawable(index);
            candidates.push_back({index, weight});
        }
        return candidates;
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
};

template <class Row, class... Values>
using Query = QueryFor<ANSWER::DECIDES, Row, Values...>;
template <class Row, class... Values>
using TextQuery = QueryFor<ANSWER::IS_TEXT, Row, Values...>;

}  // namespace Tavrine
