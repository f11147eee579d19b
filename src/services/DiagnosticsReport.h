#pragma once

#include <ctime>
#include <string>
#include <vector>

namespace Tavrine {

// What a mail about a failure holds. Once gathered it is a copy, which another thread may write out.
struct DiagnosticsReport {
    struct File {
        std::string Name, Content;
        std::time_t Created, Modified, Read;
    };

    // The machine's details and the player's files as they are on the disk now. Without a failure the files were asked
    // for.
    static DiagnosticsReport Gather(const std::string& failure, const std::string& customError);

    std::string AsMail(const std::string& mailbox) const;  // from it and to it

    std::string Subject, Body;
    std::vector<File> DataFiles;
};

}  // namespace Tavrine
