#include <SDL.h>
#include <gtest/gtest.h>

#include <atomic>
#include <thread>

#include "engine/Engine.h"
#include "engine/Window.h"

namespace Tavrine::Engine {
namespace {

void Send(Uint32 type, Uint8 button, int x, int y) {
    SDL_Event event = {.type = type};
    event.button.button = button;
    event.button.x = x;
    event.button.y = y;
    SDL_PushEvent(&event);
}

// A touch screen reports a finger twice: as itself, and as a mouse.
void SendFinger(bool isDown, int x, int y) {
    SDL_Event finger = {
        .tfinger = {.type = isDown ? SDL_FINGERDOWN : SDL_FINGERUP, .x = x / 1242.0f, .y = y / 1104.0f}};
    SDL_Event mouse = {.button = {.type = isDown ? SDL_MOUSEBUTTONDOWN : SDL_MOUSEBUTTONUP,
                                  .which = SDL_TOUCH_MOUSEID,
                                  .button = SDL_BUTTON_LEFT,
                                  .x = x,
                                  .y = y}};
    SDL_PushEvent(&mouse);
    SDL_PushEvent(&finger);
}

// As the button of the window does.
void SendClose() {
    SDL_Event event = {.window = {.type = SDL_WINDOWEVENT, .event = SDL_WINDOWEVENT_CLOSE}};
    SDL_PushEvent(&event);
    Send(SDL_QUIT, 0, 0, 0);
}

// The only one that there is.
SDL_Window* OpenWindow() {
    Uint32 id = 1;
    while (!SDL_GetWindowFromID(id)) id++;
    return SDL_GetWindowFromID(id);
}

Step ClickAndClose() {
    SDL_SetWindowSize(OpenWindow(), 1242, 1104);
    co_await Seconds(0.05f);
    for (const int x : {300, 320}) {  // the stage is 621 wide now and begins at 310
        Send(SDL_MOUSEBUTTONDOWN, SDL_BUTTON_LEFT, x, 100);
        Send(SDL_MOUSEBUTTONUP, SDL_BUTTON_LEFT, x, 100);
    }
    for (int frame = 0; frame < 10; frame++) co_await NextFrame();  // a click takes frames, however slow they are
    for (const bool isDown : {true, false}) SendFinger(isDown, 320, 100);
    for (int frame = 0; frame < 10; frame++) co_await NextFrame();
    for (int attempt = 0; attempt < 2; attempt++) {
        SendClose();
        for (int frame = 0; frame < 10; frame++) co_await NextFrame();
    }
}

Step EndProgram() {
    SendClose();
    for (int frame = 0; frame < 10; frame++) co_await NextFrame();
    Send(SDL_QUIT, 0, 0, 0);
}

// The whole way of a click through a window that nobody sees, resized to twice the width that the stage needs.
TEST(Window, TakesAClickAndAFingerToTheStageAndEndsWhenItIsClosed) {
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
    Stage stage;
    std::string log;
    stage.Root().Add<Button>({
        .Look = {.Rect = TopLeft(0, 0, 300, 300), .Colour = White},
        .Clicked = [&] { log += "clicked "; },
    });
    stage.Paused = [&](bool paused) { log += paused ? "paused" : ""; };
    int attempts = 0;
    const bool shown = ShowInWindow(stage, {.Title = "Test",
                                            .FirstPictureShown = [&] { stage.Root().Run(ClickAndClose()); },
                                            .MayClose = [&] { return ++attempts == 2; }});
    EXPECT_TRUE(shown);
    EXPECT_EQ(attempts, 2);
    EXPECT_EQ(log, "clicked clicked paused");
}

Step FillDisplayAndClose() {
    SDL_Rect screen = {};
    SDL_GetDisplayBounds(0, &screen);
    SDL_SetWindowPosition(OpenWindow(), 0, 0);
    SDL_SetWindowSize(OpenWindow(), screen.w, screen.h);
    for (int frame = 0; frame < 10; frame++) co_await NextFrame();
    SendClose();
}

// The window's manager has a fullscreen mode of its own.
TEST(Window, ComesBackWhereItStoodBeforeItFilledTheDisplay) {
    Stage stage;
    const WindowPlace before = {.Left = 100, .Top = 50, .Width = 360, .Height = 640};
    WindowPlace left;
    ShowInWindow(stage, {.Place = before,
                         .FirstPictureShown = [&] { stage.Root().Run(FillDisplayAndClose()); },
                         .Left = [&](const WindowPlace& place) { left = place; }});
    EXPECT_EQ(left.Width, before.Width);
    EXPECT_EQ(left.Height, before.Height);
    EXPECT_EQ(left.Left, before.Left);
    EXPECT_EQ(left.Top, before.Top);
}

// A full disk may hold up a player, but not the end of a session.
TEST(Window, TheSystemEndsTheProgramWithoutAQuestion) {
    Stage stage;
    int questions = 0;
    ShowInWindow(stage, {.FirstPictureShown = [&] { stage.Root().Run(EndProgram()); },
                         .MayClose = [&] { return ++questions > 1; }});
    EXPECT_EQ(questions, 1);
}

TEST(Window, ClosesWhileAnotherThreadWakesIt) {
    std::atomic<bool> isClosing = false;
    const std::jthread other([&](std::stop_token stop) {
        while (!stop.stop_requested()) isClosing ? WakeWindow() : std::this_thread::yield();
    });
    for (int window = 0; window < 100; window++) {
        Stage stage;
        EXPECT_TRUE(ShowInWindow(stage, {.FirstPictureShown = [&] { stage.Root().Run(EndProgram()); },
                                         .Left = [&](const WindowPlace&) { isClosing = true; }}));
        isClosing = false;
    }
}

TEST(Window, OpensWhateverPlaceItIsGiven) {
    constexpr int MOST = std::numeric_limits<int>::max();
    for (const int corner : {MOST, 100, -MOST}) {
        Stage stage;
        EXPECT_TRUE(ShowInWindow(stage, {.Place = WindowPlace{corner, corner, MOST, MOST},
                                         .FirstPictureShown = [&] { stage.Root().Run(EndProgram()); }}));
    }
}

}  // namespace
}  // namespace Tavrine::Engine
