// The least that a program with a window can do: it opens one, shows one text and ends. tools/speed starts it in turn
// with the game, so that a slow machine slows down both.
#include <SDL.h>
#include <SDL_ttf.h>

#include <string_view>

int main(int, char** argv) {
    SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return 1;
    // Without a display these stand in, and their windows are none.
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    if (driver == "offscreen" || driver == "dummy") return 1;
    TTF_Init();
    SDL_Window* window = SDL_CreateWindow("Floor", SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, 621, 1104, 0);
    TTF_Font* font = TTF_OpenFont(argv[1], 65);
    SDL_Surface* surface = SDL_GetWindowSurface(window);
    SDL_Surface* text = font ? TTF_RenderUTF8_Blended(font, "Ruvalen", {255, 255, 255, 255}) : nullptr;
    if (!surface || !text) return 1;
    SDL_BlitSurface(text, nullptr, surface, nullptr);
    return SDL_UpdateWindowSurface(window);
}
