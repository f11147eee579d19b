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

// The values that callers pass for an argument: a list, or what stands in a column of another table. The checker
// wants a fitting row for each of them, and calls a row dead that fits none.
template <class Value>
struct Passed {
    Passed() = default;
    Passed(std::initializer_list<Value> values) : List(values) {}
    Passed(std::vector<Value> values) : List(std::move(values)) {}

    std::vector<Value> List;
    std::function<std::vector<Value>()> Find;  // in place of the list, since no table is read before it is needed
};

// One argument of a query over rows of type `Row`.
template <class Row, class Value>
struct Argument {
    std::string Name;
    Passed<Plain<Value>> Situations;
    std::function<bool(const Row&, Plain<Value>)> Accepts;
    // Some values have a column of their own (household, street); a table without it is never asked for them.
    const char* (*ColumnOf)(Plain<Value>) = nullptr;
    // The situations are a range of numbers, in which neighbours mostly fit the same rows.
    bool IsRange = false;

    std::vector<Plain<Value>> SituationsIn(const AnyTable& table) const {
        std::vector<Plain<Value>> asked;
        for (const Plain<Value> value : Situations.Find ? Situations.Find() : Situations.List) {
            if (!ColumnOf || table.HasColumn(ColumnOf(value))) asked.push_back(value);
        }
        return asked;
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

// The hero's species.
struct SpeciesArgument {
    template <class Row>
    operator Argument<Row, SUPER_PET_TYPE>() const {
        return {"species", {SUPER_PET_TYPE::CAT, SUPER_PET_TYPE::DOG}, [](const Row& row, SUPER_PET_TYPE species) {
                    return row.FitsSpecies(species);
                }};
    }
};
inline const SpeciesArgument Species;

// The kind of the animal that the hero has to do with. `OtherAnimal({PET_ANIMAL::DOG, ...})` names the kinds that
// callers pass; otherwise it is every kind for which the table has a column.
struct OtherAnimalArgument {
    std::vector<PET_ANIMAL> Kinds = {PET_ANIMAL::CAT,    PET_ANIMAL::DOG,     PET_ANIMAL::BIRD,    PET_ANIMAL::RABBIT,
                                     PET_ANIMAL::SNAKE,  PET_ANIMAL::BIG_CAT, PET_ANIMAL::PRIMATE, PET_ANIMAL::FISH,
                                     PET_ANIMAL::RODENT, PET_ANIMAL::TURTLE};
    OtherAnimalArgument operator()(std::vector<PET_ANIMAL> kinds) const { return {std::move(kinds)}; }
    template <class Row>
    operator Argument<Row, PET_ANIMAL>() const {
        return {
            "animal", Kinds, [](const Row& row, PET_ANIMAL animal) { return row.FitsAnimal(animal); },
            &ForAnimals::ColumnOf};
    }
};
inline const OtherAnimalArgument OtherAnimal;

// Where the hero lives. `Habitat({HABITAT::SHELTER, ...})` names the habitats that callers pass; otherwise it is
// every one for which the table has a column.
struct HabitatArgument {
    std::vector<HABITAT> Habitats = {HABITAT::HOUSEHOLD, HABITAT::STREET, HABITAT::SHELTER, HABITAT::PET_STORE};
    HabitatArgument operator()(std::vector<HABITAT> habitats) const { return {std::move(habitats)}; }
    template <class Row>
    operator Argument<Row, HABITAT>() const {
        return {
            "habitat", Habitats, [](const Row& row, HABITAT habitat) { return row.FitsHabitat(habitat); },
            &ForHabitats::ColumnOf};
    }
};
inline const HabitatArgument Habitat;

// Somebody's gender against a column of the row; BOTH in the row fits either.
template <class Value, class Field>
struct GenderArgument {
    const char* Name;
    Field Column;
    template <class Row>
    operator Argument<Row, Value>() const {
        return {Name, {GENDER::MALE, GENDER::FEMALE}, [column = Column](const Row& row, GENDER gender) {
                    return row.*column == GENDER::BOTH || row.*column == gender;
                }};
    }
};
template <class Field>
GenderArgument<GENDER, Field> Gender(const char* name, Field column) {
    return {name, column};
}
template <class Value, class Field>
GenderArgument<Value, Field> Gender(Field column) {
    return {Value::Name, column};
}

// The column must say the same as the argument.
template <class Value, class Owner>
struct EqualsArgument {
    const char* Name;
    Plain<Value> Owner::*Column;
    std::vector<Plain<Value>> Situations;
    template <class Row>
    operator Argument<Row, Value>() const {
        return {
            Name, Situations, [column = Column](const Row& row, Plain<Value> value) { return row.*column == value; }};
    }
};
template <class Value, class Owner>
EqualsArgument<Value, Owner> Equals(bool Owner::*column) {
    return {Value::Name, column, {false, true}};
}
template <class Value, class Owner>
EqualsArgument<Value, Owner> Equals(Plain<Value> Owner::*column, std::vector<Plain<Value>> situations) {
    return {Value::Name, column, std::move(situations)};
}
template <class Value, class Owner>
EqualsArgument<Value, Owner> Equals(const char* name, Value Owner::*column, std::vector<Value> situations) {
    return {name, column, std::move(situations)};
}

// A row whose flag is set demands the fact; a row without the flag fits either way.
template <class Value, class Owner>
struct NeedsArgument {
    bool Owner::*Column;
    template <class Row>
    operator Argument<Row, Value>() const {
        return {Value::Name, {false, true}, [column = Column](const Row& row, bool fact) {
                    return fact || !(row.*column);
                }};
    }
};
template <class Value, class Owner>
NeedsArgument<Value, Owner> Needs(bool Owner::*column) {
    return {column};
}

// A number within the row's bounds, both included; a maximum of 0 is no bound. Callers pass `lowest` to `highest`.
template <class Value, class Owner>
struct BetweenArgument {
    using Number = Plain<Value>;
    int Owner::*Minimum;
    int Owner::*Maximum;
    int Lowest, Highest;
    template <class Row>
    operator Argument<Row, Value>() const {
        Argument<Row, Value> argument{
            Value::Name, {}, [minimum = Minimum, maximum = Maximum](const Row& row, Number number) {
                return row.*minimum <= number && (row.*maximum == 0 || row.*maximum >= number);
            }};
        argument.IsRange = true;
        // Bounds are whole numbers, so 40.5 stands for every attribute between 40 and 41.
        const Number step = std::is_integral_v<Number> ? 1 : 0.5;
        for (Number number = Lowest; number <= Highest; number += step) argument.Situations.List.push_back(number);
        return argument;
    }
};
template <class Value, class Owner>
BetweenArgument<Value, Owner> Between(int Owner::*minimum, int Owner::*maximum, int lowest = 0, int highest = 100) {
    return {minimum, maximum, lowest, highest};
}

// Anything else: the values that callers pass, and a test of a row against one of them.
template <class Value, class Test>
struct WhereArgument {
    const char* Name;
    Passed<Plain<Value>> Situations;
    Test Accepts;
    template <class Row>
    operator Argument<Row, Value>() const {
        return {Name, Situations, Accepts};
    }
};
template <class Value, class Test>
WhereArgument<Value, Test> Where(const char* name, Passed<Plain<Value>> situations, Test accepts) {
    return {name, std::move(situations), std::move(accepts)};
}
template <class Value, class Test>
WhereArgument<Value, Test> Where(Passed<Plain<Value>> situations, Test accepts) {
    return {Value::Name, std::move(situations), std::move(accepts)};
}

// Callers pass any row of this table.
template <class Row>
Passed<const Row*> EachOf(const Table<Row>& table) {
    Passed<const Row*> rows;
    rows.Find = [&table] {
        std::vector<const Row*> all;
        for (const Row& row : table) all.push_back(&row);
        return all;
    };
    return rows;
}

// Callers pass any text that stands in this column, which may hold lists.
template <class Row, class Field>
Passed<std::string_view> EachOf(const Table<Row>& table, Field Row::*column) {
    Passed<std::string_view> texts;
    texts.Find = [&table, column] {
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

}  // namespace DataHub
}  // namespace Tavrine
