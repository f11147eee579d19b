#pragma once

#include "core/UIManager.h"
#include "engine/Image.h"
#include "engine/Label.h"

namespace Tavrine {

// Shows what is to be shared, and the ways in which it can leave the game. It stays until the player is done, since one
// may take several of them.
class ShareSheet final : public Engine::Node {
public:
    using Options = ShareSheetOptions;
    explicit ShareSheet(Node& parent, Options options);

private:
    float AddPreview(const Options& options, float top);
    float AddButtons(const Options& options, float top);
    Engine::Step Reveal();
    Engine::Step Remove(std::function<void()> done);

    Engine::Image *shade, *card;
    Node *window, *firstButton = nullptr;
    Engine::Label* note;
};

}  // namespace Tavrine
