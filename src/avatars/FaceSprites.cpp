/*
 * Reads the table of sprites once, at the first question, and files each row by its name under a
 * kind, stage, feature and group. File takes the name apart, ReadVariant reads mood and version
 * from its end, and Sort fixes the order in which an index in a bucket is a style. Nothing here
 * changes the registry afterwards, so references and pointers into its buckets stay valid.
 */
#include "avatars/FaceSprites.h"

#include <charconv>
#include <tuple>
#include <unordered_map>

#include "avatars/pet/VodozoFaceContainer.h"
#include "engine/Log.h"
#include "engine/Resources.h"

namespace Tavrine::FaceSprites {

namespace {

struct Registry {
    // Holds only sprites with a hair type; HairOf answers NONE for the others.
    std::unordered_map<int, FACE_HAIR> Hair;
    // One list for each stage, feature and group.
    std::vector<FaceBucket> Persons = std::vector<FaceBucket>(6 * 15 * 2);
    // PlaceOf doesn't check its result against these sizes, so they must cover all stages and
    // features of the kind.
    std::vector<FaceBucket> Pets = std::vector<FaceBucket>(2 * 8 * 2);

    Registry();
    // Kinds are told apart by address: a copy of the persons' kind would get the pets' lists.
    std::vector<FaceBucket>& Of(const FaceKind& kind) { return &kind == &FaceKind::Persons() ? Persons : Pets; }
};

size_t PlaceOf(const FaceKind& kind, int stage, int feature, int group) {
    // The group changes fastest, then the feature, then the stage. With 15 features, stage 2,
    // feature 4 and group 1 give (2 * 15 + 4) * 2 + 1 = 69.
    return (stage * kind.Features.size() + feature) * 2 + group;
}

bool Take(std::string_view& text, std::string_view start) {
    // On a mismatch the text stays whole, so callers can try one beginning after another.
    if (!text.starts_with(start)) return false;
    text.remove_prefix(start.size());
    return true;
}

// "-happy7", "-angry-sad", "3": what stands behind the feature in a sprite's name. False when anything is left over.
bool ReadVariant(const FaceKind& kind, std::string_view text, FaceSprite& sprite) {
    // Tried before the single moods, since one of them could match the beginning and leave the
    // rest unread.
    if (Take(text, "-angry-sad"))
        sprite.Moods = 1 << 1 | 1 << 2;
    else
        for (size_t mood = 0; mood < kind.Moods.size() && !sprite.Moods; mood++)
            if (Take(text, kind.Moods[mood])) sprite.Moods = 1u << mood;
    // Without digits from_chars leaves the version as it was, and an empty rest is accepted. "7"
    // is read as version 7, while "7x" is refused because the x is left over.
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), sprite.Version);
    return text.empty() || (error == std::errc() && end == text.data() + text.size());
}

// "female-stage3-eyebrows-sad4"
bool File(const FaceKind& kind, std::string_view name, const FaceSprite& numbered, std::vector<FaceBucket>& buckets) {
    int group = 0;
    if (!Take(name, kind.GroupNames[0])) {
        if (!Take(name, kind.GroupNames[1])) return false;
        group = 1;
    }
    if (!Take(name, "-stage") || name.empty()) return false;
    const int stage = name[0] - '0';
    if (stage < 0 || stage >= kind.Stages) return false;
    name.remove_prefix(1);
    for (size_t feature = 0; feature < kind.Features.size(); feature++) {
        // Every feature starts with a fresh view and a fresh sprite, so a failed try leaves no
        // mood or version behind. If one segment begins like a longer one, ReadVariant refuses the
        // leftover and the search goes on.
        std::string_view variant = name;
        FaceSprite sprite = numbered;
        if (!Take(variant, kind.Features[feature].Segment) || !ReadVariant(kind, variant, sprite)) continue;
        buckets[PlaceOf(kind, stage, static_cast<int>(feature), group)].push_back(sprite);
        return true;
    }
    return false;
}

// First what has no version, then mood by mood, each in the order of its versions.
void Sort(const FaceKind& kind, std::vector<FaceBucket>& buckets) {
    for (size_t place = 0; place < buckets.size(); place++) {
        FaceBucket& bucket = buckets[place];
        std::stable_sort(bucket.begin(), bucket.end(), [](const FaceSprite& one, const FaceSprite& other) {
            const auto rank = [](const FaceSprite& sprite) {
                // Sprites without moods get the highest rank among those with a version, behind
                // all moods. The double mood, 2 + 4 = 6, comes after 4 and before 8.
                return std::tuple(sprite.Version > 0, sprite.Moods ? sprite.Moods : ~0u, sprite.Version);
            };
            return rank(one) < rank(other);
        });
        // Undoes PlaceOf: 69 / 2 % 15 is feature 4 again. The empty sprite goes in after sorting
        // so that it is style 0; a bucket without sprites stays empty.
        if (!bucket.empty() && kind.Features[place / 2 % kind.Features.size()].Optional)
            bucket.insert(bucket.begin(), FaceSprite());
    }
}

