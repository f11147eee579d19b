#pragma once

#include <optional>

#include "core/UIManager.h"
#include "engine/Image.h"

namespace Tavrine {

class FadeCanvasGroup;

// Asks the player something that can't wait, over everything else. It is built once, lies on top of a screen and is
// seen only while a question is open. A new question takes the place of an open one, whose asker then hears nothing.
// Buttons without a title are left out; an alert without any gets an "OK" that answers nobody.
class UIAlertView : public Engine::Node {
public:
    explicit UIAlertView(Node& parent);

    void Show(AlertOptions alert);
    void Remove();
    bool IsOpen() const;

private:
    class Window;
    Engine::Step OpenNext();
    Engine::Step Close();

    Engine::Image* shade;
    Engine::Ref<Window> window;
    FadeCanvasGroup *shadeFade, *windowFade = nullptr;
    std::optional<AlertOptions> next;
    Engine::StepHandle opening, closing;
};

}  // namespace Tavrine
