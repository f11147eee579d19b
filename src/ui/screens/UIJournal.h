#pragma once

#include "engine/ScrollView.h"

namespace Tavrine {

class Grave;

// The whole log of a finished life, on paper.
class UIJournal : public Engine::Image {
public:
    struct Options {
        const Grave* Data;
    };
    explicit UIJournal(Node& parent, Options options);

    bool OnKey(const Engine::KeyPress& key) override;  // the arrows scroll

private:
    Engine::Step Reveal();
    Engine::Step Dismiss();

    Node* page;
    Engine::ScrollView* scroller;
};

}  // namespace Tavrine
