#pragma once

#include "engine/Image.h"

namespace Tavrine {

// The launch picture. It covers the main screen until that has been loaded and the player has seen the toy roll in; any
// press after that ends it early.
class UIStartSequence : public Engine::Image {
public:
    explicit UIStartSequence(Node& parent);

    void OnPointerDown(const Engine::Pointer& pointer) override { FinishUp(); }
    bool OnKey(const Engine::KeyPress& key) override;

private:
    Engine::Step DrawLine();
    Engine::Step Play();
    void FinishUp();

    Engine::Node *line, *toy, *notice;
    bool hasStarted = false;  // from now on a press ends it
};

}  // namespace Tavrine
