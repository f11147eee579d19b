#pragma once

#include <string>
#include <vector>

#include "core/saving/SavedFiles.h"
#include "core/saving/SavedStream.h"

// Files that hold one list: the graves, the player's own persons, pets and cities.
namespace Tavrine::SavedList {

// Leaves the list empty when there is no file, or none that can be read. Its objects are made in `pool`; `title` is as
// in SavedFiles::Read.
template <class Entry>
void Read(const std::string& name, const std::string& title, std::vector<Entry>& list, Pool* pool = nullptr) {
    list.clear();
    SavedFiles::Read(name, title,
                     [&](std::string_view bytes) { list = SavedStream::Read<std::vector<Entry>>(bytes, pool); });
    if constexpr (std::is_pointer_v<Entry>) std::erase(list, nullptr);
}

template <class Entry>
void Write(const std::string& name, const std::vector<Entry>& list) {
    SavedFiles::Write(name, SavedStream::Write(list));
}

}  // namespace Tavrine::SavedList
