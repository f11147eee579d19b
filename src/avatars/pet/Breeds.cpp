#include "avatars/pet/Breeds.h"

#include <array>
#include <charconv>
#include <sstream>
#include <unordered_map>

#include "avatars/FaceDice.h"
#include "avatars/pet/VodozoFaceContainer.h"
#include "engine/Log.h"
#include "engine/Resources.h"

namespace Tavrine::Breeds {

namespace {

constexpr int FirstMutt = 3, Mutts = 8;

struct Breed {
    std::string Name;
    std::vector<Coat> Coats;
};

std::vector<std::string> Split(const std::string& text, char separator) {
    std::vector<std::string> pieces;
    std::istringstream stream(text);
    for (std::string piece; std::getline(stream, piece, separator);) pieces.push_back(std::move(piece));
    return pieces;
}

// "gold:cba168/503d2b/ede0cb": a word, then the colours of head, pattern and, for cats, snout.
Coat ReadCoat(const std::string& text) {
    const size_t colon = text.find(':');
    Coat coat{.Word = text.substr(0, colon)};
    uint32_t* const colours[] = {&coat.Head, &coat.Pattern, &coat.Snout};
    size_t next = 0;
    for (const std::string& colour : Split(text.substr(colon + 1), '/'))
        if (next < 3) *colours[next++] = static_cast<uint32_t>(std::strtoul(colour.c_str(), nullptr, 16));
    return coat;
}

// By species, as SUPER_PET_TYPE numbers them.
const std::array<std::vector<Breed>, 2>& AllBreeds() {
    static const auto breeds = [] {
        std::array<std::vector<Breed>, 2> read;
        std::istringstream table(Engine::Resources::Read("faces/breeds.csv").value_or(""));
        std::string line;
        std::getline(table, line);
        while (std::getline(table, line)) {
            const std::vector<std::string> cells = Split(line, ',');  // species, number, name, family, coats
            if (cells.size() < 5) continue;
            Breed breed{.Name = cells[2]};
            for (const std::string& coat : Split(cells[4], ' ')) breed.Coats.push_back(ReadCoat(coat));
            read[cells[0] == "dog"].push_back(std::move(breed));
        }
        return read;
    }();
    return breeds;
}

bool EqualsIgnoringCase(std::string_view one, std::string_view other) {
    return std::equal(one.begin(), one.end(), other.begin(), other.end(),
                      [](char a, char b) { return std::tolower(uint8_t(a)) == std::tolower(uint8_t(b)); });
}

}  // namespace

const std::vector<Coat>& CoatsOf(SUPER_PET_TYPE species, int breed) {
    static const std::vector<Coat> none;
    const std::vector<Breed>& breeds = AllBreeds()[species == SUPER_PET_TYPE::DOG];
    return breed >= 0 && breed < static_cast<int>(breeds.size()) ? breeds[breed].Coats : none;
}

int CountOf(SUPER_PET_TYPE species) {
    return static_cast<int>(AllBreeds()[species == SUPER_PET_TYPE::DOG].size());
}

int BreedIndexForBreedString(std::string_view breed, uint64_t seed) {
    if (EqualsIgnoringCase(breed, "mutt")) return FirstMutt + FaceDice(seed).Below(Mutts);
    for (const std::vector<Breed>& breeds : AllBreeds())
        for (size_t number = 0; number < breeds.size(); number++)
            if (EqualsIgnoringCase(breeds[number].Name, breed)) return static_cast<int>(number);
    Engine::LogWarning("No face has the breed %.*s", static_cast<int>(breed.size()), breed.data());
    return -1;
}

int MuttClosestToBreed(int breed) {
    // A letter for each breed, in the order of their numbers.
    static constexpr std::string_view mutts = "HEGCCCCCCCCCFCAGEHDEDEBCEBBEBDEFACDGGHFFEBCDCEACCHHABHACBEFBCFAFEDCCBDD";
    return FirstMutt + (breed >= 0 && breed < static_cast<int>(mutts.size()) ? mutts[breed] : 'C') - 'A';
}

int EyeGroupOfDog(int breed) {
    switch (breed) {
        case 18:
        case 29:
        case 30:
        case 40:
            return 0;
        case 8:
        case 12:
        case 15:
        case 17:
        case 23:
        case 33:
        case 53:
        case 58:
            return 2;
        case 1:
        case 6:
        case 9:
        case 10:
        case 14:
        case 24:
        case 32:
        case 34:
        case 43:
            return 3;
        case 45:
        case 49:
            return 4;
        default:
            return 1;
    }
}

FacePlace PlaceOf(SUPER_PET_TYPE species, int breed, int stage, int feature, int mood) {
    static const auto places = [] {
        std::unordered_map<int, FacePlace> read;
        std::istringstream table(Engine::Resources::Read("faces/drawn/layout.csv").value_or(""));
        std::string line;
        std::getline(table, line);
        while (std::getline(table, line)) {
            const std::vector<std::string> cells = Split(line, ',');
            if (cells.size() < 9) continue;
            const auto number = [&](int cell) { return std::strtof(cells[cell].c_str(), nullptr); };
            const int feature = cells[3] == "snout"      ? VODOZO_FEATURE::SNOUT
                                : cells[3] == "muzzle"   ? VODOZO_FEATURE::MUZZLE
                                : cells[3] == "left_eye" ? VODOZO_FEATURE::LEFT_EYE
                                                         : VODOZO_FEATURE::RIGHT_EYE;
            const int mood = cells[4] == "normal"  ? VODOZO_MOOD::NORMAL
                             : cells[4] == "happy" ? VODOZO_MOOD::HAPPY
                             : cells[4] == "sad"   ? VODOZO_MOOD::SAD
                                                   : VODOZO_MOOD::ANGRY;
            const int key =
                (((cells[0] == "dog") * 100 + int(number(1))) * 2 + int(number(2))) * 32 + feature * 4 + mood;
            read[key] = {number(5), number(6), number(7), number(8)};
        }
        return read;
    }();
    if (stage == 0 && mood > VODOZO_MOOD::HAPPY) mood = VODOZO_MOOD::NORMAL;  // the young are never shown so
    const int key = (((species == SUPER_PET_TYPE::DOG) * 100 + breed) * 2 + stage) * 32 + feature * 4 + mood;
    const auto found = places.find(key);
    return found == places.end() ? FacePlace() : found->second;
}

}  // namespace Tavrine::Breeds
