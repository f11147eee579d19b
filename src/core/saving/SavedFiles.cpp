#include "core/saving/SavedFiles.h"

#include <fcntl.h>
#include <sys/file.h>
#include <unistd.h>

#include <condition_variable>
#include <cstring>
#include <map>
#include <mutex>
#include <optional>
#include <set>
#include <sstream>
#include <thread>
#include <utility>

#include "core/RegularFile.h"
#include "core/UserFolders.h"
#include "engine/Log.h"

namespace fs = std::filesystem;

namespace Tavrine::SavedFiles {

namespace {

// What is to become of a file: new content, or none.
struct Change {
    std::shared_ptr<const std::string> Content;
    bool KeepsPrevious = false;
};
using Changes = std::map<std::string, Change>;

// A file appears under its own name only when it is whole. Until then, and for emergencies, it has these
// endings.
constexpr const char* New = ".new";
constexpr const char* Previous = ".previous";
constexpr const char* Damaged = ".damaged";

// The list of changes that are ready to take place. Whoever finds it in the folder carries it out.
constexpr const char* Journal = "changes";

class File {
public:
    File(const fs::path& path, int flags) : descriptor(open(path.c_str(), flags | O_CLOEXEC, 0600)) {
        if (descriptor < 0) Fail(path);
    }
    ~File() { close(descriptor); }
    File(const File&) = delete;

    [[noreturn]] static void Fail(const fs::path& path) {
        throw fs::filesystem_error("saving", path, std::error_code(errno, std::generic_category()));
    }
    void Write(const fs::path& path, std::string_view content) {
        while (!content.empty()) {
            const ssize_t written = write(descriptor, content.data(), content.size());
            if (written < 0 && errno != EINTR) Fail(path);
            if (written > 0) content.remove_prefix(written);
        }
        if (fsync(descriptor) != 0) Fail(path);
    }
    void Flush() { fsync(descriptor); }

private:
    int descriptor;
};

void WriteWhole(const fs::path& path, std::string_view content) {
    File(path, O_WRONLY | O_CREAT | O_TRUNC).Write(path, content);
}

void FlushFolder(const fs::path& folder) {
    File(folder, O_RDONLY | O_DIRECTORY).Flush();
}

fs::path With(fs::path path, const char* ending) {
    return path += ending;
}

// Nothing that might still be mended by hand is ever written over. Does nothing where nothing is.
void SetAside(const fs::path& path) {
    fs::path aside = With(path, Damaged);
    std::error_code ignored;
    for (int i = 2; fs::exists(fs::symlink_status(aside, ignored)); i++)
        aside = With(path, Damaged) += std::to_string(i);
    std::error_code failed;
    fs::rename(path, aside, failed);
    if (!failed) Log::Warning(path.string() + " was set aside as " + aside.filename().string());
}

// As far as the folder can be read.
std::vector<fs::directory_entry> EntriesOf(const fs::path& folder) {
    std::vector<fs::directory_entry> entries;
    std::error_code unreadable;
    for (fs::directory_iterator entry(folder, unreadable), end; entry != end; entry.increment(unreadable))
        entries.push_back(*entry);
    return entries;
}

// The main folder is left out: its own names are flushed once, after those of the folders in it.
void FlushInnerFolders(const fs::path& main, const std::set<fs::path>& folders) {
    std::error_code missing;
    for (const fs::path& folder : folders) {
        if (folder != main && fs::exists(folder, missing)) FlushFolder(folder);
    }
}

// Carries out changes whose new files lie ready. Doing it twice does no harm.
void Apply(const fs::path& folder, const std::string& journal) {
    std::istringstream lines(journal);
    std::set<fs::path> touched;
    std::error_code ignored;
    std::string line;
    while (std::getline(lines, line)) {
        if (line.size() < 2) continue;
        const fs::path path = folder / line.substr(1);
        touched.insert(path.parent_path());
        if (line[0] == '-') {
            for (const char* ending : {New, Previous, ""}) fs::remove(With(path, ending), ignored);
            continue;
        }
        if (!fs::exists(With(path, New), ignored)) continue;
        if (line[0] == '+' && fs::exists(path, ignored)) {
            fs::remove(With(path, Previous), ignored);
            fs::create_hard_link(path, With(path, Previous), ignored);
        }
        fs::rename(With(path, New), path);
    }
    FlushInnerFolders(folder, touched);
}

void WriteChanges(const fs::path& folder, const Changes& changes) {
    std::string journal;
    std::map<const std::string*, fs::path> written;
    std::set<fs::path> folders;
    for (const auto& [name, change] : changes) {
        journal += (!change.Content ? "-" : change.KeepsPrevious ? "+" : "=") + name + "\n";
        if (!change.Content) continue;
        const fs::path path = With(folder / name, New);
        fs::create_directories(path.parent_path());
        folders.insert(path.parent_path());
        // A further name for content that is there already.
        std::error_code failed;
        fs::path& first = written[change.Content.get()];
        if (!first.empty()) {
            fs::remove(path, failed);
            fs::create_hard_link(first, path, failed);
            if (!failed) continue;
        }
        // Never into a file that has another name as well.
        fs::remove(path, failed);
        WriteWhole(path, *change.Content);
        first = path;
    }
    if (changes.size() > 1) {
        FlushInnerFolders(folder, folders);
        WriteWhole(folder / With(Journal, New), journal);
        fs::rename(folder / With(Journal, New), folder / Journal);
        FlushFolder(folder);
    }
    Apply(folder, journal);
    fs::remove(folder / Journal);
    FlushFolder(folder);
}

// After a crash: carries out what was ready, and throws away what was not.
void FinishInterruptedChanges(const fs::path& folder) {
    if (const auto journal = ReadRegularFile(folder / Journal)) {
        Apply(folder, *journal);
        fs::remove(folder / Journal);
        FlushFolder(folder);
    } else {
        SetAside(folder / Journal);  // no list, but a pipe or a folder
    }
    std::vector<fs::path> pieces;
    std::error_code ignored;
    for (const auto& entry : fs::recursive_directory_iterator(folder, ignored)) {
        if (entry.path().extension() == New) pieces.push_back(entry.path());
    }
    for (const fs::path& piece : pieces) fs::remove(piece, ignored);
}

fs::path DefaultFolder() {
    return UserFolders::Data() / UserFolders::EditionName();
}

class Disk {
public:
    static Disk& Inst() {
        static Disk disk;
        return disk;
    }

