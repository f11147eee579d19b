// Draws the layers that faces are put together from.
//
//     faces TABLES FOLDER
//
// fills FOLDER with a picture for each number of TABLES/sprites.csv: `small` holds them for faces of 200 pixels,
// `large` as they were drawn. Beside them lies layout.csv, the places of the eyes and snouts of dogs and cats.
#include <malloc.h>

#include <functional>

#include "../Assets.h"
#include "People.h"
#include "Pets.h"

namespace Tavrine::Faces {
namespace {

namespace fs = std::filesystem;

// Where finished sprites go, by their names in the registry.
class Album {
public:
    // A sprite listed twice keeps the number of its last row. The folder is emptied with all that
    // it holds, so FOLDER must not contain anything worth keeping. The parameter hides the member
    // of the same name and has been moved from by then, hence `this->folder`.
    Album(const fs::path& tables, fs::path folder) : folder(std::move(folder)) {
        for (AssetRow& row : ReadTable(tables / "sprites.csv")) numbers[row["sprite"]] = row["number"];
        fs::remove_all(this->folder);
        for (const char* size : {"small", "large"}) fs::create_directories(this->folder / size);
    }

    // One picture may serve several sprites. One that doesn't fill the face has only its own size.
    void Add(const Pixels& pixels, const std::vector<std::string>& names, bool fillsFace) const {
        // There must be at least one name, for the first one owns the file and the others become
        // links to it. FileOf throws here for an unknown first name, before anything is written;
        // an unknown later name is found only after that.
        const fs::path large = folder / "large" / FileOf(names[0]), small = folder / "small" / FileOf(names[0]);
        WritePng(pixels, large);
        // A picture that fills the face is scaled to 200 pixels, and one that doesn't keeps its
        // size, so both folders can share one file.
        if (fillsFace)
            WritePng(Shrunk(pixels, 200), small);
        else
            Link(large, small);
        for (size_t i = 1; i < names.size(); i++) {
            Link(large, folder / "large" / FileOf(names[i]));
            Link(small, folder / "small" / FileOf(names[i]));
        }
    }

private:
    // Looks up with find because operator[] would add an empty number for an unknown sprite, and
    // the picture would end up as ".png". It also lets a const Album be used by all jobs.
    std::string FileOf(const std::string& name) const {
        const auto found = numbers.find(name);
        if (found == numbers.end()) throw std::runtime_error(name + " has no number in sprites.csv");
        return found->second + ".png";
    }
    // A hard link can't replace a file that exists, so the target goes first; removing one that
    // isn't there is no error. Both ends lie below the album's folder.
    static void Link(const fs::path& from, const fs::path& to) {
        fs::remove(to);
        fs::create_hard_link(from, to);
    }

