#include "engine/Sound.h"

#include <SDL.h>
#include <SDL_mixer.h>

#include <array>
#include <chrono>
#include <condition_variable>
#include <deque>
#include <memory>
#include <mutex>
#include <thread>

#include "engine/Log.h"
#include "engine/RecentCache.h"
#include "engine/Resources.h"

namespace Tavrine::Engine::Sound {

namespace {

constexpr int Channels = 16;
constexpr auto CloseAfter = std::chrono::seconds(8);  // an open device costs time even when it is silent
constexpr auto FirstPause = std::chrono::seconds(4), LongestPause = std::chrono::seconds(64);
constexpr auto LongestGoodbye = std::chrono::seconds(1);

void SayNothing(const char* file, int line, const char* function, int error, const char* format, ...) {}

// ALSA tells the terminal in eight lines that there is no device, each time. One of ours will do.
void SilenceAlsa() {
    void* alsa = SDL_LoadObject("libasound.so.2");
    void* setTeller = alsa ? SDL_LoadFunction(alsa, "snd_lib_error_set_handler") : nullptr;
    if (setTeller) reinterpret_cast<int (*)(decltype(&SayNothing))>(setTeller)(SayNothing);
}

// Opening a device, reading a file: all that may take a moment is done on a thread of its own.
class Player {
public:
    // False when the sound server hangs, and the thread with it.
    bool End() {
        std::unique_lock lock(mutex);
        ended = true;
        if (!thread.joinable()) return true;
        wake.notify_one();
        const bool closed = wake.wait_for(lock, LongestGoodbye, [this] { return isClosed; });
        lock.unlock();
        closed ? thread.join() : thread.detach();
        return closed;
    }

    void Play(const std::string& clip) {
        const std::lock_guard lock(mutex);
        if (std::chrono::steady_clock::now() < silentUntil) return;
        wanted.push_back(clip);
        if (!thread.joinable()) thread = std::thread([this] { Work(); });
        wake.notify_one();
    }

    bool IsSounding() {
        const std::lock_guard lock(mutex);
        return !wanted.empty() || (open && Mix_Playing(-1));
    }

    void LoseDevice() {
        const std::lock_guard lock(mutex);
        lost = open;
    }

private:
    using Chunk = std::shared_ptr<Mix_Chunk>;

    void Work() {
        SilenceAlsa();
        std::unique_lock lock(mutex);
        while (!ended) {
            if (wanted.empty()) {
                if (!open) {
                    wake.wait(lock);
                } else if (wake.wait_for(lock, CloseAfter) == std::cv_status::timeout && !Mix_Playing(-1)) {
                    CloseDevice(lock);
                }
                continue;
            }
            if (lost) CloseDevice(lock);
            const std::string name = wanted.front();
            lock.unlock();
            const Chunk clip = OpenDevice() ? Load(name) : nullptr;
            lock.lock();
            if (clip) Start(clip);
            open ? wanted.pop_front() : wanted.clear();
        }
        CloseDevice(lock);
        SDL_TLSCleanup();  // SDL doesn't know threads that it didn't start
        isClosed = true;
        wake.notify_one();
    }

    void Start(const Chunk& clip) {
        const int channel = Mix_PlayChannel(-1, clip.get(), 0);
        if (channel >= 0) playing[channel] = clip;
    }

    bool OpenDevice() {
        if (open) return true;
        if (Mix_OpenAudio(48000, AUDIO_S16SYS, 2, 1024) != 0) {
            if (pause == FirstPause) Log::Warning(std::string("There is no sound: ") + Mix_GetError());
            // Once too often, and SDL takes the window's events along.
            if (SDL_WasInit(SDL_INIT_AUDIO)) SDL_QuitSubSystem(SDL_INIT_AUDIO);
            const std::lock_guard lock(mutex);
            silentUntil = std::chrono::steady_clock::now() + pause;
            pause = std::min(2 * pause, LongestPause);
            return false;
        }
        const std::lock_guard lock(mutex);
        open = true;
        pause = FirstPause;
        Mix_AllocateChannels(Channels);
        return !ended;
    }

    void CloseDevice(std::unique_lock<std::mutex>& lock) {
        lost = false;
        if (!std::exchange(open, false)) return;
        lock.unlock();  // nobody waits for this
        Mix_HaltChannel(-1);
        playing = {};
        clips.Clear();
        Mix_CloseAudio();
        SDL_QuitSubSystem(SDL_INIT_AUDIO);  // so that the next sound finds a server that has started since
        lock.lock();
    }

    Chunk Load(const std::string& name) {
        if (const Chunk* known = clips.Find(name)) return *known;
        Chunk clip(Mix_LoadWAV(Resources::Path("sounds/" + name + ".wav").c_str()), [](Mix_Chunk* chunk) {
            if (chunk) Mix_FreeChunk(chunk);
        });
        if (!clip) Log::Warning("The sound " + name + " cannot be played: " + Mix_GetError());
        return clips.Put(name, clip, clip ? clip->alen : 1);
    }

    std::mutex mutex;
    std::condition_variable wake;
    std::thread thread;
    std::deque<std::string> wanted;       // the first one is being started
    std::array<Chunk, Channels> playing;  // a clip is kept for as long as it sounds
    bool open = false, lost = false, ended = false, isClosed = false;
    std::chrono::steady_clock::time_point silentUntil;  // no device could be opened
    std::chrono::seconds pause = FirstPause;            // before the next try
    RecentCache<std::string, Chunk> clips{4 << 20};     // the thread's own
};

// A thread that hangs keeps the player, until the program has ended.
struct Ending {
    void operator()(Player* player) const {
        if (player->End()) delete player;
    }
};

std::unique_ptr<Player, Ending>& Shared() {
    Resources::Folder();  // made first, so that it outlives the thread
    static std::unique_ptr<Player, Ending> player;
    if (!player) player.reset(new Player);
    return player;
}

}  // namespace

void Play(const std::string& clip) {
    Shared()->Play(clip);
}
bool IsSounding() {
    return Shared()->IsSounding();
}
void LoseDevice() {
    Shared()->LoseDevice();
}
void Close() {
    Shared().reset();
}

}  // namespace Tavrine::Engine::Sound
