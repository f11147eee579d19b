// All tables are to be read in less than 25 milliseconds.
#include <benchmark/benchmark.h>

#include "core/EncryptionManager.h"
#include "data/Table.h"
#include "engine/Resources.h"

namespace Tavrine {
namespace {

// The floor: the same files, out of their Base64.
void DecodeTables(benchmark::State& state) {
    std::vector<std::string> assets;
    for (const AnyTable* table : AnyTable::All()) assets.push_back(Engine::Resources::Read(table->AssetName()).value());
    for (auto _ : state) {
        for (const std::string& asset : assets)
            benchmark::DoNotOptimize(EncryptionManager::DecodeBase64String(asset).data());
    }
}
BENCHMARK(DecodeTables)->Unit(benchmark::kMillisecond);

void ReadTables(benchmark::State& state) {
    for (auto _ : state) {
        for (const AnyTable* table : AnyTable::All()) table->ReadText(AnyTable::TextOf(*table));
    }
}
BENCHMARK(ReadTables)->Unit(benchmark::kMillisecond);

}  // namespace
}  // namespace Tavrine
