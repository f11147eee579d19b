#include <cstdlib>
#include <cstring>

#include "Biography.h"

int main(int count, char** words) {
    if (count == 3 && !std::strcmp(words[1], "--biography"))
        PrintBiography(std::strtoull(words[2], nullptr, 10));
}
