// The game's own services, talking to servers on this machine.
#include <fstream>

#include "../LoggedErrors.h"
#include "../peers/Peer.h"
#include "../scenarios/CardTest.h"
#include "content/Switches.h"
#include "core/EncryptionManager.h"
#include "core/saving/SavedFiles.h"
#include "engine/Stage.h"
#include "meta/GameVars.h"
#include "meta/SaveGameManager.h"
#include "meta/SaveSlotManager.h"
#include "services/DesktopServices.h"
#include "services/DiagnosticsEmail.h"

namespace Tavrine {
namespace {

using namespace std::chrono_literals;
using nlohmann::json;

// Runs the real services against local peers. Connect has to come first, since it builds the stage
// and sets services; calling it again plays a restart in which only what was saved survives.
class Servers : public CardTest, UIManager {
protected:
    Servers() {
        game.Screen = this;
        TimeFormatter::StopClockAt(TimeFormatter::Now());
    }
    ~Servers() override {
        // Destroying the services can still send waiting events, so it happens while this fixture
        // is whole and still the game's screen.
        stage.reset();
        game.Screen = noScreen;
    }

    // As in a new run of the game.
    void Connect(const ServiceSettings& settings) {
        // Destroys the previous stage with its services before building the new one, so pointers
        // and references into the old one end here.
        stage.emplace();
        game.Session = {};
        services = &stage->Root().Attach<DesktopServices>(settings);
    }
    void AskForFlags() {
        bool ended = false;
        services->RunSemaphore([&ended] { ended = true; });
        // The callback has to come after a failed fetch as well; the failure cases rely on this
        // wait ending.
        ASSERT_TRUE(PassUntil(*stage, [&ended] { return ended; }));
    }
    static void Wait(std::chrono::minutes time) { TimeFormatter::StopClockAt(TimeFormatter::Now() + time); }

    std::optional<Engine::Stage> stage;
    DesktopServices* services = nullptr;
    std::function<void()> accept;
    std::string alert;

private:
    // Keeps the callback instead of calling it, so the test decides when the player agrees.
    void ShowGDPRPolicy(std::function<void()> accepted) override { accept = accepted; }
    void ShowAlert(AlertOptions shown) override { alert = shown.Message; }

