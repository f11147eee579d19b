/*
 * Offers the player the next life: a random one, a custom one or the same hero again. The random
 * and the repeated life are made right here, through one shared step that covers the work with a
 * loading sign. The custom life only leads to another screen, which makes the life itself later.
 */
#include "ui/takeovers/UIDarklyChooseLife.h"

#include "core/GameManager.h"
#include "emoji/EmojiHub.h"
#include "emoji/EmojiPictures.h"
#include "engine/Stage.h"
#include "ui/kit/TextButton.h"
#include "ui/kit/TuvoText.h"
#include "ui/kit/UIImageHub.h"
#include "ui/takeovers/UIDarklyButton.h"
#include "ui/takeovers/UIDarklyCustomLife.h"
#include "ui/takeovers/UIDarklyManager.h"
#include "world/animals/SimSuperPetHero.h"

namespace Tavrine {

using namespace Engine;
using UIImageHub::ImageForString;
using COLOR = UIDARKLY_BUTTON_COLOR_TYPE;

UIDarklyChooseLife::UIDarklyChooseLife(Node& parent) : UIDarkly(parent) {
    // Taken while the last hero is still the current one. The name is escaped because it goes into
    // the texts of labels.
    const std::string hero = Escaped(GameManager::Hero()->Name.Name);
    const Tavrine::Colour ink = UITheme::Paint("ink");
    Add<Image>({.Rect = Fill(), .Colour = UITheme::Paint("sky")});
    Add<Image>({.Rect = Fill(0, 1500), .Colour = UITheme::Paint("floor")});
    Add<Image>({.Rect = AcrossTop(-60, 1830), .Picture = ImageForString("kv9_roomBeforeLife"), .Solid = false});
    Add<TuvoText>({.Rect = AcrossTop(656, 84, 40, 40),
                   .Text = hero,
                   .Style = {.Font = FontsEnum::Heavy, .Size = 70, .Colour = ink, .SingleLine = true},
                   .Emoji = EmojiHub::ImageForEmojiString(EmojiHub::EmojiForDeath()),
                   .EmojiSpacing = 24});
    Add<Label>({.Rect = AcrossTop(752, 130, 100, 100),
                .Text = "Start an all-new life or try again as " + hero + "!",
                .Style = {.Size = 50, .Colour = ink}});
    Add<Image>({.Rect = TopLeft(250, 1330, 170, 170), .Picture = ImageForString("kv9_toy"), .Solid = false});

    Add<UIDarklyButton>(
        {.Top = 1596,
         .Type = UIDARKLY_BUTTON_TYPE::Large,
         .Text = "Start a new random life!",
         .OnClickMethod = [this] { Run(CreateLife([] { GameManager::Inst().CreateNewRandomLife(); })); }})
        .FocusedFirst = true;
    Add<UIDarklyButton>({.Top = 1850, .Colour = COLOR::Yellow, .Text = "Start a custom life!", .OnClickMethod = [this] {
                             darklyManager.TransitionDarklies<UIDarklyCustomLife>({});
                         }});
    Add<TextButton>({.Rect = AcrossTop(2056, 100, 66, 66),
                     .Text = "try again as " + hero,
                     .Style = {.Font = FontsEnum::Medium, .Size = 50, .Colour = ink, .Underlined = true},
                     .OnClickMethod = [this] { Run(CreateLife([] { GameManager::Inst().CreateNewRepeatLife(); })); }});
}

// Takes a plain function pointer, so the lambdas passed in must not capture anything.
Step UIDarklyChooseLife::CreateLife(void (*create)()) {
    UIManager& screen = *GameManager::Inst().Screen;
    screen.StartLoading("loading...");
    // Gives the loading sign half a second on the screen before the work starts.
    co_await Seconds(0.5f);
    // The new life is made before the screen is left, so the game behind it already has its hero
    // when it comes into view. The loading sign goes last and covers both steps.
    create();
    darklyManager.Exit();
    screen.StopLoading();
}

}  // namespace Tavrine
