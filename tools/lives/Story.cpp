/*
 * Every function here ends in Print, which remembers between calls where the output stands and so
 * spaces log and cards. Story::IsForReaders splits the telling: the full version prints a card
 * with its ways in TellCard and TellAnswer, the reader's version holds a card back until
 * TellAnswer. In the reader's version justRead links the calls: TellLog stores its text there,
 * TellChoice leaves out what it holds and puts the card in its place, and the next TellLog skips
 * what the card has said.
 */
#include "Story.h"

#include <algorithm>
#include <cstdio>
#include <sstream>

#include "core/GameManager.h"
#include "core/text/English.h"
#include "core/text/Time.h"
#include "meta/GraveyardManager.h"
#include "scenarios/framework/StoryCard.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

using namespace Tavrine;

namespace {

// The margin counts towards the 80, so a card has 76 columns for its words.
constexpr size_t LineLength = 80, CardMargin = 4;

// Never more than one free line, and always one between the log and a card. A long line goes on below its own beginning.
void Print(const std::string& text, size_t margin = 0) {
    // Both outlive the call. A new margin puts a free line first, and a text that begins with one
    // of its own adds no second. Starting as true keeps the output from opening with a free line.
    static size_t lastMargin = 0;
    static bool isAfterFreeLine = true;
    std::istringstream lines((margin == lastMargin ? "" : "\n") + text + "\n");
    lastMargin = margin;
    for (std::string line; std::getline(lines, line);) {
        if (line.empty() && isAfterFreeLine) continue;
        isAfterFreeLine = line.empty();
        if (!line.empty()) line.insert(0, margin, ' ');
        const size_t indent = line.find_first_not_of(' ');
        while (line.size() > LineLength) {
            // The space may stand at index 80 itself, which leaves a full line of 80. If the last
            // space found belongs to the indentation, a single word is too long and stays whole;
            // without the break the loop would never end.
            const size_t end = line.rfind(' ', LineLength);
            if (end == std::string::npos || end < indent) break;
            std::printf("%s\n", line.substr(0, end).c_str());
            // The rest gets the old indentation: of 100 characters with indent 4 and a space at
            // 78, 78 are printed and 21 + 4 = 25 remain.
            line.replace(0, end + 1, indent, ' ');
        }
        std::printf("%s\n", line.c_str());
    }
}

// What stands on the stone. A reader knows where it lived.
void TellGrave() {
    const Grave* grave =
        GraveyardManager::SharedGraveyardManager().GetLastGraveOfHero(GameManager::Inst().Life->MetaHeroID);
    if (!grave) return;
    const std::string& obituary = grave->ObituaryString;
    Print("\n" + grave->Name + "\n" + grave->AnimalString() + ", aged " + grave->AgeString() + "\n" +
              "Ribbon: " + grave->BadgeString() + "\n\n" +
              obituary.substr(0, Story::IsForReaders ? obituary.find("\n\n") : obituary.npos),
          CardMargin);
}

// Takes percents, not fractions, and rounds halves up: 66.5 becomes 67.
std::string Percent(float value) {
    return " " + std::to_string(static_cast<int>(value + 0.5f)) + " %";
}

// ---- For readers

std::string justRead;  // in the log, or on the last card

// "She bit your tail!" after "Lola the cat bit my tail!"
bool IsKnown(const std::string& paragraph) {
    // Both searches match parts of words and keep the punctuation, so "tail!" is known only if it
    // was told with its mark. The speakers pass because a card says "you" where the log says "I".
    constexpr std::string_view SPEAKERS = "You Your you your He She They Zie";
    const std::string told = GameManager::Inst().Life->LifeLog.LogArray.back() + justRead;
    std::istringstream words(paragraph);
    for (std::string word; words >> word;) {
        if (told.find(word) == told.npos && SPEAKERS.find(word) == SPEAKERS.npos) return false;
    }
    return true;
}

// "I ran away from him." after "Run away from him"
bool IsEcho(const std::string& line) {
    // Searching from index 2 steps over the space after "I", so the verb goes and " away from him"
    // is compared, without the full stop.
    const size_t verbEnd = line.find(' ', 2);
    return verbEnd != line.npos && justRead.ends_with(line.substr(verbEnd, line.size() - verbEnd - 1));
}

// The log's own words come first. Then what only the card says, its question with the ways not taken, and the answer.
void TellChoice(const Scenario& card, int answer) {
    if (answer < 0 || card.ChoiceArray.size() < 2) return;
    const auto* story = dynamic_cast<const StoryCard*>(&card);
    const std::string ahead = story ? GameReference::CleanUpDuplicatePunctuationInString(story->Narrative()) : "";
    Print((justRead.empty() ? "" : "\n") + ahead);
    // Has to come before the loop below, for IsKnown looks into justRead.
    justRead += "\n" + ahead;
    // Counts the paragraphs of the narrative, "A\nB" being 2. So many non-empty paragraphs of the
    // body are passed over without a look at their words.
    auto known = std::ranges::count(ahead, '\n') + !ahead.empty();
    std::istringstream paragraphs(card.Body.value_or(""));
    std::string rest;
    for (std::string paragraph; std::getline(paragraphs, paragraph);) {
        if (!paragraph.empty() && known-- <= 0 && !IsKnown(paragraph)) rest += "\n" + paragraph;
    }
    for (const ScenarioChoice& choice : card.ChoiceArray) {
        if (&choice != &card.ChoiceArray[answer]) rest += " " + choice.Title + (choice.Title.ends_with('?') ? "" : "?");
    }
    const std::string taken = "\n=> " + card.ChoiceArray[answer].Title;
    // With two choices or more one was not taken, so rest is never empty here and loses only its
    // leading separator.
    Print(rest.substr(1) + taken, CardMargin);
    // The answer has to stand last, since IsEcho compares with the end.
    justRead = ahead + taken;
}

}  // namespace

