/*
 * Starts a Python script as a child process and exchanges messages with it. The script's address
 * arrives over a socket pair, while instructions and notes travel as files in a temporary folder
 * that both know. PassUntil keeps a stage running while a test waits for the other process.
 */
#include "Peer.h"

#include <spawn.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <fstream>
#include <thread>

#include "engine/Stage.h"

namespace Tavrine {

Peer::Peer(const std::string& script, const std::string& argument) {
    std::string pattern = std::filesystem::temp_directory_path() / "peer-XXXXXX";
    Folder = mkdtemp(pattern.data());
    CaFile = Folder / "ca.pem";
    // An empty object is written before the start, so the script finds the file "told" from its
    // first moment.
    Tell(nlohmann::json::object());

    int ends[2];
    // The copies made by dup2 lose the close-on-exec flag, so the script keeps its standard input
    // and output but not these two. If it inherited ends[0], it wouldn't notice the closing of the
    // line.
    if (socketpair(AF_UNIX, SOCK_STREAM | SOCK_CLOEXEC, 0, ends) != 0) throw std::runtime_error("no socket pair");
    line = ends[0];
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    for (const int stream : {STDIN_FILENO, STDOUT_FILENO}) posix_spawn_file_actions_adddup2(&files, ends[1], stream);
    const std::string path = PEER_SCRIPTS "/" + script;
    // The system's own Python is the one that finds the system's packages.
    const char* words[] = {"/usr/bin/python3", "-B", path.c_str(), Folder.c_str(), argument.c_str(), nullptr};
    posix_spawn(&process, words[0], &files, nullptr, const_cast<char**>(words), environ);
    posix_spawn_file_actions_destroy(&files);
    // With this end closed here, the read below returns 0 if the script dies early, instead of
    // waiting forever.
    close(ends[1]);

    for (char letter; read(line, &letter, 1) == 1 && letter != '\n';) Address += letter;
    if (Address.empty()) throw std::runtime_error(script + " didn't start");
}

Peer::~Peer() {
    // The order matters: closing the line ends the script, the wait lets it finish, and then
    // nobody writes into the folder any more.
    close(line);
    waitpid(process, nullptr, 0);
    std::filesystem::remove_all(Folder);
}

void Peer::Tell(const nlohmann::json& what) const {
    // The stream is a temporary, closed at the end of this statement. The rename then replaces the
    // old file in one go, so the script can't read half a message.
    std::ofstream(Folder / "telling") << what;
    std::filesystem::rename(Folder / "telling", Folder / "told");
}

std::vector<nlohmann::json> Peer::Heard() const {
    std::vector<nlohmann::json> heard;
    std::ifstream file(Folder / "heard");
    // A line without its end is still being written.
    for (std::string note; std::getline(file, note) && !file.eof();) heard.push_back(nlohmann::json::parse(note));
    return heard;
}

bool PassUntil(Engine::Stage& stage, const std::function<bool()>& isSo) {
    using namespace std::chrono;
    for (const auto end = steady_clock::now() + 30s; !isSo(); std::this_thread::sleep_for(2ms)) {
        if (steady_clock::now() > end) return false;
        stage.Frame(1 / 60.0f);
    }
    return true;
}

}  // namespace Tavrine
