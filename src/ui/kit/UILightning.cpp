/*
 * Plays a thunderclap with steps that overlap. Strike holds the dark shade and starts the two
 * bolts 0.4 seconds apart, and each Flash runs by itself for 0.45 seconds. The second bolt is gone
 * at 0.85, the shade begins to fade at 1.0 and the whole ends at 1.35.
 */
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
    // The strike before this one faded the shade to 0, so it has to be made opaque again.
    shade->Opacity = 1;
    shade->SetActive(true);
    Run(Flash(*lightning1));
    co_await Seconds(0.4f);
    Run(Flash(*lightning2));
    co_await Seconds(0.6f);
    co_await Fade(*shade, 0.35f, 1, 0, true);
}

// The bolt flares up once and dies away: more than three flashes in a second can bring on a seizure.
Step UILightning::Flash(Image& bolt) {
    constexpr float Short = 0.05f, Long = 0.35f;
    // Set before the bolt becomes active, so it can't show at an old opacity before the fade
    // begins.
    bolt.Opacity = 0;
    bolt.SetActive(true);
    co_await Fade(bolt, Short, 0, 1);
    co_await Fade(bolt, Short, 1, 0.5f);
    co_await Fade(bolt, Long, 0.5f, 0, true);
}

}  // namespace Tavrine
