/*
 * Checks the colours and pictures of both games in light and dark, and how a picture is turned
 * grey. The look is global state in GameManager, so SetLook has to come before each lookup, and
 * the fixture's destructor puts the light RUVALEN look back for later tests.
 */
#include <gtest/gtest.h>

#include "core/GameManager.h"
#include "core/Sounds.h"
#include "engine/Resources.h"
#include "meta/GameVars.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UITheme.h"

namespace Tavrine {
namespace {

struct ThemeTest : testing::Test {
    ~ThemeTest() override { SetLook(GAME::RUVALEN, false); }
    static void SetLook(GAME game, bool dark) {
        GameManager::Game = game;
        GameManager::Vars().SettingDarkMode = dark;
    }
};

TEST_F(ThemeTest, EveryLookHasItsOwnColoursAndAllPictures) {
    std::vector<Colour> sheets;
    for (const GAME game : {GAME::RUVALEN, GAME::MIVESSA}) {
        for (const bool dark : {false, true}) {
            SetLook(game, dark);
            sheets.push_back(UITheme::ColorForItem(THEME_COLOR::MAIN_SCREEN_BACKGROUND));
            for (int image = 0; image <= static_cast<int>(THEME_IMAGE::HEIRLOOM_RESULTS_BACKGROUND); image++) {
                EXPECT_TRUE(UITheme::ImageForItem(static_cast<THEME_IMAGE>(image))) << image << (dark ? " dark" : "");
            }
        }
    }
    // In the order of the loops: RUVALEN light and dark, then MIVESSA light and dark.
    EXPECT_EQ(sheets, (std::vector{Engine::Rgb(0xF8FAF5), Engine::Rgb(0x101F25), Engine::Rgb(0xFBF8FA),
                                   Engine::Rgb(0x1A111D)}));
    EXPECT_FALSE(UIImageHub::ImageForString("kv9_heroBarMoon"));
}

TEST_F(ThemeTest, GreyPicturesKeepWhatIsLightAndWhatIsDark) {
    const auto grey = [](std::array<uint8_t, 4> rgba) {
        return UIImageHub::Grayscale(std::make_shared<Engine::Picture>(1, 1, rgba.data()))->Rgba();
    };
    using Pixel = std::vector<uint8_t>;
    EXPECT_EQ(grey({255, 255, 255, 255}), (Pixel{255, 255, 255, 255}));
    EXPECT_EQ(grey({255, 0, 0, 255}), (Pixel{198, 198, 198, 255}));
    // No mean weighted by brightness, which would make blue far darker than red: here they give
    // 204 and 198.
    EXPECT_EQ(grey({0, 0, 255, 255}), (Pixel{204, 204, 204, 255}));
    // A pixel that can't be seen loses its colour too, so 40 becomes 0.
    EXPECT_EQ(grey({40, 40, 40, 0}), (Pixel{0, 0, 0, 0}));
}

}  // namespace
}  // namespace Tavrine
