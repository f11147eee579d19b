/*
 * Gives each test a private desktop. The constructor points the process environment at a fresh
 * temporary folder, stops the clock, makes the fixture the game's screen and listens to analytics;
 * the destructor undoes this. Tests act through the stage and its services, run frames with Until,
 * and read what the game did from the recorded alert, share sheet, takeover subject and events.
 * Environment, clock, screen and receiver belong to the whole process, so two of these fixtures
 * must not live at once.
 */
#pragma once

#include <fstream>
#include <sstream>

#include "../peers/Peer.h"
#include "../scenarios/CardTest.h"
#include "engine/Stage.h"
#include "services/DesktopServices.h"

namespace Tavrine {

// A life on a desktop of its own: an empty home folder, no programs and no bus until a test brings them.
class DesktopTest : public CardTest, UIManager {
protected:
    DesktopTest() {
        // mkdtemp replaces the six X's in place, so the pattern has to be a writable string.
        std::string pattern = std::filesystem::temp_directory_path() / "home-XXXXXX";
        home = mkdtemp(pattern.data());
        for (const char* name : {"XDG_CONFIG_HOME", "XDG_DATA_HOME", "XDG_CACHE_HOME", "DISPLAY", "MAILER"})
            Set(name, "");
        // Set rather than unset: by the XDG standard an unset XDG_DATA_DIRS means the system's own
        // share folders, whose programs would then turn up in a test.
        for (const char* name : {"HOME", "XDG_DATA_DIRS", "XDG_CONFIG_DIRS", "XDG_RUNTIME_DIR"}) Set(name, home);
        Set("DBUS_SESSION_BUS_ADDRESS", "unix:path=" + (home / "bus").string());
        Set("XDG_CURRENT_DESKTOP", "X-Generic");
        Set("WAYLAND_DISPLAY", "none");  // without a display xdg-open asks no desktop entry
        Set("BROWSER", "false");
        game.Screen = this;
        game.Session = {.PostStartSequence = true};
        TimeFormatter::StopClockAt(TimeFormatter::SafeConvert("03/01/2026 10:00 AM"));
        // Keeping one service's copy stops an event that goes to several from counting twice.
        // Values follow the name without their keys: "a" with x=b and y=c becomes "a b c".
        UIAnalyticsManager::Receiver = [this](auto service, const std::string& name, const auto& parameters) {
            if (service != UIAnalyticsManager::SDKInteraction::CloudAnalytics) return;
            events.push_back(name);
            for (const auto& parameter : parameters) events.back() += " " + parameter.second;
        };
    }
    ~DesktopTest() override {
        UIAnalyticsManager::Receiver = nullptr;
        TimeFormatter::StopClockAt(std::nullopt);
        game.Screen = noScreen;
        game.Session = {};
        for (const auto& [name, value] : before)
            value ? setenv(name.c_str(), value->c_str(), 1) : unsetenv(name.c_str());
        // The stage and its services are members and outlive this body, so the folder may still be
        // in use; the error code keeps a failed removal from throwing out of a destructor.
        std::error_code stillInUse;
        std::filesystem::remove_all(home, stillInUse);
    }

    // Empty: unset.
    void Set(const std::string& name, const std::string& value) {
        const char* old = std::getenv(name.c_str());
        // try_emplace keeps the first value seen, so a variable set twice still returns to what it
        // was before the test.
        before.try_emplace(name, old ? std::optional<std::string>(old) : std::nullopt);
        value.empty() ? unsetenv(name.c_str()) : setenv(name.c_str(), value.c_str(), 1);
    }
    std::filesystem::path Write(const std::string& name, const std::string& text) const {
        std::filesystem::create_directories((home / name).parent_path());
        std::ofstream(home / name) << text;
        return home / name;
    }
    static std::string Read(const std::filesystem::path& path) {
        std::ostringstream text;
        text << std::ifstream(path).rdbuf();
        return text.str();
    }
    static void Wait(std::chrono::seconds time) { TimeFormatter::StopClockAt(TimeFormatter::Now() + time); }
    bool Until(const std::function<bool()>& isSo) { return PassUntil(stage, isSo); }
    void Answer(int button) {
        isAlertOpen = false;
        // The alert is emptied before its callback runs, since the callback may show another
        // alert, which must not be wiped.
        if (const auto answered = std::exchange(alert, {}).Answered) answered(button);
    }

    std::filesystem::path home;
    Engine::Stage stage;
    DesktopServices& services = stage.Root().Attach<DesktopServices>(ServiceSettings{});

    // What the game has shown and told.
    AlertOptions alert;
    bool isAlertOpen = false, isLoading = false;
    ShareSheetOptions sheet;
    std::any takeoverSubject;
    Strings events;

private:
    void ShowAlert(AlertOptions shown) override {
        alert = shown;
        isAlertOpen = true;
    }
    bool IsShowingAlert() const override { return isAlertOpen || isLoading; }
    void StartLoading(const std::string&) override { isLoading = true; }
    void StopLoading(float) override { isLoading = false; }
    void ShowShareSheet(ShareSheetOptions shown) override { sheet = shown; }
    void ShowDarkly(DARKLY_TYPE, std::any subject) override { takeoverSubject = subject; }

    // Initialised before the constructor body replaces game.Screen, so it holds the earlier
    // screen.
    UIManager* const noScreen = game.Screen;
    std::map<std::string, std::optional<std::string>> before;
};

}  // namespace Tavrine
