#pragma once

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

#include "../../tools/shots/cards/Samples.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "meta/AchievementManager.h"
#include "meta/GameVars.h"
#include "minigames/Crosser.h"
#include "minigames/EscapeVet.h"
#include "minigames/GuardMaze.h"
#include "minigames/Riot.h"
#include "minigames/StreetChase.h"
#include "scenarios/framework/CardPresenter.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioChain.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "world/animals/SimPet.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/animals/SimSuperPetScript.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/people/SimPlace.h"
#include "world/people/SimThirdPersonScript.h"

namespace Tavrine {

// A real life in which cards are shown through the chain and answered by hand.
class CardTest : public testing::Test, CardPresenter {
protected:
    using Strings = std::vector<std::string>;
    using Card = std::shared_ptr<Scenario>;

    CardTest() { Begin(HABITAT::HOUSEHOLD); }
    ~CardTest() override {
        game.Chain = {};
        game.Life = nullptr;
    }

    // The hero stands at 50 in everything that cards change.
    void Begin(HABITAT home, GAME edition = GAME::RUVALEN) {
        GameManager::Game = edition;
        game.Chain = {};
        game.Chain.Presenter = this;
        Sample::BeginLife(home);
        Hero().Att_happiness = Hero().Att_discipline = Hero().Att_karma = Hero().Att_respect = 50;
    }

    Tavrine::Life& Life() const { return *game.Life; }
    SimSuperPetHero& Hero() const { return *Life().Hero; }
    SimHabitat& Home() const { return *Life().Habitat; }
    std::string Log() const { return Life().LifeLog.LogArray.back(); }
    static bool HasEarned(std::string_view achievement) {
        return AchievementManager::SharedAchievementManager().AchievementEarnedFor(achievement);
    }

    // Whoever was made by lot stands at 50 in all that decides how somebody takes things.
    static SimPerson& Temper(SimPerson& person) {
        for (float SimPerson::*attribute :
             {&SimPerson::Att_kindness, &SimPerson::Att_craziness, &SimPerson::Att_discipline, &SimPerson::Att_money,
              &SimPerson::Att_willpower, &SimPerson::HeroRelationshipStrength}) {
            person.*attribute = 50;
        }
        return person;
    }

    // Ann, 40, healthy, neither kind nor crazy nor strict, and from now on alone in the house.
    SimPerson& Ann() const {
        SimPerson& ann = Sample::MainPerson();
        Home().HumanArray = {&ann};
        ann.Name = {.FirstName = "Ann", .LastName = "Park"};
        ann.Age = 40;
        ann.Gender = ann.GenderAtBirth = GENDER::FEMALE;
        ann.LgbtqGenderIdentity = LGBTQ_GENDER_IDENTITY::CISGENDER;
        ann.Spouse = nullptr;
        ann.ChildArray = ann.ExSpouseArray = {};
        ann.Script->DiseaseArray = {};
        ann.Script->Death.AgeAtDeath = 80;
        return Temper(ann);
    }

    // Shows the cards as one chain, in place of whatever was on screen.
    void Show(const std::vector<Card>& cards) {
        game.Chain = {};
        game.Chain.Presenter = this;
        for (size_t i = 1; i < cards.size(); i++) cards[i - 1]->NextScenario = cards[i];
        game.Chain.ShowScenario(cards.front());
    }
    void Show(const Card& card) { Show(std::vector{card}); }
    static Card Later() { return std::make_shared<Scenario>("Later", "Later"); }

    bool IsShowing() const { return game.Chain.Current() != nullptr; }
    const Scenario& Shown() const { return IsShowing() ? *game.Chain.Current() : throw std::runtime_error("no card"); }
    std::string Body() const { return Shown().Body.value_or(""); }
    std::set<std::string> Choices() const {
        std::set<std::string> titles;
        for (const ScenarioChoice& choice : Shown().ChoiceArray) titles.insert(choice.Title);
        return titles;
    }

    void Close() { game.Chain.Dismiss(); }
    void Choose(const std::string& title, const ScenarioAnswers& answers = {}) {
        const auto& choices = Shown().ChoiceArray;
        const auto choice = std::ranges::find(choices, title, &ScenarioChoice::Title);
        if (choice == choices.end()) throw std::runtime_error("no choice " + title);
        game.Chain.Choose(static_cast<int>(choice - choices.begin()), answers);
    }
    void WinGame() {
        const auto end = [this]<class Game, class Outcome>(Outcome Game::*outcome, Outcome success) {
            if (auto* played = dynamic_cast<Game*>(Shown().MiniGameData.get())) played->*outcome = success;
        };
        end(&MiniGameDataUniversal::Outcome, MINI_GAME_OUTCOME::SUCCEED);
        end(&MiniGameDataEscapeVet::Outcome, MINI_GAME_OUTCOME::SUCCEED);
        end(&MiniGameDataRiot::Outcome, MINI_GAME_OUTCOME::SUCCEED);
        end(&MiniGameDataStreetChase::Outcome, MINI_GAME_OUTCOME::SUCCEED);
        end(&MiniGameDataCrosser::Outcome, CROSSER_OUTCOME::SUCCESS);
        end(&MiniGameDataTheseus::EscapeOutcome, ESCAPE_OUTCOME::SUCCESS);
        game.Chain.ExitMiniGame();
    }
    void AnswerSomehow() { Shown().ChoiceArray.empty() ? Close() : game.Chain.Choose(0); }

    // Plays the chain to its end: the class of each card, and of a plain result its text.
    Strings Rest() {
        Strings cards;
        for (; IsShowing(); AnswerSomehow()) {
            cards.push_back(Shown().ClassName == std::string("Scenario") ? Body() : Shown().ClassName);
        }
        return cards;
    }

    GameManager& game = GameManager::Inst();

private:
    void ShowCard(Scenario&, SCENARIO_PRESENTATION) override {}
    void CloseCard() override {}
};

}  // namespace Tavrine
