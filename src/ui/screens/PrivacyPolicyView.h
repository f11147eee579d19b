#pragma once

#include <functional>

#include "engine/ScrollView.h"
#include "ui/kit/TuvoButton.h"

namespace Tavrine {

// Asks for the player's consent, once the launch picture is gone. It goes when it is answered; Escape is a no.
class PrivacyPolicyView final : public Engine::Node {
public:
    struct Options {
        std::string Message;
        std::function<void()> Accepted;
    };
    explicit PrivacyPolicyView(Node& parent, Options options);

    bool OnKey(const Engine::KeyPress& key) override;

private:
    void BuildWindow(const Options& options);
    Engine::Step Reveal();
    Engine::Step Remove();

    Engine::Image* shade;
    Node* window;
    Engine::ScrollView* text;
    TuvoButton *accept, *refuse;
};

}  // namespace Tavrine
