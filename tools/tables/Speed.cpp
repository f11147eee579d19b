#include <algorithm>
#include <chrono>
#include <cstdio>

#include "Files.h"
#include "core/EncryptionManager.h"

namespace Tavrine::Tables {

static double Milliseconds(const std::function<void()>& work) {
    double best = 1e9;
    for (int run = 0; run < 9; run++) {
        const auto start = std::chrono::steady_clock::now();
        work();
        best = std::min(best, std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
    }
    return best;
}

void MeasureSpeed(const Files& files) {
    // Each table's rows as often as it takes for five megabytes in all.
    std::vector<std::pair<const AnyTable*, std::string>> assets;
    size_t size = 0;
    for (const AnyTable* table : AnyTable::All()) size += files.ReadForTheGame(*table).size();
    const size_t times = std::max<size_t>(1, 5'000'000 / size);
    size = 0;
    for (const AnyTable* table : AnyTable::All()) {
        const std::string text = files.ReadForTheGame(*table), headings = text.substr(0, text.find('\n') + 1);
        std::string repeated = headings;
        for (size_t time = 0; time < times; time++) repeated += text.substr(headings.size());
        size += repeated.size();
        assets.emplace_back(table, EncryptionManager::EncodeAndEncryptString(repeated, AnyTable::CipherKey));
    }
    const double floor = Milliseconds([&] {
        for (const auto& [table, asset] : assets) EncryptionManager::DecodeBase64String(asset);
    });
    const double deciphered = Milliseconds([&] {
        for (const auto& [table, asset] : assets)
            EncryptionManager::DecodeAndDecryptString(asset, AnyTable::CipherKey);
    });
    const double read = Milliseconds([&] {
        for (const auto& [table, asset] : assets)
            table->ReadText(EncryptionManager::DecodeAndDecryptString(asset, AnyTable::CipherKey));
    });
    std::printf("%zu tables, %.1f MB: Base64 %.1f ms, deciphered %.1f ms, read %.1f ms, %.1f times the Base64\n",
                assets.size(), static_cast<double>(size) / 1e6, floor, deciphered, read, read / floor);
}

}  // namespace Tavrine::Tables
