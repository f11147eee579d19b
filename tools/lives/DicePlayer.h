#pragma once

#include <deque>
#include <map>
#include <memory>
#include <random>
#include <string>
#include <vector>

#include "Temperament.h"
#include "core/UIManager.h"
#include "lists/List.h"
#include "meta/GodModeConfig.h"
#include "minigames/MiniGame.h"
#include "scenarios/framework/CardPresenter.h"

// Plays by dice that its temperament loads: answers cards and questions, opens menus and picks from them. It sees what a
// player at the window sees, and answers a frame later like one. Its dice are not the game's, so that it disturbs nothing.
class DicePlayer final : public Tavrine::UIManager, public Tavrine::CardPresenter {
public:
    explicit DicePlayer(uint64_t seed);

    const Temperament* Nature;

    // One frame: deals with what waits longest on screen. False when nothing waits.
    bool Frame();

    // How often it feels like opening a menu before the next age-up.
    int DrawNumberOfMenus();

    // Presses one of the four menu buttons, the hero's bar, or now and then the main menu's.
    void OpenSomeMenu();

    // What a playful one does in every age-up: play by itself, and lick, cuddle or the like with somebody at home.
    void Play();
    void BeNiceToSomebody();

    // The window is closed and opened again: what was on it is gone.
    void Forget();

    // Tells what happens, as a story.
    static bool TellsStory;

    int Cards = 0;
    std::map<std::string, int> CardsByClass;
    std::vector<std::string> Faults;  // texts that no player should see

    // Remembers a fault if the text has gaps left in it, or is indecent. `about` is the card that it belongs to.
    void Read(const std::string& where, const std::string& text, const Tavrine::Scenario* about = nullptr);
    void LookForGaps(const std::string& where, const std::string& text);

    // ---- What the game shows

    void ShowCard(Tavrine::Scenario& card, Tavrine::SCENARIO_PRESENTATION presentation) override;
    void CloseCard() override { card = nullptr; }
    void ShowList(Tavrine::ListMaker list) override { lists.push_back(list()); }
    void DismissAllLists(bool animated) override { lists.clear(); }
    void ShowAlert(Tavrine::AlertOptions alert) override { alerts.push_back(std::move(alert)); }
    void ShowBoost(Tavrine::BOOST_ATTRIBUTE attribute, std::shared_ptr<Tavrine::Scenario> offer) override;
    void HideBoosts() override { boost = nullptr; }
    void AgeUp() override;
    void AddEventToCurrentYear(const std::string& line) override;

private:
    int Roll(int sides);  // from 0 up to, but not including, `sides`
    // Position of what it takes among these titles; -1 when it cares for none of them.
    int Prefer(const std::vector<std::string_view>& titles);
    void AnswerCard();
    void Edit(Tavrine::GodModeConfig& someone);
    void DrawOutcome(Tavrine::MiniGameRecord& record);
    void PickFrom(const Tavrine::List& list);
    void PickOneOf(const std::vector<Tavrine::ListItem>& rows, std::initializer_list<std::string_view> titles);

    std::mt19937_64 dice;
    Tavrine::Scenario* card = nullptr;
    std::deque<Tavrine::AlertOptions> alerts;
    std::vector<Tavrine::List> lists;
    std::shared_ptr<Tavrine::Scenario> boost;
};
