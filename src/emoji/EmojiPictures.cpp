#include "emoji/EmojiPictures.h"

#include "avatars/FacePictures.h"
#include "engine/RecentCache.h"

namespace Tavrine::EmojiHub {

Engine::PicturePtr ImageForEmojiString(const std::string& name) {
    if (name.empty()) return nullptr;
    if (const Engine::PicturePtr face = FacePictures::Get(name)) return face;
    // Lists ask for the same few hundred names again and again; that there is no picture is remembered too.
    static Engine::RecentCache<std::string, Engine::PicturePtr> recent(200);
    if (const Engine::PicturePtr* known = recent.Find(name)) return *known;
    return recent.Put(name, Engine::LoadPicture("emoji/kv9_emoji-" + name));
}

}  // namespace Tavrine::EmojiHub
