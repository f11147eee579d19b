// How long the game takes to find a picture. One that was shown before is to cost less than a microsecond.
#include <benchmark/benchmark.h>

#include "avatars/pet/SuperPetEmojiScript.h"
#include "emoji/CompositeEmoji.h"
#include "emoji/EmojiPictures.h"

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

}  // namespace
}  // namespace Tavrine
