#pragma once

#include <string>
#include <vector>

#include "scenarios/framework/ScenarioRegistry.h"

// Tells a life on standard output, as its player reads it.
namespace Story {

// For somebody who only reads, the log is the story: of the cards they get those that left a choice, and of these only
// what the log doesn't say. The life is the plain game's, without extras, the main menu or editors.
extern bool IsForReaders;

void TellAge(int ageUps);
void TellLog(const std::string& text);
void TellCard(const Tavrine::Scenario& card, Tavrine::SCENARIO_PRESENTATION presentation);
// -1 for a card that was closed without an answer.
void TellAnswer(const Tavrine::Scenario& card, int answer, const std::vector<std::string>& typed = {});
void TellOutcome(bool isWon);
void TellEdit(const std::string& what);  // the player changed somebody, which the life only notices

}  // namespace Story
