/*
 * Goes through one table row by row, in three separate passes, and collects faults with the place
 * they stand at. CheckedCells drives each pass: it hands the row to the table's Visit, which asks
 * for the cells column by column; each cell goes to the subclass's CheckCell, and the finished row
 * to EndRow. CheckCells looks at the bare layout, CheckTexts at wording and tokens, CheckGates at
 * conditions and at names that point into other tables. The last two mute complaints raised while
 * cells are read, so they add to what CheckCells finds and don't replace it.
 */
#include <algorithm>
#include <map>
#include <regex>
#include <set>

#include "Files.h"
#include "core/text/Letters.h"
#include "data/Cells.h"

namespace Tavrine::Tables {

// Reads a table's rows and names what is wrong, with file, line and column.
class CheckedCells : public Cells {
public:
    // The path is kept as a copy, but the faults go straight into the caller's list, which must
    // outlive this object.
    CheckedCells(const Files& files, const AnyTable& table, Faults& faults)
        : file(files.PathOf(table).string()), faults(faults) {}

    // While a cell is in hand, its heading goes in front of the fault. With no heading, the fault
    // is about the whole row.
    void Complain(const std::string& fault) override {
        faults.push_back({file, line, heading.empty() ? fault : heading + ": " + fault});
    }

    void CheckRows(const AnyTable& table, const std::string& text) {
        EachRow(text, [&](std::string_view row, int number) {
            // Set before the cells are read, because a complaint during Visit takes its line from
            // here.
            line = number;
            Begin(row);
            table.Visit(*this);
            // EndRow speaks of the whole row, so the last column's name must be gone by then.
            heading.clear();
            EndRow(row);
        });
    }

protected:
    // The heading stays set after this returns, so a fault found while the cell's value is worked
    // out still names this column. CheckCell runs after Next has moved on, which is why AtEnd can
    // tell it whether more cells follow.
    std::string_view Cell(const Column& column) override {
        heading = column.Heading;
        const std::string_view cell = Next();
        CheckCell(column, cell);
        return cell;
    }
    virtual void CheckCell(const Column& column, std::string_view cell) = 0;
    virtual void EndRow(std::string_view row) {}

private:
    std::string file, heading;
    int line = 1;
    Faults& faults;
};

// ---- What the game can't read

namespace {

class ReadableCells final : public CheckedCells {
public:
    using CheckedCells::CheckedCells;

private:
    void CheckCell(const Column& column, std::string_view cell) override {
        std::string_view raw = Raw();
        // The outer pair of double quotes is taken off first; a quote that is left after that
        // stands in the text. The size is tested because a lone quote is front and back at once,
        // and must stay to be reported.
        if (raw.size() > 1 && raw.front() == '"' && raw.back() == '"') raw = raw.substr(1, raw.size() - 2);
        if (raw.find('"') != std::string_view::npos)
            Complain("has a double quote in its text; speech stands in 'single quotes'");
        if (raw.find('\\') != std::string_view::npos) Complain("has a backslash");
        // In a full row only the last column finds the end, so the count is 1. With two cells
        // missing, the last three columns find it, and EndRow reports 3 - 1 = 2.
        if (AtEnd()) columnsAtEnd++;
    }
    void EndRow(std::string_view row) override {
        if (!AtEnd()) Complain("has more cells than the table has columns: a comma outside double quotes?");
        if (columnsAtEnd > 1) Complain("has " + std::to_string(columnsAtEnd - 1) + " cells too few");
        // One object serves all rows, so the count must start anew for the next one.
        columnsAtEnd = 0;
    }

