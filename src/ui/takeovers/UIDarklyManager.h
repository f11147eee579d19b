#pragma once

#include <deque>
#include <vector>

#include "core/Darklies.h"
#include "engine/Image.h"

namespace Tavrine {

class TuvoButton;
class UIDarkly;

// Lays full-screen takeovers over the main screen. A takeover is a few screens side by side, of which the player sees
// one: after a death the stone, then the choice of the next life.
class UIDarklyManager final : public Engine::Node {
public:
    struct Options {};
    explicit UIDarklyManager(Node& parent, Options = {});

    // Opens a takeover with this screen. While another one is open, it waits until that is closed.
    void ShowDarkly(DARKLY_TYPE type);
    bool IsShowingDarkly() const { return !darklies.empty(); }

    // ---- For the screens
    void TransitionDarklies(DARKLY_TYPE type);  // on to another one
    void GoBack();                              // to the one from which this one was reached; the first one closes
    void Exit();

private:
    struct Shown {
        DARKLY_TYPE Type;
        UIDarkly* Screen;
        int Opener;  // -1 for the first one
    };
    UIDarkly& CreateNewDarkly(DARKLY_TYPE type);
    void PutOnDisplay(int index);
    Engine::Step RevealDarkly();
    Engine::Step FadeOutDarkly();
    Engine::Step Walk(Engine::Ref<UIDarkly> from, Engine::Ref<UIDarkly> to, float way);

    std::vector<Shown> darklies;
    int currentDarklyIndex = 0;
    std::deque<DARKLY_TYPE> waiting;
    Engine::Node *shade, *panel, *screens;
    TuvoButton* topLeftButton;
    Engine::Image* topLeftIcon;
    Engine::StepHandle closing;
};

}  // namespace Tavrine
