#include "engine/Window.h"

#include <SDL.h>

#include <chrono>
#include <cmath>
#include <memory>
#include <mutex>
#include <thread>

#include "engine/Log.h"
#include "engine/Renderer.h"
#include "engine/ScrollView.h"
#include "engine/Sound.h"
#include "engine/Stage.h"
#include "engine/Wallpaper.h"

namespace Tavrine::Engine {

namespace {

constexpr int UsualFrameRate = 60;    // for a display that doesn't tell its own
constexpr double LongestFrame = 0.1;  // what takes longer is a stall, after which things go on where they were

enum WISH { WAKE, COME_FORWARD };  // of other threads

std::mutex asking;
bool mayAsk = false;  // only while the window is there: as it closes, SDL frees the memory of its events

void LetAsk(bool may) {
    const std::lock_guard lock(asking);
    mayAsk = may;
}

void Ask(WISH wish) {
    const std::lock_guard lock(asking);
    if (!mayAsk) return;
    SDL_Event event = {.user = {.type = SDL_USEREVENT, .code = wish}};
    SDL_PushEvent(&event);
}

KEY KeyFor(SDL_Keycode code) {
    static constexpr std::pair<SDL_Keycode, KEY> Keys[] = {
        {SDLK_LEFT, KEY::LEFT},         {SDLK_RIGHT, KEY::RIGHT},   {SDLK_UP, KEY::UP},
        {SDLK_DOWN, KEY::DOWN},         {SDLK_RETURN, KEY::ENTER},  {SDLK_KP_ENTER, KEY::ENTER},
        {SDLK_SPACE, KEY::SPACE},       {SDLK_ESCAPE, KEY::ESCAPE}, {SDLK_AC_BACK, KEY::ESCAPE},
        {SDLK_TAB, KEY::TAB},           {SDLK_HOME, KEY::HOME},     {SDLK_BACKSPACE, KEY::BACKSPACE},
        {SDLK_DELETE, KEY::DELETE},     {SDLK_END, KEY::END},       {SDLK_PAGEUP, KEY::PAGE_UP},
        {SDLK_PAGEDOWN, KEY::PAGE_DOWN}};
    const auto found = std::ranges::find(Keys, code, &std::pair<SDL_Keycode, KEY>::first);
    return found == std::end(Keys) ? KEY::OTHER : found->second;
}

class Window {
public:
    Window(Stage& stage, const WindowOptions& options)
        : stage(stage), fileDropped(options.FileDropped), mayClose(options.MayClose) {
        for (const char* name : {"SDL_VIDEO_X11_WMCLASS", "SDL_VIDEO_WAYLAND_WMCLASS"}) {
            if (!options.Class.empty()) SDL_setenv(name, options.Class.c_str(), 1);
        }
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return;
        LetAsk(true);
        // SDL's last resort is a window that nobody can see or close.
        if (SDL_GetCurrentVideoDriver() == std::string_view("offscreen") && !SDL_GetHint(SDL_HINT_VIDEODRIVER)) {
            SDL_SetError("the display can't be reached");
            return;
        }
        // X11 takes pixels as they are; through OpenGL the start would take three times as long. Other displays have
        // no such way.
        if (SDL_GetCurrentVideoDriver() == std::string_view("x11")) SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");

        place = options.Place && FitsADisplay(*options.Place) ? *options.Place : UsualPlace();
        window = SDL_CreateWindow(
            options.Title.c_str(), place.Left, place.Top, place.Width, place.Height,
            SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI | (place.IsMaximised ? SDL_WINDOW_MAXIMIZED : 0));
        if (!window) return;
        SDL_GetWindowPosition(window, &place.Left, &place.Top);
        latestPlace = place;
        SDL_SetWindowMinimumSize(window, 207, 368);
        if (options.Icon) SetIcon(*options.Icon);
    }

    ~Window() {
        LetAsk(false);
        if (window) SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        Sound::Close();  // last: its server may hang
    }

    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;

    bool IsOpen() const { return window != nullptr; }

    WindowPlace Place() const { return place; }

