#pragma once

#include <functional>
#include <optional>
#include <set>
#include <string>

#include "core/text/Time.h"
#include "engine/Component.h"

namespace Tavrine {

// Decides which failures are mailed to the makers, and sends them while the game goes on.
class DiagnosticsEmail final : public Engine::Component {
public:
    using Component::Component;

    void SendEmail(const std::string& failure, const std::string& customError);  // as BusinessManager describes it

    // The makers' own request, behind the loading indicator. An alert tells what came of it.
    void SendGameFiles();

    bool IsSending() const { return sending > 0; }

private:
    bool IsSampled() const;
    Engine::Step Send(std::string failure, std::string customError,
                      std::function<void(const std::string& error)> ended);

    std::optional<DateTime> dateOfLastReport;
    std::set<std::string> reportedCauses;  // of the reports that skip the sampling
    int sending = 0;
};

}  // namespace Tavrine
