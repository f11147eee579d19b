/*
 * Picks lines that fit the current life, fills in names, dates them over the coming weeks and
 * stores them as JSON; a later run reads them back and hands today's to the desktop's notification
 * service. The file is the one link between the two processes. Remind and Show keep rereading it
 * through Scheduled, so deleting it is how a running game tells a waiting reminder to stop. A note
 * is recognised by its time, title and text together, so a file rewritten with other notes ends
 * the wait as well.
 */
#include "services/desktop/NotificationManager.h"

#include <fstream>
#include <thread>

#include "content/Edition.h"
#include "content/People.h"
#include "core/BusinessManager.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/RegularFile.h"
#include "core/UserFolders.h"
#include "core/saving/SavedFiles.h"
#include "data/DogsAndCats.h"
#include "engine/Log.h"
#include "services/desktop/SessionBus.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPerson.h"
#include "world/telling/BracketParser.h"

namespace Tavrine::NotificationManager {

namespace fs = std::filesystem;
using namespace std::chrono;
using nlohmann::json;

namespace {

// Counted from the day the game is left, so that day itself gets no note. The values must stay
// distinct, which keeps it to one note an evening.
constexpr int DAYS_AHEAD[] = {1, 2, 3, 4, 7, 8, 9, 12, 14, 16, 18, 21, 24, 27, 30, 33, 37, 41, 46, 51};
constexpr hours EVENING(19);  // the timer's hour too
// Below 60, so a note stays within the hour that begins at EVENING.
constexpr int MINUTES_TO_CHOOSE_FROM = 59;
constexpr seconds BETWEEN_LOOKS_AT_THE_FILE(1);

constexpr SessionBus::Service NOTIFICATIONS = {"org.freedesktop.Notifications", "/org/freedesktop/Notifications",
                                               "org.freedesktop.Notifications"};

// Not one of the saved files: it has no previous copy, and Remind must leave a running game's folder alone.
fs::path File() {
    return SavedFiles::UnopenedFolder() / "reminders.json";
}

// Enabling a user timer leaves a link in timers.target.wants, so one that is installed but not
// enabled counts as none. A link whose unit file is gone doesn't count either, because exists
// follows it. An error on the way also means no.
bool NotificationsAvailable() {
    const std::string timer = UserFolders::EditionName() + "-reminder.timer";
    std::error_code missing;
    return GameManager::Inst().Services->Settings.Reminders &&
           fs::exists(UserFolders::Config() / "systemd/user/timers.target.wants" / timer, missing);
}

// ---- What the hero writes

bool IsHeroEligibleForNotificationVoice(const DataNotificationVoice& row, const Life& life) {
    const SimHabitat& home = *life.Habitat;
    const auto names = [&row](const char* token) {
        return (row.Title + row.NotificationString).find(token) != std::string::npos;
    };
    // A row that names somebody is dropped when nobody can fill the name: <human> needs a living
    // human in the home, <owner> a main human who is alive. Without a living hero only rows that
    // don't require one are left.
    const SimPerson* owner = home.GetMainHuman();
    return (life.Hero->Alive || !row.RequiresHero) && row.FitsSpecies(life.Hero->PetType()->SuperPetType) &&
           row.FitsHabitat(home.HabitatType) && !(names("<human>") && home.GetAllAliveHumans().empty()) &&
           !(names("<owner>") && !(owner && owner->Alive));
}

Notification CreateNotification(const DataNotificationVoice& row, const SimHabitat& home, DateTime fireTime) {
    BracketParser parser;
    // Drawn once for each note, so a <human> in the title and one in the text are the same person.
    if (const SimPerson* human = GameReference::PickRandom(home.GetAllAliveHumans()))
        parser.Set("human", human->Name.FirstName);
    if (const SimPerson* owner = home.GetMainHuman()) parser.Set("owner", owner->Name.FirstName);
    return {fireTime, parser.GetParsedNarrativeString(row.Title),
            parser.GetParsedNarrativeString(row.NotificationString)};
}

std::vector<Notification> DeepDailyNotifications(const Life& life) {
    auto rows = DataHub::GetRandomNotificationVoiceForVoice.All(NOTIFICATION_TYPE::VOICE_HERO);
    std::erase_if(rows, [&life](const auto* row) { return !IsHeroEligibleForNotificationVoice(*row, life); });
    if (rows.empty()) return {};

    const GameReference::WithOtherDice dice;
    const minutes minute(GameReference::GetRandomNumber(0, MINUTES_TO_CHOOSE_FROM));
    // Cut down to midnight first, then hour and minute are added. Left on the 10th at 15:20 with a
    // minute of 25, the game gets its first note on the 11th at 19:25 and the last one 51 days
    // after the 10th. The whole series shares the minute.
    const DateTime tonight = floor<days>(TimeFormatter::Now()) + EVENING + minute;
    std::vector<Notification> notes;
    for (const int ahead : DAYS_AHEAD) {
        notes.push_back(CreateNotification(*GameReference::PickRandom(rows), *life.Habitat, tonight + days(ahead)));
    }
    return notes;
}

// ---- In the evening

// A note's text is markup; its title is not.
std::string WithoutMarkup(std::string_view text) {
    std::string escaped;
    // Going letter by letter keeps the ampersand of an entity just put in from being escaped
    // again.
    for (const char letter : text) escaped += letter == '&' ? "&amp;" : letter == '<' ? "&lt;" : std::string(1, letter);
    return escaped;
}

// Reads the file anew at each call. It turns false once the file is gone, can't be parsed or holds
// other notes.
bool IsScheduled(const Notification& note) {
    return std::ranges::count(Scheduled(), note) > 0;
}

void Show(const Notification& note) {
    SessionBus bus;
    bus.ListenFor(NOTIFICATIONS.Interface, "NotificationClosed");
    constexpr int ReplacesNone = 0, AsLongAsUsual = -1;
    const std::string edition = UserFolders::EditionName();
    const json hints = {{"desktop-entry", json::array({"s", edition})}};
    // The list needs one value for each type of the signature, in the same order. The reply's
    // first value is the number the service has given this note, by which it is closed or
    // recognised later.
    const json number = bus.Call(NOTIFICATIONS, "Notify", "susssasa{sv}i",
                                 {GameReference::AppName(), ReplacesNone, edition, note.Title, WithoutMarkup(note.Text),
                                  json::array(), hints, AsLongAsUsual})
                            .at(0);
    // NextSignal waits a second at most, so the file is looked at again about that often even when
    // no signal comes.
    while (IsScheduled(note)) {
        const auto closed = bus.NextSignal(BETWEEN_LOOKS_AT_THE_FILE);
        // The signal may be about another note, so the number has to match.
        if (closed && closed->Values.at(0) == number) return;
    }
    bus.Call(NOTIFICATIONS, "CloseNotification", "u", json::array({number}));
}

}  // namespace

void SetLocalNotificationsOnClose() {
    const Life* life = GameManager::Inst().Life.get();
    if (!life || !NotificationsAvailable()) return;
    // Null until the first push_back makes it a list; null counts as empty too.
    json notes;
    for (const auto& [fireTime, title, text] : DeepDailyNotifications(*life)) {
        notes.push_back({{"time", TimeFormatter::SetDateString(fireTime)}, {"title", title}, {"text", text}});
    }
    if (notes.empty()) return;
    std::ofstream file(File());
    std::error_code missing;
    // The stream has created the file by now, and no text has gone into it yet.
    fs::permissions(File(), fs::perms::owner_read | fs::perms::owner_write, missing);  // as saved files have them
    // A name with broken UTF-8 gets replacement characters, where the default handler would throw.
    // The flush in endl lets the check below see a failed write.
    file << notes.dump(1, ' ', false, json::error_handler_t::replace) << std::endl;
    if (!file) Log::Warning("The reminders can't be written.");
}

void CancelLocalNotificationsOnNewSession() {
    std::error_code missing;
    fs::remove(File(), missing);
}

std::vector<Notification> Scheduled() {
    const std::optional<std::string> file = ReadRegularFile(File());
    std::vector<Notification> notes;
    try {
        // Without a file this loops over null, which means not at all. A fault in the JSON as a
        // whole gives no notes; a fault in one entry keeps those before it.
        for (const json& note : file ? json::parse(*file) : json()) {
            notes.push_back(
                {TimeFormatter::SafeConvert(note.at("time").get<std::string>()), note.at("title"), note.at("text")});
        }
    } catch (const json::exception& fault) {
        Log::Warning(std::string("The reminders can't be read: ") + fault.what());
    }
    return notes;
}

// A timer that was missed comes at the next login. Before the evening there is nothing to do then: it comes again.
bool Remind() try {
    const DateTime now = TimeFormatter::Now();
    const local_days today = floor<days>(now);
    for (const Notification& note : Scheduled()) {
        // Started at 21:00, a note for 19:25 is still shown, and at once, since its minute has
        // passed.
        if (floor<days>(note.FireTime) != today || now < today + EVENING) continue;
        // Short naps let the wait end soon after the player is back. Asking the clock each time
        // also holds after the machine has been suspended, when one long sleep would end late.
        while (TimeFormatter::Now() < note.FireTime && IsScheduled(note))
            std::this_thread::sleep_for(BETWEEN_LOOKS_AT_THE_FILE);
        if (IsScheduled(note)) Show(note);
    }
    return true;
} catch (const std::exception& fault) {
    Log::Warning(std::string("The reminder can't be shown: ") + fault.what());
    return false;
}

}  // namespace Tavrine::NotificationManager