    int columnsAtEnd = 0;  // how many columns found no more cells after theirs
};

}  // namespace

// A missing table or wrong headings end the check with that single fault, which spares the list a
// flood of faults from the rows below. An unread table that still has rows gets a fault at the
// first of them, and its rows are checked all the same.
void CheckCells(const Files& files, const AnyTable& table, Faults& faults) {
    const std::string path = files.PathOf(table).string(), text = files.Read(table);
    if (text.empty()) return faults.push_back({path, 1, "is missing: `tables headings` makes it"});
    // Cells are read by their places, so below other headings none of them says what was meant.
    if (const std::string headings = HeadingsOf(table); CellsOf(text.substr(0, text.find('\n'))) != CellsOf(headings))
        return faults.push_back({path, 1, "should have the headings " + headings + ": `tables headings` moves them"});
    if (const std::vector<int> lines = files.LinesOf(table); table.IsUnread && !lines.empty())
        faults.push_back({path, lines.front(), "nothing in the game reads this table"});
    ReadableCells(files, table, faults).CheckRows(table, text);
}

// ---- What the player would trip over

namespace {

// What the template engine fills by itself, in any text.
constexpr std::string_view GENERAL_TOKENS =
    "<hero-name><random-full-name><random-first-name><random-first-name-male><random-first-name-female>"
    "<random-surname><insult><compliment><treat><alcohol><drug><drug-illegal><car-type><random-person>"
    "<random-person-indefinite><body-part><city><country><country-adjectival><country-possessive><country-other>"
    "<country-other-possessive>"
    "<musician><musician-indefinite><celebrity><celebrity-male><celebrity-female><rb><rb1><rb2><rb3>";
// Tokens are looked up here with their brackets, so only these spellings pass: he/she is found,
// she/he is not.
constexpr std::string_view PRONOUNS = "<he/she><him/her><his/her><his/hers><himself/herself><He/She>";

// Complain is open only while CheckCell looks at a text, so faults raised while the base class
// reads a cell are dropped. What must get through regardless calls CheckedCells::Complain by name.
class ReadableTexts final : public CheckedCells {
public:
    using CheckedCells::CheckedCells;

private:
    // Only texts are looked at here.
    void Complain(const std::string& fault) override {
        if (isText) CheckedCells::Complain(fault);
    }

    void CheckCell(const Column& column, std::string_view cell) override {
        // The flag comes from the column to the left. If that one is headed a, it holds the
        // article, and this cell would bring a second. isText is still false here, hence the
        // direct call.
        if (followsArticle && (cell.starts_with("a ") || cell.starts_with("an ")))
            CheckedCells::Complain("begins with its article, which has a column");
        followsArticle = std::string_view(column.Heading) == "a";

        const std::string text(cell);
        isText = true;
        switch (column.Kind) {
            case Column::NAME:
                if (text.find_first_of("<>") != std::string::npos) Complain("can't have tokens");
                break;
            case Column::LIST:
                CheckTokens(column, text);
                break;
            case Column::CARD:
            case Column::CARD_PART:
            case Column::LOG:
            case Column::LOG_PART:
            case Column::PART:
            case Column::TEMPLATE:
                CheckTokens(column, text);
                CheckForm(column, text);
                CheckVoice(column, text);
                // string_view makes this a comparison of letters; two plain pointers would be
                // compared by address.
                if (std::string_view(column.Note) == BEFORE_AN_ACT) CheckWhoIsMeant(text);
                break;
            default:
                break;
        }
        isText = false;
    }

    // Takes brackets in pairs from left to right. In "My <treat>" start is 3 and end is 9, so the
    // token has 7 characters and the search goes on at 10. After a lonely bracket the pairs can't
    // be told apart any more, so the rest of the text is left unchecked.
    void CheckTokens(const Column& column, const std::string& text) {
        for (size_t start = 0; (start = text.find_first_of("<>", start)) != std::string::npos;) {
            const size_t end = text.find_first_of("<>", start + 1);
            if (text[start] == '>' || end == std::string::npos || text[end] == '<') {
                Complain("has a lonely < or >");
                return;
            }
            CheckToken(column, text.substr(start, end + 1 - start));
            start = end + 1;
        }
    }

