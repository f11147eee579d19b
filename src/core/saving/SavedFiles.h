#pragma once

#include <filesystem>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

// The player's files: lives, slots, graves, achievements, settings. Names are relative to one folder for each
// edition, such as "graves.data" or "sg0/savedLife.data".
//
// Files are written on a thread of their own: beside the old one, flushed, then renamed over it, so that a
// crash, a power cut or a full disk leaves the old or the new content, never a piece. The previous content
// stays as a second copy until the next write.
namespace Tavrine::SavedFiles {

// $XDG_DATA_HOME or ~/.local/share, and in it the edition's folder, made when missing.
std::filesystem::path Folder();

// From now on files are in another folder. Simulated lives and tests have one of their own.
void UseFolder(const std::filesystem::path& folder);

// Takes the content at once and returns; several writes of one name come in order.
void Write(const std::string& name, std::string content);

// Waits until all that was written is on the disk. Quitting does the same.
void Finish();

enum class Outcome {
    MISSING,   // there is no such file: start from the defaults
    READ,      // as last written
    PREVIOUS,  // the file was damaged and set aside; the previous copy was good
    LOST       // damaged, without a good copy: set aside under another name, start from the defaults
};

// Reads a file by handing its content to `decode`, which throws when it is damaged (see
// SavedStream::Damaged).
Outcome Read(const std::string& name, const std::function<void(std::string_view content)>& decode);

void Remove(const std::string& name);
bool Exists(const std::string& name);

}  // namespace Tavrine::SavedFiles
