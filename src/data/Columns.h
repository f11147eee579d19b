#pragma once

#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "data/Row.h"

namespace Tavrine {

class AnyTable;

// A word that may stand in a cell, and the number that it means.
struct CellWord {
    std::string_view Word;
    int Value;
};

// One column of a table, as the checker and the authors' page see it.
struct Column {
    enum KIND {
        FLAG,
        YES,
        NUMBER,
        DECIMAL,
        WORD,
        LIST,
        UNUSED,
        NAME,       // a word or a phrase without tokens
        CARD,       // speaks to the player: "you"
        CARD_PART,  // the same, in the middle of a sentence
        LOG,        // the hero speaks: "I"
        LOG_PART,
        PART,  // stands in sentences of both: neither "you" nor "I"
        TEMPLATE,
    };

    const char* Heading = "";
    KIND Kind = NAME;
    const char* Note = "";  // what the heading doesn't say
    int Lowest = INT32_MIN, Highest = INT32_MAX;
    std::span<const CellWord> Words;
    const char* Other = nullptr;  // what an empty cell means; null: it must not be empty
    const char* Tokens = "";
    char Separator = ',';
};

// The tokens that the cards of a table fill. Those of the template engine itself (<hero-name>, <num2-5>, <tea/gin>)
// fit everywhere. HE_SHE stands for all forms of the pronoun.
namespace Tokens {
constexpr const char* HE_SHE = "<he/she>";
constexpr const char* HUMAN = "<human><human-possessive><he/she>";
constexpr const char* ANIMAL = "<animal><animal-possessive><he/she>";
constexpr const char* OWNER = "<owner><owner-possessive><he/she>";
}  // namespace Tokens

// A note on texts that stand right before "Lick him" or "I licked him." The check sees to it that they name nobody else
// behind their last token.
constexpr const char* BEFORE_AN_ACT = "then the hero licks or bites <him/her>, whoever was named last";

// Walks over the columns of a row, in the order of the file. Each table writes its layout down once, as a list of
// its fields; loader, checker, headings and the authors' page follow from that list.
//
//     const Table<DataTreat> TreatSet("treats", [](Columns& column, DataTreat& row) {
//         column.Species(row);
//         column.Text("treat", row.Item);
//         column.Weight(row.CommonnessScore);
//     });
class Columns {
public:
    void Flag(const char* heading, bool& field, const char* note = "");  // x is yes
    void Yes(const char* heading, bool& field, const char* note = "");   // the body parts' own way: yes

    // Whole numbers; anything else reads as 0. A column "max ..." follows its "min ...", and 0 in it is no bound.
    void Number(const char* heading, int& field, const char* note = "");
    void Range(const char* heading, int& field, int lowest, int highest, const char* note = "");
    void Score(const char* heading, int& field, const char* note = "") { Range(heading, field, 0, 5, note); }
    void Age(const char* heading, int& field, const char* note = "") { Range(heading, field, 0, 120, note); }
    void Percent(const char* heading, int& field, const char* note = "") { Range(heading, field, 0, 100, note); }
    void Weight(int& field) { Range("weight", field, 0, 100, "how often the row is drawn; 0 is never"); }
    // With a decimal point. Thousands commas, $ and % may stand there.
    void Decimal(const char* heading, double& field, const char* note = "");
    void Decimal(const char* heading, float& field, const char* note = "");

    // One of a few words. Any other cell reads as `otherValue`; `other` tells authors what leaving the cell empty
    // means, and without it a word must stand there.
    template <class Enumeration>
    void Word(
        const char* heading, Enumeration& field, std::span<const CellWord> words, Enumeration otherValue,
        const char* other = nullptr, const char* note = "") {
        field = static_cast<Enumeration>(ReadWord(
            {.Heading = heading, .Kind = Column::WORD, .Note = note, .Words = words, .Other = other},
            static_cast<int>(otherValue)));
    }
    void Gender(const char* heading, GENDER& field, const char* note = "");
    void Species(const char* heading, SUPER_PET_TYPE& field, const char* note = "");
    void Animal(PET_ANIMAL& field);

    // A name or a plain phrase, without tokens.
    void Text(const char* heading, std::string& field, const char* note = "");
    // Texts with tokens: see Column::KIND. Parts stand in the middle of a sentence of the game.
    void Card(const char* heading, std::string& field, const char* tokens = "", const char* note = "");
    void CardPart(const char* heading, std::string& field, const char* tokens = "", const char* note = "");
    void Log(const char* heading, std::string& field, const char* tokens = "", const char* note = "");
    void LogPart(const char* heading, std::string& field, const char* tokens = "", const char* note = "");
    void Part(const char* heading, std::string& field, const char* tokens = "", const char* note = "");
    void Template(const char* heading, std::string& field, const char* tokens = "", const char* note = "");

    // Several texts in one cell, trimmed. An empty cell is an empty list.
    void List(
        const char* heading, std::vector<std::string>& field, char separator = ',', const char* note = "",
        const char* tokens = "");

    // A column that the game doesn't read.
    void Unused(const char* heading);

    // What many tables share: the hero's species, the kinds of the other animal, the habitats.
    void Species(ForSpecies& row) { Species("species", row.SuperPetType, "the hero's"); }
    void TenKinds(ForAnimals& row);
    void EightKinds(ForAnimals& row);  // neither fish nor turtle
    void Habitats(ForHabitats& row);
    void HabitatsButStreet(ForHabitats& row);

    // A text may only speak of somebody (<mate>) when the row is for situations in which there is one.
    void Speaks(const std::string& text, const char* token, bool isThere);

    // The cell that was read last names something that stands in a column of another table, whatever the letters'
    // case; several names may be separated by ;. Only the checker looks.
    virtual void Refers(std::string_view name, const AnyTable& table, const char* heading) {}
    void RefersEach(const std::vector<std::string>& names, const AnyTable& table, const char* heading);

    // Something is wrong with the cell that was read last.
    virtual void Complain(const std::string& fault) {}

protected:
    ~Columns() = default;

    // The cell under this column, without double quotes and outer blanks. It stays valid until the next call.
    virtual std::string_view Cell(const Column& column) = 0;

private:
    int ReadNumber(const Column& column);
    int ReadWord(const Column& column, int otherValue);
};

}  // namespace Tavrine