    void Run(const std::function<void()>& firstPictureShown) {
        AskForFrameRate();
        NextFrame();
        if (firstPictureShown) firstPictureShown();
        while (!closed) {
            Sleep();
            SDL_Event event;
            while (SDL_PollEvent(&event)) Take(event);
            if (!closed && !minimised) NextFrame();
        }
        if (!minimised) stage.SetPaused(true);
        NotePlace(0);
    }

private:
    // Half the stage's size, or more on a display with small pixels, but never higher than the display allows.
    static WindowPlace UsualPlace() {
        SDL_Rect screen = {0, 0, 0, 0};
        SDL_GetDisplayUsableBounds(0, &screen);
        int height = static_cast<int>(StageHeight / 2);
        if (screen.h > 0) height = std::min(std::max(height, screen.h * 7 / 10), screen.h * 9 / 10);
        height -= height % 16;  // nine to sixteen, exactly
        return {.Left = SDL_WINDOWPOS_CENTERED,
                .Top = SDL_WINDOWPOS_CENTERED,
                .Width = static_cast<int>(height * StageWidth / StageHeight),
                .Height = height};
    }

    // The place comes from a file: its numbers may be any, and their sum larger than an int.
    static bool Fits(int64_t start, int length, int screenStart, int screenLength) {
        return length > 0 && start >= screenStart && start + length <= screenStart + screenLength;
    }

    static bool FitsADisplay(const WindowPlace& place) {
        for (int display = 0; display < SDL_GetNumVideoDisplays(); display++) {
            SDL_Rect screen;
            if (SDL_GetDisplayUsableBounds(display, &screen) == 0 &&
                Fits(place.Left, place.Width, screen.x, screen.w) && Fits(place.Top, place.Height, screen.y, screen.h))
                return true;
        }
        return false;
    }

    // The window has another place or is maximised, or it is being closed. Its latest place counts if it was one of its
    // own, and if the window had it for so many seconds: mostly it has its new size before it says why.
    void NotePlace(double seconds) {
        if (IsItsOwn(latestPlace) && Clock() - placedAt >= seconds) place = latestPlace;
        place.IsMaximised = latestPlace.IsMaximised = SDL_GetWindowFlags(window) & SDL_WINDOW_MAXIMIZED;
        // A window opens with its frame's corner at its place, and tells its own.
        int frameLeft = 0, frameTop = 0;
        SDL_GetWindowBordersSize(window, &frameTop, &frameLeft, nullptr, nullptr);
        SDL_GetWindowPosition(window, &latestPlace.Left, &latestPlace.Top);
        latestPlace.Left -= frameLeft;
        latestPlace.Top -= frameTop;
        SDL_GetWindowSize(window, &latestPlace.Width, &latestPlace.Height);
        placedAt = Clock();
    }

    // Not one that its manager gave it to be maximised, or to fill the display, of which SDL says nothing.
    static bool IsItsOwn(const WindowPlace& place) {
        const SDL_Rect area = {place.Left, place.Top, place.Width, place.Height};
        SDL_Rect screen;
        const bool fillsDisplay = SDL_GetDisplayBounds(SDL_GetRectDisplayIndex(&area), &screen) == 0 &&
                                  area.w >= screen.w && area.h >= screen.h;
        return !place.IsMaximised && !fillsDisplay;
    }

    void SetIcon(const Picture& picture) {
        std::vector<uint8_t> rgba = picture.Rgba();
        SDL_Surface* icon = SDL_CreateRGBSurfaceWithFormatFrom(rgba.data(), picture.Width(), picture.Height(), 32,
                                                               picture.Width() * 4, SDL_PIXELFORMAT_RGBA32);
        SDL_SetWindowIcon(window, icon);
        SDL_FreeSurface(icon);
    }

    // That of the display on which the window is now.
    void AskForFrameRate() {
        SDL_DisplayMode mode;
        const bool isKnown =
            SDL_GetCurrentDisplayMode(SDL_GetWindowDisplayIndex(window), &mode) == 0 && mode.refresh_rate > 0;
        frameLength = 1.0 / (isKnown ? mode.refresh_rate : UsualFrameRate);
    }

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
        // A sleep that was a little long makes the next one shorter, so that the frames keep up with the display.
        frameDue = std::max(frameDue + frameLength, Clock());
        std::this_thread::sleep_for(std::chrono::duration<double>(frameDue - Clock()));
    }

    void NextFrame() {
        const double now = Clock(), passed = now - std::exchange(lastFrame, now);
        // After a rest the frame is an ordinary one: what starts now must not begin with a leap.
        const double length = std::min(passed, rested ? frameLength : LongestFrame);
        stage.Rest(passed - length);
        stage.Frame(static_cast<float>(length));
        const bool changed = Draw();
        quietFrames = changed || renderer.IsRestless() || stage.SecondsToNextFrame() == 0 ? 0 : quietFrames + 1;

        const bool typing = stage.Focus() && stage.Focus()->TakesText;
        if (typing != (SDL_IsTextInputActive() == SDL_TRUE)) (typing ? SDL_StartTextInput : SDL_StopTextInput)();
    }