    UIManager* const noScreen = game.Screen;
};

// ---- Flags

TEST_F(Servers, FetchedFlagsLieOverTheSettingsAndAreKeptForTheirServer) {
    const Peer server("web.py");
    // The settings name no FlagsKey, so this reply is sealed with the app's name, which the
    // services then use.
    server.Tell({{"key", "net.didozaruzer.zidadar"},
                 {"text", R"({"misc6": 1, "misc1": "5", "motto": "Zoë \"W\"", "serverTime": "2026/03/01 12:00:00"})"}});
    const ServiceSettings settings = {
        .Flags = {{"misc6", "0"}, {"misc3", "1"}}, .CaFile = server.CaFile, .FlagsAddress = server.Address};
    Connect(settings);
    EXPECT_EQ(services->RemoteFlag("gdpr"), "1");
    AskForFlags();
    EXPECT_EQ(server.Heard().at(0)["path"], std::string("/sec/net.didozaruzer.zidadar/") + GameManager::Version);
    EXPECT_TRUE(GameReference::AreLightningRodsOn());
    // A setting that the reply does not mention stays in force. gdpr is different: it reads "1"
    // before the fetch and is empty after a reply that leaves it out.
    EXPECT_EQ(services->RemoteFlag("misc3"), "1");
    EXPECT_EQ(services->RemoteFlag("motto"), "Zoë \"W\"");
    EXPECT_EQ(services->RemoteFlag("gdpr"), "");

    // The waits add up: after 9 minutes the first answer still serves and the server has heard 1
    // request; 1 minute later, at 10, asking again makes the second.
    for (const auto& [later, requests] : {std::pair{9min, 1u}, {1min, 2u}}) {
        Wait(later);
        AskForFlags();
        EXPECT_EQ(server.Heard().size(), requests);
    }

    Connect(settings);
    // Read without asking again, so the value comes from what the earlier run kept. With no server
    // set, as below, the kept flags do not apply.
    EXPECT_EQ(services->RemoteFlag("misc1"), "5");
    Connect({});
    EXPECT_EQ(services->RemoteFlag("misc1"), "");
}

TEST_F(Servers, AFetchThatFailsEndsAndChangesNothing) {
    const Peer server("web.py"), misnamed("web.py", "misnamed");
    const json good = {{"key", "sesame"}, {"text", R"({"gdpr": 0})"}};
    // insert skips keys that are already there, so the change wins over good: with status 500 the
    // key and text are still the good ones.
    const auto with = [&good](json change) { return change.insert(good.begin(), good.end()), change; };
    // All the failing replies but the HTML one carry a gdpr of 0, so a game that wrongly took one
    // would read "0" where "1" is expected. The last is valid JSON as well and fails by its size
    // alone, with 32768 letters of padding.
    const struct {
        const char* What;
        const Peer& Server;
        std::string CaFile;
        json Reply;
        // What the flag reads when a fetch brings nothing; only the first case overrides it.
        std::string Gdpr = "1";
    } cases[] = {
        {"all is well", server, server.CaFile, good, "0"},
        {"an unknown authority", server, "", good},
        {"a certificate for another name", misnamed, misnamed.CaFile, good},
        {"an error", server, server.CaFile, with({{"status", 500}})},
        {"another key", server, server.CaFile, with({{"key", "barley"}})},
        {"no cipher", server, server.CaFile, {{"text", "<html>"}}},
        {"too many", server, server.CaFile,
         with({{"text", R"({"gdpr": 0, "a": ")" + std::string(1 << 15, 'a') + "\"}"}})},
    };
    for (const auto& [what, peer, caFile, reply, gdpr] : cases) {
        peer.Tell(reply);
        Connect({.CaFile = caFile, .FlagsAddress = peer.Address, .FlagsKey = "sesame"});
        AskForFlags();
        EXPECT_EQ(services->RemoteFlag("gdpr"), gdpr) << what;
    }
}

// ---- Events

TEST_F(Servers, NoEventLeavesThatHappenedBeforeConsent) {
    const Peer server("web.py");
    Connect({.Flags = {{"gdpr", "1"}}, .CaFile = server.CaFile, .EventsAddress = server.Address + "/events"});
    game.SetPaused(false);
    UIAnalyticsManager::LogEvent("before_the_question");
    ASSERT_TRUE(PassUntil(*stage, [this] { return accept != nullptr; }));
    UIAnalyticsManager::LogEvent("before_the_answer");

    // Consent opens the way for later events only: neither of the two logged before this call is
    // in the request checked below.
    accept();
    UIAnalyticsManager::LogEvent("Good Dog", {{"trick", "Sit!"}});
    UIAnalyticsManager::LogAttributionEvent("af_shared");
    // One long step makes the queue due, so that everything logged since consent leaves in a
    // single request.
    stage->Frame(30);
    ASSERT_TRUE(PassUntil(*stage, [&] { return !server.Heard().empty(); }));
    const json request = server.Heard()[0];
    EXPECT_EQ(request["path"], "/events");
    json body = json::parse(request["body"].get<std::string>());
    // One call can make several entries: LogEvent reaches EventAnalytics and CloudAnalytics, an
    // attribution event reaches Attribution and CloudAnalytics. Names and values are tidied on the
    // way, "Good Dog" to good_dog and "Sit!" to sit.
    EXPECT_EQ(body["events"], R"([{"service": "GameMetrics", "name": "session_start"},
        {"service": "EventAnalytics", "name": "good_dog", "parameters": {"trick": "sit"}},
        {"service": "CloudAnalytics", "name": "good_dog", "parameters": {"trick": "sit"}},
        {"service": "Attribution", "name": "af_shared"}, {"service": "CloudAnalytics", "name": "af_shared"}])"_json);
    // With the events taken out, comparing the rest as a whole also proves that nothing beyond
    // these three fields is sent.
    body.erase("events");
    EXPECT_EQ(body,
              (json{{"app", "net.didozaruzer.zidadar"}, {"version", GameManager::Version}, {"platform", "Linux"}}));

    // What still waits leaves with the game, but nothing of the makers' own play.
    UIAnalyticsManager::LogEvent("goodbye");
    GameManager::DevMode = true;
    UIAnalyticsManager::LogEvent("testing");
    // Destroying the stage sends what waits before it returns, so no frames are needed. The 2
    // events are both goodbye, one for each service; the one logged in DevMode adds none.
    stage.reset();
    ASSERT_EQ(server.Heard().size(), 2u);
    EXPECT_EQ(json::parse(server.Heard()[1]["body"].get<std::string>())["events"].size(), 2u);
}

// ---- Reports

struct Reports : Servers {
    // Token 2 is among those sampled in the table further down; token 1 would not be.
    Reports() { game.GameVars.InstallToken = 2; }

