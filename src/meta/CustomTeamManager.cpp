#include "meta/CustomTeamManager.h"

#include "core/saving/SavedFiles.h"
#include "core/saving/SavedStream.h"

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
    CustomTeamArray.clear();
    SavedFiles::Read(FileName, [this](std::string_view bytes) {
        CustomTeamArray = SavedStream::Read<std::vector<CustomTeam>>(bytes);
    });
}

void CustomTeamManager::SaveCustomTeams() {
    SavedFiles::Write(FileName, SavedStream::Write(CustomTeamArray));
}

const CustomTeam* CustomTeamManager::GetCustomTeamForIndex(int teamIndex) const {
    for (const CustomTeam& team : CustomTeamArray) {
        if (team.TeamIndex == teamIndex) return &team;
    }
    return nullptr;
}

}  // namespace Tavrine
