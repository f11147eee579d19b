// Makes the pictures that the game shows, from the files that people edit.
//
//     painter interface ASSETS LETTERS PICTURES
//     painter accessories DRAWINGS LETTERS PICTURES
//     painter emoji ASSETS PETS LETTERS FONT PICTURES
//
// LETTERS is the folder with Lato, FONT the file of the emoji font, PETS the table of small pets.
#include <cstdio>
#include <stdexcept>
#include <string_view>

#include "Accessories.h"
#include "Emoji.h"
#include "Interface.h"

int main(int argc, char** argv) {
    const std::string_view what = argc > 1 ? argv[1] : "";
    try {
        if (what == "interface" && argc == 5) return Tavrine::DrawInterface(argv[2], argv[3], argv[4]) ? 0 : 1;
        if (what == "accessories" && argc == 5) return Tavrine::DrawAccessories(argv[2], argv[3], argv[4]) ? 0 : 1;
        if (what == "emoji" && argc == 7) {
            return Tavrine::DrawEmoji(argv[2], argv[3], argv[4], argv[5], argv[6]) ? 0 : 1;
        }
    } catch (const std::exception& fault) {
        std::fprintf(stderr, "painter: %s\n", fault.what());
        return 1;
    }
    std::fprintf(stderr,
                 "painter interface ASSETS LETTERS PICTURES\n"
                 "painter accessories DRAWINGS LETTERS PICTURES\n"
                 "painter emoji ASSETS PETS LETTERS FONT PICTURES\n");
    return 2;
}
