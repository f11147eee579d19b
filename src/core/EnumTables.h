#pragma once

#include <array>
#include <cstddef>
#include <iterator>
#include <string>
#include <string_view>
#include <utility>

// Tables with a row for each value of an enumeration: `RowIn<CARESSES>(AFFECTION_TYPE::LICK)`. A row begins with its
// value, as a member Id or as the first of a pair. The enumeration's numbers must have no gap.
namespace Tavrine {

// ---- What the compiler knows of an enumeration

// The value's name as it is declared. Empty for a number that no value has.
template <auto Value>
constexpr std::string_view DeclaredName() {
    std::string_view text = __PRETTY_FUNCTION__;  // "... Value = Tavrine::GENDER::MALE; ..." or "(Tavrine::GENDER)7"
    text = text.substr(0, text.find_first_of(";]", text.find("Value = ")));
    const size_t end = text.find_last_of(":)");
    return text[end] == ':' ? text.substr(end + 1) : "";
}

// The number behind the last value, when the first is 0 or 1.
template <class Enum, int Count = 0>
constexpr int CountValues() {
    if constexpr (Count > 0 && DeclaredName<Enum{Count}>().empty())
        return Count;
    else
        return CountValues<Enum, Count + 1>();
}

template <class Enum, int... Values>
constexpr auto DeclaredNames(std::integer_sequence<int, Values...>) {
    return std::array{DeclaredName<Enum{Values}>()...};
}
// The names of all values, at their numbers: `NAMES_OF<GENDER>[1]`.
template <class Enum>
constexpr auto NAMES_OF = DeclaredNames<Enum>(std::make_integer_sequence<int, CountValues<Enum>()>());

// "WAR_ZONE", for reports and events; never for players. Empty for a number that no value has.
template <class Enum>
std::string NameOf(Enum value) {
    const auto number = static_cast<size_t>(value);
    return number < NAMES_OF<Enum>.size() ? std::string(NAMES_OF<Enum>[number]) : "";
}

// ---- Its tables

template <class Row>
constexpr auto IdOf(const Row& row) {
    if constexpr (requires { row.Id; })
        return row.Id;
    else
        return row.first;
}

template <const auto& Table>
constexpr bool HasEachValueInOrder() {
    using Enum = decltype(IdOf(Table[0]));
    constexpr int first = static_cast<int>(IdOf(Table[0])), end = first + static_cast<int>(std::size(Table));
    for (int value = first; value < end; value++) {
        if (IdOf(Table[value - first]) != Enum{value}) return false;
    }
    return DeclaredName<Enum{first - 1}>().empty() && DeclaredName<Enum{end}>().empty();
}

// It doesn't compile when a row is missing or in the wrong place. A number that no value has, from a damaged file say,
// gets the first row.
template <const auto& Table>
constexpr const auto& RowIn(decltype(IdOf(Table[0])) value) {
    static_assert(HasEachValueInOrder<Table>(), "The table needs a row for each value, in the enumeration's order");
    const size_t index = static_cast<size_t>(value) - static_cast<size_t>(IdOf(Table[0]));
    return Table[index < std::size(Table) ? index : 0];
}

}  // namespace Tavrine
