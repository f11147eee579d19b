#pragma once

#include <algorithm>
#include <functional>
#include <string>
#include <vector>

#include "data/NamedArguments.h"
#include "data/Row.h"
#include "data/Table.h"

// The arguments of queries: what a value asks of a row. `Species`, `OtherAnimal` and `Habitat` need nothing more;
// the others name the column they look at and, where it isn't plain, the values that callers really pass. A value
// of `Arg` brings its name along: `Needs<Arg::HasJob>(&Row::HasJob)`.
namespace Tavrine {

// The values that callers pass for an argument: a list, or what the table of the query or another one has. The checker
// wants a fitting row for each of them, and calls a row dead that fits none.
template <class Value>
struct Passed {
    Passed() = default;
    Passed(std::initializer_list<Value> values) : List(values) {}
    Passed(std::vector<Value> values) : List(std::move(values)) {}

    std::vector<Value> In(const AnyTable& table) const { return Find ? Find(table) : List; }

    std::vector<Value> List;
    std::function<std::vector<Value>(const AnyTable&)> Find;  // in place of the list, once tables may be read
};

// One argument of a query over rows of type `Row`.
template <class Row, class Value>
struct Argument {
    std::string Name;
    Passed<Plain<Value>> Situations;
    std::function<bool(const Row&, Plain<Value>)> Accepts;
    // The situations are a range of numbers, in which neighbours mostly fit the same rows.
    bool IsRange = false;
};

// The same as long as nobody knows for which rows.
template <class Value, class Test>
struct WhereArgument {
    const char* Name;
    Passed<Plain<Value>> Situations;
    Test Accepts;
    bool IsRange = false;

    // For callers who pass only these: `Habitat({HABITAT::SHELTER, HABITAT::PET_STORE})`.
    WhereArgument operator()(Passed<Plain<Value>> situations) const {
        return {Name, std::move(situations), Accepts, IsRange};
    }
    template <class Row>
    operator Argument<Row, Value>() const {
        return {Name, Situations, Accepts, IsRange};
    }
};

// How the checker writes a value of an argument.
std::string SituationWord(SUPER_PET_TYPE species);
std::string SituationWord(GENDER gender);
std::string SituationWord(HABITAT habitat);
std::string SituationWord(PET_ANIMAL animal);
std::string SituationWord(AFFECTION_TYPE affection);
std::string SituationWord(float attribute);
inline std::string SituationWord(std::string_view text) {
    return std::string(text);
}
// A row of another table, by its name.
template <class Row>
std::string SituationWord(const Row* row) {
    return row->Name;
}
template <class Value>
requires(std::is_enum_v<Value> || std::is_integral_v<Value>) std::string SituationWord(Value value) {
    if constexpr (std::is_same_v<Value, bool>)
        return value ? "yes" : "no";
    else
        return std::to_string(static_cast<int>(value));
}

namespace DataHub {

// ---- The values that callers pass

// Any row of this table.
template <class Row>
Passed<const Row*> EachOf(const Table<Row>& table) {
    Passed<const Row*> rows;
    rows.Find = [&table](const AnyTable&) {
        std::vector<const Row*> all;
        for (const Row& row : table) all.push_back(&row);
        return all;
    };
    return rows;
}

// Any text that stands in this column, which may hold lists.
template <class Row, class Field>
Passed<std::string_view> EachOf(const Table<Row>& table, Field Row::*column) {
    Passed<std::string_view> texts;
    texts.Find = [&table, column](const AnyTable&) {
        std::vector<std::string_view> all;
        const auto add = [&](std::string_view text) {
            if (std::find(all.begin(), all.end(), text) == all.end()) all.push_back(text);
        };
        for (const Row& row : table) {
            if constexpr (std::is_same_v<Field, std::string>)
                add(row.*column);
            else
                std::for_each((row.*column).begin(), (row.*column).end(), add);
        }
        return all;
    };
    return texts;
}

// Any for which the query's own table has a column.
template <class Value, class Row, size_t Count>
Passed<Value> EachOf(const GateColumn<Value, Row> (&gates)[Count]) {
    Passed<Value> values;
    values.Find = [&gates](const AnyTable& table) {
        std::vector<Value> all;
        for (const auto& gate : gates)
            if (table.HasColumn(gate.Heading)) all.push_back(gate.For);
        return all;
    };
    return values;
}

// ---- What they ask of a row

// The values that callers pass, and a test of a row against one of them. Everything below is made of it.
template <class Value, class Test>
WhereArgument<Value, Test> Where(const char* name, Passed<Plain<Value>> situations, Test accepts) {
    return {name, std::move(situations), std::move(accepts)};
}
template <class Value, class Test>
WhereArgument<Value, Test> Where(Passed<Plain<Value>> situations, Test accepts) {
    return {Value::Name, std::move(situations), std::move(accepts)};
}

// The hero's species, the kind of the animal that it has to do with, and where it lives.
inline const auto Species =
    Where<SUPER_PET_TYPE>("species", {SUPER_PET_TYPE::CAT, SUPER_PET_TYPE::DOG}, &ForSpecies::FitsSpecies);
inline const auto OtherAnimal = Where<PET_ANIMAL>("animal", EachOf(ForAnimals::GATES), &ForAnimals::FitsAnimal);
inline const auto Habitat = Where<HABITAT>("habitat", EachOf(ForHabitats::GATES), &ForHabitats::FitsHabitat);

// Somebody's gender against a column of the row; BOTH in the row fits either.
template <class Value = GENDER, class Field>
auto Gender(const char* name, Field column) {
    return Where<Value>(name, {GENDER::MALE, GENDER::FEMALE}, [column](const auto& row, GENDER gender) {
        return row.*column == GENDER::BOTH || row.*column == gender;
    });
}
template <class Value, class Field>
auto Gender(Field column) {
    return Gender<Value>(Value::Name, column);
}

// The column must say the same as the argument.
template <class Field, class Owner, class Value = Field>
auto Equals(const char* name, Field Owner::*column, std::vector<Field> situations) {
    return Where<Value>(
        name, std::move(situations), [column](const auto& row, Field value) { return row.*column == value; });
}
template <class Value, class Owner>
auto Equals(Plain<Value> Owner::*column, std::vector<Plain<Value>> situations) {
    return Equals<Plain<Value>, Owner, Value>(Value::Name, column, std::move(situations));
}
template <class Value, class Owner>
auto Equals(bool Owner::*column) {
    return Equals<Value>(column, {false, true});
}

// A row whose flag is set demands the fact; a row without the flag fits either way.
template <class Value, class Owner>
auto Needs(bool Owner::*column) {
    return Where<Value>({false, true}, [column](const auto& row, bool fact) { return fact || !(row.*column); });
}

// A number within the row's bounds, both included; a maximum of 0 is no bound. Callers pass `lowest` to `highest`.
template <class Value, class Owner>
auto Between(int Owner::*minimum, int Owner::*maximum, int lowest = 0, int highest = 100) {
    using Number = Plain<Value>;
    // Bounds are whole numbers, so 40.5 stands for every attribute between 40 and 41.
    const Number step = std::is_integral_v<Number> ? 1 : 0.5;
    std::vector<Number> numbers;
    for (Number number = lowest; number <= highest; number += step) numbers.push_back(number);
    auto argument = Where<Value>(std::move(numbers), [=](const auto& row, Number number) {
        return row.*minimum <= number && (row.*maximum == 0 || row.*maximum >= number);
    });
    argument.IsRange = true;
    return argument;
}

}  // namespace DataHub
}  // namespace Tavrine
