#pragma once

#include "meta/GodModeConfig.h"
#include "scenarios/framework/Scenario.h"

namespace Tavrine {

// "Edit" in the menu of a person, dog or cat. The window shows it as a takeover, which works on the copy and saves it.
class ScenarioGodModeEdit : public Scenario {
public:
    std::unique_ptr<GodModeConfig> CurrentConfig;  // made anew for each showing

    void RefreshScenario() override;
    std::string RecordedName() const override { return ""; }  // only looking leaves no trace in a life

protected:
    ScenarioGodModeEdit(const char* className, std::string title);
    virtual std::unique_ptr<GodModeConfig> MakeConfig() const = 0;
};

}  // namespace Tavrine
