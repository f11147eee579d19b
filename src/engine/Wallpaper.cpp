#include "engine/Wallpaper.h"

#include <SDL_surface.h>

#include <cmath>

namespace Tavrine::Engine {

void HangWallpaper(SDL_Surface& surface, const Picture& picture, float scale, int left, int top) {
    const auto pixels = [scale](int size) { return std::max(1, static_cast<int>(std::lround(size * scale))); };
    const int width = pixels(picture.Width()), height = pixels(picture.Height());
    const PicturePtr sheet = Scaled(picture, width, height);
    auto* first = const_cast<uint32_t*>(sheet->Pixels().data());  // only read
    SDL_Surface* copy = SDL_CreateRGBSurfaceWithFormatFrom(first, width, height, 32, width * 4, SDL_PIXELFORMAT_RGB888);
    if (!copy) return;
    for (int y = top % height - height; y < surface.h; y += height) {
        for (int x = left % width - width; x < surface.w; x += width) {
            SDL_Rect place = {x, y, 0, 0};
            SDL_BlitSurface(copy, nullptr, &surface, &place);
        }
    }
    SDL_FreeSurface(copy);
}

}  // namespace Tavrine::Engine
