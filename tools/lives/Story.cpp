#include "Story.h"

#include <cstdio>
#include <sstream>

#include "core/GameManager.h"
#include "core/text/Time.h"
#include "meta/GraveyardManager.h"
#include "scenarios/framework/Scenario.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/life/Life.h"

using namespace Tavrine;

namespace {

constexpr size_t LineLength = 80, CardMargin = 4;

// Never more than one free line, and always one between the log and a card. A long line goes on below its own beginning.
void Print(const std::string& text, size_t margin = 0) {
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
            const size_t end = line.rfind(' ', LineLength);
            if (end == std::string::npos || end < indent) break;
            std::printf("%s\n", line.substr(0, end).c_str());
            line.replace(0, end + 1, indent, ' ');
        }
        std::printf("%s\n", line.c_str());
    }
}

// What stands on the stone.
void TellGrave() {
    const Grave* grave =
        GraveyardManager::SharedGraveyardManager().GetLastGraveOfHero(GameManager::Inst().Life->MetaHeroID);
    if (!grave) return;
    Print("\n" + grave->Name + "\n" + grave->AnimalString() + ", aged " + grave->AgeString() + "\n" +
              "Ribbon: " + grave->BadgeString() + "\n\n" + grave->ObituaryString,
          CardMargin);
}

std::string Percent(float value) {
    return " " + std::to_string(static_cast<int>(value + 0.5f)) + " %";
}

}  // namespace

void Story::TellAge(int ageUps) {
    Print("\n---- Age: " + GameReference::GetStringForTimePeriodWithAgeUps(ageUps));
}

// It begins with the end of the line before.
void Story::TellLog(const std::string& text) {
    Print(text.substr(text.starts_with('\n')));
}

void Story::TellCard(const Scenario& card, SCENARIO_PRESENTATION presentation) {
    if (presentation == SCENARIO_PRESENTATION::HERO_DEATH) return TellGrave();
    const std::string body = card.Body.value_or("");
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
    for (size_t i = 0; i < typed.size(); i++) Print("  " + card.InputFieldArray[i].Title + ": " + typed[i], CardMargin);
    for (int i = 0; i < static_cast<int>(card.ChoiceArray.size()); i++)
        Print((i == answer ? "=> " : " - ") + card.ChoiceArray[i].Title, CardMargin);
    if (answer < 0) Print("=> Nothing", CardMargin);
}

void Story::TellOutcome(bool isWon) {
    Print(isWon ? "=> won" : "=> lost", CardMargin);
}

void Story::TellEdit(const std::string& what) {
    Print("\n=> " + what, CardMargin);
}
