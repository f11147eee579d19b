#pragma once

#include "engine/ScrollView.h"

namespace Tavrine {

// A scrolled list of buttons to choose from. A letter goes on to the next one that begins with it.
class ChoiceList : public Engine::ScrollView {
public:
    using ScrollView::ScrollView;
    bool OnKey(const Engine::KeyPress& key) override;
};

}  // namespace Tavrine
