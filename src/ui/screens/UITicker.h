#pragma once

#include "core/UIManager.h"
#include "engine/Label.h"

namespace Tavrine {

class TuvoButton;

// News of the challenges: a strip that comes out from under the stats, lets one line pass, and goes again. That of a
// running challenge opens its screen.
class UITicker final : public Engine::Node {
public:
    explicit UITicker(Node& parent);

    void Show(TICKER_CONTENT_TYPE type);  // from the beginning, whatever it was doing
    void Remove();                        // at once
    void SetPaused(bool paused);          // it is out of sight meanwhile, and goes on where it was

    static std::string GetMessageText(TICKER_CONTENT_TYPE type);

private:
    Engine::Step Enter();
    Engine::Step ScrollMessage();
    void UpdateMessage();

    TuvoButton* strip;
    Engine::Node* messageContainer;
    Engine::Label* message;
    TICKER_CONTENT_TYPE contentType{};
    float timeRemaining = 0;
    bool isOnPause = false;
};

}  // namespace Tavrine
