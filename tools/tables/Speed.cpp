/*
 * Measures how long the tables take to decode, decipher and read, compared with decoding their
 * Base64 alone. MeasureSpeed runs Measure twice, first with the tables as they are and then with
 * rows repeated up to about five million bytes. Measure prepares the encrypted texts once and
 * times three stages on them with Milliseconds.
 */
#include <algorithm>
#include <cstdio>
#include <ctime>

#include "Files.h"
#include "core/EncryptionManager.h"
#include "data/DataCountry.h"

namespace Tavrine::Tables {

// Of the processor's time, the best of several runs.
static double Milliseconds(
    const std::function<void()>& work, const std::function<void()>& prepare = [] {}) {
    double best = 1e9;
    for (int run = 0; run < 9; run++) {
        // Runs before the clock is read, so its time isn't counted.
        prepare();
        const std::clock_t start = std::clock();
        work();
        best = std::min(best, 1000.0 * static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC);
    }
    return best;
}

// Every table but the names, which are many already, has its rows `times` times.
static void Measure(const Files& files, size_t times) {
    std::vector<std::pair<const AnyTable*, std::string>> assets;
    size_t size = 0;
    for (const AnyTable* table : AnyTable::All()) {
        const std::string text = files.ReadForTheGame(*table);
        std::string rows = text;
        // Starts at 1 because rows already holds the text once. The copies leave out the first
        // line, so the headings stand only at the top.
        for (size_t time = 1; time < times && table != &DataHub::NameSet; time++)
            rows += text.substr(text.find('\n') + 1);
        size += rows.size();
        assets.emplace_back(table, EncryptionManager::EncodeAndEncryptString(rows, AnyTable::CipherKey));
    }
    // The stages aren't added up: each later one repeats the work of those before it, so read
    // already includes decoding and deciphering.
    const double floor = Milliseconds([&] {
        for (const auto& [table, asset] : assets) EncryptionManager::DecodeBase64String(asset);
    });
    const double deciphered = Milliseconds([&] {
        for (const auto& [table, asset] : assets) EncryptionManager::DecodeAndDecryptString(asset, AnyTable::CipherKey);
    });
    const double read = Milliseconds(
        [&] {
            for (const auto& [table, asset] : assets)
                table->ReadText(EncryptionManager::DecodeAndDecryptString(asset, AnyTable::CipherKey));
        },
        [&] {
            for (const auto& [table, asset] : assets) table->ReadText("");
        });
    std::printf("%zu tables, %.1f MB: Base64 %.1f ms, deciphered %.1f ms, read %.1f ms, %.1f times the Base64\n",
                assets.size(), static_cast<double>(size) / 1e6, floor, deciphered, read, read / floor);
}

void MeasureSpeed(const Files& files) {
    size_t names = 0, others = 0;
    for (const AnyTable* table : AnyTable::All())
        (table == &DataHub::NameSet ? names : others) += files.ReadForTheGame(*table).size();
    Measure(files, 1);
    // With 1,000,000 bytes of names and 400,000 of others this gives 4,000,000 / 400,000 + 1 = 11.
    // The 1 makes up for what the division cuts off. It needs names below 5,000,000 and others
    // above 0.
    Measure(files, (5'000'000 - names) / others + 1);
}

}  // namespace Tavrine::Tables