    ServiceSettings With(const Peer& server, const std::string& password = "open sesame") {
        const std::filesystem::path file = server.Folder / "password";
        std::ofstream(file) << password << "\n";
        // Only the owner may read the file. With 0640 the sending is refused, as a later test
        // shows. The line break written after the password does not count as part of it.
        std::filesystem::permissions(file, std::filesystem::perms(0600));
        return {.CaFile = server.CaFile,
                .MailServer = server.Address,
                .Mailbox = "reports@example.org",
                .MailPasswordFile = file};
    }
    void Finish() {
        // Ends on failure as well as success, so a test still has to look at the alert or at what
        // the server heard.
        ASSERT_TRUE(PassUntil(*stage, [this] { return !services->Diagnostics.IsSending(); }));
    }
};

TEST_F(Reports, CarryTheLatestFilesByteForByte) {
    for (Hero().Age = 8; Hero().Age <= 11; Hero().Age++) ASSERT_TRUE(SaveGameManager::SaveCurrentLifeNow());
    // The loop leaves the age at 12, for which nothing was saved, so it goes back to the last one
    // that was.
    Hero().Age = 11;
    // Saved twice because the mail is checked below for an older copy, MissionVars.previous, which
    // must stay behind.
    for (int copies = 0; copies < 2; copies++) {
        game.GameVars.SaveGameVars();
        SavedFiles::Finish();
    }
    const Peer server("mailbox_server.py");
    Connect(With(server));
    services->Diagnostics.SendGameFiles();
    Finish();
    EXPECT_EQ(alert, "The files were sent.");

    json mail = server.Heard().at(0);
    EXPECT_EQ(mail["greeting"], "localhost");
    EXPECT_EQ(mail["recipients"], json::array({"reports@example.org"}));
    EXPECT_TRUE(mail["headers"].contains("Date") && mail["headers"].contains("Message-ID"));
    EXPECT_NE(mail["body"].get<std::string>().find("Files sent could not track exception"), std::string::npos);
    const std::string slot = SaveSlotManager::FolderOfSlot(SaveSlotManager::Manager().CurrentSlotIndexZI) + "/";
    for (const std::filesystem::path name : Strings{"MissionVars", "saveslotarray", slot + "savedLife.data",
                                                    slot + "savedLife-age9.data", slot + "savedLife-age11.data"}) {
        std::ostringstream bytes;
        bytes << std::ifstream(SavedFiles::Folder() / name).rdbuf();
        // Attachments go by bare file name, without the slot's folder. A missing one reads as null
        // and fails the comparison. EXPECT_TRUE keeps a failure from printing whole files.
        EXPECT_TRUE(mail["files"][name.filename().string()] == EncryptionManager::EncodeBase64String(bytes.str()))
            << name;
    }
    EXPECT_FALSE(mail["files"].contains("savedLife-age8.data"));
    EXPECT_FALSE(mail["files"].contains("MissionVars.previous"));

    services->Diagnostics.SendGameFiles();
    Finish();
    // A second report has the same subject as the first.
    EXPECT_EQ(server.Heard().at(1)["headers"]["Subject"], mail["headers"]["Subject"]);
}

TEST_F(Reports, NeitherFilesNorPasswordReachAServerInDoubt) {
    const Peer server("mailbox_server.py"), plain("mailbox_server.py", "plain"),
        misnamed("mailbox_server.py", "misnamed");
    // Each attempt runs as a new start of the game and counts as refused only if the player is
    // told so.
    const auto isRefused = [this](const ServiceSettings& settings) {
        Connect(settings);
        alert = "";
        services->Diagnostics.SendGameFiles();
        Finish();
        return alert.starts_with("The files could not be sent");
    };
    EXPECT_TRUE(isRefused(With(plain)));
    EXPECT_TRUE(isRefused(With(misnamed)));
    EXPECT_TRUE(isRefused(With(server, "open barley")));
    ServiceSettings settings = With(server);
    // The right server and password, but an authority that did not sign for this server.
    settings.CaFile = misnamed.CaFile;
    EXPECT_TRUE(isRefused(settings));
    settings = With(server);
    // Has to follow With, which sets the file back to 0600 each time.
    std::filesystem::permissions(settings.MailPasswordFile, std::filesystem::perms(0640));
    EXPECT_TRUE(isRefused(settings));
    for (const Peer* peer : {&server, &plain, &misnamed}) EXPECT_TRUE(peer->Heard().empty());

    Connect({});
    services->Diagnostics.SendGameFiles();
    // Without a mailbox the answer comes at once, so there is nothing to wait for.
    EXPECT_EQ(alert, "No mailbox is set, so nothing was sent.");
}

TEST_F(Reports, ComeFromTheInstallationsThatTheFlagsAskFor) {
    // Sampled is the outcome for a report without a cause, Forced that for a failed save. With
    // misc2 at 2, token 2 is sampled and 3 is not, and an unreadable "many" gives the same. Token
    // 1 is sampled in no row, even at 100 with consent. A failed save is reported whatever the
    // token, except where gdpr is 1 and GDPRAcceptReports is false.
    const struct {
        TextsByKey Flags;
        int Token;
        bool Agreed, Sampled, Forced;
    } cases[] = {
        {{{"gdpr", "0"}, {"misc2", "2"}}, 2, false, true, true},
        {{{"gdpr", "0"}, {"misc2", "2"}}, 3, false, false, true},
        {{{"gdpr", "0"}, {"misc2", "many"}}, 2, false, true, true},
        {{{"gdpr", "0"}, {"misc2", "many"}}, 3, false, false, true},
        {{{"gdpr", "0"}}, 1, false, false, true},
        {{{"misc2", "100"}}, 1, false, false, true},
        {{{"gdpr", "1"}, {"misc2", "100"}}, 1, false, false, false},
        {{{"gdpr", "1"}, {"misc2", "100"}}, 1, true, false, true},
    };
    for (const auto& [flags, token, agreed, sampled, forced] : cases) {
        game.GameVars.InstallToken = token;
        game.GameVars.GDPRAccept = true;  // which is no yes to reports
        game.GameVars.GDPRAcceptReports = agreed;
        for (const auto& [cause, isSent] : {std::pair{"", sampled}, {"Save Game Exception", forced}}) {
            // Only whether a sending starts is checked, so no server has to answer. Connecting
            // anew for each cause keeps one report from holding back the next.
            Connect({.Flags = flags, .MailServer = "smtp://127.0.0.1:1", .Mailbox = "reports@example.org"});
            services->SendEmail("It broke", cause);
            EXPECT_EQ(services->Diagnostics.IsSending(), isSent) << json(flags) << token << cause;
        }
    }
}

TEST_F(Reports, ComeOnceADayAndOnceForEachLoss) {
    const Peer server("mailbox_server.py");
    ServiceSettings settings = With(server);
    settings.Flags = {{"gdpr", "0"}, {"misc2", "100"}};
    Connect(settings);
    // Fails twice and returns the total of mails so far, so a total that grows by one shows that
    // the repeat was held back.
    const auto mailsAfter = [&](const std::function<void()>& failure) {
        failure();
        failure();
        Finish();
        return server.Heard().size();
    };
    const auto showBrokenCard = [this] {
        struct Broken : Scenario {
            Broken() : Scenario("Broken") {}
            void RefreshScenario() override { throw std::runtime_error("no ball"); }
        };
        Show(std::make_shared<Broken>());
    };
    EXPECT_EQ(mailsAfter(showBrokenCard), 1u);
    EXPECT_NE(server.Heard().at(0)["body"].get<std::string>().find("no ball"), std::string::npos);
    // After exactly 24 hours, 1440 minutes, the same failure is still held back; one minute more
    // lets it through.
    Wait(1440min);
    EXPECT_EQ(mailsAfter(showBrokenCard), 1u);
    Wait(1min);
    EXPECT_EQ(mailsAfter(showBrokenCard), 2u);
    // Three rounds of two failures: each one is logged, though only two were mailed.
    EXPECT_EQ(LoggedErrors("no ball"), 6);

    // A lost save is reported although another mail has just gone out. Finish puts the damaged
    // file on disk before it is read; the second round damages and reads the same slot again, yet
    // the total rises only from 2 to 3.
    EXPECT_EQ(mailsAfter([] {
                  SavedFiles::Write(SaveSlotManager::FolderOfSlot(9) + "/savedLife.data", "chewed");
                  SavedFiles::Finish();
                  SaveGameManager::GetSavedLifeInSlot(9);
                  SavedFiles::TakeNotices();
              }),
              3u);
    EXPECT_NE(server.Heard().at(2)["body"].get<std::string>().find("Get Saved Life Exception"), std::string::npos);
}

}  // namespace
}  // namespace Tavrine
