/*
 * Plays the game with dice instead of a person and collects complaints about what it is shown. The
 * constructor draws a temperament, whose tickets weigh choices later. The game hands over cards,
 * lists, questions and boosts; Frame deals with one of them per call and returns false when
 * nothing waits. Texts are read for indecency and gaps on the way, and what is wrong goes to
 * Faults. The draws come from one engine in the order of the calls, so an added or moved Roll
 * changes the rest of the run for a given seed.
 */
#include "DicePlayer.h"

#include <algorithm>
#include <sstream>
#include <string_view>

#include "Decency.h"
#include "Story.h"
#include "core/GameManager.h"
#include "lists/DeveloperMenu.h"
#include "lists/LifeInterface.h"
#include "lists/MainMenuManager.h"
#include "minigames/Crosser.h"
#include "minigames/EscapeVet.h"
#include "minigames/GuardMaze.h"
#include "minigames/Riot.h"
#include "minigames/StreetChase.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/menus/ScenarioGodModeEdit.h"
#include "world/animals/SimSuperPetHero.h"

using namespace Tavrine;

// No branch that it opens in this class rolls the dice, so telling the story doesn't shift the
// draws.
bool DicePlayer::TellsStory = false;

DicePlayer::DicePlayer(uint64_t seed) : dice(seed) {
    Nature = TEMPERAMENTS.data();
    // The shares must add up to 100, or the pointer runs off the table. With shares 50, 30 and 20,
    // a roll of 60 leaves 10 after the first, and the second takes it.
    for (int drawn = Roll(100); (drawn -= Nature->Share) >= 0;) Nature++;
}

void DicePlayer::AgeUp() {
    if (TellsStory) Story::TellAge(GameManager::Hero()->Age + 1);
}

void DicePlayer::AddEventToCurrentYear(const std::string& line) {
    if (TellsStory) Story::TellLog(line);
    std::istringstream lines(line);
    for (std::string one; std::getline(lines, one);) {
        if (const std::string fault = IndecencyOf(one, card); !fault.empty()) Faults.push_back("The log " + fault);
        if (one.find("your owner") != one.npos || one.find("Your owner") != one.npos)
            Faults.push_back("The log speaks to the hero: " + one);
    }
}

int DicePlayer::Roll(int sides) {
    // Gives 0 to sides - 1. Zero sides would divide by zero, so an empty list must be caught
    // before.
    return static_cast<int>(dice() % static_cast<uint64_t>(sides));
}

int DicePlayer::Prefer(const std::vector<std::string_view>& titles) {
    int tickets = 0;
    for (const std::string_view title : titles) tickets += Nature->TicketsFor(title);
    if (tickets == 0) return -1;
    int position = 0;
    // Titles own stretches of tickets. With tickets 1, 0 and 3, a roll of 2 passes the first and
    // the second with 1 left and stops at the third. A title without tickets is never drawn.
    for (int drawn = Roll(tickets); (drawn -= Nature->TicketsFor(titles[position])) >= 0;) position++;
    return position;
}

int DicePlayer::DrawNumberOfMenus() {
    // Spreads the tenths by chance: 13 gives one menu for rolls 0 to 6 and two for 7 to 9, which
    // makes 13 in ten age-ups on average.
    return (Nature->MenusInTenAgeUps + Roll(10)) / 10;
}

void DicePlayer::Read(const std::string& where, const std::string& text, const Scenario* about) {
    if (const std::string fault = IndecencyOf(text, about); !fault.empty()) Faults.push_back(where + " " + fault);
    LookForGaps(where, text);
}

void DicePlayer::LookForGaps(const std::string& where, const std::string& text) {
    if (text == "Four legs > two" || text == "Car: 1   Me: 0") return;  // titles that are meant so
    // Leftover tokens, and the spaces and commas that an empty filling leaves behind. The first
    // gap reported ends the search, so a text adds at most one such fault.
    for (const std::string_view gap : {"<", ">", "{", "}", "  ", " ,", " .", ", ,"}) {
        const size_t at = text.find(gap);
        if (at == std::string::npos || text.compare(at, 3, "<1 ") == 0) continue;  // "<1 Month" is no token
        // In the first line rfind gives npos, and npos + 1 is 0, the start of the text.
        const size_t line = text.rfind('\n', at) + 1;
        Faults.push_back(where + " reads badly: " + text.substr(line, text.find('\n', at) - line));
        return;
    }
}