    // False when nothing has changed.
    bool Draw() {
        SDL_Surface* surface = SDL_GetWindowSurface(window);
        if (!surface) {
            if (!std::exchange(blind, true))
                Log::Warning(std::string("Nothing can be shown for now: ") + SDL_GetError());
            whole = true;
            return false;
        }
        blind = false;
        whole = whole || surface->w != width || surface->h != height || surface->pixels != windowPixels ||
                stage.Surround != surround;
        if (whole) FitStageInto(*surface);

        std::vector<SDL_Rect> changed;
        for (const PixelBox& box : renderer.Draw(stage)) {
            changed.push_back({left + box.Left, top + box.Top, box.Width(), box.Height()});
            if (!TakesOurPixels(*surface)) Convert(box, *surface);
        }
        if (std::exchange(whole, false)) changed = {{0, 0, width, height}};
        if (!changed.empty()) SDL_UpdateWindowSurfaceRects(window, changed.data(), static_cast<int>(changed.size()));
        return !changed.empty();
    }

    // As large as it can be, in the middle.
    void FitStageInto(SDL_Surface& surface) {
        if (surface.w != width || surface.h != height)
            Log::Note("The window has " + std::to_string(surface.w) + " x " + std::to_string(surface.h) + " pixels.");
        width = surface.w;
        height = surface.h;
        windowPixels = surface.pixels;
        const auto fitted = [](float pixels, int most) {
            return std::clamp(static_cast<int>(std::lround(pixels)), 1, most);
        };
        const int stageWidth = fitted(std::floor(height * StageWidth / StageHeight), width);
        const int stageHeight = fitted(stageWidth * StageHeight / StageWidth, height);
        left = (width - stageWidth) / 2;
        top = (height - stageHeight) / 2;

        surround = stage.Surround;
        if (stageWidth < width || stageHeight < height) {
            surround ? HangWallpaper(surface, *surround, stageWidth / StageWidth, left, top)
                     : void(SDL_FillRect(&surface, nullptr, 0));
        }
        if (!TakesOurPixels(surface)) return renderer.SetSize(stageWidth, stageHeight);
        uint32_t* first = static_cast<uint32_t*>(surface.pixels) + top * (surface.pitch / 4) + left;
        renderer.DrawInto(first, stageWidth, stageHeight, surface.pitch);
    }

    static bool TakesOurPixels(const SDL_Surface& surface) { return surface.format->format == SDL_PIXELFORMAT_RGB888; }

    // For the rare display with other colours than ours.
    void Convert(const PixelBox& box, SDL_Surface& surface) const {
        const uint32_t* from = &renderer.Pixels()[box.Top * renderer.Width() + box.Left];
        char* to = static_cast<char*>(surface.pixels) + (top + box.Top) * surface.pitch +
                   (left + box.Left) * surface.format->BytesPerPixel;
        SDL_ConvertPixels(box.Width(), box.Height(), SDL_PIXELFORMAT_RGB888, from, renderer.Width() * 4,
                          surface.format->format, to, surface.pitch);
    }

    // From a place in the window, which the system may measure in units larger than pixels.
    Vec2 OnStage(int x, int y) const {
        int windowWidth = 1, windowHeight = 1;
        SDL_GetWindowSize(window, &windowWidth, &windowHeight);
        const float scale = std::max(1, renderer.Width()) / StageWidth;
        const float pixelX = (x + 0.5f) * width / windowWidth, pixelY = (y + 0.5f) * height / windowHeight;
        return {(pixelX - left) / scale, StageHeight - (pixelY - top) / scale};
    }

