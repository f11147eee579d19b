#pragma once

#include "engine/ScrollView.h"

namespace Tavrine {

class Grave;

struct UIJournalOptions {
    const Grave* Data;
};

// The whole log of a finished life, on paper.
class UIJournal : public Engine::Image {
public:
    using Options = UIJournalOptions;
    explicit UIJournal(Node& parent, Options options);

    bool OnKey(const Engine::KeyPress& key) override;  // the arrows scroll

private:
    Engine::Step Reveal();
    Engine::Step Dismiss();

    Node* page;
    Engine::ScrollView* scroller;
};

}  // namespace Tavrine
