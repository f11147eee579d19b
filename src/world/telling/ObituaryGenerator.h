#pragma once

#include <string>
#include <vector>

namespace Tavrine {

class FieldVisitor;

// Writes what the gravestone's journal says of a finished life: how it ended, and where it was spent.
// Every life has one and keeps the text once it is written.
struct ObituaryGenerator {
    static constexpr const char* SavedName = "ObituaryGenerator";
    void Fields(FieldVisitor& visit);

    std::string ObituaryString;
    std::vector<std::string> ObituaryColorArray;

    std::string GetObituaryString();
};

}  // namespace Tavrine
