/*
 * Starts the program: main reads the command line, picks the game and either runs the reminder or
 * calls Play. Play claims the saved files, builds the stage with its services and stays in the
 * window until it closes. The result comes back as exit code 0 for success, 1 for failure and 2
 * for a wrong command line.
 */
#include <cstdio>
#include <cstdlib>
#include <string>
#include <vector>

#include "content/Edition.h"
#include "core/GameManager.h"
#include "core/UserFolders.h"
#include "core/saving/SavedFiles.h"
#include "engine/Log.h"
#include "engine/ScreenReader.h"
#include "engine/Stage.h"
#include "engine/Window.h"
#include "meta/SaveGameManager.h"
#include "services/DesktopServices.h"
#include "services/SettingsFile.h"
#include "services/desktop/DeepLinkManager.h"
#include "services/desktop/NotificationManager.h"
#include "services/desktop/WindowPlaceFile.h"
#include "ui/kit/UIImageHub.h"
#include "ui/screens/Start.h"

using namespace Tavrine;

static bool Play(const std::string& link) {
    // The claim comes before the stage and the settings, so a second copy never gets that far. It
    // hands its link to the running one, and succeeds only if that worked and there was a link.
    if (!SavedFiles::Claim()) {
        std::fprintf(stderr, "%s is open already.\n", GameReference::AppName().c_str());
        return DeepLinkManager::HandOver(link) && !link.empty();
    }

    Engine::Stage stage;
    auto& services = stage.Root().Attach<DesktopServices>(SettingsFile::Load());
    if (std::getenv("TAVRINE_READ_SCREEN")) stage.Root().Attach<Engine::ScreenReader>();
    ShowStart(stage);
    // The functions below capture the stage and services by reference. Both live until this call
    // returns.
    return ShowInWindow(stage, {.Title = GameReference::AppName(),
                                .Class = UserFolders::EditionName(),
                                .Icon = UIImageHub::ImageForString("APP_ICON_SMALL"),
                                .Place = WindowPlaceFile::Load(),
                                .FirstPictureShown =
                                    [&] {
                                        ContinueStart(stage);
                                        services.JoinDesktop(link);
                                    },
                                .FileDropped = [&](const std::string& path) { services.Contacts.FileDropped(path); },
                                .MayClose = SaveGameManager::MayQuit,
                                .Left = WindowPlaceFile::Save});
}

int main(int argc, char** argv) {
    std::vector<std::string> words(argv + 1, argv + argc);
    const bool cat = !words.empty() && words[0] == "cat";
    // The game word is removed, so "cat --remind" leaves just "--remind". In "cat dog" the second
    // word remains, is no link for want of a colon, and ends in the usage line.
    if (cat || (!words.empty() && words[0] == "dog")) words.erase(words.begin());
    const std::string wish = words.empty() ? "" : words[0];
    if (words.size() > 1 || !(wish.empty() || wish == "--remind" || wish.find(':') != wish.npos)) {
        std::fprintf(stderr, "game [dog|cat] [LINK|--remind]\n");
        return 2;
    }
    GameManager::Game = cat ? GAME::MIVESSA : GAME::RUVALEN;
    // Only the variable's presence counts: even an empty value or 0 turns this on.
    GameManager::DevMode = std::getenv("TAVRINE_DEV");
    if (GameManager::DevMode) Log::ShowNotes();

    const bool wentWell = wish == "--remind" ? NotificationManager::Remind() : Play(wish);
    return wentWell ? 0 : 1;
}
