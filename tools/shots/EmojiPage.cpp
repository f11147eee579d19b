// Every emoji that the build has made, with its name, and those that the game puts together.
#include <algorithm>
#include <filesystem>

#include "Gallery.h"
#include "emoji/CompositeEmoji.h"
#include "emoji/EmojiPictures.h"
#include "engine/Resources.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {
using namespace Engine;

namespace {

// Exactly two characters may follow the prefix: "flag-ie" has 7 and counts, while a longer name
// such as "flag-abc" falls to IsThing.
bool IsFlag(const std::string& name) {
    return name.size() == 7 && name.starts_with("flag-");
}
bool IsPet(const std::string& name) {
    return name.starts_with("pet-");
}
// The dash belongs to each prefix, so a name that merely begins with the same letters, without it,
// is not a car.
bool IsCar(const std::string& name) {
    return std::ranges::any_of(
        std::array{"sedan-", "hatchback-", "coupe-", "convertible-", "wagon-", "suv-", "minivan-", "truck-"},
        [&](const char* body) { return name.starts_with(body); });
}
// Defined as what the other three leave over, so no name is lost: a new kind of emoji turns up
// here until it gets a test of its own.
bool IsThing(const std::string& name) {
    return !IsFlag(name) && !IsPet(name) && !IsCar(name);
}

std::vector<std::string> Names(bool (*belongs)(const std::string&)) {
    constexpr std::string_view Begin = "kv9_emoji-";
    std::vector<std::string> names;
    for (const auto& file : std::filesystem::directory_iterator(Resources::Path("emoji"))) {
        const std::string name = file.path().stem();
        // The prefix is cut off before the test, so the tests and the labels see the bare name:
        // "kv9_emoji-flag-ie" becomes "flag-ie". Files without the prefix are skipped.
        if (name.starts_with(Begin) && belongs(name.substr(Begin.size()))) names.push_back(name.substr(Begin.size()));
    }
    // A directory is read in no set order. Without sorting, an emoji could move from one page to
    // another.
    std::ranges::sort(names);
    return names;
}

void ShowNames(Stage& stage, const std::vector<std::string>& names) {
    constexpr int Columns = 12, Cell = 100, Row = 104;
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::MAIN_SCREEN_BACKGROUND)});
    for (size_t i = 0; i < names.size(); i++) {
        // Fills row by row. Number 13 is in column 1 of row 1, so it stands at left 21 + 100 = 121
        // and top 12 + 104 = 116.
        const float left = 21 + i % Columns * Cell, top = 12 + i / Columns * Row;
        stage.Root().Add<Image>(
            {.Rect = TopLeft(left + 14, top, 72, 72), .Picture = EmojiHub::ImageForEmojiString(names[i])});
        stage.Root().Add<Label>(
            {.Rect = TopLeft(left + 2, top + 74, Cell - 4, 22),
             .Text = names[i].substr(0, 24),
             .Style = {.Size = 14, .Colour = UITheme::Paint("ink"), .Alignment = TextAlignmentEnum::center}});
    }
}

template <auto Belongs, int Page = 0>
void ShowPage(Stage& stage) {
    // 21 rows of 12. It must stay a multiple of Columns if full pages are to end with a full row.
    constexpr size_t Length = 252;
    const std::vector<std::string> names = Names(Belongs);
    // Both ends are held to the number of names. With 300, page 0 takes 0 to 251, page 1 takes 252
    // to 299, and page 2 is empty instead of reaching past the end.
    const size_t begin = std::min(names.size(), Page * Length), end = std::min(names.size(), begin + Length);
    ShowNames(stage, {names.begin() + begin, names.begin() + end});
}

void ShowComposites(Stage& stage) {
    using namespace EmojiHub;
    // These names are composed at run time and have no file that Names could find, so they are
    // listed by hand.
    std::vector<std::string> names = {EmojiForMissingPet("pet-parrota"), EmojiForMissingPet("pet-hamsterb"),
                                      EmojiForMissingPet("dog")};
    // Casts the numbers 1 to 7 to SPORT, so a sport added beyond 7 needs a new bound here.
    for (int sport = 1; sport <= 7; sport++) names.push_back(EmojiForSportsTeam(SPORT(sport), 0x1E7A35, 0xFFD54A));
    for (const char* metal : {"gold", "silver", "bronze"}) {
        names.push_back(EmojiForSportsTeamRing(SPORT::SOCCER, 0x0068B9, 0xDC2F2F, metal));
    }
    for (const DataAccessory& hat : DataHub::AccessoryHeadwearSet)
        names.push_back(EmojiForAccessoryCompositeWithTypeIndex(hat.Type, hat.Index));
    for (const DataAccessory& pair : DataHub::AccessorySunglassesSet)
        names.push_back(EmojiForAccessoryCompositeWithTypeIndex(pair.Type, pair.Index));
    ShowNames(stage, names);
}

// Three pages hold 756 things and two hold 504 flags; pets and cars have one page of 252 each.
// Names beyond that are not shown, so a kind that outgrows its pages needs another.
const GalleryPage things1("emoji-things-1", ShowPage<IsThing, 0>), things2("emoji-things-2", ShowPage<IsThing, 1>),
    things3("emoji-things-3", ShowPage<IsThing, 2>), pets("emoji-pets", ShowPage<IsPet>, GalleryPage::ALL),
    cars("emoji-cars", ShowPage<IsCar>), flags("emoji-flags", ShowPage<IsFlag>),
    moreFlags("emoji-flags-2", ShowPage<IsFlag, 1>), composites("emoji-composites", ShowComposites);

}  // namespace
}  // namespace Tavrine
