#include "core/DictionaryFiles.h"

#include <set>

#include "core/EncryptionManager.h"
#include "core/saving/SavedStream.h"

namespace Tavrine::DictionaryFiles {

using namespace EncryptionManager;

// The key of the first entry, which holds the number of all others. A file that somebody has cut between two lines would
// look whole without it. Older versions wrote none: such a file is written anew when it has been read.
constexpr const char* NUMBER_OF_ENTRIES = "NumberOfEntries";

static std::string Line(const std::string& key, std::string_view value) {
    return EncodeAndEncryptString(key, DefaultCipherKey) + ":" +
           EncodeAndEncryptString(EncodeBase64String(value), DefaultCipherKey) + "\n";
}

void SaveDictionary(const Dictionary& entries, const std::string& name) {
    std::string file = Line(NUMBER_OF_ENTRIES, SavedStream::Write(static_cast<int>(entries.size())));
    for (const auto& [key, value] : entries) file += Line(key, value);
    SavedFiles::Write(name, std::move(file));
}

// Takes the first line off the file.
static Dictionary::value_type TakeEntry(std::string_view& file) {
    const size_t end = file.find('\n'), colon = file.find(':');
    if (end == std::string_view::npos || colon > end) throw SavedStream::Damaged("A line of the file is incomplete.");
    const std::string_view key = file.substr(0, colon), value = file.substr(colon + 1, end - colon - 1);
    file.remove_prefix(end + 1);
    return {DecodeAndDecryptVerbatim(key, DefaultCipherKey),
            DecodeBase64String(DecodeAndDecryptVerbatim(value, DefaultCipherKey))};
}

static Dictionary Read(std::string_view file, std::optional<int>& number) {
    Dictionary entries;
    std::set<std::string> keys;
    while (!file.empty()) {
        Dictionary::value_type entry = TakeEntry(file);
        if (!number && entries.empty() && entry.first == NUMBER_OF_ENTRIES) {
            number = SavedStream::Read<int>(entry.second);
            continue;
        }
        if (!keys.insert(entry.first).second)
            throw SavedStream::Damaged("The file has the key " + entry.first + " twice.");
        entries.push_back(std::move(entry));
    }
    if (number && *number != std::ssize(entries)) throw SavedStream::Damaged("Entries of the file are missing.");
    return entries;
}

SavedFiles::Outcome LoadDictionary(const std::string& name, const std::string& title,
                                   const std::function<void(const Dictionary&)>& take) {
    std::optional<Dictionary> uncounted;
    const SavedFiles::Outcome outcome = SavedFiles::Read(name, title, [&](std::string_view file) {
        std::optional<int> number;
        const Dictionary entries = Read(file, number);
        take(entries);
        if (!number) uncounted = entries;
    });
    if (uncounted) SaveDictionary(*uncounted, name);
    return outcome;
}

}  // namespace Tavrine::DictionaryFiles
