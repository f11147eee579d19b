#pragma once

#include <string>
#include <vector>

#include "lists/List.h"

namespace Tavrine {

class SimPerson;
class SimPet;
class SimSuperPet;

// Between the current life and the main screen: what the screen shows about the hero, what its buttons do,
// and the menus behind them. All menus are made of data, so a simulated life chooses from them too.
namespace LifeInterface {

// ---- The main screen (LifeInterface.cpp)

// Works out everything that the main screen shows about the hero and hands it over.
void RefreshUI();

// The big button: the next age-up, or a new life after the hero's death.
void UserSelectsBigTButton();
// The hero's bar: its profile, or the gravestone.
void UserSelectsProfile();

// Offers to raise the hero's weakest attribute, if an offer is due.
void CheckForBoosts();
void HideAnyBoosts();

// ---- The four small buttons (ToolbarLists.cpp)

void UserSelectsT1Button();
void UserSelectsT2Button();
void UserSelectsT3Button();
void UserSelectsT4Button();

List GetT1List();  // where the hero lives, and who with
List GetT2List();  // "Scent Database"; without rows while the hero has sniffed nobody
List GetT3List();  // "Dominance Hierarchy"; without rows for a hero without company
List GetT4List();  // "Activities"

bool IsT2ListAvailable();
void T2ListUnavailableAlert();
bool IsT3ListAvailable();

// ---- What the hero can do about someone (ActionMenus.cpp)

std::vector<ListItem> RelationshipItemArrayForHuman(SimPerson& person);
std::vector<ListItem> RelationshipItemArrayForSuperPet(SimSuperPet& superPet);
std::vector<ListItem> RelationshipItemArrayForPet(SimPet& pet);

}  // namespace LifeInterface
}  // namespace Tavrine
