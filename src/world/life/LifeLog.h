#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace Tavrine {

class FieldVisitor;

// The story of a life as the hero tells it: one text for each age-up, into which everything that happens writes
// its line. The main screen shows the same lines.
class LifeLog {
public:
    std::vector<std::string> LogArray = {""};  // the first one is the birth
    bool BlankLineQueued = false;
    int AgeAtLogStart = 0;

    // Starts the text of a new age-up.
    void IncrementAge();

    // Adds a line. An empty one is ignored.
    void Log(const std::string& line);

    // An empty line comes before the next one, if this age-up has a line already.
    void QueueBlankLine();

    bool HasContentBeenAddedToCurrentYear() const { return !LogArray.empty() && !LogArray.back().empty(); }

    bool Mentions(std::string_view name) const;  // "Pip" isn't in "Pippin"

    // Shows the whole log afresh.
    void RefreshUI() const;

    static constexpr const char* SavedName = "LifeLog";
    void Fields(FieldVisitor& visit);
};

}  // namespace Tavrine