    ~Disk() {
        Finish();
        {
            std::lock_guard lock(mutex);
            isEnding = true;
        }
        wake.notify_all();
        if (worker.joinable()) worker.join();
    }

    fs::path Folder() {
        std::lock_guard lock(mutex);
        return OpenFolder();
    }

    fs::path UnopenedFolder() {
        std::lock_guard lock(mutex);
        return folder.empty() ? DefaultFolder() : folder;
    }

    void UseFolder(const fs::path& other) {
        Finish();
        std::lock_guard lock(mutex);
        folder = other;
        isOpen = false;
        failed.clear();
        notices.clear();
    }

    void Change(const std::string& name, SavedFiles::Change change) {
        std::lock_guard lock(mutex);
        gathered.insert_or_assign(name, std::move(change));
    }

    void Commit() {
        std::lock_guard lock(mutex);
        if (gathered.empty()) return;
        OpenFolder();
        for (auto& [name, change] : gathered) committed.insert_or_assign(name, std::move(change));
        gathered.clear();
        if (!worker.joinable()) worker = std::thread([this] { Work(); });
        wake.notify_all();
    }

    bool Finish() {
        Commit();
        std::unique_lock lock(mutex);
        // Another try for what could not be written before.
        if (!failed.empty()) {
            committed.merge(failed);
            failed.clear();
            wake.notify_all();
        }
        idle.wait(lock, [this] { return committed.empty() && writing.empty(); });
        return failed.empty();
    }

