#pragma once

#include <cairo.h>

#include <functional>
#include <map>
#include <string>

#include "Svg.h"

typedef struct FT_LibraryRec_* FT_Library;
typedef struct FT_FaceRec_* FT_Face;

namespace Tavrine {

// The drawings by their id.
using Drawings = std::map<std::string, SvgElement>;

// Draws with the part of SVG that our files use: shapes, groups, gradients, clips, pictures and texts in Lato. Different
// from other readers,
//   - var(--name) stands for one of the values given here, var(--name,#FF0000) for that or else for red, anywhere in a
//     value; paint of the colour "hole" cuts through what is there;
//   - <use> takes a drawing in its own size, and its twin for the edition when there is one; with
//     style="--name:#FF0000" it gives that drawing a value;
//   - a shape without `fill` is not filled.
class Painter {
public:
    Painter(const Drawings& drawings, const std::string& fontFolder);
    ~Painter();
    Painter(const Painter&) = delete;
    Painter& operator=(const Painter&) = delete;

    // Values for var(...): colours as six or eight digits, or anything else.
    std::map<std::string, std::string> Values;
    std::string Edition;  // "dog" or "cat"
    // Gives the picture for <image href="...">, which the painter destroys, or null.
    std::function<cairo_surface_t*(const std::string&)> Picture;

    // Fills the picture with the drawing, and returns that. Fails when there is none of that name or something in it
    // makes no sense.
    const SvgElement& Draw(const std::string& drawing, cairo_surface_t* picture);

private:
    using Attributes = std::map<std::string, std::string>;

    const SvgElement& Find(const std::string& drawing) const;
    std::string Resolved(const std::string& text) const;
    double Number(const SvgElement& element, const char* attribute, double whole = 0) const;
    void DrawChildren(const SvgElement& element, const Attributes& inherited);
    void DrawElement(const SvgElement& element, Attributes inherited);
    void DrawApart(const SvgElement& element, const Attributes& inherited, const SvgElement* clip);
    void Outline(const SvgElement& element, const Attributes& style);
    void DrawPicture(const SvgElement& element);
    void OutlineText(const SvgElement& element, const Attributes& style);
    void Paint(const Attributes& style);
    bool SetSource(const Attributes& style, const std::string& paint, const std::string& opacity);
    FT_Face Font(const std::string& weight);

    const Drawings& drawings;
    std::string fontFolder;
    FT_Library fonts = nullptr;
    std::map<std::string, FT_Face> faces;
    cairo_t* cairo = nullptr;
    double width = 0, height = 0;  // of the drawing, for sizes in percent
};

}  // namespace Tavrine
