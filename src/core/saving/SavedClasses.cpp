#include "core/saving/FieldVisitor.h"

namespace Tavrine {

namespace {

std::map<std::string, SavedClasses::Maker, std::less<>>& Makers() {
    static std::map<std::string, SavedClasses::Maker, std::less<>> makers;
    return makers;
}

}  // namespace

void SavedClasses::Register(const char* type, Maker make) { Makers()[type] = make; }

std::unique_ptr<Saved> SavedClasses::Make(std::string_view type) {
    const auto found = Makers().find(type);
    return found == Makers().end() ? nullptr : found->second();
}

}  // namespace Tavrine
