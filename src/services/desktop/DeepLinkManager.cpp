/*
 * Carries a link from a second start of the program into the running game and asks the player
 * about the animal behind it. HandOver writes one line into a named pipe, the listener thread
 * reads it and posts it to OnDeepLinkActivated, and Offer puts one question at a time. The members
 * offered and next hold the codes between these steps, and a filled offered means that Offer is
 * running.
 */
#include "services/desktop/DeepLinkManager.h"

#include <fcntl.h>
#include <limits.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cstring>

#include "content/KennelLinks.h"
#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/saving/SavedFiles.h"
#include "engine/Log.h"
#include "engine/Window.h"
#include "services/kennel/KennelManager.h"

namespace Tavrine {

using namespace Engine;
using namespace std::chrono_literals;

namespace {

constexpr auto TIME_FOR_A_GAME_TO_START = 3s;
constexpr float SECONDS_BETWEEN_LOOKS = 0.1f;

std::filesystem::path PipePath() {
    return SavedFiles::UnopenedFolder() / "links";
}

// Looks again every tenth of a second until the start sequence is over and no alert is showing.
Step UntilNothingIsAsked() {
    const GameManager& game = GameManager::Inst();
    while (!game.Session.PostStartSequence || game.Screen->IsShowingAlert()) co_await Seconds(SECONDS_BETWEEN_LOOKS);
}

void AskToAdopt(const std::string& code) {
    GameManager& game = GameManager::Inst();
    AlertOptions alert = {.Title = "Kennel", .Message = "This link leads to an animal, but no kennel is set up."};
    if (!game.Services->Settings.KennelAddress.empty()) {
        alert.Message = "Somebody is sending you an animal. Do you want to take it into your kennel?";
        alert.Buttons = {"Yes", "Cancel"};
        // Takes a copy of the code, since the answer comes after this function has returned.
        alert.Answered = [code](int button) {
            if (button == 0) KennelManager::AdoptPet(code);
        };
    }
    game.Screen->ShowAlert(alert);
}

}  // namespace

DeepLinkManager::DeepLinkManager(Node& owner) : Inbox(owner) {
    // A pipe left by an earlier run would make mkfifo fail.
    unlink(PipePath().c_str());
    // Open for writing too, it doesn't end when a writer leaves.
    if (mkfifo(PipePath().c_str(), 0600) == 0) pipe = open(PipePath().c_str(), O_RDWR | O_CLOEXEC);
    if (pipe >= 0)
        listener = std::jthread([this](std::stop_token stop) { Listen(stop); });
    else
        Log::Warning(std::string("Links can't reach the running game: ") + std::strerror(errno));
}

DeepLinkManager::~DeepLinkManager() {
    if (pipe < 0) return;
    // The name goes first, so no new writer can find the pipe. The descriptor is closed only after
    // the join, because the listener reads from it until then.
    unlink(PipePath().c_str());
    listener.request_stop();
    // The listener sits in a blocking read and wouldn't see the stop request without a byte to
    // wake it.
    [[maybe_unused]] const auto wakes = write(pipe, "\n", 1);
    listener.join();
    close(pipe);
}

void DeepLinkManager::Listen(std::stop_token stop) {
    std::string link;
    for (char letter; !stop.stop_requested();) {
        // The stop is tested again after the read, so the waking newline isn't taken for an empty
        // link.
        if (read(pipe, &letter, 1) != 1 || stop.stop_requested()) continue;
        if (letter != '\n') {
            link += letter;
            continue;
        }
        BringWindowForward();
        Post([this, link = std::exchange(link, "")] { OnDeepLinkActivated(link); });
    }
}

bool DeepLinkManager::HandOver(const std::string& link) {
    // Cut at the first newline or at PIPE_BUF - 1 bytes, so with its own newline the line never
    // exceeds PIPE_BUF. The system writes that much in one piece, and two starts can't mix their
    // links.
    const std::string line = link.substr(0, std::min<size_t>(link.find('\n'), PIPE_BUF - 1)) + "\n";  // arrives whole
    for (auto waited = 0ms; waited < TIME_FOR_A_GAME_TO_START; waited += 50ms) {
        // Without blocking, the open fails at once while nobody reads the pipe. It is tried every
        // 50 milliseconds, about 60 times in the 3 seconds.
        if (const int pipe = open(PipePath().c_str(), O_WRONLY | O_NONBLOCK | O_CLOEXEC); pipe >= 0) {
            const bool written = write(pipe, line.data(), line.size()) > 0;
            close(pipe);
            return written;
        }
        std::this_thread::sleep_for(50ms);
    }
    return false;
}

void DeepLinkManager::OnDeepLinkActivated(const std::string& link) {
    const std::string code = GameReference::KennelCodeOfLink(link);
    if (code.empty()) {
        if (!link.empty()) Log::Warning("The game was opened with a link that holds no kennel code.");
        return;
    }
    if (code == offered) return;  // an impatient player has clicked again
    next = code;
    // A running Offer finds the new code in its loop; starting another would put two questions at
    // once.
    if (offered.empty()) Run(Offer());
}

// Any web page can fire a link, and a code works once: so the player is asked, and hears what came of it before the next
// question.
Step DeepLinkManager::Offer() {
    while (!next.empty()) {
        // If B and C arrive while A is being asked about, C has replaced B in next and is asked
        // about after A.
        offered = std::exchange(next, "");
        co_await UntilNothingIsAsked();
        AskToAdopt(offered);
        co_await UntilNothingIsAsked();
    }
    // From here on the same code may be offered again, and the next link starts a new Offer.
    offered.clear();
}

}  // namespace Tavrine
