#pragma once

#include <deque>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/InputManager.h"
#include "engine/Node.h"
#include "engine/Picture.h"

namespace Tavrine::Engine {

constexpr float StageWidth = 1242, StageHeight = 2208;

class DrawList;
struct Placement;

// The stage: a tree of nodes, the frames in which they live, and the fingers and keys that reach them. It needs no
// window. Window.h shows it in one; a test or the gallery passes the time itself:
//
//     Stage stage;
//     auto& button = stage.Root().Add<Button>({.Look = {.Rect = Centred(400, 120)}, .Clicked = [&] { clicks++; }});
//     stage.Tap(button);
//     stage.Pass(0.5f);
//     stage.SavePng("button.png");
class Stage {
public:
    Stage();
    ~Stage();
    Stage(const Stage&) = delete;
    Stage& operator=(const Stage&) = delete;

    Node& Root() { return *root; }
    InputManager& Input() { return *input; }  // the gate that lets one press through at a time

    // ---- Time
    // One frame: what fingers and keys did, each component's frame call, due steps, late calls, layout.
    void Frame(float seconds);
    void Pass(float seconds);                            // that much time in frames of a sixtieth
    void Rest(double seconds) { now += seconds; }        // time in which there was nothing to do and no frame
    float FrameSeconds() const { return frameSeconds; }  // how long the last frame took
    double Now() const { return now; }                   // seconds of stage time
    double SecondsToNextFrame() const;                   // until somebody needs one; a huge number when nobody does

    // ---- Chance, for what only moves on the screen. Every stage begins with the same dice, so tests and pictures repeat;
    // a window seeds them from the clock.
    int Roll(int sides);  // from 0 to sides - 1
    void SeedDice(uint64_t seed) { dice = seed; }

    // ---- Fingers and keys. They take effect in the next frame, in the order in which they came.
    void PointerDown(Vec2 at);
    void PointerMove(Vec2 to);
    void PointerUp();
    void PointerCancel();
    void Wheel(Vec2 at, float units);  // positive: towards the beginning
    void KeyDown(const KeyPress& key);
    void KeyUp(KEY key);
    void Key(const KeyPress& key);  // down and up
    void Type(const std::string& text);

    // Presses a node exactly as a finger on it would, whatever lies above it, and at once.
    void SendPointerDown(Node& node);
    void SendPointerUp(Node& node);
    void Tap(Node& node);  // a finger in the middle of it, down and up, with the two frames that this takes

    const std::vector<Touch>& Touches() const { return touches; }  // empty, or the one finger or mouse
    bool WentDown(KEY key) const;                                  // in this frame
    bool WentDown(char letter) const;
    bool IsButtonHeldByKey() const { return static_cast<bool>(pressedByKey); }
    double SecondsSincePress() const { return now - lastPress; }  // 0 while a finger or a key is down

    // The node that gets the keys first. From the first key that moves the focus or presses something until the next
    // finger, the stage keeps it in reach: when its node is covered or gone, it goes back to where it was before, or to
    // what was clicked last, else to the obvious button of what is on top now.
    Node* Focus() const { return focus.Get(); }
    bool IsPlayedByKeyboard() const { return byKeyboard; }
    void SetFocus(Node* node);
    Node* FocusIn(const Node& area) const;     // where it is in there, or will be when what covers that has gone
    void MoveFocusPast(const Node& control);   // on to the next node, as by the tab key
    void RememberPlace(Node& place);           // the keyboard goes there when nothing later is in reach
    Node* HitTest(Vec2 at) const;              // the topmost solid node there
    bool IsReachable(const Node& node) const;  // by a finger, now

    // The window was minimised or came back; it lost the keyboard to another one or has it again. All call off a press.
    void SetPaused(bool paused);
    void SetFocused(bool hasFocus);
    bool IsInFront() const { return isFocused && !isPaused; }
    std::function<void(bool paused)> Paused;
    std::function<void(bool hasFocus)> Focused;

    // ---- Pictures
    // What the stage shows now. A scale of 0.5 gives 621 x 1104 pixels.
    PicturePtr Snapshot(float scale = 1);
    bool SavePng(const std::string& path, float scale = 1) { return WritePng(*Snapshot(scale), path); }
    PicturePtr Surround;  // repeats beside the stage in a window of another shape, painted once; null leaves that black

private:
    friend class Component;
    friend class Node;
    friend class StepHandle;
    friend class Renderer;
    friend struct RunningStep;

    struct InputEvent {
        enum KIND { DOWN, MOVE, UP, CANCEL, WHEEL, KEY_DOWN, KEY_UP, TEXT } Kind;
        Vec2 At;
        float Units = 0;
        KeyPress Key;
        std::string Text;
    };
    void CallOffPress(bool isAway);
    void TakeInput();
    void Handle(const InputEvent& event);
    void BeginPress(Vec2 at);
    void MovePointer(Vec2 to);
    void EndPress(bool cancelled);
    void HandleKey(const KeyPress& key);
    void BeginKeyPress(KEY key, Node* node);
    void EndKeyPress(bool cancelled);
    size_t MoveFocus(const KeyPress& key);
    void KeepFocusInReach();
    void RememberClick(Node& target);
    Node* PlaceToBegin();
    Node* HitTest(Node& node, Vec2 inParent, Vec2 parentSize) const;
    std::vector<Node*> Reachable(const std::function<bool(const Node&)>& wanted) const;
    Node* TopmostReachable(const std::function<bool(const Node&)>& wanted) const;

    void Collect(DrawList& list, float scale, bool atRest);
    void Collect(DrawList& list, Node& node, const Placement& parent, float stageScale);

    void CallFrames(void (Component::*call)());
    void RunSteps();
    bool IsDue(RunningStep& step) const;
    void FreeGone();

    double now = 0;
    float frameSeconds = 0;
    uint64_t frame = 0;
    uint64_t dice = 0;
    bool isFocused = true, isPaused = false;
    std::vector<Component*> framed;  // those with a call in each frame, in the order in which they were switched on
    std::vector<std::shared_ptr<RunningStep>> steps;
    std::vector<std::unique_ptr<Component>> gone;  // destroyed in this frame, freed at its end

    std::deque<InputEvent> events;
    std::vector<Touch> touches;
    std::vector<KeyPress> keysDown;
    bool isKeyHeld = false;
    double lastPress = -1;  // when a finger or a key was down
    Pointer pointer;
    Ref<Node> hit, pressed, under, dragged, focus;
    bool dragging = false;
    bool byKeyboard = false;
    // What the player has clicked, or had the keyboard on when something came over it; the latest last.
    std::vector<Ref<Node>> places;
    Ref<Node> pressedByKey;
    KEY pressingKey = KEY::OTHER;

    std::unique_ptr<Node> root;
    InputManager* input;
};

}  // namespace Tavrine::Engine
