#pragma once

#include <string>
#include <vector>

namespace Tavrine {

class FieldVisitor;

// A sports team as the player renamed and coloured it.
struct CustomTeam {
    static constexpr const char* SavedName = "CustomTeam";
    void Fields(FieldVisitor& visit);

    int TeamIndex = 0;
    int OverrideColorPrimary = 0;
    int OverrideColorSecondary = 0;
    std::string OverrideName;
    std::string OverrideNearestCity;
};

// Nothing in the game asks for teams today.
class CustomTeamManager {
public:
    static CustomTeamManager& Manager();

    std::vector<CustomTeam> CustomTeamArray;

    void LoadCustomTeams();
    void SaveCustomTeams();
    void RestoreDefaults() { CustomTeamArray.clear(); }
    const CustomTeam* GetCustomTeamForIndex(int teamIndex) const;  // may be null

private:
    CustomTeamManager() { LoadCustomTeams(); }
};

}  // namespace Tavrine
