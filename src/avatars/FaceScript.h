#pragma once

#include <string>

#include "core/saving/Saved.h"

namespace Tavrine {

class FaceContainer;

// The face of one person or animal as a life keeps it: one line of text. The picture is drawn from it when it is shown.
class FaceScript : public Saved {
public:
    void Fields(FieldVisitor& visit) override;

    std::string SaveDataString;  // the look text

    std::string GetData() const;
    // Without `update`, the old picture stands until somebody asks for the face's name again.
    void SetDataWithImageUpdate(const std::string& lookText, bool update);

    // The name under which the picture of this face is cached. It is new for each run of the game.
    const std::string& GetImageCacheID();

    // That name, with the face behind it as it is now, or as a ghost.
    std::string EmojiForCurrentState();
    std::string EmojiForGhostState();

    // Whoever has changed the face behind the text calls this.
    void Save();

protected:
    virtual FaceContainer& Container() const = 0;
    void Changed(bool update);

private:
    std::string imageCacheId;  // not saved
};

}  // namespace Tavrine
