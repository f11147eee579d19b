/*
 * Fills the bar that presents the hero, from a state handed in by the caller and from the current
 * life in GameManager. The constructor lays out the pieces once, from back to front, and leaves
 * most pictures and texts empty. UpdateContent then fills them and can be called again whenever
 * something changes. It also places the signs behind the name, whose width differs from hero to
 * hero. PictureOfHome and ShowPicture are its helpers.
 */
#include "ui/screens/UIHeroBar.h"

#include "core/GameManager.h"
#include "emoji/EmojiHub.h"
#include "emoji/EmojiPictures.h"
#include "emoji/MenuEmoji.h"
#include "ui/kit/Shapes.h"
#include "ui/kit/TuvoButton.h"
#include "ui/kit/UIImageHub.h"
#include "ui/screens/UINavBar.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {

using namespace Engine;
using UITheme::ColorForItem;

UIHeroBar::UIHeroBar(Node& parent, Options options)
    : Image(parent,
            {.Rect = AcrossTop(UINavBar::HEIGHT, 280), .Colour = ColorForItem(THEME_COLOR::HERO_BAR_BACKGROUND)}) {
    const Tavrine::Colour ink = ColorForItem(THEME_COLOR::HERO_BAR_TEXT);
    // Added first, so that the backdrop lies behind everything else in the bar.
    home = &Add<Image>({.Rect = Fill(), .Solid = false});

    Add<Image>(RoundBox(TopLeft(57, 19, 158, 158), UITheme::Paint("plate"), 79));
    // The face lies on the plate, the cage over the face and the collar over both; the order of
    // these calls makes the layers.
    face = &Add<Image>({.Rect = TopLeft(72, 34, 128, 128), .Solid = false});
    cage = &Add<Image>(
        {.Rect = TopLeft(57, 19, 158, 158), .Picture = UIImageHub::ImageForString("kv9_heroBarCage"), .Solid = false});
    Add<Image>(
        {.Rect = TopLeft(31, 1, 210, 232), .Picture = UIImageHub::ImageForString("kv9_heroBarCollar"), .Solid = false});

    // The width of zero is a placeholder until UpdateContent has measured the name.
    heroName = &Add<Label>({.Rect = TopLeft(262, 14, 0, 72),
                            .Style = {.Font = FontsEnum::Heavy,
                                      .Size = 66,
                                      .Colour = ColorForItem(THEME_COLOR::HERO_BAR_NAME),
                                      .Alignment = TextAlignmentEnum::left,
                                      .SingleLine = true,
                                      .LetterSpacing = -0.5f}});
    gender = &Add<Image>({.Colour = ColorForItem(THEME_COLOR::LOG_AGE_TEXT), .Solid = false});
    inHeat = &Add<Image>({.Picture = UIImageHub::ImageForString(UIImageHub::StringForInHeat()), .Solid = false});

    const TextStyle line = {
        .Font = FontsEnum::Medium, .Size = 38, .Colour = ink, .Alignment = TextAlignmentEnum::left, .SingleLine = true};
    occupationPicture = &Add<Image>({.Rect = TopLeft(262, 89, 44, 44), .Solid = false});
    occupation = &Add<Label>({.Rect = TopLeft(318, 86, 884, 50), .Style = line});
    flag = &Add<Image>({.Rect = TopLeft(262, 139, 44, 44), .Solid = false});
    value = &Add<Label>({.Rect = TopLeft(318, 136, 884, 50), .Style = line});

    // A clear button over the whole bar, added last to lie on top. It begins disabled, since there
    // may be no hero yet to open a profile for.
    profileButton = &Add<TuvoButton>({.Look = {.Rect = AcrossTop(0, HEIGHT), .Colour = Clear},
                                      .OnClickMethod = std::move(options.OpenProfile),
                                      .Sound = SOUND::MAIN_SCREEN_TO_LIST,
                                      .Disabled = true});
    profileButton->Name = "(profile)";
}

