// Makes the pictures that the game shows, from the files that people edit.
//
//     painter interface ASSETS LETTERS PICTURES SHEETS
//     painter accessories DRAWINGS LETTERS PICTURES SHEETS
//     painter emoji ASSETS PETS LETTERS FONT PICTURES SHEETS
//
// LETTERS is the folder with Lato, FONT the file of the emoji font, PETS the table of small pets. SHEETS gets a picture for
// each .svg file, which shows all that was drawn with it.
#include <cstdio>
#include <stdexcept>
#include <string_view>

#include "Accessories.h"
#include "Emoji.h"
#include "Interface.h"

int main(int argc, char** argv) {
    const std::string_view what = argc > 1 ? argv[1] : "";
    try {
        Tavrine::Sheets sheets;
        bool done;
        if (what == "interface" && argc == 6) {
            done = Tavrine::DrawInterface(argv[2], argv[3], argv[4], sheets);
        } else if (what == "accessories" && argc == 6) {
            done = Tavrine::DrawAccessories(argv[2], argv[3], argv[4], sheets);
        } else if (what == "emoji" && argc == 8) {
            done = Tavrine::DrawEmoji(argv[2], argv[3], argv[4], argv[5], argv[6], sheets);
        } else {
            std::fprintf(stderr,
                         "painter interface ASSETS LETTERS PICTURES SHEETS\n"
                         "painter accessories DRAWINGS LETTERS PICTURES SHEETS\n"
                         "painter emoji ASSETS PETS LETTERS FONT PICTURES SHEETS\n");
            return 2;
        }
        sheets.Write(argv[argc - 1]);
        return done ? 0 : 1;
    } catch (const std::exception& fault) {
        std::fprintf(stderr, "painter: %s\n", fault.what());
        return 1;
    }
}