bool Story::IsForReaders = false;

void Story::TellAge(int ageUps) {
    justRead.clear();
    Print("\n---- Age: " + GameReference::GetStringForTimePeriodWithAgeUps(ageUps));
}

// It begins with the end of the line before.
void Story::TellLog(const std::string& text) {
    if (!IsForReaders) return Print(text.substr(text.starts_with('\n')));
    std::istringstream lines(text.substr(text.starts_with('\n')));
    for (std::string line; std::getline(lines, line);) {
        if (line.empty() || (justRead.find(line) == line.npos && !IsEcho(line))) Print(line);
    }
    justRead = text;
}

void Story::TellCard(const Scenario& card, SCENARIO_PRESENTATION presentation) {
    if (presentation == SCENARIO_PRESENTATION::HERO_DEATH) return TellGrave();
    if (IsForReaders) return;
    const std::string body = card.Body.value_or("");
    // A death has been told by now, in both versions.
    if (card.ChoiceArray.empty() && (body.empty() || presentation != SCENARIO_PRESENTATION::CARD)) {
        return;  // only a look at somebody
    }

    std::string head = card.Title.empty() ? "" : "[" + card.Title + "]";
    if (!card.FeedbackStyleScenario) {  // a result has no collar
        const std::string about = card.ExteriorTitle.value_or(card.FocusExteriorTitle()), whom = card.FocusName();
        head += " " + about + (about.empty() || whom.empty() ? "" : ": ") + whom;
    }
    Print("\n" + head + (body.empty() ? "" : "\n" + body), CardMargin);
    for (const auto& [key, value] : card.Table) Print("  " + key + ": " + value, CardMargin);
    for (const ScenarioBarGraph& bar : card.BarGraphArray) Print("  " + bar.title + Percent(bar.value), CardMargin);
}

void Story::TellAnswer(const Scenario& card, int answer, const std::vector<std::string>& typed) {
    if (!GameManager::Hero()->Alive) return;  // nobody asked
    if (IsForReaders) return TellChoice(card, answer);
    // The typed texts belong to the input fields by position.
    for (size_t i = 0; i < typed.size(); i++) Print("  " + card.InputFieldArray[i].Title + ": " + typed[i], CardMargin);
    for (int i = 0; i < static_cast<int>(card.ChoiceArray.size()); i++)
        Print((i == answer ? "=> " : " - ") + card.ChoiceArray[i].Title, CardMargin);
    if (answer < 0) Print("=> Nothing", CardMargin);
}

void Story::TellOutcome(bool isWon) {
    if (!IsForReaders) Print(isWon ? "=> won" : "=> lost", CardMargin);
}

void Story::TellEdit(const std::string& what) {
    Print("\n=> " + what, CardMargin);
}