Registry::Registry() {
    const std::string table = Engine::Resources::Read("faces/sprites.csv").value_or("");
    std::string_view rest = table;
    while (!rest.empty()) {
        const size_t end = std::min(rest.find('\n'), rest.size());
        std::string_view line = rest.substr(0, end);
        // A last line without a line break ends at the size of the rest, and one more would reach
        // beyond it.
        rest.remove_prefix(std::min(end + 1, rest.size()));
        if (line.empty() || line.starts_with("number,")) continue;
        // The name lies between the first and the last comma, the hair behind the last. With fewer
        // than two commas both positions are equal, and the line gets into no bucket.
        const size_t comma = line.find(','), last = line.rfind(',');
        FaceSprite sprite;
        std::from_chars(line.data(), line.data() + line.size(), sprite.Number);
        const std::string_view name = line.substr(comma + 1, last - comma - 1), hair = line.substr(last + 1);
        sprite.Hair = hair == "curly"      ? FACE_HAIR::CURLY
                      : hair == "either"   ? FACE_HAIR::EITHER
                      : hair == "straight" ? FACE_HAIR::STRAIGHT
                      : hair == "hijab"    ? FACE_HAIR::HIJAB
                                           : FACE_HAIR::NONE;
        if (sprite.Hair != FACE_HAIR::NONE) Hair[sprite.Number] = sprite.Hair;
        if (comma == last ||
            !(File(FaceKind::Persons(), name, sprite, Persons) || File(FaceKind::Pets(), name, sprite, Pets)))
            Log::Warning("No face has this sprite: " + std::string(line));
    }
    // Young and grown animals share heads and patterns.
    using F = VODOZO_FEATURE;
    // The lists of stage 1 are replaced by those of stage 0, not added to.
    for (const int feature : {F::HEAD, F::HEAD_LIGHTING, F::PATTERN, F::PATTERN_LIGHTING})
        for (const int species : {0, 1})
            Pets[PlaceOf(FaceKind::Pets(), 1, feature, species)] = Pets[PlaceOf(FaceKind::Pets(), 0, feature, species)];
    Sort(FaceKind::Persons(), Persons);
    Sort(FaceKind::Pets(), Pets);
}

Registry& TheRegistry() {
    static Registry registry;
    return registry;
}

}  // namespace

const FaceBucket& Bucket(const FaceKind& kind, int stage, int feature, int group) {
    return TheRegistry().Of(kind)[PlaceOf(kind, stage, feature, group)];
}

const FaceSprite* Find(const FaceBucket& bucket, int number) {
    for (const FaceSprite& sprite : bucket)
        if (sprite.Number == number) return &sprite;
    return nullptr;
}

const FaceSprite* Find(const FaceBucket& bucket, unsigned moods, int version) {
    // The moods must be equal: a sprite for two moods isn't found by asking for one of them.
    for (const FaceSprite& sprite : bucket)
        if (sprite.Number != NoSprite && sprite.Moods == moods && sprite.Version == version) return &sprite;
    return nullptr;
}

int StyleOf(const FaceBucket& bucket, int number) {
    const FaceSprite* found = Find(bucket, number);
    // The distance from the start of the bucket is the style. An unknown number gives 0, which
    // shows nothing where the feature is optional.
    return found ? static_cast<int>(found - bucket.data()) : 0;
}

int GetClosestMatchToID(int number) {
    // No replacement is itself retired, so one step is enough: 843 becomes 846, and a number not
    // listed is returned as it is.
    constexpr std::pair<int, int> Retired[] = {{843, 846}, {873, 879}, {862, 856}, {949, 968}};
    for (const auto& [retired, replacement] : Retired)
        if (number == retired) return replacement;
    return number;
}

FACE_HAIR HairOf(int number) {
    const auto& hair = TheRegistry().Hair;
    const auto found = hair.find(number);
    return found == hair.end() ? FACE_HAIR::NONE : found->second;
}

}  // namespace Tavrine::FaceSprites
