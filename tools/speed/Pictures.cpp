// How long the game takes to find a picture, and to put a face together. A picture that was shown before is to cost less
// than a microsecond, a face whose sprites are known less than four milliseconds.
#include <benchmark/benchmark.h>
#include <malloc.h>

#include "avatars/FacePictures.h"
#include "avatars/person/RodazurFaceContainer.h"
#include "avatars/pet/VodozoFaceContainer.h"
#include "emoji/CompositeEmoji.h"
#include "emoji/EmojiPictures.h"
#include "world/animals/SuperPetEmojiScript.h"

namespace Tavrine {
namespace {

void FindPicture(benchmark::State& state, const std::string& name) {
    for (auto _ : state) benchmark::DoNotOptimize(EmojiHub::ImageForEmojiString(name));
}
BENCHMARK_CAPTURE(FindPicture, Thing, std::string("house-garden"));
BENCHMARK_CAPTURE(FindPicture, LostPet, EmojiHub::EmojiForMissingPet("pet-hamstera"));
BENCHMARK_CAPTURE(FindPicture, Unknown, std::string("no such thing"));

void FindFace(benchmark::State& state) {
    SuperPetEmojiScript face(SUPER_PET_TYPE::DOG, "beagle");
    FindPicture(state, face.EmojiForCurrentState());
}
BENCHMARK(FindFace);

RodazurFaceContainer Person(int seed, int hat = 0) {
    RodazurFaceContainer person(seed, seed % 7, GENDER(seed % 2), seed * 13 % 80, MOOD::HAPPY, nullptr, true);
    person.SetAccessoryStyle(0, hat);
    return person;
}
VodozoFaceContainer Dog(int seed) {
    return VodozoFaceContainer(seed, VODOZO_MOOD::HAPPY, 8, SUPER_PET_TYPE::DOG, seed % 71);
}

void ComposeFace(benchmark::State& state, const FaceContainer& face) {
    for (auto _ : state) benchmark::DoNotOptimize(FacePictures::Draw(face, FacePictures::Side));
}
BENCHMARK_CAPTURE(ComposeFace, Person, Person(3))->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(ComposeFace, TopHat, Person(3, 21))->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(ComposeFace, Dog, Dog(11))->Unit(benchmark::kMillisecond);

// Faces never seen before, of which a screen holds twenty at a time: the time of one, and the memory that all have taken.
void MeetStrangers(benchmark::State& state) {
    const size_t before = mallinfo2().uordblks + mallinfo2().hblkhd;
    std::vector<Engine::PicturePtr> screen(20);
    int seed = 0;
    for (auto _ : state) {
        const std::string name = FacePictures::GenerateUniqueCacheID();
        if (++seed % 3)
            FacePictures::Put(name, Person(seed, seed % 5 ? 0 : seed % 27));
        else
            FacePictures::Put(name, Dog(seed));
        screen[seed % screen.size()] = FacePictures::Get(name);
    }
    state.counters["MB"] = (static_cast<double>(mallinfo2().uordblks + mallinfo2().hblkhd) - before) / 1e6;
}
BENCHMARK(MeetStrangers)->Iterations(500)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Tavrine
