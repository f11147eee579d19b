#pragma once

#include "engine/Label.h"
#include "engine/Picture.h"

namespace Tavrine {

struct TuvoTextOptions {
    Engine::Rectangle Rect;
    std::string Text;
    Engine::TextStyle Style;
    Engine::PicturePtr Emoji;
    float EmojiSize = 80;
    float EmojiSpacing = 48;
    Engine::ContentFit Fit;
    Engine::LayoutElement Layout;
};

// A text with a picture in front of it, aligned as one thing. A text without a picture is a Label.
class TuvoText : public Engine::Label {
public:
    using Options = TuvoTextOptions;
    explicit TuvoText(Node& parent, Options options = {});

    Engine::PicturePtr Emoji;
    float EmojiSize, EmojiSpacing;

    void Draw(Engine::Brush& brush) override;

protected:
    float ContentWidth() const override;
    float ContentHeight() const override;

private:
    float EmojiRoom() const { return Emoji ? EmojiSize + EmojiSpacing : 0; }
};

}  // namespace Tavrine
