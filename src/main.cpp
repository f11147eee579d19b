#include <cstdio>
#include <cstring>

#include "core/GameManager.h"
#include "engine/Stage.h"
#include "engine/Window.h"
#include "ui/screens/Start.h"

int main(int argc, char** argv) {
    using namespace Tavrine;
    if (argc > 2 || (argc == 2 && std::strcmp(argv[1], "cat") != 0 && std::strcmp(argv[1], "dog") != 0)) {
        std::fprintf(stderr, "game [dog|cat]\n");
        return 2;
    }
    const bool cat = argc == 2 && std::strcmp(argv[1], "cat") == 0;
    GameManager::Game = cat ? GAME::MIVESSA : GAME::RUVALEN;

    Engine::Stage stage;
    ShowStart(stage);
    const bool shown = ShowInWindow(stage, {
                                               .Title = cat ? "Mivessa" : "Ruvalen",
                                               .FirstPictureShown = [&] { ContinueStart(stage); },
                                           });
    return shown ? 0 : 1;
}