    // The order of the cases matters: pronouns and numbers are taken out first, since whatever is
    // left with a slash passes as a free choice, like tea/gin. A token without a slash must be
    // known to the column or to GENERAL_TOKENS. The brackets are part of the search, so a piece of
    // a longer name is no match.
    void CheckToken(const Column& column, const std::string& token) {
        // At most nine digits keep stol from throwing: 999999999 still fits into a long of 32
        // bits.
        static const std::regex number("<(num|currency|decnum)([0-9]{1,9})-([0-9]{1,9})>");
        static const std::regex pronouns("<(s?he|hi[ms]|hers?|himself|herself)/(s?he|hi[ms]|hers?|himself|herself)>",
                                         std::regex::icase);
        std::smatch bounds;
        const std::string_view tokens = column.Tokens;
        if (PRONOUNS.find(token) != std::string_view::npos) {
            // A column that has he/she among its tokens may use the whole list of pronouns.
            if (tokens.find("<he/she>") == std::string_view::npos)
                Complain(token + ": nobody is there to be called so");
        } else if (std::regex_match(token, pronouns)) {
            Complain(token + " would be drawn like <tea/gin>; the pronouns are " + std::string(PRONOUNS));
        } else if (std::regex_match(token, bounds, number)) {
            // num5-2 and num3-3 are caught here and num1-4 on the next line; num2-5 passes both.
            if (std::stol(bounds[2]) >= std::stol(bounds[3])) Complain(token + " counts backwards");
            if (std::stol(bounds[2]) < 2) Complain(token + " may come out as 0 or 1, with a plural behind it");
        } else if (token.starts_with("<num") || token.starts_with("<currency") || token.starts_with("<decnum")) {
            Complain(token + " is no range, like <num2-5>");
        } else if (token.find('/') == std::string::npos && tokens.find(token) == std::string_view::npos &&
                   GENERAL_TOKENS.find(token) == std::string_view::npos) {
            Complain(token + " means nothing here: `tables docs` has the tokens");
        }
    }

    // What the game's own clean-up of sentences would spoil.
    void CheckForm(const Column& column, const std::string& text) {
        // Each pattern is reported once, however often it occurs. Three dots are caught too, since
        // they contain two.
        for (const char* mangled : {"..", "?!", "!?", "a.m.", "p.m.", "  ", " ,", " ."}) {
            if (text.find(mangled) != std::string::npos) Complain("has '" + std::string(mangled) + "'");
        }
        const bool isSentence = column.Kind == Column::CARD || column.Kind == Column::LOG;
        if (text.empty()) return;
        // A closing single quote is accepted, because a sentence may end with speech. Templates
        // fall under neither this rule nor the one for parts.
        if (isSentence && std::string_view(".!?'").find(text.back()) == std::string_view::npos)
            Complain("has no period at its end");
        const bool isPart =
            column.Kind == Column::PART || column.Kind == Column::CARD_PART || column.Kind == Column::LOG_PART;
        if (isPart && text.back() == '.') Complain("has a period, though the sentence goes on");
    }

    // The card speaks to the animal, the log is the animal speaking. Other people may say what they like.
    void CheckVoice(const Column& column, const std::string& text) {
        // Speech opens at the start or after a space or a parenthesis. An apostrophe before a
        // small letter doesn't close it, so 'I don't know' runs on to the quote after know.
        static const std::regex speech("(^|[ (])'[^']*('[a-z][^']*)*'(?![a-z])"), tokens("<[^>]*>");
        static const std::regex i("\\b(I|I'm|I'd|I'll|I've|me|my|mine|myself)\\b");
        static const std::regex you("\\b(you|You|your|Your|yours|yourself)\\b");
        // Tokens go first, so nothing inside their brackets is taken for a word or a quote. The
        // space put in place of speech keeps the words around it apart.
        const std::string own = std::regex_replace(std::regex_replace(text, tokens, ""), speech, " ");
        const bool mayBeYou = column.Kind == Column::CARD || column.Kind == Column::CARD_PART;
        const bool mayBeI = column.Kind == Column::LOG || column.Kind == Column::LOG_PART;
        std::smatch word;
        if (column.Kind == Column::TEMPLATE) return;
        if (!mayBeI && std::regex_search(own, word, i))
            Complain("says '" + word.str() + "', but only the log is told by the hero");
        if (!mayBeYou && std::regex_search(own, word, you))
            Complain("says '" + word.str() + "', but only a card speaks to the player");
    }

