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

    // ---- Fingers and keys. They take effect in the next frame, in the order in which they came.
    void PointerDown(Vec2 at);
    void PointerMove(Vec2 to);
    void PointerUp();
    void PointerCancel();
    void Wheel(Vec2 at, float units);  // positive: towards the beginning
    void Key(const KeyPress& key);
    void Type(const std::string& text);

    // Presses a node exactly as a finger on it would, whatever lies above it, and at once.
    void SendPointerDown(Node& node);
    void SendPointerUp(Node& node);
    void Tap(Node& node);  // a finger in the middle of it, down and up, with the two frames that this takes

    const std::vector<Touch>& Touches() const { return touches; }  // empty, or the one finger or mouse
    bool WentDown(KEY key) const;                                  // in this frame

    Node* Focus() const { return focus.Get(); }  // gets the keys first
    void SetFocus(Node* node);
    Node* HitTest(Vec2 at) const;  // the topmost solid node there

    // The window went to the background or came back; both call off a press.
    void SetPaused(bool paused);
    std::function<void(bool paused)> Paused;

    // ---- Pictures
    // What the stage shows now. A scale of 0.5 gives 621 x 1104 pixels.
    PicturePtr Snapshot(float scale = 1);
    bool SavePng(const std::string& path, float scale = 1) { return WritePng(*Snapshot(scale), path); }

private:
    friend class Component;
    friend class Node;
    friend class StepHandle;
    friend class Renderer;
    friend struct RunningStep;

    struct InputEvent {
        enum KIND { DOWN, MOVE, UP, CANCEL, WHEEL, KEY_PRESS, TEXT } Kind;
        Vec2 At;
        float Units = 0;
        KeyPress Key;
        std::string Text;
    };
    void TakeInput();
    void Handle(const InputEvent& event);
    void BeginPress(Vec2 at);
    void MovePointer(Vec2 to);
    void EndPress(bool cancelled);
    void HandleKey(const KeyPress& key);
    void PressByKey(Node* node);
    void MoveFocus(const KeyPress& key);
    bool IsReachable(const Node& node) const;
    Node* HitTest(Node& node, Vec2 inParent, Vec2 parentSize) const;
    std::vector<Node*> Reachable(const std::function<bool(const Node&)>& wanted) const;
    Node* TopmostReachable(const std::function<bool(const Node&)>& wanted) const;

    void Collect(DrawList& list, float scale, bool atRest);
    void Collect(DrawList& list, Node& node, const Placement& parent, float stageScale);

    void CallFrames(void (Component::*call)());
    void RunSteps();
    bool IsDue(RunningStep& step) const;
    void StopSteps(const Component& owner);
    void FreeGone();

    double now = 0;
    float frameSeconds = 0;
    uint64_t frame = 0;
    std::vector<Component*> framed;  // those with a call in each frame, in the order in which they were switched on
    std::vector<std::shared_ptr<RunningStep>> steps;
    std::vector<std::unique_ptr<Component>> gone;  // destroyed in this frame, freed at its end

    std::deque<InputEvent> events;
    std::vector<Touch> touches;
    std::vector<KEY> keysDown;
    Pointer pointer;
    Ref<Node> hit, pressed, under, dragged, focus;
    bool dragging = false;

    std::unique_ptr<Node> root;
    InputManager* input;
};

}  // namespace Tavrine::Engine
