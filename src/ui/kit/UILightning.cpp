#include "ui/kit/UILightning.h"

#include "engine/Transitions.h"
#include "ui/kit/AudioManager.h"
#include "ui/kit/UIImageHub.h"

namespace Tavrine {

using namespace Engine;

UILightning::UILightning(Node& parent) : Node(parent, {.Rect = Fill()}) {
    const PicturePtr bolt = UIImageHub::ImageForString("kv9_lightning");
    shade = &Add<Image>({.Rect = Fill(), .Colour = Black.WithAlpha(0.9f), .Solid = false});
    lightning1 = &Add<Image>({.Rect = Centred(460, 1500, -240, -240), .Picture = bolt, .Solid = false});
    lightning2 = &Add<Image>({.Rect = Centred(460, 1500, 260, -180), .Picture = bolt, .Solid = false});
    lightning2->Rotation = 16;
    for (Image* image : {shade, lightning1, lightning2}) image->SetActive(false);
}

void UILightning::LightningStrike() {
    AudioManager::PlaySoundWithIndex(SOUND::THUNDER);
    Run(Strike());
}

Step UILightning::Strike() {
    shade->Opacity = 1;
    shade->SetActive(true);
    Run(Flash(*lightning1));
    co_await Seconds(0.4f);
    Run(Flash(*lightning2));
    co_await Seconds(0.6f);
    co_await Fade(*shade, 0.35f, 1, 0, true);
}

// The bolt flares up, flickers, trembles and dies away.
Step UILightning::Flash(Image& bolt) {
    constexpr float Short = 0.05f, Long = 0.35f;
    bolt.Opacity = 0;
    bolt.Scale = {1, 1};
    bolt.SetActive(true);
    co_await Fade(bolt, Short, 0, 1);
    for (const auto& [opacity, newOpacity, scale, newScale] :
         {std::array{1.0f, 0.5f, 1.0f, 0.975f}, {0.5f, 1.0f, 0.975f, 1.05f}, {1.0f, 0.5f, 1.05f, 0.975f}}) {
        const StepHandle fading = Run(Fade(bolt, Short, opacity, newOpacity));
        co_await Morph(bolt, scale, newScale, Short);
        co_await fading;
    }
    co_await Fade(bolt, Long, 0.5f, 0, true);
}

}  // namespace Tavrine
