/*
 * Keeps the server's flags as texts by key and carries them over from run to run.
 * InitializeDictionary fills them from the file if there are none yet; ParseLiveDictionary lays a
 * reply over the stored ones and, if it tells the time, has the clock judged before storing the
 * result. The verdict is kept among the flags themselves, so it outlasts a restart too.
 */
#include "services/SemaphoreManager.h"

#include <ctime>
#include <nlohmann/json.hpp>

#include "core/DictionaryFiles.h"
#include "core/saving/SavedStream.h"
#include "services/SettingsFile.h"

namespace Tavrine {

using namespace std::chrono_literals;

namespace {

constexpr const char* FILE_NAME = "LiveDictionary";
constexpr auto CLOCK_TOLERANCE = 600s;
constexpr auto PROBATION = 49h;  // for a clock that was wrong

std::optional<TextsByKey> StoredFlags() {
    std::optional<TextsByKey> stored;
    DictionaryFiles::LoadDictionary(FILE_NAME, "", [&stored](const Dictionary& entries) {
        TextsByKey flags;
        for (const auto& [key, value] : entries) flags[key] = SavedStream::Read<std::string>(value);
        stored = std::move(flags);
    });
    return stored;
}

void Store(const TextsByKey& flags) {
    Dictionary entries;
    for (const auto& [key, value] : flags) entries.emplace_back(key, SavedStream::Write(value));
    DictionaryFiles::SaveDictionary(entries, FILE_NAME);
}

// "2025/12/31 23:59:59", and nothing that is only nearly so.
std::optional<std::chrono::sys_seconds> ReadTime(const std::string& text) {
    constexpr const char* Pattern = "%Y/%m/%d %H:%M:%S";
    std::tm parts{};
    if (!strptime(text.c_str(), Pattern, &parts)) return std::nullopt;
    // timegm also corrects `parts`: February 31 of 2025 becomes March 3, so the text written back
    // differs from the one given and is refused. A missing leading zero or trailing characters
    // show up the same way.
    const std::chrono::seconds sinceEpoch(timegm(&parts));
    char written[32] = "";
    std::strftime(written, sizeof written, Pattern, &parts);
    if (text != written) return std::nullopt;
    return std::chrono::sys_seconds(sinceEpoch);
}

}  // namespace

void SemaphoreManager::InitializeDictionary() {
    if (!LiveDictionary) LiveDictionary = StoredFlags();
}

void SemaphoreManager::ParseLiveDictionary(std::string_view reply, UtcTime now) {
    const nlohmann::json object = nlohmann::json::parse(reply, nullptr, false);
    if (!object.is_object()) throw std::invalid_argument("The reply is no JSON object");
    TextsByKey flags = SettingsFile::ReadFlags(object);
    // Must be asked before the merge, which can bring in an old serverTime from the file.
    const bool tellsTime = flags.contains("serverTime");
    // merge leaves keys that are already there alone, so the reply wins: {a: 2} over the stored
    // {a: 1, b: 1} gives {a: 2, b: 1}.
    flags.merge(StoredFlags().value_or(TextsByKey()));
    LiveDictionary = std::move(flags);
    if (!tellsTime) return;
    // A time that can't be read throws here, before Store, so the file keeps its earlier flags.
    CompareDeviceTimeToServerTime(LiveDictionary->at("serverTime"), now);
    Store(*LiveDictionary);
}

void SemaphoreManager::CompareDeviceTimeToServerTime(const std::string& serverTime, UtcTime now) {
    const auto server = ReadTime(serverTime);
    if (!server) throw std::invalid_argument("The reply's serverTime is not like 2025/12/31 23:59:59");
    const auto clock = std::chrono::floor<std::chrono::milliseconds>(now);  // finer ones don't reach to the year 9999
    std::string& honest = LiveDictionary->try_emplace("HonestAboutDeviceTime", "1").first->second;
    std::string& lastCaught = (*LiveDictionary)["DateLastCaught"];
    if (std::chrono::abs(clock - *server) >= CLOCK_TOLERANCE) {
        honest = "0";
        lastCaught = serverTime;
    } else if (honest != "1") {
        // A clock once caught is cleared only when it agrees with the server again and 49 hours
        // have passed: caught at 2025/12/01 00:00:00, it is honest again from 2025/12/03 01:00:00.
        // An unreadable date leaves it at "0".
        const auto caught = ReadTime(lastCaught);
        honest = caught && clock - *caught >= PROBATION ? "1" : "0";
    }
}

}  // namespace Tavrine
