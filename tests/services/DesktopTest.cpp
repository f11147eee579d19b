// Reminders, taps and links, on a session bus of the test's own.
#include "DesktopTest.h"

#include <sys/stat.h>

#include <future>

#include "core/EncryptionManager.h"
#include "core/Random.h"
#include "core/saving/SavedFiles.h"
#include "lists/MainMenuManager.h"
#include "meta/GameVars.h"
#include "services/desktop/DeepLinkManager.h"
#include "services/desktop/WindowPlaceFile.h"

namespace Tavrine {
namespace {

using namespace std::chrono;
using namespace NotificationManager;
using nlohmann::json;

// ---- Reminders

struct Reminders : DesktopTest {
    ~Reminders() override { CancelLocalNotificationsOnNewSession(); }

    // One note, at 19:30 of the day on which the clock stands.
    static void Leave(const std::string& text) {
        std::ofstream(SavedFiles::Folder() / "reminders.json")
            << json::array({{{"time", "03/01/2026 07:30 PM"}, {"title", "Me & <you>"}, {"text", text}}});
    }
    // Of many schedules.
    std::set<std::string> Titles() {
        std::set<std::string> titles;
        for (int i = 0; i < 30; i++) {
            game.SetPaused(true);
            for (const Notification& note : Scheduled()) titles.insert(note.Title);
        }
        return titles;
    }

