/*
 * Gets a vCard file from the player and shows the contacts in it. ReadContacts runs the desktop's
 * chooser as an errand; without a chooser it asks for a drop instead, which FileDropped takes.
 * Both ways end in Read, which parses the file in a second errand and opens the takeover or says
 * that there were no names.
 */
#include "services/desktop/ContactsListManager.h"

#include <fstream>

#include "core/Darklies.h"
#include "core/GameManager.h"
#include "engine/Log.h"
#include "engine/WebRequest.h"
#include "services/Contacts.h"
#include "services/desktop/SessionBus.h"

namespace Tavrine {

namespace fs = std::filesystem;
using nlohmann::json;

namespace {

constexpr SessionBus::Service CHOOSER = {"org.freedesktop.portal.Desktop", "/org/freedesktop/portal/desktop",
                                         "org.freedesktop.portal.FileChooser"};
// In each filter 0 goes before a file pattern and 1 before a MIME type. The bracketed letters let
// .VCF through as well as .vcf.
constexpr const char* CHOOSER_OPTIONS = R"json({"filters": ["a(sa(us))", [
    ["Address books (vCard)", [[0, "*.[vV][cC][fF]"], [0, "*.vcard"], [1, "text/vcard"]]],
    ["All files", [[0, "*"]]]]]})json";

// Waits for the player. An empty path when that chose none, and nothing when there is no chooser to ask with.
std::optional<fs::path> ChooseFile() try {
    SessionBus bus;
    // Listening starts before the call, so even an immediate answer isn't missed.
    bus.ListenFor("org.freedesktop.portal.Request", "Response");
    // The first value returned is the path of this request, by which its answer is recognised
    // below.
    const std::string request =
        bus.Call(CHOOSER, "OpenFile", "ssa{sv}", {"", "Choose an address book", json::parse(CHOOSER_OPTIONS)}).at(0);
    while (true) {
        // The wait is cut into seconds so that a chooser that has died is noticed instead of
        // awaited forever.
        const auto response = bus.NextSignal(std::chrono::seconds(1));
        if (!response && !bus.IsRunning(CHOOSER)) throw std::runtime_error("It has gone without an answer.");
        if (!response || response->Path != request) continue;
        if (response->Values.at(0) != 0) return "";  // 1 is "Cancel", and 2 may be
        const std::string address = response->Values.at(1).at("uris").at(0);
        return Engine::PercentDecoded(address.substr(address.find('/', std::string_view("file://").size())));
    }
} catch (const std::exception& fault) {
    Log::Warning(std::string("The desktop has no file chooser for the game: ") + fault.what());
    return std::nullopt;
}

std::vector<Contact> ContactsIn(const fs::path& file) {
    std::error_code missing;
    // The error code keeps this from throwing, so a missing file or a folder simply yields no
    // contacts.
    if (!fs::is_regular_file(file, missing)) return {};
    std::ifstream cards(file, std::ios::binary);
    return ReadVCards(cards);
}

void Say(const std::string& message) {
    GameManager::Inst().Screen->ShowAlert({.Title = "Import Contacts", .Message = message});
}

}  // namespace

void ContactsListManager::ReadContacts() {
    // A second request while the chooser is open is dropped.
    if (std::exchange(isChoosing, true)) return;
    inbox.Errand(ChooseFile, [this](const std::optional<fs::path>& file) {
        isChoosing = false;
        // Only a missing chooser leads to a drop; a cancelled one gives an empty path and ends the
        // matter quietly.
        awaitsDrop = !file;
        if (awaitsDrop)
            Say("Export your address book as a vCard file (.vcf), then drop that file on this window.");
        else if (!file->empty())
            Read(*file);
    });
}

void ContactsListManager::FileDropped(const fs::path& file) {
    if (awaitsDrop) Read(file);
}

void ContactsListManager::Read(const fs::path& file) {
    inbox.Errand(
        [file] { return ContactsIn(file); },
        [this](const std::vector<Contact>& contacts) {
            Log::Note("Total contacts fetched: " + std::to_string(contacts.size()));
            if (contacts.empty())
                return Say("There are no names in that file. Export your address book as a vCard file (.vcf).");
            // Cleared only once names were found, so after a wrong file the player can drop
            // another.
            awaitsDrop = false;
            GameManager::Inst().Screen->ShowDarkly(DARKLY_TYPE::IMPORT_CONTACTS, contacts);
        });
}

}  // namespace Tavrine