    fs::path folder;
    std::map<std::string, std::string> numbers;
};

using Jobs = std::vector<std::function<void()>>;

// Only queues the work; nothing is drawn until the jobs run. They take the loop variables by
// value, since the loops are long over by then, but hold the album by reference, so it has to
// outlive them.
void AddPeople(const Album& album, Jobs& jobs) {
    constexpr const char* moods[] = {"-happy", "-sad", "-angry"};
    for (const bool female : {false, true})
        for (int stage = female ? 1 : 0; stage < 6; stage++) {  // babies of both genders share their sprites
            const std::string who = std::string(female ? "female" : "male") + "-stage" + std::to_string(stage) + "-";
            // For sprites that need nothing but a head of this gender and stage. Each job builds
            // its own Head, so jobs share no drawing state.
            const auto add = [&album, &jobs, who, female, stage](const std::string& name, auto draw) {
                jobs.push_back([=, &album] { album.Add(draw(Head(female, stage)), {who + name}, true); });
            };
            add("eye-base", Eye);
            add("iris-base", Iris);
            add("iris-lighting", IrisLighting);
            for (int build = 0; build < Builds; build++)
                jobs.push_back([=, &album] {
                    // The skin and its lightings come from one Head, which is why a build is one
                    // job and not several.
                    const Head head(female, stage, build);
                    const std::string number = std::to_string(build + 1);
                    album.Add(Skin(head), {who + "base" + number}, true);
                    // Babies get a lighting for each of the three moods. From stage 1 on there are
                    // two, and the second serves both sad and angry faces: for stage 2, mood 1 and
                    // build 0 the name is "female-stage2-lighting-angry-sad1".
                    for (int mood = 0; mood < (stage ? 2 : 3); mood++)
                        album.Add(SkinLighting(head, static_cast<FACE_MOOD>(mood)),
                                  {who + "lighting" + (stage && mood ? "-angry-sad" : moods[mood]) + number}, true);
                });
            for (int mood = 0; mood < 3; mood++) {
                for (int version = 0; version < BrowVersions; version++)
                    add(std::string("eyebrows") + moods[mood] + std::to_string(version + 1),
                        [=](const Head& head) { return Eyebrows(head, static_cast<FACE_MOOD>(mood), version); });
            }
            // Gender and stage don't change within the loop, so they switch it off as a whole:
            // beards are for males from stage 3 on.
            for (int design = 0; design < BeardDesigns && !female && stage >= 3; design++)
                add("facial-hair" + std::to_string(design + 1),
                    [=](const Head& head) { return FacialHair(head, design); });
            for (int design = 0; design < GlassesDesigns && stage >= 1; design++)
                add("glasses" + std::to_string(design + 1), [=](const Head& head) { return Glasses(head, design); });
            for (int style = 0; style < HairStyles; style++)
                jobs.push_back([=, &album] {
                    const HairSprites hair = DrawHair(Head(female, stage), style);
                    const std::string number = std::to_string(style + 1);
                    album.Add(hair.Hair, {who + "hair-base" + number}, true);
                    album.Add(hair.Lighting, {who + "hair-lighting" + number}, true);
                    // A style without a tie leaves its picture empty, and then no accessory is
                    // added under its number.
                    if (hair.Tie.Bytes.empty()) return;
                    album.Add(hair.Tie, {who + "hair-accessory-base" + number}, true);
                    album.Add(hair.TieLighting, {who + "hair-accessory-lighting" + number}, true);
                });
            if (female && stage >= 2)
                jobs.push_back([=, &album] {
                    const HairSprites hijab = DrawHijab(Head(female, stage));
                    album.Add(hijab.Hair, {who + "headgear-base1"}, true);
                    album.Add(hijab.Lighting, {who + "headgear-lighting1"}, true);
                });
        }
}

// Head, pattern and, for dogs, the muzzles of one breed. Returns its lines of the layout.
std::string DrawBreed(const Album& album, const Breed& breed) {
    // One View serves the head, the muzzles and the layout, so that the places in layout.csv fit
    // the pictures.
    const View place = Fitted(breed);
    const PetHead::Pictures head = PetHead(breed, place).Draw();
    const std::string version = std::to_string(breed.Number() + 1), species = breed.Text("species") + "s-stage";
    album.Add(head.Head, {species + "0-head-base" + version}, true);
    album.Add(head.HeadLighting, {species + "0-head-lighting" + version}, true);
    album.Add(head.Pattern, {species + "0-pattern-base" + version}, true);
    album.Add(head.PatternLighting, {species + "0-pattern-lighting" + version}, true);
    // Moods 0 to 3 are the grown dog's muzzles. 4 and 5 are the young one's, drawn with moods 0
    // and 1: 4 gives one picture with the names of moods 0, 2 and 3, and 5 the one for mood 1.
    // Cats are left out since AddPets draws their muzzles once for all breeds.
    for (int mood = 0; mood < 6 && !breed.IsCat(); mood++) {
        const bool young = mood >= 4;
        const auto name = [&](int shown) {
            return species + (young ? "0" : "1") + "-muzzle-" + PetMoods[shown] + version;
        };
        // The young are never shown sad or angry; they have such muzzles so that each finds its way back to its own.
        const std::vector<std::string> names =
            mood == 4 ? std::vector{name(0), name(2), name(3)} : std::vector{name(mood % 4)};
        album.Add(DogMuzzle(breed, place, head.Mask, static_cast<PET_MOOD>(mood % 4), young), names, true);
    }
    return LayoutOf(breed, place);
}

void AddPets(const Album& album, const std::vector<Breed>& breeds, std::vector<std::string>& layout, Jobs& jobs) {
    // The size is set before any job runs, so each job writes to its own element and none moves
    // the others. The lines thus keep the order of the breeds, whichever job ends first. Album,
    // breeds and layout must outlive the jobs.
    layout.resize(breeds.size());
    for (size_t i = 0; i < breeds.size(); i++)
        jobs.push_back([&album, &breeds, &layout, i] { layout[i] = DrawBreed(album, breeds[i]); });
    constexpr int colours = std::size(EyeColours);
    for (const bool cat : {false, true})
        for (const bool young : {false, true})
            for (int m = 0; m < 4; m++) {
                const auto mood = static_cast<PET_MOOD>(m);
                const std::string who = std::string(cat ? "cats" : "dogs") + (young ? "-stage0-" : "-stage1-");
                // The lids of grown dogs are cut in five ways; the sixth group of sprites is like the second.
                std::vector<LIDS> cuts = {LIDS::ALMOND, LIDS::ROUND, LIDS::DROOP, LIDS::ALERT, LIDS::DEEP};
                // Kittens, cats and puppies have a single cut, so their sprites form one group.
                if (cat || young) cuts = {!cat ? LIDS::ROUND : young ? LIDS::KITTEN : LIDS::CAT};
                for (int group = 0; group < static_cast<int>(cuts.size()); group++)
                    jobs.push_back([=, &album] {
                        for (int colour = 0; colour < colours; colour++)
                            for (const bool right : {false, true}) {
                                const std::string name = who + (right ? "right" : "left") + "-eye-" + PetMoods[m];
                                // Numbers run through the colours of one group before the next
                                // begins. With four colours, group 1 would have 5 to 8, and its
                                // double, the sixth group, 21 to 24.
                                std::vector<std::string> names = {name + std::to_string(group * colours + colour + 1)};
                                if (cuts.size() > 1 && group == 1)
                                    names.push_back(name + std::to_string(5 * colours + colour + 1));
                                album.Add(PetEye(cat, colour, mood, cuts[group], young, right), names, false);
                            }
                    });
                // Dogs are done here, as their muzzles depend on the breed and come from
                // DrawBreed.
                if (!cat) continue;
                jobs.push_back([=, &album] {
                    album.Add(CatSnout(mood, young), {who + "snout-" + PetMoods[m]}, false);
                    album.Add(CatMuzzle(mood, young), {who + "muzzle-" + PetMoods[m]}, false);
                });
            }
}

}  // namespace
}  // namespace Tavrine::Faces

