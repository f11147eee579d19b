/*
 * Answers questions about cats and dogs from two tables that are read once, on first use, and kept
 * until the program ends. The first gives the coats, typical colours, nearest mutt and lids of the
 * breeds, the second where eyes and snout sit on the face. A breed is known by its place in its
 * species' list, so the order of rows in the table is what gives it its number. A file that can't
 * be read leaves its table empty.
 */
#include "avatars/pet/Breeds.h"

#include <array>
#include <sstream>
#include <unordered_map>

#include "avatars/FaceDice.h"
#include "avatars/pet/VodozoFaceContainer.h"
#include "core/text/English.h"
#include "engine/Log.h"
#include "engine/Resources.h"

namespace Tavrine::Breeds {

namespace {

// The mutts must stand in the dog table at places 3 to 10.
constexpr int FirstMutt = 3, Mutts = 8;

struct Breed {
    std::string Name;
    std::vector<Coat> Coats;
    TypicalColours Typical;
    int NearestMutt = 0, Lids = 0;  // of dogs
};

// Empty pieces in the middle are kept, but a separator at the very end adds none, so a row whose
// last cell is empty comes out one cell short.
std::vector<std::string> Split(const std::string& text, char separator) {
    std::vector<std::string> pieces;
    std::istringstream stream(text);
    for (std::string piece; std::getline(stream, piece, separator);) pieces.push_back(std::move(piece));
    return pieces;
}

// A word that isn't in the list gives the length of the list, one past the last place.
int PlaceAmong(std::initializer_list<std::string_view> words, std::string_view word) {
    return static_cast<int>(std::ranges::find(words, word) - words.begin());
}

// "gold:cba168/503d2b/ede0cb": a word, then the colours of head, pattern and, for cats, snout.
Coat ReadCoat(const std::string& text) {
    const size_t colon = text.find(':');
    Coat coat{.Word = text.substr(0, colon)};
    uint32_t* const colours[] = {&coat.Head, &coat.Pattern, &coat.Snout};
    size_t next = 0;
    // Colours left out stay white, and a fourth or later one is ignored.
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
            const std::vector<std::string> cells =
                Split(line, ',');  // species, number, name, family, coats, mutt, lids, eyes, typical coat
            if (cells.size() < 9) continue;
            // Letters name the mutts: "A" is 3, "C" is 5, "H" is 10.
            Breed breed{.Name = cells[2],
                        .NearestMutt = FirstMutt + cells[5][0] - 'A',
                        .Lids = PlaceAmong({"almond", "round", "drooping", "alert", "deep-set"}, cells[6])};
            for (const std::string& coat : Split(cells[4], ' ')) breed.Coats.push_back(ReadCoat(coat));
            const size_t colour = cells[7].find(' ');  // "blue 75": so many of a hundred
            // The coats must have been read by now, since the typical one is looked up by its word
            // among them. "blue 75" splits into place 0 and 75; without a space the share is 0.
            breed.Typical = {
                .Coat = static_cast<int>(std::ranges::find(breed.Coats, cells[8], &Coat::Word) - breed.Coats.begin()),
                .Eyes = PlaceAmong({"blue", "brown", "golden", "gray", "green", "red", "yellow"},
                                   cells[7].substr(0, colour)),
                .EyesOfHundred = colour == std::string::npos ? 0 : std::atoi(&cells[7][colour])};
            // The number cell isn't read: the place in the list counts, so a row skipped above
            // moves all later ones of its species down by one.
            read[cells[0] == "dog"].push_back(std::move(breed));
        }
        return read;
    }();
    return breeds;
}

// One that nobody knows is like the third mutt.
const Breed& Dog(int breed) {
    const std::vector<Breed>& dogs = AllBreeds()[1];
    return dogs.at(breed >= 0 && breed < std::ssize(dogs) ? breed : FirstMutt + 2);
}

// Each part has its own range, so that no two places share a key: breeds below 100, stages below
// 2, features below 8, moods below 4. Dog 5 at stage 1 with feature 3 and mood 2 gives 6766.
int KeyOfPlace(bool isDog, int breed, int stage, int feature, int mood) {
    return (((isDog * 100 + breed) * 2 + stage) * 8 + feature) * 4 + mood;
}

}  // namespace

const std::vector<Coat>& CoatsOf(SUPER_PET_TYPE species, int breed) {
    static const std::vector<Coat> none;
    const std::vector<Breed>& breeds = AllBreeds()[species == SUPER_PET_TYPE::DOG];
    return breed >= 0 && breed < static_cast<int>(breeds.size()) ? breeds[breed].Coats : none;
}

// Unlike CoatsOf, this throws for a number outside the list, -1 included.
TypicalColours TypicalOf(SUPER_PET_TYPE species, int breed) {
    return AllBreeds()[species == SUPER_PET_TYPE::DOG].at(breed).Typical;
}

int CountOf(SUPER_PET_TYPE species) {
    return static_cast<int>(AllBreeds()[species == SUPER_PET_TYPE::DOG].size());
}

// Cats are searched before dogs and the species isn't returned, so a name found in both lists
// gives the cat's number.
int BreedIndexForBreedString(std::string_view breed, uint64_t seed) {
    if (GameReference::FastCompareStringWithString(breed, "mutt")) return FirstMutt + FaceDice(seed).Below(Mutts);
    for (const std::vector<Breed>& breeds : AllBreeds())
        for (size_t number = 0; number < breeds.size(); number++)
            if (GameReference::FastCompareStringWithString(breeds[number].Name, breed)) return static_cast<int>(number);
    Log::Error("Error - Unsupported Breed: " + std::string(breed));
    return -1;
}

// Mutts need a range here, because the lookup with seed 0 would settle on a single one of the
// eight.
bool IsOfBreed(int number, std::string_view breed) {
    if (GameReference::FastCompareStringWithString(breed, "mutt"))
        return number >= FirstMutt && number < FirstMutt + Mutts;
    return number == BreedIndexForBreedString(breed, 0);
}

int MuttClosestToBreed(int breed) {
    return Dog(breed).NearestMutt;
}

int EyeGroupOfDog(int breed) {
    return Dog(breed).Lids;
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
            // The four words must follow the order of the features from SNOUT on, without gaps.
            const int feature =
                VODOZO_FEATURE::SNOUT + PlaceAmong({"snout", "muzzle", "left_eye", "right_eye"}, cells[3]);
            const int mood = PlaceAmong({"normal", "happy", "sad", "angry"}, cells[4]);
            read[KeyOfPlace(cells[0] == "dog", std::stoi(cells[1]), std::stoi(cells[2]), feature, mood)] = {
                number(5), number(6), number(7), number(8)};
        }
        return read;
    }();
    if (stage == 0 && mood > VODOZO_MOOD::HAPPY) mood = VODOZO_MOOD::NORMAL;  // the young are never shown so
    const auto found = places.find(KeyOfPlace(species == SUPER_PET_TYPE::DOG, breed, stage, feature, mood));
    // Whatever has no row gets a default FacePlace.
    return found == places.end() ? FacePlace() : found->second;
}

}  // namespace Tavrine::Breeds
