/*
 * Collects a small copy of each painted picture, by .svg file and drawing id, and lays the copies
 * of a file out as a grid on one large PNG. Add may run on several threads at once, as it takes
 * the lock before it touches the map. Shows and Write read the same map without the lock, so they
 * need the running calls of Add to be over.
 */
#include "Sheets.h"

#include <algorithm>
#include <cmath>

#include "Files.h"

namespace Tavrine {
namespace {

// Twice the size of the viewBox that all .svg files have.
constexpr double SheetWidth = 3200, SheetHeight = 1800;

// Whole pixels are needed, so the size is rounded. The shared_ptr carries cairo's own destroy
// function, so the last owner frees the surface.
std::shared_ptr<cairo_surface_t> NewPicture(double width, double height) {
    return {cairo_image_surface_create(CAIRO_FORMAT_ARGB32, std::lround(width), std::lround(height)),
            cairo_surface_destroy};
}

std::shared_ptr<cairo_t> PenFor(cairo_surface_t* picture) {
    return {cairo_create(picture), cairo_destroy};
}

// The picture in the middle of a box, as large as fits.
void Place(cairo_t* pen, cairo_surface_t* picture, double x, double y, double width, double height) {
    // The smaller ratio decides, so nothing sticks out: 500x200 in a box of 616x840 gets the scale
    // 1.232 and an offset of 296.8 from the top.
    const int fullWidth = cairo_image_surface_get_width(picture), fullHeight = cairo_image_surface_get_height(picture);
    const double scale = std::min(width / fullWidth, height / fullHeight);
    // Saved and restored, or else the shift and scale would add up from one picture to the next on
    // the same pen.
    cairo_save(pen);
    cairo_translate(pen, x + (width - fullWidth * scale) / 2, y + (height - fullHeight * scale) / 2);
    cairo_scale(pen, scale, scale);
    cairo_set_source_surface(pen, picture, 0, 0);
    cairo_paint(pen);
    cairo_restore(pen);
}

}  // namespace

void Sheets::Add(const SvgElement& drawing, const std::string& name, cairo_surface_t* picture) {
    const std::lock_guard lock(adding);
    // Creates both entries when they are new, so a file in the map has at least one sample.
    Sample& sample = files[drawing.File][drawing["id"]];
    // Comparing names makes the result independent of the order in which threads arrive: after
    // "b", an "a" is dropped.
    if (sample.Picture && sample.Name >= name) return;
    const double width = cairo_image_surface_get_width(picture), height = cairo_image_surface_get_height(picture);
    // The longer side becomes at most 500 and small pictures are not enlarged: 1000x400 becomes
    // 500x200.
    const double scale = std::min(1.0, 500 / std::max(width, height));
    sample = {name, NewPicture(std::ceil(width * scale), std::ceil(height * scale))};
    Place(PenFor(sample.Picture.get()).get(), picture, 0, 0, width * scale, height * scale);
}

bool Sheets::Shows(const SvgElement& drawing) const {
    const auto file = files.find(drawing.File);
    return file != files.end() && file->second.contains(drawing["id"]);
}

void Sheets::Write(const std::filesystem::path& folder) const {
    std::filesystem::create_directories(folder);
    for (const auto& [file, samples] : files) {
        const int count = static_cast<int>(samples.size());
        // Keeps cells from getting much wider than high: 10 samples give the root of 17.8, so 5
        // columns, and then 2 rows of cells of 640x900.
        const int columns = static_cast<int>(std::ceil(std::sqrt(count * SheetWidth / SheetHeight)));
        const double width = SheetWidth / columns, height = SheetHeight / ((count + columns - 1) / columns);
        const auto sheet = NewPicture(SheetWidth, SheetHeight);
        const auto pen = PenFor(sheet.get());
        cairo_set_source_rgb(pen.get(), 0.6, 0.67, 0.7);  // white and black can be seen on it
        cairo_paint(pen.get());
        // The letters that cairo has itself: whoever asks for a font by name lets fontconfig read them all.
        cairo_select_font_face(pen.get(), "@cairo:", CAIRO_FONT_SLANT_NORMAL, CAIRO_FONT_WEIGHT_NORMAL);
        cairo_set_font_size(pen.get(), 24);
        int place = 0;
        for (const auto& [name, sample] : samples) {
            // Fills row by row: place 7 of 5 columns is column 2 in row 1.
            const double x = place % columns * width, y = place / columns * height;
            place++;
            // Leaves 12 pixels at the top and sides and 48 below, where the id is written.
            Place(pen.get(), sample.Picture.get(), x + 12, y + 12, width - 24, height - 60);
            cairo_set_source_rgb(pen.get(), 0, 0, 0);
            cairo_move_to(pen.get(), x + 12, y + height - 16);
            cairo_show_text(pen.get(), name.c_str());
        }
        WritePicture(sheet.get(), folder / (file + ".png"));
    }
}

}  // namespace Tavrine