    // The content that a name is about to have; an empty change when it is about to go.
    std::optional<SavedFiles::Change> Coming(const std::string& name) {
        std::lock_guard lock(mutex);
        for (const Changes* changes : {&gathered, &committed, &writing, &failed}) {
            const auto found = changes->find(name);
            if (found != changes->end()) return found->second;
        }
        return std::nullopt;
    }

    std::set<std::string> List(const std::string& inner) {
        std::lock_guard lock(mutex);
        std::set<std::string> names;
        std::error_code ignored;
        for (const auto& entry : EntriesOf(OpenFolder() / inner)) {
            const std::string ending = entry.path().extension();
            if (entry.is_regular_file(ignored) && ending != New && ending != Previous && ending.find(Damaged) != 0)
                names.insert(entry.path().filename());
        }
        for (const Changes* changes : {&failed, &writing, &committed, &gathered}) {
            for (const auto& [name, change] : *changes) {
                const fs::path path(name);
                if (path.parent_path() != inner) continue;
                if (change.Content)
                    names.insert(path.filename());
                else
                    names.erase(path.filename());
            }
        }
        return names;
    }

    std::string Problem() {
        std::lock_guard lock(mutex);
        return problem;
    }

    void Notice(std::string text) {
        Log::Warning(text);
        std::lock_guard lock(mutex);
        notices.push_back(std::move(text));
    }

    std::vector<std::string> TakeNotices() {
        std::lock_guard lock(mutex);
        return std::exchange(notices, {});
    }

private:
    // With the mutex held.
    const fs::path& OpenFolder() {
        if (isOpen) return folder;
        if (folder.empty()) folder = DefaultFolder();
        isOpen = true;
        try {
            FinishInterruptedChanges(folder);
        } catch (const fs::filesystem_error& error) {
            Log::Warning(error.what());
        }
        return folder;
    }

    void Work() {
        std::unique_lock lock(mutex);
        while (true) {
            wake.wait(lock, [this] { return isEnding || !committed.empty(); });
            if (committed.empty()) return;
            // What failed before is tried again, unless there is something newer.
            committed.merge(failed);
            failed.clear();
            writing.swap(committed);
            const fs::path target = folder;
            lock.unlock();
            const std::string found = TryToWrite(target);
            lock.lock();
            if (!found.empty()) {
                failed = std::move(writing);
                if (problem.empty()) notices.push_back(found);
            }
            problem = found;
            writing.clear();
            if (committed.empty()) idle.notify_all();
        }
    }

    // The problem in plain words, if there was one.
    std::string TryToWrite(const fs::path& target) const {
        try {
            WriteChanges(target, writing);
            return "";
        } catch (const fs::filesystem_error& error) {
            // Pieces that are no use take no room.
            try {
                FinishInterruptedChanges(target);
            } catch (const fs::filesystem_error&) {
            }
            if (error.code() == std::errc::no_space_on_device)
                return "The disk is full, so your life can't be saved. Make some room, or what you do now is "
                       "forgotten when you quit.";
            Log::Warning(error.what());
            return "Nothing can be written to the folder " + target.string() +
                   ", so your life can't be saved. What you do now is forgotten when you quit.";
        }
    }

    std::mutex mutex;
    std::condition_variable wake, idle;
    std::thread worker;
    bool isEnding = false;

    fs::path folder;
    bool isOpen = false;

