/*
 * Turns the text of cells into typed fields. A reading method describes its column, passes that to
 * the virtual `Cell` and converts the text it gets back, so one sequence of calls serves whatever
 * `Cell` does with the description. Text that can't be converted is reported through `Complain`,
 * and the field gets a fallback value. `Speaks` and `RefersEach` ask for no cell themselves and
 * work on values read before.
 */
#include "data/Columns.h"

#include <charconv>
#include <cmath>

namespace Tavrine {

static std::string Quoted(std::string_view cell) {
    return "'" + std::string(cell) + "'";
}

void Columns::Flag(const char* heading, bool& field, const char* note) {
    const std::string_view cell = Cell({.Heading = heading, .Kind = Column::FLAG, .Note = note});
    field = cell == "x";
    if (!field && !cell.empty()) Complain(Quoted(cell) + " is neither x nor empty");
}

void Columns::Yes(const char* heading, bool& field, const char* note) {
    const std::string_view cell = Cell({.Heading = heading, .Kind = Column::YES, .Note = note});
    field = cell == "yes";
    if (!field && !cell.empty()) Complain(Quoted(cell) + " is neither yes nor empty");
}

// The number must take up the whole text: "12a" fails, as does a value too large for the type.
// `from_chars` accepts no leading plus, which is why `ReadNumber` removes it first.
template <class Number>
static bool Parse(std::string_view digits, Number& number) {
    const auto [end, fault] = std::from_chars(digits.data(), digits.data() + digits.size(), number);
    return fault == std::errc() && end == digits.data() + digits.size();
}

// An empty cell is 0 and skips the check of the bounds. A number beyond them is reported but still
// returned as it is: 12 in a column from 1 to 10 gives a complaint and 12.
int Columns::ReadNumber(const Column& column) {
    std::string_view cell = Cell(column);
    if (cell.empty()) return 0;
    if (cell.starts_with('+')) cell.remove_prefix(1);
    int number = 0;
    if (!Parse(cell, number)) {
        Complain(Quoted(cell) + " is no whole number");
        return 0;
    }
    if (number < column.Lowest || number > column.Highest) {
        Complain(
            std::to_string(number) + " is not between " + std::to_string(column.Lowest) + " and " +
            std::to_string(column.Highest));
    }
    return number;
}

void Columns::Number(const char* heading, int& field, const char* note) {
    field = ReadNumber({.Heading = heading, .Kind = Column::NUMBER, .Note = note});
}

void Columns::Range(const char* heading, int& field, int lowest, int highest, const char* note) {
    field =
        ReadNumber({.Heading = heading, .Kind = Column::NUMBER, .Note = note, .Lowest = lowest, .Highest = highest});
}

void Columns::Decimal(const char* heading, double& field, const char* note) {
    const std::string_view cell = Cell({.Heading = heading, .Kind = Column::DECIMAL, .Note = note});
    std::string digits;
    for (const char letter : cell) {
        // Drops what people write around numbers, so "$1,250.50" becomes 1250.5 and "40%" becomes
        // 40, not 0.4.
        if (letter != ',' && letter != '$' && letter != '%') digits += letter;
    }
    field = 0;
    if (digits.empty() || (Parse(digits, field) && std::isfinite(field))) return;
    // Needed again, since `from_chars` has already stored 12 for "12abc", and "inf" or "nan" parse
    // as well but aren't finite.
    field = 0;
    Complain(Quoted(cell) + " is no number");
}

void Columns::Decimal(const char* heading, float& field, const char* note) {
    double number = 0;
    Decimal(heading, number, note);
    field = static_cast<float>(number);
}

// Compares whole words, capitals included. `Other` says what an empty cell means; where it is
// null, an empty cell is reported like an unknown word. Either way the caller gets `otherValue`.
int Columns::ReadWord(const Column& column, int otherValue) {
    const std::string_view cell = Cell(column);
    for (const CellWord& word : column.Words) {
        if (cell == word.Word) return word.Value;
    }
    if (!cell.empty() || !column.Other) Complain(Quoted(cell) + " is none of the words for this column");
    return otherValue;
}

void Columns::Gender(const char* heading, GENDER& field, const char* note) {
    static constexpr CellWord words[] = {{"male", 0}, {"female", 1}};
    Word(heading, field, words, GENDER::BOTH, "either", note);
}

void Columns::Species(const char* heading, SUPER_PET_TYPE& field, const char* note) {
    static constexpr CellWord words[] = {{"cat", 0}, {"dog", 1}};
    Word(heading, field, words, SUPER_PET_TYPE::BOTH, "either", note);
}

void Columns::Animal(PET_ANIMAL& field) {
    static constexpr CellWord words[] = {{"Bird", 1},     {"Cat", 2},    {"Dog", 3},     {"Fish", 4},    {"Rodent", 5},
                                         {"Rabbit", 6},   {"Snake", 7},  {"Big Cat", 8}, {"Primate", 9}, {"Horse", 10},
                                         {"Unicorn", 11}, {"Llama", 12}, {"Turtle", 13}};
    // The fallback has the value 0, which none of the words above uses, so a misspelt kind can't
    // pass for one of them.
    Word("kind", field, words, PET_ANIMAL{});
}

void Columns::Text(const char* heading, std::string& field, const char* note) {
    // The field keeps a copy. It must be made before the next cell is asked for, because `Cells`
    // may return a view of a buffer that it fills again.
    field = Cell({.Heading = heading, .Kind = Column::NAME, .Note = note});
}

void Columns::Card(const char* heading, std::string& field, const char* tokens, const char* note) {
    field = Cell({.Heading = heading, .Kind = Column::CARD, .Note = note, .Tokens = tokens});
}

void Columns::CardPart(const char* heading, std::string& field, const char* tokens, const char* note) {
    field = Cell({.Heading = heading, .Kind = Column::CARD_PART, .Note = note, .Tokens = tokens});
}

void Columns::Log(const char* heading, std::string& field, const char* tokens, const char* note) {
    field = Cell({.Heading = heading, .Kind = Column::LOG, .Note = note, .Tokens = tokens});
}

void Columns::LogPart(const char* heading, std::string& field, const char* tokens, const char* note) {
    field = Cell({.Heading = heading, .Kind = Column::LOG_PART, .Note = note, .Tokens = tokens});
}

void Columns::Part(const char* heading, std::string& field, const char* tokens, const char* note) {
    field = Cell({.Heading = heading, .Kind = Column::PART, .Note = note, .Tokens = tokens});
}

void Columns::Template(const char* heading, std::string& field, const char* tokens, const char* note) {
    field = Cell({.Heading = heading, .Kind = Column::TEMPLATE, .Note = note, .Tokens = tokens});
}

// Appends without clearing, so the row's list has to start empty. Spaces around an entry go and
// empty entries are skipped: with ';' as separator, "a; ;b" adds a and b.
void Columns::List(
    const char* heading, std::vector<std::string>& field, char separator, const char* note, const char* tokens) {
    std::string_view rest =
        Cell({.Heading = heading, .Kind = Column::LIST, .Note = note, .Tokens = tokens, .Separator = separator});
    while (!rest.empty()) {
        const size_t end = std::min(rest.find(separator), rest.size());
        std::string_view entry = rest.substr(0, end);
        while (entry.starts_with(' ')) entry.remove_prefix(1);
        while (entry.ends_with(' ')) entry.remove_suffix(1);
        if (!entry.empty()) field.emplace_back(entry);
        rest.remove_prefix(std::min(end + 1, rest.size()));
    }
}

void Columns::Speaks(const std::string& text, const char* token, bool isThere) {
    if (!isThere && text.find(token) != std::string::npos)
        Complain(std::string(token) + " is in the row's text, but it is also for situations without one");
}

void Columns::RefersEach(const std::vector<std::string>& names, const AnyTable& table, const char* heading) {
    for (const std::string& name : names) Refers(name, table, heading);
}

void Columns::Unused(const char* heading) {
    // Takes the cell and drops it; without the call, the fields after it would each receive the
    // value of the column before theirs.
    Cell({.Heading = heading, .Kind = Column::UNUSED});
}

// The gates set the order of the columns. Fish and turtle are passed over without asking for a
// cell, so their flags stay as they were and the table must not have their columns.
void Columns::EightKinds(ForAnimals& row) {
    for (const auto& [animal, heading, flag] : ForAnimals::GATES)
        if (animal != PET_ANIMAL::FISH && animal != PET_ANIMAL::TURTLE) Flag(heading, row.*flag);
}

void Columns::TenKinds(ForAnimals& row) {
    for (const auto& gate : ForAnimals::GATES) Flag(gate.Heading, row.*gate.Flag);
}

void Columns::Habitats(ForHabitats& row) {
    for (const auto& gate : ForHabitats::GATES) Flag(gate.Heading, row.*gate.Flag);
}

// As in `EightKinds`, the skipped gate takes no cell: the street flag keeps the value it had.
void Columns::HabitatsButStreet(ForHabitats& row) {
    for (const auto& [habitat, heading, flag] : ForHabitats::GATES)
        if (habitat != HABITAT::STREET) Flag(heading, row.*flag);
}

}  // namespace Tavrine
