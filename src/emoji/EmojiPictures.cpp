#include "emoji/EmojiPictures.h"

#include "avatars/FacePictures.h"
#include "emoji/CompositeEmoji.h"
#include "engine/RecentCache.h"

namespace Tavrine::EmojiHub {

Engine::PicturePtr ImageForEmojiString(const std::string& name) {
    if (name.empty()) return nullptr;
    if (const Engine::PicturePtr face = FacePictures::Get(name)) return face;
    if (name.starts_with("MISSING_PET-")) return CompositeImageForEmojiString(name);  // changes with the animal

    // Lists ask for the same few hundred names again and again; that there is no picture is remembered too.
    static Engine::RecentCache<std::string, Engine::PicturePtr> recent(2 << 20);
    if (const Engine::PicturePtr* known = recent.Find(name)) return *known;
    Engine::PicturePtr picture = CompositeImageForEmojiString(name);
    if (!picture) picture = Engine::LoadPicture("emoji/kv9_emoji-" + name);
    return recent.Put(name, picture, picture ? picture->Bytes() : name.size());
}

}  // namespace Tavrine::EmojiHub