    const std::filesystem::path timer = Write(".config/systemd/user/timers.target.wants/ruvalen-reminder.timer", "");
};

TEST_F(Reminders, TwentyEveningsAreScheduledOnLeavingAndCalledOffOnReturning) {
    const uint64_t dice = GameReference::SeedForOtherDice();
    game.SetPaused(true);
    game.SetPaused(true);
    EXPECT_EQ(GameReference::SeedForOtherDice(), dice);
    const auto notes = Scheduled();
    ASSERT_EQ(notes.size(), 20u);
    const auto minute = notes[0].FireTime - (TimeFormatter::Now() + days(1) + 9h);
    EXPECT_TRUE(minute >= 0min && minute <= 58min);
    EXPECT_EQ(notes.back().FireTime, notes[0].FireTime + days(50));
    const auto permissions = std::filesystem::status(SavedFiles::Folder() / "reminders.json").permissions();
    EXPECT_EQ(permissions, std::filesystem::perms(0600));  // it names people
    game.SetPaused(false);
    EXPECT_TRUE(Scheduled().empty());
}

TEST_F(Reminders, NoneWithoutTheSettingTheTimerOrALife) {
    services.Settings.Reminders = false;
    EXPECT_TRUE(Titles().empty());
    services.Settings.Reminders = true;
    const auto life = std::exchange(game.Life, nullptr);
    EXPECT_TRUE(Titles().empty());
    game.Life = life;
    remove(timer);
    EXPECT_TRUE(Titles().empty());
}

TEST_F(Reminders, ANoteNamesOnlyWhoIsThere) {
    const auto namesSomebody = [](const std::string& title) {
        return title.ends_with("is out") || title.ends_with("sighed again");
    };
    EXPECT_TRUE(Titles().contains(Life().Habitat->GetMainHuman()->Name.FirstName + " is out"));
    for (SimPerson* person : Life().Habitat->GetAllAliveHumans()) person->Alive = false;
    EXPECT_TRUE(std::ranges::none_of(Titles(), namesSomebody));
    Begin(HABITAT::SHELTER);  // which has people, but these are notes from a home
    EXPECT_TRUE(std::ranges::none_of(Titles(), namesSomebody));
    EXPECT_TRUE(Titles().contains("It's me"));
    Hero().Alive = false;
    EXPECT_FALSE(Titles().contains("It's me"));
}

TEST_F(Reminders, TodaysNoteIsShownAtItsMinuteAndStaysUntilItIsClosedOrThePlayerIsBack) {
    const Peer bus("session_bus.py");
    Leave("Zoë & <b>I");
    Wait(9h + 30min);
    EXPECT_FALSE(Remind()) << "there is no bus";
    Set("DBUS_SESSION_BUS_ADDRESS", bus.Address);

    for (const auto off : {-31min, minutes(days(1))}) {  // not yet evening, and another day
        Wait(off);
        EXPECT_TRUE(Remind());
        Wait(-off);
    }
    const auto lastsUntilThePlayerIsBack = [](const std::function<void()>& meanwhile) {
        auto reminding = std::async(std::launch::async, Remind);
        meanwhile();
        EXPECT_EQ(reminding.wait_for(200ms), std::future_status::timeout);
        CancelLocalNotificationsOnNewSession();
        EXPECT_TRUE(reminding.get());
        Leave("Zoë & <b>I");
    };
    Wait(-1min);
    lastsUntilThePlayerIsBack([] {});
    EXPECT_TRUE(bus.Heard().empty());

    Wait(1min);
    lastsUntilThePlayerIsBack([&] { Until([&] { return !bus.Heard().empty(); }); });
    ASSERT_EQ(bus.Heard().size(), 2u);
    EXPECT_EQ(bus.Heard()[0]["arguments"],
              json::parse(R"(["Ruvalen", 0, "ruvalen", "Me & <you>", "Zoë &amp; &lt;b>I", [],
                                                           {"desktop-entry": "ruvalen"}, -1])"));
    EXPECT_EQ(bus.Heard()[1]["method"], "CloseNotification");

    bus.Tell({{"dismisses", true}});
    EXPECT_TRUE(Remind());
    EXPECT_EQ(bus.Heard().size(), 3u);
}

// ---- The player's files

using PlayersFiles = DesktopTest;

TEST_F(PlayersFiles, LieWhereTheDesktopKeepsThemOrElseInTheHomeFolder) {
    const std::filesystem::path before = SavedFiles::Folder();
    SavedFiles::UseFolder("");
    EXPECT_EQ(SavedFiles::UnopenedFolder(), home / ".local/share/ruvalen");
    Set("XDG_DATA_HOME", home / "data");
    EXPECT_EQ(SavedFiles::UnopenedFolder(), home / "data/ruvalen");
    SavedFiles::UseFolder(before);
}

// ---- Taps

using Haptic = DesktopTest;

TEST_F(Haptic, TheSettingIsThereWithAMotorAndSwitchesIt) {
    const auto hasRow = [] {
        return std::ranges::count(MainMenuManager::GetSettingsList().ListItemArray, "Haptics", &ListItem::Title) > 0;
    };
    EXPECT_FALSE(hasRow());
    const Peer bus("session_bus.py");
    Set("DBUS_SESSION_BUS_ADDRESS", bus.Address);
    services.JoinDesktop();
    ASSERT_TRUE(Until(hasRow));
    for (const bool isOn : {false, false, true}) {
        game.GameVars.HapticEffects = isOn;
        GameManager::Game = isOn ? GAME::MIVESSA : GAME::RUVALEN;  // tells the taps apart
        services.LightImpact();
    }
    ASSERT_TRUE(Until([&] { return !bus.Heard().empty(); }));
    EXPECT_EQ(bus.Heard()[0]["arguments"], json::parse(R"(["mivessa", "button-pressed", {"profile": "quiet"}, -1])"));
}

// ---- Links

struct DeepLinks : DesktopTest {
    // The codes of the animals that the game has asked a kennel for.
    Strings Redeemed(const Peer& kennel) const {
        Strings codes;
        for (const json& request : kennel.Heard()) {
            const std::string body = request["body"];
            codes.push_back(
                json::parse(EncryptionManager::DecodeAndDecryptString(body, services.Settings.KennelKey))["code"]);
        }
        return codes;
    }
};

TEST_F(DeepLinks, TheLinkOfTheStartWaitsForTheMainScreenAndForAnOpenQuestion) {
    game.Session.PostStartSequence = false;
    auto& links = stage.Root().Attach<DeepLinkManager>();
    links.OnDeepLinkActivated("ruvalen://kennel_code?A1");
    stage.Pass(5);
    game.Session.PostStartSequence = isAlertOpen = true;
    stage.Pass(5);
    EXPECT_EQ(alert.Message, "");
    isAlertOpen = false;
    stage.Pass(0.2f);
    EXPECT_TRUE(alert.Message.ends_with("no kennel is set up."));
}

TEST_F(DeepLinks, AnImpatientPlayerIsAskedOnceAndOfOtherLinksOnlyTheLatestWaits) {
    const Peer kennel("web.py");
    services.Settings = {.CaFile = kennel.CaFile, .KennelAddress = kennel.Address};
    auto& links = stage.Root().Attach<DeepLinkManager>();
    const auto click = [&](const std::string& code) {
        links.OnDeepLinkActivated("ruvalen://kennel_code?" + code);
        stage.Pass(1);
    };
    for (const char* code : {"A1", "A1", "B2", "C3", "A1"}) click(code);
    for (int question = 0; question < 2; question++) {
        ASSERT_TRUE(alert.Message.starts_with("Somebody is sending you an animal."));
        Answer(0);
        click(question == 0 ? "A1" : "C3");
        ASSERT_TRUE(Until([&] { return isAlertOpen; }));
        EXPECT_TRUE(alert.Message.starts_with("An error occurred"));
        Answer(0);
        stage.Pass(1);
    }
    EXPECT_FALSE(isAlertOpen);
    EXPECT_EQ(Redeemed(kennel), (Strings{"A1", "C3"}));
}

TEST_F(DeepLinks, ASecondStartHandsItsLinkOverAndOnlyAYesSpendsTheCode) {
    const Peer kennel("web.py");
    services.Settings = {.CaFile = kennel.CaFile, .KennelAddress = kennel.Address};
    services.JoinDesktop();
    for (const auto& [code, answer] : {std::pair{"refused", 1}, {"taken", 0}}) {
        ASSERT_TRUE(DeepLinkManager::HandOver("ruvalen://" + std::string(10'000, 'x')));
        ASSERT_TRUE(DeepLinkManager::HandOver(std::string("mivessa://kennel_code?") + code + "\nruvalen://?smuggled"));
        ASSERT_TRUE(Until([&] { return alert.Answered != nullptr; }));
        Answer(answer);
    }
    ASSERT_TRUE(Until([&] { return !kennel.Heard().empty(); }));
    EXPECT_EQ(Redeemed(kennel), Strings{"taken"});
}

// ---- The window's place

TEST_F(DesktopTest, TheWindowComesBackToItsPlaceWhateverLiesInThatOfItsFile) {
    const auto path = Write(".config/ruvalen/window", "");
    std::filesystem::remove(path);
    ASSERT_EQ(mkfifo(path.c_str(), 0600), 0);
    EXPECT_FALSE(WindowPlaceFile::Load()) << "a pipe";
    WindowPlaceFile::Save({.Left = -5, .Top = 10, .Width = 360, .Height = 640, .IsMaximised = true});
    const auto place = WindowPlaceFile::Load();
    ASSERT_TRUE(place);
    EXPECT_EQ(std::tuple(place->Left, place->Height, place->IsMaximised), std::tuple(-5, 640, true));
}

}  // namespace
}  // namespace Tavrine