    Changes gathered;   // since the last commit
    Changes committed;  // waiting for the thread
    Changes writing;    // in its hands; only replaced with the mutex held
    Changes failed;
    std::string problem;  // of the last try
    std::vector<std::string> notices;
};

}  // namespace

fs::path Folder() {
    return Disk::Inst().Folder();
}
fs::path UnopenedFolder() {
    return Disk::Inst().UnopenedFolder();
}
bool Claim() {
    // Nothing is tidied up before the folder is ours: what looks left over may be another game's save on its way.
    const fs::path folder = UnopenedFolder();
    std::error_code ignored;
    fs::create_directories(folder, ignored);
    // Left open: the system gives the folder free when the program ends, however it ends.
    const int lock = open((folder / "in-use").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
    return lock < 0 || flock(lock, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

void UseFolder(const fs::path& folder) {
    Disk::Inst().UseFolder(folder);
}

void Write(const std::string& name, std::string content, const std::vector<std::string>& copies) {
    const auto shared = std::make_shared<const std::string>(std::move(content));
    Disk::Inst().Change(name, {shared, true});
    for (const std::string& copy : copies) Disk::Inst().Change(copy, {shared, false});
}

void Remove(const std::string& name) {
    Disk::Inst().Change(name, {});
}
void Commit() {
    Disk::Inst().Commit();
}
bool Finish() {
    return Disk::Inst().Finish();
}

std::string Problem() {
    return Disk::Inst().Problem();
}

Outcome Read(const std::string& name, const std::string& title, const Decoder& decode,
             const std::vector<std::string>& copies) {
    if (const auto coming = Disk::Inst().Coming(name)) {
        if (!coming->Content) return Outcome::MISSING;
        decode(*coming->Content);
        return Outcome::READ;
    }
    bool isDamaged = false;
    std::error_code ignored;
    const auto isGood = [&](const fs::path& path) {
        const std::optional<std::string> content = ReadRegularFile(path);
        if (!content || content->empty()) {
            // What is there and can't be opened may not be taken for missing, and then be written over. Nor may what
            // somebody else has emptied: the game writes no empty file.
            isDamaged |= fs::exists(fs::symlink_status(path, ignored));
            return false;
        }
        try {
            decode(*content);
            return true;
        } catch (const std::exception& error) {
            Log::Warning(path.string() + " is damaged: " + error.what());
            isDamaged = true;
            return false;
        }
    };
    const auto tell = [&](const std::string& news) {
        if (!title.empty()) Disk::Inst().Notice("The file with " + title + " was " + news);
    };
    const fs::path path = Folder() / name;
    if (isGood(path)) return Outcome::READ;
    SetAside(path);

    std::vector<fs::path> others = {With(path, Previous)};
    for (const std::string& copy : copies) others.push_back(Folder() / copy);
    std::ranges::stable_sort(others, std::greater(),
                             [&](const fs::path& copy) { return fs::last_write_time(copy, ignored); });
    const auto good = std::ranges::find_if(others, isGood);
    std::for_each(others.begin(), good, SetAside);
    if (good != others.end()) {
        fs::create_hard_link(*good, path, ignored);
        tell(std::string(isDamaged ? "damaged" : "gone") +
             ". A copy of it was good, so at most the latest moments are missing.");
        return Outcome::PREVIOUS;
    }
    if (!isDamaged) return Outcome::MISSING;
    tell("damaged and can't be read. It was set aside, in case it can be mended.");
    return Outcome::LOST;
}

bool Exists(const std::string& name) {
    if (const auto coming = Disk::Inst().Coming(name)) return coming->Content != nullptr;
    std::error_code ignored;
    return fs::exists(Folder() / name, ignored);
}

std::vector<std::string> List(const std::string& folder) {
    const std::set<std::string> names = Disk::Inst().List(folder);
    return {names.begin(), names.end()};
}

std::vector<std::string> Folders() {
    std::vector<std::string> names;
    std::error_code ignored;
    for (const auto& entry : EntriesOf(Folder())) {
        if (entry.is_directory(ignored)) names.push_back(entry.path().filename());
    }
    std::sort(names.begin(), names.end());
    return names;
}

std::vector<std::string> TakeNotices() {
    return Disk::Inst().TakeNotices();
}
void Notice(std::string text) {
    Disk::Inst().Notice(std::move(text));
}

}  // namespace Tavrine::SavedFiles