void DicePlayer::ShowCard(Scenario& shown, SCENARIO_PRESENTATION presentation) {
    // A bare pointer: the card must live until it has been answered. Log lines that come meanwhile
    // are judged as belonging to it.
    card = &shown;
    Cards++;
    CardsByClass[shown.ClassName]++;
    if (const std::string fault = IndecencyOf(shown); !fault.empty()) Faults.push_back(shown.ClassName + (" " + fault));
    const auto read = [&](const std::string& text) { Read(shown.ClassName, text, &shown); };
    read(shown.Title);
    read(shown.Body.value_or(""));
    read(shown.ExteriorTitle.value_or(""));
    for (const auto& [key, value] : shown.Table) read(key + ": " + value);
    for (const ScenarioBarGraph& bar : shown.BarGraphArray) read(bar.title);
    for (const ScenarioDropDown& menu : shown.DropDownArray) {
        for (const std::string& entry : menu.ContentsArray) read(entry);
    }
    for (const ScenarioChoice& choice : shown.ChoiceArray) {
        read(choice.Title);
        if (choice.Title.empty()) Faults.push_back(std::string(shown.ClassName) + " has a choice without a text");
    }
    // The raised hand stands in for a class that the table of pictures lacks or misspells. Only a few cards may mean it.
    const std::string_view name = shown.ClassName;
    if (shown.EmojiString() == "hand-raised" && !name.starts_with("ScenarioTrick") && name != "DumbScenario")
        Faults.push_back(std::string(name) + " has no picture in emoji/CardEmoji.cpp");
    if (TellsStory) Story::TellCard(shown, presentation);
}

void DicePlayer::ShowBoost(BOOST_ATTRIBUTE attribute, std::shared_ptr<Scenario> offer) {
    boost = std::move(offer);
}

bool DicePlayer::Frame() {
    // Questions go first and in the order they came, then the card, then the newest list; a boost
    // waits until nothing else is open. Questions and lists are taken out before they are dealt
    // with, as the answer may bring new ones.
    if (!alerts.empty()) {
        const AlertOptions alert = std::move(alerts.front());
        alerts.pop_front();
        Read("The question " + alert.Title, alert.Message);
        if (alert.Answered) alert.Answered(Roll(static_cast<int>(alert.Buttons.size())));
    } else if (card) {
        AnswerCard();
    } else if (!lists.empty()) {
        const List list = std::move(lists.back());
        lists.pop_back();
        PickFrom(list);
    } else if (boost) {
        GameManager::Inst().Chain.ShowScenario(std::move(boost));  // what is offered counts as read
    } else {
        return false;
    }
    return true;
}

// A game that is lost is lost in any of the ways that it has.
void DicePlayer::DrawOutcome(MiniGameRecord& record) {
    const bool wins = Roll(100) < Nature->GamesWon;
    if (TellsStory) Story::TellOutcome(wins);
    if (auto* game = dynamic_cast<MiniGameDataUniversal*>(&record)) game->Outcome = OutcomeOf(wins);
    if (auto* game = dynamic_cast<MiniGameDataStreetChase*>(&record)) game->Outcome = OutcomeOf(wins);
    if (auto* game = dynamic_cast<MiniGameDataEscapeVet*>(&record)) game->Outcome = OutcomeOf(wins);
    if (auto* game = dynamic_cast<MiniGameDataRiot*>(&record)) {
        game->Outcome = OutcomeOf(wins);
        game->AtLeastOneEmployeeAppeared = Roll(2) == 0;
    }
    if (auto* game = dynamic_cast<MiniGameDataTheseus*>(&record)) {
        using enum ESCAPE_OUTCOME;
        game->EscapeOutcome = wins ? SUCCESS : Roll(2) == 0 ? FAIL : SURRENDER;
    }
    // A lost game gets one of the values 1 to 5, so the lost outcomes must keep these places in
    // the enum.
    if (auto* game = dynamic_cast<MiniGameDataCrosser*>(&record))
        game->Outcome = wins ? CROSSER_OUTCOME::SUCCESS : static_cast<CROSSER_OUTCOME>(1 + Roll(5));
}

void DicePlayer::Edit(GodModeConfig& someone) {
    someone.Attributes[Roll(static_cast<int>(someone.Attributes.size()))].Value = Roll(101);
    const bool isRenamed = Roll(4) == 0;
    if (TellsStory)
        Story::TellEdit(someone.StringForEditAttributesBody() + (isRenamed ? " The new name is Dicey." : ""));
    if (isRenamed) someone.UpdateWithNames("Dicey", "Dicebury");
    someone.SaveChanges();
}