    // A few nouns are enough to find most of them.
    void CheckWhoIsMeant(const std::string& text) {
        // One word may stand between article and noun, so "the old man" is found. The lookahead at
        // the end lets "the man's" pass.
        static const std::regex somebodyElse(
            "\\b(he|she|him|her|his|(an?|the|another) ([a-z]+ )?(man|woman|lady|boy|girl|child|neighbor|friend|visitor|"
            "guest|stranger|customer|watchman|repairman|cousin|shark|sparrow))\\b(?!')",
            std::regex::icase);
        // Somebody named before the last token doesn't count. Without any token rfind gives npos,
        // and adding 1 wraps it to 0, so the whole text is searched.
        const std::string end = text.substr(text.rfind('>') + 1);
        if (std::smatch word; std::regex_search(end, word, somebodyElse))
            Complain("names '" + word.str() + "' last, and " + BEFORE_AN_ACT);
    }

    bool isText = false;
    bool followsArticle = false;
};

}  // namespace

// Headings are not compared here. Below wrong ones, texts would be judged by the rules of another
// column.
void CheckTexts(const Files& files, const AnyTable& table, Faults& faults) {
    ReadableTexts(files, table, faults).CheckRows(table, files.Read(table));
}

// ---- What keeps a row out of the game

namespace {

class OpenGates final : public CheckedCells {
public:
    OpenGates(const Files& files, const AnyTable& table, Faults& faults)
        : CheckedCells(files, table, faults), files(files) {}

private:
    void Complain(const std::string&) override {}  // CheckCells has told

    // NamesIn keeps its names in lower case, so these are lowered too before they are looked up.
    // The fault stands at the row that refers, not in the table it refers to.
    void Refers(std::string_view names, const AnyTable& table, const char* heading) override {
        for (const std::string& name : Split(names, ';')) {
            if (!NamesIn(table, heading).contains(Letters::ToLower(name)))
                CheckedCells::Complain("there is no '" + name + "' in " + table.Name + ", under " + heading);
        }
    }

    void CheckCell(const Column& column, std::string_view cell) override {
        const std::string_view heading = column.Heading;
        // atoi needs a closing zero, which a string_view may lack, hence the copy. Empty cells and
        // words give 0.
        const int number = std::atoi(std::string(cell).c_str());
        // Only a min column directly to the left counts, and it must be compared before minimum is
        // overwritten below. After 5 under min, 3 under max is a fault, while 0 or an empty cell
        // is not compared.
        if (heading.starts_with("max ") && number != 0 && number < minimum)
            CheckedCells::Complain(std::to_string(number) + " is below the minimum");
        minimum = heading.starts_with("min ") ? number : 0;
        for (const auto& gate : ForHabitats::GATES) {
            if (column.Kind != Column::FLAG || heading != gate.Heading) continue;
            // Stays true for all later rows, since they have the same columns; only fitsSomewhere
            // starts anew in EndRow.
            hasHabitats = true;
            fitsSomewhere = fitsSomewhere || !cell.empty();
        }
    }

    void EndRow(std::string_view) override {
        if (hasHabitats && !fitsSomewhere) CheckedCells::Complain("has no x under any habitat");
        fitsSomewhere = false;
    }

    // What stands in a column, lists taken apart, in lower case.
    const std::set<std::string>& NamesIn(const AnyTable& table, const char* heading) {
        // A column is read once in the life of this object, even if nothing is found in it. The
        // returned reference stays valid, because a map doesn't move its entries when others are
        // added.
        const auto [names, isNew] = known.try_emplace({&table, heading});
        if (!isNew) return names->second;
        const std::vector<std::string> headings = CellsOf(HeadingsOf(table));
        const size_t place = std::ranges::find(headings, heading) - headings.begin();
        EachRow(files.Read(table), [&, &names = names->second](std::string_view line, int) {
            const std::vector<std::string> cells = CellsOf(line);
            // A row too short to reach the column has no name to give.
            if (place >= cells.size()) return;
            for (const std::string& name : Split(cells[place], ',')) names.insert(Letters::ToLower(name));
        });
        return names->second;
    }

    const Files& files;
    std::map<std::pair<const AnyTable*, std::string>, std::set<std::string>> known;
    int minimum = 0;  // of the cell before
    bool hasHabitats = false, fitsSomewhere = false;
};

}  // namespace

void CheckGates(const Files& files, const AnyTable& table, Faults& faults) {
    OpenGates(files, table, faults).CheckRows(table, files.Read(table));
}

}  // namespace Tavrine::Tables
