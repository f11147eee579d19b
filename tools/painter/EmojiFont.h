#pragma once

#include <cairo.h>

#include <string>

typedef struct FT_LibraryRec_* FT_Library;
typedef struct FT_FaceRec_* FT_Face;
typedef struct hb_font_t hb_font_t;

namespace Tavrine {

// The colour pictures in an emoji font.
class EmojiFont {
public:
    explicit EmojiFont(const std::string& file);
    ~EmojiFont();
    EmojiFont(const EmojiFont&) = delete;
    EmojiFont& operator=(const EmojiFont&) = delete;

    static constexpr int Side = 136;  // of a picture: a square with the character in its middle

    // A character is named by its code points: "1F415", "1F468-200D-1F373". Without a picture the answer is null; the caller
    // destroys the picture.
    unsigned Glyph(const std::string& character) const;  // 0 when there is none
    cairo_surface_t* Picture(const std::string& character) const;

private:
    FT_Library library = nullptr;
    FT_Face face = nullptr;
    hb_font_t* shaper = nullptr;
};

}  // namespace Tavrine
