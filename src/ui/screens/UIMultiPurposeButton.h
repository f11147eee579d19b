#pragma once

#include <functional>

#include "lists/List.h"
#include "ui/screens/UISideTag.h"

namespace Tavrine {

enum class MULTI_PURPOSE_BUTTON_TYPE { COMMUNITY, HEIRLOOM, CUSTOM_PERSON, CUSTOM_PET };

// A tag strung on the line of the life, with an invitation on it.
class UIMultiPurposeButton : public UISideTag {
public:
    struct Options {
        MULTI_PURPOSE_BUTTON_TYPE ContentType;
        std::function<void(ListMaker list)> ShowMenu;
    };
    explicit UIMultiPurposeButton(Node& parent, Options options);

private:
    void ButtonPress();

    Options options;
};

// Chooses the tag, once the life is long enough for one. Mostly it leads to the community; sometimes it reminds a
// player that their own pet could live in the game.
class UIMultiPurposeButtonManager : public Engine::Node {
public:
    struct Options {
        std::function<void(ListMaker list)> ShowMenu;
    };
    explicit UIMultiPurposeButtonManager(Node& parent, Options options);

    void SetShown(bool shown);

private:
    UIMultiPurposeButton *communityButton, *customPetButton;
};

}  // namespace Tavrine
