#include "avatars/FacePictures.h"

#include <chrono>
#include <random>
#include <unordered_map>

#include "avatars/FaceDrawing.h"
#include "avatars/person/RodazurFaceContainer.h"
#include "avatars/pet/VodozoFaceContainer.h"

namespace Tavrine::FacePictures {

namespace {

using Clock = std::chrono::steady_clock;

struct Entry {
    Engine::PicturePtr Picture;  // null until somebody looks
    std::string Look;
    bool IsPerson = false, IsGhost = false;
    Clock::time_point LastUse = Clock::now();
};

std::unordered_map<std::string, Entry>& Entries() {
    static std::unordered_map<std::string, Entry> entries;
    return entries;
}

template <class Face>
Engine::PicturePtr DrawLook(const Entry& entry) {
    Face face;
    face.SetData(entry.Look);
    std::vector<uint32_t> pixels = FaceDrawing::Compose(face, Side);
    if (pixels.empty()) return nullptr;
    if (entry.IsGhost) FaceDrawing::MakeGhostly(pixels);
    return FaceDrawing::ToPicture(pixels, Side);
}

}  // namespace

Engine::PicturePtr Draw(const FaceContainer& face, int side) {
    const std::vector<uint32_t> pixels = FaceDrawing::Compose(face, side);
    return pixels.empty() ? nullptr : FaceDrawing::ToPicture(pixels, side);
}

std::string GenerateUniqueCacheID() {
    static FaceDice dice(std::random_device{}());
    std::string id;
    do {
        id.clear();
        while (id.size() < 10) id += "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789"[dice.Below(36)];
    } while (Contains(id));
    return id;
}

bool Contains(const std::string& id) {
    return Entries().contains(id);
}

bool IsGhost(const std::string& id) {
    const auto found = Entries().find(id);
    return found != Entries().end() && found->second.IsGhost;
}

void Put(const std::string& id, const FaceContainer& face, bool asGhost) {
    const auto now = Clock::now();
    std::erase_if(Entries(),
                  [now](const auto& entry) { return now - entry.second.LastUse >= std::chrono::minutes(6); });
    Entries()[id] = {.Look = face.GetData(), .IsPerson = &face.Kind == &FaceKind::Persons(), .IsGhost = asGhost};
}

Engine::PicturePtr Get(const std::string& id) {
    const auto found = Entries().find(id);
    if (found == Entries().end()) return nullptr;
    Entry& entry = found->second;
    entry.LastUse = Clock::now();
    if (!entry.Picture)
        entry.Picture = entry.IsPerson ? DrawLook<RodazurFaceContainer>(entry) : DrawLook<VodozoFaceContainer>(entry);
    return entry.Picture;
}

}  // namespace Tavrine::FacePictures
