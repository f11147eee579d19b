/*
 * Puts together the developer's menus: cards, push scenarios, dumb scenarios and challenges come
 * from the game's own tables, while the mini-games are listed by hand. The top menu holds
 * functions instead of finished lists, so a submenu is built from the state at the time it is
 * opened. A row further down either holds a card that is ready to show or carries an action
 * number. For pushes and challenges that number is the same on each row, and the title says which
 * one is meant.
 */
#include "lists/DeveloperMenu.h"

#include "content/Challenges.h"
#include "content/YearTexts.h"
#include "core/GameManager.h"
#include "lists/ListActions.h"
#include "scenarios/framework/DumbScenario.h"
#include "scenarios/framework/Now.h"
#include "scenarios/framework/Scenario.h"
#include "scenarios/framework/ScenarioRegistry.h"
#include "scenarios/games/Games.h"
#include "scenarios/habitats/Habitats.h"
#include "world/habitats/SimHabitat.h"
#include "world/people/SimPlace.h"

namespace Tavrine {

namespace {

// Every card that can be shown without a person or an animal.
List Cards() {
    List list{"Cards"};
    for (const ScenarioClass* card : ScenarioRegistry::All()) {
        // Make is tested first because it is called right below. The cards are made while the list
        // is built, not when a row is chosen.
        if (card->Make && card->Presentation == SCENARIO_PRESENTATION::CARD) {
            list.ListItemArray.push_back(ListItem::Opens(card->Name, "", card->Make()));
        }
    }
    return list;
}

// A game that belongs to another kind of home moves the hero there first.
List MiniGames() {
    using enum HABITAT;
    using ScenarioRegistry::Make;
    List list{"Mini-Games"};
    SimPlace& city = Now::City();
    // Without a third argument the game starts wherever the hero is; with one, the hero has to be
    // in that kind of home.
    const auto add = [&](const char* title, std::shared_ptr<Scenario> card, HABITAT home = UNKNOWN) {
        // Read before card may be replaced by the move, so that the row keeps the game's picture
        // and not that of the move.
        const std::string emoji = card->EmojiString();
        // For a hero in a household, "Riot" opens a move to a shelter with the riot as its
        // NextScenario. For one already in a shelter, the same row opens the riot itself.
        if (home != UNKNOWN && !Now::IsAt(home)) {
            auto move = TransitionToNewHabitat(*city.GetAHabitatForType(home));
            move->NextScenario = card;
            card = move;
        }
        list.ListItemArray.push_back(ListItem::Opens(title, emoji, card));
    };
    // Null when the home has no main human. The vet game takes a person by reference, so the mail
    // carrier steps in then.
    SimPerson* owner = Now::Home().GetMainHuman();
    add("Memory Game", Make("ScenarioGameMemory", &Now::Home()));
    add("Escape Shelter", GameEscapeShelter(false), SHELTER);
    add("Escape Pet Store", Make("ScenarioGameEscapePetStore"), PET_STORE);
    add("Riot", Make("ScenarioGameRiot"), SHELTER);
    add("Vet Escape", GameEscapeVet(owner ? *owner : *city.MailCarrierPerson, VET_ESCAPE::BEFORE_TREATMENT));
    add("Scavenge", Make("ScenarioGameScavenge"), STREET);
    add("Crosser", Make("ScenarioGameCrosser", &Now::Home()));
    add("Street Chase", GameChaseHuman(*city.MailCarrierPerson, "mail carrier", nullptr));
    add("Escape Household", Make("ScenarioGameEscapeHousehold"), HOUSEHOLD);
    add("Sewer", Make("ScenarioGameSewer"));
    return list;
}

List PushScenarios() {
    List list{"New Push Scenarios"};
    const auto add = [&list](const char* title) {
        // The row has no card of its own; its title has to be exactly the card's name, because
        // nothing else in it tells which card is wanted.
        list.ListItemArray.push_back(
            {.Title = title, .SelectionAction = static_cast<int>(LIST_ITEM_SELECTION_ACTION::DEV_PUSH_SCENARIO)});
    };
    for (const ScenarioClass* card : ScenarioRegistry::All()) {
        if (card->IsEligibleForRandomPush) add(card->Name);
    }
    // Carries the same action as the cards' rows, so only its title sets it apart.
    add("None");
    return list;
}

List DumbScenarioDiagnostics() {
    List tables{"DUMB SCENARIO DIAGNOSTICS"};
    // The first entry is spelled out as a std::pair because the bare braces after it take their
    // type from it.
    for (const auto& [title, type] : {std::pair{"DUMB_SCENARIO_TYPE_UNIVERSAL", DUMB_SCENARIO_TYPE::UNIVERSAL},
                                      {"DUMB_SCENARIO_TYPE_HUMAN", DUMB_SCENARIO_TYPE::HUMAN},
                                      {"DUMB_SCENARIO_TYPE_SUPER_PET", DUMB_SCENARIO_TYPE::SUPER_PET}}) {
        // Title and type are captured by value, since the row is opened long after this loop has
        // ended. The titles are string literals, so the copied pointers stay good.
        tables.ListItemArray.push_back(ListItem::Opens(title, [title, type] {
            List list{title};
            for (const DataDumbScenario* row : DataHub::GetAllDumbScenariosOfType(type))
                list.ListItemArray.push_back(
                    ListItem::Opens(row->Title, row->Emoji, DumbScenario(*row), std::to_string(row->Index)));
            return list;
        }));
    }
    return tables;
}

List DevChallengeList() {
    List list{"Challenges"};
    for (const ChallengeMetadata& challenge : Challenges::MetadataArray) {
        // No position is added to DEV_CHALLENGE, so the name alone identifies the challenge and
        // has to be unique.
        list.ListItemArray.push_back({.Title = challenge.Name,
                                      .EmojiString = challenge.EmojiString,
                                      .SelectionAction = static_cast<int>(LIST_ITEM_SELECTION_ACTION::DEV_CHALLENGE)});
    }
    return list;
}

}  // namespace

List GetDeveloperMenu() {
    ListItem miniGames = ListItem::Opens("Mini-Games", MiniGames);
    // MiniGames reads the hero's home and city while it builds its rows, so it must not be opened
    // without a hero. The flag is needed because a row with a list behind it otherwise counts as
    // one that can be chosen.
    miniGames.IsDisabled = !GameManager::Hero();
    ListItem challenges = ListItem::Opens("Setup Dev Challenge", DevChallengeList);
    challenges.IsDisabled = Challenges::MetadataArray.empty();
    return List{"Developer",
                {ListItem::Opens("Show a Card", Cards),
                 miniGames,
                 ListItem::Opens("Push Scenario", PushScenarios),
                 ListItem::Opens("Dumb Scenario Diagnostics", DumbScenarioDiagnostics),
                 challenges,
                 {.Title = "Complete Dev Challenge",
                  .SelectionAction = static_cast<int>(LIST_ITEM_SELECTION_ACTION::DEV_COMPLETE_CHALLENGE)},
                 {.Title = "QA Robot",
                  .SecondLine = "Plays by itself until S is pressed",
                  .SelectionAction = static_cast<int>(LIST_ITEM_SELECTION_ACTION::DEV_QA_ROBOT)},
                 {.Title = "Button Test",
                  .SecondLine = "Logs presses and clicks",
                  .SelectionAction = static_cast<int>(LIST_ITEM_SELECTION_ACTION::DEV_BUTTON_TEST)},
                 {.Title = "Send Game Files",
                  .SecondLine = "Mails the saved files to the makers",
                  .SelectionAction = static_cast<int>(LIST_ITEM_SELECTION_ACTION::DEV_SEND_GAME_FILES)}}};
}

}  // namespace Tavrine
