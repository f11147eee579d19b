#include "core/saving/SavedFiles.h"

namespace Tavrine::SavedFiles {

std::filesystem::path Folder() {
    return {};
}
void UseFolder(const std::filesystem::path& folder) {}
void Write(const std::string& name, std::string content) {}
void Finish() {}
Outcome Read(const std::string& name, const std::function<void(std::string_view content)>& decode) {
    return Outcome::MISSING;
}
void Remove(const std::string& name) {}
bool Exists(const std::string& name) {
    return false;
}

}  // namespace Tavrine::SavedFiles
