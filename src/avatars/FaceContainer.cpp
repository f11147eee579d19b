#include "avatars/FaceContainer.h"

#include <charconv>

namespace Tavrine {

namespace {

// Takes the text up to the separator away from the front of `rest`; the last piece is all of it.
std::string_view NextPiece(std::string_view& rest, std::string_view separator) {
    const size_t end = rest.find(separator);
    const std::string_view piece = rest.substr(0, end);
    rest = end == std::string_view::npos ? std::string_view() : rest.substr(end + separator.size());
    return piece;
}

std::optional<int> Number(std::string_view text, int base = 10) {
    int number = 0;
    const char* const last = text.data() + text.size();
    const auto [end, error] = std::from_chars(text.data(), last, number, base);
    return error == std::errc() && end == last ? std::optional(number) : std::nullopt;
}

void AppendPadded(std::string& text, uint32_t number, int digits, int base) {
    char buffer[12];
    const size_t length = std::to_chars(buffer, buffer + sizeof buffer, number, base).ptr - buffer;
    text.append(std::max<int>(0, digits - static_cast<int>(length)), '0').append(buffer, length);
}

// Bald people have no light on their hair either.
bool MayBeMissing(const FaceKind& kind, int feature) {
    if (kind.Features[feature].Optional) return true;
    for (size_t leader = 0; leader < kind.Features.size(); leader++) {
        const std::vector<int>& followers = kind.Features[leader].Followers;
        const bool follows = std::find(followers.begin(), followers.end(), feature) != followers.end();
        if (follows && MayBeMissing(kind, static_cast<int>(leader))) return true;
    }
    return false;
}

void ReadAccessories(std::string_view text, std::vector<FaceAccessory>& accessories) {
    accessories.clear();
    while (!text.empty()) {
        std::string_view piece = NextPiece(text, ":");
        const std::optional<int> type = Number(NextPiece(piece, "#")), style = Number(piece);
        if (type && style && *type >= 0 && *type < 3 && *style > 0) accessories.push_back({*type, *style});
    }
}

}  // namespace

uint32_t ClosestColour(uint32_t colour, const std::vector<uint32_t>& palette) {
    const auto distance = [colour](uint32_t other) {
        int sum = 0;
        for (const int shift : {0, 8, 16}) {
            const int difference = static_cast<int>(colour >> shift & 255) - static_cast<int>(other >> shift & 255);
            sum += difference * difference;
        }
        return sum;
    };
    return *std::min_element(palette.begin(), palette.end(),
                             [&](uint32_t one, uint32_t other) { return distance(one) < distance(other); });
}

// ---- The look text

std::string FaceContainer::GetData() const {
    std::string text;
    text.reserve(2000);
    for (size_t attribute = 0; attribute < Kind.Attributes.size(); attribute++)
        text += std::to_string(attribute) + ":" + std::to_string(Attributes.*Kind.Attributes[attribute].Field) + "[A]";
    text += std::to_string(Kind.Attributes.size());
    for (const FaceAccessory& accessory : Attributes.Accessories)
        text += ":" + std::to_string(accessory.Type) + "#" + std::to_string(accessory.Style);
    if (Attributes.Accessories.empty()) text.append(":").append(Kind.None);
    for (int stage = 0; stage < Kind.Stages; stage++) {
        text += stage ? "[H]" : ",";
        if (!history[stage]) {
            text += Kind.None;
            continue;
        }
        for (size_t feature = 0; feature < Kind.Features.size(); feature++) {
            const FacePart& part = (*history[stage])[feature];
            if (feature) text += "[C]";
            AppendPadded(text, static_cast<uint32_t>(feature), 1, 10);
            text += ':';
            if (part.Sprite == NoSprite)
                text += Kind.None;
            else
                AppendPadded(text, part.Sprite, 5, 10);
            text += ':';
            AppendPadded(text, part.Colour, 6, 16);
        }
    }
    return text;
}

FaceAttributes FaceContainer::ReadAttributes(const FaceKind& kind, std::string_view text, FaceAttributes attributes) {
    std::string_view rest = NextPiece(text, ",");
    while (!rest.empty()) {
        std::string_view item = NextPiece(rest, "[A]");
        const std::optional<int> number = Number(NextPiece(item, ":"));
        if (number == static_cast<int>(kind.Attributes.size())) ReadAccessories(item, attributes.Accessories);
        if (!number || *number < 0 || *number >= static_cast<int>(kind.Attributes.size())) continue;
        const FaceKind::Attribute& attribute = kind.Attributes[*number];
        const std::optional<int> value = Number(NextPiece(item, ":"));
        if (value && *value >= attribute.Lowest && *value <= attribute.Highest) attributes.*attribute.Field = *value;
    }
    if (kind.Mend) kind.Mend(attributes);
    return attributes;
}

bool FaceContainer::SetData(std::string_view text) {
    const FaceAttributes before = std::exchange(Attributes, ReadAttributes(Kind, text, Attributes));
    NextPiece(text, ",");
    std::array<std::optional<FaceLook>, 6> looks;
    for (int stage = 0; stage < Kind.Stages && !text.empty(); stage++)
        looks[stage] = ReadLook(NextPiece(text, "[H]"), stage);
    if (!looks[Attributes.Stage]) {
        Attributes = before;
        return false;
    }
    history = looks;
    SyncStyles();
    return true;
}

std::optional<FaceLook> FaceContainer::ReadLook(std::string_view text, int stage) const {
    if (text.empty() || text == Kind.None) return std::nullopt;
    FaceLook look = UsualLook(stage);
    bool saysAnything = false;
    while (!text.empty()) {
        std::string_view item = NextPiece(text, "[C]");
        const std::optional<int> feature = Number(NextPiece(item, ":"));
        const std::string_view sprite = NextPiece(item, ":"), colour = NextPiece(item, ":");
        if (!feature || *feature < 0 || *feature >= static_cast<int>(Kind.Features.size()) || colour.size() != 6)
            continue;
        saysAnything = true;
        const FaceBucket& bucket = FaceSprites::Bucket(Kind, stage, *feature, Group());
        const int number =
            sprite == Kind.None ? NoSprite : FaceSprites::GetClosestMatchToID(Number(sprite).value_or(NoSprite));
        FacePart& part = look[*feature];
        const bool isNone = sprite == Kind.None && MayBeMissing(Kind, *feature);
        if (isNone || (number != NoSprite && FaceSprites::Find(bucket, number))) part.Sprite = number;
        const std::optional<int> digits = Number(colour, 16);
        if (!digits || *digits < 0) continue;
        const auto* palette = Kind.Features[*feature].Palette;
        part.Colour = palette ? ClosestColour(*digits, *palette) : *digits;
    }
    return saysAnything ? std::optional(look) : std::nullopt;
}

int FaceContainer::UsualSprite(int stage, int feature) const {
    const FaceBucket& bucket = FaceSprites::Bucket(Kind, stage, feature, Group());
    return bucket.empty() ? NoSprite : bucket[0].Number;
}

FaceLook FaceContainer::UsualLook(int stage) const {
    FaceLook look;
    for (int feature = 0; feature < static_cast<int>(Kind.Features.size()); feature++) {
        look[feature].Sprite = UsualSprite(stage, feature);
        if (const auto* palette = Kind.Features[feature].Palette) look[feature].Colour = palette->front();
    }
    return look;
}

// ---- Stages and moods

void FaceContainer::Begin(const FaceLook& look) {
    std::fill(history.begin() + Attributes.Stage, history.end(), std::nullopt);
    history[Attributes.Stage] = look;
    SyncStyles();
}

void FaceContainer::Step(int direction, bool wipe) {
    const int stage = Attributes.Stage + direction;
    if (stage < 0 || stage >= Kind.Stages) return;
    const FaceLook present = Look();
    FaceDice dice = DiceFor(100 + stage);
    Attributes.Stage = stage;
    if (!history[stage] || wipe) history[stage] = direction > 0 ? Older(present, dice) : Younger(present, dice);
    ShowMood(Look(), dice);  // also of a look that was left in another one
    SyncStyles();
}

void FaceContainer::SetMood(int mood) {
    if (mood == Attributes.Mood || mood < 0 || mood >= static_cast<int>(Kind.Moods.size())) return;
    Attributes.Mood = mood;
    FaceDice dice = DiceFor(300);
    ShowMood(Look(), dice);
    SyncStyles();
}

void FaceContainer::SetStage(int stage) {
    stage = std::clamp(stage, 0, Kind.Stages - 1);
    while (Attributes.Stage < stage) Step(1, false);
    while (Attributes.Stage > stage) Step(-1, false);
}

void FaceContainer::ExtrapolateDevolutionButKeepCurrentStage(bool keepCurrentStage) {
    const int stage = Attributes.Stage;
    while (Attributes.Stage > 0) Step(-1, true);
    if (keepCurrentStage) SetStage(stage);
}

FaceDice FaceContainer::DiceFor(int purpose) const {
    uint64_t seed = FaceSeed(0, purpose);
    for (const FaceKind::Attribute& attribute : Kind.Attributes) {
        // The mood comes and goes; it must not change how somebody grows old.
        if (attribute.Field != &FaceAttributes::Mood && attribute.Field != &FaceAttributes::WearingGlasses)
            seed = FaceSeed(seed, Attributes.*attribute.Field);
    }
    for (size_t feature = 0; feature < Kind.Features.size(); feature++) seed = FaceSeed(seed, Look()[feature].Colour);
    return FaceDice(seed);
}

// ---- Sprites

const FaceBucket& FaceContainer::Bucket(int feature) const {
    return FaceSprites::Bucket(Kind, Attributes.Stage, feature, Group());
}

void FaceContainer::SyncStyles() {
    for (int feature = 0; feature < static_cast<int>(Kind.Features.size()); feature++) Follow(feature);
}

// A follower takes its leader's version, and the present mood if it has moods.
void FaceContainer::Follow(int feature) {
    const FaceSprite* leader = FaceSprites::Find(Bucket(feature), Look()[feature].Sprite);
    for (const int follower : Kind.Features[feature].Followers) {
        int& sprite = Look()[follower].Sprite = NoSprite;
        for (const FaceSprite& other : Bucket(follower))
            if (leader && other.Version == leader->Version && (!other.Moods || other.Shows(Attributes.Mood)))
                sprite = other.Number;
        Follow(follower);
    }
}

int FaceContainer::SpriteForMood(int feature, int version, FaceDice& dice) const {
    std::vector<int> fitting;
    for (const FaceSprite& sprite : Bucket(feature)) {
        if (!sprite.Shows(Attributes.Mood)) continue;
        if (sprite.Version == version) return sprite.Number;
        fitting.push_back(sprite.Number);
    }
    return fitting.empty() ? NoSprite : dice.Pick(fitting);
}

std::vector<FaceLayer> FaceContainer::Layers() const {
    std::vector<FaceLayer> layers;
    for (int feature = 0; feature < static_cast<int>(Kind.Features.size()); feature++) {
        const FacePart& part = Look()[feature];
        if (part.Sprite == NoSprite || IsHidden(feature)) continue;
        layers.push_back({.Feature = feature, .Sprite = part.Sprite});
        if (Kind.Features[feature].Palette) layers.back().Tint = part.Colour;
    }
    std::ranges::sort(layers, {}, [this](const FaceLayer& layer) { return Kind.Features[layer.Feature].Layer; });
    return layers;
}

// ---- The appearance editor

int FaceContainer::GetStyleForFeature(int feature) const {
    return FaceSprites::StyleOf(Bucket(feature), Look()[feature].Sprite);
}

void FaceContainer::SetStyleForFeature(int style, int feature) {
    const FaceBucket& bucket = Bucket(feature);
    if (style < 0 || style >= static_cast<int>(bucket.size())) return;
    Look()[feature].Sprite = bucket[style].Number;
    Follow(feature);
}

int FaceContainer::GetNumberOfExposedStylesForFeature(int feature) const {
    return Kind.Features[feature].ExposesOnlyOneStyle ? 1 : static_cast<int>(Bucket(feature).size());
}

std::vector<int> FaceContainer::GetEditableFeatures() const {
    std::vector<int> features;
    for (int feature = 0; feature < static_cast<int>(Kind.Features.size()); feature++) {
        const FaceBucket& bucket = Bucket(feature);
        const bool offersSomething = bucket.size() > 1 || (!bucket.empty() && bucket[0].Number != NoSprite);
        const bool shown = Look()[feature].Sprite != NoSprite || Kind.Features[feature].Optional;
        if (Kind.Features[feature].Editable && offersSomething && shown && !IsHidden(feature))
            features.push_back(feature);
    }
    return features;
}

int FaceContainer::GetAccessoryStyleForType(int type) const {
    for (const FaceAccessory& accessory : Attributes.Accessories)
        if (accessory.Type == type) return accessory.Style;
    return 0;
}

void FaceContainer::SetAccessoryStyle(int type, int style) {
    std::vector<FaceAccessory>& worn = Attributes.Accessories;
    const auto found = std::find_if(worn.begin(), worn.end(), [type](const auto& other) { return other.Type == type; });
    if (found == worn.end()) {
        if (style) worn.push_back({type, style});
    } else if (style)
        found->Style = style;
    else
        worn.erase(found);
}

}  // namespace Tavrine
