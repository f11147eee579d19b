/*
 * Turns addresses, texts and pictures into command lines for xdg-utils and judges by exit status
 * and duration whether a program took them. The slow part goes to inbox.Errand with a second
 * function that receives the result, and there the alerts are raised and hasMailProgram is set.
 * Share builds a sheet whose targets run such commands through Start. They share one counter of
 * the ways taken, from which the sheet's end tells the caller whether anything was used.
 */
#include "services/desktop/SocialManager.h"

#include <SDL_clipboard.h>
#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <cstdio>

#include "content/Edition.h"
#include "core/GameManager.h"
#include "core/UserFolders.h"
#include "engine/Log.h"
#include "engine/Resources.h"
#include "engine/Text.h"

namespace Tavrine {

namespace fs = std::filesystem;
using Command = std::vector<std::string>;

namespace {

// An opener may last as long as the program that it opens. How that one ends is none of the game's business.
constexpr std::chrono::seconds TIME_TO_FAIL(5);
constexpr int FOUND_NO_PROGRAM = 3;  // its own verdict, however long it has searched

// Waits for its end. It has a session of its own, so that a browser outlives the game and the game's terminal.
bool Starts(const Command& command) {
    // The pointers lead into command, which outlives the spawn, and the list has to end with null.
    // No shell is involved, so spaces and quotes in a word need no escaping.
    std::vector<char*> words;
    for (const std::string& word : command) words.push_back(const_cast<char*>(word.c_str()));
    words.push_back(nullptr);
    posix_spawnattr_t session;
    posix_spawnattr_init(&session);
    posix_spawnattr_setflags(&session, POSIX_SPAWN_SETSID);
    posix_spawn_file_actions_t files;
    posix_spawn_file_actions_init(&files);
    // A helper that tries to read meets the end of the file at once, instead of waiting at the
    // game's terminal.
    posix_spawn_file_actions_addopen(&files, STDIN_FILENO, "/dev/null", O_RDONLY, 0);

    const auto start = std::chrono::steady_clock::now();
    pid_t process = 0;
    const bool exists = posix_spawnp(&process, words[0], &files, &session, words.data(), environ) == 0;
    posix_spawn_file_actions_destroy(&files);
    posix_spawnattr_destroy(&session);
    // A signal can interrupt the wait, so it is taken up again until the process has really ended.
    int status = 0;
    while (exists && waitpid(process, &status, 0) < 0 && errno == EINTR) continue;
    if (!exists || WEXITSTATUS(status) == FOUND_NO_PROGRAM) return false;
    // A status of 1 after 0.2 seconds is a failure; the same status after a minute means that
    // something was opened and ended badly later. FOUND_NO_PROGRAM has been sorted out above,
    // whatever the time.
    return status == 0 || std::chrono::steady_clock::now() - start > TIME_TO_FAIL;
}

bool HasMailProgram() {
    // The e closes the pipe in programs that are started meanwhile, so none of them inherits it.
    FILE* answer = popen("xdg-mime query default x-scheme-handler/mailto 2>/dev/null", "re");
    if (!answer) return false;
    // The answer is the name of a desktop file. No output gives EOF, which is negative, and a bare
    // line break is 10; both lie below the space, 32.
    const bool namesOne = std::fgetc(answer) > ' ';
    pclose(answer);
    return namesOne;
}

std::string SharePicture() {
    return GameManager::Game == GAME::MIVESSA ? "images/cat/kv9_share" : "images/dog/kv9_share";
}

// A copy that other programs may do with as they like. Empty when none can be made.
std::string AttachImage() {
    // The name is the same each time, so sharing again overwrites the copy instead of adding
    // another.
    const std::string edition = UserFolders::EditionName();
    const fs::path copy = UserFolders::Cache() / edition / ("kv9_" + edition + "-share.png");
    std::error_code failure;
    fs::create_directories(copy.parent_path(), failure);
    // This sets failure anew, so its outcome is the one that counts; a folder that couldn't be
    // created shows up here as a failed copy.
    fs::copy_file(Engine::Resources::Path(SharePicture() + ".png"), copy, fs::copy_options::overwrite_existing,
                  failure);
    if (failure) Log::Warning("The picture to share can't be written: " + failure.message());
    return failure ? "" : copy;
}

Command MailWith(const std::string& text, const std::string& picture) {
    Command mail = {"xdg-email", "--utf8", "--subject", "I'm playing " + GameReference::AppName(), "--body", text};
    // Without a picture, or when its copy has failed, the mail still goes out with its text.
    if (!picture.empty()) mail.insert(mail.end(), {"--attach", picture});
    return mail;
}

void SayFailure(const std::string& message) {
    GameManager::Inst().Screen->ShowAlert({.Title = "Error", .Message = message});
}

}  // namespace

void SocialManager::LookForMailProgram() {
    // The second function writes through this, so the manager has to be there still when the
    // answer comes.
    inbox.Errand(HasMailProgram, [this](bool found) { hasMailProgram = found; });
}

// Calls failed only when nothing took the command; success stays silent.
void SocialManager::Start(Command command, std::function<void()> failed) {
    inbox.Errand([command] { return Starts(command); },
                 [failed](bool started) {
                     if (!started) failed();
                 });
}

void SocialManager::OpenAddress(const std::string& address) {
    Start({"xdg-open", address},
          [address] { SayFailure("No program on this computer would open\n\n" + Engine::Escaped(address)); });
}

void SocialManager::Share(const std::string& text, bool withPicture, std::function<void(bool used)> ended) {
    // A way counts from the moment it is taken, since nobody tells when it has worked; one that fails is taken back.
    const auto uses = std::make_shared<int>(0);
    // Makes a target that counts itself and then starts its command. After Copy Text and Email the
    // counter is 2; if the mail program then fails it is 1, and ended still gets true. The
    // functions hold the counter together, so it outlives this call.
    const auto target = [this, uses](const char* title, const char* note, auto command, const char* failure) {
        const auto failed = [uses, failure] {
            --*uses;
            SayFailure(failure);
        };
        // The command is put together only when the target is chosen, so no picture is copied for
        // a sheet that is merely looked at.
        return ShareTarget{title, note, [this, uses, command, failed] {
                               ++*uses;
                               Start(command(), failed);
                           }};
    };
    const auto mail = [text, withPicture] { return MailWith(text, withPicture ? AttachImage() : ""); };
    const auto show = [] { return Command{"xdg-open", AttachImage()}; };
    const auto copy = [uses, text] {
        // The clipboard answers at once, so this way counts only after it has worked.
        SDL_SetClipboardText(text.c_str()) == 0 ? void(++*uses) : SayFailure("The text could not be copied.");
    };

    ShareSheetOptions sheet = {.Text = text,
                               .Picture = withPicture ? SharePicture() : "",
                               .Targets = {{"Copy Text", "Copied. Paste it wherever your friends are.", copy}},
                               .Done = [uses, ended] { ended(*uses > 0); }};
    // Asked once, as the sheet opens: a mail program found later appears in the next sheet.
    if (hasMailProgram) {
        sheet.Targets.push_back(
            target("Email", "Your mail program takes it from here.", mail, "Your mail program could not be opened."));
    }
    if (withPicture) {
        sheet.Targets.push_back(target("Show Picture", "It opens in your picture viewer.", show,
                                       "No program on this computer would show the picture."));
    }
    GameManager::Inst().Screen->ShowShareSheet(std::move(sheet));
}

}  // namespace Tavrine
