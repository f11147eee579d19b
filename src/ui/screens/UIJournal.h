#pragma once

#include "engine/Image.h"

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

private:
    Engine::Step Reveal();
    Engine::Step Dismiss();

    Node* page;
};

}  // namespace Tavrine
