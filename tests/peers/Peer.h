#pragma once

#include <sys/types.h>

#include <filesystem>
#include <functional>
#include <nlohmann/json.hpp>
#include <string>
#include <vector>

namespace Tavrine {

namespace Engine {
class Stage;
}

// A server on this machine that is none of the game's code: one of the Python scripts of this folder, with a
// certificate from an authority of its own. It runs for as long as this object lives.
//
//     Peer server("web.py");
//     server.Tell({{"text", "Woof"}});
//     stage.Root().Attach<DesktopServices>(ServiceSettings{.CaFile = server.CaFile, .KennelAddress = server.Address});
//     ...
//     ASSERT_TRUE(PassUntil(stage, [&] { return !server.Heard().empty(); }));
class Peer {
public:
    explicit Peer(const std::string& script, const std::string& argument = "");
    ~Peer();
    Peer(const Peer&) = delete;
    Peer& operator=(const Peer&) = delete;

    std::filesystem::path Folder;  // its own, and gone with it
    std::string Address;           // "https://127.0.0.1:40123"
    std::string CaFile;

    void Tell(const nlohmann::json& what) const;  // the script finds it in its folder's file "told"
    std::vector<nlohmann::json> Heard() const;    // all that it has noted; of a request: method, path, type, body

private:
    pid_t process = 0;
    int line = -1;  // the script says its address on it, and ends when it is closed
};

// Lets frames pass, and a little real time with each, until it is so. False when it isn't within half a minute.
bool PassUntil(Engine::Stage& stage, const std::function<bool()>& isSo);

}  // namespace Tavrine
