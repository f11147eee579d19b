#include "core/DictionaryFiles.h"

#include <set>

#include "core/EncryptionManager.h"
#include "core/saving/SavedStream.h"

namespace Tavrine::DictionaryFiles {

using EncryptionManager::DefaultCipherKey;

void SaveDictionary(const Dictionary& entries, const std::string& name) {
    std::string file;
    for (const auto& [key, value] : entries) {
        file +=
            EncryptionManager::EncodeAndEncryptString(key, DefaultCipherKey) + ":" +
            EncryptionManager::EncodeAndEncryptString(EncryptionManager::EncodeBase64String(value), DefaultCipherKey) +
            "\n";
    }
    SavedFiles::Write(name, std::move(file));
}

static Dictionary Read(std::string_view file) {
    Dictionary entries;
    std::set<std::string> keys;
    while (!file.empty()) {
        const size_t end = file.find('\n'), colon = file.find(':');
        if (end == std::string_view::npos || colon > end)
            throw SavedStream::Damaged("A line of the file is incomplete.");
        std::string key = EncryptionManager::DecodeAndDecryptString(file.substr(0, colon), DefaultCipherKey);
        if (!keys.insert(key).second) throw SavedStream::Damaged("The file has the key " + key + " twice.");
        entries.emplace_back(std::move(key),
                             EncryptionManager::DecodeBase64String(EncryptionManager::DecodeAndDecryptString(
                                 file.substr(colon + 1, end - colon - 1), DefaultCipherKey)));
        file.remove_prefix(end + 1);
    }
    return entries;
}

SavedFiles::Outcome LoadDictionary(const std::string& name, const std::function<void(const Dictionary&)>& take) {
    return SavedFiles::Read(name, [&](std::string_view file) { take(Read(file)); });
}

}  // namespace Tavrine::DictionaryFiles
