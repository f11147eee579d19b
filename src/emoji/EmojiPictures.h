#pragma once

#include <string>

#include "engine/Picture.h"

namespace Tavrine::EmojiHub {

// The picture of an emoji name: a thing, a flag, or the face of a person or an animal. All who show one come here.
// Null for an empty name. Ask when the picture is about to be seen, not before: a face may have to be drawn first.
Engine::PicturePtr ImageForEmojiString(const std::string& name);

}  // namespace Tavrine::EmojiHub
