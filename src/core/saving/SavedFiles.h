#pragma once

#include <filesystem>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

// The player's files: lives, slots, graves, achievements, settings. Names are relative to one folder for each
// edition, such as "graves.data" or "sg0/savedLife.data".
//
// What was written or removed since the last Commit reaches the disk as one: after a crash, a power cut or
// with a full disk all these files have their new content, or all have the old one. A thread of its own does
// the work.
namespace Tavrine::SavedFiles {

// $XDG_DATA_HOME or ~/.local/share, and in it the edition's folder.
std::filesystem::path Folder();
std::filesystem::path UnopenedFolder();  // the same without tidying it up, for those who haven't claimed it

// From now on files are in another folder. Simulated lives and tests have one of their own.
void UseFolder(const std::filesystem::path& folder);

// False when another running game uses the folder: two would write over each other's lives. The folder is ours until
// the program ends.
bool Claim();

// The previous content stays as a second copy until the next write. `copies` are further names for the same
// content, which cost next to nothing.
void Write(const std::string& name, std::string content, const std::vector<std::string>& copies = {});
void Remove(const std::string& name);

// Hands over all that was written. The main loop does it at the end of every frame.
void Commit();

// Commits and waits until everything is on the disk; false when something could not be written. Quitting does
// the same.
bool Finish();

// Why the last try to write has failed, and what that means for the player. Empty when it went well; doesn't wait.
std::string Problem();

enum class Outcome {
    MISSING,   // there is no such file: start from the defaults
    READ,      // as last written
    PREVIOUS,  // the file was damaged and set aside, or gone; a copy was good
    LOST       // damaged, without a good copy: set aside under another name, start from the defaults
};

// Takes the content of a file, and throws when that is damaged (see SavedStream::Damaged). It may be called more than
// once and leaves nothing behind when it throws.
using Decoder = std::function<void(std::string_view content)>;

// Reads a file, or else the newest good one of its copies: the previous content, and the further names in `copies`. What
// was written a moment ago is read already. `title` is what the player calls the content, such as "your settings", and
// hears of when it was damaged; without one that happens in silence.
Outcome Read(const std::string& name, const std::string& title, const Decoder& decode,
             const std::vector<std::string>& copies = {});

bool Exists(const std::string& name);

// The names in one folder, without the copies and what was set aside.
std::vector<std::string> List(const std::string& folder);
std::vector<std::string> Folders();

// What the player should know since the last call, in plain words: a damaged file, or that none can be written any
// more. Whoever finds out more about them adds a notice.
std::vector<std::string> TakeNotices();
void Notice(std::string text);

}  // namespace Tavrine::SavedFiles