void DicePlayer::AnswerCard() {
    ScenarioChain& chain = GameManager::Inst().Chain;
    if (card->MiniGameData) {
        // The outcome has to be in the record before the chain leaves the game.
        DrawOutcome(*card->MiniGameData);
        return chain.ExitMiniGame();
    }
    if (auto* editor = dynamic_cast<ScenarioGodModeEdit*>(card); editor && Roll(4) == 0) Edit(*editor->CurrentConfig);
    const int choices = static_cast<int>(card->ChoiceArray.size());
    if (choices == 0) return chain.Dismiss();
    if (card->HasDismissButton && Roll(4) == 0) {
        if (TellsStory) Story::TellAnswer(*card, -1);
        return chain.Dismiss();
    }

    ScenarioAnswers answers;
    // Answers carry no names and go by position, so each field, menu and slider adds exactly one,
    // even if it is an empty text or -1.
    for (const ScenarioInputField& field : card->InputFieldArray) {
        const int suggestions = static_cast<int>(field.RandomContentsArray.size());
        std::string text = suggestions ? field.RandomContentsArray[Roll(suggestions)] : field.StartingContents;
        if (text.empty() && Roll(2) == 0) text = "dicebury";
        answers.InputFields.push_back(std::move(text));
    }
    for (const ScenarioDropDown& menu : card->DropDownArray) {
        const int entries = static_cast<int>(menu.ContentsArray.size());
        answers.DropDowns.push_back(entries ? Roll(entries) : -1);
    }
    for (const ScenarioSlider& slider : card->SliderArray) {
        // Both ends can be reached: with a range of 10 to 50, a roll of 250 gives 0.25 and so 20.
        const double part = Roll(1001) / 1000.0;
        answers.Sliders.push_back(static_cast<float>(slider.MinAmount + part * (slider.MaxAmount - slider.MinAmount)));
    }
    std::vector<std::string_view> titles;
    for (const ScenarioChoice& choice : card->ChoiceArray) titles.push_back(choice.Title);
    // A card can't be left like a list: if no title has tickets, the first choice is taken.
    const int answer = std::max(0, Prefer(titles));
    // Told before Choose, which may already bring the next card.
    if (TellsStory) Story::TellAnswer(*card, answer, answers.InputFields);
    chain.Choose(answer, answers);
}

void DicePlayer::OpenSomeMenu() {
    if (Nature->IsMaker && Roll(2) == 0) return ShowList(GetDeveloperMenu);
    if (Roll(25) == 0 && !Story::IsForReaders) return ShowList(MainMenuManager::GetMainMenuList);
    switch (Roll(5)) {
        case 0:
            return LifeInterface::UserSelectsT1Button();
        case 1:
            return LifeInterface::UserSelectsT2Button();
        case 2:
            return LifeInterface::UserSelectsT3Button();
        case 3:
            return LifeInterface::UserSelectsT4Button();
        case 4:
            return LifeInterface::UserSelectsProfile();
    }
}

void DicePlayer::Play() {
    PickOneOf(LifeInterface::GetT4List().ListItemArray, {"Play"});
}

void DicePlayer::BeNiceToSomebody() {
    std::vector<ListMaker> companions;
    // Works straight on the rows without ShowList, so neither this list nor the companion's is
    // read for faults or waits for Frame.
    for (const ListItem& row : LifeInterface::GetT1List().ListItemArray) {
        if (row.SelectionList) companions.push_back(row.SelectionList);
    }
    if (companions.empty()) return;
    const List companion = companions[Roll(static_cast<int>(companions.size()))]();
    PickOneOf(companion.ListItemArray, {"Cuddle", "Lick", "Love", "Nuzzle", "Play", "Spend Time"});
}

// Titles must match exactly. The cards that fit have the same odds, whatever the temperament, and
// without one nothing happens.
void DicePlayer::PickOneOf(const std::vector<ListItem>& rows, std::initializer_list<std::string_view> titles) {
    std::vector<std::shared_ptr<Scenario>> cards;
    for (const ListItem& row : rows) {
        if (row.SelectionScenario && std::ranges::count(titles, row.Title) > 0) cards.push_back(row.SelectionScenario);
    }
    if (!cards.empty()) GameManager::Inst().Chain.ShowScenario(cards[Roll(static_cast<int>(cards.size()))]);
}

void DicePlayer::PickFrom(const List& list) {
    // Both arrays grow together, so the position that Prefer gives in titles finds the row in
    // open. They point into the list, which must outlive them.
    std::vector<const ListItem*> open;
    std::vector<std::string_view> titles;
    for (const ListItem& row : list.ListItemArray) {
        if (row.WillBeDisabled()) continue;
        for (const std::string& text : {row.Title, row.SecondLine, row.ConfirmationString}) {
            // Achievements tell of earlier heroes, who were grown.
            if (list.Title == "ACHIEVEMENTS")
                LookForGaps("The list " + list.Title, text);
            else
                Read("The list " + list.Title, text, row.SelectionScenario.get());
        }
        if (row.SelectionAction != 0) continue;  // it needs a window
        if (Story::IsForReaders && (row.Title == "Edit" || row.Title == "Surrender...")) continue;
        open.push_back(&row);
        titles.push_back(row.Title);
    }
    const int chosen = Prefer(titles);
    // Nothing here appeals. Frame has already taken the list away, so it is simply closed.
    if (chosen < 0) return;
    const ListItem& row = *open[chosen];
    if (row.SelectionList) return ShowList(row.SelectionList);
    GameManager::Inst().Chain.ShowScenario(row.SelectionScenario);
}

// Drops what is still waiting. The card, the counts and the Faults stay.
void DicePlayer::Forget() {
    alerts.clear();
    lists.clear();
    boost = nullptr;
}
