#include <cstring>

#include "core/GameManager.h"

int main(int argc, char** argv) {
    if (argc > 1 && std::strcmp(argv[1], "cat") == 0) Tavrine::GameManager::Game = Tavrine::GAME::MIVESSA;
    return 0;
}
