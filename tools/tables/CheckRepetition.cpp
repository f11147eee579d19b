/*
 * Finds rows of one table that repeat each other, word for word or nearly so. Each row is set
 * against the rows above it: its longest text is cut into phrases of three words, and an index
 * from phrases to lines tells how many of them each earlier row shares. The later row of a pair
 * gets the fault.
 */
#include <algorithm>
#include <map>
#include <set>

#include "Files.h"
#include "data/Cells.h"

namespace Tavrine::Tables {

namespace {

// A text as the set of its runs of three words. Tokens, punctuation and capitals make no difference.
std::set<std::string> Phrases(std::string_view text) {
    std::vector<std::string> words(1);
    bool inToken = false;
    for (const char letter : text) {
        if (letter == '<' || letter == '>') inToken = letter == '<';
        // Bytes from 0x80 up belong to UTF-8 letters and count as such. An apostrophe doesn't, so
        // "don't" becomes the words don and t.
        const bool isLetter = !inToken && (std::isalnum(static_cast<unsigned char>(letter)) || (letter & 0x80));
        if (isLetter)
            words.back() += static_cast<char>(std::tolower(static_cast<unsigned char>(letter)));
        else if (!words.back().empty())
            words.emplace_back();
    }
    if (words.back().empty()) words.pop_back();
    std::set<std::string> phrases;
    // Four words give two phrases. Fewer than three give none, so such a text resembles nothing.
    for (size_t word = 2; word < words.size(); word++)
        phrases.insert(words[word - 2] + " " + words[word - 1] + " " + words[word]);
    return phrases;
}

// The longest text of each row, which is the one that a reader remembers.
class LongestTexts final : public Cells {
public:
    std::string Longest;

private:
    std::string_view Cell(const Column& column) override {
        const std::string_view cell = Next();
        // Rests on the order of the kinds in Column: those declared after NAME count as texts.
        const bool isText = column.Kind > Column::NAME;
        if (isText && cell.size() > Longest.size()) Longest = cell;
        return cell;
    }
};

}  // namespace

void CheckRepetition(const Files& files, const AnyTable& table, Faults& faults) {
    const std::string path = files.PathOf(table).string(), text = files.Read(table);
    std::map<std::string, int, std::less<>> lines;
    std::map<std::string, std::vector<int>> rowsWith;  // by phrase
    std::map<int, size_t> phrasesIn;                   // by line
    EachRow(text, [&](std::string_view line, int number) {
        // A repeated row goes no further and never enters the index, so later rows are compared
        // with its first copy only.
        const auto [same, isNew] = lines.emplace(line, number);
        if (!isNew) {
            faults.push_back({path, number, "is the same row as line " + std::to_string(same->second)});
            return;
        }
        LongestTexts row;
        row.Begin(line);
        table.Visit(row);
        const std::set<std::string> phrases = Phrases(row.Longest);
        phrasesIn[number] = phrases.size();
        std::map<int, size_t> shared;
        for (const std::string& phrase : phrases) {
            // Read before the row adds its own number, or it would share every phrase with itself.
            for (const int other : rowsWith[phrase]) shared[other]++;
            rowsWith[phrase].push_back(number);
        }
        for (const auto& [other, count] : shared) {
            const size_t shorter = std::min(phrases.size(), phrasesIn[other]);
            // With 10 and 6 phrases, 3 shared ones are too few, as 6 is not more than 6, but 4 are
            // enough.
            if (count >= 3 && count * 2 > shorter)
                faults.push_back({path, number, "tells nearly the same as line " + std::to_string(other)});
        }
    });
}

}  // namespace Tavrine::Tables
