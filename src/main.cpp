#include <cstdio>
#include <cstdlib>
#include <cstring>

#include "app/GameManager.h"
#include "core/saving/SavedFiles.h"
#include "engine/Log.h"
#include "engine/ScreenReader.h"
#include "engine/Stage.h"
#include "engine/Window.h"
#include "services/DesktopServices.h"
#include "services/SettingsFile.h"
#include "services/desktop/UserFolders.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UITheme.h"
#include "ui/screens/Start.h"

int main(int argc, char** argv) {
    using namespace Tavrine;
    if (argc > 2 || (argc == 2 && std::strcmp(argv[1], "cat") != 0 && std::strcmp(argv[1], "dog") != 0)) {
        std::fprintf(stderr, "game [dog|cat]\n");
        return 2;
    }
    const bool cat = argc == 2 && std::strcmp(argv[1], "cat") == 0;
    GameManager::Game = cat ? GAME::MIVESSA : GAME::RUVALEN;
    GameManager::DevMode = std::getenv("TAVRINE_DEV");
    if (GameManager::DevMode) Engine::ShowNotesInLog();

    const char* title = cat ? "Mivessa" : "Ruvalen";
    if (!SavedFiles::Claim()) {
        std::fprintf(stderr, "%s is open already.\n", title);
        return 1;
    }

    Engine::Stage stage;
    auto& services = stage.Root().Attach<DesktopServices>(SettingsFile::Load());
    if (std::getenv("TAVRINE_READ_SCREEN")) stage.Root().Attach<Engine::ScreenReader>();
    ShowStart(stage);
    const bool shown = ShowInWindow(stage, {
                                               .Title = title,
                                               .Class = UserFolders::EditionName(),
                                               .Icon = UIImageHub::ImageForString("APP_ICON_SMALL"),
                                               .Surround = UITheme::Paint("deeper"),
                                               .FirstPictureShown =
                                                   [&] {
                                                       ContinueStart(stage);
                                                       services.LookAround();
                                                   },
                                           });
    return shown ? 0 : 1;
}
