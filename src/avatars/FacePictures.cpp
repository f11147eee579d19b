/*
 * Keeps under each name the layers that its face had when last put there, and composes a picture
 * only when Get asks for it. A changed face gets a new number, and finished pictures are cached by
 * number, so Get can't return the picture of an earlier state. Names and pictures are kept apart:
 * a picture that has dropped out of the cache is composed again from the stored layers.
 */
#include "avatars/FacePictures.h"

#include <chrono>
#include <random>
#include <unordered_map>

#include "avatars/FaceDrawing.h"
#include "engine/RecentCache.h"

namespace Tavrine::FacePictures {

namespace {

using Clock = std::chrono::steady_clock;

struct Entry {
    // Borrowed, not owned: the kind must outlive the entry.
    const FaceKind* Kind = nullptr;
    std::vector<FaceLayer> Layers;
    bool IsGhost = false;
    uint64_t Number = 0;  // of its picture; a changed face gets a new one
    Clock::time_point LastUse;
};

std::unordered_map<std::string, Entry>& Entries() {
    static std::unordered_map<std::string, Entry> entries;
    return entries;
}

void Put(const std::string& id, const FaceContainer& face, bool isGhost) {
    static uint64_t numbers = 0;
    const auto now = Clock::now();
    Entry& entry = Entries()[id];
    entry.LastUse = now;
    std::vector<FaceLayer> layers = face.Layers();
    // The time of use is already renewed, but the number stays, and with it the cached picture.
    if (entry.Layers == layers && entry.IsGhost == isGhost) return;
    entry = {&face.Kind, std::move(layers), isGhost, ++numbers, now};
    // An open list may hold names that it hasn't shown yet for as long as the player is away.
    constexpr size_t Crowd = 1000;
    // The entry just put has now as its last use, so the sweep can't remove it.
    if (Entries().size() > Crowd)
        std::erase_if(Entries(),
                      [now](const auto& other) { return now - other.second.LastUse >= std::chrono::minutes(6); });
}

}  // namespace

Engine::PicturePtr Draw(const FaceContainer& face, int side) {
    return FaceDrawing::Compose(face.Kind, face.Layers(), side);
}

Engine::PicturePtr DrawInPlace(const FaceContainer& face, int side) {
    return FaceDrawing::ComposeInPlace(face.Kind, face.Layers(), side);
}

std::string GenerateUniqueCacheID() {
    static FaceDice dice(std::random_device{}());
    std::string id;
    do {
        id.clear();
        while (id.size() < 10) id += "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789"[dice.Below(36)];
    } while (Entries().contains(id));
    return id;
}

void Put(const std::string& id, const FaceContainer& face) {
    Put(id, face, false);
}

void PutGhost(const std::string& id, const FaceContainer& face) {
    Put(id, face, true);
}

Engine::PicturePtr Get(const std::string& id) {
    const auto found = Entries().find(id);
    if (found == Entries().end()) return nullptr;
    Entry& entry = found->second;
    entry.LastUse = Clock::now();
    // Sixteen to thirty-two faces, 160 KB each. Drawing one again takes less than a millisecond.
    static Engine::RecentCache<uint64_t, Engine::PicturePtr> recent(16);
    // A null picture is cached as well, so missing sprites aren't looked for at every call.
    if (const Engine::PicturePtr* known = recent.Find(entry.Number)) return *known;
    const Engine::PicturePtr picture = FaceDrawing::Compose(*entry.Kind, entry.Layers, Side);
    return recent.Put(entry.Number, picture && entry.IsGhost ? FaceDrawing::Ghostly(*picture) : picture);
}

}  // namespace Tavrine::FacePictures
