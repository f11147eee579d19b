#include "Painter.h"

#include <cairo-ft.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <cstdlib>
#include <numbers>
#include <sstream>
#include <stdexcept>

#include "core/text/Letters.h"

namespace Tavrine {

namespace {

constexpr double Degrees = std::numbers::pi / 180;

std::string Get(const std::map<std::string, std::string>& values, const std::string& name, const char* otherwise = "") {
    const auto found = values.find(name);
    return found == values.end() ? otherwise : found->second;
}

std::vector<double> Numbers(std::string text) {
    for (char& c : text) {
        if (c == ',' || c == '(' || c == ')') c = ' ';
    }
    std::istringstream in(text);
    std::vector<double> numbers;
    for (double number; in >> number;) numbers.push_back(number);
    return numbers;
}

void Transform(cairo_t* cairo, const std::string& transform) {
    for (size_t at = 0, end; (end = transform.find(')', at)) != std::string::npos; at = end + 1) {
        const size_t open = transform.find('(', at);
        const std::vector<double> n = Numbers(transform.substr(open, end - open));
        const std::string name = transform.substr(at, open - at);
        const double x = n.at(0), y = n.size() > 1 ? n[1] : 0;
        if (name.ends_with("translate")) {
            cairo_translate(cairo, x, y);
        } else if (name.ends_with("scale")) {
            cairo_scale(cairo, x, n.size() > 1 ? y : x);
        } else if (name.ends_with("rotate")) {
            const double aroundX = n.size() > 2 ? n[1] : 0, aroundY = n.size() > 2 ? n[2] : 0;
            cairo_translate(cairo, aroundX, aroundY);
            cairo_rotate(cairo, x * Degrees);
            cairo_translate(cairo, -aroundX, -aroundY);
        } else {
            throw std::runtime_error("unknown transform " + name);
        }
    }
}

void Ellipse(cairo_t* cairo, double x, double y, double rx, double ry) {
    cairo_matrix_t before;
    cairo_get_matrix(cairo, &before);
    cairo_translate(cairo, x, y);
    cairo_scale(cairo, rx, ry);
    cairo_new_sub_path(cairo);
    cairo_arc(cairo, 0, 0, 1, 0, 2 * std::numbers::pi);
    cairo_close_path(cairo);
    cairo_set_matrix(cairo, &before);
}

void RoundedBox(cairo_t* cairo, double x, double y, double width, double height, double radius) {
    radius = std::min({radius, width / 2, height / 2});
    if (radius <= 0) return cairo_rectangle(cairo, x, y, width, height);
    cairo_new_sub_path(cairo);
    cairo_arc(cairo, x + width - radius, y + radius, radius, -90 * Degrees, 0);
    cairo_arc(cairo, x + width - radius, y + height - radius, radius, 0, 90 * Degrees);
    cairo_arc(cairo, x + radius, y + height - radius, radius, 90 * Degrees, 180 * Degrees);
    cairo_arc(cairo, x + radius, y + radius, radius, 180 * Degrees, 270 * Degrees);
    cairo_close_path(cairo);
}

// A part of a circle from the current point to (x, y).
void Arc(cairo_t* cairo, double radius, bool large, bool clockwise, double x, double y) {
    double fromX, fromY;
    cairo_get_current_point(cairo, &fromX, &fromY);
    const double halfX = (x - fromX) / 2, halfY = (y - fromY) / 2, half = std::hypot(halfX, halfY);
    if (half == 0) return;
    radius = std::max(radius, half);
    const double away = std::sqrt((radius - half) * (radius + half)) / half * (large == clockwise ? -1 : 1);
    const double middleX = fromX + halfX - away * halfY, middleY = fromY + halfY + away * halfX;
    const double from = std::atan2(fromY - middleY, fromX - middleX), to = std::atan2(y - middleY, x - middleX);
    (clockwise ? cairo_arc : cairo_arc_negative)(cairo, middleX, middleY, radius, from, to);
}

// The letters of a path: M, L, H, V, C, Q, A and Z. Small ones count from the current point.
void Path(cairo_t* cairo, const std::string& path) {
    const char* at = path.c_str();
    char command = 0;
    double controlX = 0, controlY = 0;
    const auto next = [&] {
        while (*at == ' ' || *at == ',' || *at == '\n') at++;
        char* end;
        const double number = std::strtod(at, &end);
        if (end == at)
            throw std::runtime_error("a path lacks a number before \"" + std::string(at).substr(0, 12) + "\"");
        at = end;
        return number;
    };
    while (true) {
        while (*at == ' ' || *at == ',' || *at == '\n') at++;
        if (!*at) return;
        if (std::isalpha(static_cast<unsigned char>(*at))) command = *at++;
        double x = 0, y = 0;
        if (cairo_has_current_point(cairo)) cairo_get_current_point(cairo, &x, &y);
        const bool relative = std::islower(static_cast<unsigned char>(command));
        const double baseX = relative ? x : 0, baseY = relative ? y : 0;
        const auto nextX = [&] { return baseX + next(); };
        const auto nextY = [&] { return baseY + next(); };
        switch (std::toupper(static_cast<unsigned char>(command))) {
            case 'M':
                x = nextX();
                y = nextY();
                cairo_move_to(cairo, x, y);
                command = relative ? 'l' : 'L';  // what follows without a letter
                break;
            case 'L':
                x = nextX();
                y = nextY();
                cairo_line_to(cairo, x, y);
                break;
            case 'H':
                cairo_line_to(cairo, nextX(), y);
                break;
            case 'V':
                cairo_line_to(cairo, x, nextY());
                break;
            case 'C': {
                const double x1 = nextX(), y1 = nextY(), x2 = nextX(), y2 = nextY();
                const double endX = nextX(), endY = nextY();
                cairo_curve_to(cairo, x1, y1, x2, y2, endX, endY);
                break;
            }
            case 'Q': {
                controlX = nextX();
                controlY = nextY();
                const double endX = nextX(), endY = nextY();
                cairo_curve_to(cairo, x + (controlX - x) * 2 / 3, y + (controlY - y) * 2 / 3,
                               endX + (controlX - endX) * 2 / 3, endY + (controlY - endY) * 2 / 3, endX, endY);
                break;
            }
            case 'A': {
                const double radius = next();
                next();
                next();  // only circles
                const bool large = next() != 0, clockwise = next() != 0;
                const double endX = nextX(), endY = nextY();
                Arc(cairo, radius, large, clockwise, endX, endY);
                break;
            }
            case 'Z':
                cairo_close_path(cairo);
                break;
            default:
                throw std::runtime_error(std::string("unknown letter in a path: ") + command);
        }
    }
}

}  // namespace

Painter::Painter(const Drawings& drawings, const std::string& fontFolder) : drawings(drawings), fontFolder(fontFolder) {
    FT_Init_FreeType(&fonts);
}

Painter::~Painter() {
    FT_Done_FreeType(fonts);
}

const SvgElement& Painter::Find(const std::string& drawing) const {
    for (const std::string& name : {drawing + "-" + Edition, drawing}) {
        if (const auto found = drawings.find(name); found != drawings.end()) return found->second;
    }
    throw std::runtime_error("there is no drawing " + drawing);
}

std::string Painter::Resolved(const std::string& text) const {
    const size_t begin = text.find("var(--");
    if (begin == std::string::npos) return text;
    const size_t end = text.find(')', begin);
    const std::string inside = text.substr(begin + 6, end - begin - 6);
    const size_t comma = inside.find(',');
    const auto value = Values.find(inside.substr(0, comma));
    if (value == Values.end() && comma == std::string::npos) throw std::runtime_error("nothing is given for " + inside);
    return Resolved(text.substr(0, begin) + (value == Values.end() ? inside.substr(comma + 1) : value->second) +
                    text.substr(end + 1));
}

double Painter::Number(const SvgElement& element, const char* attribute, double whole) const {
    const std::string text = Resolved(element[attribute]);
    const double number = std::strtod(text.c_str(), nullptr);
    return text.ends_with('%') ? number * whole / 100 : number;
}

const SvgElement& Painter::Draw(const std::string& drawing, cairo_surface_t* picture) {
    const SvgElement& symbol = Find(drawing);
    width = cairo_image_surface_get_width(picture);
    height = cairo_image_surface_get_height(picture);
    cairo = cairo_create(picture);
    if (const std::vector<double> box = Numbers(symbol["viewBox"]); box.size() == 4) {
        cairo_scale(cairo, width / box[2], height / box[3]);
        cairo_translate(cairo, -box[0], -box[1]);
        width = box[2];
        height = box[3];
    }
    try {
        DrawChildren(symbol, {{"color", Resolved("var(--color)")}});
    } catch (...) {
        cairo_destroy(cairo);
        throw;
    }
    cairo_destroy(cairo);
    return symbol;
}

void Painter::DrawChildren(const SvgElement& element, const Attributes& inherited) {
    for (const SvgElement& child : element.Children) DrawElement(child, inherited);
}

void Painter::DrawElement(const SvgElement& element, Attributes style) {
    for (const auto& [name, value] : element.Attributes) {
        if (name != "color" || value != "currentColor") style[name] = Resolved(value);
    }
    style.erase("transform");
    style.erase("clip-path");
    cairo_save(cairo);
    Transform(cairo, Resolved(element["transform"]));
    if (const std::string clip = element["clip-path"]; !clip.empty()) {
        DrawApart(element, style, &Find(clip.substr(5, clip.size() - 6)));  // url(#name)
    } else if (element.Name == "g") {
        DrawChildren(element, style);
    } else if (element.Name == "use") {
        const auto outside = Values;
        for (const auto& [name, value] : element.Attributes) {
            if (name.starts_with("--")) Values[name.substr(2)] = Resolved(value);
        }
        const bool cuts = Get(style, "color") == "hole";
        if (cuts) style["color"] = "#000";
        cairo_set_operator(cairo, cuts ? CAIRO_OPERATOR_DEST_OUT : CAIRO_OPERATOR_OVER);
        DrawApart(Find(Resolved(element["href"]).substr(1)), style, nullptr);
        Values = outside;
    } else if (element.Name == "image") {
        DrawPicture(element);
    } else {
        cairo_new_path(cairo);
        Outline(element, style);
        Paint(style);
    }
    cairo_restore(cairo);
}

// On a layer of its own: holes in it don't cut through what lies below, and a clip has one clean edge.
void Painter::DrawApart(const SvgElement& element, const Attributes& inherited, const SvgElement* clip) {
    cairo_push_group(cairo);
    DrawChildren(element, inherited);
    cairo_pop_group_to_source(cairo);
    if (clip) {
        cairo_new_path(cairo);
        for (const SvgElement& shape : clip->Children) Outline(shape, {});
        cairo_clip(cairo);
    }
    cairo_paint(cairo);
}

void Painter::DrawPicture(const SvgElement& element) {
    const std::string name = Resolved(element["href"]);
    cairo_surface_t* picture = Picture ? Picture(name) : nullptr;
    if (!picture) throw std::runtime_error("there is no picture " + name);
    cairo_translate(cairo, Number(element, "x"), Number(element, "y"));
    cairo_scale(cairo, Number(element, "width", width) / cairo_image_surface_get_width(picture),
                Number(element, "height", height) / cairo_image_surface_get_height(picture));
    cairo_set_operator(cairo, CAIRO_OPERATOR_OVER);
    cairo_set_source_surface(cairo, picture, 0, 0);
    cairo_paint_with_alpha(cairo, element["opacity"].empty() ? 1 : Number(element, "opacity"));
    cairo_surface_destroy(picture);
}

void Painter::Outline(const SvgElement& element, const Attributes& style) {
    if (element.Name == "path") {
        Path(cairo, Resolved(element["d"]));
    } else if (element.Name == "circle") {
        const double radius = Number(element, "r");
        Ellipse(cairo, Number(element, "cx"), Number(element, "cy"), radius, radius);
    } else if (element.Name == "ellipse") {
        Ellipse(cairo, Number(element, "cx"), Number(element, "cy"), Number(element, "rx"), Number(element, "ry"));
    } else if (element.Name == "rect") {
        RoundedBox(cairo, Number(element, "x"), Number(element, "y"), Number(element, "width", width),
                   Number(element, "height", height), Number(element, "rx"));
    } else if (element.Name == "text") {
        OutlineText(element, style);
    } else {
        throw std::runtime_error("unknown element <" + element.Name + ">");
    }
}

FT_Face Painter::Font(const std::string& weight) {
    FT_Face& face = faces[weight];
    const std::string file = fontFolder + (weight == "900" ? "/Lato-Black.ttf" : "/Lato-Bold.ttf");
    if (!face && FT_New_Face(fonts, file.c_str(), 0, &face)) throw std::runtime_error("no font " + file);
    return face;
}

void Painter::OutlineText(const SvgElement& element, const Attributes& style) {
    const FT_Face face = Font(Get(style, "font-weight"));
    const double size = std::stod(Get(style, "font-size", "16")), unit = size / face->units_per_EM;
    std::vector<cairo_glyph_t> glyphs;
    double x = 0;
    for (const char32_t character : Letters::Decode(Resolved(element.Text))) {
        const unsigned long index = FT_Get_Char_Index(face, character == '_' ? ' ' : character);
        FT_Vector closer = {};
        if (!glyphs.empty()) FT_Get_Kerning(face, glyphs.back().index, index, FT_KERNING_UNSCALED, &closer);
        x += closer.x * unit;
        glyphs.push_back({index, x, 0});
        FT_Load_Glyph(face, index, FT_LOAD_NO_SCALE);
        x += face->glyph->metrics.horiAdvance * unit;
    }
    const double start = Number(element, "x") - (Get(style, "text-anchor") == "middle" ? x / 2 : 0);
    for (cairo_glyph_t& glyph : glyphs) {
        glyph.x += start;
        glyph.y = Number(element, "y");
    }

    cairo_font_face_t* font = cairo_ft_font_face_create_for_ft_face(face, FT_LOAD_NO_HINTING);
    cairo_set_font_face(cairo, font);
    cairo_set_font_size(cairo, size);
    cairo_glyph_path(cairo, glyphs.data(), static_cast<int>(glyphs.size()));
    cairo_set_font_face(cairo, nullptr);
    cairo_font_face_destroy(font);
}

// ---- Colours

void Painter::Paint(const Attributes& style) {
    if (SetSource(style, Get(style, "fill", "none"), Get(style, "fill-opacity", "1"))) cairo_fill_preserve(cairo);
    if (!SetSource(style, Get(style, "stroke", "none"), Get(style, "stroke-opacity", "1"))) return;
    cairo_set_line_width(cairo, std::stod(Get(style, "stroke-width", "1")));
    const bool roundCap = Get(style, "stroke-linecap") == "round", roundJoin = Get(style, "stroke-linejoin") == "round";
    cairo_set_line_cap(cairo, roundCap ? CAIRO_LINE_CAP_ROUND : CAIRO_LINE_CAP_BUTT);
    cairo_set_line_join(cairo, roundJoin ? CAIRO_LINE_JOIN_ROUND : CAIRO_LINE_JOIN_MITER);
    const std::vector<double> dashes = Numbers(Get(style, "stroke-dasharray"));
    cairo_set_dash(cairo, dashes.data(), static_cast<int>(dashes.size()),
                   std::stod(Get(style, "stroke-dashoffset", "0")));
    cairo_stroke_preserve(cairo);
}

// False when there is nothing to paint.
bool Painter::SetSource(const Attributes& style, const std::string& paint, const std::string& opacity) {
    if (paint == "none") return false;
    const double alpha = std::stod(opacity);
    cairo_set_operator(cairo, paint == "hole" ? CAIRO_OPERATOR_DEST_OUT : CAIRO_OPERATOR_OVER);
    if (paint == "hole") {
        cairo_set_source_rgb(cairo, 0, 0, 0);
        return true;
    }
    if (paint == "currentColor") return SetSource(style, Get(style, "color"), opacity);

    const auto colour = [](std::string digits) {
        if (digits.starts_with('#')) digits.erase(0, 1);
        if (digits.size() == 3) digits = {digits[0], digits[0], digits[1], digits[1], digits[2], digits[2]};
        if (digits.size() == 6) digits += "FF";
        if (digits.size() != 8 || digits.find_first_not_of("0123456789ABCDEFabcdef") != std::string::npos) {
            throw std::runtime_error("\"" + digits + "\" is no colour");
        }
        const unsigned long parts = std::strtoul(digits.c_str(), nullptr, 16);
        return std::array{(parts >> 24 & 255) / 255.0, (parts >> 16 & 255) / 255.0, (parts >> 8 & 255) / 255.0,
                          (parts & 255) / 255.0};
    };
    if (!paint.starts_with("url(#")) {
        const auto [r, g, b, a] = colour(paint);
        cairo_set_source_rgba(cairo, r, g, b, a * alpha);
        return true;
    }

    // Gradients are given in parts of the shape's own size.
    const SvgElement& gradient = Find(paint.substr(5, paint.size() - 6));
    double left, top, right, bottom;
    cairo_fill_extents(cairo, &left, &top, &right, &bottom);
    cairo_pattern_t* pattern =
        gradient.Name == "linearGradient"
            ? cairo_pattern_create_linear(Number(gradient, "x1"), Number(gradient, "y1"), Number(gradient, "x2"),
                                          Number(gradient, "y2"))
            : cairo_pattern_create_radial(Number(gradient, "cx"), Number(gradient, "cy"), 0, Number(gradient, "cx"),
                                          Number(gradient, "cy"), Number(gradient, "r"));
    for (const SvgElement& stop : gradient.Children) {
        const auto [r, g, b, a] = colour(Resolved(stop["stop-color"]));
        cairo_pattern_add_color_stop_rgba(pattern, Number(stop, "offset"), r, g, b, a * alpha);
    }
    cairo_matrix_t toShape;
    cairo_matrix_init_scale(&toShape, 1 / (right - left), 1 / (bottom - top));
    cairo_matrix_translate(&toShape, -left, -top);
    cairo_pattern_set_matrix(pattern, &toShape);
    cairo_set_source(cairo, pattern);
    cairo_pattern_destroy(pattern);
    return true;
}

}  // namespace Tavrine
