#include "EmojiFont.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include <hb-ft.h>

#include <algorithm>
#include <cstring>
#include <stdexcept>

#include "Files.h"

namespace Tavrine {

EmojiFont::EmojiFont(const std::string& file) {
    FT_Init_FreeType(&library);
    if (FT_New_Face(library, file.c_str(), 0, &face) || !FT_HAS_COLOR(face) || FT_Select_Size(face, 0)) {
        throw std::runtime_error(file + " has no colour pictures");
    }
    shaper = hb_ft_font_create_referenced(face);
}

EmojiFont::~EmojiFont() {
    hb_font_destroy(shaper);
    FT_Done_Face(face);
    FT_Done_FreeType(library);
}

unsigned EmojiFont::Glyph(const std::string& character) const {
    hb_buffer_t* text = hb_buffer_create();
    for (const std::string& point : Words(character, '-')) hb_buffer_add(text, std::stoul(point, nullptr, 16), 0);
    hb_buffer_set_content_type(text, HB_BUFFER_CONTENT_TYPE_UNICODE);
    hb_buffer_guess_segment_properties(text);
    hb_shape(shaper, text, nullptr, 0);
    unsigned count;
    const hb_glyph_info_t* glyphs = hb_buffer_get_glyph_infos(text, &count);
    const unsigned glyph = count == 1 ? glyphs[0].codepoint : 0;  // more than one: no picture for them together
    hb_buffer_destroy(text);
    return glyph;
}

cairo_surface_t* EmojiFont::Picture(const std::string& character) const {
    const unsigned glyph = Glyph(character);
    if (glyph == 0 || FT_Load_Glyph(face, glyph, FT_LOAD_COLOR)) return nullptr;

    const FT_Bitmap& bitmap = face->glyph->bitmap;
    if (bitmap.pixel_mode != FT_PIXEL_MODE_BGRA) return nullptr;
    cairo_surface_t* picture = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, Side, Side);
    unsigned char* to = cairo_image_surface_get_data(picture);
    const int stride = cairo_image_surface_get_stride(picture);
    const int width = std::min<int>(bitmap.width, Side), height = std::min<int>(bitmap.rows, Side);
    for (int y = 0; y < height; y++) {
        std::memcpy(to + (y + (Side - height) / 2) * stride + (Side - width) / 2 * 4, bitmap.buffer + y * bitmap.pitch,
                    width * 4);
    }
    cairo_surface_mark_dirty(picture);
    return picture;
}

}  // namespace Tavrine
