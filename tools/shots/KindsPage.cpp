// What comes in several kinds, side by side: the homes, the colours of a card, the toolbar; and every painted picture.
#include <set>

#include "Gallery.h"
#include "core/GameManager.h"
#include "engine/Resources.h"
#include "meta/GameVars.h"
#include "scenarios/framework/Scenario.h"
#include "ui/cards/UIScenarioCard.h"
#include "ui/kit/UIImageHub.h"
#include "ui/kit/UITheme.h"
#include "ui/screens/MainScreen.h"
#include "ui/screens/UIHeroBar.h"
#include "ui/screens/UIToolbar.h"
#include "world/animals/SimSuperPetHero.h"
#include "world/habitats/SimHabitat.h"
#include "world/life/Life.h"

namespace Tavrine {
using namespace Engine;

namespace {

void AddHeading(Node& page, float top, const std::string& text) {
    page.Add<Label>({.Rect = AcrossTop(top, 26, 40),
                     .Text = text,
                     .Style = {.Font = FontsEnum::Heavy,
                               .Size = 21,
                               .Colour = UITheme::Paint("accent"),
                               .Alignment = TextAlignmentEnum::left}});
}

// A strip of the screen, made small.
Node& AddStrip(Node& page, float left, float top, float height, float scale) {
    // The strip has the full width of the stage and clips what it holds, so a control can lay
    // itself out as on the real screen. Height is meant before scaling: 100 at a scale of 0.3
    // takes up 30 on the page.
    Node& strip = page.Add<Node>({.Rect = TopLeft(left, top, StageWidth, height), .Clips = true});
    strip.Scale = {scale, scale};
    return strip;
}

void ShowHomes(Node& page) {
    AddHeading(page, 43, "The four homes in the hero bar");
    // The edition decides the picture of the first home, the hero's name and the gender tag.
    const bool cat = GameManager::Game == GAME::MIVESSA;
    int place = 0;
    for (const auto& [home, emoji, status] :
         {std::tuple(HABITAT::HOUSEHOLD, cat ? "house" : "house-garden", "The Okafor Family Pet"),
          {HABITAT::STREET, "traffic-light", "Stray on Lantern Street"},
          {HABITAT::SHELTER, "ball-chain", "Imprisoned at Second Chances"},
          {HABITAT::PET_STORE, "shopping-bags", "For Sale at The Reluctant Parrot for £240"}}) {
        // Two columns 590 apart and two rows 116 apart: place 3 stands at left 630 and top 197.
        Node& strip = AddStrip(page, 40 + place % 2 * 590, 81 + place / 2 * 116, UIHeroBar::HEIGHT, 0.46f);
        strip.ClipRadius = 48;
        // This changes the life that all of the page shares, and it is set before the bar is made.
        // After the loop it stays at the pet store, which is why ShowToolbars sets it again.
        GameManager::Inst().Life->Habitat->HabitatType = home;
        auto& bar = strip.Add<UIHeroBar>({});
        // The bar's own position is meant for the screen; here it has to start at the top of its
        // strip.
        bar.Rect.Position.y = 0;
        bar.UpdateContent({.HeroFullName = cat ? "Marzipan" : "Dumpling",
                           .OccupationString = status,
                           .HeroCountryCode = "gb",
                           .OccupationImage = emoji,
                           .GenderTag = cat ? GENDER_TAG::FIXED_FEMALE : GENDER_TAG::FIXED_MALE,
                           .HeroValueString = "£240",
                           .HeroValueSign = 1});
        place++;
    }
}

void ShowCards(Node& page) {
    AddHeading(page, 337, "Cards: ordinary, death, paranormal, disease, shelter, and a result");
    // The views get bare pointers, so the cards must live on after this function returns. Another
    // call replaces them and lets go of the earlier set.
    static std::vector<std::shared_ptr<Scenario>> cards;  // they outlive what shows them
    cards = CardsOfEveryKind();
    // One middle for each row of two, measured from the top of the page, which is enough for six
    // cards. A seventh would need another entry.
    constexpr float Middles[] = {626, 1153, 1665};
    for (size_t i = 0; i < cards.size(); i++) {
        auto& view = page.Add<UIScenarioCard>({.Card = cards[i].get()});
        // Centred counts from the middle of the stage, so half its height is taken off. Card 3
        // goes to the right, in the row around 1153.
        view.Rect = Centred(view.Width(), view.Height(), i % 2 ? 300 : -300, Middles[i / 2] - StageHeight / 2);
        view.Scale = {0.5f, 0.5f};
    }
}

void ShowToolbars(Node& page) {
    AddHeading(page, 1925, "The toolbar: a life without and with the way back, after death");
    GameManager::Inst().Life->Habitat->HabitatType = HABITAT::HOUSEHOLD;
    // A reference to the real counter, not a copy. What the loop writes there is seen by the whole
    // game until the old number is put back below.
    int& livesCompleted = GameManager::Vars().LivesCompleted;
    const int before = livesCompleted;
    for (int i = 0; i < 3; i++) {
        // Gives 0, 1 and 0: only the second toolbar belongs to someone who has completed a life.
        // It is set before the toolbar is made and updated.
        livesCompleted = i == 1;
        auto& toolbar = AddStrip(page, 40 + i * 391, 1965, UIToolbar::HEIGHT, 0.3f).Add<UIToolbar>({});
        toolbar.UpdateToolBar(i < 2 ? T1_BUTTON_STATE::HOUSEHOLD : T1_BUTTON_STATE::DEATH);
    }
    livesCompleted = before;
}

void ShowKinds(Stage& stage) {
    // This has to come first, because the homes and toolbars reach into the current life through
    // GameManager. The page is then laid over the screen.
    ShowMainScreen(stage);  // whose life all this is about
    Node& page =
        stage.Root().Add<Image>({.Rect = Fill(), .Colour = UITheme::ColorForItem(THEME_COLOR::MAIN_SCREEN_BACKGROUND)});
    ShowHomes(page);
    ShowCards(page);
    ShowToolbars(page);
}
const GalleryPage kinds("kinds", ShowKinds, GalleryPage::ALL);

// On a grey that hides neither the white ones nor the dark ones.
void ShowPictures(Stage& stage) {
    Node& page = stage.Root().Add<Image>({.Rect = Fill(), .Colour = Rgb(0x80888C)});
    // The set sorts the names and keeps each once, so files of the same name in different folders
    // share one cell.
    std::set<std::string> names;
    for (const auto& file : std::filesystem::recursive_directory_iterator(Resources::Path("images"))) {
        if (file.path().extension() == ".png") names.insert(file.path().stem());
    }
    constexpr int Columns = 10;
    // The number of rows is rounded up, so 95 names get 10 rows, and the height is divided among
    // them to fit everything on one page.
    const Vec2 cell = {StageWidth / Columns, StageHeight / ((names.size() + Columns - 1) / Columns)};
    int place = 0;
    for (const std::string& name : names) {
        Node& room =
            page.Add<Node>({.Rect = TopLeft(place % Columns * cell.x, place / Columns * cell.y, cell.x, cell.y)});
        room.Add<Label>({.Rect = AcrossBottom(2, 16, 2, 2),
                         .Text = name.substr(name.starts_with("kv9_") ? 4 : 0),
                         .Style = {.Size = 13, .SingleLine = true}});
        // Counted before the picture is looked up, so a name without a picture keeps its cell and
        // shows just its label.
        place++;
        const PicturePtr picture = UIImageHub::ImageForString(name);
        if (!picture) continue;
        // Pictures are made smaller but never larger. In a cell 124 wide, a picture 228 wide gets
        // at most 114 / 228 = 0.5. The 24 taken off the height leaves room for the name.
        const float scale = std::min({1.0f, (cell.x - 10) / picture->Width(), (cell.y - 24) / picture->Height()});
        room.Add<Image>(
            {.Rect = Centred(picture->Width() * scale, picture->Height() * scale, 0, -8), .Picture = picture});
    }
}
const GalleryPage pictures("kit-pictures", ShowPictures, GalleryPage::ALL);

}  // namespace
}  // namespace Tavrine