// Returns 2 for a wrong call, 1 when a job or a file fails and 0 when all is written.
int main(int argc, char** argv) {
    using namespace Tavrine::Faces;
    if (argc != 3) return std::fprintf(stderr, "faces TABLES FOLDER\n"), 2;
    // Planes of a megabyte come and go by the thousand: their memory is kept, not fetched from the system each time.
    mallopt(M_MMAP_THRESHOLD, 32 << 20);
    // Up to a gigabyte of free memory stays with the program at the top of the heap, which
    // otherwise grows by 64 megabytes more than was asked for.
    mallopt(M_TRIM_THRESHOLD, 1 << 30);
    mallopt(M_TOP_PAD, 64 << 20);
    try {
        const Album album(argv[1], argv[2]);
        Jobs jobs;
        const std::vector<Breed> breeds = ReadBreeds(argv[1]);
        std::vector<std::string> layout;
        AddPets(album, breeds, layout, jobs);
        AddPeople(album, jobs);
        const auto nameOf = [](const auto&) { return "faces"; };  // a fault names its sprite itself
        // The layout is complete only once every job has run, so the table is written after this,
        // and not at all if a job failed.
        if (!Tavrine::DoAll(jobs, nameOf, [](const auto& draw) { draw(); })) return 1;
        std::ofstream table(std::string(argv[2]) + "/layout.csv");
        table << "species,breed,stage,feature,mood,x,y,width,height\n";
        for (const std::string& lines : layout) table << lines;
        // Flushing brings a write error to light here; the stream's destructor would swallow it. A
        // file that couldn't be opened is caught by the same test.
        if (!table.flush()) throw std::runtime_error("cannot write layout.csv");
    } catch (const std::exception& error) {
        return std::fprintf(stderr, "faces: %s\n", error.what()), 1;
    }
}
