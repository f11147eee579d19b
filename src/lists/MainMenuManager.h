#pragma once

#include <string>
#include <vector>

#include "lists/List.h"

namespace Tavrine {

class Grave;

// Builds the main menu and every list that opens from it. Lists are made anew each time, so they always show
// what is true now.
namespace MainMenuManager {

List GetMainMenuList();
List GetCommunityList();
ListItem GetCommunityRow();  // leads to that list, or is itself the only thing in it
List GetKennelList();
List GetSavedLivesList();
List GetAchievementList();
List GetRibbonsList();
List GetCemeteryListWithSortType(SORT_TYPE sortType);
List GetGenerationGravesFamilyNameList(const std::vector<Grave*>& graves, const std::string& familyName);
List GetCustomCitiesList();
List GetCustomPeopleList();
List GetCustomPetsList();
List GetSettingsList();

// No row leads to these.
List GetHeirloomsList();
List GetFavoriteActivitiesList();
List GetChallengesList();    // the completed ones, then the one that runs
List GetLeaderboardsList();  // only its title: no server keeps scores

}  // namespace MainMenuManager
}  // namespace Tavrine
