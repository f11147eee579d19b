// Draws the gallery's pages to PNG files, without a window.
//
//     shots DIR [NAME...]              all pages, or those whose names begin so
//     shots DIR --against OLD          and names those that look different from the ones in OLD, the most changed first
//     shots DIR --scale 0.5 [NAME...]  as in a window of 621 x 1104 pixels
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iterator>

#include "Gallery.h"
#include "core/GameManager.h"
#include "core/Random.h"
#include "core/saving/SavedFiles.h"
#include "core/text/Time.h"
#include "data/TextMemory.h"
#include "meta/AchievementManager.h"
#include "meta/GameVars.h"
#include "meta/GraveyardManager.h"
#include "meta/SaveSlotManager.h"
#include "scenarios/framework/ScenarioChain.h"

namespace Tavrine {

static std::vector<GalleryPage>& AllPages() {
    // Created on first use, so pages can be registered at any time, even during static
    // initialization.
    static std::vector<GalleryPage> pages;
    return pages;
}

GalleryPage::GalleryPage(std::string name, std::function<void(Engine::Stage&)> show, LOOKS looks)
    : Name(std::move(name)), Show(std::move(show)), Looks(looks) {
    // The list gets a copy, so the constructed page may be a temporary. Changing the original
    // later has no effect on what is drawn.
    AllPages().push_back(*this);
}

const std::vector<GalleryPage>& GalleryPages() {
    // Sorted on each call, so pages are drawn by name and not in the order they were added.
    std::ranges::sort(AllPages(), {}, &GalleryPage::Name);
    return AllPages();
}

// The part of the pixels that differ; 1 when there is nothing to compare with.
static double Difference(const Engine::Picture& now, const std::filesystem::path& earlier) {
    std::ifstream file(earlier, std::ios::binary);
    const std::string bytes(std::istreambuf_iterator<char>(file), {});
    // A file that is missing or empty gives no bytes, and so no picture. That counts as wholly
    // different, as does a picture of another size, since pixels can't be paired then.
    const Engine::PicturePtr old = bytes.empty() ? nullptr : Engine::DecodePng(bytes.data(), bytes.size());
    if (!old || old->Width() != now.Width() || old->Height() != now.Height()) return 1;
    size_t different = 0;
    // Each unequal pair adds 1, however slight the change in color. With 5 of 1000 pixels changed
    // the result is 0.005, printed as 0.50 %.
    for (size_t i = 0; i < now.Pixels().size(); i++) different += now.Pixels()[i] != old->Pixels()[i];
    return static_cast<double>(different) / now.Pixels().size();
}

// A page looks the same whichever were drawn before it.
static void ForgetEarlierPages() {
    // The files go first, so that the managers below load an empty state. They are shared by all
    // pages and would otherwise carry over what an earlier page earned or buried.
    for (const char* file : {"achievements", "graves.data", "saveslotarray"}) SavedFiles::Remove(file);
    AchievementManager::SharedAchievementManager().LoadAchievements();
    GraveyardManager::SharedGraveyardManager().LoadGraves();
    SaveSlotManager::Manager().SlotArray.clear();
    TextMemory::Begin();
    GameManager::Inst().Chain = {};
    // Seeded last, so none of the resets above can use up numbers. Each page then starts on the
    // same random sequence, even when names pick out a few pages.
    GameReference::SeedRandom(7);
}

// Returns 2 for arguments it can't use, 1 when a picture can't be written or nothing was drawn,
// and 0 otherwise.
static int DrawPages(int argc, char** argv) {
    std::filesystem::path folder, against;
    std::vector<std::string> names;
    float scale = 1;
    for (int i = 1; i < argc; i++) {
        const std::string argument = argv[i];
        // An option at the very end has no value and falls through to the last branch, which leads
        // to the usage text.
        const bool hasValue = i + 1 < argc;
        if (argument == "--against" && hasValue) {
            against = argv[++i];
        } else if (argument == "--scale" && hasValue) {
            // Text that is no number gives 0, which the range check below turns down.
            scale = std::strtof(argv[++i], nullptr);
        } else if (folder.empty() && !argument.starts_with("--")) {
            // The first plain argument is the folder; any later one is the beginning of a name.
            folder = argument;
        } else if (!argument.starts_with("--")) {
            names.push_back(argument);
        } else {
            // An unknown option empties the folder, so the check after the loop covers it together
            // with a missing folder.
            folder.clear();
            break;
        }
    }
    if (folder.empty() || scale <= 0 || scale > 4) {
        std::fprintf(stderr, "shots DIR [NAME...] [--against OLD] [--scale 0.5]\n");
        return 2;
    }

    using namespace std::chrono;
    // The clock stands still, so times and dates on the pages do not differ from one run to the
    // next and show up as changes.
    TimeFormatter::StopClockAt(local_days(year(2026) / October / 2) + hours(20));
    GameManager::Vars().SoundEffects = false;
    std::filesystem::create_directories(folder);
    std::vector<std::pair<double, std::string>> changes;
    int drawn = 0;
    // Returns false only when writing fails, which ends the whole run. A page passed over by the
    // names returns true.
    const auto draw = [&](const GalleryPage& page, const std::string& name) {
        // Tested against the full file name with its look, so "boost" also takes in the pages of
        // "boost-taken", while a name ending in "-dog-dark" picks a single look.
        const auto isMeant = [&](const std::string& begin) { return name.starts_with(begin); };
        if (!names.empty() && std::ranges::none_of(names, isMeant)) return true;
        ForgetEarlierPages();
        Engine::Stage stage;
        page.Show(stage);
        stage.Pass(1);
        const Engine::PicturePtr picture = stage.Snapshot(scale);
        if (!Engine::WritePng(*picture, folder / (name + ".png"))) return false;
        drawn++;
        if (against.empty()) return true;
        // Identical pages are not listed. A page with no counterpart in the old folder counts as 1
        // and so leads the list at 100 %.
        if (const double change = Difference(*picture, against / (name + ".png")); change > 0) {
            changes.emplace_back(change, name);
        }
        return true;
    };
    for (const GalleryPage& page : GalleryPages()) {
        // The first entry spells out std::tuple so that the type of the list can be deduced; the
        // braces after it follow suit.
        for (const auto& [game, dark, look] : {std::tuple(GAME::RUVALEN, false, "-dog-light"),
                                               {GAME::RUVALEN, true, "-dog-dark"},
                                               {GAME::MIVESSA, false, "-cat-light"},
                                               {GAME::MIVESSA, true, "-cat-dark"}}) {
            GameManager::Game = game;
            GameManager::Vars().SettingDarkMode = dark;
            // The look becomes part of the name only for pages drawn in all looks, which keeps
            // their files apart. A page with ONE keeps its plain name and stops after the first,
            // the light dog look.
            if (!draw(page, page.Looks == GalleryPage::ALL ? page.Name + look : page.Name)) return 1;
            if (page.Looks == GalleryPage::ONE) break;
        }
    }
    // Sorts by the size of the change first and by name among equals, both descending.
    std::ranges::sort(changes, std::greater());
    for (const auto& [change, name] : changes) std::printf("%6.2f %%  %s\n", change * 100, name.c_str());
    std::printf("%d pages drawn%s\n", drawn, against.empty() ? "" : changes.empty() ? ", none changed" : "");
    // Drawing nothing counts as a failure, for instance when a given name fits no page.
    return drawn ? 0 : 1;
}

}  // namespace Tavrine

int main(int argc, char** argv) {
    Tavrine::AddStoryCardPages();
    // Pages never see or touch the player's own lives.
    std::string pattern = std::filesystem::temp_directory_path() / "shots-XXXXXX";
    // mkdtemp replaces the X's in the pattern itself, which is why the string is not const and is
    // passed through data().
    const std::filesystem::path folder = mkdtemp(pattern.data());
    // Has to come before any drawing, because ForgetEarlierPages deletes saved files from
    // whichever folder is in use.
    Tavrine::SavedFiles::UseFolder(folder);
    Tavrine::AddGamePages();
    const int result = Tavrine::DrawPages(argc, argv);
    // Saving is brought to an end while its folder still exists; the folder is removed only after
    // that, whether or not the drawing succeeded.
    Tavrine::SavedFiles::Finish();
    std::filesystem::remove_all(folder);
    return result;
}
