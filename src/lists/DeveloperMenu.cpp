#include "lists/DeveloperMenu.h"

#include "content/YearTexts.h"
#include "lists/ListActions.h"
#include "scenarios/framework/DumbScenario.h"
#include "scenarios/framework/ScenarioRegistry.h"

namespace Tavrine {

namespace {

// Every card and mini-game that can be shown without a person or an animal.
List Cards() {
    List list("Cards", {});
    for (const ScenarioClass* card : ScenarioRegistry::All()) {
        if (card->Make && card->Presentation == SCENARIO_PRESENTATION::CARD) {
            list.ListItemArray.push_back(ListItem::Opens(card->Name, "", card->Make()));
        }
    }
    return list;
}

List PushScenarios() {
    List list("New Push Scenarios", {});
    const auto add = [&list](const char* title) {
        list.ListItemArray.push_back(
            {.Title = title, .SelectionAction = static_cast<int>(LIST_ITEM_SELECTION_ACTION::DEV_PUSH_SCENARIO)});
    };
    for (const ScenarioClass* card : ScenarioRegistry::All()) {
        if (card->IsEligibleForRandomPush) add(card->Name);
    }
    add("None");
    return list;
}

List DumbScenarioDiagnostics() {
    List tables("DUMB SCENARIO DIAGNOSTICS", {});
    for (const auto& [title, type] : {std::pair{"DUMB_SCENARIO_TYPE_UNIVERSAL", DUMB_SCENARIO_TYPE::UNIVERSAL},
                                      {"DUMB_SCENARIO_TYPE_HUMAN", DUMB_SCENARIO_TYPE::HUMAN},
                                      {"DUMB_SCENARIO_TYPE_SUPER_PET", DUMB_SCENARIO_TYPE::SUPER_PET}}) {
        std::vector<ListItem> rows;
        for (const DataDumbScenario* row : DataHub::GetAllDumbScenariosOfType(type)) {
            rows.push_back(ListItem::Opens(row->Title, row->Emoji, DumbScenario(*row), std::to_string(row->Index)));
        }
        tables.ListItemArray.push_back(ListItem::Opens(title, List(title, std::move(rows))));
    }
    return tables;
}

}  // namespace

List GetDeveloperMenu() {
    return List("Developer", {ListItem::Opens("Show a Card", Cards()),
                              ListItem::Opens("Push Scenario", PushScenarios()),
                              ListItem::Opens("Dumb Scenario Diagnostics", DumbScenarioDiagnostics()),
                              {.Title = "QA Robot",
                               .SecondLine = "Plays by itself until S is pressed",
                               .SelectionAction = static_cast<int>(LIST_ITEM_SELECTION_ACTION::DEV_QA_ROBOT)},
                              {.Title = "Send Game Files",
                               .SecondLine = "Mails the saved files to the makers",
                               .SelectionAction = static_cast<int>(LIST_ITEM_SELECTION_ACTION::DEV_SEND_GAME_FILES)}});
}

}  // namespace Tavrine
