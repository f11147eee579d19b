// Where the hero lives, as it stands behind its name.
#include "Gallery.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {
using namespace Engine;

// The bars are 280 high and start 400 apart, at 0, 400, 800 and 1200, so 120 of the background
// shows between them. That background is added first, to lie behind them.
static void ShowHomes(Stage& stage) {
    stage.Root().Add<Image>({.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::HERO_BAR_BACKGROUND)});
    float top = 0;
    for (const char* home : {"kv9_heroBarHousehold", "kv9_heroBarStreet", "kv9_heroBarPrison", "kv9_heroBarPetStore"}) {
        stage.Root().Add<Image>({.Rect = AcrossTop(top, 280), .Picture = UIImageHub::ImageForString(home)});
        top += 400;
    }
}
static const GalleryPage homes("kit-homes", ShowHomes, GalleryPage::ALL);

}  // namespace Tavrine
