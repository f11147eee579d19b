#pragma once

#include <functional>

#include "engine/Node.h"

namespace Tavrine {

class UISideTag;
struct List;

struct UIMultiPurposeButtonOptions {
    std::function<void(List list)> ShowMenu;
};

// A tag strung on the line of the life, once that is long enough. Mostly it leads to the community; sometimes it
// reminds a player that their own pet could live in the game.
class UIMultiPurposeButton : public Engine::Node {
public:
    using Options = UIMultiPurposeButtonOptions;
    explicit UIMultiPurposeButton(Node& parent, Options options);

    void SetShown(bool shown);

private:
    void OpenCommunity();
    void OpenCustomPets();

    Options options;
    UISideTag *community, *customPet;
};

}  // namespace Tavrine
