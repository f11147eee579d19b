#include <gtest/gtest.h>

#include <fstream>

#include "core/DictionaryFiles.h"
#include "core/saving/SavedFiles.h"
#include "core/saving/SavedStream.h"
#include "engine/WebRequest.h"
#include "services/QuillonManager.h"
#include "services/SemaphoreManager.h"
#include "services/SettingsFile.h"

namespace Tavrine {
namespace {

using namespace std::chrono;

TEST(ServiceSettings, ABadEntryIsAbsentAndSpoilsNoOther) {
    const ServiceSettings settings = SettingsFile::Read(R"({
        "ads": true, "reminders": "no", "nonsense": 1,
        "flags": {"misc1": 5, "misc5": "1", "misc6": true, "gdpr": null},
        "flagsAddress": "https://flags.example/game/",
        "kennelAddress": "http://kennel.example", "kennelKey": 7,
        "challengesAddress": "http://localhost:8080",
        "reviewPage": "file:///etc/passwd",
        "links": {"support": "https://help.example/", "shop": "--help", "elsewhere": "https://a.example"},
        "mailServer": "smtp://me:secret@mail.example", "mailbox": "a@b.example\r\nBcc: c"})");
    EXPECT_TRUE(settings.Ads);
    EXPECT_TRUE(settings.Reminders);
    EXPECT_EQ(settings.Flags, (TextsByKey{{"misc1", "5"}, {"misc5", "1"}, {"misc6", "true"}}));
    EXPECT_EQ(settings.FlagsAddress, "https://flags.example/game");
    EXPECT_EQ(settings.ChallengesAddress, "http://localhost:8080");
    EXPECT_EQ(settings.KennelKey, ServiceSettings().KennelKey);
    EXPECT_EQ(settings.Links, (TextsByKey{{"support", "https://help.example/"}}));
    EXPECT_EQ(settings.KennelAddress + settings.ReviewPage + settings.MailServer + settings.Mailbox, "");

    for (const char* broken : {"", R"({"ads": true)", "[true]"}) EXPECT_FALSE(SettingsFile::Read(broken).Ads);
}

TEST(ServiceSettings, NoOtherMachinePassesForThisOne) {
    for (const char* near : {"http://localhost", "http://127.0.0.1:80/a", "smtp://127.1.2.3:587", "http://[::1]:8?a"}) {
        EXPECT_TRUE(Engine::IsOnThisMachine(near)) << near;
    }
    for (const char* far : {"", "http://localhost.example", "http://127.0.0.1.example", "http://localhost:1@a.example",
                            "http://a.example/127.0.0.1", "a.example/?b://localhost", "http://128.0.0.1"}) {
        EXPECT_FALSE(Engine::IsOnThisMachine(far)) << far;
    }
}

TEST(ServiceSettings, ThePlayersOwnFileHidesTheSystems) {
    const std::filesystem::path root = SavedFiles::Folder() / "config";
    const auto write = [&](const std::string& folder) {
        std::filesystem::create_directories(root / folder / "ruvalen");
        std::ofstream(root / folder / "ruvalen/services.json") << R"({"eventsKey": ")" << folder << R"("})";
    };
    setenv("XDG_CONFIG_HOME", (root / "own").c_str(), true);
    setenv("XDG_CONFIG_DIRS", ((root / "none").string() + ":" + (root / "system").string()).c_str(), true);
    EXPECT_EQ(SettingsFile::Load().EventsKey, "");
    for (const char* folder : {"system", "own"}) {
        write(folder);
        EXPECT_EQ(SettingsFile::Load().EventsKey, folder);
    }
}

struct StoredFlags : testing::Test {
    ~StoredFlags() override { SavedFiles::Remove("LiveDictionary"); }

    static std::optional<TextsByKey> OfTheNextRun() {
        SemaphoreManager next;
        next.InitializeDictionary();
        return next.LiveDictionary;
    }

    const sys_seconds noon = sys_days(2026y / March / 1) + 12h;
    SemaphoreManager flags;
};

TEST_F(StoredFlags, OnlyAReplyThatTellsTheTimeOutlivesTheRun) {
    flags.ParseLiveDictionary(R"({"misc3": 1})", noon);
    EXPECT_EQ(flags.LiveDictionary, (TextsByKey{{"misc3", "1"}}));
    EXPECT_THROW(flags.ParseLiveDictionary(R"({"misc3": 2, "serverTime": "2026/02/30 12:00:00"})", noon),
                 std::invalid_argument);
    EXPECT_THROW(flags.ParseLiveDictionary("null", noon), std::invalid_argument);
    EXPECT_EQ(flags.LiveDictionary->at("misc3"), "2");
    EXPECT_FALSE(OfTheNextRun());

    flags.ParseLiveDictionary(R"({"misc1": 5, "misc2": 9, "serverTime": "2026/03/01 12:00:00"})", noon);
    flags.ParseLiveDictionary(R"({"misc1": 7})", noon + 24h);
    EXPECT_EQ(flags.LiveDictionary->at("misc1"), "7");
    EXPECT_EQ(flags.LiveDictionary->at("misc2"), "9");
    EXPECT_EQ(flags.LiveDictionary->at("HonestAboutDeviceTime"), "1") << "yesterday's time proves nothing";
    EXPECT_FALSE(flags.LiveDictionary->contains("misc3"));
    EXPECT_EQ(OfTheNextRun()->at("misc1"), "5");
}

TEST_F(StoredFlags, ADamagedFileIsAbsentUntilTheNextReply) {
    const std::filesystem::path before = SavedFiles::Folder();
    SavedFiles::UseFolder(before / "damaged-flags");
    std::ofstream(SavedFiles::Folder() / "LiveDictionary") << "chewed";
    EXPECT_FALSE(OfTheNextRun());
    flags.ParseLiveDictionary(R"({"misc1": 5, "serverTime": "2026/03/01 12:00:00"})", noon);
    EXPECT_EQ(OfTheNextRun()->at("misc1"), "5");
    SavedFiles::UseFolder(before);
}

TEST_F(StoredFlags, AWrongClockIsRememberedForTwoDays) {
    const struct {
        std::string Server;
        seconds Clock;  // after noon
        std::string Honest;
    } checks[] = {{"2026/03/01 12:00:00", 599s, "1"},
                  {"2026/03/01 12:00:00", -600s, "0"},
                  {"2026/03/03 12:59:00", 48h + 59min, "0"},
                  {"2026/03/03 13:00:00", 49h, "1"},
                  {"9999/01/01 00:00:00", 50h, "0"}};
    for (const auto& [server, clock, honest] : checks) {
        flags.ParseLiveDictionary(R"({"serverTime": ")" + server + R"("})", noon + clock);
        EXPECT_EQ(OfTheNextRun()->at("HonestAboutDeviceTime"), honest) << server << " " << clock.count();
    }
}

TEST(ViewCounts, AnEntryThatIsNoNumberStartsAnew) {
    DictionaryFiles::SaveDictionary(
        {{"Bath", SavedStream::Write(4)}, {"Vet", SavedStream::Write(std::string("often"))}}, "quillon");
    for (const auto& [card, count] : {std::pair{"Vet", 0}, {"Walk", 0}, {"Bath", 4}}) {
        EXPECT_EQ(QuillonManager::GetViewCountForScenarioName(card), count);
        QuillonManager::IncrementViewCountForScenarioName(card);
        EXPECT_EQ(QuillonManager::GetViewCountForScenarioName(card), count + 1);
    }
}

}  // namespace
}  // namespace Tavrine
