/*
 * Reads services.json into a ServiceSettings and checks each value before keeping it. Load finds
 * the file and hands its text to Read, which passes each member to ReadEntry; there the name
 * decides whether it is a switch, the flags, the links or a text listed in TEXTS. A refused entry
 * is logged and leaves its field untouched while the reading goes on. ReadFlags also serves
 * SemaphoreManager for the server's replies.
 */
#include "services/SettingsFile.h"

#include <filesystem>
#include <nlohmann/json.hpp>
#include <sstream>

#include "core/RegularFile.h"
#include "core/UserFolders.h"
#include "engine/Log.h"
#include "engine/WebRequest.h"

namespace Tavrine::SettingsFile {

namespace fs = std::filesystem;
using nlohmann::json;

namespace {

// What a text must look like.
struct Form {
    const char* Description;
    bool (*Fits)(std::string_view text);
    bool IsBase = false;  // paths are appended to it
};

bool IsOneWord(std::string_view text) {
    // Blanks, control characters and bytes beyond ASCII all fall outside this range, whether char
    // is signed or not.
    return !text.empty() && std::ranges::all_of(text, [](char c) { return c > ' ' && c <= '~'; });
}

bool HasScheme(std::string_view text, std::string_view scheme) {
    return IsOneWord(text) && text.starts_with(scheme) && text.size() > scheme.size() && text[scheme.size()] != '/';
}

bool IsPage(std::string_view text) {
    return HasScheme(text, "https://");
}

bool IsServer(std::string_view text) {
    return IsPage(text) || (HasScheme(text, "http://") && Engine::IsOnThisMachine(text));
}

bool IsMailServer(std::string_view text) {
    constexpr std::string_view Scheme = "smtp://";
    return HasScheme(text, Scheme) && text.find_first_of("@/?#", Scheme.size()) == std::string_view::npos;
}

bool IsMailAddress(std::string_view text) {
    return IsOneWord(text) && std::ranges::count(text, '@') == 1 && !text.starts_with('@') && !text.ends_with('@') &&
           text.find_first_of("<>,;?&\"") == std::string_view::npos;
}

constexpr Form KEY = {"a key without blanks", IsOneWord};
// Just the leading slash is checked here, not whether the file exists.
constexpr Form PATH = {"an absolute path", [](std::string_view text) { return text.starts_with('/'); }};
constexpr Form PAGE = {"an https address", IsPage};
constexpr Form SITE = {"an https address", IsPage, true};
constexpr Form SERVER = {"an https address, or an http address on this machine", IsServer, true};
constexpr Form MAIL_SERVER = {"an address like smtp://host:587", IsMailServer};
constexpr Form MAIL_ADDRESS = {"a mail address", IsMailAddress};

// Ties each name in the file to its field and form. A further text setting needs its field in
// ServiceSettings and a row here; ReadEntry does the rest through the member pointer.
constexpr struct {
    std::string_view Name;
    std::string ServiceSettings::*Field;
    Form Shape;
} TEXTS[] = {
    {"caFile", &ServiceSettings::CaFile, PATH},
    {"flagsAddress", &ServiceSettings::FlagsAddress, SERVER},
    {"flagsKey", &ServiceSettings::FlagsKey, KEY},
    {"eventsAddress", &ServiceSettings::EventsAddress, SERVER},
    {"eventsKey", &ServiceSettings::EventsKey, KEY},
    {"kennelAddress", &ServiceSettings::KennelAddress, SERVER},
    {"kennelKey", &ServiceSettings::KennelKey, KEY},
    {"challengesAddress", &ServiceSettings::ChallengesAddress, SERVER},
    {"dogSite", &ServiceSettings::DogSite, SITE},
    {"catSite", &ServiceSettings::CatSite, SITE},
    {"reviewPage", &ServiceSettings::ReviewPage, PAGE},
    {"feedbackMail", &ServiceSettings::FeedbackMail, MAIL_ADDRESS},
    {"mailServer", &ServiceSettings::MailServer, MAIL_SERVER},
    {"mailbox", &ServiceSettings::Mailbox, MAIL_ADDRESS},
    {"mailPasswordFile", &ServiceSettings::MailPasswordFile, PATH},
};

constexpr std::string_view LINKS[] = {"tavrine", "support", "shop",   "forum",    "snoutshot",
                                      "poof",    "loopsy",  "tattle", "screenful"};

// The value is never quoted: it may be a secret in the wrong place.
void Refuse(const std::string& name, const std::string& why) {
    Log::Warning("services.json: \"" + name + "\" is ignored, since it " + why + ".");
}

std::optional<std::string> ReadText(const std::string& name, const json& value, const Form& form) {
    // A value of another type becomes an empty text, which none of the forms accepts, so it is
    // refused with the same message.
    std::string text = value.is_string() ? value.get<std::string>() : "";
    while (form.IsBase && text.ends_with('/')) text.pop_back();
    if (form.Fits(text)) return text;
    Refuse(name, std::string("is not ") + form.Description);
    return std::nullopt;
}

TextsByKey ReadLinks(const json& object) {
    TextsByKey links;
    for (const auto& [name, value] : object.items()) {
        if (std::ranges::find(LINKS, name) == std::end(LINKS))
            Refuse(name, "is no link of the game");
        else if (const auto address = ReadText(name, value, PAGE))
            links[name] = *address;
    }
    return links;
}

void ReadEntry(ServiceSettings& settings, const std::string& name, const json& value) {
    if (name == "ads" || name == "reminders") {
        // Stricter than ReadFlags: 1 or "true" is refused here.
        if (!value.is_boolean()) return Refuse(name, "is neither true nor false");
        (name == "ads" ? settings.Ads : settings.Reminders) = value.get<bool>();
        return;
    }
    if (name == "flags" || name == "links") {
        if (!value.is_object()) return Refuse(name, "is no object");
        name == "flags" ? settings.Flags = ReadFlags(value) : settings.Links = ReadLinks(value);
        return;
    }
    for (const auto& entry : TEXTS) {
        if (entry.Name != name) continue;
        if (const auto text = ReadText(name, value, entry.Shape)) settings.*entry.Field = *text;
        return;
    }
    Refuse(name, "is no setting of the game");
}

}  // namespace

ServiceSettings Load() {
    // The player's own folder comes first and the system's after it, so the order of this list is
    // the order of precedence.
    std::istringstream folders(UserFolders::Config().string() + ":" +
                               UserFolders::Variable("XDG_CONFIG_DIRS", "/etc/xdg"));
    for (std::string folder; std::getline(folders, folder, ':');) {
        const fs::path path = fs::path(folder) / UserFolders::EditionName() / "services.json";
        // The XDG rules have relative folders ignored. An empty piece between two colons ends here
        // as well.
        if (!path.is_absolute()) continue;
        // The first file that can be read decides alone: later ones are neither merged in nor
        // tried, even if this one turns out to be no JSON.
        if (const auto text = ReadRegularFile(path)) return Read(*text);
    }
    return {};
}

ServiceSettings Read(std::string_view text) {
    ServiceSettings settings;
    // With exceptions turned off, broken text gives a discarded value, which is no object either,
    // so one check catches both cases.
    const json file = json::parse(text, nullptr, false);
    if (!file.is_object()) {
        Log::Warning("services.json can't be read as a JSON object, so no service is set up.");
        return settings;
    }
    for (const auto& [name, value] : file.items()) ReadEntry(settings, name, value);
    return settings;
}

TextsByKey ReadFlags(const json& object) {
    TextsByKey flags;
    for (const auto& [key, value] : object.items()) {
        if (value.is_null() || value.is_structured()) continue;
        // dump() would put quotation marks around a text, so texts are taken as they are; numbers
        // and truth values have none.
        flags[key] = value.is_string() ? value.get<std::string>() : value.dump();
    }
    return flags;
}

}  // namespace Tavrine::SettingsFile
