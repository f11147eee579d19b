#pragma once

#include <any>
#include <deque>
#include <map>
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
    explicit UIDarklyManager(Node& parent);

    // Opens a takeover with this screen. While another one is open, it waits until that is closed.
    void ShowDarkly(DARKLY_TYPE type, std::any subject = {});
    bool IsShowingDarkly() const { return !darklies.empty(); }
    void UpdateDarklyButtons();  // of every screen on the way back

    // ---- For the screens

    // On to a new screen, which is gone when the player comes back from it.
    template <class Screen>
    void TransitionDarklies(typename Screen::Options options) {
        GoOnTo(screens->Add<Screen>(std::move(options)));
    }
    // On to a screen that stays as it was left until the takeover ends.
    void TransitionDarklies(DARKLY_TYPE type);
    void GoBack();  // to the one from which this one was reached; the first one closes
    void Exit();

private:
    UIDarkly& CreateNewDarkly(DARKLY_TYPE type, const std::any& subject = {});
    void GoOnTo(UIDarkly& screen);
    void PutOnDisplay();
    Engine::Step RevealDarkly();
    Engine::Step FadeOutDarkly();
    Engine::Step Walk(Engine::Ref<UIDarkly> from, Engine::Ref<UIDarkly> to, float way, bool isLeftForGood);
    Engine::Step TurnDice();

    std::vector<UIDarkly*> darklies;  // the way from the first screen to the one on display
    std::map<DARKLY_TYPE, UIDarkly*> kept;
    std::deque<std::pair<DARKLY_TYPE, std::any>> waiting;
    Engine::Node *shade, *panel, *screens;
    TuvoButton *topLeftButton, *topRightButton;
    Engine::Image *topLeftIcon, *dice;
    Engine::StepHandle closing;
};

}  // namespace Tavrine
