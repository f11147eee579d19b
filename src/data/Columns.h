#pragma once

#include <cstdint>
#include <initializer_list>
#include <string>
#include <string_view>
#include <vector>

#include "data/Row.h"

namespace Tavrine {

// A word that may stand in a cell, and the number that it means.
struct CellWord {
    const char* Word;
    int Value;
};

// Whose words a text is: that decides between "you" and "I".
enum class Voice {
    NAME,      // a word or a name: no tokens, no sentence
    CARD,      // to the player: "you"
    LOG,       // by the hero: "I"
    FRAGMENT,  // completes a sentence of the game
    OTHER,     // titles, death sentences, notifications
};

// One column of a table, as the checker and the authors' page see it.
struct Column {
    enum KIND { FLAG, MARK, NUMBER, DECIMAL, WORD, TEXT, LIST, UNUSED };

    const char* Heading = "";
    KIND Kind = TEXT;
    const char* Note = "";  // what the heading doesn't say
    const CellWord* Words = nullptr;
    int WordCount = 0;
    const char* AnyOther = nullptr;  // what an empty cell means; null: one of the words must stand there
    Tavrine::Voice Voice = Voice::NAME;
    const char* Tokens = "";  // beside those that fit everywhere
    char Separator = ',';
    int Lowest = INT32_MIN, Highest = INT32_MAX;
};

// Walks over the columns of a row, in the order of the file. Each table writes its layout down once, as a list of
// its fields, and everything follows from that list: loader, checker, headings and the authors' page.
//
//     static void Read(Columns& column, DataTreat& row) {
//         column.Species(row);
//         column.Text("treat", row.Item);
//         column.Weight(row.CommonnessScore);
//     }
//     const Table<DataTreat> DataHub::TreatSet("treats", Read);
class Columns {
public:
    // x is yes.
    void Flag(const char* heading, bool& field, const char* note = "");
    // The body parts' own way: yes.
    void Yes(const char* heading, bool& field, const char* note = "");

    // A whole number; anything else reads as 0.
    void Number(const char* heading, int& field, const char* note = "");
    void Number(const char* heading, int64_t& field, const char* note = "");
    void Range(const char* heading, int& field, int lowest, int highest, const char* note = "");
    // 1 to 5, 0 is none.
    void Score(const char* heading, int& field, const char* note = "") { Range(heading, field, 0, 5, note); }
    void Weight(int& field) { Range("weight", field, 0, 100, "how often the row is drawn; 0 is never"); }
    // With a decimal point; $, % and thousands commas are left out.
    void Decimal(const char* heading, float& field, const char* note = "");

    // One of a few words. `anyOther` says what an empty cell means and is worth.
    template <class Enumeration, size_t Count>
    void Word(const char* heading, Enumeration& field, const CellWord (&words)[Count], int otherValue,
              const char* anyOther, const char* note = "") {
        field = static_cast<Enumeration>(ReadWord(heading, words, Count, otherValue, anyOther, note));
    }
    void Gender(const char* heading, GENDER& field, const char* note = "");
    void Animal(PET_ANIMAL& field);

    // A name or a plain phrase, without tokens.
    void Text(const char* heading, std::string& field, const char* note = "");
    // Texts with tokens. `tokens` are those that the text's card fills, apart from the general ones.
    void Card(const char* heading, std::string& field, const char* tokens = "", const char* note = "");
    void Log(const char* heading, std::string& field, const char* tokens = "", const char* note = "");
    void Fragment(const char* heading, std::string& field, const char* tokens = "", const char* note = "");
    void Template(const char* heading, std::string& field, const char* tokens = "", const char* note = "");

    // Several texts in one cell, trimmed; an empty cell is an empty list.
    void List(const char* heading, std::vector<std::string>& field, char separator = ',', const char* note = "");

    // A column that the game doesn't read.
    void Unused(const char* heading);

    // The gates that many tables share.
    void Species(ForSpecies& row);
    void Kinds(ForAnimals& row, std::initializer_list<PET_ANIMAL> kinds);
    void Habitats(ForHabitats& row, std::initializer_list<HABITAT> habitats);

    // Leaves the row out of the table.
    void Skip() { skipped = true; }
    bool IsSkipped() const { return skipped; }

protected:
    virtual ~Columns() = default;
    // The cell under this column, without its double quotes and outer blanks. It must stay valid until the next call.
    virtual std::string_view Cell(const Column& column) = 0;

    bool skipped = false;

private:
    int ReadWord(const char* heading, const CellWord* words, int count, int otherValue, const char* anyOther,
                 const char* note);
};

}  // namespace Tavrine