    void Take(const SDL_Event& event) {
        quietFrames = 0;
        switch (event.type) {
            case SDL_QUIT:
                // It follows SDL_WINDOWEVENT_CLOSE. By itself it comes from a system that ends the program.
                if (!std::exchange(staysOpen, false)) closed = true;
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
                const bool letter = (key.sym >= 'a' && key.sym <= 'z') || (key.sym >= '0' && key.sym <= '9');
                stage.KeyDown({.Key = KeyFor(key.sym),
                               .Letter = letter ? static_cast<char>(key.sym) : '\0',
                               .Shift = (key.mod & KMOD_SHIFT) != 0,
                               .Control = (key.mod & (KMOD_CTRL | KMOD_GUI)) != 0,
                               .Repeated = event.key.repeat != 0});
                break;
            }
            case SDL_KEYUP:
                stage.KeyUp(KeyFor(event.key.keysym.sym));
                break;
            case SDL_DROPFILE:
                if (fileDropped) Guarded([&] { fileDropped(event.drop.file); });
                [[fallthrough]];
            case SDL_DROPTEXT:
                SDL_free(event.drop.file);
                break;
            case SDL_USEREVENT:
                if (event.user.code != COME_FORWARD) break;
                if (minimised) SDL_RestoreWindow(window);
                SDL_RaiseWindow(window);
                break;
            case SDL_AUDIODEVICEREMOVED:
                if (event.adevice.which != 0) Sound::LoseDevice();  // the one that is open
                break;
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
            case SDL_WINDOWEVENT_SIZE_CHANGED:
                whole = true;
                [[fallthrough]];
            case SDL_WINDOWEVENT_MOVED:
            case SDL_WINDOWEVENT_MAXIMIZED:
                NotePlace(0.3);
                break;
            case SDL_WINDOWEVENT_CLOSE:
                if (mayClose) Guarded([&] { staysOpen = !mayClose(); });
                if (staysOpen) Ask(COME_FORWARD);  // the reason is on the stage
                break;
            case SDL_WINDOWEVENT_DISPLAY_CHANGED:
                AskForFrameRate();
                break;
            case SDL_WINDOWEVENT_MINIMIZED:
            case SDL_WINDOWEVENT_HIDDEN:
                if (std::exchange(minimised, true)) break;
                Log::Note("The window is minimised.");
                stage.SetPaused(true);
                break;
            case SDL_WINDOWEVENT_RESTORED:
            case SDL_WINDOWEVENT_SHOWN:
                if (!std::exchange(minimised, false)) break;
                whole = true;
                lastFrame = Clock() - frameLength;  // no time has passed on the stage
                stage.SetPaused(false);
                break;
            case SDL_WINDOWEVENT_FOCUS_LOST:
            case SDL_WINDOWEVENT_FOCUS_GAINED:
                Log::Note(event == SDL_WINDOWEVENT_FOCUS_GAINED ? "The window has the focus."
                                                                : "The window has lost the focus.");
                stage.SetFocused(event == SDL_WINDOWEVENT_FOCUS_GAINED);
                break;
            default:
                break;
        }
    }

    static double Clock() { return static_cast<double>(SDL_GetPerformanceCounter()) / SDL_GetPerformanceFrequency(); }

    Stage& stage;
    const std::function<void(const std::string&)> fileDropped;
    const std::function<bool()> mayClose;
    SDL_Window* window = nullptr;
    WindowPlace place, latestPlace;
    double placedAt = Clock();
    Renderer renderer;
    int width = 0, height = 0;  // of the window, in pixels
    int left = 0, top = 0;      // of the stage in it
    PicturePtr surround;        // what lies beside the stage now
    const void* windowPixels = nullptr;
    bool closed = false, staysOpen = false, minimised = false;
    bool blind = false;   // the display has gone for a moment
    bool whole = true;    // the window has lost what was drawn on it
    int quietFrames = 0;  // frames in a row that changed nothing
    bool rested = false;  // before this frame
    double frameLength = 1.0 / UsualFrameRate;
    double lastFrame = Clock() - frameLength, frameDue = 0;
};

}  // namespace

bool ShowInWindow(Stage& stage, const WindowOptions& options) {
    stage.SeedDice(std::chrono::system_clock::now().time_since_epoch().count());
    Window window(stage, options);
    if (!window.IsOpen()) {
        Log::Error(std::string("No window can be opened: ") + SDL_GetError());
        return false;
    }
    window.Run(options.FirstPictureShown);
    if (options.Left) options.Left(window.Place());
    return true;
}

void WakeWindow() {
    Ask(WAKE);
}

void BringWindowForward() {
    Ask(COME_FORWARD);
}

std::optional<DisplaySize> MeasureDisplay() {
    float dpi = 0;
    SDL_DisplayMode mode;
    if (SDL_GetDisplayDPI(0, &dpi, nullptr, nullptr) != 0 || dpi <= 0 || SDL_GetDesktopDisplayMode(0, &mode) != 0)
        return {};
    return DisplaySize{dpi, static_cast<float>(std::hypot(mode.w, mode.h)) / dpi};
}

}  // namespace Tavrine::Engine
