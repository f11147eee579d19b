#include "engine/Window.h"

#include <SDL.h>

#include <memory>

#include "engine/Log.h"
#include "engine/Renderer.h"
#include "engine/Sound.h"
#include "engine/Stage.h"

namespace Tavrine::Engine {

namespace {

constexpr double FrameLength = 1 / 60.0;
constexpr float WheelStep = 160;  // units for one notch

KEY KeyFor(SDL_Keycode code) {
    switch (code) {
        case SDLK_LEFT:
            return KEY::LEFT;
        case SDLK_RIGHT:
            return KEY::RIGHT;
        case SDLK_UP:
            return KEY::UP;
        case SDLK_DOWN:
            return KEY::DOWN;
        case SDLK_RETURN:
        case SDLK_KP_ENTER:
            return KEY::ENTER;
        case SDLK_SPACE:
            return KEY::SPACE;
        case SDLK_ESCAPE:
        case SDLK_AC_BACK:
            return KEY::ESCAPE;
        case SDLK_TAB:
            return KEY::TAB;
        case SDLK_BACKSPACE:
            return KEY::BACKSPACE;
        case SDLK_DELETE:
            return KEY::DELETE;
        case SDLK_HOME:
            return KEY::HOME;
        case SDLK_END:
            return KEY::END;
        case SDLK_PAGEUP:
            return KEY::PAGE_UP;
        case SDLK_PAGEDOWN:
            return KEY::PAGE_DOWN;
        default:
            return KEY::OTHER;
    }
}

class Window {
public:
    Window(Stage& stage, const std::string& title) : stage(stage) {
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");  // else our pixels would travel through OpenGL
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return;
        // A window of half the stage's size, or as high as the screen allows.
        SDL_Rect screen = {0, 0, 0, 0};
        SDL_GetDisplayUsableBounds(0, &screen);
        const int height = screen.h > 0 ? std::min(static_cast<int>(StageHeight / 2), screen.h * 9 / 10) : 1104;
        const int width = static_cast<int>(std::lround(height * StageWidth / StageHeight));
        window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                                  SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
        if (window) SDL_SetWindowMinimumSize(window, 207, 368);
    }

    ~Window() {
        if (window) SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }

    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    bool IsOpen() const { return window != nullptr; }

    void Run(const std::function<void()>& firstPictureShown) {
        NextFrame();
        if (firstPictureShown) firstPictureShown();
        while (!closed) {
            Sleep();
            SDL_Event event;
            while (SDL_PollEvent(&event)) Take(event);
            if (!closed && !minimised) NextFrame();
        }
        stage.SetPaused(true);
    }

private:
    // Until the next frame is due. With nothing to show and no step waiting, that is the next event.
    void Sleep() {
        rested = minimised || quietFrames >= 3;
        if (rested) {
            const double wait = minimised ? 1e9 : lastFrame + stage.SecondsToNextFrame() - Clock();
            if (wait > 1e6) {
                SDL_WaitEvent(nullptr);
            } else if (wait > 0) {
                SDL_WaitEventTimeout(nullptr, static_cast<int>(std::ceil(wait * 1000)));
            }
        }
        const double early = lastFrame + FrameLength - Clock();
        if (early > 0) SDL_Delay(static_cast<Uint32>(std::ceil(early * 1000)));
    }

    void NextFrame() {
        const double now = Clock(), passed = now - std::exchange(lastFrame, now);
        // After a rest the frame is an ordinary one: what starts now must not begin with a leap.
        const double length = rested ? std::min(passed, FrameLength) : passed;
        stage.Rest(passed - length);
        stage.Frame(static_cast<float>(length));
        const bool changed = Draw();
        quietFrames = changed || renderer.IsRestless() || stage.SecondsToNextFrame() == 0 ? 0 : quietFrames + 1;

        const bool typing = stage.Focus() && stage.Focus()->TakesText;
        if (typing != (SDL_IsTextInputActive() == SDL_TRUE)) (typing ? SDL_StartTextInput : SDL_StopTextInput)();
    }

