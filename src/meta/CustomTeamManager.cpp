/*
 * Keeps the player's changes to sports teams in a list of plain values, read when the manager is
 * first asked for and written back on request. Teams are found by their number.
 */
#include "meta/CustomTeamManager.h"

#include "core/saving/SavedList.h"

namespace Tavrine {

constexpr const char* FileName = "custom/teams.data";

void CustomTeam::Fields(FieldVisitor& visit) {
    visit("TeamIndex", TeamIndex);
    visit("OverrideColorPrimary", OverrideColorPrimary);
    visit("OverrideColorSecondary", OverrideColorSecondary);
    visit("OverrideName", OverrideName);
    visit("OverrideNearestCity", OverrideNearestCity);
}

CustomTeamManager& CustomTeamManager::Manager() {
    static CustomTeamManager manager;
    return manager;
}

void CustomTeamManager::LoadCustomTeams() {
    SavedList::Read(FileName, "your custom teams", CustomTeamArray);
}

void CustomTeamManager::SaveCustomTeams() {
    SavedList::Write(FileName, CustomTeamArray);
}

// The first match wins. The pointer leads into the vector, so it is only good until
// CustomTeamArray changes.
const CustomTeam* CustomTeamManager::GetCustomTeamForIndex(int teamIndex) const {
    for (const CustomTeam& team : CustomTeamArray) {
        if (team.TeamIndex == teamIndex) return &team;
    }
    return nullptr;
}

}  // namespace Tavrine
