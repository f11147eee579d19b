/*
 * Maps type names to entries. The map is built on first use, so Register works even during static
 * initialisation; registering a name again replaces its entry.
 */
#include "core/saving/FieldVisitor.h"

namespace Tavrine {

namespace {

std::map<std::string, SavedClasses::Entry, std::less<>>& Entries() {
    static std::map<std::string, SavedClasses::Entry, std::less<>> entries;
    return entries;
}

}  // namespace

void SavedClasses::Register(const char* type, Entry entry) {
    Entries()[type] = entry;
}

const SavedClasses::Entry* SavedClasses::Find(std::string_view type) {
    const auto found = Entries().find(type);
    return found == Entries().end() ? nullptr : &found->second;
}

}  // namespace Tavrine