static const char* PictureOfHome() {
    const auto& life = GameManager::Inst().Life;
    // Without a life or a habitat the type counts as UNKNOWN, which falls to the household picture
    // like every type not named here.
    switch (life && life->Habitat ? life->Habitat->HabitatType : HABITAT::UNKNOWN) {
        case HABITAT::STREET:
            return "kv9_heroBarStreet";
        case HABITAT::SHELTER:
            return "kv9_heroBarPrison";
        case HABITAT::PET_STORE:
            return "kv9_heroBarPetStore";
        default:
            return "kv9_heroBarHousehold";
    }
}

static void ShowPicture(Image& image, PicturePtr picture) {
    // Shown must be set before the move, which leaves the pointer empty. A missing picture hides
    // the image, and a later one brings it back.
    image.Shown = picture != nullptr;
    image.Picture = std::move(picture);
}

void UIHeroBar::UpdateContent(const MainScreenState& state) {
    // With no hero the face keeps its last picture, while the rest is updated all the same.
    if (const SimSuperPetHero* hero = GameManager::Hero()) {
        ShowPicture(*face,
                    EmojiHub::ImageForEmojiString(
                        EmojiHub::EmojiForSuperPetAndShowSkullAfterDeathAndIsLocationUnknown(*hero, false, false)));
    }
    profileButton->SetDisabled(!GameManager::Hero());
    const char* place = PictureOfHome();
    ShowPicture(*home, UIImageHub::ImageForString(place));
    // Comparing with a string_view compares the letters; two plain char pointers would compare
    // addresses.
    cage->SetActive(place == std::string_view("kv9_heroBarPrison"));

    // The signs follow the name.
    heroName->Text = Escaped(state.HeroFullName);
    // The text must be set before it is measured. The cap of 800 keeps room for the signs after a
    // long name.
    heroName->Rect.Size.x = std::min(heroName->PreferredWidth(), 800.0f);
    // A name 300 wide puts the first sign at 262 + 300 + 14 = 576. If the gender is shown, its 40
    // and a gap of 14 move the next one to 630; if not, that one takes the free place.
    float left = 262 + heroName->Rect.Size.x + 14;
    ShowPicture(*gender, UIImageHub::ImageForString(UIImageHub::StringForGender(state.GenderTag)));
    gender->Rect = TopLeft(left, 30, 40, 40);
    if (gender->Shown) left += 54;
    inHeat->SetActive(state.HeroIsInHeat);
    inHeat->Rect = TopLeft(left, 26, 48, 48);

    ShowPicture(*occupationPicture, EmojiHub::ImageForEmojiString(state.OccupationImage));
    occupation->Text = Escaped(state.OccupationString);
    // Measured after the new text is in, so the backdrop fits the occupation now shown.
    home->Opacity = occupation->PreferredWidth() > 420 ? 0.35f : 1;  // nothing is read on a busy backdrop

    ShowPicture(*flag, EmojiHub::ImageForEmojiString(EmojiHub::EmojiForCountryCode(state.HeroCountryCode)));
    // An empty string and one of nothing but spaces both find no other letter and give npos; then
    // even the word "Worth" is left out.
    const bool isWorthless = state.HeroValueString.find_first_not_of(' ') == std::string::npos;
    value->Text = isWorthless ? "" : "Worth <font=\"heavy\">" + state.HeroValueString;
    // The colour follows the sign in the state, not the text, so the string needn't be parsed.
    value->Style.Colour = ColorForItem(state.HeroValueSign > 0   ? THEME_COLOR::HERO_BAR_BANK_BALANCE_POSITIVE_TEXT
                                       : state.HeroValueSign < 0 ? THEME_COLOR::HERO_BAR_BANK_BALANCE_NEGATIVE_TEXT
                                                                 : THEME_COLOR::HERO_BAR_BANK_BALANCE_NEUTRAL_TEXT);
}

}  // namespace Tavrine
