/*
 * Counts the showings of each named scenario in a dictionary file of its own. No count stays in
 * memory: each call loads the file anew, and an increment writes the whole dictionary back.
 */
#include "services/QuillonManager.h"

#include <algorithm>

#include "core/DictionaryFiles.h"
#include "core/saving/SavedStream.h"
#include "engine/Log.h"

namespace Tavrine::QuillonManager {

namespace {

constexpr const char* FILE_NAME = "quillon";

Dictionary Load() {
    Dictionary counts;
    DictionaryFiles::LoadDictionary(FILE_NAME, "", [&counts](const Dictionary& entries) { counts = entries; });
    return counts;
}

int CountIn(const Dictionary& counts, const std::string& name) {
    const auto entry = std::ranges::find(counts, name, &Dictionary::value_type::first);
    try {
        return entry == counts.end() ? 0 : SavedStream::Read<int>(entry->second);
    } catch (const SavedStream::Damaged& fault) {
        Log::Warning(std::string("Error in Quillon file load sequence") + fault.what());
        return 0;
    }
}

}  // namespace

int GetViewCountForScenarioName(const std::string& name) {
    return CountIn(Load(), name);
}

void IncrementViewCountForScenarioName(const std::string& name) {
    Dictionary counts = Load();
    // A count that can't be read comes back as 0, so it is replaced by 1.
    const int count = CountIn(counts, name) + 1;
    // The dictionary is a plain sequence of pairs, and CountIn takes the first match, so an old
    // entry left in place would hide the new one.
    std::erase_if(counts, [&name](const auto& entry) { return entry.first == name; });
    counts.emplace_back(name, SavedStream::Write(count));
    DictionaryFiles::SaveDictionary(counts, FILE_NAME);
}

}  // namespace Tavrine::QuillonManager
