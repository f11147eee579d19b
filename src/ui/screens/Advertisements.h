#pragma once

#include <functional>

#include "core/UIManager.h"
#include "engine/Image.h"

// The game's own three advertisements, for products that don't exist.
namespace Tavrine {

struct Clip;

// Plays a clip over the whole screen, and goes when it is over.
class ClipPlayer final : public Engine::Image {
public:
    struct Options {
        bool CanBeSkipped = false;            // after five seconds
        std::function<void(CLIP_END)> Ended;  // once the player has gone from the screen
        int Number = -1;                      // of the clip; else any
    };
    explicit ClipPlayer(Node& parent, Options options);

private:
    Engine::Step Play(const Clip* clip);
    void ShowProgress(float share);
    void OfferSkip();
    void End(CLIP_END end);

    std::function<void(CLIP_END)> ended;
    Node* page;
    Engine::Image *line, *toy;
};

// The strip below the toolbar that a game with advertisements keeps for its banner, a still of one of the clips. It
// lies beneath menus, cards and takeovers, so whatever covers the main screen covers it too.
class UIAdBannerBacker final : public Engine::Image {
public:
    static constexpr float HEIGHT = 190;

    explicit UIAdBannerBacker(Node& parent);

    void ToggleBannerVisibility(bool isVisible) { banner->SetActive(isVisible); }
    void SetCovered(bool isCovered) { banner->Opacity = isCovered ? 0 : 1; }  // by what it would shine through

private:
    Node* banner;
};

}  // namespace Tavrine
