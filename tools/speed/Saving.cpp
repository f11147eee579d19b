// A long life on its way to the disk and back.
#include <benchmark/benchmark.h>
#include <fcntl.h>
#include <unistd.h>

#include "core/GameManager.h"
#include "core/saving/SavedFiles.h"
#include "core/saving/SavedStream.h"
#include "meta/SaveGameManager.h"
#include "world/animals/SimSuperPet.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"
#include "world/people/SimPlace.h"

namespace Tavrine {
namespace {

constexpr size_t LongLife = 5'000'000;  // bytes

// Cities full of people, and everybody the hero ever met.
Life& CrowdedLife() {
    // The first caller builds the life and the later ones get the same one, so the benchmarks here
    // work on equal data and pay for it once, outside their loops.
    GameManager& game = GameManager::Inst();
    if (game.Life) return *game.Life;
    static std::string folder = std::filesystem::temp_directory_path() / "speed-XXXXXX";
    // mkdtemp replaces the XXXXXX inside the string itself, so folder holds the real name
    // afterwards. The folder is set before Start, so that the game starts with it.
    SavedFiles::UseFolder(mkdtemp(folder.data()));
    // Registered after the static string was built, so it runs before that string is destroyed.
    std::atexit([] { std::filesystem::remove_all(folder); });
    game.Start();
    game.CreateNewRandomLife();
    Life& life = *game.Life;
    for (SimPlace* place : life.AllPlacesArray) {
        place->SetupCompaniesAndHabitats();
        // Walks a copy, so the loop stays valid if setting up a habitat changes the array.
        for (SimHabitat* habitat : std::vector(place->HabitatArray)) {
            if (!habitat->HabitatSetUp) habitat->SetupForHeroType(SUPER_PET_TYPE::DOG);
        }
    }
    // The size is that of the encoded life. Encoding it is slow, so 500 animals are added between
    // two looks, and the result may exceed the limit by part of a batch.
    while (SavedStream::WriteGraph(life).size() < LongLife) {
        for (int i = 0; i < 500; i++) {
            auto* animal = life.Objects.Make<SimSuperPet>();
            animal->Create();
            life.Past.SuperPetArchiveArray.push_back(animal);
        }
    }
    return life;
}

// The floor: the same bytes, copied.
void CopyLife(benchmark::State& state) {
    // Encoded before the loop: a turn is only the allocation and the copy.
    const std::string bytes = SavedStream::WriteGraph(CrowdedLife());
    for (auto _ : state) benchmark::DoNotOptimize(std::string(bytes).data());
}
BENCHMARK(CopyLife)->Unit(benchmark::kMillisecond);

void EncodeLife(benchmark::State& state) {
    Life& life = CrowdedLife();
    for (auto _ : state) benchmark::DoNotOptimize(SavedStream::WriteGraph(life).data());
}
BENCHMARK(EncodeLife)->Unit(benchmark::kMillisecond);

void ReadLife(benchmark::State& state) {
    const std::string bytes = SavedStream::WriteGraph(CrowdedLife());
    for (auto _ : state) {
        auto life = std::make_unique<Life>();
        SavedStream::ReadGraph(bytes, *life, life->Objects);
        // Making the empty life counts as reading, destroying the full one does not.
        state.PauseTiming();
        life = nullptr;
        state.ResumeTiming();
    }
}
BENCHMARK(ReadLife)->Unit(benchmark::kMillisecond);

// The floor: one file of that size, flushed.
void FlushFile(benchmark::State& state) {
    // Comes before the name below, because CrowdedLife may change the folder.
    const std::string bytes = SavedStream::WriteGraph(CrowdedLife());
    const std::string name = SavedFiles::Folder() / "floor";
    for (auto _ : state) {
        const int file = open(name.c_str(), O_WRONLY | O_CREAT | O_TRUNC, 0600);
        // If open failed, file is -1 and write reports it here. fsync waits for the disk, which is
        // why real time is used and not processor time.
        if (write(file, bytes.data(), bytes.size()) < 0 || fsync(file) != 0) state.SkipWithError("no disk");
        close(file);
    }
}
BENCHMARK(FlushFile)->Unit(benchmark::kMillisecond)->UseRealTime();

// From the end of the frame that asked for it until everything is on the disk.
void SaveLife(benchmark::State& state) {
    // Called only for its effect: SaveCurrentLifeNow takes no life, it finds the current one
    // itself.
    CrowdedLife();
    for (auto _ : state) SaveGameManager::SaveCurrentLifeNow();
}
BENCHMARK(SaveLife)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
}  // namespace Tavrine
