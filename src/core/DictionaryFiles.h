#pragma once

#include <functional>
#include <string>
#include <utility>
#include <vector>

#include "core/saving/SavedFiles.h"

// Small files of named values: the settings, the achievements, the save slots. Each entry is an enciphered line.
namespace Tavrine {

// Each value under its key, as SavedStream::Write made it.
using Dictionary = std::vector<std::pair<std::string, std::string>>;

namespace DictionaryFiles {

void SaveDictionary(const Dictionary& entries, const std::string& name);

// Hands the file's entries to `take`, which reads the values with SavedStream::Read. One damaged line, or an exception
// from `take`, makes the whole file unreadable: it is set aside and `take` gets the previous copy, if there is a
// good one. `title` is as in SavedFiles::Read.
SavedFiles::Outcome LoadDictionary(const std::string& name, const std::string& title,
                                   const std::function<void(const Dictionary&)>& take);

}  // namespace DictionaryFiles
}  // namespace Tavrine