    bool Draw() {
        SDL_Surface* surface = SDL_GetWindowSurface(window);
        if (!surface) return false;  // the display has gone for a moment
        if (surface->w != width || surface->h != height) {
            width = surface->w;
            height = surface->h;
            whole = true;
        }
        const float scale = std::min(width / StageWidth, height / StageHeight);
        renderer.SetSize(static_cast<int>(StageWidth * scale), static_cast<int>(StageHeight * scale));
        const int left = (width - renderer.Width()) / 2, top = (height - renderer.Height()) / 2;

        std::vector<PixelBox> boxes = renderer.Draw(stage);
        if (whole) {
            SDL_FillRect(surface, nullptr, SDL_MapRGB(surface->format, 0, 0, 0));
            boxes = {{0, 0, renderer.Width(), renderer.Height()}};
        }
        if (boxes.empty()) return false;

        auto* pixels = const_cast<uint32_t*>(renderer.Pixels().data());  // only read
        SDL_Surface* drawn = SDL_CreateRGBSurfaceWithFormatFrom(pixels, renderer.Width(), renderer.Height(), 32,
                                                                renderer.Width() * 4, SDL_PIXELFORMAT_RGB888);
        std::vector<SDL_Rect> changed;
        for (const PixelBox& box : boxes) {
            SDL_Rect from = {box.Left, box.Top, box.Width(), box.Height()};
            SDL_Rect to = {box.Left + left, box.Top + top, box.Width(), box.Height()};
            SDL_BlitSurface(drawn, &from, surface, &to);
            changed.push_back(to);
        }
        SDL_FreeSurface(drawn);
        if (whole) changed = {{0, 0, width, height}};
        SDL_UpdateWindowSurfaceRects(window, changed.data(), static_cast<int>(changed.size()));
        whole = false;
        return true;
    }

    // From a place in the window, which the system may measure in units larger than pixels.
    Vec2 OnStage(int x, int y) const {
        int windowWidth = 1, windowHeight = 1;
        SDL_GetWindowSize(window, &windowWidth, &windowHeight);
        const float scale = renderer.Width() / StageWidth;
        const float pixelX = (x + 0.5f) * width / windowWidth, pixelY = (y + 0.5f) * height / windowHeight;
        return {(pixelX - (width - renderer.Width()) / 2) / scale,
                StageHeight - (pixelY - (height - renderer.Height()) / 2) / scale};
    }

    void Take(const SDL_Event& event) {
        quietFrames = 0;
        switch (event.type) {
            case SDL_QUIT:
                closed = true;
                break;
            case SDL_MOUSEBUTTONDOWN:
                if (event.button.button == SDL_BUTTON_LEFT) stage.PointerDown(OnStage(event.button.x, event.button.y));
                break;
            case SDL_MOUSEMOTION:
                stage.PointerMove(OnStage(event.motion.x, event.motion.y));
                break;
            case SDL_MOUSEBUTTONUP:
                if (event.button.button == SDL_BUTTON_LEFT) stage.PointerUp();
                break;
            case SDL_MOUSEWHEEL: {
                int x = 0, y = 0;
                SDL_GetMouseState(&x, &y);
                stage.Wheel(OnStage(x, y), event.wheel.preciseY * WheelStep);
                break;
            }
            case SDL_TEXTINPUT:
                stage.Type(event.text.text);
                break;
            case SDL_KEYDOWN: {
                const SDL_Keysym& key = event.key.keysym;
                const bool letter = key.sym >= 'a' && key.sym <= 'z';
                stage.Key({.Key = KeyFor(key.sym),
                           .Letter = letter ? static_cast<char>(key.sym) : '\0',
                           .Shift = (key.mod & KMOD_SHIFT) != 0,
                           .Control = (key.mod & (KMOD_CTRL | KMOD_GUI)) != 0,
                           .Repeated = event.key.repeat != 0});
                break;
            }
            case SDL_WINDOWEVENT:
                TakeWindowEvent(event.window.event);
                break;
            default:
                break;
        }
    }

    void TakeWindowEvent(Uint8 event) {
        switch (event) {
            case SDL_WINDOWEVENT_EXPOSED:
                whole = true;
                break;
            case SDL_WINDOWEVENT_MINIMIZED:
            case SDL_WINDOWEVENT_HIDDEN:
                minimised = true;
                break;
            case SDL_WINDOWEVENT_RESTORED:
            case SDL_WINDOWEVENT_SHOWN:
                if (!std::exchange(minimised, false)) break;
                whole = true;
                lastFrame = Clock() - FrameLength;  // no time has passed on the stage
                break;
            case SDL_WINDOWEVENT_FOCUS_LOST:
                stage.SetPaused(true);
                break;
            case SDL_WINDOWEVENT_FOCUS_GAINED:
                stage.SetPaused(false);
                break;
            default:
                break;
        }
    }

    static double Clock() { return static_cast<double>(SDL_GetPerformanceCounter()) / SDL_GetPerformanceFrequency(); }

    Stage& stage;
    SDL_Window* window = nullptr;
    Renderer renderer;
    int width = 0, height = 0;  // of the window, in pixels
    bool closed = false, minimised = false;
    bool whole = true;    // the window has lost what was drawn on it
    int quietFrames = 0;  // frames in a row that changed nothing
    bool rested = false;  // before this frame
    double lastFrame = Clock() - FrameLength;
};

}  // namespace

bool ShowInWindow(Stage& stage, const WindowOptions& options) {
    Window window(stage, options.Title);
    if (!window.IsOpen()) {
        LogError("No window can be opened: %s", SDL_GetError());
        return false;
    }
    window.Run(options.FirstPictureShown);
    Sound::Close();
    return true;
}

}  // namespace Tavrine::Engine
